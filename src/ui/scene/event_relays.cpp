// What clips and buttons call to reach other objects.
#include "combat/shots/pooler_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "ui/scene/scene_behaviours.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {
constexpr int levels_per_ability_point = 5;
}

void AnimationEventHandler::AE_DoThis() { ThisEvent.invoke(); }
void AnimationEventHandler::AE_DoThis2() { ThisEvent2.invoke(); }

void DisableThis::AE_Disable() {
    // Its own object goes first, then the follower comes on, if there is one.
    object().setOn(false);
    if (OnDisableEnableThis) OnDisableEnableThis->setOn(true);
}

void DisableThis::AE_Disable_Targeted() {
    // Unlike AE_Disable, this leaves its own object on.
    if (Targeted) Targeted->setOn(false);
}

void CloseSelf::TURN_ME_OFF() {
    if (Target) Target->setOn(false);
}

void CloseSelf::AE_Disable() { TURN_ME_OFF(); }

void EnableThis::AE_EnableThis() {
    if (Target) Target->setOn(true);
}

void TurnThisOFF::TurnOFF() { object().setOn(false); }

void AEScript_ResetAnimator::AE_Set() {
    // Target is a number here, the value that the animator's "AnimInt" receives.
    if (MyAnimator) MyAnimator->setInteger("AnimInt", Target);
}

void AE_DisableAnimator::AE_DisableAnimatorf() {
    if (Target) Target->setOn(false);
}

void AE_FX_SummonThis::AE_FX_Summon() {
    // Needs both the effect and its place, and passes on x and y without the depth.
    if (ThisFX && SummonPosition) PoolerManager::instance->Summon_FX(ThisFX, SummonPosition->position().xy());
}

void AE_AbilityPointCheck::ae_abilitypointdisplayCheck() {
    // Level 10 leaves no remainder and counts, level 11 leaves 1 and does not. The object also
    // waits until the tutorial on ability points is done.
    const bool pointCame = thePlayer()->MyUnitData->Level % levels_per_ability_point == 0;
    if (pointCame && soFar().AbilityPointTutorial_Done && ActivateThisObject) ActivateThisObject->setOn(true);
}

void FadeThisUnit::FadeThisUnitf() {
    if (FadeUnit) FadeUnit->Disintegrate_Gradually(false);
}

void DisableThisUnit::RemoveUnit() {
    if (!ThisUnit) return;
    // Sets the flag directly and removes the unit at once, with no fading as in FadeThisUnitf.
    ThisUnit->MyUnitData->Alive = false;
    ThisUnit->object().setOn(false);
}
