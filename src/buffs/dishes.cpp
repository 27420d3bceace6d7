// Dishes: what one has eaten helps for a while, more of it when it was cooked well, and some of it for good.
#include "buffs/buff_manager.h"
#include "buffs/stat_buff.h"
#include "core/string_data.h"
#include "engine/numbers/text.h"
#include "items/item.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

using U = Unit;
using D = UnitData;
using enum StatBuff;

// Pointers to members, so one table serves all dishes and the figures are read from whichever buff
// is at work.
constexpr auto Value = &Buff::Value, Value2 = &Buff::Value_2, Value3 = &Buff::Value_3;
constexpr float moonshine_harm = 0.3f;   // however good it is

// One passing bonus: the unit's field, the buff's figure that feeds it, and its direction.
struct Taste {
    float U::*bonus;
    float Buff::*figure;
    // Minus one for fields where less is better, such as damage taken. It turns the bonus only;
    // the sign in the text comes from Dish::less.
    float sign = 1;
};
// One lasting gain, written to the unit's data instead of to its bonuses.
struct Growth {
    float D::*base;
    float Buff::*figure = nullptr;       // none: one whole point
};
// Filled by position in the table below, so an empty forGood or plain must still be written out
// when a later member is given.
struct Dish {
    std::vector<Taste> forAWhile;
    std::vector<Growth> forGood;
    std::string_view plain;              // the marks that aren't percents: "1" for [N], "2" for [N2]
    std::string_view less;               // the marks whose extra is told with a minus
};

// Being listed here is what makes a buff a dish. Buff_StewDMGEffect changes nothing by itself and
// is listed for its text alone: its [N2] is shown as it stands, not as a percent.
const std::map<StatBuff, Dish> dishes = {
    {Buff_BBQ, {{{&U::Bonus_Def_Ignorance_Ratio, Value}}, {{&D::Origin_Max_HP}}, "2"}},
    {Buff_BulgogiBuff, {{{&U::Bonus_DMGTaken_Ratio, Value, -1}, {&U::Bonus_Crit_DMGTaken_Ratio, Value2, -1}}}},
    {Buff_Denpura, {{{&U::Bonus_Ranged_Damage_Multiplier, Value}, {&U::Bonus_SnipeDMGRatio, Value2, -1}}}},
    {Buff_Dumpling, {{{&U::Bonus_ElementalDefence, Value2}}, {{&D::Origin_ItemDropChance_, Value}, {&D::Origin_Rarity_, Value}}}},
    {Buff_FruitCake, {{{&U::Bonus_DodgeChance, Value}, {&U::Bonus_Ability_Damage_Multiplier, Value2}}}},
    {Buff_Hamburger, {{{&U::Bonus_MaxHP_ExtraDMGRatio, Value2, -1}}, {{&D::Origin_HP_Ratio, Value}}}},
    {Buff_MeatBall, {{{&U::Bonus_DMGTaken_Range_Ratio, Value, -1}, {&U::Bonus_Melee_Damage_Multiplier, Value2}}, {}, "", "2"}},
    {Buff_Moonshine, {{{&U::Bonus_DMG_Ratio, Value}}}},
    {Buff_MushRamen, {{{&U::Bonus_Rage_Gen_Ratio, Value2, -1}, {&U::Bonus_StrongAttackDMGRatio, Value3}}, {{&D::Origin_Physical_DMG_Ratio, Value}}}},
    {Buff_Pikcle, {{{&U::Bonus_Elemental_DMG_Ratio, Value}}, {}, "2"}},
    {Buff_Steak, {{{&U::Bonus_ReloadRatio, Value}, {&U::Bonus_Bonus_AttackSpeed, Value2, -1}, {&U::Bonus_MovmentSpeed_Ratio, Value2, -1}}}},
    {Buff_Stew, {{{&U::Bonus_DMG_Ratio, Value}}, {}, "2"}},
    {Buff_StewDMGEffect, {{}, {}, "2"}},
    {Buff_TunaSandwitch, {{{&U::Bonus_CritChance, Value}, {&U::Bonus_Crit_DMGTaken_Ratio, Value2, -1}}, {}, "", "2"}},
    {Buff_VegeMeal, {{{&U::Bonus_DMGTaken_Ratio, Value, -1}, {&U::Bonus_Healing_Ratio, Value2}, {&U::Bonus_IgnoreTrueDMGChance, Value3}}, {}, "", "12"}},
    {Buff_Dregmoor_Salad, {{{&U::Bonus_DebuffResist_Chance, Value}, {&U::Bonus_CritMultiplier, Value2}}}},
    {Buff_Dregmoor_Sandwitch, {{{&U::Bonus_HP_Ratio, Value}, {&U::Bonus_AbilityCooldown_Ratio, Value2, -1}}, {}, "", "2"}},
};

// Looks for a single digit, so "12" names both [N] and [N2], not a twelfth mark.
bool has(std::string_view marks, char number) { return marks.find(number) != marks.npos; }

const Dish* dishOf(StatBuff kind) {
    const auto found = dishes.find(kind);
    return found == dishes.end() ? nullptr : &found->second;
}

}  // namespace

// Adds to the bonuses and never clears them, so each call counts once more. Without an item there
// is no quality to read, and nothing is added.
void Stat_Buff::AddStats_FromItem(Ref<Unit> Target, Shared<Item> FromItem) {
    const Dish* dish = FromItem ? dishOf(Kind) : nullptr;
    if (!dish) return;
    // With a figure of 0.2, a sign of -1 and a quality of 0.5 this adds 0.2 * -1 * 1.5 = -0.3.
    for (const Taste& taste : dish->forAWhile) (*Target).*taste.bonus += this->*taste.figure * taste.sign * (1 + FromItem->Food_Extra_Quality_);
    // Stands outside the table because quality must not scale it. Other dishes lower this same
    // field, so adding to it makes the drinker take more damage.
    if (Kind == Buff_Moonshine) Target->Bonus_DMGTaken_Ratio += moonshine_harm;
}

// Raises the base values themselves, and nothing here takes that back: a second call for the same
// meal would make it grow twice.
void Stat_Buff::OnAdd_WithItem(Ref<Unit> Target, Shared<Item> FromItem) {
    const Dish* dish = FromItem ? dishOf(Kind) : nullptr;
    if (!dish) return;
    // A growth without a figure counts as 1, so a BBQ of quality 0.5 gives 1.5 points of greatest
    // health for good.
    for (const Growth& growth : dish->forGood)
        (*Target->MyUnitData).*growth.base += (growth.figure ? this->*growth.figure : 1) * (1 + FromItem->Food_Extra_Quality_);
}

// What the cook added stands behind each figure, in green.
std::string Stat_Buff::Give_Me_Desc_OfItem(Shared<Item> FromItem) {
    const Dish* dish = dishOf(Kind);
    if (!dish) return Give_Me_Desc();
    if (!Desc) return {};
    std::string text = Desc->Give_Me_Translation();
    replaceAll(text, "[D]", Numbers::general(Duration));
    // No item means no extra: the plain figures are shown, without the green part.
    const float extra = FromItem ? FromItem->Food_Extra_Quality_ : 0;
    const std::tuple<const char*, char, float> marks[] = {{"[N]", '1', Value}, {"[N2]", '2', Value_2}, {"[N3]", '3', Value_3}};
    for (const auto& [mark, number, figure] : marks) {
        // A Value of 0.25 reads 25 and, with an extra of 0.5, is followed by a green (+12.5). A
        // plain mark skips the factor of 100, in the extra as well, since that is taken from the
        // shown figure.
        const float shown = figure * (has(dish->plain, number) ? 1 : 100);
        std::string meaning = Numbers::general(shown);
        if (extra > 0) meaning += std::string("<color=lime>(") + (has(dish->less, number) ? "-" : "+") + Numbers::atMostOneDecimal(shown * extra) + ")</color>";
        replaceAll(text, mark, meaning);
    }
    return text;
}
