#include "ui/audio/sound_manager.h"

void SoundManager::onStart() { instance = this; }
