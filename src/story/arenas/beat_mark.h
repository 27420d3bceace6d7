#pragma once
#include "engine/widgets/widget.h"

// The disc and the ring of a dance. They are scaled a lot; their lines keep their width. A dark edge shows them on any ground.
class BeatMark : public WidgetPart {
public:
    void paint(Painter& painter, Color tint) const override;

    bool isRing = false;
    Color color;
};
