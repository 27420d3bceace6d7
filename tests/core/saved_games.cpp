/*
 * Runs the list of saved games in a small menu built from text. The packs are put straight into
 * the manager's ALL_Datas, Activate() turns them into entries, a click on an entry chooses its
 * slot, and the two buttons then go on with that game or delete it. The packs must be there before
 * Activate(), and the manager and the data folder are global, so the fixture sets them for each
 * test.
 */
#include "core/game_manager.h"
#include "core/saves/data_pack_displayer.h"
#include "engine/platform/files.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "tests/support/test_world.h"
#include "ui/color_manager.h"
#include "unit/stats/unit_data.h"

namespace {

// A list with room for three games, 50 high each.
struct SavedGames : TestWorld {
    SavedGames() : TestWorld(R"(
        - Game  off
            GameManager
            ColorManager  Selected_Color = #ffcc00
        - List
            Canvas
            DataPackDisplayer  Content_RT = Content, ALL_Data_Displayers = [One, Two, Three], ContinueButtonReal = Go, DeleteButton = Delete
            - Loading  off
            - Go
                Button  onClick = Loading.on
            - Delete
                Button
            - Content
                Widget  at = TopEdge
                - One
                    Widget  at = TopEdge, size = [0, 50]
                    Label
                    DataDisplayer  MyText = One, MyMaster = List
                - Two
                    Widget  at = TopEdge, size = [0, 50]
                    Label
                    DataDisplayer  MyText = Two, MyMaster = List
                - Three
                    Widget  at = TopEdge, size = [0, 50]
                    Label
                    DataDisplayer  MyText = Three, MyMaster = List
    )") {
        EXPECT_EQ(problems, "");
        setDataFolder(std::filesystem::temp_directory_path() / ("games-" + std::to_string(getpid())));
        // Game is switched off, so the instances are set here by hand.
        GameManager::instance = get<GameManager>("Game");
        ColorManager::instance = get<ColorManager>("Game");
        GameManager::instance->Initial_GameData = makeShared<GameData>();
    }
    ~SavedGames() { std::filesystem::remove_all(dataFolder()); }

    // Adds a pack in memory only; no file is written. Level 0 leaves out the player's own record,
    // and the list must still show the game, as Lv. 0.
    void save(int slot, const std::string& name, int level, bool played = true) {
        auto pack = makeShared<GameData_Pack>();
        pack->My_Data_Index = slot;
        pack->MyGameData->PlayerUnit_Name = name;
        pack->MyGameData->isInitialData = !played;
        if (level > 0) {
            auto player = makeShared<UnitData>();
            player->Unique_ID = "플레이어";
            player->Level = level;
            pack->MyGameData->UnitData_DB.push_back(player);
        }
        GameManager::instance->ALL_Datas.push_back(pack);
    }
    DataPackDisplayer& list() { return *get<DataPackDisplayer>("List"); }
    // Joins the texts in the order of Activated_Data_Displayers, so a comparison covers the order
    // as well as the words.
    std::string shown() {
        std::string all;
        for (Ref<Object> entry : list().Activated_Data_Displayers) all += entry->get<Label>()->text + "\n";
        return all;
    }
};

TEST(SavedGames, TheLastOnePlayedStandsOnTop) {
    SavedGames game;
    game.save(0, "모래", 3);
    game.save(1, "아무개", 1, false);   // made, but never played
    game.save(2, "깡통", 12);
    game.save(4, "녹", 0);
    // Index 2 is also slot 2 here, because slots 0, 1 and 2 were added without a gap.
    GameManager::instance->ALL_Datas[2]->MyGameData->SurvivalModeEnabled = true;
    GameManager::instance->MyPlayerProfile->Recently_Played_DataIndex = 2;
    game.list().Activate();
    EXPECT_EQ(game.shown(), "깡통 [ Lv. 12 ] <color=red>[S]</color>\n모래 [ Lv. 3 ]\n녹 [ Lv. 0 ]\n");
    // Three of the four games are listed, at 50 each.
    EXPECT_EQ(game.get<Widget>("Content")->size.y, 150);
    EXPECT_FALSE(game.get<Button>("Go")->interactable) << "none is chosen yet";
}

TEST(SavedGames, OnlyTheButtonGoesOnWithTheChosenOne) {
    SavedGames game;
    game.save(0, "모래", 3);
    game.save(2, "깡통", 12);
    game.list().Activate();
    game.get<DataDisplayer>("One")->OnClick();
    // A second press on the chosen entry must not start the game.
    for (int press = 0; press < 2; ++press) game.get<DataDisplayer>("Two")->OnClick();
    EXPECT_FALSE(game.object("Loading")->isOn());
    game.get<Button>("Go")->click();
    EXPECT_TRUE(game.object("Loading")->isOn());
}

TEST(SavedGames, DeletingTakesTheChosenGameAndItsFile) {
    SavedGames game;
    game.save(0, "모래", 3);
    game.save(2, "깡통", 12);
    // save() writes no files, so two are laid down by hand to show which one goes.
    replaceWhole(dataFolder() / "Save0", "a game");
    replaceWhole(dataFolder() / "Save2", "another");
    game.list().Activate();
    game.get<DataDisplayer>("Two")->OnClick();
    EXPECT_TRUE(game.get<Button>("Delete")->interactable);
    // This is the slot of the game, not its place in the list, which would be 1.
    EXPECT_EQ(GameManager::instance->Current_Data_Index, 2);

    game.list().DeleteSelectedData();
    EXPECT_EQ(game.shown(), "모래 [ Lv. 3 ]\n");
    EXPECT_TRUE(std::filesystem::exists(dataFolder() / "Save0"));
    EXPECT_FALSE(std::filesystem::exists(dataFolder() / "Save2"));
    EXPECT_FALSE(game.get<Button>("Delete")->interactable) << "a second press would take the next game";
    // The entry is free again and must not keep the colour of the choice.
    EXPECT_EQ(game.get<Label>("Two")->color, (Color{1, 1, 1}));
}

}  // namespace
