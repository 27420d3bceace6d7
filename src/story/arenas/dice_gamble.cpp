#include "engine/core/not_built.h"
#include "story/arenas/dice_gamble.h"

void DiceGambleScript::MoneyCheck() { notBuilt("DiceGambleScript::MoneyCheck"); }
void DiceGambleScript::MoneyCheck2() { notBuilt("DiceGambleScript::MoneyCheck2"); }
void DiceGambleScript::Roll_Dice_Player() { notBuilt("DiceGambleScript::Roll_Dice_Player"); }
void DiceGambleScript::Roll_Dice_Gambler() { notBuilt("DiceGambleScript::Roll_Dice_Gambler"); }
void DiceGambleScript::Conclude() { notBuilt("DiceGambleScript::Conclude"); }
void DiceGambleScript::Give_Final_Reward() { notBuilt("DiceGambleScript::Give_Final_Reward"); }
void DiceGambleScript::YOU_PROVOKED_ME() { notBuilt("DiceGambleScript::YOU_PROVOKED_ME"); }
Routine DiceGambleScript::WaitAndFightConv() { notBuilt("DiceGambleScript::WaitAndFightConv"); co_return; }
void DiceGambleScript::AttackPlayer() { notBuilt("DiceGambleScript::AttackPlayer"); }
