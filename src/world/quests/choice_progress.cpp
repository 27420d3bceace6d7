#include "engine/core/not_built.h"
#include "world/quests/choices.h"

void ChoiceEventManager::StartThisQuest(std::string ID) { notBuilt("ChoiceEventManager::StartThisQuest"); }
void ChoiceEventManager::CompleteThisQuest(std::string ID) { notBuilt("ChoiceEventManager::CompleteThisQuest"); }
void ChoiceEventManager::OnFoodAccquired() { notBuilt("ChoiceEventManager::OnFoodAccquired"); }
void ChoiceEventManager::Reveal_Map(std::string ID) { notBuilt("ChoiceEventManager::Reveal_Map"); }
void ChoiceEventManager::UNLOCK_MAP(std::string ID) { notBuilt("ChoiceEventManager::UNLOCK_MAP"); }
void ChoiceEventManager::Unlock_Map_System() { notBuilt("ChoiceEventManager::Unlock_Map_System"); }
void ChoiceEventManager::SetProgression(int A) { notBuilt("ChoiceEventManager::SetProgression"); }
void ChoiceEventManager::StartTimer(float f) { notBuilt("ChoiceEventManager::StartTimer"); }
void ChoiceEventManager::SetTimerCommand(std::string c) { notBuilt("ChoiceEventManager::SetTimerCommand"); }
void ChoiceEventManager::StartTutorial() { notBuilt("ChoiceEventManager::StartTutorial"); }
void ChoiceEventManager::UnlockCompanion(std::string ID) { notBuilt("ChoiceEventManager::UnlockCompanion"); }
void ChoiceEventManager::UnSummonCompanion() { notBuilt("ChoiceEventManager::UnSummonCompanion"); }
void ChoiceEventManager::SummonZovadeOnPlayerPot(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::SummonZovadeOnPlayerPot"); }
void ChoiceEventManager::UnSummonZovade() { notBuilt("ChoiceEventManager::UnSummonZovade"); }
void ChoiceEventManager::ZovadeChangeSomethingToSay(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::ZovadeChangeSomethingToSay"); }
void ChoiceEventManager::RegisterThisConv_To_Zovade2() { notBuilt("ChoiceEventManager::RegisterThisConv_To_Zovade2"); }
void ChoiceEventManager::Set_DoggyName() { notBuilt("ChoiceEventManager::Set_DoggyName"); }
void ChoiceEventManager::Doggy_GiveRandomItemToPlayer() { notBuilt("ChoiceEventManager::Doggy_GiveRandomItemToPlayer"); }
void ChoiceEventManager::BuffDoggy() { notBuilt("ChoiceEventManager::BuffDoggy"); }
void ChoiceEventManager::TrainDoggy() { notBuilt("ChoiceEventManager::TrainDoggy"); }
void ChoiceEventManager::PlayWithDoggy() { notBuilt("ChoiceEventManager::PlayWithDoggy"); }
void ChoiceEventManager::Save(int Heavy) { notBuilt("ChoiceEventManager::Save"); }
void ChoiceEventManager::SaveGame() { notBuilt("ChoiceEventManager::SaveGame"); }
void ChoiceEventManager::EnableSave(int ON) { notBuilt("ChoiceEventManager::EnableSave"); }
