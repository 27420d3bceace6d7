// Figures of the world, shown in the interface as they look at this moment: the hero's head on the menu's button.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

#include <functional>

// Everything below `root`, with the root's own place at `at`, so many units of the interface for one of the world.
using TintOfPart = std::function<Color(const Object& part)>;
void paintFigure(Painter& painter, const Object& root, Vec2 at, float scale, const TintOfPart& tint);

class HeroHead : public WidgetPart {
public:
    void paint(Painter& painter, Color tint) const override;
};
