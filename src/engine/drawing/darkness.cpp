/*
 * Lays one picture of darkness over the camera's view, thinned and coloured where lights reach.
 * Active lights stand in the current stage's list; paint reads them there and gathers, for each
 * coarse cell, how much darkness is left and what colour was added. The cells then become
 * premultiplied pixels of an image made for this frame, which goes into the painter's list and is
 * stretched over the view.
 */
#include "engine/drawing/darkness.h"

#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/drawing/stage_private.h"

namespace engine {

namespace {

constexpr float pixels_per_cell = 8;   // light changes so softly that a coarse image of it does

// A flame's unrest: three waves that never meet the same way, different for each flame.
float flame(double seconds, std::uint32_t which) {
    const auto wave = [&](double speed) { return std::sin(seconds * speed + which * 1.7); };
    return static_cast<float>((wave(9) + wave(13.7) + wave(23.1)) / 3);
}

}  // namespace

void Light::onActivate() { addOnce(Stage::current().lights, this); }
void Light::onDeactivate() { std::erase(Stage::current().lights, this); }
// The list holds bare pointers, so a light must leave it even if it goes without being
// deactivated.
Light::~Light() { std::erase(Stage::current().lights, this); }

Rect Darkness::bounds() const {
    const Ref<Camera> camera = Camera::main();
    return camera ? camera->view() : Rect{};
}

void Darkness::paint(Painter& painter) const {
    const Rect view = bounds();
    if (view.width <= 0 || color.a <= 0) return;
    const auto reaches = [&view](const Light* light) { return view.grown(light->radius).contains(light->position().xy()); };
    // A plain rectangle needs no image made for the frame, so a still view can be found equal to
    // the last one.
    if (std::ranges::none_of(Stage::current().lights, reaches)) return painter.rect(view, color);
    const float cell = pixels_per_cell / painter.pixelsPerUnit();
    const int width = static_cast<int>(std::ceil(view.width / cell)), height = static_cast<int>(std::ceil(view.height / cell));

    struct Cell { float dark = 1, r = 0, g = 0, b = 0; };
    std::vector<Cell> cells(static_cast<std::size_t>(width * height));
    for (const Light* light : Stage::current().lights) {
        const Vec2 at = light->position().xy();
        const float strength = light->strength * (1 + light->flicker * flame(Time::now(), light->handle().slot));
        const float radius = light->radius, reach = radius / cell;
        // Rows count downward from the view's top while the world's y goes up. The middle may lie
        // outside the grid.
        const Vec2 middle{(at.x - view.left) / cell, (view.top() - at.y) / cell};
        const auto within = [](float v, int most) { return std::clamp(static_cast<int>(v), 0, most); };
        for (int y = within(middle.y - reach, height); y < within(middle.y + reach + 1, height); ++y)
            for (int x = within(middle.x - reach, width); x < within(middle.x + reach + 1, width); ++x) {
                const float far = distance({static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f}, middle) / reach;
                if (far >= 1) continue;
                // Fades softly toward the rim: halfway out, at strength 1, (1 - 0.25) squared =
                // 0.56 of the darkness goes.
                const float lit = std::clamp((1 - far * far) * (1 - far * far) * strength, 0.f, 1.f), tint = lit * light->color.a;
                Cell& c = cells[static_cast<std::size_t>(y * width + x)];
                // Lights multiply what is left, so two that take half each leave a quarter, in
                // whatever order they come.
                c.dark *= 1 - lit;
                c.r += light->color.r * tint, c.g += light->color.g * tint, c.b += light->color.b * tint;
            }
    }

    Image image(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Cell& c = cells[static_cast<std::size_t>(y * width + x)];
            const float alpha = color.a * c.dark;
            const auto byte = [](float v) { return static_cast<std::uint32_t>(std::clamp(v, 0.f, 1.f) * 255 + 0.5f); };
            // The lights' colour doesn't raise alpha, so it is added to what lies behind instead
            // of covering it.
            image.row(y)[x] = byte(alpha) << 24 | byte(color.r * alpha + c.r * color.a) << 16 | byte(color.g * alpha + c.g * color.a) << 8 |
                              byte(color.b * alpha + c.b * color.a);
        }
    image.surroundWith(Surround::Edge);
    // A patch only points to its image, so the list keeps the image until it is cleared.
    const Image& kept = painter.list_.ownImages.emplace_back(std::move(image));
    const Vec2 size{static_cast<float>(width) * cell, static_cast<float>(height) * cell};
    painter.piece(kept, {view.left, view.top() - size.y, size.x, size.y}, {0, 0, static_cast<float>(width), static_cast<float>(height)}, {});
}

}  // namespace engine
