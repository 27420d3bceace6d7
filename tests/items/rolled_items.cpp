/*
 * Follows items from their making to a raider's bag: what InitializeItem rolls, how AddItem merges
 * stacks, and how Request_Gear and Add_ExtraBag hand things out. fresh() clears Initialized, so
 * that an item enters these paths as newly made. Several tests change definitions that other items
 * of the same name share, so the definition has to be set before the item is rolled or handed out.
 * GearKit adds what ammunition needs and counts by ID over the whole inventory.
 */
#include "engine/numbers/random.h"
#include "tests/unit/stats/gear_world.h"

namespace {

struct RolledItems : GearWorld {
    Shared<Item> fresh(const char* what, int stack = 1) {
        const Shared<Item> item = some(what, stack);
        item->Initialized = false;
        return item;
    }
    ItemDataManager& items = *ItemDataManager::instance;
};
struct GearKit : RolledItems {
    GearKit() {
        items.ALL_REALLY_ITEMS_AMMO = {some("Arrows")};
        // Equal bounds leave the draw no choice, so the counts of arrows in the tests below are
        // exact.
        world.get<ItemData>("Arrows")->MinDrop = world.get<ItemData>("Arrows")->MaxDrop = 5;
    }
    int count(const char* what) {
        int found = 0;
        for (const Shared<Item>& item : raider->Inventory)
            if (item->MyItemData->ID == what) found += item->Stack;
        return found;
    }
};

}  // namespace

// A bundle that changes hands would otherwise grow each time.
TEST_F(RolledItems, AStackIsDrawnOnce) {
    const Shared<Item> bundle = fresh("Arrows", 5);
    bundle->Initial_RandomMaxStack = 10;
    // One number is scripted for two calls. The first takes the 8 and leaves none; the second must
    // keep the stack as it is instead of drawing again.
    Random::scriptNext({8});
    items.InitializeItem(bundle, 1);
    EXPECT_EQ(bundle->Stack, 8);
    items.InitializeItem(bundle, 1);
    EXPECT_EQ(bundle->Stack, 8);
    EXPECT_EQ(Random::scriptedLeft(), 0u);
    EXPECT_FALSE(bundle->Initialized) << "only gear and plans are";
}

TEST_F(RolledItems, GoodWorkMakesABetterBlade) {
    const Shared<Item> plain = fresh("Sword"), fine = fresh("Sword"), knife = fresh("Knife");
    world.get<ItemData>("Knife")->Effects = world.get<ItemData>("Sword")->Effects;
    // The ratio of 0.5 lifts the sword from 2 to 3. The knife has the same effects and the same
    // ratio, yet stays at 2.
    fine->Inserted_ExtraQualityRatio = knife->Inserted_ExtraQualityRatio = 0.5f;
    for (const Shared<Item>& item : {plain, fine, knife}) items.InitializeItem(item, -5);   // no tries to grow
    EXPECT_EQ(plain->Actual_Damage, 2);
    EXPECT_EQ(fine->Actual_Damage, 3);
    EXPECT_EQ(knife->Actual_Damage, 2);
    EXPECT_GE(fine->Current_Durability, 20);
}

// A stack is as good as the best that came into it; what was only just made has no figures of its own yet.
TEST_F(RolledItems, KnivesThatJoinAStackAreAsGoodAsItsBest) {
    world.get<ItemData>("Knife")->Effects = world.get<ItemData>("Sword")->Effects;
    player->AddItem(fresh("Knife"));
    const float old = player->Inventory.front()->Actual_Damage;
    // Raised between the two batches, so that figures rolled afresh at the new level could show up
    // as a difference from old.
    player->MyUnitData->Level = 30;
    const Shared<Item> made = fresh("Knife", 3), found = fresh("Knife");
    player->AddItem(made);
    // The checks on front() speak for the whole stack as long as the knives really share one
    // entry.
    ASSERT_EQ(player->Inventory.size(), 1u);
    EXPECT_EQ(player->Inventory.front()->Actual_Damage, old);
    found->Actual_Damage = old * 2;
    player->AddItem(found);
    EXPECT_EQ(player->Inventory.front()->Actual_Damage, old * 2);
}

TEST_F(RolledItems, WeaponsNeverCarryWhatOnlyClothesDo) {
    // The extras are drawn at random, so one sword would prove little.
    for (int i = 0; i < 300; ++i) {
        const Shared<Item> sword = fresh("Sword");
        items.InitializeItem(sword, -5);
        EXPECT_EQ(sword->XTB_HP_Ratio + sword->XTB_WeaponDMG_Sword + sword->XTB_ReloadSpeed, 0);
    }
}

TEST_F(RolledItems, HeavyShieldsSlowTheirBearer) {
    world.get<ItemData>("Board")->My_Armor_Typle = ArmorType::Heavy_Armor;
    const Shared<Item> shield = fresh("Board");
    items.InitializeItem(shield, -5);
    EXPECT_FLOAT_EQ(shield->TumbleCDR_Ratio, 0.25f);
    EXPECT_FLOAT_EQ(shield->Bonus_MovementSpeed_Ratio, -0.3f);
    EXPECT_FLOAT_EQ(shield->Bonus_AttackSpeed, -0.3f);
    EXPECT_FLOAT_EQ(shield->Current_Armor, 6);
}

TEST_F(GearKit, ARaiderComesDressedAndWithRounds) {
    ItemPackage kit;
    kit.GRT = GearRequestType::Raider;
    // With 100 the cap is certain, and the test can insist on it.
    kit.HelmatChanceOverride = 100;
    kit.Outfits = {some("Coat")};
    kit.Helmats = {some("Cap")};
    kit.Weapons = {some("Bow")};
    items.Packs = {kit};
    items.Request_Gear(raider, GearRequestType::Raider, 1);
    EXPECT_EQ(raider->CurrentWeapon->MyItemData->ID, "Bow");
    EXPECT_TRUE(raider->Outfit && raider->Helmat);
    EXPECT_EQ(count("Arrows"), 5);
    EXPECT_FLOAT_EQ(raider->MyUnitData->Current_HP, raider->Current_Max_HP);
}

TEST_F(GearKit, WhoeverIsTooYoungForEverythingGetsTheFirstWeapon) {
    // At level 3 both weapons are out of reach, so the choice falls back to the first in the list.
    world.get<ItemData>("Sword")->DropLevelCap = world.get<ItemData>("Bow")->DropLevelCap = 5;
    ItemPackage kit;
    kit.GRT = GearRequestType::Tribal;
    kit.Weapons = {some("Sword"), some("Bow")};
    items.Packs = {kit};
    items.Request_Gear(raider, GearRequestType::Tribal, 3);
    EXPECT_EQ(raider->CurrentWeapon->MyItemData->ID, "Sword");
}

TEST_F(GearKit, TheExtraBagIsPackedOnce) {
    raider->ExtraBag = {some("Arrows", 3)};
    items.Add_ExtraBag(raider);
    items.Add_ExtraBag(raider);
    // Three from the bag and five more, the number GearKit fixes for a drop. A second packing
    // would go beyond eight.
    EXPECT_EQ(count("Arrows"), 8);
}
