// Pictures and sounds by name. They are small values: "none" by default, compared by identity,
// loaded when a device first needs them, so that a game without a screen never reads a file.
#pragma once
#include <string>
#include <string_view>

namespace engine {

struct SpriteAsset;
struct SoundAsset;
struct ClipAsset;

class Sprite {
public:
    Sprite() = default;
    explicit Sprite(const SpriteAsset* asset) : asset_(asset) {}
    static Sprite named(std::string_view name);   // empty, with a log line, when no such picture exists

    std::string_view name() const;
    explicit operator bool() const { return asset_ != nullptr; }
    bool operator==(const Sprite&) const = default;
    const SpriteAsset* asset() const { return asset_; }

private:
    const SpriteAsset* asset_ = nullptr;
};

class Sound {
public:
    Sound() = default;
    explicit Sound(const SoundAsset* asset) : asset_(asset) {}
    static Sound named(std::string_view name);

    std::string_view name() const;
    float seconds() const;   // 0 for none
    explicit operator bool() const { return asset_ != nullptr; }
    bool operator==(const Sound&) const = default;
    const SoundAsset* asset() const { return asset_; }

private:
    const SoundAsset* asset_ = nullptr;
};

// How a sprite is drawn over its own colours; the textures are prepared, since the software renderer knows no shaders.
enum class Look { Normal, WhiteFlash, Frozen, Ghost, PhaseShift, Hologram, Engraved };

}  // namespace engine
