#include "combat/pooled_things.h"
#include "engine/core/not_built.h"

void DarkMatter::Explode(float Ratio, Ref<Unit> FromUnit) { notBuilt("DarkMatter::Explode"); }
void DarkMatter::Just_Recall() { notBuilt("DarkMatter::Just_Recall"); }
