#include "engine/core/not_built.h"
#include "perks/perk_screen.h"

void Perk_CharInfo_Manager::Toggle_Attribute() { notBuilt("Perk_CharInfo_Manager::Toggle_Attribute"); }
void Perk_CharInfo_Manager::On_AttributeInfo(std::string Attribute_ID) { notBuilt("Perk_CharInfo_Manager::On_AttributeInfo"); }
void Perk_CharInfo_Manager::Add_Strength() { notBuilt("Perk_CharInfo_Manager::Add_Strength"); }
void Perk_CharInfo_Manager::Add_Constitution() { notBuilt("Perk_CharInfo_Manager::Add_Constitution"); }
void Perk_CharInfo_Manager::Add_Dexterity() { notBuilt("Perk_CharInfo_Manager::Add_Dexterity"); }
void Perk_CharInfo_Manager::Add_Inteligence() { notBuilt("Perk_CharInfo_Manager::Add_Inteligence"); }
void Perk_CharInfo_Manager::Add_Wisdom() { notBuilt("Perk_CharInfo_Manager::Add_Wisdom"); }
void Perk_CharInfo_Manager::Add_Charisma() { notBuilt("Perk_CharInfo_Manager::Add_Charisma"); }
void Perk_CharInfo_Manager::ApplyAttribute() { notBuilt("Perk_CharInfo_Manager::ApplyAttribute"); }
void Perk_CharInfo_Manager::Update_Attribute(Ref<Unit> unit) { notBuilt("Perk_CharInfo_Manager::Update_Attribute"); }
void Perk_CharInfo_Manager::DisableAttributeTextAndEnableDetailText() { notBuilt("Perk_CharInfo_Manager::DisableAttributeTextAndEnableDetailText"); }
Routine Perk_CharInfo_Manager::WaitAndDisableAttribute() { notBuilt("Perk_CharInfo_Manager::WaitAndDisableAttribute"); co_return; }
