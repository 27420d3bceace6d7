// What is on the screen at all: the main menu, the play screen with its controls, and what covers everything for a moment.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "ui/popups/banners.h"
#include "ui/screens/current_scene.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"

namespace {

// A size of 2 gives 1 + 0.185 * 2 = 1.37, and a size of 0 leaves the buttons unscaled.
constexpr float growth_per_button_size = 0.185f;
// Compared for exact equality below, so a size such as 1.9 does not move the home buttons.
constexpr float largest_buttons = 2;
constexpr float beside_the_largest = 240;   // their abilities reach up to the buttons of a home, and would cover them
constexpr float usual_control_opacity = 0.5f;

}  // namespace

void UIManager::ResetUI() {
    YOU_DIED->setOn(false);
    ToggleMainMenu(false);
    TogglePlayerControl(false);
}

void UIManager::ToggleMainMenu(bool ON) {
    MainMenu->setOn(ON);
    if (ON) forgetNews();
}

void UIManager::TogglePlayerControl(bool ON) {
    Controller::instance->Activated = ON;
    Controller::instance->Reset_Bool();
}

void UIManager::ContinueCheck() { ContinueButton->setInteractable(!GameManager::instance->ALL_Datas.empty()); }

void UIManager::UI_AfterLoadCheck() {
    // The button is only ever enabled here; while the tutorial is not done it keeps the state it
    // had.
    if (soFar().LevelUpTutorial_Done) CharacterButton->setInteractable(true);
}

// Scale and offset are set outright, not added to, so repeated calls do not pile up, and a smaller
// size takes the home buttons back to 0.
void UIManager::ApplyRightButtonSize() {
    const float size = GameManager::instance->MyPlayerProfile->RightSideButtonUISize_;
    const float scale = 1 + growth_per_button_size * size;
    for (Ref<Object> part : {RightButtonPivot, RightArrows}) part->setLocalScale({scale, scale, scale});
    HomeButtons->offset.x = size == largest_buttons ? beside_the_largest : 0;
}

// A value of exactly 0.5 counts as faint, so just one of the two marks is on. The profile is
// changed in memory; no save is started here.
void UIManager::MobileUI_Custom_AlphaSet(float NewAlpha) {
    for (Ref<Picture> image : MobileUI_Images) image->color.a = NewAlpha;
    Solid_Chosen->setOn(NewAlpha > usual_control_opacity);
    Faint_Chosen->setOn(NewAlpha <= usual_control_opacity);
    GameManager::instance->MyPlayerProfile->ControlOpacity = NewAlpha;
}

void UIManager::MobileUI_Reset_AlphaSet() { MobileUI_Custom_AlphaSet(usual_control_opacity); }

void UIManager::HideAllUI() {
    for (const Ref<Object>& part : {MobileController, Interact_Button_Parent, Menu_Button, HPBar_Player_GameObject, Stat_All}) part->setOn(false);
    // An open choice is closed along with the rest, and UnHideUI does not open it again.
    Close_Options();
}

void UIManager::UnHideUI() {
    for (const Ref<Object>& part : {MobileController, Interact_Button_Parent, HPBar_Player_GameObject}) part->setOn(true);
    // In a scene that tutors, the menu button keeps its state until MenuIsTaught is set, and
    // Stat_All keeps its own throughout.
    if (!sceneIsTutoring() || SceneLoader::instance->MenuIsTaught) Menu_Button->setOn(true);
    if (!sceneIsTutoring()) Stat_All->setOn(true);
}

void UIManager::CloseThis(Ref<Object> This) { This->setOn(false); }

// Both play when they show, and hide themselves.
void UIManager::ActiveBlink() { Blinker->setOn(true); }
void UIManager::WhiteOut() { WhiteOutObject->setOn(true); }
