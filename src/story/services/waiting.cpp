/*
 * Tells when the story may take the screen, and keeps the routines that wait for such a moment.
 * isQuiet joins the smaller checks into one answer, and doWhenQuiet holds a deed back until it is
 * true. letWait stores routines in the GameManager, where endAllWaiting later finds and stops
 * them. Both need GameManager::instance to exist.
 */
#include "story/services/waiting.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/core/object.h"
#include "story/arenas/mini_games.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <utility>

namespace {

bool isOnHisWay() {
    return (UIManager::instance && UIManager::instance->PortalMoving) || (SceneManager::instance && SceneManager::instance->SceneMoving);
}

// He dances to the end: a game saved before that would go on dancing.
bool isDancing() {
    const Ref<ButtonGameManager> dance = GameManager::instance->MyBGM;
    return dance && dance->object().isActive();
}

// The deed is taken by value, so the coroutine keeps its own copy through the wait, long after the
// caller has returned.
Routine doWhenQuiet(GameManager& /*game*/, std::function<void()> deed) {
    co_await until(isQuiet);
    deed();
}

}  // namespace

bool filmRuns() { return SceneLoader::instance && SceneLoader::instance->Cinematic_Is_Playing; }
bool storyHasTheScreen() { return GameManager::instance->PlayerIsTalking || filmRuns(); }
// The order counts: the SceneLoader is tested first, and the player is looked at last, once
// everything else allows it.
bool isQuiet() { return SceneLoader::instance && !isOnHisWay() && !storyHasTheScreen() && !isDancing() && thePlayer()->MyUnitData->Alive; }

void letWait(Routine routine) {
    std::vector<Routine>& waiting = GameManager::instance->Waiting;
    // Finished routines are swept out only here, when another is added, which keeps the list from
    // growing through a long game.
    std::erase_if(waiting, [](const Routine& one) { return !one.running(); });
    waiting.push_back(routine);
}

bool waitsUntilHeStands(std::function<void()> deed) {
    if (thePlayer()->MyUnitData->Alive) return false;
    letWait(doWhenQuiet(*GameManager::instance, std::move(deed)));
    return true;
}

void endAllWaiting() {
    GameManager& game = *GameManager::instance;
    // The list is emptied before the first stop, so whatever is added meanwhile doesn't disturb
    // the one being walked.
    for (Routine& routine : std::exchange(game.Waiting, {})) routine.stop();
    // The stopped drop timers can no longer lower their own flags, and left up they would carry
    // over into the next game.
    game.Emergency_MedDrop_Triggered = game.Emergency_AmmoDrop_Triggered = false;
    game.AttackVIP_Running = false;
    game.VIP_Attackers.clear();
    game.CurrentVIP = nullptr;
}
