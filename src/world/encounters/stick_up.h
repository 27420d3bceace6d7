#pragma once
#include "world/encounters/encounter.h"

class Conversation;
class FX;

// A robber, who may be hired, and whom others are after.
class StickUpScript : public Encounter {
public:
    // stick_up.cpp
    void OnAttack();
    void OnHire();
    void Hired();
    void OnPursuade();
    void SimplyAttack();
    void AmbushAttack();
    void Surrendered();
    void HunterFightToRobber();
    void HunterVSPlayer();
    Routine HunterFightCheck();
    void StartZombieFightCheck();
    Routine ZombieFightCheck();
    void SummonSmoke();
    void DeleteRobber();
    void RobberGivePresent();

    Ref<Unit> Robber;
    bool Robber_Is_Hired = false;
    std::vector<Ref<Conversation>> Rnds1, Rnds2, Rnds3;   // attacked, hired, talked to
    Ref<Conversation> Robber_Thanks, NoMoneyConv;
    Ref<AmbushScript> Hunter_AS, Zombie_AS;
    Ref<FX> Smoke;

    // kept, and used by nothing
    bool PlayerBackedUpRobber = false;
    Ref<Conversation> Robber_Hired;
};
