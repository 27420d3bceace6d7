// Widget: the rectangle of an interface object. Every object below a Canvas has one, and what it shows or does is told by
// further components on the same object (Label, Picture, Button ...).
//
//     at = TopLeft, offset = [20, 20], size = [200, 60]     20 from the left and 20 from the top edge of its parent
//     at = BottomRight, offset = [20, 20]                    20 from the right and 20 from the bottom
//     size = [-40, -40]                                      all of its parent but 20 on each side
//     at = TopEdge, size = [0, 50]                           a strip 50 high along the whole top
//
// Code may change every field at any time and ask for the result in the same call: it is worked out when somebody asks.
#pragma once
#include "engine/core/component.h"
#include "engine/core/object.h"
#include "engine/drawing/painter.h"

namespace engine {

// Where it holds on to its parent. The first five stretch with the parent along one or both directions.
enum class Anchor { Fill, TopEdge, BottomEdge, LeftEdge, RightEdge, Centre, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight };

class Widget : public Component {
public:
    Anchor at = Anchor::Fill;
    Vec2 anchor{-1, -1};     // instead of `at`: any point of the parent, from [0, 0] at the bottom left to [1, 1]
    Vec2 offset;             // from there inward; from the middle, to the right and up
    Vec2 size;               // 0: as large as what it shows. Where it stretches, 0 is all of the parent and less than 0 leaves a margin
    Vec2 pivot{0.5f, 0.5f};  // the point of its own rectangle around which the object turns and scales
    float opacity = 1;       // with everything below it; at 0 it can't be pressed
    bool blocksTouches = false;   // what lies behind it gets no press, even where nothing here can be pressed

    Rect box() const;                  // its rectangle in the object's own space
    float width() const { return box().width; }
    float height() const { return box().height; }
    Vec3 position() const;             // the object's, up to date
    Vec2 centre() const;               // in the interface's space, as is the pointer
    bool contains(Vec2 point) const;   // a point of the interface's space
    Vec2 toInterface(Vec2 ownPoint) const;
    Vec2 fromInterface(Vec2 point) const;

    void moveBy(Vec2 way);             // to the right and up, whatever it holds on to
    void setOpacity(float value) { opacity = value; }
    void setHeight(float value) { size.y = value; }

    static Widget& of(Object& object);   // the object's rectangle; it gets one that fills its parent when it has none

    void onActivate() override;

private:
    friend class Layout;
    friend class StillScreen;
    static inline unsigned pass_ = 0;
    void layOut();
    void place(Vec2 boxSize, Vec2 middle);
    float widthIn(float room) const;
    float heightIn(float room, float width) const;
    Vec2 wantedSize(float width) const;
    Vec2 signs() const;                // turns "inward" into "to the right and up", and back
    Placement view() const;

    Rect box_;
    Vec2 slotSize_, slotMiddle_;       // what its parent's layout gave it
    unsigned settledIn_ = 0;           // the last pass in which it was worked out
    Vec2 placed_;                      // where the object was put; found elsewhere, somebody has moved it since
    Handle placedUnder_;
    bool placedOnce_ = false;
};

// Base of everything that stands on an object together with a Widget.
class WidgetPart : public Component {
public:
    Widget& widget() const { return Widget::of(object()); }
    Rect box() const { return widget().box(); }
    Vec3 position() const { return widget().position(); }

    // How large it would like to be; width 0: as wide as it wants.
    virtual Vec2 wantedSize(float /*width*/) const { return {}; }
    // Draws into the widget's box. What is below the object comes on top.
    virtual void paint(Painter&, Color /*tint*/) const {}
};

// What a component does with pointers: derive from it beside Behaviour or WidgetPart. A press goes to the topmost object under
// the pointer, and from there upward until one takes it. Whoever took it gets every move and the release, come what may.
class PointerTarget {
public:
    virtual ~PointerTarget() = default;
    virtual bool pointerPressed(const PointerEvent&) { return false; }     // true: takes it
    virtual void pointerMoved(const PointerEvent&) {}
    virtual void pointerReleased(const PointerEvent&) {}
    // A drag begins once a pressed pointer has moved a little; a scroll view can take it from a button that was pressed.
    virtual bool dragBegan(const PointerEvent&) { return false; }          // true: takes it
    virtual void dragged(const PointerEvent&) {}
    virtual void dragEnded(const PointerEvent&) {}
    virtual bool wheelTurned(const PointerEvent&) { return false; }        // true: takes it
};

}  // namespace engine
