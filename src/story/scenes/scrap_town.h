// The scrap town and its occupiers: at peace with the player, at war, or driven out for good.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class OnEnterWelcomeArea;
class RandArea;
class StringData;
class Unit;

class Scene05_Script : public Behaviour {
public:
    // scrap_town.cpp: the occupation
    void Install_BeforeLoad();
    void CheckGSUStatus();
    Routine AfterLoad_GSUUnitManagement();
    void SpreadOut();                                // nobody stands in Maru, or in who sells cups
    void VavizIduzMusicSet();
    void GSU_Turn_Friendly();
    void GSU_Turn_Hostile();
    void HackingPasswordCheck();
    void HackTurret();

    // scrap_town_liberation.cpp: the last fight and the feast
    void Overseer_Is_Dead();
    Routine WaitAndReviveNow();
    void DisableRightWall();
    void EnableRightWall();
    void Warmachine_Defeated();
    Routine WDf();
    void ALLGSU_Runaway();
    void PlayLiberateCinematic();
    void CreateCrowed();
    void AE_PlayCheerSound();
    void KILL_THE_SLAVERS();
    void Spared();
    void ThanksGift();
    Routine WaitAndStartFinalConv();
    void StartLetsGoConv();
    void Liberate();
    void ChagneRepConv();

    bool GSU_Done = false;                           // the scene's start waits for it, in peace, war and freedom alike

    // the occupiers
    EventList OnWar;                                 // it has just begun
    std::vector<Ref<Unit>> GSUUnits, GSUUnits_To_Runaway, RetreatingForce, CapturedForce;
    Ref<Unit> Overseer, Warmachine;
    Ref<Object> WarmachineNewPot, RightWall, RunawayPosition;
    Ref<StringData> Hack_Effect_DS;

    // the townsfolk
    std::vector<Ref<Unit>> Slaves, FreedSlaves, Crowds, Merchants_AfterLiberation, RandomXUnits;
    static constexpr std::size_t representative_place = 3;   // who speaks for the town, among those who are freed
    Ref<Unit> Representative;
    Ref<Object> CheeringCrowed_Survivors;
    Ref<RandArea> RandomArea;

    // the town before and after
    std::vector<Ref<Object>> GameObjectsToRemoveAfterLiberation, GameObjectsToActivateAfterLiberation;
    Ref<OnEnterWelcomeArea> OEW_To_Change;
    Ref<StringData> OEW_NewName;
    Sound Occupation_Music, Freed_Music, AfterLiberationMusic;
    Sound Freed_Surroundings;

    Ref<Cinematic> Liberation;
    Ref<Conversation> CallingReinforcement, WarmachineConv, Runaway, FinalConv, ThanksfromSlaver, LetsGoConv, HackSuccess, HackFail;
};
