#include "engine/core/not_built.h"
#include "story/quests/isabella.h"

void IsabellaQuestStarter::Install() { notBuilt("IsabellaQuestStarter::Install"); }
void IsabellaQuestStarter::LittleRockIntroduced() { notBuilt("IsabellaQuestStarter::LittleRockIntroduced"); }
void IsabellaQuestStarter::ActivateBunkerEntrance() { notBuilt("IsabellaQuestStarter::ActivateBunkerEntrance"); }
void IsabellaQuestStarter::SetChoiceStage(int a) { notBuilt("IsabellaQuestStarter::SetChoiceStage"); }
void IsabellaQuestStarter::DeactivateFake() { notBuilt("IsabellaQuestStarter::DeactivateFake"); }
