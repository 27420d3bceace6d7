/*
 * Defines the pickup's reactions to contact and its timers. Each reports its name to notBuilt,
 * none calls another, and the two routines end at once because they hold no co_await.
 */
#include "combat/the_scrap.h"
#include "engine/core/not_built.h"

void TheScrap::onActivate() { notBuilt("TheScrap::onActivate"); }
void TheScrap::onContactBegin(const Contact& contact) { notBuilt("TheScrap::onContactBegin"); }
void TheScrap::onTriggerEnter(Ref<Collider> other) { notBuilt("TheScrap::onTriggerEnter"); }
void TheScrap::StartTimer() { notBuilt("TheScrap::StartTimer"); }
Routine TheScrap::StartTimerf() { notBuilt("TheScrap::StartTimerf"); co_return; }
void TheScrap::OnHealingOrbPickup() { notBuilt("TheScrap::OnHealingOrbPickup"); }
Routine TheScrap::WaitAndRP() { notBuilt("TheScrap::WaitAndRP"); co_return; }
