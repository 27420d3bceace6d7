#include "engine/sound/loudspeaker.h"

#include "engine/core/log.h"
#include "engine/sound/sound_source.h"
#include "engine/sound/waves.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <atomic>
#include <cmath>
#include <utility>
#include <vector>

namespace engine {
namespace {

constexpr int samples_per_second = 44100, channel_count = 128, buffer_samples = 1024;
constexpr float silence_decibels = -80;
constexpr float muffled_share = 0.08f;   // of each new sample that passes: only what is low gets through

bool isOpen = false;
std::vector<SoundSource*> onChannel(channel_count), waiting;   // for their track to be unpacked
std::atomic<float> masterGain = 1;
std::atomic<bool> muffled = false;

// Runs on the sound device's own thread: all it sees of the game are these two numbers.
void shapeMix(void*, Uint8* stream, int bytes) {
    static float low[2] = {};
    auto* samples = reinterpret_cast<Sint16*>(stream);
    const float gain = masterGain;
    const bool isMuffled = muffled;
    for (int i = 0; i < bytes / 2; ++i) {
        const float sample = static_cast<float>(samples[i]) * gain;
        low[i & 1] += (sample - low[i & 1]) * muffled_share;
        samples[i] = static_cast<Sint16>(std::clamp(isMuffled ? low[i & 1] : sample, -32768.f, 32767.f));
    }
}

int freeChannel() {
    for (int i = 0; i < channel_count; ++i)
        if (!Mix_Playing(i)) return i;
    return -1;
}

int volumeOf(const SoundSource& source) { return static_cast<int>(std::lround(source.loudness() * MIX_MAX_VOLUME)); }

}  // namespace

void Loudspeaker::open() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudioDevice(samples_per_second, AUDIO_S16SYS, 2, buffer_samples, nullptr, 0) != 0)
        return logWarning("the game is silent: " + std::string(SDL_GetError()));
    Mix_AllocateChannels(channel_count);
    Mix_SetPostMix(shapeMix, nullptr);
    isOpen = true;
}

void Loudspeaker::close() {
    if (!isOpen) return;
    isOpen = false;
    Mix_HaltChannel(-1);
    waves::forget();
    Mix_CloseAudio();
}

void Loudspeaker::prepare(const std::vector<Sound>& tracks) {
    if (isOpen) waves::keepTracks(tracks);
}

void Loudspeaker::start(SoundSource& source) {
    if (!isOpen) return;
    Mix_Chunk* wave = waves::of(*source.playing_.asset());
    if (!wave) return waiting.push_back(&source);
    const int channel = freeChannel();
    if (channel < 0) return;
    Mix_Volume(channel, volumeOf(source));   // before it starts, or its first moment has the volume of whoever was here
    if (Mix_PlayChannel(channel, wave, source.looped_ ? -1 : 0) < 0) return;
    if (SoundSource* before = onChannel[static_cast<std::size_t>(channel)]) before->channel_ = -1;   // it had ended
    onChannel[static_cast<std::size_t>(channel)] = &source;
    source.channel_ = channel;
    if (source.paused_) pause(source, true);
}

void Loudspeaker::stop(SoundSource& source) {
    std::erase(waiting, &source);
    if (source.channel_ < 0) return;
    onChannel[static_cast<std::size_t>(source.channel_)] = nullptr;
    if (isOpen) Mix_HaltChannel(source.channel_);
    source.channel_ = -1;
}

void Loudspeaker::pause(SoundSource& source, bool on) {
    if (!isOpen || source.channel_ < 0) return;
    if (on) Mix_Pause(source.channel_);
    else Mix_Resume(source.channel_);
}

void Loudspeaker::follow() {
    if (!isOpen) return;
    if (const Ref<SoundMixer> mixer = SoundMixer::current) {
        masterGain = mixer->level <= silence_decibels ? 0 : std::pow(10.f, mixer->level / 20);
        muffled = mixer->muffled;
    }
    for (SoundSource* source : std::exchange(waiting, {})) start(*source);
    for (std::size_t i = 0; i < onChannel.size(); ++i)
        if (onChannel[i]) Mix_Volume(static_cast<int>(i), volumeOf(*onChannel[i]));
}

}  // namespace engine
