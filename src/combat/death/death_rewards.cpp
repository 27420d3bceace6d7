// What a kill is worth to whoever struck the blow. Lasting gains grow the figures of his record, and count at the next rebuild.
#include "buffs/buff_manager.h"
#include "combat/death/death_private.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "items/gain_line.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/sound_manager.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using B = BuffManager;

// weapons and clothes
constexpr float scythe_heal = 0.06f;                    // of the missing health
// Compared with PickAxeStack, which digUp raises only after an item was really added.
constexpr int most_finds = 5;                           // in one fight
constexpr float souls_mend = 15, hammer_mends = 1;      // durability

// perks and abilities
constexpr float reaper_elite = 0.001f, reaper_boss = 0.002f;
constexpr float shield_elite = 0.001f, shield_boss = 0.002f;
// Added to ratios, so a boss raises each by 0.0015, which is 0.15 percentage points.
constexpr float bounty_elite = 0.0005f, bounty_boss = 0.0015f;
constexpr float bounty_water_elite = 2.5f, bounty_water_boss = 5;
constexpr float reaper_cloak = 2.5f;                    // seconds
constexpr float very_last_heal = 0.5f, mind_hunter_heal = 0.12f;
constexpr float all_of_it = 9999;                       // cuts every cooldown to nothing
constexpr float dilation_back = 2, dilation_back_elite = 4, dilation_back_boss = 5;   // seconds
// The limit is checked before two seconds are added, so a dilation grows by 2, 4 and 6 seconds and
// the fourth kill adds nothing.
constexpr float dilation_longer = 2, longest_extension = 6;
constexpr float doubles_live_on = 5;                    // seconds

// healing orbs: more of them for the badly hurt, and larger
constexpr float orb_heal = 0.3f, great_orb_heal = 0.2f, largest_orb = 0.75f, orb_chance = 35;
constexpr int elite_orbs = 3, boss_orbs = 6;

// The share is taken of what is missing at this moment, so several heals in a row each work on
// what the one before left over.
void healMissing(Unit& unit, float share) { unit.TakeHeal(missingHealth(unit) * share, &unit); }

// --- weapons

void refillPistol(Unit& killer, Unit&) {
    // Without ammunition there is neither a reload nor the buff.
    if (!killer.CurrentAmmo) return;
    giveItself(killer, &B::CZ75DMGBuff);
    // References into the two items: the changes below land in the weapon and in the stack
    // themselves.
    int &inserted = killer.CurrentWeapon->Inserted_Ammo, &reserve = killer.CurrentAmmo->Stack;
    // Neither more than the reserve holds nor more than fits: with 3 of 12 rounds loaded and 5 in
    // reserve, min(5, 9) = 5 go in. A magazine already at or above its size gives zero or less,
    // and the check below then leaves both counts alone.
    const int rounds = std::min(reserve, magazineSize(killer) - inserted);
    if (rounds > 0) {
        inserted += rounds;
        reserve -= rounds;
    }
    killer.AmmoCheck();
}

// Whoever falls helpless to it gives his anger away.
void swingClub(Unit& killer, Unit& victim) {
    const bool helpless = victim.CurrentState == UnitState::Recovering || victim.CurrentState == UnitState::Fall || victim.Stuned;
    // The bonus is used up only by a helpless victim; kills of others leave the flag down for a
    // later blow.
    if (killer.GolfClubBonus_Triggered || !helpless) return;
    killer.GolfClubBonus_Triggered = true;
    killer.Generate_Rage(victim.Current_Rage_Cost);
}

void readySniper(Unit& killer, Unit&) {
    killer.CurrentWeapon->CurrentSnipeCooldown /= 2;
    giveItself(killer, &B::Kar98OnKILLSnipeBonus);
}

void readyKukri(Unit& killer, Unit&) {
    killer.KukriKillBonusEnabled = true;
    killer.Kukri_Throw_Passive_IsInCooldown = false;
}

// A missing database or an empty pick ends it before the counter moves, so a failed search costs
// none of the finds.
void digUp(Unit& killer, Unit&) {
    if (killer.PickAxeStack >= most_finds || !ItemDataManager::instance) return;
    const Ref<ItemData> resource = Random::pick(ItemDataManager::instance->ALL_Resources);
    if (!resource) return;
    const Shared<Item> find = newItem(resource);
    killer.AddItem(find);
    ++killer.PickAxeStack;
    if (killer.isPlayer && UIManager::instance) UIManager::instance->DebugDisplayThis(foundLine(*find));
}

void mendSomething(Unit& killer, Unit&) {
    std::vector<Shared<Item>> gear = {killer.Helmat, killer.Outfit, killer.Shield};
    // The basic attack item is no gear to mend, so the weapon joins the list only when something
    // else is in hand.
    if (weaponInHand(killer) != killer.Basic_Attack_Item) gear.push_back(killer.CurrentWeapon);
    // Empty slots have to go before the pick, or the mending could fall on nothing although other
    // gear is worn.
    std::erase(gear, nullptr);
    if (const Shared<Item> piece = Random::pick(gear)) killer.RestoreGearDurability(piece, hammer_mends);
}

// Pairs a flag of SpecialItems with what a kill by such a weapon brings. The reward is a plain
// function pointer, so lambdas in the table can't capture anything.
struct WeaponReward {
    bool SpecialItems::* weapon;
    void (*reward)(Unit& killer, Unit& victim);
};
// rewardKiller walks through the whole table and doesn't stop at the first match, so an item with
// two of these flags gets both rewards. Another weapon needs only another row.
const WeaponReward weapon_rewards[] = {
    {&SpecialItems::CZ75, refillPistol},
    {&SpecialItems::isLongScythe, [](Unit& killer, Unit&) { healMissing(killer, scythe_heal); }},
    {&SpecialItems::isGolfClub, swingClub},
    {&SpecialItems::isMosin, [](Unit& killer, Unit&) { killer.CurrentWeapon->CurrentSnipeCooldown = 0; }},
    {&SpecialItems::Kar98K_SN, readySniper},
    {&SpecialItems::isZastava, [](Unit& killer, Unit&) { giveItself(killer, &B::ZastavaOnKillBuff); }},
    {&SpecialItems::Kukri, readyKukri},
    {&SpecialItems::isPickAxe, digUp},
    {&SpecialItems::MalacMace, [](Unit& killer, Unit&) { ++killer.MyUnitData->MalacKillCount; }},
    {&SpecialItems::isIronHammer, mendSomething},
};

// A blade in hand loads the empty pistol at the belt.
void loadFlintlock(Unit& killer) {
    if (!holds(killer, &ItemData::Melee)) return;
    const auto isFlintlock = [](const Shared<Item>& gun) { return gun && gun->MyItemData && gun->MyItemData->isFlintlockPistol; };
    // Weapon_0 goes first; Weapon_1 is looked at only when the other is no flintlock pistol.
    const Shared<Item>& gun = isFlintlock(killer.Weapon_0) ? killer.Weapon_0 : killer.Weapon_1;
    if (!isFlintlock(gun) || gun->Inserted_Ammo > 0) return;
    // A dual pistol takes two shots, one for each barrel count the item stands for, and no reserve
    // is charged for them.
    gun->Inserted_Ammo = gun->MyItemData->Dual_Pistol ? 2 : 1;
    killer.AmmoCheck();
    giveItself(killer, &B::Flintlock_Buff2);
}

// --- perks

void harvestSoul(Unit& killer, Unit& victim) {
    if (!isEliteOrBoss(victim) || !killer.Current_Harvestor_Buff) return;
    // One soul for an elite, two for a boss. The number goes into the record and the floating
    // text, while the mending stays at 15 whichever it was.
    const int souls = static_cast<int>(byRank(victim, 1, 2));
    killer.MyUnitData->HarvestedSouls += souls;
    if (killer.CurrentWeapon) killer.RestoreGearDurability(killer.CurrentWeapon, souls_mend);
    if (FloatingTextManager::instance && Translator::instance)
        FloatingTextManager::instance->DisplayThisText(Translator::instance->SoulAbsorbed->Give_Me_Translation() + " +" + std::to_string(souls),
                                                       Vec3{middleOf(killer)});
    showOn(&killer, &NamedEffects::Soul_Harvested);
    killer.AddBuff(killer.Current_Harvestor_Buff, &victim);
    logInfo("영혼 흡수 성공적!");
}

// Elites and bosses drop theirs at 100 percent, three or six of them; an ordinary victim drops one
// by chance. Doubles and members of the killer's own team drop none.
void dropOrbs(const Unit& killer, Unit& victim) {
    if (!killer.isPlayer || victim.isDoppel || victim.MyUnitData->Team == killer.MyUnitData->Team) return;
    const bool great = isEliteOrBoss(victim);
    const float missing = missingHealth(killer) / killer.Current_Max_HP;
    float heal = great ? great_orb_heal : orb_heal, percent = great ? 100 : orb_chance;
    if (missing > 0) {
        // For a player missing 0.8 of his health, an ordinary victim's orb heals 0.3 * 2 * 0.8 =
        // 0.48, and its chance becomes 35 * 2.5 * 0.8 = 70 percent.
        heal = std::min(heal * 2 * missing, largest_orb);
        if (!great) percent *= 2.5f * missing;
    }
    victim.DropLifeOrb(percent, heal, great ? static_cast<int>(byRank(victim, elite_orbs, boss_orbs)) : 1);
}

void collectBounty(Unit& killer, const Unit& victim) {
    if (killer.Current_BountyHunter_Ratio <= 0) return;
    float factor = 1;
    // The rank must be checked here because byRank gives 0 for ordinary victims, and a factor of 0
    // would wipe out the water they bring.
    if (killer.Perk_Status_Bounty_Master && isEliteOrBoss(victim)) {
        const float gain = byRank(victim, bounty_elite, bounty_boss);
        killer.MyUnitData->Origin_DMG_Ratio += gain;
        killer.MyUnitData->Origin_Rarity_ += gain;
        factor = byRank(victim, bounty_water_elite, bounty_water_boss);
        showAt(middleOf(victim), &NamedEffects::BountyEXP);
    }
    // A boss with 200 health at a ratio of 0.05 yields 5 * 200 * 0.05 = 50 for a master of the
    // perk, and 10 for anyone else.
    killer.GainWater(factor * victim.Current_Max_HP * killer.Current_BountyHunter_Ratio, true);
}

// VeryLastStand_Triggered stays set while LastStand_Triggered is cleared, so further kills don't
// heal him this way again.
void standVeryLast(Unit& killer) {
    if (!killer.LastStanding || !killer.Perk_Status_LastStand_Master || killer.VeryLastStand_Triggered) return;
    killer.VeryLastStand_Triggered = true;
    killer.TakeHeal(killer.Current_Max_HP * very_last_heal, &killer);
    giveItself(killer, &B::VeryLastStandBuff);
    showOn(&killer, &NamedEffects::HealFX);
    killer.LastStand_Triggered = false;
}

void reap(Unit& killer) {
    if (!killer.isReaper || killer.Reaper_IsInCooldown) return;
    // The cooldown starts before the buff and the cloak, and while it runs kills bring neither.
    killer.Start_ReaperCooldown();
    killer.AddBuff(killer.CurrentReaperBuff, &killer);
    killer.Cloak_Engaged(reaper_cloak);
}

void gainTime(Unit& killer, const Unit& victim) {
    if (killer.TimeDilation_Lv2_Enabled) {
        float& left = killer.MyUnitData->CurrentTimeDilationCooldownTimer;
        // Never below zero: with 3 seconds left, an elite's 4 bring the timer to 0, not to -1.
        left = std::max(0.f, left - (isEliteOrBoss(victim) ? byRank(victim, dilation_back_elite, dilation_back_boss) : dilation_back));
        killer.TimeDilation_AV_Check();
    }
    GameManager& game = *GameManager::instance;
    // Only a dilation that is running can be made longer. Both counters grow together, since the
    // second one measures the extensions against the limit.
    if (!killer.TimeDilation_Lv4_Enabled || !game.TimeDelayed || game.ExtendedDilationTime >= longest_extension) return;
    game.CurrentTimeDilationTime += dilation_longer;
    game.ExtendedDilationTime += dilation_longer;
}

}  // namespace

// Zero for other ranks lets callers add the result without a check; whoever multiplies by it has
// to check the rank first.
float byRank(const Unit& unit, float elite, float boss) {
    switch (unit.MyUnitData->MyEnemyClass) {
        case EnemyClass::Elite: return elite;
        case EnemyClass::Boss: return boss;
        default: return 0;
    }
}

// The order matters for healing: dropOrbs reads the killer's missing health before standVeryLast
// and the mind hunter's heal reduce it. Behind these calls stand separate conditions, so one kill
// may pay out several times.
void rewardKiller(Unit& killer, Unit& victim) {
    UnitData& record = *killer.MyUnitData;
    // Souls and bounty go to the earner, while record, weapon rewards and the other perks stay
    // with whoever struck, even if that is a double.
    Unit& earner = killer.isDoppel && killer.MyDoppelMaster ? *killer.MyDoppelMaster : killer;   // a double's own purse is gone with him
    if (killer.Perk_Status_Reaper_Master) {
        record.Origin_CritMultiplier += byRank(victim, reaper_elite, reaper_boss);
        record.Origin_BackStabMultiplier_ += byRank(victim, reaper_elite, reaper_boss);
    }
    if (killer.isPlayer && record.PitFighting && SoundManager::instance) SoundManager::instance->PlayCheerSound();
    for (const WeaponReward& one : weapon_rewards)
        if (holds(killer, one.weapon)) one.reward(killer, victim);
    loadFlintlock(killer);
    harvestSoul(earner, victim);
    // The flag allows one reset until something clears it, and ordinary victims don't use it up.
    if (killer.Perk_Status_MindHunterMaster && isEliteOrBoss(victim) && !killer.MindHunterReset_Triggered) {
        killer.MindHunterReset_Triggered = true;
        killer.ReduceCurrentAbilityCooldown(all_of_it);
    }
    dropOrbs(killer, victim);
    if (wears(killer.Helmat, &SpecialItems::isBrodie)) giveItself(killer, &B::BrodieHelmetBuff);

    reap(killer);
    standVeryLast(killer);
    collectBounty(earner, victim);
    if (killer.Shield_Lv5_Enabled) record.Origin_ShieldR_Ratio += byRank(victim, shield_elite, shield_boss);
    gainTime(killer, victim);
    if (killer.Perk_Status_MH_Master) {
        healMissing(killer, mind_hunter_heal);
        giveItself(killer, &B::MH_Kill_Reward);
    }
    if (killer.PhaseShift_OnKillRestoreTumbleStack_Enabled) killer.RestoreTumbleStack(1);
    if (killer.Supporting) killer.Supporting_Kill_Confirm = true;
    if (killer.ThunderStruck_Ultimate_Enabled) {
        killer.RestoreThunderStruckStack(1);
        killer.ThunderLordKillConfirmed = true;
    }
}

void healKiller(Unit& killer) {
    // Two separate heals, not one of their sum: shares of 0.2 and 0.1 with 100 missing ask for 20
    // first, and then for a tenth of what is still missing.
    for (float share : {killer.Current_OnKill_LHP_Restore, killer.Current_OnKillRestoreLHP_OnTime_Ratio})
        if (share > 0) healMissing(killer, share);
    if (!killer.DoppelMasterKillBonusEnabled) return;
    for (Ref<Unit> copy : killer.MyDoppelz) {
        if (!copy) continue;
        copy->AddBuff(B::instance->DoppelOnKillBonus, &killer);
        // LifeTimer reads this figure again each second, so adding to it is enough to keep a
        // running double alive longer.
        copy->Current_Life_Time += doubles_live_on;
    }
}
