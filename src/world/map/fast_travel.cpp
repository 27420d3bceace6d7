// Travel over the world map: what speaks against it, what it costs, and the way there.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/departure.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks_at_the_save = 0.5, farewell_seconds = 1.5;

}  // namespace

// The checks run in a fixed order, and the first that fails shows its own notice and ends the
// attempt. Nothing is changed until all of them have passed.
void NodeManager::FastTravel() {
    GameManager& game = *GameManager::instance;
    if (FastTravel_InProgress || !CurrentNode) return;
    if (!game.CanSave || game.EffectIsDue) return CanNotFastravel->setOn(true);
    if (thePlayer()->InCombat) return CanNotFastravel_InCombat->setOn(true);
    // The level warning stops only the first try: while it is still on, a second press goes past
    // this line. The level label is the one showNode turns on when the player's level is below the
    // area's.
    if (CurrentNode->Area_Level_Displayer->object().isOn() && !HighLevelWarning->isOn()) return HighLevelWarning->setOn(true);
    if (game.CurrentTimer > 0) return TimerWarning->setOn(true);

    game.Teleport_isFastTravel = true;
    // Taken before FastTravelf starts, because that routine goes to another scene and closes the
    // map from which both ends are measured.
    const float distance = DistanceTo(*CurrentNode);   // as the page shows it now
    letWait(FastTravelf());
    game.IncreaseInGameTime(distance);
}

// On the page, with its zoom. Where the player's place is on no map, the way costs nothing.
float NodeManager::DistanceTo(const Node& goal) {
    Ref<Node> origin = PlaceOnThePage(soFar().Player_Scene_Position);
    // A belonging scene replaces the player's own even if that one has a node. If it has no node
    // on the page, the origin is null and the distance 0.
    if (const std::string& belonged = SceneLoader::instance->Belonged_Scene_ID; !belonged.empty()) {
        origin = PlaceOnThePage(belonged);
        if (!origin) logInfo("<color=yellow>플레이어가 알수없는 위치에 있음!?</color>");
    }
    return origin ? distance(Widget::of(origin->object()).centre(), Widget::of(goal.object()).centre()) : 0;
}

Routine NodeManager::FastTravelf() {
    GameManager& game = *GameManager::instance;
    // Lives as long as the routine. While FastTravel_InProgress is set, node clicks and a second
    // FastTravel are turned away, so CurrentNode stays the goal.
    const FlagUp underWay(FastTravel_InProgress);
    UIManager::instance->PortalMoving = true;
    game.ResumeGame();
    takeControl();
    if (thePlayer()->Current_Kine_Throwable) thePlayer()->ReleaseKineObject();

    LoadingScreen& curtain = *LoadingScreen::Instance;
    curtain.FadeOut();
    // The road is shown only after the fade has ended, so the change is not seen.
    co_await until([&curtain] { return curtain.Fade_Out_Done; }, seconds(0.1));
    curtain.ShowRoad();
    thePlayer()->MyUnitData->SignalFlareUsedCount = 0;
    thePlayer()->Cleanse();
    // Copied here, so the waits below do not depend on CurrentNode.
    const std::string destination = CurrentNode->Contained_Scene_ID;
    const int gate = CurrentNode->GateNum;
    if (SceneLoader::instance->Save_OnEnter) {
        game.Save(false);
        logInfo("온리브 세이브 완료. By 빠른 이동");
    }
    // Also waits for a save that was begun elsewhere. Leaving earlier would change the scene while
    // the save is still being made.
    while (game.Saving) {
        logInfo("Waiting For Save");
        co_await seconds(between_looks_at_the_save);
    }
    co_await seconds(farewell_seconds);
    SceneManager::instance->GoToScene(destination, false, gate);
    CloseMap();
    UIManager::instance->CloseMenu();
}

// The player gives up what the countdown is for, and may leave.
void NodeManager::PlayerIgnoredTimer() {
    GameManager& game = *GameManager::instance;
    if (game.Current_TimerCommand == "VOK_TimeUp") {
        game.myData->VOK_Player_Did_Not_Make_It_InTime = true;
        QuestManager::instance->TellAnew();
    } else if (game.Current_TimerCommand == "VIP_Secured") {
        QuestManager::instance->FailThisQuest(escort_errand);
    } else {
        // Any other countdown has no known price for giving it up, so it goes on running.
        return;
    }
    game.StopTimer();
}
