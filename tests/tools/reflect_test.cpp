// The reflection tool refuses headers that would cost a player something later, and says what to do.
#include <gtest/gtest.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>

namespace {

constexpr std::string_view pump_header = R"(#include "engine/engine.h"
class Pump : public Behaviour {
public:
    Routine Fill(std::string with, Ref<Object> from);
    Routine Drain(const std::string& into);
    Routine Label(int times, std::string_view text);
    void Log(std::string_view text);
    Ref<Pump> first;
    Pump* next;
    std::vector<Pump*> all;
    struct Valve { int turns = 0; };
    int open : 1;
private:
    void onFrame() override;
};
)";

// What is absent counts as well: Fill takes its string by value, Log is no routine, and Valve is
// only a nested type, so none of them may be named.
constexpr std::string_view complaints[] = {
    "pump.h:5: the routine Pump::Drain outlives its caller",
    "pump.h:6: the routine Pump::Label outlives its caller",
    "pump.h:9: Pump::next is a plain pointer",
    "pump.h:10: Pump::all is a plain pointer",
    "pump.h:12: Pump::open is a bit field",
    "pump.h:14: the hook onFrame must be public",
};

}  // namespace

TEST(Reflect, RefusesWhatWouldFailLaterAndNothingElse) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("reflect_test_" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    // The unnamed stream closes at the end of this statement, so the header is complete on disk
    // before the tool reads it.
    std::ofstream(folder / "pump.h") << pump_header;

    // The paths of the tool and of src are relative, so the test must run from the folder that
    // holds both.
    std::FILE* tool = popen(("build/reflect " + (folder / "out").string() + " " + (folder / "pump.h").string() + " -- -Isrc 2>&1").c_str(), "r");
    std::vector<std::string> lines;
    for (std::array<char, 1000> line; std::fgets(line.data(), line.size(), tool);) lines.emplace_back(line.data());
    EXPECT_NE(pclose(tool), 0);
    std::filesystem::remove_all(folder);

    // The count is checked first, so an extra line fails and the loop cannot run past the
    // complaints.
    ASSERT_EQ(lines.size(), std::size(complaints)) << testing::PrintToString(lines);
    for (std::size_t i = 0; i < lines.size(); ++i) EXPECT_NE(lines[i].find(complaints[i]), std::string::npos) << lines[i];
}
