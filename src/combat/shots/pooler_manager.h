// The one pool of everything short-lived in a fight. Copies are made once at the start, lent out by template and
// returned when they end, so that a fight creates nothing while it runs.
#pragma once
#include "core/heavy_manager.h"
#include "engine/engine.h"

class Buff;
class DarkMatter;
class Effect;
class FollowPlayer;
class FX;
class Laser44;
class Lightning;
class Projectile;
class TheScrap;
class Unit;
enum class Melee_Special_Type;

// Sights and shots that the code names.
struct NamedEffects {
    Ref<FX> ArmorBroken, AssImpact, BloodLustFX, BlueCorpsEXP, BoneDaggerStrikeFX, BountyEXP, BulletDrop, CBK, Charged, Charged_Kine;
    Ref<FX> Cleave, Cloak_Quite, CoinEXP, ControlMarkDeto, CookingOffSteam, CorpseEXP, DarkPortal, DeamonHunterHit, DM, DM_Crit;
    Ref<FX> Doppel_DeathFX, DoppelFX, DPC, DropFX, DustBurst, ElecEXP, EnchantedDropFX, EnforcerFX, ExecutionFX, Explosion33;
    Ref<FX> ExtraImpact, FH, FighterFullStackFX, FireEXP, FlameHit, FortificationHit, FrostEffect, FrostFIre, FullyRooted, GBActivated;
    Ref<FX> GN_Effect, Hacked, HauntedFX, HealFX, HealFX_Zeta, IcyEXP, ImmolationFX, ImmolationFX_Boss, Just_Hit, JustSlash, KatanaSlash;
    Ref<FX> LaserWeaponChargeFX, LastStand, LevelUp, LifeOrbHealingFX, LordSummonFX, LordUnSummonFX, MarkBurstFX, Necro, OnhitThunder;
    Ref<FX> OnhitThunder_Crit, OverHeatFX, PhaseShift, PipeEXP, PrisonExplosion, ReactiveArmorFX, RedSlash, Resurrect, Revive, Revived;
    Ref<FX> Roar, Sacrifce, ShieldAttack_LEFT, ShieldAttack_RIGHT, ShieldBreakerFX, ShieldExplosion, Soul_Explosion, Soul_Harvested;
    Ref<FX> SpikedCrabHit, SSImpact, StatikCharged, StatikImpact, StrongHit, TeachFX, TeachFX_Wait, TeleportFX, Thorn, ThunderStruck;
    Ref<FX> ThunderStruck_Crit, ThunderStruck_Wait, TimeBomb, TimeDilation, Ting_FX, TommyImpact, VirusExplosion, VirusExpSmall;
    Ref<FX> VirusHurt, VirusHurt_Light, VoidCloak, VoidExplosion, YGBurst;

    Ref<Projectile> Kukri, Sample_Proj, HeatedBullet, HeatedBullet_Shotgun, MRIV, Kine_Proj, PS_Proj_Common, RobotMelee_Proj;
    Ref<Effect> Kine_Effect, PS_Effect1, PS_Effect2, PS_Effect3, PS_Effect4, PS_Effect5, RobotMelee_Effect;
    Ref<Object> ARK, WeirdFollower;
};

class PoolerManager : public HeavyManager, public NamedEffects {
public:
    static inline Ref<PoolerManager> instance;

    // pooler_manager.cpp: lending out and taking back
    void onStart() override;
    Ref<Projectile> Summon_Projectile(Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition,
                                      bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST);
    Routine Summon_Proj_Wait(float Wait, Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition,
                             bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST);
    // Nothing when the template is none, the unit to cling to is dead, or the place is far from the camera: then only its sound is heard.
    Ref<FX> Summon_FX(Ref<FX> FX_To_Summon, Vec2 StartPosition, Ref<Unit> Mid_Point_Attach_Unit = nullptr, bool Flip = false);
    void Massive_Recall();

    // small_pools.cpp: beams, bolts, orbs, pickups, rocks
    Ref<FollowPlayer> Summon_Follower(Vec2 StartPosition);
    Ref<DarkMatter> Summon_DarkMatter(Vec2 StartPosition);
    void SummonTheLifeOrb(Vec2 StartPostion, float HealingRatio);
    void SummonTheScrap(Vec2 StartPostion, int ScrapToGiven);
    Ref<Laser44> SummonLaser(Vec3 StartPosition, Vec3 EndPosition, Ref<Line> MyLR = nullptr);
    void SummonLightning(Vec3 StartPosition, Vec3 EndPosition, float Time);
    Ref<Object> SummonRock(Vec2 Pot);

    // templates (all that have an ID, unless the data names them), and where their copies live
    bool Do_Not_Duplicate = false;                   // one copy of each
    std::vector<Ref<Projectile>> Projectile_Origins;
    std::vector<Ref<FX>> FX_Origins;
    Ref<Object> BOX_Projectile, BOX_FX, BOX_DM;

    // the copies of the start, the idle ones by ID, and those that are out
    std::vector<Ref<Projectile>> Projectiles;
    std::vector<Ref<FX>> FXs;
    std::map<std::string, std::vector<Ref<Projectile>>> PROJ_Dic;
    std::map<std::string, std::vector<Ref<FX>>> FX_Dic;
    std::vector<Ref<Projectile>> ActiveAgent_Proj;
    std::vector<Ref<FX>> ActiveAgent_FX;
    int Current_Proj_Align_Int = 0;                  // later shots are drawn behind earlier ones

    // the smaller pools: idle things, unless said otherwise
    Ref<DarkMatter> DM_Origin;
    std::vector<Ref<DarkMatter>> ALL_DM, ActiveAgent_DM;    // idle; out in the scene
    std::vector<Ref<FollowPlayer>> FP_List, ActiveAgent_FP;
    std::vector<Ref<TheScrap>> ALL_Scrapz, Scrapz, Scrapz_LifeOrb;   // all; idle scrap; idle healing orbs
    std::vector<Ref<Laser44>> Laser44z, ActiveAgent_Laser;
    std::vector<Ref<Lightning>> Lightningz;
    std::vector<Ref<Object>> Rocks;                  // templates
    Ref<FX> OnRockSummonFX;

    // kept, and used by nothing
    bool NoInstance = false;
};

// Gives the first of an idle list, or none. What comes back is added once: standing there twice, it would be lent to two.
template <class T> Ref<T> takeFirst(std::vector<Ref<T>>& idle) {
    while (!idle.empty()) {
        const Ref<T> first = idle.front();
        idle.erase(idle.begin());
        if (first) return first;
    }
    return nullptr;
}
