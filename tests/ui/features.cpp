/*
 * Exercises the feature panel: refunds of spent points, daily gifts, ammunition by weapon, and
 * switches that act at once. The fixture opens the panel over a data folder of its own, and the
 * tests press its entries by name, then look at the player's record, inventory or profile. Gifts
 * depend on the wall clock and on random draws, so tests that pin either one must release it
 * again.
 */
#include "core/feature_panel.h"
#include "core/saves/player_profile.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "engine/platform/files.h"
#include "items/item.h"
#include "items/item_data.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/ui/screen_game.h"

namespace {

class Features : public testing::Test {
protected:
    Features() {
        game.add("- Home\n    BuildingManager\n");
        game.frame();
        // The process id keeps test processes running side by side out of each other's files; the
        // destructor deletes the folder.
        setDataFolder(std::filesystem::temp_directory_path() / ("features-" + std::to_string(getpid())));
        panel().Open();
    }
    ~Features() { std::filesystem::remove_all(dataFolder()); }
    FeaturePanel& panel() { return *game.get<FeaturePanel>("Features"); }
    UnitData& record() { return *game.player()->MyUnitData; }
    // Adds up stack sizes rather than entries, so one stack of ten bars counts as 10.
    int countOf(std::string_view kind) {
        int count = 0;
        for (const Shared<Item>& one : game.player()->Inventory)
            if (one->MyItemData == Templates::find<ItemData>(kind)) count += one->Stack;
        return count;
    }

    ScreenGame game;
};

TEST_F(Features, GiveBackWhatWasSpentOnOneThingAndLeaveTheRest) {
    auto& perks = game.player()->Perks_Use;
    // One perk for each outcome: the first reset removes one, the second another, and the one that
    // is left must be an initial perk, which no reset takes away.
    for (const char* perk : {"BrawlerPerk", "KinePerk", "WarriorPerk"}) perks.push_back(makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>(perk), 1}));
    record().Perk_Points_Invested = 4;
    record().Ability_Points_Invested = 2;
    record().Stats_Points_Invested = record().Wisdom = 3;

    game.press("ResetPerks");
    EXPECT_EQ(record().Current_Perk_Points, 4);
    EXPECT_EQ(record().Current_Ability_Points, 0);
    EXPECT_EQ(perks.size(), 2u);
    game.press("ResetAbilities");
    EXPECT_EQ(record().Current_Ability_Points, 2);
    ASSERT_EQ(perks.size(), 1u);
    EXPECT_TRUE(perks.front()->Perk_Data->isInitialPerk);
    game.press("ResetAttributes");
    EXPECT_EQ(record().Current_Attribute_Points, 3);
    EXPECT_EQ(record().Wisdom, 0);
}

TEST_F(Features, ADoubleTapOpensThemAndUsesNone) {
    panel().Close();
    game.ui().FeaturePanelButton_Village->setOn(true);
    game.run(0.3);
    const Vec2 finger = Widget::of(*game.ui().FeaturePanelButton_Village).centre();
    // Both taps hit the same spot, and the first already opens the panel. The second must neither
    // close it nor set off an entry lying under the finger.
    for (int i = 0; i < 2; ++i) game.tap(finger);
    EXPECT_TRUE(panel().object().isOn());
    EXPECT_FALSE(GameManager::instance->MyPlayerProfile->Hide_Helmat);
}

TEST_F(Features, AGiftComesOnceADay) {
    using namespace std::chrono_literals;
    const LocalTime noon = *dateFromText("2031-04-09 12:00:00");
    WallClock::set(noon);
    game.press("PowerSourceBars");
    EXPECT_EQ(countOf("PowerSourceBar"), 10);
    EXPECT_TRUE(game.shows("BelowThePage")) << "what he got";
    // Offsets from the first claim at noon. After 19 hours it is 07:00 the next day, still too
    // early, so a new date alone is not enough; 24 hours are. The last case sets the clock back a
    // year, which must not lock the gift until that time comes round again.
    for (const auto& [later, isThere] : {std::pair<std::chrono::seconds, bool>(0s, false), {19h, false}, {24h, true}, {-24h * 365, true}}) {
        WallClock::set(noon + later);
        panel().Close();
        panel().Open();
        game.run(0.3);
        EXPECT_EQ(Widgets::press("PowerSourceBars"), isThere) << dateText(noon + later);
        EXPECT_TRUE(Widgets::find("LootBot")) << "each has a day of its own";
    }
    // The clock is global, so later tests would otherwise stay in 2031.
    WallClock::useSystem();
}

TEST_F(Features, TheCacheHasRoundsForTheWeaponInHandAndAnEmptyOneIsNotUsedUp) {
    game.player()->CurrentWeapon = makeShared<Item>();
    game.player()->CurrentWeapon->MyItemData = Templates::find<ItemData>("PumpShotgun");
    // Nothing is given for the pump shotgun, and the claim must stay open: the pistol's 480 rounds
    // below come on the same day.
    game.press("AmmunitionCache");
    game.player()->CurrentWeapon->MyItemData = Templates::find<ItemData>("OldPistol");
    const int before = countOf("PistolRounds");
    game.press("AmmunitionCache");
    EXPECT_EQ(countOf("PistolRounds"), before + 480);

    game.player()->CurrentWeapon->MyItemData = Templates::find<ItemData>("Machete");
    // A reference into the save data. Clearing it before each draw makes the cache claimable
    // again, and text in it afterwards means the cache was used up.
    std::string& taken = game.manager().myData->AmmunitionCacheTime;
    for (const auto& [drawn, holdsSome] : {std::pair{AmmoType::Shotgun, false}, {AmmoType::Bolt, true}}) {   // any kind there is
        taken.clear();
        // Forces the draw to this ammunition type, since the machete does not decide one.
        Random::scriptNext({static_cast<double>(drawn)});
        panel().AmmunitionCache();
        Random::clearScript();
        EXPECT_EQ(!taken.empty(), holdsSome);
    }
}

TEST_F(Features, WorkAtOnceAndStayInTheProfile) {
    record().Current_CarryWeight = 400;
    game.press("LargeBackpack");
    // The 100 less must show in the record straight away, without reopening the panel.
    EXPECT_EQ(record().Current_CarryWeight, 300);
    game.press("AutomaticConsumption");
    EXPECT_TRUE(game.manager().MyPlayerProfile->DR_AutoConsume);
    game.press("Close");
    EXPECT_FALSE(game.manager().Paused);
}

}  // namespace
