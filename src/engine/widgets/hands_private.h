// Hands: who has which pointer, who gets typed text, which list is open. Only the widgets themselves need it.
#pragma once
#include "engine/widgets/controls.h"

namespace engine {

// While one lives nothing on the screen changes, as when it is drawn: every widget is worked out once at most.
class StillScreen {
public:
    StillScreen() { Widget::pass_ = ++passes_; }
    ~StillScreen() { Widget::pass_ = 0; }
    StillScreen(const StillScreen&) = delete;

private:
    static inline unsigned passes_ = 0;
};

// Where the pointer's press went, and everybody who took it.
struct Grab {
    int pointer = 0;
    Ref<Object> under;                          // the topmost thing below the finger
    std::vector<Ref<Component>> takers;
    std::vector<Ref<Component>> draggers;
    Vec2 start;
    double since = 0;                           // real time
    bool holdTold = false, moved = false;
};

class Hands {
public:
    static void handle(const PointerEvent& event);
    static inline Ref<InputField> typedInto;    // in this frame
    static void handleText();
    static void passTime();                     // holds, and lists that glide on

    static Object* topmostAt(Vec2 point);       // what would stop a finger there
    static Object* takerOf(Object* under);      // which object gets the press: it or the nearest one above it that can be pressed
    static bool holds(const Component& taker);

    static inline Ref<Dropdown> openList;
    static inline Ref<InputField> focus;
    static inline Ref<Control> pointedAt;       // by the mouse; fingers point at nothing before they press
    static inline Ref<Control> led;             // where keys have led the pointer ...
    static inline Vec2 ledTo;                   // ... as long as it is still there
    static inline std::vector<Ref<ScrollView>> scrollViews;

private:
    static void press(const PointerEvent& event);
    static void move(const PointerEvent& event);
    static void release(const PointerEvent& event);
    static void beginDrag(Grab& grab, const PointerEvent& event);
    static void turnWheel(const PointerEvent& event);
};

}  // namespace engine
