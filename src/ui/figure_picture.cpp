/*
 * Paints a tree of world objects into the interface by collecting its visible sprites, sorting
 * them from back to front and drawing them through changed placements. HeroHead uses this for the
 * player's head, fitted to the height of its own box.
 */
#include "ui/figure_picture.h"

#include "core/game_manager.h"
#include "engine/drawing/sprite_renderer.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <tuple>

namespace {

constexpr float head_height = 0.145f;          // units, with its hair
constexpr Vec2 middle_of_head{0.01f, 0.058f};

// Parts that are switched off inside the figure don't show, though the whole of it may stand outside of the scene.
void collect(const Object& part, std::vector<const SpriteRenderer*>& shown) {
    if (const Ref<SpriteRenderer> picture = part.get<SpriteRenderer>(); picture && picture->isOn() && picture->sprite) shown.push_back(picture.get());
    for (Ref<Object> child : part.children())
        if (child->isOn()) collect(*child, shown);
}

}  // namespace

void paintFigure(Painter& painter, const Object& root, Vec2 at, float scale, const TintOfPart& tint) {
    std::vector<const SpriteRenderer*> shown;
    collect(root, shown);
    // Layer first, then order, then the larger z. Equal parts keep the order of the tree, parents
    // before children, because the sort is stable.
    std::ranges::stable_sort(shown, {}, [](const SpriteRenderer* one) {
        return std::tuple(static_cast<int>(one->sortingLayer), one->order, -one->object().placement().z);
    });
    const Placement toInterface{scale, 0, 0, scale, at.x, at.y, 0};
    // The root's inverse takes out where the figure stands in the world, so its root lands on
    // `at`.
    const Painter::Within figure(painter, toInterface * root.placement().inverse());
    for (const SpriteRenderer* one : shown) {
        // Applied before the part's own placement, so a flip mirrors the sprite about its own
        // origin.
        const Placement mirror{one->flipX ? -1.f : 1.f, 0, 0, one->flipY ? -1.f : 1.f, 0, 0, 0};
        const Painter::Within part(painter, one->object().placement() * mirror);
        painter.picture(one->sprite, one->ownBox(), {.color = one->color * tint(one->object()), .look = one->look});
    }
}

void HeroHead::paint(Painter& painter, Color tint) const {
    const Ref<Unit> hero = GameManager::instance ? thePlayer() : nullptr;
    if (!hero || !hero->Head_Bone) return;
    const Rect place = box();
    // A box 58 high gives a scale of 400; the root then moves by 4 and 23.2 to centre the head.
    const float scale = place.height / head_height;
    paintFigure(painter, *hero->Head_Bone, place.centre() - middle_of_head * scale, scale, [tint](const Object&) { return tint; });
}
