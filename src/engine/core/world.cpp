/*
 * Drives the game frame by frame: frame() advances the clocks, carries out the scene loads asked
 * for earlier, runs the start, fixed-step and frame hooks, and deletes at the end what was marked
 * on the way. Loads and destructions are first noted in lists and carried out at set points, so
 * hooks can ask for them at any time. Objects and components that wait for their turn are held as
 * Refs and tested again before use, since a hook may have ended them meanwhile. Scenes and Time
 * are static fronts for the one running World.
 */
#include "engine/core/world.h"

#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/data/scene_builder.h"
#include "engine/data/template_library.h"
#include "engine/drawing/drawing.h"
#include "engine/physics/physics.h"
#include "engine/reflection/class_info.h"
#include "engine/widgets/widgets.h"

#include <algorithm>
#include <malloc.h>

namespace engine {
namespace {
World* running = nullptr;
constexpr double time_tolerance = 1e-6;
}  // namespace

// --- scenes

Scene::~Scene() = default;

Object& Scene::addRoot(std::unique_ptr<Object> root) {
    root->parent_ = nullptr;
    root->joinScene(this);
    roots.push_back(std::move(root));
    return *roots.back();
}

// Hands ownership to the caller. The root must be one of this scene's roots, since the search
// result is used as it is.
std::unique_ptr<Object> Scene::takeRoot(Object& root) {
    auto at = std::ranges::find_if(roots, [&root](const auto& r) { return r.get() == &root; });
    std::unique_ptr<Object> taken = std::move(*at);
    roots.erase(at);
    return taken;
}

// --- hook lists

void HookList::add(Component& component) {
    // A place of 0 or more means listed already, so a second add changes nothing.
    if (component.*place_ >= 0) return;
    component.*place_ = static_cast<int>(all_.size());
    all_.push_back(&component);
}

// Leaves a hole instead of closing the gap, because forEach() may be in the middle of the list and
// counts by index: from A, B, C the removal of B leaves A, null, C, and the pass still meets C at
// 2. The list holds bare pointers, so a component must be removed before it is deleted.
void HookList::remove(Component& component) {
    if (component.*place_ < 0) return;
    all_[static_cast<std::size_t>(component.*place_)] = nullptr;
    component.*place_ = -1;
    holes_ = true;
}

// forEach() calls this before its pass. A, null, C becomes A, C, and C's place drops from 2 to 1;
// without that rewrite the next remove() would blank the wrong entry.
void HookList::tidy() {
    if (!holes_) return;
    std::erase(all_, nullptr);
    for (std::size_t i = 0; i < all_.size(); ++i) all_[i]->*place_ = static_cast<int>(i);
    holes_ = false;
}

// --- the world

World::World()
    : physics_(std::make_unique<Physics>(LayerTable::read(contentFolder() + "/layers.txt"))),
      kept_(std::make_unique<Scene>("kept", true)),
      perFrame_(&Component::framePlace_),
      perFixedStep_(&Component::fixedStepPlace_) {
    // Set only after the members are built, so their constructors can't use current() yet.
    running = this;
    // scene() takes the front of scenes_, so a nameless scene stands there until the first load.
    scenes_.push_back(std::make_unique<Scene>("", true));
}

World::~World() {
    // running stays set until both kinds of scene have ended, because onDestroy hooks may call
    // current().
    for (auto& scene : scenes_) destroyScene(*scene);
    destroyScene(*kept_);
    running = nullptr;
}

World& World::current() { return *running; }
bool World::exists() { return running != nullptr; }

std::vector<Scene*> World::liveScenes() {
    std::vector<Scene*> all{kept_.get()};
    for (const auto& scene : scenes_) all.push_back(scene.get());
    return all;
}

// A load requested by a hook waits for the next frame, while objects marked by hooks live on until
// destroyMarked() at the end. With timeScale_ at 0.5 a real 0.02 s adds 0.01 s of game time; at 0
// no new fixed steps come due, but frame hooks still run.
void World::frame(double realSeconds) {
    ++frame_;
    realDelta_ = static_cast<float>(realSeconds);
    gameDelta_ = static_cast<float>(realSeconds * timeScale_);
    realTime_ += realSeconds;
    gameTime_ += realSeconds * timeScale_;

    carryOutSceneRequests();
    Widgets::handleInput();
    runStartHooks();
    runFixedSteps();
    runFrameHooks();
    routines_.resumeDue();
    Animator::advanceAll();
    Drawing::followCameras();
    Drawing::advance();
    routines_.resumeEndOfFrame();
    destroyMarked();
}

// A new behaviour passes here twice: first it is queued in waitingForStart_, then runStartHooks()
// sets started_ and calls again, which enters it in the hook lists. Anything but a Behaviour
// leaves early, and the static_casts in the hook passes rely on that.
void World::hasStartedWorking(Component& component) {
    auto* behaviour = dynamic_cast<Behaviour*>(&component);
    if (!behaviour) return;
    if (!behaviour->started_) {
        waitingForStart_.push_back(behaviour);
        return;
    }
    if (component.classInfo().hooks.frame) perFrame_.add(component);
    if (component.classInfo().hooks.fixedStep) perFixedStep_.add(component);
}

void World::hasStoppedWorking(Component& component) {
    perFrame_.remove(component);
    perFixedStep_.remove(component);
}

void World::runStartHooks() {
    // Swapped out because onStart may bring new components to waitingForStart_; those start in the
    // next frame.
    std::vector<Ref<Component>> due;
    due.swap(waitingForStart_);
    for (Ref<Component> component : due) {
        // Switched off before its turn: it waits again once it is switched on.
        if (!component || !component->isWorking() || component->started_) continue;
        auto& behaviour = static_cast<Behaviour&>(*component);
        // Set before the second call of hasStartedWorking(), which would otherwise queue it again.
        // The listing comes before onStart, so a behaviour that switches itself off there leaves
        // the lists instead of being entered afterwards.
        behaviour.started_ = true;
        hasStartedWorking(behaviour);
        guarded(behaviour, "start", [&] { behaviour.onStart(); });
    }
}

void World::runFixedSteps() {
    const float frameDelta = gameDelta_;
    // Catches up with game time in whole steps. If a step were 0.02 s, with fixedTime_ at 0 and
    // gameTime_ at 0.05, two steps would run and 0.01 s remain, which shareOfStep() gives as 0.5.
    // The tolerance lets a step run when rounding leaves gameTime_ a hair short of it.
    while (fixedTime_ + Time::fixedStep <= gameTime_ + time_tolerance) {
        fixedTime_ += Time::fixedStep;
        // Time::delta() reads gameDelta_, so fixed hooks see the step's length; the frame's own
        // delta is put back after the loop.
        gameDelta_ = Time::fixedStep;
        inFixedHooks_ = true;
        perFixedStep_.forEach([](Component& c) {
            guarded(c, "fixed step", [&c] { static_cast<Behaviour&>(c).onFixedStep(); });
        });
        inFixedHooks_ = false;
        physics_->step();
    }
    gameDelta_ = frameDelta;
}

// Clamped because the tolerance can put fixedTime_ slightly past gameTime_, and because more than
// a step may be outstanding while runFixedSteps() is still catching up.
float World::shareOfStep() const { return std::clamp(static_cast<float>((gameTime_ - fixedTime_) / Time::fixedStep), 0.f, 1.f); }

void World::runFrameHooks() {
    perFrame_.forEach([](Component& c) {
        guarded(c, "frame", [&c] { static_cast<Behaviour&>(c).onFrame(); });
    });
}

// --- destruction

void World::willBeDestroyed(Object& object) { toDestroy_.push_back(&object); }

void World::willBeRemoved(Component& component) { toRemove_.push_back(&component); }

// Hooks that run here may ask for more destruction; it is carried out in the same pass.
void World::destroyMarked() {
    while (!toDestroy_.empty() || !toRemove_.empty()) {
        physics_->reportDestroyed();
        routines_.freeBuried();   // their guards still lower flags of what goes now
        // Both lists are swapped out before the walk, since onDestroy may add to them; the outer
        // loop takes up what was added.
        std::vector<Ref<Object>> objects;
        objects.swap(toDestroy_);
        for (Ref<Object> object : objects)
            if (object) destroyNow(*object);

        std::vector<Ref<Component>> components;
        components.swap(toRemove_);
        for (Ref<Component> component : components) {
            // Empty when its object was destroyed just above.
            if (!component) continue;
            component->refreshWorking();
            guarded(*component, "destruction", [&] { component->onDestroy(); });
            auto& all = component->object().components_;
            std::erase_if(all, [&](const auto& c) { return c.get() == component.get(); });
        }
    }
    routines_.freeBuried();
}

void World::destroyNow(Object& object) {
    object.leaving_ = true;
    object.switchActive(false);
    // An onDestroy may end later components or move them elsewhere, so each is tested again and
    // isBelow() leaves out those that are no longer under this object.
    for (Ref<Component> component : object.allBelow<Component>())
        if (component && component->object().isBelow(object)) guarded(*component, "destruction", [&] { component->onDestroy(); });
    // leaveParent() hands over the owning pointer, and reset() deletes the object here.
    if (object.parent() || object.scene()) object.leaveParent().reset();
}

// What hooks make or show while their scene ends never comes alive, and goes with it.
void World::destroyScene(Scene& scene) {
    scene.live = false;
    std::vector<Ref<Object>> roots;
    for (const auto& root : scene.roots) roots.push_back(root.get());
    // Last root first, over a copy, since hooks may change scene.roots during the walk.
    for (std::size_t i = roots.size(); i-- > 0;)
        if (Object* root = roots[i].get()) {
            root->destroyed_ = true;
            destroyNow(*root);
        }
    scene.roots.clear();
}

// --- scene loads

void World::requestLoad(std::string name, bool replace) {
    // Adding a, replacing by b and adding c leaves b and c.
    if (replace) requests_.clear();   // it would replace all of them at once
    requests_.push_back({std::move(name), replace});
}

void World::carryOutSceneRequests() {
    std::vector<SceneRequest> requests;
    // A load requested by a hook that runs in here waits for the next frame.
    requests.swap(requests_);
    for (const SceneRequest& request : requests) {
        if (request.replace) {
            // All roots are flagged before reportDestroyed() and before the first onDestroy.
            // scenes_ is cleared only after destroyMarked(), because hooks may still call scene(),
            // which needs a front.
            for (auto& scene : scenes_)
                for (auto& root : scene->roots) root->destroyed_ = true;
            physics_->reportDestroyed();   // kept objects hear who is no longer there
            for (auto& scene : scenes_) destroyScene(*scene);
            destroyMarked();
            scenes_.clear();
            currentScene_ = request.name;
        }
        scenes_.push_back(std::make_unique<Scene>(request.name, true));
        Scene& scene = *scenes_.back();
        SceneBuilder::buildScene(scene);
        switchOn(scene);
    }
    if (!requests.empty()) malloc_trim(0);   // the library keeps what the last place has left: 20 MB and more
}

std::vector<std::string> World::addObjects(const DataDocument& document) { return addObjects(std::span(&document, 1)); }

std::vector<std::string> World::addObjects(std::span<const DataDocument> documents) {
    // New roots are appended behind this index, so switchOn() leaves those already running alone.
    const std::size_t before = scene().roots.size();
    std::vector<std::string> problems = SceneBuilder::build(scene(), documents);
    switchOn(scene(), before);
    return problems;
}

// Everything counts as active before the first hook runs: hooks look at one another.
void World::switchOn(Scene& scene, std::size_t firstRoot) {
    std::vector<Ref<Component>> changed;
    for (std::size_t i = firstRoot; i < scene.roots.size(); ++i)
        if (scene.roots[i]->on_) scene.roots[i]->setActiveFlags(true, changed);
    // Refs again: the hooks of one component may end another that is still to come.
    for (Ref<Component> component : changed)
        if (Component* c = component.get()) c->refreshWorking();
}

// Only notes the request; the old scene runs on until the next frame begins. An unknown name is
// logged and changes nothing.
void Scenes::load(std::string_view name) {
    if (!exists(name)) return logError("there is no scene \"" + std::string(name) + "\"");
    World::current().requestLoad(std::string(name), true);
}

void Scenes::add(std::string_view name) {
    if (!exists(name)) return logError("there is no scene \"" + std::string(name) + "\"");
    World::current().requestLoad(std::string(name), false);
}

bool Scenes::exists(std::string_view name) { return SceneBuilder::sceneExists(name); }
bool Scenes::isLoading() { return World::current().isLoading(); }
std::string Scenes::current() { return World::current().currentScene(); }

void Scenes::keep(Ref<Object> root) {
    // A replacing load ends what is in scenes_, so a tree survives it by moving to the kept scene.
    // The object becomes a root first, then its owning pointer passes from leaveParent() to
    // addRoot().
    root->setParent(nullptr);
    if (root->scene() == &World::current().keptScene()) return;
    std::unique_ptr<Object> moved = root->leaveParent();
    World::current().keptScene().addRoot(std::move(moved));
}

std::vector<Ref<Object>> Scenes::roots() {
    std::vector<Ref<Object>> all;
    for (Scene* scene : World::current().liveScenes())
        for (const auto& root : scene->roots) all.push_back(root.get());
    return all;
}

// Goes root by root, kept scene first. If the first root has a "door" below it and the second root
// is itself named "door", the one below the first is returned.
Ref<Object> Scenes::find(std::string_view name) {
    for (Ref<Object> root : roots()) {
        if (root->name() == name) return root;
        if (Ref<Object> found = root->findBelow(name)) return found;
    }
    return nullptr;
}

Ref<Object> Templates::find(std::string_view name) { return TemplateLibrary::find(name); }

std::vector<Ref<Object>> Templates::all() {
    std::vector<Ref<Object>> all;
    for (const auto& root : TemplateLibrary::scene().roots) all.push_back(root.get());
    return all;
}

// --- time

float Time::delta() { return World::current().gameDelta_; }
float Time::realDelta() { return World::current().realDelta_; }
double Time::now() { return World::current().gameTime_; }
double Time::real() { return World::current().realTime_; }
unsigned long Time::frame() { return World::current().frame_; }
float Time::scale() { return World::current().timeScale_; }
// Counts from the next frame on, as this frame's delta and game time are worked out at its start.
void Time::setScale(float scale) { World::current().timeScale_ = scale; }

// The line reads: path (Class, start): message.
void logFailure(const Component& where, std::string_view what, std::string_view error) {
    logError(where.object().path() + " (" + std::string(where.classInfo().name) + ", " + std::string(what) + "): " + std::string(error));
}

}  // namespace engine
