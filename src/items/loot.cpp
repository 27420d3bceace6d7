// What bodies carry, what reward boxes hold, and what stories give.
#include "combat/orvik_chance_maker.h"
#include "core/scenes/scene_loader.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "items/gain_line.h"
#include "items/inventory/inventory.h"
#include "items/inventory/reward_chests.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <span>

namespace {

// Chances in percent, for a player without luck in finding things. Every draw is made, whatever the ones before gave.
struct Find {
    // Multiplied by the luck that giveEach gets: 10 percent with luck 1.2 is 12.
    float chance;
    // A pointer to a member, so the tables need no manager; giveEach supplies it with the call and
    // ignores the item returned.
    Shared<Item> (ItemDataManager::*give)(Ref<Unit> target);
};
using I = ItemDataManager;
// A kind named twice is drawn twice: two draws of 15 percent can give two meals, and give at least
// one in about 28 of 100 cases.
constexpr Find finds_on_leaders[] = {
    {25, &I::Give_Material}, {25, &I::Give_Random_Ammo}, {15, &I::Give_Random_Food}, {15, &I::Give_Random_Food}, {25, &I::Give_Random_Trinket},
    {25, &I::Give_Medicine}, {25, &I::Give_MedKit},      {25, &I::Give_MedKit},      {50, &I::Give_BluePrint},
};
constexpr Find finds_on_anybody[] = {{1, &I::Give_Random_Gear}, {1, &I::Give_Component}, {1.5f, &I::Give_BluePrint}};

// The common things. Leaders carry more of them, scavengers have sold theirs.
constexpr Find common_finds[] = {
    {8.25f, &I::Give_Random_Ammo}, {6.25f, &I::Give_Random_Food}, {10, &I::Give_MedKit}, {5, &I::Give_RepairKit}, {1, &I::Give_Component},
    {2, &I::Give_Random_Trinket},  {7, &I::Give_Document},        {5, &I::Give_Material}, {1, &I::Give_Medicine},
};
// Factors on the chances, not on the counts: a MedKit at 10 percent becomes 20 on elites, 40 on
// bosses and 1 on scavengers.
constexpr float common_on_elites = 2, common_on_bosses = 4, common_on_scavengers = 0.1f;

// In percent, and luck does not raise them, unlike the gear drawn beside them.
constexpr float collectors_component = 1, collectors_blueprint = 1, hard_component = 1;

// reward boxes
constexpr float box_holds_components = 40, box_holds_blueprints = 40;
// The first two are percent, before the player's Current_Rarity multiplies them; box_rarity is no
// chance but the base that rewardRarity adds to.
constexpr float box_enchanted = 12.5f, final_box_enchanted = 25, box_rarity = 2;
constexpr float final_box_level = 1.33f;
constexpr int final_box_repairs = 3, final_box_stack = 4;

constexpr float seconds_before_a_gift_is_told = 1.5f;
constexpr int rounds_with_the_tool = 100, shells_with_the_shotgun = 40;

void giveEach(ItemDataManager& items, Ref<Unit> target, std::span<const Find> finds, float luck) {
    for (const Find& find : finds)
        if (succeeds(find.chance * luck)) (items.*find.give)(target);
}

// What this unit in particular may carry.
void fillFromDropTable(Unit& unit) {
    // Goes through a copy, so the loop holds even if AddItem changes the table.
    for (const Shared<Item>& entry : std::vector(unit.DropTable)) {
        const Ref<ItemData> kind = entry->MyItemData;
        // An override of 0 means there is none, so it cannot be used to forbid a drop.
        const float chance = entry->DropTable_Chance_Override != 0 ? entry->DropTable_Chance_Override : kind->DropChance;
        if (!Orvik_ChanceMaker::GetThisChanceResult(chance)) continue;
        // The entry's own Stack goes before the range of its kind, and a full range on the entry
        // goes before both. Stack 5 with a range of 2 to 2 and an extra stack of 1 gives 3.
        int count = entry->Stack != 0 ? entry->Stack : Random::whole(kind->MinDrop, kind->MaxDrop);
        if (entry->DropTable_MinDrop > 0 && entry->DropTable_MaxDrop > 0) count = Random::whole(entry->DropTable_MinDrop, entry->DropTable_MaxDrop);
        unit.AddItem(newItem(kind, count + entry->DropTable_ExtraStack));
    }
}

// Rank is asked first, so a boss who is also a Bagger still counts as a boss.
float shareOfCommonFinds(const Unit& unit) {
    if (unit.MyUnitData->MyEnemyClass == EnemyClass::Boss) return common_on_bosses;
    if (unit.MyUnitData->MyEnemyClass == EnemyClass::Elite) return common_on_elites;
    return unit.MyGRT == GearRequestType::Bagger ? common_on_scavengers : 1;
}

using Choice = std::vector<Ref<ItemData>>;

// Takes only the kinds; the pieces on the shelf stay there, and whoever picks a kind makes a new
// item of it.
void add(Choice& choice, const std::vector<Shared<Item>>& shelf) {
    for (const Shared<Item>& one : shelf) choice.push_back(one->MyItemData);
}

// With MaxDrop 10 the draw is made from 2 up towards 30. A draw of 5 stays 5, or becomes 20 in a
// final box; as ammo that is 7 or 30.
int rewardStack(const ItemData& kind, bool isFinal) {
    if (kind.isBluePrint) return 1;
    int stack = 1;
    // Only this branch is multiplied for a final box; consumables with a smaller MaxDrop get a
    // wider range instead.
    if (kind.MaxDrop >= 2) stack = Random::below(2, 3 * kind.MaxDrop) * (isFinal ? final_box_stack : 1);
    else if (kind.MyType == ItemType::Consumable) stack = Random::whole(2, isFinal ? 7 : 3);
    // Multiplies before it divides, and drops the half: a single round stays 1, where 3 / 2 first
    // would lose the half from every stack.
    return kind.MyType == ItemType::Ammo ? stack * 3 / 2 : stack;
}

float rewardRarity() {
    const Ref<MissionSuccessScreen> chests = UIManager::instance ? UIManager::instance->MyMSS : nullptr;
    return box_rarity + (chests ? chests->Current_MSS_Bonus_Rarity + (chests->Special_Boosted ? 1 : 0) : 0);
}

// Makes one reward and puts it in no bag. Gives null when no kind fits the level, so callers must
// check.
Shared<Item> rollReward(ItemDataManager& items, int level, bool isFinal, bool food) {
    // Raised before the kinds are sifted, so it counts for the choice as well as for the figures:
    // level 10 becomes 13, level 3 stays 3.
    if (isFinal) level = static_cast<int>(static_cast<float>(level) * final_box_level);

    Choice kinds;
    add(kinds, items.ALL_REALLY_ITEMS_GEARS);
    add(kinds, items.ALL_REALLY_ITEMS_AMMO);
    add(kinds, items.ALL_REALLY_ITEMS_MEDICINE);
    if (food) add(kinds, items.ALL_REALLY_ITEMS_FOODS);
    add(kinds, items.ALL_REALLY_ITEMS_THROWINGWEAPONS);
    // This draw only lets components into the choice; the pick below may still fall on something
    // else.
    if (succeeds(box_holds_components)) add(kinds, items.ALL_REALLY_ITEMS_COMPONENTS);
    if (succeeds(box_holds_blueprints)) kinds.push_back(items.BluePrint_Item->MyItemData);
    kinds.push_back(items.Repair_Kit_Item->MyItemData);
    // DropLevelCap works as a least level: a kind with 12 is out at level 10, but in for a final
    // box, which counts as 13.
    std::erase_if(kinds, [level](Ref<ItemData> kind) { return kind->DropLevelCap > level || kind->CAN_NOT_DROP; });
    if (kinds.empty()) return nullptr;

    const Ref<ItemData> kind = Random::pick(kinds);
    const Shared<Item> reward = newItem(kind);
    items.InitializeItem(reward, level);
    items.SetRandomDurability(reward);
    // Comes after the rolls, so that these fixed values are the ones that stay.
    if (isFinal) {
        reward->Fixable_Count = final_box_repairs;
        reward->Current_Durability = 100;
    }
    reward->Stack = rewardStack(*kind, isFinal);

    // Throwing weapons are of type Weapon too, and have to be ruled out by their flag.
    const bool takesPrefix = (kind->MyType == ItemType::Weapon && !kind->isThrowingWeapon) || kind->MyType == ItemType::Outfit || kind->MyType == ItemType::Trinket;
    if (takesPrefix && succeeds(thePlayer()->Current_Rarity * (isFinal ? final_box_enchanted : box_enchanted)))
        items.EnchantThisItem(reward, nullptr, PrefixClass::None, rewardRarity());
    return reward;
}

void giveReward(ItemDataManager& items, bool food) {
    const Shared<Item> reward = rollReward(items, thePlayer()->MyUnitData->Level, false, food);
    if (reward) items.Gainitem_Player(reward, SoundManager::instance->RandomItemGain);
}

// The notice shows this one alone, whatever stood there before.
void showGain(const Shared<Item>& item) {
    UIManager::instance->ItemGainPopUpText->setText(gainLine(*item));
    UIManager::instance->ItemGainPopUp->setOn(true);
}

// The gifts come by value because hand() has returned, and its vector is gone, before the wait
// ends. The manager comes by reference and must outlive the wait.
Routine tellInAMoment(ItemDataManager& items, std::vector<Shared<Item>> gifts, bool heard) {
    co_await seconds(seconds_before_a_gift_is_told);
    if (!heard) UIManager::instance->ItemGainPopUp->setOn(false);   // what comes silently begins a new list
    for (const Shared<Item>& gift : gifts) items.InformItemGain(gift, heard ? SoundManager::instance->RandomItemGain : Sound{});
}

// Something from a story, rolled anew for every player, and rounds for it. He has it before he reads of it: he may save and leave at once.
void hand(ItemDataManager& items, const Shared<Item>& gift, const Shared<Item>& rounds = nullptr, int count = 0, bool heard = false) {
    // A copy, so that the rolls below change this player's piece and not the manager's own.
    std::vector<Shared<Item>> gifts{gift->ShallowCopy()};
    items.InitializeItem(gifts.front(), thePlayer()->MyUnitData->Level);
    items.SetRandomDurability(gifts.front());
    if (rounds) gifts.push_back(newItem(rounds->MyItemData, count));
    for (const Shared<Item>& one : gifts) thePlayer()->AddItem(one);
    letWait(tellInAMoment(items, gifts, heard));
}

}  // namespace

// The parts add up: a boss goes through his own table, the certain gifts, the leaders' draws and
// the common ones.
void ItemDataManager::Add_Random_Item(Ref<Unit> Target) {
    // Stands first, so that it also holds back the unit's own drop table.
    if (Target->NO_LOOT) return;
    const Unit& player = *thePlayer();
    const float luck = player.Current_ItemDropChance + 1;
    const EnemyClass rank = Target->MyUnitData->MyEnemyClass;

    fillFromDropTable(*Target);
    // Either reason is enough, and both together give no more. A boss who passes here gets gear
    // and a trinket again below.
    if ((Target->MyGRT == GearRequestType::None && rank != EnemyClass::Normal) || Target->Special_Reward_Num >= 1) {
        Give_Random_Gear(Target);
        Give_Random_Trinket(Target);
    }
    if (rank == EnemyClass::Boss) {
        Give_Random_Gear(Target);
        Give_Random_Food(Target);
        Give_Random_Ammo(Target);
        Give_Random_Trinket(Target);
        Give_BluePrint(Target);
    }
    if (rank != EnemyClass::Normal) giveEach(*this, Target, finds_on_leaders, luck);
    if (player.isCollector) {
        // Here luck itself is the percentage: 1 without any bonus, 1.2 with a bonus of 0.2.
        if (succeeds(luck)) Give_Random_Gear(Target);
        if (succeeds(collectors_component)) Give_Component(Target);
        if (succeeds(collectors_blueprint)) Give_BluePrint(Target);
    }
    giveEach(*this, Target, finds_on_anybody, luck);
    // The component is drawn only once the gear has come, so without luck it is 1 percent of 1
    // percent.
    if (const Ref<SceneLoader> scene = SceneLoader::instance; scene && scene->isHardCore && succeeds(luck)) {
        Give_Random_Gear(Target);
        if (succeeds(hard_component)) Give_Component(Target);
    }
    // Rank and luck multiply: a boss's MedKit with luck 1.2 has 10 * 1.2 * 4 = 48 percent.
    giveEach(*this, Target, common_finds, luck * shareOfCommonFinds(*Target));
}

Shared<Item> ItemDataManager::GenerateOneRandomItemForLootBox(int Level_, bool FinalReward) { return rollReward(*this, Level_, FinalReward, true); }

// Ignores the unit and fills no bag; the caller has to place the item, and gets null when nothing
// fits the level.
Shared<Item> ItemDataManager::Give_One_Gear(Ref<Unit> /*C*/, int Level) {
    Choice kinds;
    add(kinds, ALL_REALLY_ITEMS_GEARS);
    std::erase_if(kinds, [Level](Ref<ItemData> kind) { return kind->DropLevelCap > Level || kind->CAN_NOT_DROP; });
    return kinds.empty() ? nullptr : newStack(Random::pick(kinds));
}

void ItemDataManager::DoggyGiveRandomItemToPlayer() { giveReward(*this, true); }
void ItemDataManager::GiveRandomItemToPlayer_ButNoFood() { giveReward(*this, false); }

void ItemDataManager::GiveRandomComponent() {
    const Shared<Item> component = Give_Component(thePlayer());
    // An open ALL_Destroy_PopUp holds back only the notice and the sound; the component has been
    // given by then.
    if (!component || UIManager::instance->Inventory_Common->ALL_Destroy_PopUp->isActive()) return;
    showGain(component);
    playAtCamera(SoundManager::instance->RandomItemGain);
}

void ItemDataManager::UnearthGiveRandomTrinketToPlayer() {
    const Shared<Item> trinket = Give_Random_Trinket(thePlayer());
    if (!trinket) return;
    showGain(trinket);
    playOneAtCamera(SoundManager::instance->EquipSounds_Trinket);
}

void ItemDataManager::DororeZod_AssassinTool_Given() { hand(*this, DororeZod_AssassinTool, PistolAmmo, rounds_with_the_tool); }
// Heard, so it joins the notice already showing instead of clearing it first.
void ItemDataManager::Steve_Shotgun_Given() { hand(*this, GranmaShotgun, ShotgunAmmo, shells_with_the_shotgun, true); }
void ItemDataManager::Mask_Given() { hand(*this, GasMask); }
