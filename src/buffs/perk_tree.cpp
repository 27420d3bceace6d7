/*
 * Finds a perk's button in its tree and passes clicks on to the screen.
 */
#include "buffs/perk.h"
#include "buffs/perk_screen.h"
#include "engine/core/object.h"

#include <algorithm>

void PerkList::UpdatePL() { MyALLPD = object().allBelow<PerkDisplayer>(); }

// Searches the list UpdatePL last gathered, so that must run first. Buttons without a perk are
// passed over; no match gives null.
Ref<PerkDisplayer> PerkList::GiveMeThisPD(const std::string& ID) {
    const auto shows = [&ID](Ref<PerkDisplayer> button) { return button->Perk_To_Display && button->Perk_To_Display->id == ID; };
    const auto found = std::ranges::find_if(MyALLPD, shows);
    return found == MyALLPD.end() ? nullptr : *found;
}

void PerkDisplayer::Report_To_PCM() { MyPCM->On_PerkDisplayer_Click(this); }
void PerkDisplayer::Turn_On_SelectIndicator() { Select_Indicator->setOn(true); }
void PerkDisplayer::Turn_Off_SelectIndicator() { Select_Indicator->setOn(false); }
