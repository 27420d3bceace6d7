// What the window reports, as keys, pointers and text.
#include "engine/drawing/painter.h"
#include "engine/input/input.h"

#include <SDL.h>

namespace engine {

namespace {

struct KeyRow {
    SDL_Keycode code;
    Key key;
};
// Looked up by key code, after keyOf has tried letters, digits and function keys by scancode. Both
// Enter keys end up as the same Key.
constexpr KeyRow other_keys[] = {
    {SDLK_LEFT, Key::Left}, {SDLK_RIGHT, Key::Right}, {SDLK_UP, Key::Up}, {SDLK_DOWN, Key::Down},
    {SDLK_HOME, Key::Home}, {SDLK_END, Key::End}, {SDLK_PAGEUP, Key::PageUp}, {SDLK_PAGEDOWN, Key::PageDown},
    {SDLK_SPACE, Key::Space}, {SDLK_RETURN, Key::Enter}, {SDLK_KP_ENTER, Key::Enter}, {SDLK_ESCAPE, Key::Escape},
    {SDLK_TAB, Key::Tab}, {SDLK_BACKSPACE, Key::Backspace}, {SDLK_DELETE, Key::Delete},
    {SDLK_LCTRL, Key::LeftControl}, {SDLK_LSHIFT, Key::LeftShift}, {SDLK_LALT, Key::LeftAlt},
    {SDLK_RCTRL, Key::RightControl}, {SDLK_RSHIFT, Key::RightShift}, {SDLK_RALT, Key::RightAlt},
};

// Holds only while Key lists its letters, digits and function keys without gaps and in the order
// of SDL's scancodes. Whoever reorders the enum breaks keyOf.
Key counted(Key first, int steps) { return static_cast<Key>(static_cast<int>(first) + steps); }

// Letters and digits go by their place on the keyboard, so that they also answer while it writes Korean.
Key keyOf(const SDL_Keysym& symbol) {
    if (symbol.scancode >= SDL_SCANCODE_A && symbol.scancode <= SDL_SCANCODE_Z) return counted(Key::A, symbol.scancode - SDL_SCANCODE_A);
    if (symbol.scancode >= SDL_SCANCODE_1 && symbol.scancode <= SDL_SCANCODE_9) return counted(Key::Digit1, symbol.scancode - SDL_SCANCODE_1);
    // SDL puts 0 behind 9, whereas Key puts Digit0 before Digit1, so 0 can't be counted from 1
    // like the rest.
    if (symbol.scancode == SDL_SCANCODE_0) return Key::Digit0;
    if (symbol.scancode >= SDL_SCANCODE_F1 && symbol.scancode <= SDL_SCANCODE_F12) return counted(Key::F1, symbol.scancode - SDL_SCANCODE_F1);
    for (const KeyRow& row : other_keys)
        if (row.code == symbol.sym) return row.key;
    return Key::None;
}

// Far from anything on the screen, so a pointer that has left the window rests on nothing.
constexpr Vec2 outside{1e6f, 1e6f};   // of the window

Vec2 place(int x, int y) { return windowToInterface({static_cast<float>(x), static_cast<float>(y)}); }

}  // namespace

void Input::take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_KEYDOWN: return press(keyOf(event.key.keysym));
        case SDL_KEYUP: return release(keyOf(event.key.keysym));
        case SDL_TEXTINPUT: return type(event.text.text);
        case SDL_TEXTEDITING: return compose(event.edit.text);
        case SDL_SYSWMEVENT: return takeReturned(event);
        case SDL_MOUSEMOTION: return movePointer(place(event.motion.x, event.motion.y));
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT) pressPointer(place(event.button.x, event.button.y));
            return;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) return;
            // A release carries no place of its own and takes the pointer's last one, so the move
            // has to be queued first.
            movePointer(place(event.button.x, event.button.y));
            return releasePointer();
        case SDL_MOUSEWHEEL: return turnWheel({event.wheel.preciseX, event.wheel.preciseY});
        // Whatever is held when the window loses the keyboard is never reported as let go.
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) clear();
            // With a button still down the pointer keeps its last place, so a drag over the
            // window's edge isn't torn away.
            if (event.window.event == SDL_WINDOWEVENT_LEAVE && !SDL_GetMouseState(nullptr, nullptr)) movePointer(outside);
            return;
        default: return;
    }
}

void Input::openInputMethod(bool open, Vec2 place) {
    // Without a display there is no input method to open, and expectText still works for scripts.
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    // takeReturned lives on these events, which SDL leaves off by default; they are let through
    // only while a field is open.
    SDL_EventState(SDL_SYSWMEVENT, open ? SDL_ENABLE : SDL_DISABLE);
    if (!open) {
        if (SDL_IsTextInputActive()) SDL_StopTextInput();
        return;
    }
    // Turns windowToInterface round by mapping two pixels, which works as long as it only shifts
    // and scales each axis. If pixel (0, 0) lay at (-8, 4.5) and a step were (0.01, -0.01), the
    // place (0, 0) would give pixel (800, 450).
    const Vec2 origin = windowToInterface({0, 0}), step = windowToInterface({1, 1}) - origin;
    const Vec2 pixel{(place.x - origin.x) / step.x, (place.y - origin.y) / step.y};
    const SDL_Rect beside{static_cast<int>(pixel.x), static_cast<int>(pixel.y), 1, 1};
    SDL_SetTextInputRect(&beside);
    // A field that is already open only moves the rectangle. Going on would throw away text that
    // is still on its way to it.
    if (SDL_IsTextInputActive()) return;
    SDL_StartTextInput();
    // What the input method finished after the last field was left belongs to nobody any more.
    SDL_PumpEvents();
    // Flushing reaches only what is already in SDL's queue, hence the pump before it. The two
    // types are neighbours, so the range covers just them.
    SDL_FlushEvents(SDL_TEXTEDITING, SDL_TEXTINPUT);
}

}  // namespace engine
