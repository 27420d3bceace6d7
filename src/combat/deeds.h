// What happens to people in fights, in a line each: hurt, healed, stunned. Whatever it sets off may kill the one it is done to.
#pragma once
#include "buffs/running_buffs.h"
#include "combat/combat_enums.h"
#include "combat/shots/pooler_manager.h"

#include <optional>

class BuffManager;

Vec2 middleOf(const Unit& unit);
Vec2 headOf(const Unit& unit);     // its middle, when it has none
float distance(const Component& one, const Component& other);   // from side to side: reach and sight don't ask for the height

// Everybody whose body reaches into the circle.
std::vector<Ref<Unit>> enemiesAround(const Unit& unit, float radius);
std::vector<Ref<Unit>> friendsAround(const Unit& unit, float radius);   // without the unit itself

struct Blow {
    DamageType type = DamageType::True;
    DamageSort sort = DamageSort::DOT;
    float penetration = 0;
    bool critical = false;
    std::optional<Vec2> from;   // where it comes from; none: it is felt where it is
};
void hurt(Ref<Unit> victim, float damage, Ref<Unit> from, const Blow& blow = {});

// The same damage from somebody who is good at it.
float strengthened(Ref<Unit> from, float damage, DamageType type, DamageSort sort = DamageSort::DOT);

void giveItself(Unit& unit, Ref<Buff> BuffManager::* buff);

void showOn(Ref<Unit> unit, Ref<FX> effect);     // on its body, going along with it
void showAt(Vec2 place, Ref<FX> effect);
void showOn(Ref<Unit> unit, Ref<FX> NamedEffects::*effect);
void showAt(Vec2 place, Ref<FX> NamedEffects::*effect);

float missingHealth(const Unit& unit);
float healthShare(const Unit& unit);
float shieldOf(const Unit& unit);   // all that takes a hit before its health does
