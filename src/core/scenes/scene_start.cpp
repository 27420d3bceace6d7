// What happens between the loading of a scene and the player's first step in it.
//
// The order is the point: the saved state is back before the units are set up, they stand ready before the entry is saved, that
// save is written before the interface comes up, and the player's body sleeps until the ground under him is there.
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "core/steps.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/drawing/camera.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/sound/sound_source.h"
#include "engine/widgets/picture.h"
#include "story/scenes/scrap_town.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"
#include "world/environment/day_night.h"
#include "world/environment/weather.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"

namespace {

// A unit that has vanished counts as ready, or a wait for everybody would never end.
bool isGoneOrReady(Ref<Unit> unit) { return !unit || unit->ThisUnit_Is_Fully_Operatable; }
// Used for the first wait only: a unit that is switched off doesn't hold up the restoring of
// objects, animators and doors. The second wait, before the save, makes no such exception.
bool isOffOrReady(Ref<Unit> unit) { return isGoneOrReady(unit) || !unit->object().isActive(); }

// A place is as dangerous before one has heard of it as after.
Ref<Node> nodeOf(const std::string& scene) {
    for (Ref<Node> node : NodeManager::instance->AllNodes)
        if (node->Contained_Scene_ID == scene) return node;
    return nullptr;
}

}  // namespace

void SceneLoader::onStart() {
    // A scene that was opened by itself brings the game up first.
    if (!GameManager::instance) return Scenes::load("Main");
    // Set before the start begins, since code that runs during it finds the scene through this.
    // GoToScene empties it again on the way out.
    instance = this;
    if (LoadingBar::instance) LoadingBar::instance->FillBar->setFill(1);
    // Kept as a member so that GoToScene can stop it when the player leaves before the start has
    // finished.
    Arriving = StartScene();
}

// Runs over many frames: at each co_await the rest of the game goes on, so units may vanish or
// change meanwhile. Others can tell how far it has come by the flags, which are raised in this
// order: SceneOnEnterSaveDone, UnitsReady, SceneLoadingCompleted, SceneLoadingCompleted_After.
Routine SceneLoader::StartScene() {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = game.PlayerUnit;
    const Steps step(*this);

    ClearAwayTheLastScene();
    if (Map_Unit_Container) {   // without it a scene stays as it was built
        BringBackUnits();
        // BringBackUnits has taken the ready flag from everybody it collected; here the scene
        // waits until those who are switched on have it again.
        co_await until([this] { return std::ranges::all_of(Active_Units, isOffOrReady); }, seconds(0.33));
        step("units made again from their templates", [this] { BringBackHyperUnits(); });
        step("objects", [this] { Load_GameObject_OnOff(); });
        step("animators", [this] { Load_Animators(); });
        step("doors", [this] { Load_Doors(); });
    }

    step("the player's light", [&] { isDarkEnv ? game.Enable_PlayerLight() : game.Disable_PlayerLight(); });
    step("the player's place", [this] { PlacePlayer(); });
    // SaveEntry and the steps after it work on this list, so those who vanished during the wait
    // are dropped first.
    std::erase_if(Active_Units, [](Ref<Unit> unit) { return !unit; });
    while (!std::ranges::all_of(Active_Units, isGoneOrReady)) {
        logInfo("<color=green>Waiting...</color>");
        co_await seconds(0.5);
    }

    // One condition, awaited twice. The first time it lets a save that is still being written
    // finish before SaveEntry begins another; the second time it holds the interface back until
    // the entry itself is written.
    const auto saved = until([&game] { return !game.Saving; }, seconds(0.1));
    co_await saved;
    if (Save_OnEnter) step("saving the entry", [this] { SaveEntry(); });
    co_await saved;
    // Raised in scenes without Save_OnEnter too: it says that the moment for the save is past, not
    // that one was written.
    SceneOnEnterSaveDone = true;

    BringUpTheInterface();
    step("the camera's border", [this] { SetSceneBorder(); });
    for (Ref<QuestScript> script : QuestScriptz) step("a quest's script", [&] { script->Start_Load(); });
    if (GSUScript) {
        co_await seconds(0.1);
        // A script that vanishes meanwhile ends the wait as well; otherwise the curtain would
        // never open.
        co_await until([this] { return !GSUScript || GSUScript->GSU_Done; }, seconds(0.1));
    }
    for (Ref<SpawningPool> pool : SPz) step("a spawning pool", [&] { pool->Spawn(); });
    if (player && player->Current_Companion) step("the companion", [&] { player->Current_Companion->AE_ForceIdle(); });
    if (DNC) {
        step("day and night", [this] { DNC->StartDNC(); });
        step("the lamps", [this] { RelightLamps(); });   // only now it is the hour of this place
        co_await endOfFrame();
        step("the sky", [this] { DNC->SetBG(); });
    }
    if (CG) step("the clouds", [this] { CG->GenerateClouds(); });
    step("the background", [this] {
        if (isInDoor) CameraManager::instance->DisableBackground();
        else CameraManager::instance->SetThisAsBackground(Background);
        CameraManager::instance->MoveBackGround = !isInDoor;
    });

    // Without a player there is nothing to wait for. With one, the loading screen stays until his
    // camera is ready, so that the view isn't seen jumping to him.
    co_await until([player] { return !player || player->PlayerCamReady; }, seconds(0.1));
    OpenTheCurtain();

    // The quest marker looks for the player's body, which sleeps again until the scene has settled.
    const auto wakeBody = [&](bool awake) { step("the player's body", [&] { player->MyRB->simulated = awake; }); };
    // GoToScene switched off both collider and body. The collider is back for good here, while the
    // body wakes just for the quest marker and then sleeps another half second.
    step("the player's collider", [&] { player->MyColl->setOn(true); });
    wakeBody(true);
    step("the tracked quest", [this] { Try_Track_CurrentQuest_InThisScene(); });
    wakeBody(false);
    co_await seconds(0.5);
    const bool wasSavedHere = player && game.Teleport_isLoad;
    // Must be set before the body wakes, for from then on it can touch the pit. It is taken back a
    // tenth of a second later, and only after a load; whoever arrives on foot never gets it.
    if (wasSavedHere) player->DeathByHell = true;   // a pit that he lies in has had him already
    wakeBody(true);
    SceneLoadingCompleted_After = true;
    if (!OnEnter_RevealThisMap.empty()) step("the map", [this] { NodeManager::instance->Reveal_This_Map(OnEnter_RevealThisMap); });
    if (!wasSavedHere) co_return;
    co_await seconds(0.1);
    player->DeathByHell = false;
}

void SceneLoader::ClearAwayTheLastScene() {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = game.PlayerUnit;
    const Steps step(*this);
    step("the end of the player's pit fight", [&] { player->MyUnitData->PitFighting = false; });
    // The flag is read and lowered in one go, so one request cleans up once and not at every later
    // entry.
    if (std::exchange(game.DataCleanUpToggled, false)) step("forgetting other scenes", [&] { game.CleanUpData(); });
    step("Before_Load_Event", [this] { Before_Load_Event.invoke(); });
    // A scene that names no music of its own leaves the player of the scene's music alone here.
    if (!Directed_BGM.empty()) step("the scene's music", [] {
        SoundManager::instance->SceneBGM_Player->stop();
        SoundManager::instance->InitiateSceneBGM();
    });
    step("unpacking the music", [] { SoundManager::instance->PrepareMusic(); });
    SceneLoadingCompleted = SceneLoadingCompleted_After = false;
    Craft_Extra_ResourceRatio = Craft_Extra_QualityRatio = Craft_Extra_Food_QualityRatio = Current_CookingStation_Level = 0;
    CreatedMarkers.clear();
    step("the level of the area", [this] { CurrentSceneLevel = GiveMeCurrentSceneLevel(); });
    if (game.Paused) step("resuming the game", [&] { game.ResumeGame(); });
    game.ActiveAgents.clear();
    step("the lamps", [this] { RelightLamps(); });
    step("the sounds of the place", [this] { CollectEnvSounds(); });
    step("the combat music", [] { SoundManager::instance->RevertCombatBGM(); });
    step("followers who are gone", [&] {
        // SaveEntry walks through the followers later; entries whose unit is gone are taken out
        // before that.
        for (std::vector<Ref<Unit>>* company : {&player->Temporary_Followers, &player->PrisonersToRelease})
            std::erase_if(*company, [](Ref<Unit> unit) { return !unit; });
    });
    step("the camera's zoom", [this] {
        CameraManager::instance->Cam_Zoom(Scene_Zoom_Size);
        if (CameraToDisable) CameraToDisable->object().setOn(false);
    });
    step("the weather", [this] { SetWeather(); });
    // Stays down until BringUpTheInterface has handed over control.
    UnitsReady = false;
}

void SceneLoader::BringBackUnits() {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = game.PlayerUnit;
    const Steps step(*this);
    step("who is here", [this] { CollectUnits(); });
    // Without this a flag left from before would let StartScene go on before the unit has been set
    // up here.
    for (Ref<Unit> unit : Active_Units)
        if (unit) unit->ThisUnit_Is_Fully_Operatable = false;
    Current_Sort_Int = in_front_of_bars;
    step("forgetting the long dead", [this] { ForgetLongDead(); });
    step("the player's record", [&] { game.Load_Unit_Data(player); });
    for (Ref<Unit> unit : Unit_To_Save_Scene) step("a unit's record", [&] { BringBack(unit); });
    // After the records, because bringing a unit back may leave its entry empty. Infester roaches
    // leave the list as well and are not set up.
    std::erase_if(Active_Units, [](Ref<Unit> unit) { return !unit || unit->isInfesterRoach; });
    // A copy, so that moving the player to the front doesn't change the order of Active_Units.
    // From A, B, player, C it becomes player, A, B, C: the others keep their order among
    // themselves.
    std::vector<Ref<Unit>> units = Active_Units;
    // What the others are given depends on the player's luck and trade. After a load nobody has reckoned them yet, so he comes first.
    if (game.Teleport_isLoad) std::ranges::stable_partition(units, [&](Ref<Unit> unit) { return unit == player; });
    for (Ref<Unit> unit : units) step("a unit", [&] { SetUp(unit); });
}

void SceneLoader::BringUpTheInterface() {
    const Steps step(*this);
    step("the sound of the place", [this] {
        SoundManager::instance->PlayThisAmbientSound(AmbientSound, Ambient_Custom_Volume_);
        SoundManager::instance->UpdateSound();
    });
    if (Translator::instance) step("signs and labels of the place", [] { Translator::instance->TranslateFixedTexts(); });
    step("the controls on the screen", [this] { ShowControls(); });
    if (RandomizeEnvironment) step("chance in the surroundings", [this] { VarySurroundings(); });
    step("control for the player", [this] { HandOverControl(); });
    // Last, when sound, controls and surroundings are done. The spawning pools in StartScene come
    // after it.
    UnitsReady = true;
}

void SceneLoader::OpenTheCurtain() {
    GameManager& game = *GameManager::instance;
    const Steps step(*this);
    step("the resolution", [&] { game.SetResolution(Can_Be_Played ? ResolutionType::Low : ResolutionType::High, !Can_Be_Played); });
    step("closing the loading screen", [] { LoadingScreen::Instance->DeActivate(); });
    if (OnLoadWhiteOut) step("the white flash", [] { UIManager::instance->WhiteOut(); });
    // Only a scene that can be played asks for the player here; the others leave the camera where
    // it is.
    if (Can_Be_Played) step("the camera on the player", [&] { CameraManager::instance->My_V_Cam->object().setPosition(thePlayer()->MidPoint->position().xy()); });
    step("the radiant quest", [this] { InstallRadiantQuest(); });
    step("the sound", [] { SoundManager::instance->Mute(false); });
    // Both flags change before the conversation, After_Load_Event and the stalkers, so that
    // whatever these start finds the journey over. The conversation needs the exact stage: with
    // Required_PPS 3 it starts at 3, and at 4 it is passed over.
    SceneLoadingCompleted = true;
    SceneManager::instance->SceneMoving = false;
    game.Player_Pressed_Retry = false;
    // Nothing gives the player control any more from here on.
    if (OnLoadConv && Required_PPS == game.myData->Player_Progression_Stage)
        step("the conversation of the entry", [this] { UIManager::instance->StartConversation(OnLoadConv); });
    step("After_Load_Event", [this] { After_Load_Event.invoke(); });
    step("the settlement", [this] { SettlementUnlockCheck(); });
    if (!Stalking_Force_RES.empty()) step("stalkers", [this] { CreateStalkingForce(); });
    game.GameIsREADY = true;
    if (LoadingBar::instance) LoadingBar::instance->Completed = true;
}

// Looks for the scene's own name first, then for the map node it belongs to. A cellar without a
// node whose Belonged_Scene_ID names a town's node gets that town's level; if neither is found,
// the level is 0.
int SceneLoader::GiveMeCurrentSceneLevel() {
    const std::string scene = Scenes::current();
    Ref<Node> node = nodeOf(scene);
    if (!node && !Belonged_Scene_ID.empty()) {
        logInfo(scene + " 으로 쿼리했으나 실패.");
        node = nodeOf(Belonged_Scene_ID);
        if (!node) logInfo(Belonged_Scene_ID + " 으로 2차 쿼리했으나 실패.");
    }
    return node ? node->Area_Level : 0;
}

// The save covers those who follow the player too: they join the others only once the interface is up.
void SceneLoader::SaveEntry() {
    GameManager& game = *GameManager::instance;
    // The dead are left out, and addOnce keeps a follower who is already in the list from standing
    // there twice.
    for (Ref<Unit> follower : game.PlayerUnit->Temporary_Followers)
        if (isAlive(follower)) addOnce(Active_Units, follower);
    // Both values belong to the data being saved, so they are set before Save and not after.
    game.myData->Player_Scene_Position = Scenes::current();
    game.myData->isInitialData = false;
    game.Save(true);
}

void SceneLoader::InstallRadiantQuest() {
    // Ends at the first match: if two radiant quests lead here, only the earlier in the list is
    // installed. With no match nothing happens.
    for (Ref<Quest> quest : GameManager::instance->Enabled_Quests)
        if (quest->isRadiant && quest->Destination_Scene_ID == Scenes::current()) return quest->Install_Radiant_Quest();
}
