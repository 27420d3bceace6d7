#include "engine/core/not_built.h"
#include "story/quests/open_sesame.h"

void openSesameStartScript::OnLoadCheck() { notBuilt("openSesameStartScript::OnLoadCheck"); }
void openSesameStartScript::StartOSStarterScript() { notBuilt("openSesameStartScript::StartOSStarterScript"); }
Routine openSesameStartScript::OSStarterLoop() { notBuilt("openSesameStartScript::OSStarterLoop"); co_return; }
void openSesameStartScript::StartOpenSesameQuest() { notBuilt("openSesameStartScript::StartOpenSesameQuest"); }
void openSesameStartScript::EndOS() { notBuilt("openSesameStartScript::EndOS"); }
