// Physics layers: which kinds of things a query asks for, and which kinds touch one another.
#pragma once
#include <array>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

namespace engine {

constexpr int layer_count = 32;

// A set of layers: LayerMask{8, 9}.
struct LayerMask {
    std::uint32_t bits = 0;

    constexpr LayerMask() = default;
    constexpr LayerMask(std::initializer_list<int> layers) {
        for (int layer : layers) add(layer);
    }
    static constexpr LayerMask all() { return ofBits(~0u); }
    static constexpr LayerMask ofBits(std::uint32_t bits) {
        LayerMask mask;
        mask.bits = bits;
        return mask;
    }

    constexpr void add(int layer) { bits |= 1u << layer; }
    constexpr bool has(int layer) const { return bits >> layer & 1; }
    constexpr bool operator==(const LayerMask&) const = default;
};

// Which layers meet, as data/layers.txt says.
class LayerTable {
public:
    static LayerTable read(const std::string& path);
    static LayerTable parse(const std::string& file, std::string_view text);   // errors name file and line

    bool meet(int a, int b) const { return meets_[static_cast<std::size_t>(a)].has(b); }
    LayerMask metBy(int layer) const { return meets_[static_cast<std::size_t>(layer)]; }

private:
    std::array<LayerMask, layer_count> meets_;
};

}  // namespace engine
