#include "engine/core/not_built.h"
#include "story/scenes/hive_landlord.h"

void Mencoroach_Scripty::InitializeUnit() { notBuilt("Mencoroach_Scripty::InitializeUnit"); }
void Mencoroach_Scripty::DoClaimAnimation() { notBuilt("Mencoroach_Scripty::DoClaimAnimation"); }
void Mencoroach_Scripty::StopClaimAnimation() { notBuilt("Mencoroach_Scripty::StopClaimAnimation"); }
void Mencoroach_Scripty::AttackPlayer() { notBuilt("Mencoroach_Scripty::AttackPlayer"); }

void GiveThisRoachManPower::GivePower() { notBuilt("GiveThisRoachManPower::GivePower"); }
