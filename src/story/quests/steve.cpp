/*
 * Takes Steve from his request to his place as a companion. Install picks his talk from the quest
 * log. StartSteveQuest unlocks the door, turns saving off and starts the checker, which calls
 * SteveMissionComplete once the holes are blocked. ReallyCompleted then closes Steve2 and offers
 * the hiring talk, SteveMoneyCheck takes the water, and SteveHired makes him a companion and
 * saves.
 */
#include "story/quests/steve.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/inventory/inventory.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr float his_price = 2000;   // water
}

void MercSteveScripter::Install() {
    if (GameManager::instance->Real_Steve->MyUnitData->Companion_Unlocked) return removeForGood(Steve);
    const bool isSold = isQuestFailed("Steve1"), isDone = isQuestCompleted("Steve2");
    if (isDone) offer(Steve, HireConv);
    // Stands after the completed case, so if both hold, the angry talk is the one set last.
    if (isSold) offer(Steve, SteveMAD);
    if (isSold || isDone || !(isQuestActive("Steve1") || isQuestActive("Steve2"))) return;
    offer(Steve, nullptr);
    if (!CR) CR = CompleteChecker();
}

void MercSteveScripter::StartSteveQuest() {
    DoorToUse->Unlock();
    GameManager::instance->DisableSave();
    QuestManager::instance->AddThisQuest("Steve1");
    if (!CR) CR = CompleteChecker();
    offer(Steve, nullptr);
}

void MercSteveScripter::SteveMissionComplete() {
    GameManager::instance->EnableSave();
    // Ends the loop in CompleteChecker, which would otherwise complete the quest again every two
    // seconds.
    AlreadyCompleted = true;
    QuestManager::instance->CompleteThisQuest("Steve1");
}

void MercSteveScripter::ReallyCompleted() {
    QuestManager::instance->CompleteThisQuest("Steve2");
    letOccupiersBack();
    offer(Steve, SteveHireConv);
}

void MercSteveScripter::SteveMoneyCheck() {
    const Ref<Unit> player = thePlayer();
    // Exactly 2000 is enough; with 1999 he says no and the purchase talk is offered again.
    if (player->MyUnitData->Current_Water < his_price) {
        NoMoneyConv->StartThisConv();
        return offer(Steve, PurchaseOptionConv);
    }
    HiredConv->StartThisConv();
    player->ReduceWater(his_price, true);
    SoundManager::instance->PlayThis_Random(UIManager::instance->Inventory_Common->BaterSounds, player->position().xy());
    offer(Steve, nullptr);
}

void MercSteveScripter::SteveHired() {
    hire("Steve", Steve);
    GameManager::instance->Save(true);
}
