#include "engine/core/not_built.h"
#include "world/encounters/stick_up.h"

void StickUpScript::OnAttack() { notBuilt("StickUpScript::OnAttack"); }
void StickUpScript::OnHire() { notBuilt("StickUpScript::OnHire"); }
void StickUpScript::Hired() { notBuilt("StickUpScript::Hired"); }
void StickUpScript::OnPursuade() { notBuilt("StickUpScript::OnPursuade"); }
void StickUpScript::SimplyAttack() { notBuilt("StickUpScript::SimplyAttack"); }
void StickUpScript::AmbushAttack() { notBuilt("StickUpScript::AmbushAttack"); }
void StickUpScript::Surrendered() { notBuilt("StickUpScript::Surrendered"); }
void StickUpScript::HunterFightToRobber() { notBuilt("StickUpScript::HunterFightToRobber"); }
void StickUpScript::HunterVSPlayer() { notBuilt("StickUpScript::HunterVSPlayer"); }
Routine StickUpScript::HunterFightCheck() { notBuilt("StickUpScript::HunterFightCheck"); co_return; }
void StickUpScript::StartZombieFightCheck() { notBuilt("StickUpScript::StartZombieFightCheck"); }
Routine StickUpScript::ZombieFightCheck() { notBuilt("StickUpScript::ZombieFightCheck"); co_return; }
void StickUpScript::SummonSmoke() { notBuilt("StickUpScript::SummonSmoke"); }
void StickUpScript::DeleteRobber() { notBuilt("StickUpScript::DeleteRobber"); }
void StickUpScript::RobberGivePresent() { notBuilt("StickUpScript::RobberGivePresent"); }
