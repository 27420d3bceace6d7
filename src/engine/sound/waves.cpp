/*
 * Loads sounds and hands them to voices. begin() makes one entry for each asset and sets up its
 * reading, give() collects the result and ties it to a voice, and keepTracks() starts tracks early
 * and drops those no longer wanted. The map has no lock, so these calls belong on one thread; only
 * the reading of tracks runs on others.
 */
#include "engine/sound/waves.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/platform/files.h"
#include "engine/sound/packed_track.h"

#include <sndfile.hh>

#include <chrono>
#include <future>
#include <unordered_map>

namespace engine::waves {
namespace {

struct Content {
    Samples samples;
    std::string packed;   // instead of them, of a track
};
struct Wave {
    std::future<Content> coming;
    std::shared_ptr<const Content> content;
};

std::unordered_map<const SoundAsset*, Wave> waves;

bool isTrack(const SoundAsset& sound) { return !sound.path.ends_with(".wav"); }

Content readTrack(const std::string& path) { return {{}, readWhole(path)}; }

Content readSound(const std::string& path) {
    SndfileHandle file(path);
    Samples samples(static_cast<std::size_t>(file.frames() * file.channels()));
    file.readf(samples.data(), file.frames());
    if (file.channels() != 1) return {std::move(samples), {}};
    Samples twice(2 * samples.size());   // exactly as large as needed: it stays
    for (std::size_t i = 0; i < twice.size(); ++i) twice[i] = samples[i / 2];
    return {std::move(twice), {}};
}

Wave& begin(const SoundAsset& sound) {
    const auto [at, isNew] = waves.try_emplace(&sound);
    // A deferred read runs inside get(), on the thread that calls give(). Until then its status is
    // deferred, not timeout, so a short sound never counts as still coming.
    if (isNew) at->second.coming = isTrack(sound) ? std::async(std::launch::async, readTrack, sound.path) : std::async(std::launch::deferred, readSound, sound.path);
    return at->second;
}

bool isStillComing(const Wave& wave) { return wave.coming.valid() && wave.coming.wait_for(std::chrono::seconds(0)) == std::future_status::timeout; }
// The map holds one reference, and voices hold the others through the pointers made in give().
bool isPlaying(const Wave& wave) { return wave.content.use_count() > 1; }

}  // namespace

bool give(Voice& voice, const SoundAsset& sound, bool waits) {
    Wave& wave = begin(sound);
    if (!waits && isStillComing(wave)) return false;
    // get() leaves the future invalid, so the content is taken once and later calls reuse it.
    if (wave.coming.valid()) wave.content = std::make_shared<const Content>(wave.coming.get());
    const Content& content = *wave.content;
    // Both kinds of pointer share ownership of the whole Content while pointing at one part of it,
    // so it outlives its entry in the map as long as a voice uses it.
    if (isTrack(sound)) voice.track = std::make_shared<PackedTrack>(std::shared_ptr<const std::string>(wave.content, &content.packed));
    else voice.samples = {wave.content, &content.samples};
    if (voice.track ? voice.track->isEmpty() : content.samples.empty()) logWarning("there is nothing to hear in " + sound.path);
    return true;
}

void keepTracks(const std::vector<Sound>& wanted) {
    std::erase_if(waves, [&](const auto& one) {
        const auto& [sound, wave] = one;
        // Erasing a track that is still being read would block here until its thread is done,
        // since a future from std::async waits in its destructor.
        return isTrack(*sound) && !contains(wanted, Sound(sound)) && !isStillComing(wave) && !isPlaying(wave);
    });
    for (const Sound sound : wanted)
        if (sound && isTrack(*sound.asset())) begin(*sound.asset());
}

void forget() { waves.clear(); }

}  // namespace engine::waves
