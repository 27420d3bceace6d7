#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/helpers/staging.h"
#include "story/services/waiting.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

namespace {
constexpr double between_looks = 0.5, until_she_calls = 3;   // seconds
}

void TeleportSummonScript::Summon() {
    const Vec2 place = Pos->position().xy();
    SummonedUnit = GameManager::instance->SummonUnit(UnitToSummon, place, Master_To_Defend);
    if (OnSummonFX) PoolerManager::instance->Summon_FX(OnSummonFX, place);
    if (!SummonedUnit) return;   // the place is full
    if (LookAtPlayer) SummonedUnit->LookAtThisUnit(thePlayer());
    if (AttackPlayer) WaitAndAttack();
}

void TeleportSummonScript::WaitAndAttack() { WaitAndAttackf(); }

Routine TeleportSummonScript::WaitAndAttackf() {
    co_await until([this] { return !SummonedUnit || !SummonedUnit->Initializing; }, seconds(between_looks));
    if (SummonedUnit) SummonedUnit->MyRadar->Detected(thePlayer());
}

void SummonZovadeHere::Summon() { GameManager::instance->SummonZovade(ThisConv, position(), LookRight); }

void CallsBack::Check() {
    if (isQuestCompleted(Quest_ID.c_str()) && soFar().Player_Progression_Stage == Stage) CallBack();
}

Routine CallsBack::CallBack() {
    co_await seconds(until_she_calls);
    co_await until(isQuiet, seconds(between_looks));
    GameManager::instance->SummonZovade(Talk, thePlayer()->position(), false);
}

void PeopleWithin::onActivate() {
    if (!SceneLoader::instance || !SceneLoader::instance->SceneLoadingCompleted) return;   // it sets up everybody itself
    for (const Ref<Unit>& unit : object().allBelow<Unit>()) GameManager::instance->InitializeThisUnit(unit);
}

void ComesWithQuest::Check() {
    const char* const quest = Quest_ID.c_str();
    if (Afterwards ? !isQuestCompleted(quest) : !isQuestUnderWay(quest) || isQuestFailed(quest)) return;
    for (const Ref<Unit>& one : People)
        if (isAlive(one)) bringIn(one);
    UE.invoke();
}

void WakeAndAttackScript::Attack() {
    for (const Ref<Unit>& attacker : Attackers)
        if (isInPlay(attacker)) attackPlayer(attacker);
}
