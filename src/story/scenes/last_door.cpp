/*
 * Install completes the errands that led here, and the other methods are single steps of the
 * scene: conversation, tutorial mark, ability point, door.
 */
#include "story/scenes/last_door.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "story/helpers/common_steps.h"
#include "ui/ui_manager.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

void SceneScript03::Install() {
    // Each errand is tested by itself: with just the second under way, the first is left alone.
    for (const char* errand : {"FromTheAshes", "FromTheAshes2"})
        if (isQuestUnderWay(errand)) QuestManager::instance->CompleteThisQuest(errand);
}

void SceneScript03::Start_Cov_1() { UIManager::instance->StartConversation(ThisConv); }
void SceneScript03::TutorialStarted() { soFar().AbilityPointTutorial_Started = true; }
void SceneScript03::AddAbilityPoint() { GameManager::instance->Add_Player_AbilityPoint(); }
void SceneScript03::OpenFinalDoor() { Door_To_Open->Open(); }
