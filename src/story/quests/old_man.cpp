/*
 * Sends Zovade to the player with the old man's talk once Jennifer has been met and HolyMountain1
 * is not active. StartCheck tries at once, while WaitAndStartCheck keeps looking until the moment
 * suits and then calls it.
 */
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "story/helpers/common_steps.h"
#include "story/quests/jennifer.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "world/quests/quest.h"

#include <algorithm>

namespace {

constexpr double between_looks = 4;   // seconds

bool isTimeForTheMountain() { return soFar().Player_Met_Jennifer && !isQuestActive("HolyMountain1"); }
bool isOnAnErrand() {
    return std::ranges::any_of(GameManager::instance->Enabled_Quests, [](const Ref<Quest>& quest) { return quest->isRadiant; });
}

}  // namespace

void OldManOfTheMountainStartScript::StartCheck() {
    if (isTimeForTheMountain()) GameManager::instance->SummonZovade(OM_StartConv, thePlayer()->position(), false);
}

void OldManOfTheMountainStartScript::CheckIfPlayerIsTalking() { WaitAndStartCheck(); }

Routine OldManOfTheMountainStartScript::WaitAndStartCheck() {
    // The wait comes before the first test, so nothing happens for at least 4 seconds. All three
    // conditions must hold at the same look.
    do co_await seconds(between_looks);
    while (!isQuiet() || isOnAnErrand() || !isTimeForTheMountain());   // an errand is done in peace
    StartCheck();
}
