// Sounds of the interface: heard at full loudness, wherever the camera is.
#pragma once
#include "engine/drawing/camera.h"
#include "ui/audio/sound_manager.h"

inline Vec2 cameraPlace() {
    const Ref<Camera> camera = Camera::main();
    return camera ? camera->position().xy() : Vec2{};
}

inline void playAtCamera(Sound sound) { SoundManager::instance->PlayThis(sound, cameraPlace(), 1); }
inline void playOneAtCamera(const std::vector<Sound>& sounds) { SoundManager::instance->PlayThis_Random(sounds, cameraPlace(), 1); }
