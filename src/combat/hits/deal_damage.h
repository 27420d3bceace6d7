// Deal_Damage: the hit. It turns the damage that an attack carries into what the target takes, and runs around it
// every weapon's own trick, the attacker's perks, pushes, launches, buffs and sounds.
#pragma once
#include "combat/hits/effect.h"

// Each flag names a weapon and switches on the one thing that only this weapon does.
struct WeaponPassives {
    bool is44Mag = false, isAK74 = false, isBren = false, isCobra = false, isCombatAxe = false, isCombatCrossbow = false, isCombatKnife = false;
    bool isCookingKnife = false, isCrowbar = false, isDeamonHunterCrossbow = false, isDesertEagle = false, isFNSCAR = false, isGhostBlade = false;
    bool isGuitar = false, isHatchet = false, isHook = false, isHuntingBow = false, isHuntingCrossbow = false, isIronHammer = false;
    bool isJustScythe = false, isKG_9 = false, isKukri = false, isLumberjackAxe = false, isM16 = false, isM249 = false, isM4 = false;
    bool isMG42 = false, isMP40 = false, isMP5 = false, isMS = false, isMinigun = false, isMonkey = false, isMonkeySpanner = false, isP90 = false;
    bool isPPSH = false, isProtonGun = false, isRPG7 = false, isRangerBow = false, isRustyPipe = false, isSBS = false, isScrapBladePolearm = false;
    bool isSig = false, isSigP320 = false, isSilencer = false, isSpikedStick = false, isStG44 = false, isStaffOfTruth = false;
    bool isThrowingAxe = false, isThrowingDagger = false, isTommyGun = false, isTribalClub = false, isWiredBaseballBat = false;
    bool isWoodenBow = false, isWoodenCrossbow = false, isWoodenStick = false, isXM8 = false, isZastava = false, ishalberd = false;

    bool BAZOOKA = false, Barret = false, Bash = false, BoneClub = false, BoneDagger = false, BoneSpear = false, Colt45 = false, CombatMace = false;
    bool CombatSword = false, DeathBringer = false, DregmoorHammer = false, DregmoorMace = false, FireAxe = false, G3SG1 = false, HK417 = false;
    bool HuntingSniperRifle = false, InfestedCleaver = false, MaceOfMalac = false, Musket = false, PitchFork = false, RoachGNL = false;
    bool SavageAxe = false, Shovel = false, UZI = false, luger = false;

    bool isEMP = false;                 // silences abilities and stuns robots
    bool isFlashBang = false;           // blinds the player's screen
    bool isMutagen = false;             // turns people into zombies
    bool isPhaseShiftAttack = false;
    Ref<Buff> SpikedStickDeBuff, JustScytheSlow;
    std::vector<Ref<Buff>> TC_OnHitBuff;   // now and then one of them
};

class Deal_Damage : public Effect, public WeaponPassives {
public:
    // deal_damage.cpp: one hit from start to end
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc() override;

    // damage
    bool isMelee = false, isExplosion = false;
    bool DirectedDMG = false;        // starts from the effect's own damage, not from the carried one
    bool NoDMG = false, OnlyDMG_Robot = false;
    float DamageMultiplier = 1;
    float Lost_HP_BonusDamage_Ratio = 0;   // of what the target has lost
    float Max_Hp_DMG_Ratio = 0;            // replaces all damage so far by this share of the target's full health

    // pushing and pulling
    bool Push_FromOriginPosition = false, Push_FromUnitPosition = false, Drag_FromUnitPosition = false;
    float Push_Chance = 1;
    float Custom_Push_Force = 0;     // 0: the usual force

    // throwing into the air
    bool RPG_Launch_Into_Sky = false, Dynamite_Launch_Into_Sky = false, BruteCharge_Launch_Into_Sky = false;
    float Launched_Chance = 0;       // 0: always
    bool Custom_Launch_Into_Sky = false;
    float Custom_Launch_XForce = 0, Custom_Launch_YForce = 0;

    // buffs
    float OnhitApplyChance = 100;    // percent, for OnHitBuff
    Ref<Buff> OnHitBuff, OnHitBuff2, OnHitBuff_OnLaunch, OnHitBuff_Self;
    Ref<Buff> OnHitFear_ForSwarm;    // once for each target, below half its health

    // sight and sound
    bool NoCamShake = false;
    bool isTentacle = false;
    Sound Extra_OnhitSound;
    std::vector<Sound> Extra_OnhitSounds;

    // kept, and used by nothing
    bool Dynamite_Launch_Into_Sky_Half = false;
};
