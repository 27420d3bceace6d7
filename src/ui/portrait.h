// Portrait: somebody as he stands in the world, with what he wears, drawn into the interface. He may be switched off there.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/picture.h"

class Portrait : public Picture {
public:
    Ref<Object> Figure;
    Vec2 middle{0, 0.16f};   // of the view, in the world's units from where he stands
    float zoom = 1;          // times the size of his drawing

    void paint(Painter& painter, Color tint) const override;
};
