// The loss of health: what is seen of it, what it wears out, and what it sets off.
#include "buffs/buff_manager.h"
#include "combat/death/bursting.h"
#include "combat/deeds.h"
#include "combat/hits/damage_taken_private.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "items/item.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

// Takes the final damage from the target's health and runs everything that follows from it. passOn
// may hand the blow to a bonded partner, suffer books the loss and its effects, and standLast can
// hold a unit that has reached zero. Most helpers read the shared Hit and guard themselves with
// cooldown flags on the units, raised before they heal or hurt, because such effects can lead to
// further blows. The routines at the end wait and then let some of these effects happen again.
constexpr float passed_to_player = 0.75f;                      // of what his companion would have suffered

constexpr int beginner_level = 9;
constexpr float beginner_share = 0.92f;
constexpr int spoiled_healing_from_level = 30;
constexpr float spoiled_healing_seconds = 3;
constexpr float water_share = 0.25f, most_water = 0.05f;       // of the damage; of the target's full health

// Healing orbs fall more often, and heal more, the worse off the player is.
constexpr float shortest_orb_pause = 0.5f, longest_orb_pause = 4, need_shortens = 0.6f;   // seconds
constexpr float orb_heals = 0.2f, orb_heals_in_need = 7, orb_heals_most = 0.75f;
constexpr float orb_chance = 1, orb_chance_in_need = 2;        // percent

constexpr float close_weapon_wear = 0.25f;                     // of what a shot costs
constexpr int eyes_open = 0, eyes_hurt = 2;

// wounds
constexpr float hard_pressed = 0.25f, badly_hurt = 0.33f, nearly_dead = 0.15f, shield_returns_below = 0.3f;   // shares of health
constexpr float last_blast_radius = 0.33f, last_blast_push = 70, last_blast_lift = 170;
constexpr double tumor_seconds = 8, boss_defiance_seconds = 37.5, defiance_seconds = 25;
constexpr double players_blast_seconds = 12, others_blast_seconds = 24;
constexpr double last_stand_step = 0.1;

constexpr float halt_of_a_blow = 0.06f, halt_of_a_hard_blow = 0.1f;   // seconds

constexpr float least_number = 0.1f, largest_number_scale = 1.5f;
constexpr float number_scatter_x = 0.02f, number_scatter_y = 0.01f;
constexpr Color white{1, 1, 1}, yellow{1, 0.92f, 0.016f}, red{1, 0, 0}, grey{0.5f, 0.5f, 0.5f};

constexpr float wear_per_health_bar = 5, shield_wear = 0.65f, weapon_wear_chance = 15;

constexpr float rage_share = 0.66f, most_rage = 2.5f;          // rage costs for a whole health bar; at most so much at once
constexpr float more_blood_chance = 15;                        // percent

// Looks at the health itself and not at the Alive flag, so a unit brought to zero by the current
// blow already fails, though its death hasn't been settled.
bool isAliveAndWell(const Unit& unit) { return unit.MyUnitData->Current_HP > 0; }

// --- whoever struck

void spoilHealing(const Hit& hit) {
    Unit& unit = hit.target;
    const EnemyClass rank = hit.attacker.MyUnitData->MyEnemyClass;
    // Levels up to and including 30 are spared, so the first level affected is 31.
    if (!unit.isPlayer || !unit.MyUnitData->Alive || unit.HealingReductionOnHit_IsInCooldown || unit.MyUnitData->Level <= spoiled_healing_from_level) return;
    if (rank == EnemyClass::Normal) return;
    unit.Start_HealingReductionOnHit(spoiled_healing_seconds);
    // Normal enemies have left above; Elite gives the milder buff and each remaining rank the
    // stronger one.
    unit.AddBuff(rank == EnemyClass::Elite ? BuffManager::instance->HealingReduction30 : BuffManager::instance->HealingReduction50, &hit.attacker);
}

void report(const Hit& hit) {
    const Ref<WHYDEAD> recap = GameManager::instance->MyWHYDEAD_SYSTEM;
    if (!recap || hit.executed) return;
    if (hit.target.isPlayer) recap->ReportDMGTaken(hit.type, hit.damage, &hit.attacker);
    if (hit.attacker.isPlayer) recap->ReportDMGDealt(hit.damage);
}

void gainByHat(const Hit& hit) {
    Unit& attacker = hit.attacker;
    if (hit.overTime() || !attacker.isPlayer || !hit.weapon || !wears(attacker.Helmat, &ItemData::isYankeeHat) || attacker.YankeePassiveIsInCooldown) return;
    attacker.StartYankeePassiveCooldownTimer();
    // Takes the smaller of the two limits. Against a target with 1000 full health, a blow of 100
    // gives 25 water, while one of 400 would give 100 and is held at 50.
    attacker.GainWater(std::min(hit.damage * water_share, most_water * hit.target.Current_Max_HP), true);
}

void healByClothes(const Hit& hit) {
    Unit& attacker = hit.attacker;
    // Damage over time isn't excluded here: a hit that carries a weapon can heal its owner too.
    if (!hit.weapon || !wears(attacker.Outfit, &ItemData::isCOLCloth) || !hit.target.Poisoned || attacker.COLClothHeal_IsInCooldown) return;
    attacker.Start_COLClothHeal_Cooldown();
    attacker.TakeHeal(0.01f * attacker.Current_Max_HP, &attacker);
}

void dropOrb(const Hit& hit) {
    Unit& attacker = hit.attacker;
    if (!hit.weapon || !attacker.isPlayer || attacker.LifeOrb_IsInCooldown) return;
    // The need is the missing share of the attacker's health, floored at 0 in case the share is
    // above 1.
    const float pause = Random::real(shortest_orb_pause, longest_orb_pause), need = std::max(1 - healthShare(attacker), 0.f);
    // At full health an orb heals 0.2. A need of 0.05 gives 0.35, and the cap of 0.75 is reached
    // at a need just under 0.11.
    const float healing = need > 0 ? std::min(need * orb_heals_in_need, orb_heals_most) : orb_heals;
    // The pause starts with the attempt, before DropLifeOrb gets its chance. At half health a
    // pause of 2 seconds shrinks to 2 * (1 - 0.5 * 0.6) = 1.4.
    attacker.Start_LifeOrbTimer(pause * (1 - need * need_shortens));
    hit.target.DropLifeOrb(need > 0 ? need * orb_chance_in_need : orb_chance, healing, 1);
}

void shutEyes(Unit& unit) {
    if (!unit.Eye1SR || !unit.MyAnimator) return;
    if (!unit.EyeBlink_IsInCooldown) unit.Start_EyeBlinkTimer();
    unit.MyAnimator->setInteger("EyeAnimInt", eyes_open);
    unit.MyAnimator->setInteger("EyeAnimInt", eyes_hurt);
}

// --- what a wound sets off. `health` is the share that the blow has left.

void callLastReserves(Unit& unit, float health) {
    // The three reserves are independent, and a single blow that leaves less than a quarter can
    // call all of them. Each asks for health above zero, so a killing blow calls none. Their flags
    // go up before the buff or the healing is given.
    const BuffManager& buffs = *BuffManager::instance;
    if (isAliveAndWell(unit) && unit.Current_Defiance > 0 && health < hard_pressed && !unit.DefianceTriggered) {
        unit.DefianceTriggered = true;   // most calm down with the end of the fight, but a boss defies again
        unit.AddBuff(buffs.CommonDefianceBuff, &unit);
        if (unit.MyUnitData->MyEnemyClass == EnemyClass::Boss) unit.WaitAndEnableDefiance();
    }
    if (health < badly_hurt && isAliveAndWell(unit) && wears(unit.Helmat, &ItemData::isSteelSkullMask) && !unit.SteelSkullMaskPassive_IsInCooldown) {
        unit.SteelSkullMaskPassive_IsInCooldown = true;   // once in a fight
        unit.AddBuff(buffs.SteelSkullMaskBuff, &unit);
    }
    const bool hidesBehindWood = wears(unit.Shield, &ItemData::isBigWoodenShield) && !unit.BigWoodenShieldPassiveTriggered && unit.InCombat;
    if (health <= badly_hurt && isAliveAndWell(unit) && hidesBehindWood) {
        unit.BigWoodenShieldPassiveTriggered = true;
        // A quarter of what is missing: with 200 of 1000 left, it asks for 800 * 0.25 = 200. The
        // caller's share of health isn't updated by this, so later steps still judge the blow
        // itself.
        unit.TakeHeal(missingHealth(unit) * 0.25f, &unit);
        showAt(middleOf(unit), &NamedEffects::HealFX);
    }
}

// Called for the target and the attacker alike on a direct hit, so both need their own timer and
// buff.
void useHeavyGear(Unit& unit) {
    if (!isAliveAndWell(unit) || unit.DGHeavyTriggered || !unit.Current_DGHeavy_Buff) return;
    unit.Start_DGHeavyTimer();
    unit.AddBuff(unit.Current_DGHeavy_Buff, &unit);
}

void renewLife(Unit& unit) {
    // There is no threshold of health here, so a small wound or damage over time can start it as
    // well.
    if (!unit.Current_LifeCycle_Buff || unit.LifeCycleTriggered) return;
    unit.Start_LifeCycleTimer();
    unit.AddBuff(unit.Current_LifeCycle_Buff, &unit);
    if (unit.Perk_Status_LifeCycleMaster) unit.AddBuff(BuffManager::instance->LifeCycleMasterBuff, &unit);
}

// One such blast at a time in the whole game.
void blastAround(const Hit& hit, float health) {
    Unit& unit = hit.target;
    GameManager& game = *GameManager::instance;
    if (unit.Current_33ExplodeRatio <= 0 || hit.overTime() || unit.Triggered_33Exp || health > badly_hurt || game.GlobalExp33IsInCooldown) return;
    // Both pauses start before anybody is hurt, so that a blow dealt below can't set off a second
    // blast on its way.
    game.StartGlobalExp33Timer();
    unit.Start_EXP33Timer();
    // The added 1 keeps the blast from being nothing at a small ratio or level: 0.5 at level 20
    // gives 11 before strengthening.
    const float damage = strengthened(&unit, unit.Current_33ExplodeRatio * static_cast<float>(unit.MyUnitData->Level) + 1, DamageType::Physical, DamageSort::Explosion);
    showAt(middleOf(unit), &NamedEffects::Explosion33);
    for (Ref<Unit> enemy : enemiesAround(unit, last_blast_radius)) {
        hurt(enemy, damage, &unit, {.type = DamageType::Physical, .sort = DamageSort::Explosion, .penetration = unit.Current_Physical_Penetration, .from = unit.position().xy()});
        // Throws the enemy away from the unit: one that stands to its left goes left, and one at
        // the same x goes right.
        enemy->Launched_Into_Sky(unit.position().x > enemy->position().x ? "LEFT" : "RIGHT", last_blast_push, last_blast_lift);
    }
}

// The stacks are independent, so one blow may fill several. They grow by the damage after all
// reductions, even where it exceeds the health that was left.
void storeDamage(const Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    if (GameManager::instance->TimeDelayed && attacker.TimeDilation_Lv5_Enabled) attacker.TimDilation_DMG_Stack += hit.damage;
    if (attacker.Current_AlchemyRatio > 0) attacker.Alch_DMG_DoneStack += hit.damage;
    if (unit.Current_AlchemyRatio > 0) unit.Alch_DMG_TakenStack += hit.damage;
    if (unit.Marked) unit.MarkedDamageStack += hit.damage;
}

// --- who heals by it

void drawLife(const Hit& hit) {
    const Unit& unit = hit.target;
    Unit& attacker = hit.attacker;
    const float damage = hit.damage;
    if (damage <= 0) return;
    if (attacker.Commanded && attacker.MyBestBattleCommander && attacker.MyBestBattleCommander->Perk_Status_BattleCommander_Master)
        attacker.TakeHeal(damage * 0.025f, &attacker);

    // The shares add up first and are then scaled. With 0.1 of its own, a full stack and bleeding
    // bloodlust it is 0.175; a blow that isn't melee halves it to 0.0875, and the vampire's perk
    // doubles that again if the victim was at 15% or less before the blow.
    float stolen = attacker.Current_Vamp;
    if (attacker.FighterFullStack) stolen += 0.025f;
    if (attacker.Perk_Status_BloodLustMaster && attacker.Bleeding) stolen += 0.05f;
    if (hit.sort != DamageSort::Melee) stolen *= 0.5f;
    if (attacker.Perk_Status_Vampire_Master && hit.healthBefore <= nearly_dead) stolen *= 2;
    if (stolen > 0) attacker.TakeHeal(damage * stolen, &attacker);

    if (unit.Prisoned && unit.PrisonFromUnit && unit.PrisonFromUnit->PrisonVamp_Enabled) attacker.TakeHeal(damage * 0.1f, &attacker);
    if (attacker.Control_Heal_Enabled) {
        // A copy, so that healing can't disturb the loop if it changes the list of controlled
        // units.
        const std::vector<Ref<Unit>> controlled = attacker.ControlledUnitz;
        for (Ref<Unit> one : controlled)
            if (one) one->TakeHeal(damage * 0.1f, &attacker);
    }
    // The reverse of the case above: a controlled unit heals its master with a tenth of what it
    // deals.
    if (attacker.Controlled && attacker.MyControlMaster && attacker.MyControlMaster->Control_Heal_Enabled)
        attacker.MyControlMaster->TakeHeal(damage * 0.1f, &attacker);
}

// --- what is seen

Color numberColour(const Hit& hit) {
    // The order matters: absorption outranks the sides, and red outranks a critical hit. Yellow
    // and white remain for blows by the player's team against others.
    if (hit.fullyAbsorbed) return grey;
    if (isOnPlayersSide(hit.target) || hit.attacker.MyUnitData->Team != player_team) return red;
    return hit.crit ? yellow : white;
}

void showNumber(const Hit& hit) {
    Unit& unit = hit.target;
    // A blow that was fully absorbed shows what the shield took, since little or nothing of the
    // damage is left to show.
    const float value = hit.fullyAbsorbed ? hit.absorbed : hit.damage;
    if (hit.fullyAbsorbed && !hit.overTime()) showAt(hit.impact, &NamedEffects::Ting_FX);
    if (hit.attacker.isPlayer) {
        const Ref<UIManager> screen = UIManager::instance;
        if (screen && screen->Displayed_Target == &unit) screen->UpdateAndDisplayStackDMG(&unit, value);
        else unit.DMG_From_Player_Recent = value;
    }
    if (!FloatingTextManager::instance) return;
    // The marks are put on in this order, so a critical 12 that was fully absorbed reads "-12!".
    std::string text = numberOverHead(value);
    if (hit.crit) text += "!";
    if (hit.fullyAbsorbed) text = "-" + text;
    const Vec2 scatter{Random::real(-number_scatter_x, number_scatter_x), Random::real(-number_scatter_y, number_scatter_y)};
    FloatingTextManager::instance->DisplayThisText_DMGDisplay(text, Vec3{hit.impact + scatter}, numberColour(hit), sizeOverHead(value, unit));
}

void bleed(const Hit& hit) {
    Unit& unit = hit.target;
    if (hit.overTime() || !unit.DamagedFX || hit.fullyAbsorbed) return;
    // During the pause further blood still has a 15% chance, and that doesn't restart the pause.
    if (unit.BleedEffectCooldown && !succeeds(more_blood_chance)) return;
    if (!unit.BleedEffectCooldown) unit.Start_BleedEffectCooldown();
    showAt(hit.impact, unit.DamagedFX);
}

// --- what it costs the gear, and what it gives

void wear(Unit& unit, const Shared<Item>& piece, float amount) {
    // The one guard for all gear: an empty slot, a worn-out piece or an amount of 0 costs nothing,
    // so callers may pass a null piece.
    if (piece && amount > 0 && piece->Current_Durability > 0) unit.ReduceDurability(amount, piece);
}

void wearGear(const Hit& hit) {
    Unit& unit = hit.target;
    if (!isOnPlayersSide(unit) || hit.overTime() || &hit.attacker == &unit) return;
    // A blow of a tenth of full health costs between 0.5 and 1 durability, before the factors
    // below.
    float amount = Random::real(1, 2) * (hit.damage / unit.Current_Max_HP) * wear_per_health_bar;
    if (hit.sort == DamageSort::Explosion) amount *= 2;
    // A shield with durability left takes 65% of the wear and spares everything else. Once it is
    // worn out, the wear goes on to the clothes and the weapon.
    if (unit.Shield && unit.Shield->Current_Durability > 0) return wear(unit, unit.Shield, amount * shield_wear);
    // The coin is tossed without looking at what is worn, so if the chosen slot is empty, neither
    // piece wears.
    const Shared<Item> piece = Random::whole(0, 1) == 0 ? unit.Helmat : unit.Outfit;
    wear(unit, piece, piece && piece->MyItemData->My_Armor_Typle == ArmorType::Heavy_Armor ? amount / 2 : amount);
    if (succeeds(weapon_wear_chance)) wear(unit, unit.CurrentWeapon, amount / 3);
}

void gatherRage(const Hit& hit) {
    Unit& unit = hit.target;
    if (hit.overTime()) return;
    // With a rage cost of 10, a blow of a fifth of full health gives 10 * 0.2 * 0.66 = 1.32. Below
    // half health that becomes 1.65, and 2.475 for a unit that isn't the player. Below a quarter
    // it would be 2.97 and is held at 2.5.
    float rage = unit.Current_Rage_Cost * (hit.damage / unit.Current_Max_HP) * rage_share;
    if (healthShare(unit) < 0.25f) rage *= 1.5f;
    else if (healthShare(unit) < 0.5f) rage *= 1.25f;
    if (!unit.isPlayer) rage *= 1.5f;
    unit.Generate_Rage(std::min(rage, most_rage));
}

// A blow makes the player let go of what he is doing.
void letGo(const Hit& hit) {
    Unit& unit = hit.target;
    if (!unit.isPlayer || hit.overTime() || !unit.TriggerTarget) return;
    // Kept in a local, because Interactable_OFF may clear the unit's own reference before the
    // stack is reset.
    const Ref<Interactable> thing = unit.TriggerTarget;
    if (UIManager::instance) UIManager::instance->Interactable_OFF();
    thing->ResetStack();
}

}  // namespace

// Nothing below 0.1 is shown, so 0.04 reads as 0.1. From 1 upwards the number has no decimals.
std::string numberOverHead(float value) {
    const float shown = std::max(value, least_number);
    return shown < 1 ? Numbers::atMostOneDecimal(shown) : std::to_string(Numbers::cut(shown));
}

// Grows with the share of full health: a fifth gives 1.2, and half or more gives the cap of 1.5.
float sizeOverHead(float value, const Unit& unit) {
    return std::min(1 + std::min(std::max(value, least_number) / unit.Current_Max_HP, 1.f), largest_number_scale);
}

// The master of the bond and his companion take each other's blows, whoever of the two is better off. What is passed on
// counts as damage over time, so it never comes back.
bool passOn(Hit& hit) {
    const Unit& unit = hit.target;
    if (hit.overTime()) return false;
    // Always answers true, which tells the caller that somebody else has taken the blow. Sort DOT
    // is what makes the guard above end the exchange when the blow arrives at the partner.
    const auto give = [&](std::string_view whom, Unit& other) {
        logInfo("Transfer To " + std::string(whom) + " : " + Numbers::general(hit.damage));
        other.TakeDamage(hit.damage, hit.type, DamageSort::DOT, &hit.attacker, middleOf(other), middleOf(other), hit.crit, hit.penetration, hit.backstab, hit.special, hit.weapon);
        return true;
    };
    // Strictly better off: with equal shares each keeps his own blows.
    const auto isBetterOff = [&](Ref<Unit> other) { return isAlive(other) && healthShare(unit) < healthShare(*other); };
    if (unit.isPlayer && unit.Perk_Status_EternalBondMaster && isBetterOff(unit.Current_Companion)) return give("Companion", *unit.Current_Companion);
    const Ref<Unit> master = unit.isCompanion ? unit.Master_To_Defend : nullptr;
    // isBetterOff has to stand first, since master is null for a unit that is no companion and is
    // dereferenced right after.
    if (!isBetterOff(master) || !master->isPlayer || !master->Perk_Status_EternalBondMaster) return false;
    // The player takes only 75 of a blow of 100 to his companion, while in the other direction the
    // companion takes it whole.
    hit.damage *= passed_to_player;
    return give("Player", *master);
}

// A blow that lands is felt by both: for a moment the figures stand as they met.
void haltBoth(const Hit& hit) {
    // Both tests are needed: a melee weapon can be attached to a hit of another sort, and only a
    // real blow by hand should halt the figures.
    const bool isByHand = hit.weapon && hit.weapon->Melee && hit.sort == DamageSort::Melee;
    if (!isByHand || !(hit.attacker.isPlayer || hit.target.isPlayer)) return;
    const float seconds = hit.crit ? halt_of_a_hard_blow : halt_of_a_blow;
    for (const Unit* one : {&hit.attacker, &hit.target})
        if (one->MyAnimator) one->MyAnimator->halt(seconds);
}

// The order carries meaning: health is taken off, then limited, then measured, and the effects
// that depend on the wound come after that. Damage must be final by now except for the beginners'
// share, because each later step reads hit.damage as the loss.
void suffer(Hit& hit) {
    Unit& unit = hit.target;
    Unit& attacker = hit.attacker;
    UnitData& record = *unit.MyUnitData;
    // A player up to level 9 takes 92 instead of 100, unless the damage is True.
    if (hit.type != DamageType::True && unit.isPlayer && record.Level <= beginner_level) hit.damage *= beginner_share;
    // Not limited yet, so until Least_HP is applied below the health may stand under zero.
    record.Current_HP -= hit.damage;
    if (!hit.overTime() && attacker.isPlayer && hit.weapon) {
        if (CameraManager::instance) CameraManager::instance->Player_Melee_Camshake(hit.weapon->Melee);
        unit.Flash();
    }
    if (attacker.isPlayer) unit.OnTakeDMGFromPlayer.invoke();
    haltBoth(hit);
    spoilHealing(hit);
    gainByHat(hit);
    report(hit);
    healByClothes(hit);
    dropOrb(hit);
    shutEyes(unit);
    if (wears(unit.Shield, &ItemData::isPotCover)) unit.ReduceHunger(1);
    if (isOnPlayersSide(attacker) && hit.weapon && hit.weapon->Melee && attacker.CurrentWeapon)
        attacker.ReduceDurability(hit.weapon->DurabilityLost_PerShot * close_weapon_wear, attacker.CurrentWeapon);

    // Has to come before the share is measured, so that the wounds are judged by the health the
    // unit really keeps.
    record.Current_HP = std::max(record.Current_HP, unit.Least_HP);
    if (isOnPlayersSide(attacker)) unit.Attacked_By_Player = true;
    // Measured once for the reserves, the blast and the return of the shield. Healing on the way
    // doesn't alter it, whereas gatherRage asks for the current share again.
    const float health = healthShare(unit);
    callLastReserves(unit, health);
    if (!hit.overTime()) {
        useHeavyGear(unit);
        useHeavyGear(attacker);
    }
    renewLife(unit);
    blastAround(hit, health);
    if (!hit.overTime()) riskBursting(unit, unit.RandomlyExplode_OnDamageTaken_Chance);
    storeDamage(hit);
    // Comes after the loss, which is why the vampire's perk uses healthBefore and not the current
    // health.
    drawLife(hit);

    if (!hit.overTime() && hit.type == DamageType::Physical && unit.BossArmored && !hit.fullyAbsorbed) showAt(hit.impact, &NamedEffects::Ting_FX);
    if (GameManager::instance->Display_DMG) showNumber(hit);
    // The flag goes up with the first return, so further blows at low health don't restore more
    // while it stands.
    if (health <= shield_returns_below && unit.Shield_Lv3_Enabled && !unit.Shield_Lv3_BonusTriggered) {
        unit.Shield_Lv3_BonusTriggered = true;
        unit.RestoreShieldStack(1);
    }
    if (hit.sort == DamageSort::Explosion && attacker.Perk_Status_EE_Master) unit.AddBuff(BuffManager::instance->EEMaster, &attacker);
    wearGear(hit);
    if (unit.isPlayer && UIManager::instance) {
        // The bar is refreshed after each hit, as healing above may have moved it, but the damage
        // screen needs a real loss.
        if (hit.damage > 0) UIManager::instance->ActiveDamageScreen();
        UIManager::instance->Update_Players_HP();
    }
    gatherRage(hit);
    bleed(hit);
    if (unit.isKamikaze && !unit.KamiBuffed) unit.KamiCheck();
    if (unit.isPerfectionist) unit.PerfectionistCheck();
    letGo(hit);
}

// What it did on its way may have killed the unit already: then nothing holds it.
void standLast(Hit& hit) {
    Unit& unit = hit.target;
    float& health = unit.MyUnitData->Current_HP;
    // Leaves living units with health and units whose death is already settled untouched.
    if (!unit.MyUnitData->Alive || health > 0) return;
    if (unit.Current_LastStand > 0 && !unit.LastStand_Triggered) {
        showWord(unit, &NamedTexts::LastStand);
        showOn(&unit, &NamedEffects::LastStand);
        unit.Start_LastStand_Cooldown();
    }
    // Start_LastStand_Cooldown has just started the routine that raises LastStanding. While that
    // flag is up, each blow that would kill leaves 1 health; the trigger flag above only keeps the
    // stand from being started anew.
    if (unit.Current_LastStand > 0 && unit.LastStanding) health = 1;

    const Ref<Unit> master = unit.isCompanion ? unit.Master_To_Defend : nullptr;
    // The bond is the second resort: if the last stand has set the health to 1, it isn't spent.
    if (health > 0 || !master || !master->Perk_Status_EternalBondMaster || !master->Current_EternalBondBuff || unit.EternalBond_IsInCooldown) return;
    unit.Start_EternalBond_Cooldown();
    unit.AddBuff(master->Current_EternalBondBuff, master);
    // Set before the healing, so that TakeHeal finds a unit with health. With a full health of 400
    // and a ratio of 0.25 it then asks for 100, and the master gets the same share of his own.
    health = 1;
    unit.TakeHeal(unit.Current_Max_HP * master->Current_EternalBondRatio, master);
    master->TakeHeal(master->Current_Max_HP * master->Current_EternalBondRatio, master);
}

// --- what comes later

void Unit::WaitAndRGTumor() {
    if (isWorking()) WaitAndRegenerateTumor();
}

// A unit that dies during the wait keeps its part hidden and AlreadyExploded as it was. For a
// survivor that flag is cleared last, after the part is back, and only a Normal enemy also heals a
// quarter of what it lacks.
Routine Unit::WaitAndRegenerateTumor() {
    co_await seconds(tumor_seconds);
    if (!MyUnitData->Alive) co_return;
    if (OnDeathExplode_PartToHide) OnDeathExplode_PartToHide->setOn(true);
    if (OnDeathExplode_Part_Animator) OnDeathExplode_Part_Animator->setInteger("AnimInt", 0);
    if (MyUnitData->MyEnemyClass == EnemyClass::Normal) TakeHeal(missingHealth(*this) * 0.25f, this);
    AlreadyExploded = false;
}

// The rank is read when the wait begins. callLastReserves starts this for bosses only, so from
// there the wait is 37.5 seconds.
Routine Unit::WaitAndEnableDefiance() {
    co_await seconds(MyUnitData->MyEnemyClass == EnemyClass::Boss ? boss_defiance_seconds : defiance_seconds);
    DefianceTriggered = false;
}

void Unit::Start_EXP33Timer() { EXP33Timer(); }
// Ties Triggered_33Exp, which blastAround asks for, to a wait of 12 seconds on the player's side
// and 24 for others.
Routine Unit::EXP33Timer() { return Hold(&Triggered_33Exp, seconds(isOnPlayersSide(*this) ? players_blast_seconds : others_blast_seconds)); }

void Unit::Start_LastStand_Cooldown() {
    LastStand_Triggered = true;
    // An earlier routine is stopped first, so that two of them never work on LastStanding and
    // LastStandTimer together.
    CR_LS.stop();
    if (isWorking()) CR_LS = LastStandCooldownf();
}

// The flag object lives as long as the routine, which ties LastStanding to it. The limit is read
// anew at each step, so a change of Current_LastStand during the stand counts; a value of 3 takes
// about 30 steps.
Routine Unit::LastStandCooldownf() {
    FlagUp standing(LastStanding);
    for (LastStandTimer = 0; LastStandTimer < Current_LastStand; LastStandTimer += static_cast<float>(last_stand_step)) co_await seconds(last_stand_step);
}
