/*
 * Checks that the settings screen and the player's profile agree with one another. Two tests open
 * a small hand-written screen on a profile they have filled in, and read the widgets back. A third
 * works the full interface: it moves widgets, applies them, then loads a new profile to see what
 * was stored. The fixture has to set GameManager's instance before a test asks for the profile,
 * which is reached through it. The last test stands apart and compares device codes with the save
 * key.
 */
#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/saves/save_cipher.h"
#include "core/string_data.h"
#include "core/system_option.h"
#include "core/translator.h"
#include "engine/platform/files.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "tests/support/test_world.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"

namespace {

// One object can fill two fields of the screen: C is both HideHelmat_Toggle and HelmatToggle1, F
// both AutoConsumeToggle and AutoConsume. Tests therefore ask the Toggle for its value and the
// object for being on. The button Next calls OnBefore and Before calls OnNext, so Before is the
// one that raises the level.
struct Settings : TestWorld {
    Settings() : TestWorld(R"(
        - Game  off
            GameManager
            Translator
        - Screen
            Canvas
            SystemOption
                Slow = "느림", Normal = "보통", Fast = "빠름", Fastest = "최고"
                frame60_Toggle = A, LetterShadow_Toggle = B, HideHelmat_Toggle = C, HideHelmat_Companion_Toggle = D, DisplayDMG_Toggle = E
                AutoConsumeToggle = F, MasterSoundSilder = G, BGMSoundSilder = H, AmbientSoundSilder = I, RightSideButtonSizer = J
                Opt_Level_Displayer = Level, NextButton = Next, BeforeButton = Before, AutoConsume = F, HelmatToggle1 = C, HelmatToggle2 = D
            - A
                Toggle
            - B
                Toggle
            - C
                Toggle
            - D
                Toggle
            - E
                Toggle
            - F
                Toggle
            - G
                Slider
            - H
                Slider
            - I
                Slider
            - J
                Slider  to = 2
            - Level
                Label
            - Next
                Button  onClick = Screen.OnBefore
            - Before
                Button  onClick = Screen.OnNext
    )") {
        // A mistake in the scene text shows here. EXPECT doesn't stop the test, so failures after
        // this one may merely follow from it.
        EXPECT_EQ(problems, "");
        // The instances are global, so each fixture points them at its own world before profile()
        // reads through them.
        GameManager::instance = get<GameManager>("Game");
        Translator::instance = get<Translator>("Game");
    }
    PlayerProfile& profile() { return *GameManager::instance->MyPlayerProfile; }
    SystemOption& screen() { return *get<SystemOption>("Screen"); }
    std::string level() { return get<Label>("Level")->text; }
};

TEST(Settings, TheLevelsEndWhereTheButtonsDo) {
    Settings game;
    game.profile().Optimization_Level = 0;
    game.screen().OpenSystemOption();
    std::string seen = game.level();
    // From level 0 the four presses give 보통, 빠름, 빠름, 빠름: the buttons stop at the third word, and
    // Fastest is never reached. Four presses the other way give 보통 and then 느림 three times.
    for (int press = 0; press < 4; ++press) {
        game.get<Button>("Before")->click();
        seen += " " + game.level();
    }
    for (int press = 0; press < 4; ++press) {
        game.get<Button>("Next")->click();
        seen += " " + game.level();
    }
    EXPECT_EQ(seen, "느림 보통 빠름 빠름 빠름 보통 느림 느림 느림");

    // Written past the buttons, so the display alone must cope: 5 has no word, and the label says
    // "Empty".
    game.profile().Optimization_Level = 5;   // from a file of another time
    game.screen().DisplayOptLevel();
    EXPECT_EQ(game.level(), "Empty");
}

TEST(Settings, ShowTheProfileAndTheFeaturesItHas) {
    Settings game;
    game.profile().Enable60fps = false;
    game.profile().MasterVolume = 0.25f;
    game.profile().RightSideButtonUISize_ = 2;
    game.screen().OpenSystemOption();
    EXPECT_FALSE(game.get<Toggle>("A")->value());
    EXPECT_TRUE(game.get<Toggle>("B")->value());
    EXPECT_EQ(game.get<Slider>("G")->value(), 0.25f);
    EXPECT_EQ(game.get<Slider>("J")->value(), 2);
    // The scene doesn't mark these three as off, yet they must be off once the screen is open, as
    // this profile has none of their features.
    EXPECT_FALSE(game.object("C")->isOn() || game.object("D")->isOn() || game.object("F")->isOn());

    game.profile().DR_AutoConsume_Enabled = true;   // asked for meanwhile: the page shows it the next time the game starts
    game.screen().OpenSystemOption();
    EXPECT_FALSE(game.object("F")->isOn());
    // Done by hand in place of the next start. With the flag set, opening must leave the object
    // on.
    game.object("F")->setOn(true);
    game.screen().OpenSystemOption();
    EXPECT_TRUE(game.object("F")->isOn());
}

// The real screen, as the player uses it.
TEST(Settings, AreKeptAndInForce) {
    // The process number keeps test runs at the same time out of each other's files.
    setDataFolder(std::filesystem::temp_directory_path() / ("settings-" + std::to_string(getpid())));
    TestWorld world(R"(
        - Sounds
            SoundManager
        - Words
            Translator
        - Hero  off
            Unit
        - Interface  use InterfaceTree
        - Game  off
            GameManager  PlayerUnit = Hero
    )");
    world.frame();
    GameManager& game = *(GameManager::instance = world.get<GameManager>("Game"));
    UIManager::instance->OpenSystemOptionPanel();
    const SystemOption& screen = *UIManager::instance->MySO;
    screen.frame60_Toggle->setValue(false);
    screen.BGMSoundSilder->setValue(0.5f);
    screen.RightSideButtonSizer->setValue(2);
    EXPECT_TRUE(game.MyPlayerProfile->Enable60fps);   // nothing counts before it is confirmed
    UIManager::instance->MobileUI_Reset_AlphaSet();
    UIManager::instance->MySO->ApplyAndCloseSystemOption();
    EXPECT_FALSE(screen.object().isOn());
    // A slider at 2 means a scale of about 1.37, while the profile keeps the 2 itself.
    EXPECT_NEAR(UIManager::instance->RightButtonPivot->localScale().x, 1.37f, 0.001f);

    // An empty profile replaces the one just changed, so the values below have to come from what
    // was stored.
    game.MyPlayerProfile = makeShared<PlayerProfile>();
    game.Load_Profile();
    EXPECT_FALSE(game.MyPlayerProfile->Enable60fps);
    EXPECT_EQ(game.MyPlayerProfile->BGMVolume, 0.5f);
    EXPECT_EQ(game.MyPlayerProfile->RightSideButtonUISize_, 2);
    EXPECT_EQ(game.MyPlayerProfile->ControlOpacity, 0.5f);
    std::filesystem::remove_all(dataFolder());
}

// Two ids that differ only in their last character must give different codes, and an id of three
// characters gives an empty one.
TEST(DeviceCode, TellsNothingAboutTheKey) {
    const std::string id = "abcd1234567890";
    EXPECT_EQ(deviceCode(id).size(), 6u);
    EXPECT_EQ(deviceCode(id).find(saveKeyFor(id)), std::string::npos);
    EXPECT_NE(deviceCode(id), deviceCode("abcd1234567891"));
    EXPECT_EQ(deviceCode("abc"), "");
}

}  // namespace
