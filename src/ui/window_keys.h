// What the keyboard does to windows: Escape leaves the topmost one, Enter and Space go on in a talk, the arrows choose an answer.
#pragma once
#include "engine/engine.h"

// Marks the button by which one leaves a window. Of several in one window, the last that can be pressed counts.
class WayOut : public Component {};

bool keysWentToWindows();
