#include "engine/core/not_built.h"
#include "story/quests/isabella.h"

void IsabellaQuestStarter::PlayerKilledAbad() { notBuilt("IsabellaQuestStarter::PlayerKilledAbad"); }
void IsabellaQuestStarter::OnLoadSearchThanker() { notBuilt("IsabellaQuestStarter::OnLoadSearchThanker"); }
Routine IsabellaQuestStarter::SearchThanker() { notBuilt("IsabellaQuestStarter::SearchThanker"); co_return; }
void IsabellaQuestStarter::AfterGiftGiven() { notBuilt("IsabellaQuestStarter::AfterGiftGiven"); }
