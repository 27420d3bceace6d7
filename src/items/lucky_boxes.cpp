#include "items/lucky_boxes.h"

#include "combat/orvik_chance_maker.h"
#include "core/saves/so_far.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <set>

namespace {

constexpr int plenty_of_rounds = 300;

// Whoever carries a gun finds rounds for it wherever he looks, unless he has plenty.
void addRounds(Unit& box) {
    const Unit& player = *thePlayer();
    std::set<AmmoType> kinds;
    for (const Shared<Item>& weapon : {player.Weapon_0, player.Weapon_1})
        if (weapon && weapon->MyItemData) kinds.insert(weapon->MyItemData->Weapon_Ammo_Type);
    for (const Shared<Item>& item : player.Inventory)
        if (item->MyItemData->MyType == ItemType::Ammo && item->Stack >= plenty_of_rounds) kinds.erase(item->MyItemData->Ammo_Type);
    for (const AmmoType kind : kinds) ItemDataManager::instance->GiveThisNPC_ThisTypeAmmo(&box, kind);
}

}  // namespace

void fillLuckyBox(Unit& box) {
    ItemDataManager& items = *ItemDataManager::instance;
    const float luck = 1 + thePlayer()->Current_ItemDropChance;

    items.Give_Random_Gear(&box);
    switch (Random::below(5)) {
        case 0: items.Give_Random_Food(&box); break;
        case 1: items.Give_Random_Gear(&box); break;
        case 2: items.Give_Random_Ammo(&box); break;
        case 3:
            for (int kit = 0; kit < 2; ++kit) items.Give_MedKit(&box);
            for (float share : {1.f, 0.75f, 0.5625f, 0.421875f})
                if (succeeds(share * 50 * luck)) items.Give_MedKit(&box);
            break;
        case 4: items.Give_Random_ThrowingWeapon(&box); break;
    }

    const float rareFind = (box.isRandomLootBox_Enchant ? 10.f : 5.f) * luck;
    if (succeeds(rareFind)) items.Give_Component(&box);
    if (succeeds(rareFind)) items.Give_Material(&box);
    if (succeeds(2 * rareFind)) items.Give_BluePrint(&box);
    if (succeeds(5)) items.Give_Document(&box);
    addRounds(box);
    if (soFar().SurvivalModeEnabled)
        for (const Shared<Item>& find : items.One_Life_Finds) box.AddItem(find);
    if (box.isRandomLootBox_Enchant) items.EnchantThisNPC_Inv(&box);
    box.MyUnitData->RandomLootBoxGenerated = true;
    items.InitializeALLItemInThisUnit(&box);
}
