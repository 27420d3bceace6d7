#include "engine/core/not_built.h"
#include "world/encounters/robbed_merchant.h"

void EncounterScript_MerchantAndBandit::onActivate() { notBuilt("EncounterScript_MerchantAndBandit::onActivate"); }
Routine EncounterScript_MerchantAndBandit::AlreadyTriggeredCheck() { notBuilt("EncounterScript_MerchantAndBandit::AlreadyTriggeredCheck"); co_return; }
void EncounterScript_MerchantAndBandit::Choice1_Help() { notBuilt("EncounterScript_MerchantAndBandit::Choice1_Help"); }
void EncounterScript_MerchantAndBandit::Choice2_Ignore() { notBuilt("EncounterScript_MerchantAndBandit::Choice2_Ignore"); }
void EncounterScript_MerchantAndBandit::Choice3_Join() { notBuilt("EncounterScript_MerchantAndBandit::Choice3_Join"); }
void EncounterScript_MerchantAndBandit::BanditDead() { notBuilt("EncounterScript_MerchantAndBandit::BanditDead"); }
void EncounterScript_MerchantAndBandit::MerchantThank() { notBuilt("EncounterScript_MerchantAndBandit::MerchantThank"); }
void EncounterScript_MerchantAndBandit::TurnBanditEnemy() { notBuilt("EncounterScript_MerchantAndBandit::TurnBanditEnemy"); }
void EncounterScript_MerchantAndBandit::TurnMerchantEnemy() { notBuilt("EncounterScript_MerchantAndBandit::TurnMerchantEnemy"); }
void EncounterScript_MerchantAndBandit::TurnMerchantEnemy_BanditSide() { notBuilt("EncounterScript_MerchantAndBandit::TurnMerchantEnemy_BanditSide"); }
void EncounterScript_MerchantAndBandit::LowerMerchantHP() { notBuilt("EncounterScript_MerchantAndBandit::LowerMerchantHP"); }
void EncounterScript_MerchantAndBandit::BanditDisappear() { notBuilt("EncounterScript_MerchantAndBandit::BanditDisappear"); }
void EncounterScript_MerchantAndBandit::Bandit_Ghost() { notBuilt("EncounterScript_MerchantAndBandit::Bandit_Ghost"); }
void EncounterScript_MerchantAndBandit::Bandit_IgnorePlayerTeam() { notBuilt("EncounterScript_MerchantAndBandit::Bandit_IgnorePlayerTeam"); }
void EncounterScript_MerchantAndBandit::Merchant_IgnorePlayerTeam() { notBuilt("EncounterScript_MerchantAndBandit::Merchant_IgnorePlayerTeam"); }
void EncounterScript_MerchantAndBandit::Ambush() { notBuilt("EncounterScript_MerchantAndBandit::Ambush"); }
void EncounterScript_MerchantAndBandit::Ambush_Zombie() { notBuilt("EncounterScript_MerchantAndBandit::Ambush_Zombie"); }
void EncounterScript_MerchantAndBandit::Ambush_Mercenary() { notBuilt("EncounterScript_MerchantAndBandit::Ambush_Mercenary"); }
