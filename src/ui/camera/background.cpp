// The background of outdoor scenes hangs on the camera and slides against the player's way.
#include "core/scenes/scene_loader.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {

constexpr double step_seconds = 0.025;
constexpr float start_shift = 0.025f;      // of the player's way from the first spawn point
constexpr float still_at_the_ends = 1;     // units from the camera's border
constexpr float behind_everything = 10;

}  // namespace

void CameraManager::SetThisAsBackground(Ref<Object> ThisOB) {
    if (Background_GameObject) DisableBackground();
    Background_GameObject = ThisOB;
    ThisOB->setOn(true);
    Original_Y_Position = ThisOB->position().y;
    const std::vector<Ref<Object>>& arrivals = SceneLoader::instance->Player_SpawnPoints;
    if (!arrivals.empty()) {
        const float way = arrivals.front()->position().x - thePlayer()->position().x;
        ThisOB->setParent(&object());
        ThisOB->setLocalPosition({way * start_shift, Original_Y_Position, behind_everything});
    }
    BGLocked = false;
}

void CameraManager::DisableBackground() {
    if (!Background_GameObject) return;
    Background_GameObject->setOn(false);
    Background_GameObject->destroy();
    Background_GameObject = nullptr;
    BGLocked = true;
}

Routine CameraManager::ScrollBackground() {
    while (true) {
        co_await seconds(step_seconds);
        if (BGLocked || !Background_GameObject || !thePlayer()) continue;
        const Vec3 player = thePlayer()->position();
        Vec3 place = Background_GameObject->position();
        if (MoveBackGround && player.x - LeftCorner >= still_at_the_ends && RightCorner - player.x >= still_at_the_ends && SceneLoader::instance) {
            const float speed = SceneLoader::instance->BackgroundSpeed;
            if (player.x < SavedPos.x) place.x += speed;
            if (player.x > SavedPos.x) place.x -= speed;
        }
        Background_GameObject->setPosition(Vec3{place.x, Original_Y_Position, place.z});
        SavedPos = player;
    }
}

// The horizon stays where it is when the camera jumps, in the same frame: else it flashes at the end of every talk.
Routine CameraManager::HoldBackground() {
    while (true) {
        co_await endOfFrame();
        onFrame();   // a talk may have begun since, and last words would hang over its first picture
        if (BGLocked || !Background_GameObject) continue;
        const Vec3 place = Background_GameObject->position();
        Background_GameObject->setPosition(Vec3{place.x, Original_Y_Position, place.z});
    }
}
