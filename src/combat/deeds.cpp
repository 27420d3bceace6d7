/*
 * Short helpers that place, hurt, strengthen, decorate and measure units. hurt spreads a Blow over
 * the long argument list of TakeDamage, with the victim's middle as the place struck. The showOn
 * and showAt calls all end in Summon_FX, and those that take a member pointer look the effect up
 * in the pooler first. Without a pooler effects are skipped, but the area searches and giveItself
 * need their managers to exist.
 */
#include "combat/deeds.h"

#include "buffs/buff_manager.h"
#include "core/game_manager.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_enums.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

Vec2 middleOf(const Unit& unit) { return (unit.MidPoint ? unit.MidPoint->position() : unit.position()).xy(); }
float distance(const Component& one, const Component& other) { return std::abs(one.position().x - other.position().x); }

// A head turns about the neck: its place is the throat.
Vec2 headOf(const Unit& unit) {
    if (!unit.HeadSR) return middleOf(unit);
    const Rect face = unit.HeadSR->paintedBounds();
    // A rectangle without height gives no usable centre, so the renderer's own position stands in.
    return face.height > 0 ? face.centre() : unit.HeadSR->position().xy();
}

std::vector<Ref<Unit>> enemiesAround(const Unit& unit, float radius) {
    return GameManager::instance->GetEnemyUnitsInThisArea(unit.position().xy(), radius, unit.MyUnitData->Team);
}

std::vector<Ref<Unit>> friendsAround(const Unit& unit, float radius) {
    std::vector<Ref<Unit>> friends = GameManager::instance->GetAllyUnitsInThisArea(unit.position().xy(), radius, unit.MyUnitData->Team);
    std::erase_if(friends, [&](Ref<Unit> one) { return one == &unit; });
    return friends;
}

void hurt(Ref<Unit> victim, float damage, Ref<Unit> from, const Blow& blow) {
    const Vec2 place = middleOf(*victim);
    victim->TakeDamage(damage, blow.type, blow.sort, from, place, blow.from.value_or(place), blow.critical, blow.penetration, 0,
                       Melee_Special_Type::None, nullptr);
}

float strengthened(Ref<Unit> from, float damage, DamageType type, DamageSort sort) {
    return from->Give_Me_FromDMG(damage, sort, false, type, WeaponType::None, nullptr);
}

// The caller names a member of BuffManager, and the unit is both receiver and giver of the buff
// found there.
void giveItself(Unit& unit, Ref<Buff> BuffManager::* buff) { unit.AddBuff((*BuffManager::instance).*buff, &unit); }

void showOn(Ref<Unit> unit, Ref<FX> effect) {
    if (effect && PoolerManager::instance) PoolerManager::instance->Summon_FX(effect, middleOf(*unit), unit);
}

void showAt(Vec2 place, Ref<FX> effect) {
    if (effect && PoolerManager::instance) PoolerManager::instance->Summon_FX(effect, place);
}

void showOn(Ref<Unit> unit, Ref<FX> NamedEffects::*effect) {
    // The pooler has to be tested before the member pointer is applied to it; the call behind it
    // tests the effect itself.
    if (PoolerManager::instance) showOn(unit, (*PoolerManager::instance).*effect);
}

void showAt(Vec2 place, Ref<FX> NamedEffects::*effect) {
    if (PoolerManager::instance) showAt(place, (*PoolerManager::instance).*effect);
}

float missingHealth(const Unit& unit) { return unit.Current_Max_HP - unit.MyUnitData->Current_HP; }
// A maximum of 0 gives 0 instead of a division by zero; 30 of 120 gives 0.25.
float healthShare(const Unit& unit) { return unit.Current_Max_HP > 0 ? unit.MyUnitData->Current_HP / unit.Current_Max_HP : 0; }

float shieldOf(const Unit& unit) {
    // A negative shield counts as 0, so it can't eat into the rest: -5 here, 20 from buffs and 30
    // from an outfit make 50.
    float total = std::max(0.f, unit.MyUnitData->Current_Shield);
    if (unit.Shielded)
        for (const Shared<Buff_Use>& buff : unit.Buffs) total += buff->ShieldAmount;
    for (const Shared<Item>& worn : {unit.Shield, unit.Outfit, unit.Helmat})
        if (worn) total += worn->Current_Armor;
    return total;
}
