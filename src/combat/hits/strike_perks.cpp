// What perks and conditions of whoever strikes do to a hit, and what they add to it afterwards.
#include "buffs/buff_manager.h"
#include "combat/hits/area_attacks.h"
#include "combat/hits/deal_damage_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooled_things.h"
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using B = BuffManager;
using N = NamedEffects;

// the count at which each of them fires
constexpr int defender_hits = 5, roar_hits = 7, sharp_shooter_hits = 5, monster_hunter_hits = 3, engraver_hits = 8;

constexpr float defender_radius = 0.5f, roar_radius = 0.33f, rampart_radius = 0.3f, coin_radius = 0.33f, element_radius = 0.15f;
constexpr float shortest_trap_pause = 5, longest_trap_pause = 20, bruiser_pause = 5;   // seconds
constexpr float bash_push = 25;

// what a blow gains by them, and what its owner regains
constexpr float bruiser_from_afar = 0.4f;           // of what he strikes at arm's length
constexpr float bruiser_regains = 0.02f;            // of his missing health
constexpr int full_giant_blood = 20;                // stacks
constexpr float giant_blood_strikes = 0.005f;       // of his own full health
constexpr float ability_sword_drains = 0.035f;      // of the target's full health
constexpr float dent = 0.01f;                       // points of the target's defence, for good
constexpr float shield_breaks = 0.1f;               // of the target's greatest shield
constexpr float each_defence_costs = 0.1f;          // of the damage, for each point of it
constexpr float shotgun_chance = 20;                // percent
constexpr float shotgun_finishes = 0.05f;           // of the target's missing health
constexpr float brawler_grows = 0.025f;             // points of health, for good
constexpr float brawler_regains = 0.02f;            // of his missing health
constexpr float brawler_strikes = 0.03f;            // of his own full health
constexpr float brawler_from_afar = 0.5f;           // of all three
constexpr float exposed_suffers = 1.25f;            // times the damage
constexpr float exposed_loses = 0.1f;               // of its missing health, besides
constexpr float monster_loses = 0.08f;              // of the health it has left
constexpr float coins_spent = 0.01f;                // of the perk's share of his water
constexpr float most_coins = 0.02f;                 // of the health the target has left
constexpr float purse_chance = 7;                   // percent
constexpr float purse_strikes = 0.07f;              // of the target's full health
constexpr int fewest_scraps = 10, most_scraps = 14;
constexpr float fighter_strikes = 0.1f;             // of the damage, once more
constexpr float each_soul_strikes = 0.1f;           // points
constexpr float element_strikes = 0.03f;            // of each enemy's full health

constexpr float cleave_radius = 0.2f, cleave_interval = 0.2f;
constexpr int cleaves = 3;
constexpr float charged_with_static = 100, lightning_seconds = 0.25f;
constexpr std::size_t most_orbs = 11;
constexpr float orb_scatter = 0.025f;
constexpr float thunder_crit = 0.15f, thunder_share = 0.25f;

std::vector<Ref<Unit>> enemiesAt(const Strike& s, float radius) {
    return GameManager::instance->GetEnemyUnitsInThisArea(s.impact, radius, s.source.MyUnitData->Team);
}
std::vector<Ref<Unit>> friendsAt(const Strike& s, Vec2 place, float radius) {
    return GameManager::instance->GetAllyUnitsInThisArea(place, radius, s.source.MyUnitData->Team);
}

// More damage from the same source, where the blow has landed.
void hitAgain(const Strike& s, Unit& victim, float damage, DamageType type, DamageSort sort) {
    // The damage goes in as given: never critical, without a backstab or a special attack. A
    // caller who wants the source's stats in it passes it through strengthened() first, as
    // burstPurse() does; unleashElement() leaves them out.
    victim.TakeDamage(damage, type, sort, &s.source, s.impact, s.impact, false, s.source.Give_Me_PEN(type), 0, Melee_Special_Type::None, nullptr);
}

// --- before the damage is dealt

void defend(Strike& s) {
    Unit& source = s.source;
    // The count is kept on the target, so five blows must fall on the same one. It comes after the
    // other checks: hits during the pause don't count.
    if (!s.effect.isBasicAttack || source.Current_Defender_Ratio <= 0 || !source.CurrentDefenderBuff || source.Defender_Cooldown) return;
    if (!counts(s.target.DefenderStack, defender_hits)) return;
    for (Ref<Unit> one : friendsAt(s, source.position().xy(), defender_radius)) one->AddBuff(source.CurrentDefenderBuff, &source);
    source.StartDefenderCoolDown();
}

void layTrap(Strike& s) {
    if (!s.source.Perk_Status_Trapper_Master || s.source.TrapperPassive_IsInCooldown) return;
    s.source.Start_TrapperPassiveTimer(Random::real(shortest_trap_pause, longest_trap_pause));
    GameManager::instance->SummonMine_Trapper(middleOf(s.source));
}

void bruise(Strike& s) {
    Unit& source = s.source;
    if (!s.effect.isBasicAttack || source.Current_BruiserRatio <= 0) return;
    // The bonus shrinks with the source's own health: at a ratio of 0.05, 200 points of health
    // give 10 in melee and 4 from afar.
    s.damage += source.Current_BruiserRatio * hp(source) * (s.effect.isMelee ? 1 : bruiser_from_afar);
    if (!source.Perk_Status_Bruiser_Master || source.BruiserMasterPassive_IsInCooldown || !source.object().isActive()) return;
    source.Start_BruiserMasterPassive_Cooldown(bruiser_pause);
    heal(source, missingHealth(source) * bruiser_regains);
}

// Two pauses, one inside the other: the target's debuff is considered only on a blow that has just
// given the source its own buff, and then waits for KiterCooldown2 as well.
void kite(Strike& s) {
    Unit& source = s.source;
    if (!source.CurrentKiterBuff || source.KiterCooldown || !s.effect.isBasicAttack) return;
    source.Start_KiterCooldownTimer();
    source.AddBuff(source.CurrentKiterBuff, &source);
    if (!source.Perk_Status_Kiter_Master || source.KiterCooldown2) return;
    source.Start_KiterCooldownTimer2();
    s.target.AddBuff(B::instance->KiterDeBuff, &s.target);
}

void slayGiant(Strike& s) {
    if (s.source.Current_GiantSlayer_Ratio <= 0 || s.source.GiantSlayer_IsInCooldown) return;
    s.source.Start_GiantSlayer_Cooldown();
    s.damage += full(s.target) * s.source.Current_GiantSlayer_Ratio;
}

void hitWithGiantBlood(Strike& s) {
    if (s.source.GB_Applyed_Stack == full_giant_blood) s.damage += full(s.source) * giant_blood_strikes;
}

// The roar heals friends; what its source regains itself strikes the enemies around.
void roar(Strike& s) {
    Unit& source = s.source;
    const float ratio = source.Current_BattleRoarRatio;
    // This count is on the source, so seven hits on different targets add up, unlike those of
    // defend().
    if (ratio <= 0 || source.BattleRoar_IsInCooldown || !counts(source.BattleRoarStack, roar_hits)) return;
    source.Start_BattleRoar_Cooldown();
    showOn(&source, &N::Roar);
    const bool master = source.Perk_Status_BattleRoar_Master;
    for (Ref<Unit> one : friendsAt(s, middleOf(source), roar_radius)) {
        if (one != &source) {
            one->TakeHeal(missingHealth(*one) * ratio, &source);
        } else {
            // Measured, not taken from the ratio, because TakeHeal() changes the amount by the
            // healing ratio and conditions and stops at full health. A source with 80 of 100, a
            // roar ratio of 0.5, a healing ratio of 1 and Ignited regains 10 * 0.8 = 8, and the
            // blast starts from 8. Unhurt, it regains nothing and there is no blast.
            const float before = hp(source);
            heal(source, missingHealth(source) * ratio);
            const float regained = hp(source) - before;
            logInfo("DMG : " + Numbers::general(regained));
            if (regained > 0) {
                AreaDamage blast{.Center = middleOf(source), .Radius = roar_radius, .DMG = regained, .DS = DamageSort::Melee, .OnHitBuff = B::instance->Stun_2};
                if (PoolerManager::instance) blast.HitFX = PoolerManager::instance->Just_Hit;
                source.DealDamageAround(blast);
            }
            // After the heal: burning or bleeding still cuts what is regained, and with it the
            // blast.
            if (master) source.Cleanse();
        }
        if (master) one->AddBuff(B::instance->BattleRoarBuff, &source);
    }
}

// Takes a share of the time still to wait: 4 seconds at 0.25 become 3. With nothing left to wait,
// the perk's own timer starts all the same.
void rollSooner(Strike& s) {
    if (s.source.Current_Guerilla_Ratio <= 0 || s.source.Guerilla_Triggered || !s.effect.isBasicAttack) return;
    s.source.Start_Guerilla_Timer();
    s.source.CurrentTumbleCooldownTimer -= s.source.CurrentTumbleCooldownTimer * s.source.Current_Guerilla_Ratio;
}

// Spends the charge held in AbilitySwordActivated. All damage so far is raised: 20 at a ratio of
// 0.5 and an ability multiplier of 1.2 becomes 36. The master's share of full health comes after
// the multipliers and is added plain: 200 gives 7, and the same 7 goes into the heal.
void useAbilitySword(Strike& s) {
    Unit& source = s.source;
    if (source.Current_AbilitySwordRatio <= 0 || !source.AbilitySwordActivated || !s.effect.isBasicAttack) return;
    source.AbilitySwordActivated = false;
    source.AbilitySwordFXCheck();
    s.damage += s.damage * source.Current_AbilitySwordRatio;
    s.damage *= source.Current_Ability_Damage_Multiplier;
    if (!source.Perk_Status_AbilitySword_Master) return;
    const float strength = full(s.target) * ability_sword_drains;
    heal(source, strength);
    s.damage += strength;
}

// Strongest while the target is fresh: at 0.1, 300 points left give 30, whatever the full health
// is.
void hunt(Strike& s) {
    if (s.source.Current_HunterRatio <= 0 || s.source.Hunter_IsInCooldown) return;
    s.source.Start_Hunter_Cooldown();
    s.damage += hp(s.target) * s.source.Current_HunterRatio;
}

// The dents stay. The player's side keeps its defence: his own is saved with the game.
void breakShield(Strike& s) {
    Unit& target = s.target;
    if (!s.source.Perk_Status_ShieldBreaker_Master || s.source.ShieldBreaker_IsInCooldown) return;
    s.source.Start_ShieldBreaker_Cooldown();
    const float defence = target.Current_PhysicalDefence + target.Current_ElementalDefence;
    if (!target.isPlayer && !target.isCompanion) {
        target.MyUnitData->Origin_PhysicalDefence -= dent;
        target.MyUnitData->Origin_ElementalDefence -= dent;
    }
    showAt(s.impact, &N::ShieldBreakerFX);
    s.damage += target.Current_Max_Shield * shield_breaks;
    // The shield's part is in the damage by now and grows too: 50 with a greatest shield of 100 is
    // 60, and a defence of 2 makes it 72.
    s.damage += s.damage * defence * each_defence_costs;
}

// The roll comes last, and the pause starts only when it succeeds, so each hit has its 20% until
// one does. 300 points of missing health then give 15.
void knockDown(Strike& s) {
    if (!s.source.Perk_Status_Shotgun_Master || s.source.ShotgunShowgun_IsInCooldown || !succeeds(shotgun_chance)) return;
    s.source.Start_ShotgunShowgunCooldown();
    s.give(&B::Stun_3);
    s.damage += missingHealth(s.target) * shotgun_finishes;
}

// One illness counts as much as all three: 40 at 0.25 becomes 50 either way.
void tormentTheSick(Strike& s) {
    const bool isSick = s.target.Ignited || s.target.Poisoned || s.target.Bleeding;
    if (s.source.Current_Maleficent > 0 && isSick) s.damage += s.damage * s.source.Current_Maleficent;
}

// Whatever protects the source becomes a weapon.
void bashWithShield(Strike& s) {
    Unit& source = s.source;
    if (source.Current_ShieldBash <= 0 || source.ShieldBashTriggered) return;
    float load = source.MyUnitData->Current_Shield + source.Current_PhysicalDefence;
    // A buff with a negative ShieldAmount counts as zero and doesn't eat into the rest.
    for (const Shared<Buff_Use>& buff : source.Buffs) load += std::max(buff->ShieldAmount, 0.f);
    // Without protection the perk stays ready, since its timer hasn't started.
    if (load <= 0) return;
    source.Start_ShieldBashTimer();
    load *= source.Current_ShieldBash;
    if (source.Perk_Status_ShieldBashMaster) {
        s.give(&B::Stun_1);
        s.target.Dragged(source.LookingRight ? bash_push : -bash_push);
        // A load of 30 at a movement ratio of 0.8 becomes 36; at 1 or faster it stays 30.
        load += load * std::max(1 - source.Current_MovmentSpeed_Ratio, 0.f);   // whoever is slow under all of it
    }
    showAt(s.impact, source.LookingRight ? &N::ShieldAttack_RIGHT : &N::ShieldAttack_LEFT);
    s.damage += load;
}

// Brawlers grow by their fights, for good.
void brawl(Strike& s) {
    Unit& source = s.source;
    if (!source.Perk_Status_Brawler_Master || source.BrawlerExtra_IsInCooldown) return;
    source.Start_Brawler_ExtraCooldown(s.effect.isMelee);
    // A full health of 400 gives 12 points of damage in melee, 6 from afar. At 0.025 each time, it
    // takes 40 melee blows outside the pause to grow by one point of health.
    const float share = s.effect.isMelee ? 1 : brawler_from_afar, strength = full(source);
    source.MyUnitData->Origin_Max_HP += share * brawler_grows;
    heal(source, share * missingHealth(source) * brawler_regains);
    showOn(&source, &N::HealFX);
    showAt(s.impact, &N::ExtraImpact);
    s.damage += share * strength * brawler_strikes;
}

void clearMind(Strike& s) {
    if (s.source.Current_MindHunterRatio <= 0 || s.source.MindHunter_IsInCooldown) return;
    s.source.Start_MindHunter_Cooldown();
    s.source.ReduceCurrentAbilityCooldown(s.source.Current_MindHunterRatio);
}

// Both the count and the pause are on the target, so hits by several sharp shooters add up. Hits
// during the pause don't count, as counts() is asked last. The fifth turns 40 into 50, and 100
// points of missing health add 10: 60 in all.
void expose(Strike& s) {
    Unit& target = s.target;
    if (!s.source.Perk_Status_SharpShooter_Master || target.SharpShooter_IsInCooldown || !counts(target.SS_Expose_Point, sharp_shooter_hits)) return;
    showAt(s.impact, &N::SSImpact);
    s.give(&B::SharpShooterDeBuff);
    target.Start_SharpShooter_Cooldown();
    s.damage = s.damage * exposed_suffers + missingHealth(target) * exposed_loses;
}

void huntMonster(Strike& s) {
    Unit& target = s.target;
    if (!s.source.Perk_Status_MonsterYeager_Master || target.MonsterYeager_IsInCooldown || target.MyUnitData->MyEnemyClass == EnemyClass::Normal) return;
    if (!counts(target.MonsterYeager_Point, monster_hunter_hits)) return;
    showAt(s.impact, &N::YGBurst);
    target.Start_MonsterYeager_Cooldown();
    s.give(&B::Stun_2);
    // The damage of this hit hasn't been taken off yet: 250 points left give 20.
    s.damage += hp(target) * monster_loses;
}

// Works for the player alone. The pause begins before anybody is looked for, so it is spent even
// when no companion is unlocked, or only the current one.
void callVassal(Strike& s) {
    Unit& source = s.source;
    if (!source.Perk_Status_Lord_Master || source.Lord_IsInCooldown || !source.isPlayer) return;
    source.Start_Lord_Cooldown();
    std::vector<Ref<Unit>> vassals;
    for (Ref<Unit> one : GameManager::instance->Companions)
        if (one && one->MyUnitData->Companion_Unlocked && one != thePlayer()->Current_Companion) vassals.push_back(one);
    if (const Ref<Unit> called = Random::pick(vassals)) GameManager::instance->SummonCompanion_Lord(source.position().xy(), called->MyUnitData->Unique_ID);
}

void raiseRampart(Strike& s) {
    Unit& source = s.source;
    if (source.Current_RampartRatio <= 0 || source.Rampart_IsInCooldown) return;
    source.Start_Rampart_Cooldown();
    s.giveSelf(&B::RampartShield);
    if (!source.Perk_Status_Rampart_Master) return;
    for (Ref<Unit> one : friendsAround(source, rampart_radius)) {
        one->Rampart_Sub_Ratio = source.Current_RampartRatio;
        one->AddBuff(B::instance->RampartShield, &source);
    }
}

void shootCoins(Strike& s) {
    const float ratio = s.source.Current_CoinBullet;
    float& water = s.source.MyUnitData->Current_Water;
    if (ratio <= 0 || water <= ratio * water) return;
    // 1000 water at 0.2 spends 2, but with a target that has 50 points left only 1. The second
    // limit keeps water from being wasted on the weak. What is spent is the damage added, point
    // for point.
    const float spent = std::min(ratio * water * coins_spent, hp(s.target) * most_coins);
    water -= spent;
    s.damage += spent;
}

void burstPurse(Strike& s) {
    Unit &target = s.target, &source = s.source;
    if (!source.Perk_Status_CoinBulletMaster || target.CoinBulletExplosionTriggered || !succeeds(purse_chance)) return;
    // The mark is on the target, so while it stands other strikers can't burst the same purse
    // either.
    target.CoinBulletExplosionTriggered = true;
    showAt(s.impact, &N::CoinEXP);
    target.DropScrapz(Random::whole(fewest_scraps, most_scraps), true);
    // Worked out once, from the struck target's full health, and dealt alike to each enemy in the
    // circle: 500 makes 35 before the source's stats.
    const float damage = strengthened(&source, full(target) * purse_strikes, DamageType::Physical, DamageSort::Explosion);
    for (Ref<Unit> enemy : enemiesAt(s, coin_radius)) {
        hitAgain(s, *enemy, damage, DamageType::Physical, DamageSort::Explosion);
        enemy->AddBuff(B::instance->Stun_2, &source);
        // Asked after the hit, so whoever dies of the burst is launched with half the force.
        const float force = enemy->MyUnitData->Alive ? 1 : 0.5f;
        if (enemy->position().x > s.impact.x) enemy->Launched_Into_Sky("RIGHT", 50 * force, 100 * force);
        else enemy->Launched_Into_Sky("LEFT", 100 * force, 200 * force);
    }
}

void fightOn(Strike& s) {
    if (s.source.Current_FighterRatio > 0) s.giveSelf(&B::FighterBuffCommon);
}

// A blow of its own, dealt at once, while s.damage stays as it was: 60 gives 6 more, as true
// damage. What later steps add isn't in it.
void fightAtFullStrength(Strike& s) {
    if (s.source.FighterFullStack) hurt(&s.target, s.damage * fighter_strikes, &s.source, {.type = DamageType::True, .sort = s.effect.DS});
}

void engrave(Strike& s) {
    if (!s.source.Current_EngraverBuff || s.source.EngraverTriggered) return;
    s.source.Start_Engraver();
    s.target.AddBuff(s.source.Current_EngraverBuff, &s.source);
}

void finishEngraving(Strike& s) {
    // counts() would start over and fire again at the sixteenth hit; this goes past eight and
    // stays silent from then on. Only hits by a master are counted, since the perk is asked first.
    if (!s.source.Perk_Status_Engraver_Master || ++s.target.Engraver_Stack != engraver_hits) return;   // once: the count goes on
    showAt(middleOf(s.target), &N::ArmorBroken);
    s.give(&B::Engraver_Fin_Buff);
}

void infect(Strike& s) {
    if (s.source.Perk_Status_PlagueDoctor_Master) s.give(&B::Poison_Basic);
}

void harvest(Strike& s) {
    if (!s.source.Current_Harvestor_Buff || s.source.HarvestTriggered) return;
    s.source.Start_HarvestTimer();
    showAt(s.impact, &N::Soul_Explosion);
    // The added one lets a first harvest without souls strike for 0.1; nine souls make it 1.
    s.damage += static_cast<float>(s.source.MyUnitData->HarvestedSouls + 1) * each_soul_strikes;
}

// The numbers are shared with weaponRows(), so a row's step, not its place here, says when it
// runs. Moving one changes the damage: at 64 useAbilitySword() multiplies what bruise() added at
// 28, but not what hunt() adds at 65.
const StrikeRow rows[] = {
    {7, every_hit, defend},
    {18, every_hit, layTrap},
    {28, every_hit, bruise},
    {29, every_hit, kite},
    {30, every_hit, slayGiant},
    {31, every_hit, hitWithGiantBlood},
    {32, every_hit, roar},
    {33, every_hit, rollSooner},
    {64, every_hit, useAbilitySword},
    {65, every_hit, hunt},
    {66, every_hit, breakShield},
    {76, every_hit, knockDown},
    {77, every_hit, tormentTheSick},
    {78, every_hit, bashWithShield},
    {81, every_hit, brawl},
    {94, every_hit, clearMind},
    {95, every_hit, expose},
    {96, every_hit, huntMonster},
    {97, every_hit, callVassal},
    {98, every_hit, raiseRampart},
    {99, every_hit, shootCoins},
    {100, every_hit, burstPurse},
    {102, every_hit, fightOn},
    {103, every_hit, fightAtFullStrength},
    {105, every_hit, engrave},
    {106, every_hit, finishEngraving},
    {107, every_hit, infect},
    {109, every_hit, harvest},
};

// --- after the damage

struct Element {
    Ref<Buff> BuffManager::* buff;
    Ref<FX> NamedEffects::* effect;
};
// Pointers to members, because the buffs and effects hang on instances that exist only at run
// time, while the table is fixed at compile time.
constexpr Element elements[] = {{&B::Ignite_Basic, &N::FireEXP}, {&B::Freeze_Basic, &N::IcyEXP}, {&B::Elec_Basic, &N::ElecEXP}};

void unleashElement(Strike& s) {
    if (!s.source.Perk_Status_Elementalist_Master || s.source.Elementalist_IsInCooldown || !s.effect.isBasicAttack) return;
    s.source.Start_Elementalist_Cooldown();
    // One roll for the whole burst, so the buff and the picture match. The limits follow the three
    // rows above: a fourth needs a wider range to be picked.
    const Element& element = elements[Random::whole(0, 2)];
    for (Ref<Unit> enemy : enemiesAt(s, element_radius)) {
        // Each enemy pays by its own size: 1000 full health costs 30, 100 costs 3, before
        // TakeDamage() works on it.
        hitAgain(s, *enemy, full(*enemy) * element_strikes, DamageType::Elemental, DamageSort::Explosion);
        enemy->AddBuff((*B::instance).*element.buff, &s.source);
    }
    showAt(s.impact, element.effect);
}

void cleave(Strike& s) {
    Unit& source = s.source;
    if (source.Current_CleaveRatio <= 0 || !s.effect.isBasicAttack || source.Cleave_IsInCooldown) return;
    if (!Orvik_ChanceMaker::GetThisChanceResult(source.Current_CleaveChance)) return;
    source.Start_Cleave_Cooldown();
    const Ref<ItemData> weapon = weaponInHand(source);
    // Doesn't depend on s.damage: a ratio of 2 at level 10 gives 20 before the source's stats. The
    // critical hit is taken over from the blow and not rolled again.
    float damage = source.Give_Me_FromDMG(source.Current_CleaveRatio * static_cast<float>(source.MyUnitData->Level), DamageSort::Melee, s.crit,
                                          DamageType::Physical, weapon ? weapon->MyWeaponType : WeaponType::None, nullptr);
    if (!s.effect.isMelee) damage *= 0.5f;
    // At an attack speed of 0.7, 20 becomes 26; at 1 or above nothing is added or lost.
    damage += damage * std::max(1 - source.Final_Attack_Speed, 0.f);   // slow weapons cleave deeper
    showOn(&source, &N::Cleave);

    SlamStrike strike{.Radius = cleave_radius, .DMG = damage, .MidPointLaunch = true, .Can_Be_Dodged = true};
    if (PoolerManager::instance) strike.HitFX = PoolerManager::instance->Just_Hit;
    if (source.Perk_Status_Cleave_Master) strike.OnHitBuffz.push_back(B::instance->CleaveDebuff);
    source.Slam_Interval(strike, {.Interval = cleave_interval, .interval_Num = cleaves});
}

void discharge(Strike& s) {
    Unit &target = s.target, &source = s.source;
    if (source.MyUnitData->StatikStack < charged_with_static || source.Current_LightningRatio <= 0) return;
    // Built from the source's Current_DMG, not from this blow: at a ratio of 0.5, 30 gives 15, or
    // 30 when the target is Electricuted.
    const float damage = source.Current_LightningRatio * source.MyUnitData->Current_DMG * (target.Electricuted ? 2.f : 1.f);
    target.TakeDamage(damage, DamageType::Elemental, DamageSort::None, &source, s.impact, middleOf(source), false, source.Current_Elemental_Penetration, 0,
                      Melee_Special_Type::None, nullptr);
    s.give(&B::Stun_2);
    if (PoolerManager::instance) {
        const Ref<Object> muzzle = source.Current_Launch_FX_Point;
        PoolerManager::instance->SummonLightning(muzzle ? muzzle->position() : Vec3{middleOf(source)}, Vec3{s.impact}, lightning_seconds);
    }
    showAt(s.impact, &N::StatikImpact);
    source.ResetStatik();
}

void leaveDarkMatter(Strike& s) {
    Unit& source = s.source;
    // The list can hold twelve: eleven orbs still let one more in, and that twelfth sets off the
    // detonation below. At twelve nothing is added until the list has been shortened.
    if (source.DM_Exploding || source.Current_DarkMatterRatio <= 0 || source.DarkMatter_IsInCooldown || source.MyDarkMastters.size() > most_orbs) return;
    if (!PoolerManager::instance) return;
    source.Start_DarkMatter_Cooldown();
    source.MyDarkMastters.push_back(PoolerManager::instance->Summon_DarkMatter(s.impact + Random::inSphere().xy() * orb_scatter));
    if (source.MyDarkMastters.size() > most_orbs) source.Detonate_DM();
}

}  // namespace

std::vector<StrikeRow> perkRows() { return {std::begin(rows), std::end(rows)}; }

// These have no step numbers: they run in this order, each with its own conditions, and leave
// s.damage alone, as it has been dealt by now.
void followUp(Strike& s) {
    unleashElement(s);
    cleave(s);
    discharge(s);
    leaveDarkMatter(s);
}

void thunder(Strike& s) {
    Unit &target = s.target, &source = s.source;
    if (!source.ThunderStruck_OnHit_Enabled || source.ThunderOnHitCooldown) return;
    const Vec2 place{s.impact.x, target.position().y};
    showAt(place, &N::OnhitThunder);
    source.ThunderOnHitCooldown = true;
    source.StartThunderOnHitCooldown();

    // The thunder rolls its own critical hit, with 0.15 on top of the source's chance, whatever
    // the blow itself was.
    const bool crit = Orvik_ChanceMaker::GetThisChanceResult(source.Current_CritChance + thunder_crit);
    // Without a critical hit, a base of 40 on an Electricuted robot becomes 40 * 1.5 * 1.5 = 90,
    // and a quarter of it, 22.5, goes on to strengthened().
    float damage = source.GiveMeBasicThunderstruckDMG();
    if (target.isRobot) damage *= 1.5f;
    if (target.Electricuted) damage *= 1.5f;
    if (crit) damage *= source.Current_CritMultiplier;
    hurt(&target, strengthened(&source, damage * thunder_share, DamageType::Elemental, DamageSort::Ability), &source,
         {.type = DamageType::Elemental, .sort = DamageSort::Ability, .penetration = source.Current_Elemental_Penetration, .critical = s.crit, .from = s.impact});
    showAt(place, crit ? &N::OnhitThunder_Crit : &N::OnhitThunder);
    if (crit && SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->Crit, s.impact, 1);
}
