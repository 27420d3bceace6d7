// Picture: a sprite, or one of the interface's own shapes when it has none. Bars and cooldowns are pictures filled in part.
#pragma once
#include "engine/widgets/widget.h"

namespace engine {

enum class Shape {
    None,      // only the sprite
    Box,       // plain
    Rounded,   // a plain box with round corners
    Bar,       // round ends: the fill of a health bar
    BarBack,   // the dark groove behind one
    Disc,      // the dark translucent disc with a light ring of the on-screen buttons
    Panel,     // the same as a window with round corners
    Frame,     // only an edge with round corners, all in its colour
    Pie,       // a plain disc; filled radially, the dark wedge of a cooldown
};

class Picture : public WidgetPart {
public:
    Sprite sprite;
    Shape shape = Shape::None;
    Color color;
    Look look = Look::Normal;
    Fill fillFrom = Fill::Whole;   // the side from which `fill` counts
    float initialFill = 1;
    float edge = 0;                // above 0: a frame whose edges of so many picture pixels keep their size (nine-slice)
    bool keepsShape = false;       // fits into the widget instead of filling it
    float ownSize = 0;             // above 0: so many times its own size, its joint in the widget's middle. For parts of figures
    bool mirrored = false;

    float fill() const { return fill_ < 0 ? initialFill : fill_; }
    void setFill(float share);     // held within 0 to 1
    void setSprite(Sprite value) { sprite = value; }

    void paint(Painter&, Color tint) const override;

private:
    void paintShape(Painter&, Rect whole, float share, Color shown) const;
    Rect aroundJoint(Vec2 joint) const;
    float fill_ = -1;                  // until code sets one
};

}  // namespace engine
