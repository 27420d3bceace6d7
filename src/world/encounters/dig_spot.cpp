/*
 * Lets the player dig at one spot a limited number of times. Unearthf shuts the box, rolls for a
 * find and starts one routine, which plays the find out over time and ends in Reopen. The box
 * comes back only while CurrentUnearthNum is below UnearthMaxNum. Activation draws a new limit and
 * also calls Reopen, so an interrupted routine doesn't leave the box shut while digs remain.
 */
#include "world/encounters/dig_spot.h"

#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"

namespace {

constexpr int fewest_digs = 1, digs_bound = 5;
constexpr float trinket_chance = 15, per_dig = 15;   // percent: the deeper, the surer
constexpr int resource_bound = 10;

constexpr double digging = 1, waking = 1.5, rest = 1, next_one = 0.5, between_roaches = 0.1;   // seconds
constexpr int small_roaches = 6, big_roaches = 2;

void raiseDust(const Ref<Object>& place) { PoolerManager::instance->Summon_FX(PoolerManager::instance->DustBurst, place->position().xy()); }

void summonAt(const Ref<Object>& place, const Ref<Unit>& kind) {
    // An empty template summons nothing, so callers can pass on whatever the draw gave them.
    if (kind) GameManager::instance->SummonUnit(kind, place->position().xy(), nullptr);
}

}  // namespace

// What was cut off in the middle, when the place was left or the spot switched off, is open again.
void Event_Unearth::onActivate() {
    // The limit is 1 to 4 and the count isn't reset here: after two digs, a new limit of 3 or 4
    // opens the spot again, while 1 or 2 doesn't.
    UnearthMaxNum = Random::below(fewest_digs, digs_bound);
    Reopen();
}

void Event_Unearth::Reopen() {
    if (CurrentUnearthNum < UnearthMaxNum) MyBox->setOn(true);
}

void Event_Unearth::Unearthf() {
    // The box goes off before anything else, so no second dig can start while a routine is
    // running.
    MyBox->setOn(false);
    if (Untouched) Untouched->setOn(false);
    // The chance is 15% on the first dig, then 30, 45 and 60.
    if (succeeds(trinket_chance + per_dig * static_cast<float>(CurrentUnearthNum))) {
        WaitAndReward();
    } else {
        // A failed roll can still lead to a trinket, as WaitAndReward is one of the five finds:
        // with an even draw the first dig gives one in 15 + 85 / 5 = 32% of cases.
        constexpr Routine (Event_Unearth::*finds[])() = {&Event_Unearth::WaitAndReward, &Event_Unearth::WaitAndUnearth, &Event_Unearth::WaitAndUnearth_2x,
                                                         &Event_Unearth::WaitAndUnearth_CockaAttack, &Event_Unearth::WaitAndReward2};
        (this->*finds[Random::below(static_cast<int>(std::size(finds)))])();
    }
    // The roll above needs the number of earlier digs, while Reopen must count this one too. It
    // does, since every routine waits at least two seconds before calling it.
    ++CurrentUnearthNum;
}

Routine Event_Unearth::WaitAndReward() {
    raiseDust(SummonPosition);
    co_await seconds(digging);
    ItemDataManager::instance->UnearthGiveRandomTrinketToPlayer();
    co_await seconds(rest);
    Reopen();
}

Routine Event_Unearth::WaitAndReward2() {
    raiseDust(SummonPosition);
    co_await seconds(digging);
    ItemDataManager& items = *ItemDataManager::instance;
    const Ref<ItemData> kind = Random::pick(std::vector{items.Wood, items.Steel, items.Fabric, items.Chemical, items.MechanicalComponent});
    // One of the five materials, 1 to 9 pieces of it.
    items.Gainitem_Player(newItem(kind, Random::below(1, resource_bound)), SoundManager::instance->RandomItemGain);
    co_await seconds(rest);
    Reopen();
}

Routine Event_Unearth::WaitAndUnearth() {
    co_await seconds(waking);
    summonAt(SummonPosition, Random::pick(UnitsToSummon));
    raiseDust(SummonPosition);
    co_await seconds(rest);
    Reopen();
}

Routine Event_Unearth::WaitAndUnearth_2x() {
    co_await seconds(waking);
    summonAt(SummonPosition, Random::pick(UnitsToSummon));
    raiseDust(SummonPosition);
    co_await seconds(next_one);
    summonAt(SummonPosition2, Random::pick(UnitsToSummon));
    raiseDust(SummonPosition2);
    co_await seconds(rest);
    Reopen();
}

Routine Event_Unearth::WaitAndUnearth_CockaAttack() {
    co_await seconds(waking);
    raiseDust(SummonPosition);
    // The small ones come one by one over 0.6 seconds, then the big ones together at the second
    // place.
    for (int i = 0; i < small_roaches; ++i) {
        summonAt(SummonPosition, SmallCocka);
        co_await seconds(between_roaches);
    }
    for (int i = 0; i < big_roaches; ++i) summonAt(SummonPosition2, BigCocka);
    raiseDust(SummonPosition2);
    co_await seconds(rest);
    Reopen();
}
