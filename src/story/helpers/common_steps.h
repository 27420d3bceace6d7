// What the story's scripts do everywhere in the same way. Peace with somebody, or war: roadside.h. Those just summoned: summoned.h.
#pragma once
#include "engine/engine.h"
#include "unit/life/the_player.h"
#include "world/encounters/roadside.h"
#include "world/encounters/summoned.h"

class Conversation;
class ItemData;
class Unit;

// people. Whoever isn't there is passed over
void offer(Ref<Unit> person, Ref<Conversation> talk);     // what he has to say from now on; none: nothing
void bringIn(Ref<Unit> person);                           // he waited in the scene, switched off
void removeForGood(Ref<Unit> person);                     // he isn't there at the next visit either
void turnOnPlayer(Ref<Unit> person);                      // an enemy for good, and he has seen him
void setAfterPlayer(Ref<Unit> person);                    // an enemy for good, and he finds him wherever he goes
bool isPlayersEnemy(const Ref<Unit>& person);             // since an earlier visit, perhaps: then he must be told again
void hire(const char* companion, Ref<Unit> person);       // who stood there until now
bool isCompanionWithPlayer(const char* companion);
void bringCompanionInside();                              // what shuts behind the player waits for nobody
void leaveService(Unit& companion);                       // for good: the player gets back what he has lent, and all else the companion carries

// Called by the death of somebody essential. An empty event: nothing follows.
void riseAgain(Unit& fallen, float healthShare, EventList onNextDeath);
void riseForTheLastTime(Unit& fallen, float healthShare, EventList onNextDeath = {});

// A fight that the save can't take up in its middle: no saving, and no way out, until it is over.
void beginDecisiveFight();
void endDecisiveFight();

void giveOne(Ref<ItemData> kind);                         // into the player's bag, and he is told
void giveRemedy(Ref<ItemData> kind);                      // the same, and it clinks: what grows or is brewed below

// Once nobody talks and no film runs: else it would cut off the other talk, whose end would never come.
Routine talkWhenQuiet(Component& owner, Ref<Conversation> talk, double secondsBefore = 0);

// how far a quest is
bool isQuestActive(const char* id);                       // it was given; a completed one stays active
bool isQuestCompleted(const char* id);
bool isQuestFailed(const char* id);
bool isQuestUnderWay(const char* id);                     // given and not completed; it may have failed
