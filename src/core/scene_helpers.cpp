// Small services that a scene's events and scripts call.
#include "core/scene_loader.h"

void SceneLoader::Enable_ActorSet1() { ActorSet1->setOn(true); }
