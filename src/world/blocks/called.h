// What clips, buttons and events call to reach something else.
#pragma once
#include "engine/engine.h"

// Declared without its values, which is enough to hold one as a member; only code that names a
// value needs the full definition.
enum class CamShakeLevel;
class FX;
class Unit;

// Two separate lists, so that one clip can set off different things at two moments.
class AnimationEventHandler : public Behaviour {
public:
    EventList ThisEvent, ThisEvent2;

    void AE_DoThis();
    void AE_DoThis2();
};

class EnableThis : public Behaviour {
public:
    Ref<Object> Target;

    void AE_EnableThis();
};

class DisableThis : public Behaviour {
public:
    // One for each method: AE_Disable_Targeted switches the first off, AE_Disable switches the
    // second on after its own object.
    Ref<Object> Targeted, OnDisableEnableThis;

    void AE_Disable();
    void AE_Disable_Targeted();
};

class TurnThisOFF : public Behaviour {
public:
    void TurnOFF();
};

class CloseSelf : public Behaviour {
public:
    Ref<Object> Target;   // usually the panel around the button

    void TURN_ME_OFF();
    // Does the same as TURN_ME_OFF, under the name that clips call.
    void AE_Disable();
};

class AEScript_ResetAnimator : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    // A number for the animator's AnimInt, not an object as in the classes around it.
    int Target = 0;

    void AE_Set();
};

class AE_DisableAnimator : public Behaviour {
public:
    Ref<Animator> Target;

    void AE_DisableAnimatorf();

    // kept, and used by nothing
    int atf = 0;
};

class AE_FX_SummonThis : public Behaviour {
public:
    Ref<FX> ThisFX;
    // Read at the moment of the summoning, so the effect appears where this object is by then.
    Ref<Object> SummonPosition;

    void AE_FX_Summon();
};

class AE_CamShake : public Behaviour {
public:
    CamShakeLevel MyCamShakeLevel{};

    void AE_CamShakeNow();
};

// Holds the camera still, or lets it go.
class NewConfiner : public Behaviour {
public:
    void No_Follow();
    void Yes_Follow();
};

class FadeThisUnit : public Behaviour {
public:
    Ref<Unit> FadeUnit;

    void FadeThisUnitf();
};

class DisableThisUnit : public Behaviour {
public:
    Ref<Unit> ThisUnit;

    void RemoveUnit();
};

// Goes through Open and then AE_Done, and ends with its object off.
class Barricade : public Behaviour {
public:
    void Open();
    void AE_Done();

    Ref<Animator> MyAnimator;
    Sound On_Open_Sound;
    // Either may be missing.
    Ref<Object> MyColl, MyColl2;
    // Saves the game once the barricade is down.
    bool OnOpenSave = false;
};

class Console : public Behaviour {
public:
    Ref<Animator> MyAnimator;

    void Activate();
    void DeActivate();
};

// Opens a page in the player's browser.
class OpenURL : public Behaviour {
public:
    std::string Target;

    void Open();
};
