/*
 * Finds sounds by the stem of their file name. The first lookup lists the folder, once, and what
 * Sound::named hands out points into that map, where nothing changes afterwards but the lengths
 * that seconds() fills in.
 */
#include "engine/sound/sound_assets.h"

#include "engine/data/scene_builder.h"

#include <sndfile.hh>

#include <filesystem>
#include <map>

namespace engine {
namespace {

const std::map<std::string, SoundAsset, std::less<>>& assets() {
    static const auto all = [] {
        std::map<std::string, SoundAsset, std::less<>> found;
        const std::filesystem::path folder = std::filesystem::path(contentFolder()).parent_path() / "build" / "sounds";
        // Without the folder the map stays empty for the whole run, and each name gives an empty
        // Sound.
        if (!std::filesystem::is_directory(folder)) return found;
        for (const auto& entry : std::filesystem::directory_iterator(folder)) {
            const std::string name = entry.path().stem().string();
            found[name] = {name, entry.path().string()};
        }
        return found;
    }();
    return all;
}

}  // namespace

Sound Sound::named(std::string_view name) {
    const auto found = assets().find(name);
    return found == assets().end() ? Sound{} : Sound(&found->second);
}

std::vector<Sound> variantsOf(std::string_view name) {
    if (const Sound single = Sound::named(name)) return {single};
    // Numbers are tried from 1 until one is missing: with step_1, step_2 and step_4 the result has
    // two.
    std::vector<Sound> all;
    while (const Sound next = Sound::named(std::string(name) + '_' + std::to_string(all.size() + 1))) all.push_back(next);
    return all;
}

std::string_view Sound::name() const { return asset_ ? std::string_view(asset_->name) : std::string_view(); }

float Sound::seconds() const {
    if (!asset_) return 0;
    // Below 0 means not yet measured. A file that can't be opened has a rate of 0, and its length
    // is then kept as 0.
    if (asset_->seconds < 0) {
        SndfileHandle file(asset_->path);
        asset_->seconds = file.samplerate() > 0 ? static_cast<float>(file.frames()) / static_cast<float>(file.samplerate()) : 0;
    }
    return asset_->seconds;
}

}  // namespace engine
