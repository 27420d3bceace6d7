// The world map: nodes that open as scenes become known, and fast travel between them at the price of time.
#pragma once
#include "engine/engine.h"

class SREV_Tester;
class StringData;

class Node : public Component {
public:
    // nodes.cpp
    void RevealCheckThisNode();
    bool IsOnThePage() const;            // the others only tell how dangerous their scene is

    // world_map_screen.cpp
    void Highlight();
    void UnHighlight();
    void OnNodeClick();

    std::string Contained_Scene_ID;
    int GateNum = 0;                     // where one arrives when no signpost stands there
    int Area_Level = 0;
    bool Can_Do_RadiantQuest = false;
    bool Revealed = false;               // from the saved list, renewed before every use
    Ref<Label> NodeNameText, Area_Level_Displayer;
    Ref<Picture> NodeImage;
    Color Normal_Color, Danger_Color_Name, Danger_Color_Icon;
    Ref<Object> SelectorArrow, QuestMarker;

    // kept, and used by nothing
    Ref<Object> SelectorLight;
};

class NodeManager : public Behaviour {
public:
    static inline Ref<NodeManager> instance;

    // nodes.cpp: what is known
    void onStart() override;
    void Reveal_This_Map(std::string ID);
    Ref<Node> QueryThisNode(const std::string& SceneID);     // only a revealed one
    Ref<Node> PlaceOnThePage(const std::string& SceneID);    // one that can be seen and chosen
    std::vector<std::string> GiveMePossibleRadiantQuestDestinations();
    void UpdateNodeManager();

    // world_map_screen.cpp
    void OpenMap();
    void CloseMap();
    void ThisNodeIsClicked(Ref<Node> ThisNode);
    void Choose_Next(std::string Direction);
    void FocusCurrentlySelectedNode();
    void FocusCurrentQuestNode();
    void Zoom(float Size);
    void OnPlus();
    void OnMinus();

    // fast_travel.cpp
    void FastTravel();
    Routine FastTravelf();
    float DistanceTo(const Node& goal);                      // from where the player is, in parts of a day
    void PlayerIgnoredTimer();

    std::vector<Ref<Node>> AllNodes;
    Ref<Object> Node_Box, Map_Main, Content_RT;
    Ref<SREV_Tester> SREV_Initiater;
    Ref<Node> CurrentNode, CurrentQuestNode;
    Ref<Button> FastTravelButton, QuestButton;
    Ref<Object> CanNotFastravel_InCombat, CanNotFastravel, SelectLight, HighLevelWarning, TimerWarning;
    Ref<Object> PlayerMarker;
    Ref<Label> Trip;                     // where to, and how long it takes
    Ref<StringData> TripHours;
    bool Dragging = false, FastTravel_InProgress = false;
};
