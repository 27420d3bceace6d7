/*
 * Notes are played one after another on a single synthesizer, made at the first call and kept
 * until the program ends. Each selects its instrument on channel 0, holds its key, lets it go and
 * gathers mono samples until the sound has died away. Since every note uses that channel, none may
 * leave anything sounding behind it.
 */
#include "sampler.h"

#include <fluidsynth.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <stdexcept>

namespace {

constexpr const char* sound_font = "/usr/share/sounds/sf3/FluidR3Mono_GM.sf3";
constexpr int velocity = 88;
constexpr double gain = 5;
constexpr int block = 64;                            // samples that FluidSynth makes at once: whole ones leave nothing for the next note
constexpr float silence = 0.0002f;
constexpr int longest_ringing = 5 * samples_per_second;
constexpr int drum_bank = 128;

// The delete function is part of the type, so an owner needs nothing but the pointer.
template <class T, void (*end)(T*)> struct Ends { void operator()(T* thing) const { end(thing); } };
template <class T, void (*end)(T*)> using Owned = std::unique_ptr<T, Ends<T, end>>;

class Player {
public:
    Player() : settings_(new_fluid_settings()) {
        fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
        fluid_settings_setnum(settings_.get(), "synth.gain", gain);
        fluid_settings_setnum(settings_.get(), "synth.sample-rate", samples_per_second);
        for (const char* off : {"synth.reverb.active", "synth.chorus.active", "synth.lock-memory"}) fluid_settings_setint(settings_.get(), off, 0);
        fluid_settings_setint(settings_.get(), "synth.dynamic-sample-loading", 1);   // few of its instruments are ever played
        synth_.reset(new_fluid_synth(settings_.get()));
        font_ = fluid_synth_sfload(synth_.get(), sound_font, 1);
        if (font_ == FLUID_FAILED) throw std::runtime_error(std::string("there is no sound font ") + sound_font);
    }

    // Time is rounded up to whole blocks: a key held for 100 samples sounds for 128.
    Wave play(int instrument, int key, double seconds) {
        const bool isDrum = instrument == drumkit;
        if (fluid_synth_program_select(synth_.get(), 0, font_, isDrum ? drum_bank : 0, isDrum ? 0 : instrument) == FLUID_FAILED)
            throw std::runtime_error("the sound font has no instrument " + std::to_string(instrument));
        Wave wave;
        fluid_synth_noteon(synth_.get(), 0, key, velocity);
        while (static_cast<double>(wave.size()) < seconds * samples_per_second) goOn(wave);
        fluid_synth_noteoff(synth_.get(), 0, key);
        const std::size_t end = wave.size() + longest_ringing;
        // At least one block follows the release. A sound that never gets quiet enough ends after
        // the longest ringing, give or take a block.
        while (goOn(wave) > silence && wave.size() < end) {}
        // What the limit cut short would otherwise sound into the next note.
        fluid_synth_all_sounds_off(synth_.get(), 0);
        return wave;
    }

private:
    // Returns the loudest of the new samples.
    float goOn(Wave& wave) {
        float left[block], right[block], loudest = 0;
        fluid_synth_write_float(synth_.get(), block, left, 0, 1, right, 0, 1);
        for (int i = 0; i < block; ++i) {
            wave.push_back((left[i] + right[i]) / 2);
            loudest = std::max(loudest, std::abs(wave.back()));
        }
        return loudest;
    }

    // Must stay before the synthesizer, which uses the settings and so has to be destroyed first.
    Owned<fluid_settings_t, delete_fluid_settings> settings_;
    Owned<fluid_synth_t, delete_fluid_synth> synth_;
    int font_ = FLUID_FAILED;
};

}  // namespace

Wave playSampled(int instrument, int key, double seconds) {
    // If the constructor throws, the next call tries again.
    static Player player;
    return player.play(instrument, key, seconds);
}
