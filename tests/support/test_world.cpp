/*
 * Runs a World made from scene text and holds the log against what the test expected. The
 * constructor empties the log, so the destructor judges only what came after it. What addObjects
 * finds wrong with a scene is gathered in problems and fails nothing by itself. A listener seeds
 * the dice again before each test.
 */
#include "tests/support/test_world.h"

#include "core/saves/save_desk.h"
#include "engine/data/scene_builder.h"
#include "engine/numbers/random.h"

#include <cmath>

namespace {

// Scenes in tests are indented with the test's own lines.
std::string withoutIndent(std::string_view text) {
    const std::size_t first = text.find_first_not_of(" \n");
    if (first == text.npos) return "";
    const std::size_t line = text.rfind('\n', first);
    // The first line with text sets the indent that is cut from every line: after 8 spaces there,
    // a line with 12 keeps 4. No later line may be indented less, or its own text would be cut.
    const std::size_t indent = first - (line == text.npos ? 0 : line + 1);
    std::string out;
    for (std::size_t at = line == text.npos ? 0 : line + 1; at < text.size();) {
        const std::size_t end = std::min(text.find('\n', at), text.size());
        std::string_view one = text.substr(at, end - at);
        // Blank lines are dropped, and substr would throw on those that are shorter than the
        // indent.
        if (one.find_first_not_of(' ') != one.npos) out += std::string(one.substr(indent)) + "\n";
        at = end + 1;
    }
    return out;
}

// Every test draws the same dice, whatever ran before it and whoever runs it.
struct SameDice : testing::EmptyTestEventListener {
    // Google Test calls this before it constructs the fixture, so what a fixture's constructor
    // draws is the same each time too.
    void OnTestStart(const testing::TestInfo&) override { Random::seed(1); }
};
// Initialising this constant registers the listener, so no main has to do it. Google Test owns the
// listener from then on.
[[maybe_unused]] const bool same_dice = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new SameDice);
    return true;
}();

}  // namespace

TestWorld::TestWorld(std::string_view scene) {
    clearLog();
    SaveDesk::frames_wait = true;
    add(scene);
}

TestWorld::~TestWorld() {
    for (const LogLine& line : logLines()) {
        if (line.level != LogLevel::Error) continue;
        const bool expected = std::ranges::any_of(expected_, [&](const std::string& part) { return line.text.find(part) != line.text.npos; });
        if (!expected) ADD_FAILURE() << "the log has an error: " << line.text;
    }
}

void TestWorld::add(std::string_view scene) {
    for (const std::string& problem : world_.addObjects(parseDocument("test", withoutIndent(scene)))) problems += problem + "\n";
}

void TestWorld::run(double seconds, double frameSeconds) {
    // Rounding matters: 0.3 / 0.02 can come out just below 15, and cutting it off would lose a
    // frame.
    for (int frames = static_cast<int>(std::lround(seconds / frameSeconds)); frames > 0; --frames) frame(frameSeconds);
}

// What the test has placed itself comes before what lies somewhere below, as in the data.
Ref<Object> TestWorld::object(std::string_view name) {
    for (Scene* scene : world_.liveScenes())
        for (const auto& root : scene->roots)
            if (root->name() == name) return root.get();
    Ref<Object> found = Scenes::find(name);
    if (!found) throw std::runtime_error("the test's scene has no object \"" + std::string(name) + "\"");
    return found;
}

void TestWorld::expectError(std::string_view part) {
    // The log is searched at once, so the call belongs after the deed that causes the error.
    expected_.emplace_back(part);
    const bool found = std::ranges::any_of(logLines(), [part](const LogLine& line) { return line.text.find(part) != line.text.npos; });
    if (!found) ADD_FAILURE() << "the log has no line with: " << part;
}
