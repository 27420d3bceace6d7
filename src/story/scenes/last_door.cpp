#include "engine/core/not_built.h"
#include "story/scenes/last_door.h"

void SceneScript03::Install() { notBuilt("SceneScript03::Install"); }
void SceneScript03::Start_Cov_1() { notBuilt("SceneScript03::Start_Cov_1"); }
void SceneScript03::TutorialStarted() { notBuilt("SceneScript03::TutorialStarted"); }
void SceneScript03::AddAbilityPoint() { notBuilt("SceneScript03::AddAbilityPoint"); }
void SceneScript03::OpenFinalDoor() { notBuilt("SceneScript03::OpenFinalDoor"); }
