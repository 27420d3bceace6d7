#include "buffs/food_effect.h"
#include "engine/core/not_built.h"

void Effect_FoodCommon::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Effect_FoodCommon::Do"); }
std::string Effect_FoodCommon::Give_Me_Desc_OfItem(Shared<Item> FromItem) { return notBuilt("Effect_FoodCommon::Give_Me_Desc_OfItem"); }
