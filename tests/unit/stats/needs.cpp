// Hunger, thirst, water, and the item behind the quick button.
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "engine/core/time.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

namespace {

// Plays the player's hunger, thirst, water and quick item in a running test game. The constructor
// empties the player's bag, and the tests fill it again with carry, set hunger and thirst with
// feel, and let time pass with game.run. A favourite reaches the quick button through
// FavButtonCheck or Auto_Fav, and Use_Fav then uses it. Its cooldown lies in the item itself and
// is counted down as the game runs.
struct Needs : testing::Test {
    TestGame game{"player; friend at 0.3 team 1"};
    Ref<Unit> player = game.player(), other = game.unit("friend");
    UnitData& record = *player->MyUnitData;

    Needs() {
        // Emptied before EquipGear, so that nothing from the first bag is still worn or counted in
        // the stats.
        player->Inventory.clear();
        player->EquipGear();
    }
    Shared<Item> carry(Ref<Unit> unit, const char* id, int stack = 1) {
        const Shared<Item> item = newItem(ItemDataManager::instance->QueryItem(id), stack);
        item->Initialized = true;
        unit->Inventory.push_back(item);
        return item;
    }
    void feel(float hunger, float thirst) {
        record.Current_Hunger = hunger;
        record.Current_Thirst = thirst;
    }
};

}  // namespace

TEST_F(Needs, GrowWithTheLevelAndSlowlierUnderAStrawHat) {
    record.Level = 25;
    feel(0, 0);
    // The first step of the loop comes at once, without any time having passed.
    player->StartHTLoop();
    EXPECT_FLOAT_EQ(record.Current_Hunger, 1.375f);
    EXPECT_FLOAT_EQ(record.Current_Thirst, 2.25f);

    const Shared<Item> hat = makeShared<Item>();
    hat->MyItemData = ItemDataManager::instance->QueryItem("StrawHat");
    ASSERT_TRUE(hat->MyItemData->isAsianConicalHat);
    player->Helmat = hat;
    // One more step falls into these 9.1 seconds. Hunger grows by 1.375 as before, but thirst by
    // 0.5625, a quarter of the 2.25 without the hat.
    game.run(9.1);
    EXPECT_FLOAT_EQ(record.Current_Hunger, 2 * 1.375f);
    EXPECT_FLOAT_EQ(record.Current_Thirst, 2.25f + 0.5625f);

    game.manager().PlayerIsTalking = true;
    // More than twice the time that held a step above, and yet a talking player gets no hungrier.
    game.run(20);
    EXPECT_FLOAT_EQ(record.Current_Hunger, 2 * 1.375f);
}

// "No fight, fire or food makes you thirsty", says the water from the Holy Mountain. The hours still do.
TEST_F(Needs, OnlyTheHoursMakeWhoeverHasDrunkFromTheHolyMountainThirsty) {
    carry(player, "SpringWater")->Use(player);
    // Back to zero after the drink, so that the checks below see just what IncreaseThirst and the
    // loop add.
    feel(0, 0);
    player->IncreaseThirst(20);
    EXPECT_EQ(record.Current_Thirst, 0);
    player->StartHTLoop();
    EXPECT_GT(record.Current_Thirst, 0);
}

TEST_F(Needs, KingsAndCrownsShareTheWater) {
    record.Current_Water = 10;
    player->Current_WaterGainRatio = 1;
    game.manager().myData->PlayerChoice04_ALLY_WITH_KING = true;
    const Shared<Item> crown = makeShared<Item>();
    game.add("- SomeCrown\n    ItemData  ID = SomeCrown, MyType = Helmat, Crown = true\n");
    crown->MyItemData = game.get<ItemData>("SomeCrown");
    player->Helmat = crown;
    // King and crown lower the gain one after the other: 100 * 0.8 * 0.8 = 64, and 10 + 64 = 74.
    player->GainWater(100, true);
    EXPECT_FLOAT_EQ(record.Current_Water, 74);
    // The loss is taken in full and may go below zero: 74 - 100 = -26.
    player->ReduceWater(100, false);
    EXPECT_FLOAT_EQ(record.Current_Water, -26);
}

TEST_F(Needs, TheQuickItemRestsAfterItsUse) {
    const Shared<Item> medkits = carry(player, "MedKit", 2);
    // The reduction is added to 1, so the quick button leaves 1 - 0.2 = 0.8 of the cooldown.
    player->Current_MedkitCDR = -0.2f;
    player->Auto_Fav();
    ASSERT_EQ(player->Current_Fav, medkits);
    record.Current_HP = player->Current_Max_HP / 10;
    player->Use_Fav();
    EXPECT_GT(record.Current_HP, player->Current_Max_HP * 0.4f);
    EXPECT_EQ(medkits->Stack, 1);
    EXPECT_FLOAT_EQ(medkits->CurrentCooldown, medkits->MyItemData->Cooldown * 0.8f);

    player->Use_Fav();   // not yet
    EXPECT_EQ(medkits->Stack, 1);
    const float rest = medkits->CurrentCooldown;
    Time::setScale(0);
    game.run(rest);
    EXPECT_EQ(medkits->CurrentCooldown, rest) << "nothing gets ready while time stands still, as over the bag";
    Time::setScale(1);
    // The half second more leaves room for the last step of the count. With nothing left to count,
    // the timer has to stop by itself as well.
    game.run(rest + 0.5);
    EXPECT_EQ(medkits->CurrentCooldown, 0);
    EXPECT_FALSE(player->ItemTimerOn);

    medkits->Stack = 2;
    // Set again, because a rebuild in the meantime may have computed it anew. The full cooldown
    // below must come from using the bag and not from a lost reduction.
    player->Current_MedkitCDR = -0.2f;
    medkits->Use(player);   // out of the bag
    EXPECT_FLOAT_EQ(medkits->CurrentCooldown, medkits->MyItemData->Cooldown);
}

TEST_F(Needs, PerksOfMedkitsAreForTheQuickButton) {
    const Shared<Item> medkits = carry(player, "MedKit", 100);
    medkits->Favorite = true;
    player->FavButtonCheck();
    player->Perk_Status_HealingWave_Master = true;
    player->Current_HW_Chance = 1;
    for (int use = 0; use < 60; ++use) {
        // Cleared before each use, so that the wave can come again. With a chance of 1 it then
        // comes at every use and ends the cooldown.
        player->HW_Triggered = false;
        player->Use_Fav();
        EXPECT_EQ(medkits->CurrentCooldown, 0) << "it is ready again at once";
    }
    // Sixty uses that spare one in three take about 40 and leave about 60. More than 45 left
    // allows for bad luck, while no sparing at all would leave exactly 40.
    EXPECT_GT(medkits->Stack, 100 - 55) << "one in three isn't used up";

    medkits->Stack = 100;
    // Use doesn't ask whether the item still rests, so all sixty count, and none is spared: 100 -
    // 60 = 40.
    for (int use = 0; use < 60; ++use) medkits->Use(player);
    EXPECT_EQ(medkits->Stack, 40);
    EXPECT_EQ(medkits->CurrentCooldown, medkits->MyItemData->Cooldown);
}

TEST_F(Needs, TheQuickButtonOfAMasterSparesOneThingInThree) {
    const Shared<Item> bandages = carry(player, "Bandage", 100);
    bandages->Favorite = true;
    player->FavButtonCheck();
    for (int use = 0; use < 60; ++use) {
        player->Perk_Status_HealingWave_Master = true;
        // The quick button refuses a thing that rests, so the cooldown is taken away by hand
        // instead of waiting for it.
        bandages->CurrentCooldown = 0;
        player->Use_Fav();
    }
    // About 40 of 60 uses take a bandage. The margin accepts 48 to 72 left, wide enough for
    // chance, yet shutting out the 40 that would be left if none were spared.
    EXPECT_NEAR(bandages->Stack, 60, 12);
}

TEST_F(Needs, WhatIsUsedWhileSomethingRestsIsCountedDownToo) {
    const Shared<Item> medkits = carry(player, "MedKit", 2), bandages = carry(player, "Bandage", 2);
    medkits->Use(player);
    game.run(1);
    // The count is already running for the medkits when the bandages join it. They must be counted
    // down from here on, and the longer rest of the medkits must go on beside them.
    bandages->Use(player);
    game.run(bandages->MyItemData->Cooldown + 0.5);
    EXPECT_EQ(bandages->CurrentCooldown, 0);
    EXPECT_GT(medkits->CurrentCooldown, 0);
}

TEST_F(Needs, WhatRestsIsReadyInTheEndInAnotherPlaceAndAnotherBag) {
    const Shared<Item> medkit = carry(other, "MedKit", 2);
    medkit->Use(other);
    game.setUp(other);
    player->AddItem(medkit);
    // Taken from the bag rather than assumed to be the same object as medkit. Both are checked at
    // the end, so the test holds whether AddItem shares the item or not.
    const Shared<Item> own = player->Inventory.back();
    EXPECT_GT(own->CurrentCooldown, 0);
    game.run(medkit->MyItemData->Cooldown + 1);
    EXPECT_EQ(medkit->CurrentCooldown, 0);
    EXPECT_EQ(own->CurrentCooldown, 0);
}

TEST_F(Needs, MedkitsTakeTheQuickButtonBackWithTheNextFind) {
    carry(player, "ShadeTonic")->Favorite = true;
    player->FavButtonCheck();
    const Shared<Item> tonic = player->Current_Fav;
    // A find that is no medkit leaves the chosen favourite alone. The medkit after it takes the
    // button, although the tonic is still marked as favourite.
    player->AddItem(newItem(ItemDataManager::instance->QueryItem("Jerky")));
    EXPECT_EQ(player->Current_Fav, tonic) << "he has none";
    player->AddItem(newItem(ItemDataManager::instance->MedKit));
    EXPECT_EQ(player->Current_Fav->MyItemData, ItemDataManager::instance->MedKit);
}

TEST_F(Needs, WhatTakesPeaceIsNotEatenInAFight) {
    const Shared<Item> stew = carry(player, "CampStew", 2);
    stew->Favorite = true;
    player->FavButtonCheck();
    GameManager::instance->MyPlayerProfile->DR_AutoConsume = true;
    // Hungry and thirsty enough for AutoConsume to act, as the last test shows with the same 60.
    feel(60, 60);
    player->InCombat = true;
    player->Use_Fav();
    // Without this the pause between two looks could keep the stew whole, and the fight would
    // prove nothing.
    player->AutoConsome_IsInCooldown = false;
    player->AutoConsume();
    EXPECT_EQ(stew->Stack, 2);

    player->InCombat = false;
    player->Use_Fav();
    EXPECT_EQ(stew->Stack, 1);
}

TEST_F(Needs, ABeginnersQuickButtonHealsAgainOnceHeFindsAMedkit) {
    ItemDataManager& items = *ItemDataManager::instance;
    player->Inventory.clear();
    for (const Shared<Item>& item : items.Starter_Pack) player->AddItem(item);
    // Held here as a shared pointer, so the loop can still read the stack after the last medkit is
    // used up.
    const Shared<Item> medkits = player->Current_Fav;
    while (medkits->Stack > 0) {
        player->Use_Fav();
        // Waits out the cooldown. A use that comes too early takes nothing from the stack.
        game.run(medkits->MyItemData->Cooldown + 1);
    }
    player->AddItem(items.MedKit_Item);
    ASSERT_TRUE(player->Current_Fav);
    EXPECT_EQ(player->Current_Fav->MyItemData, items.MedKit);
}

TEST_F(Needs, CompanionsKeepTheirMedkits) {
    other->isCompanion = true;
    other->Inventory.clear();
    const Shared<Item> medkit = carry(other, "MedKit");
    other->Auto_Fav();
    other->Use_Fav();
    EXPECT_EQ(medkit->Stack, 1);
    // The use did happen, as the cooldown shows. It just costs a companion nothing.
    EXPECT_GT(medkit->CurrentCooldown, 0);
}

TEST_F(Needs, TheHungryEatTheCheapestThatHelps) {
    const Shared<Item> skewers = carry(player, "GrilledSkewers"), jerky = carry(player, "Jerky"), beans = carry(player, "CannedBeans"),
                       water = carry(player, "CleanWater"), fruit = carry(player, "MutatedFruit");
    GameManager::instance->MyPlayerProfile->DR_AutoConsume = true;
    // At 25 nothing is touched, at 60 something is, so the point where he starts to eat lies
    // between them.
    feel(25, 25);
    player->AutoConsome_IsInCooldown = false;
    player->AutoConsume();
    EXPECT_EQ(player->Inventory.size(), 5u);

    feel(60, 60);
    player->AutoConsome_IsInCooldown = false;
    player->AutoConsume();
    // Jerky and clean water are gone, one for each need, and the dearer or less fitting things
    // stay. Hunger falls by 40, from 60 to 20.
    EXPECT_EQ(player->Inventory, (std::vector{skewers, beans, fruit}));
    EXPECT_FLOAT_EQ(record.Current_Hunger, 20);
    // AutoConsume has set its own pause, which is why the flag had to be cleared before the calls
    // above.
    player->AutoConsume();   // he has just looked
    EXPECT_EQ(player->Inventory.size(), 3u);
}
