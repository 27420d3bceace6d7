// In a crowd: whoever is looked at is seen whole, and nobody stands within somebody else.
#pragma once
#include "engine/engine.h"

class Unit;

void stepOutOfTheCrowd(Unit& unit);                          // before a talk or a film looks at him
void standBeside(Unit& unit, const Unit& other);             // at once, from wherever he was
bool isTaken(Vec3 place, const Unit& unit);                  // by somebody else, who stays there
void makeRoomFor(const std::vector<Ref<Unit>>& talkers);     // the player and whom he talks to first: all others step out of the picture
float tallness(const Unit& unit);                            // 1: a man
