#include "engine/core/not_built.h"
#include "story/bosses/hell_pit.h"

void HELL::onTriggerEnter(Ref<Collider> other) { notBuilt("HELL::onTriggerEnter"); }
