// Rose sells rumours, each once and dearly.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class RoseQuestScript : public Behaviour {
public:
    // rose.cpp
    void Install();
    void Player_Met_Rose();
    void MoneyCheck();
    // Takes the price without looking at the player's water, so the way here leads through
    // MoneyCheck.
    void Try_To_Give_Quest();
    void AlreadyCheck();

    Ref<Unit> Rose;
    // PlayerMetRose in the save decides between them.
    Ref<Conversation> Before_RoseConv, After_RoseConv;
    Ref<Conversation> No_MoneyConv, I_Don_Have_Any, Already, Rumor1_Start, Rumor2_Start;
};
