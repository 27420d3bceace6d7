#include "engine/core/not_built.h"
#include "story/bosses/cyrus.h"

void TarsusScript::RevolutionBegin() { notBuilt("TarsusScript::RevolutionBegin"); }
void TarsusScript::SummonAntiDotGas1() { notBuilt("TarsusScript::SummonAntiDotGas1"); }
void TarsusScript::SummonAntiDotGas2() { notBuilt("TarsusScript::SummonAntiDotGas2"); }
void TarsusScript::SummonAntiDotGas3() { notBuilt("TarsusScript::SummonAntiDotGas3"); }
void TarsusScript::StartRevolutionFight() { notBuilt("TarsusScript::StartRevolutionFight"); }
void TarsusScript::StartCyrusBossFight() { notBuilt("TarsusScript::StartCyrusBossFight"); }
void TarsusScript::SummonReinforcement_1() { notBuilt("TarsusScript::SummonReinforcement_1"); }
void TarsusScript::SummonReinforcement_2() { notBuilt("TarsusScript::SummonReinforcement_2"); }
void TarsusScript::SummonReinforcement_3() { notBuilt("TarsusScript::SummonReinforcement_3"); }
void TarsusScript::Call_Reinforcement() { notBuilt("TarsusScript::Call_Reinforcement"); }
void TarsusScript::CyrusIsDead() { notBuilt("TarsusScript::CyrusIsDead"); }
