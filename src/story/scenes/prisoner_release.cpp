#include "engine/core/not_built.h"
#include "story/scenes/people_of_the_road.h"

void MercReleasePoint::onTriggerEnter(Ref<Collider> other) { notBuilt("MercReleasePoint::onTriggerEnter"); }
