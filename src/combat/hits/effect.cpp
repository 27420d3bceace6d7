/*
 * Supplies the empty defaults that a kind of effect falls back on where it overrides nothing, and
 * writes an effect's damage into its translated description.
 */
#include "combat/hits/effect.h"

#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"

void Effect::Do(Ref<Unit>, Ref<Unit>, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {}
void Effect::Apply_Component_Effect(Ref<Unit>) {}
std::string Effect::Give_Me_Desc() { return ""; }
std::string Effect::Give_Me_Desc_OfItem(Shared<Item>) { return ""; }

std::string describeDamage(const Effect& effect) {
    if (!effect.Effect_Desc) return "";
    std::string text = Translator::instance->TranslateThis_Data(effect.Effect_Desc);
    // The effect's own figure, before anybody's stats.
    replaceAll(text, "[N]", Numbers::general(effect.Damage));
    return text;
}
