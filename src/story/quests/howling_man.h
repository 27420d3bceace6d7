// The howling man: Jerom keeps something behind a door. Trust him, open it, or both.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class Door;
class ItemData;
class Unit;

// Shows the place while its quest runs.
class HowlingManStartScript : public Behaviour {
public:
    // howling_man.cpp
    void HM_Check();

    Ref<Object> HM_Package;
};

class HowlingManQuestScript : public Behaviour {
public:
    // howling_man.cpp: Jerom, his people and his door
    void OnEnterCompleteQuest();
    void PlayHowlingSound();
    void MoveJerom();
    void MovePlayer();
    void OnTrust();
    void Jerom_SmallGift();
    void Attack();
    void EnableDoorOpener();
    void RemoveStaffOfTruth();
    void ReleaseTheDevil();
    void ReleaseTheDevil_Betray();
    void Lets_Fight_The_Devil();

    // released_devil.cpp: Pod, with the player or against him
    void POD_Teleport1();
    void POD_Teleport2();
    void Arm_POD();
    void POD_Attack();
    void Attack_Betray();
    Routine CheckLoop();
    void PODGoodBye();
    void POD_Gift();
    Routine WaitAndPODReward();
    void POD_Disappear();
    void StartDevilFight();
    void FightTogether_DevilDead();
    void Give_SpecialReward();
    void WaitAndCompleteQuest();

    // Jerom
    std::vector<Ref<Unit>> Fnatics;                  // his people, himself among them
    Ref<Unit> Jerom;
    Ref<Object> Point, Point2;                       // where he and the player stand
    EventList UE_OnAttack_JeromOnDeath;
    std::vector<Ref<Object>> On_Attack_Disablez;
    Ref<ItemData> SOT, HolyMag;                      // his staff; his gift
    Ref<Conversation> SpecialThanks;

    // the door
    Ref<Door> TheDoor;
    Ref<Object> BlockingStaff, OpenDoorInteracter, OpenDoorInteracter_Betray;
    Ref<Cinematic> ReleaseCinematic, ReleaseCinematic_Betray, FightDevilCine;
    Sound Howling;

    // Pod
    Ref<Unit> POD;
    Ref<Object> RelesePoint;
    EventList UE_OnAttack_PODOnDeath, UE_OnAttack_PODOnDeath_TOGETHER;
    Ref<ItemData> DevilsRevolver, ChaosWeapon_Data;  // his weapon; his gift
    Ref<Conversation> POD_GoodBye;

    // kept, and used by nothing
    EventList UE_OnAttack_JeromOnDeath2;

private:
    void TurnFanaticsOnPlayer();
    void OpenTheDoor(Cinematic& film);
    void TurnPodOnAll();
};
