/*
 * Brings Jennifer in after the war and decides whether she has another errand to give. Check
 * handles her first arrival and her return on later visits, FirstConvOver records the meeting and
 * sets the old man's wait going, and CheckAlready answers a request for work with the first talk
 * that fits.
 */
#include "story/quests/jennifer.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/translator.h"
#include "core/saves/game_data.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

// The rest is 3 * 3600 = 10800 seconds.
constexpr int errands_at_a_stretch = 3, rest_seconds = 3 * 3600;
constexpr double between_looks = 0.25;   // seconds

}  // namespace

// She comes a week after the war, and stays.
void JenniferIntroduceScript::Check() {
    Jennifer->object().setPosition(Forced_JenniferPos->position());   // before her talk, in which the player makes room for her
    if (isQuestCompleted("Retaliation-WAR") && !soFar().Player_Met_Jennifer) {
        UIManager::instance->DisplayLaterMessage(Translator::instance->WeekLater, {});
        Jennifer->MyUnitData->POWER_ON = true;
        bringIn(Jennifer);
        JenniferConv->StartThisConv();
    }
    // Somebody already met but not active here is brought back without the introduction, and gets
    // the talk about errands instead.
    if (soFar().Player_Met_Jennifer && !Jennifer->object().isActive()) {
        bringIn(Jennifer);
        WaitAndChangeSomethingToSay();
    }
}

Routine JenniferIntroduceScript::WaitAndChangeSomethingToSay() {
    // Her talk is offered only once she is fully operatable, which is looked at four times a
    // second.
    co_await until([this] { return Jennifer->ThisUnit_Is_Fully_Operatable; }, seconds(between_looks));
    offer(Jennifer, JenniferMissionStartConv);
}

void JenniferIntroduceScript::FirstConvOver() {
    // Must be set before the wait below starts: isTimeForTheMountain asks for it, and the wait
    // goes on for as long as that is false.
    soFar().Player_Met_Jennifer = true;
    if (OMScript) OMScript->WaitAndStartCheck();
}

void JenniferIntroduceScript::CheckAlready() {
    // The exchange reads the flag and clears it in one step, so a failure is brought up once and
    // the next request goes on to the rules below.
    if (std::exchange(soFar().PlayerFailedVIPQuest, false)) return YouFailed->StartThisConv();

    UnitData& player = *thePlayer()->MyUnitData;
    if (!player.RadiantQuestFinishedTime.empty()) {
        // With three errands done and less than 10800 seconds gone by, NotYet is the answer. Once
        // the time has passed the count returns to 0 and the checks go on; with two done they go
        // on at once.
        if (GameManager::instance->CheckTimePass(player.RadiantQuestFinishedTime, rest_seconds)) player.RadiantQuestFinishedNum = 0;
        else if (player.RadiantQuestFinishedNum >= errands_at_a_stretch) return NotYet->StartThisConv();
    }
    if (isQuestActive("Return")) return CompleteConv->StartThisConv();
    // If no errand is open either, the method ends without starting a talk.
    if (std::ranges::any_of(GameManager::instance->Enabled_Quests, [](const Ref<Quest>& quest) { return quest->isRadiant; })) AlreadyConv->StartThisConv();
}

void JenniferIntroduceScript::Start_Radiant_Quest() { QuestManager::instance->StartRadiantQuest(); }
