// Sounds of the interface: heard at full loudness, wherever the camera is.
#pragma once
#include "engine/drawing/camera.h"
#include "ui/audio/sound_manager.h"

inline Vec2 cameraPlace() {
    const Ref<Camera> camera = Camera::main();
    return camera ? camera->position().xy() : Vec2{};
}

inline void playAtCamera(Sound sound, float volume = 1) {
    if (SoundManager::instance) SoundManager::instance->PlayThis(sound, cameraPlace(), volume);
}
inline void playOneAtCamera(const std::vector<Sound>& sounds) {
    if (SoundManager::instance) SoundManager::instance->PlayThis_Random(sounds, cameraPlace());
}
