// The second map: the places of one region, and the regions of the world. The Last Bus drives by it.
#include "world/map/region_map.h"

#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "ui/color_manager.h"
#include "ui/list_helpers.h"
#include "ui/ui_manager.h"
#include "world/quests/quest.h"

#include <algorithm>

namespace {

constexpr Color white{1, 1, 1};
constexpr const char* unknown = "???";

// What the player has found on his way tells which places he knows here, and a region is known by any of them.
bool isKnown(const Map& map) { return std::ranges::any_of(map.MyNodes, &MapNode::Revealed); }

// Has to run before isKnown, placeOfPlayer or placeOfQuest, since they trust the Revealed flags.
// Each flag is overwritten, so places from another save do not stay known.
void lookUpPlaces(MapManager& page) {
    const std::vector<std::string>& known = soFar().Revealed_Maps;
    for (Ref<Map> map : page.Maps)
        for (Ref<MapNode> place : map->MyNodes) place->Revealed = contains(known, place->Scene_ID);
}

// A place with the right scene that is not yet revealed counts as absent, and the answer is null.
Ref<MapNode> knownPlace(const Map& map, const std::string& scene) {
    const auto found = std::ranges::find_if(map.MyNodes, [&](Ref<MapNode> place) { return place->Revealed && place->Scene_ID == scene; });
    return found == map.MyNodes.end() ? nullptr : *found;
}

// Rooms and cellars are on no map: they belong to the place above them.
Ref<MapNode> placeOfPlayer(const Map& map) {
    const Ref<MapNode> place = knownPlace(map, soFar().Player_Scene_Position);
    return place ? place : knownPlace(map, SceneLoader::instance->Belonged_Scene_ID);
}

// Null without a tracked quest or without a destination. The parent scene is tried only when the
// destination itself is no known place on this map.
Ref<MapNode> placeOfQuest(const Map& map) {
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (!quest || quest->Destination_Scene_ID.empty()) return nullptr;
    const Ref<MapNode> place = knownPlace(map, quest->Destination_Scene_ID);
    return place ? place : knownPlace(map, quest->Destination_Scene_ID_Parent);
}

// Null hides the marker and leaves its position alone, so callers can hand over a failed search as
// it is.
void putAt(Ref<Object> marker, Ref<Object> place) {
    marker->setOn(place != nullptr);
    if (place) marker->setPosition(Widget::of(*place).position());
}

// The target goes first, because FocusIt takes no argument and reads TargetTR.
void centreOn(MapManager& page, Ref<Object> marker) {
    page.SREV->TargetTR = marker;
    page.SREV->FocusIt();
}

// One view is on at a time, together with the button that leads to the other. The scroll view gets
// the visible one as its content, or it would go on moving the hidden one.
void show(MapManager& page, bool world) {
    page.WorldMap->setOn(world);
    page.LocalButton->object().setOn(world);
    page.LocalMap->setOn(!world);
    page.WorldButton->object().setOn(!world);
    page.MySR->content = &Widget::of(world ? *page.WorldMap : *page.LocalMap);
}

}  // namespace

void SREV_Tester::FocusIt() { MySREV->CenterOnItem(&Widget::of(*TargetTR)); }

// --- places and regions

void Map::UpdateMap() {
    MyNodes = object().allBelow<MapNode>();
    // Places switched off in the scene are dropped. One that is switched on later stays out until
    // UpdateMapManager runs again.
    std::erase_if(MyNodes, [](Ref<MapNode> place) { return !place->object().isOn(); });
}

void Map::ActivateMap() {
    for (Ref<MapNode> place : MyNodes) place->ActivateNode();
}

// Writes the name whether or not the place is known; MapManager::Activate then covers the unknown
// ones.
void MapNode::ActivateNode() {
    MyText->setText(MyNodeName ? MyNodeName->Give_Me_Translation() : unknown);
    World_Marker->setOn(is_TO_THE_OTHER_MAP);
}

void WorldMapNode::UpdateWMN() {
    MyText->setText(MyMap->Map_Name->Give_Me_Translation());
    NewAreaText->setText(Translator::instance->NewArea->Give_Me_Translation());
    NewAreaMarker->setOn(Newly_Revealed);
}

void WorldMapNode::OnClick() { GameManager::instance->MyMM->ThisWorldMapNode_Is_Clicked(this); }

// --- the page

void MapManager::UpdateMapManager() {
    Maps = object().allBelow<Map>();
    for (Ref<Map> map : Maps) map->UpdateMap();
    MyWorldMapNodes = object().allBelow<WorldMapNode>();
}

// Renews what is known, picks the region around the player, marks news among the regions, then
// draws the local view with its markers. The order matters, as each step reads flags set by the
// one before.
void MapManager::Activate() {
    object().setOn(true);
    if (Maps.empty()) UpdateMapManager();   // the page opens for the first time
    lookUpPlaces(*this);
    const auto around = std::ranges::find_if(Maps, [](Ref<Map> map) { return placeOfPlayer(*map) != nullptr; });
    // When no map holds the player's place, the region from the last opening stays in focus.
    if (around != Maps.end()) Currently_Focused_Map = *around;

    for (Ref<WorldMapNode> region : MyWorldMapNodes) {
        const bool known = isKnown(*region->MyMap);
        // Needs the old Revealed, so it stands before the next line. A region found between two
        // openings gives true; at the third, Revealed is already true, but the |= keeps the news
        // until it is clicked or forgotten. At the first opening WasOpened is false, so nothing
        // counts as news.
        region->Newly_Revealed |= WasOpened && known && !region->Revealed;
        region->Revealed = known;
        region->UpdateWMN();
        region->MyText->color = white;
        region->object().setOn(known);
    }
    WasOpened = true;

    for (Ref<Map> map : Maps) map->object().setOn(false);
    // EmptyMap stands in while no region has ever been found, so the name and the object below
    // have something to show.
    const Ref<Map> map = Currently_Focused_Map ? Currently_Focused_Map : EmptyMap;
    map->object().setOn(true);
    MapNameDisplayer->setText(map->Map_Name->Give_Me_Translation());
    show(*this, false);
    const bool isSomewhere = Currently_Focused_Map != nullptr;
    Question_Mark->setOn(!isSomewhere);
    PlayerPositionDisplayer->setOn(isSomewhere);
    QuestPositionDisplayer->setOn(isSomewhere);
    // Without a region there are no places to draw and no player to centre on; the question mark
    // is all that is shown.
    if (!isSomewhere) return;

    map->ActivateMap();
    for (Ref<MapNode> place : map->MyNodes) {
        place->Drawing->setOn(place->Revealed);
        // After ActivateMap, which has just written the real names and would undo this if it came
        // later.
        if (!place->Revealed) place->MyText->setText(unknown);
    }

    const Ref<MapNode> here = placeOfPlayer(*map);
    if (!here) logInfo("현재 플레이어의 위치 " + soFar().Player_Scene_Position + " 에 해당하는 노드를 찾지못함!");
    putAt(PlayerPositionDisplayer, here ? here->MyRT : nullptr);
    centreOn(*this, PlayerPositionDisplayer);
    const Ref<MapNode> goal = placeOfQuest(*map);
    putAt(QuestPositionDisplayer, goal ? goal->MyRT : nullptr);
    UpdatePlayerPositionInWorld();
}

// The next opening then counts as a first one, and the regions that the other save knows are not
// marked as new.
void MapManager::ForgetNews() {
    WasOpened = false;
    for (Ref<WorldMapNode> region : MyWorldMapNodes) region->Newly_Revealed = false;
}

void MapManager::To_Local() {
    show(*this, false);
    // With the page off only the view is switched; Activate does its own centring when it opens.
    if (object().isActive()) centreOn(*this, PlayerPositionDisplayer);
}

void MapManager::To_World() {
    show(*this, true);
    centreOn(*this, PlayerPositionDisplayer_World);
}

// Finds the region whose map is in focus. With none, the world marker is hidden.
void MapManager::UpdatePlayerPositionInWorld() {
    const auto here = std::ranges::find(MyWorldMapNodes, Currently_Focused_Map, &WorldMapNode::MyMap);
    putAt(PlayerPositionDisplayer_World, here == MyWorldMapNodes.end() ? nullptr : (*here)->MyRT);
}

void MapManager::UpdateQuestPositionInWorld() {}   // the view of the region tells it

// Maps is filled when the page first opens or by UpdateMapManager; before that, every ID ends in
// the warning and null.
Ref<Map> MapManager::QueryThisMap(const std::string& ID) {
    const auto found = std::ranges::find_if(Maps, [&](Ref<Map> map) { return map->ID == ID; });
    if (found != Maps.end()) return *found;
    logWarning("경고, 맵 ID : " + ID + " 는 라이브러리에 존재하지 않음.");
    return nullptr;
}

// Unlike QueryThisMap it fails silently. Each region needs its MyMap, which is read without a
// check.
Ref<WorldMapNode> MapManager::QueryThisWorldMapNode(const std::string& ID) {
    const auto found = std::ranges::find_if(MyWorldMapNodes, [&](Ref<WorldMapNode> region) { return region->MyMap->ID == ID; });
    return found == MyWorldMapNodes.end() ? nullptr : *found;
}

// --- to another region

void MapManager::ThisWorldMapNode_Is_Clicked(Ref<WorldMapNode> ThisNode) {
    UIManager& ui = *UIManager::instance;
    if (Selected_WMN) Selected_WMN->MyText->color = white;
    // A click is enough to count the news as seen, even if no travel is possible.
    ThisNode->NewAreaMarker->setOn(false);
    ThisNode->Newly_Revealed = false;
    // Travel needs a map opened by a portal and a goal other than the region in focus.
    const bool canTravel = ui.Map_Opend_By_Portal && ThisNode->MyMap != Currently_Focused_Map;
    ui.TravelButton->setInteractable(canTravel);
    // The earlier Selected_WMN is kept here, though its colour is back to white and the travel
    // button is off.
    if (!canTravel) return;
    Selected_WMN = ThisNode;
    ThisNode->MyText->color = ColorManager::instance->Selected_Color;
}

// Needs a Selected_WMN, which is set only by a click that allowed travel. The scene is written
// before the flag, so whoever waits for the flag finds the goal ready.
void MapManager::TravelToSelectedRegion() {
    UIManager& ui = *UIManager::instance;
    ui.NewDestination = Selected_WMN->MyMap->Fast_Travel_Prime_Scene_ID;
    ui.Destination_Decided = true;
}
