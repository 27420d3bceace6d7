// Mixer: adds up all that plays to what is heard. Volumes glide, since a wave that is cut off clicks, a limiter holds down what
// together would be louder than a loudspeaker can be, and what stays loud is made a little quieter: ears tire.
#pragma once
#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <vector>

namespace engine {

class PackedTrack;
using Samples = std::vector<std::int16_t>;   // left and right in turn

// One sound that plays. The game says what it should be like, the mixer, on the sound device's own thread, follows.
struct Voice {
    std::shared_ptr<const Samples> samples;
    std::shared_ptr<PackedTrack> track;   // instead of them, for music; it has no other speed than its own
    bool loops = false;
    bool evenInSilence = false;   // heard while all others are muted
    double speed = 1;      // a little more is a little higher
    std::atomic<float> volume = 1;
    std::atomic<bool> isPaused = false, isStopped = false, hasEnded = false;

private:
    friend class Mixer;
    double next_ = 0;
    float reached_ = -1;   // of its volume; a new voice is there at once, or its attack would be lost. A loop takes a block: it begins amid its wave
};

class Mixer {
public:
    static constexpr int samples_per_second = 44100, block = 128;   // it works on so many moments at once

    std::atomic<float> gain = 1, unmutedGain = 1;   // of all, and of what is heard even in silence
    std::atomic<bool> isMuffled = false;   // as through a wall

    void add(std::shared_ptr<Voice> voice);
    void forgetEnded();                    // on the game's thread, which has the time to free memory
    void mix(std::span<float> stereo);     // whole blocks

private:
    using Block = float[2 * block];
    void play(Voice& voice, Block& into) const;
    void playTrack(Voice& voice, Block& into, float from, float to) const;
    void shape(Block& sum);
    void addUnmuted(const Block& unmuted, Block& sum);
    void calm(Block& sum);
    void limit(const Block& sum, float* to);

    std::mutex voicesInUse_;
    std::vector<std::shared_ptr<Voice>> voices_;
    float reachedGain_ = 1, reachedUnmutedGain_ = 1, low_[2] = {};
    float power_ = 0, calmed_ = 1;         // over the last second, and what is left of it
    Block ahead_ = {};                     // heard one block late, so that the limiter sees what comes
    float limitAhead_ = 1, limited_ = 1;
};

}  // namespace engine
