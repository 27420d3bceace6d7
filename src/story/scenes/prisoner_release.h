#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

// Where freed prisoners go home.
class MercReleasePoint : public Behaviour {
public:
    // prisoner_release.cpp
    void onTriggerEnter(Ref<Collider> other) override;

    bool ResqueLoopIsRunning = false;

    // kept, and used by nothing
    std::vector<Ref<Unit>> ResquedList;
    std::vector<Ref<StringData>> OnReleaseThankMessages;
};
