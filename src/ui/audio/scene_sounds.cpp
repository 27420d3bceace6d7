// Things in scenes that make sounds or change the music.
#include "ui/audio/scene_sounds.h"

#include "combat/deeds.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/physics/collider.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {

constexpr double seconds_between_combat_calls = 2;
constexpr float combat_zone_reach = 1;   // to the left and right of the zone's object, whatever its shape

// Moves the object along z alone; x and y stay as the scene placed them.
void setDepth(Object& object, float z) { object.setPosition({object.position().xy(), z}); }

}  // namespace

// Taken anew at each activation, while EnviromentPositionSetter reads the depth once, at its
// start.
void EnvSoundZSetter::onActivate() { setDepth(object(), CameraManager::instance->position().z); }
void EnviromentPositionSetter::onStart() { setDepth(object(), Camera::main()->position().z); }

void FootSoundChanger::onTriggerEnter(Ref<Collider> other) {
    if (const Ref<Unit> unit = other->get<Unit>()) unit->SetFootSound(Audios);
}

void FootSoundChanger::onTriggerLeave(Ref<Collider> other) {
    if (const Ref<Unit> unit = other->get<Unit>()) unit->GetEnviromentalFootSound();
}

// The scene's list and the player's own are both replaced, so his next steps already sound
// different; other units aren't touched here.
void OnEnterChangeFootSound::ChangeIt() {
    SceneLoader::instance->Enviroment_Foot_Sounds = NewFootSounds;
    thePlayer()->FootSounds = NewFootSounds;
}

void AEPlayThis::AE_PlayThis() {
    if (ThisClip) SoundManager::instance->PlayThis(ThisClip, Place(), CustomVolum);
}

// Goes through the separate pool of sources that stay audible after the game has been muted. There
// is no cut-off at a distance, only a fall-off: 0.7 to the side of the camera gives 0.35 / 0.7,
// half the volume.
void AEPlayThis::AE_PlayThis_NoMix() {
    if (ThisClip) SoundManager::instance->PlayThis_UnMixed(ThisClip, Place(), CustomVolum);
}

void AEPlayThis::AE_PlayThis2() {
    if (!ThisClip2) return logInfo("NoSound");
    SoundManager::instance->PlayThis(ThisClip2, Place(), CustomVolum2);
}

// At the camera the distance is 0, so PlayThis gives 1 / (0 + 1), full loudness; an object 1 to
// the right of it is heard at half.
Vec2 AEPlayThis::Place() const { return SoundPosition_Is_Not_Cam ? position().xy() : cameraPlace(); }

// A clip set in two of these fields is heard once, as PlayThis drops a repeat within the same
// moment.
void OnEnablePlayThis::onActivate() {
    playAtCamera(Clip);
    playAtCamera(Clip2);
    playOneAtCamera(Clips_Random);
}

void OnEnablePlayThis_RealPosition::onActivate() {
    // The factor applies before the limit of 1: a volume of 2 makes up for the half lost at
    // distance 1.
    const float volume = CustomVolume == 0 ? 1 : CustomVolume;
    SoundManager::instance->PlayThis(Clip, position().xy(), volume);
    SoundManager::instance->PlayThis(Clip2, position().xy(), volume);
}

void AE_PlayThisBGM::AE_PlayBGM() {
    SoundManager::instance->CombatBGM_Player->stop();
    // Override lets the tune past the check for fight music already playing.
    SoundManager::instance->PlayThisCombatBGM(BGM, 1, true);
}

void AmbientChanger::ChangeAmbient() { SoundManager::instance->ChangeSurroundings(NewAmbi); }

// The zone was switched off and on with the player inside: he is still in the fight.
void CombatZone::onActivate() {
    // Ends a loop left from before, so that two never call side by side. If nobody is inside,
    // Running is false and the new one ends at once.
    CR.stop();
    CR = KeepFighting();
}

void CombatZone::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    if (!unit || !unit->isPlayer || Running) return;
    Running = true;
    CR = KeepFighting();
}

void CombatZone::onTriggerLeave(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    if (!unit || !unit->isPlayer) return;
    Running = false;
    // Ends the wait midway, too. Fight music that already plays isn't stopped here.
    CR.stop();
}

Routine CombatZone::KeepFighting() {
    while (Running) {
        // Waiting comes first: whoever crosses the zone in under 2 seconds starts no fight.
        co_await seconds(seconds_between_combat_calls);
        const Ref<Unit> player = thePlayer();
        // Inside a wide shape but 1.5 away, the player is passed over this time; the loop goes on,
        // as he may come nearer.
        if (distance(*player, *this) > combat_zone_reach) continue;
        player->Goto_Combat_State();
        // Repeating this is harmless, since PlayCombatBGM returns while its music plays; once that
        // has ended, the next call starts it again.
        SoundManager::instance->PlayCombatBGM();
    }
}
