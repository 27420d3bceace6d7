#include "engine/core/not_built.h"
#include "story/scenes/prisoner_release.h"

void MercReleasePoint::onTriggerEnter(Ref<Collider> other) { notBuilt("MercReleasePoint::onTriggerEnter"); }
