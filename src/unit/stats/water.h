// Water is money. Not all that somebody is given stays with him: some finds bring more, the King takes his share, a crown adds to it.
#pragma once
#include <string>

class Unit;

float keptOf(const Unit& unit, float water);   // what he has more in the end, whoever gives it

// The same for the player, as pages tell it: whole water, as his purse shows it. Only what is less than one has its tenths.
std::string playerKeeps(float water);
