// What comes back at the attacker, what shields and armour soak up, and what the rest of the blow does to its target's stance.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/damage_taken_private.h"
#include "combat/orvik_chance_maker.h"
#include "items/item.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// revenge
constexpr float revenge_from_afar = 0.5f, thorns_of_the_player = 0.33f, reflection_of_others = 0.5f;
// Turns a sum of defences into points: 0.3 and 0.2 make 50.
constexpr float points_of_defence = 100, fortification_share = 0.02f, fortification_push = 35;
constexpr float spikes_of_defence = 0.25f, spikes_of_the_helpless = 3;

// shields and armour
constexpr float elemental_on_shields = 0.75f, physical_on_armour = 0.75f;
// Factors on how fast protection wears. They multiply when several apply, and the blunt one counts
// for worn armour only.
constexpr float explosion_wear = 1.5f, hook_axe_wear = 1.75f, blunt_wear = 1.5f, machine_gun_wear = 1.5f;
constexpr float healed_by_a_broken_shield = 0.5f;             // of what it once held

// reactions
constexpr float over_time_staggers = 10, axe_bleeds = 25;     // percent
constexpr int big_magazine = 16;                              // weapons that fire so much stagger less, by their ammunition
constexpr float execution_below = 0.1f, execution_share = 0.25f;   // of full health; of what is missing
constexpr float reactive_threshold = 0.3f, reactive_master_below = 0.25f, reactive_radius = 0.25f;
constexpr float reactive_push = 100, reactive_lift = 200;
constexpr float shared_with_controlled_within = 0.25f;

// Turns the roles round: the target of the hit deals this damage, and the attacker takes it
// through hurt.
void strikeBack(const Hit& hit, float damage, DamageType type, DamageSort sort) { hurt(&hit.attacker, damage, &hit.target, {.type = type, .sort = sort}); }

// Thorns of 30 at a share of 0.5 come to 15, or to 4.95 against the player, before the target's
// own strength is added.
void prick(const Hit& hit, float thorns, DamageType type, float share) {
    if (thorns <= 0) return;
    if (hit.attacker.isPlayer) share *= thorns_of_the_player;
    strikeBack(hit, strengthened(&hit.target, thorns * share, type, DamageSort::None), type, DamageSort::None);
}

void fortify(const Hit& hit, float share) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    // The thorns that struck just before may have killed the attacker or switched off its object.
    if (!attacker.MyUnitData->Alive || !attacker.object().isActive()) return;
    if (!unit.Perk_Status_Fortification_Master || attacker.FortificationDMG_IsInCooldown) return;
    attacker.Start_FortificationDMG_Cooldown();
    // Defences of 0.3 and 0.2 with 50 points of shielding make a strength of 100, and so 2 damage
    // at a full share.
    float strength = (unit.Current_PhysicalDefence + unit.Current_ElementalDefence) * points_of_defence;
    for (const Shared<Buff_Use>& buff : unit.Buffs) strength += buff->ShieldAmount;
    const float damage = strength * fortification_share * share;
    if (damage <= 0) return;
    strikeBack(hit, strengthened(&unit, damage, DamageType::True, DamageSort::None), DamageType::True, DamageSort::None);
    showAt(middleOf(attacker), &NamedEffects::FortificationHit);
    // Pushes the attacker away from the unit; Dragged takes a negative force as one to the left.
    attacker.Dragged(unit.position().x < attacker.position().x ? fortification_push : -fortification_push);
}

void spike(const Hit& hit) {
    Unit& unit = hit.target;
    const float ratio = unit.Current_SpikedCrabRatio;
    if (ratio <= 0) return;
    float damage = ratio * hit.damage + ratio * spikes_of_defence * (unit.Current_PhysicalDefence + unit.Current_ElementalDefence);
    // Only with the master perk, and only while the unit is stunned, frozen or out of control.
    if (unit.Perk_Status_SpikedCrab_Master && (unit.Stuned || !unit.Can_Control || unit.Frozen)) damage *= spikes_of_the_helpless;
    strikeBack(hit, strengthened(&unit, damage * unit.Current_Retaliation_Ratio, DamageType::Elemental), DamageType::Elemental, DamageSort::None);
}

// Starts from the attacker's own ratio, which stands alone when there is no weapon. A blunt hook
// axe multiplies it by 1.75 * 1.5 = 2.625 where blunt counts.
float weaponWear(const Hit& hit, bool bluntCounts) {
    float wear = hit.attacker.Current_DMGAgainst_ShieldnArmor;
    if (!hit.weapon) return wear;
    if (hit.weapon->HookAxe) wear *= hook_axe_wear;
    if (bluntCounts && hit.weapon->MyWeaponType == WeaponType::Blunt) wear *= blunt_wear;
    if (hit.weapon->isLMG) wear *= machine_gun_wear;
    return wear;
}

void absorbWithShields(Hit& hit) {
    Unit& unit = hit.target;
    if (!unit.Shielded) return;
    // Taken off once for the whole blow, before any shield, so whatever gets through stays
    // reduced: 40 becomes 30.
    if (hit.type == DamageType::Elemental) hit.damage *= elemental_on_shields;
    std::vector<Shared<Buff_Use>> broken;
    for (const Shared<Buff_Use>& shield : unit.Buffs) {
        if (!shield->BuffData->isShield || hit.damage <= 0) continue;
        // A shield of 50 takes a blow of 30 and keeps 20. One that matches the blow exactly
        // breaks.
        if (shield->ShieldAmount > hit.damage) {
            shield->ShieldAmount -= hit.damage;
            hit.absorbed += hit.damage;
            hit.damage = 0;
            hit.fullyAbsorbed = true;
            continue;
        }
        // At a wear of 1, a blow of 50 on a shield of 30 leaves 20 for the next shield.
        hit.damage = std::max(hit.damage * weaponWear(hit, false) - shield->ShieldAmount, 0.f);
        hit.absorbed += shield->ShieldAmount;
        shield->ShieldAmount = 0;
        // Only noted here: RemoveBuff changes the list that this loop is walking through.
        broken.push_back(shield);
    }
    for (const Shared<Buff_Use>& shield : broken) {
        const Ref<Unit> giver = giverOf(*shield);
        // Called while the buff is still on the unit, since removal comes next.
        shield->BuffData->OnShieldBroken(&unit, giver);
        unit.RemoveBuff(shield);
        // Only shields from abilities heal, only if their giver still exists and has the fourth
        // level, and not during the unit's cooldown.
        if (unit.ShieldLv4Heal_IsInCooldown || !shield->BuffData->isAbilityShield || !giver || !giver->Shield_Lv4_Enabled) continue;
        unit.Start_ShieldLv4Heal_Cooldown();
        // ShieldAmount is 0 by now, so the saved amount is used: 80 gives 40.
        unit.TakeHeal(shield->ShieldAmount_Saved * healed_by_a_broken_shield, giver);
        showOn(&unit, &NamedEffects::HealFX);
    }
    refreshShieldBars(unit);
}

// Takes the whole blow if the points suffice, whatever is left of them. False: they are used up, and the blow goes on.
bool soak(Hit& hit, float& points, bool bluntCounts) {
    // Only the comparison and the wear use this figure. A physical blow of 40 counts as 30, so 30
    // points are enough to stop it.
    const float felt = hit.type == DamageType::Physical ? hit.damage * physical_on_armour : hit.damage;
    if (points < felt) {
        // The points come off the blow itself: with 20 points against a physical 40, 20 goes on.
        hit.damage -= points;
        points = 0;
        return false;
    }
    const float wear = felt * (hit.sort == DamageSort::Explosion ? explosion_wear : 1) * hit.attacker.Current_ArmorDamageRatio * weaponWear(hit, bluntCounts);
    // Wear may exceed what is left, and the points stop at 0; the blow is stopped all the same.
    points = std::max(points - wear, 0.f);
    hit.absorbed = wear;
    hit.damage = 0;
    hit.fullyAbsorbed = true;
    return true;
}

void absorbWithArmour(Hit& hit) {
    Unit& unit = hit.target;
    // The order matters, since each piece meets only what the one before let through. The list
    // copies pointers, so the wear lands on the worn items themselves.
    for (const Shared<Item>& piece : {unit.Shield, unit.Outfit, unit.Helmat}) {
        if (!piece || piece->Current_Armor <= 0 || hit.damage <= 0) continue;
        // While the unit's own shield points remain, a used-up piece doesn't count as broken
        // armour yet.
        if (!soak(hit, piece->Current_Armor, true) && unit.MyUnitData->Current_Shield == 0) hit.armourBroken = true;
    }
    if (hit.armourBroken) showAt(middleOf(unit), &NamedEffects::ArmorBroken);

    // A reference, so that soak writes the remaining points back into the unit's data. They come
    // last, after everything worn.
    float& points = unit.MyUnitData->Current_Shield;
    if (points > 0 && hit.damage > 0 && !soak(hit, points, false)) showAt(middleOf(unit), &NamedEffects::ArmorBroken);
}

// Somebody under constant fire would never get to act.
bool mayStagger(const Hit& hit) {
    const Ref<ItemData> weapon = hit.weapon;
    // A magazine of exactly 16 counts as big. Ammunition not named below falls through to the
    // ordinary rule.
    if (weapon && weapon->MyAnimationType == WeaponAnimationType::MachineGun && weapon->Max_Magazine_Capacity >= big_magazine) {
        switch (weapon->Weapon_Ammo_Type) {
            case AmmoType::Pistol: return succeeds(1.5f);
            case AmmoType::Rifle: return succeeds(3.33f);
            case AmmoType::Shotgun: return succeeds(10);
            case AmmoType::LMG: return succeeds(6.66f);
            default: break;
        }
    }
    // Passing here is not yet a stagger: Unit::Stagger still rolls the unit's own chance. Damage
    // over time passes one time in ten, and never from a dummy.
    return !hit.overTime() || (succeeds(over_time_staggers) && !hit.attacker.isDummy);
}

void execute(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    if (!hit.crit || hit.overTime() || !attacker.Perk_Status_Reaper_Master) return;
    // Exactly a tenth of full health still qualifies.
    if (healthShare(unit) > execution_below || attacker.Execution_Cooldown) return;
    attacker.StartExecution_CoolDown();
    // At 8 of 100 health, 92 is missing, so a blow of 20 grows by 23 to 43.
    hit.damage += missingHealth(unit) * execution_share;
    showAt(middleOf(unit), &NamedEffects::ExecutionFX);
    hit.executed = true;
}

// The armour stores what it takes, and gives it back to everybody near.
void react(const Hit& hit) {
    Unit& unit = hit.target;
    const float ratio = unit.Current_ReactiveArmorRatio;
    // During the cooldown nothing is stored either.
    if (ratio <= 0 || unit.ReactiveArmor_IsInCooldown) return;
    unit.ReactiveArmorStack += hit.damage;
    // With 200 full health, the stored damage must go beyond 60.
    if (unit.ReactiveArmorStack <= reactive_threshold * unit.Current_Max_HP) return;
    // Emptied, and the cooldown started, before anybody is struck, so whatever the strike sets off
    // meets a fresh state.
    unit.ReactiveArmorStack = 0;
    unit.Start_ReactiveArmor_Cooldown();

    // With 200 full health, a ratio of 0.5 and defences of 0.3 and 0.2, this is 50 + 25 = 75.
    float damage = unit.Current_Max_HP * ratio * 0.5f + ratio * (unit.Current_PhysicalDefence + unit.Current_ElementalDefence) * points_of_defence;
    if (unit.Perk_Status_ReactiveArmor_Master && hit.healthBefore <= reactive_master_below) damage *= 1.5f;
    const std::vector<Ref<Unit>> enemies = enemiesAround(unit, reactive_radius);
    showAt(middleOf(unit), &NamedEffects::ReactiveArmorFX);
    for (Ref<Unit> enemy : enemies) {
        hurt(enemy, damage, &unit, {.type = DamageType::Physical, .sort = DamageSort::Explosion, .from = unit.position().xy()});
        enemy->Launched_Into_Sky(flipCoin() ? "LEFT" : "RIGHT", reactive_push, reactive_lift);
    }
    showWord(unit, &NamedTexts::ReactiveArmor);
    unit.AddBuff(unit.CurrentReactiveArmorBuff, &unit);
}

// Those whom it controls suffer in its place.
bool isSharedByControlled(const Hit& hit) {
    const Unit& unit = hit.target;
    if (hit.overTime() || !unit.Control_Ultimate_Enabled) return false;
    // Gathered first, because the share depends on how many there are, and the damage may change
    // the list of the controlled.
    std::vector<Ref<Unit>> near;
    for (Ref<Unit> one : unit.ControlledUnitz)
        if (isAlive(one) && distance(*one, unit) < shared_with_controlled_within) near.push_back(one);
    // At least 1, so that nobody near doesn't mean a division by zero. A blow of 60 among three is
    // 20 each.
    const float share = hit.damage / static_cast<float>(std::max<std::size_t>(near.size(), 1));
    for (Ref<Unit> one : near)
        one->TakeDamage(share, hit.type, DamageSort::DOT, &hit.attacker, middleOf(*one), middleOf(*one), hit.crit, hit.penetration, hit.backstab, hit.special, nullptr);
    // True tells the caller that the blow has been passed on in full.
    return !near.empty();
}

}  // namespace

// Answers a direct hit in turn with thorns, reflected damage, fortification and spikes, each
// scaled by the unit's retaliation ratio. The hit itself stays as it was; the absorbing is done
// elsewhere.
void retaliate(Hit& hit) {
    // Every answer below goes out as True damage or with the sort None. Both are turned away here,
    // so two thorny units can't keep answering each other.
    if (hit.type == DamageType::True || hit.overTime() || hit.sort == DamageSort::None) return;
    Unit &unit = hit.target, &attacker = hit.attacker;
    const float share = unit.Current_Retaliation_Ratio * (hit.sort == DamageSort::Melee ? 1 : revenge_from_afar);
    // This cooldown holds back the two kinds of thorns only; what follows has its own conditions.
    if (!attacker.Thorn_IsInCooldown && attacker.object().isActive()) {
        attacker.Start_ThornCooldownTimer();
        prick(hit, unit.Current_PhysicalThornDMG, DamageType::Physical, share);
        prick(hit, unit.Current_ElementalThornDMG, DamageType::Elemental, share);
    }
    if (unit.Current_Thorns_Ratio > 0) {
        // A hit of 40 at a ratio of 0.25 and a full share returns 10, or 5 if the unit isn't on
        // the player's side.
        strikeBack(hit, unit.Current_Thorns_Ratio * hit.damage * share * (isOnPlayersSide(unit) ? 1 : reflection_of_others), DamageType::True, DamageSort::DOT);
        showAt(middleOf(attacker), &NamedEffects::Thorn);
    }
    fortify(hit, share);
    spike(hit);
}

void absorb(Hit& hit) {
    // Shields of buffs go first, so armour wears only from what they let through.
    absorbWithShields(hit);
    absorbWithArmour(hit);
}

// False means that controlled units took the blow instead. The steps run in order: an execution
// raises hit.damage before the reactive armour stores it and before it is shared out.
bool reactToAbsorption(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    const BuffManager& buffs = *BuffManager::instance;
    // Whoever is still recovering from a throw isn't staggered on top, and a blow that was wholly
    // absorbed staggers nobody.
    if (mayStagger(hit) && hit.damage > 0 && !unit.Unstopable && !unit.Perk_Status_Tenacity_Master && !unit.RecoveryLoopIsRunning)
        unit.Stagger(&attacker, hit.sort);
    execute(hit);
    if (hit.special == Melee_Special_Type::Axe && succeeds(axe_bleeds)) unit.AddBuff(buffs.Basic_Bleeding, &attacker);
    if (unit.isCockaroach && !unit.Regen_Suspended && !unit.isBigBoy && unit.MyUnitData->MyEnemyClass == EnemyClass::Normal)
        unit.AddBuff(unit.Cocka_No_RegenBuff, &unit);
    react(hit);
    return !isSharedByControlled(hit);
}
