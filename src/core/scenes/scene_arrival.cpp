// The player arrives: where he stands, what he can press, who comes with him.
#include "buffs/buff.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/departure.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "engine/widgets/controls.h"
#include "story/cinematics/cinematic.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/lesson_steps.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/region_map.h"

namespace {

// Each further step puts a unit 0.24 farther out: step 1 stands at 0.24, step 2 at 0.48.
constexpr float a_step_aside = 0.24f, half_a_body = 0.08f;

std::vector<Ref<Object>> mobileControls() {
    const UIManager& ui = *UIManager::instance;
    return {ui.MobileController, ui.Controller_BasicControl, ui.Controller_Joy, ui.Controller_SwapButton, ui.Controller_ButtonA, ui.Controller_ButtonB};
}

// Who comes along doesn't stand inside him: he comes in behind him, or goes ahead where there is a wall.
Vec2 besidePlayer(const Unit& player, int steps) {
    const Vec2 feet = player.position().xy();
    const float way = a_step_aside * static_cast<float>(steps);
    // The ray starts 0.08 above the feet, to miss the floor, and reaches 0.08 past the spot, so
    // there is room for the body too: for step 1 it is 0.32 long.
    const auto isFree = [&](float side) { return rayCast(feet + Vec2{0, half_a_body}, {side, 0}, way + half_a_body, solid_layers).empty(); };
    // Left is behind him, because HandOverControl has turned him to the right. With walls on both
    // sides the unit stands at his own feet after all.
    return isFree(-1) ? feet - Vec2{way, 0} : isFree(1) ? feet + Vec2{way, 0} : feet;
}

// Whoever controls another unit sees his mark on it in every scene.
void showControlMark(Ref<Unit> unit) {
    const auto isControl = [](const Shared<Buff_Use>& running) { return running->BuffData && running->BuffData->isControl; };
    // Only the first control buff gets its mark; a unit without one is left as it is.
    const auto mark = std::ranges::find_if(unit->Buffs, isControl);
    if (mark == unit->Buffs.end()) return;
    logInfo("컨트롤 버프를 찾음!");
    const Shared<Buff_Use> running = *mark;
    if (!running->BuffData->On_Apply_FX) return;
    logInfo("효과를 다시 생성하는 중...");
    // The effect is tied to the running buff, not to its data. Summon_FX may give nothing, and
    // then there is nothing to tie.
    if (Ref<FX> effect = PoolerManager::instance->Summon_FX(running->BuffData->On_Apply_FX, unit->MidPoint->position().xy(), unit)) effect->BindedBuff = running;
}

}  // namespace

Ref<Object> SceneLoader::ArrivalPoint() {
    GameManager& game = *GameManager::instance;
    const std::vector<std::string>& installed = game.myData->SignPostList;
    // The flag is read and cleared in one go, so the next arrival isn't taken for a fast travel.
    // The first post of the scene that the player has installed wins; if none is, the choice falls
    // to the gates below.
    if (std::exchange(game.Teleport_isFastTravel, false))
        for (Ref<SignPost> post : SignPosts)
            if (contains(installed, post->ID)) return &post->object();

    if (game.Enter_Index == 0 && game.myData->VaviziduzLiberated && VavizIduzNewSpawnPot_AfterLiberation) return VavizIduzNewSpawnPot_AfterLiberation;
    // A negative index turns into a huge number here, fails the range test and ends at the first
    // spawn point like any other unknown gate.
    const auto gate = static_cast<std::size_t>(game.Enter_Index);
    if (gate < Player_SpawnPoints.size()) return Player_SpawnPoints[gate];
    logWarning("the scene has no spawn point " + std::to_string(game.Enter_Index) + "; the player arrives at the first one");
    // Needs at least one spawn point; PlacePlayer returns before calling when there are none.
    return Player_SpawnPoints.front();
}

void SceneLoader::PlacePlayer() {
    GameManager& game = *GameManager::instance;
    // A scene without spawn points has no player in it: his unit is switched off and the camera
    // stops following.
    if (Player_SpawnPoints.empty()) {
        game.TogglePlayerUnit(false);
        CameraManager::instance->TrackPlayer(false);
        return;
    }
    // A reference into his record, so the change is lasting. It stands before the test for
    // loading, so an outlaw is back on the player's team after a load as well.
    int& team = game.PlayerUnit->MyUnitData->Team;
    if (team == outlaw_team) team = player_team;
    // A loaded game keeps the position he already has; a spawn point would overwrite it.
    if (game.Teleport_isLoad) return;
    const Vec3 place = ArrivalPoint()->position();
    game.Move_PlayerUnit(place.x, place.y);
}

void SceneLoader::ShowControls() {
    UIManager& ui = *UIManager::instance;
    hideLessonArrows();
    // He may have left in the middle of a film.
    ui.Cinematic_Darkness->setOn(false);
    if (const Ref<Cinematic> guide = GameManager::instance->ZovadeCinematic) guide->object().setOn(false);
    for (Ref<Button> locked : {ui.Close_Inv_Button, ui.Slot2}) locked->setInteractable(true);   // a lesson may have been cut off
    // The same condition on the stage as in StartTutorial, so controls are hidden only while the
    // lessons are still to come.
    Tutoring = isTutorialScene && soFar().Player_Progression_Stage == 0;
    if (Tutoring) {
        // The lessons bring them back one by one.
        for (Ref<Object> control : mobileControls()) control->setOn(false);
        for (Ref<Object> control : {ui.FlexArea, Ref<Object>(&ui.StrongAttackButton->object()), ui.Menu_Button, ui.FavButton_Interface, ui.Reload_Button}) control->setOn(false);
    } else if (Can_Be_Played) {
        ui.SpecialButton_ReloadCheck();
        for (Ref<Object> control : mobileControls()) control->setOn(true);
        ui.Menu_Button->setOn(true);
        ui.FlexArea->setOn(true);
        ui.CharacterButton->setInteractable(true);
    }
}

void SceneLoader::HandOverControl() {
    if (!Can_Be_Played) return Controller::instance->EnableTouch();
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = game.PlayerUnit;
    const Steps step(*this);

    step("the player's displays", [] {
        UIManager& ui = *UIManager::instance;
        ui.Update_Players_HP();
        ui.TargetHPBar->setOn(false);
        ui.PortalMoving = false;
        ui.UnHideUI();
        ui.Alarm_Player_NotificationCheck();
    });
    step("the camera's target", [&] { CameraManager::instance->FocusThisTransform(&player->object()); });
    step("the player's hands", [&] {
        // Undoes takeControl from the departure. It forces him idle, so the turn to the right
        // comes after it.
        giveControl();
        player->LookAt("RIGHT");
    });
    // From now on he belongs to this place: the next journey takes along only who still serves.
    const auto settle = [this](Ref<Unit> unit) {
        // Takes them out from below the game's object, where the departure hung them; without a
        // container they stay there.
        if (Map_Unit_Container) unit->object().setParent(Map_Unit_Container);
    };
    int steps = 1;   // the first is the companion's
    // A copy is walked, so that setting a unit up may change the list without breaking the loop.
    for (Ref<Unit> follower : std::vector(player->Temporary_Followers))
        step("a follower", [&] {
            settle(follower);
            // Counts up only for those who travelled: the first gets step 2 at 0.48, the next step
            // 3 at 0.72, and step 1 is kept for the companion.
            if (follower->MyUnitData->Follow_Player_Beyond_Scene) follower->object().setPosition(Vec3{besidePlayer(*player, ++steps)});
            game.InitializeThisUnit(follower);
        });

    // Empty entries go first, since settle uses each unit without a test.
    std::erase_if(player->ControlledUnitz, [](Ref<Unit> unit) { return !unit; });
    for (Ref<Unit> unit : std::vector(player->ControlledUnitz))
        step("a controlled unit", [&] {
            settle(unit);
            // He may be listed already, and a double entry would have him handled twice in every
            // walk over the active units.
            addOnce(Active_Units, unit);
            showControlMark(unit);
        });
    step("the companion", [&] {
        // Taken as a copy, so the name holds even if summoning changes the record.
        const std::string companion = player->MyUnitData->Current_Companion_ID;
        if (!companion.empty()) game.SummonCompanion(besidePlayer(*player, 1), companion);
        else if (player->Current_Companion) game.UnSummonCurrentCompanion();
        // The guest's time was counted in the place that was left.
        if (const Ref<Unit> guest = player->ExtraCompanionSummonFromLord) game.UnSummonCompanion_Lord(guest->MyUnitData->Unique_ID);
    });
}
