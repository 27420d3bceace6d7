/*
 * Builds small scenes from indented text, drives them frame by frame and compares the hooks that
 * ran with a list of expected lines. The hooks write into the static list SampleBehaviour::diary,
 * and diary() takes out what has gathered since the last call, so a comparison covers just the
 * actions between two calls. The tests on places, copies and events look mostly at fields and
 * positions, and expectError stands in where an error has to be reported.
 */
#include "tests/engine/sample_classes.h"
#include "tests/support/test_world.h"

namespace {

using Diary = std::vector<std::string>;

// Swaps the shared list with an empty local one, so a call returns the lines and clears them in
// one go. Tests also call it and ignore the result, to drop the lines of the setup or of an
// earlier test.
Diary diary() {
    Diary lines;
    lines.swap(SampleBehaviour::diary);
    return lines;
}

TEST(ObjectHooks, RunInTheOrderOfAFrame) {
    diary();
    TestWorld world(R"(
        - Ann
            SampleBehaviour
        - Bob
            SampleBehaviour
    )");
    EXPECT_EQ(diary(), (Diary{"Ann on", "Bob on"}));
    world.frame(0.02);
    EXPECT_EQ(diary(), (Diary{"Ann start", "Bob start", "Ann step", "Bob step", "Ann frame", "Bob frame"}));
    // 0.05 holds two steps of 0.02 and leaves 0.01 over. The last frame below adds 0.005, which
    // makes 0.015 and no step, so just the frame hooks run there before Ann goes.
    world.frame(0.05);
    EXPECT_EQ(diary(), (Diary{"Ann step", "Bob step", "Ann step", "Bob step", "Ann frame", "Bob frame"}));

    world.object("Bob")->setOn(false);
    world.object("Bob")->setOn(true);   // never merged into "no change"
    EXPECT_EQ(diary(), (Diary{"Bob off", "Bob on"}));

    world.object("Ann")->destroy();
    EXPECT_TRUE(world.object("Ann"));   // works until the frame ends
    world.frame(0.005);
    EXPECT_EQ(diary(), (Diary{"Ann frame", "Bob frame", "Ann off", "Ann gone"}));
}

TEST(ObjectHooks, WhatIsSwitchedOnDuringAFrameStartsInTheNext) {
    TestWorld world(R"(
        - Late  off
            SampleBehaviour
        - Waker
            SampleWaker  Target = Late
    )");
    diary();
    // Waker switches Late on within this frame. The "on" hook runs at once, but start, step and
    // frame wait for the next one.
    world.frame();
    EXPECT_EQ(diary(), (Diary{"Late on"}));
    world.frame();
    EXPECT_EQ(diary(), (Diary{"Late start", "Late step", "Late frame"}));
}

TEST(ObjectHooks, WhatIsTakenOutOfSomethingDestroyedLivesOn) {
    TestWorld world(R"(
        - Cart
            - Ann
                SampleBehaviour
    )");
    Ref<Object> cart = world.object("Cart"), ann = world.object("Ann");
    cart->destroy();
    EXPECT_EQ(copy(cart)->childCount(), 1u);   // until the frame ends it is whole
    ann->setParent(nullptr);
    world.frame();
    EXPECT_FALSE(cart);
    ASSERT_TRUE(ann);
    EXPECT_TRUE(ann->get<SampleBehaviour>()->Count(1, 0).running());
}

TEST(ObjectHooks, WhatIsMadeWhileTheSceneEndsNeverComesAlive) {
    {
        TestWorld world(R"(
            - Spark  off
                SampleBehaviour
            - Fire
                SampleFire
        )");
        // Drops the lines of the setup. The block then ends the world before the diary is read;
        // Spark was off all along, so it has no "off" line to give.
        diary();
    }
    EXPECT_EQ(diary(), Diary{"Spark gone"});
}

TEST(ObjectHooks, WhatEndsIsNotSwitchedOnAgain) {
    TestWorld world(R"(
        - Fire
            SampleFire
            SampleBehaviour
    )");
    world.frame();
    diary();
    world.object("Fire")->destroy();
    world.frame(0.01);
    world.frame(0.01);
    // Fire goes in the first frame of 0.01, which is too short for a step. Ember comes on during
    // that frame and has its start, step and frame in the second, when the two frames add up to
    // 0.02.
    EXPECT_EQ(diary(), (Diary{"Fire frame", "Fire off", "Ember on", "Fire gone", "Ember start", "Ember step", "Ember frame"}));
}

TEST(ObjectHooks, AnErrorCostsOneHookNotTheGame) {
    TestWorld world("- Ann\n    SampleBehaviour\n");
    callMethod(world.object("Ann"), "Break");
    world.frame();
    world.expectError("Ann (SampleBehaviour, Break)");
}

TEST(ObjectPlaces, ANewParentKeepsPlaceTurnAndSize) {
    TestWorld world(R"(
        - Mirrored  at 3 1  turn 30  scale -2 2
        - Child  at 1 2  turn 45
    )");
    Ref<Object> child = world.object("Child");
    child->setParent(world.object("Mirrored"));
    const Placement& place = child->placement();
    EXPECT_NEAR(place.x, 1, 1e-5);
    EXPECT_NEAR(place.y, 2, 1e-5);
    EXPECT_NEAR(child->rotation(), 45, 1e-3);
    EXPECT_NEAR(child->right().length(), 1, 1e-5);
    // The determinant is 1 for a plain turn at size 1; mirroring taken over from the parent would
    // make it -1.
    EXPECT_NEAR(place.xx * place.yy - place.xy * place.yx, 1, 1e-4);   // not mirrored itself

    world.object("Mirrored")->setPosition(Vec2{4, 1});
    EXPECT_NEAR(child->position().x, 2, 1e-5);
}

TEST(Copies, PointInsideWhereTheOriginalDid) {
    TestWorld world(R"(
        - Outside
        - Team
            - Ann
                SampleBehaviour  Target = Bob, Friend = Bob, Targets = [Bob, Outside], Pressed = Bob.Shout
                    Record = {Amount = 3, Owner = Bob}
            - Bob
                SampleBehaviour
    )");
    Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann");
    ann->SameRecord = ann->Record;
    ann->Record->Inner.push_back(ann->Record);   // a record may hold itself
    ann->Running = ann->RaiseFlag();

    Ref<Object> copied = copy(world.object("Team"), {.on = false});
    diary();
    world.frame();
    for (const std::string& line : diary()) EXPECT_EQ(line.find("Team"), line.npos);

    Ref<SampleBehaviour> twin = copied->find("Ann")->get<SampleBehaviour>();
    Ref<Object> bob = copied->find("Bob");
    // References to something inside Team lead to its twin in the copy, while Outside, which was
    // not copied, stays the same object. A record reached by two fields is copied once, so both
    // fields share the new one.
    EXPECT_EQ(twin->Target, bob);
    EXPECT_EQ(twin->Friend, bob->get<SampleBehaviour>());
    EXPECT_EQ(twin->Targets[1], world.object("Outside"));
    EXPECT_EQ(twin->Record->Owner, bob);
    EXPECT_NE(twin->Record, ann->Record);
    EXPECT_EQ(twin->Record, twin->SameRecord);
    EXPECT_EQ(twin->Record->Inner[0], twin->Record);
    EXPECT_FALSE(twin->Running.running());
    // Each record holds itself through Inner, and emptying the list breaks that ring.
    ann->Record->Inner.clear();
    twin->Record->Inner.clear();

    bob->setName("Copy");
    copied->setOn(true);
    diary();
    twin->Pressed.invoke();
    EXPECT_EQ(diary(), Diary{"Copy shouts"});
}

TEST(Events, AnInvocationKeepsItsOwnCopyOfTheList) {
    TestWorld world(R"(
        - Ann
            SampleBehaviour  Pressed = [Ann.Forget, Ann.Add(2), Lamp.off]
        - Lamp
    )");
    Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann");
    // Forget stands first and empties Pressed while it is being invoked. Add(2) and Lamp.off must
    // still run.
    ann->Pressed.invoke();
    EXPECT_EQ(ann->Number, 2);
    EXPECT_FALSE(world.object("Lamp")->isOn());
    EXPECT_TRUE(ann->Pressed.empty());
}

TEST(Events, SayWhoseTheyAreWhenTheyFindNobody) {
    TestWorld world(R"(
        - Town
            - Ann
                SampleBehaviour  Pressed = Lamp.Shout, Record = {Inner = [{}, {Rung = Lamp.Shout}]}
        - Lamp
            SampleBehaviour
    )");
    world.object("Lamp")->destroy();
    world.frame();
    const Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann");
    ann->Pressed.invoke();
    world.expectError("Town/Ann (SampleBehaviour.Pressed): an event found nothing to call for \"Shout\"");
    // Inner[1] is the second record, the one with Rung; the path in the message counts from 0 too.
    ann->Record->Inner[1]->Rung.invoke();
    world.expectError("Town/Ann (SampleBehaviour.Record.Inner[1].Rung): an event");
}

}  // namespace
