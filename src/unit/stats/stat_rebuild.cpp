/*
 * Rebuilds a unit's current stats from its base values and from what gear, perks, buffs,
 * attributes and buildings add. UpdateStat is the way in: it empties the bonuses, gathers them
 * anew, and derives the current values once gathering has asked for no further round. A call that
 * arrives during a rebuild only raises StatRebuildAsked, and the running loop answers it. Deriving
 * adds to the bonuses itself, so it needs freshly gathered ones each time. Loops, animation,
 * health limits and the screen follow when the numbers have settled.
 */
#include "buffs/buff_manager.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "items/crafting/buildings.h"
#include "items/item.h"
#include "items/item_data.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/stat_table_private.h"

#include <algorithm>

namespace {

// Some buffs come and go with the share of health, and change it themselves: after so many rounds it stays as it is.
constexpr int most_rounds = 8;

// Compared with health divided by the maximum of the last derivation: 30 of 100 is below it, 40 of
// 100 is not.
constexpr float kamikaze_health = 0.33f;         // below this share of his health a kamikaze gets his buff
constexpr float supplied_melee_health = 0.4f;    // people of a gear kit who fight hand to hand are tougher
// Lower limits for the share of the cooldown that remains: a share of 0.4 is raised to 0.55, or to
// 0.45 with the potion perk.
constexpr float least_cooldown_share = 0.55f, least_cooldown_share_with_potion = 0.45f;
constexpr float least_critical = 1.1f;
constexpr float stranger_dodge_share = 0.25f;    // everybody but the player and his companions
constexpr float lumberjack_bonus = 0.1f;
constexpr float heavy_shield_holds = 0.4f, light_shield_holds = 0.2f;   // whoever would be thrown into the air
constexpr float fastest_roll = 2;
// more between two rolls, in shares of their cooldown
constexpr float phase_shift_slows = 1, heavy_weapon_slows = 1, rifle_slows = 0.1f;
constexpr float loot_share = 0.25f;              // of all that raises the chance of loot, so much counts
constexpr float cunning_strikes = 0.5f;          // of the chance to dodge, as critical damage

// in the arena
constexpr float arena_reload = 0.5f, arena_ranged_roll = -0.5f, arena_critical_chance = 0.2f, arena_critical = 0.5f,
    arena_dodge = 0.15f;

// Chosen anew by gear, perks and buffs at every rebuild.
constexpr Ref<Buff> UnitPassives::*buffs_of_sources[] = {
    &UnitPassives::CurrentDefenderBuff, &UnitPassives::Current_DregmoorArmorBuff, &UnitPassives::CurrentFrostFireASDeBuff,
    &UnitPassives::Current_EternalBondBuff, &UnitPassives::Current_Harvestor_Buff, &UnitPassives::Current_DGHeavy_Buff,
    &UnitPassives::Current_EngraverBuff, &UnitPassives::Current_HealingWaveBuff, &UnitPassives::Current_GourmetBuff,
    &UnitPassives::Current_EnforcerBuff, &UnitPassives::Current_RamboBuff, &UnitPassives::Current_BloodLustBuff,
};

// The rest is written by perks alone.
constexpr Ref<Buff> UnitPassives::*buffs_of_perks[] = {
    &UnitPassives::CurrentArcherBuff, &UnitPassives::CurrentShielderBuff, &UnitPassives::Current_GB_Buff,
    &UnitPassives::CurrentRootedOneBuff, &UnitPassives::CurrentKiterBuff, &UnitPassives::CurrentDPCBuff,
    &UnitPassives::Current_LifeCycle_Buff, &UnitPassives::CurrentReaperBuff, &UnitPassives::CurrentReactiveArmorBuff,
};
using A = UnitAbilities;
// ResetPerkStatus sets these levels to zero before the perks are applied. A level that is left out
// of the table isn't cleared by that loop and could outlast its perk.
constexpr int A::*ability_levels[] = {
    &A::Current_PS_Level, &A::Current_Doppel_Level, &A::Current_ThunderStruck_Level,
    &A::Current_Prison_Level, &A::Current_KN_Level, &A::Current_C_Level,
};
// The same holds for these switches: each is turned off before the perks are applied, so a new one
// that perks turn on belongs in here.
constexpr bool A::*ability_flags[] = {
    &A::Can_TimeDilation, &A::Can_Virus, &A::Can_Shield, &A::Can_ThunderStruck,
    &A::Can_Prison, &A::Can_PhaseShfit, &A::Can_Kine, &A::Can_Control_Ability,
    &A::Can_Doppel,
    &A::Shield_Lv2_Enabled, &A::Shield_Lv3_Enabled, &A::Shield_Lv4_Enabled, &A::Shield_Lv5_Enabled,
    &A::TimeDilation_Lv2_Enabled, &A::TimeDilation_Lv3_Enabled, &A::TimeDilation_Lv4_Enabled,
    &A::TimeDilation_Lv5_Enabled,
    &A::Virus_Lv2_Enabled, &A::Virus_Lv3_Enabled, &A::Virus_Lv4_Enabled, &A::Virus_Lv5_Enabled,
    &A::PhaseShift_Attack_Enabled, &A::PhaseShift_OnHitStun_Enabled,
    &A::PhaseShift_OnKillRestoreTumbleStack_Enabled, &A::PhaseShift_Explosion_Enabled,
    &A::Kine_Shield_Enabled, &A::Kine_BreakArmor_Enabled, &A::Kine_Elemental_Enabled,
    &A::Kine_Double_Enabled,
    &A::Control_Ravenous_Enabled, &A::Control_Mark_Enabled, &A::Control_Heal_Enabled,
    &A::Control_Ultimate_Enabled,
    &A::DoppelCritEnabled, &A::DoppelMasterKillBonusEnabled, &A::DoppelUnstopableEnabled,
    &A::DoppelInfiniteEnabled,
    &A::ThunderStruck_Ultimate_Enabled, &A::ThunderStruck_Crit_Enabled, &A::ThunderStruck_OnHit_Enabled,
    &A::ThunderStruck_SlowField_Enabled,
    &A::Twin_Prison_Enabled, &A::Explosive_Prison_Enabled, &A::PrisonVamp_Enabled,
    &A::Ultimate_Prison_Enabled,
};
// Cleared with the perks. KamiCheck and PerfectionistCheck read their flags only after the perks
// have been applied again.
constexpr bool UnitIdentity::*trades[] = {
    &UnitIdentity::isReaper, &UnitIdentity::isCreator, &UnitIdentity::isMerchant, &UnitIdentity::isBandit, &UnitIdentity::isTinker,
    &UnitIdentity::isTheif, &UnitIdentity::isDiplomat, &UnitIdentity::isMedic, &UnitIdentity::isHacker, &UnitIdentity::isMarauder,
    &UnitIdentity::isEngineer, &UnitIdentity::isMercenary, &UnitIdentity::isCombackKing, &UnitIdentity::isGenius,
    &UnitIdentity::isCollector, &UnitIdentity::isKamikaze, &UnitIdentity::isPerfectionist, &UnitIdentity::isGunNut,
    &UnitIdentity::isCannibal,
};

// Attributes count as bonuses, so that whoever looks at a bonus sees everything but the base.
struct AttributeRule {
    float UnitBonuses::*bonus;
    // A method of the unit, called anew at each derivation, so the value follows the attributes as
    // they are then.
    float (Unit::*value)();
    // Set to -1 where less is better: a cooldown reduction of 0.1 lowers
    // Bonus_AbilityCooldown_Ratio by 0.1.
    float sign = 1;
};
// Dexterity's speed appears here for reloading alone. UpdateAttackSpeedOnly and
// UpdateMovementSpeedOnly add the same value themselves, so rows for those two would count it
// twice.
constexpr AttributeRule attribute_rules[] = {
    {&UnitBonuses::Bonus_Melee_Damage_Multiplier, &Unit::GiveMe_AttributeValue_Strength_PhysicalDMG},
    {&UnitBonuses::Bonus_CritMultiplier, &Unit::GiveMe_AttributeValue_Strength_CritDMG},
    {&UnitBonuses::Bonus_ReloadRatio, &Unit::GiveMe_AttributeValue_Dexterity_AllSpeed},
    {&UnitBonuses::Bonus_CritChance, &Unit::GiveMe_AttributeValue_Dexterity_CritChance},
    {&UnitBonuses::Bonus_HP_Ratio, &Unit::GiveMe_AttributeValue_Constitution_HPRatio},
    {&UnitBonuses::Bonus_DMGTaken_Ratio, &Unit::GiveMe_AttributeValue_Constitution_DMGReduction, -1},
    {&UnitBonuses::Bonus_Ability_Damage_Multiplier, &Unit::GiveMe_AttributeValue_Inteligence_AbilityDMG},
    {&UnitBonuses::Bonus_Elemental_DMG_Ratio, &Unit::GiveMe_AttributeValue_Inteligence_ElementalDMG},
    {&UnitBonuses::Bonus_CraftingRatio, &Unit::GiveMe_AttributeValue_Wisdom_ItemQuality},
    {&UnitBonuses::Bonus_Def_Ignorance_Ratio, &Unit::GiveMe_AttributeValue_Wisdom_IGNORE},
    {&UnitBonuses::Bonus_AbilityCooldown_Ratio, &Unit::GiveMe_AttributeValue_Wisdom_CDR, -1},
    {&UnitBonuses::Bonus_CompanionBonusDMG_Ratio, &Unit::GiveMe_AttributeValue_Charisma_CompanionDMG},
    {&UnitBonuses::Bonus_CompanionDMGTakenReduction_Ratio, &Unit::GiveMe_AttributeValue_Charisma_CompanionDMGTakenReduction},
    {&UnitBonuses::Bonus_Rarity, &Unit::GiveMe_AttributeValue_Charisma_ItemRarity},
};

// The order matters: ResetPerkStatus would wipe out what AddPerkStats writes, and KamiCheck needs
// the flags that are set before it.
void gatherBonuses(Unit& unit) {
    // Only the bonus part of the unit is emptied. The current stats keep their last values until
    // deriveStats, and KamiCheck relies on that for the maximum of health.
    static_cast<UnitBonuses&>(unit) = {};
    for (auto buff : buffs_of_sources) unit.*buff = nullptr;
    unit.AddGearBonus();
    unit.ResetPerkStatus();
    unit.AddPerkStats();
    unit.GN_Check();
    unit.ScaleWithPlayer();
    unit.AddBuffStats();
    unit.KamiCheck();
}

// What the player's own buildings give him, for each of their levels.
struct BuildingBonus {
    // Points to the member that holds the building, so the row can be looked up in whatever
    // manager exists at that moment.
    Ref<Building> BuildingManager::*building;
    float Unit::*bonus;
    float eachLevel;
};
// The gain grows evenly with the level: a farm of level 3 gives 0.03.
constexpr BuildingBonus building_bonuses[] = {
    {&BuildingManager::WaterPump, &Unit::WaterPump_SpeedBonus, 0.02f},
    {&BuildingManager::Farm, &Unit::Farm_CombatBonus, 0.01f},
    {&BuildingManager::CookingPot, &Unit::CookingPot_EDBonus, 0.02f},
    {&BuildingManager::Barrack, &Unit::Barrack_CompanionBonus, 0.04f},
    {&BuildingManager::ReconBase, &Unit::ReconBase_DropBonus, 0.1f},
};

void addBuildings(Unit& unit) {
    for (const BuildingBonus& row : building_bonuses) {
        // Set to zero before the checks, so a building that is gone leaves nothing behind and
        // units other than the player keep zero.
        unit.*row.bonus = 0;
        if (!unit.isPlayer || !BuildingManager::instance) continue;
        const Ref<Building> building = (*BuildingManager::instance).*row.building;
        if (building && building->MyBuildingData) unit.*row.bonus = row.eachLevel * static_cast<float>(building->MyBuildingData->Level);
    }
}

void addAttributesAndStanding(Unit& unit, const ItemData* weapon) {
    const bool supplied = unit.MyGRT != GearRequestType::None;
    // The unit's own basic attack doesn't count as a weapon here, even if it is melee.
    if (supplied && weapon && weapon->Melee && unit.Basic_Attack_Item != weapon) unit.Bonus_HP_Ratio += supplied_melee_health;
    // This adds to the bonuses, so it must run before the table is summed up, and only once for
    // each gathering.
    for (const AttributeRule& rule : attribute_rules) unit.*rule.bonus += rule.sign * (unit.*rule.value)();
    // Takes the player's value as his own last rebuild left it.
    if (unit.isCompanion) unit.Bonus_DMGTaken_Ratio -= thePlayer()->Current_CompanionDMGTakenReduction_Ratio;
}

// Larger reductions are cut to this, which holds the loop below to about 400 steps.
constexpr float no_cooldown_left = 20;

// Each further twentieth that is taken off the cooldown of rolling takes off less.
float rollingShare(float base, float bonus) {
    // Only reductions are softened; a bonus that slows is added in full.
    if (bonus >= 0) return std::max(0.f, base + bonus);
    float reduction = std::min(-bonus, no_cooldown_left);
    // With base 1 and bonus -0.12, two full steps give 0.95 * 0.95 = 0.9025, and the remaining
    // 0.02 makes it about 0.884 instead of 0.88. From the tenth step on, a step takes off half as
    // much.
    for (int step = 1; reduction > 0.05f; ++step) {
        reduction -= 0.05f;
        base *= step < 10 ? 0.95f : 0.975f;
    }
    return std::max(0.f, base * (1 - reduction));
}

void deriveHealthAndShield(Unit& unit) {
    const GameData& game = soFar();
    // Must come before the multiplication, since the maximum is computed from the finished ratio.
    if (unit.isPlayer) unit.Current_HP_Ratio += game.TH_HP_Stolen;
    // A negative ratio would turn the maximum negative; a hundredth is kept instead.
    if (unit.Current_HP_Ratio < 0) unit.Current_HP_Ratio = 0.01f;
    unit.Current_Max_HP *= unit.Current_HP_Ratio;
    if (unit.Current_Max_HP < 0) unit.Current_Max_HP = 1;
    if (game.Player_Is_Lumberjack) unit.Current_ShieldR_Ratio += lumberjack_bonus;
    unit.Current_Max_Shield = std::max(0.f, unit.Current_Max_Shield * unit.Current_Shield_Ratio);
    // Compares health with the maximum, so it has to wait until the new one is known.
    unit.PerfectionistCheck();
}

void deriveProtection(Unit& unit) {
    const GameData& game = soFar();
    // Less damage taken is better, hence the minus. The farm's bonus is zero for everybody but the
    // player.
    unit.Current_DMGTaken_Ratio -= unit.Farm_CombatBonus;
    if (unit.isPlayer && game.Player_Is_Lumberjack) unit.Current_DMGTaken_Ratio -= lumberjack_bonus;
    // Shields of a type other than heavy all count as light.
    if (unit.Shield) unit.Current_Airborn_Chance -= unit.Shield->MyItemData->My_Armor_Typle == ArmorType::Heavy_Armor ? heavy_shield_holds : light_shield_holds;
    if (!unit.isPlayer && !unit.isCompanion) unit.Current_DodgeChance *= stranger_dodge_share;
    // Added after the cut for strangers, so it counts in full: a chance of 0.4 becomes 0.1 and
    // then 0.25.
    if (unit.Gladiating) unit.Current_DodgeChance += arena_dodge;
}

void deriveReloadingAndRolling(Unit& unit) {
    const UnitData& record = *unit.MyUnitData;
    const Ref<ItemData> weapon = weaponInHand(unit);
    unit.Current_ReloadRatio = std::max(0.f, unit.Current_ReloadRatio + unit.WaterPump_SpeedBonus);
    // Added after the lower limit, so in the arena the ratio is at least 0.5.
    if (unit.Gladiating) unit.Current_ReloadRatio += arena_reload;
    if (!record.Un_Limited_Jump_Speed) unit.Current_Tumble_Speed = std::min(unit.Current_Tumble_Speed, fastest_roll);
    // Starts from base and bonus again, because reductions go through rollingShare and not through
    // a plain sum.
    unit.Current_TumbleCooldown_Ratio = rollingShare(record.Origin_TumbleCooldown_Ratio, unit.Bonus_TumbleCooldown_Ratio);
    if (weapon) {
        // The surcharges add up: a share of 1 becomes 2.1 with a heavy rifle, and 1.6 with the
        // same rifle in the arena.
        if (weapon->isHeavy && !unit.ignoreHeavyPenalty) unit.Current_TumbleCooldown_Ratio += heavy_weapon_slows;
        if (weapon->MyWeaponType == WeaponType::Rifle) unit.Current_TumbleCooldown_Ratio += rifle_slows;
        if (unit.Gladiating && !weapon->Melee) unit.Current_TumbleCooldown_Ratio += arena_ranged_roll;
    }
    if (unit.AI_Can_Use_PhaseShift) unit.Current_TumbleCooldown_Ratio += phase_shift_slows;
    // The arena's deduction can push the share below zero; the limit keeps the cooldown from
    // becoming negative.
    unit.Current_TumbleCooldown = std::max(0.f, unit.Current_TumbleCooldown * unit.Current_TumbleCooldown_Ratio);
}

// Shield, slowed time and virus still use the cooldown share of the rebuild before.
void deriveAbilities(Unit& unit, float lastCooldownShare) {
    // The lower limit is set first, because the cooldowns from control onwards are multiplied by
    // this share.
    unit.Current_AbilityCooldown_Ratio = std::max(
        unit.Current_AbilityCooldown_Ratio, unit.Perk_Status_ZetaPotion_Master ? least_cooldown_share_with_potion : least_cooldown_share);
    unit.Current_ShieldCooldown = std::max(0.f, unit.Current_ShieldCooldown * lastCooldownShare);
    unit.Current_TimeDilationCooldown *= lastCooldownShare;
    unit.Current_VirusCooldown *= lastCooldownShare;
    unit.Current_ControlCooldown = std::max(0.f, unit.Current_ControlCooldown * unit.Current_AbilityCooldown_Ratio);
    unit.Current_KineCooldown *= unit.Current_AbilityCooldown_Ratio;
    unit.Current_DoppelCooldown *= unit.Current_AbilityCooldown_Ratio;
    unit.Current_PrisonCooldown *= unit.Current_AbilityCooldown_Ratio;
    unit.Current_ThunderStruckCooldown *= unit.Current_AbilityCooldown_Ratio;
    // At least one charge remains, whatever the bonuses take away.
    if (unit.Current_KineMaxStack <= 0) unit.Current_KineMaxStack = 1;
}

void deriveLuck(Unit& unit) {
    // The building's bonus is reduced along with the rest: (0.2 + 0.2) * 0.25 = 0.1.
    unit.Current_ItemDropChance = (unit.Current_ItemDropChance + unit.ReconBase_DropBonus) * loot_share;
    // Added before the limit, so it can make up for a negative chance: -0.3 ends at 0, not at 0.2.
    if (unit.Gladiating) unit.Current_CritChance += arena_critical_chance;
    unit.Current_CritChance = std::max(0.f, unit.Current_CritChance);
    unit.Current_CritMultiplier = std::max(least_critical, unit.Current_CritMultiplier);
    // Here the limit comes first, so in the arena the multiplier is at least 1.6.
    if (unit.Gladiating) unit.Current_CritMultiplier += arena_critical;
    // Needs the finished chance to dodge, so deriveProtection must have run. A chance of 0.2 adds
    // 0.1.
    if (unit.Perk_Status_Cunning_Master) unit.Current_CritMultiplier += cunning_strikes * unit.Current_DodgeChance;
}

void deriveStats(Unit& unit) {
    // Must be read before the steps below write the new share over it.
    const float lastCooldownShare = unit.Current_AbilityCooldown_Ratio;
    // Comes first, because the steps below and the updates at the end read the building bonuses.
    addBuildings(unit);
    addAttributesAndStanding(unit, weaponInHand(unit).get());
    // Base plus bonus, held within the limits of the row: 100 and 20 give 120, or 110 if that is
    // the most allowed. A row without limits of its own has infinite ones.
    for (const Stat& stat : all_stats)
        unit.*stat.current = std::clamp((*unit.MyUnitData).*stat.base + unit.*stat.bonus, stat.limits.least, stat.limits.most);
    deriveHealthAndShield(unit);
    deriveProtection(unit);
    deriveReloadingAndRolling(unit);
    deriveAbilities(unit, lastCooldownShare);
    deriveLuck(unit);

    // Armour and healing go before damage, because UpdateDMGRatioOnly can turn both of them into
    // damage. Healing in turn reads the cooldown share from deriveAbilities.
    unit.UpdateArmorStatOnly();
    unit.UpdateAttackSpeedOnly();
    unit.UpdateHealingRatioOnly();
    unit.UpdateDMGRatioOnly();
    unit.UpdateMovementSpeedOnly();
}

// Loops that some stats keep going. Each knows by itself whether it already runs.
void startLoops(Unit& unit) {
    unit.Start_Loop_TumbleCooldown();
    unit.Start_Loop_AbilityCooldown();
    // The flag keeps a further rebuild from starting the same loop a second time.
    if (unit.Current_ImmolationRatio > 0 && !unit.Immolation_Loop_Enabled) unit.Start_Immolation_Loop();
    if (unit.Current_FrostFireRatio > 0 && !unit.FrostFire_Loop_Enabled) unit.Start_FrostFire_Loop();
    if (unit.Current_5Sec_Regen > 0 && !unit.Loop_5sec_Rgen_Enabled) unit.Start_Combat_5Sec_Regen();
}

// Health and charges above their maximum are lost, so this never looks at gear that is half put on.
void cutToMaxima(Unit& unit) {
    // Applies only to a ratio below 1: if the maximum falls from 100 to 80, then 95 health become
    // 80. At 1 or more, health is left alone here.
    if (unit.Current_HP_Ratio < 1) unit.MyUnitData->Current_HP = std::min(unit.MyUnitData->Current_HP, unit.Current_Max_HP);
    unit.TumbleAvailableCheck();
    unit.KineAvailableCheck();
    unit.ThunderStruckAVCheck();
}

}  // namespace

void Unit::UpdateStat() {
    // Raised before the test below, so that a call from within a running rebuild leaves its
    // request behind and returns.
    StatRebuildAsked = true;
    if (StatRebuilding) return;
    // Remembered before the first round, so the comparison at the end covers all rounds together.
    const float wholeBefore = Current_Max_HP;
    {
        // Lives only in this block. What follows the block may ask for a complete rebuild of its
        // own.
        FlagUp rebuilding(StatRebuilding);
        for (int round = 0; StatRebuildAsked && round < most_rounds; ++round) {
            StatRebuildAsked = false;
            gatherBonuses(*this);
            // If gathering itself asked for another round, for instance through a buff that came
            // or went, these bonuses are already out of date and deriving is put off. The eighth
            // round derives in any case, so the stats are not left unfinished.
            if (!StatRebuildAsked || round == most_rounds - 1) deriveStats(*this);
        }
    }
    // The wish for a full heal stays noted while gear is being changed, and is met by a later
    // rebuild.
    if (FullHealAfterRebuild && !GearChanging && MyUnitData->Alive) {
        // Lowered before the healing, so that a rebuild started by it doesn't heal again.
        FullHealAfterRebuild = false;
        RestoreFullHP();
    }

    const Ref<ItemData> weapon = weaponInHand(*this);
    // The limit keeps the animation moving: 0.5 with a ratio of -0.4 would give 0.1 and is raised
    // to 0.2.
    if (weapon && MyAnimator) MyAnimator->setNumber("ReloadSpeed", std::max(0.2f, weapon->Reload_Speed + Current_ReloadRatio));
    if (object().isActive()) startLoops(*this);
    // Follows the full heal, so health and charges are measured against the finished maxima.
    if (!GearChanging) cutToMaxima(*this);
    if (isPlayer && UIManager::instance) {
        UIManager::instance->UpdatePlayerTumbleStack();
        UIManager::instance->AbilityButtonCheck();
        if (Current_Max_HP != wholeBefore) UIManager::instance->Update_Players_HP();
    }
    if (CurrentWeapon) MyUnitData->Current_DMG = CurrentWeapon->Actual_Damage;
}

// Clears what perks have written, without touching the list of learned perks; AddPerkStats can
// then apply them to an empty state.
void Unit::ResetPerkStatus() {
    AuraBuffz.clear();
    On_Tumble_Buff = CurrentZPBuff = nullptr;
    for (auto buff : buffs_of_perks) this->*buff = nullptr;
    for (auto level : ability_levels) this->*level = 0;
    for (auto flag : ability_flags) this->*flag = false;
    for (auto trade : trades) this->*trade = false;
    Current_PrisonHeal_Ratio = Current_PrisonCDR_Ratio = 0;
    // Replaces the whole UnitPerks part with its defaults, so members added there need no line
    // here.
    static_cast<UnitPerks&>(*this) = {};
}

void Unit::AddPerkStats() {
    // A copy, so that the loop holds even if applying a perk changes the list.
    const std::vector<Shared<Perk_Use>> learned = Perks_Use;
    // Ability perks count only while activated; the others count as soon as they are learned.
    for (const Shared<Perk_Use>& perk : learned)
        if (!perk->Perk_Data->isAbilityPerk || perk->Ability_Activated) perk->Perk_Data->Apply(perk->Perk_Level, this);
}

// Bonuses that were already summed up stay in the stats until the next UpdateStat.
void Unit::ResetPerk() {
    Perks_Use.clear();
    ResetPerkStatus();
}

void Unit::GN_Check() {
    if (GN_Mark) GN_Mark->setOn(Current_GNRatio > 0 && !GuardianAngelReviveTriggered);
}

// KamiBuffed keeps repeated rebuilds from adding the buff again. The maximum is still that of the
// last derivation, because this runs while bonuses are being gathered.
void Unit::KamiCheck() {
    if (!isKamikaze) return;
    const float health = MyUnitData->Current_HP / Current_Max_HP;
    if (health >= kamikaze_health && KamiBuffed) RemoveBuff_Type(BuffManager::instance->Kami_Buff);
    if (health < kamikaze_health && !KamiBuffed) AddBuff(BuffManager::instance->Kami_Buff, this);
}

// A higher maximum alone can end perfection: 100 of 100 health is whole, but after a rise to 120
// it is only 0.83 and the buff is removed.
void Unit::PerfectionistCheck() {
    if (!isPerfectionist) return;
    const float health = MyUnitData->Current_HP / Current_Max_HP;
    if (health >= 1 && !PerfectionistBuffed) AddBuff(BuffManager::instance->Perfectionist_Buff, this);
    else if (health < 1 && !PerfectionistDeBuffed) RemoveBuff_Type(BuffManager::instance->Perfectionist_Buff);
}
