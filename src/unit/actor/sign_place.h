// SignPlace: holds the signs of a body where its head or its middle really is, and as large as it is. A bear's stars turn over the
// bear's head, a roach's ice is no higher than the roach.
#pragma once
#include "engine/engine.h"

class Unit;

class SignPlace : public Behaviour {
public:
    bool OverHead = false;       // otherwise from the feet up
    bool OnFace = false;         // below a place over the head: in the middle of it, turned to where he looks
    bool OnGround = false;       // below those, too, who hang in the air
    bool Stretches = false;      // what lies around a body lies around all of it

    // sign_place.cpp
    void onFrame() override;

private:
    void FollowHead(const Unit& unit);
    void SpanBody(const Unit& unit);

    double NextLook = 0;         // game time
};
