// What a death sets off. The order of its steps stands in death.cpp.
#pragma once
#include "unit/actor/unit.h"

// death_rewards.cpp: what the killer gets out of it, by his weapon, clothes and perks
void rewardKiller(Unit& killer, Unit& victim);      // at the blow
void healKiller(Unit& killer);                      // when it is over

// rising_dead.cpp: what crawls out of a body, gets up again or passes on to others
void releaseRoaches(Unit& victim);
bool canBeRaised(const Unit& victim, const Unit& killer);
void raise(Unit& victim, Unit& killer);             // to serve whoever killed it
void riseAsZombie(Unit& victim, Unit& killer);
void spreadVirus(Unit& victim, Unit& killer);
void breakPrison(Unit& victim);

// death_experience.cpp. No killer: a stranger.
void giveExperience(Unit& victim, Ref<Unit> killer);

// By rank; nothing for ordinary people.
float byRank(const Unit& unit, float elite, float boss);
