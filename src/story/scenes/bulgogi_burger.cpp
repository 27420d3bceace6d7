/*
 * Trades a burger for a companion: CheckBulgogi picks the talk by whether the player has one, and
 * UnlockBulgogiBurger takes it and hires FakeBulgogiBurger.
 */
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "story/helpers/common_steps.h"
#include "story/scenes/new_home.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

#include <algorithm>

void BulgogiBurgerScripter::CheckBulgogi() {
    (GameManager::instance->Player_Has_This_Item(BulgogiBurgerItemData) ? Yes_Bulgogi : No_Bulgogi)->StartThisConv();
}

void BulgogiBurgerScripter::UnlockBulgogiBurger() {
    Unit& player = *thePlayer();
    const auto burger = std::ranges::find(player.Inventory, BulgogiBurgerItemData, [](const Shared<Item>& item) { return item->MyItemData; });
    // Takes one from the first matching stack, or nothing if there is none. A stack of 1 falls to
    // 0, and the call below clears it out.
    if (burger != player.Inventory.end()) --(*burger)->Stack;
    player.Remove_0_Stack_Item_From_Inventory();

    hire("BulgogiBurger2", FakeBulgogiBurger);
    if (player.Current_Companion) player.Current_Companion->LookAtThisUnit(&player);
}

void BulgogiBurgerScripter::OpenDoorWithoutBurger() { No_Bulgogi_ButOpenedDoor->StartThisConv(); }
