#include "render.h"

#include "sampler.h"

#include <sndfile.hh>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>
#include <numeric>
#include <random>
#include <sstream>
#include <stdexcept>

namespace {

constexpr double usual_loudness = -22, highest_peak = -1;      // decibels
constexpr double loudness_window = 0.2;                        // seconds for which the ear adds up what it hears
constexpr double pause = 0.1;                                  // of the average: what is quieter isn't part of it
constexpr double moves_by = 0.2;                                // of a round, sooner or later than it is written
constexpr double stays_away = 0.25, softest = 0.5;             // of all rounds, and of its volume
constexpr double softest_edge = 0.0006;                        // seconds from silence to the first blow
constexpr double silence = 0.0006;                             // what is quieter is cut off at both ends
constexpr double seconds_to_ring_out = 1.5;                    // for the echoes of what isn't a loop
constexpr double variant_pitch = 0.05;                         // of one variant to the next
constexpr double clumsiness = 0.009;                           // seconds by which a player misses the beat
constexpr double seconds_between_strings = 0.018;              // of a chord
constexpr double soft = 0.7, accent = 1.35;
constexpr double longest_wave = 5;                             // seconds: what takes longer is compressed
constexpr double quality = 0.4;                                // of compressed sounds, 0 to 1: about 130 kbit a second

double factorOf(double decibels) { return std::pow(10, decibels / 20); }
std::size_t samplesIn(double time) { return static_cast<std::size_t>(std::lround(time * samples_per_second)); }

void add(Wave& to, const Wave& wave, double start, double volume) {
    const std::size_t first = samplesIn(start);
    if (to.size() < first + wave.size()) to.resize(first + wave.size());
    for (std::size_t i = 0; i < wave.size(); ++i) to[first + i] += static_cast<float>(wave[i] * volume);
}

// What rings on behind the end of a loop sounds over its beginning.
void wrap(Wave& wave, std::size_t length) {
    for (std::size_t i = length; i < wave.size(); ++i) wave[i % length] += wave[i];
    wave.resize(length);
}

// What happens in a place doesn't happen by the clock: when it comes in this round, and how near. Both ears hear the same.
struct Turn { double start, volume; };
Turn turnOf(const Recipe& recipe, const Layer& layer, int round) {
    const double begins = round * recipe.loopSeconds + layer.start;
    if (!layer.about) return {begins, 1};
    const auto number = static_cast<std::size_t>(std::lround(*layer.about * 1000) + 100003 * round);
    std::minstd_rand dice(static_cast<unsigned>(std::hash<std::string>{}(recipe.name) + number));
    dice.discard(3);   // the first ones are alike for neighbours
    const auto share = [&] { return static_cast<double>(dice()) / std::minstd_rand::max(); };
    if (share() < stays_away) return {begins, 0};
    const double whole = recipe.rounds * recipe.loopSeconds, moved = moves_by * recipe.loopSeconds * (2 * share() - 1);
    return {std::fmod(begins + *layer.about + moved + whole, whole), softest + (1 - softest) * share()};
}

// A2, Cis3, Bb1: German sharps, since # starts a comment. "x" is a stroke without a pitch.
double pitchOf(const std::string& note) {
    static const std::map<char, int> halfSteps{{'C', 0}, {'D', 2}, {'E', 4}, {'F', 5}, {'G', 7}, {'A', 9}, {'B', 11}};
    if (note == "x") return 0;
    const auto found = halfSteps.find(note[0]);
    const bool sharp = note.find("is") == 1, flat = note.find('b') == 1;
    const std::size_t octave = sharp ? 3 : flat ? 2 : 1;
    if (found == halfSteps.end() || note.size() != octave + 1 || !std::isdigit(note[octave])) throw std::runtime_error("\"" + note + "\" is no note");
    return 440 * std::pow(2, (found->second + sharp - flat - 9 + 12 * (note[octave] - '4')) / 12.0);
}

double forceOf(const std::string& step) { return step.back() == '!' ? accent : step.back() == ',' ? soft : 1; }

// A rest has none, a chord several.
Words notesOf(std::string step) {
    if (step == "." || step == "-") return {};
    if (forceOf(step) != 1) step.pop_back();
    Words notes;
    std::istringstream in(step);
    for (std::string note; std::getline(in, note, '+');) notes.push_back(note);
    return notes;
}

std::size_t stepsUntilNext(const Part& part, std::size_t step) {
    const auto from = part.steps.begin() + static_cast<std::ptrdiff_t>(step);
    return static_cast<std::size_t>(std::find_if(from + 1, part.steps.end(), [](const std::string& next) { return next != "."; }) - from);
}

int keyOf(double pitch) { return pitch > 0 ? static_cast<int>(std::lround(69 + 12 * std::log2(pitch / 440))) : 60; }

// Deep sounds count less, as for the ear. Of a noise its loudest moment counts, of what goes on the average, without its pauses.
double loudnessOf(const Stereo& sound, bool goesOn) {
    const double through = std::exp(-2 * std::numbers::pi * 250 / samples_per_second);
    constexpr int parts = 4;   // of the window, which begins with each of them
    const std::size_t part = samplesIn(loudness_window / parts);
    std::vector<double> moments(sound.left.size() / part + parts, 1e-12);
    for (const Wave* wave : {&sound.left, &sound.right}) {
        double low = 0;
        for (std::size_t i = 0; i < wave->size(); ++i) {
            low = (*wave)[i] + (low - (*wave)[i]) * through;
            const double heard = (*wave)[i] - 0.75 * low;
            moments[i / part] += heard * heard / static_cast<double>(part * parts) / (sound.right.empty() ? 1 : 2);
        }
    }
    for (auto moment = moments.begin(); moments.end() - moment >= parts; ++moment) *moment = std::accumulate(moment, moment + parts, 0.0);
    const auto averageAbove = [&](double least) {
        double sum = 0, count = 0;
        for (const double moment : moments)
            if (moment > least) sum += moment, ++count;
        return sum / count;
    };
    return 10 * std::log10(goesOn ? averageAbove(averageAbove(0) * pause) : *std::ranges::max_element(moments));
}

// Whoever plays sits at his own side, and together they may lean to one: in a song or a hum that goes on, one ear would tire.
void balance(Stereo& sound) {
    const auto powerOf = [](const Wave& wave) { return std::inner_product(wave.begin(), wave.end(), wave.begin(), 0.0); };
    const double lean = std::pow(powerOf(sound.left) / powerOf(sound.right), 0.25);
    for (float& sample : sound.left) sample = static_cast<float>(sample / lean);
    for (float& sample : sound.right) sample = static_cast<float>(sample * lean);
}

// Peaks above the limit are bent down, not cut off.
float bent(double sample) {
    const double limit = factorOf(highest_peak), knee = limit * 0.7, size = std::abs(sample);
    if (size <= knee) return static_cast<float>(sample);
    return static_cast<float>(std::copysign(knee + (limit - knee) * std::tanh((size - knee) / (limit - knee)), sample));
}

// What is deeper than any loudspeaker plays only takes the room of what is heard, and clicks wherever it is cut. A loop has
// gone round once before.
void clean(Wave& wave, bool isLoop) {
    constexpr double follow = 0.0045;   // of each sample: takes away what is below 32 Hz, twice
    double first = 0, second = 0;
    for (int round = isLoop ? 0 : 1; round < 2; ++round)
        for (float& sample : wave) {
            first += (sample - first) * follow;
            const double higher = sample - first;
            second += (higher - second) * follow;
            if (round == 1) sample = static_cast<float>(higher - second);
        }
}

// Like a tape that runs faster: shorter and higher.
Wave faster(const Wave& wave, double speed) {
    Wave result(static_cast<std::size_t>(static_cast<double>(wave.size()) / speed));
    for (std::size_t i = 0; i + 1 < result.size(); ++i) {
        const double at = static_cast<double>(i) * speed;
        const auto sample = static_cast<std::size_t>(at);
        const auto share = static_cast<float>(at - static_cast<double>(sample));
        if (sample + 1 < wave.size()) result[i] = wave[sample] * (1 - share) + wave[sample + 1] * share;
    }
    return result;
}

void trim(Stereo& sound) {
    const auto isHeard = [&](std::size_t i) { return std::abs(sound.left[i]) > silence || (!sound.right.empty() && std::abs(sound.right[i]) > silence); };
    std::size_t from = 0, to = sound.left.size();
    while (from < to && !isHeard(from)) ++from;
    while (to > from && !isHeard(to - 1)) --to;
    for (Wave* wave : {&sound.left, &sound.right}) {
        if (wave->empty()) continue;
        wave->resize(to);
        wave->erase(wave->begin(), wave->begin() + static_cast<std::ptrdiff_t>(from));
        // Noise begins anywhere, and a sudden first sample is a click of its own.
        const std::size_t edge = std::min(samplesIn(softest_edge), wave->size() / 2);
        for (std::size_t i = 0; i < edge; ++i) {
            const float share = static_cast<float>(i) / static_cast<float>(edge);
            (*wave)[i] *= share;
            (*wave)[wave->size() - 1 - i] *= share;
        }
    }
}

}  // namespace

Studio::Studio(const std::vector<Recipe>& recipes) {
    for (const Recipe& recipe : recipes)
        if (recipe.isInstrument) instruments_[recipe.name] = &recipe;
}

Stereo Studio::record(const Recipe& recipe, int variant) {
    Stereo mix;
    take_ = static_cast<std::uint32_t>(std::hash<std::string>{}(recipe.name) + static_cast<std::size_t>(variant));
    std::vector<std::pair<Wave*, Ear>> sides{{&mix.left, recipe.isWide ? Ear::Left : Ear::Both}};
    if (recipe.isWide || !recipe.parts.empty()) sides.push_back({&mix.right, recipe.isWide ? Ear::Right : Ear::Both});

    const double speed = 1 + variant_pitch * (variant - (recipe.variants - 1) / 2.0);
    for (auto [wave, ear] : sides) {
        *wave = play(recipe, {}, ear);
        if (speed != 1) *wave = faster(*wave, speed);
    }
    mixParts(recipe, mix);

    const std::size_t ownLength = std::max(mix.left.size(), mix.right.size());
    const std::size_t length = recipe.loopSeconds > 0 ? samplesIn(recipe.rounds * recipe.loopSeconds) : ownLength;
    for (auto [wave, ear] : sides) {
        wave->resize(ownLength);
        if (recipe.isLoop) wrap(*wave, length);
        if (recipe.whole.empty()) continue;
        // An effect needs the round before to ring into this one.
        if (recipe.isLoop) wave->insert(wave->end(), wave->begin(), wave->begin() + static_cast<std::ptrdiff_t>(length));
        else wave->resize(wave->size() + samplesIn(seconds_to_ring_out));
        *wave = play(recipe.whole, {}, ear, wave);
        if (recipe.isLoop) {
            wave->resize(2 * length);
            wave->erase(wave->begin(), wave->begin() + static_cast<std::ptrdiff_t>(length));
        }
    }
    for (auto [wave, ear] : sides) {
        wave->resize(mix.left.size());
        clean(*wave, recipe.isLoop);
    }

    const bool goesOn = (recipe.isLoop || !recipe.parts.empty()) && mix.left.size() >= samplesIn(longest_wave);
    if (goesOn && !mix.right.empty()) balance(mix);
    const double gain = factorOf(usual_loudness + recipe.level - loudnessOf(mix, goesOn));
    for (auto [wave, ear] : sides)
        for (float& sample : *wave) sample = bent(sample * gain);
    if (!recipe.isLoop) trim(mix);
    return mix;
}

// HZ is the note's pitch, HZ*2 an octave above it, HELD its length.
Wave Studio::play(const Recipe& recipe, const Note& note, Ear ear) {
    Wave wave;
    for (std::size_t i = 0; i < static_cast<std::size_t>(recipe.rounds) * recipe.layers.size(); ++i) {
        const Layer& layer = recipe.layers[i % recipe.layers.size()];
        const Turn turn = turnOf(recipe, layer, static_cast<int>(i / recipe.layers.size()));
        if (turn.volume == 0) continue;
        Words effects;
        for (const std::string& word : layer.effects) {
            if (word == "HELD") effects.push_back(std::to_string(note.held));
            else if (word.compare(0, 2, "HZ") == 0) effects.push_back(std::to_string(note.pitch * (word.size() > 3 ? std::stod(word.substr(3)) : 1)));
            else effects.push_back(word);
        }
        add(wave, play(effects, note, ear), turn.start, turn.volume);
    }
    return wave;
}

void Studio::mixParts(const Recipe& recipe, Stereo& mix) {
    const double step = 30 / recipe.tempo;
    std::size_t steps = 0;
    for (const Part& part : recipe.parts) {
        const auto instrument = instruments_.find(part.instrument);
        if (instrument == instruments_.end()) throw std::runtime_error("there is no instrument \"" + part.instrument + "\"");
        mixPart(part, *instrument->second, step, mix);
        steps = std::max(steps, part.steps.size());
    }
    if (!recipe.isLoop || recipe.loopSeconds > 0 || steps == 0) return;
    const std::size_t length = samplesIn(static_cast<double>(steps) * step);
    for (Wave* wave : {&mix.left, &mix.right}) {
        wave->resize(std::max(wave->size(), length));
        wrap(*wave, length);
    }
}

// Played by hand: no two strokes are equally strong or exactly on the beat, and a chord is stroked from its lowest string.
void Studio::mixPart(const Part& part, const Recipe& instrument, double step, Stereo& mix) {
    const double left = std::sqrt((1 - instrument.pan) / 2), right = std::sqrt((1 + instrument.pan) / 2);
    const bool isHeld = instrument.text.find("HELD") != std::string::npos;   // or all its notes are equally long
    std::map<std::pair<std::string, std::size_t>, Wave> strokes;
    for (std::size_t i = 0; i < part.steps.size(); ++i) {
        double start = static_cast<double>(i) * step;
        const std::size_t steps = isHeld ? stepsUntilNext(part, i) : 0;
        for (const std::string& note : notesOf(part.steps[i])) {
            auto [stroke, isNew] = strokes.try_emplace({note, steps});
            if (isNew) stroke->second = play(instrument, {pitchOf(note), static_cast<double>(steps) * step}, Ear::Both);
            const double whim = nextTake() / 4294967296.0;
            const double volume = factorOf(instrument.level) * forceOf(part.steps[i]) * (0.88 + 0.24 * whim);
            add(mix.left, stroke->second, start + whim * clumsiness, volume * left);
            add(mix.right, stroke->second, start + whim * clumsiness, volume * right);
            start += seconds_between_strings;
        }
    }
}

std::uint32_t Studio::nextTake() { return take_ = take_ * 747796405 + 2891336453; }

// Five words of our own, the rest are the effects that `man sox` explains:
//   noise 0.2 brown   a piece of noise that no other voice uses
//   dies              loud at first, then ever quieter, as whatever is struck
//   swells 0.1        so long until it is loud; then it sinks to its end
//   sampled 71 0.5    a recorded instrument plays the note for so long, then rings out
//   drumkit 38 0.5    a recorded drum
Wave Studio::play(const Words& effects, const Note& note, Ear ear, const Wave* on) {
    Words words;
    Wave recorded;
    std::string length = "0";
    for (std::size_t i = 0; i < effects.size(); ++i) {
        const std::string& word = effects[i];
        const auto next = [&]() -> const std::string& {
            if (++i == effects.size()) throw std::runtime_error("something is missing behind \"" + word + "\"");
            return effects[i];
        };
        if (word == "noise") {
            length = next();
            words.insert(words.end(), {"synth", length, next() + "noise"});
        } else if (word == "dies") {
            words.insert(words.end(), {"fade", "l", "0", length, length});
        } else if (word == "swells") {
            const std::string rise = next();
            words.insert(words.end(), {"fade", "q", rise, length, std::to_string(std::stod(length) - std::stod(rise))});
        } else if (word == "sampled" || word == "drumkit") {
            const int number = std::stoi(next());
            length = next();
            recorded = word == "sampled" ? playSampled(number, keyOf(note.pitch), std::stod(length)) : playSampled(drumkit, number, std::stod(length));
            on = &recorded;
        } else {
            words.push_back(word);
            if (word == "synth") words.push_back(length = next());
        }
    }
    const int seed = static_cast<int>(nextTake());
    return words.empty() ? recorded : runSox(words, on, seed, ear);
}

void write(const std::filesystem::path& name, const Recipe& recipe, const Stereo& sound) {
    struct Form { const char* ending; int code; };
    const Form form = sound.left.size() < samplesIn(longest_wave) ? Form{".wav", SF_FORMAT_WAV | SF_FORMAT_PCM_16}
                      : recipe.isLoop                             ? Form{".flac", SF_FORMAT_FLAC | SF_FORMAT_PCM_16}
                                                                  : Form{".ogg", SF_FORMAT_OGG | SF_FORMAT_VORBIS};
    const std::string file = name.string() + form.ending;
    const bool isMono = sound.right.empty();
    const int channels = isMono ? 1 : 2;
    SndfileHandle out(file, SFM_WRITE, form.code, channels, samples_per_second);
    double wanted = quality;
    out.command(SFC_SET_VBR_ENCODING_QUALITY, &wanted, sizeof wanted);

    std::vector<float> samples;
    for (std::size_t i = 0; i < sound.left.size(); ++i) {
        samples.push_back(sound.left[i]);
        if (!isMono) samples.push_back(sound.right[i]);
    }
    // Second by second: the encoder keeps on its stack what it gets at once.
    const auto second = static_cast<std::size_t>(samples_per_second * channels);
    for (std::size_t at = 0; at < samples.size(); at += second) {
        const auto count = static_cast<sf_count_t>(std::min(second, samples.size() - at));
        if (out.write(samples.data() + at, count) != count) throw std::runtime_error("can't write " + file + ": " + out.strError());
    }
}
