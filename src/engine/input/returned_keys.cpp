// IBus gives back what is no Korean letter, or ends one, by a way that SDL doesn't hear: to whoever writes Korean, blanks, digits,
// Enter, Backspace and the arrows would be dead. So they are seen on their way in.
#include "engine/input/input.h"

#include <SDL.h>
#include <SDL_syswm.h>
#undef None   // of the window system

#include <algorithm>
#include <string_view>

namespace engine {

#ifdef SDL_VIDEO_DRIVER_X11
namespace {

struct Returned {
    unsigned code;   // of the key, to the window system
    Key key;
    SDL_Keycode name;
    std::string_view text;
};
constexpr Returned returned_keys[] = {
    {22, Key::Backspace, SDLK_BACKSPACE, ""}, {23, Key::Tab, SDLK_TAB, ""}, {36, Key::Enter, SDLK_RETURN, ""}, {9, Key::Escape, SDLK_ESCAPE, ""},
    {110, Key::Home, SDLK_HOME, ""}, {115, Key::End, SDLK_END, ""}, {119, Key::Delete, SDLK_DELETE, ""},
    {113, Key::Left, SDLK_LEFT, ""}, {114, Key::Right, SDLK_RIGHT, ""}, {65, Key::Space, SDLK_SPACE, " "},
    {10, Key::Digit1, SDLK_1, "1"}, {11, Key::Digit2, SDLK_2, "2"}, {12, Key::Digit3, SDLK_3, "3"}, {13, Key::Digit4, SDLK_4, "4"}, {14, Key::Digit5, SDLK_5, "5"},
    {15, Key::Digit6, SDLK_6, "6"}, {16, Key::Digit7, SDLK_7, "7"}, {17, Key::Digit8, SDLK_8, "8"}, {18, Key::Digit9, SDLK_9, "9"}, {19, Key::Digit0, SDLK_0, "0"},
};

// Others give keys back so that SDL hears them, but not always at once: they would count twice.
bool writesWithIBus() {
    const char* const method = SDL_getenv("XMODIFIERS");
    return method && std::string_view(method).find("@im=ibus") != std::string_view::npos;
}

// SDL reports a key that it has heard right behind the window system's own event.
bool isHeard(SDL_Keycode name) {
    SDL_Event next;
    return SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_KEYDOWN, SDL_KEYDOWN) == 1 && next.key.keysym.sym == name;
}

}  // namespace

void Input::takeReturned(const SDL_Event& event) {
    const SDL_SysWMmsg& message = *event.syswm.msg;
    if (!writesWithIBus() || message.subsystem != SDL_SYSWM_X11 || message.msg.x11.event.type != KeyPress) return;
    const XKeyEvent& pressed = message.msg.x11.event.xkey;
    const auto returned = std::ranges::find(returned_keys, pressed.keycode, &Returned::code);
    if (returned == std::end(returned_keys) || (pressed.state & (ShiftMask | ControlMask | Mod1Mask)) || isHeard(returned->name)) return;
    if (returned->key == Key::Backspace && !composedText().empty()) return;   // it took a letter off the syllable
    press(returned->key);
    if (!returned->text.empty()) type(returned->text);
    release(returned->key);
}
#else
void Input::takeReturned(const SDL_Event&) {}
#endif

}  // namespace engine
