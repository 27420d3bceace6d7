// Isabella, and Abad in his bunker. Once he is dead the people of Little Rock give what they can spare.
#pragma once
#include "engine/engine.h"

class Conversation;
class FX;
class Unit;

class IsabellaQuestStarter : public Behaviour {
public:
    // isabella.cpp
    void Install();
    void LittleRockIntroduced();
    void ActivateBunkerEntrance();
    void SetChoiceStage(int a);
    void DeactivateFake();

    // thankful_townsfolk.cpp
    void PlayerKilledAbad();
    void OnLoadSearchThanker();
    Routine SearchThanker();
    void AfterGiftGiven();

    Ref<Unit> Isabella_Fake;                         // as she stands here until she is hired
    Ref<Conversation> IsabelQuestConv, IsabelHireConv, Stage1_Choice, Stage2_Choice, abadQuestCompleteConv;
    Ref<Object> BunkerEntrance;

    Ref<Object> SearchPoint;
    Ref<Conversation> GiftConv;
    Ref<Unit> CurrentThanker;
    Routine LRS;                                     // the search for one
    bool ThankerAssigned = false;

private:
    std::string ThankersOwnID;
};

class IsabellaQuestBunkerScript : public Behaviour {
public:
    // abads_bunker.cpp
    void ActivateIsabella();

    Ref<Unit> Isabella_Fake;

    // kept, and used by nothing
    float ww = 0;
};

class AbadScript : public Behaviour {
public:
    // abads_bunker.cpp
    void Abad_Transform();

    Ref<Unit> Abad, NewAbad;
    Ref<FX> TransformFX;
};
