// A launch while it is being prepared: what leaves the weapon, from where, how hard. The passives of weapons, gear and perks
// stand in launch_passives.cpp and may change all of it.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class Effect;
class ItemData;
class Projectile;
class Unit;
enum class Melee_Special_Type;

struct Shot {
    Unit& unit;
    const ItemData& weapon;              // in hand, also when something is thrown
    bool throws;
    bool crit = false;
    Ref<Projectile> model;
    Ref<Effect> effect;
    Vec2 from;
    float damage = 0, penetration = 0, backstab = 0;
    Melee_Special_Type special{};
    std::vector<Ref<Buff>> extras;       // debuffs of this shot alone, beside those that all its unit's hits add
};

// launch_passives.cpp, in the order of a launch
void beforeLaunch(Shot& shot);           // may make it critical
void settleCrit(Shot& shot);             // machine guns, which are critical in runs; the cloak that an attack breaks
void showCrit(Unit& unit);               // now and then
void strongPassives(Shot& shot);
void basicPassives(Shot& shot);          // after its damage is known
void throwKukri(Shot& shot);             // instead of striking with it
void secondShots(const Shot& shot);
bool afterLaunch(const Shot& shot);      // true when it cost the unit a sacrifice

// launch.cpp: a hat, a rage or luck may spare the round
bool isFreeShot(const Unit& unit, const ItemData& weapon);
