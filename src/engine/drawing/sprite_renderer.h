// SpriteRenderer: shows a picture at its object's place. SpriteMask: cuts pictures off.
//
// 500 pixels of a picture are one unit of the world, so a person of 0.3 units is drawn 150 pixels high. A drawing whose
// viewBox starts at 0 0 has its pivot in the middle; any other turns about its own origin: viewBox="-10 -8 20 60" is an arm
// that hangs from its shoulder.
#pragma once
#include "engine/drawing/drawn.h"

namespace engine {

constexpr float picture_pixels_per_unit = 500;

class SpriteRenderer : public Drawn {
public:
    Sprite sprite;
    Color color;                    // multiplies the picture's colours; alpha fades it
    bool flipX = false, flipY = false;
    Look look = Look::Normal;
    Vec2 size;                      // in units; 0 0: the picture's own size
    Vec2 tiles{1, 1};               // repeated side by side, without seams (ground, walls, skies)

    Rect bounds() const override;
    Rect paintedBounds() const;     // without the empty margins of its sheet: what one sees of it
    void paint(Painter& painter) const override;

    Rect ownBox() const;            // the picture's box around its pivot, all tiles included

private:
    Placement shownAt() const;
};

// Cuts those pictures of its layer that have a masking, from `backOrder` up to, but without, `frontOrder`.
class SpriteMask : public Component {
public:
    Sprite sprite;
    SortingLayer sortingLayer = SortingLayer::Default;
    int frontOrder = 32767, backOrder = -32768;
    bool flipX = false;

    void onActivate() override;
    void onDeactivate() override;
    bool cuts(const Drawn& drawn) const;
    void paint(Painter& painter) const;

    SpriteMask() = default;
    SpriteMask(const SpriteMask&) = default;
    ~SpriteMask() override;
};

}  // namespace engine
