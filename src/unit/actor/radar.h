// Radar: whom a unit has noticed, friends and enemies apart. It sits on an object of its own with a trigger area.
// The AI takes its targets from the front of the lists.
#pragma once
#include "engine/engine.h"
#include "unit/actor/unit_enums.h"

class Unit;

class Radar : public Behaviour {
public:
    void Detected(Ref<Unit> ThisOne);
    void RemoveThisUnit(Ref<Unit> ThisUnit);
    void RemoveDead();
    void RemoveFAR();
    void Sort(SortType ST);          // at most once in five seconds
    void ReconfigureTeam();          // after somebody changed sides
    void ResetRadar();               // forgets everybody and looks around anew
    void StartDistanceRemoval();
    bool KnowsEnemy(Ref<Unit> one) const;

    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;

    Ref<Unit> Owner;
    std::vector<Ref<Unit>> Ally, Enemy;

    // set in the data
    bool DetectDead = false, Detect_Only_Lootable = false;
    bool Do_Interaction = false;     // the player's: what is in reach changes his buttons
    bool DistanceRemoval = false;    // forgets far enemies every five seconds
    bool Forget_On_Exit = true;      // forgets whoever leaves the area in peace

    Routine CR_Dist, CR_RemoveDead;
    bool Sort_IsInCooldown = false;

private:
    Routine RemoveFarLoop();
    Routine RemoveDeadLoop();
    Routine SortPause();
};
