// Lightning, held beams, and the flames of weapons.
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "engine/core/lists.h"
#include "engine/drawing/lines.h"
#include "engine/drawing/particles.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"

namespace {

constexpr float least_reach = 0.75f;   // of a beam whose end has fallen behind its holder

void showEnds(Laser44& beam, bool shown) {
    if (beam.MyLR) beam.MyLR->setOn(shown);
    for (Ref<Particles> end : {beam.PS_StartPosition, beam.PS_EndPosition})
        if (end) end->object().setOn(shown);
}

}  // namespace

void Lightning::Activate(Vec3 Start, Vec3 End, float LifeTime) {
    if (SoundManager::instance) SoundManager::instance->PlayThis(OnEnableSound, Start.xy(), 1);
    if (MyLR) {
        MyLR->setEnds(Start.xy(), End.xy());
        MyLR->setOn(true);
    }
    PoolerManager::instance->Summon_FX(End_FX, End.xy());
    EndLater(LifeTime);
}

Routine Lightning::EndLater(float time) {
    co_await seconds(time);
    // addOnce keeps a lightning from entering the pool twice and being given to two users.
    addOnce(PoolerManager::instance->Lightningz, Ref(this));
    object().setOn(false);
}

void Laser44::StartLaser(Vec3 Start, Vec3 End) {
    P1 = Start;
    P2 = End;
    // May be missing on first use, and again after EndLaser has destroyed the line.
    if (!MyLR) MyLR = get<Line>();
    if (MyLR) MyLR->setEnds(P1.xy(), P2.xy());
    object().setOn(true);
    // A new beam may start with both ends at the muzzle; its line and ends stay hidden until
    // UpdatePosition gives it length.
    if (P1 == P2) showEnds(*this, false);
}

// A target that steps behind its attacker doesn't bend the beam backwards.
void Laser44::UpdatePosition(Vec3 Start, Vec3 End, Ref<Unit> Owner) {
    P1 = Start;
    P2 = End;
    Holder = Owner;
    if (!(P1 == P2)) {
        showEnds(*this, true);
        if (PS_StartPosition) PS_StartPosition->object().setPosition(P1);
        if (PS_EndPosition) PS_EndPosition->object().setPosition(P2);
        const float ahead = End.x - Owner->position().x;
        // A holder at x 5 who looks right, with the end at x 4, gets a beam that reaches 0.75 to
        // the right of P1 instead.
        if (Owner->LookingRight ? ahead < 0 : ahead > 0) P2 = P1 + Vec3{Owner->LookingRight ? least_reach : -least_reach, 0};
    }
    if (MyLR) MyLR->setEnds(P1.xy(), P2.xy());
}

void Laser44::EndLaser() {
    // The flag marks a line that is destroyed here. Its pointers are cleared, so StartLaser can't
    // reach the dead line and fetches another.
    if (isNewLR && MyLR) {
        MyLR->object().destroy();
        MyLR = nullptr;
        PS_StartPosition = PS_EndPosition = nullptr;
        isNewLR = false;
    }
    // The holder may have another beam by now, which must stay his.
    if (Holder && Holder->Laser44_Using == this) Holder->Laser44_Using = nullptr;
    Holder = nullptr;
    object().setOn(false);
    // Taken off the active list before it is offered again.
    std::erase(PoolerManager::instance->ActiveAgent_Laser, Ref(this));
    addOnce(PoolerManager::instance->Laser44z, Ref(this));
}

void Flame::Begin() {
    for (Ref<Particles> flame : MyPses) flame->play();
}

void Flame::Stop() {
    for (Ref<Particles> flame : MyPses) flame->stop();
}
