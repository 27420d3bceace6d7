#include "combat/effect.h"
#include "items/item.h"
#include "items/item_data.h"
#include "unit/actor/unit.h"

void Item::Use(Ref<Unit> User) {
    const std::vector<Shared<Item>> bag = User->Inventory;   // the last piece of a stack stays until its use is over
    for (Ref<Effect> effect : MyItemData->Effects) effect->Do(User, User, {}, {}, false, 0, 0, 0, Melee_Special_Type::None);

    // A meal renews what perks and armour make of it.
    if (MyItemData->isFood) {
        if (User->Current_DregmoorArmorBuff) User->AddBuff(User->Current_DregmoorArmorBuff, User);
        if (User->Current_GourmetBuff) User->AddBuff(User->Current_GourmetBuff, User);
    }
    --Stack;
    CurrentCooldown = MyItemData->Cooldown;
    if (Stack == 0) User->Remove_0_Stack_Item_From_Inventory();
    if (!User->ItemTimerOn) User->StartItemTimer();
}
