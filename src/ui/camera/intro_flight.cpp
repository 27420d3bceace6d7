// The camera's flight down to where a new character is made, and up again. Its clips call most of this.
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/environment/weather.h"

namespace {
constexpr float zoom_seconds = 1;
}

void CameraManager::GoTo_CCPoint() { MyAnimator->setOn(true); }

// Second half of the way down: GoTo_CCPoint switches the animator on, and here DisableAnimator is
// asked for before Open_CC shows the first page.
void CameraManager::AE_CC_MovDone() {
    DisableAnimator();
    UIManager::instance->Open_CC();
}

void CameraManager::AE_ZoomTo(float size) {
    // An older zoom has to end first, or two routines would write the camera's size in the same
    // frames.
    Zooming.stop();
    Zooming = ZoomGradually(size);
}

Routine CameraManager::ZoomGradually(float size) {
    // Starts from the size of this moment, so a zoom that cuts another short goes on from there
    // without a jump.
    const float from = My_V_Cam->size;
    for (float passed = 0; passed < zoom_seconds; passed += Time::delta()) {
        const float share = passed / zoom_seconds;
        // Eases in and out: a quarter of the time gives 0.25 * 0.25 * 2.5 = 0.156 of the way, half
        // the time gives half.
        My_V_Cam->size = lerp(from, size, share * share * (3 - 2 * share));
        co_await nextFrame();
    }
    // The loop ends before share reaches 1, so the exact size is set here.
    My_V_Cam->size = size;
}

void CameraManager::AE_CC_CinematicLight() { CinematicCC_Animator->setOn(true); }

void CameraManager::AE_PlayZoomdownSound() { SoundManager::instance->PlayThis(SoundManager::instance->ZD, position().xy(), 0.5f); }

void CameraManager::AE_Change_Ambient() { SoundManager::instance->ChangeSurroundings(NewAmbi); }

void CameraManager::CC_Final_Stage() {
    SceneLoader::instance->Enable_ActorSet1();
    thePlayer()->LookAt("RIGHT");   // that is where she comes from
}

void CameraManager::AE_Enable_Alarm() { SceneLoader::instance->AlertOB->setOn(true); }

void CameraManager::AE_TurnDownWeatherSounds() {
    logInfo("Muting Event Triggered;");
    SoundManager::instance->MuteThisSoundUnitGraduallyf(SceneLoader::instance->MyCustomWeatherSystem->ActivatedAS);
}
