// A touch area beside the joystick: a thumb that comes down next to it moves it all the same.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

class FlexJoyAddEventScript : public Behaviour, public PointerTarget {
public:
    Ref<Joystick> MyStick;

    // joystick_area.cpp
    bool pointerPressed(const PointerEvent& event) override;
    void pointerMoved(const PointerEvent& event) override;
    void pointerReleased(const PointerEvent& event) override;
};
