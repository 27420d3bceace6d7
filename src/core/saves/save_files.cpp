// The slots and the profile on the disk. A read never deletes a file, and a write never harms the one before it.
#include "core/game_manager.h"
#include "core/saves/save_cipher.h"
#include "core/saves/save_desk.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/data/record_json.h"
#include "engine/platform/files.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"

namespace {

constexpr const char* not_written = "저장하지 못했습니다. 디스크가 가득 찼거나 쓸 수 없습니다.";
constexpr const char* profile_set_aside = "설정과 모든 게임이 함께 쓰는 상자를 읽을 수 없습니다.\n파일은 따로 두었고, 둘 다 처음부터 시작합니다.";

std::filesystem::path profilePath() { return dataFolder() / "Profile"; }

// The file's name says which slot it is. A copied file still carries the number of another one inside.
int slotOf(const std::string& path) {
    // "Save7" gives 7. Any other form, such as "Save12" with its six characters, gives 0.
    const std::string name = std::filesystem::path(path).filename();
    return name.size() == 5 && name.starts_with("Save") && std::isdigit(name[4]) ? name[4] - '0' : 0;
}

// In the order of the slots, so that a place in this list is also the slot's number.
std::vector<std::filesystem::path> slotFiles() {
    std::vector<std::filesystem::path> files;
    for (int slot = 0; slot < save_slots; ++slot) files.push_back(GameManager::instance->SlotPath(slot));
    return files;
}

void showContinueButton() {
    if (UIManager::instance) UIManager::instance->ContinueCheck();
}

// Both are found out while the game starts, and told once its menu is there.
bool profileIsNew = false;   // the one before couldn't be read

// Until the menu is on, count and flag stay as they are for a later call. Once told, both are
// cleared, and the player reads it a single time.
void tellWhatWasSetAside(int& games) {
    const Ref<UIManager> ui = UIManager::instance;
    if (!ui || !ui->MainMenu->isOn()) return;
    std::string words;
    if (std::exchange(games, 0) > 0) words = Translator::instance->GameSetAside->Give_Me_Translation();
    if (std::exchange(profileIsNew, false)) words += (words.empty() ? "" : "\n") + Translator::instance->TranslateThis(profile_set_aside);
    if (!words.empty()) ui->Display_PopUp_Message(words);
}

}  // namespace

std::string GameManager::SlotPath(int Index) { return dataFolder() / ("Save" + std::to_string(Index)); }

std::string GameManager::encryptus(const std::string& text, const std::string& key) {
    try {
        return encipher(text, key);
    } catch (const std::exception& error) {
        return error.what();
    }
}

std::string GameManager::dencryptus(const std::string& text, const std::string& key) {
    try {
        return decipher(text, key);
    } catch (const std::exception& error) {
        return error.what();
    }
}

// The text is made here, at once, so what changes in the profile afterwards isn't part of this
// writing. Only its outcome is awaited, in FollowProfile.
void GameManager::Save_Profile() {
    if (!canKeepFiles()) return;   // he has been told in the menu
    if (SlotBeingWritten.order.stash) FinishSlotWriting();   // or the stash that it brings would be written over with the one before
    try {
        FollowProfile(SaveDesk::desk().write({{profilePath(), toJson(*MyPlayerProfile)}}, Mdigjawls));
    } catch (const std::exception& error) {
        logError(error.what());
        logError("CAN NOT SAVE");
    }
}

Routine GameManager::FollowProfile(unsigned writing) {
    // Waits from frame to frame, after which failure() has its answer ready. With frames_wait set,
    // failure() itself blocks until the disk is done.
    if (!SaveDesk::frames_wait) co_await until([writing] { return SaveDesk::desk().isDone(writing); });
    if (const std::string failure = SaveDesk::desk().failure(writing); !failure.empty()) {
        logError(failure);
        logError("CAN NOT SAVE");
    }
}

void GameManager::Load_Profile() {
    const auto file = profilePath();
    SaveDesk::desk().finish();
    finishReplacing(dataFolder());
    if (!std::filesystem::exists(file)) return Save_Profile();
    try {
        // Read into a profile of its own and put in place last: an error halfway leaves the
        // present one untouched.
        auto profile = makeShared<PlayerProfile>();
        fromJson(decipher(readWhole(file), Mdigjawls), *profile);
        MyPlayerProfile = profile;
    } catch (const std::exception& error) {
        logError(file.string() + ": " + error.what());
        // The next save writes a new profile. What all games share is still in the old one.
        profileIsNew = true;
        logWarning("kept as " + setAside(file).string());
    }
}

// This order brings no stash, so it writes the slot's file without the profile.
void GameManager::Save_PC(const std::string& path) { WriteSlot(path, {Loaded_DataPack, Current_Data_Index, nullptr, gradualJson(Loaded_DataPack)}); }

void GameManager::WriteSlot(const std::string& path, SaveOrder order) {
    // Only one slot writing is followed at a time. The one before has to be settled first, or its
    // outcome and its stash would be lost when SlotBeingWritten is set anew.
    FinishSlotWriting();
    try {
        // Makes whatever part of the text the frames before haven't got to.
        std::vector<SavePage> pages{{path, order.text->finish()}};
        if (order.stash) {
            // The new stash goes into a copy. The profile in memory takes it over in
            // FinishSlotWriting, once both files are known to be written.
            PlayerProfile profile = *MyPlayerProfile;
            profile.StashData = order.stash;
            pages.push_back({profilePath(), toJson(profile)});
        }
        // Braces are evaluated from left to right: the order is moved only after write() has
        // returned. If that throws, the order still holds its stash for the lines below.
        SlotBeingWritten = {SaveDesk::desk().write(std::move(pages), Mdigjawls), std::move(order)};
    } catch (const std::exception& error) {
        SlotBeingWritten = {};
        // A stash that is waiting already is newer and stays.
        if (!StashToSave) StashToSave = order.stash;
        EndSlotWriting(error.what());
        return;
    }
    if (SaveDesk::frames_wait || !object().isActive()) FinishSlotWriting();
    else FollowSlot();
}

// A save that still waits for its text or its message is handed over now, since its routine may
// not get to it any more.
void GameManager::onDestroy() { WritePendingSave(); }

Routine GameManager::FollowSlot() {
    const unsigned mine = SlotBeingWritten.number;
    co_await until([mine] { return SaveDesk::desk().isDone(mine); });
    // Another save may have settled this writing meanwhile and begun its own. If 4 was followed
    // and 5 is under way now, the follower of 4 leaves it alone.
    if (SlotBeingWritten.number == mine) FinishSlotWriting();
}

void GameManager::FinishSlotWriting() {
    // A waiting save goes out first. WriteSlot calls back into this method to settle the older
    // writing, and that ends there because PendingSave has been emptied by then. What is left
    // below is the newest one.
    WritePendingSave();
    // The desk counts from 1, so 0 means that nothing is being written.
    if (!SlotBeingWritten.number) return;
    const SlotWriting written = std::exchange(SlotBeingWritten, {});
    const std::string failure = SaveDesk::desk().failure(written.number);
    if (failure.empty()) {
        // Replaces the pack of a slot that is listed already; a slot without an entry isn't added
        // here.
        const auto listed = std::ranges::find_if(ALL_Datas, [&](const auto& pack) { return pack->My_Data_Index == written.order.slot; });
        if (listed != ALL_Datas.end()) *listed = written.order.pack;
        if (written.order.stash) MyPlayerProfile->StashData = written.order.stash;
    } else if (!StashToSave) StashToSave = written.order.stash;
    EndSlotWriting(failure);
}

// Every save ends here, with an empty string for success. Until Saving is cleared, Save() turns
// further ones away.
void GameManager::EndSlotWriting(const std::string& failure) {
    Saving = false;
    SaveFailed = !failure.empty();
    if (UIManager::instance && UIManager::instance->SavingMessage) UIManager::instance->SavingMessage->setOn(false);
    if (!SaveFailed) return;
    logError(failure);
    if (SoundManager::instance) SoundManager::instance->PlayErrorSound();
    if (UIManager::instance && Translator::instance) UIManager::instance->DebugDisplayThis(Translator::instance->TranslateThis(not_written));
}

Shared<GameData_Pack> GameManager::Load_PC(const std::string& path) {
    // A save on its way to this slot has to be on the disk before the slot is read.
    FinishSlotWriting();
    return Loaded_DataPack = TakeSlot(path, readSlots({path}, Mdigjawls).front());
}

// Always gives a pack. A missing file starts the game data afresh, an unreadable one is moved away
// and counted for the menu, and one that the disk failed to give stays where it is.
Shared<GameData_Pack> GameManager::TakeSlot(const std::string& path, const SlotRead& slot) {
    Shared<GameData_Pack> pack = slot.pack;
    if (slot.outcome == SlotRead::Outcome::Missing) {
        InitializeGameData();
        pack = Loaded_DataPack;
        logInfo("불러올 데이터가 없으므로 초기 데이터를 사용함.");
    } else if (slot.outcome != SlotRead::Outcome::Good) {
        logError(path + ": " + slot.error);
        if (slot.outcome == SlotRead::Outcome::Unreadable) {
            logWarning("kept as " + setAside(path).string());
            ++GamesSetAside;
        }
        // Listed as a new game; the one being played stays as it is.
        pack = makeShared<GameData_Pack>();
        if (Initial_GameData) pack->MyGameData = Initial_GameData->ShallowCopy();
    }
    pack->My_Data_Index = slotOf(path);
    Data_Loaded = true;
    return pack;
}

void GameManager::InitialLoad_ALL_DataPacks() {
    FinishSlotWriting();
    const std::vector<std::filesystem::path> files = slotFiles();
    // Taken out of the member, because a reading can be taken only once. If it isn't through yet,
    // take() waits for it.
    const std::shared_ptr<SlotReading> begun = std::exchange(SlotsToCome, nullptr);
    const std::vector<SlotRead> read = begun ? begun->take() : readSlots(files, Mdigjawls);

    ALL_Datas.clear();
    for (int slot = 0; slot < save_slots; ++slot) {
        InitialLoadSuccessful = read[slot].outcome != SlotRead::Outcome::Missing;
        // Missing slots are kept from TakeSlot, which would set up new game data for each of them.
        if (InitialLoadSuccessful) ALL_Datas.push_back(TakeSlot(files[slot], read[slot]));
    }
}

Routine GameManager::ReadSlotsBesideTheMenu() {
    if (SlotsToCome) co_return;   // since the launch, and nothing has been saved since
    FinishSlotWriting();
    SlotsToCome = std::make_shared<SlotReading>(slotFiles(), Mdigjawls);
    // Somebody else may fetch the reading through FinishReadingSlots during the wait. SlotsToCome
    // is null then, which ends the wait too, and the call below does nothing.
    if (!SaveDesk::frames_wait) co_await until([this] { return !SlotsToCome || SlotsToCome->isDone(); });
    FinishReadingSlots();
    logInfo("데이터 팩 로드!");
    std::erase_if(ALL_Datas, [this](const auto& pack) { return !std::filesystem::exists(SlotPath(pack->My_Data_Index)); });   // what was set aside has left its slot
    showContinueButton();
    tellWhatWasSetAside(GamesSetAside);
}

// For whoever needs the list at once: blocks until a reading that was begun is through, and does
// nothing without one.
void GameManager::FinishReadingSlots() {
    if (SlotsToCome) InitialLoad_ALL_DataPacks();
}

void GameManager::Load() {
    Load_PC(SlotPath(Current_Data_Index));
    showContinueButton();
}

void GameManager::DeleteData(const std::string& path) {
    if (PendingSave.pack && PendingSave.slot == slotOf(path)) {   // or it would come back
        // WaitAndSave finds no pack when it goes on and writes nothing. Saving and the message are
        // cleared here in its place.
        PendingSave = {};
        EndSlotWriting("");
    }
    // A writing still under way would put the file back after it was removed.
    FinishSlotWriting();
    GameIsGone = true;
    std::error_code error;
    std::filesystem::remove(path, error);
    if (error) logError("can't delete " + path + ": " + error.message());
    else logInfo(path + " 에 있는 데이터가 물리적으로 삭제됨!");
    showContinueButton();
}

void GameManager::CheckData_PC(const std::string& path) {
    // Load sets Data_Loaded through TakeSlot; without a file only the flag is set, and the game
    // data stays as it is.
    if (std::filesystem::exists(path)) Load();
    else Data_Loaded = true;
}
