/*
 * Keeps the state of a sound by the clock: what plays, when it started and whether it is paused.
 * Whether it still plays is worked out from real time when somebody asks, and Loudspeaker is told
 * of the changes. A start goes through stop() first, so a source plays one sound at a time.
 */
#include "engine/sound/sound_source.h"

#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/sound/loudspeaker.h"

#include <algorithm>
#include <cmath>

namespace engine {

// The copy takes the settings and the volume, but neither what plays nor the channel: nothing
// plays on it yet.
SoundSource::SoundSource(const SoundSource& original)
    : Component(original), clip(original.clip), loop(original.loop), playsOnActivation(original.playsOnActivation),
      startVolume(original.startVolume), evenInSilence(original.evenInSilence), earshot(original.earshot), volume_(original.volume_) {}

SoundSource::~SoundSource() { Loudspeaker::stop(*this); }

void SoundSource::onActivate() {
    if (playsOnActivation) play();
}

void SoundSource::onDeactivate() { stop(); }

void SoundSource::play() { start(clip, loop); }
void SoundSource::playOnce(Sound sound) { start(sound, false); }

void SoundSource::start(Sound sound, bool looped) {
    stop();
    // The old sound has been stopped by now, even if the new one is refused.
    if (!sound || !isWorking()) return;
    playing_ = sound;
    looped_ = looped;
    startedAt_ = Time::real();
    Loudspeaker::start(*this);
}

void SoundSource::stop() {
    Loudspeaker::stop(*this);
    playing_ = {};
    paused_ = false;
}

void SoundSource::pause() {
    if (paused_ || !isPlaying()) return;
    paused_ = true;
    pausedAt_ = Time::real();
    Loudspeaker::pause(*this, true);
}

void SoundSource::resume() {
    if (!paused_) return;
    paused_ = false;
    // Moves the start by the length of the pause: started at 10, paused at 12 and resumed at 17,
    // it counts from 15, so at 18 it has played 3 seconds.
    startedAt_ += Time::real() - pausedAt_;
    Loudspeaker::pause(*this, false);
}

float SoundSource::playedSeconds() const {
    return playing_ ? static_cast<float>((paused_ ? pausedAt_ : Time::real()) - startedAt_) : 0;
}

bool SoundSource::isPlaying() const { return playing_ && !paused_ && (looped_ || playedSeconds() < playing_.seconds()); }

void SoundSource::setVolume(float volume) { volume_ = std::clamp(volume, 0.f, 1.f); }

float SoundSource::loudness() const {
    const Ref<Camera> camera = earshot > 0 ? Camera::main() : nullptr;
    if (!camera) return volume();
    if (Time::scale() == 0) return 0;   // a rocket that hangs in the air, or whoever holds a burning flamethrower
    // Only the horizontal distance counts: with an earshot of 20, a source 5 units off keeps three
    // quarters of its volume, and from 20 on nothing.
    return volume() * std::max(0.f, 1 - std::abs(position().x - camera->position().x) / earshot);
}

}  // namespace engine
