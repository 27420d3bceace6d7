// What the screen wants of a scripted player before he can go on.
#pragma once
#include "engine/program/script.h"

#include <functional>

bool isFree();   // his buttons are there, and nothing lies over them

// An answer, a tap, a lesson, a game, a reward; or he closes what is open. Of some answers he gives the one that `choose` says, from 0 on.
// Nothing: he waits for what comes.
engine::ScriptDeed whatIsWanted(const std::function<int(int answers)>& choose);
