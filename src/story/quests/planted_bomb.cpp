#include "engine/core/not_built.h"
#include "story/quests/planted_bomb.h"

void JDScript::Install() { notBuilt("JDScript::Install"); }
void JDScript::JDQuestAccepted() { notBuilt("JDScript::JDQuestAccepted"); }
Routine JDScript::WTF_TANYA() { notBuilt("JDScript::WTF_TANYA"); co_return; }
void JDScript::Attacked() { notBuilt("JDScript::Attacked"); }
void JDScript::Tanya_Hostile() { notBuilt("JDScript::Tanya_Hostile"); }
void JDScript::BombHasBeenPlanted() { notBuilt("JDScript::BombHasBeenPlanted"); }
void JDScript::AfterBombCinematic() { notBuilt("JDScript::AfterBombCinematic"); }
