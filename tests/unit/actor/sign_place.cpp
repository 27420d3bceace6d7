// Signs hang on a body where it has its head, and span as much of it as there is.
#include "buffs/buff.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/data/template_library.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item_enums.h"
#include "tests/support/launch_test.h"
#include "unit/actor/unit.h"

using SignPlaceTest = LaunchTest;

// Bear and man are summoned at the same place and frozen alike, so the two widths of ice can be
// compared directly. The stars may be off the middle of the head by half its width at most, and
// must be above its centre.
TEST_F(SignPlaceTest, StarsTurnOverABearsHeadAndItsIceIsNoMansIce) {
    startGame();
    const auto summon = [&](const char* kind) { return game().SummonUnit(Templates::find<Unit>(kind), Vec2{game().PlayerUnit->position().x + 0.5f, 0.1f}, nullptr); };
    const Ref<Unit> bear = summon("Bear"), man = summon("Raider");
    world.run(0.7);
    bear->Stun_FX->setOn(true);
    bear->Freeze_FX->setOn(true);
    man->Freeze_FX->setOn(true);
    // The signs were only just switched on, and a frame has to pass before they are measured.
    world.frame();
    const Rect head = bear->HeadSR->bounds();
    EXPECT_NEAR(bear->Stun_FX->position().x, head.centre().x, head.width / 2);
    EXPECT_GT(bear->Stun_FX->position().y, head.centre().y);
    EXPECT_GT(bear->Freeze_FX->get<SpriteRenderer>()->bounds().width, 2 * man->Freeze_FX->get<SpriteRenderer>()->bounds().width);
}

TEST_F(SignPlaceTest, BreathComesOutOfTheMouth) {
    startGame();
    Unit& tired = *game().PlayerUnit;
    tired.AddBuff(Templates::find<Buff>("Exhaustion"), &tired);
    ASSERT_FALSE(tired.Attached_FXS.empty());
    // The buff has just been added, so its effect is the last in the list. The ASSERT above keeps
    // back() from being called on an empty one.
    const Ref<SpriteRenderer> breath = tired.Attached_FXS.back()->object().allBelow<SpriteRenderer>().front();
    for (const char* side : {"RIGHT", "LEFT"}) {
        tired.LookAt(side);
        world.frame();
        world.frame();
        const float ahead = breath->bounds().centre().x - tired.HeadSR->bounds().centre().x;
        // One comparison serves both sides: the breath lies to the right of the head exactly when
        // he looks right.
        EXPECT_EQ(ahead > 0, tired.LookingRight) << side;
    }
}

// Its lowest part is flat at first, and whatever stuck in that grew with it: it hung as high as a house, and so did the ice.
TEST_F(SignPlaceTest, AnArrowDoesNotGrowWithWhomItStruckAtBirth) {
    startGame();
    const Vec2 place{game().PlayerUnit->position().x + 0.5f, 0};
    const Ref<Unit> arm = game().SummonUnit(Templates::find<Unit>("Tentacle"), place, nullptr);
    // The arrow has to strike while the birth is under way, since only then does the part it
    // sticks in still grow.
    wait([&] { return arm->CurrentState == UnitState::Birth; });
    world.frame();
    const Ref<Projectile> arrow = PoolerManager::instance->Summon_Projectile(Templates::find<Projectile>("ArrowShot"), game().PlayerUnit, true, nullptr,
                                                                             place + Vec2{-0.02f, 0.2f}, false, {}, 1, 0, 0, Melee_Special_Type::None);
    wait([&] { return arrow->CurrentlyAttachedUnit == arm; });
    // Taken as soon as the arrow sticks, before the wait for the end of the birth, so that any
    // growth passed on to it would show as a difference.
    const float height = arrow->position().y;
    wait([&] { return arm->BirthAnimationDone; });
    world.run(0.6);
    EXPECT_NEAR(arrow->position().y, height, 0.05f);
    arm->Freeze_FX->setOn(true);
    world.frame();
    // The ice is measured after the birth too, and must stay of a moderate height.
    EXPECT_LT(arm->Freeze_FX->get<SpriteRenderer>()->bounds().height, 0.6f);
}
