// Gear that wears out, and companions who take the next best thing from their bags.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

#include <algorithm>

namespace {

// Follows gear from wear to its loss and replacement, for a player and a companion who both start
// with empty bags. Tests hand out things with carry, call EquipGear so that the slots count, and
// then lower the durability by hand or through ReduceDurability. The state of the gear shows as
// buffs in Buffs_By_Durability. When a companion's thing falls off, AI_AutoEquipGears chooses the
// next one from the bag.
struct WornGear : testing::Test {
    TestGame game{"player; friend at 0.3 team 1"};
    Ref<Unit> player = game.player(), other = game.unit("friend");

    WornGear() {
        other->isCompanion = true;
        for (Ref<Unit> one : {player, other}) {
            one->Inventory.clear();
            one->EquipGear();
        }
    }
    Shared<Item> carry(Ref<Unit> unit, const char* id, int level, EquipedSlot slot = EquipedSlot::None) {
        const Shared<Item> item = newItem(ItemDataManager::instance->QueryItem(id));
        item->Initialized = true;
        item->ItemLevel = level;
        item->Current_Durability = 100;
        item->Equiped_Slot = slot;
        unit->Inventory.push_back(item);
        return item;
    }
    // Looks just among the buffs that durability gives, so others on the unit can't be taken for
    // them.
    static bool has(const Unit& unit, Ref<Buff> buff) {
        return std::ranges::any_of(unit.Buffs_By_Durability, [&](const Shared<Buff_Use>& entry) { return entry->BuffData == buff; });
    }
};

}  // namespace

TEST_F(WornGear, WearsSlowlierTheBetterItIsLookedAfter) {
    const Shared<Item> coat = carry(other, "LeatherJacket", 1, EquipedSlot::Outfit);
    other->EquipGear();
    // Set after EquipGear, whose rebuild would compute it anew.
    other->Current_ArtisanRatio = 0.5f;
    coat->MyPrefixClass = PrefixClass::Rare;
    other->ReduceDurability(10, coat);
    // Of the 10 asked for, the rare coat and the artisan's ratio let 0.825 through.
    EXPECT_NEAR(coat->Current_Durability, 100 - 0.825f, 0.001f);

    other->isCompanion = false;   // an enemy's things never wear
    other->ReduceDurability(10, coat);
    EXPECT_NEAR(coat->Current_Durability, 100 - 0.825f, 0.001f);
}

TEST_F(WornGear, HelpsOrHindersByItsState) {
    const BuffManager& buffs = *BuffManager::instance;
    const Shared<Item> axe = carry(player, "Hatchet", 1, EquipedSlot::Weapon_0), coat = carry(player, "LeatherJacket", 1, EquipedSlot::Outfit);
    player->EquipGear();
    // Rows sit on the borders. Exactly 20 still counts as the worst state and 20.01 as the next.
    // At 50 the weapon neither helps nor hinders, while armour has no buff at 20 or below and
    // never a hindrance here.
    const struct { float durability; Ref<Buff> weapon, armour; } states[] = {
        {0.5f, buffs.Weapon_Durability_DeBuff_Lv2, nullptr},
        {20, buffs.Weapon_Durability_DeBuff_Lv2, nullptr},
        {20.01f, buffs.Weapon_Durability_DeBuff_Lv1, buffs.Armor_Durability_Buff_Lv1},
        {50, nullptr, buffs.Armor_Durability_Buff_Lv2},
        {80, buffs.Weapon_Durability_Buff_Lv1, buffs.Armor_Durability_Buff_Lv3},
        {100, buffs.Weapon_Durability_Buff_Lv2, buffs.Armor_Durability_Buff_Lv4},
    };
    for (const auto& state : states) {
        axe->Current_Durability = coat->Current_Durability = state.durability;
        player->CheckDurabilityBuff();
        // The number matters as much as the names: a buff left over from the row before would make
        // it too high.
        const std::size_t expected = (state.weapon ? 1 : 0) + (state.armour ? 1 : 0);
        EXPECT_EQ(player->Buffs_By_Durability.size(), expected) << state.durability;
        if (state.weapon) EXPECT_TRUE(has(*player, state.weapon)) << state.durability;
        if (state.armour) EXPECT_TRUE(has(*player, state.armour)) << state.durability;
    }
}

TEST_F(WornGear, FallsOffAndTheBetterOfTwoTakesItsPlace) {
    const Shared<Item> old = carry(other, "Hatchet", 9, EquipedSlot::Weapon_0);
    const Shared<Item> good = carry(other, "FireAxe", 5), poor = carry(other, "Hatchet", 2), broken = carry(other, "FireAxe", 7);
    const Shared<Item> rifle = carry(other, "HuntingRifle", 8);   // without a single round
    broken->Current_Durability = 0;
    other->EquipGear();
    ASSERT_EQ(other->CurrentWeapon, old);

    other->ReduceDurability(1000, old);
    EXPECT_EQ(old->Equiped_Slot, EquipedSlot::None);
    EXPECT_EQ(other->CurrentWeapon->MyItemData, other->Basic_Attack_Item);
    // The highest level that can be used wins. The rifle of level 8 has no rounds and the axe of
    // level 7 is broken, so level 5 goes before level 2.
    other->AI_AutoEquipGears();
    EXPECT_EQ(other->CurrentWeapon, good);

    // A single round makes the rifle a choice, and its level 8 then beats the hatchet of level 2.
    carry(other, "RifleRounds", 1);
    other->ReduceDurability(1000, good);
    other->AI_AutoEquipGears();
    EXPECT_EQ(other->CurrentWeapon, rifle);
}

TEST_F(WornGear, TheBestTrinketComesFirstAndOfEqualsTheLater) {
    // Carried first, so that it stands before the other trinket of level 3. The later one gets the
    // second place and this one is left for the third.
    carry(other, "Magnet", 3);
    const Shared<Item> best = carry(other, "Coupon", 8), second = carry(other, "FalseWeight", 3);
    other->AI_AutoEquipTrinket();
    EXPECT_EQ(other->Trinket1, best);
    EXPECT_EQ(other->Trinket2, second);
    EXPECT_TRUE(other->Trinket3);
}

TEST_F(WornGear, IsFeltEveryThreeSecondsUntilOneFallsAndThenWithEachChange) {
    const Shared<Item> axe = carry(player, "Hatchet", 1, EquipedSlot::Weapon_0);
    const Ref<Buff> blunt = BuffManager::instance->Weapon_Durability_DeBuff_Lv2;
    player->EquipGear();
    axe->Current_Durability = 10;
    // Nothing is equipped after the change, so it is the check every three seconds that finds the
    // blunt axe.
    game.run(3.1);
    EXPECT_TRUE(has(*player, blunt));

    player->MyUnitData->Alive = false;
    game.run(4);
    player->MyUnitData->Alive = true;
    axe->Current_Durability = 100;
    // Time enough for another check, but the repeating one ended while the player was dead. The
    // old buff therefore stays, although the axe is whole again.
    game.run(4);
    EXPECT_TRUE(has(*player, blunt));
    // Equipping checks the durability at once, without waiting for the timer.
    player->EquipGear();
    EXPECT_FALSE(has(*player, blunt));
}
