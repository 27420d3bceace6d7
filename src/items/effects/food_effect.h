// Food: what a meal does to hunger, thirst and health.
#pragma once
#include "combat/hits/effect.h"

// Relief and harm are separate fields, so one meal can do both.
class Effect_FoodCommon : public Effect {
public:
    // food_effect.cpp
    void Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
            Melee_Special_Type MST) override;
    std::string Give_Me_Desc_OfItem(Shared<Item> FromItem) override;

    // Only values above zero act or are described, so zero means no effect.
    float Hunger_Reduction = 0, Hunger_Increase = 0, Thirst_Reduction = 0, Thirst_Increase = 0;
    // Shares of the eater's current maximum health: 0.2 is a fifth.
    float OnConsume_HPHeal_Ratio = 0, OnConsume_HPDMG_Ratio = 0;
    bool isConteminated = false, isDogFood = false, isBadBuff = false;
    // May be unset. The second needs both isDogFood and a wolf as eater.
    Ref<Buff> OnConsume_Buff, OnConsume_Buff_Doggy;
    bool Do_Not_Display_Duration = false;
    std::vector<Sound> OnEffectSounds;
};
