#include "engine/core/not_built.h"
#include "ui/ui_manager.h"
#include "world/map/region_map.h"

void Map::UpdateMap() { notBuilt("Map::UpdateMap"); }
void Map::ActivateMap() { notBuilt("Map::ActivateMap"); }
void MapNode::ActivateNode() { notBuilt("MapNode::ActivateNode"); }
void WorldMapNode::UpdateWMN() { notBuilt("WorldMapNode::UpdateWMN"); }
void WorldMapNode::OnClick() { notBuilt("WorldMapNode::OnClick"); }
void MapManager::Activate() { notBuilt("MapManager::Activate"); }
void MapManager::To_Local() { notBuilt("MapManager::To_Local"); }
void MapManager::To_World() { notBuilt("MapManager::To_World"); }
void MapManager::UpdatePlayerPositionInWorld() { notBuilt("MapManager::UpdatePlayerPositionInWorld"); }
void MapManager::UpdateQuestPositionInWorld() { notBuilt("MapManager::UpdateQuestPositionInWorld"); }
void MapManager::ThisWorldMapNode_Is_Clicked(Ref<WorldMapNode> ThisNode) { notBuilt("MapManager::ThisWorldMapNode_Is_Clicked"); }

void MapManager::TravelToSelectedRegion() {
    UIManager& ui = *UIManager::instance;
    ui.NewDestination = Selected_WMN->MyMap->Fast_Travel_Prime_Scene_ID;
    ui.Destination_Decided = true;
}

Ref<Map> MapManager::QueryThisMap(const std::string& ID) { return notBuilt("MapManager::QueryThisMap"); }
Ref<WorldMapNode> MapManager::QueryThisWorldMapNode(const std::string& ID) { return notBuilt("MapManager::QueryThisWorldMapNode"); }
void MapManager::UpdateMapManager() { notBuilt("MapManager::UpdateMapManager"); }
void SREV_Tester::FocusIt() { notBuilt("SREV_Tester::FocusIt"); }
