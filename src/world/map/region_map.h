// The map screen of the region around the player, signposts, and towns' beacons.
#pragma once
#include "engine/engine.h"

class MapNode;
class ScrollRectEnsureVisible;
class SREV_Tester;
class StringData;
class WorldMapNode;

class Map : public Component {
public:
    // region_map.cpp
    void UpdateMap();
    void ActivateMap();

    std::string ID;
    Ref<StringData> Map_Name;
    std::vector<Ref<MapNode>> MyNodes;
    bool Revealed = false;
    std::string Fast_Travel_Prime_Scene_ID;
};

class MapNode : public Component {
public:
    // region_map.cpp
    void ActivateNode();

    std::string Scene_ID;
    Ref<StringData> MyNodeName;
    Ref<Label> MyText;
    Ref<Object> MyRT;
    bool Revealed = false;
    bool is_TO_THE_OTHER_MAP = false;
    Ref<Object> World_Marker;
    Ref<Object> Drawing;         // seen once the place is known

    // kept, and used by nothing
    std::string TO_THE_OTHER_MAP_ID;
};

class WorldMapNode : public Component {
public:
    // region_map.cpp
    void UpdateWMN();
    void OnClick();

    Ref<Map> MyMap;
    Ref<Object> MyRT;
    bool Revealed = false, Newly_Revealed = false;
    Ref<Label> MyText, NewAreaText;
    Ref<Object> NewAreaMarker;

    // kept, and used by nothing
    bool isOriginPoint = false;
};

class MapManager : public Behaviour {
public:
    // region_map.cpp
    void Activate();
    void To_Local();
    void To_World();
    void UpdatePlayerPositionInWorld();
    void UpdateQuestPositionInWorld();
    void ThisWorldMapNode_Is_Clicked(Ref<WorldMapNode> ThisNode);
    void TravelToSelectedRegion();   // the portal that opened the map waits for it
    Ref<Map> QueryThisMap(const std::string& ID);
    Ref<WorldMapNode> QueryThisWorldMapNode(const std::string& ID);
    void UpdateMapManager();
    void ForgetNews();               // the next game knows other regions

    std::vector<Ref<WorldMapNode>> MyWorldMapNodes;
    std::vector<Ref<Map>> Maps;
    Ref<Map> Currently_Focused_Map, EmptyMap;
    Ref<WorldMapNode> Selected_WMN;
    Ref<Label> MapNameDisplayer;
    Ref<Object> Question_Mark;
    Ref<Object> PlayerPositionDisplayer, QuestPositionDisplayer, PlayerPositionDisplayer_World;
    Ref<Object> WorldMap, LocalMap;
    Ref<ScrollView> MySR;
    Ref<SREV_Tester> SREV;
    Ref<Button> WorldButton, LocalButton;

    // kept, and used by nothing
    Ref<Object> QuestPositionDisplayer_World;

private:
    bool WasOpened = false;                      // regions known before that are no news
};

// Centres a scroll view on a target.
class SREV_Tester : public Component {
public:
    // region_map.cpp
    void FocusIt();

    Ref<Object> TargetTR;
    Ref<ScrollRectEnsureVisible> MySREV;
};

// Where fast travel arrives, once the player has set it up.
class SignPost : public Behaviour {
public:
    // signposts.cpp
    void onStart() override;
    void SetCheck();
    void Press();                    // sets it up, or takes it down again
    void Install();
    void UnInstall();

    std::string ID;
    Ref<StringData> InstallCompleted, UnInstallCompleted;
    Ref<Object> The_Line_UnSetted;
};

// Whoever is near one is in town: hunger and thirst take their time there.
class TownBecon : public Behaviour {
public:
    // signposts.cpp
    void Activate();
    Routine Loopf();

    float Range = 5;
};
