// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/hud/experience.h"
#include "ui/ui_manager.h"

// The operations here hand their own qualified name to notBuilt as plain text. The compiler
// doesn't compare the two, so a renamed operation has to be changed in both places on its line.
void UIManager::Interaction_Loot() { notBuilt("UIManager::Interaction_Loot"); }
void UIManager::Interaction_Hack() { notBuilt("UIManager::Interaction_Hack"); }
// The co_return makes this body a coroutine, so the caller gets a Routine although there is
// nothing to wait for. Without it the function could reach its end without returning a value,
// which is undefined behaviour. The unit and the time are taken for the signature's sake only.
Routine UIManager::WaitAndReverseTeam(Ref<Unit> ThisUnit, float Wait) { notBuilt("UIManager::WaitAndReverseTeam"); co_return; }
void UIManager::Interaction_RemoveMine() { notBuilt("UIManager::Interaction_RemoveMine"); }
void UIManager::Interact_Harvest() { notBuilt("UIManager::Interact_Harvest"); }
void UIManager::Interact_Trigger() { notBuilt("UIManager::Interact_Trigger"); }
void UIManager::Interactable_ON() { notBuilt("UIManager::Interactable_ON"); }
void UIManager::Interactable_OFF() { notBuilt("UIManager::Interactable_OFF"); }
void UIManager::Interact_Portal() { notBuilt("UIManager::Interact_Portal"); }
void UIManager::OpenHardcorePopUp() { notBuilt("UIManager::OpenHardcorePopUp"); }
void UIManager::Move_Move() { notBuilt("UIManager::Move_Move"); }
Routine UIManager::Portalf() { notBuilt("UIManager::Portalf"); co_return; }
void UIManager::Enable_Sniper_MOD() { notBuilt("UIManager::Enable_Sniper_MOD"); }
void UIManager::Disable_Sniper_MOD() { notBuilt("UIManager::Disable_Sniper_MOD"); }
void UIManager::Next_SN_Target() { notBuilt("UIManager::Next_SN_Target"); }
void UIManager::Before_SN_Target() { notBuilt("UIManager::Before_SN_Target"); }
void UIManager::On_SN_Fire() { notBuilt("UIManager::On_SN_Fire"); }
void UIManager::SnipeButtonCheck() { notBuilt("UIManager::SnipeButtonCheck"); }
Routine UIManager::SnipeTryTimer() { notBuilt("UIManager::SnipeTryTimer"); co_return; }
Routine UIManager::SN_Firef() { notBuilt("UIManager::SN_Firef"); co_return; }

// The amount is accepted to match the declaration and isn't read.
void EXPBar::Activate(float GainedEXP) { notBuilt("EXPBar::Activate"); }
void EXPBar::AddUp(float GainedEXP) { notBuilt("EXPBar::AddUp"); }
void EXPBar::JustUpdate() { notBuilt("EXPBar::JustUpdate"); }
void EXPBar::ShutDownFCLoop() { notBuilt("EXPBar::ShutDownFCLoop"); }

// A line taken away without another body in its place leaves the linker with a missing symbol as
// soon as something refers to it.
void EXPGainDisplayer::onActivate() { notBuilt("EXPGainDisplayer::onActivate"); }
void EXPGainDisplayer::onFrame() { notBuilt("EXPGainDisplayer::onFrame"); }

void DisplayNumberProgression::onActivate() { notBuilt("DisplayNumberProgression::onActivate"); }
void DisplayNumberProgression::onFrame() { notBuilt("DisplayNumberProgression::onFrame"); }
