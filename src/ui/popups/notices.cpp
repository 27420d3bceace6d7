// How the game tells the player something: a line that shows one notice at a time, popups, questions, and messages that wait
// until he opens them.
#include "core/game_manager.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/buildings.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/workbench.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/expedition_panel.h"
#include "ui/popups/banners.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "world/blocks/on_screens.h"

namespace {

constexpr float seconds_between_looks_at_the_line = 1;   // real ones: the game may be paused

constexpr float below_the_bars = 126, above_the_pages = 5;      // where the line stands, from the top
constexpr float half_a_base_page = 360;

// On the edge of an open page, a talk or a film it covers nothing that one reads, presses or looks at.
void showLine(UIManager& ui, const std::string& words) {
    const float depth = windowIsOpen() || storyHasTheScreen() ? above_the_pages : below_the_bars;
    Widget::of(*ui.DebugDisplay_Parent).offset = {middleOfWhatIsFree(), depth};
    ui.DebugDisplay_Parent->setOn(true);
    ui.DebugDisplay->setText(words);
}

std::string withAmount(Ref<StringData> text, float amount) {
    std::string line = text->Give_Me_Translation();
    replaceAll(line, "[N]", std::to_string(Numbers::cut(amount)));
    return line;
}

// What found the line busy follows as soon as it is free. One routine for each of the two lists, which take turns on the line.
template <class Notice> Routine showWaiting(UIManager& ui, std::vector<Notice>& waiting, bool& running) {
    FlagUp flag(running);
    while (!waiting.empty()) {
        co_await realSeconds(seconds_between_looks_at_the_line);
        if (ui.DebugDisplay_Parent->isOn() || waiting.empty()) continue;
        const Notice next = waiting.front();
        waiting.erase(waiting.begin());
        ui.DebugDisplayThis(next);
    }
}

template <class Notice> void waitForLine(UIManager& ui, const Notice& notice, std::vector<Notice>& waiting, bool& running) {
    addOnce(waiting, notice);
    if (!running) showWaiting(ui, waiting, running);
}

}  // namespace

// --- the notice line

float middleOfWhatIsFree() {
    const Ref<ConstructionPanel> base = UIManager::instance ? UIManager::instance->ConstructionPanel : nullptr;
    if (!base) return 0;
    const Ref<BuildingManager> buildings = BuildingManager::instance;
    const bool isOpen = base->object().isActive() || (base->MyWorkbench && base->MyWorkbench->object().isActive()) ||
                        (buildings && buildings->MyEP && buildings->MyEP->object().isActive());
    return isOpen ? -half_a_base_page : 0;
}

void UIManager::DebugDisplayThis(Ref<StringData> DataToDisplay) {
    if (DebugDisplay_Parent->isOn()) return waitForLine(*this, DataToDisplay, WaitingList_DD, WaitingLoopRunning);
    showLine(*this, DataToDisplay->Give_Me_Translation());
}

void UIManager::DebugDisplayThis(const std::string& abc) {
    if (DebugDisplay_Parent->isOn()) return waitForLine(*this, abc, WaitingList_DD2, WaitingLoopRunning2);
    showLine(*this, abc);
}

void UIManager::AE_DebugDisplayDone() { DebugDisplay_Parent->setOn(false); }

void UIManager::DD_DisplayWaterGain(float Amount) { DebugDisplayThis(withAmount(Translator::instance->WaterGainDD, Amount)); }
void UIManager::DD_DisplayWaterLost(float Amount) { DebugDisplayThis(withAmount(Translator::instance->WaterLostDD, Amount)); }

// --- popups

void UIManager::Display_PopUp_Message(const std::string& Message) {
    Message_PopUp->setOn(true);
    playAtCamera(SoundManager::instance->AlarmGeneric);
    MP_Text->setText(Message);
}

void UIManager::ShowPopupMessage(const std::string& Message, Sound OnPopUpSound) {
    GeneralPopUpText->setText(Message);
    restart(GeneralPopUp);
    if (OnPopUpSound) playAtCamera(OnPopUpSound);
}

void UIManager::DisplayLaterMessage(Ref<StringData> ThisMessage, EventList UE) {
    restart(LaterMessage);
    LaterMessageDisplay->setText(ThisMessage->Give_Me_Translation());
    UE_LaterMessageDone = std::move(UE);
}

void UIManager::Invoke_NEHEKARA() { UE_LaterMessageDone.invoke(); }

void UIManager::Open_YesNoPopUp(const std::string& Question, EventList YesEvent, EventList NoEvent) {
    MyYesNoPopUp->object().setOn(true);
    MyYesNoPopUp->YesEvent = std::move(YesEvent);
    MyYesNoPopUp->NoEvent = std::move(NoEvent);
    YesNoPopUp_QuestionText->setText(Translator::instance->TranslateThis(Question));
}

// The question leaves before its answer acts, since the answer may open the next question.
void UIManager::PopUp_Yes() {
    MyYesNoPopUp->object().setOn(false);
    MyYesNoPopUp->YesEvent.invoke();
}

void UIManager::PopUp_No() {
    MyYesNoPopUp->object().setOn(false);
    MyYesNoPopUp->NoEvent.invoke();
}

// --- messages that wait until the player opens them

void UIManager::Send_System_Message(const std::string& Message) {
    Current_System_Messages.push_back(Message);
    CheckSystemMessage();
}

void UIManager::CheckSystemMessage() { SystemMessageButton->setOn(!Current_System_Messages.empty()); }

void UIManager::DisplayCurrentMessage() {
    if (thePlayer()->InCombat) {
        DebugDisplayThis(Translator::instance->CanNotUse_While_Combat);
        SoundManager::instance->PlayErrorSound();
        return;
    }
    if (Current_System_Messages.empty()) return CheckSystemMessage();

    std::string message = Current_System_Messages.front();
    if (message == "PBR" || message == "PBR_Free") message = GameManager::instance->CanWatchAds() ? "PBR" : "PBR_Free";
    Current_System_Messages.erase(Current_System_Messages.begin());
    CheckSystemMessage();
    if (message == "PBR") PBR_PopeUp->setOn(true);
    else if (message == "PBR_Free") PBR_PopeUp_FREE->setOn(true);
    else if (message == "BUG") Bug_PopeUp->setOn(true);
    else Display_PopUp_Message(message);
}

// --- once in a while

void UIManager::DisplayNewCompanionMessage() { restart(NewCompanionMessage); }
void UIManager::EnableSeason1CompleteMessage() { Season1CompletePopUp->setOn(true); }

void UIManager::ActivateWelcome(Ref<StringData> ThisData) {
    logInfo("Welcom!!");
    RegionNameDisplayer->setText(ThisData->Give_Me_Translation());
    restart(RegionNameDisplayer_P);
}

void UIManager::SetRandomTip() { TipDisplayer->setText(Translator::instance->GiveMeRandomTip()); }
