// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/ui_manager.h"

void UIManager::ResetUI() { notBuilt("UIManager::ResetUI"); }
void UIManager::ToggleMainMenu(bool ON) { notBuilt("UIManager::ToggleMainMenu"); }
void UIManager::TogglePlayerControl(bool ON) { notBuilt("UIManager::TogglePlayerControl"); }
void UIManager::ContinueCheck() { notBuilt("UIManager::ContinueCheck"); }
void UIManager::UI_AfterLoadCheck() { notBuilt("UIManager::UI_AfterLoadCheck"); }
void UIManager::ApplyRightButtonSize() { notBuilt("UIManager::ApplyRightButtonSize"); }
void UIManager::MobileUI_Custom_AlphaSet(float NewAlpha) { notBuilt("UIManager::MobileUI_Custom_AlphaSet"); }
void UIManager::MobileUI_Reset_AlphaSet() { notBuilt("UIManager::MobileUI_Reset_AlphaSet"); }
void UIManager::HideAllUI() { notBuilt("UIManager::HideAllUI"); }
void UIManager::UnHideUI() { notBuilt("UIManager::UnHideUI"); }
void UIManager::CloseThis(Ref<Object> This) { notBuilt("UIManager::CloseThis"); }
void UIManager::ActiveBlink() { notBuilt("UIManager::ActiveBlink"); }
void UIManager::WhiteOut() { notBuilt("UIManager::WhiteOut"); }
void UIManager::OpenMenu() { notBuilt("UIManager::OpenMenu"); }
void UIManager::CloseMenu() { notBuilt("UIManager::CloseMenu"); }
void UIManager::HideMenu() { notBuilt("UIManager::HideMenu"); }
void UIManager::UnHideMenu() { notBuilt("UIManager::UnHideMenu"); }
void UIManager::InGame_Menu_ButtonCheck() { notBuilt("UIManager::InGame_Menu_ButtonCheck"); }
void UIManager::ShowExitGamePopUp() { notBuilt("UIManager::ShowExitGamePopUp"); }
void UIManager::ShowLoadGamePopup() { notBuilt("UIManager::ShowLoadGamePopup"); }
void UIManager::OpenSystemOptionPanel() { notBuilt("UIManager::OpenSystemOptionPanel"); }
void UIManager::Open_Perk() { notBuilt("UIManager::Open_Perk"); }
void UIManager::Close_Perk() { notBuilt("UIManager::Close_Perk"); }
void UIManager::Open_AbilityPenal() { notBuilt("UIManager::Open_AbilityPenal"); }
void UIManager::Start_Player_DeathScene(bool isSurvivalMode) { notBuilt("UIManager::Start_Player_DeathScene"); }
Routine UIManager::WaitAndPause() { notBuilt("UIManager::WaitAndPause"); co_return; }
void UIManager::PlayDeathScreen(bool isSurvivalMode) { notBuilt("UIManager::PlayDeathScreen"); }
Routine UIManager::WaitAndEnableReviveButton() { notBuilt("UIManager::WaitAndEnableReviveButton"); co_return; }
void UIManager::Activate_Fake_DeathScreen() { notBuilt("UIManager::Activate_Fake_DeathScreen"); }
void UIManager::Open_Victory_Screen() { notBuilt("UIManager::Open_Victory_Screen"); }
void UIManager::Close_Victory_Screen() { notBuilt("UIManager::Close_Victory_Screen"); }
void UIManager::EnableRoundMessage(int Round) { notBuilt("UIManager::EnableRoundMessage"); }
void UIManager::DisplayVicto() { notBuilt("UIManager::DisplayVicto"); }
void UIManager::DisplayLose() { notBuilt("UIManager::DisplayLose"); }
void UIManager::Display_EliteKillBonusScreen() { notBuilt("UIManager::Display_EliteKillBonusScreen"); }
void UIManager::Display_BossKillBonusScreen() { notBuilt("UIManager::Display_BossKillBonusScreen"); }
Routine UIManager::WaitAndDisplay_EliteKillBonusScreen() { notBuilt("UIManager::WaitAndDisplay_EliteKillBonusScreen"); co_return; }
Routine UIManager::WaitAndDisplay_BossKillBonusScreen() { notBuilt("UIManager::WaitAndDisplay_BossKillBonusScreen"); co_return; }
void UIManager::Open_Map(bool ByPortal) { notBuilt("UIManager::Open_Map"); }
void UIManager::Close_Map() { notBuilt("UIManager::Close_Map"); }
void UIManager::UnlockMap() { notBuilt("UIManager::UnlockMap"); }
Routine UIManager::UnlockMapf() { notBuilt("UIManager::UnlockMapf"); co_return; }
void UIManager::EnableReturnTutorial() { notBuilt("UIManager::EnableReturnTutorial"); }
Routine UIManager::WaitAndEnableRT() { notBuilt("UIManager::WaitAndEnableRT"); co_return; }
void UIManager::OpenReturnPopup(Ref<MercReleasePoint> RP) { notBuilt("UIManager::OpenReturnPopup"); }
void UIManager::OnYesRelease() { notBuilt("UIManager::OnYesRelease"); }
Routine UIManager::ResqueLoop() { notBuilt("UIManager::ResqueLoop"); co_return; }
void UIManager::ReturnPopUpOnNo() { notBuilt("UIManager::ReturnPopUpOnNo"); }
void UIManager::Open_Doggy_Name_Setter() { notBuilt("UIManager::Open_Doggy_Name_Setter"); }
void UIManager::On_Confirm_DoggyNameSetter() { notBuilt("UIManager::On_Confirm_DoggyNameSetter"); }
Routine UIManager::WaitAndDoggyReward() { notBuilt("UIManager::WaitAndDoggyReward"); co_return; }
