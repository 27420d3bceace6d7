// How the game tells the player something: the notice line, popups, system messages, and the badges of the menu.
#pragma once
#include "engine/engine.h"

class StringData;
class YesNoPopUp;

struct Notices {
    // the notice line: one at a time, the others wait
    Ref<Object> DebugDisplay_Parent;
    Ref<Label> DebugDisplay;
    std::vector<Ref<StringData>> WaitingList_DD;
    std::vector<std::string> WaitingList_DD2;
    bool WaitingLoopRunning = false, WaitingLoopRunning2 = false;

    // longer texts
    Ref<Object> Message_PopUp, GeneralPopUp, LaterMessage;
    Ref<Label> MP_Text, GeneralPopUpText, LaterMessageDisplay;
    EventList UE_LaterMessageDone;

    Ref<YesNoPopUp> MyYesNoPopUp;
    Ref<Label> YesNoPopUp_QuestionText;

    // system messages: a code or a plain text each, the oldest first
    std::vector<std::string> Current_System_Messages;
    Ref<Object> SystemMessageButton, PBR_PopeUp, PBR_PopeUp_FREE, Bug_PopeUp;

    // once in a while
    Ref<Object> NewCompanionMessage, Season1CompletePopUp, ReviewRequestPopUp, ConnectingMessage, SavingMessage, RevealMessage;
    Ref<Object> RegionNameDisplayer_P;
    Ref<Label> RegionNameDisplayer, TipDisplayer;
};

// Unspent points and news, shown on the buttons of the menu.
struct MenuBadges {
    Ref<Object> LevelUpArrow1;
    Ref<Animator> RemainingPointIndicator_Animator_Player, RemainingPointIndicator_Animator_CurrentCompanion;
    Ref<Animator> AbilityPointRemaining_Effect_Animator, Quest_Animator;
    Ref<Label> Perk_Point_Text, Perk_Point_Companion_Text, AP_Point_Text;
    Ref<Picture> Char_ButtonImage, Companion_ButtonImage, Companion_Perk_ButtonImage, Ability_ButtonImage, QuestButtonImage;
};
