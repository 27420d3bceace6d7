// What the clips of cinematics call, beside the cinematic itself.
#pragma once
#include "engine/engine.h"

class Door;
class HologramProjector;
class Unit;

class Actor01 : public Behaviour {
public:
    // cinematic_tools.cpp
    void OpneMyDoor();

    Ref<Door> MyDoor;
    Ref<Unit> UnitToSummon;
};

class CinematicEvent_ActivateThisHologram : public Behaviour {
public:
    // cinematic_tools.cpp
    void AE_ActivateThisHologram();
    void AE_DeActivateThisHologram();

    Ref<HologramProjector> HP;
};

class CinematicEvent_MoveActors : public Behaviour {
public:
    // cinematic_tools.cpp
    void AE_MoveActors();
    // Steers again every 0.2 seconds, so a Destination that moves is followed.
    Routine ActorMovef();

    std::vector<Ref<Unit>> Actors;
    Ref<Object> Destination;
};

class CinematicTool_DoAnimation : public Behaviour {
public:
    // cinematic_tools.cpp
    void AE_DoAnimation();

    // When set, it wins over TargetAnimator and overwrites it.
    Ref<Unit> TargetUnit;                            // none: the animator below
    Ref<Animator> TargetAnimator;
    int Target_AnimInt = 0;
};

class CinematicTool_SummonUnit : public Behaviour {
public:
    // cinematic_tools.cpp
    void AE_SummonUnit();
    Routine StartSummon();

    // Summoned in this order, half a second apart; a template may stand here more than once to
    // bring several of its kind.
    std::vector<Ref<Unit>> Units_To_Summon;          // templates
    Ref<Object> Summon_Point;
    // The order comes half a second after each arrival, and before the next unit is summoned; one
    // that couldn't be summoned is passed over.
    bool AttackPlayerOnSummon = false;
};
