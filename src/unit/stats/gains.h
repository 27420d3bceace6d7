// What changes somebody for good: figures of his record, and by how much.
#pragma once
#include "unit/stats/unit_data.h"

#include <span>

struct Gain {
    float UnitData::* figure;
    float by;
};

inline void add(std::span<const Gain> gains, UnitData& record, float measure = 1) {
    for (const Gain& gain : gains) record.*gain.figure += gain.by * measure;
}
