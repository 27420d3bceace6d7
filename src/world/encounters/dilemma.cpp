// Two ways, and no third: the game stands still until one is taken.
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/widgets/label.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "world/encounters/encounter.h"

namespace {

std::string text(const Ref<StringData>& title, const Ref<StringData>& detail) {
    return "<size=45><color=lime>" + title->Give_Me_Translation() + "</color></size>\n\n" + detail->Give_Me_Translation();
}

// The event list is taken by value: a consequence may present another dilemma, which overwrites
// the events held by the screen while this one is still being invoked.
void decide(UIManager& screen, EventList consequence) {
    // Resuming and hiding come before the consequence for the same reason. Done afterwards, they
    // would close a dilemma that the consequence had just opened and let the game run on.
    GameManager::instance->ResumeGame();
    screen.Dilemma_GO->setOn(false);
    consequence.invoke();
    playAtCamera(SoundManager::instance->DilemmaDecided);
}

}  // namespace

void Dilemma::Activate() {
    UIManager& screen = *UIManager::instance;
    screen.Dilemma_Detail_1->setText(text(Title1, Detail1));
    // The screen keeps one pair of events, so a new dilemma replaces the one before it.
    screen.Dilemma_Event1 = UE1;
    screen.Dilemma_Detail_2->setText(text(Title2, Detail2));
    screen.Dilemma_Event2 = UE2;
    screen.Dilemma_GO->setOn(true);
    GameManager::instance->PauseGame();
    playAtCamera(SoundManager::instance->DilemmaPresented);
}

void UIManager::OnChoice1() { decide(*this, Dilemma_Event1); }
void UIManager::OnChoice2() { decide(*this, Dilemma_Event2); }
