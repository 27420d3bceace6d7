// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/death_recap.h"
#include "ui/dialogue/dialogue.h"
#include "ui/dialogue/expedition_panel.h"
#include "ui/dialogue/quest_log.h"
#include "ui/dialogue/tutorial.h"
#include "ui/ui_manager.h"

// Amount, type and unit go unused in these bodies: a report leaves no trace beyond the call of
// notBuilt. The text repeats the qualified name by hand, so whoever renames a method has to change
// it in both places.
void WHYDEAD::ReportDMGTaken(DamageType DT, float Amount, Ref<Unit> FromUnit) { notBuilt("WHYDEAD::ReportDMGTaken"); }
void WHYDEAD::ReportDMGDealt(float Amount) { notBuilt("WHYDEAD::ReportDMGDealt"); }
void WHYDEAD::ReportKill(Ref<Unit> ThisUnit) { notBuilt("WHYDEAD::ReportKill"); }
void WHYDEAD::ResetRecord() { notBuilt("WHYDEAD::ResetRecord"); }
void WHYDEAD::DisplayRecord() { notBuilt("WHYDEAD::DisplayRecord"); }

// These take no part in the panel's state: choosing a place, turning a page or sending changes no
// member here. Each passes its own name, which tells the calls apart.
void ExpeditionPanel::Activate() { notBuilt("ExpeditionPanel::Activate"); }
void ExpeditionPanel::SelecThisPlace(Shared<Place> ThisPlace) { notBuilt("ExpeditionPanel::SelecThisPlace"); }
void ExpeditionPanel::NextBeforeButtonCheck() { notBuilt("ExpeditionPanel::NextBeforeButtonCheck"); }
void ExpeditionPanel::UpdateCooldown() { notBuilt("ExpeditionPanel::UpdateCooldown"); }
void ExpeditionPanel::Next() { notBuilt("ExpeditionPanel::Next"); }
void ExpeditionPanel::Before() { notBuilt("ExpeditionPanel::Before"); }
void ExpeditionPanel::Send() { notBuilt("ExpeditionPanel::Send"); }
void ExpeditionPanel::ReceiveReward() { notBuilt("ExpeditionPanel::ReceiveReward"); }
void ExpeditionPanel::Close() { notBuilt("ExpeditionPanel::Close"); }

// Neither body reaches the QuestList, so a click selects nothing by this way.
void QuestDisplayer::OnClick() { notBuilt("QuestDisplayer::OnClick"); }
void QuestDisplayer::Display() { notBuilt("QuestDisplayer::Display"); }

// The list's methods don't call one another here: sorting doesn't refresh the displayers, and
// selecting doesn't show the detail. A caller can't count on one of them to bring about another.
void QuestList::Activate() { notBuilt("QuestList::Activate"); }
void QuestList::Update_Displayers() { notBuilt("QuestList::Update_Displayers"); }
// The displayer handed in isn't looked at, here or in Show_This_QD_Detail, so an empty Ref makes
// no difference to either body.
void QuestList::SelectThisQD(Ref<QuestDisplayer> QD) { notBuilt("QuestList::SelectThisQD"); }
void QuestList::Show_This_QD_Detail(Ref<QuestDisplayer> QD) { notBuilt("QuestList::Show_This_QD_Detail"); }
void QuestList::Button_Check() { notBuilt("QuestList::Button_Check"); }
void QuestList::OnSortButtonClick_Activated() { notBuilt("QuestList::OnSortButtonClick_Activated"); }
void QuestList::OnSortButtonClick_Tracking() { notBuilt("QuestList::OnSortButtonClick_Tracking"); }
void QuestList::OnSortButtonClick_Main() { notBuilt("QuestList::OnSortButtonClick_Main"); }
void QuestList::OnSortButtonClick_Side() { notBuilt("QuestList::OnSortButtonClick_Side"); }
void QuestList::OnSortButtonClick_Completed() { notBuilt("QuestList::OnSortButtonClick_Completed"); }
void QuestList::OnSortButtonClick_Failed() { notBuilt("QuestList::OnSortButtonClick_Failed"); }
void QuestList::On_Up() { notBuilt("QuestList::On_Up"); }
void QuestList::On_Down() { notBuilt("QuestList::On_Down"); }
void QuestList::Track() { notBuilt("QuestList::Track"); }
void QuestList::UnTrack() { notBuilt("QuestList::UnTrack"); }

void TutorialMachine::TutorialCheck() { notBuilt("TutorialMachine::TutorialCheck"); }
// The co_return makes this a coroutine. Without it the body would be a plain function that ends
// without returning the Routine it promises.
Routine TutorialMachine::Tutorialf() { notBuilt("TutorialMachine::Tutorialf"); co_return; }
