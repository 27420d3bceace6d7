// The AI's heartbeat: asleep until the unit has met the player, then a step twice a second.
#include "combat/orvik_chance_maker.h"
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
constexpr float close_distance = 0.2f;
constexpr float drawn_by_player = 33;    // percent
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

// Whom to fight, and from how far. What else a unit thinks of waits where it belongs in the order of its thoughts.
void Unit::AI_Choose() {
    AI_CurrentRange = AI_CurrentRange_Stored;
    if (MyAI == AI::Zombie) {
        if (AI_Getting_Close) AI_CurrentRange = close_distance;
        else notBuilt("Unit::AI_Choose: ranges of strong attacks, throws and special bodies");
        notBuilt("Unit::AI_Choose: weapons, gear and medicine");
    }
    ChooseTarget();
    if (MyAI == AI::Zombie) notBuilt("Unit::AI_Choose: stalking, masters, retreats and abilities");
}

// It stays with an enemy for a while, and the player draws them from time to time.
void Unit::ChooseTarget() {
    std::vector<Ref<Unit>>& enemies = MyRadar->Enemy;
    std::erase(enemies, nullptr);
    if (enemies.empty()) {
        if (Current_AI_Order == AI_Order_State::GoToDestination) return;
        if (InCombat) {
            Current_Target = nullptr;
            CombatTimer = 0;
            AI_Order_Idle();
        }
        if (MyAI == AI::Zombie && Basic_Talk) Conv_Available_Check();
        return;
    }
    if (MyAI == AI::Simple) return AI_Order_AttackTarget(enemies.front());

    if (enemies.size() > 1) MyRadar->Sort(SortType::Closest);
    if (NoNewTargetIsInCooldown) {
        if (!Current_Target) return;
        AI_Order_AttackTarget(Current_Target);
        return Goto_Combat_State();
    }
    const bool drawn = KnowsAsEnemy(thePlayer()) && succeeds(drawn_by_player) && !Frenzyed;
    AI_Order_AttackTarget(drawn ? thePlayer() : enemies.empty() ? nullptr : enemies.front());
    No_New_Target_Timer();
}

void Unit::Do_TacticalRetreat() { notBuilt("Unit::Do_TacticalRetreat"); }
