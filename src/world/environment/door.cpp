// A door's state changes as soon as it starts to open, so that nobody waits for the leaves to swing; closing, it keeps it until
// the way is really blocked.
#include "world/environment/door.h"
#include "core/saves/scene_records.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/physics/collider.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {

enum Pose { Closed = 0, IsClosing = 1, IsOpening = 2, IsOpen = 3 };

constexpr double cooldown_seconds = 2;

void show(const std::vector<Ref<Object>>& things, bool on) {
    for (Ref<Object> thing : things)
        if (thing) thing->setOn(on);
}

// Switches the collider's whole object, so whatever else sits on that object goes with it. Doors
// without one are left alone.
void block(const Door& door, bool blocked) {
    if (door.Coll_To_Disable) door.Coll_To_Disable->object().setOn(blocked);
}

void play(const Door& door, Sound sound) {
    if (sound && SoundManager::instance) SoundManager::instance->PlayThis(sound, door.position().xy());
}

void move(const Door& door, Pose pose, CamShakeLevel shake) {
    if (door.CustomSpeed != 0) door.MyAnimator->speed = door.CustomSpeed;
    door.MyAnimator->setInteger("AnimInt", pose);
    if (shake != CamShakeLevel::None) CameraManager::instance->ShakeItOff(shake);
}

}  // namespace

void Door::Open() {
    // Opend is raised below, before the leaves move, and from then on it refuses a second opening
    // by itself.
    if (MyDoorData->Locked || Door_is_InCooldown || Opening || MyDoorData->Opend) return;
    MyDoorData->Opend = true;
    Opening = true;
    move(*this, IsOpening, OnOpenCamShake);
    play(*this, OnOpeningSound);
    block(*this, false);
    show(OnCloseFXGameObjects, false);
    show(OnOpenFXGameObjects, true);
    DoorCooldownTimer();
}

void Door::Close() {
    // The record still says open until AE_ClosedDone, so Open is refused for the whole swing, even
    // when the cooldown is over.
    if (Door_is_InCooldown) return;
    if (!MyDoorData->Opend) return logInfo("이미 닫혀있음 ?_?");
    move(*this, IsClosing, OnCloseCamShake);
    play(*this, OnClosingSound);
    block(*this, true);
    show(OnOpenFXGameObjects, false);
    show(OnCloseFXGameObjects, true);
    // The same cooldown serves both directions: for two seconds after either, the door can be
    // neither opened nor closed.
    DoorCooldownTimer();
}

// A lock keeps a door from opening, not from falling shut.
void Door::Interact_Open_Close() {
    if (MyDoorData->Locked) {
        const Ref<Unit> player = thePlayer();
        FloatingTextManager::instance->DisplayThisText(Translator::instance->Locked, player->MidPoint->position());
        if (LockedSound) SoundManager::instance->PlayThis(LockedSound, player->position().xy());
        OnInteractEvent_Locked.invoke();
    }
    // Reached with a locked door too. If it stands open it is closed; if it is shut, Open refuses
    // it.
    if (MyDoorData->Opend) Close();
    else Open();
}

void Door::Lock() { MyDoorData->Locked = true; }

void Door::Unlock() { MyDoorData->Locked = false; }

// Goes straight to a resting pose, 3 or 0, without the moving ones, and without sound, shake or
// cooldown. MyDoorData must be set by then.
void Door::DataCheck() {
    block(*this, !MyDoorData->Opend);
    MyAnimator->setInteger("AnimInt", MyDoorData->Opend ? IsOpen : Closed);
    if (MyDoorData->Opend) show(OnOpenCompletedFXGameObjects, true);   // it was still opening when the game was left
}

// The end of the opening swing. The record has been open since Open, so what changes here is the
// pose, the Opening flag and the effects of a fully open door.
void Door::AE_Opend() {
    MyAnimator->setInteger("AnimInt", IsOpen);
    MyDoorData->Opend = true;
    Opening = false;
    show(OnOpenCompletedFXGameObjects, true);
}

void Door::AE_ClosedDone() {
    MyAnimator->setInteger("AnimInt", Closed);
    // A swing longer than the cooldown can be reversed before AE_Opend is reached. Opening is
    // therefore dropped here as well, or Open would go on refusing.
    Opening = false;
    MyDoorData->Opend = false;
    block(*this, true);   // a journey shuts a door without closing it first
    play(*this, OnClosedSound);
}

Routine Door::DoorCooldownTimer() {
    // The flag is up as long as this routine runs and comes down when it ends.
    FlagUp cooldown(Door_is_InCooldown);
    co_await seconds(cooldown_seconds);
}
