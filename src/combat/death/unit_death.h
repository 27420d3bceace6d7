// What happens when a unit dies, in the data's own words: explosion, events, quests.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class FX;

// Plain values with no behaviour of their own. A default one has its switches off, its chances,
// delay, damage and radius at 0 and its lists empty, so whoever fills it in need only name what
// differs.
struct UnitDeath {
    EventList OnDeathEvent;
    std::vector<Ref<Object>> OnDeathTurnITOffs, OnDeathLaunchGoreParts;
    std::string OnDeathQuestCompleteID, OnDeathQuestFailID;
    EventList OnTakeDMGFromPlayer;

    // the explosion
    bool OnDeathExplode = false, OnAttachExplode = false;
    float RandomlyExplode_OnDamageTaken_Chance = 0, RandomlyExplode_DealDamage_Chance = 0;
    bool AlreadyExploded = false, Regen_Tumor = false, OriginPointEXP = false;
    Ref<FX> OnDeathExplodeFX, OnDeathExplodeFX2_ReallyOnDeath;
    float OnDeathExplode_Delay = 0;
    std::vector<Sound> OnDeathExlode_Sounds;
    Ref<Object> OnDeathExplode_PartToHide;
    Ref<Animator> OnDeathExplode_Part_Animator;
    float OnDeathExplode_DMG = 0, OnDeathExplode_Radius = 0;
    // Physical unless the data says otherwise, as in SlamStrike and AreaDamage; a Blow, by
    // contrast, starts out as True damage.
    DamageType OnDeathExplode_DT = DamageType::Physical;
    bool OnDeathExplode_TeamKill = false, OnDeathExplode_TeamKill_DamageReduction = false,
        OnDeathExplode_TeamKill_SelfImmune = false;

    // kept, and used by nothing
    bool OnTakeDMGFromPlayer_Triggered = false;
};
