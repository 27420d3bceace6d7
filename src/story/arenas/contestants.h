// Who plays and fights for money: the player, and whoever is with him.
#pragma once
#include "unit/actor/unit.h"
#include "unit/life/units_in_play.h"
#include "unit/stats/unit_data.h"

inline UnitData& playersRecord() { return *thePlayer()->MyUnitData; }
inline Ref<Unit> companion() { return thePlayer()->Current_Companion; }

// The ring makes its fighters quicker and tougher than others, and nobody gets up there.
inline void leaveTheRing(Unit& fighter) {
    fighter.Gladiating = fighter.isGladiator = fighter.StartWithFullAmmoInserted = fighter.Can_Not_Use_ThrowingWeapon = false;
}
