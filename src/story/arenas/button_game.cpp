// A ring shrinks onto a disc: tap it when they meet. Each hit makes the next ring faster.
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widget.h"
#include "story/arenas/mini_games.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float room_x = 255, room_y = 155;                 // around the middle of the screen
constexpr int smallest_ring = 7, largest_ring = 14;         // scale
constexpr float smallest_disc = 1, largest_disc = 3;
constexpr float tolerance = 0.25f;                          // of the disc's size
constexpr float faster = 1.075f;
constexpr float points_beyond_the_ring = 1.6f;
constexpr double seconds_of_the_verdict = 2.5;              // real ones

void setSize(Ref<Object> thing, float size) { thing->setLocalScale({size, size, 1}); }
float sizeOf(Ref<Object> thing) { return thing->localScale().x; }

// Where the ring was, and as large: the next one appears somewhere else.
void burst(Ref<Object> star, const ButtonGameUnit& ring) {
    // The star has a widget of its own, so place and size are copied before it restarts; after a
    // hit BGU_Initialize moves the ring away.
    Widget& place = Widget::of(*star);
    place.offset = Widget::of(ring.object()).offset;
    // A ring that ran out has a scale of 0 or less; counting it as at least 1 keeps the burst from
    // vanishing.
    const float width = Widget::of(*ring.GO_To_Shrink).width() * std::max(sizeOf(ring.GO_To_Shrink), smallest_disc) * points_beyond_the_ring;
    place.size = {width, width};
    restart(star);
}

}  // namespace

// --- one ring

void ButtonGameUnit::BGU_Initialize() {
    Widget::of(object()).offset = {Random::real(-room_x, room_x), Random::real(-room_y, room_y)};
    CurrentStatus = MiniGameStatus::None;
    Stopped = false;
    // Speed carries over from one ring to the next, so the factor compounds: levels 2, 3 and 4
    // multiply it by 1.075 once, twice and three times, which makes about 1.08, 1.24 and 1.54
    // times the starting speed.
    Speed *= std::pow(faster, static_cast<float>(CurrentLevel - 1));
    // At 7 or more the ring starts outside the disc, which is 3 at most.
    setSize(GO_To_Shrink, static_cast<float>(Random::whole(smallest_ring, largest_ring)));
    setSize(GO_Origin, Random::real(smallest_disc, largest_disc));
}

void ButtonGameUnit::onFixedStep() {
    if (Stopped) return;
    if (const float size = sizeOf(GO_To_Shrink); size > 0) return setSize(GO_To_Shrink, size - Speed);
    // A ring that has run out is handled like a tap, and OnButtonClick makes it a failure because
    // its size is no longer above 0.
    OnButtonClick();
    Stopped = true;
}

void ButtonGameUnit::OnButtonClick() {
    // One verdict for each ring: later taps are ignored until BGU_Initialize resets the status.
    if (CurrentStatus != MiniGameStatus::None) return;
    Stopped = true;
    const float ring = sizeOf(GO_To_Shrink), disc = sizeOf(GO_Origin);
    // A disc of size 2 allows 0.25 * 2 = 0.5 either way, so ring sizes from 1.5 to 2.5 are hits.
    if (ring <= 0 || std::abs(ring - disc) > tolerance * disc) {
        CurrentStatus = MiniGameStatus::Fail;
        burst(Fail_GO, *this);
        SoundManager::instance->PlayErrorSound();
        return BGM->Oh_No();
    }
    CurrentStatus = MiniGameStatus::Success;
    burst(Success_GO, *this);
    playAtCamera(SoundManager::instance->EXPGain);
    // Scored must come before BGU_Initialize, which computes the new speed from the raised
    // CurrentLevel.
    BGM->Scored();
    if (BGM->CurrentScore < BGM->NeededScore) BGU_Initialize();
    else BGM->Oh_Yes();
}

// --- the game

void ButtonGameManager::StartGame(int Level, EventList WinEvent, EventList LoseEvent, float Custom_Zoom) {
    object().setOn(true);
    UIManager::instance->HideAllUI();
    if (Custom_Zoom > 0) CameraManager::instance->Cam_Zoom(Custom_Zoom);
    Final_Success->setOn(false);
    Final_Fail->setOn(false);
    UE_Win = WinEvent;
    UE_Lose = LoseEvent;
    NeededScore = Level;
    CurrentScore = 0;
    for (Ref<ButtonGameUnit> ring : BGUs) ring->BGU_Initialize();
    // Only the first ring is switched on. Its speed and level are set after BGU_Initialize, which
    // has just multiplied Speed by the level left from the last game.
    ButtonGameUnit& ring = *BGUs.front();
    ring.Speed = Speed;
    ring.CurrentLevel = 1;
    ring.object().setOn(true);
}

void ButtonGameManager::Scored() {
    ++BGUs.front()->CurrentLevel;
    ++CurrentScore;
}

void ButtonGameManager::Oh_Yes() {
    restart(Final_Success);
    playAtCamera(SoundManager::instance->SuccessSound);
    winf();
}

void ButtonGameManager::Oh_No() {
    restart(Final_Fail);
    playAtCamera(SoundManager::instance->FailSound);
    losef();
}

void ButtonGameManager::EndGame() {
    CameraManager::instance->Cam_Zoom(SceneLoader::instance->Scene_Zoom_Size);
    UIManager::instance->UnHideUI();
    for (Ref<ButtonGameUnit> ring : BGUs) ring->object().setOn(false);
    Final_Success->setOn(false);
    Final_Fail->setOn(false);
}

Routine ButtonGameManager::winf() {
    co_await realSeconds(seconds_of_the_verdict);
    // EndGame restores camera and interface before the winning events run, so it can't undo what
    // they change there.
    EndGame();
    UE_Win.invoke();
    object().setOn(false);
}

Routine ButtonGameManager::losef() {
    co_await realSeconds(seconds_of_the_verdict);
    EndGame();
    UE_Lose.invoke();
    object().setOn(false);
}
