// Steve's door: what is behind it comes out of two holes. Block them, or lie to him.
#pragma once
#include "engine/engine.h"

class Conversation;
class Door;
class Scene05_Script;
class Unit;

class MercSteveScripter : public Behaviour {
public:
    // steve.cpp: the man and his price
    void Install();
    void StartSteveQuest();
    void SteveMissionComplete();
    void ReallyCompleted();
    void SteveMoneyCheck();
    void SteveHired();

    // steves_door.cpp: the holes, the infected, the lie
    void StartDoorConv();
    void LockedBehind();
    void HoleBlocked_1();
    void HoleBlocked_2();
    void CompleteCheck();
    Routine CompleteChecker();
    void SummonWalker();
    Routine Summon1f();
    void SummonGhoul();
    Routine Summon2f();
    void ALL_MoveToPoint();
    void ALL_ATTACK_STEVE();
    void ForceOpen();
    void LieLie();

    Ref<Unit> Steve, Raider1;
    Ref<Scene05_Script> GSUScript;                   // the occupiers keep out of it meanwhile
    Ref<Conversation> LieConv, TruthConv, HireConv, SteveHireConv, SteveMAD, HiredConv, NoMoneyConv, PurchaseOptionConv;

    // the holes
    Ref<Door> DoorToUse;
    Ref<Object> Marker1, Marker2, BlockedImage1, BlockedImage2;
    std::vector<Sound> HoleBlockedSounds;
    int BlockedHoleCount = 0;
    bool AlreadyCompleted = false;
    bool Doomed = false;                             // the infected were sent at Steve
    Routine CR;                                      // looks whether both are blocked

    // what comes out of them
    Ref<Unit> Walker, Runner, Ghoul;                 // templates
    Ref<Object> SummonPoint1, SummonPoint2;
    std::vector<Ref<Unit>> Zombies;

private:
    // steves_door.cpp
    void letOccupiersBack();
    void blockHole(Ref<Object> marker, Ref<Object> blocked);
    Routine comeThrough(Ref<Object> hole, Ref<Unit> usual, Ref<Unit> worse);
};
