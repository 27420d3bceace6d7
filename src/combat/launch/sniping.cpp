// The aimed shot: it hits at once, without flying. Choosing the target: ui/hud/sniper_mode.cpp.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/signs.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float long_shot_reach = 3, long_shot_bonus = 2.5f;       // the bonus grows up to there
constexpr float elite_far = 0.33f, elite_bonus = 0.12f, elite_pause = 7;
constexpr float mx8_bonus = 0.1f;                                  // of what the target has lost
constexpr double burst_interval = 0.075, cooldown_step = 0.16;     // seconds
constexpr float loud = 2;

// The multiplier from the weapon's data comes on top of what Give_Me_FromDMG works out. The
// shooter must have a weapon in hand.
float aimedDamage(Unit& shooter, bool crit) {
    const Item& gun = *shooter.CurrentWeapon;
    return shooter.Give_Me_FromDMG(gun.Actual_Damage * shooter.Current_WeaponDMG_Ratio, DamageSort::Range, crit, DamageType::Physical, WeaponType::Rifle, nullptr) *
           gun.MyItemData->Snipe_Multiplier_;
}

void strike(Unit& shooter, Unit& target, bool crit, float damage, float penetration) {
    const Vec2 head = headOf(target);
    const std::vector<Ref<Effect>>& effects = shooter.CurrentWeapon->MyItemData->Effects;
    // The first effect alone carries the hit, so a weapon without effects deals none. Impact and
    // origin are both the head, as nothing flies.
    if (!effects.empty())
        effects.front()->Do(&target, &shooter, head, head, crit, damage, penetration, shooter.Current_BackStabMultiplier, Melee_Special_Type::None);
}

void weaken(Unit& target, Unit& shooter) {
    for (Ref<Buff> debuff : std::vector(shooter.OnHitDeBuffs)) target.AddBuff(debuff, &shooter);
}

// Far away the elite sniper kills whoever is wounded; close up he gains time.
float useEliteTraining(Unit& shooter, Unit& target, float distance) {
    // Both branches use up the pause of 7 seconds. From 0.33 on, the result is extra damage: a
    // target that has lost 500 takes 60 more. Nearer, the buffs go on before the hit and the extra
    // is 0.
    if (!shooter.Perk_Status_EliteSniper_Master || shooter.EliteSniper_IsInCooldown) return 0;
    shooter.EliteSniperCooldownf(elite_pause);
    if (distance >= elite_far) {
        logInfo("Far");
        return elite_bonus * missingHealth(target);
    }
    logInfo("Close");
    target.AddBuff(BuffManager::instance->Stun_3, &shooter);
    target.AddBuff(BuffManager::instance->EliteSniper25Pen, &shooter);
    return 0;
}

void spendRound(Unit& shooter, const ItemData& weapon) {
    // A bow takes an arrow from the stack as well as the loaded round; a crossbow or a gun takes
    // the loaded round alone.
    if (weapon.MyWeaponType == WeaponType::Bow && !weapon.isCrossBow && shooter.CurrentAmmo && shooter.CurrentAmmo->Stack > 0) --shooter.CurrentAmmo->Stack;
    --shooter.CurrentWeapon->Inserted_Ammo;
    shooter.AmmoCheck();
}

bool isCooling(const Shared<Item>& weapon) { return weapon && weapon->CurrentSnipeCooldown > 0; }

}  // namespace

void Unit::Snipe() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!Can_Control || !weapon || isCooling(CurrentWeapon)) return;
    // A bow may aim with nothing loaded; other weapons need a round.
    if (weapon->MyWeaponType != WeaponType::Bow && CurrentWeapon->Inserted_Ammo <= 0) return;
    const Ref<UIManager> screen = UIManager::instance;
    if (thePlayer() == this && screen && !screen->SnipeMOD_ON && !screen->SnipeMOD_Just_Tryed) {
        ShutDown_Reload();
        screen->Enable_Sniper_MOD();
    }
    if (!InCombat) Goto_Combat_State();
}

void Unit::Deal_Snipe_Damage(Ref<Unit> Target) {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!Target || !weapon) return;
    if (weapon->isTT21) Target->AddBuff(BuffManager::instance->TT21_Debuff, this);
    const bool crit = Orvik_ChanceMaker::GetThisChanceResult(Current_CritChance);
    const float distance = ::distance(*Target, *this);
    float damage = aimedDamage(*this, crit) * Current_SnipeDMGRatio;
    // The bonus grows evenly with the distance: at 1.5 it is half of 2.5, so 100 damage becomes
    // 225, and from 3 on 350. The elite and MX8 shares are added afterwards and are not multiplied
    // by it.
    if (weapon->AWM) damage += damage * std::min(distance, long_shot_reach) / long_shot_reach * long_shot_bonus;
    damage += useEliteTraining(*this, *Target, distance);
    if (weapon->isMX8) damage += mx8_bonus * missingHealth(*Target);
    if (weapon->isScout) RestoreTumbleStack(1);

    const Vec2 head = headOf(*Target);
    if (weapon->BurstSnipe) {
        // The routine works out the damage of each shot by itself and takes a round for each.
        WaitAndDealSnipeDamageAgain(Target, weapon->BurstSnipeCount, crit);
    } else {
        strike(*this, *Target, crit, damage, weapon->Effects.empty() ? 0 : Give_Me_PEN(weapon->Effects.front()->DT));
        if (const Ref<SoundManager> sounds = SoundManager::instance)
            playAtCamera(weapon->Weapon_Ammo_Type == AmmoType::Sniper_Rifle ? sounds->SnipeExtra : sounds->Crit);
    }
    // This is the same count as in secondShots, so aimed shots bring the archer's extra shot
    // nearer.
    ++ArcherTwinfangAttackStack;
    if (Current_TwinFangChance > 0 && Orvik_ChanceMaker::GetThisChanceResult(Current_TwinFangChance)) WaitAndDealSnipeDamageAgain(Target, 1, crit);

    playAtCamera(Random::pick(CurrentAttackSounds), loud);
    showAt(head, Target->DamagedFX_Big);
    spendRound(*this, *weapon);
    // Has to follow the hit, because the Mosin is ready again at once if the target is dead.
    // Otherwise a cooldown of 10 with a ratio of 0.8 gives 8.
    CurrentWeapon->CurrentSnipeCooldown = weapon->isMosin && !Target->MyUnitData->Alive ? 0 : weapon->Snipe_Cooldown * Current_SnipeCooldownRatio;
    // Comes after the cooldown is set; started earlier, the timer could find nothing cooling and
    // end.
    StartSnipeTimer();
    if (isPlayer && UIManager::instance) UIManager::instance->SnipeButtonCheck();
    weaken(*Target, *this);
    if (weapon->BoltSound) WaitAndBoltSound();
}

Routine Unit::WaitAndDealSnipeDamageAgain(Ref<Unit> Target, int HowManyTime, bool Crit) {
    // Hits come 0.075 seconds apart, and a weapon that runs empty ends the series early.
    for (int hits = 0; hits < HowManyTime && CurrentWeapon->Inserted_Ammo > 0; ++hits) {
        co_await seconds(burst_interval);
        // The target or the weapon may have gone during the wait, so both are tested again before
        // each hit.
        if (!Target || !weaponInHand(*this)) break;
        --CurrentWeapon->Inserted_Ammo;
        if (CameraManager::instance) CameraManager::instance->CamShake_Punch_x3();
        const Vec2 head = headOf(*Target);
        strike(*this, *Target, Crit, aimedDamage(*this, true), Give_Me_PEN(DamageType::Physical));
        showAt(head, Target->DamagedFX_Big);
        playOneOf(CurrentAttackSounds, *this);
        weaken(*Target, *this);
    }
    AmmoCheck();
}

void Unit::StartSnipeTimer() {
    // Two timers at once would each take their steps off the same weapons, so the running one ends
    // first.
    CR_SnipeTimer.stop();
    CR_SnipeTimer = SnipeTimer();
}

// Each weapon cools down by itself, in the hand or on the back. One that lies in the bag waits until it is taken up again.
Routine Unit::SnipeTimer() {
    const auto showOnButton = [this](bool started) {
        const Ref<UIManager> screen = UIManager::instance;
        if (!isPlayer || !screen || !screen->SnipeCooldown_Displayer) return;
        if (started) screen->SnipeCooldown_Displayer->object().setOn(true);
        const Ref<ItemData> weapon = weaponInHand(*this);
        const float whole = weapon ? weapon->Snipe_Cooldown : 0;
        // With no weapon in hand, or one without a cooldown, the fill is 0 and nothing is divided
        // by zero.
        screen->SnipeCooldown_Displayer->setFill(whole > 0 ? CurrentWeapon->CurrentSnipeCooldown / whole : 0);
    };
    showOnButton(true);
    while (isCooling(Weapon_0) || isCooling(Weapon_1)) {
        co_await seconds(cooldown_step);
        // The last step may go below 0, which isCooling takes for ready: 0.3 becomes 0.14, then
        // -0.02, so the wait is 0.32 seconds.
        for (const Shared<Item>& weapon : {Weapon_0, Weapon_1})
            if (isCooling(weapon)) weapon->CurrentSnipeCooldown -= static_cast<float>(cooldown_step);
        showOnButton(false);
    }
    if (isPlayer && UIManager::instance) UIManager::instance->SnipeButtonCheck();
}
