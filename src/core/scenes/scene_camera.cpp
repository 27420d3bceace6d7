// What the camera may show of the scene.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/camera.h"
#include "engine/physics/collider.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/blocks/when_touched.h"

namespace {

// A room of its own tells the camera only when the player's body wakes in it: whoever goes on there would see the hall meanwhile.
Ref<Collider> roomOfThePlayer(const SceneLoader& scene) {
    const Vec2 here = thePlayer()->MidPoint->position().xy();
    for (const Ref<OnEnterCamBorderSetter>& room : scene.object().allBelow<OnEnterCamBorderSetter>()) {
        const Ref<Collider> border = room->get<Collider>();
        if (room->isWorking() && border && border->outline().contains(here)) return border;
    }
    return nullptr;
}

}  // namespace

void SceneLoader::SetCamBorder(Ref<Collider> ThisColl) {
    CameraManager& camera = *CameraManager::instance;
    camera.My_V_Cam->border = ThisColl;
    // On its own the border stays where it is, whatever happens to the scenery it was built into.
    if (instance && instance->MapBorder) instance->MapBorder->object().setParent(nullptr);
    const Bounds bounds = ThisColl->bounds();
    camera.LeftCorner = bounds.low().x;
    camera.RightCorner = bounds.high().x;
}

void SceneLoader::EnableCamborder() { CameraManager::instance->My_V_Cam->bordered = true; }

void SceneLoader::DisableCamborder() { CameraManager::instance->My_V_Cam->bordered = false; }

void SceneLoader::SetSceneBorder() {
    CameraManager& camera = *CameraManager::instance;
    if (MapBorder && !std::exchange(GameManager::instance->Initial_Cam_Border_Is_Set, true)) {
        const Ref<Collider> room = roomOfThePlayer(*this);
        SetCamBorder(room ? room : MapBorder);
    }
    if (!MapBorder) camera.object().setPosition(Vec2{});
    camera.My_V_Cam->bordered = bool(MapBorder);
    camera.My_V_Cam->moves = true;
}
