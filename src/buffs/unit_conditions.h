// What is wrong or right with a unit at the moment. BuffEffectCheck alone writes those that buffs cause.
#pragma once
#include "engine/engine.h"

struct UnitConditions {
    // unable to act
    bool Stuned = false, Frozen = false, Feared = false, Prisoned = false, FullyRooted = false, Just_Staggered_AI = false,
        AbilityBlocked = false, Blineded = false, Exhausted = false, Im_Hooked = false;

    // hurting
    bool Bleeding = false, Poisoned = false, Ignited = false, Electricuted = false, Chilled = false, FrostFired = false,
         VirusInfected = false, Grinded = false, Wounded = false, Marked = false, ControlMarked = false, Heisted = false, Hungry = false,
         Thirsty = false, Regen_Suspended = false, Just_UpRooted = false;

    // on another side
    bool Controlled = false, Control_Cursed = false, Frenzyed = false, Necroing = false, Necroed = false;

    // protected
    bool Invincible = false, Dodging = false, Deflecting = false, Shielded = false, TrueDMGEmmune = false, ImmuneHostileEffect = false,
         ThirstEmmune = false, ReflectingDeBuff = false, Cloaked = false;
    Routine CR_CloakTimer;

    // driven
    bool Berserkered = false, Ramboing = false, BloodLusting = false, Supporting = false, Commanded = false, Lorded = false,
        FighterBuffed = false, KamiBuffed = false, PerfectionistBuffed = false, PerfectionistDeBuffed = false;

    // may not cause this again yet
    bool Frenzy_Restricted = false, FighterBuffRestricted = false, Supporting_Restricted = false, Bleed_Restricted = false,
        Virus_Restricted = false, ControlMark_Restricted = false, EXPWeaponAirborn_Restricted = false,
        GiantWeaponStun_Restricted = false, GiantWeaponOnHit_Restricted = false, Freeze_Restriced_Target = false,
        Electricute_Restricted = false, Poison_Restricted = false, Grind_Restricted = false, Exhaust_Restricted = false,
        Wound_Restricted = false, Mark_Restricted = false, Berserker_Restricted = false;

    // kept, and used by nothing
    bool Just_Attack_Bleeded = false, CloakRefreshed = false;
};
