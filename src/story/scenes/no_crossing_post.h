#pragma once
#include "engine/engine.h"

class Conversation;
class Door;

// The last post before the hive.
class NCPScript : public Behaviour {
public:
    // no_crossing_post.cpp
    void Install();
    void StartRightHereConv();

    Ref<Conversation> Here;
    Ref<Object> Here_Pot;
};

// A lid in the floor. It sinks under whoever comes onto it, and up again when he steps off. Whoever stops there falls.
class PostLid : public Behaviour {
public:
    // no_crossing_post.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;

    Ref<Door> Lids;
    Ref<Animator> MyAnimator;            // "AnimInt": 1 sinking
    Sound Gives, GivesMore;

private:
    Routine GiveWay();
    void Rest();

    Routine Giving;
};
