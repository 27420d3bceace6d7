#include "engine/core/not_built.h"
#include "world/encounters/retaliation.h"

void RetaliationWeaponScripter::Check() { notBuilt("RetaliationWeaponScripter::Check"); }
void RetaliationWeaponScripter::StartTimer() { notBuilt("RetaliationWeaponScripter::StartTimer"); }
void RetaliationWeaponScripter::Kaboom() { notBuilt("RetaliationWeaponScripter::Kaboom"); }
