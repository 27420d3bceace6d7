/*
 * Summons one unit at the position of a scene object, which must be set; the sound plays even if
 * no unit came.
 */
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/unit_set.h"

void UnitSpawner::Spawn() {
    const Vec2 place = Position->position().xy();
    const Ref<Unit> unit = GameManager::instance->SummonUnit(UnitToSpawn, place, nullptr);
    if (OnSummonSound) SoundManager::instance->PlayThis(OnSummonSound, place);
    if (!unit || !NoReintergration) return;
    // Set on the summoned unit, so the template stays unchanged.
    unit->OnSummon_Reintergrate_ = false;
    unit->ResetColor();
}
