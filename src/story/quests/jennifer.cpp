#include "engine/core/not_built.h"
#include "story/quests/jennifer.h"

void JenniferIntroduceScript::Check() { notBuilt("JenniferIntroduceScript::Check"); }
void JenniferIntroduceScript::FirstConvOver() { notBuilt("JenniferIntroduceScript::FirstConvOver"); }
void JenniferIntroduceScript::CheckAlready() { notBuilt("JenniferIntroduceScript::CheckAlready"); }
void JenniferIntroduceScript::Start_Radiant_Quest() { notBuilt("JenniferIntroduceScript::Start_Radiant_Quest"); }
Routine JenniferIntroduceScript::WaitAndChangeSomethingToSay() { notBuilt("JenniferIntroduceScript::WaitAndChangeSomethingToSay"); co_return; }
