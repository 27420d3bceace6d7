// Meetings on the road: how they come into a place.
#include "world/encounters/encounter.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "unit/actor/unit.h"

namespace {
constexpr float tentacles_spread = 0.05f;
}

void Encounter::InitializeEncounter() {
    for (const Ref<Unit>& actor : InitialActors) {
        GameManager::instance->InitializeThisUnit(actor);
        actor->isGhost = true;
    }
    Initialized = true;
}

void Encounter_Generator::CreateEncounter() {
    if (!succeeds(Activation_Chance)) return;
    Ref<Object> kind = Random::pick(PossibleEncounters);
    // Zero means a random pick, so the test index can't force the first entry: 1 forces the
    // second, 2 the third. An index past the end makes at() throw.
    if (DirectIndex_ForTest != 0) kind = PossibleEncounters.at(static_cast<std::size_t>(DirectIndex_ForTest));
    if (!kind) return;
    // Without a position of its own the encounter appears where the generator stands.
    const Ref<Object> place = EncounterPosition ? EncounterPosition : Ref<Object>(&object());
    const Ref<Encounter> encounter = copy(kind, place->position())->get<Encounter>();
    if (encounter && !encounter->Initialized) encounter->InitializeEncounter();   // some do it by themselves
}

void EncounterScript_Tentacle::SummonTentacle() {
    const Vec2 place = Summon_Pot->position().xy();
    // Each tentacle is shifted sideways by up to 0.05 either way, so that several don't come up at
    // exactly the same point.
    for (int i = 0; i < HowMany; ++i) GameManager::instance->SummonTentacle(place.x + Random::real(-tentacles_spread, tentacles_spread), place.y);
}
