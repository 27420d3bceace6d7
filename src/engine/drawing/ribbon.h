// Ribbon: a band through several points, of changing width and colour, with soft edges and clean bends.
#pragma once
#include "engine/drawing/painter.h"

namespace engine {

class Ribbon {
public:
    struct Knot {
        Vec2 at;
        float width;
        Color color;
    };
    static void paint(Painter& painter, std::span<const Knot> knots, bool glows);
};

}  // namespace engine
