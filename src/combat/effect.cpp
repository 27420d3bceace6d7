/*
 * A plain Effect changes nobody, and both its descriptions are empty strings.
 */
#include "combat/effect.h"

void Effect::Do(Ref<Unit>, Ref<Unit>, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {}
void Effect::Apply_Component_Effect(Ref<Unit>) {}
std::string Effect::Give_Me_Desc() { return ""; }
std::string Effect::Give_Me_Desc_OfItem(Shared<Item>) { return ""; }
