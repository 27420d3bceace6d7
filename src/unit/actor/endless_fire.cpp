// Miniguns, flames, frost and beams: what runs on between the shots, and its end.
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "core/showing.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/sound/sound_source.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <cmath>
#include <utility>

namespace {

// A check every quarter of a second means sound and streams may run on up to 0.25 seconds after
// the attack has ended.
constexpr double check_seconds = 0.25;
constexpr Vec3 stream_scale{1.3f, 0.4823583f, 0.5813f};

// The stream stays where the muzzle was when the shot began.
void align(Ref<Object> stream, Ref<Object> muzzle) {
    if (!stream || !muzzle) return;
    stream->setLocalScale(stream_scale);
    stream->setPosition(muzzle->position());
}

// The list may hold empty references, which are skipped, so a unit lacking one of the particle
// systems still gets the others.
void emit(std::initializer_list<Ref<Particles>> streams, bool on) {
    for (Ref<Particles> stream : streams)
        if (stream) stream->emitting = on;
}

}  // namespace

// Needs a weapon in hand. It uses the same sound source as the firing loop, so FireOn simply
// replaces this clip with its own.
void Unit::PlayWindUp() {
    PlayOnAndOn(weaponInHand(*this)->AttackSound_Loop_Rewind);
    NO_MINI_Stack = 0;
}

void Unit::FireOn() {
    const ItemData& weapon = *weaponInHand(*this);
    PlayOnAndOn(weapon.AttackSound_Loop);
    // A weapon with its own flame object uses that alone; the two built-in streams are for
    // flamethrowers without one.
    if (weapon.MyFlame) {
        LightFlame(weapon.MyFlame);
    } else if (weapon.isFlamethrower) {
        align(Flamethrower_Fire_OnLaunch, Flamethrower_Parent);
        emit({Flamethrower_Fire_OnLaunch_PC, Flamethrower_Fire_OnLaunch_PC2}, true);
    }
    if (weapon.isCryonator) {
        align(Cryonator_Fire_OnLaunch, Cryonator_Parent);
        emit({Cryonator_Fire_OnLaunch_PC}, true);
    }
    NO_MINI_Stack = 0;
    Rewind_Stack = 0;
    if (!weapon.isLaserBeamWeapon) return;
    // Without an AI the beam is worked once for each call. With one, a single loop does it:
    // exchange sets the flag and returns its old value, so further calls start no second loop
    // until ShutDownMiniGunSound clears it.
    if (MyAI == AI::None) LaserFunction();
    else if (!std::exchange(LaserLoopIsRunning, true)) LaserLoop();
}

void Unit::PlayOnAndOn(Sound sound) {
    show(Minigun_Sound_OB);
    if (!MiniGun_SK_Loop) MiniGun_SK_Loop = MiniGunSoundCheckLoop();
    if (!Loop_AttackSound_Player) return;
    SoundSource& source = *Loop_AttackSound_Player;
    source.setOn(true);
    // A clip that already plays is left alone; otherwise each shot would start it again from the
    // beginning.
    if (source.clip == sound && source.isPlaying()) return;
    source.clip = sound;
    source.play();
}

void Unit::LightFlame(Ref<Flame> kind) {
    // A flame of another kind can't be reused. The next test asks isDestroyed as well, because the
    // reference may still be set here.
    if (CurrentFlame && CurrentFlame->ID != kind->ID) CurrentFlame->object().destroy();
    if (CurrentFlame && !CurrentFlame->object().isDestroyed()) {
        CurrentFlame->object().setPosition(Current_Launch_FX_Point->position());
        CurrentFlame->Begin();
    } else {
        CurrentFlame = copy(kind, Current_Launch_FX_Point->position());
    }
    const Vec3 scale = CurrentFlame->object().localScale();
    // The sign is taken off before the direction is put on, so repeated calls don't flip it back:
    // -2 becomes 2 facing right and -2 facing left.
    CurrentFlame->object().setLocalScale({std::abs(scale.x) * (LookingRight ? 1.f : -1.f), scale.y, 1});
}

// Goes by the weapon in hand at the time of the call, so call it before the weapon changes: the
// flags of the new one wouldn't stop the old one's streams.
void Unit::ShutDownMiniGunSound() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon) return;
    LaserLoopIsRunning = false;
    // Asked before the sound object is hidden below, so a second call plays no second ending.
    if (Minigun_Sound_OB && Minigun_Sound_OB->isOn() && weapon->AttackSound_Loop_Cancel) {
        PlaySound(weapon->AttackSound_Loop_Cancel);
        if (weapon->AttackSound_Loop_Cancel_FX)
            if (Ref<FX> steam = PoolerManager::instance->Summon_FX(weapon->AttackSound_Loop_Cancel_FX, Current_Launch_FX_Point->position().xy()))
                steam->object().setParent(&WeaponSpritreRenderer->object());
    }
    hide(Minigun_Sound_OB);
    if (isPlayer) {
        Rewind_Completed = false;
        Rewind_Stack = 0;
        MinigunDamageStack = 0;
    }
    MiniGun_SK_Loop.stop();

    if (weapon->isFlamethrower) emit({Flamethrower_Fire_OnLaunch_PC, Flamethrower_Fire_OnLaunch_PC2}, false);
    if (CurrentFlame) CurrentFlame->Stop();
    if (Laser44_Using) {
        Laser44_Using->EndLaser();
        RecentlyHitPosition = {};
        Laser44_Using = nullptr;
    }
    if (weapon->isCryonator) emit({Cryonator_Fire_OnLaunch_PC, Cryonator_Fire_OnLaunch_PC_SUB}, false);
    if (LaserPS) {
        LaserPS->object().setOn(false);
        hide(Laser);
    }
}

// Ends the noise for whoever dies or leaves the attacking state, without the attack itself having
// to report its end.
Routine Unit::MiniGunSoundCheckLoop() {
    while (MyUnitData->Alive && CurrentState == UnitState::Attacking) co_await seconds(check_seconds);
    ShutDownMiniGunSound();
    if (!isPlayer) co_return;
    Rewind_Completed = false;
    Rewind_Stack = 0;
    NO_MINI_Stack = 0;
}
