#include "engine/sound/sound_assets.h"

#include "engine/data/scene_builder.h"

#include <cstdint>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>

namespace engine {
namespace {

// A wave file says in its header how many bytes a second takes and how many follow.
float secondsOf(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    char header[44] = {};
    in.read(header, sizeof header);
    std::uint32_t bytesPerSecond = 0;
    std::memcpy(&bytesPerSecond, header + 28, 4);
    if (!in || bytesPerSecond == 0) return 0;
    return static_cast<float>(std::filesystem::file_size(file) - sizeof header) / static_cast<float>(bytesPerSecond);
}

const std::map<std::string, SoundAsset, std::less<>>& assets() {
    static const auto all = [] {
        std::map<std::string, SoundAsset, std::less<>> found;
        const std::filesystem::path folder = std::filesystem::path(contentFolder()).parent_path() / "build" / "sounds";
        if (!std::filesystem::is_directory(folder)) return found;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.path().extension() == ".wav")
                found[entry.path().stem().string()] = {entry.path().stem().string(), entry.path().string(), secondsOf(entry.path())};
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
    std::vector<Sound> all;
    while (const Sound next = Sound::named(std::string(name) + '_' + std::to_string(all.size() + 1))) all.push_back(next);
    return all;
}

std::string_view Sound::name() const { return asset_ ? std::string_view(asset_->name) : std::string_view(); }
float Sound::seconds() const { return asset_ ? asset_->seconds : 0; }

}  // namespace engine
