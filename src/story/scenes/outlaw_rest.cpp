/*
 * Decides from the quests who is present and who speaks. Install takes the first branch that fits,
 * so a meeting not yet had comes before the waiting and the search for Jack.
 * StartQuestAndDisableJack adds "Tarsus1", which closes the first branch to later visits.
 */
#include "story/scenes/outlaw_rest.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/lists.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/world_map.h"
#include "world/quests/quest_manager.h"

namespace {

// He has left Tarsus with the player, and serves him no more: Pazuzu has kept him.
bool isJackLost() { return contains(soFar().NoNeedToLoadUnits, "HJ_Scene") && !GameManager::instance->Jackson_Real->MyUnitData->Companion_Unlocked; }

}  // namespace

// Honest Jim stands here until somebody asks him for Jack.
void OutlawStartScript::Install() {
    // Stands apart from the chain below, so Mina can come in whichever branch is taken.
    if (isQuestActive("Tarsus3")) bringIn(Mina);
    if (isQuestCompleted("HolyMountain3") && !isQuestActive("Tarsus1")) {
        bringIn(Honest_Jim);
        Meet_Honest_Jim->StartThisConv();
    } else if (isQuestUnderWay("Tarsus1")) {
        bringIn(Honest_Jim);
        offer(Honest_Jim, NotYet);
    } else if (isQuestUnderWay("Tarsus3")) {
        Honest_Jim->object().setOn(false);
        WhereIsJack->StartThisConv();
    }
}

void OutlawStartScript::StartQuestAndDisableJack() {
    QuestManager::instance->AddThisQuest("Tarsus1");
    NodeManager::instance->Reveal_This_Map("Scene28_OF");
    offer(Honest_Jim, NotYet);
}

void OutlawStartScript::LookForJack() {
    // Jack at the player's side is asked about first; if he is neither there nor lost, no
    // conversation starts.
    if (isCompanionWithPlayer("HJ")) JackHasCome->StartThisConv();
    else if (isJackLost()) JackIsLost->StartThisConv();
}
