// Shakes: a hit, an explosion, the ground itself. Of two at once the stronger one is felt, and the newest keeps its time.
#include "combat/combat_enums.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/camera.h"
#include "items/item.h"
#include "items/item_data.h"
#include "story/services/waiting.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"

namespace {

// Longer than both melee shakes (0.225 and 0.2), so one has run out before the next may begin.
constexpr double melee_cooldown_seconds = 0.33;

// the kick of an aimed shot
constexpr float kicked = 0.85f, kick_damping = 0.1f, aiming = 0.5f, usual = 0.75f;
constexpr double kick_seconds = 0.35;

}  // namespace

Routine CameraManager::Shake(float strength, float speed, float time) {
    Shaking = true;
    // One number to compare shakes by: a punch is 0.02 * 25 * 0.15 = 0.075, the fourfold one 0.16
    // * 200 * 0.3 = 9.6. It stays the same until the shake ends.
    Current_Shake_Power = strength * speed * time;
    My_V_Cam->noiseStrength = strength;
    My_V_Cam->noiseFrequency = speed;
    co_await realSeconds(time);
    My_V_Cam->noiseStrength = My_V_Cam->noiseFrequency = 0;
    Shaking = false;
    Current_Shake_Power = 0;
}

void CameraManager::ShakeNow(float strength, float speed, float time) {
    // Without the stop, the end of the older shake would silence the newer one halfway and clear
    // Shaking.
    CR_Shake.stop();
    CR_Shake = Shake(strength, speed, time);
}

void CameraManager::CamShake(float Distance, float Speed, float time) {
    // The loader is tested before its flag is read, as there may be no scene yet.
    if (GameManager::instance->DisableCamShake || !SceneLoader::instance || !SceneLoader::instance->Can_Be_Played) return;
    // Only a stronger shake keeps a new one out. During a double punch (0.4) a single one (0.075)
    // is dropped; an equal one starts the time afresh.
    if (Shaking && Current_Shake_Power > Distance * Speed * time) return;
    ShakeNow(Distance, Speed, time);
}

void CameraManager::CamShake_Punch() { CamShake(0.02f, 25, 0.15f); }
void CameraManager::CamShake_Punch_x2() { CamShake(0.04f, 50, 0.2f); }
void CameraManager::CamShake_Punch_x3() { CamShake(0.08f, 100, 0.25f); }
void CameraManager::CamShake_Punch_x4() { CamShake(0.16f, 200, 0.3f); }
void CameraManager::CamShake_APOCALYPES() { CamShake(0.32f, 300, 1); }

void CameraManager::ShakeItOff(CamShakeLevel ThisLevel) {
    switch (ThisLevel) {
        case CamShakeLevel::Level1: return CamShake_Punch();
        case CamShakeLevel::Level2: return CamShake_Punch_x2();
        case CamShakeLevel::Level3: return CamShake_Punch_x3();
        case CamShakeLevel::Level4: return CamShake_Punch_x4();
        default: return;
    }
}

// Goes straight to ShakeNow, so it replaces a running shake without CamShake's comparison.
void CameraManager::EarthQuake() { ShakeNow(0.065f, 65, 1); }
void CameraManager::EarthQuake_Short() { ShakeNow(0.065f, 65, 0.5f); }

void CameraManager::Player_Melee_Camshake(bool Melee) {
    if (PC_Melee_Camshake_IsInCooldown) return;
    MeleeCooldown();
    if (Melee) ShakeNow(0.065f, 65, 0.225f);
    else ShakeNow(0.05f, 50, 0.2f);
}

Routine CameraManager::MeleeCooldown() {
    FlagUp cooldown(PC_Melee_Camshake_IsInCooldown);
    co_await realSeconds(melee_cooldown_seconds);
}

void CameraManager::EmulateRecoil() {
    const Shared<Item> weapon = thePlayer()->CurrentWeapon;
    // Bare hands, or a weapon without item data, end up at Kick.
    if (weapon && weapon->MyItemData && weapon->MyItemData->BurstSnipe) CamShake_Punch_x4();
    else Kick();
}

Routine CameraManager::Kick() {
    My_V_Cam->targetOnScreen.y = kicked;
    My_V_Cam->damping.y = kick_damping;
    co_await realSeconds(kick_seconds);
    // Damping is back at 1 when the target returns, so the camera settles more slowly than it was
    // kicked.
    My_V_Cam->damping.y = 1;
    // Asked after the wait, because a story may have taken the screen during the kick: 0.75 then,
    // 0.5 otherwise.
    My_V_Cam->targetOnScreen.y = storyHasTheScreen() ? usual : aiming;
}
