/*
 * Moves a content widget behind a view, by finger, wheel or code, and lets it glide on after a
 * flick. Everything that scrolls ends in scrollBy(), the one place that applies the limits, moves
 * the content and reports the change. While a finger drags, dragged() adds up its way and glide()
 * turns that into a speed; once dragEnded() clears the flag, glide() spends the speed. Places are
 * worked out afresh from the content's box, zoom and position, so no scroll offset is stored.
 */
#include "engine/core/lists.h"
#include "engine/widgets/hands_private.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {

constexpr float wheel_step = 60;
constexpr float keeps_speed = 0.05f;       // share of a flick's speed that is left after a second
constexpr float slowest = 15;              // units a second; less looks like standing still
constexpr float bar_width = 5;

}  // namespace

void ScrollView::onActivate() {
    // A view switched off in the middle of a drag or flick starts again at rest.
    speed_ = {};
    dragging_ = false;
    addOnce(Hands::scrollViews, Ref<ScrollView>(this));
}

Widget* ScrollView::contentWidget() const {
    if (content) return content.get();
    Object* first = object().child(0);
    return first ? &Widget::of(*first) : nullptr;
}

// A map can be zoomed: what counts is how large the view shows it.
static Rect shownBox(const Widget& inner) {
    const Rect own = inner.box();
    const Vec2 zoom = inner.object().localScale().xy();
    return {own.left * zoom.x, own.bottom * zoom.y, own.width * zoom.x, own.height * zoom.y};
}

Vec2 ScrollView::hiddenSize() const {
    const Widget* inner = contentWidget();
    if (!inner) return {};
    const Rect shown = shownBox(*inner);
    return {std::max(0.f, shown.width - box().width), std::max(0.f, shown.height - box().height)};
}

// How far the content's left top corner stands outside of the view's.
static Vec2 hiddenBefore(const Widget& inner, Rect view) {
    const Rect own = shownBox(inner);
    const Vec2 at = inner.object().localPosition().xy();
    // Positive when content is hidden to the left or above, negative when there is a gap instead.
    return {view.left - at.x - own.left, at.y + own.top() - view.top()};
}

Vec2 ScrollView::scroll() const {
    const Widget* inner = contentWidget();
    const Vec2 hidden = hiddenSize();
    if (!inner) return {0, 1};
    const Vec2 before = hiddenBefore(*inner, box());
    // 0 is the left end across, but 1 is the top and 0 the bottom in height. An axis with nothing
    // hidden reads as its start, which also avoids dividing by 0.
    return {hidden.x > 0 ? before.x / hidden.x : 0, hidden.y > 0 ? 1 - before.y / hidden.y : 1};
}

void ScrollView::setScroll(Vec2 share) {
    const Widget* inner = contentWidget();
    if (!inner) return;
    const Vec2 hidden = hiddenSize(), before = hiddenBefore(*inner, box());
    // Gives scrollBy() just the difference to the wanted place: with 200 hidden in height, a share
    // of 0.75 leaves 50 above the view.
    scrollBy({before.x - share.x * hidden.x, (1 - share.y) * hidden.y - before.y});
}

void ScrollView::scrollBy(Vec2 way) {
    Widget* inner = contentWidget();
    if (!inner) return;
    const Vec2 hidden = hiddenSize(), before = hiddenBefore(*inner, box());
    // Content moved right hides less on the left, but content moved up hides more above, hence the
    // two signs.
    Vec2 after{before.x - way.x, before.y + way.y};
    if (limited) {
        const Vec2 free = centresWhatFits ? (box().size() - shownBox(*inner).size()) / 2 : Vec2{};
        // Content 60 wide in a view of 100 has 20 free on each side, so its only allowed place is
        // -20, the middle. For larger content free is negative, and the range is 0 to hidden.
        const Vec2 first{std::min(0.f, -free.x), std::min(0.f, -free.y)};
        after = {std::clamp(after.x, first.x, first.x + hidden.x), std::clamp(after.y, first.y, first.y + hidden.y)};
    }
    // glide() may call this with no way to go, so onChange must wait for a real move.
    if (after == before) return;
    inner->moveBy({before.x - after.x, after.y - before.y});
    onChange.invoke();
}

void ScrollView::show(Ref<Widget> part) {
    if (!part) return;
    const Rect view = box(), own = part->box();
    const Vec2 low = widget().fromInterface(part->toInterface({own.left, own.bottom}));
    const Vec2 high = widget().fromInterface(part->toInterface({own.right(), own.top()}));
    Vec2 way;
    // Moves by the least that brings the part into view. If the part is larger than the view, its
    // left edge, and below its top edge, win.
    if (horizontal) way.x = low.x < view.left ? view.left - low.x : high.x > view.right() ? view.right() - high.x : 0;
    if (vertical) way.y = high.y > view.top() ? view.top() - high.y : low.y < view.bottom ? view.bottom - low.y : 0;
    scrollBy(way);
}

bool ScrollView::pointerPressed(const PointerEvent&) {
    // A touch stops a gliding view at once.
    speed_ = {};
    return true;
}

bool ScrollView::dragBegan(const PointerEvent&) {
    const Vec2 hidden = hiddenSize();
    // An axis counts only if it may scroll and has something hidden; without limits any drag is
    // taken.
    dragging_ = !limited || (horizontal && hidden.x > 0) || (vertical && hidden.y > 0);
    speed_ = {};
    return dragging_;
}

void ScrollView::dragged(const PointerEvent& event) {
    const Vec2 way{horizontal ? event.moved.x : 0, vertical ? event.moved.y : 0};
    scrollBy(way);
    // The finger's full way counts towards the speed, even where the limits held the content back.
    dragged_ += way;
}

void ScrollView::dragEnded(const PointerEvent&) { dragging_ = false; }

bool ScrollView::wheelTurned(const PointerEvent& event) {
    const Vec2 hidden = hiddenSize();
    if ((!vertical || hidden.y <= 0) && (!horizontal || hidden.x <= 0)) return false;
    // A wheel that turns one way only moves what there is to move.
    const float turned = event.moved.y != 0 ? event.moved.y : event.moved.x;
    // Height goes first. A positive turn moves the content down, towards its top end.
    scrollBy(vertical && hidden.y > 0 ? Vec2{0, -turned * wheel_step} : Vec2{turned * wheel_step, 0});
    return true;
}

void ScrollView::glide(float realSeconds) {
    // A frame without time would divide by 0 below.
    if (realSeconds <= 0) return;
    if (dragging_) {
        // Smoothed over a few frames: the last one before the finger leaves often stands still.
        speed_ = lerp(speed_, dragged_ / realSeconds, 0.3f);
        // Each frame measures only its own movement.
        dragged_ = {};
        return;
    }
    const Vec2 way = speed_.length() > slowest ? speed_ * realSeconds : Vec2{};
    // The power makes the slowing independent of the frame rate: after half a second about 0.22 of
    // the speed is left, in however many steps.
    speed_ = way == Vec2{} ? Vec2{} : speed_ * std::pow(keeps_speed, realSeconds);
    scrollBy(way);   // also brings back content that has shrunk past the view
}

void ScrollView::paintBars(Painter& painter) const {
    if (!showsBar) return;
    const Rect view = box();
    const Vec2 hidden = hiddenSize(), place = scroll();
    const Color color = skin::ring.withAlpha(0.5f);
    if (vertical && hidden.y > 0) {
        // The bar is to the view as the view is to the content: 200 high with 600 hidden gives 200
        // * 200 / 800 = 50. Below 30 it would be hard to see.
        const float length = std::max(30.f, view.height * view.height / (view.height + hidden.y));
        painter.rect({view.right() - bar_width - 2, lerp(view.bottom, view.top() - length, place.y), bar_width, length}, color, bar_width / 2);
    }
    if (horizontal && hidden.x > 0) {
        const float length = std::max(30.f, view.width * view.width / (view.width + hidden.x));
        painter.rect({lerp(view.left, view.right() - length, place.x), view.bottom + 2, length, bar_width}, color, bar_width / 2);
    }
}

}  // namespace engine
