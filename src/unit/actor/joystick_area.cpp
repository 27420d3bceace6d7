#include "unit/actor/joystick_area.h"

#include "engine/widgets/controls.h"

bool FlexJoyAddEventScript::pointerPressed(const PointerEvent& event) {
    MyStick->drag(event);
    return true;
}

void FlexJoyAddEventScript::pointerMoved(const PointerEvent& event) { MyStick->drag(event); }
void FlexJoyAddEventScript::pointerReleased(const PointerEvent&) { MyStick->release(); }
