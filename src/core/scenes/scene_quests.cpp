// Where the tracked quest points in this scene: to a marked spot, to the way out that leads there, or to somebody.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "ui/ui_manager.h"
#include "unit/actor/who.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr Vec3 marker_size{0.85f, 0.85f, 1};
constexpr float over_the_head = 0.07f;   // units. Above a spot on the ground the arrow hangs higher than a man
constexpr float on_the_spot = 0.12f, same_floor = 0.25f;   // units between whoever stands there and the spot
constexpr float room_below = 0.28f;      // units: a head that ends higher, with its mark, meets the arrow

Ref<Object> placeOf(const Quest& quest, const SceneLoader& scene) {
    for (Ref<Object> spot : scene.QuestMarkers)
        if (spot && spot->name() == quest.Destination_QuestMarker_Transform_ID) return quest.HasLedOn() ? nullptr : spot;
    for (Ref<Interactable> portal : scene.Portals)
        if (portal && portal->TargetScene == quest.Destination_Scene_ID) return portal->object().isOn() ? &portal->object() : nullptr;
    return nullptr;
}

// Otherwise it would hang before the face of whoever is tall, and upon the mark that somebody has something to say.
float liftOver(const SceneLoader& scene, Vec3 spot) {
    float lift = 0;
    for (const Ref<Unit>& one : scene.Active_Units) {
        if (!one || !one->object().isActive() || isOnPlayersSide(*one) || !one->SpeakBalloonPosition) continue;
        const Vec3 apart = one->position() - spot;
        if (std::abs(apart.x) > on_the_spot || std::abs(apart.y) > same_floor) continue;
        lift = std::max(lift, one->SpeakBalloonPosition->position().y - spot.y - room_below);
    }
    return lift;
}

}  // namespace

void SceneLoader::Try_Track_CurrentQuest_InThisScene() {
    const Ref<Object> marker = UIManager::instance->Quest_Marker;
    marker->setOn(false);
    for (Ref<Object> created : CreatedMarkers)
        if (created) created->setOn(false);
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (!quest || quest->Destination_Scene_ID.empty()) return;
    if (Ref<Object> place = placeOf(*quest, *this)) {
        QuestManager::instance->TrackThisTransform(place, false);
        marker->setPosition(marker->position() + Vec3{0, liftOver(*this, place->position()), 0});
    }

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
