// Turns recipes into waves.
#pragma once
#include "effects.h"
#include "recipe.h"

#include <cstdint>
#include <map>

struct Stereo { Wave left, right; };   // nothing on the right: both are the same

struct Note {
    double pitch = 0;   // Hertz
    double held = 0;    // seconds until the instrument's next one
};

class Studio {
public:
    explicit Studio(const std::vector<Recipe>& recipes);

    Stereo record(const Recipe& recipe, int variant);   // mixed, with its effects, at its level, without silence around it

private:
    Wave play(const Recipe& recipe, const Note& note, Ear ear);
    Wave play(const Words& effects, const Note& note, Ear ear, const Wave* on = nullptr);
    void mixParts(const Recipe& recipe, Stereo& mix);
    void mixPart(const Part& part, const Recipe& instrument, double step, Stereo& mix);
    std::uint32_t nextTake();

    std::map<std::string, const Recipe*> instruments_;
    std::uint32_t take_ = 0;                            // every voice gets noise and whims of its own, the same in each build
};

// Writes NAME.wav. What is long is compressed: NAME.ogg takes a tenth of the room; NAME.flac takes half, and a loop's end
// still fits its beginning to the bit.
void write(const std::filesystem::path& name, const Recipe& recipe, const Stereo& sound);
