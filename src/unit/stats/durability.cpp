// Gear wears out: in good repair it helps, worn down it hinders, and at the end it falls off.
#include "buffs/buff_manager.h"
#include "buffs/running_buffs.h"
#include "items/item_data.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <array>
#include <cmath>

namespace {

constexpr float enchanted_wears = 0.5f, companions_gear_wears = 0.33f;   // shares of what other gear does
// 100 in bands of 20 make the five entries of a Condition; change one of these and the tables must
// follow.
constexpr float new_durability = 100, band = 20;
constexpr float seconds_between_checks = 3;
constexpr float crack_after = 0.2f;                                      // seconds

// What its state gives to its wearer, from "up to 20" to "up to 100".
using Condition = std::array<Ref<Buff> BuffManager::*, 5>;
// The empty middle stands for above 40 up to 60, where a weapon neither helps nor hinders.
constexpr Condition weapon_condition = {&BuffManager::Weapon_Durability_DeBuff_Lv2, &BuffManager::Weapon_Durability_DeBuff_Lv1, nullptr,
                                        &BuffManager::Weapon_Durability_Buff_Lv1, &BuffManager::Weapon_Durability_Buff_Lv2};
constexpr Condition armour_condition = {nullptr, &BuffManager::Armor_Durability_Buff_Lv1, &BuffManager::Armor_Durability_Buff_Lv2,
                                        &BuffManager::Armor_Durability_Buff_Lv3, &BuffManager::Armor_Durability_Buff_Lv4};

void feelCondition(Unit& unit, const Shared<Item>& piece, const Condition& condition) {
    if (!piece || piece->Current_Durability < 0 || piece->Current_Durability > new_durability) return;
    // The upper edge belongs to its band: 20 gives step 0, 20.5 gives 1 and 100 gives 4. At 0 the
    // sum would be -1, hence the max. The return above keeps everything else out of the table's
    // bounds.
    const auto step = static_cast<std::size_t>(std::max(0.f, std::ceil(piece->Current_Durability / band) - 1));
    const auto given = condition[step];
    const Ref<Buff> buff = given ? (*BuffManager::instance).*given : nullptr;
    if (!buff) return;
    auto entry = makeShared<Buff_Use>();
    entry->BuffData = buff;
    entry->FromUnit = &unit;
    // Goes straight into the list that CheckDurabilityBuff empties before each new reckoning, so
    // conditions don't pile up.
    unit.Buffs_By_Durability.push_back(entry);
}

void showWear() {
    if (UIManager::instance) UIManager::instance->UpdateGearStatus();
}

// Whoever is brought back feels the state of his gear at each change of it.
Routine followCondition(Unit& unit) {
    // StartLoop_CheckDurabilityBuff asks this flag, so that no second loop runs beside the first.
    // The loop ends with the unit's death and has to be started again after it is brought back.
    FlagUp running(unit.DurabilityBuffLoopRunning);
    while (unit.MyUnitData->Alive) {
        unit.CheckDurabilityBuff();
        co_await seconds(seconds_between_checks);
    }
}

}  // namespace

// The shares multiply. With an artisan ratio of 0.2, 10 become 8, on enchanted gear 4, and on a
// companion's enchanted gear 1.32.
void Unit::ReduceDurability(float Amount, Shared<Item> TargetItem) {
    if (!TargetItem || !isOnPlayersSide(*this)) return;
    float wear = (1 - Current_ArtisanRatio) * Amount;
    if (TargetItem->MyPrefixClass != PrefixClass::None) wear *= enchanted_wears;
    if (isCompanion) wear *= companions_gear_wears;
    // A ratio of 1 or more stops all wear; without this line it would mend the gear.
    if (wear <= 0) return;

    TargetItem->Current_Durability -= wear;
    if (TargetItem->Current_Durability <= 0) {
        // feelCondition passes over anything below 0, and repairs should start from 0.
        TargetItem->Current_Durability = 0;
        DurablityCheck();
    }
    showWear();
}

// Takes off whatever stands at 0 by clearing its mark; the item stays in the bag. The slots follow
// in EquipGear. Bare hands are left out, since nothing could take their place.
void Unit::DurablityCheck() {
    bool broken = false;
    for (const Shared<Item>& piece : {Helmat, Outfit, Shield}) {
        if (!piece || piece->Current_Durability > 0) continue;
        piece->Equiped_Slot = EquipedSlot::None;
        broken = true;
    }
    if (CurrentWeapon && CurrentWeapon->Current_Durability <= 0 && CurrentWeapon->MyItemData != Basic_Attack_Item) {
        Force_Unarmed();
        broken = true;
    }
    if (broken) {
        showWord(*this, &NamedTexts::Gear_UnEquiped);
        if (SoundManager::instance) SoundManager::instance->WaitAndPlayThis(crack_after, SoundManager::instance->Scrap, position().xy());
    }
    EquipGear();
}

// Stops at 100. A piece that has already fallen off is mended but not put on again, as its mark is
// gone.
void Unit::RestoreGearDurability(Shared<Item> ThisGear, float Amount) {
    ThisGear->Current_Durability = std::min(new_durability, ThisGear->Current_Durability + Amount);
    CheckDurabilityBuff();
    showWear();
}

// Forgets all conditions and gives them anew, then counts the stats once at the end. Weapons that
// are their own ammunition have no condition, and neither has a shield.
void Unit::CheckDurabilityBuff() {
    Buffs_By_Durability.clear();
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (weapon && weapon != Basic_Attack_Item && weapon->Weapon_Ammo_Type != AmmoType::Self) feelCondition(*this, CurrentWeapon, weapon_condition);
    feelCondition(*this, Outfit, armour_condition);
    feelCondition(*this, Helmat, armour_condition);
    UpdateStat();
}

void Unit::StartLoop_CheckDurabilityBuff() {
    if (!DurabilityBuffLoopRunning) followCondition(*this);
}
