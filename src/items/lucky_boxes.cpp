/*
 * Packs a box, itself a unit with a bag, in an order that matters: prefixes and initialising come
 * last, to reach everything given before. It sets RandomLootBoxGenerated without testing it, so
 * calling once is up to the caller.
 */
#include "items/lucky_boxes.h"

#include "combat/orvik_chance_maker.h"
#include "engine/numbers/random.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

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
            // Each share is three quarters of the last: 50, 37.5, about 28 and 21 percent without
            // luck, on top of two certain kits.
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
    if (box.isRandomLootBox_Enchant) items.EnchantThisNPC_Inv(&box);
    box.MyUnitData->RandomLootBoxGenerated = true;
    items.InitializeALLItemInThisUnit(&box);
}
