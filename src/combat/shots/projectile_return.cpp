// The way back to the pool: at once, or after the trail has faded. Nothing of the last flight stays on a copy.
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/drawing/lines.h"
#include "engine/sound/sound_source.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <utility>

namespace {

constexpr double fade_seconds = 0.4;

void letGo(Projectile& shot) {
    if (const Ref<Unit> bearer = std::exchange(shot.CurrentlyAttachedUnit, nullptr)) std::erase(bearer->Attached_Projectiles, Ref(&shot));
}

void hide(std::initializer_list<Ref<Object>> looks) {
    for (Ref<Object> look : looks)
        if (look) look->setOn(false);
}

}  // namespace

void Projectile::GoBackToPooler(bool NAW) {
    if (NoGTB) return;
    const bool wasOut = std::exchange(Activated, false);
    ++Flight;
    stopRoutines();
    const Ref<Unit> owner = Current_Owner;
    if (owner && isMine_Really) std::erase(owner->Mines, Ref(this));
    const Ref<PoolerManager> pool = PoolerManager::instance;
    if (CurrentlyAttachedUnit) {
        letGo(*this);
        if (pool && !Do_Not_GoBack_To_Parent) object().setParent(pool->BOX_Projectile);
        object().setLocalScale({1, 1, 1});   // whoever bore it may have turned or drawn breath meanwhile
    }
    if (Current_Follower_FX) {   // it ends by itself, but not if its bearer is switched off first
        if (pool) Current_Follower_FX->object().setParent(pool->BOX_FX);
        Current_Follower_FX = nullptr;
    }
    if (wasOut && !Contacted && owner) {
        if (On_Miss_ResetAnim && owner->MyUnitData->Alive) owner->AE_ForceIdle();
        owner->RecentlyHitPosition = {};
    }
    for (Ref<SoundSource> source : {MyAS, MyAS_LP})
        if (source) source->setOn(false);
    if (IsHook && I_Hit_The_Wall) logInfo("Jumped");
    else if (!NAW && Disappear_Later_Time <= 0) hide({VisualPart, Visual_Normal, Visual_Crit});
    if (CreatedLine) CreatedLine->object().destroy();
    CreatedLine = nullptr;
    I_Hit_The_Wall = HookReturning = SecondaryBurn = Deflected = false;
    if (HookedTarget) HookedTarget->Im_Hooked = false;
    if (HookLR) HookLR->setOn(false);
    CollUnit = HookedTarget = Current_TrackingUnit = nullptr;

    if (!NAW && isWorking()) WaitAndDeactivate(NAW);
    else PutAway();
}

// When it has waited already, it doesn't linger once more.
Routine Projectile::WaitAndGoBackToPooler(float Time) {
    co_await seconds(Time);
    GoBackToPooler(Disappear_Later_Time > 0);
}

Routine Projectile::WaitAndDeactivate(bool /*NAW*/) {
    Fading = true;
    for (Ref<Trail> trail : {MyTrail, Visual_Normal_TR, Visual_Crit_TR})
        if (trail) trail->seconds /= 2;
    co_await seconds(fade_seconds);
    EndTrails();
    if (Disappear_Later_Time > 0) WaitAndTurnItOff();
    else PutAway();
}

// Arrows, knives and burnt-out grenades lie about for a while.
Routine Projectile::WaitAndTurnItOff() {
    co_await seconds(Disappear_Later_Time);
    PutAway();
}

void Projectile::EndTrails() {
    for (Ref<Trail> trail : {MyTrail, Visual_Normal_TR, Visual_Crit_TR}) {
        if (!trail) continue;
        if (Fading) trail->seconds *= 2;
        trail->clear();
        trail->emitting = false;
        trail->setOn(false);
    }
    Fading = false;
}

void Projectile::PutAway() {
    EndTrails();
    if (VisualPart && !(OriginalScale == Vec3{})) VisualPart->setLocalScale(OriginalScale);
    if (Freak && !(Original_Scale == Vec3{}))
        for (Ref<Object> look : {Visual_Normal, Visual_Crit})
            if (look) look->setLocalScale(Original_Scale);
    object().setOn(false);
    if (Do_Not_GoBack_To_Parent) return object().destroy();

    const Ref<PoolerManager> pool = PoolerManager::instance;
    if (!pool) return;
    object().setParent(pool->BOX_Projectile);
    std::erase(pool->ActiveAgent_Proj, Ref(this));
    addOnce(pool->PROJ_Dic[ID], Ref(this));
}

// Whoever bore it has gone.
void Projectile::onDeactivate() {
    if (CurrentlyAttachedUnit) GoBackToPooler(true);
}
