// Line: a beam, a rope, a lightning bolt. Trail: what a moving thing leaves behind it.
#pragma once
#include "engine/drawing/drawn.h"
#include "engine/drawing/ribbon.h"

#include <vector>

namespace engine {

class Line : public Drawn {
public:
    std::vector<Vec2> points;
    bool inWorld = true;            // else the points are relative to the object
    float width = 0.01f, endWidth = -1;   // below 0: the same at the end
    Color color, endColor{1, 1, 1, -1};   // alpha below 0: the same at the end
    bool glows = false;             // adds its light to what is behind

    void setEnds(Vec2 from, Vec2 to) { points = {from, to}; }

    Rect bounds() const override;
    void paint(Painter& painter) const override;

private:
    std::vector<Ribbon::Knot> knots() const;
};

class Trail : public Drawn {
public:
    float seconds = 0.3f;           // how long a point of it stays
    float width = 0.03f, endWidth = 0;
    Color color, endColor{1, 1, 1, 0};
    bool emitting = true;
    bool glows = false;

    void clear() { points_.clear(); }
    std::size_t length() const { return points_.size(); }

    Rect bounds() const override;
    void paint(Painter& painter) const override;
    void advance(float seconds) override;
    void onActivate() override;     // a trail never reaches back to where its object was before

    Trail() = default;
    Trail(const Trail& original);

private:
    std::vector<Ribbon::Knot> knots() const;
    struct Point { Vec2 at; float age; };
    std::vector<Point> points_;     // oldest first
};

}  // namespace engine
