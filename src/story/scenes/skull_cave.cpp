#include "engine/core/not_built.h"
#include "story/scenes/skull_cave.h"

void SkullTribeChieftainScript::StartFight() { notBuilt("SkullTribeChieftainScript::StartFight"); }
void SkullTribeChieftainScript::OnChieftainDeath() { notBuilt("SkullTribeChieftainScript::OnChieftainDeath"); }
void SkullTribeChieftainScript::StartReleaseConv() { notBuilt("SkullTribeChieftainScript::StartReleaseConv"); }
void SkullTribeChieftainScript::ReleaseTheBeast() { notBuilt("SkullTribeChieftainScript::ReleaseTheBeast"); }
void SkullTribeChieftainScript::PlayBearSound() { notBuilt("SkullTribeChieftainScript::PlayBearSound"); }
void SkullTribeChieftainScript::OnCineEndDarkNess() { notBuilt("SkullTribeChieftainScript::OnCineEndDarkNess"); }
