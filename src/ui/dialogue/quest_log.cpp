#include "engine/core/not_built.h"
#include "ui/dialogue/quest_log.h"

void QuestDisplayer::OnClick() { notBuilt("QuestDisplayer::OnClick"); }
void QuestDisplayer::Display() { notBuilt("QuestDisplayer::Display"); }
void QuestList::Activate() { notBuilt("QuestList::Activate"); }
void QuestList::Update_Displayers() { notBuilt("QuestList::Update_Displayers"); }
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
