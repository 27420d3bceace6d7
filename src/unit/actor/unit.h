// Unit: everybody who acts. Player, companions, enemies, bosses, summons, and the figures and boxes that only look like it.
// Its fields stand with their subjects in the headers below; here stands what it does, by the source file that holds it.
#pragma once
#include "buffs/unit_buffs.h"
#include "combat/combat_enums.h"
#include "combat/death/unit_death.h"
#include "combat/unit_timers.h"
#include "perks/unit_perks.h"
#include "unit/actor/unit_abilities.h"
#include "unit/actor/unit_animation.h"
#include "unit/actor/unit_enums.h"
#include "unit/actor/unit_identity.h"
#include "unit/actor/unit_interaction.h"
#include "unit/actor/unit_life.h"
#include "unit/actor/unit_links.h"
#include "unit/actor/unit_looks.h"
#include "unit/actor/unit_motion.h"
#include "unit/actor/unit_sounds.h"
#include "unit/actor/unit_speech.h"
#include "unit/actor/unit_traits.h"
#include "unit/stats/unit_bonuses.h"
#include "unit/stats/unit_gear.h"
#include "unit/stats/unit_stats.h"

struct AreaDamage;
struct SlamSeries;
struct SlamStrike;
enum class EquipedSlot;
enum class Melee_Special_Type;
enum class WeaponType;

class Unit : public UnitTimers,   // with what the AI, the attack, conditions, cooldowns and passives remember
             public UnitAbilities,
             public UnitAnimation,
             public UnitBonuses,
             public UnitBuffs,
             public UnitDeath,
             public UnitGear,
             public UnitIdentity,
             public UnitInteraction,
             public UnitLife,
             public UnitLinks,
             public UnitLooks,
             public UnitMotion,
             public UnitPerks,
             public UnitSounds,
             public UnitSpeech,
             public UnitStats,
             public UnitTraits {
public:
    // ---- unit/actor, unit/ai, unit/abilities ----

    // state.cpp: what it is doing, and what may interrupt that
    void ChangeState(UnitState TargetState, bool Forced);
    void Stop();
    void AE_ForceIdle();                 // ends an action, or goes on attacking
    void RandomizeDanceInt();
    void RandomizeCheerInt();
    Routine OnRunNoiseCooldownf();
    void Start_OnRunNoise_Cooldown();

    // endless_fire.cpp: miniguns, flames and beams, which run on between the shots
    void ShutDownMiniGunSound();
    Routine MiniGunSoundCheckLoop();

    // motion.cpp: walking, turning, rolling, standing on the ground
    void onFixedStep() override;
    void MoveLeft();
    void MoveRight();
    void LookAt(const std::string& Direction);   // "RIGHT" or "LEFT"
    void LookAtThisUnit(Ref<Unit> ThisUnit);
    void UP_Movement();
    void ApplySpeed();
    void ResetRot();
    void Tumble();
    void TumbleAvailableCheck();
    void Start_Loop_TumbleCooldown();
    Routine Loop_TumbleCooldown();
    void StartGroundedCheckLoop();
    Routine GroundedCheckLoop();
    void Start_TD_PlayerMovementLoop();  // the player walks on while time is slowed
    Routine TD_PlayerMovementLoop();
    void Stop_TDP();
    void Start_KeepGoingFlagWaitf_Right();
    void Start_KeepGoingFlagWaitf_Left();
    Routine KeepGoingFlagWaitf_Right();
    Routine KeepGoingFlagWaitf_Left();
    Routine StartTWF_CooldowndTimer();
    void AE_TumbleDone();
    void AE_Tumble_Push();
    void AE_Tumble_Push_BUT_NOPUSH();
    void AE_SelfMovePush();
    void AE_Push_Self_ToLookingDirection();
    void AE_LookAtCurrentTarget();

    // combat_state.cpp: entering, staying in and leaving a fight
    void onActivate() override;
    void onDeactivate() override;
    void Goto_Combat_State();
    Routine CombatTimerf();
    void Try_Combat_Hunger_Thirst();
    void Add_Combat_Fatigue();
    void ResetCoroutine();
    void DE_Ghostfy();
    void MakeThisUnit_isGhost_True();
    void MakeThisUnitFlagDead();
    void MakeItDead();
    void MakeThisUnitHyperSave();
    void ClearALLFX();
    void ClearALLProj();
    // named by events of the data, without an effect
    void Try_Destroy() {}
    void DoNothing() {}
    void Attach(Ref<Object> /*Target_Transform*/) {}
    void Dettach() {}
    void HeadCheck() {}

    // looks.cpp: colours, materials, draw order, eyes
    void SetALL_SR();
    void ResetColor();
    void ChangeColor(Color ThisColor);
    void ALLWhite();
    void Ghostly();
    void Ghostly_Completely();
    void InvisibleRightNow();
    void TurnOffALLSR();
    void ChangeMAT(Look ThisMAT);
    void SetDefaultMaterial(Look ThisMat);
    void ResetMaterial();
    void Set_SortOrder(int N);
    void SetRandomVisualVariant();
    void SetHydraRandomColor();
    void TryBlink();
    void Start_EyeBlinkTimer();
    Routine EyeBlinkTimerf();
    void AE_EyeBlinkDone();
    Routine DummyBlinkLoop();

    // body_events.cpp: digging in and out, and the head that a nemesis loses
    void AE_BurrowFX();
    void AE_UnBurrowFX();
    void AE_BACKKKK();
    void AE_SR_ToBG();
    void AE_CutoffHead();
    Routine Experimental_CutoffHead(Ref<Unit> FromUnit);

    // clip_events.cpp: called by the moments of an animation
    void AE_BirthDone();
    void AE_MoveToTargetPosition();
    void AE_DanceDone();
    void AE_CheerDone();
    void AE_SetRandom_IdleVarInt();
    void AE_SetRandom_RunVarInt();
    void AE_FootSound();
    void AE_FootSound2();
    void AE_AttackNoise();
    void AE_StaggerNoise();
    void AE_PlayTumbleSound();
    void AE_PlayWolfHawlSound();
    void AE_Zovade_Weeeeing();
    void AE_Zovade_FootBoom();
    void AE_TumbleFX();
    void AE_Enable_BruteChargeFX();
    void AE_Disable_BruteChargetFX();
    void DoCustomAnimation(int AnimInt);
    void StopCustomAnimation();
    void SetFootSound(const std::vector<Sound>& Audios);
    void GetEnviromentalFootSound();

    // speech.cpp: the conversation it offers and the lines it says
    void ChangeSomethingToSay(Ref<Conversation> ThisConv);
    void Remove_SomethingToSay();
    void AE_IdleChat();
    void AddIdleChat(Ref<StringData> ThisOne);
    void Say_This(Ref<StringData> ThisSD);
    void OnEnterCombatChat();
    void Say_CombatChat();
    void Try_OnDeathChat();
    void Say_OnDeathChat();
    void Start_WaitAndEnableOnDeathChat();
    Routine WaitAndEnableOnDeathChat();
    Routine WaitAndUnBlockChatStack(float Time);

    // interaction.cpp: the player's buttons for what is in reach
    void Interaction_Check();
    void Conv_Available_Check();

    // ai_loop.cpp: choosing targets, distance and deeds, twice a second
    void Start_AI();
    void Stop_AI();
    void Reboot_AI();
    Routine AI_Loop();
    void Do_TacticalRetreat();

    // ai_orders.cpp: carrying out, following
    void AI_Order_Idle();
    void AI_Order_AttackTarget(Ref<Unit> Target);
    void AI_Order_MoveToDestination(Vec2 Destination);
    void AI_Order_GoToMaster();
    void AI_Order_Loop();
    Routine AI_MachineGunMoreAttack();
    void ShutDownMoreAttack();
    Routine AILaserChargeCooldownf();
    void Start_AILaserChargeCooldown();
    void MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene);
    void MakeThisUnitStopFollowPlayer();
    void CompanionMoveToPlayer();
    void MoveUnitToThisTransform(Ref<Object> ThisOne);
    void AttackPlayer();
    void AttackThisUnit(Ref<Unit> Target);
    void IgnorePlayerf();

    // sides.cpp: whom it belongs to and fights
    void SwitchTeam(int NewTeam);
    void ReconfigureTeam();
    void Register_As_Minion(Ref<Unit> TargetUnit);
    void MakeThisUnitForgotten();

    // ai_timers.cpp: looking for enemies, and how long the AI waits between two ideas
    void Start_EnemySearchLoop();
    Routine EnemySearchLoop();
    void Start_WaitAndDetectEnemy(Ref<Unit> ThisOne);
    Routine WaitAndDetectEnemyf(Ref<Unit> ThisOne);
    Routine ReinforcementWaitAndAttackf(std::vector<Ref<Unit>> Unitz);
    Routine WaitAndAllowReinforce();
    Routine AI_Get_Close_Timer();
    Routine TacticalRetreatf();
    Routine TacticalRetreatf_CheckingCooldownf();
    Routine AI_SwapCooldown();
    Routine AI_AutoEquipCooldown();
    Routine No_New_Target_Timer();
    void Start_StalkPlayer_Timer();
    Routine StalkPlayer_Timer();
    void Start_HealerStrongEnemySearch_Timer();
    Routine HealerStrongEnemySearch_Timer();
    void Start_AI_Kukri_ThrowCheck_CoolDown();
    Routine AI_Kukri_ThrowCheck_CoolDownf();
    Routine WaitAndAIKineCooldown();
    Routine WaitAndAIControlCooldown();
    Routine WaitAndAIPrisonCooldown();
    Routine WaitAndAIThunderCooldown();
    Routine WaitAndAIShieldCooldown();
    Routine WaitAndAIVirusCooldown();

    // abilities.cpp: charges, cooldowns and what every use has in common
    void Start_Loop_AbilityCooldown();
    Routine Loop_AbilityCooldown();
    void KineAvailableCheck();
    void ThunderStruckAVCheck();
    void Shield_AV_Check();
    void Control_AV_Check();
    void Doppel_AV_Check();
    void Prison_AV_Check();
    void TimeDilation_AV_Check();
    void Virus_AV_Check();
    void Charge_AV_Check();
    void RestoreKineStack(int N);
    void RestoreThunderStruckStack(int N);
    void RestoreShieldStack(int N);
    void RestoreTumbleStack(int N);
    void RestoreFullTumbleStack();
    void ReduceCurrentAbilityCooldown(float Ratio);
    void ResetCurrentAbilityCooldown();
    void OnAbilityUse(float Origin_Cooldown_For_AbilityPotion);
    void AbilitySwordFXCheck();
    void AddAbilityPoint();
    Routine WaitAndDisableAPGainFX();
    void AI_Setup_AbilityPerk();
    void RemoveAbilityPerks();
    float GiveMeBasicPSDMG();
    float GiveMeBasicKINEDMG();
    float GiveMeBasicThunderstruckDMG();
    float GiveMeAbilityShieldAmount();

    // shift_and_telekinesis.cpp. A use with ApplyCooldown false is free.
    void PhaseShift(bool ApplyCooldown);
    Routine Shiftf();
    void OnTumbleEffect();
    void AE_FX_Charged();
    void Kine(bool ApplyCooldown);
    Routine KineCooldownf();
    Routine WaitAndDoubleThrow();
    Routine WaitAndKine();
    void ReleaseKineObject();

    // thunder_prison_virus.cpp
    void Thunderstruck(bool ApplyCooldown);
    Routine WaitAndThunderStruck(Vec2 StruckPosition);
    Routine QueenExtraThunderStruck(Ref<Unit> Target);
    void StartThunderOnHitCooldown();
    Routine ThunderOnHitTimer();
    Routine ThunderStruck_Internal_Cooldownf();
    void Prison(bool ApplyCooldown);
    Routine Prison_Internal_Cooldownf();
    void Virus(bool ApplyCooldown);
    Routine Virus_Internal_Cooldownf();

    // control_and_copies.cpp: turning enemies, doubles, the raised dead, tentacles
    void Control_Ability(bool ApplyCooldown);
    Routine ControlCooldownf();
    void Doppelganger(bool ApplyCooldown);
    Routine Doppelgangerf(bool ApplyCooldown);
    Routine DoppelInternalCooldownf();
    void DoppelSetRandomAbility();
    Routine WaitAndChangeColor(Ref<Unit> NewUnit);
    Routine WaitAndChangeColor2(Ref<Unit> NewUnit, Color ThisColor);
    void Necro(Ref<Unit> Master);        // on the one who was just killed
    Routine Necrof(Ref<Unit> Master);
    Routine NecroCooldownf();
    void Start_Necro_Cooldown();
    void SummonTyranusTentacle();
    Routine TyranusTentacleCooldownf();
    void Start_LordExtraSummonLifeTimer();

    // shield_and_time.cpp
    void Shield_Ability(bool ApplyCooldown);
    Routine Shield_Internal_Cooldownf();
    void Cleanse();
    void TimeDilation(bool ApplyCooldown);
    Routine TimeDilation_Internal_Cooldownf();

    // ---- unit/stats ----

    // stat_rebuild.cpp: every stat anew, from all its sources
    void UpdateStat();
    void ResetPerkStatus();
    void AddPerkStats();
    void ResetPerk();
    void GN_Check();
    void KamiCheck();
    void PerfectionistCheck();

    // stat_updates.cpp: the few stats that change in the middle of a fight
    void UpdateHealingRatioOnly();
    void UpdateArmorStatOnly();
    void UpdateAttackSpeedOnly();
    void UpdateDMGRatioOnly();
    void UpdateMovementSpeedOnly();

    // attributes.cpp: what points in an attribute are worth
    float GiveMe_AttributeValue_Strength_PhysicalDMG();
    float GiveMe_AttributeValue_Strength_CritDMG();
    float GiveMe_AttributeValue_Dexterity_AllSpeed();
    float GiveMe_AttributeValue_Dexterity_CritChance();
    float GiveMe_AttributeValue_Constitution_HPRatio();
    float GiveMe_AttributeValue_Constitution_DMGReduction();
    float GiveMe_AttributeValue_Inteligence_AbilityDMG();
    float GiveMe_AttributeValue_Inteligence_ElementalDMG();
    float GiveMe_AttributeValue_Wisdom_ItemQuality();
    float GiveMe_AttributeValue_Wisdom_IGNORE();
    float GiveMe_AttributeValue_Wisdom_CDR();
    float GiveMe_AttributeValue_Charisma_CompanionDMG();
    float GiveMe_AttributeValue_Charisma_CompanionDMGTakenReduction();
    float GiveMe_AttributeValue_Charisma_ItemRarity();
    float GiveMe_AttributeValue_Charisma_ItemSale();

    // growing.cpp: enemies and companions keep up with the player
    void ScaleWithPlayer();
    void CompanionMatchLevel();

    // gear_bonus.cpp
    void AddGearBonus();
    float GiveMeGearArmorValue();

    // equipment.cpp: slots, the weapon in hand, its ammunition
    void EquipGear();
    void EquipGear_By_Index(int ItemIndex, EquipedSlot TargetSlot);
    void Force_Unarmed();
    void Swap_Weapon();
    void Swap_Check();
    bool AI_Swap_Check();
    void FindAmmo();
    void AutoEquip_ThrowWeapon();
    void RemoveOnGearBuffs();

    // bag.cpp
    void AddItem(Shared<Item> ThisItem);   // keeps a copy
    void RemoveItem(Shared<Item> ThisItem);
    void RemoveItem_Type(Ref<ItemData> ThisItemData);
    void Remove_0_Stack_Item_From_Inventory();
    void RemoveALLItems();
    bool Check_Inv_Over();

    // auto_equip.cpp: what computer-controlled units put on
    void AI_AutoEquipGears();
    void AI_AutoEquipWeapon(bool Randomize);
    void AI_AutoEquipHelmat();
    void AI_AutoEquipOutfit();
    void AI_AutoEquipTrinket();
    void AI_AutoEquipThrowingWeapon_V2();

    // first_gear.cpp: what the game hands to a unit that it doesn't know yet
    void Experimental_NPC_Request_Gear();
    void Try_Enchant();
    void Experimental_SetRandomDura();

    // durability.cpp
    void ReduceDurability(float Amount, Shared<Item> TargetItem);
    void DurablityCheck();
    void RestoreGearDurability(Shared<Item> ThisGear, float Amount);
    void CheckDurabilityBuff();
    void StartLoop_CheckDurabilityBuff();

    // quick_item.cpp: the item behind one button, eating by itself, items that cool down
    void Use_Fav();
    void Auto_Fav();
    void FavButtonCheck();
    void UpdateFav();
    void AutoConsume();
    void Start_AC_Cooldown();
    void StartItemTimer();
    void SyncCoolDownList();

    // needs.cpp: hunger, thirst, water, full health
    void StartHTLoop();
    Routine Hunger_Thrist_Loop();
    void IncreaseHunger(float Amount);
    void ReduceHunger(float Amount);
    void IncreaseThirst(float Amount);
    void ReduceThirst(float Amount);
    void GainWater(float Amount, bool Display);
    void ReduceWater(float Amount, bool Display);
    void RestoreFullHP();
    void RestoreShield();
    void RestoreShieldArmor();
    void Gain_Reputation(float /*Amount*/) {}   // conversations call these; reputation was never kept
    void Lose_Reputation(float /*Amount*/) {}

    // friend_bar.cpp: the small health bar over friends
    void UpdateAllyHPBar();
    void AllyHPBarCheck();

    // unit_saving.cpp: into the record and out of it
    void SaveData();
    void Save_Inventory();
    void SaveBluePrints();
    void Save_Hair();
    void Save_Perks();
    void Save_Pos();
    void Save_SomethingToSay();
    void LoadData();
    void Load_Inventory();
    void LoadBluePrints();
    void Load_Hair();
    void Load_Perks();
    void Load_SkinColor();
    void Load_Eye();
    void Load_SomethingToSay();
    void Load_Pos();

    // appearance.cpp: hair, skin, eyes, body, name and starting perks
    void CustomDesign_SetHair();
    void CustomDesign_SetHairColor();
    void CustomDesign_SetSkinColor();
    void ChangeHairColor_Via_Color(Color ThisColor);
    void ChangeHairColor_Via_ID(int ID);
    void Load_HairColor();
    void ChangeSkinTone_Via_Color(Color ColorToUse2);
    void ChangeSkinTone_Via_ID(int ID);
    void ChangeSkinTone(float N);        // grey
    void SetEye();
    void SetSexBody();
    void RandomizeSex();
    void RandomizeSkinTone();
    void RandomizeHairStyle();
    void RandomizeHairColor();
    void RandomizeEye();
    void ChangeName(Ref<StringData> NewName);
    void FindMyInitialPerks();
    void Remove_ALL_Initial_Perks();
    void Randomize_Initial_Perk();
    void ApplyInitialPerks();

    // ---- buffs ----

    // adding_buffs.cpp
    void AddBuff(Ref<Buff> ThisBuff, Ref<Unit> FromUnit);

    // buff_timers.cpp
    void AddBuffStats();
    Routine BuffTimer();
    Routine BuffTimer_Approximity();

    // removing_buffs.cpp
    void RemoveBuff(Shared<Buff_Use> ThisBuffUse);
    void RemoveBuff_Type(Ref<Buff> ThisBuffType);
    void RemoveCompanionBuffs();
    void RemoveAllBuffs();

    // conditions.cpp: running buffs turned into condition flags. FromUnit: who gave the buff that caused the check.
    void BuffEffectCheck(Ref<Unit> FromUnit = nullptr);

    // restrictions.cpp: limits on effects that have a rule of their own; the plain ones stand in combat/unit_timers.h
    void Start_Mark_Restriction();
    Routine Mark_Restriction_Timer();
    void StopMRT();
    void Start_GN_CooldownTimer();
    Routine GN_CooldownTimer();
    void Start_OnHitCooldownStuff(float Wait, const std::string& ThisBuffID);
    Routine OnHitCooldownStuff(float Wait, std::string ThisBuffID);

    // periodic_loops.cpp: regeneration, auras, and what burns, freezes or haunts those around it
    void StartRegen();
    Routine HPGen_Loop();
    void StartAuraBuffzLoop();
    Routine AuraBuffLoop();
    void StartAlchLoop();
    Routine AlchLoop();
    void Start_Immolation_Loop();
    Routine Immolation_Loop();
    void Start_FrostFire_Loop();
    Routine FrostFire_Loop();
    void Start_Haunted_Loop();
    Routine Haunted_Loop();
    void Start_Combat_5Sec_Regen();
    Routine Combat_5Sec_Regen();
    float GiveMeReductionRatio(float Ratio);   // the share of damage that a defence lets through

    // cloak.cpp
    void Try_Cloak(float Time);
    void Cloak_Engaged(float Time);
    void Cloak_Disenaged();
    void Start_CloakTimer(float Time);
    Routine CloakTimer(float Time);
    void Start_CaveDwellerCloakTimer();
    Routine CaveDwellerCloakTimerf();
    void SetAuraEffect();

    // ---- combat/launch ----

    // attacking.cpp: the commands
    void Attack();
    void StrongAttack();
    void Throw();
    void StrongAttackCheck();
    Routine WaitAndForceAttack();
    Routine ThrowCooldownf(float Wait);
    void Start_SA_Cooldown(float CD);
    Routine SACooldownf(float CD);

    // launch.cpp: the moment in which a weapon fires
    void AE_Launch();
    Routine Attack_suspended(float Time);

    // launch_passives.cpp: what waits for that moment
    Routine WaitAndResetDrag(float Wait);
    Routine Auto_Crit_Cooldown(bool Crit);
    void Start_TimeDialationUsedByChaos();
    Routine TimeDialationUsedByChaosf();
    void BuildUpStatik(float Amount);
    void StatikCheck();
    void ResetStatik();

    // charged_weapons.cpp: lasers that charge, and beams
    void LaserWeapon_Charge();
    Routine LaserWeaponChargef();
    void LaserWeapon_Release();
    void LaserFunction();
    Routine LaserLoop();
    void AE_SummonLaserChageFX();
    void AE_Laser();

    // ammunition.cpp: magazines, reserve, reloading
    void Reload();
    void ShutDown_Reload();
    void AE_ReloadStart();
    void AE_ReloadDone();
    void AE_AI_NoAmmo();
    void BulletDroped();
    void AmmoCheck();
    void Fill_Current_WeaponAmmo();
    Routine WaitAndBD();

    // sniping.cpp
    void Snipe();
    void Deal_Snipe_Damage(Ref<Unit> Target);
    Routine WaitAndDealSnipeDamageAgain(Ref<Unit> Target, int HowManyTime, bool Crit);
    void StartSnipeTimer();
    Routine SnipeTimer();

    // slam.cpp
    void Slam(const SlamStrike& Strike);
    void Slam_Interval(const SlamStrike& Strike, const SlamSeries& Series);
    Routine Slamf(SlamStrike Strike, SlamSeries Series);

    // combat_clip_events.cpp
    void AE_AddRewindStack();
    void AE_Launch_Empty();
    void AE_PlaySwingSound();
    void AE_PlayBoltSound();
    Routine WaitAndBoltSound();
    void AE_PUKE();
    void AE_RoachmanSelfHeal();
    void AE_RoachmanAddSheild();
    void AE_ServantEffect();

    // ---- combat/hits ----

    // outgoing_damage.cpp
    float Give_Me_FromDMG(float DMG, DamageSort DS, bool isCrit, DamageType DT, WeaponType WT, Ref<ItemData> Weapon);
    float Give_Me_PEN(DamageType DT);
    float GiveMe_ALL_BONUS_DMG_BOOST_Percentage();   // a whole number
    void Generate_Rage(float Amount);

    // damage_taken.cpp: one hit, from being struck to dying of it. Its steps: damage_taken_private.h. A blow of so much damage: its type and
    // sort, who struck, where it landed and where it came from, whether it was critical; then penetration, the bonus from behind (shares),
    // the kind of melee weapon, and the weapon itself, if there was one.
    void TakeDamage(float damage, DamageType DT, DamageSort DS, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 FromPosition, bool isCrit,
                    float From_Pen, float From_BS, Melee_Special_Type MST, Ref<ItemData> WeaponData);
    void OnTakeDamageEgg();
    void Start_ScurvyFear_IsInCooldown();
    Routine Start_ScurvyFear_IsInCooldownf();
    void Start_CowardFear_IsInCooldown();
    Routine Start_CowardFear_IsInCooldownf();

    // damage_suffered.cpp: what being hurt sets off
    void WaitAndRGTumor();
    Routine WaitAndRegenerateTumor();
    Routine WaitAndEnableDefiance();
    void Start_EXP33Timer();
    Routine EXP33Timer();
    void Start_LastStand_Cooldown();
    Routine LastStandCooldownf();

    // crowd_control.cpp: staggering, pushes, flights, the white flash
    void Stagger(Ref<Unit> FromUnit, DamageSort DS);
    Routine AI_StaggerFlag();
    void Dragged(float Force);
    void Launched_Into_Sky(const std::string& Direction, float X_Force, float Y_Force);
    void WaitAndRecovery();
    Routine WaitAndRecoveryf();
    void Flash();
    Routine Flashf();
    Routine Hooked(Ref<Unit> FromUnit, Ref<Projectile> HookProj);

    // healing.cpp
    void TakeHeal(float HealAmount, Ref<Unit> FromUnit);

    // dodging.cpp
    void Try_OnDodgeEffect();

    // area_attacks.cpp
    void DealDamageAround(const AreaDamage& Damage);
    void AE_Scorpion_DealDMGAround();
    void AOE_Heal_LHP_Percentage(float Radius, Vec2 Point, Ref<FX> ImpactFX, float Heal_Percentage, bool IncludeSelf);
    void Detonate_DM();
    Routine DM_EXP();
    void Eggy(Ref<Unit> Egg);
    Routine Start_Egging(Ref<Unit> Egg);

    // zombie_bite.cpp: leaping at somebody and holding on
    void Zombie_Bite(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp);
    Routine Zombie_Bitef(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp);
    void AE_NEWZombieBite();
    void SimulateAttachment(Ref<Unit> Target, Ref<Unit> FromUnit);
    Routine SimulateAttachmentf(Ref<Unit> Target, Ref<Unit> FromUnit);

    // ---- combat/death ----

    // death.cpp
    void DeathCheck(Ref<Unit> FromUnit, Vec2 FromPosition, DamageSort DS, Melee_Special_Type MST);

    // remains.cpp: scrap and loot
    void DropScrapz(int Amount, bool ForceDrop);
    void DropLifeOrb(float Chance, float HealingRatio, int Amount);   // percent
    void OnDeathItemRemoval();
    void LootableCheck();
    Routine WaitAndCheckLootable();
    void AE_DeathDone();

    // fading.cpp: out and in
    void Disintegrate_Gradually(bool Delay_3sec);
    Routine Disintegratef(bool Delay_3sec);
    void Disintergrate_Immediately();
    void Reintergrate_Gradually();
    Routine Reintergrate_Graduallyf();
    void Reintergrate_Immediately();

    // revival.cpp
    void ReviveThisUnit(float HPRatio);
    Routine WaitAndGuardianRevive();
    Routine Essential_ReviveCheck();
    void AE_PlayerDeathCheck();
    void StartRRT();
    Routine WaitAndReplenishReviveCount();
    Routine WaitAndRemove_DeathByHell();

    // life_time.cpp: short lives, explosions, mutation
    void StartLifeTimer();
    Routine LifeTimer();
    void SelfDestruct();
    void Summon_OSD();
    void StartOnDeathExplode(float Wait);
    Routine WaitAndExplode(float Wait);
    void Mutate();
    void TyranusRemoveDeadTentacle();
    void Remove_ALL_OnDeathEvents();
    void SetEssential(bool t);

private:
    // state.cpp: what begins with each state
    void BeginState();
    void BeginIdle();
    void BeginDeath();
    int ChooseRoll();
    bool GoOnAttacking();
    void CloakInTheDark();
    void CloakIfTentacled();

    // attack_poses.cpp: the clip that goes with the weapon
    void BeginAttack();
    void BeginStrongAttack();
    int ChooseRoachAttack();

    // endless_fire.cpp
    void PlayWindUp();
    void FireOn();
    void PlayOnAndOn(Sound sound);
    void LightFlame(Ref<Flame> kind);

    // motion.cpp
    void Walk(const std::string& direction);
    void PushForward(float speed);
    void TurnAround();
    void SpendTumble();
    void StepThroughSlowedTime();

    // clip_events.cpp: heard from where it stands
    void PlaySound(Sound sound, float volume = 1) const;
    void PlayOneOf(const std::vector<Sound>& sounds, float volume = 1) const;
};
