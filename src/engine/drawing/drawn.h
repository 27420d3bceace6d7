// Drawn: what all things in the world's picture share: who is in front of whom, and whether the camera sees them.
#pragma once
#include "engine/core/component.h"
#include "engine/drawing/painter.h"

#include <cstdint>

namespace engine {

enum class SortingLayer { Ground, Default, FX };   // from back to front

// Where the masks of the scene cut a picture.
enum class Masking { None, Inside, Outside };

// In front is: the later layer, then the higher order, then the smaller z, then what comes later in the hierarchy.
class Drawn : public Component {
public:
    SortingLayer sortingLayer = SortingLayer::Default;
    int order = 0;
    Masking masking = Masking::None;

    virtual Rect bounds() const = 0;                // in the world; empty when there is nothing to draw
    virtual void paint(Painter& painter) const = 0; // in the world's space
    virtual void advance(float /*seconds*/) {}      // of game time, never 0

    void onActivate() override;
    void onDeactivate() override;

    Drawn() = default;
    Drawn(const Drawn& original) : Component(original), sortingLayer(original.sortingLayer), order(original.order), masking(original.masking) {}
    ~Drawn() override;

private:
    friend class Stage;
    std::int32_t place_ = -1;    // on the stage, while it works
    bool visible_ = false;       // as the behaviours beside it know
};

}  // namespace engine
