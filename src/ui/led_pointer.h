// The pointer goes where keys lead it: what a mouse can reach, a keyboard can.
#pragma once
#include "engine/engine.h"

// Arrows lead from one control to the next, Enter presses, and Tab steps on, through the buttons of play as well. Arrows that mean
// something else here lead only after Tab, up to the next Enter. True when the keys of this frame have been used up.
bool keysLedPointer(Ref<Canvas> window, bool hasOwnArrows);

// Enter in a window that has no use for it, while nothing is marked: the next one presses what this one marks.
bool enterMarkedFirst();
