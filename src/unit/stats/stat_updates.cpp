/*
 * Works out healing, defence, attack speed, damage and walking speed from base values, bonuses,
 * stacks, perks and the weapon in hand. Each method computes its results from the start instead of
 * adding to the old ones, so it can be repeated without piling up. They do depend on one another:
 * damage reads defence and healing, so those must be updated first, as the full rebuild does.
 * Companions also read values of their master or the player as these stand at that moment.
 */
#include "buffs/buff.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Weapons and fear are multiplied in after these limits, so the final speed can leave them: a
// fleeing unit reaches up to 1.45 * 1.33, about 1.93.
constexpr float slowest = 0.125f, fastest = 1.45f;   // units a second, before heavy weapons and fear
constexpr float fleeing_speed = 1.33f, arena_ranged_speed = 1.3f;
constexpr float heavy_weapon_speed = 0.6f, rifle_speed = 0.9f;   // what is left of the walk
constexpr float slowest_attack = 0.33f;
constexpr float least_damage = 0.3f;
constexpr float least_share = 0.01f;
constexpr float mushroom_healing = 0.15f, mushroom_damage = 0.05f;
constexpr float damage_per_virus_stack = 0.0005f;

// What the spread virus of a master gives back: the stacks of his own virus on everybody who still lives.
float virusDamage(const Unit& unit) {
    int stacks = 0;
    for (Ref<Unit> infected : unit.Infected) {
        // Entries may be null or dead; neither gives anything back.
        if (!infected || !infected->MyUnitData->Alive) continue;
        // The same virus from another unit doesn't count, hence the comparison of the source.
        const auto isOwnVirus = [&](const Shared<Buff_Use>& buff) { return buff->BuffData->isVirus && buff->FromUnit == &unit; };
        const auto own = std::ranges::find_if(infected->Buffs, isOwnVirus);
        if (own != infected->Buffs.end()) stacks += (*own)->Current_Buff_Stack;
    }
    // Three living victims with 20 stacks each give 60 * 0.0005 = 0.03.
    return static_cast<float>(stacks) * damage_per_virus_stack;
}

}  // namespace

void Unit::UpdateHealingRatioOnly() {
    // Each wound takes a tenth: a base of 1 with three wounds leaves 0.7.
    float healing = MyUnitData->Origin_Healing_Ratio + Bonus_Healing_Ratio - 0.1f * static_cast<float>(WoundStack);
    // Shorter cooldowns cost healing here: a share of 0.7 takes off 0.15. The share must therefore
    // be derived beforehand.
    if (Perk_Status_ZetaPotion_Master) healing += (Current_AbilityCooldown_Ratio - 1) * 0.5f;
    if (isPlayer && soFar().Player_Is_MushroomMaster) healing += mushroom_healing;
    // A negative ratio would turn healing into harm, so a hundredth is used instead.
    Current_Healing_Ratio = healing < 0 ? least_share : healing;
}

// Only what protects is multiplied; a weakness stays as it is.
void Unit::UpdateArmorStatOnly() {
    // A sum of 10 with ratios of 1.2 and 1.5 becomes 18, while -10 stays -10; multiplying it would
    // deepen the weakness.
    const auto strengthened = [this](float sum, float share) { return sum > 0 ? sum * Current_Def_Ratio * share : sum; };
    const float physical = MyUnitData->Origin_PhysicalDefence + Bonus_PhysicalDefence;
    const float elemental = MyUnitData->Origin_ElementalDefence + Bonus_ElementalDefence + CookingPot_EDBonus;
    Current_PhysicalDefence = strengthened(physical, Current_PhysicalDef_Ratio);
    Current_ElementalDefence = strengthened(elemental, Current_ElementalDef_Ratio);

    if (!isCompanion || !Master_To_Defend || Master_To_Defend->Current_EBRatio2 <= 0) return;
    // Added after the companion's own ratios, so the master's share isn't multiplied by them as
    // well.
    Current_PhysicalDefence += Master_To_Defend->Current_EBRatio2 * Master_To_Defend->Current_PhysicalDefence;
    Current_ElementalDefence += Master_To_Defend->Current_EBRatio2 * Master_To_Defend->Current_ElementalDefence;
}

void Unit::UpdateAttackSpeedOnly() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    // Bare hands count like a ranged weapon and get the smaller gain.
    const float perStack = weapon && weapon->Melee ? 0.05f : 0.025f;
    const float own = Bonus_Bonus_AttackSpeed + GiveMe_AttributeValue_Dexterity_AllSpeed() + MyUnitData->Origin_Bonus_AttackSpeed;
    Current_Bonus_AttackSpeed = WaterPump_SpeedBonus + (own + perStack * static_cast<float>(BerserkerStack));
    // Without a weapon the final speed and the animation keep their last values; only the bonus is
    // new.
    if (!weapon) return;

    Final_Attack_Speed = weapon->Attack_Speed + Current_Bonus_AttackSpeed;
    // Immunity holds the speed at 1 or more, even with a slow weapon: 0.8 with a bonus of -0.2
    // gives 1 instead of 0.6.
    if (Immune_AttackSpeed_Reduction) Final_Attack_Speed = std::max(1.f, Final_Attack_Speed);
    Final_Attack_Speed = std::max(slowest_attack, Final_Attack_Speed);
    if (MyAnimator) MyAnimator->setNumber("AttackSpeed", Final_Attack_Speed);
}

void Unit::UpdateDMGRatioOnly() {
    const GameData& game = soFar();
    Current_DMG_Ratio = MyUnitData->Origin_DMG_Ratio + Bonus_DMG_Ratio + Farm_CombatBonus;
    if (isCompanion && Master_To_Defend) Current_DMG_Ratio += Master_To_Defend->Barrack_CompanionBonus;
    if (isPlayer && game.Player_Is_MushroomMaster) Current_DMG_Ratio += mushroom_damage;
    Current_DMG_Ratio += Current_FighterRatio * static_cast<float>(FighterStack);
    if (isPlayer) Current_DMG_Ratio += game.TH_DMG_Stolen;
    if (isCompanion) Current_DMG_Ratio += thePlayer()->Current_CompanionBonusDMG_Ratio;
    if (Virus_Lv5_Enabled) Current_DMG_Ratio += virusDamage(*this);
    // The limit covers only what was summed so far; the gains below come on top of it.
    Current_DMG_Ratio = std::max(least_damage, Current_DMG_Ratio);

    // Uses the finished defence: 20 physical and 10 elemental at a ratio of 0.01 add 0.3.
    if (Current_DefConvert_Ratio > 0) Current_DMG_Ratio += Current_DefConvert_Ratio * (Current_PhysicalDefence + Current_ElementalDefence);
    Current_WeaponDMG_Ratio = std::max(least_damage, MyUnitData->Origin_WeaponDMG_Ratio + Bonus_WeaponDMG_Ratio);
    if (Perk_Status_Healer_Master) Current_DMG_Ratio += Current_Healing_Ratio * 0.25f;
    if (Perk_Status_Alch_Master && AlchDMGStack > 0) Current_DMG_Ratio += AlchDMGStack;
    // The companion's boost is in percent: 40 at a ratio of 0.5 adds 0.2.
    if (Current_Companion && Current_EBRatio > 0)
        Current_DMG_Ratio += Current_Companion->GiveMe_ALL_BONUS_DMG_BOOST_Percentage() / 100 * Current_EBRatio;
}

void Unit::UpdateMovementSpeedOnly() {
    float bonus = Bonus_MovmentSpeed_Ratio + GiveMe_AttributeValue_Dexterity_AllSpeed();
    // Resistance softens only a negative sum: -0.4 at a resistance of 0.5 becomes -0.2. Rage and
    // the water pump are added later and stay out of it.
    if (bonus < 0 && Current_SlowResist_Ratio > 0) bonus *= 1 - Current_SlowResist_Ratio;
    const float rage = 0.025f * static_cast<float>(BerserkerStack);
    const float share = WaterPump_SpeedBonus + (bonus + MyUnitData->Origin_MovmentSpeed_Ratio + rage);
    Current_MovmentSpeed_Ratio = share < 0 ? least_share : share;

    const Ref<ItemData> weapon = weaponInHand(*this);
    if (Gladiating && weapon && !weapon->Melee) Current_MovmentSpeed_Ratio *= arena_ranged_speed;
    Current_MovementSpeed = std::clamp(MyUnitData->MovementSpeed * Current_MovmentSpeed_Ratio, slowest, fastest);
    // The perk lifts both penalties, the one for rifles too.
    if (weapon && !Perk_Status_Heavy_Master) {
        if (weapon->isHeavy && !ignoreHeavyPenalty) Current_MovementSpeed *= heavy_weapon_speed;
        if (weapon->MyWeaponType == WeaponType::Rifle) Current_MovementSpeed *= rifle_speed;
    }
    if (Feared) Current_MovementSpeed *= fleeing_speed;

    // Whoever has no speed of its own stands anyway.
    const float ownSpeed = MyUnitData->MovementSpeed;
    // The walk is played in proportion to the unit's own speed: 0.6 for an own speed of 1 plays at
    // 0.6. The test also avoids a division by zero.
    if (MyAnimator) MyAnimator->setNumber("MoveAnimSpeed", ownSpeed > 0 ? Current_MovementSpeed / ownSpeed : 0);
}
