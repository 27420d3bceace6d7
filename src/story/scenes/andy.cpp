/*
 * Chooses Andy's talk by the quest TheOneRing: barter once it is completed, AlreadyQuest while it
 * is active, otherwise StartQuest. SherlyMoves sends Sherly to Dest.
 */
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/scenes/new_home.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

void AndyScript::Install() {
    if (isQuestCompleted("TheOneRing")) offer(Andy, Friendly_Barter);
}

void AndyScript::SherlyMoves() { Sherly->AI_Order_MoveToDestination(Dest->position().xy()); }

void AndyScript::AndyQeustCheck() { (isQuestActive("TheOneRing") ? AlreadyQuest : StartQuest)->StartThisConv(); }
