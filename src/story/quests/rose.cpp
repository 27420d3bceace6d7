/*
 * Handles Rose's greeting and the sale of her rumours. Install picks the greeting by a flag in the
 * save, which Player_Met_Rose sets. MoneyCheck compares the price and passes on to
 * Try_To_Give_Quest, which chooses the rumour from the quest log and takes the water.
 */
#include "story/quests/rose.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "world/quests/quest.h"

#include <algorithm>

namespace {
constexpr float price = 30000;   // water, for a rumour
}

void RoseQuestScript::Install() { offer(Rose, soFar().PlayerMetRose ? After_RoseConv : Before_RoseConv); }

void RoseQuestScript::Player_Met_Rose() {
    soFar().PlayerMetRose = true;
    offer(Rose, After_RoseConv);
}

void RoseQuestScript::MoneyCheck() {
    if (GameManager::instance->MoneyCheck_HasMoney(price)) Try_To_Give_Quest();
    else No_MoneyConv->StartThisConv();
}

// Each rumour once, in their order. Until its place is reached the next one isn't sold, nor the same one again.
void RoseQuestScript::Try_To_Give_Quest() {
    if (isQuestUnderWay("Rose1") || isQuestUnderWay("Rose2")) return Already->StartThisConv();
    const bool knowsFirst = isQuestActive("Rose1_2") || isQuestCompleted("Rose1_2");
    const bool knowsSecond = isQuestActive("Rose2_2") || isQuestCompleted("Rose2_2");
    // Both returns stand before the payment, so a refusal costs nothing. Past them, a player who
    // knows the first rumour gets the second, and anyone else gets the first, even if he knows
    // Rose2_2 already.
    if (knowsFirst && knowsSecond) return I_Don_Have_Any->StartThisConv();
    (knowsFirst ? Rumor2_Start : Rumor1_Start)->StartThisConv();
    payInWater(price);
}

void RoseQuestScript::AlreadyCheck() {
    const auto isOpen = [](const Ref<Quest>& quest) { return quest->isRoseQuest && !quest->Completed; };
    if (std::ranges::any_of(GameManager::instance->Enabled_Quests, isOpen)) Already->StartThisConv();
}
