// What an answer costs or brings: water, goods, points.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "engine/core/lists.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/choices.h"

namespace {

// Pays or charges the player for an answer. Both ways of paying out water end in Gain_Scrap, so
// that amount and sound stay together. Buying and selling are opened by UIManager, which is first
// told the conversation to return to. Documents already paid for are remembered by id in soFar().
constexpr float errand_pay = 500, errand_pay_per_level = 50;   // water
constexpr float experience_per_document = 0.1f;                // share of what the next level needs
constexpr float insult = 100;                                  // reputation

}  // namespace

// --- water and trade

void ChoiceEventManager::ADD_MOENY(int Money) { Gain_Scrap(static_cast<float>(Money)); }
// The pay grows with the level: 550 at level 1, 700 at level 4.
void ChoiceEventManager::ADD_MOENY_RADIANT() { Gain_Scrap(errand_pay + errand_pay_per_level * static_cast<float>(thePlayer()->MyUnitData->Level)); }

void ChoiceEventManager::Gain_Scrap(float Amount) {
    thePlayer()->GainWater(Amount, true);
    SoundManager::instance->PlayWaterSound();
}

void ChoiceEventManager::REDUCE_MOENY(int Money) {
    thePlayer()->ReduceWater(static_cast<float>(Money), true);
    SoundManager::instance->PlayWaterSound();
}

void ChoiceEventManager::Bater() { UIManager::instance->StartConversation(TradeBasicConv); }

void ChoiceEventManager::Bater_Buy(Ref<Conversation> GoBackConv) {
    // Set before the trade opens, so that the way back is known by the time it is needed.
    // Bater_Sell keeps the same order.
    UIManager::instance->ConvToGoBack = GoBackConv;
    UIManager::instance->Bater_Buy();
}

void ChoiceEventManager::Bater_Sell(Ref<Conversation> GoBackConv) {
    UIManager::instance->ConvToGoBack = GoBackConv;
    UIManager::instance->Bater_Sell();
}

// Just_Sell_Or_Buy picks the farewell and is only read here, not cleared.
void ChoiceEventManager::Goodbye() { UIManager::instance->StartConversation(thePlayer()->Just_Sell_Or_Buy ? EndTalk_BaterDone : EndTalk_Common); }

// --- reputation

void ChoiceEventManager::Gain_Reputation(float Amount) { Amount > 0 ? thePlayer()->Gain_Reputation(Amount) : Lose_Reputation(-Amount); }
// Amount is the size of the loss, without a sign: Gain_Reputation(-30) arrives here as 30. A gain
// of 0 comes this way too, as a loss of nothing.
void ChoiceEventManager::Lose_Reputation(float Amount) { thePlayer()->Lose_Reputation(Amount); }

void ChoiceEventManager::WHAT_THE_FUCK() {
    UIManager::instance->StartConversation(WTF_Attacked);
    thePlayer()->Lose_Reputation(insult);
}

// --- things and points

void ChoiceEventManager::ADD_ITEM(Ref<ItemData> Data) { giveOne(Data); }

void ChoiceEventManager::RemoveThisItemFromPlayer(Ref<ItemData> Data) { thePlayer()->RemoveItem_Type(Data); }
void ChoiceEventManager::Give_AssasinTool() { ItemDataManager::instance->DororeZod_AssassinTool_Given(); }
void ChoiceEventManager::Give_GranmaShotgun() { ItemDataManager::instance->Steve_Shotgun_Given(); }
void ChoiceEventManager::Add_AttributePoints(int A) { thePlayer()->MyUnitData->Current_Attribute_Points += A; }

void ChoiceEventManager::ADD_ABILITYPOINT() {
    ++thePlayer()->MyUnitData->Current_Ability_Points;
    restart(UIManager::instance->AbilityPointGivenDisplay);
}

// Every document is worth reading once.
void ChoiceEventManager::Gain_Console_Read_EXP(std::string ID) {
    // A reference into the saved state, so the id added below is kept there and not in a copy.
    std::vector<std::string>& read = soFar().DocumentList;
    if (contains(read, ID)) return;
    // A tenth of Needed_EXP as it stands before the gain: 200 when 2000 are needed.
    GameManager::instance->Gain_EXP(thePlayer()->MyUnitData->Needed_EXP * experience_per_document);
    // Moved only here, since the check above still needs the id.
    read.push_back(std::move(ID));
}

void ChoiceEventManager::TriggerAutoLoot() { GameManager::instance->AutoLoot(); }
