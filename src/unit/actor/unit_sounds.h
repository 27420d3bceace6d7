// Steps, voices and the noise of the weapon in hand.
#pragma once
#include "engine/engine.h"

struct UnitSounds {
    // one is picked at random each time
    std::vector<Sound> AttackNoises, StaggerNoises, DeathNoises, OnRunNoises;
    bool OnRunNoise_IsInCooldown = false;
    std::vector<Sound> FootSounds;   // areas of the scene replace them
    std::vector<Sound> FootSounds2;
    bool NoFootSound = false;
    Sound TumbleSound, HawlSound, InCombatEnterSound;

    // of the equipped weapon
    Sound CurrentReloadSound;
    std::vector<Sound> CurrentAttackSounds;
    Ref<SoundSource> Loop_AttackSound_Player;   // the endless fire of miniguns

    // kept, and used by nothing
    Sound Brute_Foot_Sound;
    std::vector<Ref<SoundSource>> SoundUnitsToAllign;
};
