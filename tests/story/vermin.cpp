// How great vermin come at somebody.
#include "engine/data/template_library.h"
#include "tests/support/launch_test.h"
#include "tests/support/test_game.h"
#include "unit/actor/unit.h"

// The fixture launches the whole program, because the scorpion needs the real scene and ground and
// not the bare floor of a TestGame.
struct GlassScorpion : LaunchTest {};

// It lies below the glass of the Doom Plains.
TEST_F(GlassScorpion, ThrowsWhoeverStandsWhereItBreaksOut) {
    startGame();
    const Ref<Unit> player = game().PlayerUnit;
    const float ground = player->position().y;
    const Ref<Unit> scorpion = game().SummonUnit(Templates::find<Unit>("GlassScorpion"), player->position().xy(), nullptr);
    // Birth has to be seen first: for a scorpion that has not begun to break out, the last wait
    // would end at once.
    wait([&] { return scorpion->CurrentState == UnitState::Birth; });
    wait([&] { return player->position().y > ground + 0.1f; });
    wait([&] { return scorpion->CurrentState != UnitState::Birth; });
}

TEST(RoachQueen, LeapsAtWhoeverKeepsAway) {
    TestGame game("player; queen use RoachQueen at 0.9");
    const Ref<Unit> queen = game.unit("queen");
    game.player()->Goto_Combat_State();
    // The loop ends with the first step that finds her tumbling, so the half second below counts
    // from the leap.
    for (float time = 0; time < 5 && queen->CurrentState != UnitState::Tumbling; time += 0.1f) game.run(0.1);
    ASSERT_EQ(queen->CurrentState, UnitState::Tumbling);
    game.run(0.5);
    EXPECT_LT(std::abs(queen->position().x - game.player()->position().x), 0.4f);
}
