// Small services that a scene's events and scripts call.
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "story/cinematics/cinematic.h"
#include "world/environment/door.h"

namespace {
constexpr float ceiling = 0.7f;   // above the point that debris is dropped on
}

void SceneLoader::OpenDoor() { MyDoor->Open(); }

void SceneLoader::CloseDoor() { MyDoor->Close(); }

void SceneLoader::PlayCinematic05() { Cinematic05->Activate(); }

void SceneLoader::Enable_ActorSet1() { ActorSet1->setOn(true); }

void SceneLoader::StartTruckEXPCine() {
    GameManager::instance->StopTimer();
    TB_Cinematic->Activate();
}

void SceneLoader::DropDebri(float Pot_x, float Pot_y, float Pot_z) {
    const Vec3 top{Pot_x, Pot_y + ceiling, Pot_z};
    PoolerManager::instance->Summon_FX(Debri_FX, top.xy());
    copy(Debri, top);
}

// For whoever starts a scene anew from the one he copied.
void SceneLoader::ResetScene() {
    SceneConvz.clear();
    Objects_To_OnOff_Sync.clear();
    Unit_To_Save_Scene.clear();
    Animators_To_Sync.clear();
    QuestMarkers.clear();
    DoorsToSave.clear();
    Player_SpawnPoints.clear();
    Portals.clear();
    for (Ref<Object> box : {Deco_Box, Unit_Box, Others_Box, Portal_Box})
        if (box)
            for (Ref<Object> thing : box->children()) thing->destroy();
}
