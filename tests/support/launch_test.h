// The real program with its own data and an empty folder for its saves: launched, and standing in the main menu.
#pragma once
#include "core/game_manager.h"
#include "core/scene_loader.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "tests/support/test_world.h"

#include <filesystem>

struct LaunchTest : testing::Test {
    const std::filesystem::path home = std::filesystem::temp_directory_path() / ("launch-" + std::to_string(::getpid()));
    TestWorld world;

    LaunchTest() {
        std::filesystem::remove_all(home);
        setDataFolder(home);
        Device::setLanguage("ko");
        Scenes::load("Boot");
        wait([] { return GameManager::instance && GameManager::instance->GameIsREADY; });
    }
    ~LaunchTest() override { std::filesystem::remove_all(home); }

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
