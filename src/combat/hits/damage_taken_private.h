// One hit on its way through its target's defences. The steps stand in their order in damage_taken.cpp; each has a file.
#pragma once
#include "items/item_data.h"
#include "unit/actor/unit.h"

struct Hit {
    Unit &target, &attacker;
    float damage;
    DamageType type;
    DamageSort sort;
    Vec2 impact, from;
    bool crit;
    float penetration, backstab;
    Melee_Special_Type special;
    Ref<ItemData> weapon;                // none for effects without one

    bool fromBehind = false;
    float healthBefore = 1;              // the target's share when the blow came to its defence
    float absorbed = 0;                  // by shields and armour
    bool fullyAbsorbed = false, armourBroken = false;
    bool executed = false;               // not told in the recap

    bool overTime() const { return sort == DamageSort::DOT; }
};

// damage_shaping.cpp: from the first touch to the damage that comes to the defence
void feelStruck(Hit& hit);
bool isBlocked(Hit& hit);
void shape(Hit& hit);

// damage_reduction.cpp: defence against penetration
void reduce(Hit& hit);

// damage_absorbed.cpp: what comes back at the attacker, and what shields and armour soak up
void retaliate(Hit& hit);
void absorb(Hit& hit);
bool reactToAbsorption(Hit& hit);      // false when others take the hit

// damage_suffered.cpp: the loss of health and what it sets off
bool passOn(Hit& hit);                 // true when companion or player takes it
void suffer(Hit& hit);
void standLast(Hit& hit);

// damage_suffered.cpp: how the numbers over somebody's head read, those of heals too
std::string numberOverHead(float value);
float sizeOverHead(float value, const Unit& unit);
