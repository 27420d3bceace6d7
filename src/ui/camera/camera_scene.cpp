// Things in scenes that move or shake the camera.
#include "ui/camera/camera_scene.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"

// Only `moves` changes; target and border stay, so Yes_Follow goes on with the same ones.
void NewConfiner::No_Follow() { CameraManager::instance->My_V_Cam->moves = false; }

void NewConfiner::Yes_Follow() { CameraManager::instance->My_V_Cam->moves = true; }

void OnEnterCamBorderSetter::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    // Other units pass through, and so does a player whose body isn't simulated.
    if (!unit || !unit->isPlayer || !unit->MyRB->simulated) return;
    GameManager::instance->Initial_Cam_Border_Is_Set = true;
    MyColl = get<Collider>();
    // Coming back into the zone whose border is already in use sets nothing anew.
    if (CameraManager::instance->My_V_Cam->border != MyColl) SceneLoader::instance->SetCamBorder(MyColl);
}

// It rests until something switches it on, and rests again whenever its object comes back.
void OnCamMoveRotZ::onActivate() {
    // Switching off the component alone leaves its object active, so onDeactivate sets Woken and
    // the next switch-on lasts. When the object itself goes, Woken falls and this rests again.
    if (!Woken) setOn(false);
}

void OnCamMoveRotZ::onDeactivate() { Woken = object().isActive(); }

void OnCamMoveRotZ::onFrame() {
    if (!GameManager::instance) return;
    const CameraManager& camera = *CameraManager::instance;
    const Vec3 player = thePlayer()->position();
    // Keeps a unit's distance from both ends: with corners at 0 and 20 it turns for x from 1 to
    // 19.
    if (player.x - camera.LeftCorner >= 1 && camera.RightCorner - player.x >= 1) {
        // Walking left gives 1, right -1, standing still 0.
        const float way = player.x < SavedPos.x ? 1 : player.x > SavedPos.x ? -1 : 0;
        object().setRotation(object().rotation() + way * Speed * Time::delta());
        MySR->setOn(!GameManager::instance->PlayerIsTalking);
    }
    // Saved near the ends too, so that the next comparison is with the last frame.
    SavedPos = player;
}

void OnEnableCamShake::onActivate() { CameraManager::instance->CamShake_APOCALYPES(); }

void OnEnableCamShake2::onActivate() { CameraManager::instance->ShakeItOff(MyCamShakeLevel); }

void AE_CamShake::AE_CamShakeNow() { CameraManager::instance->ShakeItOff(MyCamShakeLevel); }
