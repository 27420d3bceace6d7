// The table of all stats, for the rebuild that goes through it.
#pragma once
#include "unit/stats/unit_bonuses.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/unit_stats.h"

#include <limits>
#include <span>

struct Limits {
    float least = -std::numeric_limits<float>::infinity(), most = std::numeric_limits<float>::infinity();
};

struct Stat {
    float UnitData::*base;
    float UnitBonuses::*bonus;
    float UnitStats::*current;
    Limits limits;
};

extern const std::span<const Stat> all_stats;
