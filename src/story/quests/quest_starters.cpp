/*
 * Two scene hooks read the quest log: Check fires UE once Salvation is completed and neither
 * Threat nor Threat2 is active, and Install summons TP2_StartConv to the player, whose quest
 * StartTP completes before revealing the next map.
 */
#include "story/quests/quest_starters.h"
#include "core/game_manager.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "world/map/world_map.h"
#include "world/quests/quest_manager.h"

void ThreatQuestStarterScript::Check() {
    if (isQuestCompleted("Salvation") && !isQuestActive("Threat") && !isQuestActive("Threat2")) UE.invoke();
}

void ThridPyramidStartScript::Install() {
    if (isQuestUnderWay("ThirdPyramid2")) GameManager::instance->SummonZovade(TP2_StartConv, thePlayer()->position(), false);
}

void ThridPyramidStartScript::StartTP() {
    QuestManager::instance->CompleteThisQuest("ThirdPyramid2");
    NodeManager::instance->Reveal_This_Map("Scene34_DoomPlains");
}
