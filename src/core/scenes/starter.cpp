/*
 * Sets up drawing and the window, then adds the scene "Main" beside the first one. Its own object
 * is kept across scenes and stays on until the game manager reports that it is ready.
 */
#include "core/scenes/starter.h"
#include "core/game_manager.h"
#include "engine/core/scenes.h"
#include "engine/drawing/drawing.h"
#include "engine/platform/window.h"

namespace {
constexpr int rows = 720, frames_per_second = 60;
}

void Starter::onStart() {
    Drawing::setSceneResolution(rows);
    if (Window::isOpen()) {
        Window::setFrameRate(frames_per_second);
        Window::keepAwake(true);
    }
    Scenes::keep(&object());
    WaitAndStart();
}

Routine Starter::WaitAndStart() {
    co_await seconds(0.1);
    Scenes::add("Main");
    // The instance is tested first, as it is null until the manager has started.
    co_await until([] { return GameManager::instance && GameManager::instance->GameIsREADY; }, seconds(0.1));
    object().setOn(false);
}
