// Whom and what a unit belongs to, fights, commands or follows.
#pragma once
#include "engine/engine.h"

class Door;
class FollowPlayer;
class Radar;
class TD_Trigger_System;
class Unit;
class WarbotHeading;
struct UnitData;

struct UnitLinks {
    Shared<UnitData> MyUnitData;   // what lasts: saved, copied and handed on
    bool ID_Assigned = false;
    bool isPlayer = false;   // the player's own unit
    bool PlayerCamReady = true, isCopy = false;
    Ref<Radar> MyRadar;             // whom it has noticed
    Ref<TD_Trigger_System> MyFTG;   // sets off triggers for the player while time is slowed

    // enemies
    Ref<Unit> Current_Target, Recently_Attacked_Unit, RetreatTarget, Fear_FromUnit, PrisonFromUnit, Current_SnipeTarget,
        DeathBringer_Target, Current_Zombie_BiteTarget;

    // masters and helpers
    Ref<Unit> Master_To_Defend, Master_To_Defend_Stored, Current_Companion, ExtraCompanionSummonFromLord, MyLord,
        MyBestBattleCommander, MyControlMaster, MyDoppelMaster;
    std::vector<Ref<Unit>> MyMinions, ControlledUnitz, MyDoppelz, Temporary_Followers, PrisonersToRelease, MyTentacles,
        InfesterRoachs, Infected;
    Ref<FollowPlayer> Follower, Follower_2;

    // summoning
    Ref<Unit> Unit_To_Summon_OSD;   // comes out of it when it dies
    std::vector<Ref<Unit>> Unit_To_Summon_OSDs;
    bool Reinforcement_Is_In_Cooldown = false;
    std::vector<Ref<Unit>> Possible_Eggs;
    Ref<Object> EggPosition;

    // places and things
    Ref<Object> CurrentHell_ReturnPoint;
    Ref<WarbotHeading> AimScript;
    Ref<Door> DetectedDoor;
    Ref<Object> ScorpionDMGPoint;

    // kept, and used by nothing
    std::vector<Ref<Unit>> Reinforcements, Summoned_Reinforcements;
    Ref<Object> ZombieBitePoint;
};
