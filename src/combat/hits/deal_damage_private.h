// A hit of Deal_Damage while it is being worked out, and the two tables of what changes it. Their rows run together, by step:
// a weapon's trick may come before or after a perk's, and the order decides the damage.
#pragma once
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/deal_damage.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>
#include <functional>
#include <vector>

struct Strike {
    const Deal_Damage& effect;
    Unit &target, &source;
    Vec2 impact, origin;
    bool crit;
    float carried;                // what the attack brought along, before anything here changed it
    float damage, penetration, backstab;
    Melee_Special_Type special;

    float distance() const { return ::distance(source, target); }
    bool isFromBehind() const {
        const float from = source.position().x, to = target.position().x;
        return target.LookingRight ? from < to : from > to;
    }
    void give(Ref<Buff> BuffManager::* buff) const { target.AddBuff((*BuffManager::instance).*buff, &source); }
    void giveSelf(Ref<Buff> BuffManager::* buff) const { source.AddBuff((*BuffManager::instance).*buff, &source); }
};

inline float hp(const Unit& unit) { return unit.MyUnitData->Current_HP; }
inline float full(const Unit& unit) { return unit.Current_Max_HP; }
inline void heal(Unit& unit, float amount) { unit.TakeHeal(amount, &unit); }

// True at every nth call; then the count starts over.
inline bool counts(int& stack, int goal) {
    if (++stack < goal) return false;
    stack = 0;
    return true;
}

struct StrikeRow {
    int step;
    bool Deal_Damage::* flag;     // only for effects that have it
    std::function<void(Strike&)> change;
};
constexpr bool Deal_Damage::* every_hit = nullptr;

constexpr int last_step_before_damage = 107, last_step_before_health = 109;   // the rest follows the loss of health

std::vector<StrikeRow> weaponRows();   // strike_weapons.cpp: one weapon each, and the effect's own ratios
std::vector<StrikeRow> perkRows();     // strike_perks.cpp: perks and conditions of whoever strikes

// strike_perks.cpp, after the damage: elements, cleaving, statik, dark matter; and thunder at the very end
void followUp(Strike& strike);
void thunder(Strike& strike);
