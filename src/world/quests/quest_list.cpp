#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "engine/core/not_built.h"

void QuestManager::onStart() {
    instance = this;
    UpdateQM();
}

Ref<Quest> QuestManager::QueryThisQuest(const std::string& ID) {
    for (Ref<Quest> quest : ALL_Quests)
        if (quest->Quest_ID == ID) return quest;
    logError("치명적인 에러 : 퀘스트 아이디 " + ID + " 를 DB에서 찾을 수 없음.");
    return nullptr;
}

void QuestManager::ResetQuests() {
    for (Ref<Quest> quest : ALL_Quests) {
        quest->Activated = quest->Completed = quest->Failed = quest->Tracking = false;
        quest->History.clear();
    }
}

void QuestManager::UpdateQM() {
    ALL_Quests = object().allBelow<Quest>();
    ALL_Radiant_Quests.clear();
    for (Ref<Quest> quest : ALL_Quests)
        if (quest->isRadiant) ALL_Radiant_Quests.push_back(quest);
}

void QuestScript::Start_Load() { QS_Loaded = true; }

void QuestScript_Hunger::Start_Load() { notBuilt("QuestScript_Hunger::Start_Load"); }
