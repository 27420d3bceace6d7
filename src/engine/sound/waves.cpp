#include "engine/sound/waves.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"

#include <sndfile.hh>

#include <chrono>
#include <future>
#include <unordered_map>

namespace engine::waves {
namespace {

struct Wave {
    std::future<Samples> coming;
    std::shared_ptr<const Samples> samples;
};

std::unordered_map<const SoundAsset*, Wave> waves;

bool isTrack(const SoundAsset& sound) { return !sound.path.ends_with(".wav"); }

Samples read(const std::string& path) {
    SndfileHandle file(path);
    Samples samples(static_cast<std::size_t>(file.frames() * file.channels()));
    file.readf(samples.data(), file.frames());
    if (file.channels() != 1) return samples;
    Samples twice(2 * samples.size());   // exactly as large as needed: it stays
    for (std::size_t i = 0; i < twice.size(); ++i) twice[i] = samples[i / 2];
    return twice;
}

Wave& begin(const SoundAsset& sound) {
    const auto [at, isNew] = waves.try_emplace(&sound);
    if (isNew) at->second.coming = std::async(isTrack(sound) ? std::launch::async : std::launch::deferred, read, sound.path);
    return at->second;
}

bool isStillComing(const Wave& wave) { return wave.coming.valid() && wave.coming.wait_for(std::chrono::seconds(0)) == std::future_status::timeout; }
bool isPlaying(const Wave& wave) { return wave.samples.use_count() > 1; }

}  // namespace

std::shared_ptr<const Samples> of(const SoundAsset& sound, bool waits) {
    Wave& wave = begin(sound);
    if (!waits && isStillComing(wave)) return nullptr;
    if (wave.coming.valid()) {
        wave.samples = std::make_shared<const Samples>(wave.coming.get());
        if (wave.samples->empty()) logWarning("there is nothing to hear in " + sound.path);
    }
    return wave.samples;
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
