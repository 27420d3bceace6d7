#include "ui/portrait.h"

#include "engine/drawing/sprite_renderer.h"

#include <algorithm>

namespace {

bool isShown(const Object& part, const Object& figure) {
    for (const Object* at = &part; at != &figure; at = at->parent())
        if (!at->isOn()) return false;
    return true;
}

// As the world sorts them; what is equal keeps the order of the tree.
bool isBehind(Ref<SpriteRenderer> a, Ref<SpriteRenderer> b) {
    if (a->sortingLayer != b->sortingLayer) return a->sortingLayer < b->sortingLayer;
    if (a->order != b->order) return a->order < b->order;
    return a->object().placement().z > b->object().placement().z;
}

}  // namespace

void Portrait::paint(Painter& painter, Color tint) const {
    if (!Figure) return;
    std::vector<Ref<SpriteRenderer>> parts = Figure->allBelow<SpriteRenderer>();
    std::erase_if(parts, [&](Ref<SpriteRenderer> part) { return !part->isOn() || !isShown(part->object(), *Figure); });
    std::ranges::stable_sort(parts, isBehind);

    const Rect whole = box();
    const float scale = picture_pixels_per_unit * zoom;
    const Vec2 feet = whole.centre() - middle * scale;
    const Painter::Within frame(painter, whole);
    const Painter::Within place(painter, Placement{scale, 0, 0, scale, feet.x, feet.y} * Figure->placement().inverse(), color.a * tint.a);
    for (Ref<SpriteRenderer> part : parts) part->paint(painter);
}
