#include "engine/core/not_built.h"
#include "story/quests/red_queen.h"

void OFScript::Install() { notBuilt("OFScript::Install"); }
void OFScript::FirstAttack() { notBuilt("OFScript::FirstAttack"); }
void OFScript::StartRedQueenCombat() { notBuilt("OFScript::StartRedQueenCombat"); }
void OFScript::RedQueen_UnlockPower() { notBuilt("OFScript::RedQueen_UnlockPower"); }
void OFScript::SummonThunderFX() { notBuilt("OFScript::SummonThunderFX"); }
void OFScript::ResqueDone() { notBuilt("OFScript::ResqueDone"); }
Routine OFScript::WaitAndGainGorilla() { notBuilt("OFScript::WaitAndGainGorilla"); co_return; }
