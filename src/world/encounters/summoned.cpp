/*
 * Holds back orders for people who have just been summoned, then runs them. whenReady looks at the
 * group again and again through areReady and passes whoever is still in play to the caller's
 * order; the other helpers turn, name or set units on a target.
 */
#include "world/encounters/summoned.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {
constexpr double between_looks = 0.1;   // seconds
}

bool isInPlay(const Ref<Unit>& unit) { return unit && isHere(*unit); }

bool areReady(const std::vector<Ref<Unit>>& units) {
    // An empty group, or one whose people are all gone, counts as ready, so nobody waits for it in
    // vain.
    return std::ranges::all_of(units, [](const Ref<Unit>& unit) { return !isInPlay(unit) || unit->ThisUnit_Is_Fully_Operatable; });
}

bool areBeaten(const std::vector<Ref<Unit>>& wave) { return GameManager::instance->ALL_Dead_Check(wave) && thePlayer()->MyUnitData->Alive; }

void sendAgainst(Ref<Unit> unit, Ref<Unit> target) {
    unit->LookAtThisUnit(target);
    unit->AI_MET_PLAYER_ = true;
    if (target->isPlayer) unit->StalkPlayer = true;
    unit->MyRadar->Detected(target);
}

void give(std::vector<Ref<Unit>>& units, Ref<StringData> name) {
    if (!name) return;
    for (Ref<Unit> unit : units) unit->NPC_Random_Names = {name};
}

void faceAnywhere(Ref<Unit> unit) { unit->LookAt(flipCoin() ? "RIGHT" : "LEFT"); }

Routine whenReady(Component& /*owner*/, std::vector<Ref<Unit>> units, std::function<void(Ref<Unit>)> order) {
    // The list was taken by value, so the one the lambda refers to lives as long as this routine.
    co_await until([&units] { return areReady(units); }, seconds(between_looks));
    for (const Ref<Unit>& unit : units)
        if (isInPlay(unit)) order(unit);
}
