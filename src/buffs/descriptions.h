// What a player reads about a buff.
#pragma once
#include "buffs/buff.h"

struct Mark {
    std::string_view mark;
    float figure;
};

// Its text, with its marks filled in: first those given here, then [N], [N2], [N3] in percent and [D] in seconds.
std::string describe(const Buff& buff, const std::vector<Mark>& own = {});
