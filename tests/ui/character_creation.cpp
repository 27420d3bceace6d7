/*
 * Walks through character creation: cleaning typed names, choosing perks, naming the character,
 * rolling looks and browsing haircuts. The UI tests drive the UIManager handlers directly and read
 * the result from button states, warnings and the player's own records. CC_Next_Button is the
 * common gate, closed while the current page is not acceptable.
 */
#include "engine/drawing/sprite_renderer.h"
#include "engine/input/input.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/typed_name.h"

namespace {

TEST(CharacterCreation, TypedNamesStayWhatTheyLookLike) {
    EXPECT_EQ(plainName("한별"), "한별");
    EXPECT_EQ(plainName("a\tb\n"), "ab");
    EXPECT_EQ(plainName(" "), " ");
    // Angle and square brackets become their full-width twins, so a name looks the same but can no
    // longer be read as a tag or a placeholder.
    EXPECT_EQ(plainName("<b>[PN]"), "＜b＞［PN］");
    // Fourteen syllables go in and twelve come out. The limit counts letters, not bytes: these
    // twelve take 36 bytes in UTF-8.
    EXPECT_EQ(plainName("가나다라마바사아자차카타파하"), "가나다라마바사아자차카타");
}

TEST(CharacterCreation, TwoEqualPerksCannotBeTakenAlong) {
    ScreenGame game;
    game.add("- Brave\n    Perk  id = Brave, Perk_Name = Word, isInitialPerk = true\n- Thrifty\n    Perk  id = Thrifty, Perk_Name = Word, isInitialPerk = true\n"
             "- Word\n    StringData  text = 말\n");
    // With just these two in the pool, stepping the first slot on from Brave must land on Thrifty,
    // which the second slot already holds.
    PerkManager::instance->Initial_Perks = {game.get<Perk>("Brave"), game.get<Perk>("Thrifty")};
    UIManager& ui = game.ui();
    ui.Open_CC();
    Shared<Perk_Use> brave = makeShared<Perk_Use>(), thrifty = makeShared<Perk_Use>();
    brave->Perk_Data = game.get<Perk>("Brave");
    thrifty->Perk_Data = game.get<Perk>("Thrifty");
    game.player()->Initial_Perk1 = brave;
    game.player()->Initial_Perk2 = thrifty;
    ui.Get_Current_Perk_Info();
    while (!game.shows("PerkPage")) ui.CC_Next();

    ui.On_Next_Perk1();
    EXPECT_TRUE(game.shows("Perk_Same_Warning"));
    EXPECT_FALSE(ui.CC_Next_Button->interactable);
    ui.CC_Prev();
    EXPECT_TRUE(ui.CC_Next_Button->interactable);    // back there is still a way on
    ui.CC_Next();
    EXPECT_FALSE(ui.CC_Next_Button->interactable);   // but not past the equal perks
    game.player()->Initial_Perk1 = brave;            // the other sex brings two others
    game.player()->Initial_Perk2 = thrifty;
    ui.CC_Prev();
    ui.CC_Next();
    EXPECT_FALSE(game.shows("Perk_Same_Warning"));
    // One step on and one back returns to Brave, so the block has to lift as soon as the two
    // differ again.
    ui.On_Next_Perk1();
    ui.On_Prev_Perk1();
    EXPECT_TRUE(ui.CC_Next_Button->interactable);

    ui.CC_Next();
    EXPECT_FALSE(ui.CC_Next_Button->interactable);   // nobody goes nameless
    EXPECT_TRUE(ui.Name_Inputter->isFocused());
    EXPECT_TRUE(game.shows("Name_Missing"));         // and is told so
    ui.Name_Inputter->setText("별");
    EXPECT_FALSE(game.shows("Name_Missing"));
    EXPECT_TRUE(ui.CC_Next_Button->interactable);
    EXPECT_EQ(game.player()->MyUnitData->UnitName, "별");

    // A Korean name counts from its first letter on, and once.
    ui.Name_Inputter->setText("");
    // Composing leaves the syllable unfinished in the input method, yet it must already count as a
    // name. Finishing it then may not append it a second time.
    Input::compose("별");
    game.frame();
    EXPECT_FALSE(game.shows("Name_Missing"));
    EXPECT_TRUE(ui.CC_Next_Button->interactable);
    ui.Name_Inputter->finish();
    EXPECT_EQ(game.player()->MyUnitData->UnitName, "별");
}

TEST(CharacterCreation, ChoosingASexRollsAllLooksAnewAndTheSkinGoesOnWhereItsStepsStood) {
    ScreenGame game;
    UIManager& ui = game.ui();
    UnitData& record = *game.player()->MyUnitData;
    ui.CCPos = &game.player()->object();
    ui.Prep_CC();
    ui.Open_CC();
    const int stepsStood = ui.Current_Skin_Color_ID;
    // A marker no roll should leave behind. The sex chosen next is the one the character already
    // has, so the looks must be rolled even when nothing changes.
    record.EyeSize = -1;
    record.MySex == Sex::Male ? ui.On_Male() : ui.On_Female();
    EXPECT_NE(record.EyeSize, -1);
    EXPECT_EQ(ui.Current_Skin_Color_ID, stepsStood);
}

// Dice choose the first haircut, it may be any.
TEST(CharacterCreation, AllHaircutsAreReachedFromAnyOfThem) {
    ScreenGame game;
    UIManager& ui = game.ui();
    ui.CCPos = &game.player()->object();
    ui.Prep_CC();
    ui.Open_CC();
    while (ui.Hair_Prev_Button->interactable) ui.On_Prev_Hair();
    // The walk back has reached the first haircut, so collecting from here to the far end must
    // give the whole list in its own order, without gaps or repeats.
    std::vector<Sprite> seen{game.player()->Hair->sprite};
    while (ui.Hair_Next_Button->interactable) {
        ui.On_Next_Hair();
        seen.push_back(game.player()->Hair->sprite);
    }
    EXPECT_GT(seen.size(), 5u);
    EXPECT_EQ(seen, ui.Current_Hair_Sprites);
}

}  // namespace
