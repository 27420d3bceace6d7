// The one quest that the play screen tells about, and the mark over the place where it leads.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/widgets/label.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

// Takes the place of whatever was tracked. Calling it for the quest that is tracked already stops
// nothing and only writes the marker and the box anew.
void QuestManager::TrackThisQuest(Ref<Quest> ThisQuest) {
    if (!ThisQuest) return;
    GameManager& game = *GameManager::instance;
    UIManager& ui = *UIManager::instance;
    // Must come before the new quest is set: StopTrackQuest clears the box and the marker only
    // while the old one is still the current one.
    if (game.CurrentlyTrackingQuest && game.CurrentlyTrackingQuest != ThisQuest) StopTrackQuest(game.CurrentlyTrackingQuest);
    ThisQuest->Tracking = true;
    game.CurrentlyTrackingQuest = ThisQuest;
    if (SceneLoader::instance) SceneLoader::instance->Try_Track_CurrentQuest_InThisScene();
    ui.CQ_Title->setText("◈ " + ThisQuest->Quest_Name->Give_Me_Translation());
    ui.CQ_Detail->setText(ThisQuest->Give_Me_Desc());
    ui.Current_Quest_Displayer->setOn(true);
}

void QuestManager::TellAnew() {
    const Ref<Quest> tracked = GameManager::instance->CurrentlyTrackingQuest;
    if (!tracked) return;
    UIManager::instance->CQ_Detail->setText(tracked->Give_Me_Desc());
    // The text is always renewed, but the place is looked up again only once Later_Quest is
    // active. A Later_Deed changes the words alone.
    if (tracked->HasLedOn()) SceneLoader::instance->Try_Track_CurrentQuest_InThisScene();
}

void QuestManager::StopTrackQuest(Ref<Quest> ThisQuest) {
    GameManager& game = *GameManager::instance;
    ThisQuest->Tracking = false;
    // Any quest loses its own flag, but the box and the marker belong to the current one and stay
    // when another quest is stopped.
    if (game.CurrentlyTrackingQuest != ThisQuest) return;
    game.CurrentlyTrackingQuest = nullptr;
    UIManager::instance->Current_Quest_Displayer->setOn(false);
    StopTrackTrasnform();
}

void QuestManager::StopTrackingCurrentQuest() {
    if (const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest) StopTrackQuest(quest);
}

void QuestManager::StopTrackTrasnform() { UIManager::instance->Quest_Marker->setOn(false); }

// The marker is set down once at the target's position and doesn't follow it from here. The target
// itself is switched on too.
void QuestManager::TrackThisTransform(Ref<Object> Target, bool /*Attach*/) {
    const Ref<Object> marker = UIManager::instance->Quest_Marker;
    marker->setOn(true);
    marker->setPosition(Target->position());
    Target->setOn(true);
}

void QuestManager::TrackNewQuest() {
    const GameManager& game = *GameManager::instance;
    UIManager& ui = *UIManager::instance;
    ui.AlertTrackButton->setOn(false);
    ui.AlertTrackButton2->setOn(false);
    ui.NewQuest_Alerter->setOn(false);
    TrackThisQuest(NewQuest);

    // The log would lie over a talk, a film or another page, and closing it would bring the controls back into that.
    const bool isBusy = storyHasTheScreen() || game.Paused;
    // The quest is tracked by now in any case; a busy screen or a dead player only keeps the log
    // closed.
    if (isBusy || !thePlayer()->MyUnitData->Alive) return;
    // Until the tutorial is done, its first page appears in place of the log.
    if (!game.myData->NewQuestTutorialDone) return ui.Tutorial_NewQuest1->setOn(true);
    ui.OpenMenu();
    ui.Activate_QL();
    ui.QuestList_Opened_By_Sys = true;
}
