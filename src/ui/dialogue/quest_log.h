// The quest log, and the tracked quest on the play screen.
#pragma once
#include "engine/engine.h"

class EXPGainDisplayer;
class Quest;
class SV_Optimizer;

enum class QuestSortType { All, Tracking, Main, Side, Completed, Failed };

class QuestDisplayer : public Behaviour {
public:
    Ref<Quest> Inserted_Quest;
    int MyIndex = 0;
    Ref<Label> Name_Text;
    Ref<Object> Plate;      // behind the chosen one

    // quest_log.cpp
    void OnClick();
    void Display();
};

class QuestList : public Behaviour {
public:
    QuestSortType Current_Quest_SortType{}, Directed_ST{};
    std::vector<Ref<Quest>> Quest_List_To_Display;
    std::vector<Ref<QuestDisplayer>> Quest_Displayers_To_Use;
    Ref<Quest> Current_Focused_Quest;
    Ref<QuestDisplayer> Currently_Selected_QD;
    int Current_Index = 0;

    Ref<Object> Add_Quests_Here, Origin_QuestDisplayer_GameObject;
    Ref<SV_Optimizer> SVO;
    Color SelectColor, NormalColor;
    std::vector<Ref<Picture>> ALL_SortButtonImages;
    Ref<Picture> SortButtonImage_All, SortButtonImage_Tracking, SortButtonImage_Main, SortButtonImage_Side;
    Ref<Picture> SortButtonImage_Completed, SortButtonImage_Failed;
    Ref<Label> DD_Quest_Name, DD_Quest_Detail;
    Ref<Object> Button_Track, Button_Untrack;
    Ref<Object> NoQuestsHere;                   // instead of rows
    Ref<Object> WhereToLook;                    // for more to do
    Ref<Button> Previous, Next;                 // dim at the ends of the list
    Sound TrackSound;

    // quest_log.cpp
    void Activate();
    void Update_Displayers();
    void SelectThisQD(Ref<QuestDisplayer> QD);
    void Show_This_QD_Detail(Ref<QuestDisplayer> QD);
    void Button_Check();
    void OnSortButtonClick_Activated();
    void OnSortButtonClick_Tracking();
    void OnSortButtonClick_Main();
    void OnSortButtonClick_Side();
    void OnSortButtonClick_Completed();
    void OnSortButtonClick_Failed();
    void On_Up();
    void On_Down();
    void Track();
    void UnTrack();
};

// What the interface manager knows of quests.
struct QuestTracking {
    Ref<QuestList> QL;
    bool QuestList_Opened_By_Sys = false;       // by the game, not by the player
    bool QuestUpdated = false;                  // a quest came in since the log was last open
    Ref<Object> Tutorial_NewQuest1, Tutorial_NewQuest2;

    // the tracked one
    Ref<Object> Current_Quest_Displayer, Quest_Marker;
    Ref<Label> CQ_Title, CQ_Detail;

    // alerts: they play when shown and hide themselves
    Ref<Object> NewQuest_Alerter, FailedQuest_Alerter, CompletedQuest_Alerter;
    Ref<Label> NewQuest_Name_Displayer, FailedQuest_Name_Displayer, CompletedQuest_Name_Displayer;
    Ref<Object> AlertTrackButton, AlertTrackButton2;
    std::vector<std::string> WaitingLines;      // failures that wait to be told
    bool WaitingLineScriptIsRunning = false;

    // a quest is done
    Ref<Object> QuestCompleteEffect;
    Ref<Label> Quest_Completed_Message, Quest_C_Title_Message;
    Ref<EXPGainDisplayer> EGD;
};
