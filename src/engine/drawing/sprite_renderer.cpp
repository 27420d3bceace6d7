/*
 * Turns a sprite, its size and its tiles into a box around the pivot, and paints it through the
 * object's placement, mirrored where asked. Bounds and painting go through the same box and
 * placement, so they agree. Masks use the same helpers, but always at the picture's own size, and
 * enter themselves in the stage's list while active.
 */
#include "engine/drawing/sprite_renderer.h"

#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/stage_private.h"

#include <cmath>

namespace engine {

namespace {

Rect boxOf(Sprite sprite, Vec2 size, Vec2 tiles) {
    const PictureShape& shape = shapeOf(sprite);
    const Vec2 one = size == Vec2{} ? shape.size / picture_pixels_per_unit : size;
    const Vec2 all{one.x * tiles.x, one.y * tiles.y};
    // Pictures count y downward, the world upward. A picture of 100 by 200 pixels with its pivot
    // at 50, 50 is 0.2 by 0.4 units, with its left at -0.1 and its bottom at -0.3.
    return {-shape.pivot.x / shape.size.x * all.x, (shape.pivot.y / shape.size.y - 1) * all.y, all.x, all.y};
}

Placement mirrored(const Placement& placement, bool flipX, bool flipY) {
    if (!flipX && !flipY) return placement;
    // The flip stands on the right, so it happens in the object's own space: the picture mirrors
    // about its pivot, whichever way the object is turned.
    return placement * Placement{flipX ? -1.f : 1.f, 0, 0, flipY ? -1.f : 1.f, 0, 0, 0};
}

}  // namespace

Rect SpriteRenderer::ownBox() const { return sprite ? boxOf(sprite, size, tiles) : Rect{}; }
Placement SpriteRenderer::shownAt() const { return mirrored(object().placement(), flipX, flipY); }
Rect SpriteRenderer::bounds() const { return sprite ? boundsOf(shownAt(), ownBox()) : Rect{}; }

// Parts of bodies are round rather than square: the corners that a turned one doesn't have don't count.
Rect SpriteRenderer::paintedBounds() const {
    const Rect part = paintedPartOf(sprite), all = ownBox();
    if (part.height <= 0) return {};
    const Vec2 half{part.width * all.width / 2, part.height * all.height / 2};
    const Placement shown = shownAt();
    const Vec2 middle = shown.apply({all.left + part.left * all.width + half.x, all.bottom + part.bottom * all.height + half.y});
    // Half the extent of a turned ellipse. A square of half size 1 turned by 45 degrees reaches 1
    // here, where its corners would reach 1.41.
    const Vec2 reach{std::hypot(shown.xx * half.x, shown.yx * half.y), std::hypot(shown.xy * half.x, shown.yy * half.y)};
    return {middle.x - reach.x, middle.y - reach.y, 2 * reach.x, 2 * reach.y};
}

void SpriteRenderer::paint(Painter& painter) const {
    if (!sprite || color.a <= 0) return;
    const Painter::Within within(painter, shownAt());
    painter.picture(sprite, ownBox(), {.color = color, .look = look, .tiles = tiles});
}

void SpriteMask::onActivate() { addOnce(Stage::current().masks, this); }
void SpriteMask::onDeactivate() { std::erase(Stage::current().masks, this); }
// The stage holds bare pointers, so a mask must be out of its list before it dies.
SpriteMask::~SpriteMask() { std::erase(Stage::current().masks, this); }

bool SpriteMask::cuts(const Drawn& drawn) const {
    return drawn.sortingLayer == sortingLayer && backOrder <= drawn.order && drawn.order < frontOrder;
}

void SpriteMask::paint(Painter& painter) const {
    const Painter::Within within(painter, mirrored(object().placement(), flipX, false));
    painter.picture(sprite, boxOf(sprite, {}, {1, 1}));
}

}  // namespace engine
