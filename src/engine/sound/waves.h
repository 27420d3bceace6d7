// The samples of sounds as the mixer wants them. Short sounds are read when they are first heard, and stay. Tracks, minutes of
// music that are stored compressed, are unpacked on threads of their own and kept while the game may need them.
#pragma once
#include "engine/sound/mixer.h"
#include "engine/sound/sound_assets.h"

namespace engine::waves {

std::shared_ptr<const Samples> of(const SoundAsset& sound, bool waits = false);   // none while a track is being unpacked
void keepTracks(const std::vector<Sound>& wanted);   // unpacks these, and lets go of the others but those that play
void forget();

}  // namespace engine::waves
