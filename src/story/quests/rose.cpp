#include "engine/core/not_built.h"
#include "story/quests/rose.h"

void RoseQuestScript::Install() { notBuilt("RoseQuestScript::Install"); }
void RoseQuestScript::Player_Met_Rose() { notBuilt("RoseQuestScript::Player_Met_Rose"); }
void RoseQuestScript::MoneyCheck() { notBuilt("RoseQuestScript::MoneyCheck"); }
void RoseQuestScript::Try_To_Give_Quest() { notBuilt("RoseQuestScript::Try_To_Give_Quest"); }
void RoseQuestScript::AlreadyCheck() { notBuilt("RoseQuestScript::AlreadyCheck"); }
