// Projectile: whatever carries an attack to its target. Bullets and arrows, but also the invisible short reach of a
// blade, thrown weapons, falling things, mines, traps and hooks. All come from the pool and go back to it.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class Effect;
class FX;
class FollowPlayer;
class Interactable;
class Item;
class Projectile;
class Unit;
enum class Melee_Special_Type;

struct ProjectileMotion {
    float Speed = 0, Current_Speed = 0;              // units per second
    float RAND_Speed_Min = 0, RAND_Speed_Max = 0;
    float Directed_AI_Speed = 0;                     // above 0: for everybody but the player
    bool isBioBomb = false;                          // fast enough to land at the shooter's target
    float LifeTime = 0;                              // seconds; 0: no limit
    float Max_Distance_To_Travel_ = 0.9f, Traveled_Distance = 0;
    bool Moving_Right = false;
    bool NoLookAt = false, FlipOnLeftMovement = false, FlipOnRightMovement = false;
    bool TrackTarget = false, TrackTarget_KindaRandom = false;
    float TT_RandomRange = 0.25f;
    Ref<Unit> Current_TrackingUnit;
    Vec3 StartedPosition, Start_Pos, BeforePosition, AfterPosition;
    bool ForceLaunchPoint_OriginalShootingPosition = false;
    bool isWarbotBasicProj = false;                  // a turret's shot, which may strike at once

    // thrown by the physics
    Ref<Body> MyRB;
    bool OnStart_Pop = false, FallOB = false;
    float Start_X_Force = 0, Start_Y_Force = 0;
    float Start_RAND_X_Force = 0, Start_RAND_X_Force_MAX = 0, Start_RAND_Y_Force = 0, Start_RAND_Y_Force_MAX = 0;

    // spinning
    bool SelfRot = false;
    Ref<Object> Spin_Object;
    float Current_Rot_Speed = 0;                     // degrees per second
    std::vector<float> Random_Rot_Speed_List;
};

struct ProjectileContact {
    bool Coll_With_Ground = false, ONLY_Coll_With_Ground = false;
    int MyLayermask = 0;
    bool OnGroundColl_Death = false, NoEffect_IfCollWithWall = false;
    bool Grounded = false, I_Hit_The_Wall = false, Contacted = false;
    float BackWard_Extra_Length = 1;                 // one look back at the start, for those who stand too close
    int Max_BackWardShoot = 0, Current_BackWardShoot = 0;
    bool Start_Backward_Check_ = false;
    std::vector<Ref<Unit>> AlreadyContacted_Dic;     // hit or missed on this flight: nobody gets a second chance
    Vec2 ImpactPoint;
    Ref<Unit> CollUnit;
    bool Can_Not_Be_Deflected = false, Deflected = false;

    // piercing
    bool Pierce = false, Pierce_OnlyCloseRange = false;
    float Pierce_Fail_Chance = 0, NOT_PierChance = 0;   // fractions
    int Pierce_Limit = 0, Current_Pierced_Count = 0;    // 0: no limit
};

// What a shot carries from the moment it leaves the weapon.
struct ProjectileLoad {
    Ref<Unit> Current_Owner;
    Ref<Effect> Current_Effect;
    bool isCrit = false;
    float MyFromDMG = 0, MyPen = 0, MyBS = 0;
    Melee_Special_Type Current_MST{};
    std::vector<Ref<Buff>> My_Buffs_To_Apply;
    Ref<Buff> InsertedBuff, InsertedBuff2, InsertedBuff_ALT;
    float Effect_DelayTime = 0;                      // seconds between contact and effect
    float Disappear_Later_Time = 0;
    bool On_Miss_ResetAnim = false;
    bool First_Target_Accquired = false;
};

struct ProjectileBlast {
    bool isAOE = false, Team_Kill = false;
    float Areal_Range = 0;
    std::vector<Ref<Unit>> Targets, Ally, Enemy;
    bool Detonate_On_Unit_Impact = false, Detonate_On_Ground_Impact = false;
    bool Detonate_On_Unit_Impact_ButDoNotGoback = false;   // bursts twice
    bool SecondaryBurn = false;                            // the second burst
    Ref<FX> OnDeathFX, OnDeathFX2, OnDeathFX_MidAir, OnDeathFX_Crit, OnDeathFX_Crit_MidAir, OnDeathFX_BeforeSecondaryBurn;
    Ref<FX> HazardFX_OnDeath, OneTimeFX, OnEffectFX;
    bool OneTimeFXDisplayed = false;
    int How_Many_Time_OnEffectFX = 0;
    bool OnColl_Create_ThunderLine = false;

    // what stays in the target, and may be picked up from it
    bool Attach_On_Collision = false;
    Ref<Unit> CurrentlyAttachedUnit;
    bool isArrow = false, isBolt = false, isThrowingDagger = false, isThrowingAxe = false;
    Ref<FollowPlayer> Kine_Attached_Follower;        // a thing thrown by telekinesis
};

struct MineAndTrap {
    bool isMine = false, isMine_Really = false;      // traps are mines too, but only real ones count for the player
    bool LaunchedOnMineEXPLODE = false, Can_Be_Picked_Up = false;
    Shared<Item> MyItem_ForMine;                     // given back to whoever takes it up
    float Mine_Detection_Stack = 0, Delay = 0;       // goes off when the first reaches the second
    int Directed_DelayTime = 0;
    float Directed_DelayTime_float = 0;
    bool OnlyReactToPlayerUnit = false;
    bool Arm_Immidiately = false, Detonate_Immidiately = false, Mine_OneTickDetonation = false;
    bool Mine_AutoDes = false;                       // a timed charge, whoever is near
    bool Mine_AutoDes_ButDetect = false;
    bool MineArmedLoopRunning = false;
    Ref<Interactable> MyInteractable;
    Ref<Object> DetectEffect, Armed_Effect, MineLight1, MineLight2;
    bool MineLightAllyEnemyColor = false;
    Ref<Animator> TrapAnimator;
    Ref<Projectile> OnDeathDropProjectile;
    Ref<SoundSource> FALL_AS;                        // the hum of an armed one
    Ref<FX> Fall_FX;
    Sound FALL_SOUND, Mine_Armed_Sound, MineActivationSound, Loop_Sound_Mine_OnExp;
};

struct Hook {
    bool IsHook = false, Hook_But_NoHook = false;    // the second catches, but doesn't pull
    Ref<Line> HookLR;
    bool HookReturning = false;
    Ref<Unit> HookedTarget;
};

struct ProjectileLooks {
    Ref<Object> VisualPart, Visual_Normal, Visual_Crit;
    Vec3 OriginalScale, Original_Scale;              // of the visible body, and of its normal look when it is a Freak
    Ref<Trail> Visual_Normal_TR, Visual_Crit_TR, MyTrail;
    bool Freak = false;                              // smaller for everybody but the player
    std::vector<Ref<SpriteRenderer>> SRs;
    Ref<SpriteRenderer> MainSR;
    std::vector<Sprite> Random_Sprites;
    bool AlignSR = false, One_Frame_Hide = false;
    std::vector<Ref<Particles>> ParticlesToTurnOff;
    Ref<Line> LineToCreate, CreatedLine;
    Ref<FX> Follower_FX, Current_Follower_FX;
    Ref<Object> Follower_FXAttachPosition;
    Ref<FX> On_Launch_FX, On_Launch_FX_Align, On_Launch_FX_Crit, On_Launch_FX_Align_Crit;
    CamShakeLevel OnLaunchCamShake = CamShakeLevel::None;
    Sound CustomOnLaunchSound, Loop_Sound;
    Ref<SoundSource> MyAS, MyAS_LP;
    bool OnDodge_PlayBulletPassBy = false;
};

class Projectile : public Behaviour,
                   public ProjectileMotion,
                   public ProjectileContact,
                   public ProjectileLoad,
                   public ProjectileBlast,
                   public MineAndTrap,
                   public Hook,
                   public ProjectileLooks {
public:
    // projectile_flight.cpp: launch, flight, life time
    Ref<Projectile> Launch(Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit,
                           std::vector<Ref<Buff>> Buffs_To_Apply, float FromDMG, float MyPEN, float BS, Melee_Special_Type MST);
    void onFrame() override;
    void onContactBegin(const Contact& contact) override;   // of what falls
    void Movement();
    void Contact_Check();
    Routine LifeTimer();
    Routine LifeTimer_Disable();

    // projectile_contact.cpp: who is hit, who dodges, what happens on arrival
    void OnContact(Vec2 ThisHit, Ref<Collider> collision, bool OverlapContact);
    void Arrivef_NoDelay(Ref<Unit> CU);
    Routine Arrivef(float Wait, Ref<Unit> CU);
    void Arrived(Ref<Unit> Contacted_Unit);
    void Arrived_AOE();
    Routine Arrived_AOEf();
    void ReleaseKineticObject();
    void PlayPassBySound(Vec2 Pot);

    // mines_and_hooks.cpp
    Routine MineArmed();
    void Detonate_Mine();
    void Mine_Stack_Check();
    Routine MineTrackTarget();
    Routine WaitAndDisableLPSound(float Wait);
    Routine WaitAndHookReturn();
    void FlyAsHook();                                // the line, and the way back
    void CatchWithHook(Ref<Unit> caught);            // nobody: a wall

    // projectile_return.cpp: back to the pool
    void onDeactivate() override;
    void GoBackToPooler(bool NAW);                   // at once, or after its trail has faded
    Routine WaitAndGoBackToPooler(float Time);
    Routine WaitAndDeactivate(bool NAW);
    Routine WaitAndTurnItOff();

    std::string ID;                                  // copies of one template share it
    int Instance_Number = 0;                         // how many copies the pool starts with
    bool Do_Not_GoBack_To_Parent = false;            // belongs to a scene, not to the pool
    bool NoGTB = false;                              // never goes back
    bool Activated = false;
    Routine CR_LifeTimer;

private:
    // projectile_flight.cpp
    void Face(bool right, bool asTurret);
    void TakeLook();
    void ShowMuzzle();
    float ChooseSpeed() const;
    void Throw();

    // projectile_contact.cpp
    bool Evades(Unit& unit, Vec2 place);
    void HitUnit(Ref<Unit> unit, Vec2 place);
    void HitGround(Collider& ground, Vec2 place);
    bool BeginArrival(Ref<Unit> unit);               // false when it was turned back
    void EndArrival(Ref<Unit> unit);
    void StrikeUnit(Ref<Unit> unit);
    void FindTargets();
    Ref<FX> ShowBlast();
    void StrikeTargets();

    // projectile_return.cpp
    void EndTrails();
    void PutAway();

    int Flight = 0;                                  // counts: a shot may be over, or under way anew, in the middle of its own hit
    bool AtEndOfRange = false;
    bool Arriving = false;                           // has hit, and waits for its effect
    Ref<Unit> Missed;                                // whom it flies past, for as many frames as that takes
    bool Fading = false;
};
