// Arrows that point at what to press, once in a game.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "perks/ability_screen.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"

namespace {

constexpr double arrow_seconds = 3, before_the_ability_lesson = 2.5, between_looks = 0.01;

// Hides all three arrows first, so a new lesson replaces the one before it even if that one's time
// isn't up.
void pointAt(const Ref<Object>& arrow) {
    const GameManager& game = *GameManager::instance;
    for (const Ref<Object>& other : {game.PAT_Arrow, game.PAT2_Arrow, game.PAT3_Arrow}) hide(other);
    show(arrow);
}

}  // namespace

void GameManager::DoPowerAttackTutorial() { letWait(PAT()); }
void GameManager::DoThrowTutorial() { letWait(PAT2()); }
void GameManager::DoHealTutorial() { letWait(PAT3()); }

// The lesson is marked as done before the arrow appears, so it counts even if the routine is cut
// short. PAT2 and PAT3 do the same.
Routine GameManager::PAT() {
    myData->PowerAttackTutorialDone = true;
    pointAt(PAT_Arrow);
    co_await realSeconds(arrow_seconds);
    hide(PAT_Arrow);
}

Routine GameManager::PAT2() {
    myData->ThrowTutorial_Done = true;
    pointAt(PAT2_Arrow);
    co_await seconds(arrow_seconds);
    hide(PAT2_Arrow);
}

Routine GameManager::PAT3() {
    myData->HealTutorial_Done = true;
    pointAt(PAT3_Arrow);
    co_await realSeconds(arrow_seconds);
    hide(PAT3_Arrow);
}

// Unlike the three above, this lesson is marked as done only at its end, so until then this check
// can start it again.
void GameManager::AbilityPointTutorialCheck() {
    if (!myData->AbilityPointTutorial_Done) letWait(Do_AbilityPointTutorial());
}

// First the menu, then the page of abilities.
Routine GameManager::Do_AbilityPointTutorial() {
    const UIManager& screen = *UIManager::instance;
    DoingAbilityPointTutorial = true;
    co_await seconds(before_the_ability_lesson);
    // The flag can be taken down during the wait. Then no arrow is shown, but the lesson still
    // counts as done below.
    if (DoingAbilityPointTutorial) {   // he may have found it by himself
        show(AP_Tutorial_Arrow1);
        // The first arrow stays until the menu is open, however long that takes; the second waits
        // in the same way for the page of abilities.
        co_await until([&screen] { return screen.Menu->isActive(); }, realSeconds(between_looks));
        hide(screen.AbilityPointGivenDisplay);
        hide(AP_Tutorial_Arrow1);
        show(AP_Tutorial_Arrow2);
        co_await until([&screen] { return screen.MyAP->object().isActive(); }, realSeconds(between_looks));
    }
    hide(AP_Tutorial_Arrow2);
    myData->AbilityPointTutorial_Done = true;
    DoingAbilityPointTutorial = false;
}
