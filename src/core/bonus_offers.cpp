#include "core/bonus_offers.h"
#include "engine/core/not_built.h"

void RewardOffer::Grant_Reward() { notBuilt("RewardOffer::Grant_Reward"); }
Routine RewardOffer::Grantingf() { notBuilt("RewardOffer::Grantingf"); co_return; }
void FeaturePanel::AutomaticConsumption() { notBuilt("FeaturePanel::AutomaticConsumption"); }
void FeaturePanel::HideHelmets() { notBuilt("FeaturePanel::HideHelmets"); }
void FeaturePanel::LargeBackpack() { notBuilt("FeaturePanel::LargeBackpack"); }
void FeaturePanel::ResetPerks() { notBuilt("FeaturePanel::ResetPerks"); }
void FeaturePanel::ResetAbilities() { notBuilt("FeaturePanel::ResetAbilities"); }
void FeaturePanel::ResetAttributes() { notBuilt("FeaturePanel::ResetAttributes"); }
void FeaturePanel::AmmunitionCache() { notBuilt("FeaturePanel::AmmunitionCache"); }
void FeaturePanel::ChaosComponent() { notBuilt("FeaturePanel::ChaosComponent"); }
void FeaturePanel::LootBot() { notBuilt("FeaturePanel::LootBot"); }
void FeaturePanel::PowerSourceBars() { notBuilt("FeaturePanel::PowerSourceBars"); }
