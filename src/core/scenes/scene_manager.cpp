// The way out of a scene: what must not follow the player is let go, silenced or called back. The new scene's loader does the rest.
#include "core/scenes/scene_manager.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/departure.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "story/services/time_dilation.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void SceneManager::onStart() { instance = this; }

void SceneManager::GoToScene(const std::string& SceneName, bool isLoad, int SpawnPointIndex) {
    GameManager& game = *GameManager::instance;
    if (!Scenes::exists(SceneName)) {
        logError("there is no scene \"" + SceneName + "\"");
        // The name may come from a damaged save file: then there is nowhere to stay either.
        if (isLoad && SceneName != main_menu_scene) game.GoTo_MainMenu();
        else StayHere();
        return;
    }

    const Steps step(*this);
    const Ref<Unit> player = game.PlayerUnit;
    SceneMoving = true;
    step("silence", [] { SoundManager::instance->Mute_Immidiately(); });
    step("the end of the scene's music", [] { SoundManager::instance->Gradually_Mute_SceneBGMf(true); });
    if (SceneLoader::instance) step("the end of the combat music", [] { SoundManager::instance->StopCombatBGM(); });
    step("taking control from the player", takeControl);
    for (Ref<Unit> companion : game.Companions)
        step("a companion", [&] {
            if (companion->object().isOn()) companion->MyRadar->ResetRadar();
            if (!companion->MyUnitData->Companion_Unlocked) companion->object().setOn(false);   // who has left the player, or was given away, stays behind
        });
    step("slowed time", endTimeDilation);
    step("a talk that began on the way", breakOffTalk);
    // Until the next place is ready he stands there where he stood here, and must not touch what lies on that spot.
    step("the player's body", [&] {
        player->MyColl->setOn(false);
        player->MyRB->simulated = false;
    });
    CameraManager::instance->BGLocked = true;

    step("the loading screen", [&] {
        if (LoadingScreen::Instance) LoadingScreen::Instance->Activate();
        else LoadingScreen::Instance = game.LoadingScreenOB->get<LoadingScreen>();
    });
    step("what the player holds in the air", [&] { player->ReleaseKineObject(); });
    if (SceneLoader::instance)
        for (Ref<Unit> unit : SceneLoader::instance->Active_Units)
            step("what a unit holds in the air", [&] { if (unit && unit->Can_Kine) unit->ReleaseKineObject(); });
    step("shots and effects", [] { PoolerManager::instance->Massive_Recall(); });
    step("the interface", [] { UIManager::instance->ResetUI(); });

    game.Teleport_isLoad = isLoad;
    game.Enter_Index = SpawnPointIndex;
    if (isLoad) game.Teleport_isFastTravel = false;
    // Whoever leaves before he has quite arrived: the rest of the arrival would save and show what isn't there any more.
    if (const Ref<SceneLoader> left = std::exchange(SceneLoader::instance, nullptr)) left->Arriving.stop();

    step("the player's radar", [&] { player->MyRadar->ResetRadar(); });
    if (player && player->Current_Companion) step("his companion's radar", [&] { player->Current_Companion->MyRadar->ResetRadar(); });
    game.Initial_Cam_Border_Is_Set = false;
    // Not before he is really gone: a way across the same place, or back from the map, takes nobody out of it.
    if (!isLoad) {
        step("those whom he controls", takeControlledAlong);
        step("those who follow him", takeFollowersAlong);
    }
    Scenes::load(SceneName);
}

// A way that leads nowhere takes nothing from the player but the walk.
void SceneManager::StayHere() {
    UIManager::instance->PortalMoving = false;
    GameManager::instance->ResumeGame();
    if (LoadingScreen::Instance && LoadingScreen::Instance->object().isOn()) LoadingScreen::Instance->FadeIn();
    Controller::instance->EnableTouch();
    Unit& player = *thePlayer();
    player.Can_Control = true;
    player.MyColl->setOn(true);   // both sleep on a journey
    player.MyRB->simulated = true;
    SoundManager::instance->Mute(false);
}
