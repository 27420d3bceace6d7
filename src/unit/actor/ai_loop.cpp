// The AI's heartbeat: asleep until the unit has met the player, then a step twice a second.
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/core/not_built.h"
#include "engine/core/world.h"
#include "engine/numbers/random.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float waking_distance = 1;
constexpr double waking_check_seconds = 3, step_seconds = 0.5;
constexpr int longest_start_delay = 1;   // whole seconds: a group doesn't move as one

}  // namespace

void Unit::Start_AI() {
    if (!MyUnitData->Alive || !object().isActive()) return;
    if (AI_Loop_Running && CR_AI_Loop) return logWarning("<color=red>경고</color> 더블 AI Loop? : " + name());
    Stop_AI();
    Routine loop = AI_Loop();
    if (CR_AI_Loop) loop.stop();   // its first step has already started it anew
    else CR_AI_Loop = loop;
}

void Unit::Stop_AI() {
    AI_Loop_Running = false;
    CR_AI_Loop.stop();
}

void Unit::Reboot_AI() {
    Stop_AI();
    Start_AI();
}

Routine Unit::AI_Loop() {
    co_await until([this] { return MeetPlayer(); }, seconds(waking_check_seconds));
    if (StalkPlayer && CanStalkPlayer()) MyRadar->Detected(thePlayer());
    if (Current_AI_Order != AI_Order_State::GoToDestination) co_await seconds(Random::whole(0, longest_start_delay));

    AI_Loop_Running = true;
    while (MyUnitData->Alive) {
        guarded(*this, "AI", [this] { AI_Step(); });   // one failed idea must not freeze it for good
        co_await seconds(step_seconds);
    }
    AI_Loop_Running = false;
    std::erase(GameManager::instance->ActiveAgents, Ref<Unit>(this));
}

bool Unit::MeetPlayer() {
    if (AI_MET_PLAYER_) return true;
    const Ref<Unit> player = thePlayer();
    AI_MET_PLAYER_ = std::abs(player->position().x - position().x) < waking_distance || KnowsAsEnemy(player);
    return AI_MET_PLAYER_;
}

bool Unit::KnowsAsEnemy(Ref<Unit> one) const { return std::ranges::count(MyRadar->Enemy, one) > 0; }

bool Unit::CanStalkPlayer() const {
    const Ref<Unit> player = thePlayer();
    return !KnowsAsEnemy(player) && player->MyUnitData->Alive && !player->Cloaked;
}

void Unit::AI_Step() {
    const bool onItsWay = Current_AI_Order == AI_Order_State::GoToDestination;
    if ((isGhost || isDummy) && !onItsWay) return;
    if (GameManager::instance->PlayerIsTalking || DoingCustomAnim || !Can_Control || Prisoned) {
        if (onItsWay) AI_Order_Loop();
        return;
    }
    TryBlink();
    if (MyAI != AI::None) AI_Choose();
    AI_Order_Loop();
}

void Unit::AI_Choose() { notBuilt("Unit::AI_Choose"); }
void Unit::Do_TacticalRetreat() { notBuilt("Unit::Do_TacticalRetreat"); }
