// Figures of the world, shown in the interface as they look at this moment: the hero's head on the menu's button.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

// Everything below `root`, with the root's own place at `at`, so many units of the interface for one of the world.
void paintFigure(Painter& painter, const Object& root, Vec2 at, float scale, Color tint);

class HeroHead : public WidgetPart {
public:
    void paint(Painter& painter, Color tint) const override;
};
