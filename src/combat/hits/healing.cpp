// The one way in which health comes back during play.
#include "combat/deeds.h"
#include "combat/hits/damage_taken_private.h"
#include "core/game_manager.h"
#include "ui/color_manager.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float hampered = 0.8f;                       // what each of these leaves of a heal
constexpr bool UnitConditions::* hampering[] = {
    &UnitConditions::Ignited, &UnitConditions::Bleeding, &UnitConditions::Poisoned, &UnitConditions::Electricuted,
    &UnitConditions::Chilled, &UnitConditions::Stuned,   &UnitConditions::Frozen,
};
constexpr float kamikaze_calms_from = 0.25f;           // share of health
constexpr float nearly_whole = 0.99f, noticeable = 0.01f;   // of full health: heals to more, and by less, show no number

// The number is the whole heal, even when there was room for less.
void showHeal(const Unit& unit, float heal) {
    if (unit.Cloaked || healthShare(unit) >= nearly_whole || heal <= noticeable * unit.Current_Max_HP) return;
    if (!GameManager::instance->Display_DMG || !FloatingTextManager::instance || !ColorManager::instance) return;
    FloatingTextManager::instance->DisplayThisText_DMGDisplay("+" + numberOverHead(heal), Vec3{middleOf(unit)}, ColorManager::instance->HealColor,
                                                              sizeOverHead(heal, unit));
}

}  // namespace

void Unit::TakeHeal(float HealAmount, Ref<Unit> FromUnit) {
    if (!MyUnitData->Alive) return;
    float heal = HealAmount * (FromUnit ? *FromUnit : *this).Current_Healing_Ratio;
    for (bool UnitConditions::* condition : hampering)
        if (this->*condition) heal *= hampered;
    heal = std::max(heal, 0.f);   // bad healing helps nobody, but it doesn't hurt
    MyUnitData->Current_HP = std::min(MyUnitData->Current_HP + heal, Current_Max_HP);

    if (this == thePlayer().get() && UIManager::instance) UIManager::instance->Update_Players_HP();
    if (isKamikaze && healthShare(*this) >= kamikaze_calms_from) KamiCheck();
    if (isPerfectionist) PerfectionistCheck();
    UpdateAllyHPBar();
    showHeal(*this, heal);
}
