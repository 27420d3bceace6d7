/*
 * Paints the outlines of colliders in view, and for a quarter of a second each blow that was
 * reported. Both reports and painting depend on one switch, shared by the whole program and off at
 * first.
 */
#include "engine/drawing/shapes.h"

#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"

namespace engine {
namespace {

constexpr double shown_seconds = 0.25;   // of a blow
constexpr float pixels_wide = 1.5f;
constexpr Color body{0.3f, 1, 0.4f}, solid{0.4f, 0.8f, 1}, trigger{1, 0.9f, 0.3f, 0.45f}, blow{1, 0.2f, 0.2f};

struct Reach {
    Vec2 from, to;
    float radius;   // of a circle around `from`
    double since;
};

bool isShown = false;
std::vector<Reach> reaches;

}  // namespace

void Shapes::show(bool shown) {
    isShown = shown;
    // Cleared on either change, so blows from an earlier showing don't turn up in the next.
    reaches.clear();
}

void Shapes::reach(Vec2 from, Vec2 to) {
    if (isShown) reaches.push_back({from, to, 0, Time::now()});
}

void Shapes::reach(Vec2 centre, float radius) {
    if (isShown) reaches.push_back({centre, centre, radius, Time::now()});
}

void Shapes::paint(Painter& painter, Rect view) {
    if (!isShown) return;
    const float width = pixels_wide / painter.pixelsPerUnit();
    // Half the view's diagonal reaches its corners, so the circle takes in some colliders just
    // outside as well.
    for (const Ref<Collider>& one : overlapCircle(view.centre(), view.size().length() / 2, LayerMask::all())) {
        const Outline outline = one->outline();
        const Color color = one->trigger ? trigger : unit_layers.has(one->object().layer()) ? body : solid;
        if (outline.round) painter.ring(outline.centre, outline.radius, width, color);
        for (std::size_t i = 0; i < outline.corners.size(); ++i) painter.line(outline.corners[i], outline.corners[(i + 1) % outline.corners.size()], width, color);
    }
    // Old blows leave the list only here, before the rest are painted; a radius of 0 then marks a
    // straight one.
    std::erase_if(reaches, [](const Reach& one) { return one.since + shown_seconds < Time::now(); });
    for (const Reach& one : reaches)
        if (one.radius > 0) painter.ring(one.from, one.radius, width, blow);
        else painter.line(one.from, one.to, 2 * width, blow);
}

}  // namespace engine
