// What happens to whoever comes near.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

// Units remember that they stand against one.
class Wall : public Behaviour {
public:
    void onContactBegin(const Contact& contact) override;
    void onContactEnd(const Contact& contact) override;
};

// Takes control from whoever enters. Somebody else gives it back.
class UnControlableArea : public Behaviour {
public:
    void onTriggerEnter(Ref<Collider> other) override;
};

// Sends back whoever enters.
class ForbiddenZone : public Behaviour {
public:
    void onTriggerEnter(Ref<Collider> other) override;

    Ref<Object> TeleportPoint;
};

// Covers a room until the player is inside.
class Hider : public Behaviour {
public:
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;
    void Hide();
    void Reveal();

    Ref<Animator> MyAnimator;                        // "AnimInt": 1 hidden, 2 revealed
};

// Names the region to whoever enters it.
class OnEnterWelcomeArea : public Behaviour {
public:
    void WelcomeCheck();
    Routine WelcomeCheckf();

    Ref<StringData> RegionName;
};

// The player who enters its shape gets it as the camera's border.
class OnEnterCamBorderSetter : public Behaviour {
public:
    Ref<Collider> MyColl;

    void onTriggerEnter(Ref<Collider> other) override;
};

// While time is slowed the physics overlooks the player: this tells triggers that he is there.
class TD_Trigger_System : public Behaviour {
public:
    void onActivate() override;
    Routine Loop();

    Ref<Collider> MyParentColl;
    bool Running = false;
};

// A collider that belongs to a unit without standing on it.
class MasterIndicator : public Behaviour {
public:
    Ref<Unit> MyMaster;
};
