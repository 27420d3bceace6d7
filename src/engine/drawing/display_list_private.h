// A frame as a list of shapes, and the turning of it into pixels. The list is compared with the last one, so a picture
// that stands still costs nothing.
//
// We fill the pixels ourselves. The library's software renderer knows neither masks nor added light, turned triangles come
// out jagged, and 1,500 turned sprites take it 50 ms; this takes 17 ms of one core, shared among four. So the window and a
// run without one show the very same.
#pragma once
#include "engine/drawing/image.h"

#include <array>
#include <deque>

namespace engine {

struct PixelBox {
    int left = 0, top = 0, right = 0, bottom = 0;
    bool operator==(const PixelBox&) const = default;
};

// A triangle or convex quadrangle, filled from an image.
struct Patch {
    const Image* image = nullptr;
    std::array<Vec2, 4> points;               // in pixels, y downward
    int pointCount = 4;
    Vec2 u, v, origin;                        // image.xy = origin + x * u + y * v
    std::array<std::uint16_t, 4> tint{256, 256, 256, 256};   // blue, green, red, alpha: 256 leaves it as it is
    PixelBox clip;
    int firstMask = 0, maskCount = 0;         // of the list's masks
    int insideMasks = 0;                      // else outside

    bool operator==(const Patch&) const = default;
};

class DisplayList {
public:
    std::vector<Patch> shapes, masks;
    std::deque<Image> ownImages;              // made for this frame only

    void clear();
    bool sameAs(const DisplayList& other) const;
    void drawOn(Image& canvas) const;         // on several cores
    void drawChangesOn(Image& canvas, const DisplayList& before) const;   // which that one was drawn on
};

}  // namespace engine
