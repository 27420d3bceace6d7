// Who somebody is to the rules of a fight.
#pragma once
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

inline bool isOnPlayersSide(const Unit& unit) { return unit.isPlayer || unit.isCompanion; }
inline bool isEliteOrBoss(const Unit& unit) { return unit.MyUnitData->MyEnemyClass != EnemyClass::Normal; }
inline bool isAlive(const Ref<Unit>& unit) { return unit && unit->MyUnitData->Alive; }   // nobody is not
inline bool isHere(const Unit& unit) { return unit.MyUnitData->Alive && unit.object().isActive(); }   // whoever comes later in the story waits switched off

// Where the story goes on with somebody's death, he must die when he falls, or it would wait for good.
inline bool isAwaitedByStory(const Unit& unit) {
    return !unit.OnDeathEvent.empty() || !unit.OnDeathQuestCompleteID.empty() || !unit.OnDeathQuestFailID.empty();
}
