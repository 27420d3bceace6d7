// Whoever comes back from his first death has lost his head and grown another. The second one is the last.
#include "combat/deeds.h"
#include "engine/data/template_library.h"
#include "engine/drawing/sprite_renderer.h"
#include "tests/support/launch_test.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

struct Grudge : LaunchTest {
    Ref<Unit> it;

    Grudge() {
        startGame();
        it = game().SummonUnit(Templates::find<Unit>("Nemesis"), game().PlayerUnit->position().xy() + Vec2{0.5f, 0}, nullptr);
        world.run(0.5);
    }
    void kill() {
        hurt(it, 1'000'000, game().PlayerUnit);
        world.run(6);
    }
};

}  // namespace

TEST_F(Grudge, GetsUpOnceWithAnotherHead) {
    kill();
    EXPECT_TRUE(it->MyUnitData->Alive);
    EXPECT_TRUE(it->TentacleHead->isActive());
    EXPECT_FALSE(it->HeadSR->object().isActive());
    EXPECT_LE(it->MyUnitData->Current_HP, it->Current_Max_HP);
    EXPECT_FALSE(game().ALL_Dead_Check({it}));
    kill();
    EXPECT_FALSE(it && it->MyUnitData->Alive);
    EXPECT_TRUE(game().ALL_Dead_Check({it}));
}
