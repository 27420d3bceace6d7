// The projector: its light, who stands in it, and the room she makes for herself.
#include "story/cinematics/hologram.h"

#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "story/cinematics/actors.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float elbow_room = 0.33f, push = 100;
constexpr double afterglow = 1.85;   // seconds: as long as she takes to dissolve
constexpr int shines = 0, is_dark = 1, is_complete = 2;

// Keeps the projector and the picture in its light at the same stage; a light that carries no Holo
// is allowed.
void turnTo(HologramProjector& projector, int stage) {
    projector.MyAnimator->setInteger("AnimInt", stage);
    if (const Ref<Holo> picture = projector.HologramLight->get<Holo>()) picture->MyAnimator->setInteger("AnimInt", stage);
}

}  // namespace

void HologramProjector::Activate() {
    Unit& guide = *Projected_Unit;
    if (LookAtPlayer) {
        guide.LookAtAnyway = true;
        guide.LookAtThisUnit(thePlayer());
    }
    // The stage is set before the light restarts, else it could come up in the dark stage that the
    // last DeActivate left behind.
    turnTo(*this, shines);   // it builds anew each time
    restart(HologramLight);
    for (Ref<Unit> unit : everybodyNear(guide.position().xy(), elbow_room)) {
        const float way = guide.position().x - unit->position().x;
        // The player and the guide herself are left alone, and so is a unit at exactly her x,
        // which stands on neither side.
        if (!unit->isPlayer && unit != &guide && way != 0) unit->Dragged(way > 0 ? push : -push);
    }
}

void HologramProjector::DeActivate() {
    Projected_Unit->Disintegrate_Gradually(false);
    WaitandDeactiveLight();
}

Routine HologramProjector::WaitandDeactiveLight() {
    co_await seconds(afterglow);
    turnTo(*this, is_dark);
}

void HologramProjector::Light_Set_Normal() {
    Light1->color = ColorManager::instance->Zovade_Normal1;
    Light2->color = ColorManager::instance->Zovade_Normal2;
}

void HologramProjector::Light_Set_Angry() {
    Light1->color = ColorManager::instance->Zovade_Angry_1;
    Light2->color = ColorManager::instance->Zovade_Angry_2;
}

// Passes from the picture to the unit herself. Only the picture's animator goes to stage 2; the
// projector keeps its own stage.
void Holo::FullyActivated() {
    MyAnimator->setInteger("AnimInt", is_complete);
    HoloUnit->isDummy = true;
    HoloUnit->object().setOn(true);
    HoloUnit->MyUnitData->Alive = true;   // the last time she has dissolved
    HoloUnit->Reintergrate_Immediately();
}
