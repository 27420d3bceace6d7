// What a blow of one kind meets, as pages and panels show it: with what helps against everything.
#pragma once
#include "unit/actor/unit.h"

#include <algorithm>

inline float resistanceWith(const Unit& unit, float defence) { return defence + std::max(1 - unit.Current_DMGTaken_Ratio, 0.f); }
