// Declared and called, but waiting to be built. Each line goes when its operation comes.
#include "core/game_manager.h"
#include "engine/core/not_built.h"

// set_up.cpp
Ref<Unit> GameManager::InitializeThisUnit(Ref<Unit> ThisUnit) { return notBuilt("GameManager::InitializeThisUnit"); }
Routine GameManager::InitializeThisUnitf(Ref<Unit> ThisUnit) { notBuilt("GameManager::InitializeThisUnitf"); co_return; }
Routine GameManager::InitializationMachine() { notBuilt("GameManager::InitializationMachine"); co_return; }

// summoning.cpp
Ref<Unit> GameManager::SummonUnit(Ref<Unit> ThisUnit, Vec2 Position, Ref<Unit> Master_To_Defend) { return notBuilt("GameManager::SummonUnit"); }
Ref<Unit> GameManager::SummonThisID_Humanoid(Vec2 Pot, const std::string& ID, Ref<Object> DirectedModel) { return notBuilt("GameManager::SummonThisID_Humanoid"); }
Ref<Unit> GameManager::Summon_Recruited_Officer(Vec2 Pos) { return notBuilt("GameManager::Summon_Recruited_Officer"); }
Ref<Unit> GameManager::Summon_Recruited_BobbyB(Vec2 Pos) { return notBuilt("GameManager::Summon_Recruited_BobbyB"); }
Ref<Unit> GameManager::QueryCarbonUnit(const std::string& AssetName) { return notBuilt("GameManager::QueryCarbonUnit"); }
void GameManager::Summon_TestUnit() { notBuilt("GameManager::Summon_TestUnit"); }
void GameManager::Summon_10_Zombies_InSky() { notBuilt("GameManager::Summon_10_Zombies_InSky"); }
void GameManager::Summon_1_Drone_ForPlayer() { notBuilt("GameManager::Summon_1_Drone_ForPlayer"); }
void GameManager::Summon_Package() { notBuilt("GameManager::Summon_Package"); }
void GameManager::Summon_Queen() { notBuilt("GameManager::Summon_Queen"); }

// companions.cpp
void GameManager::SummonCompanion(Vec2 Pot, const std::string& ID) { notBuilt("GameManager::SummonCompanion"); }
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
void GameManager::PushThisUnit_Forced(Ref<Unit> Target, float Force) { notBuilt("GameManager::PushThisUnit_Forced"); }

// removal.cpp
void GameManager::This_Unit_Is_Dead(Ref<Unit> ThisUnit) { notBuilt("GameManager::This_Unit_Is_Dead"); }
void GameManager::RemoveThisUnitFromMemory(Ref<Unit> ThisOne) { notBuilt("GameManager::RemoveThisUnitFromMemory"); }
void GameManager::RemoveThisUnitFromMemory_OnlyEnemy(Ref<Unit> ThisOne) { notBuilt("GameManager::RemoveThisUnitFromMemory_OnlyEnemy"); }
bool GameManager::ALL_Dead_Check(const std::vector<Ref<Unit>>& Target_List) { return notBuilt("GameManager::ALL_Dead_Check"); }

// experience.cpp
void GameManager::Gain_EXP(float Amount) { notBuilt("GameManager::Gain_EXP"); }
Routine GameManager::StartEXPTimer() { notBuilt("GameManager::StartEXPTimer"); co_return; }
void GameManager::LevelUp_Check() { notBuilt("GameManager::LevelUp_Check"); }
Routine GameManager::WaitForLevelUp() { notBuilt("GameManager::WaitForLevelUp"); co_return; }
void GameManager::LevelUp() { notBuilt("GameManager::LevelUp"); }
void GameManager::ALL_Companion_Scale() { notBuilt("GameManager::ALL_Companion_Scale"); }
void GameManager::Add_Player_AbilityPoint() { notBuilt("GameManager::Add_Player_AbilityPoint"); }
void GameManager::Fix_EXP_Problem() { notBuilt("GameManager::Fix_EXP_Problem"); }

// teams.cpp
void GameManager::SwitchThisUnitTeam(Ref<Unit> Target, int NewTeam) { notBuilt("GameManager::SwitchThisUnitTeam"); }
void GameManager::SwitchThisUnitTeam_Perma(Ref<Unit> Target, int NewTeam) { notBuilt("GameManager::SwitchThisUnitTeam_Perma"); }
void GameManager::OutLawThisUnit(Ref<Unit> ThisUnit) { notBuilt("GameManager::OutLawThisUnit"); }
void GameManager::OutLawPlayer() { notBuilt("GameManager::OutLawPlayer"); }

// surroundings.cpp
std::vector<Ref<Unit>> GameManager::GetEnemyUnitsInThisArea(Vec2 Point, float Radius, int Team) { return notBuilt("GameManager::GetEnemyUnitsInThisArea"); }
std::vector<Ref<Unit>> GameManager::GetAllyUnitsInThisArea(Vec2 Point, float Radius, int Team) { return notBuilt("GameManager::GetAllyUnitsInThisArea"); }
std::vector<Ref<Object>> GameManager::GetWalls(Vec2 Point, float Radius) { return notBuilt("GameManager::GetWalls"); }
std::vector<Ref<Object>> GameManager::GetGround(Vec2 Point, float Radius) { return notBuilt("GameManager::GetGround"); }
std::vector<Ref<Trigger>> GameManager::GetImportantTriggers(Vec2 Point, float Radius) { return notBuilt("GameManager::GetImportantTriggers"); }
std::vector<Ref<Door>> GameManager::GetDoors(Vec2 Point, float Radius) { return notBuilt("GameManager::GetDoors"); }
std::vector<Ref<Object>> GameManager::GetThrowables(Vec2 Point, float Radius) { return notBuilt("GameManager::GetThrowables"); }

// names.cpp
void GameManager::RandomizePlayer() { notBuilt("GameManager::RandomizePlayer"); }
void GameManager::ChangeThisUnitName(Ref<Unit> Target, Ref<StringData> NewData) { notBuilt("GameManager::ChangeThisUnitName"); }
void GameManager::ChangePlayerName(const std::string& NewName) { notBuilt("GameManager::ChangePlayerName"); }
