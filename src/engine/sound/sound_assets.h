// The sounds of the game by name: built from the recipes in data/sounds, found by file name.
#pragma once
#include "engine/core/assets.h"

#include <string>
#include <vector>

namespace engine {

struct SoundAsset {
    std::string name, path;
    mutable float seconds = -1;   // unknown until somebody asks
};

std::vector<Sound> variantsOf(std::string_view name);   // step_1, step_2 ... for step

}  // namespace engine
