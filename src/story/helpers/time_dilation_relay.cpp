/*
 * Stands in for the physics while time is slowed: a loop looks up the important triggers around
 * this object four times per real second and reports the parent's collider to them as entering.
 */
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/followers.h"
#include "world/triggers/trigger.h"

namespace {
constexpr double between_looks = 0.25;   // seconds of real time: game time hardly moves
constexpr float reach = 0.1f;
}

void TD_Trigger_System::onActivate() {
    // Keeps a repeated activation from starting a second loop beside the first.
    if (Running) return;
    Running = true;
    Loop();
}

Routine TD_Trigger_System::Loop() {
    while (Running) {
        // A trigger that stays in reach is told again in each round, so its handler must bear
        // repeated entries.
        for (const Ref<Trigger>& trigger : GameManager::instance->GetImportantTriggers(position().xy(), reach))
            if (trigger) trigger->onTriggerEnter(MyParentColl);
        co_await realSeconds(between_looks);
    }
}
