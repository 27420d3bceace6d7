// The town's food: soldiers in the Plain of Bones have it, and the town has to share it.
#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class openSesameStartScript;
class Unit;

class DoYouRemeberHunger : public Behaviour {
public:
    // hunger.cpp
    void Install();
    void StartCombat();
    Routine CombatCheck();
    void DrummerComes();
    void Ok_I_LetUGo();
    void CompleteQuest();
    void WaitAndGiveBonusItem();
    Routine WaitAndGiveBonusItemf();
    void StartSkullTribeFight();

    std::vector<Ref<Unit>> BadGuys, BadGuys_SkullTribe;
    Ref<Conversation> TheyWereRight;
    Ref<ItemData> RiotBaton;   // the last one is the bonus

    // kept, and used by nothing
    Ref<ItemData> P90, PistolBullet;
};

class HungerOnLoadScript : public Behaviour {
public:
    // shared_food.cpp
    void OnLoadWoot();
    void Food_Many();
    void Food_Small();
    void WaitAndCompleteHungerQuest();
    Routine WaitAndCHQ();

    Ref<Conversation> ConvToStart;
    Ref<openSesameStartScript> OSS;                  // what comes next
};
