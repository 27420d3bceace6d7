// Small behaviours that scenes, screens and clips are put together with.
#pragma once
#include "engine/engine.h"

// Below, these stand only inside Ref, so their names are enough and the header needn't pull in
// their own.
class FX;
class StringData;
class Unit;

// --- what clips and buttons call

class AnimationEventHandler : public Behaviour {
public:
    EventList ThisEvent, ThisEvent2;

    void AE_DoThis();
    void AE_DoThis2();
};

class DisableThis : public Behaviour {
public:
    Ref<Object> Targeted, OnDisableEnableThis;

    void AE_Disable();
    void AE_Disable_Targeted();
};

class EnableThis : public Behaviour {
public:
    Ref<Object> Target;

    void AE_EnableThis();
};

class CloseSelf : public Behaviour {
public:
    Ref<Object> Target;   // usually the panel around the button

    void TURN_ME_OFF();
    void AE_Disable();
};

class TurnThisOFF : public Behaviour {
public:
    void TurnOFF();
};

class AEScript_ResetAnimator : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    int Target = 0;

    void AE_Set();
};

class AE_DisableAnimator : public Behaviour {
public:
    Ref<Animator> Target;
    int atf = 0;

    void AE_DisableAnimatorf();
};

class AE_FX_SummonThis : public Behaviour {
public:
    Ref<FX> ThisFX;
    Ref<Object> SummonPosition;

    void AE_FX_Summon();
};

class AE_AbilityPointCheck : public Behaviour {
public:
    Ref<Object> ActivateThisObject;

    void ae_abilitypointdisplayCheck();
};

// --- the interface

// What the yes/no pop-up does with the answer.
class YesNoPopUp : public Behaviour {
public:
    EventList YesEvent, NoEvent;
};

// The kill streak: its idle clip is the time that is left for the next kill.
class AE_ResetPlayerKillCount : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    float CurrentAnimProgress = 0;   // seconds
    bool NewKill = false, KillCountProgressLoop_Is_Running = false;
    Routine CR_KCP;

    void onActivate() override;
    void onDeactivate() override;
    void AE_OnKillAnimDone();
    void AE_ResetPlayerKC();
};

struct News {
    Ref<StringData> NewsText;
};

class NewPannel : public Behaviour {
public:
    std::vector<Shared<News>> MyNews;
    Shared<News> CurrentNews;
    int CurrentIndex = 0;
    float ScramleChance = 0;         // percent
    Ref<Label> MyNewsTarget;
    Ref<Animator> MyAnimator;

    void onStart() override;
    void AE_ChangeNews();
};

// --- units

// A collider that belongs to a unit without standing on it.
class MasterIndicator : public Behaviour {
public:
    Ref<Unit> MyMaster;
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

// --- what happens when an object shows

class OnEnableDisableThis : public Behaviour {
public:
    Ref<Object> Target;

    void onActivate() override;
};

class OnEnableSynker : public Behaviour {
public:
    // Switched on in list order when this object shows, and off in the same order when it hides.
    // Empty places are skipped.
    std::vector<Ref<Object>> ObjectsToSync;

    void onActivate() override;
    void onDeactivate() override;
};

class OnEnableObjectLauncher : public Behaviour {
public:
    std::vector<Ref<Object>> Obz;
    int seeer = 0;

    void onActivate() override;
};

class OnEnableReIntergrate : public Behaviour {
public:
    // The fade works on a copy taken when it starts, so a renderer added later joins only at the
    // next activation.
    std::vector<Ref<SpriteRenderer>> SRZ;

    void onActivate() override;
};

class OnEnableSetRandomRot : public Behaviour {
public:
    // Bounds for the angle around z. The drawn angle replaces the whole rotation, x and y
    // included: -15 and 15 lean the object up to 15 degrees to either side.
    float Min = 0, Max = 0;          // degrees

    void onActivate() override;
};

class OnEnableSummonFX : public Behaviour {
public:
    Ref<FX> FX_To_Summon;

    void onActivate() override;
};

// --- things that move

class Tumbleweed : public Behaviour {
public:
    Ref<Body> MyRB;
    Ref<SpriteRenderer> SR;
    float Min_Time = 0, Max_Time = 0;                          // seconds between pushes
    // For x only the size counts, since RIGHT gives the direction: bounds of -3 and -1 make a push
    // of 1 to 3. The y value keeps its sign.
    float Min_X = 0, Max_X = 0, Min_Y = 0, Max_Y = 0;          // force
    // Zero or less leaves the scale as it was. Otherwise one size, drawn between 0.4 and this, is
    // used for both x and y.
    float MaxSize = 0;
    std::vector<Color> RandColors;
    std::vector<Sprite> RandImage;
    bool RIGHT = false;
    // The pauses added up since roll last chose a wind. Past ten seconds RIGHT is chosen anew and
    // this goes back to zero.
    float TimeStack = 0;

    void onActivate() override;
    void RandomizeSprite();
};

// Somebody's entering switches the animator on and sets OnEnterInt to 1 or 2. AE_OnEnterAnimDone
// puts that number back to 0, and AE_RandomizeIdle switches the animator off until the next
// visitor. The two events must be called from outside this class, since none of its own methods
// calls them.
class Grass : public Behaviour {
public:
    Ref<Animator> MyAnimator;
    std::vector<Sound> GrassSounds;
    // Pins AnimInt to 3 instead of letting it be drawn from the four idle values.
    bool NoIdle = false;

    void onActivate() override;
    void onTriggerEnter(Ref<Collider> other) override;
    void AE_RandomizeIdle();
    void AE_OnEnterAnimDone();
};

class SelfRot : public Behaviour {
public:
    // The sign is the direction. With RandomRot, the value set here holds only until the first
    // draw, at least six seconds after activation.
    float Speed = 0;                                           // degrees per second
    // zRot turns around z, otherwise the turn is around y. DegradeOverTime works only together
    // with zRot. Parent turns the object above this one, or this one when there is none above.
    bool zRot = false, Parent = false, DegradeOverTime = false;
    bool RandomRot = false;
    float RR_MIMSpeed = 0, RR_MaxSpeed = 0;

    void onActivate() override;
    void onFrame() override;
};

class FollowThisGameObject : public Behaviour {
public:
    void StartFollow(Ref<Object> Target, float Duration);
};

// --- marks and aids for authors

class PositionTracker : public Behaviour {
public:
    void onFrame() override;
};

struct TestOB {
    std::string text;
};

class SortingTestor : public Behaviour {
public:
    std::vector<TestOB> Test_List, Result_List;

    void onStart() override;
};

class OnEnableThisAbleThis : public Behaviour {};
class OnCreatRandomizeImage : public Behaviour {};
class ANIMATOR : public Behaviour {};
class AnimatorTest : public Behaviour {};
class MissionEndManager : public Behaviour {};
