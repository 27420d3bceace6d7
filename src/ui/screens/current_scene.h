// What the interface asks about the scene it stands over. Between two scenes there is no loader: that counts as a scene that can
// be played, with all lessons over.
#pragma once
#include "core/scenes/scene_loader.h"

inline bool sceneCanBePlayed() { return !SceneLoader::instance || SceneLoader::instance->Can_Be_Played; }
inline bool sceneIsTutoring() { return SceneLoader::instance && SceneLoader::instance->Tutoring; }
