#include "core/game_manager.h"
#include "core/saves/save_cipher.h"
#include "core/saves/save_desk.h"
#include "engine/core/world.h"
#include "engine/data/document.h"
#include "engine/platform/files.h"
#include "unit/stats/unit_data.h"

#include <fstream>

#include <gtest/gtest.h>

namespace {

namespace fs = std::filesystem;

// A game manager whose files lie in a folder of their own.
class SaveFiles : public testing::Test {
protected:
    SaveFiles() : folder_(fs::temp_directory_path() / ("saves-" + std::to_string(::getpid()))) {
        fs::remove_all(folder_);
        setDataFolder(folder_);
        SaveDesk::frames_wait = true;
        world_.addObjects(parseDocument("test", "- Game\n    GameManager\n"));
        world_.frame(frame_seconds);
        game_ = GameManager::instance;
        game_->Mdigjawls = "KVTE";
    }
    ~SaveFiles() override { fs::remove_all(folder_); }

    void save(int slot, const std::string& player) {
        game_->Loaded_DataPack = makeShared<GameData_Pack>();
        game_->Loaded_DataPack->MyGameData->PlayerUnit_Name = player;
        game_->Loaded_DataPack->My_Data_Index = game_->Current_Data_Index = slot;
        game_->Saving = true;
        game_->Save_PC(game_->SlotPath(slot));
    }
    // The slots of the list with the players in them: "0 Rose, 3 Mando"
    std::string listed() {
        std::string text;
        for (const auto& pack : game_->ALL_Datas)
            text += (text.empty() ? "" : ", ") + std::to_string(pack->My_Data_Index) + ' ' + pack->MyGameData->PlayerUnit_Name;
        return text;
    }
    std::string listedAfterReading() {
        game_->InitialLoad_ALL_DataPacks();
        return listed();
    }
    static void put(const fs::path& file, const std::string& content) { replaceWhole(file, content); }

    static constexpr double frame_seconds = 0.02;

    fs::path folder_;
    World world_;
    Ref<GameManager> game_;
};

}  // namespace

TEST_F(SaveFiles, KeepGamesInTheirSlots) {
    save(3, "Mando");
    save(0, "Rose");
    EXPECT_FALSE(game_->Saving);
    EXPECT_EQ(listed(), "");   // a new slot is found by the next reading
    EXPECT_EQ(listedAfterReading(), "0 Rose, 3 Mando");

    save(3, "Mando II");
    EXPECT_EQ(listed(), "0 Rose, 3 Mando II");

    game_->DeleteData(game_->SlotPath(0));
    EXPECT_EQ(listedAfterReading(), "3 Mando II");
}

// A small file may be in place before the call returns; this one takes the desk far longer.
TEST_F(SaveFiles, AreWrittenBesideTheGame) {
    const std::string longName(8'000'000, 'R');
    SaveDesk::frames_wait = false;
    save(1, longName);
    EXPECT_TRUE(game_->Saving);
    SaveDesk::desk().finish();
    world_.frame(frame_seconds);
    EXPECT_FALSE(game_->Saving);
    EXPECT_TRUE(listedAfterReading() == "1 " + longName);
}

// Whoever reads the slots while one is being written gets the new game.
TEST_F(SaveFiles, AreNotReadHalfWritten) {
    SaveDesk::frames_wait = false;
    save(1, "Rose");
    EXPECT_EQ(listedAfterReading(), "1 Rose");
}

TEST_F(SaveFiles, LeaveTheOldGameWhenTheDiskRefuses) {
    save(1, "Rose");
    fs::create_directory(game_->SlotPath(1) + ".new");   // in the way of the new file
    save(1, "Nobody");
    EXPECT_TRUE(game_->SaveFailed);
    EXPECT_FALSE(game_->Saving);
    EXPECT_EQ(listedAfterReading(), "1 Rose");
}

TEST_F(SaveFiles, OutlastATidyPlayerWhoDeletesTheirFolder) {
    fs::remove_all(folder_);
    save(1, "Rose");
    EXPECT_EQ(listedAfterReading(), "1 Rose");
}

// The stash belongs to all games. If only one of the two files were written, its things would be doubled or gone.
TEST_F(SaveFiles, AGameAndTheStashStandTogetherOrNotAtAll) {
    const auto saveWithStash = [&](const std::string& player, const std::string& stash) {
        game_->StashToSave = makeShared<UnitData>();
        game_->StashToSave->UnitName = stash;
        game_->Loaded_DataPack = makeShared<GameData_Pack>();
        game_->Loaded_DataPack->MyGameData->PlayerUnit_Name = player;
        game_->Current_Data_Index = 1;
        game_->WaitAndSave(true, 0);
        game_->FinishSlotWriting();
    };
    saveWithStash("Rose", "full");
    EXPECT_EQ(listedAfterReading(), "1 Rose");
    EXPECT_EQ(game_->MyPlayerProfile->StashData->UnitName, "full");

    fs::rename(folder_ / "Profile", folder_ / "elsewhere");
    fs::create_directories(folder_ / "Profile" / "in the way");
    saveWithStash("Nobody", "empty");
    EXPECT_TRUE(game_->SaveFailed);
    EXPECT_EQ(listedAfterReading(), "1 Rose");
    EXPECT_EQ(game_->MyPlayerProfile->StashData->UnitName, "full");
    ASSERT_TRUE(game_->StashToSave) << "the next save tries again";
    EXPECT_EQ(game_->StashToSave->UnitName, "empty");
}

// The game may be killed between any two steps of writing several files.
TEST_F(SaveFiles, WhatAKilledGameBeganIsFinishedOrForgotten) {
    const auto leave = [&](const char* file, const char* content) { std::ofstream(folder_ / file) << content; };
    leave("Profile", "old");
    leave("Profile.with Save1", "new");   // Save1 has its new content already
    finishReplacing(folder_);
    EXPECT_EQ(readWhole(folder_ / "Profile"), "new");

    leave("Profile.with Save1", "too new");
    leave("Save1.new", "half of a ga");   // here it hasn't
    finishReplacing(folder_);
    EXPECT_EQ(readWhole(folder_ / "Profile"), "new");
    EXPECT_FALSE(fs::exists(folder_ / "Profile.with Save1"));
}

// A player who copies Save0 to Save4 has two games, and saving or deleting one leaves the other alone.
TEST_F(SaveFiles, BelongToTheSlotOfTheirName) {
    save(0, "Rose");
    fs::copy_file(game_->SlotPath(0), game_->SlotPath(4));
    EXPECT_EQ(listedAfterReading(), "0 Rose, 4 Rose");
}

TEST_F(SaveFiles, AreSetAsideWhenTheyDoNotRead) {
    const std::string foreign = encipher("{}", "abcd");
    put(game_->SlotPath(2), foreign);
    save(5, "Rose");
    game_->InitialLoad_ALL_DataPacks();
    ASSERT_EQ(game_->ALL_Datas.size(), 2u);
    EXPECT_EQ(game_->ALL_Datas[0]->My_Data_Index, 2);   // a game that nobody has played, until the next reading
    EXPECT_EQ(listedAfterReading(), "5 Rose");
    EXPECT_EQ(readWhole(game_->SlotPath(2) + " unreadable 1"), foreign);
}

TEST_F(SaveFiles, KeepTheProfile) {
    game_->Load_Profile();   // there is none yet
    EXPECT_TRUE(fs::exists(folder_ / "Profile"));
    game_->MyPlayerProfile->MasterVolume = 0.3f;
    game_->MyPlayerProfile->StashData->UnitName = "금고";
    game_->Disable_Save = true;   // holds for games only
    game_->Save_Profile();
    game_->MyPlayerProfile = makeShared<PlayerProfile>();
    game_->Load_Profile();
    EXPECT_EQ(game_->MyPlayerProfile->MasterVolume, 0.3f);
    EXPECT_EQ(game_->MyPlayerProfile->StashData->UnitName, "금고");
}

// It holds the stash of all games: the next save must not take its place.
TEST_F(SaveFiles, KeepAnUnreadableProfileToo) {
    put(folder_ / "Profile", "broken");
    game_->Load_Profile();
    game_->Save_Profile();
    EXPECT_EQ(readWhole(folder_ / "Profile unreadable 1"), "broken");
}
