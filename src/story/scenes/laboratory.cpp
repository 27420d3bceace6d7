/*
 * Sets the gate, and the talk box as its opposite, by the power at the moment of the call; without
 * a GameManager the answer is no power.
 */
#include "story/scenes/laboratory.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "world/quests/quest_manager.h"

namespace {
bool hasPower() { return GameManager::instance && soFar().Quest_Power_ON; }
}

void CS_Scene01::OnLoad() {
    Gate->setOn(hasPower());
    No_Gate_TalkBox->setOn(!hasPower());
}

void CS_Scene01::AE_TrackNewDestination() { QuestManager::instance->TrackThisTransform(Target, false); }

void SceneCustomScript01_OnLoad::onActivate() { Gate->setOn(hasPower()); }
