// The player and his dog on the way from one place to the next, dark before the low sun.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

class RoadWalkers : public WidgetPart {
public:
    Ref<Object> Walker, Dog;   // their templates

    void setOut();             // the player as he looks now
    void arrive();
    void paint(Painter& painter, Color tint) const override;

private:
    Ref<Object> walker_, dog_;
};
