/*
 * Follows Tanya through the contract on her life and her counter offer. Install notes at once
 * whether the player was sent, while OnStart waits for the scene's units and then picks her talk
 * from the save and the quest log. TanyaCheck opens the assassination talk only for a player on
 * that quest. It ends with her death, or with CounterOfferAccepted, which fails PersonalAssassin
 * and leads through CO_Completed to an alliance and the hiring talk.
 */
#include "story/quests/tanya.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float first_payment = 1000, the_balance = 1500;   // water
constexpr int is_sent_by_zod = 1, zod_is_dead = 2;

void pay(float water) {
    thePlayer()->GainWater(water, true);
    SoundManager::instance->PlayWaterSound();
}

}  // namespace

void PAScript::Install() {
    PACheck();
    OnStart();
}

Routine PAScript::OnStart() {
    co_await seconds(1);
    // Everything below touches units, so it waits until they are ready, looking once a second.
    // Install has returned by then.
    co_await until([] { return areReady(SceneLoader::instance->Active_Units); }, seconds(1));
    const GameData& data = soFar();
    if (GameManager::instance->Real_Tanya->MyUnitData->Companion_Unlocked) {
        removeForGood(Tanya);
        co_return;
    }
    if (isPlayersEnemy(Tanya)) Tanya_Attacked();
    // Outranks all that follows: with this flag set, not even a finished counter offer is heard.
    if (data.PlayerChoice06_Commited_Bioterrorism) {
        offer(Tanya, Tanya_Fucking_Mad);
        co_return;
    }
    // From here on the cases don't exclude each other and the order decides. With CounterOffer2
    // under way and VaviziduzLiberated set, GoodRiddance is the last one offered.
    if (isQuestUnderWay("CounterOffer")) offer(Tanya, nullptr);
    if (isQuestUnderWay("CounterOffer2")) CO_Progression = zod_is_dead;
    if (CO_Progression == zod_is_dead) offer(Tanya, CO_Complete_Conv);
    if (data.VaviziduzLiberated) offer(Tanya, GoodRiddance);
}

void PAScript::PACheck() {
    if (isQuestUnderWay("PersonalAssassin")) PA_Progression = is_sent_by_zod;
}

// After the parcel she makes no offer any more: one could never report back.
void PAScript::TanyaCheck() {
    if (PA_Progression != is_sent_by_zod) return;
    (soFar().PlayerChoice06_Commited_Bioterrorism ? NoOffer : PA_AssassinationOptionConv)->StartThisConv();
}

void PAScript::Tanya_Attacked() {
    turnOnPlayer(Tanya);
    for (const Ref<Unit>& one : PA_TanyaCrew) turnOnPlayer(one);
}

void PAScript::Tanya_Is_Dead() {
    soFar().PlayerKilledTanya = true;
    // Her death completes only a contract that was taken and hasn't failed. After
    // CounterOfferAccepted it just leaves the flag in the save.
    if (isQuestActive("PersonalAssassin") && !isQuestFailed("PersonalAssassin")) QuestManager::instance->CompleteThisQuest("PersonalAssassin");
}

// 1000 here and 1500 in AddWater2, together 2500. Neither remembers having paid, so each call pays
// again.
void PAScript::AddWater() { pay(first_payment); }
void PAScript::AddWater2() { pay(the_balance); }

void PAScript::CounterOfferAccepted() {
    offer(Tanya, nullptr);
    QuestManager::instance->AddThisQuest("CounterOffer");
    QuestManager::instance->FailThisQuest("PersonalAssassin");
}

void PAScript::CO_Completed() {
    QuestManager::instance->CompleteThisQuest("CounterOffer2");
    offer(Tanya, Tanya_Hire_Conv);
    soFar().Allied_With_Tanya = true;
}

void PAScript::Tanya_Hired() { hire("타냐", Tanya); }
