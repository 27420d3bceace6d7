#include "core/game_manager.h"
#include "core/save_cipher.h"
#include "engine/platform/device.h"

void GameManager::onStart() {
    instance = this;
    Mdigjawls = saveKeyFor(Device::identifier());
    StartReal();
}
