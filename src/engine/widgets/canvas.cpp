/*
 * Keeps the list of active canvases and works out where each one stands on the screen. Canvases
 * enter the list on activation and leave it on deactivation; backToFront sorts it in place, and
 * Hands searches the result from its end. For a canvas in the world, view and isSeen depend on the
 * main camera.
 */
#include "engine/widgets/canvas.h"

#include "engine/drawing/camera.h"
#include "engine/drawing/drawing.h"
#include "engine/widgets/widgets.h"

namespace engine {

namespace {
std::vector<Ref<Canvas>> working;   // the one shown last is the last
}

void Canvas::onActivate() {
    Drawing::setInterface(Widgets::draw);
    working.push_back(this);
}
void Canvas::onDeactivate() { std::erase(working, Ref<Canvas>(this)); }

std::vector<Ref<Canvas>> Canvas::backToFront() {
    std::erase_if(working, [](Ref<Canvas> one) { return !one; });
    std::ranges::stable_sort(working, [](Ref<Canvas> a, Ref<Canvas> b) {
        // False sorts before true, so a world canvas with order 50 still lies behind an interface
        // one with order 0. Equal ones stay as they stood.
        return std::pair(!a->inWorld, a->order) < std::pair(!b->inWorld, b->order);
    });
    return working;
}

Vec2 Canvas::area() const { return inWorld ? size : interfaceSize(); }

Placement Canvas::view() const {
    Placement seen;
    if (inWorld) {
        const Ref<Camera> camera = Camera::main();
        if (!camera) return seen;
        const Vec2 place = camera->worldToScreen(object().position().xy());
        // Where one world unit spans 100 on the screen, the default gives 100 * 0.0018 = 0.18.
        const float scale = (camera->worldToScreen(object().position().xy() + Vec2{0, 1}) - place).length() * unitsPerPixel;
        seen.xx = seen.yy = scale;
        seen.x = place.x;
        seen.y = place.y;
    }
    return seen * object().placement().inverse();
}

bool Canvas::isSeen() const {
    if (!inWorld) return true;
    const Ref<Camera> camera = Camera::main();
    return camera && !camera->hidden.has(object().layer()) && camera->sees(Rect::around(object().position().xy(), size * unitsPerPixel));
}

}  // namespace engine
