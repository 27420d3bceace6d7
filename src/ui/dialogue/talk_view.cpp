#include "ui/dialogue/talk_view.h"

#include "engine/drawing/camera.h"
#include "engine/drawing/painter.h"
#include "engine/widgets/widget.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"

#include <cmath>

namespace {

constexpr float feet_above_window = 40;
constexpr float farthest_pair = 0.62f;   // share of the view: who stands farther apart is shown alone

}  // namespace

void showTalkers(Unit& speaker, Ref<Unit> listener, float zoom, const Widget& window) {
    CameraManager& manager = *CameraManager::instance;
    manager.FocusThisTransform(speaker.CustomReaderPot ? speaker.CustomReaderPot : Ref<Object>(&speaker.object()));
    manager.Cam_Zoom(zoom);

    Camera& camera = *manager.My_V_Cam;
    const float floor = window.toInterface({0, window.box().top()}).y + feet_above_window;
    const float free = 0.5f - floor / interfaceSize().y;   // the share of the view above it
    camera.targetOnScreen.y = speaker.CustomReaderPot ? free / 2 : free;

    const float way = listener ? (listener->position().x - speaker.position().x) / camera.view().width : 0;
    if (std::abs(way) < farthest_pair) camera.targetOnScreen.x = 0.5f - way / 2;
}
