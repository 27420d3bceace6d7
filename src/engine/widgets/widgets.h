// Widgets: what the frame calls, and how scripts and tests reach a widget by its object's name, as a player's finger would.
#pragma once
#include "engine/widgets/canvas.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "engine/widgets/layout.h"
#include "engine/widgets/picture.h"
#include "engine/widgets/widget.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Widgets {
public:
    static void handleInput();       // the frame's step for presses, drags and typed text
    static void draw(Painter& painter);

    // Each is false when no such widget is shown and free to be pressed. They act from the next frame on.
    static bool press(std::string_view name);       // holds it for 0.15 real seconds
    static bool hold(std::string_view name);        // several can be held at once
    static bool release(std::string_view name);
    static bool type(std::string_view text);        // into the field that has the focus
    static bool set(std::string_view name, std::string_view value);   // "0.5", "on", "off", an option's number or text; "-1 0" holds a joystick

    static Ref<Widget> find(std::string_view name);      // shown, and its press would reach it
    static Ref<Widget> findShown(std::string_view name); // shown, covered or not
    static std::vector<std::string> pressable();         // the names of all that a press would reach, with their texts
    static std::vector<Ref<Control>> inReach();          // the same, and what a list would have to be scrolled for
    static void leadPointer(const Ref<Control>& to);     // as keys do; scrolls there, and marks it
    static bool keysLeadPointer();                       // it is still where they have led it

private:
    static void letGoOfPressed();
};

}  // namespace engine
