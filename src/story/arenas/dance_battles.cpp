#include "engine/core/not_built.h"
#include "story/arenas/airplane_club.h"

void DanceBattle::Challenge_1() { notBuilt("DanceBattle::Challenge_1"); }
void DanceBattle::Challenge_2() { notBuilt("DanceBattle::Challenge_2"); }
void DanceBattle::Challenge1_Reward() { notBuilt("DanceBattle::Challenge1_Reward"); }
void DanceBattle::Challenge2_Reward() { notBuilt("DanceBattle::Challenge2_Reward"); }
void DanceBattle::BattleIsFinished() { notBuilt("DanceBattle::BattleIsFinished"); }
void DanceBattle::AfterFail() { notBuilt("DanceBattle::AfterFail"); }
void DanceBattle::You_Are_ProfessionalDancer() { notBuilt("DanceBattle::You_Are_ProfessionalDancer"); }
