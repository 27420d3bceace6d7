/*
 * Answers calls about a unit's reloading and rounds by passing the method's name to notBuilt;
 * DeathCheck calls ShutDown_Reload for each unit that dies, and WaitAndBD needs its co_return to
 * be a coroutine.
 */
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Reload() { notBuilt("Unit::Reload"); }
void Unit::ShutDown_Reload() { notBuilt("Unit::ShutDown_Reload"); }
void Unit::AE_ReloadStart() { notBuilt("Unit::AE_ReloadStart"); }
void Unit::AE_ReloadDone() { notBuilt("Unit::AE_ReloadDone"); }
void Unit::AE_AI_NoAmmo() { notBuilt("Unit::AE_AI_NoAmmo"); }
void Unit::BulletDroped() { notBuilt("Unit::BulletDroped"); }
void Unit::AmmoCheck() { notBuilt("Unit::AmmoCheck"); }
void Unit::Fill_Current_WeaponAmmo() { notBuilt("Unit::Fill_Current_WeaponAmmo"); }
Routine Unit::WaitAndBD() { notBuilt("Unit::WaitAndBD"); co_return; }
