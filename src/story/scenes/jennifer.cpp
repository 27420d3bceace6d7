/*
 * Each of the script's four methods hands its own qualified name to notBuilt and does nothing
 * else, so the fields are not read here.
 */
#include "engine/core/not_built.h"
#include "story/scenes/people_of_the_road.h"

void JenniferIntroduceScript::Check() { notBuilt("JenniferIntroduceScript::Check"); }
void JenniferIntroduceScript::FirstConvOver() { notBuilt("JenniferIntroduceScript::FirstConvOver"); }
void JenniferIntroduceScript::CheckAlready() { notBuilt("JenniferIntroduceScript::CheckAlready"); }
void JenniferIntroduceScript::Start_Radiant_Quest() { notBuilt("JenniferIntroduceScript::Start_Radiant_Quest"); }
