/*
 * Gives the event methods and engine hooks of these scene behaviours bodies that do one thing:
 * hand their own qualified name to notBuilt. No field is read or changed here, and the collider
 * that Grass::onTriggerEnter receives isn't looked at. The names are typed by hand as strings, so
 * renaming a class or method means changing its string as well, which the compiler won't notice. A
 * program may hold one definition of a method: it links either the body here or another body of
 * the same method, not both. The bodies share no state and need no order among themselves.
 */
#include "engine/core/not_built.h"
#include "ui/scene/scene_behaviours.h"

void EnableThis::AE_EnableThis() { notBuilt("EnableThis::AE_EnableThis"); }
void TurnThisOFF::TurnOFF() { notBuilt("TurnThisOFF::TurnOFF"); }
void AEScript_ResetAnimator::AE_Set() { notBuilt("AEScript_ResetAnimator::AE_Set"); }
void AE_DisableAnimator::AE_DisableAnimatorf() { notBuilt("AE_DisableAnimator::AE_DisableAnimatorf"); }
void AE_FX_SummonThis::AE_FX_Summon() { notBuilt("AE_FX_SummonThis::AE_FX_Summon"); }
void AE_AbilityPointCheck::ae_abilitypointdisplayCheck() { notBuilt("AE_AbilityPointCheck::ae_abilitypointdisplayCheck"); }
void NewPannel::onStart() { notBuilt("NewPannel::onStart"); }
void NewPannel::AE_ChangeNews() { notBuilt("NewPannel::AE_ChangeNews"); }
void FadeThisUnit::FadeThisUnitf() { notBuilt("FadeThisUnit::FadeThisUnitf"); }
void DisableThisUnit::RemoveUnit() { notBuilt("DisableThisUnit::RemoveUnit"); }
void OnEnableDisableThis::onActivate() { notBuilt("OnEnableDisableThis::onActivate"); }
void OnEnableSynker::onActivate() { notBuilt("OnEnableSynker::onActivate"); }
void OnEnableSynker::onDeactivate() { notBuilt("OnEnableSynker::onDeactivate"); }
void OnEnableObjectLauncher::onActivate() { notBuilt("OnEnableObjectLauncher::onActivate"); }
void OnEnableReIntergrate::onActivate() { notBuilt("OnEnableReIntergrate::onActivate"); }
void OnEnableSetRandomRot::onActivate() { notBuilt("OnEnableSetRandomRot::onActivate"); }
void OnEnableSummonFX::onActivate() { notBuilt("OnEnableSummonFX::onActivate"); }
void Tumbleweed::onActivate() { notBuilt("Tumbleweed::onActivate"); }
void Tumbleweed::RandomizeSprite() { notBuilt("Tumbleweed::RandomizeSprite"); }
void Grass::onActivate() { notBuilt("Grass::onActivate"); }
void Grass::onTriggerEnter(Ref<Collider> other) { notBuilt("Grass::onTriggerEnter"); }
void Grass::AE_RandomizeIdle() { notBuilt("Grass::AE_RandomizeIdle"); }
void Grass::AE_OnEnterAnimDone() { notBuilt("Grass::AE_OnEnterAnimDone"); }
void PositionTracker::onFrame() { notBuilt("PositionTracker::onFrame"); }
void SortingTestor::onStart() { notBuilt("SortingTestor::onStart"); }
