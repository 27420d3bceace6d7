// Ground, gas and rays that hurt whoever stands in them. They work as long as anybody is near.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/trigger.h"

namespace {

constexpr float share_of_health_per_ray = 0.02f;
constexpr float taken_by_friends_of_the_lamb = 0.5f;

bool standsRays(const Unit& unit) { return unit.isRadioactive || unit.isCockaroach || unit.isRobot || unit.Invisible || unit.isZombie; }

// Looked at only at the moment of a tick, so a roll that begins and ends between two ticks spares
// nothing.
bool escapes(const Unit& unit) {
    return unit.CurrentState == UnitState::Attacking_Strong || unit.CurrentState == UnitState::Tumbling || unit.Dodging;
}

// Whoever sleeps until the player comes doesn't die before.
bool isAwake(const Unit& unit) { return unit.AI_MET_PLAYER_ || isOnPlayersSide(unit); }

// With Damage 5, a health of 200 and a DMG_Ratio of 1, rays do 5 + 4 = 9, and 4.5 to a player
// allied with the lamb. Without rays the health doesn't matter.
void hurt(Ref<Unit> unit, const Trigger& zone) {
    GameManager& game = *GameManager::instance;
    float damage = zone.Damage;
    if (zone.isRadioactivity) {
        damage += unit->MyUnitData->Current_HP * share_of_health_per_ray;
        if (unit->isPlayer) SoundManager::instance->PlayRadioActiveSound();
    }
    // Comes after the share of health is added, so the ratio scales both parts.
    damage *= zone.DMG_Ratio;
    if (unit->isPlayer && game.myData->Allied_Lamb) damage *= taken_by_friends_of_the_lamb;
    const Vec2 place = unit->position().xy();
    unit->TakeDamage(damage, zone.DT, DamageSort::DOT, game.Fake_Enemy, place, place, false, 0, 0, Melee_Special_Type::None, nullptr);
    // The unit is checked again because the damage just dealt may have ended it.
    if (zone.Hazard_OnDMG_Debuff && unit) unit->AddBuff(zone.Hazard_OnDMG_Debuff, game.Fake_Enemy);
}

}  // namespace

Routine Trigger::HazardLoopy() {
    FlagUp running(Hazard_Loopy_Started);
    GameManager& game = *GameManager::instance;
    while (true) {
        const Vec2 middle = position().xy();
        std::vector<Ref<Unit>> near = game.GetAllyUnitsInThisArea(middle, Range, player_team);
        for (Ref<Unit> other : game.GetEnemyUnitsInThisArea(middle, Range, player_team)) near.push_back(other);
        // Taken before the list is thinned out. Sleepers, the resistant and those who dodge aren't
        // hurt, but they keep the zone working; otherwise one roll could end it with somebody
        // still inside.
        const bool isEmpty = near.empty();
        std::erase_if(near, [this](Ref<Unit> unit) { return !isAwake(*unit) || (isRadioactivity && standsRays(*unit)) || escapes(*unit); });
        for (const Ref<Unit>& unit : near)
            if (unit) hurt(unit, *this);
        // Plays on each round, even when nobody was hurt, and once more on the round that finds
        // the place empty.
        if (OnDMGFX) PoolerManager::instance->Summon_FX(OnDMGFX, middle);
        if (isEmpty) co_return;
        co_await seconds(Tick);
    }
}
