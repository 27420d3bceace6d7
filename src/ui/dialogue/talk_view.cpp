#include "ui/dialogue/talk_view.h"

#include "core/scenes/scene_loader.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/painter.h"
#include "engine/widgets/widget.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float feet_above_window = 40;
constexpr float balloon_over_its_spot = 0.035f;   // units: all of it is seen
constexpr float farthest_pair = 0.62f;   // share of the view between two who are shown together
constexpr float widest_view = 0.47f;     // zoom: who stands still farther apart is shown alone,
constexpr float widest_at_first = 0.66f; // but the first picture shows how small one is before the other
constexpr float widest_for_heads = 0.7f; // for a crown above the answers
constexpr float ground_below_places = 0.36f;   // units: as deep as it is drawn
constexpr float same_picture = 0.7f;     // units of height between them

// Up to the top of the balloon over the head.
float heightOf(const Unit& unit) {
    return unit.SpeakBalloonPosition ? unit.SpeakBalloonPosition->position().y - unit.position().y + balloon_over_its_spot : 0;
}

// A king who only stands by has a head, too.
float tallestAround(float middle, const Unit& speaker, float width) {
    float tallest = 0;
    for (const Ref<Unit>& one : SceneLoader::instance->Active_Units) {
        if (!one || !one->object().isActive() || !one->MyUnitData->Alive || one->isDummy) continue;
        const Vec3 place = one->position();
        if (std::abs(place.x - middle) < width / 2 && std::abs(place.y - speaker.position().y) < same_picture) tallest = std::max(tallest, heightOf(*one));
    }
    return tallest;
}

}  // namespace

void showTalkers(Unit& speaker, Ref<Unit> listener, float zoom, const Widget& window, bool isFirst) {
    CameraManager& manager = *CameraManager::instance;
    Camera& camera = *manager.My_V_Cam;
    const Vec3 apart = listener ? listener->position() - speaker.position() : Vec3();
    const float forBoth = camera.size * std::abs(apart.x) / camera.view().width / farthest_pair;
    const bool areTogether = listener && forBoth <= (isFirst ? widest_at_first : widest_view);
    const float below = areTogether && std::abs(apart.y) < same_picture ? std::max(0.f, -apart.y) : 0;   // he looks up to whoever speaks

    manager.FocusThisTransform(speaker.CustomReaderPot ? speaker.CustomReaderPot : Ref<Object>(&speaker.object()));
    const float floor = window.toInterface({0, window.box().top()}).y + feet_above_window;
    const float free = 0.5f - floor / interfaceSize().y;   // the share of the view above it
    const float tallest = std::max(heightOf(speaker), listener ? heightOf(*listener) : 0) + below;
    const float room = 2 * free * interfaceSize().y / interface_reference.y;   // at a zoom of 1
    const float forThem = std::max({zoom, tallest / room, areTogether ? forBoth : 0});
    const float middle = speaker.position().x + (areTogether ? apart.x / 2 : 0);
    const float around = tallestAround(middle, speaker, camera.view().width * forThem / camera.size);
    manager.Cam_Zoom(std::max(forThem, std::min(around / room, widest_for_heads)));

    camera.deeper = ground_below_places;
    camera.targetOnScreen.y = speaker.CustomReaderPot ? free / 2 : free - below / camera.view().height;
    if (areTogether) camera.targetOnScreen.x = 0.5f - apart.x / camera.view().width / 2;
}
