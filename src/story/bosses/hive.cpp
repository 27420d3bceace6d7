// The way down: light, a lift, and a gate that shuts behind whoever goes on.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/bosses/hive_queen.h"
#include "world/environment/door.h"

void HiveScript::Install() { GeneratorCheck(); }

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
