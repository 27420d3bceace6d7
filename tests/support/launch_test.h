// The real program with its own data and an empty folder for its saves: launched, and standing in the main menu.
#pragma once
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "tests/support/test_world.h"

#include <filesystem>

struct LaunchTest : testing::Test {
    struct Home {
        // The process id keeps test programs that run side by side out of each other's folder.
        const std::filesystem::path path = std::filesystem::temp_directory_path() / ("launch-" + std::to_string(::getpid()));
        Home() { std::filesystem::remove_all(path); }
        ~Home() { std::filesystem::remove_all(path); }
    };
    const Home home;   // first, so that it outlives the game: that still saves when it ends
    TestWorld world;

    LaunchTest() : LaunchTest(std::filesystem::path()) {}
    // With another home a test can launch on a folder that it has filled itself. That folder stays
    // at the end, since only home.path is removed.
    explicit LaunchTest(const std::filesystem::path& otherHome) {
        // The folder must be set before Boot is loaded, or the launch would work with the one that
        // was set before.
        setDataFolder(otherHome.empty() ? home.path : otherHome);
        Device::setLanguage("ko");
        Scenes::load("Boot");
        wait([] { return GameManager::instance && GameManager::instance->GameIsREADY; });
        game().myData->Player_Progression_Stage = 1;   // past the first lessons
    }

    GameManager& game() { return *GameManager::instance; }
    SceneLoader& place() { return *SceneLoader::instance; }

    template <class Condition> void wait(Condition condition) {
        // The limit is 1000 frames of 0.02 s, so the 20 seconds are game time. A failed ASSERT
        // leaves only this function, and the caller goes on.
        for (int frames = 0; frames < 1000 && !condition(); ++frames) world.frame();
        ASSERT_TRUE(condition()) << "nothing came of it within 20 seconds";
    }
    void arrive() {
        wait([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted_After; });
    }
    void travel(const std::string& scene) {
        SceneManager::instance->GoToScene(scene, false, 0);
        // One frame passes first, because the old scene's loader may still report that its loading
        // is complete, which would end the wait at once.
        world.frame();
        arrive();
    }
    void untilSaved() {
        wait([this] { return !game().Saving; });
    }

    void startGame() {
        game().NewGame();
        game().GoTo_Scene01();
        arrive();
    }
    void startSavedGame() {
        startGame();
        untilSaved();
    }
    void beginIn(const std::string& scene) {
        startGame();
        travel(scene);
    }
};
