// What the player sees while the scene changes, and the fades that scripts use.
#include "core/scenes/loading_screen.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/scenes.h"
#include "engine/drawing/drawing.h"
#include "engine/widgets/label.h"
#include "engine/widgets/picture.h"
#include "ui/screens/road_walkers.h"
#include "ui/ui_manager.h"

namespace {

// The animator's transitions go by these numbers, so neither side can be renumbered alone.
enum Clip { Shown = 0, Closing = 1, ToBlack = 2, FromBlack = 3 };

// From 0 it takes 33 steps of 0.025 seconds, a little over 0.8 seconds, to get here.
constexpr int without_scene = 33;          // percent that it creeps to before the new scene exists
constexpr double percent_seconds = 0.025;

constexpr double bar_seconds = 0.016;
constexpr float bar_stalls_at = 0.95f, bar_slow_speed = 0.0005f;

void show(LoadingScreen& screen) { screen.ProgressionText->setText("[ " + std::to_string(screen.CurrentProgress) + "% ]"); }

// He may leave at any time: the pictures of the way are always ready.
void paintWay(Painter& painter) {
    const Ref<LoadingScreen> screen = LoadingScreen::Instance;
    if (!screen || !screen->Art) return;
    // The inverse takes the screen's own placement out again, so each part is painted relative to
    // the screen, wherever that stands.
    const Painter::Within canvas(painter, screen->object().placement().inverse());
    for (Ref<WidgetPart> part : screen->Art->allBelow<WidgetPart>()) {
        const Painter::Within here(painter, part->object().placement());
        part->paint(painter, {});
    }
}

}  // namespace

// The first test matters before onStart has set Instance.
bool curtainIsShown() { return LoadingScreen::Instance && LoadingScreen::Instance->object().isActive(); }

void LoadingScreen::onStart() {
    Instance = this;
    Drawing::expect(paintWay);
}

void LoadingScreen::ShowRoad() {
    object().setOn(true);
    Drawing::hideScene(true);
    // Before a game has started there is neither tip nor road: both objects are switched off below
    // and only the bare screen shows.
    const bool withTip = GameManager::instance->Game_Started;
    if (withTip && !TipAnimator->isWorking()) {   // or he is on the way already, and reads
        UIManager::instance->SetRandomTip();
        if (Road) Road->setOut();
        SpningGear->setOn(true);
        CurrentProgress = 0;
        show(*this);
    }
    if (Art) Art->setOn(withTip);
    TipAnimator->object().setOn(withTip);
    TipAnimator->setOn(withTip);
    MyAnimator->setInteger("AnimInt", Shown);
}

void LoadingScreen::Activate() {
    ++LoadingCount;
    SpningGear->setOn(true);
    object().setOn(true);
    // The main menu comes up while the boot screen's bar has already been filling.
    CurrentProgress = LoadingCount == 2 ? without_scene : 0;
    show(*this);
    // A loop that still runs is kept, or two of them would count at double speed.
    if (!CR_LoadingProgress) CR_LoadingProgress = LoadingProgressLoop();
    ShowRoad();
}

void LoadingScreen::DeActivate() {
    SpningGear->setOn(true);
    // Stopped before 100 is set: while the scene still counts as loading, one more step would put
    // 99 back.
    CR_LoadingProgress.stop();
    CurrentProgress = 100;
    show(*this);
    UIManager::instance->SetRandomTip();
    MyAnimator->setInteger("AnimInt", Closing);
    TipAnimator->setOn(false);
}

// Counts in two stretches: up to 33 until a SceneLoader exists, then on towards 100. It doesn't
// end by itself; DeActivate stops it.
Routine LoadingScreen::LoadingProgressLoop() {
    while (!SceneLoader::instance) {
        CurrentProgress = std::min(CurrentProgress + 1, without_scene);
        show(*this);
        co_await seconds(percent_seconds);
    }
    while (true) {
        const bool waiting = SceneLoader::instance && !SceneLoader::instance->SceneLoadingCompleted;
        CurrentProgress = std::min(CurrentProgress + 1, 100);
        // Holds the count while the scene loads: 97 becomes 98 and is shown as 99, and each later
        // step makes 100 and is set back to 99.
        if (waiting && CurrentProgress >= 98) CurrentProgress = 99;
        show(*this);
        co_await seconds(percent_seconds);
    }
}

void LoadingScreen::FadeOut() {
    SpningGear->setOn(false);
    // Cleared before the clip begins, or whoever waits for this fade would pass at once on the
    // result of the last one.
    Fade_Out_Done = false;
    object().setOn(true);
    MyAnimator->setInteger("AnimInt", ToBlack);
}

void LoadingScreen::FadeIn() {
    // ShowRoad may have hidden the scene, and the black would otherwise clear onto nothing.
    Drawing::hideScene(false);
    SpningGear->setOn(false);
    object().setOn(true);
    MyAnimator->setInteger("AnimInt", FromBlack);
}

void LoadingScreen::AE_LetsThrough() { Drawing::hideScene(false); }

void LoadingScreen::AE_DeActivation_Done() {
    Drawing::hideScene(false);
    // Set here too, so that a routine waiting for a fade isn't left hanging once the screen is
    // switched off.
    Fade_Out_Done = true;
    if (Road) Road->arrive();
    object().setOn(false);
}

void LoadingScreen::AE_Fade_OutDone() { Fade_Out_Done = true; }

void LoadingBar::onStart() {
    instance = this;
    Loop();
}

Routine LoadingBar::Loop() {
    // Ends when Completed is set or when somebody else fills the bar, as SceneLoader::onStart
    // does.
    while (!Completed && FillBar->fill() != 1) {
        const float fill = FillBar->fill();
        // From an empty bar, 850 steps of 0.001 lead to 0.85 in about 14 seconds, 200 of 0.0005 to
        // 0.95 in about 3 more; there it stands until the loop is ended.
        if (fill >= bar_stalls_at) Speed = 0;
        else if (fill > CurrentProgress) Speed = bar_slow_speed;
        FillBar->setFill(fill + Speed);
        co_await realSeconds(bar_seconds);
    }
    FillBar->setFill(1);
}

void DoNotDestory::onStart() { Scenes::keep(&object()); }
void AsyncLoading::onStart() { Scenes::keep(&object()); }
