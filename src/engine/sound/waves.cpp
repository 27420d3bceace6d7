#include "engine/sound/waves.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"

#include <SDL_mixer.h>
#include <sndfile.hh>

#include <chrono>
#include <cstdint>
#include <future>
#include <memory>
#include <unordered_map>

namespace engine::waves {
namespace {

using Samples = std::vector<std::int16_t>;   // left and right in turn

struct FreeChunk { void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); } };

struct Wave {
    std::future<Samples> coming;
    Samples samples;
    std::unique_ptr<Mix_Chunk, FreeChunk> chunk;   // points into the samples
};

std::unordered_map<const SoundAsset*, Wave> waves;

bool isTrack(const SoundAsset& sound) { return !sound.path.ends_with(".wav"); }

Samples read(const std::string& path) {
    SndfileHandle file(path);
    Samples samples(static_cast<std::size_t>(file.frames() * file.channels()));
    file.readf(samples.data(), file.frames());
    if (file.channels() != 1) return samples;
    Samples twice;
    for (const std::int16_t sample : samples) twice.insert(twice.end(), 2, sample);
    return twice;
}

Wave& begin(const SoundAsset& sound) {
    const auto [at, isNew] = waves.try_emplace(&sound);
    if (isNew) at->second.coming = std::async(isTrack(sound) ? std::launch::async : std::launch::deferred, read, sound.path);
    return at->second;
}

bool isStillComing(const Wave& wave) { return wave.coming.valid() && wave.coming.wait_for(std::chrono::seconds(0)) == std::future_status::timeout; }

bool isPlaying(const Wave& wave) {
    for (int channel = 0; wave.chunk && channel < Mix_AllocateChannels(-1); ++channel)
        if (Mix_Playing(channel) && Mix_GetChunk(channel) == wave.chunk.get()) return true;
    return false;
}

}  // namespace

Mix_Chunk* of(const SoundAsset& sound) {
    Wave& wave = begin(sound);
    if (isStillComing(wave)) return nullptr;
    if (wave.coming.valid()) {
        wave.samples = wave.coming.get();
        if (wave.samples.empty()) logWarning("there is nothing to hear in " + sound.path);
        wave.chunk.reset(Mix_QuickLoad_RAW(reinterpret_cast<Uint8*>(wave.samples.data()), static_cast<Uint32>(wave.samples.size() * sizeof(std::int16_t))));
    }
    return wave.chunk.get();
}

void keepTracks(const std::vector<Sound>& wanted) {
    std::erase_if(waves, [&](const auto& one) {
        const auto& [sound, wave] = one;
        return isTrack(*sound) && !contains(wanted, Sound(sound)) && !isStillComing(wave) && !isPlaying(wave);
    });
    for (const Sound sound : wanted)
        if (sound && isTrack(*sound.asset())) begin(*sound.asset());
}

void forget() { waves.clear(); }

}  // namespace engine::waves
