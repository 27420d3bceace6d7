// From the first touch to the damage that comes to the defence: what a hit sets off, what stops it, and what makes it
// heavier or lighter before armour counts.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/damage_taken_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "items/item.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

// Decides what a blow sets off, whether it is stopped, and how heavy it is before protection
// counts. The three stages, feelStruck, isBlocked and shape, work on one Hit and change its
// damage, type and fromBehind as they go. Effects with a pause keep their cooldown flag on one of
// the two units, and which one decides who shares the pause. Multipliers and flat additions are
// mixed in shape, so moving a step changes the result. Some steps deal damage of their own, to
// bystanders or to the attacker himself.
constexpr float low_health = 0.33f, sound_health = 0.75f;   // shares

constexpr float hunter_dodges = 15, pan_parries = 10;        // percent
// Goes through isLucky, unlike the two percentages above, which go through succeeds.
constexpr float scrap_shield_holds = 0.2f;
constexpr float marshal_seconds = 3, titanium_seconds = 3, curse_seconds = 2;

// Who is below the level of the place suffers more and strikes less, and less again for each level that his target is below it.
constexpr float suffered_below_level = 0.5f, strikes_less_below_level = 0.25f, less_per_level = 0.02f, dealt_at_level = 1.05f;

constexpr float ak74_chance = 25;                            // percent, for each of its two tricks
constexpr float loner = 1.05f, in_company = 0.9f;
constexpr float repentance = 0.03f;                          // of the health of whoever repents

constexpr float deep_cut_chance = 15;                        // percent
constexpr float assassins_share = 0.15f;                     // of the missing health

constexpr float mark_damage = 0.025f, mark_radius = 0.2f;    // share of full health
constexpr float first_missile_seconds = 2, next_missile_seconds = 0.1f;

bool isLucky(float chance) { return Orvik_ChanceMaker::GetThisChanceResult(chance); }
bool isNobody(const Unit& unit) { return &unit == GameManager::instance->Fake_Enemy.get(); }
float level(const Unit& unit) { return static_cast<float>(unit.MyUnitData->Level); }

// --- being struck

void cheer(const Hit& hit) {
    // The three cases are independent, so a single blow may draw more than one cheer.
    const Ref<SoundManager> sounds = SoundManager::instance;
    if (!sounds) return;
    if (hit.attacker.isPlayer && hit.attacker.MyUnitData->PitFighting) sounds->PitFightingCheer();
    if (hit.target.isPlayer && hit.target.MyUnitData->PitFighting) sounds->PitFightingCheer();
    if (hit.target.isGladiator) sounds->PitFightingCheer();
}

// Whoever is in danger gets a shield, and so does his companion or master.
void callShielder(Unit& unit) {
    // The unit's own buff and the one of its master are separate chances, and one blow may use
    // both. The cooldown belongs to whoever gives the buff, so a master who has just shielded
    // himself can't shield his companion until it ends.
    if (healthShare(unit) > low_health) return;
    if (unit.CurrentShielderBuff && !unit.ShielderCooldown) {
        unit.Start_ShielderCooldownTimer();
        unit.AddBuff(unit.CurrentShielderBuff, &unit);
        if (unit.Current_Companion) unit.Current_Companion->AddBuff(unit.CurrentShielderBuff, &unit);
    }
    const Ref<Unit> master = unit.isCompanion ? unit.Master_To_Defend : nullptr;
    if (!master || !master->CurrentShielderBuff || master->ShielderCooldown) return;
    master->Start_ShielderCooldownTimer();
    unit.AddBuff(master->CurrentShielderBuff, &unit);
    master->AddBuff(master->CurrentShielderBuff, &unit);
}

// A grade between the whole ones starts the pause, but gives nothing.
void bless(const Hit& hit) {
    Unit& unit = hit.target;
    const float grade = unit.Current_BlessLevel;
    if (hit.overTime() || unit.Blessing_IsInCooldown || grade <= 0) return;
    unit.Start_Blessing_Cooldown();
    const BuffManager& buffs = *BuffManager::instance;
    // The buff's number is one above the grade: 1 gives Bless_2. A grade of 1.5 matches none of
    // these, while 3.5 still gives Bless_4.
    if (grade == 1) unit.AddBuff(buffs.Bless_2, &unit);
    else if (grade == 2) unit.AddBuff(buffs.Bless_3, &unit);
    else if (grade >= 3) unit.AddBuff(buffs.Bless_4, &unit);
}

// --- being stopped

bool stop(const Hit& hit, bool rings = true) {
    // The result is true in every case, so that isBlocked can return the call directly. Damage
    // over time shows the word but doesn't ring, and neither does a caller that passes false.
    if (rings && !hit.overTime()) showAt(hit.impact, &NamedEffects::Ting_FX);
    showWord(hit.target, &NamedTexts::Immune);
    return true;
}

// Doesn't stop the hit; it only gives the buff, at most once per cooldown.
void useTitaniumShield(const Hit& hit) {
    Unit& unit = hit.target;
    if (!wears(unit.Shield, &ItemData::TataniumShield) || hit.overTime() || unit.TTS_IsInCooldown) return;
    unit.Start_TTS_Cooldown(titanium_seconds);
    unit.AddBuff(BuffManager::instance->TitaniumBuff, &unit);
}

// The marshal shoots a cartridge out of his opponent's weapon.
void disarm(const Hit& hit) {
    Unit &unit = hit.target, &marshal = hit.attacker;
    if (!wears(marshal.Helmat, &ItemData::MarshalHat) || !hit.weapon || marshal.MarshalHatPassiveTriggered) return;
    // Tested before the timer starts, so an opponent without a loaded round doesn't use up the
    // marshal's passive.
    if (!needsAmmunition(unit) || unit.CurrentWeapon->Inserted_Ammo < 1) return;
    marshal.Start_MarshalHatPassiveTimer();
    unit.CurrentWeapon->Inserted_Ammo -= 1;
    unit.AmmoCheck();
}

void useClothes(const Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    const BuffManager& buffs = *BuffManager::instance;
    if (wears(attacker.Outfit, &ItemData::MarshalOutfit) && !attacker.OnAttackMarshal_IsInCooldown) {
        attacker.Start_OnAttackMarshal_Cooldown(marshal_seconds);
        unit.AddBuff(buffs.Marshal_Debuff, &attacker);
        attacker.AddBuff(buffs.Marshal_Buff, &attacker);
    }
    // The pause is kept on the attacker and not on the wearer, so several attackers can each be
    // cursed in turn.
    if (wears(unit.Outfit, &ItemData::LillithArmor) && attacker.MyUnitData->Alive && !attacker.LillithArmorPassive_IsInCooldown) {
        attacker.Start_LillithArmorPassive_Cooldown(curse_seconds);
        attacker.AddBuff(buffs.LillithArmorCurse, &unit);
    }
}

// --- the weight of the blow

void weighLevels(Hit& hit) {
    // Works with the level of the scene, not with the difference between the two fighters. In a
    // scene of level 20 an attacker below it who strikes a target of level 10 deals 100 * 0.75 *
    // (1 - 10 * 0.02) = 60. A target above the level of the scene makes the last factor greater
    // than 1.
    const Unit &unit = hit.target, &attacker = hit.attacker;
    const float place = static_cast<float>(SceneLoader::instance->CurrentSceneLevel);
    if (isOnPlayersSide(unit) && level(unit) < place) hit.damage += hit.damage * suffered_below_level;
    if (isOnPlayersSide(attacker) && level(attacker) < place) {
        hit.damage -= hit.damage * strikes_less_below_level;
        // The target's level counts here, not the attacker's. Without the floor a target more than
        // 50 levels below the scene would turn the damage negative.
        hit.damage *= std::max(1 - (place - level(unit)) * less_per_level, 0.f);   // however far below: a hit never heals
    } else if (place >= 1 && attacker.isPlayer) {
        hit.damage *= dealt_at_level;
    }
}

void useWeapon(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    if (!hit.weapon) return;
    if (hit.weapon->isAK74) {
        // Two separate rolls: one shot may become True damage, gain 3% of the target's full
        // health, both or neither.
        if (succeeds(ak74_chance)) hit.type = DamageType::True;
        if (succeeds(ak74_chance)) hit.damage += 0.03f * unit.Current_Max_HP;
    }
    if (wears(attacker.Outfit, &ItemData::isCOLRepentingCloth) && !unit.COLRepentingClothPassive_IsInCooldown) {
        unit.Start_COLRepentingClothPassive_IsInCooldown();
        // Worked out before hurt lowers the attacker's health. With 200 health left, 6 is added to
        // the blow and the same 6 is dealt to the attacker. The cooldown sits on the target, so
        // another target can set it off at once.
        const float penance = repentance * attacker.MyUnitData->Current_HP;
        hit.damage += penance;
        hurt(&attacker, penance, &attacker);
    }
}

void weighSituation(Hit& hit) {
    const Unit &unit = hit.target, &attacker = hit.attacker;
    float& damage = hit.damage;
    // This comes after isBlocked, so a hit that turns True here has already passed the blocks that
    // ask for True damage. It comes before the bonuses for True damage below and in weighKinds,
    // which therefore count.
    if (isLucky(attacker.Current_AncientWeaponRatio)) hit.type = DamageType::True;
    weighLevels(hit);
    if (attacker.Perk_Status_GiantSlayer_Master && unit.isBigBoy) damage *= 1.15f;
    if (wears(attacker.Outfit, &ItemData::HCSuit) && healthShare(attacker) > healthShare(unit)) damage *= 1.15f;
    if (unit.isRobot && attacker.isHacker) damage *= 1.25f;
    if (unit.Control_Cursed) damage *= 2;
    if (holds(unit, &ItemData::isDeamonHunterCrossBow)) damage *= 1.5f;
    if (unit.Reloading) damage *= 1.15f;
    // Its flat additions are raised by the multipliers that follow, but not by those above.
    useWeapon(hit);
    // Adds 133%, so 100 becomes 233, unlike the factor of 1.33 in the next line. The same club
    // protects its holder in reduce while he is attacking.
    if (holds(unit, &ItemData::Trenchclub) && unit.CurrentState == UnitState::Moving) damage += damage * 1.33f;
    if (attacker.Perk_Status_BloodLustMaster && attacker.Bleeding) damage *= 1.33f;
    if (attacker.Current_33DMG_Ratio > 0 && healthShare(attacker) <= low_health) damage += attacker.Current_33DMG_Ratio * damage;
    // A player without a companion gets neither factor; the bonus is for one whose companion is
    // dead.
    if (attacker.isPlayer && attacker.Current_Companion) damage *= attacker.Current_Companion->MyUnitData->Alive ? in_company : loner;
    // Damage over time from a companion counts half, on top of the target's own ratio.
    if (hit.overTime()) damage *= unit.Current_DOTDMGTakenRatio * (attacker.isCompanion ? 0.5f : 1);
    if (attacker.isArcherMilitia) damage += 0.02f * unit.Current_Max_HP;
    // A ratio of 1 or less is ignored, so it can't weaken True damage.
    if (hit.type == DamageType::True && attacker.Current_TrueDamageRatio > 1) damage *= attacker.Current_TrueDamageRatio;
    if (attacker.isZombie && unit.isSteve) damage *= 1.5f;
}

// Ratios above 1 count here; those below protect later, with the defence.
void weighKinds(Hit& hit) {
    const Unit &unit = hit.target, &attacker = hit.attacker;
    float& damage = hit.damage;
    // The floor of 1 is the counterpart of relief in the defence: a ratio of 1.2 raises the damage
    // here, while 0.8 changes nothing here and adds 0.2 to the protection there. Dropping it would
    // count a low ratio twice.
    if (hit.sort == DamageSort::Range) damage *= std::max(unit.Current_DMGTaken_Range_Ratio, 1.f);
    if (hit.sort == DamageSort::Melee) damage *= std::max(unit.Current_DMGTaken_Melee_Ratio, 1.f);
    if (hit.type == DamageType::Elemental) damage *= unit.Current_Ele_DMGTaken_Ratio * std::max(unit.Current_DMGTaken_Elemental_Ratio, 1.f);
    if (hit.sort == DamageSort::Ability) damage *= unit.Current_AbilityDMG_TakenRatio;
    if (hit.crit) damage *= unit.Current_Crit_DMGTaken_Ratio;
    if (hit.type == DamageType::True && attacker.Perk_Status_Trueman_Master && healthShare(unit) >= sound_health) damage *= 1.5f;
    if (unit.isBeast && attacker.Current_DMG_To_Beast_Ratio > 0) damage *= attacker.Current_DMG_To_Beast_Ratio;
    const float toItsKind = unit.isHuman ? attacker.Current_DMG_To_Human_Ratio : attacker.Current_DMG_To_NOTHuman_Ratio;
    // A ratio of 0 or less is skipped, so an unset bonus doesn't wipe out the damage.
    if (toItsKind > 0) damage *= toItsKind;
    if (hit.sort == DamageSort::Explosion) damage *= std::max(unit.Current_DMGTaken_EXP_Ratio, 1.f);
}

// Needs hit.weapon, which it reads without a test; comesFromBehind guarantees it. A backstab of
// 0.5 with a dagger turns 100 into 150 and then 225, before the target's own ratio.
void stab(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    const BuffManager& buffs = *BuffManager::instance;
    hit.damage += hit.damage * hit.backstab;
    if (hit.weapon->isDagger) {
        hit.damage *= 1.5f;
        if (hit.weapon->SwordFishDagger) {
            unit.AddBuff(buffs.Bleed1, &attacker);
            if (succeeds(deep_cut_chance)) {
                // Asked before Stun_1 is given, so a deep cut that itself stuns the target doesn't
                // earn the heavier bleeding and the extra half. Those need a target that was
                // stunned already.
                if (unit.Stuned) {
                    unit.AddBuff(buffs.Bleed4, &attacker);
                    hit.damage *= 1.5f;
                }
                unit.AddBuff(buffs.Stun_1, &attacker);
            }
        }
    }
    hit.damage *= unit.Current_BackstapDMGTaken;
    // The pause is on the target, so all assassins who strike it share one. The share of missing
    // health is added after the multipliers above and isn't raised by them.
    if (attacker.Perk_Status_Assassin_Master && !unit.AMW_DMG_Cooldown) {
        unit.StartAssassinMasterDMGCoolDown();
        hit.damage += missingHealth(unit) * assassins_share;
        showAt(hit.impact, &NamedEffects::AssImpact);
    }
    // Read later by the defence: it opens the reduction against backstabs and closes the row for a
    // carried shield.
    hit.fromBehind = true;
}

bool comesFromBehind(const Hit& hit) {
    if (hit.sort == DamageSort::Explosion || hit.overTime() || !hit.weapon) return false;
    // Only the horizontal position counts. A target that looks right is struck from behind when
    // the attacker stands at a smaller x; at equal x it is no backstab.
    const float from = hit.attacker.position().x, to = hit.target.position().x;
    return hit.target.LookingRight ? from < to : from > to;
}

// Somebody else's mark goes off under the blow, and hurts everybody near it.
void burstMark(const Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    if (!unit.ControlMarked) return;
    // The marks are gathered first and removed afterwards, so that RemoveBuff doesn't change the
    // list while it is being walked.
    std::vector<Shared<Buff_Use>> marks;
    for (const Shared<Buff_Use>& buff : unit.Buffs)
        if (buff->BuffData->isControlMark) marks.push_back(buff);
    // Only the first mark decides whose it is. If it has no owner or belongs to the attacker, none
    // goes off and all stay on.
    if (marks.empty() || !marks.front()->FromUnit || marks.front()->FromUnit == &attacker) return;
    for (const Shared<Buff_Use>& mark : marks) unit.RemoveBuff(mark);   // first: the blast hits the unit as well

    // Starts from 2.5% of the struck unit's full health, so 25 for a unit with 1000, whoever in
    // the circle is then hurt by it.
    const float damage = strengthened(&attacker, mark_damage * unit.Current_Max_HP, DamageType::Elemental, DamageSort::Ability);
    const Vec2 middle = middleOf(unit);
    const float penetration = unit.Current_Elemental_Penetration;
    // The weapon is passed as null, so these blows can neither count as backstabs nor send
    // missiles.
    for (Ref<Unit> one : GameManager::instance->GetEnemyUnitsInThisArea(unit.position().xy(), mark_radius, attacker.MyUnitData->Team))
        one->TakeDamage(damage, DamageType::Elemental, DamageSort::Ability, &attacker, middle, middle, false, penetration, 0, Melee_Special_Type::None, nullptr);
    showAt(middle, &NamedEffects::ControlMarkDeto);
}

void sendMissiles(const Hit& hit) {
    Unit& attacker = hit.attacker;
    // The chance is rolled last, only for a direct weapon whose owner isn't in his pause; a failed
    // roll leaves the pause unstarted.
    if (!hit.weapon || hit.weapon->isThrowingWeapon || attacker.MIRVTriggered || !isLucky(attacker.Current_MIRV_Chance)) return;
    attacker.Start_MIRVTimer();
    // A fraction counts as a whole missile: 2.1 sends three, which are directed after 2, 2.1 and
    // 2.2 seconds.
    const int count = static_cast<int>(std::ceil(attacker.Current_MIRV_Count));
    for (int sent = 0; sent < count; ++sent) {
        PoolerManager& pool = *PoolerManager::instance;
        const Ref<Projectile> missile = pool.Summon_Projectile(pool.MRIV, &attacker, false, ItemDataManager::instance->MRIV_Effect, hit.impact, false, {},
                                                               attacker.Current_MIRV_Ratio * level(attacker), 0, 0, Melee_Special_Type::None);
        if (missile) missile->Directed_DelayTime_float = first_missile_seconds + static_cast<float>(sent) * next_missile_seconds;
    }
}

}  // namespace

void feelStruck(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    // Rolled before isBlocked, so the blocks that ask for True damage see the new type.
    if (isLucky(attacker.Current_AncientWeaponRatio)) hit.type = DamageType::True;
    if (hit.crit && isOnPlayersSide(attacker) && !attacker.CritCounterBuff_IsInCooldown) {
        // The cooldown is started only on a living attacker, but the debuff is given either way.
        if (attacker.MyUnitData->Alive) attacker.Start_CritCounterBuff_Cooldown();
        attacker.AddBuff(BuffManager::instance->OnCritDebuff, &attacker);
    }
    if (unit.isCockQueen) unit.OnTakeDamageEgg();
    cheer(hit);
    callShielder(unit);
    bless(hit);
}

// The first rule that applies ends the check, so the order decides which word, ring or passive is
// seen. A result of true means that the hit is stopped. The Fake_Enemy is exempt from the Trueman
// rule and from the block by chance.
bool isBlocked(Hit& hit) {
    const Unit &unit = hit.target, &attacker = hit.attacker;
    const bool isTrue = hit.type == DamageType::True;
    if (unit.Invincible) return stop(hit);
    if (isTrue && unit.Perk_Status_Trueman_Master && healthShare(attacker) >= sound_health && !isNobody(attacker)) return stop(hit, false);
    if (!isNobody(attacker) && isLucky(unit.Current_DamageBlock_Chance)) return stop(hit);
    if (isTrue && unit.TrueDMGEmmune) return stop(hit);
    if (isLucky(unit.Current_IgnoreTrueDMGChance)) return stop(hit);
    if (isLucky(unit.Current_DeflectChance) && !hit.overTime()) return stop(hit);
    if (unit.Perk_Status_MonsterYeager_Master && isEliteOrBoss(attacker) && succeeds(hunter_dodges)) return stop(hit, false);
    if (isTrue && isLucky(unit.Current_AncientWeaponRatio)) return stop(hit, false);
    if (wears(unit.Shield, &ItemData::ScrapShield) && hit.sort == DamageSort::Range && isLucky(scrap_shield_holds)) return stop(hit);
    // From here on the hit has passed the blocks above, so a stopped blow doesn't spend these
    // passives. The pan is still to come: a shot it parries may already have used the titanium
    // shield and the marshal's hat, but not the clothes.
    useTitaniumShield(hit);
    disarm(hit);
    if (holds(unit, &ItemData::isFryingPan) && hit.sort == DamageSort::Range && unit.CurrentState == UnitState::Moving && succeeds(pan_parries)) return stop(hit);
    useClothes(hit);
    return false;
}

// The situation comes first because it can change the type, on which weighKinds depends. The
// backstab follows, so its factors also raise the flat additions made before it.
void shape(Hit& hit) {
    Unit &unit = hit.target, &attacker = hit.attacker;
    weighSituation(hit);
    weighKinds(hit);
    if (comesFromBehind(hit)) stab(hit);

    if (!hit.overTime() && attacker.Cloaked && unit.Cloak_Can_Be_Broken) attacker.Cloak_Disenaged();
    if (isEliteOrBoss(unit)) hit.damage += hit.damage * attacker.Current_AntiBoss;
    if (unit.Stuned || !unit.Can_Control) hit.damage += hit.damage * attacker.Current_InsidiousDMG;
    burstMark(hit);
    // A flat 1% of the health the target has left, added after nearly all multipliers; only the
    // police hat below still raises it.
    if (hit.special == Melee_Special_Type::Sword) hit.damage += 0.01f * unit.MyUnitData->Current_HP;
    sendMissiles(hit);
    if (wears(attacker.Helmat, &ItemData::PoliceHat) && unit.MyGRT == GearRequestType::Raider) hit.damage *= 1.2f;
}
