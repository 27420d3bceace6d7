/*
 * Lets the player pay or shake for a random outcome, a limited number of times. InsertMoney and
 * Shake both switch MyBox off and start a routine that waits, draws one of 14 outcomes and ends
 * with Reopen. Reopen switches the box on again only while CurrentInteract_Num is below
 * Interact_MaxNum, so two turns can't overlap. Both callers settle the count while the routine is
 * still in its first wait, before Reopen reads it.
 */
#include "world/encounters/vending_machine.h"

#include "combat/combat_enums.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"

namespace {

constexpr int fewest_uses = 2, uses_bound = 7;
constexpr float price = 500;                         // water
constexpr float use_up_chance = 77;                  // percent, of a shake
constexpr int outcomes = 14;
constexpr double thinking = 1, rest = 1, next_one = 0.25;   // seconds

constexpr int medkits = 3;
constexpr float enchanted_chance = 33, rarity = 1.5f;
constexpr float fewer_rounds = 1.5f, more_rounds = 3;

ItemDataManager& items() { return *ItemDataManager::instance; }

void give(Ref<ItemData> kind, int stack = 1) {
    if (kind) items().Gainitem_Player(newItem(kind, stack), {});
}

void announce(const Shared<Item>& gained) {
    if (gained) items().InformItemGain(gained, {});
}

void giveGear() {
    const Shared<Item> gear = newGear();
    if (!gear) return;
    // Gear that already came with a prefix is left as it is; the rest is enchanted in 33 percent
    // of cases.
    if (gear->MyPrefixClass == PrefixClass::None && succeeds(enchanted_chance)) items().EnchantThisItem(gear, thePlayer(), PrefixClass::None, rarity);
    items().Gainitem_Player(gear, {});
}

void giveRounds() {
    std::vector<Ref<ItemData>> kinds;
    for (const Shared<Item>& ammo : items().ALL_REALLY_ITEMS_AMMO)
        if (ammo->MyItemData->DropLevelCap <= thePlayer()->MyUnitData->Level) kinds.push_back(ammo->MyItemData);
    const Ref<ItemData> kind = Random::pick(kinds);
    // The stack is a drop from the kind's own range, multiplied by 1.5 to 3 and cut to a whole
    // number: 10 rounds times 1.75 give 17.
    if (kind) give(kind, static_cast<int>(static_cast<float>(Random::whole(kind->MinDrop, kind->MaxDrop)) * Random::real(fewer_rounds, more_rounds)));
}

}  // namespace

// What was cut off in the middle is open again.
void Event_VendingMachine::onActivate() {
    // The upper bound is excluded, so the limit is 2 to 6. Uses already counted are kept and go
    // against the new limit.
    Interact_MaxNum = Random::below(fewest_uses, uses_bound);
    Reopen();
}

void Event_VendingMachine::Reopen() {
    if (CurrentInteract_Num < Interact_MaxNum) MyBox->setOn(true);
}

void Event_VendingMachine::InsertMoney() {
    MyBox->setOn(false);
    float& water = thePlayer()->MyUnitData->Current_Water;
    // Exactly 500 is enough and leaves 0. With less, the box opens again at once and no use is
    // counted.
    if (water < price) {
        NoMoneyConv->StartThisConv();
        return Reopen();
    }
    water -= price;
    if (Untouched) Untouched->setOn(false);
    playAtCamera(MoneyInsertSound);
    WaitAndReward_WithMoney();
    ++CurrentInteract_Num;
}

Routine Event_VendingMachine::WaitAndReward_WithMoney() {
    GameManager& game = *GameManager::instance;
    {
        // The flag stays up for the wait alone; the block ends before the outcome is drawn.
        const FlagUp due(game.EffectIsDue);   // whoever left now would have paid for nothing
        co_await seconds(thinking);
    }
    // Draws 0 to 13. Two numbers share a case for poop, dynamite, mines and vending items, which
    // makes each of these 2 in 14; the others are 1 in 14, and rounds get the 13 that is left.
    const int outcome = Random::below(outcomes);
    playAtCamera(OnVendingSound);
    const Vec2 tray = SummonPot->position().xy();
    switch (outcome) {
    case 0: give(items().MedKit, medkits); break;
    case 1: announce(items().Give_Component(thePlayer())); break;
    case 2: giveGear(); break;
    case 3: announce(items().Give_Random_ThrowingWeapon(thePlayer())); break;
    case 4: announce(items().Give_Medicine(thePlayer())); break;
    case 5: case 6: give(items().Poop, Random::below(12, 24)); break;
    case 7: case 8:
        game.SummonDynamite(tray);
        co_await seconds(next_one);
        game.SummonDynamite(tray);
        break;
    case 9: case 10:
        game.SummonMine(tray);
        co_await seconds(next_one);
        // The second mine comes in half the cases, but the pause before it is taken either way.
        if (flipCoin()) game.SummonMine(tray);
        break;
    // One or two pieces. If nothing could be picked, give does nothing and the turn still ends
    // normally.
    case 11: case 12: give(Random::pick(VendingItems), Random::below(1, 3)); break;
    default: giveRounds();
    }
    co_await seconds(rest);
    Reopen();
}

void Event_VendingMachine::Shake() {
    MyBox->setOn(false);
    if (Untouched) Untouched->setOn(false);
    playAtCamera(OnShakeSound);
    MyAnimator->setOn(true);
    MyAnimator->play("VendingMachineShakes");
    WaitAndShakeReward();
    // A shake costs no water, and in 23 percent of cases it doesn't count as a use either.
    if (succeeds(use_up_chance)) ++CurrentInteract_Num;
}

Routine Event_VendingMachine::WaitAndShakeReward() {
    co_await seconds(thinking);
    const int outcome = Random::below(outcomes);
    playAtCamera(OnVendingSound);
    co_await seconds(thinking);
    // Of the 14 numbers, five throw out enemies, three give poop, three dynamite and two vending
    // items. Only 7 is left for the default, the blueprint.
    switch (outcome) {
    case 0: case 8: case 9: ThrowOut(2, false); break;
    case 1: case 10: ThrowOut(3, true); break;
    case 2: case 3: case 11: give(items().Poop, Random::below(1, 10)); break;
    case 4: case 5: case 12: GameManager::instance->SummonDynamite(SummonPot->position().xy()); break;
    case 6: case 13: give(Random::pick(VendingItems), Random::below(1, 3)); break;
    default: give(items().BluePrint_Item->MyItemData);
    }
    co_await seconds(rest);
    Reopen();
    MyAnimator->setOn(false);
}

// Without a template nobody comes and no dust is shown. The group may turn out smaller than count,
// since a summons that yields nobody is skipped.
void Event_VendingMachine::ThrowOut(int count, bool withLeader) {
    const Ref<Unit> kind = Random::pick(PossibleEnemies);
    if (!kind) return;
    const Vec2 tray = SummonPot->position().xy();
    PoolerManager::instance->Summon_FX(PoolerManager::instance->DustBurst, tray);
    std::vector<Ref<Unit>> group;
    for (int i = 0; i < count; ++i)
        if (const Ref<Unit> unit = GameManager::instance->SummonUnit(kind, tray, nullptr)) group.push_back(unit);
    // The leader is the last one who really came, not an extra one: a count of 3 makes two
    // ordinary enemies and an elite.
    if (withLeader && !group.empty()) group.back()->MyUnitData->MyEnemyClass = EnemyClass::Elite;
    // Noticing the player has to wait for the end of their set-up, which would forget it. The
    // machine owns the order and must stay on until then.
    whenReady(*this, group, [](Ref<Unit> unit) { unit->MyRadar->Detected(thePlayer()); });
}
