#include "engine/core/not_built.h"
#include "story/scenes/bullet_farm.h"

void BulletFarmBonusScript::CheckBulletFarmBonus() { notBuilt("BulletFarmBonusScript::CheckBulletFarmBonus"); }
void BulletFarmBonusScript::GivePlayerAmmo() { notBuilt("BulletFarmBonusScript::GivePlayerAmmo"); }

void YoCheckOut::CheckOut() { notBuilt("YoCheckOut::CheckOut"); }
