// BodyShadow: stays on the ground while its body flies, and shrinks with the height.
#pragma once
#include "engine/engine.h"

class BodyShadow : public Behaviour {
public:
    bool Shrinks = true;    // a ring on the ground tells how far somebody reaches

    // body_shadow.cpp
    void onStart() override;
    void onFrame() override;

private:
    Vec3 Size;
    float SeenHeight = 0;   // of the body, in the last frame
};
