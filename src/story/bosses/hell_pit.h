#pragma once
#include "engine/engine.h"

// A pit without a bottom, or the demon's trick of one.
class HELL : public Behaviour {
public:
    // hell_pit.cpp
    void onTriggerEnter(Ref<Collider> other) override;

    bool isGravi = false;                            // one only falls
    bool isPazuzusTrick = false;                     // throws the player back while he can take it
    Ref<Object> HellReturnPoint;
};
