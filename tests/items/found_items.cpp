// What luck gives, and how the player is told.
#include "engine/numbers/random.h"
#include "items/prefixes.h"
#include "tests/ui/screen_game.h"
#include "tests/unit/stats/gear_world.h"

#include <algorithm>

namespace {

constexpr double always = 1;   // as chances are drawn

// Gives the shared item manager a few known items to hand out. The items reference is bound before
// the constructor body runs, so the body can already use it. The player's level of 3 is what the
// drop caps in the tests are measured against.
struct FoundItems : GearWorld {
    FoundItems() {
        items.MedKit_Item = some("Bread");
        items.Repair_Kit_Item = some("Board");
        items.BluePrint_Item = some("Coat");
        items.ALL_REALLY_ITEMS_AMMO = {some("Arrows")};
        player->MyUnitData->Level = 3;
    }
    ItemDataManager& items = *ItemDataManager::instance;
};

// The one prefix in the list is for melee weapons, so a test knows which prefix may come and that
// a bow can't take it.
struct Prefixes : FoundItems {
    Prefixes() {
        world.add(R"(
            - Burning
                PrefixData  ID = Burning, MyEnchantTargetType = Melee_Weapon
        )");
        items.Prefix_List = {world.get<PrefixData>("Burning")};
    }
};

}  // namespace

TEST_F(FoundItems, LuckNeverGivesWhatIsTooGoodOrOnlyHandedOut) {
    // The cap is the lowest level at which the coat may drop. The player's level counts, though
    // the raider receives it: 3 is refused, and 4 is enough.
    world.get<ItemData>("Coat")->DropLevelCap = 4;
    world.get<ItemData>("Cap")->CAN_NOT_DROP = true;
    items.ALL_REALLY_ITEMS_OUTFITS = {some("Coat")};
    items.ALL_REALLY_ITEMS_HELMATS = {some("Cap")};
    EXPECT_FALSE(items.Give_Random_Outfit(raider));
    EXPECT_FALSE(items.Give_Random_Helmat(raider));
    player->MyUnitData->Level = 4;
    EXPECT_TRUE(items.Give_Random_Outfit(raider));
    EXPECT_EQ(raider->Inventory.size(), 1u);
}

TEST_F(FoundItems, LeadersCarryMoreRounds) {
    // Equal bounds take the luck out of the amount, so the 20 of a boss can be read as four times
    // 5.
    world.get<ItemData>("Arrows")->MinDrop = world.get<ItemData>("Arrows")->MaxDrop = 5;
    EXPECT_EQ(items.Give_Random_Ammo(raider)->Stack, 5);
    raider->MyUnitData->MyEnemyClass = EnemyClass::Boss;
    EXPECT_EQ(items.Give_Random_Ammo(raider)->Stack, 20);
}

TEST_F(FoundItems, ADocumentIsFoundOnce) {
    items.ALL_REALLY_ITEMS_DOCUMENTS = {some("Coat")};
    // The list holds the IDs of documents already found. The single candidate is in it, so nothing
    // is left to give.
    GameManager::instance->myData->DocumentList = {"Coat"};
    EXPECT_FALSE(items.Give_Document(raider));
}

TEST_F(FoundItems, AUnitDropsWhatItsTableSays) {
    // The stack of 3 and the extra 2 set below make the 5 expected in the raider's bag.
    const Shared<Item> entry = some("Arrows", 3);
    entry->DropTable_Chance_Override = 1;
    entry->DropTable_ExtraStack = 2;
    raider->DropTable = {entry};
    raider->MyGRT = GearRequestType::Raider;
    Random::scriptNext({always});
    player->Current_ItemDropChance = -1;   // nothing else
    items.Add_Random_Item(raider);
    ASSERT_EQ(raider->Inventory.size(), 1u);
    EXPECT_EQ(raider->Inventory[0]->Stack, 5);

    // With this flag even an entry that has a chance of 1 gives nothing, so the stack stays at 5.
    raider->NO_LOOT = true;
    items.Add_Random_Item(raider);
    EXPECT_EQ(raider->Inventory[0]->Stack, 5);
}

// A box opened at the end of a mission holds things for a stronger player, as good as new.
TEST_F(FoundItems, FinalRewardsAreBetter) {
    // At level 38 the coat is still refused. A box asked for at level 30 can therefore offer it
    // only if the final reward counts as at least nine levels more.
    world.get<ItemData>("Coat")->DropLevelCap = 39;
    items.ALL_REALLY_ITEMS_GEARS = {some("Coat")};
    world.get<ItemData>("Board")->DropLevelCap = 99;
    EXPECT_FALSE(items.Give_One_Gear(player, 38));
    const Shared<Item> reward = items.GenerateOneRandomItemForLootBox(30, true);
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->Current_Durability, 100);
    EXPECT_EQ(reward->Fixable_Count, 3);
}

TEST_F(Prefixes, AreHiddenAtFirstAndGoOnWhatTheyFit) {
    const Shared<Item> sword = some("Sword"), bow = some("Bow");
    items.EnchantThisItem(sword, player, PrefixClass::Unique, 0);
    items.EnchantThisItem(bow, player, PrefixClass::Unique, 0);
    EXPECT_TRUE(sword->Un_Identified);
    EXPECT_EQ(sword->MyPrefixClass, PrefixClass::Unique);
    EXPECT_TRUE(bow->MyPrefixs.empty());
    // A refused prefix must leave the class alone too, or the bow would carry a rarity with
    // nothing behind it.
    EXPECT_EQ(bow->MyPrefixClass, PrefixClass::None);
}

TEST_F(Prefixes, OrdinaryPeopleGetOneInTheirLife) {
    for (EquipedSlot hand : {EquipedSlot::Weapon_0, EquipedSlot::Weapon_1}) wear(raider, "Sword", hand);
    // Two swords could each take the prefix, and there are twenty tries. Exactly one may have it
    // in the end, neither none nor both.
    for (int i = 0; i < 20; ++i) items.EnchantThisNPC_Inv(raider);
    EXPECT_EQ(std::ranges::count_if(raider->Inventory, [](const Shared<Item>& item) { return !item->MyPrefixs.empty(); }), 1);
}

// Whoever looks closer at a find reads what it does, whatever its colour.
TEST(AllPrefixes, TellWhatTheyDo) {
    ScreenGame game;
    // The description is asked for by rarity, so each prefix is tried with all four. Entries
    // without an ID are passed over.
    for (const Ref<PrefixData>& prefix : Templates::all<PrefixData>())
        for (PrefixClass rarity : {PrefixClass::Rare, PrefixClass::Epic, PrefixClass::Unique, PrefixClass::Legendary})
            if (!prefix->ID.empty()) EXPECT_FALSE(prefix->Give_Me_Desc(rarity).empty()) << prefix->ID;
}

// Whoever opened the menu within a second and a half, saved and left had no shotgun the next day.
TEST(StoryGifts, AreThereBeforeTheyAreTold) {
    ScreenGame game;
    ItemDataManager& items = *ItemDataManager::instance;
    const auto has = [&](const Shared<Item>& gift) {
        // Compares the kind and not the object, since the thing in the bag need not be the same
        // Item as the manager's own.
        return std::ranges::any_of(game.player()->Inventory, [&](const Shared<Item>& item) { return item->MyItemData == gift->MyItemData; });
    };
    items.Steve_Shotgun_Given();
    items.DororeZod_AssassinTool_Given();
    items.Mask_Given();
    // Checked before any time runs: the gifts must be in the bag while the notice is still
    // waiting.
    for (const Shared<Item>& gift : {items.GranmaShotgun, items.ShotgunAmmo, items.DororeZod_AssassinTool, items.PistolAmmo, items.GasMask}) EXPECT_TRUE(has(gift)) << gift->MyItemData->ID;
    EXPECT_FALSE(game.shows("ItemGainPopUp"));
    game.run(2);
    EXPECT_TRUE(game.shows("ItemGainPopUp"));
}

TEST(StoryGifts, OnlyTheShotgunIsAddedToAListThatShows) {
    ScreenGame game;
    ItemDataManager& items = *ItemDataManager::instance;
    // Opens a notice with one line, gives the present and lets its delay pass. Lines are counted
    // as line breaks plus one. The notice is closed at the end so that the next call starts with a
    // fresh list.
    const auto linesAfter = [&](void (ItemDataManager::*give)()) {
        items.InformItemGain(items.MedKit_Item, {});
        (items.*give)();
        game.run(2);
        const auto lines = 1 + std::ranges::count(game.ui().ItemGainPopUpText->text, '\n');
        game.ui().ItemGainPopUp->setOn(false);
        return lines;
    };
    // Three lines are the medkit, the shotgun and its ammunition. The 2 and 1 below are just the
    // gifts' own lines, so those notices took the place of the medkit's.
    EXPECT_EQ(linesAfter(&ItemDataManager::Steve_Shotgun_Given), 3);
    EXPECT_EQ(linesAfter(&ItemDataManager::DororeZod_AssassinTool_Given), 2);
    EXPECT_EQ(linesAfter(&ItemDataManager::Mask_Given), 1);
}

TEST(GainNotice, ListsWhatCameWhileItShowedAndThenWhatWaited) {
    ScreenGame game;
    ItemDataManager& items = *ItemDataManager::instance;
    const auto some = [&](const char* id, int stack) {
        auto item = makeShared<Item>();
        item->MyItemData = items.QueryItem(id);
        item->Stack = stack;
        return item;
    };
    items.InformItemGain(some("CannedBeans", 5), {});
    items.InformItemGain(some("MedKit", 1), {});
    // A reference to the live text, so each check below sees what the notice shows at that moment.
    const std::string& shown = game.ui().ItemGainPopUpText->text;
    EXPECT_NE(shown.find(" x5\n"), shown.npos) << shown;
    // A single item is listed without a number.
    EXPECT_EQ(shown.find(" x1"), shown.npos) << shown;
    items.InformItemGain(some("CannedBeans", 5), {});
    // The same food again gets a line of its own instead of raising the first to 10, so there are
    // three lines and two breaks.
    EXPECT_TRUE(shown.ends_with(" x5")) << shown;
    EXPECT_EQ(std::ranges::count(shown, '\n'), 2) << shown;

    // A queued item waits until the open notice is dismissed. The first press brings it up alone,
    // on one line, and the second closes the notice.
    items.InformItemGain_Queue(some("RepairKit", 1));
    game.press("Understood");
    EXPECT_TRUE(game.shows("ItemGainPopUp"));
    EXPECT_EQ(shown.find('\n'), shown.npos) << shown;
    game.press("Understood");
    EXPECT_FALSE(game.shows("ItemGainPopUp"));
}
