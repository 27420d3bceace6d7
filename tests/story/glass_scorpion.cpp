// It lies below the glass of the Doom Plains, and comes up where somebody steps on it.
#include "engine/data/template_library.h"
#include "tests/support/launch_test.h"
#include "unit/actor/unit.h"

struct GlassScorpion : LaunchTest {};

TEST_F(GlassScorpion, ThrowsWhoeverStandsWhereItBreaksOut) {
    game().NewGame();
    game().GoTo_Scene01();
    arrive();
    const Ref<Unit> player = game().PlayerUnit;
    const float ground = player->position().y;
    const Ref<Unit> scorpion = game().SummonUnit(Templates::find<Unit>("GlassScorpion"), player->position().xy(), nullptr);
    wait([&] { return scorpion->CurrentState == UnitState::Birth; });
    wait([&] { return player->position().y > ground + 0.1f; });
    wait([&] { return scorpion->CurrentState != UnitState::Birth; });
}
