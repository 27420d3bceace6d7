// Image: pixels ready to be drawn, with their alpha multiplied in. A colour without alpha therefore adds its light.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/math.h"

#include <cstdint>
#include <string>
#include <vector>

struct SDL_Surface;

namespace engine {

// What surrounds an image: nothing, so that its edges blend softly; its edge again, so that it fills a box to the brim;
// or its other side, so that copies of it join without a seam.
enum class Surround { Nothing, Edge, Itself };

struct Image {
    static constexpr int margin = 3;   // pixels all around, so that drawing needs no check for the edge

    int width = 0, height = 0;         // without the margin
    float scale = 1;                   // pixels for one pixel of the picture it was made from
    std::vector<std::uint32_t> pixels; // 0xAARRGGBB

    Image() = default;
    Image(int width, int height);
    explicit Image(SDL_Surface* surface);   // and frees it

    int stride() const { return width + 2 * margin; }
    std::uint32_t* row(int y) { return pixels.data() + static_cast<std::ptrdiff_t>(y + margin) * stride() + margin; }
    const std::uint32_t* row(int y) const { return const_cast<Image*>(this)->row(y); }
    std::size_t bytes() const { return pixels.size() * 4; }

    void surroundWith(Surround surround);
    void apply(Look look);
    Image halved() const;
    bool savePng(const std::string& path) const;
};

std::uint32_t pixel(Color color);      // with the alpha multiplied in

}  // namespace engine
