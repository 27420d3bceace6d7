// Running buffs, the debuffs that its hits carry, and what is attached while they run.
#pragma once
#include "engine/engine.h"

class Buff;
class FX;
class Projectile;
struct Buff_Use;

struct UnitBuffs {
    // every running buff is in one of these three
    std::vector<Shared<Buff_Use>> Buffs;   // those that count down
    std::vector<Shared<Buff_Use>> Buffs_By_Gears, Buffs_By_Durability;
    bool DurabilityBuffLoopRunning = false;
    Routine CR_BuffTimer, CR_AuraTimer;   // run while there is something to count down, or an aura to leave
    std::vector<Ref<Buff>> Perma_Buffz;   // given at every set-up
    std::vector<Ref<Buff>> AuraBuffz;     // spread to those around it

    std::vector<Ref<Buff>> OnHitDeBuffs;  // carried by its hits: first those of buffs, then those of gear
    std::map<std::string, Ref<Buff>> PreventedByCooldownBuffs;   // by buff name
    std::vector<Ref<FX>> Attached_FXS;
    std::vector<Ref<Projectile>> Attached_Projectiles;
    Shared<Buff_Use> CurrentlyAppliedPoison;
    std::vector<Ref<Buff>> Current_MutationBuffs;
    std::string MyBossBuffString;

    // given at certain moments
    Ref<Buff> Companion_Unique_Buff, CurrentZPBuff, RandomlyExplode_Buff, OnDeathExplode_OnHit_DeBuff, PlayerDodgeBuff,
        Cocka_No_RegenBuff, On_Tumble_Buff, OnSwapBuffToApply;

    // kept, and used by nothing
    Ref<Buff> Current_MutationBuff;
};
