// Defence: a sum of everything that protects, against which penetration works. The sum has no cap; the damage only nears zero.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/damage_taken_private.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/numbers/text.h"
#include "items/item.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Turns the damage that arrives in a Hit into what is left after the target's protection. The way
// in is reduce: it adds up a table of conditional protections and the defence for the damage type,
// raises the damage by penetration that the defence doesn't use up, and divides it by one plus the
// weighted sum. The order matters: the table is read before the passives fire, and the radar is
// alerted before the target joins the fight. The Hit is changed in place.
constexpr float players_side_weight = 0.75f, others_weight = 0.33f;   // how much the sum counts
constexpr float excess_share = 0.5f;                                  // of the penetration beyond the defence

// Each living tentacle is worth 0.15 in the first row of the table, so four of them give 0.6.
float livingTentacles(const Unit& unit) {
    return static_cast<float>(std::ranges::count_if(unit.MyTentacles, isAlive));
}

bool isOnTheMove(const Unit& unit) { return unit.CurrentState == UnitState::Moving || unit.CurrentState == UnitState::Tumbling || unit.Shifting; }

// Ratios below 1 protect here; those above 1 have already raised the damage.
float relief(float ratio) { return std::max(1 - ratio, 0.f); }

// What protects, and how much. The target is `t`, the attacker `a`.
using H = const Hit&;
using U = const Unit&;
// The conditions and amounts are lambdas without captures, so plain function pointers can hold
// them and the table can be constexpr.
struct Protection {
    bool (*holds)(H hit, U t, U a);
    // Called only after the condition has returned true, so it may rely on what was checked there;
    // the last row reads the shield that way.
    float (*amount)(H hit, U t);
};
// Rows don't exclude each other: each one that holds adds its amount. A shielded target with
// Shield_Lv2_Enabled that is struck by an explosion gets 0.2 + 0.5 = 0.7 from those two rows. The
// rows for melee, range and explosion hold for their whole sort and add 0 once the ratio reaches
// 1.
constexpr Protection protections[] = {
    {[](H, U t, U) { return t.isTyranus; }, [](H, U t) { return 0.15f * livingTentacles(t); }},
    {[](H, U t, U) { return t.Current_MFT_Ratio > 0 && isOnTheMove(t); }, [](H, U t) { return t.Current_MFT_Ratio; }},
    {[](H, U t, U) { return holds(t, &ItemData::Trenchclub) && t.CurrentState == UnitState::Attacking; }, [](H, U) { return 0.33f; }},
    {[](H, U t, U) { return holds(t, &ItemData::isUSAS) && t.Reloading; }, [](H, U) { return 0.33f; }},
    {[](H, U t, U) { return holds(t, &ItemData::isFryingPan) && t.CurrentState == UnitState::Moving; }, [](H, U) { return 0.33f; }},
    {[](H, U t, U) { return holds(t, &ItemData::isM60) && t.CurrentState == UnitState::Attacking && healthShare(t) <= 0.33f; }, [](H, U) { return 0.5f; }},
    {[](H, U t, U a) { return wears(t.Outfit, &ItemData::PoliceOutfit) && a.MyGRT == GearRequestType::Raider; }, [](H, U) { return 0.2f; }},
    {[](H, U t, U a) { return a.isBigBoy && t.Perk_Status_GiantSlayer_Master; }, [](H, U) { return 0.15f; }},
    {[](H, U t, U a) { return a.isBeast && t.Current_DamageReduction_ToAnimals > 0; }, [](H, U t) { return t.Current_DamageReduction_ToAnimals; }},
    {[](H, U t, U) { return wears(t.Helmat, &ItemData::isStahlhelm) && t.CurrentState == UnitState::Moving; }, [](H, U) { return 0.2f; }},
    {[](H, U t, U a) { return wears(t.Helmat, &ItemData::isCOLMask) && a.Poisoned; }, [](H, U) { return 0.25f; }},
    {[](H, U t, U) { return t.Current_33DMGReduction_Ratio > 0 && healthShare(t) <= 0.33f; }, [](H, U t) { return t.Current_33DMGReduction_Ratio; }},
    {[](H, U t, U) { return t.Scurvy && healthShare(t) <= 0.4f; }, [](H, U) { return 0.25f; }},
    {[](H, U t, U) { return t.Coward && healthShare(t) <= 0.8f; }, [](H, U) { return 0.35f; }},
    {[](H hit, U, U) { return hit.sort == DamageSort::Melee; }, [](H, U t) { return relief(t.Current_DMGTaken_Melee_Ratio); }},
    {[](H hit, U, U) { return hit.sort == DamageSort::Range; }, [](H, U t) { return relief(t.Current_DMGTaken_Range_Ratio); }},
    {[](H hit, U, U) { return hit.sort == DamageSort::Explosion; }, [](H, U t) { return relief(t.Current_DMGTaken_EXP_Ratio); }},
    {[](H, U t, U) { return t.Current_ValorRatio > 0 && healthShare(t) <= 0.33f; }, [](H, U t) { return t.Current_ValorRatio; }},
    {[](H hit, U t, U) { return hit.crit && t.Perk_Status_HeavyArmorMaster_Master; }, [](H, U) { return 0.25f; }},
    {[](H, U t, U) { return t.Shielded && t.Shield_Lv2_Enabled; }, [](H, U) { return 0.2f; }},
    {[](H hit, U t, U) { return t.Shielded && hit.sort == DamageSort::Explosion; }, [](H, U) { return 0.5f; }},
    {[](H hit, U t, U) { return t.Shielded && t.Shield_Lv3_Enabled && hit.crit; }, [](H, U) { return 0.33f; }},
    {[](H, U t, U) { return t.Perk_Status_Heavy_Master && weaponInHand(t) && weaponInHand(t)->MyWeaponType == WeaponType::HeavyWeapon; }, [](H, U) { return 0.1f; }},
    {[](H hit, U t, U) { return hit.fromBehind && t.Current_BackstabDMGReduction > 0; }, [](H, U t) { return t.Current_BackstabDMGReduction; }},
    {[](H hit, U t, U) { return !hit.fromBehind && !hit.overTime() && t.Shield && t.Shield->MyItemData; },
     [](H, U t) { return t.Shield->MyItemData->My_Armor_Typle == ArmorType::Heavy_Armor ? 0.3f : 0.15f; }},
};

// Some of them do something when they protect.
void fireProtectivePassives(const Hit& hit) {
    // The conditions repeat those of rows in the table, so a threshold such as 0.4 or 0.8 has to
    // be changed in both places. The cooldowns count only here: the protection itself goes on
    // while they run.
    Unit& unit = hit.target;
    if (unit.Current_MFT_Ratio > 0 && isOnTheMove(unit) && unit.Perk_Status_MFT_Master && !unit.MFTPassive_Triggered && hit.weapon) {
        unit.Start_MFTPassive_Timer();
        unit.AddBuff(BuffManager::instance->Deflect_MFT, &unit);
    }
    if (unit.Scurvy && healthShare(unit) <= 0.4f && !unit.ScurvyFear_IsInCooldown) unit.Start_ScurvyFear_IsInCooldown();
    if (unit.Coward && healthShare(unit) <= 0.8f && !unit.CowardFear_IsInCooldown) unit.Start_CowardFear_IsInCooldown();
}

// The factors multiply: a defence of 0.4 against an LMG in the hands of an attacker with
// Perk_Status_Rifle_Master becomes 0.4 * 0.5 * 0.75 = 0.15. True damage enters neither branch and
// meets a defence of 0, though the table still protects against it.
float defenceAgainst(const Hit& hit) {
    const Unit& unit = hit.target;
    float defence = 0;
    if (hit.type == DamageType::Physical) {
        defence = unit.Current_PhysicalDefence;
        // A negative defence is left whole here, as halving it would make the weakness milder.
        if (defence > 0 && hit.sort == DamageSort::Explosion) defence *= 0.5f;
        if (hit.special == Melee_Special_Type::Mace) defence *= 0.65f;
        if (hit.weapon) {
            if (hit.weapon->isLMG) defence *= 0.5f;
            if (hit.weapon->Kar98K) defence *= 0.65f;
            if (hit.weapon->Kar98K_SN) defence *= 0.8f;
        }
        if (defence > 0 && hit.attacker.Perk_Status_Rifle_Master) defence *= 0.75f;
    }
    if (hit.type == DamageType::Elemental) {
        defence = unit.Current_ElementalDefence;
        if (defence > 0 && hit.sort == DamageSort::Explosion) defence *= 0.5f;
        const float spared = relief(unit.Current_DMGTaken_Elemental_Ratio);
        // Added after the halving, so an explosion doesn't weaken this part: a ratio of 0.7 adds a
        // full 0.3.
        defence += spared;
        if (spared > 0 && hit.overTime()) logInfo("IGD 최종 DFT : " + Numbers::general(spared));
    }
    return defence;
}

// Whoever is hit from nowhere knows the shooter from then on, and so do his friends.
void alert(Unit& unit, Unit& attacker) {
    // A lambda and not a stored value, so that it is asked afresh for each friend after the
    // earlier calls of Detected.
    const auto isEnemy = [&] { return attacker.MyUnitData->Alive && attacker.MyUnitData->Team != unit.MyUnitData->Team; };
    if (!isEnemy() || attacker.isDummy || unit.InCombat || !unit.MyRadar || contains(unit.MyRadar->Enemy, &attacker)) return;
    unit.MyRadar->Detected(&attacker);
    // A copy, so the loop stays valid even if Detected changes the list of allies.
    const std::vector<Ref<Unit>> friends = unit.MyRadar->Ally;
    for (Ref<Unit> one : friends)
        if (one && one->MyRadar && isEnemy() && !contains(one->MyRadar->Enemy, &attacker)) one->MyRadar->Detected(&attacker);
}

void joinFight(const Hit& hit) {
    Unit& unit = hit.target;
    const Unit& attacker = hit.attacker;
    // Wounds dealt to oneself, dummies and the Fake_Enemy don't start a fight.
    if (&attacker == &unit || attacker.isDummy || &attacker == GameManager::instance->Fake_Enemy.get()) return;
    unit.Goto_Combat_State();
    if (!hit.overTime() && (attacker.isPlayer || unit.isPlayer) && SoundManager::instance) SoundManager::instance->PlayCombatBGM();
}

}  // namespace

void reduce(Hit& hit) {
    const Unit& unit = hit.target;
    // Kept for drawLife, which needs the health from before the blow at a time when it has already
    // been taken off.
    hit.healthBefore = healthShare(unit);
    float protection = relief(unit.Current_DMGTaken_Ratio);
    for (const Protection& one : protections)
        if (one.holds(hit, unit, hit.attacker)) protection += one.amount(hit, unit);
    // The table has been summed by now, so a buff given here can't change its part of the
    // protection for this hit.
    fireProtectivePassives(hit);

    const float defence = defenceAgainst(hit);
    protection += std::max(defence, 0.f);
    // Below zero when penetration and Ignite_Armor_Reduction exceed the defence, or when the
    // defence itself is negative. With defence 0.2 and penetration 0.5 it is -0.3, and the next
    // line makes that 0.15, or 15% more damage.
    const float left = defence - hit.penetration - unit.Ignite_Armor_Reduction;
    const float excess = std::max(unit.Current_DMGTaken_Ratio - 1, 0.f) + std::max(-left, 0.f) * excess_share;
    hit.damage += excess * hit.damage;

    const float weight = unit.MyUnitData->Team == player_team ? players_side_weight : others_weight;
    // The divisor is never below 1, so this step can't raise the damage. With a protection of 1
    // and no defence ignored, 100 becomes 100 / 1.75 = 57 on the player's team and 100 / 1.33 = 75
    // on others. Ignoring 0.4 of it turns the first into 100 / 1.45 = 69.
    hit.damage /= protection * std::max(1 - hit.attacker.Current_Def_Ignorance_Ratio, 0.f) * weight + 1;
    hit.damage = std::max(hit.damage, 0.f);   // a hit never heals

    // Has to come before joinFight, because alert does nothing for a unit that is already
    // InCombat.
    alert(hit.target, hit.attacker);
    joinFight(hit);
}
