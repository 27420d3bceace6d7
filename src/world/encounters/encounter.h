// Encounters: people on the road who want something, ambushes, and choices between two evils.
#pragma once
#include "engine/engine.h"

class BarFightScript;
class StringData;
class Unit;

class Encounter : public Behaviour {
public:
    // encounter.cpp
    void InitializeEncounter();                  // nobody can hurt its people until its outcome lets them in

    bool Initialized = false;
    std::vector<Ref<Unit>> InitialActors;
};

class EncounterCommon : public Encounter {};

// Drops one of several encounters into its scene, or none.
class Encounter_Generator : public Behaviour {
public:
    // encounter.cpp
    void CreateEncounter();

    std::vector<Ref<Object>> PossibleEncounters;     // templates
    Ref<Object> EncounterPosition;
    float Activation_Chance = 50;                    // percent
    int DirectIndex_ForTest = 0;                     // 0: any

    // kept, and used by nothing
    bool CanNotCreateWhenEnemyIsNear = true;
};

class EncounterScript_Tentacle : public Behaviour {
public:
    // encounter.cpp
    void SummonTentacle();

    Ref<Object> Summon_Pot;
    int HowMany = 1;
};

struct AmbushPoint {
    Ref<Object> Point;
    Ref<Unit> UnitToSummon;
};

class Ambush : public Behaviour {
public:
    // ambush.cpp
    void Start_Ambush();
    void AttackThisUnit(Ref<Unit> Target);
    Routine AttackThisUnitf(Ref<Unit> Target);

    std::vector<AmbushPoint> AmbushPoints;
    int Directed_Teamflag = 0;                   // 0: their own
    Ref<BarFightScript> BFS;
    Ref<StringData> DirectedName;
    std::string FirstOne_Directed_ID;
    std::vector<Ref<Unit>> CreatedUnits;
    bool AttackPlayer = true;
    Ref<Unit> TargetUnit;
};

class AmbushScript : public Behaviour {
public:
    // ambush.cpp
    void Create();
    void AttackPlayer();
    void MoveToPoint();

    std::vector<Ref<Unit>> AmbushForce, CreatedForce;   // templates; those who came
    Ref<Object> AF_Point, Destination;
    Sound OnAmbushSound;
    bool AttackPlayerf = false;
    int ForcedTeamFlag = 0;                      // 0: their own
    bool HasElite = false;
    std::string SpecialID_ForLast;
    Ref<StringData> DirectedName;
};

class Dilemma : public Behaviour {
public:
    // dilemma.cpp
    void Activate();

    Ref<StringData> Title1, Detail1, Title2, Detail2;
    EventList UE1, UE2;
};
