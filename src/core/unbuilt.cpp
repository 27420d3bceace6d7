// Declared and called, but waiting to be built. Each line goes when its operation comes.
#include "core/bonus_offers.h"
#include "core/data_pack_displayer.h"
#include "core/game_manager.h"
#include "core/loading_screen.h"
#include "core/scene_loader.h"
#include "core/scene_manager.h"
#include "core/small_behaviours.h"
#include "core/string_data.h"
#include "core/system_option.h"
#include "core/translator.h"
#include "engine/core/not_built.h"

// start_up.cpp
Routine GameManager::StartReal() { notBuilt("GameManager::StartReal"); co_return; }
void GameManager::Initialize_EssentialUnits() { notBuilt("GameManager::Initialize_EssentialUnits"); }
void GameManager::Cause_An_Error() { notBuilt("GameManager::Cause_An_Error"); }
void GameManager::UpdateGame() { notBuilt("GameManager::UpdateGame"); }

// save_game.cpp
void GameManager::Save(bool Heavy) { notBuilt("GameManager::Save"); }
Routine GameManager::WaitAndSave(bool Heavy, float Wait) { notBuilt("GameManager::WaitAndSave"); co_return; }
void GameManager::Save_Manual() { notBuilt("GameManager::Save_Manual"); }
bool GameManager::CheckCanSave() { return notBuilt("GameManager::CheckCanSave"); }
void GameManager::Game_To_Data() { notBuilt("GameManager::Game_To_Data"); }
void GameManager::Save_Unit_Data() { notBuilt("GameManager::Save_Unit_Data"); }
void GameManager::Save_Quest_Data() { notBuilt("GameManager::Save_Quest_Data"); }
void GameManager::Create_Inv_Data(Ref<Unit> unit) { notBuilt("GameManager::Create_Inv_Data"); }
void GameManager::RemoveThisUnitFromDB(Ref<Unit> unit) { notBuilt("GameManager::RemoveThisUnitFromDB"); }
void GameManager::Save_Outdoor_BackgroundPosition() { notBuilt("GameManager::Save_Outdoor_BackgroundPosition"); }

// load_game.cpp
void GameManager::Data_To_Game() { notBuilt("GameManager::Data_To_Game"); }
void GameManager::Set_Initial_GameData() { notBuilt("GameManager::Set_Initial_GameData"); }
void GameManager::InitializeGameData() { notBuilt("GameManager::InitializeGameData"); }
void GameManager::Construct_Dic() { notBuilt("GameManager::Construct_Dic"); }
void GameManager::Load_Unit_Data(Ref<Unit> unit) { notBuilt("GameManager::Load_Unit_Data"); }
void GameManager::Load_Quest_Data() { notBuilt("GameManager::Load_Quest_Data"); }
void GameManager::Load_Inv_Data(Ref<Unit> unit) { notBuilt("GameManager::Load_Inv_Data"); }
void GameManager::CompensateTimePassed() { notBuilt("GameManager::CompensateTimePassed"); }
void GameManager::OnLoadEXPUpdate() { notBuilt("GameManager::OnLoadEXPUpdate"); }

// game_flow.cpp
void GameManager::NewGame() { notBuilt("GameManager::NewGame"); }
void GameManager::GoTo_CC() { notBuilt("GameManager::GoTo_CC"); }
void GameManager::StartGame_CC() { notBuilt("GameManager::StartGame_CC"); }
void GameManager::Goto_FirstSecene() { notBuilt("GameManager::Goto_FirstSecene"); }
void GameManager::ContinueGame() { notBuilt("GameManager::ContinueGame"); }
void GameManager::ContinueGame_Real() { notBuilt("GameManager::ContinueGame_Real"); }
void GameManager::Retry() { notBuilt("GameManager::Retry"); }
void GameManager::QuitGame() { notBuilt("GameManager::QuitGame"); }
Routine GameManager::QuitGamef() { notBuilt("GameManager::QuitGamef"); co_return; }
void GameManager::QuitGame_WithoutSaving() { notBuilt("GameManager::QuitGame_WithoutSaving"); }
void GameManager::GoTo_MainMenu() { notBuilt("GameManager::GoTo_MainMenu"); }
void GameManager::ResetCCCAMAnim() { notBuilt("GameManager::ResetCCCAMAnim"); }
void GameManager::EndGame() { notBuilt("GameManager::EndGame"); }
void GameManager::GoHome() { notBuilt("GameManager::GoHome"); }
void GameManager::Continue_Main_Quest() { notBuilt("GameManager::Continue_Main_Quest"); }
void GameManager::PauseGame() { notBuilt("GameManager::PauseGame"); }
void GameManager::ResumeGame() { notBuilt("GameManager::ResumeGame"); }
void GameManager::DisableSave() { notBuilt("GameManager::DisableSave"); }
void GameManager::EnableSave() { notBuilt("GameManager::EnableSave"); }
void GameManager::SetResolution(ResolutionType RT, bool UIOpening) { notBuilt("GameManager::SetResolution"); }
void GameManager::Move_PlayerUnit(float x, float y) { notBuilt("GameManager::Move_PlayerUnit"); }
void GameManager::TogglePlayerUnit(bool ON) { notBuilt("GameManager::TogglePlayerUnit"); }

// debug_jumps.cpp
void GameManager::GoTo_TestZone() { notBuilt("GameManager::GoTo_TestZone"); }
void GameManager::GoTo_Scene01() { notBuilt("GameManager::GoTo_Scene01"); }
void GameManager::GoTo_Desert() { notBuilt("GameManager::GoTo_Desert"); }
void GameManager::GoTo_NewHome() { notBuilt("GameManager::GoTo_NewHome"); }
void GameManager::FlushALLQuest() { notBuilt("GameManager::FlushALLQuest"); }
void GameManager::ClearUpRevealedMapData() { notBuilt("GameManager::ClearUpRevealedMapData"); }

// clock.cpp
Routine GameManager::TimeRecorder() { notBuilt("GameManager::TimeRecorder"); co_return; }
void GameManager::IncreaseInGameTime(float Amount) { notBuilt("GameManager::IncreaseInGameTime"); }
void GameManager::SetInGameTime(float Goal) { notBuilt("GameManager::SetInGameTime"); }
void GameManager::ResetInGameTime() { notBuilt("GameManager::ResetInGameTime"); }
void GameManager::StartTimer(float Time) { notBuilt("GameManager::StartTimer"); }
void GameManager::StopTimer() { notBuilt("GameManager::StopTimer"); }
void GameManager::StartCleanerTimer() { notBuilt("GameManager::StartCleanerTimer"); }
void GameManager::CleanUpData() { notBuilt("GameManager::CleanUpData"); }
void GameManager::StartGlobalExp33Timer() { notBuilt("GameManager::StartGlobalExp33Timer"); }
void GameManager::StartFlashTimer() { notBuilt("GameManager::StartFlashTimer"); }
std::string GameManager::RecordCurrentTime() { return notBuilt("GameManager::RecordCurrentTime"); }
bool GameManager::CheckTimePass(const std::string& TimeString, int TotalSecs) { return notBuilt("GameManager::CheckTimePass"); }
void GameManager::ChangeDNCTime() { notBuilt("GameManager::ChangeDNCTime"); }

// bonus_rewards.cpp
void GameManager::Player_Want_ChestBonus() { notBuilt("GameManager::Player_Want_ChestBonus"); }
void GameManager::Give_ChestBonus() { notBuilt("GameManager::Give_ChestBonus"); }
void GameManager::Player_Want_Revive() { notBuilt("GameManager::Player_Want_Revive"); }
void GameManager::Give_Revive() { notBuilt("GameManager::Give_Revive"); }
Routine GameManager::Give_Revivef() { notBuilt("GameManager::Give_Revivef"); co_return; }
Routine GameManager::WaitAndRevive() { notBuilt("GameManager::WaitAndRevive"); co_return; }
void GameManager::Start_PlayBonusReward() { notBuilt("GameManager::Start_PlayBonusReward"); }
Routine GameManager::PlayBonusRewardLoop() { notBuilt("GameManager::PlayBonusRewardLoop"); co_return; }
void GameManager::PBR_Request() { notBuilt("GameManager::PBR_Request"); }
void GameManager::PBR_GiveReward() { notBuilt("GameManager::PBR_GiveReward"); }
Routine GameManager::PBR_Rewardf() { notBuilt("GameManager::PBR_Rewardf"); co_return; }

// store_requests.cpp
void GameManager::Android_CheckUpdate() { notBuilt("GameManager::Android_CheckUpdate"); }
Routine GameManager::Android_Updatef() { notBuilt("GameManager::Android_Updatef"); co_return; }
void GameManager::RequestReview() { notBuilt("GameManager::RequestReview"); }
void GameManager::StartReview() { notBuilt("GameManager::StartReview"); }
Routine GameManager::StartReviewf() { notBuilt("GameManager::StartReviewf"); co_return; }
void GameManager::ReviewRequest() { notBuilt("GameManager::ReviewRequest"); }
Routine GameManager::ReviewRequestf() { notBuilt("GameManager::ReviewRequestf"); co_return; }
void GameManager::DisplayDeviceID_For_Player() { notBuilt("GameManager::DisplayDeviceID_For_Player"); }

void SceneManager::GoToScene(const std::string& SceneName, bool isLoad, int SpawnPointIndex) { notBuilt("SceneManager::GoToScene"); }

// scene_start.cpp
Routine SceneLoader::StartScene() { notBuilt("SceneLoader::StartScene"); co_return; }
int SceneLoader::GiveMeCurrentSceneLevel() { return notBuilt("SceneLoader::GiveMeCurrentSceneLevel"); }

// scene_memory.cpp
void SceneLoader::Save_GameObject_OnOff() { notBuilt("SceneLoader::Save_GameObject_OnOff"); }
void SceneLoader::Load_GameObject_OnOff() { notBuilt("SceneLoader::Load_GameObject_OnOff"); }
void SceneLoader::Save_Animators() { notBuilt("SceneLoader::Save_Animators"); }
void SceneLoader::Load_Animators() { notBuilt("SceneLoader::Load_Animators"); }
void SceneLoader::Save_Doors() { notBuilt("SceneLoader::Save_Doors"); }
void SceneLoader::Load_Doors() { notBuilt("SceneLoader::Load_Doors"); }

// scene_camera.cpp
void SceneLoader::SetCamBorder(Ref<Collider> ThisColl) { notBuilt("SceneLoader::SetCamBorder"); }
void SceneLoader::EnableCamborder() { notBuilt("SceneLoader::EnableCamborder"); }
void SceneLoader::DisableCamborder() { notBuilt("SceneLoader::DisableCamborder"); }
void SceneLoader::SetEnvSoundVolume(float NewVolume) { notBuilt("SceneLoader::SetEnvSoundVolume"); }

// settlements.cpp
void SceneLoader::UnlockThisSceneAsSettlement() { notBuilt("SceneLoader::UnlockThisSceneAsSettlement"); }
void SceneLoader::SettlementUnlockCheck() { notBuilt("SceneLoader::SettlementUnlockCheck"); }
void SceneLoader::OnConstructionPanelClose() { notBuilt("SceneLoader::OnConstructionPanelClose"); }
void SceneLoader::AfterConstructConv() { notBuilt("SceneLoader::AfterConstructConv"); }
void SceneLoader::AddInitialResources() { notBuilt("SceneLoader::AddInitialResources"); }
void SceneLoader::UseSafe() { notBuilt("SceneLoader::UseSafe"); }

// scene_quests.cpp
void SceneLoader::Try_Track_CurrentQuest_InThisScene() { notBuilt("SceneLoader::Try_Track_CurrentQuest_InThisScene"); }
void SceneLoader::StartThisQuest(const std::string& ID) { notBuilt("SceneLoader::StartThisQuest"); }
void SceneLoader::CompleteThisQuest(const std::string& ID) { notBuilt("SceneLoader::CompleteThisQuest"); }

// stalking.cpp
void SceneLoader::CreateStalkingForce() { notBuilt("SceneLoader::CreateStalkingForce"); }
Routine SceneLoader::CSFF() { notBuilt("SceneLoader::CSFF"); co_return; }

// scene_actors.cpp
void SceneLoader::StopAllUnits() { notBuilt("SceneLoader::StopAllUnits"); }
void SceneLoader::UnStopAllUnits() { notBuilt("SceneLoader::UnStopAllUnits"); }
Ref<Unit> SceneLoader::GetActorViaID(const std::string& ID) { return notBuilt("SceneLoader::GetActorViaID"); }
void SceneLoader::RemoveThisUnit_From_AllRadar(Ref<Unit> ThisUnit) { notBuilt("SceneLoader::RemoveThisUnit_From_AllRadar"); }

// scene_helpers.cpp
void SceneLoader::OpenDoor() { notBuilt("SceneLoader::OpenDoor"); }
void SceneLoader::CloseDoor() { notBuilt("SceneLoader::CloseDoor"); }
void SceneLoader::PlayCinematic05() { notBuilt("SceneLoader::PlayCinematic05"); }
void SceneLoader::Enable_ActorSet1() { notBuilt("SceneLoader::Enable_ActorSet1"); }
void SceneLoader::StartTruckEXPCine() { notBuilt("SceneLoader::StartTruckEXPCine"); }
void SceneLoader::DropDebri(float Pot_x, float Pot_y, float Pot_z) { notBuilt("SceneLoader::DropDebri"); }
void SceneLoader::ResetScene() { notBuilt("SceneLoader::ResetScene"); }

// opening_tutorial.cpp
void SceneLoader::StartTutorial() { notBuilt("SceneLoader::StartTutorial"); }
Routine SceneLoader::Tutorial() { notBuilt("SceneLoader::Tutorial"); co_return; }
void SceneLoader::First_Meet_ConvIsDone() { notBuilt("SceneLoader::First_Meet_ConvIsDone"); }
void SceneLoader::CC_Zovade_Appeared() { notBuilt("SceneLoader::CC_Zovade_Appeared"); }
Routine SceneLoader::WaitAndGotoFirstScene() { notBuilt("SceneLoader::WaitAndGotoFirstScene"); co_return; }

void LoadingScreen::Activate() { notBuilt("LoadingScreen::Activate"); }
void LoadingScreen::DeActivate() { notBuilt("LoadingScreen::DeActivate"); }
Routine LoadingScreen::LoadingProgressLoop() { notBuilt("LoadingScreen::LoadingProgressLoop"); co_return; }
void LoadingScreen::FadeOut() { notBuilt("LoadingScreen::FadeOut"); }
void LoadingScreen::FadeIn() { notBuilt("LoadingScreen::FadeIn"); }
void LoadingScreen::AE_DeActivation_Done() { notBuilt("LoadingScreen::AE_DeActivation_Done"); }
void LoadingScreen::AE_Fade_OutDone() { notBuilt("LoadingScreen::AE_Fade_OutDone"); }

Routine LoadingBar::Loop() { notBuilt("LoadingBar::Loop"); co_return; }

std::string StringData::Give_Me_Translation() const { return notBuilt("StringData::Give_Me_Translation"); }

std::string Translator::TranslateThis(const std::string& TargetString) const { return notBuilt("Translator::TranslateThis"); }
std::string Translator::TranslateThis_Data(Ref<StringData> Data) const { return notBuilt("Translator::TranslateThis_Data"); }
void Translator::Translate_With_ThisFile(const std::string& Filename, const std::string& FontToUse) { notBuilt("Translator::Translate_With_ThisFile"); }
Routine Translator::TryLocalize() { notBuilt("Translator::TryLocalize"); co_return; }
std::string Translator::GiveMeRandomTip() const { return notBuilt("Translator::GiveMeRandomTip"); }

void SystemOption::OpenSystemOption() { notBuilt("SystemOption::OpenSystemOption"); }
void SystemOption::ButtonCheck() { notBuilt("SystemOption::ButtonCheck"); }
void SystemOption::DisplayOptLevel() { notBuilt("SystemOption::DisplayOptLevel"); }
void SystemOption::Profile_To_UI() { notBuilt("SystemOption::Profile_To_UI"); }
void SystemOption::OnNext() { notBuilt("SystemOption::OnNext"); }
void SystemOption::OnBefore() { notBuilt("SystemOption::OnBefore"); }
void SystemOption::UI_To_Profile() { notBuilt("SystemOption::UI_To_Profile"); }
void SystemOption::ApplyAndCloseSystemOption() { notBuilt("SystemOption::ApplyAndCloseSystemOption"); }

void DataDisplayer::OnClick() { notBuilt("DataDisplayer::OnClick"); }

void DataPackDisplayer::Activate() { notBuilt("DataPackDisplayer::Activate"); }
void DataPackDisplayer::DisplayerClicked(Ref<DataDisplayer> ThisOne) { notBuilt("DataPackDisplayer::DisplayerClicked"); }
void DataPackDisplayer::OpenDeletePopUp() { notBuilt("DataPackDisplayer::OpenDeletePopUp"); }
void DataPackDisplayer::DeleteSelectedData() { notBuilt("DataPackDisplayer::DeleteSelectedData"); }
void DataPackDisplayer::Close() { notBuilt("DataPackDisplayer::Close"); }
void DataPackDisplayer::SetHeight() { notBuilt("DataPackDisplayer::SetHeight"); }

void RewardOffer::Grant_Reward() { notBuilt("RewardOffer::Grant_Reward"); }
Routine RewardOffer::Grantingf() { notBuilt("RewardOffer::Grantingf"); co_return; }

void FeaturePanel::AutomaticConsumption() { notBuilt("FeaturePanel::AutomaticConsumption"); }
void FeaturePanel::HideHelmets() { notBuilt("FeaturePanel::HideHelmets"); }
void FeaturePanel::LargeBackpack() { notBuilt("FeaturePanel::LargeBackpack"); }
void FeaturePanel::ResetPerks() { notBuilt("FeaturePanel::ResetPerks"); }
void FeaturePanel::ResetAbilities() { notBuilt("FeaturePanel::ResetAbilities"); }
void FeaturePanel::ResetAttributes() { notBuilt("FeaturePanel::ResetAttributes"); }
void FeaturePanel::AmmunitionCache() { notBuilt("FeaturePanel::AmmunitionCache"); }
void FeaturePanel::ChaosComponent() { notBuilt("FeaturePanel::ChaosComponent"); }
void FeaturePanel::LootBot() { notBuilt("FeaturePanel::LootBot"); }
void FeaturePanel::PowerSourceBars() { notBuilt("FeaturePanel::PowerSourceBars"); }

void Logger::Log_Start() { notBuilt("Logger::Log_Start"); }
void Logger::Log_End() { notBuilt("Logger::Log_End"); }

void Console::Activate() { notBuilt("Console::Activate"); }
void Console::DeActivate() { notBuilt("Console::DeActivate"); }

void OpenURL::Open() { notBuilt("OpenURL::Open"); }
