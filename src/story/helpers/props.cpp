#include "engine/core/not_built.h"
#include "story/helpers/props.h"

void UnControlableArea::onTriggerEnter(Ref<Collider> other) { notBuilt("UnControlableArea::onTriggerEnter"); }

void ForbiddenZone::onTriggerEnter(Ref<Collider> other) { notBuilt("ForbiddenZone::onTriggerEnter"); }

void TextReadThis::onActivate() { notBuilt("TextReadThis::onActivate"); }
Routine TextReadThis::ReadLoop() { notBuilt("TextReadThis::ReadLoop"); co_return; }

void OnDisable_EnableThis::onActivate() { notBuilt("OnDisable_EnableThis::onActivate"); }
void OnDisable_EnableThis::onDeactivate() { notBuilt("OnDisable_EnableThis::onDeactivate"); }

void Hider::onTriggerEnter(Ref<Collider> other) { notBuilt("Hider::onTriggerEnter"); }
void Hider::onTriggerLeave(Ref<Collider> other) { notBuilt("Hider::onTriggerLeave"); }
void Hider::Hide() { notBuilt("Hider::Hide"); }
void Hider::Reveal() { notBuilt("Hider::Reveal"); }

void LookAtTestScript::onFrame() { notBuilt("LookAtTestScript::onFrame"); }

void corotester::Start_coro() { notBuilt("corotester::Start_coro"); }
Routine corotester::TheRoutine() { notBuilt("corotester::TheRoutine"); co_return; }
void corotester::Stop_coro() { notBuilt("corotester::Stop_coro"); }
