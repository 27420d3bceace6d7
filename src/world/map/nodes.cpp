// What the player knows of the world: the saved list of scenes decides which nodes are there for him.
#include "world/map/world_map.h"

#include "core/saves/so_far.h"
#include "core/showing.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "ui/ui_manager.h"

// The nodes are gathered before instance is set, so whoever finds the manager also finds its list
// filled.
void NodeManager::onStart() {
    if (!Node_Box) Node_Box = &object();
    UpdateNodeManager();
    instance = this;
}

void NodeManager::UpdateNodeManager() { AllNodes = Node_Box->allBelow<Node>(); }

// Written both ways: a node shown in one game is hidden again when the loaded save does not list
// its scene.
void Node::RevealCheckThisNode() {
    const std::vector<std::string>& known = soFar().Revealed_Maps;
    Revealed = contains(known, Contained_Scene_ID);
}

// A known scene returns early, so the message plays once for each and the saved list holds no
// doubles.
void NodeManager::Reveal_This_Map(std::string ID) {
    std::vector<std::string>& known = soFar().Revealed_Maps;
    if (contains(known, ID)) return;
    restart(UIManager::instance->RevealMessage);
    known.push_back(std::move(ID));
}

// Renews nodes only up to the match; those after it keep their old Revealed. Null means no node or
// an unknown scene.
Ref<Node> NodeManager::QueryThisNode(const std::string& SceneID) {
    for (Ref<Node> node : AllNodes) {
        node->RevealCheckThisNode();
        if (node->Revealed && node->Contained_Scene_ID == SceneID) return node;
    }
    return nullptr;
}

bool Node::IsOnThePage() const { return NodeImage != nullptr; }

Ref<Node> NodeManager::PlaceOnThePage(const std::string& SceneID) {
    const Ref<Node> node = QueryThisNode(SceneID);
    return node && node->IsOnThePage() ? node : nullptr;
}

// Does not look at Revealed, so scenes still unknown to the player are offered too.
std::vector<std::string> NodeManager::GiveMePossibleRadiantQuestDestinations() {
    std::vector<std::string> scenes;
    for (Ref<Node> node : AllNodes)
        if (node->Can_Do_RadiantQuest) scenes.push_back(node->Contained_Scene_ID);
    return scenes;
}
