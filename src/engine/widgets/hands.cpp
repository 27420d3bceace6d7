/*
 * Routes pointer events and typed text to the widgets. A press looks for the topmost object under
 * the pointer, climbs its parents until something takes it, and is remembered as a Grab; later
 * moves and the release go to that grab's takers and draggers, wherever the pointer is by then.
 * Handlers may change the grabs, the focus or the scene, so component lists are copied and grabs
 * looked up again after each round of calls. handleText feeds the focused field, and passTime
 * drives holds and gliding scroll views.
 */
#include "engine/widgets/hands_private.h"

#include "engine/core/time.h"
#include "engine/core/world.h"
#include "engine/widgets/canvas.h"

namespace engine {

namespace {

constexpr float drag_begins_after = 10;   // interface units; less is a finger that trembles

// Holds at most one grab for each pointer. Pointers and references into it go stale when a handler
// leads to another press or release.
std::vector<Grab> grabs;

Grab* grabOf(int pointer) {
    for (Grab& grab : grabs)
        if (grab.pointer == pointer) return &grab;
    return nullptr;
}

PointerTarget* targetIn(Component* component) {
    return component && component->isOn() && !component->isRemoved() ? dynamic_cast<PointerTarget*>(component) : nullptr;
}

bool hasTarget(const Object& object) {
    return std::ranges::any_of(object.components(), [](const auto& one) { return targetIn(one.get()); });
}

// Calls something on each of these components, those that are gone or switched off by now included as far as they exist.
template <class Action> void tellAll(std::vector<Ref<Component>> all, std::string_view what, Action&& action) {
    // The list is taken by value, so it outlives a grab that one of the handlers removes.
    for (Ref<Component> one : all)
        if (auto* target = dynamic_cast<PointerTarget*>(one.get())) guarded(*one, what, [&] { action(*target); });
}

// Asks everything on this object, and returns who said yes.
template <class Question> std::vector<Ref<Component>> askAll(Object& object, std::string_view what, Question&& question) {
    // Collected before anybody is asked, because an answer may add or remove components. targetIn
    // is applied again in the second loop, as an earlier answer may have switched a later
    // component off.
    std::vector<Ref<Component>> all, yes;
    for (const auto& component : object.components())
        if (targetIn(component.get())) all.push_back(component.get());
    for (Ref<Component> one : all)
        if (PointerTarget* target = targetIn(one.get()))
            guarded(*one, what, [&] { if (question(*target)) yes.push_back(one); });
    return yes;
}

// Searches depth first, the last child before the first, and takes an object itself only when none
// of its children was hit. A child may be hit outside its parent's bounds, except below a working
// ScrollView. Nested canvases are skipped, since topmostAt visits them by their own place in the
// order. Zero opacity rules out the whole branch.
Object* topmostBelow(Object& object, Vec2 point) {
    if (!object.isActive()) return nullptr;
    Widget& widget = Widget::of(object);
    if (widget.opacity <= 0) return nullptr;
    const Ref<ScrollView> view = object.get<ScrollView>();
    const bool inside = widget.contains(point);
    if (view && view->isOn() && !inside) return nullptr;
    for (std::size_t i = object.childCount(); i-- > 0;)
        if (Object& child = *object.child(i); !child.get<Canvas>())
            if (Object* found = topmostBelow(child, point)) return found;
    return inside && (widget.blocksTouches || hasTarget(object)) ? &object : nullptr;
}

}  // namespace

Object* Hands::topmostAt(Vec2 point) {
    const StillScreen still;
    const std::vector<Ref<Canvas>> canvases = Canvas::backToFront();
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
        if (!(*canvas)->isSeen()) continue;
        if (Object* found = topmostBelow((*canvas)->object(), point)) return found;
        // The canvas's own object is returned, so the search ends here even though no widget was
        // hit.
        if ((*canvas)->blocksTouches) return &(*canvas)->object();
    }
    return nullptr;
}

// Climbs no further than the canvas: if that has no target either, the answer is null.
Object* Hands::takerOf(Object* under) {
    while (under && !hasTarget(*under)) under = under->get<Canvas>() ? nullptr : under->parent();
    return under;
}

bool Hands::holds(const Component& taker) {
    return std::ranges::any_of(grabs, [&](const Grab& grab) {
        return std::ranges::any_of(grab.takers, [&](Ref<Component> one) { return one == &taker; });
    });
}

void Hands::handle(const PointerEvent& event) {
    switch (event.kind) {
        case PointerEvent::Kind::Press: return press(event);
        case PointerEvent::Kind::Move: return move(event);
        case PointerEvent::Kind::Release: return release(event);
        case PointerEvent::Kind::Wheel: return turnWheel(event);
    }
}

void Hands::press(const PointerEvent& event) {
    // A second press without a release in between first ends the old grab, so its takers still get
    // their release.
    if (grabOf(event.pointer)) release(event);
    // An open list lies over everything: a press on it chooses, a press elsewhere only closes it.
    if (Ref<Dropdown> list = openList) {
        guarded(*list, "choosing from the list", [&] { list->choose(event.position); });
        // No grab is made, so the release that belongs to this press finds nobody to tell and
        // can't click what lies below the list.
        return;
    }
    Object* under = topmostAt(event.position);
    // The field finishes before the press is handed out, so a button's handler already finds the
    // final text. A press on the field itself keeps the focus.
    if (focus && (!under || under != &focus->object())) guarded(*focus, "ending the input", [] { focus->finish(); });

    Grab grab{.pointer = event.pointer, .under = under, .start = event.position, .since = Time::real()};
    for (Object* object = under; object && grab.takers.empty(); object = object->parent()) {
        grab.takers = askAll(*object, "the press", [&](PointerTarget& target) { return target.pointerPressed(event); });
        if (object->get<Control>() || object->get<Canvas>()) break;   // a button that can't be used now still covers what is behind it
    }
    // Stored even when nobody took the press, because beginDrag asks for draggers from `under`
    // upwards, whoever the takers are.
    grabs.push_back(std::move(grab));
}

void Hands::move(const PointerEvent& event) {
    if (event.pointer == 0) {
        Object* under = takerOf(topmostAt(event.position));
        pointedAt = under ? under->get<Control>() : nullptr;
    }
    Grab* grab = grabOf(event.pointer);
    if (!grab) return;
    tellAll(grab->takers, "the move", [&](PointerTarget& target) { target.pointerMoved(event); });
    // The handlers may have ended this grab or moved it within the vector, so the old pointer
    // can't be used any more.
    grab = grabOf(event.pointer);
    if (!grab) return;
    // Moving 6 across and 8 up is a distance of exactly 10 and begins nothing yet; the next bit
    // further does.
    if (!grab->moved && distance(grab->start, event.position) > drag_begins_after) beginDrag(*grab, event);
    if ((grab = grabOf(event.pointer))) tellAll(grab->draggers, "the drag", [&](PointerTarget& target) { target.dragged(event); });
}

// The drag goes to the nearest one that wants it. When that is not the one that was pressed, the press is over and no click.
void Hands::beginDrag(Grab& grab, const PointerEvent& event) {
    // Set before anybody is asked, so the question is put once per press, even when no one wants
    // the drag.
    grab.moved = true;
    std::vector<Ref<Component>> draggers;
    for (Object* object = grab.under.get(); object && draggers.empty(); object = object->get<Canvas>() ? nullptr : object->parent())
        draggers = askAll(*object, "the start of a drag", [&](PointerTarget& target) { return target.dragBegan(event); });

    Grab* still = grabOf(event.pointer);
    if (!still || draggers.empty()) return;
    still->draggers = draggers;
    // If one object took both the press and the drag, it keeps getting moves as well as drags, and
    // its release at the end is a normal one.
    const bool samePlace = !still->takers.empty() && still->takers.front() && &still->takers.front()->object() == &draggers.front()->object();
    if (samePlace) return;
    PointerEvent cancel = event;
    cancel.cancelled = true;
    // The takers are emptied before they are told, so the real release later doesn't reach them a
    // second time. The cancelled flag keeps a Dropdown from opening.
    tellAll(std::exchange(still->takers, {}), "the release", [&](PointerTarget& target) { target.pointerReleased(cancel); });
}

void Hands::release(const PointerEvent& event) {
    const auto found = std::ranges::find_if(grabs, [&](const Grab& grab) { return grab.pointer == event.pointer; });
    if (found == grabs.end()) return;
    // Moved out and erased before anybody is told: handlers find the pointer free, and a release
    // caused by one of them can't tell the same grab twice.
    const Grab grab = std::move(*found);
    grabs.erase(found);
    tellAll(grab.draggers, "the end of a drag", [&](PointerTarget& target) { target.dragEnded(event); });
    tellAll(grab.takers, "the release", [&](PointerTarget& target) { target.pointerReleased(event); });
}

void Hands::turnWheel(const PointerEvent& event) {
    // Each object on the way up to the canvas is asked in turn, and the first one with a yes ends
    // the climb.
    for (Object* object = topmostAt(event.position); object; object = object->get<Canvas>() ? nullptr : object->parent())
        if (!askAll(*object, "the wheel", [&](PointerTarget& target) { return target.wheelTurned(event); }).empty()) return;
}

void Hands::handleText() {
    // Noted before the keys are handled, so a field that Enter closes still counts as the one in
    // use for this frame.
    typedInto = focus;
    if (!focus) return Input::expectText(false);   // also when the field is gone together with its scene
    const Ref<InputField> field = focus;
    guarded(*field, "typing", [&] {
        for (const auto& [key, text] : Input::typed()) {
            // Enter, Tab or a handler may have ended the typing; the rest of this frame's keys is
            // then dropped.
            if (!field || !field->isFocused()) return;
            if (key != Key::None) field->handleKey(key);
            else field->insert(text);
        }
        if (field && field->isFocused()) field->handleComposing();
    });
}

void Hands::passTime() {
    // Goes by index because onHold may add or remove grabs while this runs.
    for (std::size_t i = 0; i < grabs.size(); ++i) {
        Grab& grab = grabs[i];
        if (grab.holdTold) continue;
        for (Ref<Component> taker : std::vector(grab.takers)) {
            const auto* button = dynamic_cast<Button*>(taker.get());
            // Pressed at 10.0 with holdSeconds at 0.5, the hold is told in the first pass from
            // 10.5 on. A press that turned into another object's drag has no takers left, so it
            // doesn't count as held.
            if (!button || Time::real() - grab.since < button->holdSeconds) continue;
            // Marked before onHold runs, so the hold is told once per press, even if the handler
            // takes long or leads back here.
            grabs[i].holdTold = true;
            if (button->isWorking() && button->interactable) guarded(*button, "being held", [&] { button->onHold.invoke(); });
            if (i >= grabs.size()) return;
        }
    }
    std::erase_if(scrollViews, [](Ref<ScrollView> one) { return !one; });
    // A copy is walked, so views may join or leave the list meanwhile.
    for (Ref<ScrollView> view : std::vector(scrollViews))
        if (view && view->isWorking()) view->glide(Time::realDelta());
}

}  // namespace engine
