#include "engine/core/not_built.h"
#include "engine/core/object.h"
#include "perks/perk.h"
#include "perks/perk_screen.h"

#include <algorithm>

void PerkList::UpdatePL() { MyALLPD = object().allBelow<PerkDisplayer>(); }

Ref<PerkDisplayer> PerkList::GiveMeThisPD(const std::string& ID) {
    const auto shows = [&ID](Ref<PerkDisplayer> button) { return button->Perk_To_Display && button->Perk_To_Display->id == ID; };
    const auto found = std::ranges::find_if(MyALLPD, shows);
    return found == MyALLPD.end() ? nullptr : *found;
}

void PerkDisplayer::Report_To_PCM() { MyPCM->On_PerkDisplayer_Click(this); }
void PerkDisplayer::Turn_On_SelectIndicator() { Select_Indicator->setOn(true); }
void PerkDisplayer::Turn_Off_SelectIndicator() { Select_Indicator->setOn(false); }

void Perk_CharInfo_Manager::Sync_Perk_List(Ref<Unit> ThisUnit) { notBuilt("Perk_CharInfo_Manager::Sync_Perk_List"); }
void Perk_CharInfo_Manager::On_PerkDisplayer_Click(Ref<PerkDisplayer> ThisPD) { notBuilt("Perk_CharInfo_Manager::On_PerkDisplayer_Click"); }
void Perk_CharInfo_Manager::Learn_Or_Upgrade_Check() { notBuilt("Perk_CharInfo_Manager::Learn_Or_Upgrade_Check"); }
void Perk_CharInfo_Manager::LearnPerk() { notBuilt("Perk_CharInfo_Manager::LearnPerk"); }
void Perk_CharInfo_Manager::UpgradePerk() { notBuilt("Perk_CharInfo_Manager::UpgradePerk"); }
void Perk_CharInfo_Manager::Update_Remaining_Perk_Points() { notBuilt("Perk_CharInfo_Manager::Update_Remaining_Perk_Points"); }
void Perk_CharInfo_Manager::De_Select_Current_PD() { notBuilt("Perk_CharInfo_Manager::De_Select_Current_PD"); }
void Perk_CharInfo_Manager::UpdatePD() { notBuilt("Perk_CharInfo_Manager::UpdatePD"); }
