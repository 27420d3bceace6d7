/*
 * Turns the points of a line, or the past places of a moving object, into ribbon knots with a
 * width and a colour each. bounds() and paint() compute the knots anew, so both follow the present
 * state; a trail's advance() ages, drops and gathers the points they are made from.
 */
#include "engine/drawing/lines.h"

#include "engine/core/object.h"
#include "engine/drawing/ribbon.h"

namespace engine {

namespace {

constexpr float nearest_trail_points = 0.004f;   // units; a slow thing needs no more of them

Rect around(std::span<const Ribbon::Knot> knots) {
    // A single knot spans nothing, and an empty box means there is nothing to draw.
    if (knots.size() < 2) return {};
    Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    for (const Ribbon::Knot& knot : knots) {
        least = {std::min(least.x, knot.at.x - knot.width), std::min(least.y, knot.at.y - knot.width)};
        most = {std::max(most.x, knot.at.x + knot.width), std::max(most.y, knot.at.y + knot.width)};
    }
    return {least.x, least.y, most.x - least.x, most.y - least.y};
}

}  // namespace

std::vector<Ribbon::Knot> Line::knots() const {
    std::vector<Ribbon::Knot> all;
    const float last = endWidth < 0 ? width : endWidth;
    const Color lastColor = endColor.a < 0 ? color : endColor;
    for (std::size_t i = 0; i < points.size(); ++i) {
        // By count and not by length: three points get 0, 0.5 and 1 however far apart they are. A
        // single point would divide 0 by 0.
        const float share = points.size() > 1 ? static_cast<float>(i) / static_cast<float>(points.size() - 1) : 0;
        all.push_back({inWorld ? points[i] : object().placement().apply(points[i]), lerp(width, last, share), lerp(color, lastColor, share)});
    }
    return all;
}

Rect Line::bounds() const { return around(knots()); }
void Line::paint(Painter& painter) const { Ribbon::paint(painter, knots(), glows); }

// The copy starts without points, since they tell where the original has been.
Trail::Trail(const Trail& original)
    : Drawn(original), seconds(original.seconds), width(original.width), endWidth(original.endWidth), color(original.color),
      endColor(original.endColor), emitting(original.emitting), glows(original.glows) {}

void Trail::onActivate() {
    clear();
    Drawn::onActivate();
}

void Trail::advance(float passed) {
    for (Point& point : points_) point.age += passed;
    // Old points go before a new one comes, so what is left is younger than seconds and its share
    // in knots() stays below 1.
    std::erase_if(points_, [this](const Point& point) { return point.age >= seconds; });
    const Vec2 now = object().position().xy();
    if (emitting && (points_.empty() || distance(points_.back().at, now) > nearest_trail_points)) points_.push_back({now, 0});
}

std::vector<Ribbon::Knot> Trail::knots() const {
    std::vector<Ribbon::Knot> all;
    const auto add = [&](Vec2 at, float age) { all.push_back({at, lerp(width, endWidth, age / seconds), lerp(color, endColor, age / seconds)}); };
    for (const Point& point : points_) add(point.at, point.age);
    // The present place joins the ribbon to the object, even when it has moved too little for a
    // new point.
    if (emitting && !points_.empty()) add(object().position().xy(), 0);
    return all;
}

Rect Trail::bounds() const { return around(knots()); }
void Trail::paint(Painter& painter) const {
    if (width > 0 || endWidth > 0) Ribbon::paint(painter, knots(), glows);   // the thinnest ribbon is still a hair
}

}  // namespace engine
