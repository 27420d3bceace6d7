// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/ui_manager.h"

void UIManager::DebugDisplayThis(Ref<StringData> DataToDisplay) { notBuilt("UIManager::DebugDisplayThis"); }
void UIManager::DebugDisplayThis(const std::string& abc) { notBuilt("UIManager::DebugDisplayThis"); }
void UIManager::AE_DebugDisplayDone() { notBuilt("UIManager::AE_DebugDisplayDone"); }
void UIManager::DD_DisplayWaterGain(float Amount) { notBuilt("UIManager::DD_DisplayWaterGain"); }
void UIManager::DD_DisplayWaterLost(float Amount) { notBuilt("UIManager::DD_DisplayWaterLost"); }
void UIManager::Display_PopUp_Message(const std::string& Message) { notBuilt("UIManager::Display_PopUp_Message"); }
void UIManager::ShowPopupMessage(const std::string& Message, Sound OnPopUpSound) { notBuilt("UIManager::ShowPopupMessage"); }
void UIManager::DisplayLaterMessage(Ref<StringData> ThisMessage, EventList UE) { notBuilt("UIManager::DisplayLaterMessage"); }
void UIManager::Invoke_NEHEKARA() { notBuilt("UIManager::Invoke_NEHEKARA"); }
void UIManager::Open_YesNoPopUp(const std::string& Question, EventList YesEvent, EventList NoEvent) { notBuilt("UIManager::Open_YesNoPopUp"); }
void UIManager::PopUp_Yes() { notBuilt("UIManager::PopUp_Yes"); }
void UIManager::PopUp_No() { notBuilt("UIManager::PopUp_No"); }
void UIManager::Send_System_Message(const std::string& Message) { notBuilt("UIManager::Send_System_Message"); }
void UIManager::CheckSystemMessage() { notBuilt("UIManager::CheckSystemMessage"); }
void UIManager::DisplayCurrentMessage() { notBuilt("UIManager::DisplayCurrentMessage"); }
void UIManager::DisplayNewCompanionMessage() { notBuilt("UIManager::DisplayNewCompanionMessage"); }
void UIManager::EnableSeason1CompleteMessage() { notBuilt("UIManager::EnableSeason1CompleteMessage"); }
void UIManager::ActivateWelcome(Ref<StringData> ThisData) { notBuilt("UIManager::ActivateWelcome"); }
void UIManager::SetRandomTip() { notBuilt("UIManager::SetRandomTip"); }
void UIManager::Alarm_Player_NotificationCheck() { notBuilt("UIManager::Alarm_Player_NotificationCheck"); }
void UIManager::LevelUpTutorialCheck() { notBuilt("UIManager::LevelUpTutorialCheck"); }
Routine UIManager::LevelUpTutorial() { notBuilt("UIManager::LevelUpTutorial"); co_return; }
void UIManager::Activate_QL() { notBuilt("UIManager::Activate_QL"); }
void UIManager::Close_QL() { notBuilt("UIManager::Close_QL"); }
void UIManager::Alert_Player_NewQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_NewQuest"); }
void UIManager::Alert_Player_FailQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_FailQuest"); }
void UIManager::Alert_Player_CompleteQuest(Ref<Quest> ThisQuest) { notBuilt("UIManager::Alert_Player_CompleteQuest"); }
Routine UIManager::WaitingLineScript() { notBuilt("UIManager::WaitingLineScript"); co_return; }
