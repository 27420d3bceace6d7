// What the passives of weapons, clothes and perks remember between two hits.
#pragma once
#include "engine/engine.h"

// Plain memory of one unit, with no methods: it holds running loops, marks for things that have
// fired, counters, and the buffs that perks have picked. UnitTimers has it as a base, so the timer
// routines can raise some of the marks directly, and a mark raised that way falls when its time is
// up: HarvestTriggered after 10 seconds, for example. The rest keep their value until other code
// changes them. Nothing here clears itself between fights, so a new field also needs a place where
// it is set back.
class Buff;
// Named only, because this header uses it just as the argument of Ref. Code that reaches through
// such a Ref needs the full class.
class DarkMatter;

// Flags start false and numbers at 0, so a new unit has fired nothing and stacked nothing. Give a
// new flag or number its starting value here as well: without one it would hold garbage in a unit
// that is default-initialised.
struct UnitPassives {
    // loops that run while the unit lives
    Routine CR_HPGen, CR_Alch;
    Routine HT_Loop;   // hunger and thirst
    // Bare flags beside the loops, not handles: they can say that a loop is enabled, but nothing
    // can be waited for or stopped through them.
    bool Loop_5sec_Rgen_Enabled = false, Haunted_Loop_Enabled = false, Immolation_Loop_Enabled = false,
        FrostFire_Loop_Enabled = false;

    // has fired; most are let down when the fight is over
    bool KukriKillBonusEnabled = false, OnKillRestoreLHP_Triggered = false, Already_Swarm_Feared = false,
        Supporting_Kill_Confirm = false, NinjaBuff_Blocked = false, Already_Ignite_Feared = false, Passive_Dodge_Blocked = false,
        DefianceTriggered = false, CoinBulletExplosionTriggered = false, DeadPool_Mask_Passive_Triggered = false,
        Triggered_33Exp = false, ControledOnce = false, FrenzyedOnce = false, CommanderRageTriggered = false,
        HW_Triggered = false, Guerilla_Triggered = false, MFTPassive_Triggered = false, SpikedCrab_Triggered = false,
        Cloak_Can_Be_Broken = false, LastStand_Triggered = false, VeryLastStand_Triggered = false,
        MindHunterReset_Triggered = false, GolfClubBonus_Triggered = false, COLZealotPassive_Triggered = false,
        COLZealotPassive_Already_Triggered = false, MafiaHatPassiveON = false, AlreadyFeardByHaunted = false, BossArmored = false,
        NoDebuffReflection = false, PipeWeaponCookingOffTriggered = false, RylandryTriggered = false,
        HealerStrongEnemySearchTriggered = false, HarvestTriggered = false, MIRVTriggered = false, CookingTriggered = false,
        HKTriggered = false, MarshalHatPassiveTriggered = false, DGHeavyTriggered = false,
        BigWoodenShieldPassiveTriggered = false, InfestedCleaverTriggered = false, LifeCycleTriggered = false,
        ShieldBashTriggered = false, GuardianAngelReviveTriggered = false, EngraverTriggered = false,
        OnDodgeHealTriggered = false, AbilitySwordActivated = false, MafiaOutfitPassiveTriggered = false,
        MafiaHatPassiveTriggered = false, FighterFullStack = false;

    // counters
    int Alch_TriggeredNum = 0, RootedOneStack = 0, BattleRoarStack = 0, ShovelStack = 0, MGStack = 0, DefenderStack = 0, SPAS_Stack = 0,
        DeathBringerStack = 0, GrindStack = 0, Lumberjack_Stack = 0, PickAxeStack = 0, DeamonHunterStack = 0, Rewind_Stack = 0,
        MSStack = 0, SigStack = 0, WoundStack = 0, BerserkerStack = 0, FighterStack = 0, BoneDaggerStack = 0,
        ArcherTwinfangAttackStack = 0, FAMAS_Stack = 0, TT21_Stack = 0, FNSCAR_Stack = 0, HK_Stack = 0, GB_Applyed_Stack = 0,
        DPCStack = 0, AI_Door_Stack = 0, Engraver_Stack = 0, CombatMaceStack = 0;
    // Amounts that can have a fraction, unlike the whole counts above. Ten additions of 0.1 need
    // not give exactly 1, so test a threshold with >= and not with ==. Mind the pairs: GB_Stack is
    // a float here and GB_Applyed_Stack an int above, and so are DPC_Cooldown_Stack and DPCStack.
    float Ignite_Armor_Reduction = 0, Rampart_Sub_Ratio = 0, MinigunDamageStack = 0, NO_MINI_Stack = 0, MarkedDamageStack = 0,
        Alch_DMG_TakenStack = 0, Alch_DMG_DoneStack = 0, GB_Stack = 0, AlchDMGStack = 0, PhaseShift_DMG_Stack = 0,
        DPC_Cooldown_Stack = 0, TimDilation_DMG_Stack = 0, ReactiveArmorStack = 0, LaserWeaponStack = 0;
    // Starts empty. An entry stays until code takes it out, and taking one out while walking the
    // vector makes the iterators from that place on invalid.
    std::vector<Ref<DarkMatter>> MyDarkMastters;

    // buffs to give, chosen by the perks at every rebuild, and buffs given last
    Ref<Buff> CurrentDefenderBuff, CurrentArcherBuff, CurrentRootedOneBuff, CurrentReaperBuff, CurrentReactiveArmorBuff,
        CurrentFrostFireASDeBuff, CurrentKiterBuff, CurrentDPCBuff, CurrentShielderBuff, Current_GB_Buff, Current_LifeCycle_Buff,
        Current_Supporting_Buff, Current_DregmoorArmorBuff, Current_Harvestor_Buff, Current_DGHeavy_Buff, Current_EngraverBuff,
        Current_HealingWaveBuff, Current_GourmetBuff, Current_EnforcerBuff, Current_RamboBuff, Current_BloodLustBuff,
        Current_EternalBondBuff;

    // kept, and used by nothing
    int TommyGunStack = 0;
};
