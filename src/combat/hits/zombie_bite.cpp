// Leaping at somebody, biting, and holding on until he wrenches free. The infected bite in time, wolves as their clip says.
#include "combat/hits/zombie_bite.h"

#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_manager.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "items/item_enums.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float leap_share = 0.75f, bite_share = 0.5f;   // of the usual damage
constexpr int bites = 3;
// Three waits of 0.65 and then 2 make 3.95 seconds in front at the longest.
constexpr double bite_seconds = 0.65, in_front_after_it = 2;
constexpr int in_front = 101;                            // drawing order
constexpr int hanging = 707;                             // "AnimInt"
// How often a clinging unit is moved and its hold tested, so it may let go up to 0.16 seconds
// late.
constexpr double holding_look = 0.16;
constexpr float clinging_explodes_after = 1.5f;          // seconds

float meleeDamage(Unit& attacker) {
    return attacker.Give_Me_FromDMG(attacker.MyUnitData->Current_DMG, DamageSort::Melee, false, DamageType::Physical, WeaponType::None, nullptr);
}

void bite(Unit& attacker, Ref<Unit> victim, float damage, float penetration, float backStab) {
    const Vec2 place = middleOf(*victim);
    victim->TakeDamage(damage, DamageType::Physical, DamageSort::Melee, &attacker, place, place, false, penetration, backStab, Melee_Special_Type::None,
                       nullptr);
    showAt(place, &NamedEffects::Just_Hit);
}

bool sceneIsLeft() { return SceneManager::instance && SceneManager::instance->SceneMoving; }

// Whoever bites is drawn over his victim, and whoever clings hangs in the air: until it is over, however it ends.
class InFront {
public:
    // The old order is taken from the first sprite and kept in the unit itself, so two of these
    // must not overlap on one unit: the second would store 101.
    explicit InFront(Unit& unit) : unit_(unit) {
        unit.OrderStored = unit.ALL_SR.empty() ? 0 : unit.ALL_SR.front()->order;
        unit.Set_SortOrder(in_front);
    }
    ~InFront() {
        std::erase(unit_.ALL_SR, nullptr);   // a part that he has lost meanwhile
        unit_.Set_SortOrder(unit_.OrderStored);
    }
    InFront(const InFront&) = delete;

private:
    Unit& unit_;
};

class HeldInPlace {
public:
    explicit HeldInPlace(Body& body) : body_(body) { body.freezeX = body.freezeY = true; }
    // Leaves rotation frozen but both axes free, whatever they were before.
    ~HeldInPlace() {
        body_.freezeX = body_.freezeY = false;
        body_.freezeRotation = true;
    }
    HeldInPlace(const HeldInPlace&) = delete;

private:
    Body& body_;
};

}  // namespace

void Strong_Attack_Zombie::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float, float PEN, float BS,
                              Melee_Special_Type MST) {
    Unit &target = *Target, &attacker = *FromUnit;
    target.AddBuff(target.isPlayer ? Stun_Player : Stun, FromUnit);
    for (Ref<Buff> debuff : ExtraOnhitDebuffs) target.AddBuff(debuff, FromUnit);
    const float damage = attacker.MyUnitData->Current_DMG * leap_share;
    target.TakeDamage(damage, DT, DS, FromUnit, ImpactPosition, OriginPosition, Crit, PEN, BS, MST, nullptr);
    // Heals by the damage dealt out, not by what the target really lost.
    if (Vamp) attacker.TakeHeal(damage, FromUnit);
    target.AddBuff(OnHitBuff, FromUnit);
    if (attacker.isPlayer && CameraManager::instance) CameraManager::instance->CamShake_Punch_x2();
    for (Ref<FX> effect : {HitEffect, HitEffect_ExtraBlood}) showAt(ImpactPosition, effect);

    attacker.Zombie_Bite(Target, FromUnit, ImpactPosition, OriginPosition, PEN, BS, Vamp);
    if (attacker.isWolf && attacker.MyUnitData->Alive) {
        attacker.object().setPosition(ImpactPosition);
        attacker.MyRB->setVelocity({});
        // Has to be set before SimulateAttachment, whose loop ends at once in another state. The
        // timed bites ask for it later, after their first wait.
        attacker.CurrentState = UnitState::Attacking_Strong;
        attacker.MyAnimator->setInteger("AnimInt", hanging);
    } else attacker.object().setPosition(middleOf(target));
    attacker.SimulateAttachment(Target, FromUnit);
}

void Swarm_Multiply::Do(Ref<Unit> Target, Ref<Unit>, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {
    GameManager::instance->SummonUnit(Swarm, Target->position().xy(), Target);
}

void Unit::Zombie_Bite(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, float FromPen, float BS, bool Vamp) {
    // The previous bite must end first, so that its InFront gives the old order back before the
    // new one reads it.
    CR_WaitAndRestoreOrder.stop();
    CR_WaitAndRestoreOrder = Zombie_Bitef(Target, FromUnit, ImpactPosition, OriginPosition, FromPen, BS, Vamp);
}

Routine Unit::Zombie_Bitef(Ref<Unit> Target, Ref<Unit>, Vec2, Vec2, float FromPen, float BS, bool Vamp) {
    Current_Zombie_BiteTarget = Target;
    // Worked out once, so later changes to the attacker's damage don't reach these bites.
    const float damage = meleeDamage(*this) * bite_share;
    const InFront drawnOver(*this);
    for (int i = 0; i < bites; ++i) {
        co_await seconds(bite_seconds);
        if (!isAlive(Target)) {
            if (MyUnitData->Alive) AE_ForceIdle();
            break;
        }
        // Leaving the loop still leads to the 2 seconds in front.
        if (CurrentState != UnitState::Attacking_Strong) break;
        // Wolves go through the same waits for the drawing order, but their bite damage comes from
        // AE_NEWZombieBite.
        if (isWolf) continue;
        bite(*this, Target, damage, FromPen, BS);
        if (Vamp) TakeHeal(damage, this);
    }
    co_await seconds(in_front_after_it);
}

void Unit::AE_NEWZombieBite() {
    const Ref<Unit> victim = Current_Zombie_BiteTarget;
    // Stricter than the timed bite: the victim must also still be stunned. The target is the one
    // that Zombie_Bitef stored.
    if (CurrentState != UnitState::Attacking_Strong || !victim || !victim->Stuned || sceneIsLeft()) return AE_ForceIdle();
    // With a melee damage of 40 and a ratio of 1.5 the bite does 30.
    bite(*this, victim, meleeDamage(*this) * Current_StrongAttackDMGRatio * bite_share, Current_Physical_Penetration, 1);
    showAt(middleOf(*victim), DamagedFX);
}

void Unit::SimulateAttachment(Ref<Unit> Target, Ref<Unit> FromUnit) { SimulateAttachmentf(Target, FromUnit); }

Routine Unit::SimulateAttachmentf(Ref<Unit> Target, Ref<Unit>) {
    {
        // The inner block ends first, so the body is free again before ResetRot runs.
        const HeldInPlace hanging(*MyRB);
        if (OnAttachExplode && !AlreadyExploded) StartOnDeathExplode(clinging_explodes_after);
        while (CurrentState == UnitState::Attacking_Strong && Can_Control && !sceneIsLeft() && isAlive(Target)) {
            // The position is set by hand, since the frozen body doesn't follow the target by
            // itself.
            object().setPosition(Target->position());
            co_await seconds(holding_look);
        }
    }
    if (Can_Control) ResetRot();
}
