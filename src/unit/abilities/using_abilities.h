// What the active abilities share while they are used.
#pragma once
#include "engine/engine.h"

class Unit;

Ref<Unit> nearestTo(const Unit& unit, const std::vector<Ref<Unit>>& others);   // by the way to walk; the first of two
void findsNobody(const Unit& unit);                                            // and the player is told so
void openThirdEye(Unit& unit);                                                 // a mastery that answers to every use
