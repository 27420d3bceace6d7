#pragma once
#include "world/encounters/encounter.h"

class Conversation;

// Somebody lies by the road and needs a medkit. Or pretends to.
class EncounterScript_Wounded : public Encounter {
public:
    // wounded_stranger.cpp
    void OnHeal();
    void OnAttack();
    void OnIgnore();
    void Pass();
    void EquipWeaponWoundedOne();
    void WoundedOneAttackPlayer();
    void OtherDregmoorerFightBegin();
    void StartZombieFight();
    void Runaway();
    void GivePresent();

    Ref<Unit> WoundedOne;
    std::vector<Ref<Conversation>> Convz1, Convz2, Convz3;   // healed, attacked, ignored
    Ref<Conversation> NoMedkit;
};
