/*
 * Gives the methods of scene_activators.h bodies that pass their own name to notBuilt and do
 * nothing else. They touch no field and do not call one another, so no onActivate here starts the
 * Routine beside it. The co_return makes the Routine ones coroutines.
 */
#include "engine/core/not_built.h"
#include "world/triggers/scene_activators.h"

void Wall::onContactBegin(const Contact& contact) { notBuilt("Wall::onContactBegin"); }
void Wall::onContactEnd(const Contact& contact) { notBuilt("Wall::onContactEnd"); }
void OnEnterWelcomeArea::WelcomeCheck() { notBuilt("OnEnterWelcomeArea::WelcomeCheck"); }
Routine OnEnterWelcomeArea::WelcomeCheckf() { notBuilt("OnEnterWelcomeArea::WelcomeCheckf"); co_return; }
void OnEnableTentalce::onActivate() { notBuilt("OnEnableTentalce::onActivate"); }
Routine OnEnableTentalce::WaitAndTenta() { notBuilt("OnEnableTentalce::WaitAndTenta"); co_return; }
void OnEnableUnitActivater::onActivate() { notBuilt("OnEnableUnitActivater::onActivate"); }
Routine OnEnableUnitActivater::MOJO() { notBuilt("OnEnableUnitActivater::MOJO"); co_return; }

void OnEnableDeathChecker::onActivate() { notBuilt("OnEnableDeathChecker::onActivate"); }
// Loop_Running and LOOP stay as they are, and UE is not invoked.
Routine OnEnableDeathChecker::Checkf() { notBuilt("OnEnableDeathChecker::Checkf"); co_return; }

void OnEnableZombify::onActivate() { notBuilt("OnEnableZombify::onActivate"); }
Routine OnEnableZombify::WaitAndZV() { notBuilt("OnEnableZombify::WaitAndZV"); co_return; }

// Leaves MyColl and MyColl2 alone.
void Barricade::Open() { notBuilt("Barricade::Open"); }
void Barricade::AE_Done() { notBuilt("Barricade::AE_Done"); }
