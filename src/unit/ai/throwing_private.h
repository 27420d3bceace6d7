// What deciding and doing share: from how far somebody strikes with the thing that he would throw.
#pragma once

class Unit;

struct ThrowReach {
    float nearest, farthest;   // grenades come down behind whoever stands nearer

    bool covers(float distance) const { return distance >= nearest && distance <= farthest; }
};

ThrowReach throwReach(const Unit& unit);   // it must have something to throw
