#include "story/scenes/no_crossing_post.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

#include <algorithm>
#include <cmath>

static constexpr float half_a_lid = 0.22f;

void NCPScript::Install() {
    if (isQuestUnderWay("ThirdPyramid3")) QuestManager::instance->CompleteThisQuest("ThirdPyramid3");
}

// Called some time after he has stepped on a lid, or after the fight in which he did: whoever goes on is spared.
void NCPScript::DropWhoeverStands() {
    const Unit& player = *thePlayer();
    if (player.CurrentState == UnitState::Moving) return;
    const auto isUnder = [&](Ref<Object> lid) { return std::abs(lid->position().x - player.position().x) < half_a_lid; };
    if (std::ranges::any_of(Lids, isUnder)) PostLids->Open();
}

void NCPScript::StartRightHereConv() { GameManager::instance->SummonZovade(Here, Here_Pot->position(), false); }
