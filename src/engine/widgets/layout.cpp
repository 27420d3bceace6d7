/*
 * Works out sizes and places for an object's active children and moves them there. wantedSize()
 * and placeChildren() both go through plan(), which collects the children, lets stack(), line() or
 * grid() arrange them inside the padding, and adds the padding afterwards. Each of the two keeps
 * its own last answer, and holds() decides whether that still stands before anything is planned
 * anew. Plans count y downwards from the top left corner; only placeChildren() turns that into the
 * upward y of boxes.
 */
#include "engine/widgets/layout.h"

#include "engine/core/object.h"

namespace engine {

namespace {

float widest(const std::vector<Vec2>& sizes) {
    float most = 0;
    for (Vec2 size : sizes) most = std::max(most, size.x);
    return most;
}
float highest(const std::vector<Vec2>& sizes) {
    float most = 0;
    for (Vec2 size : sizes) most = std::max(most, size.y);
    return most;
}

// 0 at the start of the free room, 1 at its end.
float share(Align align) { return align == Align::Left ? 0 : align == Align::Centre ? 0.5f : 1; }
float share(VerticalAlign align) { return align == VerticalAlign::Top ? 0 : align == VerticalAlign::Middle ? 0.5f : 1; }

}  // namespace

// The children that take part, their sizes, and where each one's top left corner goes (to the right and down).
struct Layout::Plan {
    std::vector<Widget*> children;
    std::vector<Vec2> sizes, corners;
    Vec2 whole;
};

Vec2 Layout::wantedSize(float width) const {
    // Height 0 stands for an open height, so nothing is shared out or aligned downwards here.
    const Rect room{0, 0, width, 0};
    if (!holds(wanted_, room)) keep(wanted_, room, plan(room.size()));
    return wanted_.whole;
}

void Layout::placeChildren() const {
    const Rect room = box();
    // The check doesn't look at where the children stand now: one that was moved by other means
    // stays there until something in the answer changes.
    if (holds(placed_, room)) return;
    const Plan made = plan(room.size());
    keep(placed_, room, made);
    for (std::size_t i = 0; i < made.children.size(); ++i) {
        Widget& child = *made.children[i];
        child.slotSize_ = made.sizes[i];
        // From a corner counted downwards to a middle counted upwards: with the room's top at 100,
        // a corner at 20 and a height of 30, the middle is at 100 - 20 - 15 = 65.
        child.slotMiddle_ = {room.left + made.corners[i].x + made.sizes[i].x / 2, room.top() - made.corners[i].y - made.sizes[i].y / 2};
        child.place(child.slotSize_, child.slotMiddle_);
    }
}

// Walks the active children in step with the remembered ones, so a child added, removed, switched
// on or off, or put in another order makes the answer stale. An answer never filled has no fields
// and fails at once. A new field that affects the arrangement has to go into fields() as well, or
// changing it goes unnoticed here.
bool Layout::holds(const Answer& answer, Rect room) const {
    if (room != answer.room || answer.fields != fields()) return false;
    std::size_t next = 0;
    for (std::size_t i = 0; i < object().childCount(); ++i) {
        const Object* child = object().child(i);
        if (!child->isOn() || child->isDestroyed()) continue;
        if (next == answer.children.size()) return false;
        const Answer::Child& then = answer.children[next++];
        const Widget* widget = then.widget.get();
        if (!widget || &widget->object() != child || widget->size != then.size || widget->at != then.at) return false;
        // The child is asked again for the width it had then. This is how a longer text in a child
        // gets noticed although its own size fields are the same.
        if (then.width >= 0 && widget->wantedSize(then.width) != then.wanted) return false;
    }
    // Fewer active children than remembered also means that the plan is old.
    return next == answer.children.size();
}

// False when the fields compared in holds() already settle the child's size, which saves asking
// for its content. In a grid with both cell sides given, what a child wants plays no part.
bool Layout::dependsOnContent(const Widget& child) const {
    if (arrange == Arrange::Grid && cell.x > 0 && cell.y > 0) return false;
    const bool fillsAcross = arrange == Arrange::Column && child.at == Anchor::Fill;
    return child.size.y <= 0 || (child.size.x <= 0 && !fillsAcross);
}

void Layout::keep(Answer& answer, Rect room, const Plan& plan) const {
    answer = {fields(), room, {}, plan.whole};
    for (std::size_t i = 0; i < plan.children.size(); ++i) {
        Widget& child = *plan.children[i];
        // The planned width, after any sharing out, is the one holds() will ask with. -1 marks a
        // child that need not be asked.
        const float width = dependsOnContent(child) ? plan.sizes[i].x : -1;
        answer.children.push_back({&child, child.size, width < 0 ? Vec2{} : child.wantedSize(width), width, child.at});
    }
}

Layout::Plan Layout::plan(Vec2 room) const {
    Plan plan;
    for (std::size_t i = 0; i < object().childCount(); ++i)
        if (Object& child = *object().child(i); child.isOn() && !child.isDestroyed()) plan.children.push_back(&Widget::of(child));

    // With room 0 on an axis the layout is asked how much it wants there.
    const Vec2 inner{std::max(0.f, room.x - 2 * padding.x), std::max(0.f, room.y - 2 * padding.y)};
    switch (arrange) {
        case Arrange::Column: stack(plan, inner); break;
        case Arrange::Row: line(plan, inner); break;
        case Arrange::Grid: grid(plan, inner); break;
    }
    // The arrangements count from 0 inside the padding, so each corner moves in by it once, here.
    for (Vec2& corner : plan.corners) corner += padding;
    plan.whole += padding * 2;
    return plan;
}

void Layout::stack(Plan& plan, Vec2 room) const {
    for (const Widget* child : plan.children) {
        // The width comes first, because the height of content can depend on it.
        const float width = child->widthIn(room.x);
        plan.sizes.push_back({width, child->size.y > 0 ? child->size.y : child->wantedSize(width).y});
    }
    // There is one gap fewer than there are children. Without children the length is 0, not a
    // negative gap.
    float length = plan.sizes.empty() ? 0 : spacing.y * static_cast<float>(plan.sizes.size() - 1);
    for (Vec2 size : plan.sizes) length += size.y;
    // Room 300, gaps of 10 and heights 50 (its own), 30 and 40 (from content) make a length of
    // 140. The free 160 adds 80 to each of the last two, giving 110 and 120, and the length
    // becomes 300.
    if (sharesRoom && room.y > length) length += shareOut(plan, room.y - length, &Vec2::y);

    plan.whole = {room.x > 0 ? room.x : widest(plan.sizes), length};
    // When the children are longer than the room, this starts at 0, so they run over at the bottom
    // and not at the top.
    float y = std::max(0.f, room.y - length) * share(verticalAlign);
    for (Vec2 size : plan.sizes) {
        plan.corners.push_back({(plan.whole.x - size.x) * share(align), y});
        y += size.y + spacing.y;
    }
}

void Layout::line(Plan& plan, Vec2 room) const {
    for (const Widget* child : plan.children) {
        // Here the width has to come from the child itself: a row hands out no width until
        // shareOut().
        const float width = child->size.x > 0 ? child->size.x : child->wantedSize(0).x;
        // With a given room the child fits its height to it; with an open one its own size counts,
        // then its content's.
        const float height = room.y > 0 ? child->heightIn(room.y, width) : child->size.y > 0 ? child->size.y : child->wantedSize(width).y;
        plan.sizes.push_back({width, height});
    }
    float length = plan.sizes.empty() ? 0 : spacing.x * static_cast<float>(plan.sizes.size() - 1);
    for (Vec2 size : plan.sizes) length += size.x;
    if (sharesRoom && room.x > length) length += shareOut(plan, room.x - length, &Vec2::x);

    plan.whole = {length, room.y > 0 ? room.y : highest(plan.sizes)};
    // After sharing out, the length equals the room and align has nothing left to move.
    float x = std::max(0.f, room.x - length) * share(align);
    for (Vec2 size : plan.sizes) {
        plan.corners.push_back({x, (plan.whole.y - size.y) * share(verticalAlign)});
        x += size.x + spacing.x;
    }
}

void Layout::grid(Plan& plan, Vec2 room) const {
    Vec2 each = cell;
    // Children are measured only if the cell leaves a side open. The largest wanted side then goes
    // for every cell.
    if (each.x <= 0 || each.y <= 0) {
        std::vector<Vec2> wanted;
        for (const Widget* child : plan.children) {
            const float width = each.x > 0 ? each.x : child->size.x > 0 ? child->size.x : child->wantedSize(0).x;
            wanted.push_back({width, child->size.y > 0 ? child->size.y : child->wantedSize(width).y});
        }
        if (each.x <= 0) each.x = widest(wanted);
        if (each.y <= 0) each.y = highest(wanted);
    }
    const int count = static_cast<int>(plan.children.size());
    int across = columns;
    // The last column has no gap after it, so one spacing is added to the room: 320 wide with
    // cells of 100 and gaps of 10 gives 330.01 / 110, so 3 columns. The 0.01 keeps a rounding
    // error from losing a column that just fits. Without a width everything goes into one row.
    if (across <= 0) across = room.x > 0 && each.x + spacing.x > 0 ? static_cast<int>((room.x + spacing.x + 0.01f) / (each.x + spacing.x)) : count;
    // At least 1, since the next lines divide by it: an empty grid or a cell wider than the room
    // would give 0.
    across = std::max(1, across);
    // Rows are rounded up: 7 children in 3 columns take (7 + 2) / 3 = 3. With fewer children than
    // columns only the filled ones count, so that align moves what is really there.
    const int filled = std::min(across, count), rows = (count + across - 1) / across;
    const Vec2 step = each + spacing;
    const Vec2 used{std::max(0.f, static_cast<float>(filled) * step.x - spacing.x), std::max(0.f, static_cast<float>(rows) * step.y - spacing.y)};

    plan.whole = {room.x > 0 ? room.x : used.x, used.y};
    const Vec2 start{(plan.whole.x - used.x) * share(align), std::max(0.f, room.y - used.y) * share(verticalAlign)};
    for (int i = 0; i < count; ++i) {
        plan.sizes.push_back(each);
        // Filled row by row: with 3 columns, child 4 (counted from 0) goes to column 1 of row 1.
        plan.corners.push_back(start + Vec2{static_cast<float>(i % across) * step.x, static_cast<float>(i / across) * step.y});
    }
}

// Gives the free room to the children without a size of their own, in equal parts. Returns how much went.
float Layout::shareOut(Plan& plan, float free, float Vec2::* axis) const {
    // Judged by the child's own size field, not by the planned size, which already holds what its
    // content wants.
    const auto takesPart = [&](std::size_t i) { return plan.children[i]->size.*axis <= 0; };
    float takers = 0;
    for (std::size_t i = 0; i < plan.sizes.size(); ++i) takers += takesPart(i) ? 1.f : 0.f;
    // With no takers the free room stays free, and the caller aligns the children in it.
    if (takers == 0) return 0;
    for (std::size_t i = 0; i < plan.sizes.size(); ++i)
        if (takesPart(i)) plan.sizes[i].*axis += free / takers;
    return free;
}

}  // namespace engine
