// What a unit's stats make of its blows, and the rage that it gathers.
#include "combat/hits/effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/life/units_in_play.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float speed_share = 0.33f;              // of the bonus speed, for those whose perks strike harder on the run
constexpr float gladiator_shotgun = 0.5f;
constexpr float bruiser_damage_per_level = 0.15f;
constexpr float damage_per_kill = 0.005f;

// Riflemen go easy on beginners.
constexpr int beginner_level = 30, big_magazine = 16;
constexpr float easy_rifle = 0.9f;

constexpr float strong_foe = 2.5f, very_strong_foe = 5;   // halves what their burns and poisons do

constexpr float barbarian_rage = 1.5f, usual_rage_cost = 10;

struct KindOfWeapon {
    WeaponType type;
    float UnitStats::* bonus;
};
// A type without a row, such as None, leaves the damage as it is.
constexpr KindOfWeapon kinds[] = {
    {WeaponType::Pistol, &UnitStats::Current_PistolDMG},
    {WeaponType::Rifle, &UnitStats::Current_RifleDMG},
    {WeaponType::SMG, &UnitStats::Current_SMGDMG},
    {WeaponType::HeavyWeapon, &UnitStats::Current_HeavyWeaponDMG},
    {WeaponType::Shotgun, &UnitStats::Current_ShotgunDMG},
    {WeaponType::Sword, &UnitStats::Current_SwordDMG},
    {WeaponType::Axe, &UnitStats::Current_AxeDMG},
    {WeaponType::Blunt, &UnitStats::Current_BluntDMG},
    {WeaponType::Bow, &UnitStats::Current_BowDMG},
    {WeaponType::Spear, &UnitStats::Current_SpearDMG},
    {WeaponType::Unarmed, &UnitStats::Current_Unarmed_Damage_Multiplier},
};

// An explosion from a ranged weapon gains twice: with 1.2 for explosions and 1.5 for ranged damage
// it does 1.8 times as much. A melee weapon, or none, leaves it at 1.2.
float bySort(const Unit& unit, DamageSort sort, Ref<ItemData> weapon) {
    switch (sort) {
        case DamageSort::Melee: return unit.Current_Melee_Damage_Multiplier;
        case DamageSort::Range: return unit.Current_Ranged_Damage_Multiplier;
        case DamageSort::Explosion:
            return unit.Current_Explosion_Damage_Multiplier * (weapon && !weapon->Melee ? unit.Current_Ranged_Damage_Multiplier : 1);
        case DamageSort::Ability: return unit.Current_Ability_Damage_Multiplier;
        case DamageSort::DOT: case DamageSort::None: return 1;
    }
    return 1;
}

float byType(const Unit& unit, DamageType type) {
    switch (type) {
        case DamageType::Physical: return unit.Current_Physical_DMG_Ratio;
        case DamageType::Elemental: return unit.Current_Elemental_DMG_Ratio;
        case DamageType::True: return 1;
    }
    return 1;
}

// Only the weapon in the unit's hand and the player's level count here; whom the shot is meant for
// is not asked.
bool isRiflemanAgainstBeginner(const Unit& unit) {
    const Ref<Unit> player = thePlayer();
    const Ref<ItemData> weapon = weaponInHand(unit);
    return player && player->MyUnitData->Level < beginner_level && (unit.isHuman || unit.isRobot) && weapon && !weapon->Melee &&
           weapon->Weapon_Ammo_Type == AmmoType::Rifle && weapon->Max_Magazine_Capacity >= big_magazine;
}

}  // namespace

// What is added late misses the factors before it: the share of full health skips the sort and
// Current_DMG_Ratio, yet gains by type, critical hit and weapon. 10 damage, doubled by the first
// two, with 5 from health and a critical multiplier of 2, makes (20 + 5) * 2 = 50.
float Unit::Give_Me_FromDMG(float DMG, DamageSort DS, bool isCrit, DamageType DT, WeaponType WT, Ref<ItemData> Weapon) {
    float damage = DMG;
    // Slowness costs nothing, as the bonus can't go below zero. A bonus speed of 0.3 gives a
    // factor of about 1.1, and with both perks it applies twice: about 1.21.
    const float haste = 1 + std::max(Bonus_MovmentSpeed_Ratio * speed_share, 0.f);
    if (Perk_Status_SpecialOps_Master) damage *= haste;
    if (Perk_Status_Kiter_Master) damage *= haste;
    // The weapon in the hand decides, not the one passed in.
    if (Gladiating && holds(*this, &ItemData::isShotgun)) damage *= gladiator_shotgun;

    damage *= bySort(*this, DS, Weapon) * Current_DMG_Ratio;
    if (MyUnitData->Origin_MaxHP_ExtraDMGRatio > 0) damage += MyUnitData->Origin_MaxHP_ExtraDMGRatio * Current_Max_HP;
    damage *= byType(*this, DT);
    if (isCrit) damage *= Current_CritMultiplier;
    for (const KindOfWeapon& kind : kinds)
        if (kind.type == WT) damage *= this->*kind.bonus;
    // Added after the multipliers, so a critical hit doesn't raise it: at level 20 it is 3 points.
    if (WT == WeaponType::Unarmed && Perk_Status_Bruiser_Master) damage += static_cast<float>(MyUnitData->Level) * bruiser_damage_per_level;

    // Forty kills make 20% more. The player and companions leave before the reductions below,
    // which weaken only the others.
    if (isPlayer) return damage + damage * static_cast<float>(CurrentKillCount) * damage_per_kill;
    if (isCompanion) return damage;
    if (isRiflemanAgainstBeginner(*this)) damage *= easy_rifle;
    // With a ratio of 3 half is left, with 6 a quarter; exactly 2.5 still does full damage.
    if (DS == DamageSort::DOT && Current_DMG_Ratio > strong_foe) damage *= Current_DMG_Ratio > very_strong_foe ? 0.25f : 0.5f;
    return damage;
}

float Unit::Give_Me_PEN(DamageType DT) {
    switch (DT) {
        case DamageType::Physical: return Current_Physical_Penetration;
        case DamageType::Elemental: return Current_Elemental_Penetration;
        case DamageType::True: return 0;
    }
    return 0;
}

float Unit::GiveMe_ALL_BONUS_DMG_BOOST_Percentage() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    float damage = 0;
    if (weapon && !weapon->Effects.empty()) {
        const Effect& blow = *weapon->Effects.front();
        damage = Give_Me_FromDMG(CurrentWeapon->Actual_Damage * Current_WeaponDMG_Ratio, blow.DS, false, blow.DT, weapon->MyWeaponType, weapon);
    }
    // 15 damage against a base of 10 shows as 50. A base of zero gives 0 instead of a division by
    // it.
    float boost = MyUnitData->Current_DMG == 0 ? 0 : (damage / MyUnitData->Current_DMG - 1) * 100;
    if (weapon && weapon->isFist) boost *= 0.1f;
    return std::nearbyint(boost);   // halves go to the even neighbour
}

void Unit::Generate_Rage(float Amount) {
    if (!MyUnitData->Alive) return;
    float& rage = MyUnitData->Current_Rage;
    // A negative Amount takes rage away, scaled by the same factors, but not below zero.
    rage = std::max(rage + Current_Rage_Gen_Ratio * Amount * (Perk_Status_Barbarian_Master ? barbarian_rage : 1), 0.f);
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (weapon && weapon->Strong_Attack_Effect) rage = std::min(rage, Current_Rage_Cost);
    if (isPlayer && rage > Current_Rage_Cost) {
        // Without a strong attack, a cost of zero would hold the player's rage at nothing, so it
        // becomes 10 first. Others without a strong attack gather rage with no upper limit here.
        if (Current_Rage_Cost == 0) Current_Rage_Cost = usual_rage_cost;
        rage = std::min(rage, Current_Rage_Cost);
    }
    if (this == thePlayer().get() && UIManager::instance) UIManager::instance->UpdatePlayerRage();
    StrongAttackCheck();
}
