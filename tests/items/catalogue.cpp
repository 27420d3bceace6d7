#include "combat/effect.h"
#include "engine/core/scenes.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "tests/support/test_world.h"

#include <algorithm>

// Whatever the data defines can be named, seen, and fought with.
TEST(Catalogue, EveryItemIsComplete) {
    TestWorld world("- Items  use ItemDatabase");
    world.frame();
    const ItemDataManager& items = *ItemDataManager::instance;
    EXPECT_EQ(items.ALL_Items.size(), items.ALL_Items_Dic.size()) << "two items share an ID";
    for (Ref<ItemData> item : items.ALL_Items) {
        EXPECT_EQ(item->ID, item->name());
        EXPECT_TRUE(item->Item_Name && item->ItemImage) << item->ID;
        if (item->MyType != ItemType::Weapon) continue;
        EXPECT_TRUE(item->Proj && !item->Effects.empty() && item->Effects.front()->isBasicAttack && item->Effects.front()->Damage > 0) << item->ID;
        const bool fed = item->Weapon_Ammo_Type == AmmoType::None || item->Weapon_Ammo_Type == AmmoType::Self ||
                         std::ranges::any_of(items.ALL_REALLY_ITEMS_AMMO, [&](const Shared<Item>& ammo) {
                             return ammo->MyItemData->Ammo_Type == item->Weapon_Ammo_Type;
                         });
        EXPECT_TRUE(fed) << item->ID << " has nothing to shoot";
    }
}
