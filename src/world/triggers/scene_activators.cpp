#include "engine/core/not_built.h"
#include "world/triggers/trigger.h"

void Wall::onContactBegin(const Contact& contact) { notBuilt("Wall::onContactBegin"); }
void Wall::onContactEnd(const Contact& contact) { notBuilt("Wall::onContactEnd"); }
void OnEnterWelcomeArea::WelcomeCheck() { notBuilt("OnEnterWelcomeArea::WelcomeCheck"); }
Routine OnEnterWelcomeArea::WelcomeCheckf() { notBuilt("OnEnterWelcomeArea::WelcomeCheckf"); co_return; }
void OnEnableTentalce::onActivate() { notBuilt("OnEnableTentalce::onActivate"); }
Routine OnEnableTentalce::WaitAndTenta() { notBuilt("OnEnableTentalce::WaitAndTenta"); co_return; }
void OnEnableUnitActivater::onActivate() { notBuilt("OnEnableUnitActivater::onActivate"); }
Routine OnEnableUnitActivater::MOJO() { notBuilt("OnEnableUnitActivater::MOJO"); co_return; }
