#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "engine/core/not_built.h"
#include "engine/physics/body.h"
#include "unit/actor/unit.h"

namespace {
constexpr float growing_share = 0.15f, sinking_share = 0.33f;
constexpr float between_bear_traps = 0.075f;
constexpr int throwable_layer = 23;
}

Ref<RandomEncounterScript> GameManager::StalkPlayer(Ref<RandomEncounterScript> RES_To_Use) { return notBuilt("GameManager::StalkPlayer"); }
void GameManager::SummonDynamite(Vec2 Pos) { notBuilt("GameManager::SummonDynamite"); }
void GameManager::SummonMine(Vec2 Pos) { notBuilt("GameManager::SummonMine"); }

// Bear traps are laid in pairs.
void GameManager::SummonMine_Trapper(Vec2 Pos) {
    const bool bearTrap = succeeds(50);
    const Ref<Object> trap = bearTrap ? Trapper_BearTrap : Trapper_Mine;
    if (!trap) return;
    copy(trap, Vec3{Pos});
    if (bearTrap) copy(trap, Vec3{Pos - Vec2{between_bear_traps, 0}});
}

void GameManager::SummonPoisonGas(Vec2 Pos) { notBuilt("GameManager::SummonPoisonGas"); }
void GameManager::SummonPoisonGas_Mutagen(Vec2 Pos) { notBuilt("GameManager::SummonPoisonGas_Mutagen"); }
void GameManager::SummonTentacle(float x, float y) { notBuilt("GameManager::SummonTentacle"); }
Ref<Unit> GameManager::SummonVirusTentacle(Vec2 Pot, Ref<Unit> Master) { return notBuilt("GameManager::SummonVirusTentacle"); }
void GameManager::PushThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float Force) { Target->Dragged(FromUnit->LookingRight ? Force : -Force); }
void GameManager::LaunchThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float XForce, float YForce) { Target->Launched_Into_Sky(FromUnit->LookingRight ? "RIGHT" : "LEFT", XForce, YForce); }
void GameManager::LaunchThisObject(Ref<Object> Target, bool Option_Make_It_Black) { notBuilt("GameManager::LaunchThisObject"); }
void GameManager::LaunchThisObject_Gore(Ref<Object> Target) { notBuilt("GameManager::LaunchThisObject_Gore"); }
void GameManager::MakeThisObjectDark(Ref<Object> Target) { notBuilt("GameManager::MakeThisObjectDark"); }
void GameManager::ExplosionDAMAGE(float DMG, Vec2 Pot, Ref<Unit> FromUnit, float Rad, bool TeamKill) { notBuilt("GameManager::ExplosionDAMAGE"); }
void GameManager::WaitAndMakeItThrowableAgain(Ref<Object> ThisObject, float Wait) { WaitAndMakeItThrowableAgainf(ThisObject, Wait); }

Routine GameManager::WaitAndMakeItThrowableAgainf(Ref<Object> ThisObject, float Wait) {
    co_await seconds(Wait);
    if (!ThisObject) co_return;
    if (const Ref<Body> body = ThisObject->get<Body>()) body->gravityScale = 0;
    ThisObject->setLayer(throwable_layer);
}

// How hard the player's side hits: better weapons are believed slowly, worse ones soon.
void GameManager::ReportDMG(float ReportedValue) {
    float& known = Current_Highest_Player_DMG_Ratio;
    const float difference = ReportedValue - known;
    known += difference * (difference > 0 ? growing_share : sinking_share);
    if (difference > 0) myData->HighestDMGRatio = known;
}

void GameManager::FLY() { PlayerUnit->Launched_Into_Sky(succeeds(50) ? "LEFT" : "RIGHT", 40, 220); }
void GameManager::Stalk_Test() { notBuilt("GameManager::Stalk_Test"); }
void GameManager::Exp_Test() { notBuilt("GameManager::Exp_Test"); }
void GameManager::Test_EnchantShield() { notBuilt("GameManager::Test_EnchantShield"); }
void GameManager::Test_Heldoggy() { notBuilt("GameManager::Test_Heldoggy"); }
