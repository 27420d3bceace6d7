#include "engine/core/not_built.h"
#include "story/quests/steve.h"

void MercSteveScripter::Install() { notBuilt("MercSteveScripter::Install"); }
void MercSteveScripter::StartSteveQuest() { notBuilt("MercSteveScripter::StartSteveQuest"); }
void MercSteveScripter::SteveMissionComplete() { notBuilt("MercSteveScripter::SteveMissionComplete"); }
void MercSteveScripter::ReallyCompleted() { notBuilt("MercSteveScripter::ReallyCompleted"); }
void MercSteveScripter::SteveMoneyCheck() { notBuilt("MercSteveScripter::SteveMoneyCheck"); }
void MercSteveScripter::SteveHired() { notBuilt("MercSteveScripter::SteveHired"); }
