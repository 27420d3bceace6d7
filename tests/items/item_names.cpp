/*
 * Checks how an item's shown name is put together, and that eating the last of a stack empties the
 * bag. ItemNames installs its own Translator, because the labels in the names come from there. A
 * single sword then gathers prefixes, upgrades and flags, and each expected name builds on what
 * was set before it.
 */
#include "core/translator.h"
#include "items/prefixes.h"
#include "tests/unit/stats/gear_world.h"

namespace {

struct UsedItems : GearWorld {};
struct ItemNames : GearWorld {
    ItemNames() {
        world.add(R"(
            - Words
                Translator  Unidentified = "미확인", Epic = "서사", Artifact = "유물", Hybrid = "혼합", Blueprint = "설계도"
            - Fire
                PrefixData  Adjective = "불타는"
            - Ice
                PrefixData  Adjective = "얼어붙은"
        )");
        Translator::instance = world.get<Translator>("Words");
        sword->MyItemData->Item_Name = world.get<PrefixData>("Fire")->Adjective;   // any text will do
        fire = world.get<PrefixData>("Fire");
        ice = world.get<PrefixData>("Ice");
    }
    Shared<Item> sword = some("Sword");
    Ref<PrefixData> fire, ice;
};

}  // namespace

TEST_F(ItemNames, TellWhatIsKnown) {
    const std::string plain = "불타는";
    EXPECT_EQ(sword->Give_Me_MyName(), plain);
    sword->MyPrefixs = {ice};
    EXPECT_EQ(sword->Give_Me_MyName(), "얼어붙은 " + plain);
    // With two prefixes one common label replaces both adjectives.
    sword->MyPrefixs = {ice, fire};
    EXPECT_EQ(sword->Give_Me_MyName(), "혼합 " + plain);

    sword->EnhancedCount = 2;
    sword->Components.push_back({});
    sword->MyPrefixClass = PrefixClass::Epic;
    sword->Un_Identified = true;
    // The number is 2 enhancements plus 1 component. The unidentified label hides the prefixes.
    EXPECT_EQ(sword->Give_Me_MyName(), "미확인 " + plain + " (서사) +3");
    sword->MyItemData->IsArtifact = true;
    // An artifact shows neither rarity nor number.
    EXPECT_EQ(sword->Give_Me_MyName(), "미확인 " + plain + " (유물)");
    sword->Directed_Name = "할머니";
    // A given name replaces every label, and the number returns.
    EXPECT_EQ(sword->Give_Me_MyName(), "할머니 +3");
}

TEST_F(UsedItems, TheLastBiteLeavesTheBag) {
    player->AddItem(some("Bread", 2));
    player->Inventory[0]->Use(player);
    EXPECT_EQ(player->Inventory[0]->Stack, 1);
    player->Inventory[0]->Use(player);
    EXPECT_TRUE(player->Inventory.empty());
}
