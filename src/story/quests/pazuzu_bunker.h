// Pazuzu's bunker: a nun, crosses that turn, a companion as the price, and the one who lies there.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class Door;
class FX;
class UnholyCross;
class Unit;

// Shows the way into the bunker while its quest runs.
class PazuzuStartScript : public Behaviour {
public:
    // bunker_doors.cpp
    void HM_Check();

    Ref<Object> PZZ_Package;
};

class PZZBunkerScript : public Behaviour {
public:
    // bunker_doors.cpp: coming in, and what shuts behind
    void OnEnterComplete();
    void UgandaStoneCheck();
    void ActivateUgandaStone();
    void OnBunkerEnter_OpenDoor();
    void LockThisDoor(Ref<Door> TargetDoor);

    // bunker_nun.cpp: the poster, the nun and her company
    void ActivateNunPoster();
    void StartTheNunCine();
    Routine WaitAndStartTheNun();
    void SummonNun();
    void NunAttackPlayer();
    void Nun_OnDeath();
    void ActivateUnholyCross();
    void Summon_HellBeast();

    // pazuzu.cpp: the fight, the offer, and what comes of it
    void PAZUZUEYEUP();
    void PAZUZUEYECLOSE();
    void StartPzzCombat();
    Routine PZZ_ReinforcementCheck();
    void Pzz_Sacrifice_CompanionCheck();
    void Sacrifice();
    void BecomeFollower_Of_PAZUZU();
    void BecomeVanquisher_Of_PAZUZU();
    void BecomeDodger_Of_PAZUZU();
    void CountVisitors();
    void CompletePZZQuest();
    void Hide_Pzz_Rewardz();
    void Reveal_Pzz_Rewards();
    Routine Pzz_Reward_Revealf();

    // the place
    Ref<Door> TheDoor;
    Sound DoorSlamSound;
    std::vector<Sound> Horror;                       // music of the fights in here
    Ref<Object> UgandaStone_Idle, UgandaStone_Activated, Path_Pack;

    // the nun
    Ref<Animator> NunPosterAnimator;
    Ref<Cinematic> TheNun;
    Ref<Unit> Nun, SummonedNun;                      // template; she herself
    Ref<Object> NunPot;
    EventList UE_Nun_OnDeath;
    std::vector<Ref<Object>> NunOnDEATH_GOz_Disable;
    std::vector<Ref<UnholyCross>> Crosses;
    Ref<Unit> HellBeast;                             // template
    Ref<Object> HellBeastSummonPoint;

    // Pazuzu
    Ref<Unit> PAZUZU;
    EventList UE_PAZUZU_Death;
    Ref<Object> PZZ_Eye1, PZZ_Eye2;
    Ref<Unit> Ghost1, Ghost2;                        // templates
    Ref<Object> ReinforcementTrans1, ReinforcementTrans2, ReinforcementTrans3;
    Ref<FX> OnSummonFX;
    Routine PZZ_ReinLoop;
    Ref<Conversation> NoCompanion, SacrificeConv, KeptHisWord;
    std::vector<Ref<Object>> Pzz_Rewardz;            // boxes, shown one by one
};
