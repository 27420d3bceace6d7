// Gear made better for water, with luck, and repaired with a kit.
#include "combat/orvik_chance_maker.h"
#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// UpdateChanceAndPrice registers the chance and the price for the selected item, and Enhance pays
// and rolls with those registered figures. The outcome is applied and saved at once, while
// WaitAndDisplayEffect holds back the news until the saving is over. WaitingForSaving ties them
// together: while it is up, neither a new try nor closing the window gets through. Repairing is a
// path of its own, fed by the kit that RepairButtonCheck finds.
constexpr int most_enhancements = 10;
constexpr float cloth_physical = 0.02f, cloth_elemental = 0.01f;   // the first time; a tenth less each time
constexpr double suspense_seconds = 0.5, effect_seconds = 0.5, seconds_between_looks_at_the_save = 0.25;   // real ones

constexpr float least_repair = 20, best_repair = 55;

bool isEnhanceable(const Item& item) {
    const ItemData& data = *item.MyItemData;
    return isGear(data) && data.MyType != ItemType::Trinket && !data.isThrowingWeapon;
}

// The level grows by one, whatever the new figures turn out to be.
void enhance(const Shared<Item>& item) {
    const ItemData& data = *item->MyItemData;
    const int level = item->ItemLevel;
    if (data.My_Armor_Typle == ArmorType::Cloth && data.MyType != ItemType::Weapon) {
        // Taken before the count goes up. The first time the share is 1 and adds 0.02 physical;
        // after three successes it is 0.7 and adds 0.014 physical and 0.007 elemental. Ten
        // successes add 0.11 and 0.055 in all.
        const float share = static_cast<float>(most_enhancements - item->EnhancedCount) / most_enhancements;
        item->Physical_Defence += cloth_physical * share;
        item->Elemental_Defence += cloth_elemental * share;
    }
    ItemDataManager::instance->UpgradeItem(item, 0);
    ++item->EnhancedCount;
    item->ItemLevel = level + 1;
}

// The result is shown once it can't be taken back any more.
Routine WaitAndDisplayEffect(Inventory& bag) {
    FlagUp waiting(bag.WaitingForSaving);
    co_await until([] { return !GameManager::instance->Saving; }, realSeconds(seconds_between_looks_at_the_save));
    co_await realSeconds(suspense_seconds);
    restart(bag.EnhanceSuccess ? bag.Upgrade_Effect_Simple : bag.FailEffect);
    bag.DisplayEnhanceResult();
    // A success has changed the item, so the next try needs a new chance and price.
    bag.UpdateChanceAndPrice();
    co_await realSeconds(effect_seconds);
}

}  // namespace

bool canBeRepaired(const Item& item) { return item.Current_Durability < 100 && item.Fixable_Count > 0; }

void Inventory::EnhanceButtonCheck() {
    const Shared<Item> item = Selected();
    EnhanceButton->setInteractable(item && isEnhanceable(*item));
    // The button's parent is switched, so whatever else hangs below it disappears too outside
    // one's own bag.
    EnhanceButton->object().parent()->setOn(Current_MOD == InventoryMOD::Mine);
}

void Inventory::Open_EnhanceUI() {
    if (!Selected() || !MayChangeNow()) return;
    CloseWindows();
    EnhanceUI->setOn(true);
    DisplayEnhanceResult();
    UpdateChanceAndPrice();
}

void Inventory::UpdateChanceAndPrice() {
    const Shared<Item> item = Selected();
    if (!item) return;
    Registered_Chance = item->Give_Me_EnhanceChance();
    EnhanceChance->setText(Translator::instance->SuccessChance->Give_Me_Translation() + " : " + Numbers::general(Registered_Chance) + "%");
    Registered_Price = item->Give_Me_EnhancePrice();
    logInfo("스트링 : " + Numbers::general(Registered_Price));
    const std::string price = GameManager::instance->GiveComas(Numbers::cut(Registered_Price));
    // The exact price is compared, not the text made for display.
    const bool canPay = Registered_Price <= thePlayer()->MyUnitData->Current_Water;
    EnhancePrice->setText(canPay ? price : coloured(price, NotEnoughColor));
    // Has to come after the price is written, because for a finished piece it replaces that text
    // with the notice that the limit is reached.
    EnhanceButtonCheck_Real();
}

void Inventory::EnhanceButtonCheck_Real() {
    const Shared<Item> item = Selected();
    // Only successes raise EnhancedCount, so the limit is ten successes, however many tries they
    // took.
    const bool finished = item && item->EnhancedCount >= most_enhancements;
    EnhanceButton_Real->setInteractable(item && !finished && Registered_Price <= thePlayer()->MyUnitData->Current_Water);
    if (finished) EnhancePrice->setText(coloured(Translator::instance->MaxEnhanced->Give_Me_Translation(), NotEnoughColor));
}

void Inventory::Enhance() {
    const Shared<Item> item = Selected();
    if (!item || WaitingForSaving || !isEnhanceable(*item)) return;
    // Paid before the roll: a failed try costs the same water as a lucky one.
    thePlayer()->MyUnitData->Current_Water -= Registered_Price;
    EnhanceSuccess = succeeds(Registered_Chance);
    if (EnhanceSuccess) enhance(item);
    Renew();
    // Saved with the payment and the outcome already in place, before the player is shown either
    // effect.
    GameManager::instance->Save(true);
    WaitAndDisplayEffect(*this);
}

void Inventory::Close_EnhnaceUI() {
    if (WaitingForSaving) return;
    for (Ref<Object> part : {EnhanceUI, Upgrade_Effect_Simple, FailEffect}) part->setOn(false);
}

void Inventory::DisplayEnhanceResult() {
    if (const Shared<Item> item = Selected()) EnhanceItemNameDisplayer->setText(item->Give_Me_MyName());
}

void Inventory::RepairButtonCheck() {
    const auto& bag = Current_Inventory_Unit->Inventory;
    // The first stack of kits in this unit's own bag is taken; a kit carried by somebody else
    // doesn't count.
    const auto kit = std::ranges::find(bag, ItemDataManager::instance->Repair_Kit, [](const Shared<Item>& item) { return item->MyItemData; });
    Found_Repair_Kit = kit == bag.end() ? nullptr : *kit;

    // A tinker repairs without a kit.
    const bool possible = Found_Repair_Kit || Current_Inventory_Unit->isTinker;
    std::string words = Translator::instance->Repair->Give_Me_Translation();
    if (Found_Repair_Kit) words += " (" + std::to_string(Found_Repair_Kit->Stack) + ")";
    RepairButtonText_Available->get<Label>()->setText(words);
    RepairButtonText_Available->setOn(possible);
    RepairButtonText_NoRK->setOn(!possible);
    RepairButtonObject->setInteractable(possible);
}

void Inventory::Repair() {
    const Shared<Item> item = Selected();
    Unit& unit = *Current_Inventory_Unit;
    if (!item) return;
    // Without a kit the press only refreshes the button and its words.
    if (!unit.isTinker && !Found_Repair_Kit) return RepairButtonCheck();

    const float skill = 1 + unit.Current_ArtisanRatio;
    // Skill counts twice. With an artisan ratio of 0.2 the factor is 1.2 * 1.2 = 1.44, so a roll
    // of 20 to 55 restores 28.8 to 79.2 points, and the sum stops at 100.
    item->Current_Durability = std::min(item->Current_Durability + Random::real(least_repair, best_repair) * skill * skill, 100.f);
    --item->Fixable_Count;
    // A tinker spends no kit, even with one in the bag.
    if (!unit.isTinker) {
        --Found_Repair_Kit->Stack;
        unit.Remove_0_Stack_Item_From_Inventory();
    }
    // Remembered before the list is renewed, to select the same place again. The used-up kit may
    // have left the list: of eight rows with the last selected, seven remain, and place 7 is cut
    // down to 6.
    const int place = Current_Index;
    Renew();
    if (Item_Displayers_To_Use.size() > 1) OnItemClick(Item_Displayers_To_Use[std::min<std::size_t>(place, Item_Displayers_To_Use.size() - 1)]);
    unit.CheckDurabilityBuff();
    SoundManager::instance->PlayThis(SoundManager::instance->Fix, unit.position().xy(), 1);
}
