// Declared and called, but waiting to be built. Each line goes when its operation comes.
#include "core/game_manager.h"
#include "engine/core/not_built.h"

// escort.cpp
void GameManager::AttackVIP() { notBuilt("GameManager::AttackVIP"); }
// The co_return makes this body a coroutine, which is how the caller gets a Routine although none
// is returned by hand. Without it the function would run off its end with no value.
Routine GameManager::ATTACK_VIP_LOOP() { notBuilt("GameManager::ATTACK_VIP_LOOP"); co_return; }
// A void line needs nothing after the report: it ends there and changes no escort state of its
// own.
void GameManager::VIPGone() { notBuilt("GameManager::VIPGone"); }
// The text repeats the qualified name by hand, and the compiler can't compare the two. Whoever
// renames a method has to change both, or the report points to the wrong place.
void GameManager::VIP_Quest_Failed() { notBuilt("GameManager::VIP_Quest_Failed"); }

// story_bridges.cpp
void GameManager::PAZUZU_FINAL_REWARD() { notBuilt("GameManager::PAZUZU_FINAL_REWARD"); }
void GameManager::AddSeason1Reward() { notBuilt("GameManager::AddSeason1Reward"); }
void GameManager::StartJenniferConv() { notBuilt("GameManager::StartJenniferConv"); }
void GameManager::HM_Final() { notBuilt("GameManager::HM_Final"); }
void GameManager::StartThirdPyramidConvCheck() { notBuilt("GameManager::StartThirdPyramidConvCheck"); }
Routine GameManager::STPF() { notBuilt("GameManager::STPF"); co_return; }
void GameManager::StartThirdPyramidConv() { notBuilt("GameManager::StartThirdPyramidConv"); }
void GameManager::StartThirdPyramidQuest() { notBuilt("GameManager::StartThirdPyramidQuest"); }
void GameManager::StartMiniGame(bool Hacking) { notBuilt("GameManager::StartMiniGame"); }
// A method with a result returns what notBuilt gives, so that value has to convert to each type
// used this way: a Ref here, a bool further down. The list isn't read, so an empty one takes the
// same path as a full one.
Ref<Conversation> GameManager::SelectRandomConv(const std::vector<Ref<Conversation>>& conversations) { return notBuilt("GameManager::SelectRandomConv"); }
void GameManager::OpenDoor() { notBuilt("GameManager::OpenDoor"); }
void GameManager::CloseDoor() { notBuilt("GameManager::CloseDoor"); }
void GameManager::Test_Kill_CurrentCompanion() { notBuilt("GameManager::Test_Kill_CurrentCompanion"); }

// prices.cpp

// hazards.cpp
Ref<RandomEncounterScript> GameManager::StalkPlayer(Ref<RandomEncounterScript> RES_To_Use) { return notBuilt("GameManager::StalkPlayer"); }
// The point is taken by value and not used: nothing is placed, here or in the four lines below.
void GameManager::SummonDynamite(Vec2 Pos) { notBuilt("GameManager::SummonDynamite"); }
void GameManager::SummonMine(Vec2 Pos) { notBuilt("GameManager::SummonMine"); }
void GameManager::SummonMine_Trapper(Vec2 Pos) { notBuilt("GameManager::SummonMine_Trapper"); }
void GameManager::SummonPoisonGas(Vec2 Pos) { notBuilt("GameManager::SummonPoisonGas"); }
void GameManager::SummonPoisonGas_Mutagen(Vec2 Pos) { notBuilt("GameManager::SummonPoisonGas_Mutagen"); }
// The place comes as two separate numbers, unlike the Vec2 of its neighbours, so callers can't
// swap one method for another unchanged.
void GameManager::SummonTentacle(float x, float y) { notBuilt("GameManager::SummonTentacle"); }
// The result comes from notBuilt alone. Neither Pot nor Master has a part in it, so a caller can't
// take it for a unit that stands at that place.
Ref<Unit> GameManager::SummonVirusTentacle(Vec2 Pot, Ref<Unit> Master) { return notBuilt("GameManager::SummonVirusTentacle"); }
// Neither unit is looked through, so a null one makes no difference to this body, and no force
// reaches Target.
void GameManager::PushThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float Force) { notBuilt("GameManager::PushThisUnit"); }
// Two forces are asked for, across and up, where PushThisUnit takes a single one.
void GameManager::LaunchThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float XForce, float YForce) { notBuilt("GameManager::LaunchThisUnit"); }
void GameManager::LaunchThisObject(Ref<Object> Target, bool Option_Make_It_Black) { notBuilt("GameManager::LaunchThisObject"); }
void GameManager::LaunchThisObject_Gore(Ref<Object> Target) { notBuilt("GameManager::LaunchThisObject_Gore"); }
void GameManager::MakeThisObjectDark(Ref<Object> Target) { notBuilt("GameManager::MakeThisObjectDark"); }
// None of the five values is read: nobody is hurt, whatever TeamKill says.
void GameManager::ExplosionDAMAGE(float DMG, Vec2 Pot, Ref<Unit> FromUnit, float Rad, bool TeamKill) { notBuilt("GameManager::ExplosionDAMAGE"); }
// This reports its own name and doesn't start the routine of the next line, so one call makes one
// report, not two.
void GameManager::WaitAndMakeItThrowableAgain(Ref<Object> ThisObject, float Wait) { notBuilt("GameManager::WaitAndMakeItThrowableAgain"); }
// With no co_await in it the body never pauses, whatever Wait says. Its parameters must still
// match the declaration, or it would define nothing that the class knows.
Routine GameManager::WaitAndMakeItThrowableAgainf(Ref<Object> ThisObject, float Wait) { notBuilt("GameManager::WaitAndMakeItThrowableAgainf"); co_return; }
// The value is dropped, so nothing adds up from one call to the next.
void GameManager::ReportDMG(float ReportedValue) { notBuilt("GameManager::ReportDMG"); }
void GameManager::FLY() { notBuilt("GameManager::FLY"); }
void GameManager::Stalk_Test() { notBuilt("GameManager::Stalk_Test"); }
void GameManager::Exp_Test() { notBuilt("GameManager::Exp_Test"); }
void GameManager::Test_EnchantShield() { notBuilt("GameManager::Test_EnchantShield"); }
void GameManager::Test_Heldoggy() { notBuilt("GameManager::Test_Heldoggy"); }

// time_dilation.cpp
void GameManager::BeginTimeDilation() { notBuilt("GameManager::BeginTimeDilation"); }
Routine GameManager::BeginTimeDilationf() { notBuilt("GameManager::BeginTimeDilationf"); co_return; }
void GameManager::Test_Time_Delay() { notBuilt("GameManager::Test_Time_Delay"); }
void GameManager::Test_Time_Normal() { notBuilt("GameManager::Test_Time_Normal"); }

// lessons.cpp
void GameManager::DoPowerAttackTutorial() { notBuilt("GameManager::DoPowerAttackTutorial"); }
// Each lesson has a plain method and a routine. They are reported apart, which tells whether the
// lesson was asked for or its steps were started.
Routine GameManager::PAT() { notBuilt("GameManager::PAT"); co_return; }
void GameManager::DoThrowTutorial() { notBuilt("GameManager::DoThrowTutorial"); }
Routine GameManager::PAT2() { notBuilt("GameManager::PAT2"); co_return; }
void GameManager::DoHealTutorial() { notBuilt("GameManager::DoHealTutorial"); }
Routine GameManager::PAT3() { notBuilt("GameManager::PAT3"); co_return; }
void GameManager::AbilityPointTutorialCheck() { notBuilt("GameManager::AbilityPointTutorialCheck"); }
// The plain check above doesn't lead here: this name is reported only when somebody calls the
// routine directly.
Routine GameManager::Do_AbilityPointTutorial() { notBuilt("GameManager::Do_AbilityPointTutorial"); co_return; }

// player_help.cpp
void GameManager::StartEmergencyMedkitDropTimer() { notBuilt("GameManager::StartEmergencyMedkitDropTimer"); }
Routine GameManager::EmergencyMedkitDropTimer() { notBuilt("GameManager::EmergencyMedkitDropTimer"); co_return; }
void GameManager::StartEmergencyAmmoDropTimer() { notBuilt("GameManager::StartEmergencyAmmoDropTimer"); }
Routine GameManager::EmergencyAmmoDropTimer() { notBuilt("GameManager::EmergencyAmmoDropTimer"); co_return; }
void GameManager::GM_Start_GN_CooldownTimer() { notBuilt("GameManager::GM_Start_GN_CooldownTimer"); }
Routine GameManager::GM_GN_CooldownTimer() { notBuilt("GameManager::GM_GN_CooldownTimer"); co_return; }
void GameManager::AutoLoot() { notBuilt("GameManager::AutoLoot"); }
Routine GameManager::WaitAndDisplayAutoLoot() { notBuilt("GameManager::WaitAndDisplayAutoLoot"); co_return; }
bool GameManager::Player_Has_This_Item(Ref<ItemData> Data) { return notBuilt("GameManager::Player_Has_This_Item"); }
void GameManager::Enable_PlayerLight() { notBuilt("GameManager::Enable_PlayerLight"); }
void GameManager::Disable_PlayerLight() { notBuilt("GameManager::Disable_PlayerLight"); }
bool GameManager::Checko() { return notBuilt("GameManager::Checko"); }
void GameManager::Test_Woot() { notBuilt("GameManager::Test_Woot"); }
