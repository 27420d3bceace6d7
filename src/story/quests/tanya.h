// Tanya, whom Dororezod wants dead. She wants the same of him, and pays.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class PAScript : public Behaviour {
public:
    // tanya.cpp
    void Install();
    Routine OnStart();
    void PACheck();
    void TanyaCheck();
    void Tanya_Attacked();
    void Tanya_Is_Dead();
    void AddWater();
    void AddWater2();
    void CounterOfferAccepted();
    void CO_Completed();
    void Tanya_Hired();

    Ref<Unit> Tanya;
    std::vector<Ref<Unit>> PA_TanyaCrew;
    int PA_Progression = 0, CO_Progression = 0;
    Ref<Conversation> PA_AssassinationOptionConv, CO_Complete_Conv, Tanya_Hire_Conv, GoodRiddance, Tanya_Fucking_Mad, NoOffer;
};
