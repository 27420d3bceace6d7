/*
 * Turns what a unit wears into additions to its bonus fields. Tables pair a figure of the item
 * with the bonus it feeds, and one small function walks a table for one piece. The tables for each
 * kind of piece come first, then the rolled figures and the component effects of all worn pieces,
 * the weapon in hand included. Everything is added to what is already there, so the bonuses must
 * be back at their base before each run, or the gear counts twice. The armour value is a separate
 * sum that leaves the unit unchanged.
 */
#include "combat/hits/effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"

namespace {

// Both sides are pointers to members, so a new bonus needs only a new row. A figure may stand in
// several tables; each table that is walked for a piece adds it again.
struct GearRow {
    float Item::*figure;
    float UnitBonuses::*bonus;
    // With -1 a positive figure lowers its bonus: an XTB_TumbleCDR of 0.1 takes 0.1 off
    // Bonus_TumbleCooldown_Ratio, while TB_TumbleCDR is added as it stands.
    float sign = 1;
};

// Serves Outfit and Helmat alike. Shares are summed, not multiplied: 0.1 of defence on each gives
// 0.2.
constexpr GearRow clothes[] = {
    {&Item::Physical_Defence, &UnitBonuses::Bonus_PhysicalDefence},
    {&Item::Elemental_Defence, &UnitBonuses::Bonus_ElementalDefence},
    {&Item::TumbleCDR_Ratio, &UnitBonuses::Bonus_TumbleCooldown_Ratio},
    {&Item::DodgeChance, &UnitBonuses::Bonus_DodgeChance},
    {&Item::Bonus_MovementSpeed_Ratio, &UnitBonuses::Bonus_MovmentSpeed_Ratio},
    {&Item::Bonus_AttackSpeed, &UnitBonuses::Bonus_Bonus_AttackSpeed},
};

// Attack speed and dodge chance have two rows each, because a trinket may carry the plain figure
// and the TB_ one; if both are set, both count.
constexpr GearRow trinket[] = {
    {&Item::TB_HP, &UnitBonuses::Bonus_Max_HP},
    {&Item::TB_DMG, &UnitBonuses::Bonus_DMG_Ratio},
    {&Item::TB_AttackSpeed, &UnitBonuses::Bonus_Bonus_AttackSpeed},
    {&Item::Bonus_AttackSpeed, &UnitBonuses::Bonus_Bonus_AttackSpeed},
    {&Item::TB_MovementSpeed, &UnitBonuses::Bonus_MovmentSpeed_Ratio},
    {&Item::TB_CritChance, &UnitBonuses::Bonus_CritChance},
    {&Item::TB_CritMultiplier, &UnitBonuses::Bonus_CritMultiplier},
    {&Item::TB_TumbleCDR, &UnitBonuses::Bonus_TumbleCooldown_Ratio},
    {&Item::DodgeChance, &UnitBonuses::Bonus_DodgeChance},
    {&Item::TB_DodgeChance, &UnitBonuses::Bonus_DodgeChance},
    {&Item::TB_ReloadRatio, &UnitBonuses::Bonus_ReloadRatio},
    {&Item::TB_Vamp, &UnitBonuses::Bonus_Vamp},
    {&Item::TB_ElementalDefence, &UnitBonuses::Bonus_ElementalDefence},
    {&Item::TB_PhysicalPen, &UnitBonuses::Bonus_Physical_Penetration},
    {&Item::TB_PhysicalDefence, &UnitBonuses::Bonus_PhysicalDefence},
    {&Item::TB_HealingMultiplier, &UnitBonuses::Bonus_Healing_Ratio},
    {&Item::TB_ElePen, &UnitBonuses::Bonus_Elemental_Penetration},
};

// A shield can't share the table of clothes: its TumbleCDR_Ratio feeds another bonus, and it
// brings health and TB_TumbleCDR besides.
constexpr GearRow shield[] = {
    {&Item::TB_HP, &UnitBonuses::Bonus_Max_HP},
    {&Item::Physical_Defence, &UnitBonuses::Bonus_PhysicalDefence},
    {&Item::Elemental_Defence, &UnitBonuses::Bonus_ElementalDefence},
    {&Item::TumbleCDR_Ratio, &UnitBonuses::Bonus_TumbleCooldown},   // seconds here, a share on clothes
    {&Item::DodgeChance, &UnitBonuses::Bonus_DodgeChance},
    {&Item::Bonus_MovementSpeed_Ratio, &UnitBonuses::Bonus_MovmentSpeed_Ratio},
    {&Item::Bonus_AttackSpeed, &UnitBonuses::Bonus_Bonus_AttackSpeed},
    {&Item::TB_TumbleCDR, &UnitBonuses::Bonus_TumbleCooldown_Ratio},
};

// Any piece may carry these.
constexpr GearRow rolled[] = {
    {&Item::XTB_WeaponDMG_Pistol, &UnitBonuses::Bonus_PistolDMG},
    {&Item::XTB_WeaponDMG_Rifle, &UnitBonuses::Bonus_RifleDMG},
    {&Item::XTB_WeaponDMG_SMG, &UnitBonuses::Bonus_SMGDMG},
    {&Item::XTB_WeaponDMG_HeavyWeapon, &UnitBonuses::Bonus_HeavyWeaponDMG},
    {&Item::XTB_WeaponDMG_Shotgun, &UnitBonuses::Bonus_ShotgunDMG},
    {&Item::XTB_WeaponDMG_Sword, &UnitBonuses::Bonus_SwordDMG},
    {&Item::XTB_WeaponDMG_Axe, &UnitBonuses::Bonus_AxeDMG},
    {&Item::XTB_WeaponDMG_Blunt, &UnitBonuses::Bonus_BluntDMG},
    {&Item::XTB_WeaponDMG_Bow, &UnitBonuses::Bonus_BowDMG},
    {&Item::XTB_WeaponDMG_Spear, &UnitBonuses::Bonus_SpearDMG},
    {&Item::XTB_HP_Ratio, &UnitBonuses::Bonus_HP_Ratio},
    {&Item::XTB_AbilityCooldown, &UnitBonuses::Bonus_AbilityCooldown_Ratio, -1},
    {&Item::XTB_AbilityDMG, &UnitBonuses::Bonus_Ability_Damage_Multiplier},
    {&Item::XTB_CritChance, &UnitBonuses::Bonus_CritChance},
    {&Item::XTB_CritDMG, &UnitBonuses::Bonus_CritMultiplier},
    {&Item::XTB_PhyscialDefense, &UnitBonuses::Bonus_PhysicalDefence},
    {&Item::XTB_ElementalDefense, &UnitBonuses::Bonus_ElementalDefence},
    {&Item::XTB_MovementSpeed, &UnitBonuses::Bonus_MovmentSpeed_Ratio},
    {&Item::XTB_ReloadSpeed, &UnitBonuses::Bonus_ReloadRatio},
    {&Item::XTB_Healing, &UnitBonuses::Bonus_Healing_Ratio},
    {&Item::XTB_AttackSpeed, &UnitBonuses::Bonus_Bonus_AttackSpeed},
    {&Item::XTB_HPGen, &UnitBonuses::Bonus_HPGen},
    {&Item::XTB_HP_Flat, &UnitBonuses::Bonus_Max_HP},
    {&Item::XTB_ThornDamage_Physical, &UnitBonuses::Bonus_PhysicalThornDMG},
    {&Item::XTB_ThornDamage_Elemental, &UnitBonuses::Bonus_ElementalThornDMG},
    {&Item::XTB_ShieldGain, &UnitBonuses::Bonus_ShieldR_Ratio},
    {&Item::XTB_PhysicalDMG, &UnitBonuses::Bonus_Physical_DMG_Ratio},
    {&Item::XTB_ElementalDMG, &UnitBonuses::Bonus_Elemental_DMG_Ratio},
    {&Item::XTB_TumbleCDR, &UnitBonuses::Bonus_TumbleCooldown_Ratio, -1},
    {&Item::XTB_Rarity, &UnitBonuses::Bonus_Rarity},
    {&Item::XTB_DropChance, &UnitBonuses::Bonus_ItemDropChance},
    {&Item::XTB_ALLDMG, &UnitBonuses::Bonus_DMG_Ratio},
};

// An empty slot adds nothing, so callers may pass every slot unchecked.
void add(const Shared<Item>& item, std::span<const GearRow> rows, Unit& unit) {
    if (!item) return;
    for (const GearRow& row : rows) unit.*row.bonus += row.sign * (*item).*row.figure;
}

}  // namespace

void Unit::AddGearBonus() {
    add(Outfit, clothes, *this);
    add(Helmat, clothes, *this);
    for (const auto& worn : {Trinket1, Trinket2, Trinket3}) add(worn, trinket, *this);
    add(Shield, shield, *this);

    // The weapon appears only in this list: none of the tables above is walked for it, so from
    // here it gives its rolled figures and its components, not its own defence or speed.
    for (const auto& worn : {Outfit, Helmat, Trinket1, Trinket2, Trinket3, Shield, CurrentWeapon}) {
        if (!worn) continue;
        add(worn, rolled, *this);
        // Only the first effect of a component is applied. The test for an empty list must come
        // before front(), which is undefined on one.
        for (const GearComponent& component : worn->Components)
            if (component.ComponentData && !component.ComponentData->Effects.empty())
                component.ComponentData->Effects.front()->Apply_Component_Effect(this);
    }
}

// Sums the full armour of the pieces, not what is left of it in Current_Armor. Pieces at zero or
// below are passed over, so 30, 20 and -5 make 50.
float Unit::GiveMeGearArmorValue() {
    float armour = 0;
    for (const auto& worn : {Shield, Outfit, Helmat})
        if (worn && worn->TB_Armor > 0) armour += worn->TB_Armor;
    return armour;
}
