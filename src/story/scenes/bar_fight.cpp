/*
 * Runs a brawl from the first talk to the last man. Install gives the talk to the first of
 * Bullies, StartFight turns the whole gang hostile, and a routine then looks every 2.5 seconds
 * whether all are dead. Where reinforcement is planned, the leader also gets a death event, and
 * CallReinforcement lets him rise with half his health.
 */
#include "story/scenes/bar_fight.h"
#include "core/game_manager.h"
#include "engine/core/log.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {
constexpr double between_looks = 2.5;   // seconds
constexpr float rises_with = 0.5f;      // of his health
}

void BarFightScript::Install() {
    if (Bullies.empty()) return logWarning("경고, 깡패가 없어서 스크립트 설치하지 못함.");
    // One null or dead entry is enough to call the whole thing off. An empty list has been turned
    // away above, since front() needs an entry.
    if (std::ranges::any_of(Bullies, [](const Ref<Unit>& bully) { return !bully || !bully->MyUnitData->Alive; })) return;
    const Ref<Unit> leader = Bullies.front();
    offer(leader, FightConv);
    if (!HasReinforcement) return;
    leader->isEseential = true;
    leader->OnDeathEvent = UE;
}

void BarFightScript::StartFight() {
    for (const Ref<Unit>& bully : Bullies) {
        bully->DE_Ghostfy();
        GameManager::instance->SwitchThisUnitTeam_Perma(bully, hostile_team);
        bully->MyRadar->ResetRadar();
        bully->AttackPlayer();
    }
    FightOverCheck();
}

Routine BarFightScript::FightOverCheck() {
    co_await until([this] { return GameManager::instance->ALL_Dead_Check(Bullies); }, seconds(between_looks));
    Fight_Is_Over();
}

void BarFightScript::CallReinforcement() {
    riseForTheLastTime(*Bullies.front(), rises_with);
    talkWhenQuiet(*this, ReinforcementConv);
}

void BarFightScript::Fight_Is_Over() {}   // the bar is quiet, that's all
