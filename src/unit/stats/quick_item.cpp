// The item behind the quick button, things that rest after their use, and eating without being told to.
#include "buffs/buff_manager.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/saves/so_far.h"
#include "engine/widgets/widgets.h"
#include "items/effects/food_effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_use.h"
#include "ui/hud/share.h"
#include "ui/screens/current_scene.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Use_Fav rolls this only for a unit with the healing wave perk, and only the player's stack
// shrinks in the first place.
constexpr float spared_by_masters = 33;   // percent: the item isn't used up
// Both the wait and the amount taken off, so a cooldown of 1 second ends after seven steps, at
// 1.12 seconds.
constexpr float rest_step = 0.16f;        // seconds

// Needs grow upwards and the comparison is strict: at exactly 25 nothing is eaten yet.
constexpr float eats_above = 25;          // hunger and thirst
constexpr double soon = 8, later = 16;    // seconds until he looks for food again

// Inventory order decides between several marked items; without a marked one the result is null.
Shared<Item> firstMarked(const Unit& unit) {
    const auto found = std::ranges::find_if(unit.Inventory, [](const Shared<Item>& item) { return item->Favorite; });
    return found == unit.Inventory.end() ? nullptr : *found;
}

// --- the button

bool isReady(const Item& item) { return item.CurrentCooldown <= 0; }
// Reads MyItemData without a check, so callers test that pointer first.
bool needsPeace(const Unit& unit, const Item& item) { return unit.InCombat && item.MyItemData->Can_NotUse_InCombat; }

void showRest(UIManager& screen, const Item& item) {
    screen.FavButton_Interface->get<Button>()->setInteractable(isReady(item));
    screen.FavCooldownDisplayer->object().setOn(!isReady(item));
    screen.FavCooldownDisplayer->setFill(shareOf(item.CurrentCooldown, item.MyItemData->Cooldown));
    // A click kept from the time of resting is dropped as soon as the item is ready again.
    if (isReady(item) && Controller::instance) Controller::instance->Fav_Button_Clicked = false;
}

// A cross means medkits; whatever else is kept at hand shows itself.
void showPicture(UIManager& screen, const Item& item) {
    const bool isMedkit = item.MyItemData == ItemDataManager::instance->MedKit;
    const Ref<Object> cross = screen.FavButton_Interface->findBelow("Icon"), plate = screen.FavButton_Interface->findBelow("Plate");
    if (!cross || !plate) return;
    cross->setOn(isMedkit);
    plate->setOn(!isMedkit);
    plate->findBelow("Thing")->get<Picture>()->setSprite(item.MyItemData->ItemImage);
}

void showStack(UIManager& screen, const Item& item) {
    showPicture(screen, item);
    screen.Fav_Stack->object().setOn(true);
    screen.Fav_Stack->setText(std::to_string(item.Stack));
}

void hideButton(UIManager& screen) {
    for (Ref<Object> part : {screen.FavButton_Interface, Ref<Object>(&screen.FavCooldownDisplayer->object()), Ref<Object>(&screen.Fav_Stack->object())})
        part->setOn(false);
}

// Its key also answers in talks: one press too many there eats nothing.
bool isButtonResting(const Unit& unit) {
    // False for everybody but the player, so the state of the button on screen doesn't hold back
    // other units.
    return unit.isPlayer && UIManager::instance && UIManager::instance->FavButton_Interface->get<Button>()->isResting();
}

// --- resting

std::vector<Shared<Item>> restingItems(const Unit& unit) {
    std::vector<Shared<Item>> resting;
    for (const Shared<Item>& item : unit.Inventory)
        if (!isReady(*item)) resting.push_back(item);
    return resting;
}

// The list is read afresh at each step, so items that SyncCoolDownList adds meanwhile are counted
// down too.
Routine countDown(Unit& unit) {
    FlagUp running(unit.ItemTimerOn);
    unit.SyncCoolDownList();
    bool resting = !unit.CoolDownList.empty();
    while (resting) {
        co_await seconds(rest_step);
        resting = false;
        // Walks a copy, because the list may be replaced while the loop is under way.
        for (const Shared<Item>& item : std::vector(unit.CoolDownList)) {
            // Asked before the subtraction, so one more step follows after the last item reaches
            // zero: 0.3 goes to 0.14, then to 0, and the third step ends the routine.
            resting |= !isReady(*item);
            item->CurrentCooldown = std::max(0.f, item->CurrentCooldown - rest_step);
            if (unit.isPlayer && item == unit.Current_Fav && UIManager::instance) showRest(*UIManager::instance, *item);
        }
    }
}

// --- eating

// The cheapest of its kind. Food with rules of its own is left for somebody who has read them.
Shared<Item> cheapest(const Unit& unit, float Effect_FoodCommon::*wanted, float Effect_FoodCommon::*other) {
    // A meal counts for the need it stills more: hunger 20 and thirst 5 make it food, while 10 and
    // 10 make it neither food nor drink. At equal prices the earlier item in the inventory stays.
    Shared<Item> best;
    for (const Shared<Item>& item : unit.Inventory) {
        const Ref<ItemData> data = item->MyItemData;
        if (!data || !data->isFood || data->Effects.empty() || needsPeace(unit, *item)) continue;
        // Only the first effect is looked at; if it is of another kind, the cast gives null and
        // the item is passed over.
        const auto* meal = dynamic_cast<const Effect_FoodCommon*>(data->Effects.front().get());
        if (!meal || meal->*wanted <= 0 || meal->*wanted <= meal->*other) continue;
        if (!best || data->Price < best->MyItemData->Price) best = item;
    }
    return best;
}

}  // namespace

// Medkits go to hand by themselves.
void Unit::Auto_Fav() {
    const auto found = std::ranges::find(Inventory, ItemDataManager::instance->MedKit, [](const Shared<Item>& item) { return item->MyItemData; });
    // The second test matters if MedKit itself is null, since the search would then find an item
    // without data.
    if (found == Inventory.end() || !(*found)->MyItemData) return;
    const Shared<Item> medkits = *found;
    medkits->Favorite = true;
    FavButtonCheck();
    if (!isPlayer) return;
    // FavButtonCheck has just chosen the first marked item, which may be another one; for the
    // player the medkits replace it here.
    Current_Fav = medkits;
    UpdateFav();
}

void Unit::FavButtonCheck() {
    if (!isPlayer) {
        Current_Fav = firstMarked(*this);
        return;
    }
    // In the tutorial scene the player's present choice stays as it is.
    if (sceneIsTutoring() && SceneLoader::instance->isTutorialScene) return;
    // Chosen before the screen is looked for, so that the choice is right even without a UI.
    Current_Fav = firstMarked(*this);
    if (!UIManager::instance) return;
    UIManager& screen = *UIManager::instance;
    screen.HPBar_Move_Pos_Check();
    if (!Current_Fav || !Current_Fav->MyItemData) return hideButton(screen);

    if (!sceneIsTutoring()) {
        screen.FavButton_Interface->setOn(true);
        if (!soFar().HealTutorial_Done) GameManager::instance->DoHealTutorial();
    } else screen.FavButton_Interface->setOn(false);
    showRest(screen, *Current_Fav);
    showStack(screen, *Current_Fav);
}

// Redraws the present choice without making a new one. It can switch the button on but not off;
// hiding is left to FavButtonCheck.
void Unit::UpdateFav() {
    if (!Current_Fav || !Current_Fav->MyItemData || !UIManager::instance) return;
    UIManager& screen = *UIManager::instance;
    if (isReady(*Current_Fav)) screen.FavButton_Interface->setOn(true);
    showRest(screen, *Current_Fav);
    showStack(screen, *Current_Fav);
}

void Unit::Use_Fav() {
    // A shared copy keeps the item alive when its stack runs out and it leaves the inventory
    // below.
    const Shared<Item> item = Current_Fav;
    if (!MyUnitData->Alive || !item || !item->MyItemData || !isReady(*item) || needsPeace(*this, *item) || isButtonResting(*this)) return;
    feelEffects(*this, item);

    const bool spared = Perk_Status_HealingWave_Master && succeeds(spared_by_masters);
    if (isPlayer && !spared) {
        --item->Stack;
        Remove_0_Stack_Item_From_Inventory();
    }
    // When this succeeds no cooldown is written, so the item stays ready.
    if (Current_HW_Chance > 0 && Orvik_ChanceMaker::GetThisChanceResult(Current_HW_Chance) && !HW_Triggered) Start_HW_Timer();   // ready again at once
    else {
        const bool isMedkit = item->MyItemData == ItemDataManager::instance->MedKit;
        // A negative Current_MedkitCDR shortens the rest: 10 seconds at -0.2 become 8. Other items
        // ignore it.
        item->CurrentCooldown = item->MyItemData->Cooldown * (isMedkit ? 1 + Current_MedkitCDR : 1);
        countDownWhatRests(*this);
    }
    if (Perk_Status_MK_Master) AddBuff(BuffManager::instance->MK_Buff, this);
    // Auto_Fav returns early when no medkits are left, so FavButtonCheck must follow to drop a
    // used up item. It also has the last word: the first marked item ends up at hand.
    Auto_Fav();
    FavButtonCheck();
}

void Unit::StartItemTimer() {
    // Two routines at once would take the time off the same items twice.
    CR_ItemTimer.stop();
    CR_ItemTimer = countDown(*this);
}

void Unit::SyncCoolDownList() { CoolDownList = restingItems(*this); }

void Unit::AutoConsume() {
    if (AutoConsome_IsInCooldown || !GameManager::instance->MyPlayerProfile->DR_AutoConsume || !MyUnitData->Alive) return;
    const Shared<Item> food = cheapest(*this, &Effect_FoodCommon::Hunger_Reduction, &Effect_FoodCommon::Thirst_Reduction);
    const Shared<Item> drink = cheapest(*this, &Effect_FoodCommon::Thirst_Reduction, &Effect_FoodCommon::Hunger_Reduction);
    // The player's hunger and thirst decide, even when this unit is somebody else; the meal is
    // still used by this unit.
    const UnitData& needs = *thePlayer()->MyUnitData;
    if (food && needs.Current_Hunger > eats_above) food->Use(this);
    if (drink && needs.Current_Thirst > eats_above) drink->Use(this);
    // The pause starts even if nothing was eaten, which keeps the search through the inventory
    // rare.
    Start_AC_Cooldown();
}

// A companion looks again after 8 seconds in combat and 16 outside it; for everybody else it is
// the other way round.
void Unit::Start_AC_Cooldown() { Hold(&AutoConsome_IsInCooldown, seconds(InCombat == isCompanion ? soon : later)); }
