// Through a portal: to another place, across the same one, over the map, or out of a mission.
#include "core/game_manager.h"
#include "core/scenes/departure.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/environment/door.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

namespace {

// The first is waited behind the closed curtain before the party is moved, the second after saving
// and before the next scene is called.
constexpr double arrival_seconds = 2, farewell_seconds = 1.5;

void openWay(const Interactable& portal) {
    if (portal.Door_To_Open) portal.Door_To_Open->Open();
    if (portal.OnPortarAnimator) {
        // Off and on again, so that the animation plays from its start even if the portal was used
        // before.
        portal.OnPortarAnimator->setOn(false);
        portal.OnPortarAnimator->setOn(true);
    }
    playAtCamera(portal.OnEnter_Audio);
    SoundManager::instance->StopCombatBGM();
    SoundManager::instance->StopLevelUpBGM();
}

// Without this a follower would go on after a target that stayed behind at the old place.
void forgetFight(Unit& unit) {
    unit.Current_Target = nullptr;
    unit.MyRadar->ResetRadar();
}

void moveParty(const Interactable& portal) {
    GameManager& game = *GameManager::instance;
    // If there is a list of destinations, one of them is drawn at random for the player; the
    // single one serves when the list is empty.
    const Ref<Object> goal = portal.LiTE_Destinations.empty() ? portal.LiTE_Destination : Random::pick(portal.LiTE_Destinations);
    thePlayer()->object().setPosition(goal->position());
    // Whoever was after the player has to forget him, as he is suddenly somewhere else.
    game.RemoveThisUnitFromMemory(thePlayer());
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) {
        // Comes after the player has been placed, because the companion goes to where he is now.
        companion->CompanionMoveToPlayer();
        game.RemoveThisUnitFromMemory(companion);
        forgetFight(*companion);
    }
    for (const std::vector<Ref<Unit>>& company : {thePlayer()->Temporary_Followers, thePlayer()->ControlledUnitz})
        for (Ref<Unit> unit : company) {
            if (!isInPlay(unit)) continue;   // the dead stay where they fell
            unit->object().setPosition(portal.LiTE_Destination->position());
            forgetFight(*unit);
        }
    // A portal without a border of its own leaves the camera within the present one.
    if (portal.LiTE_NewCamBorder) {
        thePlayer()->CurrentMyCol = portal.LiTE_NewCamBorder;
        SceneLoader::instance->SetCamBorder(portal.LiTE_NewCamBorder);
    }
    CameraManager::instance->FocusThisTransform(&thePlayer()->object());   // or the opening curtain shows it flying after him
}

// Behind the curtain: from here he goes on in the same place.
void arriveAcross(const Interactable& portal) {
    // Everybody is moved before FadeIn, so the jump is not seen. Control comes back only after
    // PortalMoving is down, so the next portal works as soon as he can walk.
    moveParty(portal);
    LoadingScreen::Instance->FadeIn();
    UIManager::instance->PortalMoving = false;
    for (Ref<Unit> unit : portal.Ghosts_On)
        if (unit) unit->isGhost = true;
    for (Ref<Unit> unit : portal.Ghosts_Off)
        if (unit) unit->DE_Ghostfy();
    giveControl();
    thePlayer()->LookAt("RIGHT");
}

// Brings the player into the state he is to arrive in, and only then saves: mines, effects and
// flares are cleared first, and a portal that works once is already off.
void leaveScene(const Interactable& portal) {
    GameManager& game = *GameManager::instance;
    game.Teleport_isFastTravel = false;
    thePlayer()->MyColl->setOn(false);
    // With collider and body out of play, nothing can push or touch him while the old scene still
    // runs behind the curtain.
    thePlayer()->MyRB->simulated = false;
    thePlayer()->MyUnitData->SignalFlareUsedCount = 0;
    SoundManager::instance->RevertCombatBGM();
    thePlayer()->Mines.clear();
    thePlayer()->Cleanse();
    if (portal.isHardcore) portal.object().setOn(false);
    if (SceneLoader::instance->Save_OnEnter) game.Save(false);
    if (SceneLoader::instance->OnLeaveCleanUpSave) game.DataCleanUpToggled = true;
}

}  // namespace

// A portal that works once only opens its question here; the journey then starts from Move_Move.
void UIManager::Interact_Portal() {
    GameManager& game = *GameManager::instance;
    if (!thePlayer()->MyUnitData->Alive || game.Paused) return;   // it would stop in the middle of the fade
    if (!game.CheckCanSave()) return DebugDisplayThis(Can_Not_Talk_InCombat);
    if (!thePlayer()->PortalTarget) return;
    if (thePlayer()->PortalTarget->isHardcore) return OpenHardcorePopUp();
    if (!game.Saving && !PortalMoving) letWait(Portalf());
}

void UIManager::OpenHardcorePopUp() {
    restart(HardcorePopUp);
}

void UIManager::Move_Move() {
    // Asked again, because the target, the player's life or a running save may have changed while
    // the question stood open. The question closes in either case.
    if (thePlayer()->PortalTarget && thePlayer()->MyUnitData->Alive && !GameManager::instance->Saving && !PortalMoving) letWait(Portalf());
    HardcorePopUp->setOn(false);
}

// Takes control first, then goes one of four ways: a map closed without a choice ends the journey,
// a quest portal completes its quest, a LiTE portal moves the party within the scene, and the
// others load a scene. Every way that stays in this scene gives control back.
Routine UIManager::Portalf() {
    GameManager& game = *GameManager::instance;
    // Held here for the whole routine, since the player's PortalTarget can change during the
    // waits.
    const Ref<Interactable> portal = thePlayer()->PortalTarget;
    thePlayer()->CurrentKillCount = 0;
    takeControl();
    if (thePlayer()->Current_Kine_Throwable) thePlayer()->ReleaseKineObject();
    openWay(*portal);

    if (portal->isMap_To_Map) {
        // Both answers are cleared before the map opens, or the choice from the last journey would
        // end the wait at once.
        Destination_Decided = false;
        NewDestination.clear();
        FastTravel_Mode_Map_Is_Closed = false;
        Open_Map(true);
        // Looks every 0.2 seconds of real time, so it goes on even if the game's clock stands
        // still behind the map.
        co_await until([this] { return Destination_Decided || FastTravel_Mode_Map_Is_Closed; }, realSeconds(0.2));
        if (!Destination_Decided) {
            logInfo("브룸~");
            giveControl();
            co_return;
        }
        Close_Map();
    }
    LoadingScreen& curtain = *LoadingScreen::Instance;
    if (portal->isQuestPortal) {
        curtain.FadeIn();
        giveControl();
        // An unknown Quest_ID finds no quest, and then the portal does nothing more.
        if (Ref<Quest> quest = QuestManager::instance->QueryThisQuest(portal->Quest_ID)) quest->Complete();
        co_return;
    }

    PortalMoving = true;   // from here on nobody speaks to him
    curtain.FadeOut();
    // Nothing is moved before the screen is dark.
    co_await until([&curtain] { return curtain.Fade_Out_Done; }, seconds(0.1));
    if (portal->Door_To_Open) portal->Door_To_Open->AE_ClosedDone();

    if (portal->isLiTE) {
        co_await seconds(arrival_seconds);
        arriveAcross(*portal);
        co_return;
    }

    curtain.ShowRoad();
    const std::string destination = portal->isMap_To_Map ? NewDestination : portal->TargetScene;
    // A place chosen on the map is always entered by gate 0; other portals name their own gate.
    const int gate = portal->isMap_To_Map ? 0 : portal->Gate_Num;
    leaveScene(*portal);
    // leaveScene may have started a save, which has to end before the scene is replaced. If none
    // runs, there is nothing to wait for.
    co_await until([&game] { return !game.Saving; }, seconds(0.5));
    co_await seconds(farewell_seconds);
    SceneManager::instance->GoToScene(destination, false, gate);
}
