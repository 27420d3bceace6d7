#include "engine/drawing/drawing.h"

#include "engine/core/time.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/stage_private.h"
#include "engine/physics/physics.h"
#include "engine/platform/window.h"

#include <optional>

#include <malloc.h>

namespace engine {

namespace {

constexpr float window_bar_color = 0.07f;   // behind a scene without a background
constexpr int frames_between_looks = 10;    // ahead
constexpr int full_resolution = 720;        // rows; so many or more mean the window's own, or outlines blur on large screens

// Images may take so many bytes for each pixel of the window. Beyond that go those that nobody has seen for so many frames.
constexpr std::size_t room_on_the_way = 12, room_in_a_place = 40;
constexpr unsigned long unused_on_the_way = 20, unused_in_a_place = 120;

bool sceneIsHidden = false;
std::function<void(Painter&)> paintExpected;

float scaleOf(Vec2 pixels) { return std::min(pixels.x / interface_reference.x, pixels.y / interface_reference.y); }

// A picture in the making: the scene, perhaps coarser than the window, and the interface over it.
class Frame {
public:
    // False when nothing has changed since the last time.
    bool draw(Vec2 pixels, int sceneRows, const std::function<void(Painter&)>& interface, bool forAPicture = false) {
        Preparing images(scaleOf(pixels), forAPicture);
        const bool coarse = sceneRows < std::min(full_resolution, static_cast<int>(pixels.y));
        bool isNew = fit(canvas_, pixels) || forAPicture;   // pictures don't depend on what was seen before them
        const Vec2 scenePixels = coarse ? Vec2{std::round(pixels.x * static_cast<float>(sceneRows) / pixels.y), static_cast<float>(sceneRows)} : pixels;
        next_.clear();
        if (coarse) {
            const bool sceneIsNew = fit(sceneCanvas_, scenePixels) || forAPicture;
            nextScene_.clear();
            paintScene(nextScene_, scenePixels);
            if (sceneIsNew || !nextScene_.sameAs(scene_)) {
                sceneIsNew ? nextScene_.drawOn(sceneCanvas_) : nextScene_.drawChangesOn(sceneCanvas_, scene_);
                sceneCanvas_.surroundWith(Surround::Edge);
                isNew = true;   // the list names the scene's canvas, whatever is on it
            }
            std::swap(scene_, nextScene_);
            addScaled(sceneCanvas_, pixels);
        } else paintScene(next_, pixels);

        paintOver(next_, pixels, interface);
        if (!forAPicture) lookAhead(scenePixels, pixels);
        if (images.finish()) {
            forget();
            return draw(pixels, sceneRows, interface, forAPicture);
        }

        const bool changes = isNew || !next_.sameAs(shown_);
        if (isNew) next_.drawOn(canvas_);
        else if (changes) next_.drawChangesOn(canvas_, shown_);
        std::swap(shown_, next_);
        return changes;
    }

    const Image& canvas() const { return canvas_; }
    void forget() { shown_.clear(), scene_.clear(); }   // they point to images; whatever comes next is painted whole

private:
    static bool fit(Image& canvas, Vec2 pixels) {
        const int width = static_cast<int>(pixels.x), height = static_cast<int>(pixels.y);
        if (canvas.width == width && canvas.height == height) return false;
        canvas = Image(width, height);
        return true;
    }

    static void paintScene(DisplayList& list, Vec2 pixels) {
        Painter background(list, Placement{}, pixels);
        background.rect({0, 0, pixels.x, pixels.y}, {window_bar_color, window_bar_color, window_bar_color});
        std::optional<ForLater> behindTheCurtain;
        if (sceneIsHidden) behindTheCurtain.emplace();
        Stage::current().paint(list, pixels);
    }

    static void paintOver(DisplayList& list, Vec2 pixels, const std::function<void(Painter&)>& paint) {
        const float scale = scaleOf(pixels);
        Painter painter(list, Placement{scale, 0, 0, -scale, pixels.x / 2, pixels.y / 2, 0}, pixels);
        if (paint) paint(painter);
    }

    // What the player will walk up to, or open.
    void lookAhead(Vec2 scenePixels, Vec2 pixels) {
        if (++sinceLook_ < frames_between_looks) return;
        sinceLook_ = 0;
        const ForLater soon;
        ahead_.clear();
        Stage::current().paintWhatIsNear(ahead_, scenePixels);
        paintOver(ahead_, pixels, paintExpected);
    }

    void addScaled(const Image& scene, Vec2 pixels) {
        Patch whole;
        whole.image = &scene;
        whole.points = {Vec2{0, 0}, {pixels.x, 0}, pixels, {0, pixels.y}};
        whole.u = {static_cast<float>(scene.width) / pixels.x, 0};
        whole.v = {0, static_cast<float>(scene.height) / pixels.y};
        whole.clip = {0, 0, static_cast<int>(pixels.x), static_cast<int>(pixels.y)};
        next_.shapes.push_back(whole);
    }

    DisplayList shown_, next_, scene_, nextScene_, ahead_;
    Image canvas_, sceneCanvas_;
    int sinceLook_ = 0;
};

Frame frame;
std::function<void(Painter&)> paintInterface;
int sceneRows = full_resolution;
Vec2 pictureSize = interface_reference;

// Giving memory back takes the system longer than a frame. On the way to another place nobody misses one, and what the last place
// has shown can go at once; in a place it happens only where there is much to see.
void forgetWhatIsBehind() {
    const auto pixels = static_cast<std::size_t>(Window::size().x * Window::size().y);
    if (!(sceneIsHidden ? forgetOldImages(pixels * room_on_the_way, unused_on_the_way) : forgetOldImages(pixels * room_in_a_place, unused_in_a_place))) return;
    frame.forget();
    if (sceneIsHidden) malloc_trim(0);
}

Vec2 pixelsShown() { return Window::isOpen() ? Window::size() : pictureSize; }
float interfaceScale() { return scaleOf(pixelsShown()); }

}  // namespace

Vec2 interfaceSize() { return pixelsShown() / interfaceScale(); }

Vec2 windowToInterface(Vec2 pixel) {
    const Vec2 fromMiddle = (pixel - pixelsShown() / 2) / interfaceScale();
    return {fromMiddle.x, -fromMiddle.y};
}

void Drawing::followCameras() {
    for (Camera* camera : Stage::current().cameras) camera->advance(Time::delta());
    if (const Ref<Camera> camera = Camera::main())
        for (Parallax* background : Stage::current().backgrounds) background->shift(*camera);
}

void Drawing::advance() {
    Stage& stage = Stage::current();
    if (const float seconds = Time::delta(); seconds > 0) {
        std::vector<Ref<Drawn>> all(stage.changing.begin(), stage.changing.end());   // reports of collisions may switch some off
        for (Ref<Drawn> one : all)
            if (one && one->isWorking()) one->advance(seconds);
    }
    stage.reportViews();
}

void Drawing::draw() {
    if (!Window::isOpen()) return;
    forgetWhatIsBehind();
    const Physics::Gliding gliding(physics());
    if (frame.draw(Window::size(), sceneRows, paintInterface)) Window::show(frame.canvas());
    else Window::showAgain();
}

bool Drawing::savePicture(const std::string& path) {
    const Physics::Gliding gliding(physics());
    frame.draw(pixelsShown(), sceneRows, paintInterface, true);
    return frame.canvas().savePng(path);
}

void Drawing::setInterface(std::function<void(Painter&)> paint) { paintInterface = std::move(paint); }
void Drawing::expect(std::function<void(Painter&)> paint) { paintExpected = std::move(paint); }
void Drawing::hideScene(bool on) { sceneIsHidden = on; }
void Drawing::setSceneResolution(int rows) { sceneRows = std::max(90, rows); }
void Drawing::setPictureSize(int width, int height) { pictureSize = {static_cast<float>(width), static_cast<float>(height)}; }

}  // namespace engine
