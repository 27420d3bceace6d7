#include "perks/perk_screen.h"
#include "engine/core/not_built.h"

void Perk_CharInfo_Manager::Initialize(Ref<Unit> TargetUnit) { notBuilt("Perk_CharInfo_Manager::Initialize"); }
void Perk_CharInfo_Manager::On_MyInfo_Button() { notBuilt("Perk_CharInfo_Manager::On_MyInfo_Button"); }
void Perk_CharInfo_Manager::On_CompanionInfo_Button() { notBuilt("Perk_CharInfo_Manager::On_CompanionInfo_Button"); }
void Perk_CharInfo_Manager::On_Initial_PerkDisplay_Button() { notBuilt("Perk_CharInfo_Manager::On_Initial_PerkDisplay_Button"); }
void Perk_CharInfo_Manager::On_Reputation_Button() { notBuilt("Perk_CharInfo_Manager::On_Reputation_Button"); }
void Perk_CharInfo_Manager::UnPrevent() { notBuilt("Perk_CharInfo_Manager::UnPrevent"); }
void Perk_CharInfo_Manager::On_PCM_Close() { notBuilt("Perk_CharInfo_Manager::On_PCM_Close"); }
void Perk_CharInfo_Manager::Update_This_Unit_Info(Ref<Unit> unit) { notBuilt("Perk_CharInfo_Manager::Update_This_Unit_Info"); }
