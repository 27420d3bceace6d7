// Reads all that the game is made of, as a player's game would, and lists every mistake with file, line and object.
#include "engine/animation/motion.h"
#include "engine/core/world.h"
#include "engine/data/scene_builder.h"
#include "engine/data/template_library.h"

#include <gtest/gtest.h>

namespace {

// Of the game's own files: other tests add data with mistakes in it.
std::string lines(const std::vector<std::string>& all) {
    std::string text;
    for (const std::string& one : all)
        if (one.starts_with(contentFolder())) text += one + "\n";
    return text;
}

TEST(AllData, TemplatesAreSound) { EXPECT_EQ(lines(TemplateLibrary::problems()), ""); }
TEST(AllData, MotionsAreSound) { EXPECT_EQ(lines(Motion::problems()), ""); }

// The managers' scene stays loaded, so every other scene may refer to what is in it.
TEST(AllData, ScenesAreSound) {
    constexpr std::string_view managers = "Main";
    World world;
    if (SceneBuilder::sceneExists(managers)) {
        Scene& kept = world.keptScene();
        kept.name = managers;
        EXPECT_EQ(lines(SceneBuilder::buildScene(kept)), "");
    }
    for (const std::string& name : SceneBuilder::sceneNames()) {
        if (name == managers) continue;
        Scene scene(name, true);
        EXPECT_EQ(lines(SceneBuilder::buildScene(scene)), "");
    }
}

}  // namespace
