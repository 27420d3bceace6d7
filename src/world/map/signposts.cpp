#include "engine/core/not_built.h"
#include "world/map/region_map.h"

void SignPost::onStart() { notBuilt("SignPost::onStart"); }
void SignPost::SetCheck() { notBuilt("SignPost::SetCheck"); }
void SignPost::Install() { notBuilt("SignPost::Install"); }
void SignPost::UnInstall() { notBuilt("SignPost::UnInstall"); }

void TownBecon::Activate() { notBuilt("TownBecon::Activate"); }
Routine TownBecon::Loopf() { notBuilt("TownBecon::Loopf"); co_return; }
