#include "core/game_manager.h"
#include "engine/core/not_built.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "unit/actor/unit.h"

namespace {

constexpr float shortest_medkit_pause = 85, longest_medkit_pause = 140;   // seconds
constexpr float shortest_ammo_pause = 120, longest_ammo_pause = 220;

}  // namespace

// Whoever drops one in need raises the flag; until it comes down nobody else does.
void GameManager::StartEmergencyMedkitDropTimer() { EmergencyMedkitDropTimer(); }
void GameManager::StartEmergencyAmmoDropTimer() { EmergencyAmmoDropTimer(); }

Routine GameManager::EmergencyMedkitDropTimer() {
    FlagUp up(Emergency_MedDrop_Triggered);
    co_await seconds(Random::real(shortest_medkit_pause, longest_medkit_pause));
}

Routine GameManager::EmergencyAmmoDropTimer() {
    FlagUp up(Emergency_AmmoDrop_Triggered);
    co_await seconds(Random::real(shortest_ammo_pause, longest_ammo_pause));
}

void GameManager::GM_Start_GN_CooldownTimer() { notBuilt("GameManager::GM_Start_GN_CooldownTimer"); }
Routine GameManager::GM_GN_CooldownTimer() { notBuilt("GameManager::GM_GN_CooldownTimer"); co_return; }
void GameManager::AutoLoot() { notBuilt("GameManager::AutoLoot"); }
Routine GameManager::WaitAndDisplayAutoLoot() { notBuilt("GameManager::WaitAndDisplayAutoLoot"); co_return; }
bool GameManager::Player_Has_This_Item(Ref<ItemData> Data) { return notBuilt("GameManager::Player_Has_This_Item"); }
void GameManager::Enable_PlayerLight() {
    if (PlayerUnit->MyLight) PlayerUnit->MyLight->setOn(true);
}

void GameManager::Disable_PlayerLight() {
    if (PlayerUnit->MyLight) PlayerUnit->MyLight->setOn(false);
}

bool GameManager::Checko() { return notBuilt("GameManager::Checko"); }
void GameManager::Test_Woot() { notBuilt("GameManager::Test_Woot"); }
