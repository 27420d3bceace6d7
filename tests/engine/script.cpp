/*
 * Tests that a script which can't be carried out fails and names the line and the problem. Each
 * text goes into a temporary file and is run frame by frame in a fresh world.
 */
#include "engine/program/script.h"

#include "tests/support/test_world.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>

namespace {

// Whoever writes a script learns which line went wrong, and the run has failed.
TEST(Scripts, NameTheLineThatFailed) {
    struct Case { const char *text, *problem; };
    const Case cases[] = {
        {"wait 0.1\n# later\nwait long\n", ":3: wait long: \"long\" is not a number"},
        {"until Nowhere 0.1", ":1: until Nowhere: it was not shown in time"},
        {"press Nowhere", ":1: press Nowhere: no such widget is shown and free to be used"},
        {"screen 800", ":1: screen 800: \"\" is not a number"},
        {"dance", "a script knows frames, picture, film, "},
    };
    const std::string file = testing::TempDir() + "script-" + std::to_string(::getpid()) + ".txt";
    for (const Case& one : cases) {
        // The stream is a temporary and closes at the end of this statement, so the text is in the
        // file before Script gets its name.
        std::ofstream(file) << one.text;
        TestWorld world;
        Script script(file, "");
        // The limit keeps a script that doesn't end from hanging the test.
        for (int frames = 0; frames < 60 && !script.ended(); ++frames) {
            script.beforeFrame();
            world.frame(Script::frame_seconds);
        }
        EXPECT_TRUE(script.failed()) << one.text;
        world.expectError(one.problem);
    }
    std::filesystem::remove(file);
}

}  // namespace
