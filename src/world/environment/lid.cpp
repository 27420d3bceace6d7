#include "world/environment/lid.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr float same_place = 0.1f;   // units: the box stands behind its picture

bool isBoxAt(const Unit& unit, Vec3 place) { return unit.isDummy && unit.OnEnable_Lootable && std::abs(unit.position().x - place.x) < same_place; }

// A random box is empty until it is first opened; that doesn't count as emptied.
bool isEmptied(const Unit& box) {
    const bool wasFilled = !box.isRandomLootBox || box.MyUnitData->RandomLootBoxGenerated || GameManager::instance->NNLU_Dic.contains(box.MyUnitData->Unique_ID);
    return wasFilled && box.Inventory.empty();
}

}  // namespace

void Lid::onStart() {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (!scene) return;
    for (const Ref<Unit>& unit : scene->object().allBelow<Unit>())
        if (isBoxAt(*unit, object().position())) box_ = unit;
}

void Lid::onFrame() {
    if (!box_ || !Shut->isOn() || !isEmptied(*box_)) return;
    show(Shut, false);
    show(Ajar);
    if (SceneLoader::instance->SceneLoadingCompleted_After) show(Springs);
}
