// Where everybody stands in a talk: the player an arm's length from whoever speaks, his companion behind him, nobody within somebody else.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

void putInPlace(const Conversation& conversation);       // as it wants them
void letActorsGo(const Conversation& conversation);      // whom it has put somewhere
void shoveEnemiesAside();

// Somebody begins to talk by himself. Gives whoever has stopped the player in a fight by that.
Ref<Unit> meetSpeaker(const Conversation& conversation, bool isInFight);

void stepBackFrom(const Unit& speaker, const Conversation& conversation);
void lineUpCompanion(const Conversation& conversation, Ref<Unit> partner);

// The player, whom he talks to, and whoever else has a line.
std::vector<Ref<Unit>> talkersOf(const Conversation& conversation, Ref<Unit> partner);
