#include "engine/core/not_built.h"
#include "story/bosses/hive_queen.h"

void HiveScript::Install() { notBuilt("HiveScript::Install"); }
void HiveScript::GeneratorCheck() { notBuilt("HiveScript::GeneratorCheck"); }
void HiveScript::Generator_Repaired() { notBuilt("HiveScript::Generator_Repaired"); }
void HiveScript::OpenGateAndDisableSave() { notBuilt("HiveScript::OpenGateAndDisableSave"); }
void HiveScript::CloseTheGate() { notBuilt("HiveScript::CloseTheGate"); }
void HiveScript::Re_Enable_RES() { notBuilt("HiveScript::Re_Enable_RES"); }
