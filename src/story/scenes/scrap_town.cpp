#include "engine/core/not_built.h"
#include "story/scenes/scrap_town.h"

void Scene05_Script::Install_BeforeLoad() { notBuilt("Scene05_Script::Install_BeforeLoad"); }
void Scene05_Script::CheckGSUStatus() { notBuilt("Scene05_Script::CheckGSUStatus"); }
Routine Scene05_Script::AfterLoad_GSUUnitManagement() { notBuilt("Scene05_Script::AfterLoad_GSUUnitManagement"); co_return; }
void Scene05_Script::VavizIduzMusicSet() { notBuilt("Scene05_Script::VavizIduzMusicSet"); }
void Scene05_Script::GSU_Turn_Friendly() { notBuilt("Scene05_Script::GSU_Turn_Friendly"); }
void Scene05_Script::GSU_Turn_Hostile() { notBuilt("Scene05_Script::GSU_Turn_Hostile"); }
void Scene05_Script::HackingPasswordCheck() { notBuilt("Scene05_Script::HackingPasswordCheck"); }
void Scene05_Script::HackTurret() { notBuilt("Scene05_Script::HackTurret"); }
