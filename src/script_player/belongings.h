// What the player owns, to be compared with what he has after something that should leave it alone.
#pragma once
#include <map>
#include <string>

using Belongings = std::map<std::string, long>;

Belongings inHisBag();     // things by their kind
Belongings belongings();   // and his water, his level, whoever serves him

// "MedKit -2 water 300"; nothing when all is there. Some comes by itself: what the story wants him to have, and the
// water that still falls to his feet.
std::string changes(const Belongings& before, const Belongings& after);
