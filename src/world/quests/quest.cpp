// The life of a quest: given, done or failed, and what follows from it.
#include "world/quests/quest.h"

#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/widgets/label.h"
#include "items/inventory/inventory.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

// Carries a quest from Add to Complete or Fail, with GameManager's Enabled_Quests as the list of
// those given. Complete pays the reward, then either goes on to Quest_To_Continue or concludes,
// and only after that fires the events. Two coroutines can outlive the call that started them, one
// for a dead player and one for the victory screen; StopWaiting ends both.
constexpr float bonus_of_main_quest = 0.15f, bonus_of_other_quest = 0.033f;   // shares of what the next level needs
constexpr double seconds_between_looks_at_the_dead = 0.5, seconds_before_going_on = 6;
constexpr const char* report = "Return";   // what ends every errand

void showTrackButtons(bool on) {
    UIManager::instance->AlertTrackButton->setOn(on);
    UIManager::instance->AlertTrackButton2->setOn(on);
}

// Errands can be given again.
void forget(Quest& quest) {
    // Add turns back a quest still in Enabled_Quests, and Complete one still marked Completed or
    // Failed, so both the flags and the entry have to go.
    quest.Activated = quest.Completed = quest.Failed = false;
    std::erase(GameManager::instance->Enabled_Quests, Ref(&quest));
}

void replaceOldVersion(const Quest& quest) {
    GameManager& game = *GameManager::instance;
    // Must run before the new quest is entered, or the search could hit the new one itself. The
    // entry found stays in the list, marked Converted, and isOpenMainQuest passes over it.
    const auto old = std::ranges::find_if(game.Enabled_Quests, [&](Ref<Quest> other) { return other->Quest_Name == quest.Quest_Name; });
    if (old == game.Enabled_Quests.end()) return;
    if (game.CurrentlyTrackingQuest == *old) {
        game.CurrentlyTrackingQuest = nullptr;
        (*old)->Tracking = false;
    }
    (*old)->Converted = true;
    logInfo("Quest Converted");
}

void reward(Quest& quest) {
    EXPGainDisplayer& line = *UIManager::instance->EGD;
    const bool pays = quest.RewardEXP > 0;
    // Worked out once, so the figure shown is the one paid even if the gain changes Needed_EXP. A
    // RewardEXP of 0 pays nothing at all, not even the share for the level.
    line.EXP_To_Display = pays ? quest.Give_Me_RewardEXP() : 0;
    if (pays) GameManager::instance->Gain_EXP(line.EXP_To_Display);
    line.object().setOn(pays);
}

void goOn(Quest& done, Quest& next) {
    UIManager& ui = *UIManager::instance;
    QuestManager& quests = *QuestManager::instance;
    ui.Quest_Completed_Message->setText(Translator::instance->Quest_Continue_Message->Give_Me_Translation());
    ui.Quest_C_Title_Message->setText(next.Quest_Name->Give_Me_Translation());
    // Comes before next.Add(), which looks at CurrentlyTrackingQuest to decide whether to track
    // the quest or to offer the track buttons.
    if (GameManager::instance->CurrentlyTrackingQuest == &done) quests.TrackThisQuest(&next);
    next.Add();
    quests.NewQuest = &next;
    playAtCamera(SoundManager::instance->Quest_Updated_Sound);
    ui.QuestCompleteEffect->setOn(false);
    // Complete has just put these buttons out, and reward may have lit the experience line; a
    // quest that goes on wants both the other way round. What was paid stays paid.
    showTrackButtons(true);
    ui.EGD->object().setOn(false);
}

bool isOpenMainQuest(Ref<Quest> quest) { return quest->Main && !quest->Completed && !quest->Failed && !quest->Converted; }

void conclude(Quest& done) {
    UIManager& ui = *UIManager::instance;
    GameManager& game = *GameManager::instance;
    QuestManager& quests = *QuestManager::instance;
    ui.Quest_Completed_Message->setText(Translator::instance->Quest_Completed_Message->Give_Me_Translation());
    if (game.CurrentlyTrackingQuest == &done) {
        quests.StopTrackTrasnform();
        quests.StopTrackingCurrentQuest();
        game.CurrentlyTrackingQuest = nullptr;
    }
    // Complete sets VictoryScreenDisplayed before it gets here, so the end of a chapter skips this
    // sound.
    if (!ui.VictoryScreenDisplayed) playAtCamera(SoundManager::instance->Quest_Complete_Sound);
    ui.QuestCompleteEffect->setOn(true);
    ui.Current_Quest_Displayer->setOn(false);
    // The finished quest cannot be found again: it is marked Completed or, as an errand, has left
    // the list.
    const auto next = std::ranges::find_if(game.Enabled_Quests, isOpenMainQuest);
    if (next != game.Enabled_Quests.end()) quests.TrackThisQuest(*next);
}

void takeItems(const Quest& quest) {
    if (quest.ItemsToRemoveOnComplete.empty()) return;
    const Ref<Unit> player = thePlayer();
    for (Ref<ItemData> kind : quest.ItemsToRemoveOnComplete) player->RemoveItem_Type(kind);
    Inventory& bag = *UIManager::instance->MyInv;
    // Only a bag open on the player's own things is closed and opened again, so that it no longer
    // shows what was taken.
    if (!bag.object().isActive() || bag.Current_MOD != InventoryMOD::Mine) return;
    bag.Conclude();
    bag.Activate(player, InventoryMOD::Mine);
}

}  // namespace

void Quest::Add() {
    GameManager& game = *GameManager::instance;
    UIManager& ui = *UIManager::instance;
    if (contains(game.Enabled_Quests, Ref(this))) return;

    replaceOldVersion(*this);
    Activated = true;
    game.Enabled_Quests.push_back(this);
    if (isRadiant) DrawDestination();

    // Already true when goOn has handed the tracking over before adding.
    const bool isTracked = game.CurrentlyTrackingQuest == this;
    if (isTracked) QuestManager::instance->TrackThisQuest(this);
    showTrackButtons(!isTracked);
    // An alert already on the screen is not replaced; the quest is added all the same and becomes
    // NewQuest.
    if (!ui.NewQuest_Alerter->isOn() && !ui.CompletedQuest_Alerter->isOn()) ui.Alert_Player_NewQuest(this);
    QuestManager::instance->NewQuest = this;
}

void Quest::Complete() {
    GameManager& game = *GameManager::instance;
    UIManager& ui = *UIManager::instance;
    ui.NewQuest_Alerter->setOn(false);
    if (!Activated || Completed || Failed) return;
    if (!thePlayer()->MyUnitData->Alive) {
        // Further calls while the player is dead find Waiting set and start no second wait.
        if (!Waiting) Waiting = Wait_Complete();
        return;
    }

    const bool endsChapter = Main && !Quest_To_Continue;
    if (endsChapter) {
        // Only starts the coroutine: the rest of Complete runs on without waiting for the victory
        // screen.
        Complete_Main();
        ui.VictoryScreenDisplayed = true;
    }
    // From here a second call is turned back above. For an errand forget clears this mark again,
    // and then the missing Activated does the same.
    Completed = true;
    Tracking = false;
    if (isRadiant) forget(*this);
    if (Quest_ID == report) {
        forget(*this);
        UnitData& player = *thePlayer()->MyUnitData;
        ++player.RadiantQuestFinishedNum;
        player.RadiantQuestFinishedTime = game.RecordCurrentTime();
    }

    reward(*this);
    showTrackButtons(false);
    if (!ui.VictoryScreenDisplayed) ui.Alert_Player_CompleteQuest(this);
    if (Quest_To_Continue) goOn(*this, *Quest_To_Continue);
    else conclude(*this);

    OnCompleteEvent.invoke();
    if (endsChapter) game.UE_AfterCon = OnCompleteEvent_After_Continue;
    takeItems(*this);
    if (Main) game.Recently_Finished_Main_Quest = this;
}

Routine Quest::Wait_Complete() {
    const GameManager& game = *GameManager::instance;
    co_await until([&game] { return game.Player_Pressed_Retry || thePlayer()->MyUnitData->Alive; }, seconds(seconds_between_looks_at_the_dead));
    // A retry drops the completion; otherwise Complete runs its checks afresh, so a quest that
    // failed meanwhile stays failed.
    if (!game.Player_Pressed_Retry) Complete();
}

void Quest::Complete_Main() {
    if (!Crowning) Crowning = Complete_Mainf();
}

Routine Quest::Complete_Mainf() {
    // Over a talk the victory screen would pause it, and then neither could end. One may begin with the last tap before the fade.
    // Nor does the fade begin over a page, which stops time.
    LoadingScreen& curtain = *LoadingScreen::Instance;
    const auto canBegin = [] { return isQuiet() && !GameManager::instance->Paused; };
    do {
        // In a second round this also gives back the touch that the first round took, or the talk
        // that broke in could not be finished.
        if (!canBegin()) Controller::instance->EnableTouch();   // a delayed completion has taken it
        co_await until(canBegin);
        Controller::instance->DisableTouch();
        curtain.FadeOut();
        co_await until([&curtain] { return curtain.Fade_Out_Done; }, seconds(0.1));
        curtain.FadeIn();
    } while (!isQuiet());
    UIManager::instance->Open_Victory_Screen();
    Controller::instance->EnableTouch();
}

void Quest::StopWaiting() {
    Waiting.stop();
    if (!Crowning) return;
    Crowning.stop();
    // The stopped routine may have been past DisableTouch, and its own EnableTouch will not come
    // any more.
    Controller::instance->EnableTouch();
}

void Quest::Fail() {
    Waiting.stop();
    Failed = true;
    QuestManager::instance->StopTrackQuest(this);
    // Clears Failed as well, so the listeners of OnFAILEvent find an errand that looks as if it
    // had not been given.
    if (isRadiant) forget(*this);
    OnFAILEvent.invoke();
}

// A quest that goes on pays nothing for the player's level: its end will.
float Quest::Give_Me_RewardEXP() {
    if (Quest_To_Continue || NoExtraEXP) return RewardEXP;
    // With RewardEXP 200 and 1000 needed for the next level, a main quest gives 350 and any other
    // 233.
    return RewardEXP + thePlayer()->MyUnitData->Needed_EXP * (Main ? bonus_of_main_quest : bonus_of_other_quest);
}

Routine Quest::WaitAndContinueQuest() {
    co_await seconds(seconds_before_going_on);
    if (!Quest_To_Continue) co_return;
    QuestManager::instance->AddThisQuest(Quest_To_Continue->Quest_ID);
    QuestManager::instance->TrackNewQuest();
}
