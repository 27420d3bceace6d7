// How a conversation shows: the line being typed, the speech balloon, the list of choices.
#pragma once
#include "engine/engine.h"

class ChoiceButton;
class Conversation;
class OptionV2;
class StringData;
class Unit;
struct Talk;

class ConvDisplayer : public Behaviour {
public:
    Ref<Label> Speaker, ConvScript;
    Ref<Widget> Frame;                 // hidden while there is something to choose
    bool Reading = false;              // a line is being typed
    bool ShowALL = false;              // the player tapped: the rest at once
    Ref<Unit> Reader;
    Ref<Unit> Partner;                 // with whom the player talks
    Routine CR;

    // conv_displayer.cpp
    void ReadThis(Shared<Talk> ThisTalk);
    Routine Readf(std::string String_To_Read, bool DoNotUse_SpeakBalloon);
    void ShutDownReadf();

    // kept, and used by nothing
    Ref<StringData> CurrentScript, Prev_Option;
};

class SpeakBaloonFollowScript : public Behaviour {
public:
    Ref<Object> Current_Target;
    Vec3 Offset;

    // conv_displayer.cpp
    void onFrame() override;
    void Set_Follow_Target(Ref<Object> Target);
};

class OptionDisplayer : public Behaviour {
public:
    std::vector<Ref<ChoiceButton>> CBz;          // as many choices as there can be
    Ref<ChoiceButton> CurrentCB;
    int Current_Choice_Index = 0, CurrentLastIndex = 0;
    Ref<Button> ConfirmButton;
    Ref<Label> PlayerNameDisplay;
    Ref<ScrollView> MySR;
    Ref<Widget> Background;
    Color SelectedColor;
    EventList AttackEvent;

    // option_displayer.cpp
    void ActivateOptionV2(Ref<OptionV2> OptionData);
    void ActivateOption(Ref<StringData> OptionData);
    void ThisChoiceButton_Clicked(Ref<ChoiceButton> CB);
    void OnConfirm();

    // kept, and used by nothing
    EventList StealEvent;
    Ref<StringData> Current_OD;
};

// What the interface manager knows of conversations.
struct DialogueState {
    Ref<Conversation> Current_Conv;
    int CurrentConv_Index = 0;
    Ref<Unit> Current_ConvTarget_Unit;           // whom the player talked to last
    Ref<ConvDisplayer> MyConvDisplayer;
    Ref<OptionDisplayer> MyOptionDisplayer;
    Ref<Object> SpeakBalloon;
    Ref<SpeakBaloonFollowScript> SBFS;
    Ref<StringData> Can_Not_Talk_InCombat;
    Ref<Conversation> NeedKeyConv;               // the lock wants a key

    // the great choices between two things
    Ref<Object> Dilemma_GO;
    Ref<Label> Dilemma_Detail_1, Dilemma_Detail_2;
    EventList Dilemma_Event1, Dilemma_Event2;
};
