// What the player's hands do: keys, typed text, and pointers (the mouse, fingers, and those that a script holds).
// The window and scripts feed it the same way, so a game without a display answers exactly as one with it.
#pragma once
#include "engine/core/math.h"

#include <string>
#include <string_view>
#include <vector>

union SDL_Event;

namespace engine {

enum class Key {
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Space, Enter, Escape, Tab, Backspace, Delete,
    LeftControl, LeftShift, LeftAlt, RightControl, RightShift, RightAlt,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Count
};

// One thing that a pointer did. Places are in the interface's space (its middle is 0, y grows upward).
struct PointerEvent {
    enum class Kind { Press, Move, Release, Wheel };
    Kind kind = Kind::Move;
    int pointer = 0;       // 0 is the mouse or the first finger
    Vec2 position;
    Vec2 moved;            // since this pointer's last event; for a wheel, how far it turned
    bool cancelled = false;   // a release that is no click: a drag took the pointer over
};

// One thing that was typed: a key, or finished text. A letter's own key comes before the letter.
struct Typed {
    Key key = Key::None;
    std::string text;
};

class Input {
public:
    // For the game, all through a frame.
    static bool held(Key key);
    static bool pressed(Key key);      // went down in this frame
    static bool released(Key key);     // went up in this frame
    static Vec2 pointer();             // the mouse or the first finger

    // For whoever feeds it: the window, a script, a test. It counts from the next frame on.
    static void press(Key key);
    static void release(Key key);
    static void type(std::string_view text);             // finished text, Korean too
    static void compose(std::string_view unfinished);    // what an input method still puts together
    static void pressPointer(Vec2 position, int pointer = 0);
    static void movePointer(Vec2 position, int pointer = 0);
    static void releasePointer(int pointer = 0);
    static void turnWheel(Vec2 by);
    static void take(const SDL_Event& event);            // from the window
    static void clear();                                 // lets go of everything
    // A field wants typed text: the input method opens beside it, and the keys mean nothing else until it is done.
    static void expectText(bool expected, Vec2 place = {});

    // For the widgets, at the start of a frame: takes over what arrived. A press and its release never share a frame,
    // or a quick tap would be over before the game has looked at the button.
    static void nextFrame();
    static const std::vector<PointerEvent>& pointerEvents();
    static const std::vector<Typed>& typed();            // in its order: Enter ends what was typed before it
    static const std::string& composedText();
    static const std::vector<Key>& typedKeys();          // with the repeats of a key that is held

private:
    static void openInputMethod(bool open, Vec2 place);
    static void takeReturned(const SDL_Event& event);
};

}  // namespace engine
