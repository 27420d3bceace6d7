#include "engine/core/not_built.h"
#include "world/encounters/bounty_hunters.h"

void EncounterScript_BountyHunter::OnFight() { notBuilt("EncounterScript_BountyHunter::OnFight"); }
void EncounterScript_BountyHunter::OnPay() { notBuilt("EncounterScript_BountyHunter::OnPay"); }
void EncounterScript_BountyHunter::OnPersuade() { notBuilt("EncounterScript_BountyHunter::OnPersuade"); }
void EncounterScript_BountyHunter::EnhanceHunters() { notBuilt("EncounterScript_BountyHunter::EnhanceHunters"); }
void EncounterScript_BountyHunter::Pass() { notBuilt("EncounterScript_BountyHunter::Pass"); }
void EncounterScript_BountyHunter::SimpeFight() { notBuilt("EncounterScript_BountyHunter::SimpeFight"); }
void EncounterScript_BountyHunter::StartDogoFight() { notBuilt("EncounterScript_BountyHunter::StartDogoFight"); }
void EncounterScript_BountyHunter::StartRobotFight() { notBuilt("EncounterScript_BountyHunter::StartRobotFight"); }
