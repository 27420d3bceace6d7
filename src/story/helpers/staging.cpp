/*
 * Brings units into a running scene and gives them an enemy, a conversation or new remarks once
 * the saved progress allows it. The checks compare quests, deeds and the story's stage, and return
 * without any change when these don't fit. Whatever depends on a finished set-up, a loaded scene
 * or a quiet moment runs in a coroutine that looks again every half second. Units are tested
 * before they are used, since they may have died or gone by then.
 */
#include "story/helpers/staging.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"

namespace {
constexpr double between_looks = 0.5, until_she_calls = 3;   // seconds
constexpr std::size_t spoken_of = 2;                         // for so many remarks he usually makes, one is about the player

// No deed named: it holds for every game.
bool isTrue(const std::string& deed, bool undone) { return deed.empty() || hasDone(deed) != undone; }

}  // namespace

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
    // Being noticed counts only after the set-up, so the wait lasts until Initializing ends. It
    // ends as well when the unit is gone, which is why the reference is tested once more below.
    co_await until([this] { return !SummonedUnit || !SummonedUnit->Initializing; }, seconds(between_looks));
    if (SummonedUnit) SummonedUnit->MyRadar->Detected(thePlayer());
}

void SummonZovadeHere::Summon() { GameManager::instance->SummonZovade(ThisConv, position(), LookRight); }

void CallsBack::Check() {
    // The stage has to match exactly: once the story has moved on, nobody calls.
    if (isQuestCompleted(Quest_ID.c_str()) && soFar().Player_Progression_Stage == Stage) CallBack();
}

Routine CallsBack::CallBack() {
    co_await seconds(until_she_calls);
    co_await until(isQuiet, seconds(between_looks));
    // The position is read after both waits, so she appears where the player stands by then and
    // not where he was at the check.
    GameManager::instance->SummonZovade(Talk, thePlayer()->position(), false);
}

void PeopleWithin::onActivate() {
    if (!SceneLoader::instance || !SceneLoader::instance->SceneLoadingCompleted) return;   // it sets up everybody itself
    for (const Ref<Unit>& unit : object().allBelow<Unit>()) GameManager::instance->InitializeThisUnit(unit);
}

void ComesWithQuest::Check() {
    if (!object().isOn()) return;   // it has had its day
    const char* const quest = Quest_ID.c_str();
    // With Afterwards set the quest must be completed. Otherwise it must be under way and not
    // failed; being under way alone is not enough.
    if (Afterwards ? !isQuestCompleted(quest) : !isQuestUnderWay(quest) || isQuestFailed(quest)) return;
    if (!isTrue(Deed, Undone)) return;
    for (const Ref<Unit>& one : People)
        if (isAlive(one)) bringIn(one);
    // Runs even when nobody in People is alive any more, so what comes with them does not depend
    // on them.
    UE.invoke();
}

void PeopleRemember::onStart() { Remember(); }

Routine PeopleRemember::Remember() {
    co_await until([] { return SceneLoader::instance->SceneLoadingCompleted_After; }, seconds(between_looks));   // they have their usual remarks by then
    // An empty Quest_ID sets no condition. The deed and the quest must both fit, or the remarks
    // stay as they are.
    if (!isTrue(Deed, Undone) || !(Quest_ID.empty() || isQuestCompleted(Quest_ID.c_str()))) co_return;
    for (const Ref<Unit>& one : People) {
        if (!isAlive(one)) continue;
        std::vector<Ref<StringData>>& remarks = one->IdleChat;
        if (NothingElse) remarks.clear();
        // Repeats the whole of Words until it makes up at least half the number of usual remarks.
        // With 6 usual ones and 2 words the aim is 3: two rounds add 4, which makes 10. After
        // clear() usual is 0, and the test for added == 0 still gives one round. Words must hold
        // at least one entry, since added has to grow for the loop to end.
        for (std::size_t usual = remarks.size(), added = 0; added == 0 || added < usual / spoken_of; added += Words.size())
            remarks.insert(remarks.end(), Words.begin(), Words.end());
    }
    UE.invoke();
}

void HasNews::Tell() {
    if (isAlive(Person)) Person->ChangeSomethingToSay(News);
}

void WakeAndAttackScript::Attack() {
    for (const Ref<Unit>& attacker : Attackers)
        if (isInPlay(attacker)) attackPlayer(attacker);
}
