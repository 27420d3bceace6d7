/*
 * Works out the rectangle of an interface object and moves the object to where it belongs.
 * Questions such as box(), position() or contains() first run layOut, which takes its room from
 * the parent's box, so a request climbs until it meets a canvas or an object without a parent. A
 * parent with a working layout hands out slots instead; both ways end in place(), which sets the
 * object's position. The shared pass_ decides whether an earlier result may serve again: while it
 * is 0, every request computes anew.
 */
#include "engine/widgets/widget.h"

#include "engine/core/lists.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/layout.h"

#include <typeinfo>

namespace engine {

namespace {

// By exact class: these are asked for every widget, several times a frame.
template <class T> T* exactly(const Object& object) {
    // A class derived from T doesn't count; of several exact matches the first wins.
    for (const auto& component : object.components()) {
        const Component& one = *component;
        if (typeid(one) == typeid(T) && !one.isRemoved()) return static_cast<T*>(component.get());
    }
    return nullptr;
}

Vec2 scaled(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }

bool isOneOf(Anchor at, std::initializer_list<Anchor> some) { return contains(some, at); }

bool stretchesAcross(Anchor at) { return isOneOf(at, {Anchor::Fill, Anchor::TopEdge, Anchor::BottomEdge}); }
bool stretchesDown(Anchor at) { return isOneOf(at, {Anchor::Fill, Anchor::LeftEdge, Anchor::RightEdge}); }
bool isOnLeft(Anchor at) { return isOneOf(at, {Anchor::LeftEdge, Anchor::Left, Anchor::TopLeft, Anchor::BottomLeft}); }
bool isOnRight(Anchor at) { return isOneOf(at, {Anchor::RightEdge, Anchor::Right, Anchor::TopRight, Anchor::BottomRight}); }
bool isOnTop(Anchor at) { return isOneOf(at, {Anchor::TopEdge, Anchor::Top, Anchor::TopLeft, Anchor::TopRight}); }
bool isOnBottom(Anchor at) { return isOneOf(at, {Anchor::BottomEdge, Anchor::Bottom, Anchor::BottomLeft, Anchor::BottomRight}); }

}  // namespace

Widget& Widget::of(Object& object) {
    if (Widget* own = exactly<Widget>(object)) return *own;
    return object.add<Widget>();
}

Rect Widget::box() const {
    const_cast<Widget*>(this)->layOut();   // worked out when somebody asks, and kept until something it rests on changes
    return box_;
}

Vec3 Widget::position() const {
    // Called for its effect: laying out may move the object, so it has to come before the position
    // is read.
    box();
    return object().position();
}

Vec2 Widget::centre() const { return toInterface(box().centre()); }

bool Widget::contains(Vec2 point) const {
    const Rect own = box();
    const Placement shown = view() * object().placement();
    // An object scaled to nothing along one direction has no inverse; the two products are then
    // equal and no point lies in it.
    return shown.xx * shown.yy != shown.xy * shown.yx && own.contains(shown.inverse().apply(point));
}

Vec2 Widget::toInterface(Vec2 ownPoint) const {
    box();
    return view().apply(object().placement().apply(ownPoint));
}

Vec2 Widget::fromInterface(Vec2 point) const {
    box();
    return (view() * object().placement()).inverse().apply(point);
}

Placement Widget::view() const {
    const Ref<Canvas> canvas = object().getUpward<Canvas>();
    return canvas ? canvas->view() : Placement{};
}

// Offset counts inward, so at TopRight a move of [10, 5] adds [-10, -5] to it. The object itself
// follows at the next layout.
void Widget::moveBy(Vec2 way) { offset += scaled(way, signs()); }

// Rows come in dozens: their layout places them all once somebody looks.
void Widget::onActivate() {
    const Object* parent = object().parent();
    if (!parent || !exactly<Layout>(*parent)) layOut();
}

Vec2 Widget::signs() const {
    if (anchor.x >= 0) return {1, 1};
    return {isOnRight(at) ? -1.f : 1.f, isOnTop(at) ? -1.f : 1.f};
}

Vec2 Widget::wantedSize(float width) const {
    Vec2 largest;
    for (const auto& component : object().components())
        if (const auto* part = dynamic_cast<const WidgetPart*>(component.get()); part && part->isOn()) {
            const Vec2 wanted = part->wantedSize(width);
            largest = {std::max(largest.x, wanted.x), std::max(largest.y, wanted.y)};
        }
    return largest;
}

float Widget::widthIn(float room) const {
    if (size.x > 0) return size.x;
    // In a room of 300, a size of -40 gives 260 where the anchor stretches; elsewhere it counts
    // like 0 and the parts decide.
    return anchor.x < 0 && stretchesAcross(at) ? std::max(0.f, room + size.x) : wantedSize(0).x;
}

float Widget::heightIn(float room, float width) const {
    if (size.y > 0) return size.y;
    return anchor.x < 0 && stretchesDown(at) ? std::max(0.f, room + size.y) : wantedSize(width).y;
}

void Widget::layOut() {
    if (pass_ != 0 && settledIn_ == pass_) return;
    // Set before the work, so that within one pass a call coming back to this widget ends above.
    settledIn_ = pass_;
    if (const Canvas* canvas = exactly<Canvas>(object())) {
        box_ = Rect::around({}, canvas->area());
        return;
    }
    Object* parent = object().parent();
    if (parent && object().isOn()) {
        if (Layout* layout = exactly<Layout>(*parent); layout && layout->isOn()) {
            // Fills slotSize_ and slotMiddle_, which then stand in for anchor and size; offset
            // still counts.
            layout->placeChildren();
            return place(slotSize_, slotMiddle_);
        }
    }

    const Rect room = parent ? of(*parent).box() : Rect::around({}, interfaceSize());
    const float width = widthIn(room.width), height = heightIn(room.height, width);
    Vec2 middle = room.centre();
    if (anchor.x >= 0) middle = {room.left + room.width * anchor.x, room.bottom + room.height * anchor.y};
    else {
        // Half its own size in from the edge: a strip 50 high at a top of 300 has its middle at
        // 275. A direction that no test matches stays centred.
        if (isOnLeft(at)) middle.x = room.left + width / 2;
        if (isOnRight(at)) middle.x = room.right() - width / 2;
        if (isOnBottom(at)) middle.y = room.bottom + height / 2;
        if (isOnTop(at)) middle.y = room.top() - height / 2;
    }
    place({width, height}, middle);
}

// Puts the object where its rectangle belongs. When somebody moved the object since the last time (a clip, or code that
// sets positions), the widget stays moved: the difference becomes part of its offset.
void Widget::place(Vec2 boxSize, Vec2 middle) {
    const Vec2 pivotInBox = scaled(boxSize, pivot);
    // The pivot is the origin of the object's own space: 200 x 60 with the pivot in the middle
    // starts at [-100, -30].
    box_ = {-pivotInBox.x, -pivotInBox.y, boxSize.x, boxSize.y};
    const Vec2 spot = middle - boxSize / 2 + pivotInBox;

    const Vec3 found = object().localPosition();
    const Object* parent = object().parent();
    const Handle under = parent ? parent->handle() : Handle{};
    if (found.xy() != placed_) {
        // placed_ was measured under the former parent, so after a change the offset is reckoned
        // from the new spot, and only if no Layout stands on the new parent.
        const bool newParent = placedOnce_ && placedUnder_ != under;
        if (!newParent) moveBy(found.xy() - placed_);
        else if (!exactly<Layout>(*object().parent())) moveBy(found.xy() - spot - scaled(offset, signs()));
    }
    placed_ = spot + scaled(offset, signs());
    placedUnder_ = under;
    placedOnce_ = true;
    object().setLocalPosition({placed_, found.z});
}

}  // namespace engine
