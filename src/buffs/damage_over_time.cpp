/*
 * Works out what poison, fire, frost, bleeding, corrosion, flies, the virus and harmful auras do
 * to units, mostly tick by tick. An amount drawn from health, armour or a fixed value goes through
 * strengthened() for the one who deals it, then through factors of the sufferer, and ends in
 * hurt(). Stat methods only shift Bonus fields, and the OnAdd methods mark the arrival with an
 * effect or a sound. Many ticks read the giver's ratios directly, so a giver has to be passed in.
 */
#include "buffs/damage_over_time.h"

#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Shares are of full health, unless a line says otherwise.
constexpr float poison_slows = 0.01f;                              // for each of its stacks
constexpr float plague_doctor_feels = 0.5f, leather_hood_drinks = 0.33f;
constexpr float radiation_share = 0.0077f;                         // of the health that is left
constexpr float burning_share = 0.5f;                              // of its value
constexpr float burning_armour_loss = 0.0025f, burning_fear_below = 0.4f, burning_thirst = 0.5f;
constexpr float frost_fire_share = 0.0025f, frost_fire_slows = 0.25f;
constexpr float bleeding_hunger = 0.5f;
constexpr float robot_rust_times = 1.5f, defence_as_armour = 100;
constexpr float flies_share = 0.005f, flies_stop_reload_chance = 15;
constexpr float virus_per_level = 0.005f, virus_missing_share = 0.01f, virus_spreads_chance = 25, virus_radius = 0.2f, virus_healing = 0.05f;
constexpr float blood_price = 0.1f;                                // of the health that is left
constexpr float radiation_radius = 0.15f, radiation_near_share = 0.01f, lamb_feels = 0.5f;
constexpr float shock_radius = 0.25f, robot_shock_times = 2;
constexpr float bone_radius = 0.2f, bone_share = 0.005f;
constexpr float junk_radius = 0.15f, junk_share = 0.03f;

float left(const Unit& unit) { return unit.MyUnitData->Current_HP; }

// The leather hood of the Children lets its wearer drink from what he has poisoned.
void poison(Unit& unit, Unit& from, float amount) {
    // Shared by both poisons. The damage is strengthened as True, but hurt gets no description of
    // the blow, so its defaults apply there.
    float damage = strengthened(&from, amount, DamageType::True);
    if (unit.Perk_Status_PlagueDoctor_Master) damage *= plague_doctor_feels;
    hurt(&unit, damage, &from);
    // The hood is looked for on the poisoner, the plague doctor's mastery on the sufferer. A
    // strengthened damage of 100 is halved to 50 by the mastery, and the hood then heals 16.5 of
    // it, reckoned from the amount sent to hurt.
    const Shared<Item> hood = from.Helmat;
    if (hood && hood->MyItemData->isCOLLeatherHood) from.TakeHeal(damage * leather_hood_drinks, &from);
}

// An effect set on the unit itself goes before the one of the buff.
void bleed(const Buff& buff, Unit& unit) { showOn(&unit, unit.Directed_Bleed_FX ? unit.Directed_Bleed_FX : buff.On_Apply_FX); }

bool movesItsBlood(const Unit& unit) {
    return unit.CurrentState == UnitState::Moving || unit.CurrentState == UnitState::Attacking || unit.CurrentState == UnitState::Attacking_Strong ||
           unit.CurrentState == UnitState::Tumbling;
}

float armourOf(const Unit& unit) {
    float armour = unit.MyUnitData->Current_Shield;
    for (const Shared<Item>& piece : {unit.Helmat, unit.Outfit, unit.Shield})
        if (piece) armour += piece->Current_Armor;
    // A negative defence counts as zero, so it cannot eat into the shield and the gear. With a
    // shield of 50, gear of 30, a physical defence of 0.2 and an elemental one of -0.1 this gives
    // 50 + 30 + 20 = 100.
    return armour + defence_as_armour * (std::max(0.f, unit.Current_PhysicalDefence) + std::max(0.f, unit.Current_ElementalDefence));
}

void infectNeighbours(Unit& unit, Unit& from) {
    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(unit.position().xy(), virus_radius, unit.MyUnitData->Team_Stored))
        if (one != &unit) one->AddBuff(BuffManager::instance->Virus, &from);
    showOn(&unit, &NamedEffects::VirusExpSmall);
    if (unit.isHuman && SoundManager::instance) SoundManager::instance->PlayCoughSound(unit.position());
}

}  // namespace

void Buff_Poisoned::AddStats_ByStack(Ref<Unit> Target, Ref<Unit>, int Stack) {
    Target->Bonus_Bonus_AttackSpeed -= poison_slows * static_cast<float>(Stack);
    Target->Bonus_MovmentSpeed_Ratio -= poison_slows * static_cast<float>(Stack);
}

void Buff_Poisoned::Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) {
    // Grows in step with the stacks: 1000 greatest health, a Value of 0.01 and 3 stacks make 30
    // before the ratios and strengthening. Using the greatest health keeps the tick from fading as
    // the unit weakens.
    poison(*Target, *FromUnit, Target->Current_Max_HP * Value * static_cast<float>(Stack) * FromUnit->Current_PoisonDMGRatio *
                                   FromUnit->Current_RylandryRatio * Target->Current_PoisonDMGTakenRatio);
    showOn(Target, On_Apply_FX);
}

void Buff_Poisoned::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { showOn(Target, On_Apply_FX_Really ? On_Apply_FX_Really : On_Apply_FX); }

// Neither the stacks nor Value count here. As it takes a share of what is left, 7.7 of 1000, its
// ticks grow smaller as health falls.
void Buff_RadioactivePoison::Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int) { poison(*Target, *FromUnit, left(*Target) * radiation_share); }

void Buff_RadioactivePoison::OnAdd(Ref<Unit>, Ref<Unit>, Shared<Buff_Use>) {
    if (SoundManager::instance) SoundManager::instance->PlayRadioActiveSound_LongerCD();
}

void Buff_Ignited::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) {
    Unit& unit = *Target;
    const float amount = unit.Current_Max_HP * Value * burning_share * FromUnit->Current_RylandryRatio * unit.Current_FlameDMGTakenRatio;
    // The two doublings multiply: a plant that is also weak against fire takes four times the
    // damage, 40 instead of 10.
    const float damage = strengthened(FromUnit, amount, DamageType::Elemental) * (unit.isPlant ? 2 : 1) * (unit.Weak_Against_Fire ? 2 : 1);
    hurt(Target, damage, FromUnit, {.type = DamageType::Elemental, .penetration = FromUnit->Current_Elemental_Penetration});

    // The loss adds up with each tick, to 0.1 after forty, and is not taken back here. The update
    // right after makes it count from the next blow on.
    unit.Ignite_Armor_Reduction += burning_armour_loss;
    unit.UpdateArmorStatOnly();
    // Asked after the damage, which may have killed the unit or just pushed it below 0.4. The flag
    // goes up before the buff is given, so later ticks do not frighten it again.
    if (unit.MyUnitData->Alive && !unit.Already_Ignite_Feared && healthShare(unit) <= burning_fear_below) {
        unit.Already_Ignite_Feared = true;
        unit.AddBuff(BuffManager::instance->Fear_Of_Fire, FromUnit);
    }
    // Only the player grows thirsty from fire, and the cooldown keeps several burns or quick ticks
    // from adding up.
    if (!unit.isPlayer || unit.Ignite_ThirstIsInCooldown) return;
    unit.Start_Ignite_ThirstIsInCooldownCooldownTimer();
    unit.IncreaseThirst(burning_thirst);
}

void Buff_FrostFire::AddStats(Ref<Unit> Target, Shared<Buff_Use>) { Target->Bonus_MovmentSpeed_Ratio -= frost_fire_slows; }

void Buff_FrostFire::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) {
    // The share is fixed, so Value has no say: 1000 greatest health gives 2.5 before ratios.
    const float amount = Target->Current_Max_HP * frost_fire_share * FromUnit->Current_RylandryRatio;
    hurt(Target, strengthened(FromUnit, amount, DamageType::Elemental), FromUnit,
         {.type = DamageType::Elemental, .penetration = FromUnit->Current_Elemental_Penetration});
}

void Buff_FrostFire::OnRemoval(Ref<Unit> Target, Ref<Unit>) { Target->RylandryTriggered = false; }

void Buff_Bleeding_Basic::Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) {
    // A unit that stands still is spared the whole tick: no damage, no blood and no hunger.
    if (!movesItsBlood(*Target)) return;
    const float amount = Target->Current_Max_HP * Value * static_cast<float>(Stack) * FromUnit->Current_RylandryRatio * FromUnit->Current_BleedingDMGRatio;
    // The sufferer's own ratio comes in after the strengthening. If it brings the damage to zero,
    // the blow is left out but the blood and the hunger still follow.
    const float damage = strengthened(FromUnit, amount, DamageType::Physical) * Target->Current_BleedDMG_TakenRatio;
    if (damage > 0) hurt(Target, damage, FromUnit, {.type = DamageType::Physical, .penetration = FromUnit->Current_Physical_Penetration});
    bleed(*this, *Target);
    if (!Target->isPlayer || Target->Bleed_HungerIsInCooldown) return;
    Target->Start_Bleed_HungerIsInCooldownCooldownTimer();
    Target->IncreaseHunger(bleeding_hunger);
}

void Buff_Bleeding_Basic::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { bleed(*this, *Target); }

// Value_2 is the loss of attack speed, while Value is the share of armour used by the tick.
void Buff_Corrosive::AddStats(Ref<Unit> Target, Shared<Buff_Use>) { Target->Bonus_Bonus_AttackSpeed -= Value_2; }

void Buff_Corrosive::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) {
    // The better a unit is armoured, the more it loses: with a Value of 0.05, an armour of 100
    // costs 5 and costs a robot 7.5. A unit without armour loses nothing, yet still gets
    // CorrosiveExtra below.
    const float amount = Value * armourOf(*Target) * (Target->isRobot ? robot_rust_times : 1);
    hurt(Target, strengthened(FromUnit, amount, DamageType::True), FromUnit);
    Target->AddBuff(CorrosiveExtra, FromUnit);
}

void Buff_FlyDeBuff::AddStats_ByStack(Ref<Unit> Target, Ref<Unit>, int Stack) {
    // All losses grow evenly with the stacks and have no cap here. Four stacks take 0.2 from
    // movement and 0.05 from damage, and add 0.3 to the damage taken.
    const float flies = static_cast<float>(Stack);
    Target->Bonus_MovmentSpeed_Ratio -= 0.05f * flies;
    Target->Bonus_Bonus_AttackSpeed -= 0.025f * flies;
    Target->Bonus_TumbleCooldown += 0.075f * flies;
    Target->Bonus_AbilityCooldown_Ratio += 0.075f * flies;
    Target->Bonus_DMGTaken_Ratio += 0.075f * flies;
    Target->Bonus_Healing_Ratio -= 0.025f * flies;
    Target->Bonus_ReloadRatio -= 0.025f * flies;
    Target->Bonus_DMG_Ratio -= 0.0125f * flies;
}

void Buff_FlyDeBuff::Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) {
    // It is strengthened as True damage but dealt as Elemental, so changing one type does not
    // change the other. Two stacks on 200 health left make 2.
    hurt(Target, strengthened(FromUnit, left(*Target) * flies_share * static_cast<float>(Stack), DamageType::True), FromUnit, {.type = DamageType::Elemental});
}

void Buff_FlyDeBuff::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { showOn(Target, On_Apply_FX_Really ? On_Apply_FX_Really : On_Apply_FX); }

void Buff_FlyDeBuff::OnAdd_WithItem(Ref<Unit> Target, Shared<Item>) {
    // The roll is made only during a reload.
    if (Target->Reloading && succeeds(flies_stop_reload_chance)) Target->ShutDown_Reload();
}

void Buff_Virus::AddStats(Ref<Unit> Target, Shared<Buff_Use>) {
    // These three losses are the same for one stack as for many; only the damage taken below grows
    // with them.
    for (float Unit::*weakened : {&Unit::Bonus_MovmentSpeed_Ratio, &Unit::Bonus_DMG_Ratio, &Unit::Bonus_Healing_Ratio}) (*Target).*weakened -= 0.2f;
}

void Buff_Virus::AddStats_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) {
    // Depends on the giver's ability, not on the target: twenty stacks add 0.1.
    if (FromUnit->Virus_Lv5_Enabled) Target->Bonus_DMGTaken_Ratio += 0.005f * static_cast<float>(Stack);
}

void Buff_Virus::Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) {
    const float strength = FromUnit->Current_Ability_Damage_Multiplier * FromUnit->Current_RylandryRatio * FromUnit->Current_PoisonDMGRatio;
    // The giver's level is multiplied by the stacks, so both count fully: level 30 with 4 stacks
    // gives 120, or 0.6 before strength is applied. Missing health adds to this, which makes the
    // virus hit the weakened harder.
    const float level = static_cast<float>(FromUnit->MyUnitData->Level * Stack);
    const float damage = strength * (level * virus_per_level + virus_missing_share * missingHealth(*Target));
    if (damage > 0) hurt(Target, damage, FromUnit, {.sort = DamageSort::Ability, .penetration = FromUnit->Current_Physical_Penetration});
    if (FromUnit->Virus_Lv2_Enabled && succeeds(virus_spreads_chance)) infectNeighbours(*Target, *FromUnit);
    // Heals a twentieth of the reckoned damage, whatever the target's defences made of it.
    if (FromUnit->Virus_Lv5_Enabled) FromUnit->TakeHeal(damage * virus_healing, FromUnit);
}

void Buff_Virus::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { showOn(Target, &NamedEffects::VirusHurt_Light); }

void Buff_BloodLust::Tick(Ref<Unit> Target, Ref<Unit>) {
    // The price is read before the buff is added, since a new buff may change the stats and with
    // them the health.
    const float price = left(*Target) * blood_price;
    Target->AddBuff(BloodLustBuffToUse, Target);
    hurt(Target, price, GameManager::instance->Fake_Enemy);
}

void Buff_RADIOACTIVE_DMG::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) {
    const float base = strengthened(FromUnit, DMG, DamageType::True);
    for (Ref<Unit> enemy : enemiesAround(*Target, radiation_radius)) {
        const bool isPlayer = enemy == thePlayer();
        // The sound comes before the exemption below, so a player who is spared the damage still
        // hears it.
        if (isPlayer && SoundManager::instance) SoundManager::instance->PlayRadioActiveSound();
        if (enemy->isRobot || enemy->isRadioactive) continue;
        // Only the fixed part is strengthened, once for all enemies. With a base of 5 and 300
        // health left this makes 5 + 3 = 8, or 4 for the player with Allied_Lamb.
        const float damage = base + left(*enemy) * radiation_near_share;
        hurt(enemy, isPlayer && soFar().Allied_Lamb ? damage * lamb_feels : damage, FromUnit);
    }
}

void Buff_Electricuted::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) {
    showOn(Target, On_Apply_FX);
    const Vec2 place = middleOf(*Target);
    // The search asks for enemies of the giver, not of the Target, so the shock leaps among the
    // Target's own comrades. The Target takes no damage outside this loop.
    for (Ref<Unit> enemy : GameManager::instance->GetEnemyUnitsInThisArea(Target->position().xy(), shock_radius, FromUnit->MyUnitData->Team)) {
        if (enemy->isRobot) enemy->AddBuff(BuffManager::instance->Stun_1, FromUnit);
        // Reckoned from the health of whoever is struck: at a Value of 0.01, a greatest health of
        // 1000 costs 10, and 20 for a robot, before strengthening.
        const float damage = strengthened(FromUnit, enemy->Current_Max_HP * Value, DamageType::Elemental) * (enemy->isRobot ? robot_shock_times : 1);
        hurt(enemy, damage, FromUnit,
             {.type = DamageType::Elemental, .sort = DamageSort::None, .penetration = FromUnit->Current_Elemental_Penetration, .from = place});
    }
}

void Buff_BoneShield::Tick(Ref<Unit> Target, Ref<Unit>) {
    const std::vector<Ref<Unit>> near = enemiesAround(*Target, bone_radius);
    if (!Target->InCombat || near.empty()) return;
    // The wearer deals this damage, so penetration and origin are his; the giver of the buff plays
    // no part.
    const Blow scratch{.type = DamageType::Elemental, .penetration = Target->Give_Me_PEN(DamageType::Elemental), .from = Target->position().xy()};
    float drunk = 0;
    for (Ref<Unit> enemy : near) {
        const float damage = strengthened(Target, left(*enemy) * bone_share, DamageType::Elemental);
        hurt(enemy, damage, Target, scratch);
        drunk += damage;
    }
    // The wearer gets at least half a percent of his greatest health. With 1000 of it, three
    // enemies at 400 heal 6 before strengthening, while a single one would give 2 and he gets 5
    // instead.
    Target->TakeHeal(std::max(drunk, Target->Current_Max_HP * bone_share), Target);
}

void Buff_JunkArmorAura::Tick(Ref<Unit> Target, Ref<Unit>) {
    const std::vector<Ref<Unit>> near = enemiesAround(*Target, junk_radius);
    if (!Target->InCombat || near.empty()) return;
    showAt(middleOf(*Target), Effect);
    // Worked out once from the wearer alone, so enemies near him are all sent the same amount, and
    // a crowd does not thin it: 1000 greatest health gives 30 before defence and strengthening.
    const float damage = strengthened(Target, (Target->Current_Max_HP + Target->Current_PhysicalDefence) * junk_share, DamageType::Elemental);
    const Blow shrapnel{.type = DamageType::Elemental, .penetration = Target->Give_Me_PEN(DamageType::Elemental), .from = Target->position().xy()};
    for (Ref<Unit> enemy : near) hurt(enemy, damage, Target, shrapnel);
}
