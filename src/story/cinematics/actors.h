// What talks and films do with people.
#pragma once
#include "engine/engine.h"

class Unit;

void comeToRest(Unit& actor);                                     // he only falls on, if he is in the air
void standAt(Unit& actor, Vec3 place);                            // at once, and still
std::vector<Ref<Unit>> everybodyNear(Vec2 place, float radius);   // of all sides
