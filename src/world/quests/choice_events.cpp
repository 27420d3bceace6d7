#include "engine/core/not_built.h"
#include "world/quests/choices.h"

void ChoiceEventManager::StartThisConv(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::StartThisConv"); }
void ChoiceEventManager::More_Talk() { notBuilt("ChoiceEventManager::More_Talk"); }
void ChoiceEventManager::StartThisOption(Ref<StringData> Option) { notBuilt("ChoiceEventManager::StartThisOption"); }
void ChoiceEventManager::EndOption() { notBuilt("ChoiceEventManager::EndOption"); }
void ChoiceEventManager::EndConversation() { notBuilt("ChoiceEventManager::EndConversation"); }
void ChoiceEventManager::I_M_Ready() { notBuilt("ChoiceEventManager::I_M_Ready"); }
void ChoiceEventManager::PlayThisSound(Sound Clip) { notBuilt("ChoiceEventManager::PlayThisSound"); }
void ChoiceEventManager::Play_Console_Off_Sound() { notBuilt("ChoiceEventManager::Play_Console_Off_Sound"); }
void ChoiceEventManager::SummonThisFXOnPlayerMidPoint(Ref<FX> ThisFX) { notBuilt("ChoiceEventManager::SummonThisFXOnPlayerMidPoint"); }
void ChoiceEventManager::CamShake(int Level) { notBuilt("ChoiceEventManager::CamShake"); }
void ChoiceEventManager::blink() { notBuilt("ChoiceEventManager::blink"); }
void ChoiceEventManager::BlackOut() { notBuilt("ChoiceEventManager::BlackOut"); }
void ChoiceEventManager::WhiteOut() { notBuilt("ChoiceEventManager::WhiteOut"); }
void ChoiceEventManager::MovePlayer(Ref<Object> Target) { notBuilt("ChoiceEventManager::MovePlayer"); }
void ChoiceEventManager::PlayerLookAt(std::string D) { notBuilt("ChoiceEventManager::PlayerLookAt"); }
void ChoiceEventManager::PlayerTakeDamage(int dmg) { notBuilt("ChoiceEventManager::PlayerTakeDamage"); }
void ChoiceEventManager::STOP_TD() { notBuilt("ChoiceEventManager::STOP_TD"); }
void ChoiceEventManager::Waka() { notBuilt("ChoiceEventManager::Waka"); }
