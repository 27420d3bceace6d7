/*
 * Hands out ammunition at intervals. CheckBulletFarmBonus brings the giver in once
 * VaviziduzLiberated is set and chooses his talk by the time since the last gift. GivePlayerAmmo
 * records the new time, puts him back to waiting and finds the rounds. Apart from that, CheckOut
 * adds its quest unless it is active.
 */
#include "story/scenes/bullet_farm.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
// 3 * 3600 + 1 = 10801, one second over three hours.
constexpr int seconds_to_the_next_harvest = 3 * 3600 + 1;
}

void BulletFarmBonusScript::CheckBulletFarmBonus() {
    GameManager& game = *GameManager::instance;
    // A reference, so setting it writes to the giver's own data, and the next check doesn't bring
    // him in again.
    bool& isCalled = Bonus_Ammo_Giver->MyUnitData->POWER_ON;
    if (game.myData->VaviziduzLiberated && !isCalled) {
        isCalled = true;
        bringIn(Bonus_Ammo_Giver);
    }
    offer(Bonus_Ammo_Giver, game.CheckTimePass(game.myData->BulletFarmAmmoGivenTime, seconds_to_the_next_harvest) ? Give_Ammo : You_Have_To_Wait);
}

// For the weapon in hand. One that needs no rounds, or feeds itself, gets him whatever is ripe.
void BulletFarmBonusScript::GivePlayerAmmo() {
    GameManager& game = *GameManager::instance;
    ItemDataManager& items = *ItemDataManager::instance;
    game.myData->BulletFarmAmmoGivenTime = game.RecordCurrentTime();
    offer(Bonus_Ammo_Giver, You_Have_To_Wait);

    const FlagUp harvest(items.BulletFarmBonusEnabled);
    const Ref<ItemData> weapon = weaponInHand(*thePlayer());
    Shared<Item> rounds;
    if (weapon && weapon->Weapon_Ammo_Type != AmmoType::None) rounds = items.GiveThisNPC_ThisTypeAmmo(thePlayer(), weapon->Weapon_Ammo_Type);
    // Catches three cases: an empty hand, a weapon of type None, and a type for which nothing was
    // given.
    if (!rounds) rounds = items.Give_Random_Ammo(thePlayer());
    if (rounds) items.InformItemGain(rounds, SoundManager::instance->RandomItemGain);
}

void YoCheckOut::CheckOut() {
    if (!isQuestActive("CheckOut")) QuestManager::instance->AddThisQuest("CheckOut");
}
