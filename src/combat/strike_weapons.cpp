// What single weapons do when they hit. A row: its step, whether it applies, what it changes.
#include "combat/deal_damage_private.h"
#include "engine/core/not_built.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr StrikeRow rows[] = {
    {13, [](const Strike& s) { return s.effect.isTrap; }, [](Strike& s) { s.damage *= s.source.Current_TrapDMG_Ratio; }},
    {68, [](const Strike& s) { return s.effect.Lost_HP_BonusDamage_Ratio > 0; },
     [](Strike& s) { s.damage += s.effect.Lost_HP_BonusDamage_Ratio * (s.target.Current_Max_HP - s.target.MyUnitData->Current_HP); }},
    {69, [](const Strike& s) { return s.effect.Max_Hp_DMG_Ratio > 0; }, [](Strike& s) { s.damage = s.effect.Max_Hp_DMG_Ratio * s.target.Current_Max_HP; }},
};

}  // namespace

std::span<const StrikeRow> weaponRows() {
    notBuilt("weaponRows");   // the weapons' own rows
    return rows;
}
