// A record into the live game: the party, quests, buildings and the timer. Scenes take theirs as they are entered.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/numbers/dates.h"
#include "engine/widgets/picture.h"
#include "items/crafting/buildings.h"
#include "ui/audio/sound_manager.h"
#include "ui/hud/experience.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/on_screens.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float near_loot_box = 2;   // a box that the player stands at doesn't change under his hands

// The first record of a key wins; the others are passed over.
template <class Record, class Key> void index(std::map<std::string, Shared<Record>>& lookUp, const std::vector<Shared<Record>>& records, Key Record::*key) {
    lookUp.clear();
    for (const Shared<Record>& record : records) lookUp.try_emplace((*record).*key, record);
}

constexpr int Unit::* counts_of_weapons[] = {
    &Unit::ShovelStack, &Unit::MGStack, &Unit::DefenderStack, &Unit::SPAS_Stack, &Unit::DeathBringerStack, &Unit::Lumberjack_Stack, &Unit::PickAxeStack,
    &Unit::DeamonHunterStack, &Unit::MSStack, &Unit::SigStack, &Unit::BoneDaggerStack, &Unit::ArcherTwinfangAttackStack, &Unit::TT21_Stack,
    &Unit::FNSCAR_Stack, &Unit::HK_Stack, &Unit::Engraver_Stack, &Unit::SS_Expose_Point, &Unit::MonsterYeager_Point};

// The next game has the same player and companions, but not what they had on them and what their weapons have counted in this one.
void forgetThisGame(Unit& unit) {
    unit.RemoveAllBuffs();
    unit.Current_THPGen_Ratio = unit.Current_LHPGen_Ratio = unit.Current_NotCombat_HPGen = 0;   // the first heal would cut his health to what it could be here
    for (int Unit::* count : counts_of_weapons) unit.*count = 0;
}

// New goods don't make another person of him. Where somebody has died, somebody else has come.
void keepLooks(Unit& unit, const UnitData& before) {
    if (!unit.Rand_Skin || unit.isDummy || !before.Alive || !before.Already_Radomized) return;
    const auto keep = [&](auto... looks) { ((unit.MyUnitData.get()->*looks = before.*looks), ...); };
    keep(&UnitData::Already_Radomized, &UnitData::MySex, &UnitData::MySkinToneID, &UnitData::Current_Hair_ID, &UnitData::HairColor, &UnitData::MyHairColorID,
         &UnitData::EyeColor, &UnitData::EyeColorIndex, &UnitData::EyeSize, &UnitData::ExtraEyelash);
    unit.Load_Hair();
    unit.SetSexBody();
    unit.Load_SkinColor();
    unit.SetEye();
}

// Whoever sits or works somewhere has been put there. Only a fight took him away, and that is over: he would hammer at the air.
void goBackToWork(const Unit& unit, const UnitData& asBuilt, UnitData& record) {
    const std::string& work = asBuilt.Special_IdleAnimCommand;
    if (work.empty() || work != record.Special_IdleAnimCommand || record.isConv_FAP_Actor) return;   // the story has other plans for him
    if (!record.Alive || record.Team != player_team) return;
    record.Saved_Pos = unit.position();
    record.Data_LookingRight = unit.LookingRight;
}

}  // namespace

void GameManager::Construct_Dic() {
    const GameData& data = *myData;
    index(GO_Dic, data.GO_DB, &GO_Save::ID);
    index(AN_Dic, data.AN_DB, &AN_Save::ID);
    index(U_Dic, data.UnitData_DB, &UnitData::Unique_ID);
    index(DD_Dic, data.DD_DB, &Door_Data::ID);
    index(Building_Dic, data.Building_DB, &BuildingData::ID);
    index(InvDic, data.Inv_DB, &Inv_Save::ID);
    NNLU_Dic.clear();
    for (const std::string& id : data.NoNeedToLoadUnits) NNLU_Dic.try_emplace(id, id);
}

// The state of the party, the quests and the buildings as the data has them is what every new game starts from.
void GameManager::Set_Initial_GameData() {
    Loaded_DataPack = makeShared<GameData_Pack>();
    Game_To_Data();
    Initial_GameData = myData->ShallowCopy();

    // A new profile has no stash yet: it gets the one that the data describes.
    Shared<UnitData>& stash = MyPlayerProfile->StashData;
    const auto chest = std::ranges::find_if(UnitsToSave, [](Ref<Unit> unit) { return unit->isPlayerStash; });
    if (chest != UnitsToSave.end() && stash->Unique_ID.empty() && stash->Inventory_Save.empty()) stash = (*chest)->MyUnitData->ShallowCopy();
}

void GameManager::InitializeGameData() {
    if (SceneLoader::instance && SoundManager::instance) SoundManager::instance->StopCombatBGM();
    logInfo("게임 데이터가 초기화 데이터로 설정됨.");
    Loaded_DataPack = makeShared<GameData_Pack>();
    GO_Dic.clear();
    myData = Initial_GameData->ShallowCopy();
    Enabled_Quests.clear();
    CurrentlyTrackingQuest = nullptr;
    QuestManager::instance->ResetQuests();
    Data_To_Game();
    Save_Quest_Data();
    UIManager::instance->ContinueCheck();
}

void GameManager::Data_To_Game() {
    FinishSlotWriting();
    StashToSave = nullptr;   // what was put there after the last save on the disk belongs to the game that was left
    Construct_Dic();
    PlayerUnit->DeathByHell = false;
    for (Ref<Unit> unit : UnitsToSave) {
        forgetThisGame(*unit);
        Load_Unit_Data(unit);
    }
    Load_Quest_Data();
    BuildingManager::instance->Load_Buildings();
    CompensateTimePassed();
    OnLoadEXPUpdate();
    // The countdown of an escort isn't taken up: it begins anew when the guest's hunters come once more.
    if (myData->TimerSavedSec > 0 && myData->Timer_Command != "VIP_Secured") {
        StartTimer(static_cast<float>(myData->TimerSavedSec));
        Current_TimerCommand = myData->Timer_Command;
    } else StopTimer();
}

void GameManager::Load_Unit_Data(Ref<Unit> unit) {
    if (unit->isPlayerStash) {
        unit->MyUnitData = (StashToSave ? StashToSave : MyPlayerProfile->StashData)->ShallowCopy();
        unit->LoadData();
        unit->InitialLoadCompleted = true;
        return;
    }
    const auto known = U_Dic.find(unit->MyUnitData->Unique_ID);
    if (known == U_Dic.end()) return;
    const Shared<UnitData> record = known->second;
    if (record->DataResetTime > 0) {
        logInfo("타임 베이스 로딩... : " + unit->name());
        if (record->DataResetTime <= static_cast<float>(secondsFrom(record->LastSavedTime))) {
            record->DataResetTime = 0;
            U_Dic.erase(known);
            const bool isAtPlayer = distance(*unit, *PlayerUnit) < near_loot_box;
            if (!unit->isRandomLootBox || !isAtPlayer) return keepLooks(*unit, *record);
        }
    }
    const Shared<UnitData> asBuilt = std::exchange(unit->MyUnitData, record->ShallowCopy());
    goBackToWork(*unit, *asBuilt, *unit->MyUnitData);
    const int side = record->Team_Stored;   // whoever was only out of his mind comes to himself
    if (asBuilt->Team == player_team && (side == hostile_team || side == everybodys_enemy)) unit->isGhost = false;   // he has turned on the player since
    unit->LoadData();
}

void GameManager::Load_Quest_Data() {
    if (myData->Saved_Quests.empty()) return;
    QuestManager& quests = *QuestManager::instance;
    quests.ResetQuests();
    for (const Shared<SAVE_Q>& saved : myData->Saved_Quests) {
        const Ref<Quest> quest = quests.QueryThisQuest(saved->ID);
        if (!quest) continue;
        quest->Activated = saved->Activated;
        quest->Completed = saved->Completed;
        quest->Failed = saved->Failed;
        quest->Tracking = saved->Tracking;
        quest->History = saved->Histroy;
        quest->Converted = saved->Converted;
        if (!saved->Radiant_Quest_Destination.empty()) quest->Destination_Scene_ID = saved->Radiant_Quest_Destination;
        if (!saved->Radiant_Quest_MonsterName.empty()) quest->Target_Monster_ID = saved->Radiant_Quest_MonsterName;
    }
    Enabled_Quests.clear();
    for (Ref<Quest> quest : quests.ALL_Quests)
        if (quest->Activated) Enabled_Quests.push_back(quest);
    const auto tracked = std::ranges::find_if(Enabled_Quests, [](Ref<Quest> quest) { return quest->Tracking; });
    if (tracked != Enabled_Quests.end()) CurrentlyTrackingQuest = *tracked;
    if (CurrentlyTrackingQuest) quests.TrackThisQuest(CurrentlyTrackingQuest);
}

void GameManager::Load_Inv_Data(Ref<Unit> unit) {
    const auto bag = InvDic.find(unit->MyUnitData->Unique_ID);
    if (bag == InvDic.end()) return;
    UnitData& record = *unit->MyUnitData;
    record.Inventory_Save = bag->second->Itemz;
    record.AlreadyUnlocked = bag->second->AlreadyUnlocked;
    record.RandomLootBoxGenerated = record.Already_Dispensed = true;   // nothing new grows in it
    unit->Load_Inventory();
}

// Buildings go on working while the game is closed.
void GameManager::CompensateTimePassed() {
    for (Ref<Building> building : BuildingManager::instance->ALL_Buildings) {
        BuildingData& data = *building->MyBuildingData;
        if (dateFromText(data.LastSavedTime) > WallClock::now()) continue;   // a clock that is set back finishes no work
        data.CurrentCooldown = static_cast<int>(std::max(0LL, data.CurrentCooldown - secondsFrom(data.LastSavedTime)));
    }
}

void GameManager::OnLoadEXPUpdate() {
    EXP_Follower->FillRightNow();
    const UnitData& player = *PlayerUnit->MyUnitData;
    MyEXPBar->FillBar->setFill(player.Needed_EXP > 0 ? player.Current_EXP / player.Needed_EXP : 0);
}
