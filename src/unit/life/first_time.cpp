// What happens once in the life of a unit's record, however often it comes into play: size, looks, goods and name.
#include "unit/life/set_up_private.h"

#include "combat/orvik_chance_maker.h"
#include "core/string_data.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "items/gear_kits.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"

namespace {

// For every unit of size beyond the usual one.
constexpr float damage_of_size = 2, health_of_size = 2, speed_of_size = -0.33f;

// For every roach on the body.
constexpr float damage_of_roach = 0.5f, health_of_roach = 0.25f, damage_taken_of_roach = -0.1f;
constexpr float roach_missing_chance = 65;   // percent

constexpr int dressed_zombies_from_level = 5;
constexpr float dressed_zombie_chance = 33;  // percent

}  // namespace

// The figures grow with the size only when it is rolled: the record keeps them.
void SetUp::TakeSize() {
    float& size = record().CurrentRandomizedSize;
    const bool rolled = unit.Max_RandomizedSize > 0 && size == 0;
    if (rolled) {
        size = Random::real(unit.object().localScale().x, unit.Max_RandomizedSize);
        const float growth = size - 1;
        record().Origin_DMG_Ratio += damage_of_size * growth;
        record().Origin_HP_Ratio += health_of_size * growth;
        record().Origin_MovmentSpeed_Ratio += speed_of_size * growth;
    }
    // A body that has grown with its rank stays as it is.
    if (size > 0 && (rolled || !unit.BodyScaled)) unit.object().setLocalScale({size, size, size});
}

void SetUp::RollLooks() {
    if (!unit.Rand_Skin) return ShowDesignedLooks();
    if (record().Already_Radomized || unit.isCopy || unit.DirectedDesignedUnit) return;
    record().Already_Radomized = true;
    if (!unit.DoNotRandomizeSEX) unit.RandomizeSex();
    unit.RandomizeSkinTone();
    unit.RandomizeHairStyle();
    unit.RandomizeEye();
}

// People of the story look as their records say, which name colours by their place in the palettes. Once saved, the hair has a
// colour of its own, and loading brings all of it back.
void SetUp::ShowDesignedLooks() {
    if (!unit.isHuman || !unit.Hair || record().Current_Hair_ID.empty() || record().HairColor != Color{0, 0, 0, 0}) return;
    unit.Load_HairColor();
    unit.Load_SkinColor();
    record().HairColor = unit.Hair->color;
}

void SetUp::HandOutGoods() {
    ItemDataManager& items = *ItemDataManager::instance;
    const int level = game().PlayerUnit->MyUnitData->Level;

    if (unit.Zombie_Give_Random_Outfit && level > dressed_zombies_from_level && succeeds(dressed_zombie_chance))
        unit.MyGRT = Random::pick(std::vector{GearRequestType::Raider, GearRequestType::Dregmoorer, GearRequestType::Bagger, GearRequestType::GSU});
    if (unit.MyGRT != GearRequestType::None && !unit.isCopy) step("its kit", [&] { unit.Experimental_NPC_Request_Gear(); });
    if (!unit.ExtraBag.empty()) step("its extra goods", [&] { items.Add_ExtraBag(&unit); });
    if (!unit.isPlayer) {
        const int finds = 1 + (unit.Special_Reward_Num > 1 ? unit.Special_Reward_Num : 0);
        for (int i = 0; i < finds; ++i) step("a random item", [&] { items.Add_Random_Item(&unit); });
    }
    const int enchantments = record().MyEnemyClass == EnemyClass::Boss ? 2 : 1;
    for (int i = 0; i < enchantments; ++i) step("an enchantment", [&] { unit.Try_Enchant(); });

    if (!record().Already_Set_Actual_Stat) {
        step("the wear of its new gear", [&] { unit.Experimental_SetRandomDura(); });
        step("the figures of its goods", [&] { items.Set_Random_Actual_Stat(&unit, unit.Inventory, level); });
        step("its magazine", [&] { unit.Fill_Current_WeaponAmmo(); });
    }
    if (unit.DirectedDesignedUnit)
        for (const Shared<Item>& weapon : {unit.Weapon_0, unit.Weapon_1})
            if (weapon) step("its ammunition", [&] { items.GiveThisNPC_ThisTypeAmmo(&unit, weapon->MyItemData->Weapon_Ammo_Type); });
}

void SetUp::FindName() {
    if (!unit.NPC_Name || record().Already_Translated) return;
    record().Already_Translated = true;
    unit.ChangeName(unit.NPC_Random_Names.empty() ? unit.NPC_Name : Random::pick(unit.NPC_Random_Names));
}

void SetUp::CarryRoaches() {
    if (!unit.RoachInfested) return;
    int roaches = 0;
    for (Ref<Unit> roach : unit.InfesterRoachs) {
        roach->Set_SortOrder(unit.HeadSR->order);
        if (roach != unit.InfesterRoachs.front() && succeeds(roach_missing_chance)) roach->object().setOn(false);
        roaches += roach->object().isOn();
    }
    if (!firstTime) return;
    record().Origin_DMG_Ratio += damage_of_roach * static_cast<float>(roaches);
    record().Origin_HP_Ratio += health_of_roach * static_cast<float>(roaches);
    record().Origin_DMGTaken_Ratio += damage_taken_of_roach * static_cast<float>(roaches);
}
