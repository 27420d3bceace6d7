// Dororezod, who pays for Tanya's death, and may be paid for with his own.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class COScripter : public Behaviour {
public:
    // dororezod.cpp
    void COCheck();
    Routine OnStart();
    void PlayerBetrayedDororezod();
    void AttackPlayer();
    void SpawnGuards();
    void DororeZodIsDead();

    Ref<Unit> DororeZod;
    std::vector<Ref<Unit>> PBT_Units;                // his guards
    Ref<Unit> HumanHunterOirigin;                    // template of one more
    Ref<Object> SpawnPoint1, SpawnPoint2, SpawnPoint3;
    Ref<Conversation> NotYet, BetrayalConv, Betrayal2Conv;
    int CO_Progression = 0, PA_Progression = 0;
};
