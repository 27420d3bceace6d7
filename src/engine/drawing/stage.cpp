/*
 * Keeps the list of what is drawn, tells behaviours when their pictures come into view or leave
 * it, and paints the world from back to front. Painting takes the camera's view, gathers and sorts
 * what meets it, then sends each piece through one painter, with the masks that cut it placed in
 * the display list first. Visibility for behaviours is worked out separately, in reportViews, and
 * painting doesn't change it.
 */
#include "engine/drawing/stage_private.h"

#include "engine/core/world.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/shapes.h"

#include <typeinfo>

namespace engine {

namespace {
// Compares the exact type: a class derived from SpriteRenderer is not a plain picture, so it also
// goes into `changing` and is measured by its own bounds.
bool isPicture(const Drawn& one) { return typeid(one) == typeid(SpriteRenderer); }
}  // namespace

Stage& Stage::current() {
    static Stage stage;
    return stage;
}

void Stage::add(Drawn& one) {
    // `place_` is the index in `drawn`, negative while it isn't there, so adding or removing twice
    // does nothing.
    if (one.place_ >= 0) return;
    one.place_ = static_cast<std::int32_t>(drawn.size());
    drawn.push_back(&one);
    if (!isPicture(one)) changing.push_back(&one);
}

void Stage::remove(Drawn& one) {
    if (one.place_ < 0) return;
    // The last one fills the gap, which spares moving the rest but changes their order; painting
    // sorts anyway. When `one` is itself the last, this still works, because its place is set to
    // -1 only at the end.
    Drawn* last = drawn.back();
    drawn[static_cast<std::size_t>(one.place_)] = last;
    last->place_ = one.place_;
    drawn.pop_back();
    std::erase(changing, &one);
    one.place_ = -1;
    // Forgotten, so that it is reported anew if it comes back within view.
    one.visible_ = false;
}

void Drawn::onActivate() { Stage::current().add(*this); }
void Drawn::onDeactivate() { Stage::current().remove(*this); }
Drawn::~Drawn() { Stage::current().remove(*this); }

namespace {

constexpr float seen_soon = 0.6f;   // units beyond the view: a second on foot

Rect viewOfWorld() {
    const Ref<Camera> camera = Camera::main();
    return camera ? camera->view() : Rect::around({}, interfaceSize() / interface_reference.y * 1.3f);
}

// Nearly all are pictures, and most of those lie around their pivot: where that is seen, so are they. In a fight a thousand of them move.
bool isWithin(const Drawn& one, Rect view) {
    if (isPicture(one)) {
        const PictureShape& shape = shapeOf(static_cast<const SpriteRenderer&>(one).sprite);
        // Only a shortcut for yes: a picture that fails it still has its whole box tested below.
        if (Rect{0, 0, shape.size.x, shape.size.y}.contains(shape.pivot) && view.contains(one.position().xy())) return true;
    }
    return meet(one.bounds(), view);
}

}  // namespace

void Stage::reportViews() {
    const Rect view = viewOfWorld();
    // Noted first and told afterwards: a behaviour may add, remove or destroy drawn things, which
    // would upset a walk through `drawn`. The Refs show which are gone by then.
    std::vector<std::pair<Ref<Drawn>, bool>> changed;
    for (Drawn* one : drawn) {
        if (one->object().components().size() == 1) continue;   // nobody there hears of it
        const bool visible = isWithin(*one, view);
        if (visible == one->visible_) continue;
        one->visible_ = visible;
        changed.emplace_back(one, visible);
    }
    for (const auto& [one, visible] : changed) {
        if (!one) continue;
        for (Ref<Behaviour> behaviour : one->object().all<Behaviour>())
            if (behaviour && behaviour->isWorking())
                guarded(*behaviour, visible ? "coming into view" : "leaving the view", [&] { visible ? behaviour->onVisible() : behaviour->onInvisible(); });
    }
}

bool Stage::Key::operator<(const Key& other) const {
    if (layer != other.layer) return layer < other.layer;
    if (order != other.order) return order < other.order;
    // The greater depth comes first, so it is painted first and lies behind.
    if (depth != other.depth) return depth > other.depth;
    if (inTree != other.inTree) return inTree < other.inTree;
    return component < other.component;
}

void Stage::sort(Rect view) {
    // Parts of a figure share layer, order and often depth, so the hierarchy decides about most neighbours.
    std::uint32_t count = 0;
    // Numbers a parent before its children and these in their order, so at equal layer, order and
    // depth a child is painted over its parent.
    const auto number = [&](const auto& self, const Object& object) -> void {
        if (!object.isActive()) return;
        const std::uint32_t slot = object.handle().slot;
        // Grows with room to spare: slot 100 makes it 214 long.
        if (slot >= placeInTree_.size()) placeInTree_.resize(slot + slot / 2 + 64);
        placeInTree_[slot] = ++count;
        for (std::size_t i = 0; i < object.childCount(); ++i) self(self, *object.child(i));
    };
    for (Ref<Object> root : Scenes::roots()) number(number, *root);

    const Ref<Camera> camera = Camera::main();
    const LayerMask hidden = camera ? camera->hidden : LayerMask();
    sorted_.clear();
    for (Drawn* one : drawn)
        if (!hidden.has(one->object().layer()) && isWithin(*one, view)) {
            const Object& object = one->object();
            sorted_.push_back({static_cast<int>(one->sortingLayer), one->order, object.placement().z, placeInTree_[object.handle().slot],
                               one->handle().slot, one});
        }
    std::ranges::sort(sorted_, std::less<>());
}

void Stage::paint(DisplayList& list, Vec2 pixels) {
    const Rect view = viewOfWorld();
    sort(view);
    const float scale = pixels.y / view.height;
    // World to screen, with y turned over: the view's left and top edges land on 0, 0. A view 2
    // units high on 1080 pixels gives a scale of 540.
    Painter painter(list, Placement{scale, 0, 0, -scale, -view.left * scale, view.top() * scale, 0}, pixels);
    for (const Key& key : sorted_) {
        const std::size_t firstMask = list.masks.size();
        if (key.drawn->masking != Masking::None) {
            // Masks are drawn like any picture, but into the list of masks.
            painter.state().maskCount = 0;
            painter.state().insideMasks = false;
            // Where the masks' shapes begin. They are painted behind the shapes already there,
            // copied to `masks`, and cut off again, so they don't show as pictures themselves.
            const auto shapes = static_cast<std::ptrdiff_t>(list.shapes.size());
            for (const SpriteMask* mask : masks)
                if (mask->cuts(*key.drawn)) mask->paint(painter);
            list.masks.insert(list.masks.end(), list.shapes.begin() + shapes, list.shapes.end());
            list.shapes.resize(static_cast<std::size_t>(shapes));
        }
        painter.state().firstMask = static_cast<int>(firstMask);
        painter.state().maskCount = static_cast<int>(list.masks.size() - firstMask);
        painter.state().insideMasks = key.drawn->masking == Masking::Inside;
        guarded(*key.drawn, "drawing", [&] { key.drawn->paint(painter); });
    }
    // Otherwise the last piece's masks would cut the colliders' outlines too.
    painter.state().maskCount = 0;
    Shapes::paint(painter, view);
}

void Stage::paintWhatIsNear(DisplayList& list, Vec2 pixels) {
    const Rect view = viewOfWorld();
    const float scale = pixels.y / view.height;
    Painter painter(list, Placement{scale, 0, 0, -scale, -view.left * scale, view.top() * scale, 0}, pixels);
    // Neither sorted nor masked, and layers the camera hides are included, so this list is no true
    // picture of the world.
    for (const Drawn* one : drawn)
        if (!isWithin(*one, view) && isWithin(*one, view.grown(seen_soon))) guarded(*one, "drawing", [&] { one->paint(painter); });
}

Rect boundsOf(const Placement& p, Rect box) {
    const Vec2 centre = p.apply(box.centre());
    // For a box of 2 by 1 turned a quarter, xx is 0 and yx is 1 in size, which gives 1 by 2.
    return Rect::around(centre, {std::abs(p.xx) * box.width + std::abs(p.yx) * box.height, std::abs(p.xy) * box.width + std::abs(p.yy) * box.height});
}

// Boxes that merely share an edge don't meet.
bool meet(Rect a, Rect b) { return a.left < b.right() && b.left < a.right() && a.bottom < b.top() && b.bottom < a.top(); }

}  // namespace engine
