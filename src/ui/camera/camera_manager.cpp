// Whom the camera follows, and how it stands in play, behind a scope, over a fallen player and in films.
#include "ui/camera/camera_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/physics/named_layers.h"
#include "story/arenas/mini_games.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/environment/weather.h"

namespace {

constexpr float low_in_view = 0.75f, middle_of_view = 0.5f;   // where the target stands, from the top
constexpr float scope_zoom = 0.3f, revive_zoom = 0.2f;
constexpr double settling_seconds = 0.5;

bool aims() { return UIManager::instance && UIManager::instance->SnipeMOD_ON && !UIManager::instance->SN_Firing; }

bool endsAChapter() { return UIManager::instance && UIManager::instance->VictoryScreenDisplayed; }

bool liesThere() {
    const Ref<Unit> player = thePlayer();
    if (!player || !player->MyUnitData || player->MyUnitData->Alive) return false;
    const Ref<MiniGame> secondChance = GameManager::instance->MG;
    return Time::scale() == 0 || (secondChance && secondChance->Playing);   // time runs again while he reads how it ended
}

}  // namespace

void CameraManager::onStart() {
    instance = this;
    if (C_Loop) return;
    C_Loop = ScrollBackground();
    HoldBackground();
}

// Bars, arrows, numbers and marks belong to play, whoever shows them in the middle of a talk or a film. In the scope they would stand
// still before the face that one aims at, over whoever has fallen they would glow in the dark, and at a chapter's end nobody wants anything.
void CameraManager::onFrame() {
    const bool isPlay = !aims() && !endsAChapter() && !liesThere() && !storyHasTheScreen();
    if (My_V_Cam) My_V_Cam->hidden = isPlay ? LayerMask() : LayerMask{Layer::Signs};
}

void CameraManager::FocusThisTransform(Ref<Object> ThisTransform) {
    My_V_Cam->targetOnScreen.x = middle_of_view;   // a talk of two shows both, and him beside the middle
    My_V_Cam->deeper = 0;
    My_V_Cam->follow(ThisTransform);
}

void CameraManager::TrackPlayer(bool ON) {
    if (ON) return Cam_NoDamp();
    My_V_Cam->target = nullptr;
    ReturnToOriginalPosition();
}

void CameraManager::Cam_NoDamp() {
    My_V_Cam->damping = {0, 0};
    My_V_Cam->target = &thePlayer()->object();
    DampAgain();
}

// Stiff at first, so that nobody sees the camera swing to the player.
Routine CameraManager::DampAgain() {
    co_await seconds(settling_seconds);
    My_V_Cam->damping = {1, 1};
}

void CameraManager::ReturnToOriginalPosition() { object().setPosition(Vec2{}); }

void CameraManager::Cam_Zoom(float size) {
    Zooming.stop();
    My_V_Cam->size = size;
    WeatherSystem::instance->Sync();
}

void CameraManager::Cam_Set_To_Normal() {
    DisableAnimator();
    ReturnToOriginalPosition();
    My_V_Cam->setOn(true);
    My_V_Cam->targetOnScreen.y = low_in_view;
    My_V_Cam->bordered = true;
    Cam_Zoom(SceneLoader::instance->Scene_Zoom_Size);
    FocusThisTransform(&thePlayer()->object());
    Cam_NoDamp();
}

void CameraManager::Cam_Set_To_SnipeMod() {
    My_V_Cam->targetOnScreen.y = middle_of_view;
    My_V_Cam->bordered = false;
    Cam_Zoom(scope_zoom);
}

void CameraManager::Cam_Set_To_Revive() {
    My_V_Cam->targetOnScreen.y = low_in_view;
    My_V_Cam->bordered = false;
    Cam_Zoom(revive_zoom);
}

void CameraManager::Cam_Set_To_Cinematic() { Cinematic_Darkness->setOn(true); }

// Without its flight the camera stays where that took it.
void CameraManager::DisableAnimator() {
    const Vec3 place = position();
    MyAnimator->setOn(false);
    object().setPosition(place);
}
