#pragma once

#include <string>

// What is left of it for the player: with the years one learns less from the same deed.
float learntFrom(float experience);
std::string inExperience(float gain);   // "EXP +12"
