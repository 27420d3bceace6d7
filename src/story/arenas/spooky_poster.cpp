/*
 * Changes a poster's animation by chance when the player passes facing the matching way, and sets
 * it back once OnComplete is called.
 */
#include "story/arenas/spooky_poster.h"
#include "combat/orvik_chance_maker.h"
#include "engine/animation/animator.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {
constexpr int as_ever = 0, for_who_looks_left = 1, for_who_looks_right = 2;   // "AnimInt"
}

void SpookyPoster::OnLeft() {
    // The direction is tested first, so no chance is drawn for a player who looks the other way.
    if (!thePlayer()->LookingRight && succeeds(OnLeftChance)) MyAnimator->setInteger("AnimInt", for_who_looks_left);
}

void SpookyPoster::OnRight() {
    if (thePlayer()->LookingRight && succeeds(OnRightChance)) MyAnimator->setInteger("AnimInt", for_who_looks_right);
}

void SpookyPoster::OnComplete() { MyAnimator->setInteger("AnimInt", as_ever); }
