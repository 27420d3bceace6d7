// What units can't do yet. Sections are the source files that will hold it.
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

// auto_equip.cpp
void Unit::AI_AutoEquipGears() { notBuilt("Unit::AI_AutoEquipGears"); }
// Randomize is accepted but not read, so both of its values take the same path.
void Unit::AI_AutoEquipWeapon(bool Randomize) { notBuilt("Unit::AI_AutoEquipWeapon"); }
// Helmat is also how UnitGear spells the slot. The text passed to notBuilt is typed by hand and no
// compiler compares it with the function's name, so a rename has to change both.
void Unit::AI_AutoEquipHelmat() { notBuilt("Unit::AI_AutoEquipHelmat"); }
void Unit::AI_AutoEquipOutfit() { notBuilt("Unit::AI_AutoEquipOutfit"); }
void Unit::AI_AutoEquipTrinket() { notBuilt("Unit::AI_AutoEquipTrinket"); }
void Unit::AI_AutoEquipThrowingWeapon_V2() { notBuilt("Unit::AI_AutoEquipThrowingWeapon_V2"); }

// durability.cpp
void Unit::ReduceDurability(float Amount, Shared<Item> TargetItem) { notBuilt("Unit::ReduceDurability"); }
void Unit::DurablityCheck() { notBuilt("Unit::DurablityCheck"); }
// The item comes first and the amount second, the reverse of ReduceDurability.
void Unit::RestoreGearDurability(Shared<Item> ThisGear, float Amount) { notBuilt("Unit::RestoreGearDurability"); }
void Unit::CheckDurabilityBuff() { notBuilt("Unit::CheckDurabilityBuff"); }
void Unit::StartLoop_CheckDurabilityBuff() { notBuilt("Unit::StartLoop_CheckDurabilityBuff"); }

// quick_item.cpp
void Unit::Use_Fav() { notBuilt("Unit::Use_Fav"); }
void Unit::Auto_Fav() { notBuilt("Unit::Auto_Fav"); }
void Unit::FavButtonCheck() { notBuilt("Unit::FavButtonCheck"); }
void Unit::UpdateFav() { notBuilt("Unit::UpdateFav"); }
void Unit::AutoConsume() { notBuilt("Unit::AutoConsume"); }
void Unit::Start_AC_Cooldown() { notBuilt("Unit::Start_AC_Cooldown"); }
void Unit::StartItemTimer() { notBuilt("Unit::StartItemTimer"); }
void Unit::SyncCoolDownList() { notBuilt("Unit::SyncCoolDownList"); }

// needs.cpp
void Unit::StartHTLoop() { notBuilt("Unit::StartHTLoop"); }
// The co_return makes this body a coroutine, though it never waits. Without it this would be an
// ordinary function that runs off its end without returning a Routine, which is undefined
// behaviour. The body has no loop, so it ends after one pass. The other Routine functions here
// follow the same pattern.
Routine Unit::Hunger_Thrist_Loop() { notBuilt("Unit::Hunger_Thrist_Loop"); co_return; }
void Unit::IncreaseHunger(float Amount) { notBuilt("Unit::IncreaseHunger"); }
void Unit::ReduceHunger(float Amount) { notBuilt("Unit::ReduceHunger"); }
void Unit::IncreaseThirst(float Amount) { notBuilt("Unit::IncreaseThirst"); }
void Unit::ReduceThirst(float Amount) { notBuilt("Unit::ReduceThirst"); }
void Unit::GainWater(float Amount, bool Display) { notBuilt("Unit::GainWater"); }
// Display and Amount are both ignored, as in GainWater; neither body touches Current_Water in the
// unit's record.
void Unit::ReduceWater(float Amount, bool Display) { notBuilt("Unit::ReduceWater"); }
void Unit::RestoreShield() { notBuilt("Unit::RestoreShield"); }

// adding_buffs.cpp
void Unit::AddBuff(Ref<Buff> ThisBuff, Ref<Unit> FromUnit) { notBuilt("Unit::AddBuff"); }

// buff_timers.cpp
void Unit::AddBuffStats() { notBuilt("Unit::AddBuffStats"); }
Routine Unit::BuffTimer() { notBuilt("Unit::BuffTimer"); co_return; }
Routine Unit::BuffTimer_Approximity() { notBuilt("Unit::BuffTimer_Approximity"); co_return; }

// removing_buffs.cpp
void Unit::RemoveBuff(Shared<Buff_Use> ThisBuffUse) { notBuilt("Unit::RemoveBuff"); }
// Takes a Ref<Buff>, as AddBuff does, while RemoveBuff takes a Shared<Buff_Use>; the two arguments
// are not interchangeable.
void Unit::RemoveBuff_Type(Ref<Buff> ThisBuffType) { notBuilt("Unit::RemoveBuff_Type"); }
void Unit::RemoveCompanionBuffs() { notBuilt("Unit::RemoveCompanionBuffs"); }
void Unit::RemoveAllBuffs() { notBuilt("Unit::RemoveAllBuffs"); }

// conditions.cpp
void Unit::BuffEffectCheck(Ref<Unit> FromUnit) { notBuilt("Unit::BuffEffectCheck"); }

// periodic_loops.cpp
void Unit::StartRegen() { notBuilt("Unit::StartRegen"); }
// StartRegen doesn't launch this routine: each Start function in this section makes only its own
// notBuilt call and leaves the routine next to it alone.
Routine Unit::HPGen_Loop() { notBuilt("Unit::HPGen_Loop"); co_return; }
void Unit::StartAuraBuffzLoop() { notBuilt("Unit::StartAuraBuffzLoop"); }
Routine Unit::AuraBuffLoop() { notBuilt("Unit::AuraBuffLoop"); co_return; }
void Unit::StartAlchLoop() { notBuilt("Unit::StartAlchLoop"); }
Routine Unit::AlchLoop() { notBuilt("Unit::AlchLoop"); co_return; }
void Unit::Start_Immolation_Loop() { notBuilt("Unit::Start_Immolation_Loop"); }
Routine Unit::Immolation_Loop() { notBuilt("Unit::Immolation_Loop"); co_return; }
void Unit::Start_FrostFire_Loop() { notBuilt("Unit::Start_FrostFire_Loop"); }
Routine Unit::FrostFire_Loop() { notBuilt("Unit::FrostFire_Loop"); co_return; }
void Unit::Start_Haunted_Loop() { notBuilt("Unit::Start_Haunted_Loop"); }
Routine Unit::Haunted_Loop() { notBuilt("Unit::Haunted_Loop"); co_return; }
void Unit::Start_Combat_5Sec_Regen() { notBuilt("Unit::Start_Combat_5Sec_Regen"); }
Routine Unit::Combat_5Sec_Regen() { notBuilt("Unit::Combat_5Sec_Regen"); co_return; }
// The one function here that gives back a number. Whatever notBuilt returns is converted to float
// and handed on, so its result type must allow that conversion; the void functions drop the same
// result. Ratio plays no part in the answer.
float Unit::GiveMeReductionRatio(float Ratio) { return notBuilt("Unit::GiveMeReductionRatio"); }

// cloak.cpp
void Unit::Try_Cloak(float Time) { notBuilt("Unit::Try_Cloak"); }
void Unit::Cloak_Engaged(float Time) { notBuilt("Unit::Cloak_Engaged"); }
void Unit::Cloak_Disenaged() { notBuilt("Unit::Cloak_Disenaged"); }
void Unit::Start_CloakTimer(float Time) { notBuilt("Unit::Start_CloakTimer"); }
// Time is taken by value, so the coroutine keeps its own copy in its frame. With a reference, a
// body that waits could outlive the caller's variable and read it after it is gone.
Routine Unit::CloakTimer(float Time) { notBuilt("Unit::CloakTimer"); co_return; }
void Unit::Start_CaveDwellerCloakTimer() { notBuilt("Unit::Start_CaveDwellerCloakTimer"); }
// The final f belongs to the name and is repeated in the text; Start_CaveDwellerCloakTimer has
// none.
Routine Unit::CaveDwellerCloakTimerf() { notBuilt("Unit::CaveDwellerCloakTimerf"); co_return; }
void Unit::SetAuraEffect() { notBuilt("Unit::SetAuraEffect"); }
