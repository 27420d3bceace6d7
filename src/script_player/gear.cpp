// What somebody does with his things who plays a whole life, for scripts:
//
//     dress             puts on the best of what he has, mends it, and takes apart what nobody would pay for
//     study             reads what he has found, learns plans, and builds parts into what he wears
//     dine              eats and drinks of what he carries, as long as he needs it
//     prepare           all of that, and grows
//     trade CupSeller   goes to a merchant, sells what he can spare, and buys what is better than his own, then medkits, food and drink
//     shop              buys at a stall that is open already
//     forge             has the workbench of a settlement made better, makes what he lacks, and drinks and eats of what grows there
//     gunman            shoots from now on, whenever he has rounds, and looks for them at every merchant and bench
//     sharpen 500       has what he wears enhanced for the water that he has beyond that
#include "script_player/gear.h"

#include "combat/hits/deal_damage.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/materials.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "script_player/taps.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>
#include <iostream>

namespace {

// One number for two uses in `dine`: need must stand above it before he takes anything, and each
// helping is reckoned to lower that need by as much.
constexpr float worth_a_meal = 40;   // of a hundred
constexpr float worn_out = 45;       // of a hundred
// Shares are taken of what is left in the purse at that moment, not of what he came with, so each
// purchase lowers the limit for the next one.
constexpr float share_for_gear = 0.9f, share_for_medicine = 0.4f, share_for_food = 0.3f, share_for_rounds = 0.5f;   // of his water, for one thing
constexpr float better = 1.1f;
constexpr int medkits_to_carry = 12, repair_kits_to_carry = 4, meals_to_carry = 2, drinks_to_carry = 2;
constexpr int best_workbench = 3;

// What he decides stands in the output, between the lines of `tell`.
void note(const char* deed, const Item& item, float price) {
    // Called while the taps are being planned, so a line here tells what he means to do and comes
    // before the presses that do it.
    std::cout << "  " << deed << ' ' << item.MyItemData->ID << ' ' << item.ItemLevel << " (" << item.Stack << ") for " << price << " water\n";
}

void add(Taps& all, std::initializer_list<Tap> more) { all.insert(all.end(), more); }

// --- what a thing is worth to a fighter

struct Piece {
    ItemType type;
    // Name of the bag's sorting button that has to be pressed before rows of this kind are looked
    // for.
    const char* tab;
    const char* recipes;   // the card of the workbench
    // Zero means that the thing is of no use to him: `bestOf` takes nothing that isn't worth more
    // than that.
    float (*worth)(const Item&);
};
// Duelling swords and some others take a share of their victim's health with each blow: that counts against the great ones.
float bite(const ItemData& weapon) {
    // A hundredth of a victim who is reckoned to have 25 health for each of the player's levels:
    // 0.25 a blow for each level, so a level 40 player counts 10 more damage with such a weapon.
    constexpr float share = 0.01f, health_of_a_level = 25;
    // Looks at the first effect alone. A weapon without effects gives a null blow, which is tested
    // before its flags are read; a sword counts by its type even then.
    const Ref<Deal_Damage> blow = weapon.Effects.empty() ? nullptr : weapon.Effects.front()->object().get<Deal_Damage>();
    const bool bites = weapon.My_Melee_Special_Type == Melee_Special_Type::Sword || (blow && (blow->DeathBringer || blow->InfestedCleaver));
    return bites ? share * health_of_a_level * static_cast<float>(thePlayer()->MyUnitData->Level) : 0;
}

// A gun is worth something to him who lives by it and has rounds. Without them it is a club that nobody swings.
bool is_gunman = false;
// With fewer than `few_rounds` a gun counts as empty in `blows` and `takeGunInHand`.
// `rounds_to_carry` is the stock that both `buy` and `makeRounds` fill up to.
constexpr int few_rounds = 10, rounds_to_carry = 300;
bool isGun(const ItemData& kind) { return kind.MyType == ItemType::Weapon && !kind.Melee && !kind.isThrowingWeapon; }
float shots(const Item& gun) {
    using enum WeaponAnimationType;
    // A flat lead that lifts a loaded gun above a blade of about the same strength. A pistol with
    // 20 damage and an attack speed of 1 comes to 10 + 20 * 2.5 = 60.
    constexpr float better_than_a_club = 10;
    constexpr float pistols = 2.5f, shotguns = 2, machine_guns = 6;   // a second; pellets do twice as much
    const ItemData& kind = *gun.MyItemData;
    // Whatever is neither machine gun nor shotgun is reckoned at the pace of a pistol.
    const float pace = kind.MyAnimationType == MachineGun ? machine_guns : kind.MyAnimationType == Shotgun ? shotguns : pistols;
    return better_than_a_club + gun.Actual_Damage * pace * kind.Attack_Speed;
}

bool isRoundsFor(const ItemData& gun, const Shared<Item>& item) {
    return item->MyItemData->MyType == ItemType::Ammo && item->MyItemData->Ammo_Type == gun.Weapon_Ammo_Type;
}

// Of the guns that there are rounds for here, his best: that it is empty makes none worse.
Ref<ItemData> gunToFeed(const std::vector<Shared<Item>>& offer) {
    // Compares by `shots` and not by `blows`, since `blows` gives zero to a gun without rounds,
    // and that is the very gun to be fed. The result is null if he is no gunman or if nothing on
    // offer fits a gun of his.
    Shared<Item> best;
    for (const Shared<Item>& gun : thePlayer()->Inventory) {
        const ItemData& kind = *gun->MyItemData;
        if (!is_gunman || !isGun(kind) || std::ranges::none_of(offer, [&](const Shared<Item>& item) { return isRoundsFor(kind, item); })) continue;
        if (!best || shots(*gun) > shots(*best)) best = gun;
    }
    return best ? best->MyItemData : nullptr;
}

// A gun that fails the first test, for want of rounds or because he is no gunman, falls through to
// the second line and gets zero there, as it isn't melee. Throwing weapons get zero too.
float blows(const Item& weapon) {
    const ItemData& kind = *weapon.MyItemData;
    if (is_gunman && isGun(kind) && roundsFor(kind) >= few_rounds) return shots(weapon);
    return kind.Melee && !kind.isThrowingWeapon ? (weapon.Actual_Damage + bite(kind)) * kind.Attack_Speed : 0;
}
// The 0.1 keeps a piece without any defence above zero, so that wearing it still beats wearing
// nothing in `bestOf`. `TB_Armor` is brought down to the scale of the other two: 0.2, 0.1 and 5
// give 0.1 + 0.2 + 0.1 + 0.05 = 0.45.
float cover(const Item& gear) { return 0.1f + gear.Physical_Defence + gear.Elemental_Defence + gear.TB_Armor / 100; }
// The order matters: `sharpen` reaches the weapon as entry 0 and the outfit as entry 1. Deeds also
// keep references to these entries, so the table has to live as long as the program.
const Piece pieces[] = {{ItemType::Weapon, "SortButtonImage_Weapon", "Blades", blows},
                        {ItemType::Outfit, "SortButtonImage_Outfit", "Clothes", cover},
                        {ItemType::Helmat, "SortButtonImage_Helmat", "Clothes", cover}};

bool isWorn(const Shared<Item>& item) { return item->Equiped_Slot != EquipedSlot::None; }

// The row of this very thing: two of a kind bear the same name.
Tap rowOf(const Shared<Item>& item, bool ifItShows = true) {
    // The other rows get the ID of their kind back, which clears an earlier choice and keeps the
    // names by which `study` and `dine` find their rows.
    return {"ChosenRow", ifItShows, [item] {
        for (Ref<ItemDisplayer> row : UIManager::instance->Inventory_Common->Item_Displayers_To_Use)
            row->object().setName(row->Displayed_Item == item ? "ChosenRow" : row->Displayed_Item->MyItemData->ID);
    }};
}

// The player is the measure even when the thing lies in a merchant's bag.
bool isForHim(const Item& item) { return canWear(*thePlayer(), item); }

// Works on the player's bag and on a merchant's alike. Broken things and those the player can't
// wear are passed over, the first of equals wins, and the result is null if nothing is worth more
// than zero.
Shared<Item> bestOf(const Unit& unit, const Piece& piece) {
    Shared<Item> best;
    for (const Shared<Item>& item : unit.Inventory) {
        if (item->MyItemData->MyType != piece.type || item->Current_Durability <= 0 || !isForHim(*item)) continue;
        if (piece.worth(*item) > (best ? piece.worth(*best) : 0)) best = item;
    }
    return best;
}

// Zero for an empty place, so that anything of worth is an improvement there, even after the
// factor `better`.
float worthOfBest(const Unit& unit, const Piece& piece) {
    const Shared<Item> best = bestOf(unit, piece);
    return best ? piece.worth(*best) : 0;
}

int countOf(const std::string& id) { return carriedBy(*thePlayer(), ItemDataManager::instance->QueryItem(id)); }

// --- his own bag

ScriptDeed openBag() { return tapped({{"Menu_Button"}, {"BagButton"}}); }
// The deeds between `openBag` and this one start with a sorting tab and don't open the bag
// themselves, so they have to run inside this pair.
ScriptDeed closeBag() { return tapped({{"Close_Inv_Button"}, {"Resume"}}); }

// A gunman who has fought on with his blade takes the next gun into the other hand's place: without rounds he needs that blade.
bool keepsBlade(const Unit& player, const Shared<Item>& weapon) {
    return is_gunman && isGun(*weapon->MyItemData) && player.CurrentWeapon->MyItemData->Melee && player.NextWeapon && !player.NextWeapon->MyItemData->Melee;
}

// Chooses at the moment the deed is made. If the best is worn already, nothing but the tab is
// pressed.
ScriptDeed putOn(const Piece& piece) {
    const Unit& player = *thePlayer();
    Taps all{{piece.tab}};
    const Shared<Item> best = bestOf(player, piece);
    if (best && !isWorn(best)) {
        add(all, {rowOf(best, false), {"Button_Identify", true}, {"Button_Equip"}});
        // Normally the weapon goes to the place in use: index 0 gives Slot1, any other gives
        // Slot2. `keepsBlade` turns that round, so with the blade at index 0 the new gun goes to
        // Slot2 and replaces the gun there.
        if (piece.type == ItemType::Weapon) all.push_back({(player.MyUnitData->Current_Weapon_Index == 0) != keepsBlade(player, best) ? "Slot1" : "Slot2"});
        add(all, {{"CompareButton", true}, {"Close", true}});
    }
    return tapped(std::move(all));
}

ScriptDeed mend() {
    // A budget for the whole round. It is counted down last in the condition, so sound pieces cost
    // no kit: with two kits and three worn-out pieces, the first two in the bag are mended.
    int kits = countOf("RepairKit");
    Taps all{{"SortButtonImage_Equiped"}};
    for (const Shared<Item>& item : thePlayer()->Inventory)
        if (isWorn(item) && item->MyItemData->MyType != ItemType::Trinket && item->Current_Durability < worn_out && item->Fixable_Count > 0 && kits-- > 0)
            add(all, {rowOf(item), {"RepairButtonObject", true}});
    return tapped(std::move(all));
}

bool isSpare(const Shared<Item>& item) {
    const ItemData& kind = *item->MyItemData;
    // Compares the thing itself and not its kind, so a second copy of his best weapon is spare
    // while the best one stays, even before he has put it on.
    const bool isBetter = std::ranges::any_of(pieces, [&](const Piece& piece) { return bestOf(*thePlayer(), piece) == item; });
    return isGear(kind) && !kind.isThrowingWeapon && !kind.isQuestItem && !isWorn(item) && !isBetter && !(is_gunman && isGun(kind));
}

// Rare things are worth carrying to a merchant, as long as there is room for them.
ScriptDeed clearOut() {
    const Unit& player = *thePlayer();
    // The room he would have if all that is spare were gone; the loop below then gives it back to
    // rare things one by one. With a limit of 50, 54 carried and 5 spare, room is 1. If two of
    // those are plain they are scrapped without touching room, the first rare one stays, and the
    // other two go, which leaves 50.
    auto room = static_cast<int>(player.MyUnitData->Current_CarryWeight - player.Current_CarryCount);
    for (const Shared<Item>& item : player.Inventory) room += isSpare(item);
    Taps all{{"SortButtonImage_Newest"}};
    for (const Shared<Item>& item : player.Inventory)
        if (isSpare(item) && (item->MyPrefixClass == PrefixClass::None || --room < 0))
            add(all, {rowOf(item), {"Button_Identify", true}, {"Scrap", true}, {"Yes", true}});
    return tapped(std::move(all));
}

// The three best, each in a place of its own.
ScriptDeed putOnTrinkets() {
    const Unit& player = *thePlayer();
    std::vector<Shared<Item>> all;
    std::ranges::copy_if(player.Inventory, std::back_inserter(all),
                         [](const Shared<Item>& item) { return item->MyItemData->MyType == ItemType::Trinket && isForHim(*item); });
    // The prefix class decides, and the level counts only between things of the same class. Equals
    // keep the order of the bag.
    std::ranges::stable_sort(all, std::greater{}, [](const Shared<Item>& item) { return std::pair(item->MyPrefixClass, item->ItemLevel); });
    if (all.size() > 3) all.resize(3);
    std::vector<const char*> free;
    // A place is free if it is empty or holds something that isn't among the chosen. Those chosen
    // that are worn already keep their places.
    for (const auto& [worn, place] : {std::pair(player.Trinket1, "First"), {player.Trinket2, "Second"}, {player.Trinket3, "Third"}})
        if (!contains(all, worn)) free.push_back(place);
    Taps taps{{"SortButtonImage_Trinket"}};
    for (const Shared<Item>& one : all) {
        if (isWorn(one) || free.empty()) continue;
        // Places are used up from the back, so with all three free the best trinket goes to Third.
        // The place has to be pressed before the button that equips.
        add(taps, {rowOf(one, false), {"Button_Identify", true}, {"Button_Equip"}, {free.back()}, {"Trinket_EquipButton"}, {"Close"}});
        free.pop_back();
    }
    return tapped(std::move(taps));
}

ScriptDeed takeGunInHand() {
    const Unit& player = *thePlayer();
    // Asks for the same stock of rounds as `blows`, so that he doesn't change to a gun which would
    // count as empty.
    const bool hasOne = player.NextWeapon && isGun(*player.NextWeapon->MyItemData) && roundsFor(*player.NextWeapon->MyItemData) >= few_rounds;
    return tapped(is_gunman && hasOne && player.CurrentWeapon->MyItemData->Melee ? Taps{{"Controller_SwapButton", true}} : Taps{});
}

ScriptDeed dress(const std::string&, const std::string&) {
    DeedsInTurn deeds{openBag};
    // The deeds are kept as functions, so that each can look at the bag as the one before has left
    // it.
    for (const Piece& piece : pieces) deeds.push_back([&piece] { return putOn(piece); });
    // Scrapping comes after everything has been put on, since what is worn by then is no longer
    // spare. The swap comes after the bag is closed, as it uses a button outside it.
    deeds.insert(deeds.end(), {putOnTrinkets, mend, clearOut, closeBag, takeGunInHand});
    return inTurn(std::move(deeds));
}

ScriptDeed study(const std::string&, const std::string&) {
    Taps all{{"Menu_Button"}, {"BagButton"}, {"SortButtonImage_Newest"}};
    for (const Shared<Item>& item : thePlayer()->Inventory) {
        const ItemData& kind = *item->MyItemData;
        if (kind.isDocument && !item->AlreadyRead) add(all, {{kind.ID, true}, {"Button_Read", true}, {"Understood", true}});
        if (kind.isComponent) add(all, {{kind.ID, true}, {"Button_ComponentUpgrade", true}, {"UpgradeButton", true}, {"No", true}});
        // A plan is used up copy by copy, so a stack of three gives three rounds of taps.
        for (int left = kind.isBluePrint ? item->Stack : 0; left > 0; --left) add(all, {{kind.ID, true}, {"Button_Use", true}, {"Understood", true}});
    }
    add(all, {{"Understood", true}, {"Close_Inv_Button"}, {"Resume"}});
    return tapped(std::move(all));
}

ScriptDeed dine(const std::string&, const std::string&) {
    const UnitData& record = *thePlayer()->MyUnitData;
    Taps all{{"Menu_Button"}, {"BagButton"}, {"SortButtonImage_Food"}};
    // Copies, because nothing is eaten until the taps run: the loop has to reckon for itself how
    // far each helping will bring the need down.
    float hunger = record.Current_Hunger, thirst = record.Current_Thirst;
    for (const Shared<Item>& item : thePlayer()->Inventory) {
        const ItemData& kind = *item->MyItemData;
        if (!kind.isFood && !kind.isWater) continue;
        // Water is asked first because drinks are food too; the other way round they would be
        // counted against hunger.
        float& need = kind.isWater ? thirst : hunger;
        // With a hunger of 90 and a stack of five he eats two: 90 is above 40, then 50 is, then 10
        // isn't.
        for (int left = item->Stack; left > 0 && need > worth_a_meal; --left, need -= worth_a_meal) add(all, {{kind.ID, true}, {"Button_Use", true}});
    }
    add(all, {{"Close_Inv_Button"}, {"Resume"}});
    return tapped(std::move(all));
}

ScriptDeed sharpen(const std::string& kept, const std::string&) {
    constexpr int most_tries = 12;
    DeedsInTurn deeds{openBag};
    // Every fourth turn, that is turns 3, 7 and 11, goes to the outfit and the other nine to the
    // weapon. Helmets get none.
    for (int turn = 0; turn < most_tries; ++turn)
        deeds.push_back([piece = &pieces[turn % 4 == 3 ? 1 : 0], kept = std::stof(kept)] {
            const Shared<Item> best = bestOf(*thePlayer(), *piece);
            // Asked anew each turn, since the price and his water change with the last one.
            // Keeping 500 with 1200 water and a price of 600 leaves 600, so he goes on; a next
            // price of 150 would leave 450, and that turn does nothing.
            if (!best || !isWorn(best) || thePlayer()->MyUnitData->Current_Water - best->Give_Me_EnhancePrice() < kept) return tapped({});
            note("enhances", *best, best->Give_Me_EnhancePrice());
            return tapped({{piece->tab}, rowOf(best), {"EnhanceButton", true}, {"EnhanceButton_Real", true}, {"No", true}, {"No", true}, {"No", true}});
        });
    deeds.push_back(closeBag);
    return inTurn(std::move(deeds));
}

// What one does on any quiet evening.
ScriptDeed prepare(const std::string&, const std::string&) {
    DeedsInTurn deeds;
    // Asked for by name because `grow` is defined in another file. Each of these verbs opens the
    // menu and leaves it again by itself, so they can follow one another.
    for (const char* verb : {"study", "dress", "grow", "dine"}) deeds.push_back([verb] { return ScriptVerb::deed(verb); });
    return inTurn(std::move(deeds));
}

// --- others' bags

bool isMeal(const ItemData& kind) { return kind.isFood && !kind.isWater; }   // drinks are food, too
bool isDrink(const ItemData& kind) { return kind.isWater; }

// Counts pieces and not rows: a stack of three is three meals.
int countOf(bool (*isProvision)(const ItemData&)) {
    int count = 0;
    for (const Shared<Item>& item : thePlayer()->Inventory) count += isProvision(*item->MyItemData) ? item->Stack : 0;
    return count;
}

ScriptDeed buy() {
    const Unit& player = *thePlayer();
    // Whoever he is talking to is the merchant, so a conversation partner must be set before this
    // is called.
    const Unit& merchant = *UIManager::instance->Current_ConvTarget_Unit;
    Taps all;
    // Runs ahead of his real water, which doesn't change while the taps are being planned. Without
    // it each purchase would be weighed against the full sum.
    float purse = player.MyUnitData->Current_Water;
    const auto takeSome = [&](const Shared<Item>& item, int count, float share) {
        // The price is asked for a single piece and multiplied by the count.
        const float price = item->Give_Me_MyPrice(InventoryMOD::Buy) * static_cast<float>(count);
        // With 1000 water and a share of 0.4, a pack for 300 passes and leaves 700. The limit is
        // then 280, so a second one for 300 is refused.
        if (price > purse * share) return false;
        purse -= price;
        note("buys", *item, price);
        add(all, {rowOf(item), {"BuyButton", true}});
        // A stack opens a window that asks how many, so the number is filled in along with that
        // press; a single thing asks for a plain yes.
        if (item->Stack > 1) all.push_back({"StackBuyButton", true, [count] { engine::Widgets::set("StackNum_Inputter_Buy", std::to_string(count)); }});
        else all.push_back({"Yes", true});
        return true;
    };
    const auto take = [&](const Shared<Item>& item, float share) { takeSome(item, item->Stack, share); };
    for (const auto& [id, enough] : {std::pair("MedKit", medkits_to_carry), {"RepairKit", repair_kits_to_carry}})
        for (const Shared<Item>& item : merchant.Inventory)
            if (item->MyItemData->ID == id && countOf(id) < enough) take(item, share_for_medicine);
    // Tries the whole stack, or what he lacks if that is less, and halves the count until it fits
    // his purse: 120, 60, 30 and so on down to 1. With a full stock the count isn't above zero and
    // nothing is tried.
    if (const Ref<ItemData> gun = gunToFeed(merchant.Inventory))
        for (const Shared<Item>& item : merchant.Inventory)
            for (int count = isRoundsFor(*gun, item) ? std::min(item->Stack, rounds_to_carry - roundsFor(*gun)) : 0; count > 0; count /= 2)
                if (takeSome(item, count, share_for_rounds)) break;
    // At most one of each kind, and it must beat his own by more than a tenth: against a weapon
    // worth 50 it takes more than 55.
    for (const Piece& piece : pieces) {
        const Shared<Item> offered = bestOf(merchant, piece);
        if (offered && piece.worth(*offered) > worthOfBest(player, piece) * better) take(offered, share_for_gear);
    }
    for (const auto& [isProvision, enough] : {std::pair(&isMeal, meals_to_carry), {&isDrink, drinks_to_carry}}) {
        // Zero or less if he has enough, and then the inner loop doesn't start. When he lacks two
        // and the stack holds five he tries two and then one; setting the count to zero after a
        // purchase ends the tries for that stack.
        int lacking = enough - countOf(isProvision);
        for (const Shared<Item>& item : merchant.Inventory)
            for (int count = isProvision(*item->MyItemData) ? std::min(item->Stack, lacking) : 0; count > 0; --count)
                if (takeSome(item, count, share_for_food)) lacking -= count, count = 0;
    }
    all.push_back({"Close_Inv_Button"});
    return tapped(std::move(all));
}

ScriptDeed sell() {
    Taps all;
    for (const Shared<Item>& item : thePlayer()->Inventory) {
        const ItemData& kind = *item->MyItemData;
        // Besides spare gear he parts with what he has read, unless a quest needs it. Unread
        // papers stay in the bag for `study`.
        if (!isSpare(item) && !(item->AlreadyRead && !kind.isQuestItem)) continue;
        note("sells", *item, item->Give_Me_MyPrice(InventoryMOD::Sell));
        add(all, {rowOf(item), {"SellButton", true}, {"Yes", true}});
    }
    all.push_back({"Close_Inv_Button"});
    return tapped(std::move(all));
}

// Every merchant's first answer is to buy, the second to sell, and after either the third is to go.
ScriptDeed trade(const std::string& merchant, const std::string&) {
    // Captures by value, so the merchant's name is still there when the step comes to its turn,
    // after `trade` has returned.
    const auto deed = [](const char* verb, std::string name = "") { return [=] { return ScriptVerb::deed(verb, name); }; };
    // Selling comes before buying, so that `buy` finds the proceeds in his water when it is made.
    return inTurn({deed("use", merchant), deed("read"),
                   deed("choose", "2"), sell, deed("read"),
                   deed("choose", "1"), buy, deed("read"),
                   deed("choose", "3"), deed("settle", "1")});
}

// --- the workbench

bool isKnown(const Item& recipe) {
    const Ref<ItemData> kind = recipe.MyItemData;
    // Each material names the field of the item that holds the amount needed. A kind with zero in
    // all of them has no recipe.
    const bool isMadeAtAll = std::ranges::any_of(allMaterials(), [&](const Material& one) { return (*kind).*one.recipe != 0; });
    return isMadeAtAll && (kind->CAN_NOT_DROP || std::ranges::count(thePlayer()->Unlocked_BluePrints, kind) > 0);
}

bool hasMaterialsFor(const ItemData& kind) {
    const ItemDataManager& items = *ItemDataManager::instance;
    // Here the material's other pointer picks its kind out of the item manager. The amount comes
    // from `neededNow` rather than straight from the recipe.
    return std::ranges::all_of(allMaterials(), [&](const Material& one) { return carriedBy(*thePlayer(), items.*one.kind) >= neededNow(kind, one); });
}

// As it would come off the bench: nothing is known of it but its kind, and that it is made for him.
float promised(const Piece& piece, const Ref<ItemData>& kind) {
    // Reckons three in a hundred more damage for each enhancement that succeeds, and seven of ten
    // to succeed. At level 15 that is 20 levels, 14 successes and a factor of about 1.51, so a
    // blow of 20 promises about 30 before bite and speed.
    constexpr float for_each_level = 1.03f, tries_that_succeed = 0.7f;
    const float levels = static_cast<float>(thePlayer()->MyUnitData->Level + 5);
    constexpr float heavy = 0.43f, light = 0.27f, cloth = 0.1f;
    // Armour is guessed from its weight class alone, on the scale of `cover`, so that it can be
    // compared with what he wears.
    if (piece.type != ItemType::Weapon) return kind->My_Armor_Typle == ArmorType::Heavy_Armor ? heavy : kind->My_Armor_Typle == ArmorType::Light_Armor ? light : cloth;
    const Ref<Deal_Damage> blow = kind->Effects.empty() ? nullptr : kind->Effects.front()->object().get<Deal_Damage>();
    return blow && kind->Melee && !kind->isThrowingWeapon ? (blow->Damage * std::pow(for_each_level, levels * tries_that_succeed) + bite(*kind)) * kind->Attack_Speed : 0;
}

ScriptDeed make(const Piece& piece) {
    const ItemDataManager& items = *ItemDataManager::instance;
    const auto& recipes = piece.type == ItemType::Weapon   ? items.ALL_REALLY_ITEMS_WEAPONS_Melee
                          : piece.type == ItemType::Outfit ? items.ALL_REALLY_ITEMS_OUTFITS
                                                           : items.ALL_REALLY_ITEMS_HELMATS;
    Ref<ItemData> best;
    // Starts a tenth above his own best and rises with each better recipe, so the last one taken
    // is the most promising.
    float worth = worthOfBest(*thePlayer(), piece) * better;
    for (const Shared<Item>& recipe : recipes)
        if (isKnown(*recipe) && hasMaterialsFor(*recipe->MyItemData) && promised(piece, recipe->MyItemData) > worth)
            best = recipe->MyItemData, worth = promised(piece, best);
    if (!best) return tapped({});
    std::cout << "  makes " << best->ID << '\n';
    return tapped({{piece.recipes}, {best->ID}, {"CraftButton", true}, {"Understood", true}, {"Close"}});
}

ScriptDeed makeMedkits() {
    const Ref<ItemData> kit = ItemDataManager::instance->MedKit;
    Taps all{{"Remedies"}, {"MedKit"}};
    // One craft for each kit he lacks: with ten in the bag, two. The taps are marked to be made if
    // they show, so running out of material on the way doesn't hold him up.
    for (int count = countOf("MedKit"); count < medkits_to_carry; ++count) add(all, {{"CraftButton", true}, {"Understood", true}});
    all.push_back({"Close"});
    return tapped(hasMaterialsFor(*kit) && countOf("MedKit") < medkits_to_carry ? std::move(all) : Taps{});
}

ScriptDeed makeRounds() {
    std::vector<Shared<Item>> offer = ItemDataManager::instance->ALL_REALLY_ITEMS_AMMO;
    // Trims a copy; the manager's own list of rounds stays whole.
    std::erase_if(offer, [](const Shared<Item>& item) { return !hasMaterialsFor(*item->MyItemData); });
    const Ref<ItemData> gun = gunToFeed(offer);
    if (!gun) return tapped({});
    // The search can't come back empty, because `gunToFeed` returns a gun only if something in
    // this same offer fits it.
    const ItemData& rounds = *(*std::ranges::find_if(offer, [&](const Shared<Item>& item) { return isRoundsFor(*gun, item); }))->MyItemData;
    Taps all{{"Rounds"}, {rounds.ID, true}};
    // One craft yields `Craft_Count` rounds, which must be above zero for the loop to end. From
    // 250 at 20 a craft he makes three and ends at 310.
    for (int count = roundsFor(*gun); count < rounds_to_carry; count += rounds.Craft_Count) add(all, {{"CraftButton", true}, {"Understood", true}});
    all.push_back({"Close"});
    return tapped(std::move(all));
}

ScriptDeed forge(const std::string&, const std::string&) {
    Taps build{{"ConstructionButton"}, {"Workbench"}};
    // Two presses at most, from the first level to the third, made only if the button shows.
    for (int level = 1; level < best_workbench; ++level) build.push_back({"ConstructButton", true});
    build.push_back({"UseButton"});
    DeedsInTurn deeds{[build] { return tapped(build); }};
    // The level is read when the step's turn comes, after the building above. Gear needs level 2,
    // medkits the highest.
    for (const Piece& piece : pieces) deeds.push_back([&piece] { return SceneLoader::instance->Current_Workbench_Level < 2 ? tapped({}) : make(piece); });
    deeds.push_back(makeRounds);
    deeds.push_back([] { return SceneLoader::instance->Current_Workbench_Level < best_workbench ? tapped({}) : makeMedkits(); });
    deeds.push_back([] {
        // Leaves the workbench first, as the cards of pump and farm lie on the screen behind it.
        Taps all{{"Close"}};
        for (const char* card : {"WaterPump", "Farm"}) add(all, {{card}, {"ConstructButton", true}, {"UseButton", true}, {"Understood", true}});
        all.push_back({"Close"});
        return tapped(std::move(all));
    });
    return inTurn(std::move(deeds));
}

ScriptDeed gunman(const std::string&, const std::string&) {
    // An assignment that also gives the answer true, so the deed is done at once. Nothing sets the
    // flag back, so he stays a gunman for the rest of the run.
    return [](double) { return is_gunman = true; };
}

ScriptDeed shop(const std::string&, const std::string&) { return buy(); }

// `prepare` and `trade` call verbs by these names, so a name changed here has to be changed there
// as well.
const ScriptVerb verbs[] = {{"dress", dress}, {"study", study}, {"dine", dine},   {"prepare", prepare},
                            {"trade", trade}, {"shop", shop},   {"forge", forge}, {"sharpen", sharpen}, {"gunman", gunman}};

}  // namespace

bool isGunman() { return is_gunman; }

int roundsFor(const ItemData& gun) {
    int count = 0;
    for (const Shared<Item>& item : thePlayer()->Inventory)
        if (isRoundsFor(gun, item)) count += item->Stack;
    return count;
}
