// Small things that stand in scenes and react to whoever comes.
#pragma once
#include "engine/engine.h"

class Conversation;
class StringData;
class Unit;

// Takes control from whoever enters. Somebody else gives it back.
class UnControlableArea : public Behaviour {
public:
    // props.cpp
    void onTriggerEnter(Ref<Collider> other) override;
};

// Sends back whoever enters.
class ForbiddenZone : public Behaviour {
public:
    // props.cpp
    void onTriggerEnter(Ref<Collider> other) override;

    Ref<Object> TeleportPoint;
};

// Types its text letter by letter.
class TextReadThis : public Behaviour {
public:
    // props.cpp
    void onActivate() override;
    Routine ReadLoop();

    Ref<StringData> ReadText;
    Ref<Label> MyText;
};

// There while this object isn't.
class OnDisable_EnableThis : public Behaviour {
public:
    // props.cpp
    void onActivate() override;
    void onDeactivate() override;

    Ref<Object> Target;
};

// Covers a room until the player is inside.
class Hider : public Behaviour {
public:
    // props.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;
    void Hide();
    void Reveal();

    Ref<Animator> MyAnimator;                        // "AnimInt": 1 hidden, 2 revealed
};

// --- aids for authors

class LookAtTestScript : public Behaviour {
public:
    // props.cpp
    void onFrame() override;

    Ref<Object> Target;
};

class corotester : public Behaviour {
public:
    // props.cpp
    void Start_coro();
    Routine TheRoutine();
    void Stop_coro();

    Routine CR;
};

class MerchantAutoInteracer : public Behaviour {
public:
    Ref<Unit> Master;
    std::vector<Ref<Conversation>> Convs;
};

class Body_Detacher : public Behaviour {
public:
    float Y_Force_Max = 0, Y_Force_Min = 0, X_Force_Max = 0, X_Force_Min = 0;
    Ref<Body> MyRB;
};

class TaxingTester : public Behaviour {};
class Test_BoxColl : public Behaviour {};
