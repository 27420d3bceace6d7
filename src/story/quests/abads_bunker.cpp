#include "engine/core/not_built.h"
#include "story/quests/isabella.h"

void IsabellaQuestBunkerScript::ActivateIsabella() { notBuilt("IsabellaQuestBunkerScript::ActivateIsabella"); }

void AbadScript::Abad_Transform() { notBuilt("AbadScript::Abad_Transform"); }
