// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/ui_manager.h"

// Each definition here gives the linker a body for its declaration in UIManager, so code that
// calls it can be built already. If a real body is added elsewhere while the line stays, the
// function has two definitions and the link fails. If the line goes and no body replaces it, the
// link fails as soon as something uses the function.
void UIManager::Start_Player_DeathScene(bool isSurvivalMode) { notBuilt("UIManager::Start_Player_DeathScene"); }
// The co_return makes this a coroutine, which is how a Routine comes back although no return
// statement names one. Without it this would be an ordinary function that ends without its return
// value, which is undefined behaviour.
Routine UIManager::WaitAndPause() { notBuilt("UIManager::WaitAndPause"); co_return; }
void UIManager::PlayDeathScreen(bool isSurvivalMode) { notBuilt("UIManager::PlayDeathScreen"); }
// When the call to notBuilt happens is up to Routine: a coroutine that starts suspended reaches
// its body only once it is resumed.
Routine UIManager::WaitAndEnableReviveButton() { notBuilt("UIManager::WaitAndEnableReviveButton"); co_return; }
void UIManager::Activate_Fake_DeathScreen() { notBuilt("UIManager::Activate_Fake_DeathScreen"); }
void UIManager::Open_Victory_Screen() { notBuilt("UIManager::Open_Victory_Screen"); }
void UIManager::Close_Victory_Screen() { notBuilt("UIManager::Close_Victory_Screen"); }
// The name is passed as plain text that the compiler does not check, so renaming a method means
// changing both.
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
