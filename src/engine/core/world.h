// The running game: its scenes, its clocks and the order of a frame.
#pragma once
#include "engine/core/object.h"
#include "engine/core/routines.h"
#include "engine/core/scenes.h"

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace engine {

class Physics;

class Scene {
public:
    Scene(std::string name, bool live) : name(std::move(name)), live(live) {}
    ~Scene();

    Object& addRoot(std::unique_ptr<Object> root);
    std::unique_ptr<Object> takeRoot(Object& root);

    std::string name;
    bool live;   // the library of templates is a scene that never runs
    std::vector<std::unique_ptr<Object>> roots;
};

// Components whose class overrides one kind of hook, in the order in which they started working.
class HookList {
public:
    explicit HookList(int Component::* place) : place_(place) {}
    void add(Component&);
    void remove(Component&);
    template <class Action> void forEach(Action&& action) {
        tidy();
        const std::size_t count = all_.size();   // those that join during the pass come next time
        for (std::size_t i = 0; i < count; ++i)
            if (Component* one = all_[i]) action(*one);
    }

private:
    void tidy();
    int Component::* place_;
    std::vector<Component*> all_;   // with holes where one stopped working
    bool holes_ = false;
};

class World {
public:
    World();
    ~World();
    World(const World&) = delete;
    static World& current();
    static bool exists();

    // One frame, in the order on which the whole game relies.
    void frame(double realSeconds);

    // scenes
    Scene& scene() { return *scenes_.front(); }        // where new objects without a parent go
    Scene& keptScene() { return *kept_; }
    std::vector<Scene*> liveScenes();
    std::vector<std::string> addObjects(const struct DataDocument& document);   // beside what runs; returns the problems
    std::vector<std::string> addObjects(std::span<const DataDocument> documents);
    void requestLoad(std::string name, bool replace);
    bool isLoading() const { return !requests_.empty(); }
    std::string currentScene() const { return currentScene_; }

    // bookkeeping of the hooks, kept by components as they start and stop working
    void hasStartedWorking(Component&);
    void hasStoppedWorking(Component&);
    void willBeDestroyed(Object&);
    void willBeRemoved(Component&);

    Physics& physics() { return *physics_; }
    float shareOfStep() const;                         // how much of the coming fixed step's time has passed
    bool isInFixedHooks() const { return inFixedHooks_; }

    bool quitRequested = false;

private:
    friend class Time;

    void carryOutSceneRequests();
    void runStartHooks();
    void runFixedSteps();
    void runFrameHooks();
    void destroyMarked();
    void destroyNow(Object&);
    void destroyScene(Scene&);
    void switchOn(Scene&, std::size_t firstRoot = 0);

    struct SceneRequest {
        std::string name;
        bool replace;
    };

    std::unique_ptr<Physics> physics_;
    Routines routines_;
    std::unique_ptr<Scene> kept_;
    std::vector<std::unique_ptr<Scene>> scenes_;
    std::string currentScene_;
    std::vector<SceneRequest> requests_;

    std::vector<Ref<Component>> waitingForStart_;
    HookList perFrame_, perFixedStep_;
    std::vector<Ref<Object>> toDestroy_;
    std::vector<Ref<Component>> toRemove_;

    double gameTime_ = 0, realTime_ = 0, fixedTime_ = 0;
    float gameDelta_ = 0, realDelta_ = 0, timeScale_ = 1;
    unsigned long frame_ = 1;
    bool inFixedHooks_ = false;
};

// Every hook, event entry and clip event is a boundary: an error costs this one action and a log line with the object's name.
void logFailure(const Component& where, std::string_view what, std::string_view error);
template <class Action> void guarded(const Component& where, std::string_view what, Action&& action) {
    try {
        action();
    } catch (const std::exception& error) {
        logFailure(where, what, error.what());
    }
}

}  // namespace engine
