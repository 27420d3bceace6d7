/*
 * Shows the played games in a fixed set of reusable entries and lets the player pick one to
 * continue or delete. Activate rebuilds the list from GameManager's packs and drops an earlier
 * pick. A click on an entry goes through its master to DisplayerClicked, which marks the entry and
 * writes its slot to Current_Data_Index. DeleteSelectedData works on that slot, so a pick has to
 * come first, and it ends by running Activate again.
 */
#include "core/saves/data_pack_displayer.h"

#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "ui/color_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr std::string_view player_id = "플레이어";
constexpr Color not_picked{1, 1, 1};

int levelOf(const GameData& game) {
    const auto player = std::ranges::find_if(game.UnitData_DB, [](const auto& unit) { return unit->Unique_ID == player_id; });
    // A game without a record of the player shows as level 0.
    return player == game.UnitData_DB.end() ? 0 : (*player)->Level;
}

std::string describe(const GameData& game) {
    return game.PlayerUnit_Name + " [ Lv. " + std::to_string(levelOf(game)) + " ]" + (game.SurvivalModeEnabled ? " <color=red>[S]</color>" : "");
}

// Games that somebody has played, in the order of their slots, but the last one played first.
std::vector<Shared<GameData_Pack>> gamesToShow() {
    std::vector<Shared<GameData_Pack>> games;
    for (const Shared<GameData_Pack>& pack : GameManager::instance->ALL_Datas)
        if (!pack->MyGameData->isInitialData) games.push_back(pack);
    // My_Data_Index is the slot, not a place in the list. With slots 0, 2 and 5 listed and 5
    // played last, the rotation gives 5, 0, 2. If that slot isn't listed, the order stays.
    const int last = GameManager::instance->MyPlayerProfile->Recently_Played_DataIndex;
    const auto recent = std::ranges::find_if(games, [last](const auto& pack) { return pack->My_Data_Index == last; });
    if (recent != games.end()) std::rotate(games.begin(), recent, recent + 1);
    return games;
}

}  // namespace

void DataDisplayer::OnClick() { MyMaster->DisplayerClicked(this); }

void DataPackDisplayer::Activate() {
    // Entries are used again for other games, so the mark comes off before the pick is forgotten.
    if (const Ref<DataDisplayer> picked = std::exchange(CurrentlySelectedDataDisplayer, nullptr)) picked->MyText->color = not_picked;
    ContinueButtonReal->setInteractable(false);
    DeleteButton->setInteractable(false);
    for (std::size_t i = 0; i < ALL_Data_Displayers.size(); ++i) {
        ALL_Data_Displayers[i]->MyIndex = static_cast<int>(i);
        ALL_Data_Displayers[i]->object().setOn(false);
    }
    GameDataPacks_To_Display = gamesToShow();
    Activated_Data_Displayers.clear();
    if (GameDataPacks_To_Display.empty()) return logInfo("이어하기 데이터가 없음.");
    // With more games than entries none is shown, and the loop below can index ALL_Data_Displayers
    // by the number of games.
    if (GameDataPacks_To_Display.size() > ALL_Data_Displayers.size()) return logWarning("경고 :: 너무 많은 데이터량");

    for (std::size_t i = 0; i < GameDataPacks_To_Display.size(); ++i) {
        DataDisplayer& entry = *ALL_Data_Displayers[i];
        entry.object().setOn(true);
        entry.MyDataPack = GameDataPacks_To_Display[i];
        entry.MyText->setText(describe(*entry.MyDataPack->MyGameData));
        Activated_Data_Displayers.push_back(&entry.object());
    }
    SetHeight();
}

void DataPackDisplayer::SetHeight() {
    float height = 0;
    for (Ref<Object> entry : Activated_Data_Displayers) height += Widget::of(*entry).height();
    Content_RT->size = {0, height};
}

void DataPackDisplayer::DisplayerClicked(Ref<DataDisplayer> ThisOne) {
    if (CurrentlySelectedDataDisplayer) CurrentlySelectedDataDisplayer->MyText->color = not_picked;
    CurrentlySelectedDataDisplayer = ThisOne;
    ThisOne->MyText->color = ColorManager::instance->Selected_Color;
    ContinueButtonReal->setInteractable(true);
    DeleteButton->setInteractable(true);
    GameManager::instance->Current_Data_Index = ThisOne->MyDataPack->My_Data_Index;
}

void DataPackDisplayer::OpenDeletePopUp() { DeletePopUp->setOn(true); }

void DataPackDisplayer::DeleteSelectedData() {
    GameManager& game = *GameManager::instance;
    // The copy has lists of its own, so playing on adds nothing to the lists of Initial_GameData.
    game.myData = game.Initial_GameData->ShallowCopy();
    game.myData->isInitialData = true;
    const int slot = game.Current_Data_Index;
    logInfo("데이터 인덱스 [" + std::to_string(slot) + "] 를 삭제함..");
    // Searched by slot, because erasing shifts the places in ALL_Datas. The pack has to go before
    // Activate, which would list it again.
    const auto gone = std::ranges::find_if(game.ALL_Datas, [slot](const auto& pack) { return pack->My_Data_Index == slot; });
    if (gone != game.ALL_Datas.end()) game.ALL_Datas.erase(gone);
    game.DeleteData(game.SlotPath(slot));
    Activate();
}

void DataPackDisplayer::Close() { object().setOn(false); }
