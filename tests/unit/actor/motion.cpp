/*
 * Checks how a unit walks, rolls and passes from one state to another, on a small world built anew
 * from text for each test. Orders reach him through the stick, the keys, the Controller's Mobile_
 * calls or direct calls on the Unit, and world.run lets time pass so that they take effect. The
 * tests then read his position, his body's velocity, CurrentState and his stock of charges.
 * GameManager::instance and the key state are static and outlive a world, so the constructor sets
 * the one and the destructor clears the other.
 */
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/time.h"
#include "engine/input/input.h"
#include "engine/physics/body.h"
#include "engine/widgets/controls.h"
#include "tests/support/test_world.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// A player on flat ground, a wall half a unit to his right.
struct Walking : testing::Test {
    // The ground is 20 wide and 1 high around y = -0.5, so its top lies at 0 and it ends at x =
    // -10 and 10. The wall's near side is at 0.6 - 0.05 = 0.55. The expected distances and counts
    // below follow from the speed, stock and cooldown given here.
    TestWorld world{R"(
        - Game  off
            GameManager  PlayerUnit = Player
        - Hands
            Controller  Activated = true, MyStick = Stick
        - Stick
            Widget  size = [100, 100]
            Joystick
        - Ground  at 0 -0.5  layer 9
            Collider  size = [20, 1]
        - Wall  at 0.6 0.5  layer 9
            Collider  size = [0.1, 1]
        - Player  use Human
            Unit  isPlayer = true, Grounded = true, Current_MovementSpeed = 0.5, Current_Tumble_Speed = 1.4,
                  Current_TumbleMaxStack = 2, Current_TumbleCooldown = 1
                MyUnitData.Current_TumbleStack = 2
    )"};
    Ref<Unit> player = world.get<Unit>("Player");
    Ref<Joystick> stick = world.get<Joystick>("Stick");
    Ref<Controller> hands = world.get<Controller>("Hands");

    Walking() {
        EXPECT_EQ(world.problems, "");
        GameManager::instance = world.get<GameManager>("Game");
        player->TumbleAvailableCheck();
        world.run(0.1);
    }
    // A key still down at the end would go on steering the player of the next test.
    ~Walking() override { Input::clear(); }

    float x() const { return player->position().x; }
    float speed() const { return player->MyRB->velocity().x; }
    float charges() const { return player->MyUnitData->Current_TumbleStack; }
};

}  // namespace

TEST_F(Walking, WhoeverIsThrownOutOfTheWorldStandsAgainWhereHeLastHadGround) {
    player->StartGroundedCheckLoop();
    // He has to stand for a while with the loop running, or there would be no last ground to
    // return to.
    world.run(0.5);
    // The ground ends at x = 10, so at 30 there is nothing under him and he falls.
    player->object().setPosition(Vec2{30, 2});
    world.run(5);
    EXPECT_NEAR(x(), 0, 0.01);
    EXPECT_NEAR(player->position().y, 0, 0.05);
}

TEST_F(Walking, FollowsTheStickUpToTheWall) {
    stick->setAxis({1, 0});
    world.run(0.5);
    // Half a second at speed 0.5 makes 0.25, and the tolerance leaves room for a frame or two lost
    // at the start.
    EXPECT_NEAR(x(), 0.24, 0.03);
    EXPECT_EQ(player->CurrentState, UnitState::Moving);
    world.run(2);
    EXPECT_NEAR(x(), 0.5, 0.01);   // the wall's side, less half his width
    stick->release();
    world.run(0.2);
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
    EXPECT_EQ(speed(), 0);
}

TEST_F(Walking, BeginsAnewOnceHeHasSlidToAHalt) {
    stick->setAxis({1, 0});
    world.run(0.1);
    stick->release();
    world.run(0.04);
    // He is still sliding 0.04 seconds after the release. The new push comes during the slide and
    // does not take hold at once: 0.02 seconds later he is Idle, and only after that does he walk
    // again.
    EXPECT_GT(speed(), 0);
    stick->setAxis({1, 0});
    world.run(0.02);
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
    world.run(0.3);
    EXPECT_EQ(player->CurrentState, UnitState::Moving);
}

TEST_F(Walking, TurnsHimAround) {
    stick->setAxis({-1, 0});
    world.run(0.1);
    EXPECT_FALSE(player->LookingRight);
    // Turning mirrors FlipPart by a negative x scale, so whatever hangs below it is mirrored too.
    EXPECT_LT(player->FlipPart->localScale().x, 0);
    EXPECT_LT(speed(), 0);
}

TEST_F(Walking, KeysButtonsAndStickDoNotGetInEachOthersWay) {
    Input::press(Key::Right);
    world.run(0.1);
    EXPECT_GT(speed(), 0);
    stick->setAxis({-1, 0});
    world.run(0.1);
    EXPECT_LT(speed(), 0);   // the stick wins
    stick->release();
    world.run(0.1);
    EXPECT_GT(speed(), 0);   // the key is still down
    hands->Mobile_OnRight();
    // The button is already down when the key goes up, so the direction is held without a gap.
    Input::release(Key::Right);
    world.run(0.1);
    EXPECT_GT(speed(), 0);   // and now the button
    hands->Mobile_OffRight();
    world.run(0.3);
    EXPECT_EQ(speed(), 0);
}

TEST_F(Walking, StopsForStunsButNotForSomebodyElsesOrder) {
    // Neither the order nor the missing Can_Control keeps MoveRight from working, and the idle
    // stick does not halt him either. Only Stuned does.
    player->Current_AI_Order = AI_Order_State::GoToDestination;
    player->Can_Control = false;
    player->MoveRight();
    world.run(0.1);
    EXPECT_GT(speed(), 0);
    player->Stuned = true;
    world.run(0.3);
    EXPECT_EQ(speed(), 0);
}

// The button acts at once, a key waits for its turn.
TEST_F(Walking, AStunKeepsNobodyFromChangingWeaponsByTheButton) {
    player->Can_Swap = player->Stuned = true;
    // Setting the flag has no effect while he is stunned, though frames pass. Mobile_OnSwap below
    // changes the weapon within the call, with no frame in between.
    hands->Swap_Button_Clicked = true;
    world.run(0.1);
    EXPECT_EQ(player->MyUnitData->Current_Weapon_Index, 0);
    hands->Mobile_OnSwap();
    EXPECT_EQ(player->MyUnitData->Current_Weapon_Index, 1);
}

TEST_F(Walking, OfTheFearfulLeadsTheOtherWay) {
    player->Feared = true;
    stick->setAxis({1, 0});
    world.run(0.2);
    EXPECT_LT(speed(), 0);
}

TEST_F(Walking, NeverBeginsInTheAir) {
    player->Grounded = false;
    // No frame runs between these lines, so nothing can set Grounded again before MoveRight looks
    // at it.
    player->MoveRight();
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
}

TEST_F(Walking, RollsWhileItHasCharges) {
    Input::press(Key::LeftAlt);   // held: he rolls again as soon as he may
    world.run(0.3);
    EXPECT_EQ(player->CurrentState, UnitState::Tumbling);
    EXPECT_EQ(charges(), 1);
    EXPECT_GT(speed(), 0.3);
    // Even a forced change is refused here.
    player->ChangeState(UnitState::Staggering, true);
    EXPECT_EQ(player->CurrentState, UnitState::Tumbling);   // no hit breaks a roll
    world.run(0.5);
    EXPECT_EQ(charges(), 0);
    world.run(0.3);
    // The key is still down, so it is the empty stock that ends the rolling: 2 - 1 - 1 = 0.
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
    Input::release(Key::LeftAlt);
    world.run(2);
    EXPECT_EQ(charges(), 2);      // a second for each
}

TEST_F(Walking, GoesOnAfterARollWhenTheDirectionIsHeld) {
    stick->setAxis({-1, 0});
    world.run(0.1);
    hands->Mobile_OnTumble();
    world.run(0.1);
    hands->Mobile_OffTumble();
    // The stick has not been touched since before the roll, so Moving can only come from the
    // direction still held.
    world.run(0.5);
    EXPECT_EQ(player->CurrentState, UnitState::Moving);
    EXPECT_LT(speed(), 0);
}

TEST_F(Walking, HalfAChargeIsEnoughForARoll) {
    player->MyUnitData->Current_TumbleStack = 0.5;
    // The constructor's check saw a stock of 2, so it has to be repeated for the new one.
    player->TumbleAvailableCheck();
    player->Tumble();
    // No frame runs here to play the roll, so the test makes this call itself. A roll costs a
    // whole charge even when less is left: 0.5 - 1 = -0.5. The stock may thus fall below zero, and
    // Can_Tumble is off until it has recovered.
    player->AE_Tumble_Push();
    EXPECT_EQ(charges(), -0.5);
    EXPECT_FALSE(player->Can_Tumble);
}

// His body rests while everything else nearly stands still; he walks by steps of real time, and no wall lets him through.
TEST_F(Walking, GoesOnInSlowedTime) {
    GameManager::instance->TimeDelayed = true;
    Time::setScale(0.025f);
    player->MyRB->simulated = false;
    player->Start_TD_PlayerMovementLoop();
    stick->setAxis({1, 0});
    world.run(0.5);
    // By slowed time he would have come only 0.5 * 0.5 * 0.025 = 0.006 far.
    EXPECT_NEAR(x(), 0.25, 0.03);
    world.run(1);
    // In this mode he halts about 0.03 before the wall's side at 0.55, a little nearer than the
    // 0.5 at which his body stops in normal time.
    EXPECT_NEAR(x(), 0.52, 0.01);
    GameManager::instance->TimeDelayed = false;
    world.run(0.1);
    EXPECT_FALSE(player->TDP.running());
}

// --- what may interrupt what

TEST_F(Walking, OnlyForceEndsAnAction) {
    // Writing the field directly puts him into the state without asking ChangeState. The second
    // argument of ChangeState is the force, and without it the throw goes on.
    player->CurrentState = UnitState::Throw;
    player->ChangeState(UnitState::Moving, false);
    EXPECT_EQ(player->CurrentState, UnitState::Throw);
    player->AE_ForceIdle();
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
}

TEST_F(Walking, APoseEndsWithItsScriptOrWithDeath) {
    player->DoCustomAnimation(400);
    player->ChangeState(UnitState::Staggering, true);
    // During a pose CurrentState stays Idle and only AnimInt tells of it, so code that looks at
    // the state alone takes him for idle.
    EXPECT_EQ(player->CurrentState, UnitState::Idle);
    EXPECT_EQ(player->MyAnimator->integer("AnimInt"), 400);
    player->ChangeState(UnitState::Death, true);
    EXPECT_EQ(player->CurrentState, UnitState::Death);
}

TEST_F(Walking, WhoCannotActStillSuffers) {
    player->Can_Control = false;
    // The bool tells whether the state is accepted without Can_Control. What he would do himself
    // is refused even with force, and what befalls him is let through.
    const std::pair<UnitState, bool> cases[] = {{UnitState::Moving, false}, {UnitState::Attacking, false}, {UnitState::Tumbling, false},
                                                {UnitState::Staggering, true}, {UnitState::Fall, true}, {UnitState::Recovering, true}, {UnitState::Idle, true}};
    for (const auto& [state, accepted] : cases) {
        // Birth is not in the table, so an accepted state always shows as a change, Idle included.
        player->CurrentState = UnitState::Birth;
        player->ChangeState(state, true);
        EXPECT_EQ(player->CurrentState == state, accepted) << static_cast<int>(state);
    }
}

// Whoever dies while he is born would stand around for good.
TEST_F(Walking, BirthComesBeforeEverythingElse) {
    player->HasBirthAnimation = true;
    // Asking for Idle gives Birth as long as the birth is still to come.
    player->ChangeState(UnitState::Idle, true);
    EXPECT_EQ(player->CurrentState, UnitState::Birth);
    player->MyUnitData->Alive = false;
    player->ChangeState(UnitState::Death, true);
    EXPECT_EQ(player->CurrentState, UnitState::Birth);
    player->AE_BirthDone();
    EXPECT_EQ(player->CurrentState, UnitState::Death);
}

// A roll without a clip would never end.
TEST_F(Walking, ARobotFarFromItsEnemyRollsLikeOthers) {
    player->isRobot = player->Can_Robot_SpecialTumble2 = true;
    for (int i = 0; i < 20; ++i) {
        // A roll resists even forced changes, so each round starts from Idle written directly.
        // Either clip number will do, and twenty rounds give a varying choice the chance to show a
        // wrong one.
        player->CurrentState = UnitState::Idle;
        player->ChangeState(UnitState::Tumbling, true);
        EXPECT_TRUE(player->MyAnimator->integer("AnimInt") == 4 || player->MyAnimator->integer("AnimInt") == 444);
    }
}

TEST_F(Walking, WhoHasAPastimeReturnsToItUntilThereIsAFight) {
    // CurrentState is Idle with the pastime and without it, so the test looks at the clip that is
    // playing.
    const auto seen = [&] { return player->MyAnimator->playing().state; };
    player->MyUnitData->Special_IdleAnimCommand = "Sit";
    stick->setAxis({1, 0});
    world.run(0.2);
    stick->release();
    world.run(0.2);
    EXPECT_EQ(seen(), "Sit");
    player->InCombat = true;
    // Idle is asked for once more, so that the clip is chosen again now that InCombat is set.
    player->ChangeState(UnitState::Idle, true);
    world.run(0.5);
    EXPECT_EQ(seen(), "Ready");
}
