// The selected recipe: what it needs, what will come of it, and the making.
#include "combat/hits/effect.h"
#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/say.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/craft_panel.h"
#include "items/crafting/materials.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/new_items.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Works out what the selected recipe costs and yields, writes that out, and makes the item.
// OnItemClick and Craft both take their costs from needsOf, so the list on screen is the price
// that is paid. OnItemClick stores the selection, fills the details and enables the button; Craft
// checks again, takes the materials, lets makeOne build the item, then refreshes the panel and
// saves. Workbench and kitchen levels come from SceneLoader, and the preview texts have to be kept
// in step with what makeOne and the item rolls really give.
constexpr float level_of_second_helpings = 5;   // of the kitchen
constexpr int level_of_new_gear = 4, level_of_rare_gear = 10;   // of the workbench
constexpr int repairs_of_new_gear = 4;

using T = NamedTexts;
using Word = Ref<StringData> NamedTexts::*;
std::string lightBlue(std::string_view text) { return coloured(text, ColorManager::instance->LightBlue); }

// --- what it takes

bool isMadeOfLessAtGoodBenches(WorkbenchType kind) {
    // Only these benches apply the resource ratio; the others charge what neededNow says.
    return kind == WorkbenchType::Armor || kind == WorkbenchType::MeleeWeapon || kind == WorkbenchType::RangeWeapon;
}

int neededHere(const CraftPanel& panel, const ItemData& data, const Material& material) {
    const int need = neededNow(data, material);
    if (!isMadeOfLessAtGoodBenches(panel.Current_WorkbenchType)) return need;
    // A saving is a negative ratio, and the sign is turned here: -0.5 on a recipe of 10 saves 5.
    // The saving is measured on the bare recipe, not on the current need.
    const int saved = -Numbers::cut(SceneLoader::instance->Craft_Extra_ResourceRatio * static_cast<float>(data.*material.recipe));
    // With a recipe of 10 and a saving of 5, a need of 18 falls to 13, but a need of 12 stops at
    // 10 instead of falling to 7.
    return std::max(need - saved, data.*material.recipe);   // as much as taking it apart may yield, or materials would never run out
}

struct Need {
    Ref<ItemData> kind;
    std::string name;
    int count;
};

// Materials that come to 0 are dropped, so they get no line in the details. The other items of the
// recipe follow unchanged: a better bench doesn't make them cheaper.
std::vector<Need> needsOf(const CraftPanel& panel, const ItemData& data) {
    std::vector<Need> needs;
    for (const Material& material : allMaterials())
        if (const int count = neededHere(panel, data, material); count > 0)
            needs.push_back({(*ItemDataManager::instance).*material.kind, say(material.name), count});
    for (const Recipe& one : data.MyRecipe) needs.push_back({one.NeededItem, one.NeededItem->Give_Me_Name(), one.NeededItem_Count});
    return needs;
}

bool hasAll(const std::vector<Need>& needs) {
    return std::ranges::all_of(needs, [](const Need& need) { return carriedBy(*thePlayer(), need.kind) >= need.count; });
}

// --- what will come of it

int madeAtOnce(const ItemData& data) {
    // From kitchen level 5 a dish with a Craft_Count of 3 comes out as 6. Other goods keep their
    // count.
    return data.isFood && SceneLoader::instance->Current_CookingStation_Level >= level_of_second_helpings ? 2 * data.Craft_Count : data.Craft_Count;
}

std::string better(float by) {
    // Nothing is written for a bonus of zero, which is how lines with no share stay bare.
    return by > 0 ? "<color=lime> (+" + Numbers::atMostOneDecimal(by) + ")</color>" : "";
}

struct StatLine {
    Word name;
    // A view is enough because the tables below fill it from string literals, which last as long
    // as the program. Text built at run time would dangle.
    std::string_view figure;
    float share = 0;               // of the quality that is added
};
struct ArmourText {
    std::vector<StatLine> gives, costs;
};
// The weights of item_rolls.cpp, in words: a recipe must not promise what the piece doesn't give. Cloth has one cut of seven.
const ArmourText no_armour;
const ArmourText cloth{{{&T::MovementSpeed, " +0~10%", 10}, {&T::DodgeChance, " +0~10%", 10}, {&T::TumbleCooldown, " -0~10%", 10}}, {}};
const ArmourText light_armour{{{&T::PhysicalDefense, " +10", 10}, {&T::ElementalDefense, " +5", 5}}, {}};
// With a quality of 0.2 the first line gains 0.2 * 25 = 5 and reads +25 (+5). The costs name no
// share, so quality doesn't touch them.
const ArmourText heavy_armour{{{&T::PhysicalDefense, " +25", 25}, {&T::Armor, " +8", 8}}, {{&T::TumbleCooldown, " +25%"}, {&T::MovementSpeed, " -15%"}}};
const ArmourText heavy_shield{{{&T::PhysicalDefense, " +25", 25}, {&T::Armor, " +6", 6}},
                              {{&T::TumbleCooldown, " +30%"}, {&T::MovementSpeed, " -30%"}, {&T::AttackSpeed, " -30%"}}};
const ArmourText light_shield{{{&T::PhysicalDefense, " +15", 15}, {&T::ElementalDefense, " +10", 10}, {&T::Armor, " +3", 3}},
                              {{&T::MovementSpeed, " -10%"}, {&T::AttackSpeed, " -20%"}}};

const ArmourText& armourText(ArmorType type) {
    switch (type) {
        case ArmorType::Cloth: return cloth;
        case ArmorType::Light_Armor: return light_armour;
        case ArmorType::Heavy_Armor: return heavy_armour;
        // Any other type gives an empty table, for which write returns an empty text.
        default: return no_armour;
    }
}

std::string write(const std::vector<StatLine>& lines, float quality) {
    std::string text;
    for (const StatLine& line : lines)
        text += (text.empty() ? "ㆍ" : "\nㆍ") + say(line.name) + std::string(line.figure) + better(quality * line.share);
    return text;
}

std::string write(const ArmourText& armour, float quality) {
    // Written first to learn whether there are any, so that armour without drawbacks gets neither
    // a line break nor an empty coloured block.
    const std::string costs = write(armour.costs, 0);
    return write(armour.gives, quality) + (costs.empty() ? "" : "\n" + coloured(costs, ColorManager::instance->DeBuffColor));
}

std::string special(const ItemData& data, std::string_view gap) {
    const std::string text = data.Item_SpecialDetail ? std::string(gap) + data.Item_SpecialDetail->Give_Me_Translation() : "";
    return text.empty() ? "" : lightBlue(text);
}

std::string armourPart(const ItemData& data, float quality) {
    if (data.MyType != ItemType::Outfit && data.MyType != ItemType::Helmat && data.MyType != ItemType::Shield) return "";
    std::string text = "\n<color=lightblue>" + say(&T::BasicStat) + "</color>\n";
    // Shields have tables of their own, chosen by whether they are heavy; every other armour type
    // counts as a light shield.
    if (data.MyType != ItemType::Shield) text += write(armourText(data.My_Armor_Typle), quality);
    else text += write(data.My_Armor_Typle == ArmorType::Heavy_Armor ? heavy_shield : light_shield, quality);
    text += "\n";
    if (!data.Effects.empty()) text += "\n" + lightBlue(data.Effects.front()->Give_Me_Desc()) + "\n";
    return text + special(data, "\n");
}

std::string effectPart(Ref<ItemData> kind, float quality) {
    const ItemData& data = *kind;
    if (data.Effects.empty()) return "";
    Effect& effect = *data.Effects.front();
    std::string damage, text;
    // Only the first effect is described. NoDesc hides both the damage and the effect's text, but
    // not the item's special detail below.
    if (effect.isBasicAttack) {
        if (!effect.NoDesc) {
            // The quality bonus is shown for weapons alone: a damage of 40 at a quality of 0.1
            // adds (+4).
            damage = "\n" + say(&T::BaseDamage) + " : " + Numbers::general(effect.Damage) + (data.MyType == ItemType::Weapon ? better(quality * effect.Damage) : "") + "\n";
            if (effect.Effect_Desc) text = "\n\n" + lightBlue(effect.Give_Me_Desc()) + "\n";
        }
        // The gap depends on what stands before it: a blank line after the effect's text, one
        // break if nothing was written, and none after the damage, which ends with its own.
        text += special(data, !text.empty() ? "\n\n" : effect.NoDesc ? "\n" : "");
    }
    if ((data.isMedicine || data.isFood || data.isSignalFlare) && effect.Effect_Desc) text += "\n" + lightBlue(effect.Give_Me_Desc()) + "\n";
    if (data.isFood) {
        const Shared<Item> sample = newItem(kind);
        // Food is described from an item, so a sample gets the same kitchen quality that makeOne
        // gives the real dish.
        sample->Food_Extra_Quality_ = SceneLoader::instance->Craft_Extra_Food_QualityRatio;
        text += "\n" + lightBlue(effect.Give_Me_Desc_OfItem(sample)) + "\n";
    }
    return damage + (text.empty() ? "" : text + "\n");
}

std::string title(Item& recipe) {
    const int count = madeAtOnce(*recipe.MyItemData);
    return "<color=lime><size=42>" + recipe.Give_Me_MyName() + (recipe.MyItemData->Craft_Count > 1 ? " (x" + std::to_string(count) + ")" : "") + "</size></color>\n\n";
}

// --- making it

bool canBeEnchanted(const ItemData& data) { return isGear(data) && data.MyType != ItemType::Trinket && !data.isThrowingWeapon; }

Shared<Item> makeOne(Ref<ItemData> recipe) {
    Unit& player = *thePlayer();
    ItemDataManager& items = *ItemDataManager::instance;
    const SceneLoader& workshops = *SceneLoader::instance;

    // Starts from the count that title uses as well, so a doubled dish really arrives doubled.
    const Shared<Item> made = newItem(recipe, madeAtOnce(*recipe));
    made->Food_Extra_Quality_ = workshops.Craft_Extra_Food_QualityRatio;
    // Comes on top of the crafted count: a stack of 50 with a ratio of 0.5 becomes 75.
    if (recipe->MyType == ItemType::Ammo && player.Current_ExtraAmmoGainRatio > 0)
        made->Stack += Numbers::cut(player.Current_ExtraAmmoGainRatio * static_cast<float>(made->Stack));
    if (!recipe->Variables.empty()) {
        std::vector<Ref<ItemData>> variants = recipe->Variables;
        // The recipe's own kind joins the draw, so making it can also yield just what was
        // selected.
        variants.push_back(recipe);
        made->MyItemData = Random::pick(variants);
    }
    // Below this level the item keeps the condition that newItem gave it.
    if (workshops.Current_Workbench_Level >= level_of_new_gear) {
        made->Current_Durability = 100;
        made->Fixable_Count = repairs_of_new_gear;
    }
    // Asks the kind that was drawn, not the recipe, so the choice among the variants has to come
    // first.
    if (workshops.Current_Workbench_Level >= level_of_rare_gear && canBeEnchanted(*made->MyItemData))
        items.EnchantThisItem(made, &player, PrefixClass::Rare, 0);
    // Read last for the same reason: the ratio has to belong to the final kind.
    made->Inserted_ExtraQualityRatio = items.GiveMeQualityRatio(made->MyItemData);
    return made;
}

void showFavourite(CraftPanel& panel, const std::string& ID) {
    const std::vector<std::string>& marked = soFar().CraftFavs;
    // Exactly one of the two buttons is shown and can be pressed, which keeps Fav from marking a
    // recipe twice.
    const bool isMarked = contains(marked, ID);
    panel.FavoriteButton->object().setOn(!isMarked);
    panel.FavoriteButton->setInteractable(!isMarked);
    panel.UnFavoriteButton->object().setOn(isMarked);
    panel.UnFavoriteButton->setInteractable(isMarked);
}

void lightRow(CraftPanel& panel) {
    for (Ref<ItemDisplayer> row : panel.IDs_To_Use) {
        const bool chosen = row == panel.Selected_ID;
        row->Name_Text->color = chosen ? panel.SelectedColor_CanCraft : panel.NormalColor_CanCraft;
        row->Plate->setOn(chosen);
        // The arrow keys step from this index, so it has to follow every selection, also one made
        // by a click.
        if (chosen) panel.Current_Index = row->MyIndex;
    }
}

}  // namespace

// Expects a row and doesn't check for null. It also serves to refresh the details: showMarks and
// Craft call it with the row already selected.
void CraftPanel::OnItemClick(Ref<ItemDisplayer> This_ID) {
    Selected_ID = This_ID;
    // Sharing the row's item keeps the recipe alive when Activate destroys the row.
    Selected_Item = This_ID->Displayed_Item;
    const Ref<ItemData> kind = Selected_Item->MyItemData;
    DetailSR->setVertical(1);
    IID->object().setOn(true);
    IID->DisplayThisItem(Selected_Item, thePlayer()->MyUnitData->MySex);
    showFavourite(*this, kind->ID);
    lightRow(*this);

    const std::vector<Need> needs = needsOf(*this, *kind);
    // The ratio is asked for the recipe's own kind; makeOne asks again for the kind it has drawn.
    const float quality = ItemDataManager::instance->GiveMeQualityRatio(kind);
    std::string text = "<color=lightblue>" + say(&T::Required_Resources) + "</color>\n";
    for (const Need& need : needs) text += needLine(need.name, need.count, carriedBy(*thePlayer(), need.kind));
    ItemNameDisplayer->setText(title(*Selected_Item));
    DetailDisplayer->setText(text + effectPart(kind, quality) + armourPart(*kind, quality));
    CraftButton->setInteractable(hasAll(needs));
}

void CraftPanel::Craft() {
    if (!Selected_Item) return;
    Unit& player = *thePlayer();
    const Ref<ItemData> recipe = Selected_Item->MyItemData;
    // Worked out anew and not remembered from the click, since what is carried may have changed
    // meanwhile.
    const std::vector<Need> needs = needsOf(*this, *recipe);
    if (!hasAll(needs)) return SoundManager::instance->PlayErrorSound();

    // Runs only after every need has been checked, so a refused craft takes nothing. Taking first
    // also means that the new item can't be used up as its own ingredient.
    for (const Need& need : needs) takeFrom(player, need.kind, need.count);
    const Shared<Item> made = makeOne(recipe);
    player.AddItem(made);
    SoundManager::instance->PlayForgeSound(Current_WorkbenchType);
    ItemDataManager::instance->InformItemGain(made, SoundManager::instance->RandomItemGain);
    // Shows the reduced stock while the row still exists. Activate then rebuilds the list, because
    // a recipe may have dropped out of Can_Craft, and finds the selection again through
    // Selected_Item.
    OnItemClick(Selected_ID);
    Activate();
    // Saved last, so the spent materials and the new item are recorded together.
    GameManager::instance->Save(true);
}
