/*
 * Plays short clips on small trees of objects and checks which clip the rules choose, what its
 * events call and how far the parts have turned. The motions are registered once, while each test
 * gets a new world with Ann in it. A test writes parameters or plays a clip itself, lets frames of
 * a chosen length pass, and then looks at the animator, at the objects that the clip moves, or at
 * the diary that the events write to.
 */
#include "engine/animation/animator.h"
#include "engine/drawing/darkness.h"
#include "tests/engine/sample_classes.h"
#include "tests/support/test_world.h"

namespace {

// Rules are asked from the top and the first that fits wins, so TestIdle, whose empty rule fits
// whenever it is asked, has to stay last. TestBoss may use TestBody although that one is written
// further down.
constexpr std::string_view motions = R"(
- TestBoss  use TestBody
    Layer
        TestCurse = "State 6"
        TestCurse = "State 5, Angry"
- TestCurse
    Clip  length = 1, blend = 0
- TestBurst
    Clip  length = 0.1, loop = true, blend = 0
    Events  0 = Say("shot"), 0.1 = CalmDown, 0.1 = Say("click")
- TestNight
    Clip  length = 1, blend = 0
    Sky   tint = #102030, alpha = 0.5
    Moon  on = {0 = 0, 0.1 = 1}
- TestRoll
    Clip  length = 0.4, blend = 0
    Events  0 = Shout, 0.4 = Say("rolled")
    Arm  turn = {0 = 0, 0.4 = 90}, ease = linear
- TestRun
    Clip  length = 0.2, loop = true, speed = Pace, blend = 0
    Events  0.1 = Say("step")
    Scarf  turn = -60
- TestHalt
    Clip  length = 0.3, blend = 0
- TestIdle
    Clip  length = 1, loop = true, blend = 0
- TestBody
    Layer
        TestRoll = "State 5"
        TestRun  = "State 1, not Tired"
        TestHalt = "State 0, after TestRun"
        TestBurst = "State 7"
        TestNight = "State 8"
        TestIdle = ""
    Loose  Scarf = 2
)";

class Animators : public testing::Test {
protected:
    // GoogleTest runs this once, before it makes the first fixture, so TestBody is known when the
    // world below builds its Animator.
    static void SetUpTestSuite() { Motion::addForTests(parseDocument("motions", motions)); }
    // Each call empties the static diary and so tells what came since the last one. A bare said()
    // throws away what came before the part that a test is about.
    std::vector<std::string> said() {
        std::vector<std::string> lines;
        for (const std::string& line : SampleBehaviour::diary)
            if (line.find(" says ") != line.npos || line.ends_with("shouts")) lines.push_back(line);
        SampleBehaviour::diary.clear();
        return lines;
    }
    // The scarf hangs below Side so that a test can mirror it without writing to the scarf itself.
    TestWorld world{R"(
        - Ann
            Animator  motion = TestBody
            SampleBehaviour
            - Side
                - Scarf
            - Arm  turn 10
    )"};
    Ref<Animator> ann = world.get<Animator>("Ann");
    Ref<Object> arm = world.object("Arm");
};
using Lines = std::vector<std::string>;

TEST_F(Animators, RulesPickTheClipAndItsEventsComeInTime) {
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestIdle");
    ann->setInteger("State", 5);
    said();
    world.frame(0.1);
    EXPECT_EQ(said(), Lines{"Ann shouts"});
    // The frame before has played 0.1 of the roll's 0.4 seconds, so 0.3 more just reach the event
    // at its end.
    world.run(0.3, 0.1);
    EXPECT_EQ(said(), Lines{"Ann says rolled"});
    EXPECT_NEAR(arm->localRotation().z, 100, 1e-3);   // on top of the pose it rests in
    world.run(1, 0.1);
    EXPECT_EQ(said(), Lines{});   // it stays at its end while its rule fits
    // TestHalt wants a run before it, so this leads to TestIdle. That clip doesn't mention the
    // arm, which must still get its resting 10 degrees back.
    ann->setInteger("State", 0);
    world.frame(0.1);
    EXPECT_NEAR(arm->localRotation().z, 10, 1e-3);
}

TEST_F(Animators, AHaltHoldsThePoseAndNothingComesLater) {
    ann->setInteger("State", 5);
    world.run(0.2, 0.1);
    said();
    const float turned = arm->localRotation().z;
    ann->halt(0.15f);
    world.frame(0.1);
    EXPECT_EQ(arm->localRotation().z, turned);
    // The halt is not added to the clip's length. 0.5 seconds after its start the roll is at its
    // end; with 0.15 seconds lost it would be at 0.35 of 0.4, and the arm at 88.75 degrees.
    world.run(0.2, 0.1);
    EXPECT_NEAR(arm->localRotation().z, 100, 1e-3);
    EXPECT_EQ(said(), Lines{"Ann says rolled"});
}

TEST_F(Animators, ARollThatEndsAndStartsAgainAtOnceRestarts) {
    ann->setInteger("State", 5);
    world.run(0.5, 0.1);
    said();
    // No frame passes between the two writes, so State ends as it began. The change itself has to
    // count, not a comparison from frame to frame.
    ann->setInteger("State", 0);
    ann->setInteger("State", 5);
    world.frame(0.1);
    EXPECT_EQ(said(), Lines{"Ann shouts"});
}

TEST_F(Animators, WhatComesAfterAStatePlaysOnceAndLeadsOn) {
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestIdle");
    ann->setInteger("State", 1);
    world.frame(0.1);
    ann->setInteger("State", 0);
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestHalt");
    ann->setFlag("Tired", true);   // a change that concerns nobody
    world.frame(0.1);
    // What plays by now is TestHalt and no longer TestRun, yet a new look at the rules must not
    // cut the halt short.
    EXPECT_EQ(ann->playing().state, "TestHalt");
    world.run(0.2, 0.1);
    EXPECT_EQ(ann->playing().state, "TestIdle");
}

TEST_F(Animators, LooseClothComesLateSwingsBeyondAndStaysBehindInATurn) {
    const Ref<Object> scarf = world.object("Scarf");
    const auto turn = [&] { return scarf->localRotation().z; };
    ann->setInteger("State", 1);
    world.frame(0.02);
    // The clip wants -60 degrees from its first moment. Loose cloth starts late, swings past that
    // angle and then settles on it.
    EXPECT_GT(turn(), -10);
    world.run(0.25, 0.02);
    EXPECT_LT(turn(), -62);
    world.run(3, 0.1);             // long frames don't shake it apart
    EXPECT_NEAR(turn(), -60, 1);
    // Mirroring the parent turns the scarf's direction in the world around at once. Cloth that
    // stays behind keeps its old direction, which is near +60 degrees in the mirrored parent, and
    // swings back to -60 from there.
    world.object("Side")->setLocalScale({-1, 1, 1});
    world.frame(0.01);
    EXPECT_GT(turn(), 40);
    world.run(3, 0.02);
    EXPECT_NEAR(turn(), -60, 1);
}

TEST_F(Animators, LoopsSendTheirEventsEveryRoundAtTheirOwnPace) {
    ann->setNumber("Pace", 2);
    ann->setInteger("State", 1);
    world.frame(0.01);
    said();
    // At pace 2 a round of 0.2 seconds takes 0.1, and the step in its middle comes at 0.05, 0.15
    // and 0.25 seconds: three times.
    world.run(0.3, 0.01);
    EXPECT_EQ(said().size(), 3u);
    ann->setInteger("State", 1);   // writing the same value restarts nothing
    const float share = ann->playing().share;
    world.frame(0.01);
    EXPECT_GT(ann->playing().share, share);
}

// Whoever never closes his game has it open for weeks.
TEST_F(Animators, ALoopGoesOnAfterDaysAsOnTheFirst) {
    // One frame at this speed takes the clip more than two days ahead. Floats of that size lie
    // 1/64 apart, so a time kept in one would swallow steps of 1/144 and the loop would stand
    // still.
    ann->speed = 200'000;
    world.frame(1);
    ann->speed = 1;
    world.frame(1.0 / 144);
    const float share = ann->playing().share;
    world.run(1, 1.0 / 144);
    EXPECT_NEAR(ann->playing().share - share, 1, 0.05);
}

TEST_F(Animators, WhatCodePlaysStaysUntilAParameterChanges) {
    world.frame();
    // It starts at half of 0.4 seconds; 0.1 more make 0.3, which is a share of 0.75. No parameter
    // has changed, so the rule of TestIdle doesn't take over yet.
    ann->play("TestRoll", 0, 0.5f);
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestRoll");
    EXPECT_NEAR(ann->playing().share, 0.75f, 1e-4);
    ann->setFlag("Tired", true);
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestIdle");
}

TEST_F(Animators, ALoopThatItsEventEndedDoesNotStartOver) {
    ann->setInteger("State", 7);
    world.frame(0.35);   // long enough for three more passes
    // CalmDown ends the burst at 0.1. The click of the same moment still comes, but no second
    // shot, though 0.25 seconds of the frame are left.
    EXPECT_EQ(said(), (Lines{"Ann says shot", "Ann says click"}));
    EXPECT_EQ(ann->playing().state, "TestIdle");
}

TEST_F(Animators, ClipsDarkenTheWorldAndWhatTheySwitchOnHasItsPoseAtOnce) {
    world.add(R"(
        - Dusk
            Animator  motion = TestBody
            - Sky
                Darkness  color = #ffffff80
            - Moon  off
                Animator  motion = TestBody
                - Scarf
    )");
    world.get<Animator>("Dusk")->setInteger("State", 8);
    world.get<Animator>("Moon")->setInteger("State", 1);
    world.frame(0.05);
    // White takes on the tint as it is, and the alpha of 0.5 halves the 128 of the scene to 64.
    EXPECT_EQ(world.get<Darkness>("Sky")->color, (Color{16 / 255.f, 32 / 255.f, 48 / 255.f, 64 / 255.f}));
    // Moon goes on at 0.1, within this frame. Her State was written while she was off, and she
    // must run by it without waiting for another frame.
    world.frame(0.1);
    EXPECT_EQ(world.get<Animator>("Moon")->playing().state, "TestRun");
}

// On a screen it gets a widget, too, but that is not what makes the world dark.
TEST_F(Animators, ClipsDarkenTheWorldFromAScreen) {
    world.add(R"(
        - Screen
            Canvas
            - Dusk
                Animator  motion = TestBody
                - Sky
                    Darkness  color = #ffffff80
    )");
    world.get<Animator>("Dusk")->setInteger("State", 8);
    world.run(0.3);
    // The share is taken from the scene's own 128 in every frame. Taken from the last result, it
    // would fade further with each one.
    EXPECT_EQ(world.get<Darkness>("Sky")->color.a, 64 / 255.f);
}

TEST_F(Animators, AMotionThatUsesAnotherAsksItsOwnRulesFirst) {
    world.add("- Boss\n    Animator  motion = TestBoss\n    SampleBehaviour\n");
    const Ref<Animator> boss = world.get<Animator>("Boss");
    const auto plays = [&](int state) {
        boss->setInteger("State", state);
        world.frame(0.01);
        return boss->playing().state;
    };
    EXPECT_EQ(plays(6), "TestCurse");
    EXPECT_EQ(plays(5), "TestRoll");
    boss->setFlag("Angry", true);
    // Both TestCurse and TestRoll fit now, and the boss's own rule goes before the one it got from
    // TestBody.
    EXPECT_EQ(plays(5), "TestCurse");
    EXPECT_EQ(plays(0), "TestIdle");
}

TEST_F(Animators, SwitchingOffGoesBackToTheEntryStateAndKeepsParameters) {
    ann->setInteger("State", 5);
    world.run(0.2, 0.1);
    ann->object().setOn(false);
    // No frame has passed since, so switching off itself must put the arm back.
    EXPECT_NEAR(arm->localRotation().z, 10, 1e-3);
    EXPECT_EQ(ann->integer("State"), 5);
    ann->object().setOn(true);
    // State is still 5, which would choose TestRoll. Switching on must not count as a changed
    // parameter, or it would overrule this call.
    ann->play("TestRun");
    world.frame(0.1);
    EXPECT_EQ(ann->playing().state, "TestRun");
}

TEST_F(Animators, PausedGamesHoldTheirFiguresAndNotTheirInterfaces) {
    ann->setInteger("State", 5);
    Time::setScale(0);
    said();
    world.run(1, 0.1);
    EXPECT_EQ(said(), Lines{});
    EXPECT_EQ(ann->playing().share, 0);
    ann->realTime = true;
    world.run(1, 0.1);
    // One second is more than the roll's 0.4, and a clip without a loop stops at a share of 1.
    EXPECT_EQ(ann->playing().share, 1);
}

}  // namespace
