#include "engine/core/not_built.h"
#include "story/scenes/doom_plains.h"

void DoomPlainsScript::ShakeCam() { notBuilt("DoomPlainsScript::ShakeCam"); }
void DoomPlainsScript::SummonScorpion() { notBuilt("DoomPlainsScript::SummonScorpion"); }
