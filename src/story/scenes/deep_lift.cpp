/*
 * While "Tarsus5" is under way, Install brings Jackson in with his conversation; FollowMe then
 * completes the quest, sends him to the lift and leaves Arrive_Check to watch for him.
 */
#include "story/scenes/deep_lift.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr double between_looks = 0.5;                   // seconds
constexpr float past_the_lift = 1, before_it = 0.1f;    // units
}

void DSIScript::Install() {
    if (!isQuestUnderWay("Tarsus5")) return;
    bringIn(Jackson);
    offer(Jackson, JacksonConv);
}

void DSIScript::FollowMe() {
    QuestManager::instance->CompleteThisQuest("Tarsus5");
    DoorToOpen->Open();
    Jackson->AI_Order_MoveToDestination(ElevatorPot->position().xy());
    Arrive_Check();
}

Routine DSIScript::Arrive_Check() {
    co_await until([this] {
        // Measured along x alone. With the lift at 10 he has arrived anywhere from about 9.9 to
        // 11.
        const float left = ElevatorPot->position().x - Jackson->position().x;
        return left >= -past_the_lift && left < before_it;
    }, seconds(between_looks));
    ElvDoor->Open();
    Jackson->Disintegrate_Gradually(false);
}
