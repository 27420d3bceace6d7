#include "items/item_use.h"

#include "combat/hits/effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <utility>

// Meanwhile `AutoConsumeTarget` names it: a dish helps by how well it was cooked.
void feelEffects(Unit& user, const Shared<Item>& item) {
    const Shared<Item> before = std::exchange(user.AutoConsumeTarget, item);
    for (Ref<Effect> effect : item->MyItemData->Effects) effect->Do(&user, &user, {}, {}, false, 0, 0, 0, Melee_Special_Type::None);
    user.AutoConsumeTarget = before;
    if (!item->MyItemData->isFood) return;
    for (Ref<Buff> renewed : {user.Current_DregmoorArmorBuff, user.Current_GourmetBuff}) user.AddBuff(renewed, &user);   // what armour and perks make of a meal
}

void restItem(Unit& user, Item& item) {
    const bool isMedkit = item.MyItemData == ItemDataManager::instance->MedKit;
    item.CurrentCooldown = item.MyItemData->Cooldown * (isMedkit ? 1 + user.Current_MedkitCDR : 1);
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
    restItem(*User, *this);
}
