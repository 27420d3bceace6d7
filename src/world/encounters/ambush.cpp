// Those who lie in wait.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/scenes/bar_fight.h"
#include "ui/audio/at_camera.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/encounter.h"
#include "world/encounters/summoned.h"

namespace {
constexpr float between_two = 0.05f;
}

void Ambush::Start_Ambush() {
    object().setParent(nullptr);   // the encounter that it belongs to may go meanwhile
    // A second start forgets the earlier units, so names, teams and orders go to the new ones
    // only.
    CreatedUnits.clear();
    for (const AmbushPoint& point : AmbushPoints)
        if (const Ref<Unit> unit = GameManager::instance->SummonUnit(point.UnitToSummon, point.Point->position().xy(), nullptr)) CreatedUnits.push_back(unit);

    // Failed summons aren't in the list, so the ID goes to the first unit that really came, which
    // needn't belong to the first point.
    if (!CreatedUnits.empty() && !FirstOne_Directed_ID.empty()) CreatedUnits.front()->MyUnitData->Unique_ID = FirstOne_Directed_ID;
    give(CreatedUnits, DirectedName);
    // Walks over a copy, so the loop holds even if CreatedUnits changes while a unit is being
    // handled. A team flag of 0 leaves the unit in its own team.
    for (const Ref<Unit>& unit : std::vector(CreatedUnits)) {
        if (Directed_Teamflag != 0) unit->SwitchTeam(Directed_Teamflag);
        if (BFS) BFS->Bullies.push_back(unit);
    }
    // Both orders may be given: each starts a routine of its own, and neither holds up this
    // method.
    if (TargetUnit) AttackThisUnit(TargetUnit);
    if (AttackPlayer) AttackThisUnit(thePlayer());
}

void Ambush::AttackThisUnit(Ref<Unit> Target) { AttackThisUnitf(Target); }

Routine Ambush::AttackThisUnitf(Ref<Unit> Target) {
    // Units can't be sent right after they are summoned, so this looks once a second until all are
    // ready. Target may be gone by then and is tested only afterwards.
    co_await until([this] { return areReady(CreatedUnits); }, seconds(1));
    if (!Target) co_return;
    if (!Target->isPlayer) Target->DE_Ghostfy();
    for (const Ref<Unit>& unit : std::vector(CreatedUnits))
        if (isInPlay(unit)) sendAgainst(unit, Target);
}

void AmbushScript::Create() {
    GameManager& game = *GameManager::instance;
    CreatedForce.clear();
    Vec2 place = AF_Point->position().xy();
    for (const Ref<Unit>& kind : AmbushForce) {
        // The place moves on before each summon: from x = 10 the first stands at 10.05 and the
        // second at 10.10. A summon that fails leaves its gap.
        place.x += between_two;
        if (const Ref<Unit> unit = game.SummonUnit(kind, place, nullptr)) CreatedForce.push_back(unit);
    }
    give(CreatedForce, DirectedName);
    // Any of them can be drawn, also the last one, who may then carry the special ID as well.
    if (HasElite && !CreatedForce.empty()) Random::pick(CreatedForce)->MyUnitData->MyEnemyClass = EnemyClass::Elite;
    for (const Ref<Unit>& unit : std::vector(CreatedForce)) {
        unit->LookAtThisUnit(thePlayer());
        if (ForcedTeamFlag != 0) game.SwitchThisUnitTeam_Perma(unit, ForcedTeamFlag);
    }
    if (!CreatedForce.empty() && !SpecialID_ForLast.empty()) CreatedForce.back()->MyUnitData->Unique_ID = SpecialID_ForLast;
    playAtCamera(OnAmbushSound);
}

// Events call these right after Create: an order waits until they can hear it.
void AmbushScript::AttackPlayer() {
    // AttackPlayerf is the switch for this order: while it is false, the call does nothing.
    if (AttackPlayerf) whenReady(*this, CreatedForce, [](Ref<Unit> unit) { unit->MyRadar->Detected(thePlayer()); });
}

void AmbushScript::MoveToPoint() {
    if (!Destination) return;
    // The goal is copied as a point when the order is given, so moving Destination afterwards
    // doesn't redirect anybody.
    whenReady(*this, CreatedForce, [goal = Destination->position().xy()](Ref<Unit> unit) { unit->AI_Order_MoveToDestination(goal); });
}
