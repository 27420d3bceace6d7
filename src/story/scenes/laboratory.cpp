#include "engine/core/not_built.h"
#include "story/scenes/laboratory.h"

void CS_Scene01::OnLoad() { notBuilt("CS_Scene01::OnLoad"); }
void CS_Scene01::AE_TrackNewDestination() { notBuilt("CS_Scene01::AE_TrackNewDestination"); }

void SceneCustomScript01_OnLoad::onActivate() { notBuilt("SceneCustomScript01_OnLoad::onActivate"); }
