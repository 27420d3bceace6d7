// The managers announce themselves when their objects start.
#include "core/loading_screen.h"
#include "core/scene_manager.h"
#include "core/translator.h"
#include "engine/core/scenes.h"

void SceneManager::onStart() { instance = this; }
void Translator::onStart() { instance = this; }
void LoadingScreen::onStart() { Instance = this; }

void LoadingBar::onStart() {
    instance = this;
    Loop();
}

void DoNotDestory::onStart() { Scenes::keep(&object()); }
void AsyncLoading::onStart() { Scenes::keep(&object()); }
