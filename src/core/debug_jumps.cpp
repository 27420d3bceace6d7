// What the debug buttons do.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "world/quests/quest_manager.h"

void GameManager::GoTo_TestZone() { TravelTo("TestZone", 0); }
void GameManager::GoTo_Scene01() { TravelTo("Scene01_Lab", 0); }
void GameManager::GoTo_Desert() { TravelTo("Desert", 0); }
void GameManager::GoTo_NewHome() { TravelTo("NewHome", 0); }

void GameManager::FlushALLQuest() {
    // Tracking is stopped while the field still names the quest; it is cleared only afterwards.
    if (CurrentlyTrackingQuest) QuestManager::instance->StopTrackQuest(CurrentlyTrackingQuest);
    Enabled_Quests.clear();
    CurrentlyTrackingQuest = nullptr;
    Recently_Finished_Main_Quest = nullptr;
}

// The assignment replaces the whole collection, so whatever else was revealed is forgotten and
// just these two remain.
void GameManager::ClearUpRevealedMapData() { myData->Revealed_Maps = {"Scene05_Vaviziduz", "Scene28_OF"}; }
