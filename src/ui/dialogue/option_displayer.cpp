// The list of choices, and the trade that some of them open.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory_enums.h"
#include "story/arenas/mini_games.h"
#include "story/arenas/pit_fight.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/dialogue/talk_view.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/choices.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

constexpr Color white{1, 1, 1};
// Suffixes are compared exactly, so a text that ends in a full stop and a blank needs an entry of
// its own.
constexpr std::string_view sentence_ends[] = {". ", ".", "\n", "?", "!"};

bool endsLikeASentence(const std::string& text) {
    return std::any_of(std::begin(sentence_ends), std::end(sentence_ends), [&](std::string_view end) { return text.ends_with(end); });
}

// False when there are more choices than rows: then none shows.
bool prepare(OptionDisplayer& list, std::size_t choices) {
    // The rows are fixed and serve one list after another, so everything the last list left on
    // them is undone first. This happens before the count is checked: a refused list leaves no old
    // rows standing and nothing to confirm.
    list.MySR->setVertical(1);
    list.CurrentCB = nullptr;
    list.ConfirmButton->setInteractable(false);
    list.PlayerNameDisplay->setText(thePlayer()->MyUnitData->UnitName);
    for (Ref<ChoiceButton> row : list.CBz) {
        row->object().setOn(false);
        row->MyText->color = white;
        row->Plate->setOn(false);
        row->MyButton->setInteractable(true);
    }
    // Exactly as many choices as rows still fit.
    if (choices <= list.CBz.size()) return true;
    logError("치명적인 결함 : 선택사항은 " + std::to_string(list.CBz.size()) + "개 를 초과할 수 없음!!!");
    return false;
}

// Fills one row and shows it. Callers go on only after prepare() has agreed, which keeps index
// within CBz. Rows count from 0 and the player from 1: index 0 with "Leave." reads "1. Leave.".
void offer(OptionDisplayer& list, int index, const std::string& text, const EventList& event) {
    const Ref<ChoiceButton> row = list.CBz[static_cast<std::size_t>(index)];
    row->MyText->setText(std::to_string(index + 1) + ". " + text);
    row->MyEvent = event;
    row->object().setOn(true);
    list.CurrentLastIndex = index;
}

}  // namespace

void UIManager::Open_OptionsV2(Ref<OptionV2> ThisOption) {
    GameManager& game = *GameManager::instance;
    const Unit& player = *game.PlayerUnit;
    Activate_SpeakBalloon(game.PlayerUnit);
    MyConvDisplayer->Frame->object().setOn(false);

    CameraManager& camera = *CameraManager::instance;
    if (ThisOption->Custom_Focus) {
        camera.FocusThisTransform(ThisOption->Custom_Focus);
        // A size of 0 means the option sets none, and the usual zoom for choices is taken.
        camera.Cam_Zoom(ThisOption->CF_Size == 0 ? zoom_on_choices : ThisOption->CF_Size);
    } else {
        showTalkers(*game.PlayerUnit, MyConvDisplayer->Partner, zoom_on_choices, *MyOptionDisplayer->Background);
    }

    // A locked console has to be hacked once; the game that does it opens the choices again.
    const auto& unlocked = game.myData->Unlocked_Console_ID;
    // Consoles are remembered by object name, so the name of whatever the player is talking to
    // decides here. While it is missing from the list, the method ends before any choice is shown.
    if (ThisOption->isLockedConsole && !contains(unlocked, player.ConvTarget->name())) {
        if (ThisOption->Locked_Effect) ThisOption->Locked_Effect->setOn(true);
        MyConvDisplayer->object().setOn(false);
        game.StartMiniGame(true);
        // The option goes along, so that the same choices can be opened after the hack.
        game.MG->ThisOption = ThisOption;
        return;
    }
    MyOptionDisplayer->object().setOn(true);
    MyOptionDisplayer->ActivateOptionV2(ThisOption);
}

void UIManager::Open_Options(Ref<StringData> ThisOption) {
    DisableSpeakBalloon();
    MyOptionDisplayer->object().setOn(true);
    MyOptionDisplayer->ActivateOption(ThisOption);
}

void UIManager::Close_Options() { MyOptionDisplayer->object().setOn(false); }

void UIManager::OpenBaterOptions() {
    Bater_Option_Interface->setOn(true);
    Close_Options();
}

// Both ways of trading use the inventory window: buying opens it on the partner, selling on the
// player himself.
void UIManager::Bater_Buy() { Open_Inventory(Current_ConvTarget_Unit, InventoryMOD::Buy); }
void UIManager::Bater_Sell() { Open_Inventory(thePlayer(), InventoryMOD::Sell); }

// --- the list itself: a tap chooses, the button below decides

void OptionDisplayer::ActivateOptionV2(Ref<OptionV2> OptionData) {
    if (!prepare(*this, OptionData->Choices.size())) return;
    for (int i = 0; i < static_cast<int>(OptionData->Choices.size()); ++i) {
        Choice& choice = *OptionData->Choices[static_cast<std::size_t>(i)];
        std::string text = choice.ChoiceSD->Give_Me_Translation();
        // The full stop comes before the reward is added, so "Help him" becomes "Help him. [Reward
        // : ...]" and not the other way round.
        if (!endsLikeASentence(text)) text += ".";
        // The reward is worked out each time the list opens. CurrentSpecial keeps the bare number,
        // while the row shows it as inScrap() writes it.
        if (choice.Has_Special && choice.SpecialOrder == "PS") {
            const int reward = choice.PS->GiveMeCurrentReward();
            choice.CurrentSpecial = std::to_string(reward);
            text += " [" + Translator::instance->Reward->Give_Me_Translation() + " : " + inScrap(static_cast<float>(reward)) + "]";
        }
        offer(*this, i, text, choice.Event);
    }
}

void OptionDisplayer::ActivateOption(Ref<StringData> OptionData) {
    // Attacking takes a row of its own after the choices. With 6 rows and 5 choices it gets the
    // sixth; with 6 choices it is left out, because a seventh entry would make prepare() refuse
    // the whole list.
    const bool canAttack = thePlayer()->isBandit && OptionData->Can_Attack && OptionData->Choices.size() < CBz.size();   // a full list has no row
    // canAttack counts as 1 or 0 here.
    if (!prepare(*this, OptionData->Choices.size() + canAttack)) return;
    int next = 0;
    for (const Shared<Choice>& choice : OptionData->Choices)
        offer(*this, next++, Translator::instance->TranslateThis(choice->ChoiceSD->text), choice->Event);
    // After the loop, next is the first row without a choice.
    if (canAttack) offer(*this, next, Translator::instance->Attack->Give_Me_Translation(), AttackEvent);
}

void ChoiceButton::OnButtonClick() { MyOD->ThisChoiceButton_Clicked(this); }

// Choosing only marks the row; its event waits for OnConfirm(). The old row is dimmed before the
// new one is lit, so a second tap on the same row leaves it chosen.
void OptionDisplayer::ThisChoiceButton_Clicked(Ref<ChoiceButton> CB) {
    if (CurrentCB) {
        CurrentCB->MyText->color = white;
        CurrentCB->Plate->setOn(false);
    }
    CurrentCB = CB;
    CB->MyText->color = SelectedColor;
    CB->Plate->setOn(true);
    MySR->show(&CB->MyButton->widget());
    Current_Choice_Index = CB->MyIndex;
    ConfirmButton->setInteractable(true);
}

// Needs a chosen row. The button is what ensures it: prepare() turns it off whenever it clears
// CurrentCB, and only a tap on a row turns it on again.
void OptionDisplayer::OnConfirm() { CurrentCB->MyEvent.invoke(); }
