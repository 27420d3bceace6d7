#include "items/item_use.h"

#include "combat/hits/effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <utility>

// Meanwhile `AutoConsumeTarget` names it: a dish helps by how well it was cooked.
void feelEffects(Unit& user, const Shared<Item>& item) {
    const Shared<Item> before = std::exchange(user.AutoConsumeTarget, item);
    for (Ref<Effect> effect : item->MyItemData->Effects) effect->Do(&user, &user, {}, {}, false, 0, 0, 0, Melee_Special_Type::None);
    user.AutoConsumeTarget = before;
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
    if (MyItemData->isFood)   // what armour and perks make of a meal
        for (Ref<Buff> renewed : {User->Current_DregmoorArmorBuff, User->Current_GourmetBuff}) User->AddBuff(renewed, User);
    if (--Stack == 0) User->Remove_0_Stack_Item_From_Inventory();
    CurrentCooldown = MyItemData->Cooldown;
    countDownWhatRests(*User);
}
