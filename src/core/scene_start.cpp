#include "core/game_manager.h"
#include "core/loading_screen.h"
#include "core/scene_loader.h"
#include "engine/core/scenes.h"
#include "engine/widgets/picture.h"

void SceneLoader::onStart() {
    // A scene that was opened by itself brings the game up first.
    if (!GameManager::instance) return Scenes::load("Main");
    instance = this;
    if (LoadingBar::instance) LoadingBar::instance->FillBar->setFill(1);
    StartScene();
}
