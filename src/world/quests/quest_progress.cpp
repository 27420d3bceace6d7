// How the rest of the game gives, ends and fails quests: by their ids.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double seconds_before_completion = 2;

}  // namespace

// The quest is looked up by its id, and an unknown one ends the call before any alert. NewQuest
// then keeps the latest one given, which TrackNewQuest takes up later.
void QuestManager::AddThisQuest(std::string ID) {
    GameManager& game = *GameManager::instance;
    UIManager& ui = *UIManager::instance;
    game.myData->InGameMenu_Quest_Unlocked = true;
    const Ref<Quest> quest = QueryThisQuest(ID);
    if (!quest) return;
    quest->Add();
    ui.Alert_Player_NewQuest(quest);
    NewQuest = quest;
    ui.QuestUpdated = true;
    ui.Alarm_Player_NotificationCheck();
    // A new quest doesn't push out the tracked one. It may be that one's Later_Quest though, so
    // the box and the marker are brought up to date.
    if (game.CurrentlyTrackingQuest) TellAnew();
    else TrackThisQuest(quest);
}

void QuestManager::CompleteThisQuest(std::string ID) {
    const Ref<Quest> quest = QueryThisQuest(ID);
    if (!quest) return;
    if (quest->Completed) return logInfo("Already Completed!?");
    quest->Complete();
}

void QuestManager::CompleteThisQuest_Wait(std::string ID) {
    // Finished waits are cleared out here, before the next one is kept, so the list holds little
    // more than what still runs.
    std::erase_if(Delayed, [](Routine one) { return !one.running(); });
    Delayed.push_back(WaitAndCompleteThisQuestf(std::move(ID)));
}

Routine QuestManager::WaitAndCompleteThisQuestf(std::string ID) {
    const Ref<Quest> quest = QueryThisQuest(ID);
    if (!quest || quest->Completed) co_return;
    // Settled before the wait and used again after it, so that touch is given back only where it
    // was taken. An active main quest with no Quest_To_Continue counts as the end of a chapter.
    const bool endsChapter = quest->Activated && quest->Main && !quest->Quest_To_Continue;
    if (endsChapter) Controller::instance->DisableTouch();
    GameManager::instance->DisableSave();
    co_await seconds(seconds_before_completion);
    // Goes by the id again, and so through the check for a quest that something else completed
    // during the two seconds.
    CompleteThisQuest(ID);
    GameManager::instance->EnableSave();
    // The victory screen gives touch back itself; a player who has died meanwhile needs it now.
    if (endsChapter && !UIManager::instance->VictoryScreenDisplayed) Controller::instance->EnableTouch();
}

void QuestManager::FailThisQuest(std::string ID) {
    const Ref<Quest> quest = QueryThisQuest(ID);
    // Ids of quests that were never taken or are already over pass quietly, so
    // VavizIduzMissionsToFail may list them all without false alerts.
    if (!quest || !quest->Activated || quest->Completed || quest->Failed) return;
    quest->Fail();
    UIManager::instance->Alert_Player_FailQuest(quest);
}

void QuestManager::StartRadiantQuest() {
    if (!ALL_Radiant_Quests.empty()) Random::pick(ALL_Radiant_Quests)->Add();
}

void QuestManager::OnPlayer_DeclearOpenWarInVaviziduz() {
    for (const std::string& id : VavizIduzMissionsToFail) FailThisQuest(id);
}

void QuestManager::PlayerDestroyed_Weapon() { soFar().PlayerTactic_Destroyed_Weapon = true; }
void QuestManager::PlayerDestroyed_Food() { soFar().PlayerTactic_Destroyed_Food = true; }
void QuestManager::PlayerDestroyed_Commander() { soFar().PlayerTactic_Destroyed_Commander = true; }
