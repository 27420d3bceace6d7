#include "engine/core/not_built.h"
#include "world/map/world_map.h"

void NodeManager::OpenMap() { notBuilt("NodeManager::OpenMap"); }
void NodeManager::CloseMap() { notBuilt("NodeManager::CloseMap"); }
void NodeManager::ThisNodeIsClicked(Ref<Node> ThisNode) { notBuilt("NodeManager::ThisNodeIsClicked"); }
void NodeManager::FocusCurrentlySelectedNode() { notBuilt("NodeManager::FocusCurrentlySelectedNode"); }
void NodeManager::FocusCurrentQuestNode() { notBuilt("NodeManager::FocusCurrentQuestNode"); }
void NodeManager::Zoom(float Size) { notBuilt("NodeManager::Zoom"); }
void NodeManager::OnPlus() { notBuilt("NodeManager::OnPlus"); }
void NodeManager::OnMinus() { notBuilt("NodeManager::OnMinus"); }
