// The guardian sleeps before the gate, and wakes twice.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/new_items.h"
#include "story/helpers/common_steps.h"
#include "story/quests/open_sesame.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr double between_signs = 1;   // seconds
}

// Whoever left without picking the word up finds it in his bag. Whoever woke the guardian and left finds him awake.
void OCC_AfterLoad_GiveCode::Check() {
    GameManager& game = *GameManager::instance;
    const bool isDead = !isAlive(Guardian);
    if (isDead && !isQuestCompleted("OS1")) {
        if (!game.Player_Has_This_Item(Code)) thePlayer()->AddItem(newItem(Code));
        if (isQuestActive("OS1")) QuestManager::instance->CompleteThisQuest_Wait("OS1");   // it sent him after what he has
    }
    if (isDead || TheTrigger->isActive()) return;
    Guardian->DE_Ghostfy();
    game.SwitchThisUnitTeam_Perma(Guardian, renegade_team);
}

void OCC_AfterLoad_GiveCode::GuardianOnDeathEvent() {
    riseForTheLastTime(*Guardian, 1, TrueOnDeathEvent);
    talkWhenQuiet(*this, ReinforcementConv);
}

void OCC_AfterLoad_GiveCode::GuardianTrueOnDeathEvent() {
    GATE->setOn(true);
    KeepTrack();
}

// The sign hovers over what he leaves, until this is switched off.
Routine OCC_AfterLoad_GiveCode::KeepTrack() {
    while (true) {
        QuestManager::instance->TrackThisTransform(GuardianLootBox, true);
        co_await seconds(between_signs);
    }
}
