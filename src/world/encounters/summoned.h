// Those who were just summoned. Their set-up forgets whom they noticed and what they were told, so orders wait for its end.
#pragma once
#include "engine/engine.h"

#include <functional>

class StringData;
class Unit;

bool areReady(const std::vector<Ref<Unit>>& units);    // whoever died or vanished meanwhile isn't waited for
bool isInPlay(const Ref<Unit>& unit);                  // here and alive
bool areBeaten(const std::vector<Ref<Unit>>& wave);    // and the player stands again: he hears what is said to it
void sendAgainst(Ref<Unit> unit, Ref<Unit> target);    // turns to him, knows him, goes for him
void give(std::vector<Ref<Unit>>& units, Ref<StringData> name);   // all of them bear it
void faceAnywhere(Ref<Unit> unit);

// An order for people who may just have been summoned. The owner of the order must stay switched on meanwhile.
Routine whenReady(Component& owner, std::vector<Ref<Unit>> units, std::function<void(Ref<Unit>)> order);
