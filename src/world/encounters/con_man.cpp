/*
 * Sells the player a bag or a jar of goo and delivers what was bought. Both purchases go through
 * Sell, which charges the price and opens either the conversation of the ware or one of the
 * answers to an empty purse. The goods come from separate calls, Open_BlackBag and
 * Apply_Goo_Effect. Each changes the player first, then saves, and leaves the announcement to a
 * routine that waits for the save to end.
 */
#include "world/encounters/con_man.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/cinematics/cinematic.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/gains.h"
#include "world/encounters/roadside.h"

namespace {

constexpr float bag_price = 2500, pity_water = 100;

// what is in the bag, in percent: the first that succeeds
constexpr float gear_chance = 40, component_chance = 20, chaos_chance = 10;
constexpr float enchanted_chance = 25, rarity = 5;

constexpr double between_looks = 0.25, after_the_save = 0.85;   // seconds

// The text is a pointer to a member, not a string, so one static table serves every instance and
// each shows the texts set on itself.
struct Goo {
    Ref<StringData> Encounter_Conman::*text;
    std::vector<Gain> changes;
};
const std::vector<Goo>& goos() {
    using Data = UnitData;
    using Man = Encounter_Conman;
    static const std::vector<Goo> all{
        {&Man::Effect1, {{&Data::Origin_HP_Ratio, 0.025f}, {&Data::Origin_DMG_Ratio, -0.015f}}},
        {&Man::Effect2, {{&Data::Origin_AbilityCooldown_Ratio, -0.01f}, {&Data::Origin_Bonus_AttackSpeed, -0.01f}}},
        {&Man::Effect3, {{&Data::Origin_DMG_Ratio, 0.025f}, {&Data::Origin_DMGTaken_Ratio, 0.05f}}},
        {&Man::Effect4, {{&Data::Origin_Vamp, 0.005f}, {&Data::Origin_Healing_Ratio, 0.025f}, {&Data::Origin_Crit_DMGTaken_Ratio, 0.075f}}},
        {&Man::Effect5, {{&Data::Origin_CritChance, 0.025f}, {&Data::Origin_HP_Ratio, -0.05f}}},
        {&Man::Effect6, {{&Data::Origin_Def_Ratio, 0.025f}, {&Data::Origin_MovmentSpeed_Ratio, -0.025f}}},
        {&Man::Effect7, {{&Data::Origin_Elemental_DMG_Ratio, 0.05f}, {&Data::Origin_DMGTaken_EXP_Ratio, 0.1f}}},
    };
    return all;
}

// The rolls are made in turn, so the later ones only share what is left: gear 40%, a component 20%
// of the other 60, that is 12%, chaos 10% of the remaining 48, that is 4.8%, and Poop for the last
// 43.2%. A component or chaos roll that succeeds but finds no item falls through to the next step,
// which adds to the later shares.
Shared<Item> somethingBlack() {
    ItemDataManager& items = *ItemDataManager::instance;
    if (succeeds(gear_chance)) {
        const Shared<Item> rolled = newGear();
        // The roll only supplies the kind, and a new item is made from it. If nothing was rolled,
        // Poop takes its place.
        const Shared<Item> gear = newItem(rolled ? rolled->MyItemData : items.Poop);
        if (succeeds(enchanted_chance)) items.EnchantThisItem(gear, thePlayer(), PrefixClass::None, rarity);
        return gear;
    }
    if (succeeds(component_chance))
        if (const Shared<Item> component = items.Give_Component(GameManager::instance->Fake_Enemy)) return newItem(component->MyItemData);   // only its kind counts
    if (succeeds(chaos_chance))
        if (const Ref<ItemData> chaos = Random::pick(items.ChaosComponents)) return newItem(chaos);
    return newItem(items.Poop);
}

}  // namespace

void Encounter_Conman::onActivate() {
    // InitializeEncounter turns the actors into ghosts, so running it again on a later activation
    // would undo an ambush that had already made the trader vulnerable.
    if (!Initialized) InitializeEncounter();
}

void Encounter_Conman::Choice1_Buy_BlackBag() { Sell(bag_price, Sold_BlackBag); }
void Encounter_Conman::Choice2_Buy_WeirdGoo() { Sell(GameManager::instance->giveMeKPrice(), Sold_Goo); }

void Encounter_Conman::Sell(float price, Ref<Conversation> sold) {
    if (payInWater(price)) sold->StartThisConv();
    else answerWith({No_Money_Attack_Ambush, No_Money_Insult, No_Money_Pity});
}

void Encounter_Conman::Choice3_No_I_Wont_Buy() { answerWith({NoBuy_Attack_Ambush, NoBuy_Insult}); }
void Encounter_Conman::Pity() { thePlayer()->GainWater(pity_water, true); }

void Encounter_Conman::Open_BlackBag() {
    const Shared<Item> found = somethingBlack();
    thePlayer()->AddItem(found);
    // The item is added before the save, so the save already contains it.
    GameManager::instance->Save(true);
    WaitAndInform(found);
}

// The item is taken by value, since the routine goes on after Open_BlackBag and its local variable
// are gone.
Routine Encounter_Conman::WaitAndInform(Shared<Item> Gained) {
    co_await until([] { return !GameManager::instance->Saving; }, seconds(between_looks));
    co_await seconds(after_the_save);
    ItemDataManager::instance->InformItemGain(Gained, SoundManager::instance->RandomItemGain);
}

// It changes whoever drinks it for good, for better and for worse.
void Encounter_Conman::Apply_Goo_Effect() {
    // The draw is made anew for each drink, so the same goo can come up twice. With seven entries
    // the index runs from 0 to 6.
    const Goo& goo = goos()[static_cast<std::size_t>(Random::below(static_cast<int>(goos().size())))];
    add(goo.changes, *thePlayer()->MyUnitData);
    GameManager::instance->Save(true);
    // Here the member pointer of the table meets this instance and yields its own text.
    WaitAndInform2(this->*goo.text);
}

Routine Encounter_Conman::WaitAndInform2(Ref<StringData> Text) {
    co_await until([] { return !GameManager::instance->Saving; }, seconds(between_looks));
    co_await seconds(after_the_save);
    UIManager::instance->ShowPopupMessage(Text->Give_Me_Translation(), SoundManager::instance->Mutate);
}

void Encounter_Conman::AmbushPlayer() {
    // ConMan has to be set, while the cinematic may be left empty.
    ConMan->SwitchTeam(hostile_team);
    ConMan->DE_Ghostfy();
    if (Ambush_Cine) Ambush_Cine->Activate();
}
