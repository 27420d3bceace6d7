#include "story/scenes/no_crossing_post.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "world/quests/quest_manager.h"

void NCPScript::Install() {
    if (isQuestUnderWay("ThirdPyramid3")) QuestManager::instance->CompleteThisQuest("ThirdPyramid3");
}

void NCPScript::StartRightHereConv() { GameManager::instance->SummonZovade(Here, Here_Pot->position(), false); }
