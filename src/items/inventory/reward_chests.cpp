#include "engine/core/not_built.h"
#include "items/inventory/reward_chests.h"

void Chest::InitializedBox() { notBuilt("Chest::InitializedBox"); }
void Chest::GiveMeAnotherItem() { notBuilt("Chest::GiveMeAnotherItem"); }
void Chest::Loot() { notBuilt("Chest::Loot"); }
Routine Chest::WaitAndDisplayItemName(Shared<Item> This) { notBuilt("Chest::WaitAndDisplayItemName"); co_return; }
void Chest::DisplayThisLoot(Shared<Item> This) { notBuilt("Chest::DisplayThisLoot"); }
void Chest::Lock() { notBuilt("Chest::Lock"); }
void Chest::Unlock() { notBuilt("Chest::Unlock"); }
void MissionSuccessScreen::InitializeMSS() { notBuilt("MissionSuccessScreen::InitializeMSS"); }
void MissionSuccessScreen::ReDrop() { notBuilt("MissionSuccessScreen::ReDrop"); }
void MissionSuccessScreen::UnlockALLChest() { notBuilt("MissionSuccessScreen::UnlockALLChest"); }
void MissionSuccessScreen::LockALLChest() { notBuilt("MissionSuccessScreen::LockALLChest"); }
void MissionSuccessScreen::ActivateLightFX(Vec3 Position) { notBuilt("MissionSuccessScreen::ActivateLightFX"); }
void MissionSuccessScreen::LootableCheck() { notBuilt("MissionSuccessScreen::LootableCheck"); }
