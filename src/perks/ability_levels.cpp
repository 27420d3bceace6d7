/*
 * Gives a unit what an ability level grants, and writes the text that describes that level. Both
 * jobs run on tables: Apply finds the ability's row in steps and sets the unit's fields through
 * member pointers, while Give_Me_Desc goes through marks and puts figures in place of the
 * placeholders. The figures come from the level's own fields or from the player's unit, so
 * describing a level needs a player even when nothing is applied. What doesn't fit the table, for
 * prison and shield, stands at the end of Apply.
 */
#include "perks/perk_gains.h"

#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using U = Unit;
using L = Ability_Level;
using enum AbilityPerk;

constexpr float virus_damage_per_level = 0.005f;

// What an ability can do at its first level, and what each further one adds.
struct Steps {
    AbilityPerk ability;
    bool U::*learned;
    // Null where the unit keeps no level for the ability. Apply tests for it.
    int U::*level;   // not every ability asks for it
    // The first slot belongs to level 2 and the last to level 5. Apply doesn't test these for
    // null, so every row must fill all four.
    bool U::*added[4];
};
// Rows are found by their ability, so their order is free. An ability without a row would get
// nothing from the loop in Apply.
const Steps steps[] = {
    {PE_Charge, &U::Can_PhaseShfit, &U::Current_PS_Level,
     {&U::PhaseShift_Attack_Enabled, &U::PhaseShift_OnHitStun_Enabled, &U::PhaseShift_OnKillRestoreTumbleStack_Enabled, &U::PhaseShift_Explosion_Enabled}},
    {PE_Control, &U::Can_Control_Ability, &U::Current_C_Level,
     {&U::Control_Ravenous_Enabled, &U::Control_Mark_Enabled, &U::Control_Heal_Enabled, &U::Control_Ultimate_Enabled}},
    {PE_Doppel, &U::Can_Doppel, &U::Current_Doppel_Level,
     {&U::DoppelCritEnabled, &U::DoppelMasterKillBonusEnabled, &U::DoppelUnstopableEnabled, &U::DoppelInfiniteEnabled}},
    {PE_KineticPower, &U::Can_Kine, &U::Current_KN_Level,
     {&U::Kine_BreakArmor_Enabled, &U::Kine_Shield_Enabled, &U::Kine_Elemental_Enabled, &U::Kine_Double_Enabled}},
    {PE_Prison, &U::Can_Prison, &U::Current_Prison_Level,
     {&U::Twin_Prison_Enabled, &U::Explosive_Prison_Enabled, &U::PrisonVamp_Enabled, &U::Ultimate_Prison_Enabled}},
    {PE_Shield, &U::Can_Shield, nullptr,
     {&U::Shield_Lv2_Enabled, &U::Shield_Lv3_Enabled, &U::Shield_Lv4_Enabled, &U::Shield_Lv5_Enabled}},
    {PE_ThunderStruck, &U::Can_ThunderStruck, &U::Current_ThunderStruck_Level,
     {&U::ThunderStruck_SlowField_Enabled, &U::ThunderStruck_Crit_Enabled, &U::ThunderStruck_OnHit_Enabled, &U::ThunderStruck_Ultimate_Enabled}},
    {PE_TimeDilation, &U::Can_TimeDilation, nullptr,
     {&U::TimeDilation_Lv2_Enabled, &U::TimeDilation_Lv3_Enabled, &U::TimeDilation_Lv4_Enabled, &U::TimeDilation_Lv5_Enabled}},
    {PE_Virus, &U::Can_Virus, nullptr,
     {&U::Virus_Lv2_Enabled, &U::Virus_Lv3_Enabled, &U::Virus_Lv4_Enabled, &U::Virus_Lv5_Enabled}},
};

// --- descriptions

U& player() { return *thePlayer(); }
std::string number(float value) { return Numbers::general(value); }
// 0.25 becomes "25". No percent sign is added, so the text around the mark has to bring its own.
std::string percent(float share) { return Numbers::general(share * 100); }

// Reads the player's present value, so the same description can change with his stats.
std::string cooldown(float U::*seconds) {
    return Numbers::atMostOneDecimal(player().*seconds) + Translator::instance->SEC->Give_Me_Translation();
}
// At player level 20 this is 20 * 0.005 = 0.1. It follows the player's level, not the ability's.
std::string virusDamage() {
    const float damage = static_cast<float>(player().MyUnitData->Level) * virus_damage_per_level;
    return coloured(Numbers::atMostTwoDecimals(damage), ColorManager::instance->VirusDescColor);
}

struct Mark {
    AbilityPerk ability;
    const char* mark;
    // A plain function pointer, so the lambdas in the table can't capture anything. What they need
    // comes from the level or from player().
    std::string (*meaning)(const L&);
};
// A mark has a meaning only together with its ability: "[N1]" is a count for PE_Charge, a time for
// PE_Control and a percentage for PE_Doppel. Rows are worked through from top to bottom, so a
// figure put in early must not contain a mark of a later row.
const Mark marks[] = {
    {PE_Charge, "[N1]", [](const L& level) { return std::to_string(level.Num_ForDisplay); }},
    {PE_Charge, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
    {PE_Charge, "[Z]", [](const L&) {
         return coloured("(" + number(player().GiveMeBasicPSDMG()) + Translator::instance->PS_BonusString->Give_Me_Translation() + ")", "lightblue");
     }},

    {PE_Control, "[CD]", [](const L&) { return cooldown(&U::Current_ControlCooldown); }},
    {PE_Control, "[N1]", [](const L& level) { return number(level.Time_ForDisplay); }},
    {PE_Control, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},

    {PE_Doppel, "[CD]", [](const L&) { return cooldown(&U::Current_DoppelCooldown); }},
    {PE_Doppel, "[N1]", [](const L& level) { return percent(level.HPRatio_ForDisplay); }},
    {PE_Doppel, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
    {PE_Doppel, "[N3]", [](const L& level) { return number(level.Time_ForDisplay); }},

    {PE_KineticPower, "[CD]", [](const L&) { return cooldown(&U::Current_KineCooldown); }},
    {PE_KineticPower, "[N1]", [](const L& level) { return std::to_string(level.Num_ForDisplay); }},
    {PE_KineticPower, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
    {PE_KineticPower, "[Z]", [](const L&) { return coloured(number(player().GiveMeBasicKINEDMG()), "lime"); }},

    {PE_Prison, "[CD]", [](const L&) { return cooldown(&U::Current_PrisonCooldown); }},
    {PE_Prison, "[N1]", [](const L& level) { return std::to_string(level.Num_ForDisplay); }},
    {PE_Prison, "[N2]", [](const L& level) { return number(level.Time_ForDisplay); }},
    {PE_Prison, "[N3]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
    {PE_Prison, "[N4]", [](const L& level) { return percent(level.CDR_ForDisplay); }},
    {PE_Prison, "[N5]", [](const L& level) { return percent(level.HEAL_ForDisplay); }},

    {PE_Shield, "[CD]", [](const L&) { return cooldown(&U::Current_ShieldCooldown); }},
    {PE_Shield, "[SH]", [](const L&) { return coloured(Numbers::atMostOneDecimal(player().GiveMeAbilityShieldAmount()), "cyan"); }},
    {PE_Shield, "[N1]", [](const L& level) { return number(level.Time_ForDisplay); }},
    {PE_Shield, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},

    {PE_ThunderStruck, "[CD]", [](const L&) { return cooldown(&U::Current_ThunderStruckCooldown); }},
    {PE_ThunderStruck, "[N1]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
    {PE_ThunderStruck, "[N2]", [](const L& level) { return std::to_string(level.Num_ForDisplay); }},
    {PE_ThunderStruck, "[Z]", [](const L&) {
         return coloured("(" + number(player().GiveMeBasicThunderstruckDMG()) + Translator::instance->TS_BonusString->Give_Me_Translation() + ")", "yellow");
     }},

    {PE_TimeDilation, "[CD]", [](const L&) { return cooldown(&U::Current_TimeDilationCooldown); }},
    {PE_TimeDilation, "[N1]", [](const L& level) { return number(level.Time_ForDisplay); }},
    {PE_TimeDilation, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},

    {PE_Virus, "[K]", [](const L&) { return virusDamage(); }},
    {PE_Virus, "[CD]", [](const L&) { return cooldown(&U::Current_VirusCooldown); }},
    {PE_Virus, "[N1]", [](const L& level) { return number(level.Time_ForDisplay); }},
    {PE_Virus, "[N2]", [](const L& level) { return percent(level.DMG_ForDisplay); }},
};

}  // namespace

// Flags are only ever switched on here. Applying a lower level after a higher one takes nothing
// back, so a caller who wants that has to clear the unit's flags first.
void Ability_Level::Apply(Ref<Unit> Target) {
    U& unit = *Target;
    for (const Steps& one : steps) {
        if (one.ability != Ability) continue;
        unit.*one.learned = true;
        if (one.level) unit.*one.level = LevelModifier;
        // Level 1 adds nothing, level 3 sets slots 0 and 1, and level 5 sets all four. The cap at
        // 5 keeps a higher level from reading past the end of the array.
        for (int step = 2; step <= std::min(LevelModifier, 5); ++step) unit.*one.added[step - 2] = true;
    }
    // These two fields do more than fill the description: the unit takes its ratios from them, so
    // changing them changes play as well.
    if (Ability == PE_Prison) {
        unit.Current_PrisonHeal_Ratio = HEAL_ForDisplay;
        unit.Current_PrisonCDR_Ratio = CDR_ForDisplay;
    }
    // This adds where the rest assigns. Applied twice without a reset in between, it counts twice.
    if (Ability == PE_Shield && LevelModifier >= 3) unit.Bonus_ShieldMaxStack += 1;
}

std::string Ability_Level::Give_Me_Desc() {
    // Translation comes first, so the marks have to survive in every language's text.
    std::string text = Translator::instance->TranslateThis(Effect_Desc->text);
    // The text is searched before the meaning is worked out, so the player is asked only for
    // figures that the text uses.
    for (const Mark& one : marks)
        if (one.ability == Ability && text.find(one.mark) != text.npos) replaceAll(text, one.mark, one.meaning(*this));
    return text;
}
