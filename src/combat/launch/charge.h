// The strength that a charged weapon gathers while its button is held.
#pragma once

class Unit;

void dropCharge(Unit& unit);   // the shot never comes
