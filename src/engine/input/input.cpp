/*
 * Collects input in one queue and hands it out frame by frame. The feeding calls only append to
 * the queue or rearrange it; nextFrame empties the last frame's lists and flags, then applies what
 * waits, in order, to the key and pointer states and the typed lists. It stops early at a release
 * whose press was applied in the same frame. The state is shared by the whole program, so
 * nextFrame should run once per frame, before anyone asks.
 */
#include "engine/input/input.h"

#include <algorithm>
#include <array>
#include <deque>

namespace engine {

namespace {

struct Arrived {
    enum class What { KeyDown, KeyUp, Pointer, Text, Composing };
    What what;
    Key key = Key::None;
    PointerEvent pointer;
    std::string text;      // of a key: the syllable that it ends
};

struct KeyState {
    bool held = false, pressed = false, released = false;
};

struct PointerState {
    int pointer;
    Vec2 position;
    bool down = false, pressed = false;
};

std::deque<Arrived> arrived;
std::string unfinished_syllable;   // the last that arrived
std::array<KeyState, static_cast<std::size_t>(Key::Count)> keys;
std::vector<PointerState> pointers{{0, {}}};

std::vector<PointerEvent> pointer_events;
std::vector<Typed> typed_things;
std::string composed_text;
std::vector<Key> typed_keys;
bool expects_text = false;

KeyState& state(Key key) { return keys[static_cast<std::size_t>(key)]; }

PointerState& state(int pointer) {
    for (PointerState& one : pointers)
        if (one.pointer == pointer) return one;
    // A pointer gets its entry when it is first mentioned. The vector may move then, so a
    // reference from an earlier call must not be kept across this one.
    return pointers.emplace_back(PointerState{pointer, {}});
}

// True for a release whose press was applied in this very frame. A repeat of a held key doesn't
// set pressed, so it holds nothing up.
bool mustWait(const Arrived& one) {
    if (one.what == Arrived::What::KeyUp) return state(one.key).pressed;
    return one.what == Arrived::What::Pointer && one.pointer.kind == PointerEvent::Kind::Release && state(one.pointer.pointer).pressed;
}

void takePointer(PointerEvent event) {
    PointerState& one = state(event.pointer);
    switch (event.kind) {
        case PointerEvent::Kind::Press:
            one.position = event.position;
            one.down = one.pressed = true;
            break;
        case PointerEvent::Kind::Move:
            // Has to be worked out before the old position is overwritten.
            event.moved = event.position - one.position;
            one.position = event.position;
            break;
        case PointerEvent::Kind::Release:
            // A release without a press is dropped, such as the real one that follows after clear
            // has already let go.
            if (!one.down) return;
            event.position = one.position;
            one.down = false;
            break;
        case PointerEvent::Kind::Wheel:
            event.position = one.position;
            break;
    }
    pointer_events.push_back(event);
}

void apply(Arrived&& one) {
    switch (one.what) {
        case Arrived::What::KeyDown:
            // Stands before the check for held, so that a repeat moves a text cursor again but
            // never counts as a new press.
            typed_keys.push_back(one.key);
            typed_things.push_back({one.key});
            if (state(one.key).held) return;   // the keyboard's own repeat
            state(one.key).held = state(one.key).pressed = true;
            break;
        case Arrived::What::KeyUp:
            if (!state(one.key).held) return;
            state(one.key).held = false;
            state(one.key).released = true;
            break;
        case Arrived::What::Pointer: takePointer(one.pointer); break;
        case Arrived::What::Text:
            typed_things.push_back({Key::None, one.text});
            // The finished text takes the place of the syllable that was being shown.
            composed_text.clear();
            break;
        case Arrived::What::Composing: composed_text = one.text; break;
    }
}

}  // namespace

bool Input::held(Key key) { return !expects_text && state(key).held; }
bool Input::pressed(Key key) { return !expects_text && state(key).pressed; }
bool Input::released(Key key) { return !expects_text && state(key).released; }
Vec2 Input::pointer() { return state(0).position; }

void Input::press(Key key) {
    // The key remembers the syllable that was open when it went down; type looks for it to find
    // the text's place.
    if (key != Key::None) arrived.push_back({Arrived::What::KeyDown, key, {}, unfinished_syllable});
}
void Input::release(Key key) {
    if (key != Key::None) arrived.push_back({Arrived::What::KeyUp, key});
}

// A blank, an arrow or Enter ends a Korean syllable. The input method hands the syllable over only after that key, but it was first.
void Input::type(std::string_view text) {
    // Finds the first waiting key that went down while this same text was unfinished, and puts the
    // text before it. After composing "한", Space and then the text "한", the queue reads composing,
    // text, Space. With no such key the text goes to the end. Empty text is ruled out because keys
    // pressed outside a syllable carry an empty one.
    const auto endedIt = std::ranges::find_if(arrived, [&](const Arrived& one) { return one.what == Arrived::What::KeyDown && !text.empty() && one.text == text; });
    arrived.insert(endedIt, {Arrived::What::Text, Key::None, {}, std::string(text)});
    unfinished_syllable.clear();
}

void Input::compose(std::string_view unfinished) {
    arrived.push_back({Arrived::What::Composing, Key::None, {}, std::string(unfinished)});
    unfinished_syllable = unfinished;
}

void Input::pressPointer(Vec2 position, int pointer) {
    arrived.push_back({Arrived::What::Pointer, Key::None, {PointerEvent::Kind::Press, pointer, position}});
}
void Input::movePointer(Vec2 position, int pointer) {
    arrived.push_back({Arrived::What::Pointer, Key::None, {PointerEvent::Kind::Move, pointer, position}});
}
void Input::releasePointer(int pointer) {
    arrived.push_back({Arrived::What::Pointer, Key::None, {PointerEvent::Kind::Release, pointer}});
}
void Input::turnWheel(Vec2 by) { arrived.push_back({Arrived::What::Pointer, Key::None, {PointerEvent::Kind::Wheel, 0, {}, by}}); }

void Input::clear() {
    // Empties the queue before the releases go in, or they would be lost too. Presses that were
    // still waiting never happen; what is held stays so until nextFrame applies the releases.
    arrived.clear();
    for (std::size_t i = 0; i < keys.size(); ++i)
        if (keys[i].held) release(static_cast<Key>(i));
    for (const PointerState& one : pointers)
        if (one.down) releasePointer(one.pointer);
    composed_text.clear();
    unfinished_syllable.clear();
}

void Input::expectText(bool expected, Vec2 place) {
    // Only held, pressed and released fall silent. The key states and typed lists go on
    // underneath, so a key that is let go meanwhile isn't stuck when the field closes.
    expects_text = expected;
    if (!expected) {
        composed_text.clear();
        unfinished_syllable.clear();
    }
    openInputMethod(expected, place);
}

void Input::nextFrame() {
    // Flags go before the queue is read: mustWait looks at pressed, and one left from the last
    // frame would hold its release back for ever.
    for (KeyState& key : keys) key.pressed = key.released = false;
    for (PointerState& one : pointers) one.pressed = false;
    pointer_events.clear();
    typed_things.clear();
    typed_keys.clear();

    // Stops at the first event that must wait, and all behind it waits too, so the order holds. A
    // tap that arrives whole gives its press in this frame and its release in the next.
    while (!arrived.empty() && !mustWait(arrived.front())) {
        apply(std::move(arrived.front()));
        arrived.pop_front();
    }
}

const std::vector<PointerEvent>& Input::pointerEvents() { return pointer_events; }
const std::vector<Typed>& Input::typed() { return typed_things; }
const std::string& Input::composedText() { return composed_text; }
const std::vector<Key>& Input::typedKeys() { return typed_keys; }

}  // namespace engine
