// The camera's flight down to where a new character is made, and up again. Its clips call most of this.
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "world/environment/weather.h"

void CameraManager::GoTo_CCPoint() { MyAnimator->setOn(true); }

void CameraManager::AE_CC_MovDone() {
    DisableAnimator();
    UIManager::instance->Open_CC();
}

void CameraManager::AE_CC_CinematicLight() { CinematicCC_Animator->setOn(true); }

void CameraManager::AE_PlayZoomdownSound() { SoundManager::instance->PlayThis(SoundManager::instance->ZD, position().xy(), 0.5f); }

void CameraManager::AE_Change_Ambient() { SoundManager::instance->PlayThisAmbientSound(NewAmbi, 1); }

void CameraManager::CC_Final_Stage() { SceneLoader::instance->Enable_ActorSet1(); }

void CameraManager::AE_Enable_Alarm() { SceneLoader::instance->AlertOB->setOn(true); }

void CameraManager::AE_TurnDownWeatherSounds() {
    logInfo("Muting Event Triggered;");
    SoundManager::instance->MuteThisSoundUnitGraduallyf(SceneLoader::instance->MyCustomWeatherSystem->ActivatedAS);
}
