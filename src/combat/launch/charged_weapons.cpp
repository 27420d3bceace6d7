// Lasers that gather strength while the button is held, and beams that burn on.
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/launch/charge.h"
#include "combat/shots/pooled_things.h"
#include "core/showing.h"
#include "engine/drawing/particles.h"
#include "engine/widgets/widgets.h"
#include "ui/color_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double charge_step = 0.5, beam_step = 0.25;   // seconds
constexpr float half_charged = 0.5f;
constexpr float beam_reach = 0.75f;                     // of a beam that meets nobody

// Below half the bar is white, from 0.5 medium, at 1 high. Without a ColorManager it stays white.
void showCharge(Unit& unit, float share) {
    if (!unit.isPlayer || !unit.EnergyWeaponBar) return;
    unit.EnergyWeaponBar->setOn(true);
    if (!unit.EnergyWeaponBar_Fill) return;
    Color colour{1, 1, 1};
    if (const Ref<ColorManager> colours = ColorManager::instance; colours && share >= half_charged)
        colour = share >= 1 ? colours->LaserWeaponCharged_High : colours->LaserWeaponCharged_Medium;
    unit.EnergyWeaponBar_Fill->setFill(share);
    unit.EnergyWeaponBar_Fill->color = colour;
}

}  // namespace

void dropCharge(Unit& unit) {
    // Done for players and others alike; a stack of 0 also makes LaserWeapon_Release do nothing.
    unit.LaserWeaponStack = unit.LaserWeaponStack_Percentage = 0;
    if (!unit.isPlayer) return;   // his doubles name his bar, too
    hide(unit.EnergyWeaponBar);
    if (unit.EnergyWeaponBar_Fill) unit.EnergyWeaponBar_Fill->setFill(0);
}

void Unit::LaserWeapon_Charge() {
    if (!MyUnitData->Alive || ChargefIsInCoolDown) return;
    AE_ForceIdle();
    ChangeState(UnitState::Charging, false);
    // The change of state may be refused, so the result is asked for.
    if (CurrentState == UnitState::Charging) LaserWeaponChargef();
}

// The first step of charging costs nothing, and the last cartridge is kept for the shot itself.
Routine Unit::LaserWeaponChargef() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon) co_return;
    // Stays up through the wait at the end, so calls to LaserWeapon_Charge add at most one step
    // per 0.5 real seconds.
    FlagUp charging(ChargefIsInCoolDown);
    // Rounded up: 10 rounds with a bonus of 1.25 give 13.
    const float magazine = std::ceil(Current_BonusMag * static_cast<float>(weapon->Max_Magazine_Capacity));
    const float step = 1 + (weapon->Effects.empty() ? 0 : weapon->Effects.front()->LaserChageRatio_BonusCharge);
    LaserWeaponStack = std::min(LaserWeaponStack + step, magazine);
    // After the first step the stack equals one step and nothing is taken. With steps of 1.5 and a
    // magazine of 10, seven steps fill it at the cost of six rounds.
    if (LaserWeaponStack > step) {
        --CurrentWeapon->Inserted_Ammo;
        AmmoCheck();
    }
    const float share = magazine > 0 ? LaserWeaponStack / magazine : 0;
    showCharge(*this, share);
    LaserWeaponStack_Percentage = std::min(std::floor(share * 100), 100.f);

    // Out of rounds: one is put back for the shot, a second AmmoCheck renews the flags, and the
    // laser is released by itself.
    if (CurrentWeapon->Inserted_Ammo <= 0) {
        CurrentWeapon->Inserted_Ammo = 1;
        AmmoCheck();
        LaserWeapon_Release();
    }
    co_await realSeconds(charge_step);
}

void Unit::LaserWeapon_Release() {
    if (LaserWeaponStack <= 0) return;
    if (isPlayer && EnergyWeaponBar) EnergyWeaponBar->setOn(false);
    if (CurrentState == UnitState::Charging) AE_ForceIdle();
    Attack();
}

void Unit::LaserFunction() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon || !Current_Launch_FX_Point) return;
    const Vec3 muzzle = Current_Launch_FX_Point->position();
    // A new beam begins with no length; the next call, one beam_step later in LaserLoop, stretches
    // it.
    if (!Laser44_Using) {
        Laser44_Using = PoolerManager::instance->SummonLaser(muzzle, muzzle, weapon->LR_To_Use);
        return;
    }
    // The zero vector stands for no hit, and then the beam reaches 0.75 ahead of the muzzle.
    const bool meetsSomebody = !(RecentlyHitPosition == Vec3{});
    Laser44_Using->UpdatePosition(muzzle, meetsSomebody ? RecentlyHitPosition : muzzle + Vec3{LookingRight ? beam_reach : -beam_reach, 0}, this);
}

Routine Unit::LaserLoop() {
    // The flag is looked at every 0.25 seconds, so the loop may outlast it by that much, but draws
    // nothing more.
    while (LaserLoopIsRunning) {
        LaserFunction();
        co_await seconds(beam_step);
    }
}

void Unit::AE_SummonLaserChageFX() {
    if (Current_Launch_FX_Point) showAt(Current_Launch_FX_Point->position().xy(), &NamedEffects::LaserWeaponChargeFX);
}

void Unit::AE_Laser() {
    if (Laser) restart(Laser);
    if (LaserPS) LaserPS->play();
}
