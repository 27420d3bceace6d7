// Buff: everything that lasts on a unit for a while, good or bad. This is the template, which never changes; what runs on a
// unit is a Buff_Use. A concrete buff overrides the hooks in which it acts.
#pragma once
#include "engine/engine.h"

class FX;
class Item;
class StringData;
class Unit;
struct Buff_Use;

class Buff : public Behaviour {
public:
    // At every rebuild of the stats. They may only add to the unit's `Bonus_` fields.
    virtual void AddStats(Ref<Unit> /*Target*/, Shared<Buff_Use> /*Entry*/) {}
    virtual void AddStats_FromGiver(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}
    virtual void AddStats_FromItem(Ref<Unit> /*Target*/, Shared<Item> /*FromItem*/) {}
    virtual void AddStats_ByStack(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/, int /*Stack*/) {}

    // Every Tick_Time seconds, the one by stack first; before a long wait ends, a warning.
    virtual void BeforeTick(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}
    virtual void Tick_ByStack(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/, int /*Stack*/) {}
    virtual void Tick(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}

    // When it is applied or refreshed. The base shows On_Apply_FX for as long as the entry runs.
    virtual void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry);
    virtual void OnAdd_WithItem(Ref<Unit> /*Target*/, Shared<Item> /*FromItem*/) {}
    virtual void OnProjectileHit(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/, Vec2 /*ImpactPoint*/, float /*FromDMG*/, bool /*isCrit*/) {}

    // When it ends: its time is over, damage has used up its shield, and in any case its removal.
    virtual void OnTimeEnd(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}
    virtual void OnShieldBroken(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}
    virtual void OnRemoval(Ref<Unit> /*Target*/, Ref<Unit> /*FromUnit*/) {}

    // What the player reads: Desc with its marks filled in.
    virtual std::string Give_Me_Desc();
    virtual std::string Give_Me_Desc_OfItem(Shared<Item> /*FromItem*/) { return {}; }

    // its amounts: what they mean is up to the concrete buff
    float Value = 0, Value_2 = 0, Value_3 = 0;
    Ref<StringData> Desc;
    bool NoDesc = false;                      // shows no line of its own

    // how long
    float Duration = 0;                       // seconds
    bool Infinite_Duration = false;
    float Tick_Time = 0;                      // seconds; 0 never ticks
    bool Must_Be_Cleansed = false;            // a cleanse takes it even when a friend gave it
    bool Must_Be_Cleansed_OnOutOfCombat = false;
    bool Remove_On_Gear_Change = false;

    // how many
    bool Can_Not_Stack = false;               // one entry for each giver: giving it again refreshes that one
    bool Can_Stack_Via_Num = false;           // one entry that counts
    bool Via_Num_OnlyStackEffect = false;     // and adds stats by its count alone
    int ExtraStack = 0, MaxStack = 1;

    // whom it reaches
    bool isAuraBuff = false;                  // stays while its giver is near
    bool AuraBuffButIncludeSelf = false;
    bool TransferToCompanion = false;         // goes to the unit's companion instead, when it has one
    bool isCompanionBuff = false;             // leaves the player together with the companion
    bool isGearStatBuff = false;              // comes and goes with gear
    bool isFoodBuff = false;
    bool EMC_Override_JustEffect = false;     // acts once and leaves no entry
    int Mutation_Level_Limit = 0;             // units below this level don't mutate into it

    // what it passes on
    bool isOnHitBuff = false;                 // the holder's hits carry DeBuff_To_Apply
    bool OnProjApply = false;                 // a shot that carries it calls OnProjectileHit first
    Ref<Buff> DeBuff_To_Apply;

    // each raises the unit's condition of that name
    bool isStun = false, isFreeze = false, isFear = false, isPrison = false, isBlind = false, isAbilityBlock = false, isExhaust = false;
    bool isBleeding = false, isPoison = false, isIgnite = false, isElectricuted = false, isChilling = false, isFrostFire = false,
        isVirus = false, isGrinding = false, isWound = false, isMark = false, isControlMark = false, isHeist = false;
    bool isHungry = false, isThirsty = false, isOverCarrying = false, isRegen_Suspension = false, isPassiveDodgeBlock = false;
    bool isControl = false, isFrenzy = false;
    bool isInvincible = false, isDodge = false, isDeflecting = false, isImmuneHostileEffect = false, isThirstEmmune = false,
        isTrueDMGEmune = false, isReflectDeBuff = false;
    bool isBerserkBuff = false, isRambo = false, isBloodLust = false, Supporting = false, isCommandingAura = false, isLordBuff = false,
        isFighterBuff = false, isKamiBuff = false, isPerfectionist_Buff = false, isPerfectionist_DeBuff = false, isExplosiveWeapon = false;
    bool isRootedOneBuff = false;             // counts the unit's RootedOneStack
    bool isDOT = false, isSlow = false;       // for the reader of the data

    // The giver may not cause another while its restriction of that kind runs.
    bool Binded_To_Electricute_Restriction_Timer = false, Binded_To_Poison_Restriction_Timer = false,
        Binded_To_Bleed_Restriction_Timer = false, Binded_To_Virus_Restriction_Timer = false, Binded_To_Fighter_Restriction_Timer = false;

    // shields
    bool isShield = false;
    float Real_Shiled_Amount = 0;
    float Real_Shiled_Amount_MaxHPRatio = 0;  // share of the target's health
    bool isAbilityShield = false;             // of the shield ability: grows with the level, may explode
    bool isShield_Defender = false;           // grows with the target's weapon
    bool DefianceShield = false, RampartShield = false;

    // seen and heard
    std::vector<Sound> OnApplySounds;
    Ref<FX> On_Apply_FX, On_Apply_FX_Really;
    Ref<FX> Lingering_FX;                     // while it runs, once for all entries
    Ref<FX> On_Removal_FX;
    float GA_StunChance = 0;                  // told in a description
};

// A buff that runs on a unit. It lives in exactly one of the unit's three lists.
struct Buff_Use {
    Ref<Buff> BuffData;
    float CurrentBuffTime = 0;                // seconds left
    float CurrentTickTime = 0;                // seconds since the last tick
    Ref<Unit> FromUnit;
    Shared<Item> FromItem;                    // the food last eaten when it was given
    int Current_Buff_Stack = 1;
    bool Warned = false;                      // BeforeTick has run for the coming tick
    float ShieldAmount = 0, ShieldAmount_Saved = 0;   // points left, points at first
};
