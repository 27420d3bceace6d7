/*
 * Shakes the camera on call, and brings up the scorpion with its effect where the player stands, a
 * place read once so that both share it.
 */
#include "story/scenes/doom_plains.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"

void DoomPlainsScript::ShakeCam() { CameraManager::instance->EarthQuake(); }

void DoomPlainsScript::SummonScorpion() {
    const Vec2 underThePlayer = thePlayer()->position().xy();
    PoolerManager::instance->Summon_FX(OnSummonFX, underThePlayer);
    GameManager::instance->SummonUnit(Scorpion, underThePlayer, nullptr);
    CameraManager::instance->EarthQuake_Short();
}
