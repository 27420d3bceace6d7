// What single weapons do when they hit, each by the flag on its effect: most are a row of `rules`, the odd ones a function of `tricks`.
#include "buffs/buff_manager.h"
#include "combat/hits/deal_damage_private.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "items/item.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

// Durability is measured in points here, and a piece at exactly 90 still counts as well kept.
constexpr float well_kept = 90;          // durability
constexpr float out_of_sight = 1.5f;     // farther shots of the roach launcher gain nothing more
// Both are compared with Strike::distance(). The table's nearby and afar turn at `near`, while
// arm's length fighting, the Sig and the Desert Eagle turn at `close`.
constexpr float close = 0.2f, near = 0.3f;
constexpr int last_rounds = 10;

// the odd ones
constexpr float death_bringer_strikes = 0.01f;                                // of the target's full health, with the first hit
// The multiplier starts at 1 and gains 0.1 a stack, so it reaches its cap of 3 at 20 stacks.
constexpr float death_bringer_grows = 0.1f, death_bringer_most = 3;           // times, for each hit on the same one
constexpr int sig_hits = 15;
constexpr float sig_tears = 0.08f;                                            // of the target's full health, from afar
constexpr float far_flight = 0.85f;                                           // of a roach
constexpr float roach_eats = 0.2f, roach_eats_first = 0.05f;                  // of the missing health; of the full, after a far flight
constexpr float guitar_heard = 0.33f, guitar_pause = 2;                       // how far; seconds
constexpr int demon_hits = 3;
constexpr float demon_loses = 0.12f;                                          // of its full health
constexpr int trees_to_fell = 10;
constexpr float lumberjack_regains = 0.1f, lumberjack_strikes = 0.1f;         // of his full health; of what he has
constexpr float food_chance = 5;                                              // percent
constexpr int frightening_hits = 10;
constexpr float frightening_strikes = 0.03f, fear_chance = 33;                // of the target's full health; percent
constexpr float each_kill_costs = 0.2f, each_kill_strikes = 0.1f;             // points
constexpr float spear_reach = 0.15f, spear_drains = 0.03f;                    // from here on it stings; of the missing health
constexpr int deep_poison = 40;                                               // stacks
constexpr float cleaver_infests = 0.08f;                                      // of the health that is left
constexpr int hk_hits = 5;
constexpr float hk_strikes = 0.03f;                                           // of the target's full health
constexpr float bone_club_strikes = 0.01f, bone_club_drains = 0.05f;          // of his own full health; the latter from the stunned
constexpr float no_healing_strikes = 0.15f;                                   // of the missing health, for those who can't heal at all
constexpr float spikes_chance = 25, spikes_tear = 0.12f;                      // percent; of the health that is left
// From 0.15 to 0.75 the hook's multiplier climbs from 1 to 5; under 0.15 it falls below 1.
constexpr float full_pull_from = 0.75f, full_pull = 5;                        // how far; times
constexpr float stab_regains = 0.005f, stab_strikes = 0.03f;                  // of the target's missing health
constexpr int bone_dagger_hits = 5;
constexpr float each_poison_strikes = 0.0033f;                                // of the target's full health
constexpr float eagle_strikes_afar = 0.015f, eagle_strikes_close = 0.04f;     // of the health that is left; of the missing
constexpr float eagle_throws_chance = 15, shift_stuns_chance = 30;            // percent
constexpr float ghost_blade_costs = 0.15f, ghost_blade_strikes = 0.1f;        // of his own health; of the target's missing

using D = Deal_Damage;
using B = BuffManager;
using N = NamedEffects;

// Heals at once, but the damage is only added to the strike, so rows that run afterwards can still
// multiply or replace it.
void healAndHit(Strike& s, float amount) {
    heal(s.source, amount);
    s.damage += amount;
}

// Gives 0 to 4. Empty slots count as nothing, and the unit's basic attack item never counts, so
// bare hands can't pass for a well-kept weapon.
int wellKeptPieces(const Unit& unit) {
    int count = 0;
    for (const Shared<Item>& piece : {unit.Helmat, unit.Outfit, unit.Shield}) count += piece && piece->Current_Durability >= well_kept;
    const Shared<Item>& weapon = unit.CurrentWeapon;
    return count + (weapon && weapon->Current_Durability >= well_kept && weapon->MyItemData != unit.Basic_Attack_Item);
}

// --- weapons that hit harder or leave something behind: always, or when something is so

struct WeaponRule {
    // The row's place among all strike rows. No number is used twice across `rules` and `tricks`,
    // so a new row needs a free one.
    int step;
    // Says which flag on the effect the row belongs to. apply() doesn't test it; it is only handed
    // on in the StrikeRow.
    bool Deal_Damage::* weapon;
    bool (*when)(const Strike& strike) = nullptr;
    // The counter sits on the target, so everyone hitting the same target with that weapon feeds
    // the same count.
    int UnitPassives::* counted = nullptr;   // on whoever is hit, for those who do it at every so many hits
    int every = 0;
    // At 100 apply() skips the roll altogether.
    float chance = 100;                      // percent
    // Multiplies only the damage gathered so far, not the health shares below.
    float times = 1;
    // Fractions, not percent: 0.02 is 2%. They can be combined, as the XM8 does with full and
    // remaining health.
    float ofFullHealth = 0, ofHealth = 0, ofLostHealth = 0;   // shares of the target's, on top
    // These point to fields of BuffManager, not to buffs, so the table can be constant although
    // the buffs themselves exist only at run time. Null means no buff.
    Ref<Buff> BuffManager::* buffsItself = nullptr;
    Ref<Buff> BuffManager::* gives = nullptr;
    Ref<Buff> BuffManager::* givesToo = nullptr;
};

bool behind(const Strike& s) { return s.isFromBehind(); }
bool nearby(const Strike& s) { return s.distance() < near; }
// At exactly 0.3 a strike is neither nearby nor afar.
bool afar(const Strike& s) { return s.distance() > near; }
bool critical(const Strike& s) { return s.crit; }
// An empty magazine counts too, since only the upper limit is checked. Without a weapon there are
// no rounds to read, hence the first test.
bool onLastRounds(const Strike& s) { return s.source.CurrentWeapon && s.source.CurrentWeapon->Inserted_Ammo <= last_rounds; }
bool unclothed(const Strike& s) { return !s.source.Outfit; }
// Compares shares, not points: 90 of 200 (0.45) is worse off than 30 of 60 (0.5). Equal shares
// don't count.
bool worseOff(const Strike& s) { return healthShare(s.source) < healthShare(s.target); }

// Defence below zero counts as none.
bool unarmoured(const Strike& s) { return s.target.Current_PhysicalDefence <= 0; }
// A whole point must be gone, so a loss of 0.5 is not yet a wound.
bool hurtAlready(const Strike& s) { return missingHealth(s.target) >= 1; }
bool burning(const Strike& s) { return s.target.Ignited; }
bool bleeding(const Strike& s) { return s.target.Bleeding; }
bool attacking(const Strike& s) { return s.target.CurrentState == UnitState::Attacking || s.target.CurrentState == UnitState::Attacking_Strong; }
// Whatever is in hand without the Melee flag counts, be it a gun or not. The first test keeps out
// those with nothing in hand.
bool armedWithGun(const Strike& s) { return weaponInHand(s.target) && !holds(s.target, &ItemData::Melee); }
bool fightingAtArmsLength(const Strike& s) { return holds(s.target, &ItemData::Melee) && s.distance() < close; }
bool stunned(const Strike& s) { return s.target.Stuned; }
bool moving(const Strike& s) { return s.target.CurrentState == UnitState::Moving; }
bool big(const Strike& s) { return s.target.isBigBoy; }
bool beast(const Strike& s) { return s.target.isBeast; }
bool robot(const Strike& s) { return s.target.isRobot; }
bool zombie(const Strike& s) { return s.target.isZombie; }

// Must stay in static storage, because weaponRows() keeps references to these rows. As an example,
// a Musket strike of 40 from beyond 0.3 on a target with 100 full health becomes 40 * 1.5 + 100 *
// 0.07 = 67, and stuns.
constexpr WeaponRule rules[] = {
    {.step = 5, .weapon = &D::Shovel, .counted = &Unit::ShovelStack, .every = 5, .buffsItself = &B::Shovel_Buff, .gives = &B::Shovel_DeBuff},
    {.step = 10, .weapon = &D::G3SG1, .when = unarmoured, .ofFullHealth = 0.02f},
    {.step = 11, .weapon = &D::FireAxe, .when = burning, .times = 1.5f, .ofLostHealth = 0.05f},
    {.step = 12, .weapon = &D::isSigP320, .when = fightingAtArmsLength, .times = 2.5f, .ofHealth = 0.035f, .gives = &B::SigP320Debuff},
    {.step = 14, .weapon = &D::luger, .when = attacking, .times = 1.5f},
    {.step = 17, .weapon = &D::isMS, .counted = &Unit::MSStack, .every = 5, .ofLostHealth = 0.07f, .gives = &B::MSDebuff},
    {.step = 21, .weapon = &D::Barret, .when = big, .ofFullHealth = 0.12f},
    {.step = 22, .weapon = &D::HuntingSniperRifle, .when = beast, .times = 1.33f},
    {.step = 24, .weapon = &D::isStG44, .when = critical, .ofFullHealth = 0.01f},
    {.step = 25, .weapon = &D::isFNSCAR, .counted = &Unit::FNSCAR_Stack, .every = 10, .ofFullHealth = 0.05f, .gives = &B::FNSCAR_Debuff},
    {.step = 37, .weapon = &D::isMonkey, .when = robot, .times = 1.5f},
    {.step = 41, .weapon = &D::isM249, .when = onLastRounds, .ofLostHealth = 0.025f},
    {.step = 51, .weapon = &D::isRustyPipe, .when = stunned, .times = 1.75f, .gives = &B::TommyDebuff},
    {.step = 52, .weapon = &D::isSBS, .chance = 10, .gives = &B::Bleed1, .givesToo = &B::SBS_BleedDebuff},
    {.step = 53, .weapon = &D::isScrapBladePolearm, .when = moving, .times = 1.5f, .gives = &B::ScrapBladePolearm_Debuff},
    {.step = 54, .weapon = &D::BAZOOKA, .ofHealth = 0.06f},
    {.step = 57, .weapon = &D::isWoodenStick, .when = unclothed, .times = 2.5f},
    {.step = 58, .weapon = &D::isCrowbar, .when = zombie, .times = 1.5f},
    {.step = 60, .weapon = &D::Musket, .when = afar, .times = 1.5f, .ofFullHealth = 0.07f, .gives = &B::Stun_1},
    {.step = 67, .weapon = &D::isM4, .when = worseOff, .ofFullHealth = 0.015f},
    {.step = 70, .weapon = &D::isCombatKnife, .when = armedWithGun, .times = 1.3f},
    {.step = 71, .weapon = &D::isM16, .ofHealth = 0.01f},
    {.step = 72, .weapon = &D::isXM8, .ofFullHealth = 0.0033f, .ofHealth = 0.005f},
    {.step = 74, .weapon = &D::isWiredBaseballBat, .when = bleeding, .times = 1.5f},
    {.step = 75, .weapon = &D::ishalberd, .when = hurtAlready, .ofLostHealth = 0.05f},
    {.step = 80, .weapon = &D::isWoodenCrossbow, .ofFullHealth = 0.005f},
    {.step = 82, .weapon = &D::Bash, .chance = 15, .times = 1.5f, .gives = &B::Stun_2},
    {.step = 85, .weapon = &D::isRPG7, .when = behind, .times = 2},
    {.step = 88, .weapon = &D::isMP5, .when = behind, .times = 1.66f},
    {.step = 91, .weapon = &D::isMP40, .chance = 2, .times = 3},
    {.step = 93, .weapon = &D::isThrowingAxe, .ofHealth = 0.1f},
    {.step = 101, .weapon = &D::isPPSH, .when = nearby, .times = 2},
};

// The tests run from condition to counter to chance, and the first to fail leaves the strike
// untouched. A hit that fails `when` is therefore not counted, while one that fails the roll would
// be.
void apply(const WeaponRule& rule, Strike& s) {
    if (rule.when && !rule.when(s)) return;
    if (rule.counted && !counts(s.target.*rule.counted, rule.every)) return;
    if (rule.chance < 100 && !succeeds(rule.chance)) return;
    // reckoned before the buffs change anybody
    const float onTop = full(s.target) * rule.ofFullHealth + hp(s.target) * rule.ofHealth + missingHealth(s.target) * rule.ofLostHealth;
    // The shares are added after multiplying. SigP320 at arm's length with 20 damage on 200
    // remaining health gives 20 * 2.5 + 200 * 0.035 = 57.
    s.damage = s.damage * rule.times + onTop;
    if (rule.buffsItself) s.giveSelf(rule.buffsItself);
    // Most rows give one buff or none, so null entries are passed over.
    for (const auto buff : {rule.gives, rule.givesToo})
        if (buff) s.give(buff);
}

// --- all others

void bringDeath(Strike& s) {
    int& stack = s.source.DeathBringerStack;
    // With 5 stacks and a target of 1000 full health this adds 1000 * 0.01 * 1.5 = 15; from 20
    // stacks on it stays at 30.
    s.damage += full(s.target) * death_bringer_strikes * std::min(1 + death_bringer_grows * static_cast<float>(stack), death_bringer_most);
    // Targets are told apart by address alone; the remembered pointer is never followed here.
    if (s.source.DeathBringer_Target == &s.target) {
        ++stack;
    } else {
        s.source.DeathBringer_Target = &s.target;
        stack = 0;
    }
}

void hitWithSig(Strike& s) {
    // Distance matters only on the hit that completes the count: up close it breaks armour without
    // extra damage, from 0.2 on it tears health instead.
    if (!counts(s.target.SigStack, sig_hits)) return;
    if (s.distance() < close) {
        s.give(&B::Sig1);
        s.give(&B::Sig2);
        showAt(middleOf(s.target), &N::ArmorBroken);
    } else {
        showAt(s.impact, &N::RedSlash);
        s.damage += full(s.target) * sig_tears;
    }
}

// The farther the roach has flown, the more it eats.
void launchRoach(Strike& s) {
    // Capped first, so the fraction below never exceeds 1. After a flight of 1.2, a target missing
    // 100 of 200 loses 1.2 / 1.5 * 0.2 * 100 = 16, and 10 more for having passed 0.85.
    const float distance = std::min(s.distance(), out_of_sight);
    float bite = distance / out_of_sight * roach_eats * missingHealth(s.target);
    if (distance > far_flight) {
        // Only the sound depends on the player and the sound manager; the extra bite comes either
        // way.
        if (s.source.isPlayer && SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->Crit, s.source.position().xy(), 1);
        bite += full(s.target) * roach_eats_first;
    }
    s.damage += bite;
}

// Adds no damage: the hit merely sets off a buff for the team around the player of the guitar, not
// around the target. The pause starts even if nobody was in reach.
void playGuitar(Strike& s) {
    if (s.source.GuitarPassive_IsInCooldown) return;
    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(s.source.position().xy(), guitar_heard, s.source.MyUnitData->Team))
        one->AddBuff(B::instance->GuitarBuff, &s.source);
    s.source.Start_GuitarPassive_Cooldown(guitar_pause);
}

void huntDemons(Strike& s) {
    // On the hit that completes the count the shooter also gets a tumble back, and a target of 500
    // full health takes 60 more.
    if (!counts(s.target.DeamonHunterStack, demon_hits)) return;
    showAt(s.impact, &N::DeamonHunterHit);
    s.source.RestoreTumbleStack(1);
    s.damage += full(s.target) * demon_loses;
}

void fellTree(Strike& s) {
    // The stack is only read and spent here, not raised. During the cooldown it is kept, so a full
    // stack waits for the next hit after it.
    if (s.source.LumberjackBonus_IsInCooldown || s.source.Lumberjack_Stack < trees_to_fell) return;
    s.source.Start_LumberjackBonusTimer();
    s.source.Lumberjack_Stack = 0;
    s.give(&B::Stun_1);
    GameManager::instance->LaunchThisUnit(&s.target, &s.source, 30, 40);
    showAt(s.impact, &N::StrongHit);
    // Taken before healing, or the heal would raise the blow: at 400 of 1000 health he strikes for
    // 40 more, while after regaining 100 it would be 50.
    const float strength = hp(s.source);
    heal(s.source, full(s.source) * lumberjack_regains);
    s.damage += strength * lumberjack_strikes;
}

void findFood(Strike& s) {
    // The roll comes last and the flag is set only on success, so a target can be hit until it
    // yields food, but then not again while the flag stands.
    if (s.target.CookingTriggered || s.target.isPlayer || !succeeds(food_chance)) return;
    s.target.CookingTriggered = true;
    if (ItemDataManager::instance) ItemDataManager::instance->Give_Random_Food(&s.target);
}

void useStaffOfTruth(Strike& s) {
    // The cleansing is for the wielder, not the target, and the strike's damage stays as it is.
    if (s.source.StaffOfTruthInCooldown) return;
    s.source.Start_StaffOfTruthTimer();
    s.source.Cleanse();
}

void frighten(Strike& s) {
    if (!counts(s.target.MGStack, frightening_hits)) return;
    s.damage += full(s.target) * frightening_strikes;
    // Rolled only on the hit that completes the count, so fear is rarer than its 33 percent
    // suggests.
    if (succeeds(fear_chance)) s.give(&B::Fear_Of_Fire);
}

// The mace remembers whom it has killed, and wants its share.
void feedMalac(Strike& s) {
    const float kills = static_cast<float>(s.source.MyUnitData->MalacKillCount);
    if (kills <= 0) return;
    // The holder is both victim and striker here, and his own penetration works against him. With
    // 10 kills he is hit for 2 points and adds 1 to the strike.
    hurt(&s.source, kills * each_kill_costs, &s.source, {.type = DamageType::Physical, .sort = DamageSort::Melee, .penetration = s.source.Current_Physical_Penetration});
    s.damage += kills * each_kill_strikes;
}

void sting(Strike& s) {
    // Measured only sideways, from the holder to the point of impact, unlike the other weapons,
    // which use distance().
    if (std::abs(s.source.position().x - s.impact.x) <= spear_reach) return;
    s.give(&B::Poison_2);
    const Shared<Buff_Use> poison = s.target.CurrentlyAppliedPoison;
    // The poison is looked up after the new dose has been given, and may be null. With 200 health
    // missing this drains 6, or 12 from 40 stacks on.
    healAndHit(s, missingHealth(s.target) * spear_drains * (poison && poison->Current_Buff_Stack >= deep_poison ? 2.f : 1.f));
}

void infest(Strike& s) {
    if (s.source.InfestedCleaverTriggered) return;
    s.source.Start_InfestedCleaverTimer();
    // Dealt at once as an elemental hit of its own instead of being added to s.damage, so no other
    // row's multiplier touches it.
    s.target.TakeDamage(hp(s.target) * cleaver_infests, DamageType::Elemental, DamageSort::Melee, &s.source, s.impact, s.origin, false, 0, 0, Melee_Special_Type::None, nullptr);
}

void hitWithHK(Strike& s) {
    // While the timer runs the counter isn't reached, so hits in that time don't count towards the
    // next five.
    if (s.target.HKTriggered || !counts(s.target.HK_Stack, hk_hits)) return;
    s.target.Start_HKTimer();
    s.give(&B::HK_DeBuff);
    s.damage += full(s.target) * hk_strikes;
}

void humble(Strike& s) {
    // Works only against a target with the larger share of health; equals are spared. The cooldown
    // is the target's, so it holds for all who wield the hammer against it.
    if (s.target.DGHammerDeDuffCooldown || healthShare(s.target) <= healthShare(s.source)) return;
    s.target.Start_DGHammerDeDuffCooldown();
    s.give(&B::Stun_1);
    s.give(&B::DGDebuff);
}

void boneClub(Strike& s) {
    // This part comes with every hit, stunned or not. At 1000 full health it is 10; the drain adds
    // another 50 and heals as much.
    s.damage += full(s.source) * bone_club_strikes;
    if (!s.target.Stuned || s.source.BoneClubIsInCooldwon) return;
    s.source.Start_BoneClubTimer();
    healAndHit(s, full(s.source) * bone_club_drains);
}

void huntWounded(Strike& s) {
    if (s.target.Current_Healing_Ratio >= 1 || s.target.HuntingBowPassive_IsInCooldown) return;
    s.target.Start_HuntingBowPassive_Cooldown();
    // The less the target can heal, the more it takes: at a ratio of 0.4 it is 0.6 * 0.15 = 9% of
    // the missing health. The test for 1 or more above keeps the factor from turning negative.
    s.damage += missingHealth(s.target) * (1 - s.target.Current_Healing_Ratio) * no_healing_strikes;
}

void openWound(Strike& s) {
    if (!s.target.Bleeding || !succeeds(spikes_chance)) return;
    showAt(s.impact, &N::RedSlash);
    s.target.AddBuff(s.effect.SpikedStickDeBuff, &s.source);
    s.damage += hp(s.target) * spikes_tear;
}

// A hook pulls harder from afar, but never less than its own weight.
void hook(Strike& s) {
    const float least = s.carried * (s.effect.isTentacle ? 2.f : 1.f);
    // 10 damage at a distance of 0.3 becomes 10 * 0.4 * 5 = 20. The floor is taken from s.carried,
    // not from the damage gathered so far, and is doubled for tentacles.
    s.damage = std::max(s.damage * std::min(s.distance() / full_pull_from, 1.f) * full_pull, least);
}

void stabAndRun(Strike& s) {
    if (!s.isFromBehind()) return;
    const float lost = missingHealth(s.target);
    heal(s.source, lost * stab_regains);
    s.damage += lost * stab_strikes;
    // The cooldown holds back only the burst of speed; healing and extra damage come with every
    // stab from behind.
    if (s.source.KG9BuffCooldown) return;
    s.source.Start_KG9BuffCooldown();
    s.giveSelf(&B::KG9_MOVEMENTBuff);
}

void boneDagger(Strike& s) {
    if (s.isFromBehind()) s.give(&B::Poison_Basic);
    // Checked after the poisoning above, so a stab from behind can profit from its own poison if
    // that takes hold at once. The counter comes last and moves only while the target is poisoned
    // and the dagger ready.
    if (!s.target.Poisoned || s.source.BoneDaggerStrikeIsInCooldwon || !counts(s.target.BoneDaggerStack, bone_dagger_hits)) return;
    s.source.Start_BoneDaggerStrikeTimer();
    showAt(s.impact, &N::BoneDaggerStrikeFX);
    const Shared<Buff_Use> poison = s.target.CurrentlyAppliedPoison;
    // 20 stacks on a target of 300 full health add 300 * 0.0033 * 20 = 19.8.
    if (poison) s.damage += full(s.target) * each_poison_strikes * static_cast<float>(poison->Current_Buff_Stack);
}

void desertEagle(Strike& s) {
    // From afar it is best against the healthy, up close against the wounded, since one share is
    // of the remaining and the other of the missing health.
    if (s.distance() >= close) {
        s.damage += hp(s.target) * eagle_strikes_afar;
        return;
    }
    // Read before the throw, so nothing the launch does to the target can change the sum.
    const float lost = missingHealth(s.target);
    if (succeeds(eagle_throws_chance)) GameManager::instance->LaunchThisUnit(&s.target, &s.source, 25, 35);
    s.damage += lost * eagle_strikes_close;
}

void strikeFromTheShift(Strike& s) {
    if (s.source.PhaseShift_OnHitStun_Enabled && succeeds(shift_stuns_chance)) s.give(&B::Stun_2);
    // Stores the damage as it stands at this row; what later rows add is not in it. The strike
    // itself is unchanged.
    if (s.source.PhaseShift_Explosion_Enabled) s.source.PhaseShift_DMG_Stack += s.damage;
}

// The ghost blade cuts both ways.
void payGhostBlade(Strike& s) {
    // Booked to Fake_Enemy, so the wielder isn't named as his own attacker. The cost is a share of
    // his present health and shrinks with it: 15 at 100, 7.5 at 50.
    hurt(&s.source, hp(s.source) * ghost_blade_costs, GameManager::instance->Fake_Enemy, {.type = DamageType::Physical, .sort = DamageSort::Melee});
    s.damage += missingHealth(s.target) * ghost_blade_strikes;
}

// Rows under every_hit have no weapon flag and do their own checking. Step 69 replaces the damage
// instead of adding to it, so whatever ran before it is lost when its ratio is set. The Minigun
// multiplies before its stack grows: from an empty stack the hits count 1, 1.01, 1.02 times.
const StrikeRow tricks[] = {
    {1, &D::isMinigun, [](Strike& s) { s.damage *= 1 + s.source.MinigunDamageStack; s.source.MinigunDamageStack += 0.01f; }},
    {2, &D::isIronHammer, [](Strike& s) { s.damage *= 1 + 0.1f * static_cast<float>(wellKeptPieces(s.source)); }},
    {3, &D::DeathBringer, bringDeath},
    {4, &D::Colt45, [](Strike& s) { healAndHit(s, missingHealth(s.source) * 0.05f); }},
    {6, &D::CombatMace, [](Strike& s) {
        // Rolled before counting, so only hits that stun move the counter towards the debuff.
        if (!succeeds(25)) return;
        s.give(&B::Stun_1);
        s.damage += full(s.source) * 0.01f;
        if (counts(s.target.CombatMaceStack, 3)) s.give(&B::CombatMaceDebuff);
    }},
    {8, &D::CombatSword, [](Strike& s) { s.damage *= 1 + s.source.Current_DodgeChance * 0.5f; }},
    {9, &D::PitchFork, [](Strike& s) { s.damage *= (s.target.isHuman ? 1 : 1.33f) * (s.target.Ignited ? 1.33f : 1); }},
    {13, &D::isTrap, [](Strike& s) { s.damage *= s.source.Current_TrapDMG_Ratio; }},
    {15, &D::isSig, hitWithSig},
    {16, &D::isZastava, [](Strike& s) { s.damage *= 1 + std::max(s.source.Current_MovmentSpeed_Ratio - 1, 0.f) * 0.35f; }},
    {19, &D::RoachGNL, launchRoach},
    {20, &D::DregmoorMace, [](Strike& s) { s.damage += (s.target.Current_PhysicalDefence + s.target.Current_ElementalDefence) * 0.025f; }},
    {23, &D::UZI, [](Strike& s) { if (!s.source.UZICooldown) { s.source.Start_UZICooldownTimer(); s.giveSelf(&B::UZI_Buff); } }},
    {26, &D::isRangerBow, [](Strike& s) { if (succeeds(20)) s.source.RestoreTumbleStack(1); }},
    {27, &D::isGuitar, playGuitar},
    {34, &D::isCombatCrossbow, [](Strike& s) { s.damage *= std::min(s.distance() + 1, 2.5f); }},
    {35, &D::SavageAxe, [](Strike& s) { s.damage += missingHealth(s.source) * 0.08f; }},
    {36, &D::isDeamonHunterCrossbow, huntDemons},
    {38, &D::isLumberjackAxe, fellTree},
    {39, every_hit, findFood},
    {40, &D::isStaffOfTruth, useStaffOfTruth},
    {42, &D::isMG42, frighten},
    {43, &D::MaceOfMalac, feedMalac},
    {44, &D::isProtonGun, [](Strike& s) {
        // Any one of the three is enough. The share of missing health is multiplied as well: 10
        // damage with 100 missing gives 27.5 against these, and 5.5 against others.
        const bool isUncanny = s.target.Invisible || s.target.isZombie || s.target.isCaveDweller;
        s.damage = (s.damage + missingHealth(s.target) * 0.01f) * (isUncanny ? 2.5f : 0.5f);
    }},
    {45, &D::isHuntingCrossbow, [](Strike& s) {
        // Enemies of the Normal class are left alone. For the rest the change goes into the
        // target's unit data rather than a buff, and nothing here gives it back.
        if (s.target.MyUnitData->MyEnemyClass == EnemyClass::Normal) return;
        s.target.MyUnitData->Origin_PhysicalDefence -= 0.03f;
        s.target.MyUnitData->Origin_ElementalDefence -= 0.03f;
    }},
    {46, &D::BoneSpear, sting},
    {47, &D::is44Mag, [](Strike& s) { if (s.distance() < 0.25f) { GameManager::instance->PushThisUnit(&s.target, &s.source, 33); s.damage *= 1.33f; } }},
    {48, &D::InfestedCleaver, infest},
    {49, &D::HK417, hitWithHK},
    {50, &D::DregmoorHammer, humble},
    {55, &D::isTommyGun, [](Strike& s) {
        // The roll stands before the check for stun, so a stun that takes hold at once already
        // doubles this hit.
        if (healthShare(s.target) > healthShare(s.source) && succeeds(15)) s.give(&B::Stun_1);
        if (s.target.Stuned) s.damage *= 2;
    }},
    {56, &D::isJustScythe, [](Strike& s) { if (s.target.Bleeding) s.target.AddBuff(s.effect.JustScytheSlow, &s.source); }},
    {59, &D::isBren, [](Strike& s) { s.damage *= 1 + std::clamp(s.target.Current_MovmentSpeed_Ratio - 1, 0.f, 0.66f); }},
    {61, &D::BoneClub, boneClub},
    {62, &D::isHuntingBow, huntWounded},
    {63, &D::isSpikedStick, openWound},
    {68, every_hit, [](Strike& s) { if (s.effect.Lost_HP_BonusDamage_Ratio > 0) s.damage += s.effect.Lost_HP_BonusDamage_Ratio * missingHealth(s.target); }},
    {69, every_hit, [](Strike& s) { if (s.effect.Max_Hp_DMG_Ratio > 0) s.damage = s.effect.Max_Hp_DMG_Ratio * full(s.target); }},
    {73, &D::isCombatAxe, [](Strike& s) {
        // Exactly half still gets the bonus; only below it the axe does nothing special.
        if (healthShare(s.target) < 0.5f) return;
        s.target.AddBuff(B::instance->CombatAxeBleedingDebuff, &s.target);
        s.damage *= 1.33f;
    }},
    {79, &D::isWoodenBow, [](Strike& s) { heal(s.source, full(s.source) * 0.005f); }},
    {83, &D::isHook, hook},
    {84, &D::isSilencer, [](Strike& s) { s.damage *= s.isFromBehind() ? 1.25f : 0.25f; }},
    {86, &D::isKG_9, stabAndRun},
    {87, &D::BoneDagger, boneDagger},
    {89, &D::isP90, [](Strike& s) { if (succeeds(5)) s.source.RestoreTumbleStack(1); }},
    {90, &D::isDesertEagle, desertEagle},
    {92, &D::isThrowingDagger, [](Strike& s) { s.damage = s.damage * (s.isFromBehind() ? 2.f : 1.f) + missingHealth(s.target) * 0.05f; }},
    {104, &D::isPhaseShiftAttack, strikeFromTheShift},
    {108, &D::isGhostBlade, payGhostBlade},
    {110, &D::isHatchet, [](Strike& s) { if (healthShare(s.source) <= 0.33f) heal(s.source, s.damage * 0.1f); }},
};

}  // namespace

// Joins both tables into one list of rows, each with its step, its flag and what to do. The list
// is not sorted by step: all of `tricks` come first, so step 5 from `rules` stands after step 110.
std::vector<StrikeRow> weaponRows() {
    std::vector<StrikeRow> rows(std::begin(tricks), std::end(tricks));
    // Each function keeps a reference to its rule, not a copy. That holds because `rules` lives as
    // long as the program; a local or temporary table would leave the references dangling.
    for (const WeaponRule& rule : rules) rows.push_back({rule.step, rule.weapon, [&rule](Strike& strike) { apply(rule, strike); }});
    return rows;
}
