// What can be pressed, switched, dragged and typed into. Values are set with their setters: these call onChange, from code too,
// but only when the value really changes. The public `initial...` fields are what the data fills in.
// All of it works on while the game is paused.
#pragma once
#include "engine/core/events.h"
#include "engine/input/input.h"
#include "engine/widgets/widget.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {

class Control : public WidgetPart, public PointerTarget {
public:
    bool interactable = true;   // off: it still covers what is behind it, but nothing can be done with it

    void setInteractable(bool value) { interactable = value; }
    virtual Color tint() const;                  // of everything drawn on and below it
    virtual float scale() const { return 1; }
    bool isPointedAt() const;                    // the mouse rests on it, or keys have led the pointer there

protected:
    float edgeWidth() const { return isPointedAt() ? 4 : 2; }   // of what draws its own frame
};

class Button : public Control {
public:
    EventList onPress;        // the pointer went down on it
    EventList onRelease;      // always follows onPress, even if it is hidden, covered or unpressable by then
    EventList onClick;        // pressed, and released over it
    EventList onHold;         // held down for holdSeconds
    float holdSeconds = 0.5f;
    float pressedScale = 0.93f, pointedAtScale = 1.04f;   // the latter while the mouse rests on it
    Color pressedTint{0.78f, 0.72f, 0.66f};
    float restsAtFirst = 0;   // seconds: it appears where somebody taps, and the second half of a double tap would press it unread

    bool isPressed() const;
    void click();             // as if the player had tapped it, if it can be pressed
    void rest(double seconds = 0.6);   // what it does has changed by itself: a tap in haste was meant for something else
    bool isResting() const;

    Color tint() const override;
    float scale() const override;
    void onActivate() override;
    bool pointerPressed(const PointerEvent&) override;   // false when it can't be pressed now
    void pointerReleased(const PointerEvent&) override;

private:
    Vec2 placeWhenPressed_;
    double restsUntil_ = 0;   // in real time: bag and workbench pause the game
};

class Toggle : public Control {
public:
    bool initialValue = false;
    Ref<Object> mark;         // shown while it is on; without one it draws a switch itself
    EventList onChange;

    bool value() const { return value_.value_or(initialValue); }
    void setValue(bool value);
    void setValueSilently(bool value);   // without onChange

    void onActivate() override;
    bool pointerPressed(const PointerEvent&) override { return interactable; }
    void pointerReleased(const PointerEvent&) override;
    void paint(Painter&, Color tint) const override;

private:
    std::optional<bool> value_;
};

class Slider : public Control {
public:
    float from = 0, to = 1;
    bool wholeNumbers = false;
    float initialValue = 0;
    EventList onChange;

    float value() const { return held(value_.value_or(initialValue)); }
    void setValue(float value);          // held within from and to
    void setValueSilently(float value);

    bool pointerPressed(const PointerEvent&) override;
    void pointerMoved(const PointerEvent&) override;
    bool dragBegan(const PointerEvent&) override { return interactable; }
    void paint(Painter&, Color tint) const override;

private:
    float held(float value) const;
    void follow(Vec2 pointer);
    std::optional<float> value_;
};

class Dropdown : public Control {
public:
    std::vector<std::string> options;
    int initialValue = 0;
    float fontSize = 22;
    EventList onChange;

    int value() const { return value_.value_or(initialValue); }
    void setValue(int index);            // held within the options
    void setValueSilently(int index);
    bool isOpen() const;
    void open();
    void close();

    bool pointerPressed(const PointerEvent&) override { return interactable; }
    void pointerReleased(const PointerEvent&) override;
    void onDeactivate() override;
    void paint(Painter&, Color tint) const override;

    void paintList(Painter&) const;      // over everything else, while it is open

private:
    friend class Hands;
    Rect listBox() const;                // in the object's space
    float rowHeight() const;
    int optionAt(Vec2 pointer) const;    // -1 outside of the list
    void choose(Vec2 pointer);
    std::optional<int> value_;
};

class InputField : public Control {
public:
    std::string initialText;
    std::string hint;                    // shown while it is empty
    int maxLetters = 0;                  // 0: no limit. A Korean syllable is one letter
    bool onlyDigits = false;
    float fontSize = 22;
    Align align = Align::Left;
    EventList onChange;
    EventList onFinish;                  // Enter, Escape, or a press elsewhere
    bool keepsKeys = false;              // Enter and Escape end the typing and mean nothing else

    const std::string& text() const { return text_ ? *text_ : initialText; }
    std::string shownText() const;       // with the Korean syllable that is still being put together
    void setText(std::string value);
    void setTextSilently(std::string value);
    bool isFocused() const;
    static Ref<InputField> inUse();      // where the keys of this frame went
    void focus();
    void focusToReplace();               // all that stands there is marked: the next letter takes its place
    void finish();

    bool pointerPressed(const PointerEvent&) override;
    void onDeactivate() override;
    void paint(Painter&, Color tint) const override;

private:
    friend class Hands;
    void insert(std::string_view typed);
    void handleKey(Key key);
    void handleComposing();
    std::string allowed(std::string value) const;
    Rect textBox() const;
    float widthUpTo(std::size_t end) const;
    std::optional<std::string> text_;
    std::string composed_;               // as it was last told
    std::size_t caret_ = 0;              // in bytes, always between letters
    bool marked_ = false;                // the whole text
};

class ScrollView : public WidgetPart, public PointerTarget {
public:
    Ref<Widget> content;                 // its first child unless told otherwise
    bool horizontal = false, vertical = true;
    bool limited = true;                 // the content can't be dragged past its ends
    bool showsBar = true;
    bool centresWhatFits = false;        // else content that is smaller than the view stands in its upper left corner
    EventList onChange;

    Vec2 scroll() const;                 // x: 0 left to 1 right; y: 1 top to 0 bottom. Content that fits stands at (0, 1)
    void setScroll(Vec2 share);
    void setVertical(float share) { setScroll({scroll().x, share}); }
    Vec2 hiddenSize() const;             // by how much the content is larger than the view
    void scrollBy(Vec2 way);             // moves the content to the right and up
    void show(Ref<Widget> part);         // scrolls as far as needed to see it

    bool dragBegan(const PointerEvent&) override;
    void dragged(const PointerEvent&) override;
    void dragEnded(const PointerEvent&) override;
    bool pointerPressed(const PointerEvent&) override;
    bool wheelTurned(const PointerEvent&) override;
    void onActivate() override;
    void paintBars(Painter&) const;      // over its content

private:
    friend class Hands;
    Widget* contentWidget() const;
    void glide(float realSeconds);       // runs on after a flick, and back inside its limits when the content has shrunk
    Vec2 speed_, dragged_;
    bool dragging_ = false;
};

class Joystick : public WidgetPart, public PointerTarget {
public:
    float deadZone = 0.2f;               // share of the way in which it counts as centred
    bool snapX = false, snapY = false;   // an axis is only -1, 0 or 1

    float horizontal() const { return axis().x; }
    float vertical() const { return axis().y; }
    Vec2 axis() const;                   // each -1 to 1, 0 within the dead zone
    void setAxis(Vec2 axis);             // as a script holds it
    void drag(const PointerEvent&);      // for touch areas beside it that pass their events on
    void release();                      // springs back to the middle

    bool pointerPressed(const PointerEvent&) override;
    void pointerMoved(const PointerEvent& event) override { drag(event); }
    void pointerReleased(const PointerEvent&) override { release(); }
    bool dragBegan(const PointerEvent&) override { return true; }
    void onDeactivate() override { release(); }
    void paint(Painter&, Color tint) const override;

private:
    float reach() const;
    Vec2 stick_;                         // -1 to 1, as the finger pushes it
};

}  // namespace engine
