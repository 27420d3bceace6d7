// Prefixes on gear: who gets one, how rare it turns out, and what it does for its wearer.
#include "buffs/buff.h"
#include "combat/orvik_chance_maker.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/prefixes.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// percent
constexpr float second_prefix = 5;
// A rarity above Rare and its chance in percent before luck and difficulty.
struct Rarity {
    PrefixClass rarity;
    float chance;
};
// Goes from common to rare. rollRarity() keeps the last success, so this order decides which
// rarity wins.
constexpr Rarity rarer[] = {{PrefixClass::Epic, 5}, {PrefixClass::Unique, 0.5f}, {PrefixClass::Legendary, 0.05f}};

constexpr float hard_scene = 1, survival = 1.5f;                      // added to the chances' factor
constexpr float boss_luck = 4, elite_luck = 2, reward_luck = 1.5f;    // factors

// Throwing weapons are shut out only for the general weapon target; the ranged and melee cases
// look at Melee alone.
bool fits(const PrefixData& prefix, const ItemData& kind) {
    const bool weapon = kind.MyType == ItemType::Weapon;
    switch (prefix.MyEnchantTargetType) {
        case EnchantPossibleTarget::ALL: return true;
        case EnchantPossibleTarget::Weapon: return weapon && !kind.isThrowingWeapon;
        case EnchantPossibleTarget::Ranged_Weapon: return weapon && !kind.Melee;
        case EnchantPossibleTarget::Melee_Weapon: return weapon && kind.Melee;
        case EnchantPossibleTarget::NotWeapon: return !weapon;
    }
    return false;
}

// An ordinary NPC carries one enchanted thing in its life.
bool alreadyHadIts(const Unit& unit) {
    // The flag counts only for ordinary units; merchants, the player and companions can be
    // enchanted again and again.
    return unit.MyUnitData->AlreadyEnchanted && unit.MyGRT != GearRequestType::Merchant && !unit.isPlayer && !unit.isCompanion;
}

PrefixClass rollRarity(const Unit& unit, float modifier) {
    // Zero stands for no modifier and becomes 1. Difficulty is added, not multiplied: hardcore and
    // survival together give 1 + 1 + 1.5 = 3.5.
    float factor = modifier != 0 ? modifier : 1;
    if (SceneLoader::instance && SceneLoader::instance->isHardCore) factor += hard_scene;
    if (soFar().SurvivalModeEnabled) factor += survival;

    // Rare is the least that comes out, when none of the rolls below succeeds.
    PrefixClass rarity = PrefixClass::Rare;
    for (const Rarity& one : rarer) {
        // With a player's rarity of 1 and a factor of 1, a boss has 5 * 4 = 20 percent for epic, 2
        // for unique and 0.2 for legendary. A special reward raises these to 30, 3 and 0.3.
        float chance = thePlayer()->Current_Rarity * one.chance * factor;
        if (unit.MyUnitData->MyEnemyClass == EnemyClass::Boss) chance *= boss_luck;
        if (unit.MyUnitData->MyEnemyClass == EnemyClass::Elite) chance *= elite_luck;
        if (unit.Special_Reward_Num >= 1) chance *= reward_luck;
        // The rolls are independent. A legendary success overrides an epic one, and it doesn't
        // need the epic one to happen.
        if (succeeds(chance)) rarity = one.rarity;
    }
    return rarity;
}

// Only untouched gear of four types qualifies: no prefix, no rarity, no quest item, nothing thrown
// or serving as its own ammo, nothing barred from dropping. EnchantThisItem() doesn't ask this, so
// gear that already has a prefix can still be given to it directly.
bool canBeEnchanted(const Item& item) {
    const ItemData& kind = *item.MyItemData;
    const bool worn = kind.MyType == ItemType::Helmat || kind.MyType == ItemType::Weapon || kind.MyType == ItemType::Trinket || kind.MyType == ItemType::Outfit;
    return worn && item.MyPrefixs.empty() && item.MyPrefixClass == PrefixClass::None && !kind.isQuestItem && !kind.isThrowingWeapon &&
           kind.Weapon_Ammo_Type != AmmoType::Self && !kind.CAN_NOT_DROP;
}

}  // namespace

void ItemDataManager::EnchantThisItem(Shared<Item> TargetItem, Ref<Unit> TargetUnit, PrefixClass DirectedPrefixClass, float RarityModifier) {
    // Without a unit the player stands in, and the player's flags and luck then count.
    Unit& unit = TargetUnit ? *TargetUnit : *thePlayer();
    if (alreadyHadIts(unit)) return;
    // Set ahead of the checks below, so an attempt that ends without a prefix uses up an ordinary
    // NPC's turn as well.
    unit.MyUnitData->AlreadyEnchanted = true;
    if (TargetItem->MyItemData->isThrowingWeapon) return logWarning("<color=red>경고</color> :: 투척무기를 인챈트하려고하는 시도가 발견됨.");

    std::vector<Ref<PrefixData>> choice;
    std::ranges::copy_if(Prefix_List, std::back_inserter(choice), [&](Ref<PrefixData> prefix) { return fits(*prefix, *TargetItem->MyItemData); });
    if (choice.empty()) return;
    const Ref<PrefixData> prefix = Random::pick(choice);
    // Gear that already has prefixes keeps them with 5 percent and gets one more; otherwise the
    // new one replaces them. The chance is rolled only if there is something to keep.
    if (TargetItem->MyPrefixs.empty() || !succeeds(second_prefix)) TargetItem->MyPrefixs.clear();
    TargetItem->MyPrefixs.push_back(prefix);

    if (RarityModifier != 0) logInfo("희귀도 변경수 : " + Numbers::general(RarityModifier));
    const PrefixClass rolled = rollRarity(unit, RarityModifier);
    // A rarity asked for by the caller wins over the rolled one; None leaves it to the dice.
    TargetItem->MyPrefixClass = DirectedPrefixClass != PrefixClass::None ? DirectedPrefixClass : rolled;
    TargetItem->Un_Identified = true;
    unit.EquipGear();
}

// Weapons are twice as likely.
void ItemDataManager::EnchantThisNPC_Inv(Ref<Unit> ThisNPC) {
    std::vector<Shared<Item>> choice;
    // A weapon is entered twice. With one weapon and two trinkets there are four entries, and the
    // weapon has two of them.
    for (const Shared<Item>& item : ThisNPC->Inventory)
        if (canBeEnchanted(*item)) choice.insert(choice.end(), item->MyItemData->MyType == ItemType::Weapon ? 2 : 1, item);
    if (!choice.empty()) EnchantThisItem(Random::pick(choice), ThisNPC, PrefixClass::None, 0);
}

void PrefixData::Apply(Ref<Unit> Target, PrefixClass PC) {
    // The places follow the numeric values of PrefixClass, so a change in the order of that enum
    // must be repeated here and in Give_Me_Desc(). The first place is empty: without a rarity
    // nothing is added.
    const Ref<Buff> ofClass[] = {nullptr, Buff_To_Add, Buff_To_Add_Epic, Buff_To_Add_Unique, Buff_To_Add_Legendary};
    const Ref<Buff> buff = ofClass[static_cast<int>(PC)];
    if (!buff) return;
    if (!buff->isGearStatBuff) {
        logWarning("<color=red>경고</color> :: 프리픽스 버프이지만 GSB가 아니여서 강제 수정됨 :" + buff->name());
        // This changes the buff that the prefix refers to, not just this use of it, so the warning
        // comes once per buff as long as the flag stays set.
        buff->isGearStatBuff = true;
    }
    Target->AddBuff(buff, Target);
}

std::string PrefixData::Give_Me_Desc(PrefixClass PC) {
    // Here the first place holds the basic buff, so a prefix without a rarity can be described
    // although Apply() gives nothing for it.
    const Ref<Buff> ofClass[] = {Buff_To_Add, Buff_To_Add, Buff_To_Add_Epic, Buff_To_Add_Unique, Buff_To_Add_Legendary};
    const Ref<Buff> buff = ofClass[static_cast<int>(PC)];
    return buff ? buff->Give_Me_Desc() : std::string();
}

void PrefixDataManager::Update_Prefix_List() {
    logInfo("프리픽스 리스트를 업데이트 합니다...");
    // The lists are emptied first, so a repeated call doesn't enter prefixes twice.
    ALL_Prefix_Assets.clear();
    ALL_PrefixDatas.clear();
    Prefix_Dic.clear();
    for (Ref<PrefixData> prefix : Templates::all<PrefixData>()) {
        if (prefix->ID.empty()) continue;
        // Both lists grow together, so the same index means the same prefix in each.
        ALL_Prefix_Assets.push_back(&prefix->object());
        ALL_PrefixDatas.push_back(prefix);
    }
    logInfo("프리픽스 리스트 업데이트 완료.");
}
