// What the player is told about quests, and the quest log.
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/widgets/widgets.h"
#include "ui/dialogue/quest_log.h"
#include "ui/ui_manager.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float seconds_between_looks = 1;

// The alert for a completed quest does not count as news here, so failures do not wait for it.
bool newsIsShown(const QuestTracking& ui) { return ui.FailedQuest_Alerter->isOn() || ui.NewQuest_Alerter->isOn(); }

}  // namespace

void UIManager::Activate_QL() {
    Menu->setOn(false);
    QL->object().setOn(true);
    QL->Activate();
    soFar().NewQuestTutorialDone = true;
    Tutorial_NewQuest2->setOn(false);
    // Cleared before the check below, which reads it to light the quest button and the arrow.
    QuestUpdated = false;
    Alarm_Player_NotificationCheck();
}

void UIManager::Close_QL() {
    QL->object().setOn(false);
    Menu->setOn(true);
    if (!QuestList_Opened_By_Sys) return;
    QuestList_Opened_By_Sys = false;   // the player never asked for the menu below it
    CloseMenu();
}

void UIManager::Alert_Player_NewQuest(Ref<Quest> ThisQuest) {
    // While a completion is showing, a new quest's alert is dropped, not queued.
    if (CompletedQuest_Alerter->isOn()) return;
    restart(NewQuest_Alerter);
    NewQuest_Name_Displayer->setText(ThisQuest->Quest_Name->Give_Me_Translation());
}

void UIManager::Alert_Player_CompleteQuest(Ref<Quest> ThisQuest) {
    logInfo("APC Called");
    restart(CompletedQuest_Alerter);
    CompletedQuest_Name_Displayer->setText(ThisQuest->Quest_Name->Give_Me_Translation());
}

// Failures wait for one another and for news, so that none is missed.
void UIManager::Alert_Player_FailQuest(Ref<Quest> ThisQuest) {
    if (newsIsShown(*this)) {
        // The ID waits instead of the quest, which is looked up again when its turn comes.
        addOnce(WaitingLines, ThisQuest->Quest_ID);
        if (!WaitingLineScriptIsRunning) WaitingLineScript();
        return;
    }
    restart(FailedQuest_Alerter);
    FailedQuest_Name_Displayer->setText(ThisQuest->Quest_Name->Give_Me_Translation());
}

// Shows waiting failures one by one. With A and B queued behind a new quest's alert, A follows
// when that goes, and B when A's own alert has gone.
Routine UIManager::WaitingLineScript() {
    FlagUp running(WaitingLineScriptIsRunning);
    while (!WaitingLines.empty()) {
        co_await until([this] { return !newsIsShown(*this); }, seconds(seconds_between_looks));
        // forgetNews may have emptied the list during the wait, and front() needs an entry.
        if (WaitingLines.empty()) break;
        const std::string id = WaitingLines.front();
        WaitingLines.erase(WaitingLines.begin());
        // The ID has already left the list, so one that finds no quest is skipped and the loop
        // goes on.
        if (Ref<Quest> quest = QuestManager::instance->QueryThisQuest(id)) Alert_Player_FailQuest(quest);
    }
}
