// What units can't do yet. Sections are the source files that will hold it.
#include "engine/core/not_built.h"
#include "unit/actor/unit.h"

// auto_equip.cpp
void Unit::AI_AutoEquipGears() { notBuilt("Unit::AI_AutoEquipGears"); }
void Unit::AI_AutoEquipWeapon(bool Randomize) { notBuilt("Unit::AI_AutoEquipWeapon"); }
void Unit::AI_AutoEquipHelmat() { notBuilt("Unit::AI_AutoEquipHelmat"); }
void Unit::AI_AutoEquipOutfit() { notBuilt("Unit::AI_AutoEquipOutfit"); }
void Unit::AI_AutoEquipTrinket() { notBuilt("Unit::AI_AutoEquipTrinket"); }
void Unit::AI_AutoEquipThrowingWeapon_V2() { notBuilt("Unit::AI_AutoEquipThrowingWeapon_V2"); }
void Unit::Experimental_NPC_Request_Gear() { notBuilt("Unit::Experimental_NPC_Request_Gear"); }
void Unit::Try_Enchant() { notBuilt("Unit::Try_Enchant"); }

// durability.cpp
void Unit::ReduceDurability(float Amount, Shared<Item> TargetItem) { notBuilt("Unit::ReduceDurability"); }
void Unit::DurablityCheck() { notBuilt("Unit::DurablityCheck"); }
void Unit::RestoreGearDurability(Shared<Item> ThisGear, float Amount) { notBuilt("Unit::RestoreGearDurability"); }
void Unit::CheckDurabilityBuff() { notBuilt("Unit::CheckDurabilityBuff"); }
void Unit::StartLoop_CheckDurabilityBuff() { notBuilt("Unit::StartLoop_CheckDurabilityBuff"); }
void Unit::Experimental_SetRandomDura() { notBuilt("Unit::Experimental_SetRandomDura"); }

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
Routine Unit::Hunger_Thrist_Loop() { notBuilt("Unit::Hunger_Thrist_Loop"); co_return; }
void Unit::IncreaseHunger(float Amount) { notBuilt("Unit::IncreaseHunger"); }
void Unit::ReduceHunger(float Amount) { notBuilt("Unit::ReduceHunger"); }
void Unit::IncreaseThirst(float Amount) { notBuilt("Unit::IncreaseThirst"); }
void Unit::ReduceThirst(float Amount) { notBuilt("Unit::ReduceThirst"); }
void Unit::GainWater(float Amount, bool Display) { notBuilt("Unit::GainWater"); }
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
void Unit::RemoveBuff_Type(Ref<Buff> ThisBuffType) { notBuilt("Unit::RemoveBuff_Type"); }
void Unit::RemoveCompanionBuffs() { notBuilt("Unit::RemoveCompanionBuffs"); }
void Unit::RemoveAllBuffs() { notBuilt("Unit::RemoveAllBuffs"); }

// conditions.cpp
void Unit::BuffEffectCheck(Ref<Unit> FromUnit) { notBuilt("Unit::BuffEffectCheck"); }

// periodic_loops.cpp
void Unit::StartRegen() { notBuilt("Unit::StartRegen"); }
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
float Unit::GiveMeReductionRatio(float Ratio) { return notBuilt("Unit::GiveMeReductionRatio"); }

// cloak.cpp
void Unit::Try_Cloak(float Time) { notBuilt("Unit::Try_Cloak"); }
void Unit::Cloak_Engaged(float Time) { notBuilt("Unit::Cloak_Engaged"); }
void Unit::Cloak_Disenaged() { notBuilt("Unit::Cloak_Disenaged"); }
void Unit::Start_CloakTimer(float Time) { notBuilt("Unit::Start_CloakTimer"); }
Routine Unit::CloakTimer(float Time) { notBuilt("Unit::CloakTimer"); co_return; }
void Unit::Start_CaveDwellerCloakTimer() { notBuilt("Unit::Start_CaveDwellerCloakTimer"); }
Routine Unit::CaveDwellerCloakTimerf() { notBuilt("Unit::CaveDwellerCloakTimerf"); co_return; }
void Unit::SetAuraEffect() { notBuilt("Unit::SetAuraEffect"); }

// unit_saving.cpp
void Unit::SaveData() { notBuilt("Unit::SaveData"); }
void Unit::Save_Inventory() { notBuilt("Unit::Save_Inventory"); }
void Unit::SaveBluePrints() { notBuilt("Unit::SaveBluePrints"); }
void Unit::Save_Hair() { notBuilt("Unit::Save_Hair"); }
void Unit::Save_Perks() { notBuilt("Unit::Save_Perks"); }
void Unit::Save_Pos() { notBuilt("Unit::Save_Pos"); }
void Unit::Save_SomethingToSay() { notBuilt("Unit::Save_SomethingToSay"); }
void Unit::LoadData() { notBuilt("Unit::LoadData"); }
void Unit::Load_Inventory() { notBuilt("Unit::Load_Inventory"); }
void Unit::LoadBluePrints() { notBuilt("Unit::LoadBluePrints"); }
void Unit::Load_Hair() { notBuilt("Unit::Load_Hair"); }
void Unit::Load_Perks() { notBuilt("Unit::Load_Perks"); }
void Unit::Load_SkinColor() { notBuilt("Unit::Load_SkinColor"); }
void Unit::Load_Eye() { notBuilt("Unit::Load_Eye"); }
void Unit::Load_SomethingToSay() { notBuilt("Unit::Load_SomethingToSay"); }
void Unit::Load_Pos() { notBuilt("Unit::Load_Pos"); }

// appearance.cpp
void Unit::CustomDesign_SetHair() { notBuilt("Unit::CustomDesign_SetHair"); }
void Unit::CustomDesign_SetHairColor() { notBuilt("Unit::CustomDesign_SetHairColor"); }
void Unit::CustomDesign_SetSkinColor() { notBuilt("Unit::CustomDesign_SetSkinColor"); }
void Unit::ChangeHairColor_Via_Color(Color ThisColor) { notBuilt("Unit::ChangeHairColor_Via_Color"); }
void Unit::ChangeHairColor_Via_ID(int ID) { notBuilt("Unit::ChangeHairColor_Via_ID"); }
void Unit::Load_HairColor() { notBuilt("Unit::Load_HairColor"); }
void Unit::ChangeSkinTone_Via_Color(Color ColorToUse2) { notBuilt("Unit::ChangeSkinTone_Via_Color"); }
void Unit::ChangeSkinTone_Via_ID(int ID) { notBuilt("Unit::ChangeSkinTone_Via_ID"); }
void Unit::ChangeSkinTone(float N) { notBuilt("Unit::ChangeSkinTone"); }
void Unit::SetEye() { notBuilt("Unit::SetEye"); }
void Unit::SetSexBody() { notBuilt("Unit::SetSexBody"); }
void Unit::RandomizeSex() { notBuilt("Unit::RandomizeSex"); }
void Unit::RandomizeSkinTone() { notBuilt("Unit::RandomizeSkinTone"); }
void Unit::RandomizeHairStyle() { notBuilt("Unit::RandomizeHairStyle"); }
void Unit::RandomizeHairColor() { notBuilt("Unit::RandomizeHairColor"); }
void Unit::RandomizeEye() { notBuilt("Unit::RandomizeEye"); }
void Unit::ChangeName(Ref<StringData> NewName) { notBuilt("Unit::ChangeName"); }
void Unit::FindMyInitialPerks() { notBuilt("Unit::FindMyInitialPerks"); }
void Unit::Remove_ALL_Initial_Perks() { notBuilt("Unit::Remove_ALL_Initial_Perks"); }
void Unit::Randomize_Initial_Perk() { notBuilt("Unit::Randomize_Initial_Perk"); }
void Unit::ApplyInitialPerks() { notBuilt("Unit::ApplyInitialPerks"); }
