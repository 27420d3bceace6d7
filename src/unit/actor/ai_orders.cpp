#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::AI_Order_Idle() { notBuilt("Unit::AI_Order_Idle"); }
void Unit::AI_Order_AttackTarget(Ref<Unit> Target) { notBuilt("Unit::AI_Order_AttackTarget"); }
void Unit::AI_Order_MoveToDestination(Vec2 Destination) { notBuilt("Unit::AI_Order_MoveToDestination"); }
void Unit::AI_Order_GoToMaster() { notBuilt("Unit::AI_Order_GoToMaster"); }
void Unit::AI_Order_Loop() { notBuilt("Unit::AI_Order_Loop"); }
Routine Unit::AI_MachineGunMoreAttack() { notBuilt("Unit::AI_MachineGunMoreAttack"); co_return; }
void Unit::ShutDownMoreAttack() { notBuilt("Unit::ShutDownMoreAttack"); }
Routine Unit::AILaserChargeCooldownf() { notBuilt("Unit::AILaserChargeCooldownf"); co_return; }
void Unit::Start_AILaserChargeCooldown() { notBuilt("Unit::Start_AILaserChargeCooldown"); }
void Unit::MakeThisUnitFollowPlayer(bool FollowPlayer_Beyond_Scene) { notBuilt("Unit::MakeThisUnitFollowPlayer"); }
void Unit::MakeThisUnitStopFollowPlayer() { notBuilt("Unit::MakeThisUnitStopFollowPlayer"); }
void Unit::CompanionMoveToPlayer() { notBuilt("Unit::CompanionMoveToPlayer"); }
void Unit::MoveUnitToThisTransform(Ref<Object> ThisOne) { notBuilt("Unit::MoveUnitToThisTransform"); }
void Unit::AttackPlayer() { notBuilt("Unit::AttackPlayer"); }
void Unit::AttackThisUnit(Ref<Unit> Target) { notBuilt("Unit::AttackThisUnit"); }
void Unit::IgnorePlayerf() { notBuilt("Unit::IgnorePlayerf"); }
