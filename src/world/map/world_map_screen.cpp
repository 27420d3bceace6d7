// The world map: the places that the player has heard of, himself, and where his quest leads.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "ui/audio/sound_manager.h"
#include "ui/list_helpers.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"

namespace {

// From 1 down to 0.6 in steps of 0.05 makes eight presses.
constexpr float nearest = 1, farthest = 0.6f, zoom_step = 0.05f;
constexpr float chosen_name_size = 1.2f;
// That is 0.015 hours for each unit of distance, so 400 units are told as 6 hours. FastTravel
// hands the clock the plain distance, not these hours.
constexpr float hours_per_distance = 24 / 1600.f;   // a day has so much of the clock that trips are paid with

void showNode(Node& node, int playerLevel) {
    node.RevealCheckThisNode();
    // Comes after the renewal, so nodes without a picture still get a fresh Revealed; their
    // widgets are not touched.
    if (!node.IsOnThePage()) return;
    // An equal level is not dangerous: a player of level 10 sees an area of 10 in normal colours,
    // one of 11 as a danger.
    const bool isDangerous = playerLevel < node.Area_Level;
    // Cleared on each node of the page, since the quest may have changed; OpenMap sets the right
    // one afterwards.
    node.QuestMarker->setOn(false);
    node.object().setOn(node.Revealed);
    // More than decoration: FastTravel reads whether this label is on to decide about its level
    // warning.
    node.Area_Level_Displayer->object().setOn(isDangerous);
    node.NodeImage->color = isDangerous ? node.Danger_Color_Icon : node.Normal_Color;
    node.NodeNameText->color = isDangerous ? node.Danger_Color_Name : node.Normal_Color;
    if (isDangerous) node.Area_Level_Displayer->setText(Translator::instance->Level->Give_Me_Translation() + " : " + std::to_string(node.Area_Level));
}

// The player's own scene comes first, then the one it belongs to, as for a room below a place.
// Null when neither is a known node on the page.
Ref<Node> nodeOfPlayer(NodeManager& map) {
    if (const Ref<Node> node = map.PlaceOnThePage(soFar().Player_Scene_Position)) return node;
    const Ref<Node> node = map.PlaceOnThePage(SceneLoader::instance->Belonged_Scene_ID);
    if (!node) logInfo("플레이어가 알수없는 위치에 있음!?");
    return node;
}

// Works like nodeOfPlayer, with the parent scene as the second try.
Ref<Node> nodeOfQuest(NodeManager& map) {
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (!quest || quest->Destination_Scene_ID.empty()) return nullptr;
    const Ref<Node> node = map.PlaceOnThePage(quest->Destination_Scene_ID);
    return node ? node : map.PlaceOnThePage(quest->Destination_Scene_ID_Parent);
}

void tellTrip(NodeManager& map) {
    const bool isElsewhere = map.CurrentNode && map.CurrentNode->Contained_Scene_ID != soFar().Player_Scene_Position;
    // The parent is switched, so the frame around the text goes away with it.
    map.Trip->object().parent()->setOn(isElsewhere);
    if (!isElsewhere) return;
    // Rounded to whole hours: 30 units give 0.45 and so 0, and only the name is shown; 34 give
    // 0.51 and are told as 1.
    const long hours = std::lround(map.DistanceTo(*map.CurrentNode) * hours_per_distance);
    std::string time = hours > 0 ? " : " + map.TripHours->Give_Me_Translation() : "";
    replaceAll(time, "[N]", std::to_string(hours));
    map.Trip->setText(map.CurrentNode->NodeNameText->text + time);
}

}  // namespace

// --- a place

void Node::Highlight() {
    SelectorArrow->setOn(true);
    NodeNameText->object().setLocalScale({chosen_name_size, chosen_name_size, 1});
}

void Node::UnHighlight() {
    SelectorArrow->setOn(false);
    NodeNameText->object().setLocalScale({1, 1, 1});
}

void Node::OnNodeClick() {
    // A click that comes while the map is being dragged is not a choice.
    if (NodeManager::instance->Dragging) return;
    NodeManager::instance->ThisNodeIsClicked(this);
    Highlight();
}

// --- the page

void NodeManager::OpenMap() {
    UIManager& ui = *UIManager::instance;
    // Refused before anything is switched on, so the page stays closed and only the message
    // appears.
    if (SceneLoader::instance->Can_Not_Use_Fast_Travel)
        return ui.ShowPopupMessage(Translator::instance->CanNotFastTravelHere->Give_Me_Translation(), SoundManager::instance->ErrorSound);
    ui.ActiveBlink();
    Map_Main->setOn(true);
    ui.TutorialArrow_MapArrow->setOn(false);
    ui.Tutorial4_Arrow->setOn(false);
    CanNotFastravel_InCombat->setOn(false);

    // Has to come before the searches below: it renews Revealed, which the next line reads, and
    // clears the old quest markers.
    for (Ref<Node> node : AllNodes) showNode(*node, thePlayer()->MyUnitData->Level);
    if (CurrentNode && !CurrentNode->Revealed) CurrentNode = nullptr;   // chosen in another game
    const Ref<Node> here = nodeOfPlayer(*this);
    PlayerMarker->setOn(here != nullptr);
    if (here) {
        PlayerMarker->setPosition(Widget::of(here->object()).position());
        // Choosing the player's own scene turns the travel button off until another node is
        // picked. A node found through the belonging scene has a different ID and leaves it on.
        ThisNodeIsClicked(here);
    }
    Zoom(nearest);

    CurrentQuestNode = nodeOfQuest(*this);
    QuestButton->setInteractable(CurrentQuestNode != nullptr);
    // Only after showNode has gone through all nodes, or the marker would be cleared again.
    if (CurrentQuestNode) CurrentQuestNode->QuestMarker->setOn(true);
}

void NodeManager::CloseMap() {
    UIManager::instance->ActiveBlink();
    Map_Main->setOn(false);
}

void NodeManager::ThisNodeIsClicked(Ref<Node> ThisNode) {
    // FastTravelf reads the goal from CurrentNode after its fade, so no click may change it on the
    // way.
    if (FastTravel_InProgress) return;
    // Set before the focus and the trip text below, which both work from CurrentNode and not from
    // the argument.
    CurrentNode = ThisNode;
    for (Ref<Node> node : AllNodes)
        if (node != ThisNode && node->IsOnThePage()) node->UnHighlight();
    FocusCurrentlySelectedNode();
    ThisNode->Highlight();
    SelectLight->setPosition(Widget::of(ThisNode->object()).position());
    SelectLight->setOn(true);
    FastTravelButton->setInteractable(ThisNode->Contained_Scene_ID != soFar().Player_Scene_Position);
    tellTrip(*this);
}

void NodeManager::Choose_Next(std::string Direction) {
    const auto canBeChosen = [](const Ref<Node>& node) { return node->IsOnThePage() && node->Revealed; };
    // Clicks the node's own button, so a choice by keys takes the same way as one by pointer.
    // Without a neighbour nothing happens.
    if (const Ref<Node> next = neighbour(AllNodes, CurrentNode, Direction, canBeChosen)) next->get<Button>()->click();
}

void NodeManager::FocusCurrentlySelectedNode() {
    if (!CurrentNode) return;
    // FocusIt reads the target from the component, so it is set first.
    SREV_Initiater->TargetTR = &CurrentNode->object();
    SREV_Initiater->FocusIt();
}

void NodeManager::FocusCurrentQuestNode() {
    if (CurrentQuestNode && !FastTravel_InProgress) ThisNodeIsClicked(CurrentQuestNode);
}

// --- nearer and farther

void NodeManager::Zoom(float Size) {
    Content_RT->setLocalScale({Size, Size, Size});
    FocusCurrentlySelectedNode();
    tellTrip(*this);
}

void NodeManager::OnPlus() {
    // One axis is enough to read, as Zoom sets all three alike. The min stops a last short step at
    // the limit: 0.98 goes to 1, not 1.03.
    if (const float size = Content_RT->localScale().x; size < nearest) Zoom(std::min(nearest, size + zoom_step));
}

void NodeManager::OnMinus() {
    // The same at the far end: 0.62 goes to 0.6, and at the limit nothing is done.
    if (const float size = Content_RT->localScale().x; size > farthest) Zoom(std::max(farthest, size - zoom_step));
}
