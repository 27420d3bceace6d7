#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

void Unit::Use_Fav() { notBuilt("Unit::Use_Fav"); }
void Unit::Auto_Fav() { notBuilt("Unit::Auto_Fav"); }
void Unit::FavButtonCheck() { notBuilt("Unit::FavButtonCheck"); }
void Unit::UpdateFav() { notBuilt("Unit::UpdateFav"); }
void Unit::AutoConsume() { notBuilt("Unit::AutoConsume"); }
void Unit::Start_AC_Cooldown() { notBuilt("Unit::Start_AC_Cooldown"); }
void Unit::StartItemTimer() { notBuilt("Unit::StartItemTimer"); }
void Unit::SyncCoolDownList() { notBuilt("Unit::SyncCoolDownList"); }
