#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "engine/core/not_built.h"

namespace {
constexpr int seconds_between_play_bonuses = 120;
}

bool GameManager::CanWatchAds() { return CheckTimePass(MyPlayerProfile->Last_Ads_Watched_Time, seconds_between_play_bonuses); }

void GameManager::Player_Want_ChestBonus() { notBuilt("GameManager::Player_Want_ChestBonus"); }
void GameManager::Give_ChestBonus() { notBuilt("GameManager::Give_ChestBonus"); }
void GameManager::Player_Want_Revive() { notBuilt("GameManager::Player_Want_Revive"); }
void GameManager::Give_Revive() { notBuilt("GameManager::Give_Revive"); }
Routine GameManager::Give_Revivef() { notBuilt("GameManager::Give_Revivef"); co_return; }
Routine GameManager::WaitAndRevive() { notBuilt("GameManager::WaitAndRevive"); co_return; }
void GameManager::Start_PlayBonusReward() { notBuilt("GameManager::Start_PlayBonusReward"); }
Routine GameManager::PlayBonusRewardLoop() { notBuilt("GameManager::PlayBonusRewardLoop"); co_return; }
void GameManager::PBR_Request() { notBuilt("GameManager::PBR_Request"); }
void GameManager::PBR_GiveReward() { notBuilt("GameManager::PBR_GiveReward"); }
Routine GameManager::PBR_Rewardf() { notBuilt("GameManager::PBR_Rewardf"); co_return; }
