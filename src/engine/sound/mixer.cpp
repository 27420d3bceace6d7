#include "engine/sound/mixer.h"

#include "engine/sound/packed_track.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {
namespace {

constexpr float glide = 0.25f;           // of the way to a new volume in each block: some 10 ms
constexpr float slow_glide = 0.05f;      // of a song that ends, and of all together: a quarter of a second, or a door would cut a note off
constexpr float silence = 0.0005f;
constexpr float muffled_share = 0.08f;   // of each new sample that passes: only what is low gets through
constexpr float crowded = 0.0158f;       // 18 decibels below the end, as power: a fight of a few stays below it
constexpr float gets_used = 0.003f;      // of the way to how loud it is now in each block: about a second
constexpr float loudest = 0.89f;         // one decibel below the end: a converter swings higher than the samples it is given
constexpr float recovery = 1.004f;       // of the limiter in each block: 12 decibels a second

float towards(float goal, float from, float share = glide) { return std::abs(goal - from) < silence ? goal : from + (goal - from) * share; }

}  // namespace

void Mixer::add(std::shared_ptr<Voice> voice) {
    const std::lock_guard lock(voicesInUse_);
    voices_.push_back(std::move(voice));
}

void Mixer::forgetEnded() {
    const std::lock_guard lock(voicesInUse_);
    std::erase_if(voices_, [](const auto& voice) { return voice->hasEnded.load(); });
}

void Mixer::mix(std::span<float> stereo) {
    const std::lock_guard lock(voicesInUse_);
    for (std::size_t at = 0; at + 2 * block <= stereo.size(); at += 2 * block) {
        Block sum = {}, unmuted = {};
        for (const auto& voice : voices_)
            if (!voice->hasEnded) play(*voice, voice->evenInSilence ? unmuted : sum);
        shape(sum);
        addUnmuted(unmuted, sum);
        calm(sum);
        limit(sum, stereo.data() + at);
    }
}

void Mixer::play(Voice& voice, Block& into) const {
    const float goal = voice.isPaused || voice.isStopped ? 0 : voice.volume.load();
    const bool isNew = voice.reached_ < 0;
    const float from = !isNew ? voice.reached_ : voice.loops ? 0 : goal;
    const float to = isNew ? goal : towards(goal, from, voice.track && voice.isStopped ? slow_glide : glide);
    voice.reached_ = to;
    if (from == 0 && to == 0 && (voice.isPaused || voice.isStopped)) {
        voice.hasEnded = voice.isStopped.load();
        return;
    }
    if (voice.track) return playTrack(voice, into, from, to);
    const Samples& samples = *voice.samples;
    const std::size_t moments = samples.size() / 2;
    for (int i = 0; i < block; ++i, voice.next_ += voice.speed) {
        if (voice.next_ >= static_cast<double>(moments)) {
            if (!voice.loops || moments == 0) {
                voice.hasEnded = true;
                return;
            }
            voice.next_ -= static_cast<double>(moments);
        }
        const auto now = static_cast<std::size_t>(voice.next_);
        const std::size_t next = now + 1 < moments ? now + 1 : 0;
        const float share = static_cast<float>(voice.next_ - static_cast<double>(now));
        const float volume = (from + (to - from) * static_cast<float>(i) / block) / 32768;
        for (std::size_t side : {0, 1}) {
            const float here = samples[2 * now + side], there = samples[2 * next + side];
            into[2 * static_cast<std::size_t>(i) + side] += (here + (there - here) * share) * volume;
        }
    }
}

void Mixer::playTrack(Voice& voice, Block& into, float from, float to) const {
    std::int16_t stereo[2 * block];
    const int moments = voice.track->read(stereo, block, voice.loops);
    for (int i = 0; i < 2 * moments; ++i) into[i] += stereo[i] * ((from + (to - from) * static_cast<float>(i / 2) / block) / 32768);
    if (moments < block) voice.hasEnded = true;
}

void Mixer::shape(Block& sum) {
    const float from = std::exchange(reachedGain_, towards(gain, reachedGain_, slow_glide));
    const bool muffles = isMuffled;
    for (int i = 0; i < 2 * block; ++i) {
        const float sample = sum[i] * (from + (reachedGain_ - from) * static_cast<float>(i) / (2 * block));
        float& low = low_[i & 1];
        low += (sample - low) * muffled_share;
        sum[i] = muffles ? low : sample;
    }
}

void Mixer::addUnmuted(const Block& unmuted, Block& sum) {
    const float from = std::exchange(reachedUnmutedGain_, towards(unmutedGain, reachedUnmutedGain_, slow_glide));
    for (int i = 0; i < 2 * block; ++i) sum[i] += unmuted[i] * (from + (reachedUnmutedGain_ - from) * static_cast<float>(i) / (2 * block));
}

// Forty people who shoot are no louder than one at any moment that the limiter sees, but on and on. Half of what is too much for a
// second is taken back, slowly enough for each shot to keep its force.
void Mixer::calm(Block& sum) {
    float power = 0;
    for (const float sample : sum) power += sample * sample / block;
    power_ += (power - power_) * gets_used;
    const float from = std::exchange(calmed_, power_ > crowded ? std::pow(crowded / power_, 0.25f) : 1);
    for (int i = 0; i < 2 * block; ++i) sum[i] *= from + (calmed_ - from) * static_cast<float>(i) / (2 * block);
}

// The volume between two blocks is low enough for the louder of them, so that nothing in either is too loud.
void Mixer::limit(const Block& sum, float* to) {
    float peak = 0;
    for (const float sample : sum) peak = std::max(peak, std::abs(sample));
    const float limit = peak > loudest ? loudest / peak : 1;
    const float from = limited_, until = std::min({limitAhead_, limit, from * recovery});
    for (int i = 0; i < 2 * block; ++i) to[i] = ahead_[i] * (from + (until - from) * static_cast<float>(i) / (2 * block));
    limited_ = until;
    limitAhead_ = limit;
    std::copy(std::begin(sum), std::end(sum), ahead_);
}

}  // namespace engine
