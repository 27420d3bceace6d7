#include "engine/core/not_built.h"
#include "world/encounters/wounded_stranger.h"

void EncounterScript_Wounded::OnHeal() { notBuilt("EncounterScript_Wounded::OnHeal"); }
void EncounterScript_Wounded::OnAttack() { notBuilt("EncounterScript_Wounded::OnAttack"); }
void EncounterScript_Wounded::OnIgnore() { notBuilt("EncounterScript_Wounded::OnIgnore"); }
void EncounterScript_Wounded::Pass() { notBuilt("EncounterScript_Wounded::Pass"); }
void EncounterScript_Wounded::EquipWeaponWoundedOne() { notBuilt("EncounterScript_Wounded::EquipWeaponWoundedOne"); }
void EncounterScript_Wounded::WoundedOneAttackPlayer() { notBuilt("EncounterScript_Wounded::WoundedOneAttackPlayer"); }
void EncounterScript_Wounded::OtherDregmoorerFightBegin() { notBuilt("EncounterScript_Wounded::OtherDregmoorerFightBegin"); }
void EncounterScript_Wounded::StartZombieFight() { notBuilt("EncounterScript_Wounded::StartZombieFight"); }
void EncounterScript_Wounded::Runaway() { notBuilt("EncounterScript_Wounded::Runaway"); }
void EncounterScript_Wounded::GivePresent() { notBuilt("EncounterScript_Wounded::GivePresent"); }
