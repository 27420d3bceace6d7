/*
 * Plays the perk, attribute and ability pages as a player does, by pressing named places and
 * buttons, and then reads the result from the unit. Points lie in UnitData and what is learned
 * lies in Perks_Use; the pages spend the one to fill the other. Some tests call a page's method
 * directly, to show that a rule holds even when its button is passed by. Points and levels are set
 * before a page is opened or a card pressed, since that is when the tests expect them to be shown.
 */
#include "perks/ability_screen.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "perks/perk_screen.h"
#include "tests/ui/screen_game.h"

#include <algorithm>
#include <cmath>

namespace {

class CharacterPagesTest : public testing::Test {
protected:
    // The tests count down from these: three perk points, for example, pay for learning a perk and
    // raising it twice.
    CharacterPagesTest() {
        record().Current_Perk_Points = 3;
        record().Current_Attribute_Points = 5;
        record().Current_Ability_Points = 3;
    }
    Unit& player() { return *game.player(); }
    UnitData& record() { return *player().MyUnitData; }
    Perk_CharInfo_Manager& page() { return *game.ui().MyPCM; }
    AbilityPanel& abilities() { return *game.ui().MyAP; }
    bool isClosed(std::string_view place) { return game.get<PerkDisplayer>(place)->LOCKED; }
    // Compares the perk's template, not a name, and gives 0 for a perk that has not been learned.
    int levelOf(std::string_view perk) {
        const Ref<Perk> wanted = Templates::find<Perk>(perk);
        const auto found = std::ranges::find_if(player().Perks_Use, [&](const Shared<Perk_Use>& one) { return one->Perk_Data == wanted; });
        return found == player().Perks_Use.end() ? 0 : (*found)->Perk_Level;
    }

    ScreenGame game;
};

using PerkPage = CharacterPagesTest;
using AbilityPage = CharacterPagesTest;

TEST_F(PerkPage, OnePerkClosesItsTierAndThePointsOpenTheNext) {
    // One short of the five that the row of BarbarianPlace asks for, so the single perk learned
    // below tips it over.
    record().Perk_Points_Invested = 4;
    game.ui().Open_Perk();
    game.press("BarbarianPlace");
    EXPECT_FALSE(page().Learn_Button->interactable);
    EXPECT_NE(page().Required_Invested_PerkPoint_Display->text.find(": 5"), std::string::npos);

    game.press("HealthyPlace");
    game.press("Learn_Button");
    EXPECT_EQ(levelOf("HealthyPerk"), 1);
    EXPECT_EQ(record().Current_Perk_Points, 2);
    // HealthyPerk shuts the other perk of its tier, while GoodHandsPlace is not touched by that
    // choice.
    EXPECT_TRUE(isClosed("BrawlerPlace"));
    EXPECT_FALSE(isClosed("GoodHandsPlace"));

    game.press("BarbarianPlace");   // the fifth point has opened the row
    EXPECT_TRUE(page().Learn_Button->interactable);
    game.press("BrawlerPlace");
    page().LearnPerk();             // whatever calls it: what is closed stays closed
    EXPECT_EQ(levelOf("BrawlerPerk"), 0);
}

TEST_F(PerkPage, ACreatorLearnsTwoOfATierAndKeepsThoseWithoutOne) {
    player().isCreator = true;
    // Filled before the page opens. BrawlerPerk shares its tier with HealthyPerk, so a player
    // could not learn the latter any more; a creator still can.
    player().Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("BrawlerPerk"), 5}), makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("GoodHandsPerk"), 1})};
    game.ui().Open_Perk();
    EXPECT_FALSE(isClosed("HealthyPlace") || isClosed("GourmetPlace"));
    game.press("BrawlerPlace");
    EXPECT_FALSE(page().Upgrade_Button->interactable) << "it is mastered";
    game.press("HealthyPlace");
    game.press("Learn_Button");
    game.press("GourmetPlace");
    game.press("Learn_Button");
    EXPECT_TRUE(isClosed("TenacityPlace"));
    EXPECT_EQ(levelOf("GourmetPerk"), 1);
}

TEST_F(PerkPage, MoreHealthComesFilledOutsideOfFights) {
    game.ui().Open_Perk();
    // Far from full, so that a gain of just the new health can be told from a complete refill.
    record().Current_HP = 50;
    const float before = player().Current_Max_HP;
    game.press("HealthyPlace");
    game.press("Learn_Button");
    const float more = player().Current_Max_HP - before;
    ASSERT_GT(more, 0);
    EXPECT_NEAR(record().Current_HP, 50 + more, 0.5f);
    // In a fight the upgrade must leave the current health where it was.
    player().InCombat = true;
    page().UpgradePerk();
    EXPECT_NEAR(record().Current_HP, 50 + more, 0.5f);
}

TEST_F(PerkPage, AttributesCountOnceApplied) {
    game.ui().Open_Perk();
    for (int i = 0; i < 3; ++i) game.press("AddStrength");
    game.press("AddWisdom");
    // Pressing only marks points for adding. The record changes with ApplyButton, which turns five
    // points into one left and four invested.
    EXPECT_EQ(record().Strength, 0);
    game.press("ApplyButton");
    EXPECT_EQ(record().Strength, 3);
    EXPECT_EQ(record().Wisdom, 1);
    EXPECT_EQ(record().Current_Attribute_Points, 1);
    EXPECT_EQ(record().Stats_Points_Invested, 4);

    page().Add_Charisma();
    page().Add_Charisma();          // there was one left
    EXPECT_EQ(page().Charisma_To_Add, 1);
    game.press("MyInfoButton");
    // A point marked but never applied is not lost by turning to the other page.
    EXPECT_EQ(page().ReservedAttributePoints, 1);
}

TEST_F(PerkPage, AnAttributeTellsWhatItIsWorth) {
    game.ui().Open_Perk();
    for (const char* attribute : {"Strength", "Constitution", "Dexterity", "Inteligence", "Wisdom", "Charisma"}) {
        page().On_AttributeInfo(attribute);
        // Cuts off the first line, whose digits don't count, and looks for a digit other than 0 in
        // the rest. The text must contain a line break, or substr would throw.
        const std::string text = page().AttributeDetailDisplayer->text, figures = text.substr(text.find('\n'));
        EXPECT_EQ(figures.find_first_of("123456789"), text.npos) << "nothing is spent on " << attribute << ", but " << text;
    }
    // Thirty points at 0.25, 0.5 and 0.2 percent each make 7.5, 15 and 6. One more below makes the
    // middle one 15.5.
    record().Wisdom = 30;
    page().On_AttributeInfo("Wisdom");
    for (const char* figure : {"-7.5%", "+15%", " 6%"})
        EXPECT_NE(page().AttributeDetailDisplayer->text.find(figure), std::string::npos) << page().AttributeDetailDisplayer->text;

    page().Add_Wisdom();   // he reads on while he spends
    page().ApplyAttribute();
    EXPECT_NE(page().AttributeDetailDisplayer->text.find("+15.5%"), std::string::npos) << page().AttributeDetailDisplayer->text;
}

TEST_F(PerkPage, ACompanionLearnsWhateverHeLikes) {
    game.enter("friend");
    const Ref<Unit> companion = game.unit("friend");
    companion->isCompanion = true;
    companion->MyUnitData->Current_Perk_Points = 2;
    // The screen is switched on by hand and given the companion, because Open_Perk shows the
    // player's own page.
    game.ui().Perk_CharInfo_Screen->setOn(true);
    page().Initialize(companion);
    for (const char* place : {"CompanionAttackPlace", "CompanionCalmPlace"}) {
        game.press(place);
        game.press("Learn_Button");
    }
    // Two points paid for two perks, and learning the first did not close the second.
    EXPECT_EQ(companion->Perks_Use.size(), 2u);
    EXPECT_FALSE(game.shows("AttributePart"));
    game.press("CompanionInfoButton");
    EXPECT_FALSE(game.shows("EXP_Text"));
    game.press("Close");
    // What was hidden for the companion has to come back when the same page shows the player
    // again.
    game.ui().Open_Perk();
    EXPECT_TRUE(game.shows("AttributePart"));
}

TEST_F(PerkPage, ItsPointsCallFromTheMenuUntilTheyAreSpent) {
    game.ui().OpenMenu();
    EXPECT_TRUE(game.ui().Perk_Point_Text->text.ends_with("(+3)"));
    game.ui().Open_Perk();
    game.press("BrawlerPlace");
    game.press("Learn_Button");
    // Learning took one point and these take the other two. At zero the menu's text must lose its
    // bracket.
    for (int i = 0; i < 2; ++i) game.press("Upgrade_Button");
    EXPECT_FALSE(game.ui().Perk_Point_Text->text.ends_with(")"));
}

TEST_F(PerkPage, KnowsWhatResistanceStops) {
    game.ui().Open_Perk();
    // The ratio is the share of damage that still comes through, so the label tells the rest: 0.8
    // would read as 20%. Resistance 0.25 is written as 25 and 1 as 100. Expecting the unit's own
    // result keeps the label true to the formula.
    const auto stopped = [&](float resistance) { return std::to_string(std::lround((1 - player().GiveMeReductionRatio(resistance)) * 100)) + "%"; };
    EXPECT_EQ(game.get<Label>("WhatResistanceStops")->text, "25는 피해 " + stopped(0.25f) + ", 100은 " + stopped(1) + "를 막음. '모든 저항'은 따로 더해짐");
}

TEST_F(PerkPage, IsWalkedWithTheKeyboard) {
    game.ui().Open_Perk();
    for (const Key key : {Key::Right, Key::Right, Key::Down, Key::Left, Key::Up}) game.tap(key);
    // Two steps right, one down, one left and one up must end on this place, which Enter then
    // learns.
    EXPECT_EQ(page().Current_PD, game.get<PerkDisplayer>("BrawlerPlace"));
    game.tap(Key::Enter);
    EXPECT_EQ(levelOf("BrawlerPerk"), 1);
    game.tap(Key::Escape);
    EXPECT_TRUE(game.shows("Menu"));
}

TEST_F(AbilityPage, RaisingWaitsForThePlayersLevel) {
    game.ui().Open_AbilityPenal();
    game.press("KineCard");
    game.press("LearnButton");
    EXPECT_EQ(levelOf("KinePerk"), 1);
    EXPECT_TRUE(game.shows("LevelIsTooLow"));
    // Called past the button, the method must refuse as well.
    abilities().Upgrade();
    EXPECT_EQ(levelOf("KinePerk"), 1);
    // The level needed is twelve times the perk's present level: 12 to leave the first, 24 to
    // leave the second. So the upgrade works once and the warning is back at once.
    record().Level = 12;
    game.press("KineCard");
    game.press("UpgradeButton");
    EXPECT_EQ(levelOf("KinePerk"), 2);
    EXPECT_TRUE(game.shows("LevelIsTooLow"));
    abilities().Current_AD->SyncTarget->Perk_Level = 5;
    for (const int level : {59, 60}) {   // five times twelve
        record().Level = level;
        // Pressed again after each change of level, so that the panel shows the new state. At 60
        // the warning is gone, yet a perk at level 5 still cannot be raised.
        game.press("KineCard");
        EXPECT_EQ(game.shows("LevelIsTooLow"), level < 60);
        EXPECT_FALSE(abilities().UpgradeButton->interactable);
    }
}

TEST_F(AbilityPage, OnlyTwoAreUsedAtATimeAndNoneChangesInAFight) {
    game.ui().Open_AbilityPenal();
    for (const char* card : {"KineCard", "ThunderCard", "PrisonCard"}) {
        game.press(card);
        game.press("LearnButton");
        game.press("ActivateButton");
    }
    EXPECT_TRUE(game.shows("Warning"));
    // The ability learned last stands at the end of the list, so this is the one from PrisonCard:
    // learned, but refused as the third active one.
    EXPECT_FALSE(player().Perks_Use.back()->Ability_Activated);
    game.press("KineCard");
    player().InCombat = true;
    game.press("DeActivateButton");
    EXPECT_TRUE(game.shows("Warning2"));
    EXPECT_FALSE(game.shows("Warning"));   // both have the same line
    player().InCombat = false;
    // The fight is over, so this frees a place, and PrisonCard can take it.
    game.press("DeActivateButton");
    game.press("PrisonCard");
    game.press("ActivateButton");
    EXPECT_TRUE(player().Perks_Use.back()->Ability_Activated);

    player().Perks_Use.clear();     // unlearned, or another game
    // Opening must look into Perks_Use anew. A card that held on to its former entry would still
    // offer DeActivateButton.
    game.ui().Open_AbilityPenal();
    game.press("PrisonCard");
    EXPECT_FALSE(game.shows("DeActivateButton"));
    EXPECT_TRUE(game.shows("LearnButton"));
}

}  // namespace
