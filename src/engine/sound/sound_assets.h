// The sounds of the game by name: built from the recipes in data/sounds, found by file name.
#pragma once
#include <string>

namespace engine {

struct SoundAsset {
    std::string name, path;
    float seconds = 0;
};

}  // namespace engine
