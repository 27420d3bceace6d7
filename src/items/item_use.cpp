#include "items/item_use.h"

#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <utility>

namespace {

constexpr float spared_by_masters = 33;   // percent: the item isn't used up

bool isMedkit(const Item& item) { return item.MyItemData == ItemDataManager::instance->MedKit; }

}  // namespace

// Meanwhile `AutoConsumeTarget` names it: a dish helps by how well it was cooked.
void feelEffects(Unit& user, const Shared<Item>& item) {
    const Shared<Item> before = std::exchange(user.AutoConsumeTarget, item);
    for (Ref<Effect> effect : item->MyItemData->Effects) effect->Do(&user, &user, {}, {}, false, 0, 0, 0, Melee_Special_Type::None);
    user.AutoConsumeTarget = before;
    if (!item->MyItemData->isFood) return;
    for (Ref<Buff> renewed : {user.Current_DregmoorArmorBuff, user.Current_GourmetBuff}) user.AddBuff(renewed, &user);   // what armour and perks make of a meal
}

bool isSpared(const Unit& user, const Item& item) { return isMedkit(item) && user.Perk_Status_HealingWave_Master && succeeds(spared_by_masters); }

void restItem(Unit& user, Item& item) {
    const bool isMealInPeace = item.MyItemData->isFood && !user.InCombat;
    if (isMealInPeace) return;   // over an open bag time stands still, and there would never be a second bite
    if (user.Current_HW_Chance > 0 && Orvik_ChanceMaker::GetThisChanceResult(user.Current_HW_Chance) && !user.HW_Triggered) return user.Start_HW_Timer();   // ready again at once
    item.CurrentCooldown = item.MyItemData->Cooldown * (isMedkit(item) ? 1 + user.Current_MedkitCDR : 1);
    countDownWhatRests(user);
}

void countDownWhatRests(Unit& user) {
    if (user.ItemTimerOn) user.SyncCoolDownList();
    else user.StartItemTimer();
}

void Item::Use(Ref<Unit> User) {
    const std::vector<Shared<Item>> bag = User->Inventory;   // the last piece of a stack stays until its use is over
    const auto self = std::ranges::find(bag, this, [](const Shared<Item>& item) { return item.get(); });
    if (self == bag.end()) return;
    feelEffects(*User, *self);
    if (--Stack == 0) User->Remove_0_Stack_Item_From_Inventory();
    CurrentCooldown = MyItemData->Cooldown;
    countDownWhatRests(*User);
}
