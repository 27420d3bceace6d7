// BuffManager: the buffs that code gives by name. Which template each one is stands in the data.
#pragma once
#include "engine/engine.h"

// The declarations below need only the name of Buff, so buff.h stays out of this header; code that
// looks inside a template, as buff_manager.cpp does with name(), includes it itself.
class Buff;

// A shelf of shared templates which code elsewhere hands to AddBuff: a burning unit gets
// Fear_Of_Fire, a robot struck by electricity gets Stun_1. onStart fills the fields by their
// names, so renaming one also touches the data that names it, not just the code. A new use of a
// field has to make sure that its template exists.
class BuffManager : public Behaviour {
public:
    // Set by onStart, and a manager that starts later takes the place of the earlier one. Cloaks,
    // burning and the virus reach through it without a check, so the manager has to have started
    // before they run.
    static inline Ref<BuffManager> instance;

    // The instance is set before the fields are filled, both within this one call.
    void onStart() override;
    // Goes through Hideous_Mutations from the front and compares the whole name, case included; of
    // two templates with the same name the first one wins. A caller has to check the answer, as a
    // misspelt ThisID comes back as null.
    Ref<Buff> QueryThisMutationBuff(const std::string& ThisID);   // by the name of its template; none, with a warning, when unknown

    // The only list that the search by name looks through: a mutation kept in another field, such
    // as Mutation_Test, is not found unless it also stands here. Empty places do no harm, since
    // the search passes over them.
    std::vector<Ref<Buff>> Hideous_Mutations;
    Ref<Buff> Mutation_Test;                                      // when set, every unit mutates into this one
    std::vector<Ref<Buff>> EliteKillBuffz, BossKillBuffz;         // rewards to choose from after such a kill

    // conditions by strength
    Ref<Buff> HealingReduction30, HealingReduction50, ComatFatigue, Blind4, FullyRooted, Fear_Of_Fire, Food_Poisoning, Stun_2,
              OverCarryingDeBuff, Electricuted, Slowfield, Stun_3, Ignite_Basic, Freeze_Basic, Elec_Basic, Poison_Basic, Stun_1,
              Passive_DodgeBlock_3sec, Basic_Bleeding, Haunted_Fear, FunIgnite, Bleed1, Bleed4, Poison_5, Poison_2;

    // protection
    Ref<Buff> Drag_Resist_10, Deflect_MFT, Stagger_Resist_15, Airborn_Resist_20, Airborn_Resist_40, Dodge_1sec, CommonDefianceBuff,
              PlayerDodgeBuff_Enhacned, Tribal_Shield, RampartShield, Shield_Basic, Shield_Stew, Stun_Resistance_15, Bless_1, Bless_2,
              Bless_3, Bless_4, Invincible_5sec, Invincible_2sec, Invincible_1sec, AntiBlind;

    // hunger and thirst
    Ref<Buff> Hunger_Debuff, Thirst_Debuff, Hunger_Buff, Thirst_Buff;

    // worn and well-kept gear
    Ref<Buff> Weapon_Durability_Buff_Lv1, Weapon_Durability_Buff_Lv2, Weapon_Durability_DeBuff_Lv1, Weapon_Durability_DeBuff_Lv2,
        Armor_Durability_Buff_Lv1, Armor_Durability_Buff_Lv2, Armor_Durability_Buff_Lv3, Armor_Durability_Buff_Lv4;

    // revival and last stands
    Ref<Buff> GNBuff, GNBuff2, VeryLastStandBuff, ReviveBuff, ReviveBuff2;

    // abilities
    Ref<Buff> Control_1, Prison_1, Prison_2, Kine_Shield, Kine_IncArmor, Kine_Breaker, Kine_Ignite, Kine_Freeze, Kine_Electricute,
              DoppelCritBuff, DoppelOnKillBonus, ControlRavenousBuff, ControlMark, ControlMarkOnHit, DoppelDebuff, TimeDilationSpeedBuff,
              Virus, Virus5x, VirusOnHit;

    // ranks and followers
    Ref<Buff> ServantDebuff, ServantShield, ServantDRBuff, BossTeleport, Nemesis_Buff, Leader_Buff, Kami_Buff, Perfectionist_Buff,
              HackBuff, ServantBuff, CommanderRage, RoachManBuff, GunNutBuff;

    // perks
    Ref<Buff> OnCritDebuff, AlchBuff, CleaveDebuff, FastHand_Melee_Buff, KiterDeBuff, Shielder_OnShieldBuff, Guerilla_On_DisenBuff,
              BattleRoarBuff, MH_Kill_Reward, SG_Buff, HOA_Buff, Njnja_MASTER_Buff, EliteSniper25Pen, PistolMasterBuff, EEMaster,
              CunningMasterBuff, ThirdEyeMaster_Inc_SpeicalAttack, ThirdEyeMaster_Inc_Ability, FighterBuffCommon, Rylandry_Debuff,
              DM_Debuff, MK_Buff, Gunslinger_OnReload, Gunslinger_OnAttack, OnAutoDodgeDebuff, LifeCycleMasterBuff, SharpShooterDeBuff,
              Engraver_Fin_Buff, EnforcerDebuff, RevolverOnReloadBuff;

    // single weapons and clothes
    Ref<Buff> CombatAxeBleedingDebuff, CZ75DMGBuff, LillithArmorCurse, USASDebuff, GuitarBuff, Kar98OnKILLSnipeBonus, TitaniumBuff,
              BrodieHelmetBuff, M870DMG_Buff, Beneli_CritChanceBuff, Beneli_CritDMGBuff, MafiaOutfitBonus, FNSCAR_Debuff,
              CobraDeadlyVenom, RepaeterBuff_CritChance, RepaeterBuff_Mult, AK_Buff, AK74_DeBuff, G36_DeBuff, G36_Buff, HK_DeBuff,
              K2Crit, MSDebuff, Sig1, Sig2, CBH_Buff, Marshal_Debuff, Marshal_Buff, TT21_Debuff, WrestlingBuff, SteelSkullMaskBuff,
              DeamonHunterBuff, TenisBuff, GarandBuff, TommyDebuff, Flintlock_Buff, Flintlock_Buff2, SBS_BleedDebuff,
              ScrapBladePolearm_Debuff, DGDebuff, UZI_Buff, KG9_MOVEMENTBuff, ZealotBuff, GBBuff, ZastavaOnKillBuff, SigP320Debuff,
              Shovel_Buff, Shovel_DeBuff, CombatSword_Inv, CombatMaceDebuff;

    // kept, and used by nothing
    Ref<Buff> MissChanceGeneric, Blackhole, Stun_6, Inc_DMG_Taken_25, Dodge_3sec, Dodge_5, CaptainDeadPool_1, CaptainDeadPool_2,
              GuardianAngelOnReviveBuff, Control_2, Control_3, Control_4, Control_5, Doppel_Debuff1, Doppel_Debuff2, Doppel_Debuff3,
              Doppel_Debuff4, Doppel_Debuff5, Prison_3, Prison_4, Prison_5, PrisonCurse, Perfectionist_DeBuff, MarauderBuff, DoggyBuff,
              DoggyPlayBuff, SacrificeBuff, AlchBuff_1, AlchBuff_2, SawedOff_OnReload_Buff, RamboAttackSpeedBonusBuff, Tar21DeBuff,
              Mag_Buff;
};
