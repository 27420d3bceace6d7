/*
 * Decides what DororeZod says to the player, and whether he and his guards fight him, from the
 * quests and deeds in the saved game. OnStart waits for the scene's units, works out the two
 * progress values and passes on the fitting conversation. DororeZodIsDead later reads the same
 * values to complete the quests. The guards live in one list, which SpawnGuards extends and
 * AttackPlayer goes through.
 */
#include "story/quests/dororezod.h"

#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "world/quests/quest_manager.h"

namespace {

// What he knows of the player when the player comes in.
constexpr int sold_to_tanya = 1, has_killed_tanya = 2;

}  // namespace

void COScripter::COCheck() { OnStart(); }

Routine COScripter::OnStart() {
    co_await seconds(1);
    // The units must be set up before they are given a conversation or turned on the player, so
    // nothing below may move above this wait.
    co_await until([] { return SceneLoader::instance->UnitsReady && areReady(SceneLoader::instance->Active_Units); }, seconds(1));
    const GameData& data = soFar();
    // With Tanya dead and no PersonalAssassin2 active he has no conversation to offer, and the
    // checks below are skipped altogether.
    if (data.PlayerKilledTanya && !isQuestActive("PersonalAssassin2")) {
        offer(DororeZod, nullptr);
        co_return;
    }
    if (isQuestUnderWay("PersonalAssassin") && !isQuestFailed("PersonalAssassin") && !isQuestActive("PersonalAssassin2")) offer(DororeZod, NotYet);
    if (isQuestUnderWay("CounterOffer")) CO_Progression = sold_to_tanya;
    if (CO_Progression == sold_to_tanya) offer(DororeZod, BetrayalConv);
    if (isQuestUnderWay("PersonalAssassin2")) PA_Progression = has_killed_tanya;
    // The order decides which conversation is handed over last. When CounterOffer and
    // PersonalAssassin2 both run, BetrayalConv comes first and Betrayal2Conv after it.
    if (PA_Progression == has_killed_tanya) offer(DororeZod, Betrayal2Conv);
    // Holds only if neither of the two deals above has left its mark.
    if (CO_Progression == 0 && PA_Progression == 0 && data.VaviziduzLiberated) offer(DororeZod, nullptr);
    if (isPlayersEnemy(DororeZod)) AttackPlayer();
    if (isQuestActive("CounterOffer2"))
        for (const Ref<Unit>& guard : PBT_Units) removeForGood(guard);
}

void COScripter::PlayerBetrayedDororezod() { AttackPlayer(); }
void COScripter::AttackPlayer() {
    for (const Ref<Unit>& one : PBT_Units) turnOnPlayer(one);
}

// They can only fight once they stand there: their set-up forgets whom they have noticed.
void COScripter::SpawnGuards() {
    std::vector<Ref<Unit>> called;
    // A summoning can fail and give nobody, so only real units enter the list.
    for (const Ref<Object>& door : {SpawnPoint1, SpawnPoint2, SpawnPoint3})
        if (const Ref<Unit> guard = GameManager::instance->SummonUnit(HumanHunterOirigin, door->position().xy(), DororeZod)) called.push_back(guard);
    // The new guards join the old ones, so a later AttackPlayer reaches them too.
    PBT_Units.insert(PBT_Units.end(), called.begin(), called.end());
    for (const Ref<Unit>& one : PBT_Units)
        if (isInPlay(one)) one->LookAtThisUnit(thePlayer());
    // Waits for the newcomers only. The guards who were there before just look at the player and
    // are not turned on him by this call.
    whenReady(*this, called, turnOnPlayer);
}

void COScripter::DororeZodIsDead() {
    // The two tests are independent, so one death can complete both quests.
    if (CO_Progression == sold_to_tanya) QuestManager::instance->CompleteThisQuest("CounterOffer");
    if (PA_Progression == has_killed_tanya) QuestManager::instance->CompleteThisQuest("PersonalAssassin2");
}
