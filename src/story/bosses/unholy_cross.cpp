/*
 * Switches the animator on after a wait of 0 or 1 whole seconds, drawn anew at each call.
 */
#include "story/bosses/unholy_cross.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"

namespace {
constexpr int most_seconds = 2;   // below these
}

void UnholyCross::BecomeUnholy() { BecomeUnholyf(); }

// Never all at once.
Routine UnholyCross::BecomeUnholyf() {
    co_await seconds(Random::below(most_seconds));
    MyAnimator->setOn(true);
}
