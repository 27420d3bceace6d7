// Things in scenes that move or shake the camera.
#pragma once
#include "engine/engine.h"

enum class CamShakeLevel;

// Holds the camera still, or lets it go.
class NewConfiner : public Behaviour {
public:
    // camera_scene.cpp
    void No_Follow();
    void Yes_Follow();
};

// The player who enters its shape gets it as the camera's border.
class OnEnterCamBorderSetter : public Behaviour {
public:
    Ref<Collider> MyColl;

    // camera_scene.cpp
    void onTriggerEnter(Ref<Collider> other) override;
};

// Turns while the camera moves.
class OnCamMoveRotZ : public Behaviour {
public:
    float Speed = 0;   // degrees per second
    Vec3 SavedPos;
    Ref<SpriteRenderer> MySR;

    // camera_scene.cpp
    void onActivate() override;
    void onDeactivate() override;
    void onFrame() override;

private:
    bool Woken = false;   // the next time it is switched on, that is meant
};

class OnEnableCamShake : public Behaviour {
public:
    // camera_scene.cpp
    void onActivate() override;
};

class OnEnableCamShake2 : public Behaviour {
public:
    CamShakeLevel MyCamShakeLevel{};

    // camera_scene.cpp
    void onActivate() override;
};

class AE_CamShake : public Behaviour {
public:
    CamShakeLevel MyCamShakeLevel{};

    // camera_scene.cpp
    void AE_CamShakeNow();
};
