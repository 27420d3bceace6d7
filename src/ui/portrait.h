// Portrait: somebody as he stands in the world, with what he wears, drawn into the interface. He may be switched off there.
// He always looks to the right. Where its colour lets through, a veil lies over him: nobody is seen through his own limbs.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/picture.h"

enum class PortraitView { Place, Head, Whole };

class Portrait : public Picture {
public:
    Ref<Object> Figure;
    PortraitView view = PortraitView::Place;
    Vec2 middle{0, 0.16f};   // of the view, in the world's units from where he stands; with Head from the middle of his head
    float zoom = 1;          // times the size of his drawing; less where he is too large for the picture

    void paint(Painter& painter, Color tint) const override;

private:
    struct Frame { Vec2 middle; float scale; };   // pixels for a unit
    Frame frameFor(const std::vector<Ref<SpriteRenderer>>& parts) const;
};
