#include "story/bosses/hell_pit.h"

#include "combat/deeds.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "items/item_enums.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float pull = 50;                                     // of a pit in which one only falls
constexpr float trick_needs = 0.2f, trick_costs = 0.44f;       // shares of the player's health

void showSight(const Unit& unit, Ref<FX> sight) {
    if (sight) PoolerManager::instance->Summon_FX(sight, unit.MidPoint->position().xy());
}

// The mark of a fall keeps a pit from taking him twice, and soon goes.
void standBeside(Unit& fallen, Ref<Object> place) {
    fallen.object().setPosition(place->position());
    fallen.MyRB->setVelocity({});
    fallen.MyRB->simulated = true;
    if (!GameManager::instance->PlayerIsTalking) fallen.Can_Control = true;
    fallen.HellRoutine.stop();
    fallen.HellRoutine = fallen.WaitAndRemove_DeathByHell();
}

void playTrick(Unit& player, Ref<Object> place) {
    showSight(player, PoolerManager::instance->DarkPortal);
    hurt(&player, player.Current_Max_HP * trick_costs, GameManager::instance->Fake_Enemy);
    player.DeathByHell = true;
    standBeside(player, place);
    showSight(player, PoolerManager::instance->DarkPortal);
}

void kill(Unit& unit, Ref<Object> place) {
    unit.Already_Revived = unit.DeathByHell = true;   // no second chance down there
    unit.CurrentHell_ReturnPoint = place;
    unit.RemoveAllBuffs();
    unit.MyUnitData->Current_HP = -1;
    unit.DeathCheck(nullptr, unit.position().xy(), DamageSort::DOT, Melee_Special_Type::None);
    if (unit.MyUnitData->Alive) {   // a last stand, or somebody was talking
        unit.EquipGear();   // what it gives is gone with the other buffs
        return standBeside(unit, place);
    }

    unit.MyRB->setVelocity({});
    unit.MyRB->simulated = false;
    unit.Can_Control = true;   // for whoever gets up again
    showSight(unit, unit.DeathFX);
    if (unit.isPlayer) CameraManager::instance->CamShake_Punch_x4();
    if (unit.isCompanion) unit.object().setPosition(thePlayer()->position());
}

}  // namespace

void HELL::onTriggerEnter(Ref<Collider> other) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    const Ref<Unit> unit = other->get<Unit>();
    if ((scene && !scene->SceneLoadingCompleted) || !unit || unit->DeathByHell) return;
    if (isGravi) {
        unit->Can_Control = false;
        return unit->MyRB->addForce({0, -pull});
    }
    const bool canTakeIt = unit->isPlayer && unit->MyUnitData->Current_HP > unit->Current_Max_HP * trick_needs;
    if (isPazuzusTrick && canTakeIt) playTrick(*unit, HellReturnPoint);
    else kill(*unit, HellReturnPoint);
}
