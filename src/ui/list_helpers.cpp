#include "ui/list_helpers.h"

#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "world/map/world_map.h"

#include <algorithm>

namespace {

constexpr int most_rows_in_view = 8;

float heightOnScreen(Ref<Object> thing) { return Widget::of(*thing).position().y; }

float heightOf(Ref<Label> row) {
    const Widget& widget = Widget::of(*row->object().parent());
    return widget.size.y > 0 ? widget.size.y : widget.height();
}

}  // namespace

// --- rows in view

void SV_Optimizer::Initialize() {
    SetHeight();
    OnScroll();
}

void SV_Optimizer::SetHeight() {
    float height = 0;
    for (Ref<Label> row : Objects_To_Opt) height += heightOf(row) + Extra_TheLineY;
    Content_RT->size = {0, height};
}

// The rows lie one below the other: only the first is asked where it is, or long lists would take their time.
void SV_Optimizer::OnScroll() {
    const float top = heightOnScreen(Max_Display_Pot), bottom = heightOnScreen(Min_Display_Pot);
    int shown = 0;
    float upperEdge = 0;
    bool first = true;
    for (Ref<Label> row : Objects_To_Opt) {
        if (!row) continue;
        const float height = heightOf(row);
        if (std::exchange(first, false)) upperEdge = heightOnScreen(row->object().parent()) + height / 2;
        const float middle = upperEdge - height / 2;
        const bool inView = shown < most_rows_in_view && middle < top && middle > bottom;
        row->object().setOn(inView);
        shown += inView;
        upperEdge -= height + Extra_TheLineY;
    }
}

void SV_Optimizer::ResetSRPot() { SR->setVertical(1); }
void SV_Optimizer::ClearNull() {}   // lists are built anew each time, and missing rows are skipped

// --- an element in the middle of its view

void ScrollRectEnsureVisible::onStart() {
    mScrollRect = get<ScrollView>();
    mScrollTransform = &mScrollRect->widget();
    mContent = mScrollRect->content ? mScrollRect->content : Ref<Widget>(&Widget::of(*object().child(0)));
    Reset();
}

// A scroll view cuts off what is outside of it, so it is its own mask.
void ScrollRectEnsureVisible::Reset() {
    if (!maskTransform) maskTransform = mScrollTransform;
}

Vec3 ScrollRectEnsureVisible::GetWidgetWorldPoint(Ref<Widget> target) { return Vec3{target->centre(), 0}; }
Vec3 ScrollRectEnsureVisible::GetWorldPointInWidget(Ref<Widget> target, Vec3 worldPoint) { return Vec3{target->fromInterface(worldPoint.xy()), 0}; }

void ScrollRectEnsureVisible::CenterOnItem(Ref<Widget> target) {
    if (!mScrollRect) onStart();   // asked by whoever has just opened the page
    const Vec3 item = GetWorldPointInWidget(mScrollTransform, GetWidgetWorldPoint(target));
    const Vec3 goal = GetWorldPointInWidget(mScrollTransform, GetWidgetWorldPoint(maskTransform));
    const Vec2 hidden = mScrollRect->hiddenSize();
    Vec2 place = mScrollRect->scroll();
    // What fits into the view stands still.
    if (mScrollRect->horizontal && hidden.x > 0) place.x -= (goal.x - item.x) / hidden.x;
    if (mScrollRect->vertical && hidden.y > 0) place.y -= (goal.y - item.y) / hidden.y;
    if (mScrollRect->limited) place = {std::clamp(place.x, 0.f, 1.f), std::clamp(place.y, 0.f, 1.f)};
    mScrollRect->setScroll(place);
}

// --- a button that lets its list be dragged

namespace {

// The finger's release is told to the dragged one first and to the button afterwards: only then do taps count again.
Routine endDragging(FixButtonOnSR&, Ref<NodeManager> map) {
    co_await endOfFrame();
    map->Dragging = false;
}

}  // namespace

bool FixButtonOnSR::dragBegan(const PointerEvent& event) {
    if (MyNodeManager) MyNodeManager->Dragging = true;
    MainScroll->dragBegan(event);
    return true;
}

void FixButtonOnSR::dragged(const PointerEvent& event) { MainScroll->dragged(event); }

void FixButtonOnSR::dragEnded(const PointerEvent& event) {
    MainScroll->dragEnded(event);
    if (!MyNodeManager) return;
    if (isWorking()) endDragging(*this, MyNodeManager);
    else MyNodeManager->Dragging = false;
}

bool FixButtonOnSR::wheelTurned(const PointerEvent& event) { return MainScroll->wheelTurned(event); }
