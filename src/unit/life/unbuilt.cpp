// Declared and called, but waiting to be built. Each line goes when its operation comes.
#include "core/game_manager.h"
#include "engine/core/not_built.h"

// summoning.cpp
Ref<Unit> GameManager::SummonUnit(Ref<Unit> ThisUnit, Vec2 Position, Ref<Unit> Master_To_Defend) { return notBuilt("GameManager::SummonUnit"); }
// What notBuilt gives back has to convert to Ref<Unit> here, while the void operations drop it, so
// one helper serves both kinds.
Ref<Unit> GameManager::SummonThisID_Humanoid(Vec2 Pot, const std::string& ID, Ref<Object> DirectedModel) { return notBuilt("GameManager::SummonThisID_Humanoid"); }
Ref<Unit> GameManager::Summon_Recruited_Officer(Vec2 Pos) { return notBuilt("GameManager::Summon_Recruited_Officer"); }
Ref<Unit> GameManager::Summon_Recruited_BobbyB(Vec2 Pos) { return notBuilt("GameManager::Summon_Recruited_BobbyB"); }
// The text is typed by hand and nothing ties it to the function, so whoever renames an operation
// has to change both.
Ref<Unit> GameManager::QueryCarbonUnit(const std::string& AssetName) { return notBuilt("GameManager::QueryCarbonUnit"); }
// Neither the template nor the player's position is read here.
void GameManager::Summon_TestUnit() { notBuilt("GameManager::Summon_TestUnit"); }
void GameManager::Summon_10_Zombies_InSky() { notBuilt("GameManager::Summon_10_Zombies_InSky"); }
void GameManager::Summon_1_Drone_ForPlayer() { notBuilt("GameManager::Summon_1_Drone_ForPlayer"); }
void GameManager::Summon_Package() { notBuilt("GameManager::Summon_Package"); }
void GameManager::Summon_Queen() { notBuilt("GameManager::Summon_Queen"); }

// companions.cpp
void GameManager::SummonCompanion(Vec2 Pot, const std::string& ID) { notBuilt("GameManager::SummonCompanion"); }
// No companion is touched: the list of companions and the player's followers stay as they are.
void GameManager::UnSummonCurrentCompanion() { notBuilt("GameManager::UnSummonCurrentCompanion"); }
void GameManager::SummonCompanion_Lord(Vec2 Pot, const std::string& ID) { notBuilt("GameManager::SummonCompanion_Lord"); }
void GameManager::UnSummonCompanion_Lord(const std::string& ID) { notBuilt("GameManager::UnSummonCompanion_Lord"); }
void GameManager::ReCall_ALL_Companions() { notBuilt("GameManager::ReCall_ALL_Companions"); }
void GameManager::Open_Currently_Selected_CompanionsInventory() { notBuilt("GameManager::Open_Currently_Selected_CompanionsInventory"); }
void GameManager::Test_MakeThisUnitFollowEveryWhere() { notBuilt("GameManager::Test_MakeThisUnitFollowEveryWhere"); }
void GameManager::Test_MakeThisUnit_STOP_FollowEveryWhere() { notBuilt("GameManager::Test_MakeThisUnit_STOP_FollowEveryWhere"); }

// guide.cpp
void GameManager::SummonZovade(Ref<Conversation> ConvToPlay, Vec3 Pos, bool LookRight) { notBuilt("GameManager::SummonZovade"); }
void GameManager::UnSummonZovade() { notBuilt("GameManager::UnSummonZovade"); }
void GameManager::Test_SummonZovade() { notBuilt("GameManager::Test_SummonZovade"); }
// The arguments are taken only to match the declaration; neither the target nor the force is used.
void GameManager::PushThisUnit_Forced(Ref<Unit> Target, float Force) { notBuilt("GameManager::PushThisUnit_Forced"); }

// experience.cpp
void GameManager::Gain_EXP(float Amount) { notBuilt("GameManager::Gain_EXP"); }
// The co_return makes this a coroutine, which is how a Routine comes about without a return value.
// Without it, the body would be a plain function that ends without returning anything.
Routine GameManager::StartEXPTimer() { notBuilt("GameManager::StartEXPTimer"); co_return; }
void GameManager::LevelUp_Check() { notBuilt("GameManager::LevelUp_Check"); }
// Needs its co_return for the same reason as StartEXPTimer. It waits for nothing, so a routine
// that awaits it isn't held up by a pause.
Routine GameManager::WaitForLevelUp() { notBuilt("GameManager::WaitForLevelUp"); co_return; }
void GameManager::LevelUp() { notBuilt("GameManager::LevelUp"); }
void GameManager::ALL_Companion_Scale() { notBuilt("GameManager::ALL_Companion_Scale"); }
void GameManager::Add_Player_AbilityPoint() { notBuilt("GameManager::Add_Player_AbilityPoint"); }
// Experience and level keep their values here, as in the other operations of this group.
void GameManager::Fix_EXP_Problem() { notBuilt("GameManager::Fix_EXP_Problem"); }

// names.cpp
void GameManager::RandomizePlayer() { notBuilt("GameManager::RandomizePlayer"); }
void GameManager::ChangeThisUnitName(Ref<Unit> Target, Ref<StringData> NewData) { notBuilt("GameManager::ChangeThisUnitName"); }
void GameManager::ChangePlayerName(const std::string& NewName) { notBuilt("GameManager::ChangePlayerName"); }
