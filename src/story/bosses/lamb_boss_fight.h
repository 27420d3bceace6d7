// The Lamb: waves, copies of the player, nerves. Or an alliance.
#pragma once
#include "engine/engine.h"

class Conversation;
class Door;
class StringData;
class Unit;

// The Lamb's shape, which keeps near the player. No unit: sprites and particles that fade in and out.
class LambFollowYouScript : public Behaviour {
public:
    // lamb_follower.cpp
    void Activate();
    void DeActivate();
    void Reintergrate();
    void LambGone();
    Routine Loopf();
    Routine Reintergrate_Graduallyf();
    Routine Disintergrate_Graduallyf();

    std::vector<Ref<SpriteRenderer>> SRz;
    std::vector<Ref<Particles>> PSz;
    Ref<Object> FXPack;                              // shown at each jump
    Routine CR, Rein, LG;                            // following; fading in; fading out
};

struct Wave {
    std::vector<Ref<Unit>> Unitz;
    Ref<Conversation> AfterTalk;
};

class LambBossFight : public Behaviour {
public:
    // lamb_boss_fight.cpp: the fight
    void StartWave();                                // while it runs: nothing
    Routine Wavef();
    Routine SendWave(Wave wave);
    Routine SendCopies();
    Routine GrowNerves();
    Routine SendGuards(int count);
    void CopyPlayer(Vec3 SummonPot);
    Routine CopyPlayerf(Vec3 SummonPot);
    void OnNerveDeath();
    void Summon_EliteGuard();
    Routine Summon_EliteGuardf();
    Routine WaitAndFinish();
    void DIsableParticleCannon();
    void TestParticleCannon();
    void ActivateLamb2();
    void DeactiveLamb2();

    // lamb_story.cpp: before and after
    void Install();
    void PlayerEnteredOblivion();
    Routine WaitAndRevealLamb();
    void Start_BP_Cinematic();
    void MobAttack();
    void CloseDoor();
    void ReEnableFunctionality();
    void AllyWithLamb();
    Routine WaitAndInform2(Ref<StringData> Text);
    void LambKilled();
    void GetMeOuttaHere();
    void HM_Quest_Final();

    // the fight
    std::vector<Wave> Wavez;
    bool Testing = false;                            // straight to the nerves
    std::vector<Ref<Object>> SpawnPointz;
    std::vector<Ref<Unit>> CreatedForces, Playerz, Nervez, NerveGuards;
    Ref<Unit> FakeParticleCannon, Nerve, BlueTentacle, BlueZombie, EliteGuard2;
    EventList UE_NerveDeath;
    int NerveDeathCount = 0;
    Routine Fight, GuardsArrive;
    bool EliteGuardSummoned = false;
    Ref<LambFollowYouScript> LFY, Lamb2;
    Ref<Door> DoorToClse;
    Ref<Conversation> LambPissed, FinalConv;

    // the Lamb's home
    Ref<SpriteRenderer> LambHome;
    Sprite LambHone_Burnt;
    Ref<Unit> Lamb1, TheLamb;
    Ref<Object> Parts_After, MobPackage, OutPoint;
    std::vector<Ref<Unit>> Mobs;
    Ref<Conversation> BPConv, LambTalk, LambOpenGate, ZovadeOpenGate;
    Ref<StringData> LambEffect;

    // kept, and used by nothing
    Ref<Object> BPConv_Pot, SpawnPosition1, SpawnPosition2;
    Ref<Unit> EliteGuard1, EliteGuard_Summoned;
    bool EliteGuardCreated1 = false, EliteGuardCreated2 = false;
};
