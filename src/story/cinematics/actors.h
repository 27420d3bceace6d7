// Who stands where in a scripted talk.
#pragma once
#include "engine/engine.h"

class Unit;

// Puts somebody in place when a conversation starts.
struct ForceActorPostion {
    Ref<Unit> Actor;
    Ref<Object> ForcePostion;
    bool LookAtPlayer = false;
};

void comeToRest(Unit& actor);                                     // he only falls on, if he is in the air
void standAt(Unit& actor, Vec3 place);                            // at once, and still
std::vector<Ref<Unit>> everybodyNear(Vec2 place, float radius);   // of all sides
