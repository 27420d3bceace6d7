#include "ui/screens/leaving.h"

#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

bool closesProgram = false;   // the question was asked because of the window

bool isAsked(const UIManager& ui) { return ui.ExitGamePopUp_1->isActive() || ui.ExitGamePopUp_2->isActive(); }

// As where one saves by hand: nobody comes back into the middle of a talk, a film or a fight in the pit. Nor is anybody asked twice for
// his dog's name.
bool canSaveNow(GameManager& game) {
    const bool namesHisDog = UIManager::instance->DoggyNameSetter->isOn();
    return isQuiet() && !namesHisDog && !game.PlayerIsWatching && !thePlayer()->MyUnitData->PitFighting && game.CheckCanSave();
}

}  // namespace

void finishSaving() {
    if (GameManager::instance) GameManager::instance->FinishSlotWriting();
}

// The first time he is asked what "Leave" asks. Whoever closes the window once more means it.
engine::WindowManners::Answer whenWindowCloses() {
    using enum engine::WindowManners::Answer;
    const Ref<UIManager> ui = UIManager::instance;
    if (!ui || !GameManager::instance->Game_Started || ui->MainMenu->isOn() || ui->YOU_DIED->isActive() || isAsked(*ui)) return Close;
    if (curtainIsShown()) return NotYet;
    const bool canSave = canSaveNow(*GameManager::instance);
    if (isQuiet() && !windowIsOpen()) ui->OpenMenu();
    askBeforeLeaving(canSave);
    closesProgram = true;
    return Asks;
}

void askBeforeLeaving(bool canSave) {
    const UIManager& ui = *UIManager::instance;
    closesProgram = false;
    ui.ExitGamePopUp_1->setOn(canSave);
    ui.ExitGamePopUp_2->setOn(!canSave);
}

void leaveGame() {
    GameManager& game = *GameManager::instance;
    game.GameIsGone = true;
    std::exchange(closesProgram, false) ? game.EndGame() : game.GoTo_MainMenu();
}
