// What all meetings on the road have in common: somebody wants something, one of several answers comes, and it ends in peace or not.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

void answerWith(const std::vector<Ref<Conversation>>& conversations);   // one of them
bool payInWater(float price);                        // false when the player hasn't got it
void makePeace(Ref<Unit> stranger);                  // he stands on the player's side from now on
void letStandUp(Ref<Unit> stranger);                 // he no longer kneels, nor lies there
void attackPlayer(Ref<Unit> stranger);
void strengthen(Unit& stranger, float measure, float againstTheMany);   // for good; healed, too
