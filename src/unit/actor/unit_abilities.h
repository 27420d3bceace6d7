// The active abilities: learned (Can_X), ready (Can_X_AV), level, upgrades, lock-out. Perks set them at every rebuild of the stats.
#pragma once
#include "engine/engine.h"

// Holds the state of a unit's active abilities as plain data without methods, so the code that
// runs an ability reads and writes these fields directly. Most abilities repeat one pattern: a
// learned flag, a ready flag, a lock-out, two levels and a set of upgrade flags. Nothing here ties
// one field to another, so whoever changes one must keep the others in step.
class Effect;
class Projectile;
class Throwable;

struct UnitAbilities {
    bool AbilityCooldwonLoop_Running = false;

    // phase shift
    int PhaseShiftLevel_ = 1;
    // Unlike the other learnable abilities, phase shift has no ready flag of its own beside the
    // learned one.
    bool Can_PhaseShfit = false, PhaseShift_Attack_Enabled = false, PhaseShift_OnHitStun_Enabled = false,
        PhaseShift_OnKillRestoreTumbleStack_Enabled = false, PhaseShift_Explosion_Enabled = false,
        PhaseShift_Explosion_Cooldown = false;
    Ref<Projectile> PS_Proj;
    // One field for each level instead of an array, so a level has to be matched to its field by
    // hand: level 3 goes with PS_Effect_Lv3.
    Ref<Effect> PS_Effect_Lv1, PS_Effect_Lv2, PS_Effect_Lv3, PS_Effect_Lv4, PS_Effect_Lv5;
    int Current_PS_Level = 1;

    // telekinesis
    bool Can_Kine = false, Can_Kine_AV = false, Kine_Cooldown = false;
    // Both levels start at 1 even while the ability isn't learned, so a level proves nothing;
    // Can_Kine has to be tested.
    int KineLevel_ = 1, Current_KN_Level = 1;
    bool Kine_Shield_Enabled = false, Kine_BreakArmor_Enabled = false, Kine_Elemental_Enabled = false,
        Kine_Double_Enabled = false;
    bool ReadyToThrow = false;   // holds something
    // The fields ending in _2 are a second, independent set: clearing the first leaves them as
    // they were.
    Ref<Object> Current_Kine_ThrowableGameObject, Current_Kine_ThrowableGameObject_2;
    Ref<Throwable> Current_Kine_Throwable, Current_Kine_Throwable_2;
    Ref<Object> KinePot, KinePot_2;
    Ref<Projectile> KineProj;
    Ref<Effect> KineProj_Effect;

    // control
    bool Can_Control_Ability = false, Can_Control_AV = false, Control_Internal_Cooldown = false;
    int ControlLevel_ = 1, Current_C_Level = 1;
    bool Control_Ravenous_Enabled = false, Control_Mark_Enabled = false, Control_Heal_Enabled = false,
        Control_Ultimate_Enabled = false, HealMyMaster = false;

    // doppelganger and necromancy
    bool Can_Doppel = false, Can_Doppel_AV = false, Doppel_Internal_Cooldown = false;
    int DoppelLevel_ = 1, Current_Doppel_Level = 1;
    // Necro_IsInCooldown is separate from Doppel_Internal_Cooldown, so locking one doesn't lock
    // the other.
    bool DoppelCritEnabled = false, DoppelMasterKillBonusEnabled = false, DoppelUnstopableEnabled = false,
        DoppelInfiniteEnabled = false, Necro_IsInCooldown = false;

    // thunderstrike
    bool Can_ThunderStruck = false, Can_ThunderStruck_AV = false, ThunderStruckInternalCooldown = false;
    int ThunderLevel_ = 1, Current_ThunderStruck_Level = 1;
    bool ThunderStruck_Ultimate_Enabled = false, ThunderStruck_Crit_Enabled = false, ThunderStruck_OnHit_Enabled = false,
        ThunderStruck_SlowField_Enabled = false, ThunderOnHitCooldown = false, ThunderLordKillConfirmed = false;

    // prison
    bool Can_Prison = false, Can_Prison_AV = false, Prison_Internal_Cooldown = false;
    int PrisonLevel_ = 1;
    bool Twin_Prison_Enabled = false, Explosive_Prison_Enabled = false, PrisonVamp_Enabled = false,
        Ultimate_Prison_Enabled = false;
    int Current_Prison_Level = 1;

    // shield
    bool Can_Shield = false, Can_Shield_AV = false, Shield_Internal_Cooldown = false;
    int ShieldLevel_ = 1;
    bool Shield_Lv2_Enabled = false, Shield_Lv3_Enabled = false, Shield_Lv3_BonusTriggered = false, Shield_Lv4_Enabled = false,
        Shield_Lv4_BonusTriggered = false, Shield_Lv5_Enabled = false;

    // time dilation
    bool Can_TimeDilation = false, Can_TimeDilation_AV = false, TimeDilation_Internal_Cooldown = false,
        TimeDilation_Lv2_Enabled = false, TimeDilation_Lv3_Enabled = false, TimeDilation_Lv4_Enabled = false,
        TimeDilation_Lv5_Enabled = false, TimeDialationUsedByChaos = false;

    // virus; VirusN: has passed N percent of its course
    bool Can_Virus = false, Can_Virus_AV = false, Virus_Internal_Cooldown = false;
    int VirusLevel_ = 1;
    // The steps add up: at 35 percent Virus10, Virus20 and Virus30 are set and Virus40 isn't. A
    // flag left set would count as a step already passed in the next course.
    bool Virus_Lv2_Enabled = false, Virus_Lv3_Enabled = false, Virus_Lv4_Enabled = false, Virus_Lv5_Enabled = false,
        Virus10 = false, Virus20 = false, Virus30 = false, Virus40 = false, Virus50 = false, Virus60 = false, Virus70 = false,
        Virus80 = false, Virus90 = false, Virus100 = false;

    // dark matter
    bool DM_Exploding = false;
};
