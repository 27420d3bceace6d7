/*
 * Follows how units enter and leave a fight, and how their looks recover from what happens to
 * them. Goto_Combat_State starts a fight or renews it, and game.run lets the quiet seconds pass;
 * several waits fall just before and just after the four-second mark. The later tests look at the
 * sprites, whose transparency, eyes and sorting layer must come back as they should be.
 */
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/widgets/picture.h"
#include "items/item_enums.h"
#include "tests/ui/screen_game.h"
#include "unit/actor/radar.h"
#include "world/environment/door.h"

// Four quiet seconds end a fight, however often it was fanned before.
TEST(Fights, EndWhenNobodyIsLeft) {
    TestGame game("player; raider at 5");
    Ref<Unit> raider = game.unit("raider");
    raider->Goto_Combat_State();
    raider->GB_Stack = 3;
    game.run(2.5);
    // The second call starts the four seconds anew. After 3.4 more the fight is 5.9 seconds old
    // and still on; 1.2 later, 4.6 after this call, it is over.
    raider->Goto_Combat_State();
    game.run(3.4);
    EXPECT_TRUE(raider->InCombat);
    game.run(1.2);
    EXPECT_FALSE(raider->InCombat);
    EXPECT_EQ(raider->GB_Stack, 0);
}

// Whoever runs through a door is between two places while his last seconds are counted.
TEST(Fights, EndOnAJourneyToo) {
    ScreenGame game("player");
    game.player()->GB_Stack = 3;
    game.player()->Goto_Combat_State();
    // Without a scene loader the countdown must still reach its end and clear GB_Stack.
    SceneLoader::instance = nullptr;
    game.run(5);
    EXPECT_FALSE(game.player()->InCombat);
    EXPECT_EQ(game.player()->GB_Stack, 0);
}

TEST(Fights, GoOnWhileAnEnemyHidesNearby) {
    TestGame game("player; raider at 0.3");
    Ref<Unit> raider = game.unit("raider");
    raider->Goto_Combat_State();
    // The radar's list is emptied, yet with the player at 0.3 the fight outlasts nine seconds.
    // Once he is at 6 it ends.
    raider->MyRadar->Enemy.clear();
    game.run(9);
    EXPECT_TRUE(raider->InCombat);
    game.player()->object().setPosition(Vec2{6, 0});
    game.run(9);
    EXPECT_FALSE(raider->InCombat);
}

// Otherwise he could never enter one again.
TEST(Fights, EndWithTheUnitsStayInTheScene) {
    TestGame game("player; raider at 5");
    Ref<Unit> raider = game.unit("raider");
    raider->Goto_Combat_State();
    raider->object().setOn(false);
    raider->object().setOn(true);
    EXPECT_FALSE(raider->InCombat);
}

// A talk makes peace at once; the fight after it lasts as long as any other.
TEST(Fights, AreNotShortenedByATalkBetweenThem) {
    TestGame game("player; raider at 5");
    Ref<Unit> raider = game.unit("raider");
    raider->Goto_Combat_State();
    // Peace is made by the flag alone, right after the first fight began. The second must still be
    // on at 3.5 seconds and over by 4.5, which is a full count of its own.
    raider->InCombat = false;
    raider->Goto_Combat_State();
    game.run(3.5);
    EXPECT_TRUE(raider->InCombat);
    game.run(1);
    EXPECT_FALSE(raider->InCombat);
}

TEST(Fights, GoOnThroughAClosedDoor) {
    TestGame game("player; raider at 0.6");
    // The gate at 0.45 lies between the raider at 0.6 and the player; the cupboard at 0.75 is
    // behind him. Both are 0.15 away from him, so nearness alone can't tell which one to open.
    game.add(R"(
        - Gate  at 0.45  layer 9  tag Door
            Collider  size = [0.05, 1]
            Animator
            Door  Coll_To_Disable = Gate, MyAnimator = self
        - Cupboard  at 0.75  layer 9  tag Door
            Collider  size = [0.05, 1]
            Animator
            Door  Coll_To_Disable = Cupboard, MyAnimator = self
    )");
    for (const char* name : {"Gate", "Cupboard"}) game.get<Door>(name)->MyDoorData = makeShared<Door_Data>();
    Ref<Unit> raider = game.unit("raider");
    raider->MyAI = AI::Simple;
    raider->Goto_Combat_State();
    game.run(5);
    EXPECT_FALSE(game.get<Door>("Gate")->MyDoorData->Opend);   // there is nobody whom it keeps him from

    raider->Current_Target = game.player();
    game.run(1.1);
    EXPECT_TRUE(game.get<Door>("Gate")->MyDoorData->Opend);
    EXPECT_FALSE(game.get<Door>("Cupboard")->MyDoorData->Opend);
}

TEST(Fights, ShowTheHealthOfFriendsOnly) {
    TestGame game("player; guard at 5 team 1; raider at 8");
    Ref<Unit> guard = game.unit("guard"), raider = game.unit("raider");
    guard->MyUnitData->Current_HP = guard->Current_Max_HP / 4;
    guard->Goto_Combat_State();
    raider->Goto_Combat_State();
    EXPECT_TRUE(guard->Ally_HPBar_GO->isOn());
    EXPECT_FLOAT_EQ(guard->Ally_HPBar->fill(), 0.25f);
    EXPECT_FALSE(raider->Ally_HPBar_GO->isOn());
    game.run(5);
    EXPECT_FALSE(guard->Ally_HPBar_GO->isOn());
}

TEST(Looks, ComeBackAfterAGhostlyMoment) {
    TestGame game("player; ghost at 1");
    Ref<Unit> ghost = game.unit("ghost");
    const auto alphas = [&](float alpha) {
        return std::ranges::all_of(ghost->ALL_SR, [&](Ref<SpriteRenderer> part) { return part->isOn() && part->color.a == alpha; });
    };
    ASSERT_FALSE(ghost->ALL_SR.empty());
    // The sprites are switched off first, so Ghostly has to show them as well as fade them: the
    // check asks for both.
    ghost->TurnOffALLSR();
    ghost->Ghostly();
    EXPECT_TRUE(alphas(0.33f));
    ghost->Max_Trans = 0.8f;
    ghost->ResetColor();
    EXPECT_TRUE(alphas(0.8f));
}

TEST(Looks, ShutTheirEyesAtABlow) {
    TestGame game("player; raider at 0.3");
    Unit& raider = *game.unit("raider");
    const Ref<Object> eye = raider.object().findBelow("Eye");
    game.run(0.3);
    // The second blow shows that the eye can shut again after it has opened. It is less than half
    // open 0.08 seconds after a blow and back to its full height by 0.38.
    for (int blow = 0; blow < 2; ++blow) {
        const float open = eye->localScale().y;
        raider.TakeDamage(1, DamageType::Physical, DamageSort::Melee, game.player(), {}, {}, false, 0, 0, Melee_Special_Type::None, nullptr);
        game.run(0.08);
        EXPECT_LT(eye->localScale().y, open / 2);
        game.run(0.3);
        EXPECT_FLOAT_EQ(eye->localScale().y, open);
    }
}

// Whoever digs himself out of the ground stands among the others again, not behind them all.
TEST(Looks, StayInTheirLayerAfterTheSand) {
    TestGame game("player; scorpion use Scorpion at 3");
    Ref<Unit> scorpion = game.unit("scorpion");
    scorpion->HasBirthAnimation = true;
    // Set up once more, because HasBirthAnimation was turned on after the unit had been made.
    game.setUp(scorpion);
    game.run(1);
    EXPECT_EQ(scorpion->CurrentState, UnitState::Idle);
    EXPECT_TRUE(scorpion->MyRB->simulated);
    for (Ref<SpriteRenderer> part : scorpion->ALL_SR) {
        EXPECT_EQ(part->sortingLayer, SortingLayer::Default);
        EXPECT_GT(part->order, 0);
    }
}
