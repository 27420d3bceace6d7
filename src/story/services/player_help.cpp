#include "core/game_manager.h"
#include "engine/core/not_built.h"
#include "engine/core/object.h"
#include "unit/actor/unit.h"

void GameManager::StartEmergencyMedkitDropTimer() { notBuilt("GameManager::StartEmergencyMedkitDropTimer"); }
Routine GameManager::EmergencyMedkitDropTimer() { notBuilt("GameManager::EmergencyMedkitDropTimer"); co_return; }
void GameManager::StartEmergencyAmmoDropTimer() { notBuilt("GameManager::StartEmergencyAmmoDropTimer"); }
Routine GameManager::EmergencyAmmoDropTimer() { notBuilt("GameManager::EmergencyAmmoDropTimer"); co_return; }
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
