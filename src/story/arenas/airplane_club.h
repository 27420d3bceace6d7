// The airplane club: an entrance fee, and a dancer who takes on anybody.
#pragma once
#include "engine/engine.h"

class Conversation;
class StringData;
class Unit;

class AirplaneClubScript : public Behaviour {
public:
    // airplane_club.cpp
    void onActivate() override;
    void Install();
    void EntranceMoneyCheck();
    void EntranceFeePaid();
    void DanceBattlerInstall();

    Ref<Object> EntranceTrigger;
    Ref<Conversation> PaidConv, NoMoneyConv, DanceBattleConv;
    Ref<Unit> Dancer;
};

// Both challenges run through the same ring game and differ in the hits needed and the reward.
class DanceBattle : public Behaviour {
public:
    // dance_battles.cpp
    void Challenge_1();
    void Challenge_2();
    void Challenge1_Reward();
    void Challenge2_Reward();
    void BattleIsFinished();
    void AfterFail();
    void You_Are_ProfessionalDancer();

    Ref<Unit> Dancer;
    // OnFail_1 serves both challenges.
    EventList OnSuccess_1, OnSuccess_2, OnFail_1;
    Ref<StringData> You_Are_Pro;
    // After a failure Dancer_Won1 decides: ChallengeOnly2_Conv once the first challenge has been
    // won, otherwise ChallengeNormal_Conv.
    Ref<Conversation> ChallengeNormal_Conv, ChallengeOnly2_Conv;
};
