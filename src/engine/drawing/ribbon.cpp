/*
 * Lays a soft-edged strip picture along a row of knots, two triangles to each stretch. The strip
 * is a single pixel long and 16 across, made on first use and kept. Neighbouring stretches share
 * the side worked out at their common knot, so a bend has neither gap nor overlap.
 */
#include "engine/drawing/ribbon.h"

#include "engine/drawing/image.h"

namespace engine {

namespace {

constexpr int image_width = 16;   // across the band; soft at both edges

const Image& band() {
    static const Image image = [] {
        Image across(1, image_width);
        for (int y = 0; y < image_width; ++y) {
            // Row 0 gets 0.5 / 2.5 of 255, which is 51, and row 2 the full 255. The multiplication
            // copies that value into all four bytes.
            const float fromEdge = std::min(static_cast<float>(y) + 0.5f, static_cast<float>(image_width - y) - 0.5f);
            *across.row(y) = static_cast<std::uint32_t>(std::min(1.f, fromEdge / 2.5f) * 255) * 0x01010101;
        }
        across.surroundWith(Surround::Edge);
        return across;
    }();
    return image;
}

}  // namespace

void Ribbon::paint(Painter& painter, std::span<const Knot> knots, bool glows) {
    if (knots.size() < 2) return;
    const float pixel = 1 / painter.pixelsPerUnit();

    // At a bend both pieces end on the line that halves the angle.
    const auto side = [&](std::size_t i) {
        const Vec2 before = i > 0 ? (knots[i].at - knots[i - 1].at).normalized() : Vec2{};
        const Vec2 after = i + 1 < knots.size() ? (knots[i + 1].at - knots[i].at).normalized() : Vec2{};
        const Vec2 way = (before + after).normalized();
        // Widens the bend so that the band keeps its width: at a right angle the dot is 0.71 and
        // the side grows 1.41 times. The floor of 0.5 stops sharp bends at twice the width.
        const float sharpness = before == Vec2{} || after == Vec2{} ? 1 : std::max(0.5f, dot(way, after));
        return Vec2{-way.y, way.x} * (std::max(knots[i].width, 1.5f * pixel) / 2 / sharpness);
    };
    Vec2 lastSide = side(0);
    for (std::size_t i = 1; i < knots.size(); ++i) {
        const Knot &a = knots[i - 1], &b = knots[i];
        if (a.at == b.at) continue;
        const Vec2 nextSide = side(i);
        const Painter::Ink ink{lerp(a.color, b.color, 0.5f), glows};
        const Painter::Corner a0{a.at + lastSide, {0, 0}}, a1{a.at - lastSide, {0, image_width}}, b0{b.at + nextSide, {1, 0}}, b1{b.at - nextSide, {1, image_width}};
        const Painter::Corner first[] = {a0, a1, b0}, second[] = {b0, a1, b1};
        painter.polygon(band(), first, ink);
        painter.polygon(band(), second, ink);
        lastSide = nextSide;
    }
}

}  // namespace engine
