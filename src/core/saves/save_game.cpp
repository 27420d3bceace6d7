// The live game into its record, and from there into the slot's file.
#include "core/game_manager.h"
#include "core/saves/save_desk.h"
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/core/time.h"
#include "engine/data/record_json.h"
#include "engine/numbers/random.h"
#include "items/crafting/buildings.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"

namespace {

constexpr float saving_message_seconds = 0.5f;   // real ones: long enough to be read
constexpr double writing_seconds_per_frame = 0.002;   // a late game takes some ten frames
constexpr float seconds_per_hour = 3600;
constexpr float health_after_a_knockdown = 0.1f;   // share of the maximum
constexpr std::string_view arena = "Scene09_Skullsseum";   // its fights are saved by hand, too

// To be saved with its scene, but never saved so far.
bool isWithoutNumber(const Unit& unit) {
    const UnitData& record = *unit.MyUnitData;
    return !unit.isCopy && record.isHyperSave && record.MyHyperSave_ID == 0 && record.Alive && unit.object().isOn();
}

// Who is only knocked down stands again in the next scene, as he would have a moment later in this one.
bool isOnlyDown(const Unit& unit) { return unit.isEseential && !unit.MyUnitData->Alive; }

// A chapter is over, but he hasn't taken his chest yet, nor gone on.
bool isBeingCrowned() { return UIManager::instance && UIManager::instance->VictoryScreenDisplayed; }

// Who has said goodbye and fades away doesn't stand there again in the next game, with nothing left to say.
bool isLeaving(const Unit& unit) { return unit.AlreadyDisIntergrating && unit.MyUnitData->Alive && !unit.isEseential && !unit.isCompanion; }

Shared<UnitData> recordToKeep(Unit& unit) {
    unit.SaveData();
    Shared<UnitData> record = unit.MyUnitData->ShallowCopy();
    if (isLeaving(unit)) record->Alive = false;
    if (!isOnlyDown(unit)) return record;
    record->Alive = true;
    record->Current_HP = std::max(record->Current_HP, unit.Current_Max_HP * health_after_a_knockdown);
    return record;
}

// True when the unit had no record yet.
bool store(GameData& data, Ref<Unit> unit) {
    const Shared<UnitData> fresh = recordToKeep(*unit);
    bool isNew = true;
    for (Shared<UnitData>& record : data.UnitData_DB)
        if (record->Unique_ID == fresh->Unique_ID) {
            record = fresh;
            isNew = false;
        }
    if (isNew) data.UnitData_DB.push_back(fresh);
    return isNew;
}

}  // namespace

void GameManager::Save(bool Heavy) {
    if (GameIsGone) return;
    // Light saves come before a journey, and the next scene gives back what they hold: an earlier save that still waits must not
    // take their place.
    if (!Heavy) FinishSlotWriting();
    float wait = 0;
    if (Heavy && Game_Started) {
        UIManager::instance->SavingMessage->setOn(true);
        wait = saving_message_seconds;
    }
    if (Saving) return;
    Saving = true;
    myData->Can_Continue = true;
    try {
        Game_To_Data();
    } catch (const std::exception& error) {
        EndSlotWriting(std::string("the game could not be recorded: ") + error.what());
        return;
    }
    WaitAndSave(Heavy && !Disable_Save, wait);
}

// What is written is the game of this moment, in this moment's slot, wherever the player goes while it waits.
Routine GameManager::WaitAndSave(bool Heavy, float Wait) {
    const double shownUntil = Time::real() + Wait;
    if (Heavy) {
        const Shared<GameData_Pack> pack = makeShared<GameData_Pack>(*Loaded_DataPack);
        pack->My_Data_Index = Current_Data_Index;
        PendingSave = {pack, Current_Data_Index, nullptr, gradualJson(pack)};
    }
    while (!SaveDesk::frames_wait && PendingSave.text && !PendingSave.text->isDone()) {
        PendingSave.text->goOn(writing_seconds_per_frame);
        co_await nextFrame();
    }
    co_await realSeconds(std::max(0.0, shownUntil - Time::real()));
    if (Heavy) WritePendingSave();
    else EndSlotWriting("");
}

void GameManager::WritePendingSave() {
    SaveOrder order = std::exchange(PendingSave, {});
    if (!order.pack) return;
    // The stash belongs to all games: it reaches the disk together with the bag that its things came from, or not at all.
    order.stash = std::exchange(StashToSave, nullptr);
    if (MyPlayerProfile->Recently_Played_DataIndex != order.slot) {
        MyPlayerProfile->Recently_Played_DataIndex = order.slot;
        logInfo("최근 플레이 데이터 인덱스가 달라서 : [" + std::to_string(order.slot) + "] 로 설정됨.");
        if (!order.stash) Save_Profile();
    }
    WriteSlot(SlotPath(order.slot), std::move(order));
}

void GameManager::Save_Manual() {
    SceneLoader* scene = SceneLoader::instance.get();
    UnitData& player = *PlayerUnit->MyUnitData;
    if (scene && Scenes::current() != arena) player.PitFighting = false;
    const auto refuse = [](Ref<StringData> why) {
        SoundManager::instance->PlayErrorSound();
        UIManager::instance->DebugDisplayThis(why);
    };
    if (PlayerUnit->InCombat) return refuse(Translator::instance->CanNotSave_InCombat);
    const bool isBusy = storyHasTheScreen() || UIManager::instance->PortalMoving || player.PitFighting || PlayerIsWatching;
    if (!CheckCanSave() || isBusy) return refuse(Translator::instance->CanNotSave_Normal);
    Save(true);
}

bool GameManager::CheckCanSave() {
    if (!CanSave || EffectIsDue || PlayerUnit->InCombat || isBeingCrowned()) return false;
    if (!SceneLoader::instance) return true;
    const std::vector<Ref<Unit>>& units = SceneLoader::instance->Active_Units;
    return std::ranges::none_of(units, [](Ref<Unit> unit) {
        if (!unit || !unit->object().isActive()) return false;   // a script has only hidden him so far
        const UnitData& record = *unit->MyUnitData;
        return record.MyEnemyClass == EnemyClass::Boss && record.Alive && record.Team != player_team && unit->AI_MET_PLAYER_ && !unit->isGhost &&
               !unit->IgnorePlayer;
    });
}

void GameManager::Game_To_Data() {
    Save_Unit_Data();
    Save_Quest_Data();
    Building_Dic.clear();
    for (const Shared<BuildingData>& building : myData->Building_DB) Building_Dic.try_emplace(building->ID, building);
    BuildingManager::instance->Save_Buildings();
    myData->PlayerUnit_Name = PlayerUnit->MyUnitData->UnitName;
    myData->ID = myData->PlayerUnit_Name + "_" + std::to_string(Loaded_DataPack->HowmanyCC);
    ++Loaded_DataPack->HowmanyCC;
    myData->RecentlySavedTime = RecordCurrentTime();
    if (CurrentTimer > 0) {
        myData->TimerSavedSec = CurrentTimer;
        myData->Timer_Command = Current_TimerCommand;
    }
    Loaded_DataPack->MyGameData = myData->ShallowCopy();
}

void GameManager::Save_Unit_Data() {
    GameData& data = *myData;
    SceneLoader* scene = SceneLoader::instance.get();

    // A unit that is saved with its scene gets its number first: its plain record must carry it as well.
    std::vector<int> newNumbers;
    if (scene)
        for (Ref<Unit> unit : scene->Active_Units)
            if (unit && isWithoutNumber(*unit)) newNumbers.push_back(unit->MyUnitData->MyHyperSave_ID = ++data.CurrentHyperSaveIndex);

    for (Ref<Unit> unit : UnitsToSave) SavePartyMember(unit);
    if (!scene) return;
    // The party is saved whole or not at all. A gap in a scene costs only what hangs on it, or nobody could save there any more.
    const Steps step(*this);
    for (Ref<Unit> unit : scene->Unit_To_Save_Scene)
        if (unit) step("saving a unit", [&] { SaveSceneUnit(unit); });
    for (Ref<Unit> unit : scene->Active_Units) {
        if (!unit || unit->isCopy || !unit->Can_Only_Die_Once || unit->MyUnitData->Alive || isOnlyDown(*unit)) continue;
        addOnce(data.Kill_List, unit->MyUnitData->Unique_ID);
    }
    step("saving objects", [&] { scene->Save_GameObject_OnOff(); });
    step("saving animators", [&] { scene->Save_Animators(); });
    step("saving doors", [&] { scene->Save_Doors(); });
    Construct_Dic();
    for (Ref<Unit> unit : scene->Active_Units)
        if (unit && !unit->isCopy && unit->MyUnitData->isHyperSave) step("saving a unit with its scene", [&] { SaveHyperUnit(unit, newNumbers); });
}

void GameManager::SavePartyMember(Ref<Unit> unit) {
    UnitData& record = *unit->MyUnitData;
    if (contains(myData->NoNeedToLoadUnits, record.Unique_ID)) return;
    // What is known of him stays as it is. Only the record of somebody who has left the player would bring him back.
    if (InitialData_Is_Set && unit->isCompanion && !record.Companion_Unlocked) {
        std::erase_if(myData->UnitData_DB, [&](const Shared<UnitData>& one) { return one->Unique_ID == record.Unique_ID && one->Companion_Unlocked; });
        return;
    }
    if (unit->isCompanion) record.Team = player_team;
    if (unit->isPlayerStash && unit->InitialLoadCompleted) {
        unit->SaveData();
        StashToSave = unit->MyUnitData->ShallowCopy();
        return;
    }
    store(*myData, unit);
}

void GameManager::SaveSceneUnit(Ref<Unit> unit) {
    if (unit->isCopy) return;
    if (unit->OnEnable_Lootable) return Create_Inv_Data(unit);
    UnitData& record = *unit->MyUnitData;
    if (contains(myData->NoNeedToLoadUnits, record.Unique_ID) || unit->Can_Only_Die_Once || contains(myData->Kill_List, record.Unique_ID)) return;
    const bool isGone = !record.Alive && !isOnlyDown(*unit) && !unit->object().isActive();
    // What still lies in his bag can be fetched another day.
    if ((isGone || isLeaving(*unit)) && unit->Inventory.empty()) {
        myData->NoNeedToLoadUnits.push_back(record.Unique_ID);
        logInfo(record.Unique_ID + " 가 NNLU 시스템에 추가됨.");
        return;
    }
    if (unit->DoNotSave) return;
    if (store(*myData, unit)) logInfo(unit->name() + " 가 DB에 없어서 새로 추가됨.");
    // Stamped after it was stored: the first save of such a unit still holds for good.
    if (unit->TimeBaseSaving && record.DataResetTime == 0) {
        record.LastSavedTime = RecordCurrentTime();
        record.DataResetTime = Random::real(unit->TimeBaseSaving_WaitTime_Min, unit->TimeBaseSaving_WaitTime_Max) * seconds_per_hour;
    }
}

void GameManager::SaveHyperUnit(Ref<Unit> unit, const std::vector<int>& newNumbers) {
    UnitData& record = *unit->MyUnitData;
    // A living one that is switched off is the scene's own copy, which made room for the unit that the save knows.
    if (record.Alive && !unit->object().isOn()) return;
    if (record.MyHyperSave_ID == 0) return;   // it died before its first save
    logInfo("<color=lime>하이퍼 세이브 유닛 찾음!</color>");
    const Shared<UnitData> kept = recordToKeep(*unit);
    std::vector<Shared<HyperUnitData>>& known = myData->HyperUnitDatabase;
    const bool isNew = contains(newNumbers, record.MyHyperSave_ID);
    if (isNew) {
        logInfo("새로운 하이퍼 세이브 유닛 데이터 생성중...");
        known.push_back(makeShared<HyperUnitData>());
        known.back()->HyperSaveID = record.MyHyperSave_ID;
    } else logInfo("아이디가 존재함! 기존 하이퍼 세이브 데이터 덮어쓰는중...");
    const auto at = std::ranges::find_if(known, [&](const auto& one) { return one->HyperSaveID == record.MyHyperSave_ID; });
    if (at == known.end()) return;
    if (!isNew && (!kept->Alive || record.HyperSave_Delete_Toggle)) {
        known.erase(at);
        return;
    }
    // A record of its own: the last save still holds the former one.
    Shared<HyperUnitData> fresh = makeShared<HyperUnitData>();
    fresh->HyperSaveID = record.MyHyperSave_ID;
    fresh->MyUnitdata = kept;
    fresh->SceneID = Scenes::current();
    fresh->Carbon_Copy_Unit_ID = record.Carbon_Copy_Unit_ID;
    *at = fresh;
}

void GameManager::Save_Quest_Data() {
    myData->Saved_Quests.clear();
    for (Ref<Quest> quest : Enabled_Quests) {
        Shared<SAVE_Q> saved = makeShared<SAVE_Q>();
        saved->ID = quest->Quest_ID;
        saved->Activated = quest->Activated;
        saved->Completed = quest->Completed;
        saved->Failed = quest->Failed;
        saved->Tracking = quest->Tracking;
        saved->Main = quest->Main;
        saved->Side = quest->Side;
        saved->Histroy = quest->History;
        saved->Converted = quest->Converted;
        if (quest->isRadiant) {
            saved->Radiant_Quest_Destination = quest->Destination_Scene_ID;
            saved->Radiant_Quest_MonsterName = quest->Target_Monster_ID;
        }
        myData->Saved_Quests.push_back(saved);
    }
}

void GameManager::Create_Inv_Data(Ref<Unit> unit) {
    if (unit->isRandomLootBox && !unit->MyUnitData->RandomLootBoxGenerated) return;   // it is filled when the player first sees it
    const std::string& id = unit->MyUnitData->Unique_ID;
    unit->Save_Inventory();
    Shared<Inv_Save> bag = makeShared<Inv_Save>();
    bag->ID = id;
    bag->Itemz = unit->MyUnitData->Inventory_Save;
    bag->AlreadyUnlocked = unit->MyUnitData->AlreadyUnlocked;
    const auto known = std::ranges::find_if(myData->Inv_DB, [&](const Shared<Inv_Save>& one) { return one->ID == id; });
    if (known != myData->Inv_DB.end()) *known = bag;
    else myData->Inv_DB.push_back(bag);
}

void GameManager::RemoveThisUnitFromDB(Ref<Unit> unit) {
    std::erase(myData->UnitData_DB, unit->MyUnitData);
    U_Dic.erase(unit->MyUnitData->Unique_ID);
}

void GameManager::Save_Outdoor_BackgroundPosition() {
    if (SceneLoader::instance->isInDoor) return;
    Shared<SceneBackGroundSaveOB> background = makeShared<SceneBackGroundSaveOB>();
    background->ID = Scenes::current();
    background->BackGroundPosition = CameraManager::instance->Background_GameObject->position();
    for (Shared<SceneBackGroundSaveOB>& known : myData->SBGSOB_DB)
        if (known->ID == background->ID) {
            known = background;
            return;
        }
    myData->SBGSOB_DB.push_back(background);
}
