// The way down: light, a lift, and a gate that shuts behind whoever goes on.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "story/bosses/hive_queen.h"
#include "world/environment/door.h"

namespace {

// What moves by itself as it appears has long come to its end.
void showAsItEnded(const Object& thing) {
    std::vector<Ref<Animator>> moving = thing.all<Animator>();
    for (const Ref<Object>& part : thing.children())
        if (const Ref<Animator> animator = part->get<Animator>()) moving.push_back(animator);
    for (const Ref<Animator>& animator : moving) animator->play(animator->playing().state, 0, 1);
}

}  // namespace

// He has seen the eye open. At later visits there is the sky, and the hall stands under water.
void HiveScript::Install() {
    GeneratorCheck();
    if (!TheEye || !TheEye->isOn()) return;
    showAsItEnded(*TheEye);
    for (const Ref<Object>& light : PyramidLight) showAsItEnded(*light);
}

void HiveScript::GeneratorCheck() {
    const bool isLit = GeneratorLight->isActive();
    On_Light->setOn(isLit);
    ElevPortal->setOn(isLit);
    Off_Light->setOn(!isLit);
    if (isLit) NextStep->setPosition(ElevPortal->position());
}

void HiveScript::Generator_Repaired() {
    GeneratorLight->setOn(true);
    GeneratorCheck();
    SceneLoader::instance->Try_Track_CurrentQuest_InThisScene();   // the arrow goes on to the lift
}

void HiveScript::OpenGateAndDisableSave() {
    Gate->Open();
    GameManager::instance->DisableSave();
}

void HiveScript::CloseTheGate() { Gate->Close(); }

void HiveScript::Re_Enable_RES() {
    for (const Ref<Object>& spawner : Re_Res) spawner->setOn(true);
}
