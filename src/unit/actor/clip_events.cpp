// What the moments of an animation call: steps, voices, variants, and poses that a script holds.
// Pushes and turns stand in motion.cpp, the end of an action in state.cpp.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float earshot = 0.55f;   // of light steps
constexpr float own_step_volume = 0.5f, other_step_volume = 0.25f, big_step_volume = 1;
constexpr float new_variant_chance = 50;   // percent

// Whoever has done the same for a few rounds may think of something new.
bool isTired(int& rounds, int needed) {
    if (++rounds <= needed || !succeeds(new_variant_chance)) return false;
    rounds = 0;
    return true;
}

}  // namespace

void Unit::PlaySound(Sound sound, float volume) const {
    if (sound && SoundManager::instance) SoundManager::instance->PlayThis(sound, position().xy(), volume);
}

void Unit::PlayOneOf(const std::vector<Sound>& sounds, float volume) const { PlaySound(Random::pick(sounds), volume); }

// Killed while it was born, a unit falls as soon as it is whole.
void Unit::AE_BirthDone() {
    BirthAnimationDone = true;
    if (!MyUnitData->Alive) ChangeState(UnitState::Death, true);
}

void Unit::AE_MoveToTargetPosition() {
    if (isAlive(Current_Target)) object().setPosition(Current_Target->position());
}

void Unit::AE_DanceDone() {
    if (isTired(DanceStack, NeededDanceStack)) RandomizeDanceInt();
}

void Unit::AE_CheerDone() {
    if (isTired(CheerStack, NeededCheerStack)) RandomizeCheerInt();
}

void Unit::AE_SetRandom_IdleVarInt() {
    if (MyAnimator) MyAnimator->setInteger("IdleVarInt", Random::below(0, Random_Idle_Animation_Count));
}

void Unit::AE_SetRandom_RunVarInt() {
    if (MyAnimator) MyAnimator->setInteger("RunVarInt", Random::below(0, Random_Run_Animation_Count));
}

// --- heard

void Unit::AE_FootSound() {
    if (NoFootSound) return;
    if (isPlayer) return PlayOneOf(FootSounds, own_step_volume);
    const Ref<Unit> player = thePlayer();
    if (player && distance(*player, *this) < earshot) PlayOneOf(FootSounds, other_step_volume);
}

void Unit::AE_FootSound2() {
    if (NoFootSound) return;
    PlayOneOf(FootSounds2, isPlayer ? own_step_volume : isBigBoy ? big_step_volume : other_step_volume);
    if (!isPlayer && isBigBoy && CameraManager::instance) CameraManager::instance->CamShake_Punch_x2();
}

void Unit::AE_AttackNoise() { PlayOneOf(AttackNoises); }
void Unit::AE_StaggerNoise() { PlayOneOf(StaggerNoises); }
void Unit::AE_PlayTumbleSound() { PlaySound(TumbleSound); }
void Unit::AE_PlayWolfHawlSound() { PlaySound(HawlSound); }
void Unit::AE_Zovade_Weeeeing() { PlaySound(SoundManager::instance->Weeeeing); }
void Unit::AE_Zovade_FootBoom() { PlaySound(SoundManager::instance->FootBoom); }

// Places with a ground of their own change the steps of whoever enters.
void Unit::SetFootSound(const std::vector<Sound>& Audios) { FootSounds = Audios; }

void Unit::GetEnviromentalFootSound() {
    if (SceneLoader::instance) FootSounds = SceneLoader::instance->Enviroment_Foot_Sounds;
}

// --- seen

void Unit::AE_TumbleFX() {
    showAt(position().xy(), TumbleFX);
}

void Unit::AE_Enable_BruteChargeFX() { Brute_Charge_FX->emitting = true; }
void Unit::AE_Disable_BruteChargetFX() { Brute_Charge_FX->emitting = false; }

// --- a pose that a script holds

void Unit::DoCustomAnimation(int AnimInt) {
    DoingCustomAnim = true;
    MyRB->simulated = false;
    MyAnimator->setInteger("AnimInt", AnimInt);
}

void Unit::StopCustomAnimation() {
    DoingCustomAnim = false;
    MyRB->simulated = true;
    AE_ForceIdle();
}
