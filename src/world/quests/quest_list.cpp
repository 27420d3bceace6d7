// All quests of the game, and starting over with them.
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

// Gathers the quests below the manager's object, finds them by id and sets them back for a new
// game. The order in onStart matters: the lists are filled before LeadOn starts, which reads them.
void QuestManager::onStart() {
    instance = this;
    UpdateQM();
    LeadOn();
}

Ref<Quest> QuestManager::QueryThisQuest(const std::string& ID) {
    for (Ref<Quest> quest : ALL_Quests)
        if (quest->Quest_ID == ID) return quest;
    // An unknown id is logged and answered with null, so callers have to check.
    logError("치명적인 에러 : 퀘스트 아이디 " + ID + " 를 DB에서 찾을 수 없음.");
    return nullptr;
}

// What still waited to be completed belongs to the game that is left.
void QuestManager::ResetQuests() {
    for (Ref<Quest> quest : ALL_Quests) {
        quest->StopWaiting();
        quest->Activated = quest->Completed = quest->Failed = quest->Tracking = quest->Converted = false;
        quest->History.clear();
    }
    // Saving and touch are given back only if a delayed completion was still running, for once
    // stopped it cannot do so itself.
    if (std::ranges::any_of(Delayed, &Routine::running)) {
        for (Routine& one : Delayed) one.stop();
        GameManager::instance->EnableSave();
        Controller::instance->EnableTouch();
    }
    Delayed.clear();
    if (UIManager::instance) UIManager::instance->VictoryScreenDisplayed = false;
}

void QuestManager::UpdateQM() {
    ALL_Quests = object().allBelow<Quest>();
    // Emptied first, so that a repeated call does not enter the errands twice.
    ALL_Radiant_Quests.clear();
    for (Ref<Quest> quest : ALL_Quests)
        if (quest->isRadiant) ALL_Radiant_Quests.push_back(quest);
}

void QuestScript::Start_Load() { QS_Loaded = true; }

// Its quest is the one that has no id.
void QuestScript_Hunger::Start_Load() {
    const std::vector<Ref<Quest>>& all = QuestManager::instance->ALL_Quests;
    if (std::ranges::any_of(all, [](Ref<Quest> quest) { return quest->Quest_ID.empty() && quest->Completed; })) BoxToDisable->setOn(false);
}
