#include "engine/core/not_built.h"
#include "story/scenes/scrap_town.h"

void Scene05_Script::Overseer_Is_Dead() { notBuilt("Scene05_Script::Overseer_Is_Dead"); }
Routine Scene05_Script::WaitAndReviveNow() { notBuilt("Scene05_Script::WaitAndReviveNow"); co_return; }
void Scene05_Script::DisableRightWall() { notBuilt("Scene05_Script::DisableRightWall"); }
void Scene05_Script::EnableRightWall() { notBuilt("Scene05_Script::EnableRightWall"); }
void Scene05_Script::Warmachine_Defeated() { notBuilt("Scene05_Script::Warmachine_Defeated"); }
Routine Scene05_Script::WDf() { notBuilt("Scene05_Script::WDf"); co_return; }
void Scene05_Script::ALLGSU_Runaway() { notBuilt("Scene05_Script::ALLGSU_Runaway"); }
void Scene05_Script::PlayLiberateCinematic() { notBuilt("Scene05_Script::PlayLiberateCinematic"); }
void Scene05_Script::CreateCrowed() { notBuilt("Scene05_Script::CreateCrowed"); }
void Scene05_Script::AE_PlayCheerSound() { notBuilt("Scene05_Script::AE_PlayCheerSound"); }
void Scene05_Script::KILL_THE_SLAVERS() { notBuilt("Scene05_Script::KILL_THE_SLAVERS"); }
void Scene05_Script::Spared() { notBuilt("Scene05_Script::Spared"); }
void Scene05_Script::ThanksGift() { notBuilt("Scene05_Script::ThanksGift"); }
Routine Scene05_Script::WaitAndStartFinalConv() { notBuilt("Scene05_Script::WaitAndStartFinalConv"); co_return; }
void Scene05_Script::StartLetsGoConv() { notBuilt("Scene05_Script::StartLetsGoConv"); }
void Scene05_Script::Liberate() { notBuilt("Scene05_Script::Liberate"); }
void Scene05_Script::ChagneRepConv() { notBuilt("Scene05_Script::ChagneRepConv"); }
