/*
 * Runs a frame's input and draws the interface. handleInput passes pointer events, then typed
 * text, then time to Hands before it lets go of pressed widgets. draw goes through the canvases
 * from back to front, and paint walks down each one: a widget's own parts first, then its children
 * on top, with placement and tint handed down. Painter::Within sets the space for a scope, so
 * these scopes nest like the objects they stand for.
 */
#include "engine/widgets/widgets.h"

#include "engine/widgets/hands_private.h"
#include "engine/widgets/picture.h"
#include "engine/widgets/skin.h"

namespace engine {

namespace {

void paint(Object& object, Painter& painter, const Placement& parent, Color tint);

void paintChildren(Object& object, Painter& painter, Color tint) {
    // Canvases further down are left out, as draw takes canvases from a list of its own.
    for (std::size_t i = 0; i < object.childCount(); ++i)
        if (Object& child = *object.child(i); !child.get<Canvas>()) paint(child, painter, object.placement(), tint);
}

constexpr float led_gap = 5, led_width = 3, led_corner = 18;

// A mouse shows where it is; keys need a mark. Round buttons get a round one.
void markLed(const Object& object, Painter& painter, Rect box) {
    if (!Widgets::keysLeadPointer() || &Hands::led->object() != &object) return;
    const Rect around = box.grown(led_gap);
    const auto picture = object.get<Picture>();
    const bool isRound = picture && (picture->shape == Shape::Disc || picture->shape == Shape::Pie);
    painter.frame(around, skin::chosen, led_width, isRound ? around.width / 2 : led_corner);
}

void paint(Object& object, Painter& painter, const Placement& parent, Color tint) {
    if (!object.isActive()) return;
    Widget& widget = Widget::of(object);
    if (widget.opacity <= 0) return;
    const Rect box = widget.box();

    std::vector<const WidgetPart*> parts;
    const ScrollView* view = nullptr;
    Placement pressedIn;
    for (const auto& component : object.components()) {
        const auto* part = dynamic_cast<const WidgetPart*>(component.get());
        if (!part || !part->isWorking()) continue;
        parts.push_back(part);
        if (const auto* control = dynamic_cast<const Control*>(part)) {
            // Painting waits for the whole loop, so a control also tints the parts listed before
            // it, and the children.
            tint = tint * control->tint();
            pressedIn.xx = pressedIn.yy = control->scale();
        }
        if (!view) view = dynamic_cast<const ScrollView*>(part);
    }
    // Pressed buttons shrink around their middle, wherever their pivot is.
    pressedIn.x = box.centre().x * (1 - pressedIn.xx);
    // With the centre at 100 and a scale of 0.9 this adds 10, and 100 * 0.9 + 10 is 100 again.
    pressedIn.y = box.centre().y * (1 - pressedIn.yy);

    // The painter already stands in the parent's space, so only the step from there to the object
    // is added.
    const Painter::Within here(painter, parent.inverse() * object.placement() * pressedIn, std::min(widget.opacity, 1.f));
    for (const WidgetPart* part : parts) part->paint(painter, tint);
    markLed(object, painter, box);
    if (!view) return paintChildren(object, painter, tint);
    {
        const Painter::Within clipped(painter, box);
        paintChildren(object, painter, tint);
    }
    view->paintBars(painter);
}

}  // namespace

void Widgets::handleInput() {
    Input::nextFrame();
    for (const PointerEvent& event : std::vector(Input::pointerEvents())) Hands::handle(event);
    Hands::handleText();
    Hands::passTime();
    letGoOfPressed();
}

void Widgets::draw(Painter& painter) {
    const StillScreen still;
    for (Ref<Canvas> canvas : Canvas::backToFront()) {
        if (!canvas->isSeen()) continue;
        const Painter::Within seen(painter, canvas->view());
        paint(canvas->object(), painter, {}, {});
    }
    // Comes last to lie above every canvas; the list itself must stand below one.
    if (const Ref<Dropdown> list = Hands::openList) {
        const Painter::Within seen(painter, list->object().getUpward<Canvas>()->view() * list->object().placement());
        list->paintList(painter);
    }
}

}  // namespace engine
