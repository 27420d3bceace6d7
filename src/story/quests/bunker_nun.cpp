// The poster, the nun who comes out of it, and her company.
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "story/bosses/unholy_cross.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "story/quests/pazuzu_bunker.h"
#include "unit/actor/unit.h"

namespace {
constexpr double until_she_comes = 2.5;   // seconds
}

void PZZBunkerScript::ActivateNunPoster() { NunPosterAnimator->setOn(true); }

void PZZBunkerScript::StartTheNunCine() { WaitAndStartTheNun(); }

// The film starts 2.5 seconds after StartTheNunCine, which returns at once and does not wait for
// it.
Routine PZZBunkerScript::WaitAndStartTheNun() {
    co_await seconds(until_she_comes);
    TheNun->Activate();
}

void PZZBunkerScript::SummonNun() {
    // Summoned without a master. The reference is kept because NunAttackPlayer needs it later.
    SummonedNun = GameManager::instance->SummonUnit(Nun, NunPot->position().xy(), nullptr);
    if (!SummonedNun) return;   // the place is full
    SummonedNun->LookAtThisUnit(thePlayer());
    // Replaces whatever death event she brought from her template, so her death in this scene has
    // the scene's own consequences.
    SummonedNun->OnDeathEvent = UE_Nun_OnDeath;
}

// SummonNun has to come first, as this works on the unit it stored. The attack waits until she is
// set up, because the set-up would forget whom she has noticed.
void PZZBunkerScript::NunAttackPlayer() { whenReady(*this, {SummonedNun}, attackPlayer); }

void PZZBunkerScript::Nun_OnDeath() {
    for (const Ref<Object>& thing : NunOnDEATH_GOz_Disable) thing->setOn(false);
}

void PZZBunkerScript::ActivateUnholyCross() {
    for (const Ref<UnholyCross>& cross : Crosses) cross->BecomeUnholy();
}

void PZZBunkerScript::Summon_HellBeast() {
    // Unlike the nun, the beast is kept in no field: it goes straight from the summoning into the
    // wait, and attacks as soon as it is ready.
    whenReady(*this, {GameManager::instance->SummonUnit(HellBeast, HellBeastSummonPoint->position().xy(), nullptr)}, attackPlayer);
}
