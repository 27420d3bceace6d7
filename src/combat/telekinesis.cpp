/*
 * Defines two follower methods that only report their names to notBuilt.
 */
#include "combat/pooled_things.h"
#include "engine/core/not_built.h"

void FollowPlayer::onFrame() { notBuilt("FollowPlayer::onFrame"); }
void FollowPlayer::GoBackToPooler() { notBuilt("FollowPlayer::GoBackToPooler"); }
