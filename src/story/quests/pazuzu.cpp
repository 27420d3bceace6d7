// Pazuzu: his fight, his offer, and what he leaves behind.
#include "combat/deeds.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "items/item_enums.h"
#include "story/helpers/common_steps.h"
#include "story/quests/pazuzu_bunker.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

namespace {

constexpr double between_looks = 3, between_ghosts = 17.5, between_chests = 1.5;   // seconds
constexpr float weak = 0.33f;                 // share of his health
constexpr float company = 3;                  // units around him
constexpr std::size_t himself = 1;
constexpr float middle_of_a_chest = 0.1f;     // units above the ground

bool isAlone(const Unit& boss) {
    // The boss is counted among his own allies, so a count of 1 still means that he is alone.
    return GameManager::instance->GetAllyUnitsInThisArea(boss.position().xy(), company, boss.MyUnitData->Team).size() <= himself;
}

void switchSight(const Ref<FX>& sight, const Unit& box, bool on) {
    // Without the effect the loot box is left as it is too.
    if (!sight) return;
    sight->object().setOn(on);
    if (box.LootBox) box.LootBox->object().setOn(on);
}

// What tells from afar that there is something in it.
void showLoot(Object& chest, bool on) {
    // Only the first unit found below the chest is treated as its box.
    const std::vector<Ref<Unit>> boxes = chest.allBelow<Unit>();
    if (boxes.empty()) return;
    switchSight(boxes.front()->CreatedDropFX, *boxes.front(), on);
    switchSight(boxes.front()->CreatedEnchantFX, *boxes.front(), on);
}

}  // namespace

void PZZBunkerScript::PAZUZUEYEUP() {
    PZZ_Eye1->setOn(true);
    PZZ_Eye2->setOn(true);
}

void PZZBunkerScript::PAZUZUEYECLOSE() {
    PZZ_Eye1->setOn(false);
    PZZ_Eye2->setOn(false);
    // The reinforcement loop has no end of its own, so it has to be stopped here.
    PZZ_ReinLoop.stop();
}

void PZZBunkerScript::StartPzzCombat() {
    // A second call during the fight must not start another loop beside the first. Once
    // PAZUZUEYECLOSE has stopped it, the fight can be started again.
    if (PZZ_ReinLoop.running()) return;
    attackPlayer(PAZUZU);
    PAZUZU->OnDeathEvent = UE_PAZUZU_Death;
    PZZ_ReinLoop = PZZ_ReinforcementCheck();
}

// Whoever lets him live too long below a third has guests.
Routine PZZBunkerScript::PZZ_ReinforcementCheck() {
    while (true) {
        co_await seconds(between_looks);
        // At 90 of 300 health his share is 0.30 and guests may come; at 100 of 300 it is about
        // 0.333 and they do not. An ally within 3 units also puts them off until a later look.
        if (healthShare(*PAZUZU) >= weak || !isAlone(*PAZUZU)) continue;
        // Three arrivals from two templates, Ghost2 coming at two places. The first entry names
        // std::pair to fix the element type, which lets the others be written in bare braces.
        for (const auto& [ghost, where] : {std::pair{Ghost1, ReinforcementTrans1}, {Ghost2, ReinforcementTrans2}, {Ghost2, ReinforcementTrans3}}) {
            GameManager::instance->SummonUnit(ghost, where->position().xy(), PAZUZU);
            PoolerManager::instance->Summon_FX(OnSummonFX, where->position().xy());
        }
        // The next look adds its own 3 seconds, so waves are at least 20.5 seconds apart.
        co_await seconds(between_ghosts);
    }
}

void PZZBunkerScript::Pzz_Sacrifice_CompanionCheck() { (thePlayer()->Current_Companion ? SacrificeConv : NoCompanion)->StartThisConv(); }

void PZZBunkerScript::Sacrifice() {
    // There must be a companion, since the pointer is followed unchecked;
    // Pzz_Sacrifice_CompanionCheck opens SacrificeConv only if there is one. The reference is
    // taken before leaveService, so the later steps do not depend on Current_Companion.
    Unit& friendOfHis = *thePlayer()->Current_Companion;
    leaveService(friendOfHis);
    friendOfHis.isEseential = false;
    friendOfHis.RemoveAllBuffs();
    // No blow is struck: health is put below zero and DeathCheck is called directly, after the
    // essential mark and the buffs have been taken off.
    friendOfHis.MyUnitData->Current_HP = -1;
    friendOfHis.DeathCheck(nullptr, friendOfHis.position().xy(), DamageSort::DOT, Melee_Special_Type::None);

    const PoolerManager& sights = *PoolerManager::instance;
    // Effects that are not set are skipped, so a companion without a DeathFX still gets the other
    // two.
    for (const Ref<FX>& sight : {friendOfHis.DeathFX, sights.HauntedFX, sights.VoidExplosion})
        if (sight) PoolerManager::instance->Summon_FX(sight, friendOfHis.MidPoint->position().xy());
}

void PZZBunkerScript::BecomeFollower_Of_PAZUZU() { soFar().Player_Is_Follower_Of_PAZUZU = true; }
void PZZBunkerScript::BecomeVanquisher_Of_PAZUZU() { soFar().Player_Is_Vanquisher_Of_PAZUZU = true; }
void PZZBunkerScript::BecomeDodger_Of_PAZUZU() { soFar().Player_Is_Dodger_Of_PAZUZU = true; }

// He was promised somebody, and has waited.
void PZZBunkerScript::CountVisitors() {
    // With no companion along, nothing is said.
    if (thePlayer()->Current_Companion) KeptHisWord->StartThisConv();
}

void PZZBunkerScript::CompletePZZQuest() { QuestManager::instance->CompleteThisQuest("Rose2_2"); }

void PZZBunkerScript::Hide_Pzz_Rewardz() {
    for (const Ref<Object>& chest : Pzz_Rewardz) {
        chest->setOn(false);
        showLoot(*chest, false);
    }
}

void PZZBunkerScript::Reveal_Pzz_Rewards() { Pzz_Reward_Revealf(); }

Routine PZZBunkerScript::Pzz_Reward_Revealf() {
    for (const Ref<Object>& chest : Pzz_Rewardz) {
        chest->setOn(true);
        PoolerManager::instance->Summon_FX(PoolerManager::instance->VoidCloak, chest->position().xy() + Vec2{0, middle_of_a_chest});
        // The chest itself is switched on first, then the signs of its loot.
        showLoot(*chest, true);
        // Three chests appear at 0, 1.5 and 3 seconds. As a coroutine it lets the game run on
        // between them.
        co_await seconds(between_chests);
    }
}
