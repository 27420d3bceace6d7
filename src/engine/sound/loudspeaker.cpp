/*
 * Connects sound sources to voices in one mixer, which is emptied either by the callback of an SDL
 * device or, while recording, by follow at the pace of the game's time. start gives a source a
 * voice and a channel, or lets it wait when its track isn't ready or nothing could be heard;
 * follow tries the waiting ones again, passes volumes on and frees the channels of ended voices. A
 * source's channel_ is its index in `channels`, or -1, and that channel points back to it, so both
 * must change together.
 */
#include "engine/sound/loudspeaker.h"

#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/sound/sound_source.h"
#include "engine/sound/waves.h"

#include <SDL.h>
#include <sndfile.hh>

#include <algorithm>
#include <cmath>
#include <random>
#include <stdexcept>
#include <utility>

namespace engine {
namespace {

constexpr int buffer_samples = 1024;   // whole blocks of the mixer
constexpr float silence_decibels = -80;
constexpr float shortest_tune = 1.5f;  // seconds: what is shorter is a noise, and no two of them are quite the same
constexpr double greatest_whim = 0.04; // of its pitch
constexpr double seconds_between_looks_for_a_device = 2;

struct Channel {
    SoundSource* source = nullptr;
    std::shared_ptr<Voice> voice;
};

bool isOpen = false;
SDL_AudioDeviceID device = 0;          // none while it is recorded, or until the machine has one
double nextLookForADevice = 0;         // real seconds
SndfileHandle recording;
double recordedSeconds = 0;
Mixer mixer;
std::vector<Channel> channels;
std::vector<SoundSource*> waiting;     // for their track to be read, or for a device

void play(void*, Uint8* stream, int bytes) {
    // SDL calls this on a thread of its own and counts in bytes: 1024 stereo samples are 8192
    // bytes, or 2048 floats.
    mixer.mix({reinterpret_cast<float*>(stream), static_cast<std::size_t>(bytes) / sizeof(float)});
}

SDL_AudioDeviceID openDevice() {
    SDL_AudioSpec spec{};
    spec.freq = Mixer::samples_per_second;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = buffer_samples;
    spec.callback = play;
    // With no changes allowed SDL converts for the hardware itself, so play gets the format asked
    // for. A device opens paused, hence the next line.
    const SDL_AudioDeviceID opened = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    if (opened != 0) SDL_PauseAudioDevice(opened, 0);
    return opened;
}

bool isHeard() { return device != 0 || recording; }

// Headphones are pulled out, a screen with loudspeakers goes to sleep, or wakes only after the game has begun. What was open plays
// on to nobody, so that sounds end in their time, until there is another device.
void lookForADevice() {
    // A device that rest has paused isn't stopped, so it sets off no search.
    if ((device != 0 && SDL_GetAudioDeviceStatus(device) != SDL_AUDIO_STOPPED) || Time::real() < nextLookForADevice) return;
    nextLookForADevice = Time::real() + seconds_between_looks_for_a_device;
    if (SDL_GetNumAudioDevices(false) == 0) return;   // opening none fills the terminal with complaints
    // Opened before the old one is closed, so that a failure leaves the old one running.
    const SDL_AudioDeviceID other = openDevice();
    if (other == 0) return;
    if (device != 0) SDL_CloseAudioDevice(device);
    device = other;
}

// Twenty decibels are a factor of ten: -20 gives 0.1 and -40 gives 0.01, but -80 and below give
// exactly 0.
float gainOf(float decibels) { return decibels <= silence_decibels ? 0 : std::pow(10.f, decibels / 20); }

double whim() {
    static std::minstd_rand chance;    // not the game's dice: they fall the same with and without a loudspeaker
    return std::uniform_real_distribution(-greatest_whim, greatest_whim)(chance);
}

void recordUntilNow() {
    float stereo[2 * Mixer::block];
    // Goes by whole blocks, so the recording may run ahead by less than one block; the next call
    // then writes nothing until time has overtaken it.
    for (; recordedSeconds < Time::real(); recordedSeconds += static_cast<double>(Mixer::block) / Mixer::samples_per_second) {
        mixer.mix(stereo);
        recording.writef(stereo, Mixer::block);
    }
}

}  // namespace

void Loudspeaker::open() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        // Set even when no device opens: sources then wait, and follow goes on looking for one.
        isOpen = true;
        nextLookForADevice = 0;
        device = openDevice();
    }
    if (device == 0) logWarning("the game is silent: " + std::string(SDL_GetError()));
}

void Loudspeaker::record(const std::string& file) {
    recording = SndfileHandle(file, SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_PCM_16, 2, Mixer::samples_per_second);
    if (recording.error()) throw std::runtime_error("can't write " + file + ": " + recording.strError());
    recordedSeconds = Time::real();
    isOpen = true;
}

void Loudspeaker::rest(bool on) {
    if (isOpen && device != 0) SDL_PauseAudioDevice(device, on);
}

void Loudspeaker::close() {
    if (!isOpen) return;
    isOpen = false;
    // Closed before the rest is cleared, since no callback reaches the mixer after this.
    if (device != 0) SDL_CloseAudioDevice(std::exchange(device, 0));
    // record never started SDL's audio, so there is nothing to quit after it; this has to be asked
    // before the handle is emptied.
    if (!recording) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    recording = {};
    for (const Channel& channel : channels) {
        if (channel.source) channel.source->channel_ = -1;
        if (channel.voice) channel.voice->hasEnded = true;
    }
    channels.clear();
    waiting.clear();
    mixer.forgetEnded();
    waves::forget();
}

void Loudspeaker::prepare(const std::vector<Sound>& tracks) {
    if (isHeard()) waves::keepTracks(tracks);
}

void Loudspeaker::start(SoundSource& source) {
    if (!isOpen) return;
    if (!isHeard()) return waiting.push_back(&source);
    const auto voice = std::make_shared<Voice>();
    if (!waves::give(*voice, *source.playing_.asset(), static_cast<bool>(recording))) return waiting.push_back(&source);
    voice->loops = source.looped_;
    voice->evenInSilence = source.evenInSilence;
    // A noise of 0.5 s has its speed moved by up to 0.04 either way; one of 1.5 s or more, or a
    // looped one, keeps its own.
    if (!source.looped_ && source.playing_.seconds() < shortest_tune) voice->speed += whim();
    voice->volume = source.loudness();
    voice->isPaused = source.paused_;
    // Reusing an empty channel leaves the indices of the others as they are. With none empty the
    // index is the present size, say 3 after 0 to 2, which push_back then fills; it is taken first
    // because push_back invalidates `free`.
    const auto free = std::ranges::find(channels, nullptr, &Channel::source);
    source.channel_ = static_cast<int>(free - channels.begin());
    if (free == channels.end()) channels.push_back({&source, voice});
    else *free = {&source, voice};
    // Comes last, as the callback may play the voice as soon as the mixer has it.
    mixer.add(voice);
}

void Loudspeaker::stop(SoundSource& source) {
    std::erase(waiting, &source);
    if (source.channel_ < 0) return;
    Channel& channel = channels[static_cast<std::size_t>(std::exchange(source.channel_, -1))];
    // The mixer shares the voice and may still hold it, so it is told by this flag; emptying the
    // channel just lets go of our share.
    channel.voice->isStopped = true;
    channel = {};
}

// A source that still waits needs nothing here, because start reads paused_ itself.
void Loudspeaker::pause(SoundSource& source, bool on) {
    if (source.channel_ >= 0) channels[static_cast<std::size_t>(source.channel_)].voice->isPaused = on;
}

void Loudspeaker::follow() {
    if (!isOpen) return;
    if (const Ref<SoundMixer> master = SoundMixer::current) {
        mixer.gain = gainOf(master->level);
        mixer.unmutedGain = gainOf(master->unmutedLevel);
        mixer.isMuffled = master->muffled;
    }
    // Time runs on for those that wait: a sound of 2 s that has waited for 2 s is dropped, while a
    // looped one stays.
    std::erase_if(waiting, [](const SoundSource* source) { return !source->looped_ && source->playedSeconds() >= source->playing_.seconds(); });
    // The list is emptied first, because start may put the same source back into it during the
    // loop.
    for (SoundSource* source : std::exchange(waiting, {})) start(*source);
    for (Channel& channel : channels) {
        if (!channel.source) continue;
        channel.voice->volume = channel.source->loudness();
        if (!channel.voice->hasEnded) continue;
        channel.source->channel_ = -1;
        channel = {};
    }
    mixer.forgetEnded();
    // Recorded after the steps above, so the new blocks already have this frame's levels and
    // volumes.
    if (recording) recordUntilNow();
    else lookForADevice();
}

int Loudspeaker::playing() {
    return static_cast<int>(std::ranges::count_if(channels, [](const Channel& channel) {
        return channel.source && !channel.voice->hasEnded && !channel.voice->isPaused;
    }));
}

}  // namespace engine
