// Turns recipes into waves.
#pragma once
#include "effects.h"
#include "recipe.h"

#include <cstdint>
#include <map>

struct Stereo { Wave left, right; };

class Studio {
public:
    explicit Studio(const std::vector<Recipe>& recipes);

    Stereo record(const Recipe& recipe, int variant);   // mixed, with its effects, at its level, without silence around it

private:
    Wave play(const Recipe& recipe, double pitch);
    Wave play(const Words& effects, const Wave* on = nullptr);
    void mixParts(const Recipe& recipe, Stereo& mix);
    void mixPart(const Part& part, const Recipe& instrument, double step, Stereo& mix);
    std::uint32_t nextTake();

    std::map<std::string, const Recipe*> instruments_;
    std::uint32_t take_ = 0;                            // every voice gets noise and whims of its own, the same in each build
};

void writeWave(const std::filesystem::path& file, const Stereo& sound, bool isMono);
