// Water is money. Not all that somebody is given stays with him: some finds bring more, the King takes his share, a crown adds to it.
#pragma once

class Unit;

float keptOf(const Unit& unit, float water);   // what he has more in the end, whoever gives it
