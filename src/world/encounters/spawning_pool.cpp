// People who are there when a scene starts, and spawners that stand now here, now there.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/actor/unit_set.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"
#include "world/encounters/summoned.h"

namespace {
constexpr int always_leaders = 2;        // these come from the set's own list
constexpr float follower_chance = 33;    // percent
}

void SpawningPool::Spawn() {
    const int count = Random::whole(Min_Number, Max_Number);
    const Ref<UnitSet> set = Random::pick(MyUnitSets);
    if (!set) return;
    for (int i = 0; i < count; ++i) {
        if (!succeeds(SpawnChance_Percentage)) continue;
        Ref<Unit> kind = Random::pick(set->Units);
        if (i >= always_leaders && !set->SubUnits.empty() && succeeds(follower_chance)) kind = Random::pick(set->SubUnits);
        if (!kind) continue;
        const float x = position().x + Random::real(-SpawnRandomXRange, SpawnRandomXRange);
        const Ref<Unit> unit = GameManager::instance->SummonUnit(kind, {x, position().y}, nullptr);
        if (!unit) continue;
        if (Directed_EC != EnemyClass::Normal) unit->MyUnitData->MyEnemyClass = Directed_EC;
        if (ExtraLevelModifier > 0) unit->MyUnitData->Level = ExtraLevelModifier * thePlayer()->MyUnitData->Level;
        faceAnywhere(unit);
        stepOutOfTheCrowd(*unit);   // two guests would look like one
    }
}

// Counted from the area's own middle, wherever it stands.
float RandArea::GiveMeRandX() {
    const float half = MyBox->bounds().halfSize.x;
    return Random::real(MyBox->offset.x - half, MyBox->offset.x + half);
}

void RandomRESGen::Generate() {
    if (Spawn_Chance_Percentage > 0 && !succeeds(Spawn_Chance_Percentage)) return;
    const Ref<RandomEncounterScript> kind = Random::pick(RESES);
    if (!kind) return;
    // It may begin as soon as it is switched on, so it is filled before.
    const Ref<RandomEncounterScript> spawner = copy(kind, position(), {.on = false});
    spawner->SpawnChance = 100;
    spawner->HasElite_Chance_Percentage += Bonus_Elite_Chance;
    spawner->object().setOn(true);
}
