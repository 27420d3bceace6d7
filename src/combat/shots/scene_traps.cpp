/*
 * Launches a projectile that already stands in the scene, once at the start and again whenever
 * AGAIN is called, and moves arrows forward until a ray meets ground. Both launches go through one
 * helper and differ in how damage and owner are chosen. Arrows share no state with the launchers.
 */
#include "combat/shots/scene_traps.h"
#include "engine/physics/named_layers.h"

#include "combat/hits/effect.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "engine/core/time.h"
#include "engine/physics/physics.h"
#include "items/item.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float frames_a_second = 60;      // the arrow's speed was written for so many
constexpr float stronger_per_level = 0.02f;

void launch(Projectile_Auto_Launcher& trap, Ref<Unit> owner, float damage) {
    if (!trap.Proj_To_Launch) return;
    trap.Proj_To_Launch->Launch(owner, false, trap.Effect_To_Apply, trap.position().xy(), false, {}, damage, 0, 0, Melee_Special_Type::None);
    if (trap.DirectedMineItem) trap.Proj_To_Launch->MyItem_ForMine = trap.DirectedMineItem->ShallowCopy();
}

Ref<Unit> ownerOf(const Projectile_Auto_Launcher& trap) { return trap.Directed_Owner ? trap.Directed_Owner : GameManager::instance->Fake_Enemy; }

}  // namespace

// The item is initialised before its damage is read. With an effect of 30 and an item of 50 the
// shot gets 50, or 30 when UseDirectedEffect_To_DMG is set; with neither effect nor item it gets
// 0.
void Projectile_Auto_Launcher::onStart() {
    const int level = thePlayer() ? thePlayer()->MyUnitData->Level : 1;
    if (DirectedMineItem && !DirectedMineItem->Initialized) ItemDataManager::instance->InitializeItem(DirectedMineItem, level);
    const bool byEffect = Effect_To_Apply && (UseDirectedEffect_To_DMG || !DirectedMineItem);
    launch(*this, OwnerIsPlayer ? thePlayer() : ownerOf(*this), byEffect ? Effect_To_Apply->Damage : DirectedMineItem ? DirectedMineItem->Actual_Damage : 0);
}

void Projectile_Auto_Launcher::AGAIN() {
    if (!Effect_To_Apply) return;
    // Worked out from the effect's own damage, so repeated calls don't add up: 50 at level 10
    // gives 50 * 1.2 = 60 every time.
    const float damage = Effect_To_Apply->Damage * (1 + stronger_per_level * static_cast<float>(thePlayer()->MyUnitData->Level));
    if (DirectedMineItem) DirectedMineItem->Actual_Damage = damage;
    launch(*this, ownerOf(*this), damage);
}

void Arrow::onFrame() {
    if (Stopped) return;
    const float step = Speed * Time::delta() * frames_a_second;
    // The ray is as long as this frame's step, so a fast arrow can't skip thin ground between two
    // frames.
    const std::vector<RayHit> hits = rayCast(position().xy(), object().up(), step, near_ground);
    Stopped = !hits.empty();
    object().setPosition(Stopped ? Vec3{hits.front().point} : position() + Vec3{object().up() * step});
}
