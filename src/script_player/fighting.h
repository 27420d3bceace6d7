// How a scripted player fights whoever comes, by the clock of what he was about.
#pragma once
#include "engine/program/script.h"

engine::ScriptDeed fightFrom(double now);
