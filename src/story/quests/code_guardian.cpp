// The guardian sleeps before the gate, and wakes twice.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/quests/open_sesame.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr double between_signs = 1;   // seconds
}

// Whoever left without picking the word up finds it in his bag. Whoever woke the guardian and left finds him awake.
void OCC_AfterLoad_GiveCode::Check() {
    GameManager& game = *GameManager::instance;
    const bool isDead = !Guardian || !Guardian->MyUnitData->Alive;
    if (isDead && !isQuestCompleted("OS1")) {
        if (!game.Player_Has_This_Item(Code)) giveOne(Code);
        QuestManager::instance->CompleteThisQuest("OS1");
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

// The sign hovers over what he leaves until the word is in the player's bag, and then leads to whoever buys it.
Routine OCC_AfterLoad_GiveCode::KeepTrack() {
    while (!GameManager::instance->Player_Has_This_Item(Code)) {
        QuestManager::instance->TrackThisTransform(GuardianLootBox, true);
        co_await seconds(between_signs);
    }
    QuestManager::instance->StopTrackTrasnform();
    QuestManager::instance->CompleteThisQuest("OS1");
}
