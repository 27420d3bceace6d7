// What the screen says about a thing. The order of the lines is the same everywhere, so that two things can be read across.
#include "combat/hits/effect.h"
#include "combat/orvik_color_packer.h"
#include "core/say.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/prefixes.h"
#include "items/prices.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

// Builds the rich text of the detail pane: a coloured name and, for an identified item, one long
// description. Show_This_ID_Detail takes the item from its row and hands it to describe, which
// writes a header and then strings the sections of the GiveMe methods together. The bonus sections
// walk two tables that pair a figure of the item with its label and format, so the order of a
// table is the order on screen. Sections bring their own line breaks, so moving one also moves its
// gaps. Current_Inventory_Unit, Current_MOD and the item's CurrentName must be set beforehand, as
// Inventory::Activate does.
constexpr int one_line_holds = 14;                 // letters of a name
// A name of 14 letters still gets the height 40, one of 15 gets 86.9.
constexpr float one_line = 40, two_lines = 86.9f;   // its height
constexpr std::string_view header = "<size=25>", header_end = "</size>", point = "ㆍ";
constexpr std::string_view unknown_rounds = "잠발래";
constexpr Color white{1, 1, 1};

const ColorManager& colours() { return *ColorManager::instance; }

using Word = Ref<StringData> NamedTexts::*;

// The pieces are views, so temporaries passed in live just until the call ends. The result is a
// copy of its own and may be kept.
std::string join(std::initializer_list<std::string_view> pieces) {
    std::string text;
    for (std::string_view piece : pieces) text += piece;
    return text;
}

// --- lines with a figure

enum class Shown { Percent, PercentWithTenths, Hundredfold, HundredfoldWithTenths, Whole, Tenths };

// The first four formats take a fraction and multiply it by 100: 0.125 becomes "12.5%" as
// PercentWithTenths and "12.5" as HundredfoldWithTenths. Whole and Tenths print the stored value
// as it is, so a wrong choice here is off by a factor of 100.
std::string figure(float value, Shown as) {
    switch (as) {
        case Shown::Percent: return Numbers::whole(value * 100) + "%";
        case Shown::PercentWithTenths: return Numbers::atMostOneDecimal(value * 100) + "%";
        case Shown::Hundredfold: return Numbers::whole(value * 100);
        case Shown::HundredfoldWithTenths: return Numbers::atMostOneDecimal(value * 100);
        case Shown::Whole: return Numbers::whole(value);
        case Shown::Tenths: return Numbers::atMostOneDecimal(value);
    }
    // All six formats return above. This is reached just by a value outside the enumeration.
    return {};
}

// The sign is plain text put before the figure, and a figure below 0 brings its own minus. A row
// whose value is shown when negative therefore needs " " here, or it would read "+-10%".
struct Bonus {
    float Item::* figure;
    Word label;
    Shown as;
    std::string_view sign = " +";
};
using T = NamedTexts;
// These are written by GiveMeTrinketDetail_1, in this order. It leaves out a row whose figure
// doesn't help the wearer.
constexpr Bonus base_bonuses[] = {
    {&Item::TB_AttackSpeed, &T::AttackSpeed, Shown::Percent},
    {&Item::TB_MovementSpeed, &T::MovementSpeed, Shown::Percent},
    {&Item::TB_DMG, &T::DMG, Shown::Percent},
    {&Item::TB_CritChance, &T::CritChance, Shown::Percent},
    {&Item::TB_CritMultiplier, &T::CritMultiplier, Shown::Percent},
    {&Item::TB_HP, &T::HP, Shown::Tenths},
    {&Item::TB_TumbleCDR, &T::TumbleCooldown, Shown::PercentWithTenths, " "},   // the one that helps when it is below 0
    {&Item::TB_DodgeChance, &T::DodgeChance, Shown::Percent},
    {&Item::TB_ReloadRatio, &T::ReloadRatio, Shown::Percent},
    {&Item::TB_Vamp, &T::Vamp, Shown::Percent},
    {&Item::TB_ElementalDefence, &T::ElementalResistance, Shown::Hundredfold},
    {&Item::TB_PhysicalPen, &T::PhysicalPen, Shown::Hundredfold},
    {&Item::TB_PhysicalDefence, &T::PhysicalResistance, Shown::Hundredfold},
    {&Item::TB_HealingMultiplier, &T::HealingRatio, Shown::Percent},
    {&Item::TB_ElePen, &T::ElePen, Shown::Hundredfold},
    {&Item::TB_Armor, &T::Armor, Shown::Whole},
};
// GiveMeTrinketDetail_XTB writes the rows above 0. The two rows with " -" hold their reduction as
// a positive number: 0.05 reads "-5%". HP stands here twice under one label, as a share and as a
// flat amount, so an item with both gets two lines.
constexpr Bonus rolled_bonuses[] = {
    {&Item::XTB_WeaponDMG_Pistol, &T::PistolDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Rifle, &T::RifleDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_SMG, &T::SMGDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_HeavyWeapon, &T::HeavyWeaponDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Shotgun, &T::ShotgunDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Sword, &T::SwordDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Axe, &T::AxeDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Bow, &T::BowDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Spear, &T::SpearDMG, Shown::PercentWithTenths},
    {&Item::XTB_WeaponDMG_Blunt, &T::BluntDMG, Shown::PercentWithTenths},
    {&Item::XTB_HP_Ratio, &T::HP, Shown::PercentWithTenths},
    {&Item::XTB_AbilityCooldown, &T::AbilityCooldown, Shown::PercentWithTenths, " -"},
    {&Item::XTB_AbilityDMG, &T::AbilityDMG, Shown::PercentWithTenths},
    {&Item::XTB_CritChance, &T::CritChance, Shown::PercentWithTenths},
    {&Item::XTB_CritDMG, &T::CritDMG, Shown::PercentWithTenths},
    {&Item::XTB_PhyscialDefense, &T::PhysicalDefense, Shown::HundredfoldWithTenths},
    {&Item::XTB_ElementalDefense, &T::ElementalDefense, Shown::HundredfoldWithTenths},
    {&Item::XTB_MovementSpeed, &T::MovementSpeed, Shown::PercentWithTenths},
    {&Item::XTB_ReloadSpeed, &T::ReloadSpeed, Shown::PercentWithTenths},
    {&Item::XTB_AttackSpeed, &T::AttackSpeed, Shown::PercentWithTenths},
    {&Item::XTB_Healing, &T::Healing, Shown::PercentWithTenths},
    {&Item::XTB_HPGen, &T::HPGen, Shown::Tenths},
    {&Item::XTB_HP_Flat, &T::HP, Shown::Tenths},
    {&Item::XTB_ThornDamage_Physical, &T::PhysicalThornDMG, Shown::Tenths},
    {&Item::XTB_ThornDamage_Elemental, &T::ElementalThornDMG, Shown::Tenths},
    {&Item::XTB_PhysicalDMG, &T::PhysicalDMG, Shown::PercentWithTenths},
    {&Item::XTB_ElementalDMG, &T::ElementalDMG, Shown::PercentWithTenths},
    {&Item::XTB_TumbleCDR, &T::TumbleCooldownReduction, Shown::PercentWithTenths, " -"},
    {&Item::XTB_Rarity, &T::Rarity, Shown::PercentWithTenths},
    {&Item::XTB_DropChance, &T::DropChance, Shown::PercentWithTenths},
    {&Item::XTB_ALLDMG, &T::ALL_DMG, Shown::PercentWithTenths},
};

// It neither tests the value nor ends the line. Both are left to the caller, which may still want
// to wrap the line in a colour.
std::string write(const Bonus& line, const Item& item) { return join({say(line.label), line.sign, figure(item.*line.figure, line.as)}); }

// --- the first lines

Color wearColour(float durability) {
    // From worst to best, one colour for each 20 points of durability. The index below depends on
    // this order.
    const Color colour[] = {colours().Unstable_Color, colours().Damaged_Color, colours().Normal_Color, colours().Fine_Color, colours().Perfect_Color};
    // The bounds keep the index below inside the five colours.
    if (durability < 0 || durability > 100) return white;
    // The upper end belongs to its band: 20 gives 0, 20.5 gives ceil(1.025) - 1 = 1, and 100 gives
    // 4. Durability 0 needs the first case, since the formula would make it -1.
    return colour[durability <= 20 ? 0 : static_cast<int>(std::ceil(durability / 20)) - 1];
}

std::string rarity(Item& item) {
    // MyPrefixClass is the index, so its values have to stay within 0 to 4 and in this order.
    // Class 0 has no word.
    const Word ofClass[] = {nullptr, &T::Rare, &T::Epic, &T::Unique, &T::Legendary};
    // An artifact is called that whatever its prefixes are. Other items need at least one prefix
    // to have a word at all.
    const Word word = item.MyItemData->IsArtifact ? &T::Artifact : item.MyPrefixs.empty() ? nullptr : ofClass[static_cast<int>(item.MyPrefixClass)];
    return word ? " (" + coloured(say(word), item.Give_Me_My_PrefixClass_Color()) + ")" : "";
}

std::string roundsFor(const ItemData& weapon, const Unit& owner) {
    std::string name(unknown_rounds);
    // The name comes from the first kind of ammo in the database that fits the weapon. If none
    // fits, the placeholder name stays.
    for (const Shared<Item>& kind : ItemDataManager::instance->ALL_REALLY_ITEMS_AMMO)
        if (kind->MyItemData->Ammo_Type == weapon.Weapon_Ammo_Type) {
            name = kind->MyItemData->Give_Me_Name();
            break;
        }
    int count = 0;
    for (const Shared<Item>& item : owner.Inventory)
        if (item->MyItemData->MyType == ItemType::Ammo && item->MyItemData->Ammo_Type == weapon.Weapon_Ammo_Type) count = item->Stack;
    // It begins with a line break because wearLines, which comes before it in the header, ends
    // without one. A count of 0 is red.
    return join({"\n", point, say(&T::AmmoType), " : ", name, " (", count == 0 ? "<color=red>0</color>" : std::to_string(count), ")"});
}

std::string priceLine(Item& item, InventoryMOD mode) {
    // Selling has its own price function. In the other modes the item is asked for its price in
    // that mode.
    const std::string water = std::to_string(Numbers::cut(mode == InventoryMOD::Sell ? salePrice(item) : item.Give_Me_MyPrice(mode)));
    return join({point, say(mode == InventoryMOD::Sell ? &T::Price_Sell : &T::Price), " : ", coloured(water, colours().Money_Color)});
}

std::string levelLine(const Item& item) { return join({point, say(&T::ItemLevel), " : ", std::to_string(item.ItemLevel)}); }

std::string wearLines(const Item& item) {
    // Durability already runs to 100, so it isn't multiplied. The colour comes from the exact
    // value and not from the rounded one: 20.4 reads 20% but has the colour of the second band.
    const std::string share = std::to_string(Numbers::nearestEven(item.Current_Durability)) + "%";
    const std::string repairs = std::to_string(item.Fixable_Count);
    return join({"\n", coloured(join({point, say(&T::Durability), " : ", share}), wearColour(item.Current_Durability)),
                 "\n", point, say(&T::RepairAvaiable), " : ", item.Fixable_Count <= 0 ? coloured(repairs, colours().Unstable_Color) : repairs});
}

// Level, price and rarity come first for all gear. The wear and ammo lines each start with their
// own line break, so leaving them out leaves no gap.
std::string gearHeader(Item& item, const Unit& owner, InventoryMOD mode) {
    const ItemData& data = *item.MyItemData;
    std::string text = join({header, levelLine(item), "\n", priceLine(item, mode), rarity(item)});
    // Trinkets and things that are their own ammo have no durability lines.
    if (data.Weapon_Ammo_Type != AmmoType::Self && data.MyType != ItemType::Trinket) text += wearLines(item);
    // None and Self both mean that there are no separate rounds to count, so such weapons get no
    // ammo line.
    const bool shoots = data.MyType == ItemType::Weapon && data.Weapon_Ammo_Type != AmmoType::None && data.Weapon_Ammo_Type != AmmoType::Self;
    if (shoots) text += roundsFor(data, owner);
    // The first break is inside the size tag and the second outside, which leaves an empty line
    // before the next section. The tag has to be closed here, or the rest of the description would
    // be in header size.
    return text.append("\n").append(header_end).append("\n");
}

std::string otherHeader(Item& item, InventoryMOD mode) {
    // Without a price there is no header at all, so a component then loses its level line too.
    if (item.Give_Me_MyPrice(mode) <= 0) return "";
    return join({header, item.MyItemData->isComponent ? levelLine(item) + "\n" : "", priceLine(item, mode), header_end, "\n\n"});
}

// --- the whole description

std::string fittedComponents(const Item& item) {
    // Returning here keeps an empty pair of colour tags out of the description.
    if (item.Components.empty()) return "";
    std::string text;
    // A component is described by its first effect alone. One without effects is passed over, as
    // front() needs an element.
    for (const GearComponent& component : item.Components)
        if (!component.ComponentData->Effects.empty()) text += "▲ " + component.ComponentData->Effects.front()->Give_Me_Desc() + "\n";
    return coloured(text, colours().UpgradeDetailColor);
}

bool isKnownPlan(const Item& item) {
    // What counts is what the player has learned, even when the bag belongs to somebody else.
    const auto& known = thePlayer()->Unlocked_BluePrints;
    return item.MyItemData->isBluePrint && contains(known, ItemDataManager::instance->QueryItem(item.Inserted_BluePrintID));
}

// The bag must have a unit, as its combat state and ammo are read here. Sections that don't apply
// add nothing, or a line break at most, so most of them are called without a test of the kind of
// item.
std::string describe(Inventory& bag, const Shared<Item>& item) {
    const ItemData& data = *item->MyItemData;
    const Unit& owner = *bag.Current_Inventory_Unit;
    std::string text = isGear(data) ? gearHeader(*item, owner, bag.Current_MOD) : otherHeader(*item, bag.Current_MOD);
    if (data.My_Armor_Typle != ArmorType::None || data.MyType == ItemType::Shield) text += bag.GiveMeArmorDetail(item);
    if (data.MyType == ItemType::Trinket) text += bag.GiveMeTrinketDetail_1(item);
    // Anything with an effect comes here, not weapons alone. Without a basic attack to describe,
    // the result is a single line break.
    if (!data.Effects.empty()) text += bag.GiveMeWeaponDetail(item);
    text += bag.GiveMeTrinketDetail_XTB(item);
    text += fittedComponents(*item);
    // This depends on the moment: the warning appears while the owner is in combat and is gone at
    // the next refresh after it.
    if (owner.InCombat && data.Can_NotUse_InCombat) text += join({"<color=red>", say(&T::CanNotUse_While_Combat), "</color>\n"});
    text += bag.GiveMeItemSpeciality(item);
    // The cast drops the fraction, so a cooldown of 0.6 is still listed but reads 0.
    if (item->CurrentCooldown > 0)
        text += join({"\n<color=lightblue>", say(&T::Cooldown), " : ", std::to_string(static_cast<int>(item->CurrentCooldown)), "</color>\n"});
    // A document with no experience left in it counts as read.
    if (data.isDocument && item->Document_StoredEXP == 0) text += coloured("(" + say(&T::AlreadyRead) + ")", colours().DocumentColor_Grey);
    if (!item->MyPrefixs.empty()) text += "\n\n" + bag.GiveMeTrinketDetail_Prefix(item);
    if (isKnownPlan(*item)) text += coloured("(" + say(&T::AlreadyLearned) + ")", colours().LightBlue) + "\n";
    if (data.Item_Lore)
        text += join({"\n<color=grey>--------------------</color>\n<color=grey>", data.Item_Lore->Give_Me_Translation(), "</color>"});
    return text;
}

// A shield delays rolling by seconds and by a share of it all. Armour only by a share.
float rollingDelay(const Item& item) {
    // For everything but a shield the stored number is already the share.
    if (item.MyItemData->MyType != ItemType::Shield) return item.TumbleCDR_Ratio;
    // The seconds are first turned into a share of the player's own cooldown, then both factors
    // are multiplied. With a cooldown of 2, 0.5 seconds and a share of 0.1 this is 1.25 * 1.1 - 1
    // = 0.375, a delay 37.5% longer. If both are 0 the result is exactly 0 and the line is left
    // out.
    return (1 + item.TumbleCDR_Ratio / thePlayer()->MyUnitData->Origin_TumbleCooldown) * (1 + item.TB_TumbleCDR) - 1;
}

Color nameColour(Item& item) {
    // This goes first, so a document with a prefix has the colour of its class and not that of a
    // document.
    if (!item.MyPrefixs.empty() || item.MyItemData->IsArtifact) return item.Give_Me_My_PrefixClass_Color();
    if (!item.MyItemData->isDocument) return colours().NormalItemNameColor;
    return item.Document_StoredEXP == 0 ? colours().DocumentColor_Grey : colours().DocumentColor;
}

}  // namespace

void Inventory::Show_This_ID_Detail(Ref<ItemDisplayer> ID) {
    // The copy keeps the item alive to the end, whatever happens to the row.
    const Shared<Item> item = ID->Displayed_Item;
    DD_Item_Name->setText(coloured(item->CurrentName, nameColour(*item)));
    DD_Item_Name_RT->setHeight(lettersIn(item->CurrentName) > one_line_holds ? two_lines : one_line);
    // Each selection starts from the same scroll position and doesn't inherit that of the item
    // before.
    MySR_Detail->setVertical(1);

    // Nobody knows more of it than its name, its colour and what a merchant wants for it.
    const bool known = !item->Un_Identified, forSale = Current_MOD == InventoryMOD::Buy;
    Question_Mark->setOn(!known);
    // In a shop the price line takes the place of the "?", while Question_Mark itself stays on.
    QM->object().setOn(!known && !forSale);
    QM->setText(coloured("?", item->Give_Me_My_PrefixClass_Color()));
    // Identifying is offered in the player's own view, not while trading or looting.
    Button_Identify->setOn(!known && Current_MOD == InventoryMOD::Mine);
    if (known) DD_Item_Detail->setText(describe(*this, item));
    else DD_Item_Detail->setText(forSale ? join({header, priceLine(*item, Current_MOD), header_end, "\n\n"}) : "");
    // An unidentified item skips this, which is why Activate calls UpdateBars once more by itself.
    if (known) UpdateBars();
}

std::string Inventory::GiveMeArmorDetail(Shared<Item> Target) {
    const Item& item = *Target;
    const float delay = rollingDelay(item);
    std::string text;
    // Values of 0 and below are dropped, so these lines can only be gains.
    const auto add = [&](float value, Word label, Shown as, std::string_view sign = " +") {
        if (value > 0) text += join({say(label), sign, figure(value, as), "\n"});
    };
    // What can also weigh its wearer down is red then.
    const auto addEither = [&](float value, Word label, std::string_view sign, bool good) {
        // Here just 0 is dropped, as a loss has to be seen too. The caller says what is good,
        // because for the rolling delay less is better.
        if (value == 0) return;
        const std::string line = join({say(label), sign, figure(value, Shown::PercentWithTenths)});
        text += (good ? line : coloured(line, colours().DeBuffColor)) + "\n";
    };
    add(item.Physical_Defence, &T::PhysicalResistance, Shown::Hundredfold);
    add(item.Elemental_Defence, &T::ElementalResistance, Shown::Hundredfold);
    add(item.TB_HP, &T::HP, Shown::Tenths);
    add(item.TB_Armor, &T::Armor, Shown::Whole);
    if (item.TB_Armor > 0) text += "\n";
    // A delay of 0.375 reads "+37.5%" in the debuff colour. One of -0.1 reads "-10%" in the normal
    // colour, with the minus coming from the number.
    addEither(delay, &T::TumbleCooldownReduction, delay > 0 ? " +" : " ", delay < 0);
    addEither(item.Bonus_AttackSpeed, &T::AttackSpeed, " ", item.Bonus_AttackSpeed > 0);
    add(item.DodgeChance, &T::DodgeChance, Shown::PercentWithTenths);
    addEither(item.Bonus_MovementSpeed_Ratio, &T::MovementSpeed, item.Bonus_MovementSpeed_Ratio > 0 ? " +" : " ", item.Bonus_MovementSpeed_Ratio > 0);
    return text;
}

// All rows need a value above 0 except TB_TumbleCDR, which is listed when it is below 0. A trinket
// that lengthens the cooldown therefore says nothing of it here.
std::string Inventory::GiveMeTrinketDetail_1(Shared<Item> Target) {
    std::string text;
    for (const Bonus& line : base_bonuses)
        if (const float value = *Target.*line.figure; line.figure == &Item::TB_TumbleCDR ? value < 0 : value > 0) text += write(line, *Target) + "\n";
    return text;
}

// Called for every identified item, whatever its kind. One without rolled bonuses gives an empty
// string.
std::string Inventory::GiveMeTrinketDetail_XTB(Shared<Item> Target) {
    std::string text;
    for (const Bonus& line : rolled_bonuses)
        if (*Target.*line.figure > 0) text += coloured(write(line, *Target), colours().ExtraStatColor_XTB) + "\n";
    return text;
}

std::string Inventory::GiveMeTrinketDetail_Prefix(Shared<Item> Target) {
    std::string text;
    // The class belongs to the item and not to the single prefix, so all its prefixes are
    // described at the same class and in the same colour.
    for (Ref<PrefixData> prefix : Target->MyPrefixs)
        text += coloured(join({point, prefix->Give_Me_Desc(Target->MyPrefixClass)}), Target->Give_Me_My_PrefixClass_Color()) + "\n";
    return text + "\n";
}

std::string Inventory::GiveMeWeaponDetail(Shared<Item> Target) {
    const ItemData& data = *Target->MyItemData;
    std::string text = "\n";
    // The test for an empty list must stay in front, since the others read the first effect.
    if (data.Effects.empty() || !data.Effects.front()->isBasicAttack || data.Effects.front()->NoDesc) return text;
    // Cutting before formatting keeps the figure from being rounded up: 12.349 becomes 1234 / 100
    // and reads 12.34.
    text += join({say(&T::AcutalDamage), " : ", Numbers::atMostTwoDecimals(std::trunc(Target->Actual_Damage * 100) / 100)});
    if (data.Effects.front()->DT == DamageType::Elemental) text += " (" + say(&T::Elemental) + ")";
    text += "\n";
    if (data.Snipe_Multiplier_ > 0) text += join({say(&T::SnipeMult), " : ", Numbers::general(data.Snipe_Multiplier_), "x\n"});
    return text;
}

std::string Inventory::GiveMeItemSpeciality(Shared<Item> Target) {
    const ItemData& data = *Target->MyItemData;
    const std::string special = data.Item_SpecialDetail ? data.Item_SpecialDetail->Give_Me_Translation() : "";
    // Without an effect there is just the item's own text. This return also guards the front()
    // below.
    if (data.Effects.empty()) return special.empty() ? "" : coloured("\n" + special, colours().ExtraStatColor);

    Effect& effect = *data.Effects.front();
    const std::string plain = effect.Give_Me_Desc();
    // Food is described together with the item itself. For the rest, own and plain are the same
    // text.
    const std::string own = data.isFood ? effect.Give_Me_Desc_OfItem(Target) : plain;
    std::string text;
    // Consumables and artifact effects stop at the effect's text. Their Item_SpecialDetail isn't
    // shown.
    if (data.MyType == ItemType::Consumable || effect.isArtifactEffect) text = own;
    else if (effect.Effect_Desc || effect.Buff_To_Add || data.Item_SpecialDetail) {
        // The gap is for two texts that both exist. With one of them empty it would leave blank
        // lines.
        const std::string gap = plain.empty() || special.empty() ? "" : "\n\n";
        text = coloured("\n" + plain + gap + special, colours().ExtraStatColor) + "\n";
    } else if (!own.empty()) text = coloured(own, white);
    // The artifact colour goes around the finished text. An empty one stays empty, so no bare tags
    // are added.
    return !text.empty() && effect.isArtifactEffect ? coloured(text, colours().Artifact_Color) : text;
}
