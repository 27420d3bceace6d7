// The moment in which a weapon fires or strikes: a clip calls it, and every attack leaves as a shot of the pool.
#include "combat/launch/launch_private.h"

#include "buffs/buff_manager.h"
#include "combat/death/bursting.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/launch/charge.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float strong_fist_per_level = 0.025f, fist_per_level = 0.01f;   // damage
constexpr float calm_m1a1 = 0.5f;                                          // more, for whoever has no roll left
constexpr float others_charge = 0.5f, full_charge_stack = 10, full_charge = 1.5f;
constexpr float rolling_attack = 0.4f;
constexpr int robots_special_roll = 4;                                     // "AnimInt"
constexpr float robots_roll_damage = 2;
constexpr int most_mines = 5, most_flares = 3;
constexpr float flare_pause = 200;                                         // seconds

constexpr float last_whisper = 1.5f, last_kar98 = 0.12f;                   // last rounds
constexpr float m870_for_wounds = 0.1f, m870_for_empty_magazine = 0.5f;
constexpr float pipe_bursts = 25, pipe_blast = 0.5f;                       // percent; share of the damage
constexpr float least_health = 0.01f;
constexpr float half_charge = 50, whole_charge = 100;                      // percent
constexpr float revolver_laser_chance = 33, beam_is_free = 0.5f;
constexpr float lunge = 15;
constexpr float a_little = 0.02f;
constexpr float lowest_shot = 0.1f, highest_shot = 0.24f;                  // above the ground: everybody's body reaches from one to the other

// Null for data without effects; reckonDamage then falls back to a physical melee blow, while
// prepareThrow gives the throw up.
Ref<Effect> firstEffect(const ItemData& data) { return data.Effects.empty() ? nullptr : data.Effects.front(); }
Ref<ItemData> thrown(const Unit& unit) { return unit.ThrowingWeapon ? unit.ThrowingWeapon->MyItemData : nullptr; }
// Counts the round that is just leaving, so it must be asked before spendRound takes it away. A
// throw doesn't touch the magazine and is never the last round.
bool isLastRound(const Shot& shot) { return !shot.throws && shot.unit.CurrentWeapon->Inserted_Ammo == 1; }

// Only the player's side can run out of arrows; for others the quiver isn't looked at.
bool lacksArrows(const Unit& unit, const ItemData& weapon) {
    return weapon.Weapon_Ammo_Type == AmmoType::Arrow && !weapon.isInfiniteAmmo && isOnPlayersSide(unit) && (!unit.CurrentAmmo || unit.CurrentAmmo->Stack < 1);
}

// Holds back plain attacks only: a strong attack, a roll or a throw passes whatever the cooldown
// and the magazine say. Two pistols pass the cooldown, but still need a round inserted. Arrows are
// counted in the stack of CurrentAmmo and checked by lacksArrows instead.
bool mustWait(const Unit& unit, const ItemData& weapon) {
    if (unit.CurrentState != UnitState::Attacking) return false;
    if (unit.Attack_Is_In_Cooldown && !weapon.Dual_Pistol) return true;
    const AmmoType ammo = weapon.Weapon_Ammo_Type;
    return ammo != AmmoType::None && ammo != AmmoType::Arrow && ammo != AmmoType::Self && unit.CurrentWeapon->Inserted_Ammo < 1;
}

// Overwrites damage, penetration and backstab, so it has to run before the passives and bonuses
// that build on them. The weapon's first effect decides the sort and type of damage, even if the
// shot later leaves with another effect.
void reckonDamage(Shot& shot, float base) {
    const Ref<Effect> blow = firstEffect(shot.weapon);
    const DamageSort sort = blow ? blow->DS : DamageSort::Melee;
    const DamageType type = blow ? blow->DT : DamageType::Physical;
    shot.damage = shot.unit.Give_Me_FromDMG(base, sort, shot.crit, type, shot.weapon.MyWeaponType, const_cast<ItemData*>(&shot.weapon));
    shot.penetration = shot.unit.Give_Me_PEN(type);
    shot.backstab = shot.unit.Current_BackStabMultiplier;
}

// Whatever flies level flies where a wolf is hit as well as a giant, however high the weapon is held.
void level(Shot& shot) {
    const float ground = shot.unit.position().y;
    // With the ground at 2, a muzzle at 2.6 comes down to 2.24 and one at 2.05 goes up to 2.1.
    // Falling shots keep their height.
    if (!shot.model->FallOB) shot.from.y = std::clamp(shot.from.y, ground + lowest_shot, ground + highest_shot);
}

// Whoever leans on a door doesn't shoot through it, however long his barrel is.
void keepBeforeWalls(Shot& shot) {
    if (!shot.model->Coll_With_Ground && !shot.model->FallOB) return;
    // The ray runs from the middle of the body to the muzzle at the height of the shot, so level
    // has to settle that height first.
    const Vec2 chest{shot.unit.position().x, shot.from.y};
    const float way = shot.from.x - chest.x, side = way < 0 ? -1.f : 1.f;
    for (const RayHit& wall : rayCast(chest, {side, 0}, std::abs(way), near_ground)) {
        if (wall.distance == 0) continue;   // a turret may stand in one
        // The shot starts just on the shooter's side of the wall: facing left, a wall at x = 3
        // puts it at 3.02.
        shot.from.x = wall.point.x - side * a_little;
        return;
    }
}

void summon(const Shot& shot) {
    // A copy, so that the extras of this shot don't stay on the unit for its next ones.
    std::vector<Ref<Buff>> debuffs = shot.unit.OnHitDeBuffs;
    debuffs.insert(debuffs.end(), shot.extras.begin(), shot.extras.end());
    PoolerManager::instance->Summon_Projectile(shot.model, &shot.unit, shot.unit.LookingRight, shot.effect, shot.from, shot.crit, debuffs, shot.damage,
                                               shot.penetration, shot.backstab, shot.special);
}

// --- strong attacks

void chooseStrongPair(Unit& unit, const ItemData& weapon) {
    // The pair is kept on the unit, not on the shot, so it lasts until something replaces it. The
    // choices below run in order and a later one overrides an earlier one.
    const auto take = [&](Ref<Projectile> model, Ref<Effect> effect) {
        unit.Current_Projectile_Strong = model;
        unit.Current_BasicAttackEffect_Strong = effect;
    };
    if (unit.PukeEnabled) take(weapon.Strong_Attack_Proj_Puke, weapon.Strong_Attack_Effect_Puke);
    if (unit.isNemesis && unit.Tentacle_Activated) take(unit.Tentacle_Proj, unit.Tentacle_Effect);
    // Changes the effect alone; the projectile stays the one chosen before.
    if (unit.RoachManHas_SecondAttack)
        unit.Current_BasicAttackEffect_Strong = unit.RoachManHas_Doing_SecondAttack ? GameManager::instance->Roachman_Attack : GameManager::instance->Roachman_Heal;
    if (!unit.Zovade_Close_Strong) return;
    if (unit.Doing_Zovade_Close_StrongAttack) take(unit.Zovade_Close_StrongProj, unit.Zovade_Close_StrongEffect);
    else take(weapon.Strong_Attack_Proj, weapon.Strong_Attack_Effect);
}

// Without a strong pair nothing leaves and nothing is spent.
bool launchStrong(Shot& shot) {
    Unit& unit = shot.unit;
    chooseStrongPair(unit, shot.weapon);
    shot.model = unit.Current_Projectile_Strong;
    shot.effect = unit.Current_BasicAttackEffect_Strong;
    // Turned back here, before summon and before the rage is paid.
    if (!shot.model || !shot.effect) return false;

    float base = unit.CurrentWeapon->Actual_Damage * unit.Current_WeaponDMG_Ratio;
    // A human with bare fists at level 10 adds 0.25 to the base, before criticals and the rest are
    // reckoned.
    if (unit.isHuman && shot.weapon.isFist) base += static_cast<float>(unit.MyUnitData->Level) * strong_fist_per_level;
    // Comes after the bonus for fists and so raises that too: a base of 20 becomes 30.
    if (shot.weapon.M1A1 && unit.MyUnitData->Current_TumbleStack == 0) base += base * calm_m1a1;
    reckonDamage(shot, base);
    // Throws away the damage just reckoned from the weapon and takes the effect's own, but keeps
    // penetration and backstab. It stands before strongPassives, so those work on the new number.
    if (unit.PukeEnabled)
        shot.damage = unit.Give_Me_FromDMG(shot.effect->Damage, DamageSort::Range, shot.crit, DamageType::Elemental, shot.weapon.MyWeaponType, nullptr);
    strongPassives(shot);

    // The separate point for strong attacks is used only if the effect asks for it and the unit
    // has one.
    const bool asUsual = shot.effect->Launch_Point_Is_SameAsNormalAttack || !unit.Projectile_Shoot_Point_StrongAttack;
    shot.from = (asUsual ? unit.Current_Launch_FX_Point : unit.Projectile_Shoot_Point_StrongAttack)->position().xy();
    throwKukri(shot);
    // First the height, then the wall, then the launch: summon hands shot.from on as it stands, so
    // a later correction wouldn't reach the projectile.
    level(shot);
    keepBeforeWalls(shot);
    summon(shot);
    secondShots(shot);
    // A negative gain is the price of the attack, paid only once the shot has left.
    unit.Generate_Rage(-unit.Current_Rage_Cost);
    return true;
}

// --- basic attacks, attacks from a roll, throws

Vec2 muzzle(const Unit& unit) {
    // In a roll the roll's own point comes first, if there is one; then the directed point, then
    // the launch point, and the middle of the body when none is set.
    Ref<Object> point = unit.Directed_Fire_Point ? unit.Directed_Fire_Point : unit.Current_Launch_FX_Point;
    if (unit.CurrentState == UnitState::Tumbling && unit.Directed_TumbleFire_Point) point = unit.Directed_TumbleFire_Point;
    return (point ? point : unit.MidPoint)->position().xy();
}

void chargeUp(Shot& shot) {
    const float stack = shot.unit.LaserWeaponStack;
    // A stack of 1 or less leaves the damage alone, so a weak charge never lowers it.
    if (stack <= 1) return;
    const Ref<Effect> beam = firstEffect(shot.weapon);
    // With a ratio of 1 and a damage of 10, a stack of 9 gives the player 90 and a stack of 10
    // gives 150, because the full charge adds its half on top. Others get half of that: 45 and 75.
    shot.damage *= stack * (beam ? beam->LaserChageRatio : 1) * (shot.unit.isPlayer ? 1 : others_charge);
    if (stack >= full_charge_stack) shot.damage *= full_charge;
}

void loadLastRound(Shot& shot) {
    if (!isLastRound(shot)) return;
    if (shot.weapon.isWhisper) shot.damage *= last_whisper;
    if (!shot.weapon.Kar98K) return;
    if (BuffManager::instance->Stun_2) shot.extras.push_back(BuffManager::instance->Stun_2);
    // A target that lacks 200 health takes 24 more. The stun above doesn't need a known target,
    // this bonus does.
    if (const Ref<Unit> target = shot.unit.Recently_Attacked_Unit) shot.damage += last_kar98 * missingHealth(*target);
}

// Starts from the ordinary pair and lets each special roll override the one before. It runs after
// the charge and the last round, so the cut for rolling falls on their bonuses too.
void attackFromRoll(Shot& shot) {
    Unit& unit = shot.unit;
    shot.model = unit.Current_Projectile;
    shot.effect = unit.Current_BasicAttackEffect;
    if (unit.Special_Tumble_Proj) {
        shot.model = unit.Special_Tumble_Proj;
        if (unit.Current_TumbleAttackEffect) {
            shot.effect = unit.Current_TumbleAttackEffect;
            // Only a roll with an effect of its own is weakened: 50 becomes 20. With the special
            // projectile alone the damage stays whole.
            if (!shot.effect->Do_Not_Nerf_TumbleDMG) shot.damage *= rolling_attack;
        }
    }
    if (unit.isHydra && unit.Can_Strong) {
        shot.model = unit.Hydra_Special_Tumble_Proj;
        shot.effect = unit.Hydra_Special_Tumble_Proj_Effect;
        // The strong version out of a roll goes through launchUsual, which takes no rage, so the
        // cost is paid here.
        unit.Generate_Rage(-unit.Current_Rage_Cost);
    }
    const bool leaps = unit.isRobot && (unit.Can_Robot_SpecialTumble || unit.Can_Robot_SpecialTumble2) && unit.MyAnimator->integer("AnimInt") == robots_special_roll;
    const PoolerManager& pool = *PoolerManager::instance;
    if (!leaps || !pool.RobotMelee_Effect) return;
    shot.model = pool.RobotMelee_Proj;
    shot.effect = pool.RobotMelee_Effect;
    const Ref<Effect> blow = firstEffect(shot.weapon);
    // Replaces the damage instead of scaling it: charge, passives and last-round bonuses reckoned
    // so far drop out, while extra debuffs stay on the shot.
    shot.damage = robots_roll_damage * unit.Give_Me_FromDMG(shot.effect->Damage, shot.effect->DS, shot.crit, blow ? blow->DT : DamageType::Physical,
                                                            shot.weapon.MyWeaponType, const_cast<ItemData*>(&shot.weapon));
}

void refuse(Unit& unit, Ref<StringData> why) {
    if (UIManager::instance && why) UIManager::instance->DebugDisplayThis(why);
    if (SoundManager::instance) play(SoundManager::instance->AbilityDeActivated, unit);
}

// The player lays five mines at most; flares call help three times, and companions have nobody to call.
bool mayThrow(Unit& unit, const ItemData& item) {
    const Translator& words = *Translator::instance;
    // With four mines lying the fifth is allowed; with five the next is refused. Only the player
    // is counted.
    if (unit.isPlayer && item.Proj && item.Proj->isMine_Really && unit.Mines.size() >= most_mines) {
        refuse(unit, words.Max3_Mine);
        return false;
    }
    if (!item.isSignalFlare) return true;
    if (unit.isCompanion || unit.MyUnitData->SignalFlareUsedCount >= most_flares) {
        if (!unit.isCompanion) refuse(unit, words.Max3);
        if (unit.MyAI != AI::None) unit.ThrowCooldownf(flare_pause);   // or she would call in vain for the whole fight
        say(words.CanNotSummon, unit);
        return false;
    }
    // Counted only when the call is granted: at 2 the third flare passes and makes it 3, and from
    // then on each is refused.
    ++unit.MyUnitData->SignalFlareUsedCount;
    return true;
}

bool prepareThrow(Shot& shot) {
    Unit& unit = shot.unit;
    const Ref<ItemData> item = thrown(unit);
    // A throw is never a strong attack, and later steps read this flag from the unit.
    unit.Doing_Strong_Attack = false;
    if (!item || !mayThrow(unit, *item)) return false;
    shot.model = item->Proj;
    shot.effect = firstEffect(*item);
    if (!shot.effect) return false;
    // Starts afresh from the thrown item, so what the weapon in hand, its passives and its charge
    // gave to the damage is dropped. The backstab multiplier from reckonDamage stays.
    shot.damage = unit.Give_Me_FromDMG(unit.ThrowingWeapon->Actual_Damage, shot.effect->DS, shot.crit, shot.effect->DT, WeaponType::None, nullptr);
    shot.penetration = unit.Give_Me_PEN(shot.effect->DT);
    return true;
}

void hitHarderWhenEmpty(Shot& shot) {
    if (shot.throws || !shot.weapon.isM870Classic) return;
    shot.damage += m870_for_wounds * missingHealth(shot.unit);
    const float magazine = std::ceil(shot.unit.Current_BonusMag * static_cast<float>(shot.weapon.Max_Magazine_Capacity));
    // A magazine of one would divide by zero below.
    if (magazine <= 1) return;
    // With a magazine of 5, five rounds left give 0, three give 0.5 and one gives 1, which means
    // 0, 25 and 50 percent more damage. More rounds than the magazine holds would make it
    // negative, hence the floor at zero.
    const float spent = (magazine - static_cast<float>(shot.unit.CurrentWeapon->Inserted_Ammo)) / (magazine - 1);
    shot.damage += shot.damage * std::max(spent * m870_for_empty_magazine, 0.f);
}

void bite(Shot& shot) {
    if (shot.throws || !shot.weapon.isCobra) return;
    const Ref<Buff> venom = BuffManager::instance->CobraDeadlyVenom;
    // Every round but the last goes back to the basic effect, even if a roll had picked another.
    if (!isLastRound(shot)) {
        shot.effect = shot.unit.Current_BasicAttackEffect;
        return;
    }
    if (venom) shot.extras.push_back(venom);
    if (SoundManager::instance) play(SoundManager::instance->CobraAttack, shot.unit);
    // The other effect replaces the chosen one only if the database has it; venom and sound don't
    // depend on that.
    if (ItemDataManager::instance && ItemDataManager::instance->CobraAltEffect) shot.effect = ItemDataManager::instance->CobraAltEffect;
}

// A home-made gun hurts its owner now and then, but never kills him.
void burstPipe(Shot& shot) {
    if (shot.throws || !shot.weapon.isPipeWeapon || !succeeds(pipe_bursts)) return;
    Unit& unit = shot.unit;
    showAt(middleOf(unit), &NamedEffects::PipeEXP);
    // With 10 health and a damage of 40 the blast is 9.99, not 20, and the shot gains the same
    // 9.99. With 100 health both get the full 20.
    const float blast = std::min(shot.damage * pipe_blast, unit.MyUnitData->Current_HP - least_health);
    // The floor is set for this one blow and taken away right after it; left standing, it would
    // reach beyond the burst.
    unit.Least_HP = least_health;
    hurt(&unit, blast, GameManager::instance->Fake_Enemy, {.type = DamageType::Physical, .sort = DamageSort::Explosion});
    unit.Least_HP = 0;
    shot.damage += blast;
}

void chooseCharge(Shot& shot) {
    if (shot.throws) return;
    const Unit& unit = shot.unit;
    // From 50 percent the second level leaves, from 100 the third; below 50 the projectile chosen
    // before stays.
    if (shot.weapon.LaserWeapon_Can_Be_Charged && unit.LaserWeaponStack_Percentage >= half_charge) {
        shot.model = unit.LaserWeaponStack_Percentage >= whole_charge ? shot.weapon.Proj_Laser_Lv3 : shot.weapon.Proj_Laser_Lv2;
        PoolerManager::instance->Summon_FX(PoolerManager::instance->OverHeatFX, middleOf(unit));
    }
    // Rolled after the charge, so a lucky shot replaces whatever projectile was picked so far.
    if (shot.weapon.isDevilsRevolver && succeeds(revolver_laser_chance)) shot.model = shot.weapon.Proj_Laser_Lv2;
    // Blows that need no ammunition carry a human a little forward, the way he looks.
    if (unit.isHuman && shot.weapon.Melee && shot.weapon.Weapon_Ammo_Type == AmmoType::None) unit.MyRB->addForce({unit.LookingRight ? lunge : -lunge, 0});
}

// Damage is reckoned first, then raised by passives, charge and last round; then the projectile is
// chosen, and a throw puts its own in place. False means nothing left, and AE_Launch then skips
// sound and costs.
bool launchUsual(Shot& shot) {
    Unit& unit = shot.unit;
    float base = unit.CurrentWeapon->Actual_Damage * unit.Current_WeaponDMG_Ratio;
    if (unit.isHuman && shot.weapon.Melee && shot.weapon.isFist && !shot.throws) base += static_cast<float>(unit.MyUnitData->Level) * fist_per_level;
    reckonDamage(shot, base);
    basicPassives(shot);
    chargeUp(shot);
    const Vec2 recoil = Random::inSphere().xy() * shot.weapon.Recoil;
    shot.from = muzzle(unit) + recoil;
    loadLastRound(shot);

    if (unit.CurrentState == UnitState::Tumbling && unit.ActuallyTumbled) {
        attackFromRoll(shot);
    } else {
        // A throw needn't match either condition, since prepareThrow sets its projectile and
        // effect further down.
        if (shot.weapon.MyAnimationType == WeaponAnimationType::MachineGun || unit.CurrentState == UnitState::Attacking) {
            shot.model = unit.Current_Projectile;
            shot.effect = unit.Current_BasicAttackEffect;
        }
        throwKukri(shot);
    }
    if (shot.throws && !prepareThrow(shot)) return false;
    hitHarderWhenEmpty(shot);
    bite(shot);
    // Stands before burstPipe, so a gun with nothing to fire doesn't hurt its owner.
    if (!shot.model) return false;
    burstPipe(shot);
    chooseCharge(shot);
    if (!shot.model) return false;   // a charged weapon without shots for its charge
    level(shot);
    keepBeforeWalls(shot);
    summon(shot);
    secondShots(shot);
    return true;
}

// --- what an attack is heard of, and what it costs

void sound(const Shot& shot) {
    Unit& unit = shot.unit;
    // These early returns leave out the bolt sound and the tennis buff as well, not just the shot.
    if (unit.CurrentState == UnitState::Attacking_Strong && (unit.PukeEnabled || unit.CanLaser)) return;
    if (unit.CurrentState == UnitState::Tumbling && unit.No_Attacksound_FromTumble) return;
    if (shot.throws) {
        // There is an item for certain: prepareThrow has turned back a throw without one.
        const ItemData& item = *thrown(unit);
        std::vector<Sound> sounds{item.AttackSound_0, item.AttackSound_1, item.AttackSound_2, item.AttackSound_3};
        // Unset sounds are taken out first, or the draw could land on silence.
        std::erase(sounds, Sound{});
        play(Random::pick(sounds), unit);
        if (unit.MyAI != AI::None) unit.ThrowCooldownf(item.isSignalFlare ? flare_pause : item.AI_Throw_WaitSec);
        return;
    }
    play(Random::pick(unit.CurrentAttackSounds), unit);
    if (shot.weapon.BoltSound) unit.WaitAndBoltSound();
    if (shot.weapon.isTenis && BuffManager::instance->TenisBuff) unit.AddBuff(BuffManager::instance->TenisBuff, &unit);
}

void spendThrown(Unit& unit) {
    if (unit.Ramboing && unit.Perk_Status_RamboMaster) return;
    // Others throw without end, except for mines, which they use up like the player's side.
    if (!isOnPlayersSide(unit) && !thrown(unit)->isMine) return;
    // The empty stack has to leave the inventory before the next thing to throw is looked for.
    if (--unit.ThrowingWeapon->Stack <= 0) {
        unit.Remove_0_Stack_Item_From_Inventory();
        unit.AutoEquip_ThrowWeapon();
    }
    if (unit.isPlayer && UIManager::instance) UIManager::instance->UpdateThrowWeaponStack();
}

void spendRound(Unit& unit, const ItemData& weapon) {
    // The free shot is asked last, so luck is drawn only for a shot that would really cost
    // something.
    if (weapon.MyType == ItemType::None || weapon.isInfiniteAmmo || weapon.Weapon_Ammo_Type == AmmoType::None || isFreeShot(unit, weapon)) return;
    Item& gun = *unit.CurrentWeapon;
    // Arrows and weapons that are their own ammunition are counted as stacks only on the player's
    // side; for others these too fall through to the inserted rounds.
    if (isOnPlayersSide(unit) && weapon.Weapon_Ammo_Type == AmmoType::Arrow) {
        --unit.CurrentAmmo->Stack;
    } else if (isOnPlayersSide(unit) && weapon.Weapon_Ammo_Type == AmmoType::Self) {
        --gun.Stack;
    } else {
        gun.Inserted_Ammo = std::max(gun.Inserted_Ammo - 1, 0);   // the strong blow of a gun doesn't need any
        if (weapon.isCylinderRevolver) ++gun.RemainedShells;
    }
}

void coolDown(const Shot& shot) {
    Unit& unit = shot.unit;
    const ItemData& weapon = shot.weapon;
    // Two seconds with a bonus of 0.25 become 1.5; a bonus above 1 would make the time negative
    // and is cut to 0.
    if (weapon.Forced_Attack_Cooldown > 0) unit.Attack_suspended(std::max(weapon.Forced_Attack_Cooldown * (1 - unit.Current_Bonus_AttackSpeed), 0.f));
    if (unit.isPlayer && weapon.OnShoot_CamShake != CamShakeLevel::None && CameraManager::instance) CameraManager::instance->ShakeItOff(weapon.OnShoot_CamShake);
    if (weapon.CanSnipe && &unit == thePlayer().get() && UIManager::instance) UIManager::instance->SnipeButtonCheck();
    if (weapon.BD_FX && !unit.Doing_Strong_Attack && unit.CurrentState != UnitState::Tumbling)
        PoolerManager::instance->Summon_FX(weapon.BD_FX, unit.Directed_BD_Point ? unit.Directed_BD_Point->position().xy() : middleOf(unit));
    // Dropped only now, after chargeUp and chooseCharge have read it.
    if (unit.LaserWeaponStack > 0) dropCharge(unit);
}

}  // namespace

// Chances are drawn anew at each call, so one shot should ask only once and keep the answer. A
// beam weapon has its own chance and never gets to the mystery bullet.
bool isFreeShot(const Unit& unit, const ItemData& weapon) {
    if (unit.MafiaHatPassiveON || unit.Ramboing) return true;
    if (weapon.isLaserBeamWeapon) return Orvik_ChanceMaker::GetThisChanceResult(beam_is_free);
    return unit.Current_MysteryBulletChance > 0 && Orvik_ChanceMaker::GetThisChanceResult(unit.Current_MysteryBulletChance);
}

void Unit::AE_Launch() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    // An unarmed, stunned or staggering unit does nothing at all, and neither does one that must
    // wait; no sound tells of it.
    if (!weapon || Stuned || CurrentState == UnitState::Staggering || mustWait(*this, *weapon)) return;
    const bool throws = CurrentState == UnitState::Throw;
    if (!throws && lacksArrows(*this, *weapon)) return;

    Shot shot{.unit = *this, .weapon = *weapon, .throws = throws};
    // Drawn once for the whole shot, so every later reckoning of damage agrees on whether it is
    // critical.
    shot.crit = Orvik_ChanceMaker::GetThisChanceResult(Current_CritChance);
    if (!throws) shot.special = weapon->My_Melee_Special_Type;
    if (CurrentFlame) CurrentFlame->object().setPosition(Current_Launch_FX_Point->position());
    beforeLaunch(shot);
    if (weapon->Dual_Pistol) Dual_Pistol_OnOff = !Dual_Pistol_OnOff;
    settleCrit(shot);
    // A throw goes the usual way even while the strong flag is still set. If nothing leaves, the
    // attack makes no sound and costs no round, wear or cooldown.
    if (!(Doing_Strong_Attack && !throws ? launchStrong(shot) : launchUsual(shot))) return;

    sound(shot);
    const bool sacrificed = afterLaunch(shot);
    // A throw ends here: the weapon in hand loses no round, doesn't wear and isn't put on
    // cooldown.
    if (throws) return spendThrown(*this);
    spendRound(*this, *weapon);   // before a worn-out one breaks in his hands
    if (!weapon->Melee && !sacrificed && isOnPlayersSide(*this) && weapon->DurabilityLost_PerShot > 0) ReduceDurability(weapon->DurabilityLost_PerShot, CurrentWeapon);
    // Follows spendRound, so that it sees the count without the round just fired.
    AmmoCheck();
    if (CurrentAmmo_Is_Empty) play(weapon->FinalRound_EjectSound, *this);
    coolDown(shot);
    riskBursting(*this, RandomlyExplode_DealDamage_Chance);
}

// The player's slowed time doesn't slow his own hands.
Routine Unit::Attack_suspended(float Time) {
    // The clock is chosen when the hold begins; if slowed time starts or ends meanwhile, the wait
    // goes on by the old one.
    return Hold(&Attack_Is_In_Cooldown, GameManager::instance->TimeDelayed ? realSeconds(Time) : seconds(Time));
}
