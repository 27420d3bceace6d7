/*
 * Leads the player through Gana's hunt: her request, his answer, the reunion after the kill, and
 * her offer to come along. The steps are separate methods that start a conversation or change what
 * she offers when spoken to. GarmrDead closes the quest, gets her back on her feet if she fell,
 * and starts the talk that follows. Saving is off until that talk is over.
 */
#include "story/quests/gana.h"
#include "core/game_manager.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr double seconds_after_the_hunt = 2;
constexpr float health_after_a_fall = 0.5f;   // of the full one
}

void GanaEncounterScript::Yes_I_Will_Help() {
    // Her offer is withdrawn before the next talk starts, so she can't be asked the same again.
    offer(Gana_Fake, nullptr);
    LetsGoKill->StartThisConv();
}

void GanaEncounterScript::StartHTQuest() {
    QuestManager::instance->AddThisQuest("Huntress");
    Gana_Fake->Master_To_Defend = thePlayer();
}

void GanaEncounterScript::No_I_Wont_Help() {
    offer(Gana_Fake, After_No_Conv);
    Dissapoint->StartThisConv();
}

void GanaEncounterScript::GarmrDead() {
    QuestManager::instance->CompleteThisQuest("Huntress");
    Gana_Fake->MakeThisUnitStopFollowPlayer();   // at a later visit she has followed him
    // Only a fallen Gana is raised, with half her health. Her own death event is passed along so
    // that she keeps it for the next time.
    if (!Gana_Fake->MyUnitData->Alive) riseAgain(*Gana_Fake, health_after_a_fall, Gana_Fake->OnDeathEvent);
    WaitAndStartAfterKillConv();
}

void GanaEncounterScript::WaitAndStartAfterKillConv() { WaitAndStartAfterKillConvf(); }

// Whoever never answers her can ask her again later.
Routine GanaEncounterScript::WaitAndStartAfterKillConvf() {
    offer(Gana_Fake, WhatsUp);
    // Must stay paired with EnableSave() below: a return between the two would leave the player
    // unable to save.
    GameManager::instance->DisableSave();
    co_await finished(talkWhenQuiet(*this, After_GarmrKill, seconds_after_the_hunt));
    GameManager::instance->EnableSave();
}

void GanaEncounterScript::JoinMe() { UIManager::instance->StartConversation(I_Will_Join); }

void GanaEncounterScript::After_I_Will_Join() {
    // Hiring comes before the save, so that the saved game already has her in the player's
    // service.
    hire("Gana", Gana_Fake);
    GameManager::instance->Save(true);
}

void GanaEncounterScript::GoodBye() { UIManager::instance->StartConversation(GoodByeC); }
void GanaEncounterScript::After_GoodBye() { offer(Gana_Fake, WhatsUp); }
