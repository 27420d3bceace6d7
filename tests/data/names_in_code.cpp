// Names of the data that stand in the code: nothing but this tells a misspelt one before a player gets there. The code is read as text, so
// that only names are found that are written into the call itself.
#include "engine/data/document.h"
#include "engine/data/scene_builder.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

namespace {

// The pattern covers what stands before the opening quote; the test adds the quoted name as group
// 1. A group within a pattern must therefore be written (?:...), or it would be taken for the
// name.
struct Call {
    const char *pattern, *kind;
};
// Alternatives need a group around them, as a word boundary is put in front and the quote behind.
// The pattern for units lets other arguments go first: both hire("Thanker" and hire(who, "Thanker"
// are found.
constexpr Call calls[] = {
    {R"((?:isQuest\w+|isDone|QueryThisQuest|(?:Start|Add|Complete|Fail)ThisQuest(?:_Wait)?)\()", "quest"},
    {R"(\w*quest = )", "quest"},
    {R"((?:TravelTo|Reveal_This_Map|visit)\()", "scene"},
    {R"((?:hire|SummonCompanion)\((?:[^";]*, )?)", "unit"},
    {R"(hasTag\()", "tag"},
    {R"((?:(?:->|object\(\)\.)find|findBelow|findShown|countOf)\()", "object"},
    {R"((?:setInteger|setFlag|setNumber|integer)\()", "parameter of a motion"},
    {R"(->play\()", "clip"},
};

// The code knows these, but no data has them.
constexpr std::string_view without_data[] = {"Domination_Test", "Test1", "MyParentIsUnit", "NoGR", "LightVar", "ReallyDied"};

// Gathers every name once, together with its kind. The kinds must be spelt as in the table of
// calls, or have() finds nothing.
class NamesOfTheData {
public:
    NamesOfTheData() {
        for (const std::string& scene : SceneBuilder::sceneNames()) names_.emplace("scene", scene);
        for (const char* folder : {"/scenes", "/templates"})
            for (const std::string& file : dataFilesBelow(contentFolder() + folder))
                for (const DataObject& object : readDocument(file).objects) read(object);
        for (const std::string& file : dataFilesBelow(contentFolder() + "/motion"))
            for (const DataObject& object : readDocument(file).objects) readMotion(object);
    }
    bool have(const std::string& kind, const std::string& name) const { return names_.contains({kind, name}); }

private:
    void read(const DataObject& object) {
        std::istringstream path(object.name);
        // An object may be named by a path, and each part counts by itself: "Cage/Lock" gives
        // "Cage" and "Lock", but not the whole.
        for (std::string part; std::getline(path, part, '/');) names_.emplace("object", part);
        if (object.tag) names_.emplace("tag", *object.tag);
        for (const DataComponent& component : object.components)
            for (const DataField& field : component.fields) {
                if (field.name == "Quest_ID") names_.emplace("quest", field.value.text);
                // The names of fields aren't cut at their dots here, so the ending is compared:
                // "MyUnitData.Unique_ID" counts as well.
                if (field.name.ends_with("Unique_ID")) names_.emplace("unit", field.value.text);
            }
        for (const DataObject& child : object.children) read(child);
    }
    void readMotion(const DataObject& object) {
        names_.emplace("clip", object.name);
        for (const DataComponent& component : object.components)
            for (const DataField& field : component.fields) {
                std::istringstream rule(field.value.text);
                // Each word of each field counts as a parameter, whatever else it may be, so this
                // is a generous list. A leading "!" is dropped: "!Walking" gives "Walking".
                for (std::string word; rule >> word;) names_.emplace("parameter of a motion", word.substr(word.find_first_not_of("!")));
            }
    }

    std::set<std::pair<std::string, std::string>> names_;
};

TEST(AllData, NamesInTheCodeBelongToSomething) {
    const NamesOfTheData data;
    std::string unknown;
    std::size_t found = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(std::filesystem::path(contentFolder()) / "../src")) {
        // Headers aren't read, and neither is anything with src/engine in its path.
        if (entry.path().extension() != ".cpp" || entry.path().string().find("src/engine") != std::string::npos) continue;
        std::ifstream file(entry.path());
        const std::string code{std::istreambuf_iterator<char>(file), {}};
        for (const Call& call : calls) {
            const std::regex written(std::string("\\b") + call.pattern + "\"([^\"]+)\"");
            // Counts every name that is found, known or not; the last check below needs that
            // number.
            for (std::sregex_iterator one(code.begin(), code.end(), written), end; one != end; ++one, ++found)
                if (!data.have(call.kind, (*one)[1]) && std::ranges::find(without_data, (*one)[1].str()) == std::end(without_data))
                    unknown += entry.path().filename().string() + ": " + one->str() + ": there is no " + call.kind + " of that name\n";
        }
    }
    EXPECT_EQ(unknown, "");
    // If the calls were renamed, nothing would match and the list of unknown names would be empty,
    // too. This floor keeps the test from passing for that reason.
    EXPECT_GT(found, 200u) << "the patterns above don't find the calls any more";
}

// Whoever moves a file moves it in the page that leads newcomers there, too.
TEST(EnginePage, LeadsToFilesThatAreThere) {
    const std::filesystem::path root = std::filesystem::path(contentFolder()).parent_path();
    std::set<std::string> names;   // a bare name may stand anywhere
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root / "src")) names.insert(entry.path().filename().string());
    std::ifstream file(root / "docs/ENGINE.md");
    const std::string page{std::istreambuf_iterator<char>(file), {}};
    // Only lower-case paths without digits that end in cpp, h or txt are looked at; other words in
    // backticks are left alone.
    const std::regex inBackticks("`([a-z_./]+\\.(?:cpp|h|txt))`");
    std::size_t found = 0;
    for (std::sregex_iterator one(page.begin(), page.end(), inBackticks), end; one != end; ++one, ++found) {
        const std::string path = (*one)[1];
        // A path may be told from the root, which is the empty folder in this list, or from one of
        // the other three. A file name alone is enough if it stands somewhere below src.
        const bool isThere = names.contains(path) || std::ranges::any_of(std::array{"", "src", "data", "data/templates"}, [&](const char* folder) {
            return std::filesystem::exists(root / folder / path);
        });
        EXPECT_TRUE(isThere) << path;
    }
    // Without this a page that has lost its backticks would pass with nothing checked.
    EXPECT_GT(found, 20u);
}

}  // namespace
