#include "core/feature_panel.h"
#include "core/saves/player_profile.h"
#include "items/item.h"
#include "items/item_data.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/ui/screen_game.h"

namespace {

class Features : public testing::Test {
protected:
    Features() {
        game.manager().Disable_Save = true;
        panel().Open();
    }
    FeaturePanel& panel() { return *game.get<FeaturePanel>("Features"); }
    UnitData& record() { return *game.player()->MyUnitData; }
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

TEST_F(Features, TheCacheHasRoundsForTheWeaponInHand) {
    const int before = countOf("PistolRounds");
    game.player()->CurrentWeapon = makeShared<Item>();
    game.player()->CurrentWeapon->MyItemData = Templates::find<ItemData>("OldPistol");
    panel().AmmunitionCache();
    EXPECT_EQ(countOf("PistolRounds"), before + 480);
}

TEST_F(Features, WorkAtOnceAndStayInTheProfile) {
    record().Current_CarryWeight = 400;
    game.press("LargeBackpack");
    EXPECT_EQ(record().Current_CarryWeight, 300);
    game.press("AutomaticConsumption");
    EXPECT_TRUE(game.manager().MyPlayerProfile->DR_AutoConsume);
    game.press("Close");
    EXPECT_FALSE(game.manager().Paused);
}

}  // namespace
