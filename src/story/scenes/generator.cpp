// Power for the hall. What lives in the drains comes to see who makes the noise.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "story/scenes/power_hall.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "world/encounters/summoned.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_two = 0.5, before_the_save = 8;   // seconds
constexpr int after_the_light = 2;                         // the stage of the story

}  // namespace

void Interact_Custom01::On30Percent() {
    if (!std::exchange(On30Triggered, true)) on30();
}

Routine Interact_Custom01::on30() { return Come({{Unit1, SummonPoint, 5}}); }

void Interact_Custom01::On70percent() {
    if (!std::exchange(On70Triggered, true)) on70();
}

Routine Interact_Custom01::on70() { return Come({{Unit1, SummonPoint, 3}, {Unit1, SummonPoint2, 4}, {Unit2, SummonPoint2, 1}}); }

// One after the other, each with a moment to get his bearings.
Routine Interact_Custom01::Come(std::vector<Group> groups) {
    for (const Group& group : groups)
        for (int i = 0; i < group.count; ++i) {
            const Ref<Unit> one = GameManager::instance->SummonUnit(group.kind, group.place->position().xy(), nullptr);
            co_await seconds(between_two);
            if (isInPlay(one)) one->AttackPlayer();
            co_await seconds(between_two);
        }
}

void Interact_Custom01::OnComplete() {
    GameManager& game = *GameManager::instance;
    QuestManager::instance->CompleteThisQuest(Quest_To_Complete);
    for (const Ref<Object>& thing : {object1, object2, object3, object5, DoggyConsole}) show(thing);
    hide(object4);
    for (const Ref<Object>& light : Lights_To_On) show(light);
    game.myData->Quest_Power_ON = true;
    game.myData->Player_Progression_Stage = after_the_light;   // at once: the player may be gone before the save
    CameraManager::instance->ShakeItOff(CamShakeLevel::Level3);
    WaitAndSave();
}

Routine Interact_Custom01::WaitAndSave() {
    co_await seconds(before_the_save);
    GameManager::instance->Save(true);
}
