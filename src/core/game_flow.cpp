// From one situation of the game to the next: menu, new game, continue, retry, quit, and what pauses play.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/data_pack_displayer.h"
#include "core/saves/save_desk.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "core/steps.h"
#include "core/string_data.h"
#include "core/system_option.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/core/time.h"
#include "engine/drawing/drawing.h"
#include "engine/widgets/controls.h"
#include "items/item_database.h"
#include "perks/ability_screen.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/death_recap.h"
#include "ui/dialogue/lesson_steps.h"
#include "ui/popups/banners.h"
#include "ui/screens/leaving.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/worn_gear.h"
#include "world/blocks/when_shown.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/triggers/interactable.h"

namespace {

constexpr std::size_t most_games = 5;
constexpr int revives_after_death = 2;
constexpr double save_check_seconds = 0.25;
constexpr float dilated_time_scale = 0.05f;
constexpr const char* home_scene = "HOME";

// In slowed time the player's body goes by real time, which no pause stops.
void keepPlayerMoving(const GameManager& game, bool moving) {
    if (game.TimeDelayed && game.PlayerUnit && game.PlayerUnit->MyAnimator) game.PlayerUnit->MyAnimator->realTime = moving;
}

}  // namespace

// --- a new game

void GameManager::NewGame() {
    FinishReadingSlots();
    UIManager& ui = *UIManager::instance;
    if (ALL_Datas.size() >= most_games) return ui.Display_PopUp_Message(Translator::instance->No_More_Data->Give_Me_Translation());

    std::vector<int> free;
    for (int slot = 0; slot < save_slots; ++slot)
        if (std::ranges::none_of(ALL_Datas, [slot](const auto& pack) { return pack->My_Data_Index == slot; })) free.push_back(slot);
    Current_Data_Index = free.front();
    logInfo("새로운 게임 시작. 현재 데이터 인덱스 : " + std::to_string(Current_Data_Index));
    std::string others = "남은 슬롯 : ";
    for (std::size_t i = 1; i < free.size(); ++i) others += std::to_string(free[i]) + " / ";
    logInfo(others);

    if (PlayerUnit->Current_Companion) UnSummonCurrentCompanion();
    StartFromInitialData();
    GameIsGone = false;
    if (ALL_Datas.empty()) GoTo_CC();
    else ui.Open_YesNoPopUp(Translator::instance->DeleteQuestion->text, UE_YesDelete, UE_NoDelete);
    Game_Started = true;
}

void GameManager::GoTo_CC() {
    UIManager::instance->Prep_CC();
    CameraManager::instance->GoTo_CCPoint();
    TogglePlayerUnit(true);
    UIManager::instance->ToggleMainMenu(false);
    UIManager::instance->DPD_GO->setOn(false);   // two fingers open both
}

void GameManager::StartGame_CC() {
    UIManager& ui = *UIManager::instance;
    myData->SurvivalModeEnabled = ui.SV_Toggle_Real->value();
    PlayerUnit->MyUnitData->Current_Hunger = 0;
    PlayerUnit->MyUnitData->Current_Thirst = 0;
    Save(false);
    ui.Target_Acc_OB->setOn(true);
    ui.CC->setOn(false);
    const Ref<Animator> flight = CameraManager::instance->MyAnimator;
    flight->setOn(true);
    flight->setInteger("AnimInt", 1);
    ui.CCing = false;
}

void GameManager::Goto_FirstSecene() {
    const Steps step(*this);
    step("the alarm of the opening", [] {
        UIManager::instance->Target_Acc_OB->setOn(false);
        SceneLoader::instance->AlertOB->setOn(false);
    });
    step("the first belongings", [this] {
        for (const Shared<Item>& item : ItemDataManager::instance->Starter_Pack) PlayerUnit->AddItem(item);
    });
    step("the camera", [this] {
        ResetCCCAMAnim();
        CameraManager::instance->Cam_Set_To_Normal();
    });
    step("the end of character creation", [] { UIManager::instance->CC->setOn(false); });
    step("full health", [this] { PlayerUnit->RestoreFullHP(); });
    GoTo_Scene01();
}

// The next scene gives the player back his record, so what he has now has to be in it.
void GameManager::TravelTo(const std::string& scene, int gate) {
    Save(false);
    SceneManager::instance->GoToScene(scene, false, gate);
}

// --- saved games

void GameManager::ContinueGame() {
    if (SceneLoader::instance && SceneLoader::instance->MoJoScript) SceneLoader::instance->MoJoScript->object().setOn(true);
    Game_Started = true;
    FinishReadingSlots();
    UIManager::instance->DPD_GO->setOn(true);
    UIManager::instance->DPD->Activate();
}

void GameManager::ContinueGame_Real() { ContinueCurrentSlot(); }

bool GameManager::ContinueCurrentSlot() {
    MyWHYDEAD_SYSTEM->ResetRecord();
    const auto saved = [this] { return std::ranges::find(ALL_Datas, Current_Data_Index, [](const auto& pack) { return pack->My_Data_Index; }); };
    FinishSlotWriting();
    FinishReadingSlots();
    // A game that was saved for the first time is not in the list yet.
    if (!InitialLoadSuccessful || saved() == ALL_Datas.end()) InitialLoad_ALL_DataPacks();
    if (saved() == ALL_Datas.end()) return false;
    const Shared<GameData_Pack> chosen = *saved();

    // Quests and companions that this save says nothing about are those of a new game, not of the one just left.
    StartFromInitialData();
    GameIsGone = false;
    DismissFollowers();
    Loaded_DataPack = makeShared<GameData_Pack>(*chosen);
    myData = chosen->MyGameData->ShallowCopy();
    Construct_Dic();
    Data_To_Game();
    showWornGear(*PlayerUnit);   // the loading screen shows him on the road

    UIManager::instance->DPD_GO->setOn(false);
    // An older save may name a place that the game no longer has: then the player wakes at home.
    const bool isPlaceKnown = myData->Player_Scene_Position.empty() || Scenes::exists(myData->Player_Scene_Position);
    SceneManager::instance->GoToScene(isPlaceKnown ? myData->Player_Scene_Position : home_scene, isPlaceKnown, 0);
    Current_Highest_Player_DMG_Ratio = myData->HighestDMGRatio;
    EnableSave();
    return true;
}

// What went on in the game that was left ends with it.
void GameManager::StartFromInitialData() {
    EnableSave();
    breakOffTalk();
    PlayerIsWatching = UIManager::instance->PortalMoving = false;
    endAllWaiting();
    forgetNews();
    if (NodeManager::instance) NodeManager::instance->Map_Main->setOn(false);   // a journey that was cut short leaves it open
    hideLessonArrows();
    if (ItemDataManager::instance) ItemDataManager::instance->InformList.clear();
    if (const Ref<Object> told = UIManager::instance->ItemGainPopUp) told->setOn(false);
    DoingStrongAttackTutorial = DoingHealTutorial = DoingThrowTutorial = DoingBothTutorial = DoingAbilityPointTutorial = false;
    FlushALLQuest();
    InitializeGameData();
}

// Those who follow the player from scene to scene live below the game itself.
void GameManager::DismissFollowers() {
    for (Ref<Unit> follower : object().allBelow<Unit>()) follower->object().destroy();
}

void GameManager::Retry() {
    if (Player_Is_Dead_In_SurvivalMod) {
        Player_Is_Dead_In_SurvivalMod = false;
        return GoTo_MainMenu();
    }
    UIManager& ui = *UIManager::instance;
    if (PlayerIsTalking) ui.EndConversation();
    if (PlayerUnit->Current_Companion) UnSummonCurrentCompanion();
    Unit_INI.stop();
    Initialization_List.clear();
    PlayerUnit->FirestPortalDone = false;
    PoolerManager::instance->Massive_Recall();
    if (!ContinueCurrentSlot()) {
        logWarning("there is no saved game in slot " + std::to_string(Current_Data_Index) + " to return to");
        return GoTo_MainMenu();
    }
    Player_Pressed_Retry = true;
    if (ui.Menu->isActive()) {
        ui.CloseMenu();
        ui.LoadGamePopUp->setOn(false);
    } else {
        myData->ReviveCount = revives_after_death;
    }
}

// --- out of a game

void GameManager::QuitGame() {
    if (!Quitting) letWait(Quitting = QuitGamef());
}

// Whoever leaves has been promised that this very moment is saved: an earlier save that still runs isn't enough,
// and with a full disk he is asked once more.
Routine GameManager::QuitGamef() {
    const auto saved = until([this] { return !Saving; }, realSeconds(save_check_seconds));
    co_await saved;
    SaveFailed = false;
    Save(true);
    co_await saved;
    if (!SaveFailed) co_return leaveGame();
    UIManager::instance->ExitGamePopUp_1->setOn(false);
    UIManager::instance->ExitGamePopUp_2->setOn(true);
}

void GameManager::QuitGame_WithoutSaving() { leaveGame(); }

void GameManager::EndGame() { World::current().quitRequested = true; }

void GameManager::GoTo_MainMenu() {
    UIManager& ui = *UIManager::instance;
    const Steps step(*this);
    if (SceneLoader::instance && SoundManager::instance) step("the end of the combat music", [] { SoundManager::instance->StopCombatBGM(); });
    step("hiding the play screen", [&] { ui.HideAllUI(); });
    step("messages that he hasn't opened", [&] {
        ui.Current_System_Messages.clear();
        ui.CheckSystemMessage();
    });
    step("what a new game starts from", [this] { StartFromInitialData(); });
    step("the player", [this] {
        Load_Unit_Data(PlayerUnit);
        logInfo("플레이어 유닛 초기화!");
    });
    step("the camera's flight", [this] { ResetCCCAMAnim(); });
    step("character creation", [&] {
        ui.CC->setOn(false);
        ui.CCing = false;
        for (Ref<Object> page : ui.CC_GameObjects) page->setOn(false);
        ui.Name_Inputter->setText("");
    });
    step("the favourite item", [this] { PlayerUnit->FavButtonCheck(); });
    step("followers", [this] { DismissFollowers(); });
    step("companions", [this] {
        ReCall_ALL_Companions();
        PlayerUnit->ControlledUnitz.clear();
        if (PlayerUnit->Current_Companion) UnSummonCurrentCompanion();
    });
    Teleport_isFastTravel = false;
    step("what stood in the player's reach", [this] { PlayerUnit->PlayerUnit_Interaction_Radar->MyInteracts.clear(); });

    step("the scene behind the menu", [] { SceneManager::instance->GoToScene(main_menu_scene, true, 0); });
    step("the main menu", [&] { ui.ToggleMainMenu(true); });
    step("the saved games", [this] { ReadSlotsBesideTheMenu(); });
    step("the pages of the game", [&] {   // he may still look around while it is saved
        if (ui.Inventory_GameObject->isOn()) ui.Close_Inventory();
        for (Object* page : {&*ui.Perk_CharInfo_Screen, &*ui.Companion_Panel, &ui.MyAP->object(), &ui.QL->object(), &ui.MySO->object(), &*ui.LoadGamePopUp})
            page->setOn(false);
    });
    step("the menu of the game", [&] { if (ui.isInMenuMOD) ui.CloseMenu(); });
    step("the kill counter", [&] {
        PlayerUnit->CurrentKillCount = 0;
        ui.DisableKillCount();
    });
    Current_Highest_Player_DMG_Ratio = 0;
    CleanerIsInCooldown = false;
    GlobalExp33IsInCooldown = false;
    CR_CleanerTimer.stop();
}

// Switched off, an animator puts everything back where it was, so the next flight begins in the dark again.
void GameManager::ResetCCCAMAnim() {
    const CameraManager& camera = *CameraManager::instance;
    camera.MyAnimator->setOn(false);
    camera.MyAnimator->setInteger("AnimInt", 0);
    camera.CinematicCC_Animator->setOn(false);
}

// --- after a mission

void GameManager::GoHome() {
    UIManager::instance->Close_Victory_Screen();
    TravelTo(home_scene, 0);
}

void GameManager::Continue_Main_Quest() {
    const Ref<Quest> quest = Recently_Finished_Main_Quest;
    // The first press asks for a review, the next one goes on.
    if (!MyPlayerProfile->AlreadyReviewed && quest && quest->RequestReviewOnComplete && !Just_Requested_Review) {
        Just_Requested_Review = true;
        return RequestReview();
    }
    UIManager::instance->Close_Victory_Screen();
    Controller::instance->EnableTouch();
    if (quest && !quest->Scene_To_Continue.empty()) {
        TravelTo(quest->Scene_To_Continue, quest->Scene_To_Continue_GateNum);
    } else {
        Save(false);
        UIManager::instance->ActiveBlink();
        ResumeGame();
        SoundManager::instance->Mute(false);
        SetResolution(ResolutionType::Low, false);
    }
    UE_AfterCon.invoke();
    Just_Requested_Review = false;
}

// --- switches

void GameManager::PauseGame() {
    keepPlayerMoving(*this, false);
    Time::setScale(0);
    Paused = true;
}

void GameManager::ResumeGame() {
    keepPlayerMoving(*this, true);
    Time::setScale(TimeDelayed ? dilated_time_scale : 1);
    Paused = false;
}

void GameManager::DisableSave() { CanSave = false; }

void GameManager::EnableSave() { CanSave = true; }

// How finely the scene is drawn. Menus open over a sharp picture; in play the profile decides.
void GameManager::SetResolution(ResolutionType RT, bool UIOpening) {
    if (RT == CurrentRT) return;
    const int level = MyPlayerProfile->Optimization_Level;
    if (level == 0 || UIOpening) RT = ResolutionType::High;
    else if (level == 1 || level == 3) RT = ResolutionType::Low;
    else if (level == 2) RT = ResolutionType::Lowest;

    CurrentRT = RT;
    if (RT == ResolutionType::High) Drawing::setSceneResolution(720);
    else if (RT == ResolutionType::Low) Drawing::setSceneResolution(360);
    else if (RT == ResolutionType::Lowest) Drawing::setSceneResolution(240);
}

void GameManager::Move_PlayerUnit(float x, float y) { PlayerUnit->object().setPosition(Vec3{x, y, 0}); }

void GameManager::TogglePlayerUnit(bool ON) { PlayerUnit->object().setOn(ON); }
