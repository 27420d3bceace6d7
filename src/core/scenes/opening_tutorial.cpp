// The first scene teaches the controls; character creation hands over to it.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "story/cinematics/hologram.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/lesson_steps.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

#include <cmath>

namespace {

constexpr double road_seconds = 2.2;
constexpr double between_looks = 0.5;            // at who still lives
constexpr double film_seconds = 4;               // until the first infected is on his feet
constexpr float ceiling = 0.65f, above_ceiling = 2;
constexpr double between_stones = 0.5;           // seconds of real time
constexpr float where_she_stands = 0.25f;        // nothing lies there when she appears

void show(std::initializer_list<Ref<Object>> controls) {
    for (Ref<Object> control : controls) control->setOn(true);
}

// They forget whoever falls, and wouldn't look for him when he gets up again.
void keepAfterThePlayer(const std::vector<Ref<Unit>>& infected) {
    // Only those without a target are sent, so a fight that is going on isn't ordered anew.
    for (const Ref<Unit>& one : infected)
        if (isInPlay(one) && !one->Current_Target) sendAgainst(one, thePlayer());
}

// --- the lessons, in their order

Routine teachWalking(SceneLoader& /*scene*/) {
    const UIManager& ui = *UIManager::instance;
    co_await until(isQuiet);   // the last answer of a talk has begun the lessons
    co_await seconds(2);
    show({ui.Controller_Joy, ui.FlexArea});
    co_await seconds(1);
    ui.Tutorial1_Arrow->setOn(true);
    // The lesson has no time limit: the arrow stays until the player really walks.
    co_await until([] { return thePlayer()->CurrentState == UnitState::Moving; });
    ui.Tutorial1_Arrow->setOn(false);
    co_await seconds(3);
}

Routine teachStriking(SceneLoader& scene) {
    const UIManager& ui = *UIManager::instance;
    co_await until(isQuiet);
    scene.Test_Cinematic->Activate();
    co_await seconds(film_seconds);
    co_await until(isQuiet);
    show({ui.Controller_BasicControl, ui.Controller_ButtonA});
    co_await finished(teach(scene, ui.Tutorial2_Arrow, hasAttacked));
    // The condition does work as well: at every look it first sends the idle infected after the
    // player, then asks whether all of them are dead. The list is fetched afresh each time, so
    // units summoned later by the film count too.
    co_await until([&scene] {
        const std::vector<Ref<Unit>>& infected = scene.Test_Cinematic->NewlySummonedUnits;
        keepAfterThePlayer(infected);
        return GameManager::instance->ALL_Dead_Check(infected);
    }, realSeconds(between_looks));
    co_await realSeconds(2);
}

// The ceiling comes down on the player, wherever he goes.
Routine teachRolling(SceneLoader& scene, Ref<Object> rubble) {
    const UIManager& ui = *UIManager::instance;
    co_await until(isQuiet);
    // Both helpers below hold this variable by reference, so assigning to it moves the next dust
    // and the next stone together. It lives in the routine's frame and outlasts the waits.
    Vec3 place = thePlayer()->position();
    const auto crumble = [&] { PoolerManager::instance->Summon_FX(scene.Debri_FX, {place.x, ceiling}); };
    // The stone starts at height 2, above the dust at 0.65, and hangs below rubble so that
    // meetTheGuide can find it later.
    const auto drop = [&] { copy(scene.Debri, {.parent = rubble})->setPosition(Vec3{place.x, above_ceiling, place.z}); };

    co_await realSeconds(between_stones);
    CameraManager::instance->CamShake_APOCALYPES();
    crumble();
    co_await realSeconds(between_stones);
    crumble();
    drop();
    co_await realSeconds(between_stones / 2);

    // The button comes only after the first stone is on its way, so the player has a reason to
    // roll.
    ui.Controller_ButtonB->setOn(true);
    co_await finished(teach(scene, ui.Tutorial3_Arrow, hasRolled));
    for (int stone = 0; stone < 2; ++stone) {
        co_await realSeconds(between_stones);
        crumble();   // where the last one fell
        // Taken anew for each stone, after the dust: the dust marks the old spot, the stone aims
        // at where he stands now.
        place = thePlayer()->position();
        drop();
    }
    co_await seconds(3);
}

Routine meetTheGuide(SceneLoader& scene, Ref<Object> rubble) {
    const Cinematic03& film = *scene.Meet_Zovade;
    co_await until(isQuiet);
    scene.Meet_Zovade->Activate();
    // Only the distance along x counts: a stone 0.2 to either side of her is switched off, one 0.3
    // away stays.
    for (Ref<Object> stone : rubble->children())
        if (std::abs(stone->position().x - film.Zovade->position().x) < where_she_stands) stone->setOn(false);
    co_await until([] { return !filmRuns(); });
    film.Zovade->LookAtThisUnit(thePlayer());
    // Her talk tells of its end when its answers open, too.
    co_await until([&scene] { return scene.FirstMeetConvDone && isQuiet(); });
    film.Zovade_Holo->DeActivate();
}

Routine teachLooting(SceneLoader& scene) {
    const UIManager& ui = *UIManager::instance;
    scene.Chest_Lootable->setOn(true);
    // The locked chest's interaction has to go as the lootable one comes, so that only one of them
    // answers the player.
    scene.Chest_Locked_Interacation->setOn(false);
    QuestManager::instance->TrackThisTransform(scene.ChestMarker, false);
    co_await realSeconds(2);
    ui.ChestHint->setOn(true);
    // Any open window takes the hint away, but the lesson goes on: the next wait wants the loot
    // itself, and the marker is tracked until then.
    co_await until([&scene] { return scene.FirstLootIsDone || windowIsOpen(); });
    ui.ChestHint->setOn(false);
    co_await until([&scene] { return scene.FirstLootIsDone; });
    QuestManager::instance->StopTrackTrasnform();
}

Routine letThemCome(SceneLoader& scene) {
    GameManager& game = *GameManager::instance;
    co_await until(isQuiet);
    QuestManager::instance->TrackThisTransform(scene.SecondDestination, false);
    for (Ref<Object> alert : scene.Alerts) alert->setOn(true);
    // They are set up first and get their orders two seconds later, which leaves the player time
    // to see the alerts.
    for (Ref<Unit> attacker : scene.Boyz) {
        attacker->MyUnitData->POWER_ON = true;   // he is there after the next loading, too
        game.InitializeThisUnit(attacker);
    }
    co_await realSeconds(2);
    for (Ref<Unit> attacker : scene.Boyz) attacker->AI_Order_AttackTarget(thePlayer());
    SoundManager& sounds = *SoundManager::instance;
    // The sound comes from the first attacker's place, and front() needs a list that isn't empty.
    if (!scene.Boyz.empty()) sounds.PlayThis_Random(sounds.ZombieSounds_Walker, scene.Boyz.front()->position().xy());
    // Lifts the ban that Tutorial set at its start, and has to come before the save. The stage is
    // already 1 by now, so a game loaded from this save doesn't begin the lessons again.
    game.EnableSave();
    game.Save(true);
}

}  // namespace

void SceneLoader::CC_Zovade_Appeared() {
    // FadeOut clears Fade_Out_Done, so it must come before the routine that waits for it.
    LoadingScreen::Instance->FadeOut();
    SoundManager::instance->Mute(true);
    WaitAndGotoFirstScene();
}

Routine SceneLoader::WaitAndGotoFirstScene() {
    co_await until([] { return LoadingScreen::Instance->Fade_Out_Done; });
    // Called only once all is black, since it hides the scene at a stroke.
    LoadingScreen::Instance->ShowRoad();
    co_await seconds(road_seconds);
    GameManager::instance->Goto_FirstSecene();
}

void SceneLoader::StartTutorial() {
    // The routine is kept in Lessons, so a second call while they run doesn't start them twice.
    if (soFar().Player_Progression_Stage == 0 && !Lessons) Lessons = Tutorial();
}

Routine SceneLoader::Tutorial() {
    // No save may catch a lesson half done; letThemCome allows saving again at the very end.
    GameManager::instance->DisableSave();
    co_await finished(teachWalking(*this));
    co_await finished(teachStriking(*this));
    // Shared by two lessons: teachRolling fills it with stones, meetTheGuide clears those in her
    // way.
    const Ref<Object> rubble = createObject("Rubble", &object());
    co_await finished(teachRolling(*this, rubble));
    co_await finished(meetTheGuide(*this, rubble));
    co_await finished(teachLooting(*this));
    co_await finished(teachTheBag(*this));
    co_await until(isScreenFree);

    // From here on the player has all controls, and the door is open.
    GameData& story = soFar();
    // Must be set before ShowControls, which reads the stage: at 0 it would take this for a
    // running lesson and hide the controls again.
    story.Player_Progression_Stage = 1;
    story.Inv_Tutorial_Done = true;
    ShowControls();
    UIManager::instance->UnHideUI();
    FirstDoor->Unlock();
    co_await realSeconds(2.5);
    co_await finished(teachSwapping(*this));
    thePlayer()->FavButtonCheck();
    co_await realSeconds(2);
    co_await finished(letThemCome(*this));
}

// Releases meetTheGuide, which waits for this flag.
void SceneLoader::First_Meet_ConvIsDone() { FirstMeetConvDone = true; }
