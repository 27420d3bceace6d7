// Canvas: the root of widgets. Laid out for 1280 x 720; a wider or higher window shows more room at its sides, so what holds
// on to a corner stays in the corner.
#pragma once
#include "engine/widgets/widget.h"

namespace engine {

class Canvas : public Component {
public:
    int order = 0;                  // higher ones are in front
    bool inWorld = false;           // hangs at its object's place in the world (a health bar over a head), always upright
    Vec2 size{120, 40};             // of one in the world
    float unitsPerPixel = 0.0018f;  // of one in the world: how large a point of it is there
    bool blocksTouches = false;     // nothing behind this layer gets a press

    Vec2 area() const;
    Placement view() const;         // from where its objects are to where they are seen, in the interface's space
    bool isSeen() const;

    static std::vector<Ref<Canvas>> backToFront();

    void onActivate() override;
    void onDeactivate() override;
};

}  // namespace engine
