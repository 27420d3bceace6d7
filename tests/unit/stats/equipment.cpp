/*
 * Tests what a unit wears and what it carries. The helper wear puts an item into a bag with a
 * slot, and EquipGear then turns those slots into the current weapon, shield, armour and stats.
 * AddItem decides whether a new item joins a stack or gets an entry of its own, and may choose
 * ammunition or a throwing weapon along the way. Merchants follow rules of their own for amounts.
 */
#include "tests/unit/stats/gear_world.h"

namespace {
// Both take everything from GearWorld and exist so that the tests are reported under two names.
struct Equipment : GearWorld {};
struct Bag : GearWorld {};
}

TEST_F(Equipment, ABowNeedsTheArmOfTheShield) {
    wear(player, "Sword", EquipedSlot::Weapon_0);
    wear(player, "Bow", EquipedSlot::Weapon_1);
    const Shared<Item> board = wear(player, "Board", EquipedSlot::Shield);
    board->Physical_Defence = 0.3f;
    player->EquipGear();
    EXPECT_FLOAT_EQ(player->Current_PhysicalDefence, 0.3f);

    // A bow needs both hands, so the shield and its 0.3 of defence are put aside. It stays in its
    // slot, and the next swap brings back the very same item.
    player->Swap_Weapon();
    EXPECT_EQ(player->CurrentWeapon->MyItemData->ID, "Bow");
    EXPECT_FALSE(player->Shield);
    EXPECT_EQ(player->Current_PhysicalDefence, 0);

    player->Swap_Weapon();
    EXPECT_EQ(player->Shield, board);
}

TEST_F(Equipment, EmptyHandsAreWeaponsToo) {
    player->EquipGear();
    EXPECT_EQ(player->CurrentWeapon->MyItemData->ID, "Fists");
    EXPECT_EQ(player->MyUnitData->Current_DMG, 2);
    EXPECT_TRUE(player->Can_Swap);
    // The fists are the current weapon without lying in the bag, so they take up no room.
    EXPECT_TRUE(player->Inventory.empty());
}

// Else the beast that comes back from a save bites harder than the one that was left.
TEST_F(Equipment, BareHandsGrowWithTheirOwner) {
    player->MyUnitData->Level = 60;
    raider->Do_ScaleWithPlayer = true;
    raider->EquipGear();
    EXPECT_GE(raider->MyUnitData->Level, 60);
    EXPECT_GT(raider->CurrentWeapon->ItemLevel, 10);
}

TEST_F(Equipment, OfTwoCapsTheLaterOneIsWorn) {
    wear(player, "Cap", EquipedSlot::Helmat);
    const Shared<Item> second = wear(player, "Cap", EquipedSlot::Helmat);
    player->EquipGear();
    EXPECT_EQ(player->Helmat, second);
}

TEST_F(Equipment, AnAttackIsFinishedBeforeTheWeaponChanges) {
    wear(player, "Sword", EquipedSlot::Weapon_0);
    player->EquipGear();
    // Set after the sword is in hand, so that nothing but the swap meets an attack in progress.
    player->CurrentState = UnitState::Attacking;
    player->Swap_Weapon();
    EXPECT_EQ(player->CurrentWeapon->MyItemData->ID, "Sword");
}

TEST_F(Equipment, AnEnemyComesCloseToShoot) {
    wear(raider, "Bow", EquipedSlot::Weapon_0);
    raider->MyAI = AI::Simple;
    raider->EquipGear();
    EXPECT_FLOAT_EQ(raider->AI_CurrentRange, 0.66f);
}

// While gear is put on piece by piece the unit may be far weaker than before and after.
TEST_F(Equipment, ChangingItCostsNoHealth) {
    wear(player, "Coat", EquipedSlot::Outfit);
    world.get<ItemData>("Coat")->Effects = {world.get<TestEffect>("Blow")};
    world.get<TestEffect>("Blow")->isAddPermaBuff = true;
    int rebuiltMeanwhile = 0;
    // The coat's effect rebuilds the stats in the middle of EquipGear, and the perk below takes
    // half of the health ratio away as long as GearChanging is set. If current health were cut to
    // that passing maximum, it would stay low after the gear is on.
    TestEffect::does = [&](Unit& unit) { unit.UpdateStat(); };
    TestPerk::gives = [&](Unit& unit) {
        if (!unit.GearChanging) return;
        unit.Bonus_HP_Ratio -= 0.5f;
        ++rebuiltMeanwhile;
    };
    player->MyUnitData->Current_HP = 100;
    player->EquipGear();
    // Shows that the weak moment did occur; otherwise the two checks below would prove nothing.
    EXPECT_GT(rebuiltMeanwhile, 0);
    EXPECT_EQ(player->Current_Max_HP, 100);
    EXPECT_EQ(player->MyUnitData->Current_HP, 100);
}

TEST_F(Equipment, TheFirstFittingStackFeedsTheWeapon) {
    wear(player, "Bow", EquipedSlot::Weapon_0);
    player->EquipGear();
    EXPECT_TRUE(player->AI_NoAmmo);
    // Adding arrows is enough to load the bow, without a call to FindAmmo. The stack emptied by
    // hand below does need that call, which also takes it out of the bag and leaves the bow alone.
    player->AddItem(some("Arrows", 12));
    ASSERT_TRUE(player->CurrentAmmo);
    EXPECT_EQ(player->CurrentAmmo->Stack, 12);
    player->CurrentAmmo->Stack = 0;
    player->FindAmmo();
    EXPECT_FALSE(player->CurrentAmmo);
    EXPECT_EQ(player->Inventory.size(), 1u);   // an empty stack doesn't stay in the bag
}

TEST_F(Bag, StacksWhatIsAlike) {
    player->AddItem(some("Bread", 2));
    player->AddItem(some("Bread", 3));
    const Shared<Item> better = some("Bread");
    // A different quality keeps this bread apart from the stack of 2 + 3 = 5.
    better->Food_Extra_Quality_ = 0.2f;
    player->AddItem(better);
    ASSERT_EQ(player->Inventory.size(), 2u);
    EXPECT_EQ(player->Inventory[0]->Stack, 5);

    const Shared<Item> sword = some("Sword");
    player->AddItem(sword);
    player->AddItem(sword);
    EXPECT_EQ(player->Inventory.size(), 4u);
    EXPECT_NE(player->Inventory[2], sword);   // the bag keeps copies
}

TEST_F(Bag, ThrownWeaponsShareTheBestOfTheirDamages) {
    const Shared<Item> sharp = some("Knife"), blunt = some("Knife");
    sharp->Actual_Damage = 9;
    blunt->Actual_Damage = 4;
    raider->AddItem(blunt);
    raider->AddItem(sharp);
    // Blunt, sharp, blunt: the stack rises from 4 to 9 and must not fall back when a worse knife
    // joins it.
    raider->AddItem(blunt);
    ASSERT_EQ(raider->Inventory.size(), 1u);
    EXPECT_EQ(raider->Inventory[0]->Stack, 3);
    EXPECT_EQ(raider->Inventory[0]->Actual_Damage, 9);
    EXPECT_EQ(raider->ThrowingWeapon, raider->Inventory[0]);
}

TEST_F(Bag, MerchantsStockUpOnRounds) {
    raider->MyGRT = GearRequestType::Merchant;
    raider->AddItem(some("Arrows", 30));
    // The first lot is multiplied by 16, 30 becoming 480. A lot added to a stack he already has
    // counts 7 times: 480 + 210 = 690.
    EXPECT_EQ(raider->Inventory[0]->Stack, 480);
    raider->AddItem(some("Arrows", 30));
    EXPECT_EQ(raider->Inventory[0]->Stack, 690);
}

// Otherwise whoever sold him a box could steal sixteen.
TEST_F(Bag, WhatThePlayerSellsToAMerchantStaysAsItWas) {
    raider->MyGRT = GearRequestType::Merchant;
    const Shared<Item> sold = some("Arrows", 30);
    // The mark switches the multiplying off for the first lot and for the second, so 30 + 30 stays
    // 60.
    sold->isFromPlayer = true;
    raider->AddItem(sold);
    raider->AddItem(sold);
    EXPECT_EQ(raider->Inventory[0]->Stack, 60);
}

// What somebody wears isn't for sale.
TEST_F(Bag, HalfOfTheMerchantsKeepWhatCanBeThrownForThemselves) {
    raider->MyGRT = GearRequestType::Merchant;
    int kept = 0;
    for (int merchant = 0; merchant < 100; ++merchant) {
        raider->Inventory.clear();
        // The choice is made anew for each merchant, so what the last one decided has to be
        // cleared away.
        raider->ThrowingWeapon = nullptr;
        raider->BlockAutoEquipThrowWeapon = false;
        raider->AddItem(some("Knife", 2));
        raider->EquipGear();
        kept += raider->Inventory[0]->Equiped_Slot != EquipedSlot::None;
    }
    // With even chances about 50 of 100 keep their knives. The bounds lie six standard deviations
    // of 5 away, so chance alone will hardly break the test.
    EXPECT_GT(kept, 20);
    EXPECT_LT(kept, 80);
}

TEST_F(Bag, HoldsTenPiecesOfGear) {
    // Fifty loaves don't count as gear. Ten caps are just allowed, the coat is the eleventh piece,
    // and taking it out brings the bag back within the limit.
    player->AddItem(some("Bread", 50));
    for (int i = 0; i < 10; ++i) player->AddItem(some("Cap"));
    EXPECT_FALSE(player->Check_Inv_Over());
    player->AddItem(some("Coat"));
    EXPECT_TRUE(player->Check_Inv_Over());
    player->RemoveItem_Type(world.get<ItemData>("Coat"));
    EXPECT_FALSE(player->Check_Inv_Over());
}
