/*
 * Tests how the routines of a behaviour run, wait and end, by reading the diary that the sample
 * behaviours write to. The fixture builds a world with Ann and Bob under Base; a test starts
 * routines on them, moves the world on by frames and compares what was written. since() empties
 * the diary as it reads it, so a call whose result is dropped marks the moment from which the next
 * comparison counts.
 */
#include "tests/engine/sample_classes.h"
#include "tests/support/test_world.h"

namespace {

using Diary = std::vector<std::string>;

class Routines : public testing::Test {
protected:
    // The diary is static and outlives a test. Members are built before this body runs, so it also
    // drops what was written while the world was built.
    Routines() { SampleBehaviour::diary.clear(); }
    Diary since() {   // what was written since the last look, without the noise of frames
        Diary lines;
        for (const std::string& line : SampleBehaviour::diary)
            if (!line.ends_with(" frame") && !line.ends_with(" step")) lines.push_back(line);
        SampleBehaviour::diary.clear();
        return lines;
    }
    TestWorld world{R"(
        - Base
            - Ann
                SampleBehaviour
            - Bob
                SampleBehaviour
    )"};
    // These have to stay below world: members are initialised in the order of their declaration,
    // and both are looked up in it.
    Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann"), bob = world.get<SampleBehaviour>("Bob");
};

TEST_F(Routines, FirstStretchRunsInsideTheCallerAndWaitsEndInTheirFrame) {
    since();
    // Count writes its first line before its first wait, so "Ann 1" is there before a frame has
    // run.
    ann->Count(2, 0.16f);
    EXPECT_EQ(since(), Diary{"Ann 1"});
    // Seven frames of 0.02 s, one short of the wait.
    world.run(0.14);
    EXPECT_EQ(since(), (Diary{"Ann start", "Bob start"}));
    world.frame();   // eight frames of 0.02 s make 0.16 s
    EXPECT_EQ(since(), Diary{"Ann 2"});
}

TEST_F(Routines, AWaitOfNothingIsTheNextFrameAndOneResumeAFrameIsAll) {
    world.frame();
    since();
    ann->Count(3, 0);
    // The frame lasts a whole second, yet a wait of 0 s resumes once in it: "Ann 3" has to wait
    // for another.
    world.frame(1);
    EXPECT_EQ(since(), (Diary{"Ann 1", "Ann 2"}));
}

TEST_F(Routines, GameWaitsStopWhileTheGameIsPausedAndRealOnesGoOn) {
    world.frame();
    Time::setScale(0);
    ann->Count(1, 0.1f);
    ann->WaitReal(0.1f);
    // Drops "Ann 1", which Count wrote when it was called.
    since();
    world.run(1);
    EXPECT_EQ(since(), Diary{"Ann is back"});
    Time::setScale(1);
    world.run(0.12);
    EXPECT_EQ(since(), Diary{"Ann done"});
}

TEST_F(Routines, EndForGoodWhenAParentIsSwitchedOff) {
    Routine running = ann->Count(5, 0.02f);
    // Ann herself stays switched on, but her routine ends at once and doesn't come back with the
    // parent.
    world.object("Base")->setOn(false);
    EXPECT_FALSE(running.running());
    world.object("Base")->setOn(true);
    since();
    world.run(0.2);
    for (const std::string& line : since()) EXPECT_NE(line, "Ann 2");
}

TEST_F(Routines, SwitchingOffTheComponentAloneDoesNotEndThem) {
    Routine running = ann->Count(5, 0.02f);
    ann->setOn(false);
    world.frame();
    EXPECT_TRUE(running.running());
}

TEST_F(Routines, RunInTheOrderOfTheirStartAndThoseStartedAfterAStopLive) {
    world.frame();
    ann->Count(5, 0);
    bob->Count(5, 0);
    // Ends Ann's first count. Her second one stands behind Bob's, so Bob resumes first.
    ann->stopRoutines();
    ann->Count(5, 0);
    since();
    world.frame();
    EXPECT_EQ(since(), (Diary{"Bob 2", "Ann 2"}));
}

TEST_F(Routines, NothingThatTakesTimeHappensInFramesOfNoLength) {
    world.frame();
    ann->Count(5, 0.01f);
    ann->WaitReal(0.01f);
    SampleBehaviour::diary.clear();
    for (int i = 0; i < 3; ++i) world.frame(0);
    // Read straight from the diary, since since() would leave out the very lines that count here.
    EXPECT_EQ(SampleBehaviour::diary, (Diary{"Ann frame", "Bob frame", "Ann frame", "Bob frame", "Ann frame", "Bob frame"}));
}

TEST_F(Routines, StoppedFromInsideTheStretchGoesOnToItsNextWait) {
    since();
    Routine running = ann->StopFromInside();
    // Already ended when the call returns, though the stretch after stopRoutines() was still
    // written down.
    EXPECT_FALSE(running.running());
    world.run(0.1);
    EXPECT_EQ(since(), (Diary{"Ann goes on to the next wait", "Ann start", "Bob start"}));
}

TEST_F(Routines, AConditionThatEndsItsRoutineIsItsLastWait) {
    world.frame();
    since();
    ann->StopInItsCondition();
    // No frame has run since, so the lines about Ann's end aren't written yet either.
    EXPECT_EQ(since(), Diary{});
}

TEST_F(Routines, DestroyedFromInsideEndsTheRoutineAndSpoilsNothing) {
    world.frame();
    since();
    ann->Vanish();
    world.run(0.1);
    EXPECT_EQ(since(), (Diary{"Ann vanishes", "Ann off", "Ann gone"}));
    EXPECT_FALSE(ann);
}

TEST_F(Routines, RefusedOnAnInactiveObject) {
    ann->object().setOn(false);
    EXPECT_FALSE(ann->Count(1, 0).running());
}

TEST_F(Routines, AFlagComesDownWhenItsRoutineIsCutOff) {
    ann->RaiseFlag();
    EXPECT_TRUE(ann->Flag);
    ann->stopRoutines();
    EXPECT_FALSE(ann->Flag);
}

TEST_F(Routines, UntilTestsAtOnceAndThenEveryInterval) {
    world.frame();
    since();
    bob->Number = 1;
    ann->WaitFor(bob);
    EXPECT_EQ(since(), Diary{"Ann saw it"});
    bob->Number = 0;
    ann->WaitFor(bob);
    // Number was 0 at the first test and the next one comes 0.1 s later. The 1 set after 0.04 s is
    // therefore still unseen at 0.08 s, and seen at 0.1 s.
    world.run(0.04);
    bob->Number = 1;
    world.run(0.04);
    EXPECT_EQ(since(), Diary{});
    world.run(0.02);
    EXPECT_EQ(since(), Diary{"Ann saw it"});
}

TEST_F(Routines, AnErrorEndsOnlyThatRoutine) {
    // Ann's Friend is empty, so her routine fails after its first wait. Bob's needs five pauses of
    // 0.02 s, 0.1 s in all, and is still under way after 0.04 s.
    Routine broken = ann->BreakLater(), fine = bob->Count(5, 0.02f);
    world.run(0.04);
    EXPECT_FALSE(broken.running());
    EXPECT_TRUE(fine.running());
    world.expectError("Base/Ann");
}

}  // namespace
