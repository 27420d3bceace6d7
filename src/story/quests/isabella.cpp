/*
 * Picks the talk that Isabella_Fake offers, or removes her for good once the real companion is
 * unlocked. Install works everything out from the saved story and the quest states, so a change to
 * them shows only when it runs again.
 */
#include "story/quests/isabella.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

// Later rules win over earlier ones.
void IsabellaQuestStarter::Install() {
    const GameData& story = soFar();
    if (GameManager::instance->Isabella->MyUnitData->Companion_Unlocked) return DeactivateFake();
    // While abad runs and abad2 has not begun she has no talk, and the early return keeps the
    // stage rules below from giving her one.
    if (isQuestActive("abad") && !isQuestActive("abad2") && !isQuestCompleted("abad2")) {
        offer(Isabella_Fake, nullptr);
        return ActivateBunkerEntrance();
    }
    if (story.IsabellaQuestStage == 1) offer(Isabella_Fake, Stage1_Choice);
    if (story.IsabellaQuestStage == 2) offer(Isabella_Fake, Stage2_Choice);
    // At stage 2, with LRIntrod set and abad not active, this offer replaces Stage2_Choice.
    if (story.LRIntrod && !isQuestActive("abad")) offer(Isabella_Fake, IsabelQuestConv);
    if (isQuestActive("abad2")) offer(Isabella_Fake, isQuestCompleted("abad2") ? IsabelHireConv : abadQuestCompleteConv);
}

void IsabellaQuestStarter::LittleRockIntroduced() {
    soFar().LRIntrod = true;
    Install();
}

void IsabellaQuestStarter::ActivateBunkerEntrance() { BunkerEntrance->setOn(true); }

void IsabellaQuestStarter::SetChoiceStage(int a) {
    // Only recorded here; the talk changes at the next Install.
    soFar().IsabellaQuestStage = a;
    logInfo("Stage Set To" + std::to_string(a));
}

void IsabellaQuestStarter::DeactivateFake() { removeForGood(Isabella_Fake); }
