/*
 * Runs a chain of sox effects within the process, from one Wave to another. readInput stands at
 * the head of the chain and feeds it samples or silence; writeOutput stands at its end and mixes
 * the channels into one. The two share their state with runSox through the variables below, which
 * it sets anew before each run, so runs can't overlap.
 */
#include "effects.h"

#include <sox.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace {

// Sox counts in signed 32-bit integers, so 0.5 in a Wave is 1073741824 there.
constexpr double full_scale = 2147483648.0;

// What the first and the last effect of a chain read and write.
const Wave* input = nullptr;
std::size_t position = 0;
Wave output;
Ear listener = Ear::Both;

// Silence has no end of its own: with no input, an effect in the chain has to say when it is done.
int readInput(sox_effect_t*, sox_sample_t* to, std::size_t* count) {
    if (!input) {
        std::fill_n(to, *count, 0);
        return SOX_SUCCESS;
    }
    *count = std::min(*count, input->size() - position);
    // The upper limit is one less because 2147483648 doesn't fit a signed 32-bit sample: 1.0
    // becomes 2147483647.
    for (std::size_t i = 0; i < *count; ++i)
        to[i] = static_cast<sox_sample_t>(std::clamp(static_cast<double>((*input)[position++]) * full_scale, -full_scale, full_scale - 1));
    return *count > 0 ? SOX_SUCCESS : SOX_EOF;
}

int writeOutput(sox_effect_t* effect, const sox_sample_t* from, sox_sample_t*, std::size_t* count, std::size_t* passedOn) {
    const std::size_t channels = effect->in_signal.channels;
    // Of two channels, Left takes 0 to 0, Right 1 to 1 and Both 0 to 1. With a single channel all
    // three come to 0.
    const std::size_t first = listener == Ear::Right ? channels - 1 : 0, last = listener == Ear::Left ? 0 : channels - 1;
    for (std::size_t i = 0; i + channels <= *count; i += channels) {
        double sum = 0;
        for (std::size_t channel = first; channel <= last; ++channel) sum += from[i + channel];
        output.push_back(static_cast<float>(sum / full_scale / static_cast<double>(last - first + 1)));
    }
    *passedOn = 0;
    return SOX_SUCCESS;
}

}  // namespace

Wave runSox(const std::vector<std::string>& words, const Wave* on, int seed, Ear ear) {
    static const bool isReady = sox_init() == SOX_SUCCESS;
    if (!isReady) throw std::runtime_error("sox doesn't start");
    // Sox keeps its random state globally, so it has to be set again for each run to repeat the
    // same noise.
    sox_get_globals()->ranqd1 = seed;
    sox_get_globals()->verbosity = 1;
    input = on;
    position = 0;
    output.clear();
    listener = ear;

    sox_encodinginfo_t encoding{};
    const std::unique_ptr<sox_effects_chain_t, void (*)(sox_effects_chain_t*)> chain(sox_create_effects_chain(&encoding, &encoding), sox_delete_effects_chain);
    sox_signalinfo_t signal{samples_per_second, 1, 32, on ? on->size() : 0, nullptr};
    // sox_add_effect changes signal to what the added effect puts out, which the next one then
    // takes in. The copy keeps the wish the same for all.
    const sox_signalinfo_t wanted = signal;
    const auto add = [&](const sox_effect_handler_t* handler, std::vector<char*> arguments) {
        // The chain takes a copy of the effect, so this one is freed here in any case.
        const std::unique_ptr<sox_effect_t, void (*)(void*)> effect(sox_create_effect(handler), std::free);
        if (sox_effect_options(effect.get(), static_cast<int>(arguments.size()), arguments.data()) != SOX_SUCCESS ||
            sox_add_effect(chain.get(), effect.get(), &signal, &wanted) != SOX_SUCCESS)
            throw std::runtime_error(std::string("sox refuses what is written behind \"") + handler->name + '"');
    };

    // With SOX_EFF_MCHAN one instance gets all channels interleaved. Without it sox would run one
    // for each channel, and writeOutput could not mix them.
    static const sox_effect_handler_t first{"input", nullptr, SOX_EFF_MCHAN, nullptr, nullptr, nullptr, readInput, nullptr, nullptr, 0};
    static const sox_effect_handler_t last{"output", nullptr, SOX_EFF_MCHAN, nullptr, nullptr, writeOutput, nullptr, nullptr, nullptr, 0};
    add(&first, {});
    // A word that names an effect begins the next one: "synth 1 sine 440 reverb 50" gives synth
    // three arguments and reverb one. An argument therefore can't be spelled like an effect.
    for (std::size_t at = 0; at < words.size();) {
        const sox_effect_handler_t* handler = sox_find_effect(words[at].c_str());
        if (!handler) throw std::runtime_error("sox has no effect \"" + words[at] + '"');
        std::vector<char*> arguments;
        while (++at < words.size() && !sox_find_effect(words[at].c_str())) arguments.push_back(const_cast<char*>(words[at].c_str()));
        add(handler, arguments);
    }
    add(&last, {});
    sox_flow_effects(chain.get(), nullptr, nullptr);
    return std::move(output);
}
