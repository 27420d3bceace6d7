// What is on the screen at all: the main menu, the play screen with its controls, and what covers everything for a moment.
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/particles.h"
#include "engine/widgets/widgets.h"
#include "ui/camera/camera_manager.h"
#include "ui/popups/banners.h"
#include "ui/screens/current_scene.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"

namespace {

constexpr float growth_per_button_size = 0.185f;
constexpr float usual_control_opacity = 0.5f;

// What enchanted things on the ground send up would shine through talks and films.
void letEnchantedThingsGlow(bool on) {
    for (Ref<FX> effect : PoolerManager::instance->ActiveAgent_FX) {
        if (!effect || !effect->isEnchantEffect) continue;
        for (Ref<Particles> glow : {effect->EnchantedDrop_PS1, effect->EnchantedDrop_PS2, effect->EnchantedDrop_PS3})
            if (glow) glow->emitting = on;
    }
}

// What hangs over people's heads belongs to the play screen: their health, and the sign of those who have something to say.
void showOverHeads(bool on) {
    if (!SceneLoader::instance) return;
    for (const Ref<Unit>& unit : SceneLoader::instance->Active_Units) {
        if (!unit) continue;
        if (on) {
            unit->AllyHPBarCheck();
            unit->Conv_Available_Check();
            continue;
        }
        for (const Ref<Object>& sign : {unit->Ally_HPBar_GO, unit->Talkable_ExclamationMark, unit->Talkable_Merchant})
            if (sign) sign->setOn(false);
    }
}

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
    if (soFar().LevelUpTutorial_Done) CharacterButton->setInteractable(true);
}

void UIManager::ApplyRightButtonSize() {
    const float scale = 1 + growth_per_button_size * GameManager::instance->MyPlayerProfile->RightSideButtonUISize_;
    RightButtonPivot->setLocalScale({scale, scale, scale});
}

void UIManager::MobileUI_Custom_AlphaSet(float NewAlpha) {
    for (Ref<Picture> image : MobileUI_Images) image->color.a = NewAlpha;
    Solid_Chosen->setOn(NewAlpha > usual_control_opacity);
    Faint_Chosen->setOn(NewAlpha <= usual_control_opacity);
    GameManager::instance->MyPlayerProfile->ControlOpacity = NewAlpha;
}

void UIManager::MobileUI_Reset_AlphaSet() { MobileUI_Custom_AlphaSet(usual_control_opacity); }

void UIManager::HideAllUI() {
    MobileController->setOn(false);
    Interact_Button_Parent->setOn(false);
    Menu_Button->setOn(false);
    HPBar_Player_GameObject->setOn(false);
    Close_Options();
    Stat_All->setOn(false);
    QuestCorner->setOn(false);
    LessonArrows->setOn(false);
    Announcements->setOn(false);
    TargetHPBar->setOn(false);
    DisableKillCount();
    showDanger();
    showOverHeads(false);
    letEnchantedThingsGlow(false);
    placeNoticeLine();
    if (!SnipeMOD_ON) return;
    SnipeMOD_ON = false;   // what the last shot has brought about isn't seen through the scope, and takes its keys back
    SnipeScreen->setOn(false);
    CameraManager::instance->My_V_Cam->bordered = true;
}

void UIManager::UnHideUI() {
    MobileController->setOn(true);
    Interact_Button_Parent->setOn(true);
    HPBar_Player_GameObject->setOn(true);
    QuestCorner->setOn(true);
    LessonArrows->setOn(true);
    Announcements->setOn(true);
    Menu_Button->setOn(!sceneIsTutoring() || SceneLoader::instance->MenuIsTaught);
    if (!sceneIsTutoring()) Stat_All->setOn(true);

    // A fight goes on where it was: whom he strikes, and how long his streak still lasts.
    TargetHPBar->setOn(TargetHPCheck_Running && isAlive(Displayed_Target));
    KillCounter->setOn(thePlayer()->CurrentKillCount > 0);
    showDanger();
    showOverHeads(true);
    letEnchantedThingsGlow(true);
}

void UIManager::CloseThis(Ref<Object> This) { This->setOn(false); }

// Both play when they show, and hide themselves.
void UIManager::ActiveBlink() { Blinker->setOn(true); }
void UIManager::WhiteOut() { WhiteOutObject->setOn(true); }
