#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

// Where freed prisoners go home.
class MercReleasePoint : public Behaviour {
public:
    // prisoner_release.cpp
    void onTriggerEnter(Ref<Collider> other) override;

    std::vector<Ref<Unit>> ResquedList;
    bool ResqueLoopIsRunning = false;
    std::vector<Ref<StringData>> OnReleaseThankMessages;
};
