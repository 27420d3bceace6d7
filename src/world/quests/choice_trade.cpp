#include "engine/core/not_built.h"
#include "world/quests/choices.h"

void ChoiceEventManager::ADD_MOENY(int Money) { notBuilt("ChoiceEventManager::ADD_MOENY"); }
void ChoiceEventManager::ADD_MOENY_RADIANT() { notBuilt("ChoiceEventManager::ADD_MOENY_RADIANT"); }
void ChoiceEventManager::Gain_Scrap(float Amount) { notBuilt("ChoiceEventManager::Gain_Scrap"); }
void ChoiceEventManager::REDUCE_MOENY(int Money) { notBuilt("ChoiceEventManager::REDUCE_MOENY"); }
void ChoiceEventManager::Bater() { notBuilt("ChoiceEventManager::Bater"); }
void ChoiceEventManager::Bater_Buy(Ref<Conversation> GoBackConv) { notBuilt("ChoiceEventManager::Bater_Buy"); }
void ChoiceEventManager::Bater_Sell(Ref<Conversation> GoBackConv) { notBuilt("ChoiceEventManager::Bater_Sell"); }
void ChoiceEventManager::Goodbye() { notBuilt("ChoiceEventManager::Goodbye"); }
void ChoiceEventManager::Gain_Reputation(float Amount) { notBuilt("ChoiceEventManager::Gain_Reputation"); }
void ChoiceEventManager::Lose_Reputation(float Amount) { notBuilt("ChoiceEventManager::Lose_Reputation"); }
void ChoiceEventManager::WHAT_THE_FUCK() { notBuilt("ChoiceEventManager::WHAT_THE_FUCK"); }
void ChoiceEventManager::ADD_ITEM(Ref<ItemData> Data) { notBuilt("ChoiceEventManager::ADD_ITEM"); }
void ChoiceEventManager::RemoveThisItemFromPlayer(Ref<ItemData> Data) { notBuilt("ChoiceEventManager::RemoveThisItemFromPlayer"); }
void ChoiceEventManager::Give_AssasinTool() { notBuilt("ChoiceEventManager::Give_AssasinTool"); }
void ChoiceEventManager::Give_GranmaShotgun() { notBuilt("ChoiceEventManager::Give_GranmaShotgun"); }
void ChoiceEventManager::Add_AttributePoints(int A) { notBuilt("ChoiceEventManager::Add_AttributePoints"); }
void ChoiceEventManager::ADD_ABILITYPOINT() { notBuilt("ChoiceEventManager::ADD_ABILITYPOINT"); }
void ChoiceEventManager::Gain_Console_Read_EXP(std::string ID) { notBuilt("ChoiceEventManager::Gain_Console_Read_EXP"); }
void ChoiceEventManager::TriggerAutoLoot() { notBuilt("ChoiceEventManager::TriggerAutoLoot"); }
