// Declared and called, but waiting to be built. Each line goes when its operation comes.
#include "core/bonus_offers.h"
#include "core/data_pack_displayer.h"
#include "core/game_manager.h"
#include "core/loading_screen.h"
#include "core/scene_loader.h"
#include "core/scene_manager.h"
#include "core/small_behaviours.h"
#include "core/string_data.h"
#include "core/system_option.h"
#include "core/translator.h"
#include "engine/core/not_built.h"

// bonus_rewards.cpp
void GameManager::Player_Want_ChestBonus() { notBuilt("GameManager::Player_Want_ChestBonus"); }
// The body just passes its own name on. That name is a plain string which the compiler doesn't
// compare with the method, so renaming means changing both. A second definition of the same method
// in another source file would break the linking, so the two can't stand side by side.
void GameManager::Give_ChestBonus() { notBuilt("GameManager::Give_ChestBonus"); }
void GameManager::Player_Want_Revive() { notBuilt("GameManager::Player_Want_Revive"); }
void GameManager::Give_Revive() { notBuilt("GameManager::Give_Revive"); }
// co_return makes this body a coroutine. Without it the function would be an ordinary one that
// ends without returning its Routine, which is undefined behaviour. The other Routine methods here
// need it for the same reason, though they await nothing.
Routine GameManager::Give_Revivef() { notBuilt("GameManager::Give_Revivef"); co_return; }
Routine GameManager::WaitAndRevive() { notBuilt("GameManager::WaitAndRevive"); co_return; }
void GameManager::Start_PlayBonusReward() { notBuilt("GameManager::Start_PlayBonusReward"); }
Routine GameManager::PlayBonusRewardLoop() { notBuilt("GameManager::PlayBonusRewardLoop"); co_return; }
void GameManager::PBR_Request() { notBuilt("GameManager::PBR_Request"); }
void GameManager::PBR_GiveReward() { notBuilt("GameManager::PBR_GiveReward"); }
Routine GameManager::PBR_Rewardf() { notBuilt("GameManager::PBR_Rewardf"); co_return; }

// opening_tutorial.cpp
void SceneLoader::StartTutorial() { notBuilt("SceneLoader::StartTutorial"); }
Routine SceneLoader::Tutorial() { notBuilt("SceneLoader::Tutorial"); co_return; }
void SceneLoader::First_Meet_ConvIsDone() { notBuilt("SceneLoader::First_Meet_ConvIsDone"); }

void RewardOffer::Grant_Reward() { notBuilt("RewardOffer::Grant_Reward"); }
Routine RewardOffer::Grantingf() { notBuilt("RewardOffer::Grantingf"); co_return; }

// Apart from the call of notBuilt these methods do nothing themselves. HideHelmets, for one,
// doesn't write DR_HideHelmat, by which SystemOption keeps or hides its helmet rows.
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

