// Where the tracked quest points in this scene: to a marked spot, to the way out that leads there, or to somebody.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

namespace {

constexpr Vec3 marker_size{0.85f, 0.85f, 1};
constexpr float over_the_head = 0.07f;   // units. Above a spot on the ground the arrow hangs higher than a man

Ref<Object> placeOf(const Quest& quest, const SceneLoader& scene) {
    for (Ref<Object> spot : scene.QuestMarkers)
        if (spot && spot->name() == quest.Destination_QuestMarker_Transform_ID) return spot;
    for (Ref<Interactable> portal : scene.Portals)
        if (portal && portal->TargetScene == quest.Destination_Scene_ID) return portal->object().isOn() ? &portal->object() : nullptr;
    return nullptr;
}

}  // namespace

void SceneLoader::Try_Track_CurrentQuest_InThisScene() {
    const Ref<Object> marker = UIManager::instance->Quest_Marker;
    marker->setOn(false);
    for (Ref<Object> created : CreatedMarkers)
        if (created) created->setOn(false);
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (!quest || quest->Destination_Scene_ID.empty()) return;
    if (Ref<Object> place = placeOf(*quest, *this)) QuestManager::instance->TrackThisTransform(place, false);

    const Ref<Unit> target = quest->Quest_Target_Unit;
    if (!target) return;
    if (!target->MyQuestMarker) {
        marker->setOn(false);
        const Ref<Object> own = copy(marker, {.parent = &target->object(), .on = false});
        own->setPosition(target->Stun_FX->position());
        own->setLocalScale(marker_size);
        for (Ref<Object> arrow : own->children()) arrow->setLocalPosition({0, over_the_head, 0});
        target->MyQuestMarker = own;
        target->OnDeathTurnITOffs.push_back(own);
        target->OnDeathQuestCompleteID = quest->Quest_ID;
        CreatedMarkers.push_back(own);
    }
    target->MyQuestMarker->setOn(true);
}

void SceneLoader::StartThisQuest(const std::string& ID) { QuestManager::instance->AddThisQuest(ID); }

void SceneLoader::CompleteThisQuest(const std::string& ID) { QuestManager::instance->CompleteThisQuest(ID); }
