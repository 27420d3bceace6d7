/*
 * Applies a meal to whoever eats it and describes the same meal for the player. Do() takes the
 * dish from the eater's AutoConsumeTarget and lets its cooking quality strengthen healing and the
 * relief of hunger and thirst, but not the harm. Give_Me_Desc_OfItem() reads the same fields and
 * shows the plain figure with the cook's share behind it. A change to how quality counts in one of
 * them has to be made in the other too.
 */
#include "items/effects/food_effect.h"

#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "items/effects/using.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Each pointer is tested before it is followed, so without a user interface the bag counts as
// closed.
bool bagIsOpen() { return UIManager::instance && UIManager::instance->Inventory_Common && UIManager::instance->Inventory_Common->object().isActive(); }

std::string special(const std::string& text) { return coloured(text, ColorManager::instance->ExtraStatColor); }

// The translated text carries [N] where the amount belongs, so translators can place it freely.
std::string line(Ref<StringData> NamedTexts::*what, const std::string& amount) {
    std::string text = ((*Translator::instance).*what)->Give_Me_Translation();
    replaceAll(text, "[N]", amount);
    return text;
}

// Turns a share into a figure: 0.25 becomes "25%".
std::string percent(float share) { return Numbers::general(share * 100) + "%"; }

// What the cook added stands behind the figure.
std::string cooked(const char* sign, float extra, const char* unit = "") {
    // A quality of zero or below adds nothing here, which matches Do(), where it doesn't weaken
    // the meal either.
    return extra > 0 ? std::string("<color=lime>(") + sign + Numbers::atMostOneDecimal(extra) + unit + ")</color>" : "";
}

}  // namespace

void Effect_FoodCommon::Do(Ref<Unit> Target, Ref<Unit>, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {
    Unit& eater = *Target;
    // The dish is not among the arguments. It may be null, and then the meal counts as plainly
    // cooked.
    const Shared<Item> dish = eater.AutoConsumeTarget;
    // A quality of 0.5 gives a factor of 1.5, so a thirst reduction of 20 becomes 30. Negative
    // quality is raised to 0 and gives 1.
    const float cooking = 1 + (dish ? std::max(0.f, dish->Food_Extra_Quality_) : 0);

    if (bagIsOpen()) {
        playAtPlayer(OnEffectSounds);
        if (isConteminated) coughSometimes();
    }
    // Harm comes before healing. With 10 of 100 health and a harm of 20, sicken() stops at 0.01,
    // and the healing is applied after that.
    if (OnConsume_HPDMG_Ratio > 0) sicken(eater, OnConsume_HPDMG_Ratio * eater.Current_Max_HP);
    if (OnConsume_HPHeal_Ratio > 0) eater.TakeHeal(OnConsume_HPHeal_Ratio * eater.Current_Max_HP * cooking, Target);
    if (Hunger_Increase > 0) eater.IncreaseHunger(Hunger_Increase);
    if (Hunger_Reduction > 0) eater.ReduceHunger(Hunger_Reduction * cooking);
    if (Thirst_Increase > 0) eater.IncreaseThirst(Thirst_Increase);
    if (Thirst_Reduction > 0) eater.ReduceThirst(Thirst_Reduction * cooking);

    if (OnConsume_Buff) {
        // Set before AddBuff(), so that the buff can already find its dish while it is being
        // added.
        eater.CurrentlyConsumedFoodItem = dish;
        eater.AddBuff(OnConsume_Buff, Target);
    }
    // Comes on top of the common buff and doesn't replace it.
    if (isDogFood && eater.isWolf) eater.AddBuff(OnConsume_Buff_Doggy, Target);
}

std::string Effect_FoodCommon::Give_Me_Desc_OfItem(Shared<Item> FromItem) {
    using T = NamedTexts;
    const float extra = FromItem ? FromItem->Food_Extra_Quality_ : 0;
    std::string text;
    const auto add = [&](const std::string& one) { text += one + "\n"; };

    // With a ratio of 0.2 and a quality of 0.5 the line shows 20% and behind it (+10%).
    if (OnConsume_HPHeal_Ratio > 0) add(line(&T::HEAL_HP, percent(OnConsume_HPHeal_Ratio)) + cooked("+", extra * OnConsume_HPHeal_Ratio * 100, "%"));
    if (Thirst_Reduction > 0) add(line(&T::THIRST_DEC, Numbers::general(Thirst_Reduction)) + cooked("-", extra * Thirst_Reduction));
    if (Hunger_Reduction > 0) add(line(&T::HUNGER_DEC, Numbers::general(Hunger_Reduction)) + cooked("-", extra * Hunger_Reduction));
    // Harm carries no cook's share, because Do() doesn't scale it either.
    if (OnConsume_HPDMG_Ratio > 0) add(coloured(line(&T::DMG_TO_HP, percent(OnConsume_HPDMG_Ratio)), "red"));
    if (Thirst_Increase > 0) add(coloured(line(&T::THIRST_INC, Numbers::general(Thirst_Increase)), "red"));
    if (Hunger_Increase > 0) add(coloured(line(&T::HUNGER_INC, Numbers::general(Hunger_Increase)), "red"));

    // A bad buff is described even if it is marked NoDesc; others keep silent then.
    if (OnConsume_Buff && (isBadBuff || !OnConsume_Buff->NoDesc)) {
        const bool isDish = FromItem && FromItem->MyItemData->isCraftableFood && !isBadBuff;
        // Only a craftable dish with a good buff is asked for a text that depends on the item. All
        // others start empty and fall through to the general description.
        std::string taste = isDish ? OnConsume_Buff->Give_Me_Desc_OfItem(FromItem) : "";
        if (taste.empty()) taste = OnConsume_Buff->Give_Me_Desc();   // not every buff asks how well it was cooked
        text += "\n" + (isBadBuff ? coloured(taste, "red") : special(taste));
        // The duration is left out when it is zero or less, or when the food asks for that.
        if (const float time = OnConsume_Buff->Duration; time > 0 && !Do_Not_Display_Duration)
            text += " (" + Numbers::general(time) + Translator::instance->SEC->Give_Me_Translation() + ")";
        text += "\n";
    }
    if (Effect_Desc2) add("\n" + special(Effect_Desc2->Give_Me_Translation()));
    return text;
}
