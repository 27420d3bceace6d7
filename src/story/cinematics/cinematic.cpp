// How a film begins and ends, and what its clip may call meanwhile.
#include "story/cinematics/cinematic.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/physics/collider.h"
#include "story/cinematics/actors.h"
#include "story/services/waiting.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float crowded = 0.75f, push = 100;               // around the centre of the picture
constexpr float enemies_too_near = 0.33f, out_of_sight = 2;
constexpr float companion_behind_player = 0.1f;
constexpr float covers = 0.17f, short_step = 0.05f;         // units

// Gathers the film's Actor and those of its list, and erases empty references, so callers may use
// each entry without a check. A unit named in both places appears twice.
std::vector<Ref<Unit>> actorsOf(const Cinematic& film) {
    std::vector<Ref<Unit>> actors{film.Actor};
    for (const Actz& one : film.Actors) actors.push_back(one.Actor);
    std::erase(actors, Ref<Unit>());
    return actors;
}

// Whoever acts in the film is spared. The sign follows the side: with the centre at x 3, a unit at
// 2.5 gets -100 and one at 3.2 gets 100; one exactly at 3 counts with the left. PushCenter must be
// set wherever Push_NoneActors is.
void pushBystanders(const Cinematic& film) {
    const std::vector<Ref<Unit>> actors = actorsOf(film);
    const Vec3 centre = film.PushCenter->position();
    for (Ref<Unit> unit : everybodyNear(centre.xy(), crowded))
        if (!contains(actors, unit)) unit->Dragged(centre.x >= unit->position().x ? -push : push);
}

// Measures from the film's own position, and leaves ghosts and those in NoPUSH alone. The shift
// goes to the lower x on whichever side they stood: an enemy at 5.2 lands at 3.2.
void sendEnemiesAway(const Cinematic& film) {
    for (Ref<Unit> enemy : GameManager::instance->GetEnemyUnitsInThisArea(film.position().xy(), enemies_too_near, thePlayer()->MyUnitData->Team))
        if (!enemy->isGhost && !contains(film.NoPUSH, enemy)) enemy->object().setPosition(enemy->position() - Vec3{out_of_sight, 0, 0});
}

// Zovade's picture fades slowly.
Ref<Unit> guideInSight() {
    const Ref<Unit> guide = GameManager::instance->Universal_Zovade;
    // A guide who is switched off counts as absent, so no room is made for somebody nobody sees.
    return guide && guide->object().isActive() ? guide : nullptr;
}

// The companion is put 0.1 behind the player's back: if he looks right at x 4, the companion
// stands at 3.9, otherwise at 4.1.
void placePlayer(Vec3 place) {
    Unit& player = *thePlayer();
    standAt(player, place);
    if (const Ref<Unit> companion = player.Current_Companion)
        companion->object().setPosition(place + Vec3{player.LookingRight ? -companion_behind_player : companion_behind_player, 0, 0});
}

// Whoever has made room doesn't stand before what the player lays his hand on, but behind him, and behind who is there already.
void uncover(Vec3 shown, Unit& companion) {
    const Vec3 player = thePlayer()->position(), here = companion.position();
    const float ahead = shown.x > player.x ? 1.f : -1.f;
    // He stays if he is at least 0.17 from the thing shown, or isn't on its side of the player.
    // With the player at 1, the thing at 1.3 and the companion at 1.2, the gap is 0.1 and he is
    // ahead, so he has to move.
    if (std::abs(here.x - shown.x) >= covers || (here.x - player.x) * ahead <= 0) return;
    // In that example the search begins at 0.83 and goes on to 0.78, 0.73 and so forth, away from
    // what is shown, until a place is free.
    Vec3 place = player - Vec3{ahead * covers, 0, 0};
    while (isTaken(place, companion)) place.x -= ahead * short_step;
    companion.object().setPosition(place);
}

void clearTheStage(const Cinematic& film) {
    std::vector<Ref<Unit>> actors = actorsOf(film);
    actors.insert(actors.begin(), thePlayer());
    if (const Ref<Unit> guide = guideInSight()) actors.push_back(guide);
    const Ref<Unit> companion = thePlayer()->Current_Companion;
    // Remembered before room is made: only a companion whom makeRoomFor has moved is checked by
    // uncover, and one who kept his place is left there.
    const Vec3 behindHim = companion ? companion->position() : Vec3{};
    makeRoomFor(actors);
    if (film.ForcedPlayerPostion && film.Initial_Focus && companion && companion->position() != behindHim) uncover(film.Initial_Focus->position(), *companion);
}

}  // namespace

// Activate and AE_Done are the two virtual ends of a film. A derived film overrides them to add
// its own steps around InitializeCinmatic and EndCinematic.
void Cinematic::Activate() { InitializeCinmatic(); }
void Cinematic::AE_Done() { EndCinematic(); }

void Cinematic::InitializeCinmatic() {
    // EndConversation further down may lead back here; such an inner call returns at once, and the
    // outer one finishes the start.
    if (Starting) return;
    // If he doesn't stand yet, this call ends before anything is changed, and the function handed
    // over begins the start again from the top.
    if (waitsUntilHeStands([film = Ref(this)] { film->InitializeCinmatic(); })) return;
    FlagUp starting(Starting);
    SceneLoader& scene = *SceneLoader::instance;
    CameraManager& camera = *CameraManager::instance;
    UIManager& screen = *UIManager::instance;

    comeToRest(*thePlayer());   // a roll would end in whoever appears beside him
    object().setParent(nullptr);
    camera.Cam_Set_To_Normal();
    if (Push_NoneActors) pushBystanders(*this);
    if (NoEnemyNear) sendEnemiesAway(*this);
    if (ForcedPlayerPostion) placePlayer(ForcedPlayerPostion->position());
    else if (!Actor || Actor != GameManager::instance->Universal_Zovade) stepOutOfTheCrowd(*thePlayer());   // she leaves him where he stands

    object().setOn(true);
    // The clip is held back until the old talk is broken off and the camera and its border are
    // set; otherwise its first events could run into them.
    MyAnimator->setOn(false);
    GameManager::instance->Test_Time_Normal();
    if (GameManager::instance->PlayerIsTalking) screen.EndConversation();

    camera.FocusThisTransform(Initial_Focus ? Initial_Focus : Ref<Object>(&thePlayer()->object()));
    if (TemporaryCol) scene.SetCamBorder(TemporaryCol);
    screen.ActiveBlink();
    MyAnimator->setOn(true);   // its clip starts from the beginning
    screen.Cinematic_Darkness->setOn(true);

    // EndCinematic takes back these three: the flag, the halt of the units and the hidden
    // interface.
    scene.Cinematic_Is_Playing = true;
    scene.StopAllUnits();
    screen.HideAllUI();
    // The actor goes to his place before the stage is cleared, so that room is made where he will
    // stand and not where he came from.
    if (Actor && Actor_Initial_Pos) Actor->object().setPosition(Actor_Initial_Pos->position());
    clearTheStage(*this);
    if (InitialZoom != 0) camera.Cam_Zoom(InitialZoom);
}

// Undoes the start first, then fires the event and the talk, and settles the border last, because
// the event may already have begun another film.
void Cinematic::EndCinematic() {
    SceneLoader& scene = *SceneLoader::instance;
    UIManager& screen = *UIManager::instance;
    CameraManager& camera = *CameraManager::instance;

    MyAnimator->setOn(false);
    // Has to be lowered before OnEndEvent: if it is up again at the check below, something started
    // there has raised it.
    scene.Cinematic_Is_Playing = false;
    scene.UnStopAllUnits();
    screen.Cinematic_Darkness->setOn(false);
    screen.UnHideUI();
    camera.Cam_Set_To_Normal();
    Controller::instance->Reset_Joystick();
    GameManager::instance->SetResolution(ResolutionType::Low, false);

    // Taken before the event, to tell afterwards whether a new film has changed the border.
    const Ref<Collider> border = camera.My_V_Cam->border;
    OnEndEvent.invoke();
    if (OnEndConv) OnEndConv->StartThisConv();
    if (!DoNotTurnItOff) object().setOn(false);

    // A film that the event has begun may have set its own border.
    const bool isTaken = scene.Cinematic_Is_Playing && camera.My_V_Cam->border != border;
    // A new film that left the border as it was doesn't count as having taken it, so the temporary
    // one is still replaced. ThereIsContinuedCine keeps the temporary border for the next film,
    // but doesn't hold back OnEndCol.
    if (!isTaken && TemporaryCol && !ThereIsContinuedCine) {
        // The area the player is in now goes before the border of the map; with neither, the
        // border stays.
        const Ref<Collider> area = thePlayer()->CurrentMyCol ? thePlayer()->CurrentMyCol : scene.MapBorder;
        if (area) scene.SetCamBorder(area);
    }
    // Comes last, so it wins over the area chosen above.
    if (!isTaken && OnEndCol) scene.SetCamBorder(OnEndCol);

    if (!OnEnd_Reset_GhostFlag) return;
    for (Ref<Unit> actor : actorsOf(*this)) actor->DE_Ghostfy();
}

// --- what clips call

void Cinematic::AE_Invoke1() {
    logInfo("INVOKEEEEEEE");
    Event1.invoke();
}
void Cinematic::AE_Invoke2() { Event2.invoke(); }
void Cinematic::AE_Invoke3() { Event3.invoke(); }

// A clip that calls this needs both Actor and Destination set.
void Cinematic::AE_MoveActor() { Actor->AI_Order_MoveToDestination(Destination->position().xy()); }
void Cinematic::AE_CamFollowActor() { CameraManager::instance->FocusThisTransform(&Actor->object()); }

// Two passes, so that all stand at their starts before the first is sent off. An entry may have
// only a start or only a destination, but with either it needs its Actor.
void Cinematic::AE_MoveActors() {
    for (const Actz& one : Actors)
        if (one.Start_Pos) one.Actor->object().setPosition(one.Start_Pos->position());
    for (const Actz& one : Actors)
        if (one.Destination) one.Actor->AI_Order_MoveToDestination(one.Destination->position().xy());
}

// The clip goes on under the talk.
void Cinematic::AE_TalkActor() {
    // The film no longer counts as playing, but the units aren't released here: that is still left
    // to EndCinematic.
    SceneLoader::instance->Cinematic_Is_Playing = false;
    UIManager::instance->StartConversation(ActorConv);
    UIManager::instance->Cinematic_Darkness->setOn(false);
}
