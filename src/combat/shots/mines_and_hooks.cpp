// What lies in wait on the ground, and what catches and pulls.
#include "combat/deeds.h"
#include "combat/shots/fx.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/drawing/lines.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <cmath>

namespace {

constexpr double arming = 2, dormant_look = 2;                      // seconds
constexpr float awake_within = 1;                                   // of the player
// The count a mine must reach when it names none of its own.
constexpr float usual_count = 5;
// With the usual count of 5 and a look every 0.5 seconds, an enemy must stay near for ten looks,
// about 5 seconds, or for five looks, about 2.5 seconds, if the mine is the player's.
constexpr float noticed = 0.5f, noticed_by_players_mine = 1;        // added to the count at each look
constexpr double look = 0.5, quick_look = 0.25;
// Each step is both waited and added, so the count of a burning fuse reads as seconds: a count of
// 3 burns for about 3 seconds.
constexpr float fuse_step = 0.1f, slow_fuse_step = 0.5f;            // seconds, and added to the count
constexpr double warning = 0.15;
constexpr float thrown_within = 0.2f, thrown_across = 70, thrown_up = 170;
constexpr float hum_after_blast = 3;

constexpr double creep_look = 0.33;
constexpr float creep_speed = 1, creep_near = 0.1f;

constexpr double hook_holds = 0.5;

void playAt(Sound sound, Vec2 place) {
    if (sound && SoundManager::instance) SoundManager::instance->PlayThis(sound, place);
}

void wakeUp(Projectile& mine) {
    if (mine.FALL_AS) mine.FALL_AS->object().setOn(true);
    playAt(mine.Mine_Armed_Sound, mine.position().xy());
    for (Ref<Object> light : {mine.Armed_Effect, mine.MineLight1, mine.MineLight2}) show(light);
}

// A single jump when the mine wakes, along x only. With a TT_RandomRange of 0.5 it lands up to
// half a unit to either side of the target.
void creepUnderTarget(Projectile& mine) {
    if (!mine.TrackTarget || !mine.Current_TrackingUnit) return;
    Vec3 place = mine.position();
    place.x = mine.Current_TrackingUnit->position().x;
    if (mine.TrackTarget_KindaRandom) place.x += Random::real(-mine.TT_RandomRange, mine.TT_RandomRange);
    mine.object().setPosition(place);
}

// Companions watch their step, and some mines wait for the player alone.
bool noticesEnemy(const Projectile& mine) {
    // The owner must exist: MineArmed checks that before each call.
    const Unit& owner = *mine.Current_Owner;
    std::vector<Ref<Unit>> near = GameManager::instance->GetEnemyUnitsInThisArea(mine.position().xy(), mine.Areal_Range, owner.MyUnitData->Team);
    std::erase_if(near, [](Ref<Unit> unit) { return unit->isCompanion; });
    // The player alone can set off such a mine, but a mine owned by the player ignores this
    // restriction.
    if (!owner.isPlayer && mine.OnlyReactToPlayerUnit && !contains(near, thePlayer())) return false;
    return !near.empty();
}

// The fractional setting wins over the whole one, and 5 serves when neither is above 0.
float countOf(const Projectile& mine) {
    if (mine.Directed_DelayTime_float > 0) return mine.Directed_DelayTime_float;
    return mine.Directed_DelayTime > 0 ? static_cast<float>(mine.Directed_DelayTime) : usual_count;
}

// Adds to a burning fuse, which is heard when it has burnt down.
void burnDown(Projectile& mine, float step) {
    mine.Mine_Detection_Stack += step;
    if (mine.Mine_Detection_Stack > mine.Delay) playAt(mine.FALL_SOUND, mine.position().xy());
}

}  // namespace

// The life of a mine: it arms, wakes, sleeps until the player comes within 1, then counts up to
// Delay and blows up. A fuse counts time, other mines count looks at which an enemy is near.
// Without a player it doesn't sleep at all.
Routine Projectile::MineArmed() {
    FlagUp running(MineArmedLoopRunning);
    Mine_Detection_Stack = 0;
    hide(DetectEffect);
    if (MyInteractable) MyInteractable->Can_Not_Interact = false;
    if (!Arm_Immidiately) co_await seconds(arming);

    // Such a mine skips waking, sleeping and counting, and goes straight to the warning and the
    // blast.
    if (!Detonate_Immidiately) {
        wakeUp(*this);
        creepUnderTarget(*this);
        // Delay serves as the count to reach from here on, and Mine_Stack_Check compares against
        // the same value.
        Delay = countOf(*this);
        while (thePlayer() && distance(*this, *thePlayer()) > awake_within) co_await seconds(dormant_look);
        while (Mine_Detection_Stack < Delay) {
            // Looked at in each round, because the owner can vanish during a wait. The mine then
            // leaves without a blast.
            if (!Current_Owner) {
                GoBackToPooler(true);
                co_return;
            }
            // A pure fuse never looks for enemies, so it burns down whether or not anyone is near.
            if (Mine_AutoDes) {
                burnDown(*this, fuse_step);
                co_await seconds(fuse_step);
                continue;
            }
            const bool detects = noticesEnemy(*this);
            if (MyAS) MyAS->setOn(detects);   // it beeps
            // Stepping away resets the count to 0, so looks must follow one another. A mine with
            // Mine_AutoDes_ButDetect keeps its count, because its fuse burns on: near an enemy,
            // one not owned by the player gains 0.5 + 0.5 per look and needs half the time.
            if (detects) Mine_Detection_Stack += Current_Owner->isPlayer ? noticed_by_players_mine : noticed;
            else if (!Mine_AutoDes_ButDetect) Mine_Detection_Stack = 0;
            // One sighting is enough here, and the loop ends before the detection light is shown
            // or another wait begins.
            if (detects && Mine_OneTickDetonation) break;
            show(DetectEffect, detects);
            if (Mine_AutoDes_ButDetect) burnDown(*this, slow_fuse_step);
            // One-tick mines look twice as often. With a slow fuse the pause must stay at 0.5
            // seconds, the amount burnDown adds.
            co_await seconds(Mine_OneTickDetonation && !Mine_AutoDes_ButDetect ? quick_look : look);
        }
    }
    if (Fall_FX) {
        showAt(position().xy(), Fall_FX);
        co_await seconds(warning);
    }
    Detonate_Mine();
}

// Shuts down the signs of the armed mine, sets off the area blast and starts the humming that may
// follow. It allows for a missing owner, in which case nobody is thrown.
void Projectile::Detonate_Mine() {
    const Vec2 place = position().xy();
    const Ref<Unit> owner = Current_Owner;
    if (FALL_AS) FALL_AS->object().setOn(false);
    hide(Armed_Effect);
    hide(DetectEffect);
    if (MyInteractable) MyInteractable->Can_Not_Interact = true;
    MineArmedLoopRunning = false;
    Mine_Detection_Stack = 0;
    if (OnDeathDropProjectile) copy(OnDeathDropProjectile, Vec3{place + Vec2{0, 1}});
    playAt(MineActivationSound, place);

    // Flight is noted before the blast, because Arrived_AOEf may end this flight. A different
    // number afterwards means the projectile is no longer this mine's, and its sound sources must
    // be left alone.
    const int flight = Flight;
    Arrived_AOEf();
    if (LaunchedOnMineEXPLODE && owner) {
        logInfo("EX!!");
        // Units are thrown away from the mine: at x 3.1 beside a mine at 3.0 one goes RIGHT, and
        // one at exactly 3.0 goes LEFT.
        for (Ref<Unit> unit : GameManager::instance->GetEnemyUnitsInThisArea(place, thrown_within, owner->MyUnitData->Team))
            unit->Launched_Into_Sky(unit->position().x > place.x ? "RIGHT" : "LEFT", thrown_across, thrown_up);
    }
    if (Flight != flight) return;   // burnt out at once
    if (MyAS) MyAS->setOn(false);
    if (!Loop_Sound_Mine_OnExp || !MyAS_LP) return;
    MyAS_LP->setOn(true);
    MyAS_LP->clip = Loop_Sound_Mine_OnExp;
    MyAS_LP->play();
    WaitAndDisableLPSound(hum_after_blast);
}

void Projectile::Mine_Stack_Check() {
    if (Mine_Detection_Stack >= Delay) Detonate_Mine();
}

// Pushes the mine towards its owner's target, choosing the direction anew every 0.33 seconds. It
// ends for good once the mine is within 0.1, the target or owner is gone, or the count has reached
// 5.
Routine Projectile::MineTrackTarget() {
    while (MyRB && Mine_Detection_Stack < usual_count && Current_Owner && Current_Owner->Current_Target) {
        const float way = Current_Owner->Current_Target->position().x - position().x;
        if (std::abs(way) < creep_near) co_return;
        MyRB->setVelocity({way > 0 ? creep_speed : -creep_speed, 0});
        co_await seconds(creep_look);
    }
}

Routine Projectile::WaitAndDisableLPSound(float Wait) {
    co_await seconds(Wait);
    if (MyAS_LP) MyAS_LP->setOn(false);
}

// The line hangs between the shooter and the hook. A hook whose shooter is gone returns at once, and one that has lost its catch flies home.
void Projectile::FlyAsHook() {
    const Ref<Unit> shooter = Current_Owner;
    if (!shooter) return GoBackToPooler(true);
    const float home = middleOf(*shooter).x;
    if (HookLR) {
        // The shooter's end takes the hook's height, so the line is drawn level however the
        // shooter stands.
        const Vec2 end = HookLR->position().xy();
        HookLR->setEnds({home, end.y}, end);
    }
    if (!HookReturning) return;
    // Held at 0 on the way home, so that the return does not add to the distance flown.
    Traveled_Distance = 0;
    // A hook stopped by a catch stays still while the unit is hooked, and gets its speed back once
    // the unit is free or gone.
    if (Current_Speed == 0 && !(HookedTarget && HookedTarget->Im_Hooked)) Current_Speed = Speed;
    const float here = position().x;
    // Home is reached when the hook passes the shooter's middle: fired to the right from x 2, it
    // is back once its x falls below 2.
    if (Moving_Right ? here < home : here > home) GoBackToPooler(false);
}

// A catch stops the hook and lets WaitAndHookReturn decide what follows; without one (null) it
// turns back at once at full speed.
void Projectile::CatchWithHook(Ref<Unit> caught) {
    Contacted = true;
    HookedTarget = caught;
    if (caught) {
        Current_Speed = 0;
        WaitAndHookReturn();
    } else {
        HookReturning = true;
        Current_Speed = Speed;
    }
}

Routine Projectile::WaitAndHookReturn() {
    co_await seconds(hook_holds);
    // Such a hook holds its catch but never pulls: after the first half second it waits another
    // and goes back to the pool.
    if (Hook_But_NoHook) {
        WaitAndGoBackToPooler(hook_holds);
        co_return;
    }
    if (HookedTarget && HookedTarget->object().isActive()) {
        // Cleared before Hooked is called, so that whatever Hooked sets on the unit is not wiped
        // out here. A unit no longer active is not pulled, but the hook still flies home.
        HookedTarget->Im_Hooked = false;
        HookedTarget->Hooked(Current_Owner, this);
    }
    HookReturning = true;
}
