// What the mixer plays. Short sounds are read when they are first heard, and stay. Tracks are read on threads of their own and kept
// while the game may need them.
#pragma once
#include "engine/sound/mixer.h"
#include "engine/sound/sound_assets.h"

namespace engine::waves {

bool give(Voice& voice, const SoundAsset& sound, bool waits);   // not yet, while a track is being read
void keepTracks(const std::vector<Sound>& wanted);   // reads these, and lets go of the others but those that play
void forget();

}  // namespace engine::waves
