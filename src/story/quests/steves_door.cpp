#include "engine/core/not_built.h"
#include "story/quests/steve.h"

void MercSteveScripter::StartDoorConv() { notBuilt("MercSteveScripter::StartDoorConv"); }
void MercSteveScripter::LockedBehind() { notBuilt("MercSteveScripter::LockedBehind"); }
void MercSteveScripter::HoleBlocked_1() { notBuilt("MercSteveScripter::HoleBlocked_1"); }
void MercSteveScripter::HoleBlocked_2() { notBuilt("MercSteveScripter::HoleBlocked_2"); }
void MercSteveScripter::CompleteCheck() { notBuilt("MercSteveScripter::CompleteCheck"); }
Routine MercSteveScripter::CompleteChecker() { notBuilt("MercSteveScripter::CompleteChecker"); co_return; }
void MercSteveScripter::SummonWalker() { notBuilt("MercSteveScripter::SummonWalker"); }
Routine MercSteveScripter::Summon1f() { notBuilt("MercSteveScripter::Summon1f"); co_return; }
void MercSteveScripter::SummonGhoul() { notBuilt("MercSteveScripter::SummonGhoul"); }
Routine MercSteveScripter::Summon2f() { notBuilt("MercSteveScripter::Summon2f"); co_return; }
void MercSteveScripter::ALL_MoveToPoint() { notBuilt("MercSteveScripter::ALL_MoveToPoint"); }
void MercSteveScripter::ALL_ATTACK_STEVE() { notBuilt("MercSteveScripter::ALL_ATTACK_STEVE"); }
void MercSteveScripter::ForceOpen() { notBuilt("MercSteveScripter::ForceOpen"); }
void MercSteveScripter::LieLie() { notBuilt("MercSteveScripter::LieLie"); }
