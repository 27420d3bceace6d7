// Opening the bag and going back to where it was opened from; the companions' page.
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "perks/perk_screen.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/portrait.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Opens the bag over a given unit and, on closing, decides where the player lands: the companions'
// page, the interrupted conversation, the menu or the game. That decision reads state kept from
// before, namely It_Was_Compa, Depositing, the bag's Current_MOD and ConvToGoBack. The companions'
// page holds its selection in Current_CD. Hiring and dismissing end by selecting the same card
// again, which brings buttons, portrait and texts into line with the new service.
constexpr Color white{1, 1, 1};

// These modes hide the conversation while the bag is open, so closing has to bring it back or end
// it.
bool isInTalk(InventoryMOD mode) { return mode == InventoryMOD::Sell || mode == InventoryMOD::Buy || mode == InventoryMOD::Steal; }

void showTalk(const UIManager& screen, bool on) {
    screen.MyOptionDisplayer->object().setOn(on);
    screen.MyConvDisplayer->object().setOn(on);
}

void resumeTalk(UIManager& screen) {
    // The pointer is emptied before the talk starts, so one trade resumes it once. With nothing to
    // go back to, the conversation is ended instead.
    const Ref<Conversation> talk = std::exchange(screen.ConvToGoBack, nullptr);
    if (!talk) return screen.EndConversation();
    showTalk(screen, true);
    talk->StartThisConv();
}

// The next opening begins with nothing selected, nothing asked and the first tab.
void tidyUp(Inventory& bag) {
    bag.WaitingForSaving = false;
    bag.CloseWindows();
    bag.CompareInterface->setOn(false);
    bag.NewTrinketPopUp->setOn(false);
    bag.Current_Focused_Item = nullptr;
    bag.Currently_Selected_ID = nullptr;
    bag.Current_Index = 0;
    // Releases a hold on the scrap button. A DestroyHoldLoop still waiting then finds Holding
    // false and ends without putting its question over a closed bag.
    bag.Destroy_Up();
}

// --- companions

bool isAlong(const CompanionDisplayer& card) { return card.ThisCompanion && card.ThisCompanion == thePlayer()->Current_Companion; }
// The second way to be in service: such a companion serves beside Current_Companion and is
// dismissed by another call.
bool isCalledByLord(const CompanionDisplayer& card) { return card.ThisCompanion && card.ThisCompanion == thePlayer()->ExtraCompanionSummonFromLord; }

// Hire and dismiss take turns in being shown. A locked companion who doesn't serve shows a hire
// button that can't be pressed, and his perks and bag stay locked too.
void offerService(UIManager& screen, bool serves, bool unlocked) {
    screen.Hire_Button->object().setOn(!serves);
    screen.Hire_Button->setInteractable(unlocked);
    screen.UnHire_Button->object().setOn(serves);
    screen.UnHire_Button->setInteractable(serves);
    screen.CompanionPerkButton->setInteractable(serves && unlocked);
    screen.Companion_Inv_Button->setInteractable(serves && unlocked);
}

}  // namespace

void UIManager::Open_Inventory(Ref<Unit> ThisUnit, InventoryMOD ThisMOD) {
    GameManager::instance->SetResolution(ResolutionType::High, true);
    ThisUnit->Just_Sell_Or_Buy = false;
    Inventory_GameObject->setOn(true);
    Close_SortPanel();
    MobileController->setOn(false);
    Controller::instance->Reset_Bool();
    showTab(*MyInv, InvSortType::Newest);
    Open_SortPanel();
    // Taken afresh from the unit whose bag is opened, so the ratio of an earlier trader doesn't
    // linger.
    Inventory_Common->CurrentSaleRatio = ThisUnit->MyUnitData->DiscountRatio;
    Inventory_Common->Activate(ThisUnit, ThisMOD);
    Inventory_Common->Inv_Reset_Vet_Position();
    if (isInTalk(ThisMOD)) showTalk(*this, false);
    GameManager::instance->PauseGame();
    HideMenu();
}

void UIManager::Open_Player_Inventory() {
    // The safe and the player's own bag are both opened as Mine. This flag is what tells them
    // apart when the bag closes.
    Inventory_Common->Depositing = false;
    Open_Inventory(thePlayer(), InventoryMOD::Mine);
}

void UIManager::Close_Inventory() {
    GameManager& game = *GameManager::instance;
    Inventory& bag = *Inventory_Common;
    RevealEffect->setOn(false);
    tidyUp(bag);
    game.ResumeGame();
    Inventory_GameObject->setOn(false);
    // Reading the flag also clears it, or the next bag to close would lead to the companions' page
    // as well. The game was resumed above, so it is paused again for that page.
    if (std::exchange(game.It_Was_Compa, false)) {
        Open_CompanionMenu();
        return game.PauseGame();
    }

    const bool atSafe = std::exchange(bag.Depositing, false);
    if (bag.Current_MOD == InventoryMOD::Mine && !atSafe) return OpenMenu();
    if (atSafe) UnHideUI();
    else MobileController->setOn(true);
    // A trade returns here, before the change of resolution below. Loot, for example, turns the
    // controller on, passes this line and ends in low resolution; Sell turns it on and resumes the
    // talk.
    if (isInTalk(bag.Current_MOD)) return resumeTalk(*this);
    game.SetResolution(ResolutionType::Low, false);
}

void UIManager::Open_SortPanel() { SortPanel->setOn(true); }
void UIManager::Close_SortPanel() { SortPanel->setOn(false); }

void UIManager::UpdateInventoryWeightDisplay(Ref<Unit> ThisUnit) {
    const float count = ThisUnit->Current_CarryCount, most = ThisUnit->MyUnitData->Current_CarryWeight;
    const std::string carried = Numbers::general(count);
    // Red begins above the limit: a load equal to the limit stays plain.
    Inventory_Common->CarryWeightDisplay->setText((most < count ? "<color=red>" + carried + "</color>" : carried) + "/" + Numbers::general(most));
}

void UIManager::Open_ItemNameEdit() { Inventory_Common->EditName(); }

// --- the companions' page

void CompanionDisplayer::OnClick() {
    SoundManager::instance->PlayButtonSound();
    UIManager::instance->ThisCompanionDisplayerIsSelected(this);
}

// The cards stand in the order of the game's companions.
void UIManager::Open_CompanionMenu() {
    const std::vector<Ref<Unit>>& companions = GameManager::instance->Companions;
    for (std::size_t i = 0; i < ALL_CD.size(); ++i) {
        const Ref<CompanionDisplayer> card = ALL_CD[i];
        // A card beyond the end of the list keeps the companion it had. With three companions and
        // four cards, the fourth is left alone, and it shows as locked if it has none.
        if (i < companions.size()) card->ThisCompanion = companions[i];
        if (card->ThisCompanion) card->Companion_Portrait->Figure = &card->ThisCompanion->object();
        card->Select_Effect->setOn(false);
        card->Locked_Effect->setOn(!card->ThisCompanion || !card->ThisCompanion->MyUnitData->Companion_Unlocked);
    }
    CanNotChangeCompanionInCombat->setOn(false);
    Current_CD = nullptr;
    Companion_Detail->setOn(false);
    HideMenu();
    Companion_Panel->setOn(true);
    // Without cards there is no front() to fall back on below.
    if (ALL_CD.empty()) return;
    const auto along = std::ranges::find_if(ALL_CD, [](Ref<CompanionDisplayer> card) { return isAlong(*card); });
    (along == ALL_CD.end() ? ALL_CD.front() : *along)->OnClick();
}

// Passing null clears the selection and leaves the detail as it stands.
void UIManager::ThisCompanionDisplayerIsSelected(Ref<CompanionDisplayer> ThisCD) {
    if (Current_CD) Current_CD->Select_Effect->setOn(false);
    Current_CD = ThisCD;
    if (!ThisCD) return;
    ThisCD->Select_Effect->setOn(true);
    // The others fade only while somebody is along. The selected card gets its own colour further
    // down, after this loop.
    if (thePlayer()->Current_Companion)
        for (Ref<CompanionDisplayer> card : ALL_CD)
            if (!isAlong(*card)) card->Companion_Portrait->color = ThisCD->UnSelectedColor;
    CompanionDetail_SR->setVertical(1);

    logInfo(isAlong(*ThisCD) ? "선택한 CD는 현재 용병임." : "선택한 CD는 현재 용병이 아님.");
    const bool serves = isAlong(*ThisCD) || isCalledByLord(*ThisCD);
    ThisCD->Companion_Portrait->color = serves ? white : ThisCD->UnSelectedColor;
    // True only when the card has a companion, so the block that fills in name, text and figure
    // can use the pointer without asking again.
    const bool unlocked = ThisCD->ThisCompanion && ThisCD->ThisCompanion->MyUnitData->Companion_Unlocked;
    logInfo(unlocked ? "현재CD는 열려있는 CD임. 디테일 표시함." : "현재CD는 잠겨있는 CD임. 디테일 표시안함.");
    if (isCalledByLord(*ThisCD)) logInfo("현재CD는 군주에 의한 추가 소환임.");
    offerService(*this, serves, unlocked);
    Companion_Detail->setOn(unlocked);
    QuestionMark_Locked_Companion->setOn(!unlocked);
    if (unlocked) {
        CompanionName->setText(ThisCD->ThisCompanion->MyUnitData->UnitName);
        CompanionDesc->setText(ThisCD->Desc->Give_Me_Translation());
        Companion_Figure->Figure = &ThisCD->ThisCompanion->object();
    }
    CheckCurrentCDRemainingPerkPoints();
}

void UIManager::CheckCurrentCDRemainingPerkPoints() {
    if (!Current_CD) return;
    // Points waiting on a companion who isn't along, the lord's extra one included, light nothing.
    // isAlong also rules out an empty card before the pointer is followed.
    const bool waiting = isAlong(*Current_CD) && Current_CD->ThisCompanion->MyUnitData->Current_Perk_Points > 0;
    Companion_LevelUpAnimator->setOn(waiting);
    Companion_LevelUp_Indicator_InCompanionScreen->setOn(waiting);
}

void UIManager::SummonCurrentCD() {
    const Unit& player = *thePlayer();
    const bool refused = player.InCombat || player.MyUnitData->PitFighting;
    // Set either way, so that an attempt that is allowed takes down the notice of an earlier
    // refusal.
    CanNotChangeCompanionInCombat->setOn(refused);
    if (refused || !Current_CD) return;
    GameManager::instance->SummonCompanion(player.position().xy(), Current_CD->ThisCompanion->MyUnitData->Unique_ID);
    if (player.Current_Companion) stepOutOfTheCrowd(*player.Current_Companion);   // nobody stands in the player
    // Selecting the same card again swaps the hire button for the dismiss button.
    ThisCompanionDisplayerIsSelected(Current_CD);
}

void UIManager::UnSummonCurrentCD() {
    const bool refused = thePlayer()->InCombat;
    CanNotChangeCompanionInCombat->setOn(refused);
    if (refused || !Current_CD) return;
    // The lord's extra companion is named by his ID, while the other call needs none, as there is
    // one Current_Companion.
    if (isCalledByLord(*Current_CD)) {
        logInfo("현재 언서먼 하려는 CD는 Extra로 서먼된 컴패니언임.");
        GameManager::instance->UnSummonCompanion_Lord(Current_CD->ThisCompanion->MyUnitData->Unique_ID);
    } else GameManager::instance->UnSummonCurrentCompanion();
    ThisCompanionDisplayerIsSelected(Current_CD);
}

void UIManager::Close_CompanionMenu() {
    Menu->setOn(true);
    Companion_Panel->setOn(false);
    Companion_LevelUp_Indicator_InCompanionScreen->setOn(false);
    CheckCurrentCDRemainingPerkPoints();
}

// Needs a selected card with a companion; the perk button can be pressed only when he is unlocked
// and in service.
void UIManager::Open_CurrentlySelectedCompanion_PerkList() {
    Perk_CharInfo_Screen->setOn(true);
    MyPCM->Initialize(Current_CD->ThisCompanion);
}
