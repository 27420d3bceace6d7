// What both courses of first lessons are made of.
#pragma once
#include "engine/engine.h"

bool isScreenFree();       // no talk, film, window or death covers what a lesson asks for
void hideLessonArrows();   // whatever game or place begins, nothing of the last one is pointed at

// Points at a control and lets the game wait until the player has used it. What covers the control is over first.
Routine teach(Component& owner, Ref<Object> arrow, bool (*isLearned)());

bool hasAttacked();
bool hasRolled();

Routine teachTheBag(Component& owner);     // the menu, the bag, pistol and bat, and out again
Routine teachSwapping(Component& owner);
