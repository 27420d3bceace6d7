// Objects, animators and doors of a scene as the player left them.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "unit/actor/who.h"
#include "world/encounters/spawning.h"
#include "world/environment/door.h"
#include "world/triggers/interactable.h"
#include "world/triggers/trigger.h"

namespace {

constexpr float seconds_per_hour = 3600;

// Keeps one record per ID, held by the saved list and the look-up alike. The old record has to
// leave the list before known is overwritten: known refers to the entry in the map, and nothing
// else here tells which record to erase. An ID not met before gets an empty entry from the
// brackets, so nothing is erased.
template <class Record> void replace(std::vector<Shared<Record>>& records, std::map<std::string, Shared<Record>>& lookUp, Shared<Record> fresh) {
    Shared<Record>& known = lookUp[fresh->ID];
    if (known) std::erase(records, known);
    records.push_back(known = fresh);
}

// When it was first seen switched off: later saves keep that moment.
std::string firstSeenOff(const std::string& id, bool tell) {
    // Reads the former record, so it must be asked before replace() puts the fresh one in its
    // place. Where no earlier moment is kept, the wait begins now.
    GameManager& game = *GameManager::instance;
    const auto known = game.GO_Dic.find(id);
    if (known != game.GO_Dic.end() && !known->second->LastSavedTime.empty()) return known->second->LastSavedTime;
    if (tell) logInfo("데이터가 없어서 새로 시간을 씀!");
    return game.RecordCurrentTime();
}

// Hours after it was used up, a thing is there again. The wait is drawn anew at every visit.
void returnAfter(Object& object, GO_Save& record, float fewestHours, float mostHours) {
    if (record.LastSavedTime.empty()) return;
    // With 2 and 4 hours the draw may be 3, which makes 10800 seconds. If 9000 have passed, the
    // thing stays off and keeps its first moment, and the next visit may draw a shorter wait.
    // Exactly 10800 is enough.
    record.ReEnableTime = Random::real(fewestHours, mostHours) * seconds_per_hour;
    if (record.ReEnableTime > static_cast<float>(secondsFrom(record.LastSavedTime))) return;
    object.setOn(true);
    record.ON = true;
    logInfo("시간이 충분히 흘러서 다시 활성화됨! " + object.name());
    record.ReEnableTime = 0;
    // If the old moment stayed, firstSeenOff would hand it on when the thing is used up again
    // before a save has found it on, and the new wait would count from the old use.
    record.LastSavedTime.clear();
}

}  // namespace

// The object's name is the key: of two objects with one name, the later in the list leaves its
// record. Each record starts without a time, so whatever is on is saved with no wait running.
void SceneLoader::Save_GameObject_OnOff() {
    GameManager& game = *GameManager::instance;
    for (Ref<Object> object : Objects_To_OnOff_Sync) {
        if (!object) continue;
        Shared<GO_Save> record = makeShared<GO_Save>();
        record->ID = object->name();
        record->ON = object->isOn();
        record->Pos = object->position();
        record->Rot = Rotation::fromDegrees(object->localRotation());

        const Ref<RandomEncounterScript> group = object->get<RandomEncounterScript>();
        // A group that has created nobody yet doesn't count as cleared, whatever the check for the
        // dead would say of an empty list.
        const bool isCleared = group && !group->CreatedUnits.empty() && game.ALL_Dead_Check(group->CreatedUnits);
        if (!record->ON) {
            if (const Ref<Interactable> thing = object->get<Interactable>(); thing && thing->Time_Based_Save)
                record->LastSavedTime = firstSeenOff(record->ID, false);
            if (group) {
                if (!isCleared) {
                    logInfo("No Clear : " + object->name() + ", No Save.");
                    // Leaves an earlier record as it was: a group that was switched off with its
                    // fight unfinished isn't remembered as off.
                    continue;
                }
                logInfo("♥ Cleared : " + object->name() + ", Save!");
                if (group->TimeBaseSave) record->LastSavedTime = firstSeenOff(record->ID, true);
            }
            if (const Ref<Trigger> trigger = object->get<Trigger>(); trigger && trigger->TimeBaseSave)
                record->LastSavedTime = firstSeenOff(record->ID, true);
        }
        // Whoever of them still lives, serves the player for a while: they come together again.
        if (group && std::ranges::any_of(group->CreatedUnits, isAlive)) record->ON = true;
        // Last, because firstSeenOff above still needs the record that is replaced here.
        replace(game.myData->GO_DB, game.GO_Dic, record);
    }
}

void SceneLoader::Load_GameObject_OnOff() {
    GameManager& game = *GameManager::instance;
    for (Ref<Object> object : Objects_To_OnOff_Sync) {
        if (!object) continue;
        const auto known = game.GO_Dic.find(object->name());
        if (known == game.GO_Dic.end()) {
            logInfo("찾지못함");
            continue;
        }
        GO_Save& record = *known->second;
        // The saved state comes first, so that returnAfter below can switch on again what this has
        // switched off.
        record.Sync_OnOff(object);
        if (!object->getUpward<Parallax>()) record.Sync_Pos(object);   // what moves with the view was saved where it was seen
        if (record.Rot.z > 0) record.Sync_Rot(object);
        if (record.LastSavedTime.empty()) continue;
        if (const Ref<Interactable> thing = object->get<Interactable>()) {
            // Once the wait is over, the record has no time any more, and the calls for a group or
            // a trigger on the same object do nothing.
            returnAfter(*object, record, thing->NeededReEnableTime_Min, thing->NeededReEnableTime_Max);
            if (thing->OnLoad_DisableParent_AS_Well && object->parent() && !object->isActive()) object->parent()->setOn(false);
        }
        if (const Ref<RandomEncounterScript> group = object->get<RandomEncounterScript>()) returnAfter(*object, record, group->TBS_Min, group->TBS_Max);
        if (const Ref<Trigger> trigger = object->get<Trigger>()) returnAfter(*object, record, trigger->NeededReEnableTime_Min, trigger->NeededReEnableTime_Max);
    }
}

void SceneLoader::Save_Animators() {
    GameManager& game = *GameManager::instance;
    for (Ref<Animator> animator : Animators_To_Sync) {
        if (!animator) continue;
        Shared<AN_Save> record = makeShared<AN_Save>();
        record->ID = animator->name();
        // This one integer is all that is taken from the animator.
        record->AnimInt_Saved = animator->integer("AnimInt");
        replace(game.myData->AN_DB, game.AN_Dic, record);
    }
}

void SceneLoader::Load_Animators() {
    const auto& records = GameManager::instance->AN_Dic;
    for (Ref<Animator> animator : Animators_To_Sync) {
        if (!animator) continue;
        const auto known = records.find(animator->name());
        if (known == records.end()) logInfo("찾지못함");
        else known->second->SyncAnim(animator);
    }
}

void SceneLoader::Save_Doors() {
    GameManager& game = *GameManager::instance;
    // Doors go by the ID in their data, not by name. The save gets a copy, so that it doesn't hold
    // the very data the door goes on using.
    for (Ref<Door> door : DoorsToSave)
        if (door) replace(game.myData->DD_DB, game.DD_Dic, door->MyDoorData->ShallowCopy());
}

void SceneLoader::Load_Doors() {
    const auto& records = GameManager::instance->DD_Dic;
    for (Ref<Door> door : DoorsToSave) {
        if (!door) continue;
        const auto known = records.find(door->MyDoorData->ID);
        if (known == records.end()) logInfo("찾지못함");
        else door->MyDoorData = known->second;
        // For a door without a record too, and only after the data has been exchanged, so that the
        // check sees what was saved.
        door->DataCheck();
    }
}
