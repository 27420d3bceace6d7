/*
 * Turns save records into JSON and back and checks that nothing is lost, then feeds the reader
 * foreign, broken and huge texts. The helper read() fills a fresh record, so a member that a text
 * lacks, or gives in an unfit form, shows its default afterwards. Texts that must be refused are
 * expected to throw JsonError.
 */
#include "engine/data/record_json.h"
#include "core/saves/game_data.h"
#include "core/saves/scene_records.h"

#include <cstring>
#include <filesystem>
#include <fstream>
#include <limits>
#include <random>

#include <gtest/gtest.h>

namespace {

template <class T> T read(const std::string& text) {
    T record;
    fromJson(text, record);
    return record;
}

std::string repeated(std::string_view text, int times) {
    std::string all;
    while (times--) all += text;
    return all;
}

}  // namespace

TEST(RecordJson, WritesMembersUnderTheirNamesInTheirOrder) {
    GO_Save door{.ON = true, .ID = "문 \"A\"\n", .Pos = {1, -2.5f, 0}, .Rot = {0, 0, 1, 0}};
    // In this raw string \" and \n are JSON escapes of two characters each. Letters beyond ASCII
    // stay as they are, and members left at their defaults are written too.
    EXPECT_EQ(toJson(door), R"({"ON":true,"ID":"문 \"A\"\n","Pos":{"x":1,"y":-2.5,"z":0},"Rot":{"x":0,"y":0,"z":1,"w":0},"ReEnableTime":0,"LastSavedTime":""})");
}

TEST(RecordJson, ReadsBackWhatItWrote) {
    GameData game;
    game.ID = "로즈_12 \\ \x01";
    game.Kill_List = {"U_1", ""};
    game.TimerSavedSec = 0.1;
    game.GO_DB = {makeShared<GO_Save>(GO_Save{.ID = "Lamp"}), makeShared<GO_Save>()};
    const GameData back = read<GameData>(toJson(game));
    EXPECT_EQ(back.ID, game.ID);
    EXPECT_EQ(back.Kill_List, game.Kill_List);
    EXPECT_EQ(back.GO_DB.at(0)->ID, "Lamp");
    EXPECT_EQ(toJson(back), toJson(game));
}

TEST(RecordJson, WritesTheSameTextBitByBit) {
    const auto game = makeShared<GameData>();
    for (int lamp = 0; lamp < 200; ++lamp) game->GO_DB.push_back(makeShared<GO_Save>(GO_Save{.ID = "Lamp " + std::to_string(lamp)}));
    // 0 seconds must leave work over and 10 must be enough for all of it; finish() has to give the
    // same text either way.
    for (const double seconds : {0.0, 10.0}) {
        const auto text = gradualJson(game);
        EXPECT_FALSE(text->isDone());
        text->goOn(seconds);
        EXPECT_EQ(text->isDone(), seconds > 1);
        EXPECT_EQ(text->finish(), toJson(*game));
    }
}

TEST(RecordJson, KeepsEveryFloatExactly) {
    std::mt19937 random(7);
    for (int i = 0; i < 100'000; ++i) {
        // Random bits reach tiny and huge values alike, and the fixed seed repeats them in each
        // run. Infinity and NaN are skipped, as JSON has no form for them.
        const std::uint32_t bits = random();
        SceneBackGroundSaveOB place;
        std::memcpy(&place.BackGroundPosition.x, &bits, sizeof bits);
        if (!std::isfinite(place.BackGroundPosition.x)) continue;
        ASSERT_EQ(read<SceneBackGroundSaveOB>(toJson(place)).BackGroundPosition.x, place.BackGroundPosition.x);
    }
}

// A stat that went wrong must not make the whole save unreadable.
TEST(RecordJson, SurvivesNumbersThatJsonLacks) {
    GameData game;
    game.InGameTime = std::numeric_limits<float>::infinity();
    game.Game_Played_Time_Sec = std::numeric_limits<float>::quiet_NaN();
    const GameData back = read<GameData>(toJson(game));
    EXPECT_EQ(back.InGameTime, std::numeric_limits<float>::max());
    EXPECT_EQ(back.Game_Played_Time_Sec, 0);
}

TEST(RecordJson, TakesWhatFitsFromOlderAndForeignTexts) {
    // The ReviveCount inside the unknown member New must not leak into the game, so it stays 2.
    // 1e1 is read as 10, the oversized quest stage leaves 0, and of the three entries in GO_DB
    // only the object is kept.
    const GameData game = read<GameData>(R"({"LRIntrod": true, "New": {"a": [1, {"ReviveCount": 9}]}, "ID": 5, "SPR_EXP": 1e1, "SPR_Level_": "x",
        "IsabellaQuestStage": 99999999999, "UnitData_DB": null, "GO_DB": [null, 3, {"ID": "Lamp", "Pos": {"z": 4}}], "Kill_List": {}})");
    EXPECT_TRUE(game.LRIntrod);
    EXPECT_EQ(game.ReviveCount, 2);
    EXPECT_EQ(game.ID, "");
    EXPECT_EQ(game.SPR_EXP, 10);
    EXPECT_EQ(game.SPR_Level_, 1);
    EXPECT_EQ(game.IsabellaQuestStage, 0);
    ASSERT_EQ(game.GO_DB.size(), 1u);
    EXPECT_EQ(game.GO_DB[0]->Pos, Vec3(0, 0, 4));
    EXPECT_TRUE(read<GameData_Pack>(R"({"MyGameData": null})").MyGameData);
}

TEST(RecordJson, RefusesWhatWouldExhaustTheMachine) {
    // Besides unfinished texts there are a million nested lists, a string of 65 MiB, and 9 MB of
    // text that would become 3,000,001 records.
    const std::string texts[] = {
        "", "[]", "3", "{", R"({"ID": "open)", R"({"ID": 1,})",
        R"({"x":)" + repeated("[", 1'000'000),
        R"({"GO_DB":[)" + repeated("{},", 3'000'000) + "{}]}",
        R"({"ID":")" + std::string(65 << 20, 'x') + "\"}",
    };
    for (const std::string& text : texts) EXPECT_THROW(read<GameData>(text), JsonError) << text.substr(0, 40);
}

// Texts that a fuzzer found to take different roads through the reader.
TEST(RecordJson, ReadsTheOddestTextsWithoutHarm) {
    int texts = 0;
    for (const auto& file : std::filesystem::directory_iterator("tests/engine/odd_saves")) {
        std::ifstream in(file.path(), std::ios::binary);
        const std::string text(std::istreambuf_iterator<char>(in), {});
        ++texts;
        try {
            const std::string once = toJson(read<GameData_Pack>(text));
            // The second text is compared with the first one written, not with the file, whose
            // unknown or unfit parts may be dropped on reading.
            EXPECT_EQ(toJson(read<GameData_Pack>(once)), once) << file.path();
        } catch (const JsonError&) {
        }
    }
    // An empty folder would otherwise pass without testing anything.
    EXPECT_GT(texts, 0);
}
