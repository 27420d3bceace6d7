// The yes-or-no chances of the whole game, resolved in steps of one in ten million.
// Picks, amounts and places draw from Random directly.
#pragma once

class Orvik_ChanceMaker {
public:
    static bool GetThisChanceResult(float Chance);                         // a fraction: 1 always succeeds
    static bool GetThisChanceResult_Percentage(float Percentage_Chance);   // 100 always succeeds
};

inline bool succeeds(float percent) { return Orvik_ChanceMaker::GetThisChanceResult_Percentage(percent); }
inline bool flipCoin() { return succeeds(50); }
