// The real game, launched with its own data, up to its menu and into its places.
#include "tests/support/test_world.h"

#include "core/game_manager.h"
#include "core/loading_screen.h"
#include "core/records/scene_records.h"
#include "core/scene_loader.h"
#include "core/scene_manager.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "engine/platform/store.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"
#include "ui/scene/scene_behaviours.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"

#include <filesystem>

namespace {

namespace fs = std::filesystem;

struct LaunchTest : testing::Test {
    const fs::path home = fs::temp_directory_path() / ("launch-" + std::to_string(::getpid()));
    TestWorld world;

    LaunchTest() {
        fs::remove_all(home);
        setDataFolder(home);
        Device::setLanguage("ko");
        Scenes::load("Boot");
        wait([] { return GameManager::instance && GameManager::instance->GameIsREADY; });
    }
    ~LaunchTest() override { fs::remove_all(home); }

    GameManager& game() { return *GameManager::instance; }
    SceneLoader& place() { return *SceneLoader::instance; }

    template <class Condition> void wait(Condition condition) {
        for (int frames = 0; frames < 1000 && !condition(); ++frames) world.frame();
        ASSERT_TRUE(condition()) << "nothing came of it within 20 seconds";
    }
    void arrive() {
        wait([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted_After; });
    }
};

TEST_F(LaunchTest, TheWayIntoAPlaceAndBackKeepsWhatThePlayerCarries) {
    EXPECT_FALSE(game().PlayerUnit->object().isActive()) << "nobody walks behind the menu";
    game().GoTo_Scene01();
    arrive();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_TRUE(game().PlayerUnit->Can_Control);
    EXPECT_FALSE(SceneManager::instance->SceneMoving);
    EXPECT_FALSE(LoadingScreen::Instance->object().isOn() && LoadingScreen::Instance->CurrentProgress < 100);

    game().PlayerUnit->MyUnitData->Current_Water = 77;
    game().GoTo_TestZone();
    arrive();
    EXPECT_EQ(Scenes::current(), "TestZone");
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 77);
}

// The old music is still fading when the next place begins.
TEST_F(LaunchTest, EveryPlaceHasItsOwnMusic) {
    const auto hears = [&](std::string_view track) {
        world.run(4);
        const SoundManager& sounds = *SoundManager::instance;
        EXPECT_EQ(sounds.CurrentSceneBGM.name(), track);
        EXPECT_TRUE(sounds.SceneBGM_Player->isPlaying());
        EXPECT_EQ(sounds.SceneBGM_Player->volume(), 1);
        EXPECT_EQ(sounds.MasterMixer->level, 0) << "the silence of the journey is over";
    };
    hears("the_price_of_water");
    game().GoTo_Scene01();
    arrive();
    hears("below_the_sand");
    game().GoTo_MainMenu();
    world.frame();
    arrive();
    hears("the_price_of_water");
}

TEST_F(LaunchTest, APlaceIsFoundAsItWasLeftAndANewGameFindsItUntouched) {
    game().GoTo_Scene01();
    arrive();
    const auto isOpen = [&] { return world.get<Door>("LabShutter")->MyDoorData->Opend; };
    const auto lanternBurns = [&] { return world.object("LabLantern")->isOn(); };
    world.get<Door>("LabShutter")->Open();
    world.object("LabLantern")->setOn(false);

    game().GoTo_TestZone();
    arrive();
    game().GoTo_Scene01();
    arrive();
    EXPECT_TRUE(isOpen());
    EXPECT_FALSE(world.object("Barrier")->isOn());
    EXPECT_FALSE(lanternBurns());

    game().GoTo_MainMenu();
    world.frame();
    arrive();
    game().NewGame();
    game().GoTo_Scene01();
    arrive();
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(lanternBurns());
}

// One gap in a scene's data costs what hangs on it, never the whole game.
TEST_F(LaunchTest, AnErrorInAScenesStartLeavesTheOtherStepsAlone) {
    game().GoTo_Scene01();
    wait([] { return bool(SceneLoader::instance) && Scenes::current() == "Scene01_Lab"; });
    place().SPz.resize(1);              // a pool that isn't there
    place().Unit_To_Save_Scene.push_back(nullptr);
    game().Enter_Index = 12;            // a gate that the scene doesn't have
    arrive();
    EXPECT_TRUE(place().SceneLoadingCompleted);
    world.expectError("a spawning pool");
}

TEST_F(LaunchTest, AGameFromAnUnknownSceneEndsInTheMenu) {
    game().GoTo_Scene01();
    arrive();
    SceneManager::instance->GoToScene("../../etc", true, 0);
    world.expectError("there is no scene");
    world.frame();
    arrive();
    EXPECT_EQ(Scenes::current(), main_menu_scene);
}

TEST_F(LaunchTest, AWayThatLeadsNowhereLeavesThePlayerWhereHeIs) {
    game().GoTo_Scene01();
    arrive();
    SceneManager::instance->GoToScene("Scene99_Nowhere", false, 0);
    world.expectError("there is no scene");
    world.run(1);
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_TRUE(game().PlayerUnit->Can_Control);
}

TEST_F(LaunchTest, TheSceneIsDrawnAsFinelyAsTheProfileSays) {
    using enum ResolutionType;
    struct Case { int level; ResolutionType before, asked; bool opening; ResolutionType after; };
    for (const Case& one : {Case{0, Low, Low, false, Low}, Case{0, Normal, Low, false, High}, Case{1, High, Low, false, Low}, Case{2, Low, High, true, High},
                            Case{2, High, Low, false, Lowest}, Case{3, High, Lowest, false, Low}, Case{7, High, Lowest, false, Lowest}}) {
        game().MyPlayerProfile->Optimization_Level = one.level;
        game().CurrentRT = one.before;
        game().SetResolution(one.asked, one.opening);
        EXPECT_EQ(game().CurrentRT, one.after) << "level " << one.level;
    }
}

TEST_F(LaunchTest, AFailedReviewIsThankedForAndLeavesNoMessageBehind) {
    Store::nextError = "no connection";
    game().StartReview();
    EXPECT_TRUE(UIManager::instance->ConnectingMessage->isOn());
    world.run(1);
    Store::nextError.clear();
    EXPECT_FALSE(UIManager::instance->ConnectingMessage->isOn());
    EXPECT_TRUE(game().MyPlayerProfile->AlreadyReviewed);
    game().RequestReview();
    EXPECT_FALSE(UIManager::instance->ReviewRequestPopUp->isOn());
}

// --- games and slots

struct GameFlow : LaunchTest {
    void pretendSaved(std::initializer_list<int> slots) {
        game().ALL_Datas.clear();
        for (int slot : slots) {
            game().ALL_Datas.push_back(makeShared<GameData_Pack>());
            game().ALL_Datas.back()->My_Data_Index = slot;
        }
    }
    void startGame() {
        game().NewGame();
        game().GoTo_Scene01();
        arrive();
    }
    void untilSaved() {
        wait([&] { return !game().Saving; });
    }
};

TEST_F(GameFlow, ANewGameTakesTheLowestFreeSlotAndASixthIsRefused) {
    pretendSaved({0, 1, 3});
    game().NewGame();
    EXPECT_EQ(game().Current_Data_Index, 2);
    EXPECT_TRUE(UIManager::instance->MyYesNoPopUp->object().isOn());

    pretendSaved({0, 1, 2, 3, 4});
    game().NewGame();
    EXPECT_EQ(game().Current_Data_Index, 2);
    EXPECT_TRUE(UIManager::instance->Message_PopUp->isOn());
}

TEST_F(GameFlow, LeavingSavesTheVeryLastMomentEvenWhileAnEarlierSaveRuns) {
    startGame();
    game().Save(true);
    game().PlayerUnit->MyUnitData->Current_Water = 55;
    game().QuitGame();
    game().QuitGame();   // pressed twice
    wait([] { return Scenes::current() == main_menu_scene; });
    arrive();
    ASSERT_EQ(game().ALL_Datas.size(), 1u);
    EXPECT_EQ(game().ALL_Datas[0]->MyGameData->UnitData_DB.front()->Current_Water, 55);

    game().ContinueGame_Real();
    arrive();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 55);
}

TEST_F(GameFlow, AJourneyRightAfterASaveTakesEverythingAlong) {
    startGame();
    untilSaved();
    game().Save(true);
    game().PlayerUnit->MyUnitData->Current_Water = 42;   // earned while the save still waits
    game().GoTo_TestZone();
    arrive();
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 42);
}

TEST_F(GameFlow, ASaveThatStillWaitsReachesItsOwnGame) {
    startGame();
    untilSaved();
    game().PlayerUnit->MyUnitData->Current_Water = 42;
    game().Save(true);
    game().QuitGame_WithoutSaving();
    world.frame();
    arrive();
    startGame();
    untilSaved();
    game().InitialLoad_ALL_DataPacks();
    ASSERT_EQ(game().ALL_Datas.size(), 2u);
    for (const int slot : {0, 1}) EXPECT_EQ(game().ALL_Datas[slot]->MyGameData->UnitData_DB.front()->Current_Water, slot == 0 ? 42 : 0);
}

TEST_F(GameFlow, ADeletedGameDoesNotComeBack) {
    startGame();
    untilSaved();
    game().Save(true);
    game().DeleteData(game().SlotPath(0));
    world.run(1);
    game().Save(true);
    world.run(1);
    EXPECT_FALSE(fs::exists(game().SlotPath(0)));
    EXPECT_FALSE(UIManager::instance->SavingMessage->isOn());
}

TEST_F(GameFlow, WhoCanNotBeSavedStaysInTheGame) {
    startGame();
    untilSaved();
    fs::remove(game().SlotPath(0));
    fs::create_directories(game().SlotPath(0) + "/in the way");
    game().QuitGame();
    world.run(2);
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_FALSE(UIManager::instance->SavingMessage->isOn());
    EXPECT_TRUE(UIManager::instance->ExitGamePopUp_2->isActive()) << "and can leave without saving";
    world.expectError("Save0");
}

TEST_F(GameFlow, RetryingGoesBackToTheSaveInEverything) {
    startGame();
    untilSaved();
    game().PlayerUnit->MyUnitData->Current_Water = 99;
    game().Companions[1]->MyUnitData->Companion_Unlocked = true;   // met after the save
    game().Retry();
    EXPECT_TRUE(game().Player_Pressed_Retry);
    EXPECT_EQ(game().myData->ReviveCount, 2);
    arrive();
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 0);
    EXPECT_FALSE(game().Companions[1]->MyUnitData->Companion_Unlocked);
}

TEST_F(GameFlow, RetryingWithoutASavedGameLeadsToTheMenu) {
    startGame();
    untilSaved();
    fs::remove(game().SlotPath(0));
    game().Retry();
    world.frame();
    arrive();
    EXPECT_EQ(Scenes::current(), main_menu_scene);
}

}  // namespace
