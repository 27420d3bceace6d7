// Cinematics: a clip that plays the scene. It moves the people, the camera and the talk through its events, and ends itself.
#pragma once
#include "engine/engine.h"

class Conversation;
class Door;
class FX;
class HologramProjector;
class Unit;

struct Actz {
    Ref<Unit> Actor;
    Ref<Object> Start_Pos, Destination;
};

class Cinematic : public Behaviour {
public:
    // cinematic.cpp
    virtual void Activate();
    virtual void AE_Done();
    void InitializeCinmatic();
    void EndCinematic();
    void AE_Invoke1();
    void AE_Invoke2();
    void AE_Invoke3();
    void AE_MoveActor();
    void AE_CamFollowActor();
    void AE_MoveActors();
    void AE_TalkActor();

    Ref<Animator> MyAnimator;
    bool DoNotTurnItOff = false;                     // stays when it is over
    bool ThereIsContinuedCine = false;               // the next one follows at once

    // camera
    Ref<Collider> TemporaryCol, OnEndCol;            // its borders meanwhile, and afterwards
    Ref<Object> Initial_Focus;                       // the player when there is none
    float InitialZoom = 0;                           // 0: as it is

    // people
    Ref<Unit> Actor;
    std::vector<Actz> Actors;
    Ref<Object> Actor_Initial_Pos, ForcedPlayerPostion, Destination, Start_Pos;
    bool NoEnemyNear = false, Push_NoneActors = false;
    std::vector<Ref<Unit>> NoPUSH;
    Ref<Object> PushCenter;
    bool OnEnd_Reset_GhostFlag = false;

    // what it sets off
    EventList Event1, Event2, Event3, OnEndEvent;
    Ref<Conversation> ActorConv, OnEndConv;

private:
    bool Starting = false;                           // the talk that it breaks off may call it again
};

class Cinematic2 : public Cinematic {};

// Summons units before the player's eyes.
class Cinematic1 : public Cinematic {
public:
    // told_cinematics.cpp
    void Activate() override;
    void AE_Done() override;
    void AE_FocusHere1();
    void AE_SummonUnit_OnFocusPoint1();
    void AE_PlaySound1();
    void AE_Attack_Player();

    Ref<Unit> UnitToSummon1;
    int Summon_Number = 1;
    Ref<FX> OnSummonFX;
    Ref<Object> FocusPoint1, SummonPoint1;
    Sound SoundToPlay1;
    std::vector<Ref<Unit>> NewlySummonedUnits;
};

// Zovade shows herself.
class Cinematic03 : public Cinematic {
public:
    // told_cinematics.cpp
    void AE_Done() override;
    void ZoomHere();
    void ActivateZovadeHolo();

    Ref<Unit> Zovade;
    Ref<HologramProjector> Zovade_Holo;
    Ref<Conversation> EndConv;
};

// A door opens, and what was behind it comes out.
class Cinematic04 : public Cinematic {
public:
    // told_cinematics.cpp
    void AE_Done() override;
    void ZoomHere();
    void ActivateZovadeHolo();
    void OpenDoor();
    void Summon();
    Routine Summonf();
    void AttackPlayer();
    void AE_AddQuest();
    void AE_AddQuest2();

    Ref<Object> TargetTransform;
    Ref<HologramProjector> Zovade_Holo;
    Ref<Conversation> EndConv;
    Ref<Door> Door1;
    Ref<Unit> UnitToSummon, UnitToSummon_2;
    Ref<Object> SummonPoint, Portal_To_Open;
    std::vector<Ref<Unit>> SummonedUnits;
    std::vector<Sound> BugSounds;

    // kept, and used by nothing
    Ref<Unit> UnitToSummon_3;
};
