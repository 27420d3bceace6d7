/*
 * Draws units standing at the object's height upside down inside bounds(). For each frame painted,
 * paint picks those in view and on the surface, and mirror paints the parts of their "Figure"
 * again, flipped at their own feet. advance lets the image fade in from nothing.
 */
#include "world/environment/reflection.h"

#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/painter.h"
#include "engine/drawing/sprite_renderer.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace {

constexpr float on_the_surface = 0.1f;   // units; who flies higher isn't seen in it
constexpr float widest_figure = 1;

void mirror(Painter& painter, const Unit& unit, float strength) {
    const Ref<Object> figure = unit.object().find("Figure");
    if (!figure) return;
    std::vector<Ref<SpriteRenderer>> parts = figure->allBelow<SpriteRenderer>();
    // Back to front by layer, then order, then falling z; parts equal in all three keep their
    // sequence.
    std::ranges::stable_sort(parts, {}, [](const Ref<SpriteRenderer>& part) { return std::tuple(part->sortingLayer, part->order, -part->position().z); });
    // Height y becomes twice the unit's y minus y: with the feet at 3, a head at 5 is painted at
    // 1.
    const Painter::Within upsideDown(painter, Placement{1, 0, 0, -1, 0, 2 * unit.position().y, 0}, strength);
    for (const Ref<SpriteRenderer>& part : parts)
        if (part->object().isActive() && part->isOn()) part->paint(painter);
}

}  // namespace

Rect Reflection::bounds() const { return {position().x - width / 2, position().y - depth, width, depth}; }

void Reflection::advance(float seconds) { clear_ = std::min(1.f, clear_ + seconds / clearsIn); }

void Reflection::paint(Painter& painter) const {
    if (!SceneLoader::instance) return;
    const Painter::Within onTheWater(painter, bounds());
    // Half a figure wider than the view, so that somebody whose middle is just outside still shows
    // his edge.
    const Rect seen = Camera::main()->view().grown(widest_figure / 2);
    for (const Ref<Unit>& unit : SceneLoader::instance->Active_Units) {
        if (!unit || !seen.contains(unit->position().xy())) continue;
        const Vec3 from = unit->position() - position();
        if (std::abs(from.x) <= width / 2 && std::abs(from.y) <= on_the_surface) mirror(painter, *unit, strength * clear_);
    }
}
