#include "story/quests/gana.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr double before_she_talks = 2, between_looks = 0.25;   // seconds
}

void GanaEncounterScript::Yes_I_Will_Help() {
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
    Gana_Fake->MakeThisUnitStopFollowPlayer();
    WaitAndStartAfterKillConv();
}

void GanaEncounterScript::WaitAndStartAfterKillConv() { WaitAndStartAfterKillConvf(); }

// Nobody saves before she has said it: after a load she wouldn't.
Routine GanaEncounterScript::WaitAndStartAfterKillConvf() {
    GameManager::instance->DisableSave();
    co_await seconds(before_she_talks);
    co_await until(isQuiet, seconds(between_looks));
    After_GarmrKill->StartThisConv();
    GameManager::instance->EnableSave();
}

void GanaEncounterScript::JoinMe() { UIManager::instance->StartConversation(I_Will_Join); }
void GanaEncounterScript::After_I_Will_Join() { hire("Gana", Gana_Fake); }
void GanaEncounterScript::GoodBye() { UIManager::instance->StartConversation(GoodByeC); }
void GanaEncounterScript::After_GoodBye() { offer(Gana_Fake, WhatsUp); }
