// The first scene teaches the controls; character creation hands over to it.
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/not_built.h"
#include "ui/audio/sound_manager.h"

namespace {
constexpr double road_seconds = 2.2;
}

void SceneLoader::CC_Zovade_Appeared() {
    LoadingScreen::Instance->FadeOut();
    SoundManager::instance->Mute(true);
    WaitAndGotoFirstScene();
}

Routine SceneLoader::WaitAndGotoFirstScene() {
    co_await until([] { return LoadingScreen::Instance->Fade_Out_Done; });
    LoadingScreen::Instance->ShowRoad();
    co_await seconds(road_seconds);
    GameManager::instance->Goto_FirstSecene();
}

void SceneLoader::StartTutorial() { notBuilt("SceneLoader::StartTutorial"); }
Routine SceneLoader::Tutorial() { notBuilt("SceneLoader::Tutorial"); co_return; }
void SceneLoader::First_Meet_ConvIsDone() { notBuilt("SceneLoader::First_Meet_ConvIsDone"); }
