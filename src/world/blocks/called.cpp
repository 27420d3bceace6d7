// What clips, buttons and events call to reach something else.
#include "world/blocks/called.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/platform/device.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void AnimationEventHandler::AE_DoThis() { ThisEvent.invoke(); }
void AnimationEventHandler::AE_DoThis2() { ThisEvent2.invoke(); }

void EnableThis::AE_EnableThis() {
    if (Target) Target->setOn(true);
}

// Only this object's own switch is certain; the one that takes its place is optional.
void DisableThis::AE_Disable() {
    object().setOn(false);
    if (OnDisableEnableThis) OnDisableEnableThis->setOn(true);
}

void DisableThis::AE_Disable_Targeted() {
    if (Targeted) Targeted->setOn(false);
}

void TurnThisOFF::TurnOFF() { object().setOn(false); }

void CloseSelf::TURN_ME_OFF() {
    if (Target) Target->setOn(false);
}

void CloseSelf::AE_Disable() { TURN_ME_OFF(); }

void AEScript_ResetAnimator::AE_Set() {
    if (MyAnimator) MyAnimator->setInteger("AnimInt", Target);
}

// Switches off the animator alone: the object stays visible in the pose it had.
void AE_DisableAnimator::AE_DisableAnimatorf() {
    if (Target) Target->setOn(false);
}

// Without an effect or a place for it nothing is summoned.
void AE_FX_SummonThis::AE_FX_Summon() {
    if (ThisFX && SummonPosition) PoolerManager::instance->Summon_FX(ThisFX, SummonPosition->position().xy());
}

void AE_CamShake::AE_CamShakeNow() { CameraManager::instance->ShakeItOff(MyCamShakeLevel); }

// Stops the camera's movement but leaves the camera itself on.
void NewConfiner::No_Follow() { CameraManager::instance->My_V_Cam->moves = false; }

void NewConfiner::Yes_Follow() { CameraManager::instance->My_V_Cam->moves = true; }

void FadeThisUnit::FadeThisUnitf() {
    if (FadeUnit) FadeUnit->Disintegrate_Gradually(false);
}

// Marks the record dead and takes the body off at once, where FadeThisUnit lets it dissolve.
void DisableThisUnit::RemoveUnit() {
    if (!ThisUnit) return;
    ThisUnit->MyUnitData->Alive = false;
    ThisUnit->object().setOn(false);
}

// First half of the opening: the animator starts and the sound plays where the barricade stands.
void Barricade::Open() {
    if (!object().isOn()) return;   // it fell at an earlier visit
    MyAnimator->setOn(true);
    SoundManager::instance->PlayThis(On_Open_Sound, position().xy());
    // The colliders go now and not in AE_Done, so the way is free while the barricade is still
    // falling.
    for (const Ref<Object>& part : {MyColl, MyColl2})
        if (part) part->setOn(false);
}

// Second half, once the clip is through. The object goes off before the save, and from then on
// Open returns at once.
void Barricade::AE_Done() {
    object().setOn(false);
    if (OnOpenSave) GameManager::instance->Save(true);
}

// The console has two states in its animator: 1 is active, 0 is not.
void Console::Activate() { MyAnimator->setInteger("AnimInt", 1); }
void Console::DeActivate() { MyAnimator->setInteger("AnimInt", 0); }

void OpenURL::Open() { Device::openAddress(Target); }
