// Layout: puts an object's children in a column, a row or a grid. A child says only its size (0: as large as its content,
// or across the whole column or row); its offset moves it away from its place.
#pragma once
#include "engine/widgets/widget.h"

#include <optional>
#include <tuple>
#include <vector>

namespace engine {

enum class Arrange { Column, Row, Grid };

class Layout : public WidgetPart {
public:
    Arrange arrange = Arrange::Column;
    Vec2 spacing;            // between children: to the side, and down
    Vec2 padding;            // around them: left and right, top and bottom
    int columns = 0;         // of a grid; 0: as many as fit
    Vec2 cell;               // of a grid: the size of every child; 0: the largest child's
    bool sharesRoom = false; // children without a size share what the others leave
    Align align = Align::Left;                         // of what doesn't fill the room
    VerticalAlign verticalAlign = VerticalAlign::Top;

    Vec2 wantedSize(float width) const override;
    void placeChildren() const;

private:
    using Fields = std::tuple<Arrange, Vec2, Vec2, int, Vec2, bool, Align, VerticalAlign>;
    Fields fields() const { return {arrange, spacing, padding, columns, cell, sharesRoom, align, verticalAlign}; }

    struct Plan;
    Plan plan(Vec2 room) const;
    void stack(Plan&, Vec2 room) const;
    void line(Plan&, Vec2 room) const;
    void grid(Plan&, Vec2 room) const;
    float shareOut(Plan&, float free, float Vec2::* axis) const;

    // What an answer was worked out from. Long lists get asked row by row, and mostly nothing has changed since.
    struct Answer {
        struct Child {
            Ref<Widget> widget;
            Vec2 size, wanted;
            float width;         // for which it was asked what it wants; below 0 when its size says it all
            Anchor at;
        };
        std::optional<Fields> fields;
        Rect room;
        std::vector<Child> children;
        Vec2 whole;
    };
    bool dependsOnContent(const Widget& child) const;
    bool holds(const Answer& answer, Rect room) const;
    void keep(Answer& answer, Rect room, const Plan& plan) const;
    mutable Answer wanted_, placed_;
};

}  // namespace engine
