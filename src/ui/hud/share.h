// How much of a whole something is, for bars. Of nothing it is nothing.
#pragma once

inline float shareOf(float part, float whole) { return whole > 0 ? part / whole : 0; }
