// The same lessons for whoever wants them again, on two groups that are kept for it.
#include "ui/dialogue/tutorial.h"
#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/core/log.h"
#include "engine/widgets/controls.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/cinematics/cinematic.h"
#include "ui/dialogue/lesson_steps.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"

#include <algorithm>

namespace {

// Seconds: areDead looks twice in one, and after either summoning the course waits film_seconds
// before it asks whether the screen is free.
constexpr double between_looks = 0.5, film_seconds = 4;

// TutorialCheck switches these off together before the course starts, and Tutorialf then shows
// them in the order of its lessons.
std::vector<Ref<Object>> hiddenControls() {
    const UIManager& ui = *UIManager::instance;
    return {ui.MobileController, ui.Controller_BasicControl, ui.Controller_Joy, ui.Controller_SwapButton, ui.Controller_ButtonA, ui.Controller_ButtonB,
            &ui.StrongAttackButton->object(), ui.Menu_Button};
}

// Whoever takes the lessons again doesn't get everything twice.
void handOut(std::initializer_list<Shared<Item>> things) {
    Unit& player = *thePlayer();
    // Kinds are compared by MyItemData, so the player's own bat counts even though it is another
    // Item than the one offered.
    const auto has = [&](const Shared<Item>& thing) {
        return std::ranges::any_of(player.Inventory, [&](const Shared<Item>& own) { return own->MyItemData == thing->MyItemData; });
    };
    for (const Shared<Item>& thing : things)
        if (!has(thing)) player.AddItem(thing);
}

// The film is captured by value because the check goes on after this call has returned. Its list
// of units is read afresh at each look.
auto areDead(Ref<Cinematic1> film) {
    return until([film] { return GameManager::instance->ALL_Dead_Check(film->NewlySummonedUnits); }, seconds(between_looks));
}

}  // namespace

// Does nothing once the profile has the lessons behind it, while a course is held, or without a
// scene.
void TutorialMachine::TutorialCheck() {
    if (GameManager::instance->MyPlayerProfile->TutorialDone) return;
    if (Course || !SceneLoader::instance) return;   // he answers on his way out
    for (Ref<Object> control : hiddenControls()) control->setOn(false);
    logInfo("튜토리얼을 완료하지 않아서 기본 조작 튜토리얼을 시작함");
    Course = Tutorialf();
}

// Runs from walking over attacking and rolling to the bag and swapping, each step waiting for the
// player or for the group's death. A course broken off before the end leaves TutorialDone as it
// was, so the next check can begin again.
Routine TutorialMachine::Tutorialf() {
    const UIManager& ui = *UIManager::instance;
    GameManager& game = *GameManager::instance;
    SceneLoader& scene = *SceneLoader::instance;
    scene.Tutoring = true;
    co_await until(isScreenFree);   // the talk that offered it
    ui.MobileController->setOn(true);
    // The assignment yields false: one statement clears MenuIsTaught and hides the button.
    ui.Menu_Button->setOn(scene.MenuIsTaught = false);   // the end of that talk has brought it back
    co_await seconds(1);
    ui.Controller_Joy->setOn(true);
    co_await seconds(1);
    ui.Tutorial1_Arrow->setOn(true);
    co_await until([] { return thePlayer()->CurrentState == UnitState::Moving; });
    ui.Tutorial1_Arrow->setOn(false);
    co_await seconds(1);

    SummonLittleRoachCinematic->Activate();
    co_await seconds(film_seconds);
    // Asked after the fixed wait, since a screen still free right after Activate would pass for
    // the end of the film.
    co_await until(isScreenFree);
    ui.Controller_BasicControl->setOn(true);
    ui.Controller_ButtonA->setOn(true);
    co_await finished(teach(*this, ui.Tutorial2_Arrow, hasAttacked));
    co_await seconds(2);
    ui.Controller_ButtonB->setOn(true);
    co_await finished(teach(*this, ui.Tutorial3_Arrow, hasRolled));
    co_await areDead(SummonLittleRoachCinematic);
    co_await seconds(2.5);

    const ItemDataManager& items = *ItemDataManager::instance;
    // Handed out before teachTheBag runs, so that the lesson finds them in the bag.
    handOut({items.PistolAmmo_60, items.BasicWeapon2_BaseballBat, items.BasicWeapon1_PipePistol});
    co_await until(isScreenFree);
    SummonZombieCinematic->Activate();
    co_await seconds(film_seconds);
    co_await finished(teachTheBag(*this));
    co_await until(isScreenFree);

    scene.Tutoring = false;
    game.myData->Inv_Tutorial_Done = true;
    ui.Controller_SwapButton->setOn(true);
    UIManager::instance->UnHideUI();
    UIManager::instance->SpecialButton_ReloadCheck();
    co_await realSeconds(2.5);
    co_await finished(teachSwapping(*this));
    thePlayer()->FavButtonCheck();
    co_await realSeconds(2);
    co_await areDead(SummonZombieCinematic);
    co_await realSeconds(2);
    // Set before Save_Profile, or the saved profile would lack it.
    game.MyPlayerProfile->TutorialDone = true;
    game.Save_Profile();
    restart(ui.BasicTutorialDoneMessage);
}
