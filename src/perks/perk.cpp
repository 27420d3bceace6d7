/*
 * Applies a perk to a unit. ALL_Level_Effect, when set, gets the level as given; otherwise level 1
 * picks entry 0, and a missing entry only warns.
 */
#include "perks/perk.h"

#include "perks/perk_effect.h"

void Perk::Apply(int Level, Ref<Unit> Target) {
    if (ALL_Level_Effect) return ALL_Level_Effect->Apply2(Level, Target);

    const bool exists = Level >= 1 && Level <= static_cast<int>(Perk_Effects_PerLevel.size());
    if (!exists || !Perk_Effects_PerLevel[static_cast<std::size_t>(Level - 1)])
        return logWarning(std::to_string(Level) + " 레벨의 퍽 효과가 존재하지 않음");
    Perk_Effects_PerLevel[static_cast<std::size_t>(Level - 1)]->Apply(Target);
}
