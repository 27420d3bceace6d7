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

// An errand is done in peace, but one that is taken while she is on her way doesn't hold her up.
Routine OldManOfTheMountainStartScript::WaitAndStartCheck() {
    bool cameWithErrand = isOnAnErrand();
    do {
        co_await seconds(between_looks);
        cameWithErrand = cameWithErrand && isOnAnErrand();
    } while (cameWithErrand || !isQuiet() || !isTimeForTheMountain());
    StartCheck();
}
