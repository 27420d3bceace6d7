// The first blow: their powder goes up, and whoever lit it has five seconds.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/encounters/retaliation.h"
#include "world/encounters/retaliation_private.h"

namespace {

constexpr float fuse_seconds = 5;
constexpr float blast_damage = 99, blast_radius = 0.65f;
constexpr int order_of_the_wreck = 2;

}  // namespace

void RetaliationWeaponScripter::Check() { prepareBlow("Retaliation-Weapon", Package, GameobjectsToDisable); }

// Nobody can save himself, or the game, while the fuse burns. There is one clock on the screen: a guest who waits by it would never be
// fetched.
void RetaliationWeaponScripter::StartTimer() {
    GameManager& game = *GameManager::instance;
    UIManager& screen = *UIManager::instance;
    if (game.AttackVIP_Running) return screen.DebugDisplayThis(screen.Can_Not_Talk_InCombat);
    SceneLoader::instance->Can_Not_Use_Fast_Travel = true;
    game.DisableSave();
    game.StartTimer(fuse_seconds);
    game.SetTimerCommand("StartTruckBoomCine");
}

void RetaliationWeaponScripter::Kaboom() {
    GameManager& game = *GameManager::instance;
    ExplosionGO->setOn(true);
    for (const Ref<Object>& piece : ObjectsToLaunch) game.LaunchThisObject(piece, true);
    for (const Ref<Object>& one : ObjectsToDisable) one->setOn(false);
    game.ExplosionDAMAGE(blast_damage, ExplosionGO->position().xy(), thePlayer(), blast_radius, true);
    TruckSR->order = order_of_the_wreck;
    game.myData->PlayerTactic_Destroyed_Weapon = true;
    OnExplosionTruckAnim->setOn(true);
    SceneLoader::instance->Can_Not_Use_Fast_Travel = false;
    game.EnableSave();
}
