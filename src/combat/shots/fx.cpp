// A sight lives as long as its template says, wherever it clings, and always comes back whole.
#include "combat/shots/fx.h"

#include "combat/death/the_scrap.h"
#include "combat/hits/effect.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/drawing/particles.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr double tracking_seconds = 0.33;
constexpr float close_enough = 0.05f;
constexpr float collision_volume = 0.5f;

// An empty list or a missing SoundManager means silence, so callers need not check either.
void playOneOf(const std::vector<Sound>& sounds, Vec2 place, float volume) {
    if (SoundManager::instance && !sounds.empty()) SoundManager::instance->PlayThis_Random(sounds, place, volume);
}

// Who rolls over burning ground isn't burnt.
bool evadesGroundFire(const Unit& unit) { return unit.isPlayer && (unit.Dodging || unit.CurrentState == UnitState::Tumbling); }

}  // namespace

// Brings a pooled sight to life at a place: it resets the object, sizes it, plays its sounds and
// starts its timers. ModifiedScale must be set before the call, because it is read here and put
// back to 1 on return.
void FX::Activate(Vec2 StartPosition, bool Flip) {
    // Must come before the object is switched off; otherwise onDeactivate would take the restart
    // for a lost bearer and send the sight back to the pool.
    Shown = false;
    object().setOn(false);   // its particles begin anew
    object().setPosition(Vec3{StartPosition, 0});
    // Kept before flipping and scaling, so that GoBackToPooler can undo both.
    OriginScale = object().localScale();
    OriginRotation = object().localRotation();
    Vec3 scale = OriginScale;
    if (Flip) scale.x = -scale.x;
    if (CanModifyScale && ModifiedScale != 1) {
        // Only the upper end is limited: a ModifiedScale of 5 with a MAX_Scale of 3 becomes 3, and
        // a flipped width of 1 ends as -3. Depth is not scaled.
        ModifiedScale = std::min(ModifiedScale, MAX_Scale);
        scale.x *= ModifiedScale;
        scale.y *= ModifiedScale;
    }
    object().setLocalScale(scale);
    object().setOn(true);
    Shown = true;

    for (Ref<Particles> particles : PSToTurnOff) particles->play();
    if (CameraManager::instance && OnActive_Camshake_Level != CamShakeLevel::None) CameraManager::instance->ShakeItOff(OnActive_Camshake_Level);
    playOneOf(OnEnableSounds, StartPosition, 1);
    addOnce(PoolerManager::instance->ActiveAgent_FX, Ref(this));
    // The timers start only on a working sight. One that isn't working stays listed as active
    // until something else returns it.
    if (!isWorking()) return;
    EndLater();
    if (TurnOffPS_AfterThisTime != 0) StopParticlesLater();
}

Routine FX::EndLater() {
    co_await seconds(LifeTime);
    GoBackToPooler();
}

Routine FX::StopParticlesLater() {
    co_await seconds(TurnOffPS_AfterThisTime);
    for (Ref<Particles> particles : PSToTurnOff) particles->stop();
}

// Undoes what a use has left behind and puts the sight back among the idle ones. It is reached
// from the life timer, a particle collision or a deactivation, so it must cope with a sight at any
// stage.
void FX::GoBackToPooler() {
    // Cleared first, because switching the object off below would otherwise lead through
    // onDeactivate back into this method.
    Shown = false;
    stopRoutines();
    Current_TrackingUnit = nullptr;
    // The bearer is let go on both sides, so that a unit keeps no reference to a sight which may
    // soon serve another.
    if (const Ref<Unit> bearer = std::exchange(Current_Attached_Unit, nullptr)) {
        std::erase(bearer->Attached_FXS, Ref(this));
        if (bearer->CurrentStatikFX == this) bearer->CurrentStatikFX = nullptr;
    }
    BindedBuff = nullptr;
    ModifiedScale = 1;
    for (Ref<Particles> glow : {EnchantedDrop_PS1, EnchantedDrop_PS2, EnchantedDrop_PS3})
        if (glow) glow->emitting = true;   // a talk may have put it out

    const Ref<PoolerManager> pool = PoolerManager::instance;
    object().setOn(false);
    if (!pool) return;
    // The parent changes first, since scale and rotation are local to it. The restored values then
    // hold inside the box.
    object().setParent(pool->BOX_FX);
    object().setLocalScale(OriginScale);
    object().setLocalRotation(OriginRotation);
    std::erase(pool->ActiveAgent_FX, Ref(this));
    // Added only if absent: a sight listed twice could be handed out twice at the same time.
    addOnce(pool->FX_Dic[ID], Ref(this));
}

void FX::onDeactivate() {
    if (Shown) GoBackToPooler();
}

void FX::onParticleCollision() {
    playOneOf(OnDeathSounds, position().xy(), 1);
    GoBackToPooler();
}

void FX::TrackTargetf(Ref<Unit> ThisTarget) {
    Current_TrackingUnit = ThisTarget;
    if (ThisTarget && isWorking()) Follow(ThisTarget);
}

Routine FX::Follow(Ref<Unit> target) {
    while (isAlive(target)) {
        Vec3 here = position();
        // Only x is followed, in fixed steps: a Track_Speed of 0.1 moves the sight 0.1 every 0.33
        // seconds, not 0.1 per second. Within 0.05 it rests but keeps looking until the target
        // dies.
        const float way = target->position().x - here.x;
        if (std::abs(way) > close_enough) {
            here.x += way > 0 ? Track_Speed : -Track_Speed;
            object().setPosition(here);
        }
        co_await seconds(tracking_seconds);
    }
}

void FX::FlipWithThisUnit(Ref<Unit> ThisUnit) {
    Vec3 scale = object().localScale();
    // The sign is set from the absolute width, so calling this again for the same facing changes
    // nothing.
    scale.x = ThisUnit->LookingRight ? std::abs(scale.x) : -std::abs(scale.x);
    object().setLocalScale(scale);
}

void FX::Deal_AOE_Damage_OverTime(Ref<Effect> E, float DMG, float Radius, float Time, float TickTime, Ref<Unit> FromUnit, DamageType DT, Ref<FX> AOEEffect) {
    if (E && FromUnit && isWorking()) HurtAround(E, DMG, Radius, Time, TickTime, FromUnit, DT, AOEEffect);
}

// Strikes at once and then after each tickTime: a time of 3 with ticks of 1 hurts at 0, 1 and 2
// seconds. The area is centred on where the sight is at that tick, so a moving sight carries its
// damage along.
Routine FX::HurtAround(Ref<Effect> effect, float damage, float radius, float time, float tickTime, Ref<Unit> fromUnit, DamageType type, Ref<FX> sight) {
    // Worked out once, so a change in the attacker's strength no longer alters this damage, while
    // penetration is asked for anew at each hit.
    const float tickDamage = fromUnit->Give_Me_FromDMG(damage, DamageSort::DOT, false, type, WeaponType::None, nullptr);
    for (float passed = 0; passed < time && fromUnit && effect; passed += tickTime) {
        for (Ref<Unit> unit : GameManager::instance->GetEnemyUnitsInThisArea(position().xy(), radius, fromUnit->MyUnitData->Team)) {
            // The attacker is checked again for each unit, since the Do of an earlier hit may have
            // removed it.
            if (!unit || !fromUnit || !unit->MyUnitData->Alive || evadesGroundFire(*unit)) continue;
            const Vec2 middle = unit->MidPoint->position().xy();
            effect->Do(unit, fromUnit, middle, middle, false, tickDamage, fromUnit->Give_Me_PEN(type), 0, Melee_Special_Type::None);
            PoolerManager::instance->Summon_FX(sight, middle);
        }
        if (tickTime <= 0) co_return;   // written without a rhythm: it hurts once
        co_await seconds(tickTime);
    }
}

void OnColl::onParticleCollision() { playOneOf(OnCollSounds, position().xy(), collision_volume); }

// Only scrap that has a body is affected; other colliders pass without effect.
void OnCollNoGravity::onTriggerEnter(Ref<Collider> other) {
    if (const Ref<TheScrap> scrap = other->get<TheScrap>(); scrap && scrap->MyRB) scrap->MyRB->gravityScale = 0;
}
