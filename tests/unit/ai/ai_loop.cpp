#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"
#include "unit/actor/radar.h"

#include <algorithm>

TEST(AI, SleepsUntilThePlayerComesNear) {
    TestGame game("player; raider at 3");
    const Ref<Unit> raider = game.unit("raider");
    raider->Reboot_AI();
    game.run(5);
    EXPECT_FALSE(raider->AI_Loop_Running);
    game.player()->object().setPosition(Vec2{2.2f, 0});
    game.run(4.2);   // it looks every three seconds, and may take one more to get going
    EXPECT_TRUE(raider->AI_Loop_Running);
}

TEST(AI, RunsOnceAndEndsWithItsUnit) {
    TestGame game("player; raider at 0.5");
    const Ref<Unit> raider = game.unit("raider");
    raider->Reboot_AI();
    game.run(1.1);
    const Routine loop = raider->CR_AI_Loop;
    raider->Start_AI();
    EXPECT_EQ(raider->CR_AI_Loop, loop);
    raider->MyUnitData->Alive = false;
    game.run(0.6);
    EXPECT_FALSE(raider->AI_Loop_Running);
    EXPECT_EQ(std::ranges::count(game.manager().ActiveAgents, raider), 0);
}

// Two steps a second are few for whoever covers more than his reach in half of one.
TEST(AI, AFastOneStopsWhereItCanBite) {
    for (const float start : {0.45f, 0.6f, 0.83f}) {
        TestGame game("player; rex use Wolf at " + std::to_string(start));
        const Ref<Unit> rex = game.unit("rex");
        game.player()->MyUnitData->Origin_Max_HP = game.player()->MyUnitData->Current_HP = 100000;
        game.player()->UpdateStat();
        rex->MyAI = AI::Zombie;
        rex->Can_Not_Use_StrongAttack = rex->No_Retreat = true;
        rex->Tumble_Chance = 0;
        rex->CanNotAttack = true;
        rex->Current_MovementSpeed = 0.9f;
        rex->Reboot_AI();
        game.run(5);
        EXPECT_TRUE(rex->AI_InRange) << "from " << start << " it came to " << rex->position().x;
    }
}

// Two who run into the player would cover him and each other. They step apart, and still reach him.
TEST(AI, NobodyFightsFromInsideSomebodyElse) {
    TestGame game("player; rex use Wolf at 0.02; luna use Wolf at 0.02");
    const Ref<Unit> rex = game.unit("rex"), luna = game.unit("luna");
    for (const Ref<Unit>& wolf : {rex, luna}) {
        wolf->MyAI = AI::Zombie;
        wolf->CanNotAttack = true;
        wolf->Tumble_Chance = 0;
        wolf->Reboot_AI();
    }
    game.run(4);
    const float first = rex->position().x, second = luna->position().x;
    EXPECT_GT(std::min(std::abs(first), std::abs(second)), 0.12f);
    EXPECT_GT(std::abs(first - second), 0.05f);
    EXPECT_TRUE(rex->AI_InRange && luna->AI_InRange);
}

TEST(AI, SomeComeCloserWhileTheyShoot) {
    TestGame game("player; soldier use UnionSoldier at 0.5");
    const Ref<Unit> soldier = game.unit("soldier");
    game.player()->MyUnitData->Origin_Max_HP = game.player()->MyUnitData->Current_HP = 100000;
    game.player()->UpdateStat();
    soldier->No_Retreat = true;
    soldier->Can_Not_Use_StrongAttack = soldier->Can_Not_Use_ThrowingWeapon = true;
    float closest = 1;
    for (int step = 0; step < 100; ++step) {
        soldier->AI_CurrentRange_Stored = 1;   // with a gun in his hands
        game.run(0.1);
        closest = std::min(closest, std::abs(soldier->position().x - game.player()->position().x));
    }
    EXPECT_LT(closest, 0.3f);
}

// A companion with nothing but these things, and the raider whom she fights. He can take a lot.
struct Pair {
    Ref<Unit> gana, raider;

    Pair(TestGame& game, std::initializer_list<Shared<Item>> things) : gana(game.unit("gana")), raider(game.unit("raider")) {
        gana->isCompanion = gana->Can_Control = gana->CompanionActivated_ = true;
        gana->Master_To_Defend = game.player();
        gana->Inventory.clear();
        for (const Shared<Item>& thing : things) gana->AddItem(thing);
        Item& first = *gana->Inventory.front();
        if (!first.MyItemData->isThrowingWeapon) first.Equiped_Slot = EquipedSlot::Weapon_0;
        gana->EquipGear();
        raider->MyUnitData->Origin_Max_HP = 1000;
        raider->UpdateStat();
        raider->RestoreFullHP();
        gana->MyRadar->Detected(raider);
        gana->Goto_Combat_State();
    }
    bool raiderIsHurt() const { return raider->MyUnitData->Current_HP < raider->Current_Max_HP; }
};

Shared<Item> some(const char* thing, int count = 1) { return newItem(ItemDataManager::instance->QueryItem(thing), count); }

// Nobody comes to a companion's flare: she calls once, and strikes.
TEST(AI, ACompanionWhoCarriesFlaresFightsOn) {
    TestGame game("player; gana use Gana at 0.3 team 1; raider at 0.6");
    const Pair pair(game, {some("Machete"), some("FlareMilitia")});
    EXPECT_TRUE(pair.gana->ThrowingWeapon);
    game.run(10);
    EXPECT_TRUE(pair.raiderIsHurt());
    EXPECT_EQ(pair.gana->Inventory.back()->Stack, 1);
}

// Near or far, as long as he is in reach.
TEST(AI, WhoeverHasSomethingToThrowThrowsIt) {
    for (const auto& [start, thrown] : {std::pair{0.5f, true}, {1.5f, true}, {1.6f, false}}) {
        TestGame game("player; gana use Gana at 0.3 team 1; raider at " + std::to_string(start));
        const Pair pair(game, {some("Grenade", 9)});
        pair.gana->Can_Not_Move = pair.raider->Can_Not_Move = true;
        pair.gana->Tumble_Chance = 0;
        game.run(4);
        EXPECT_EQ(pair.gana->Inventory.back()->Stack < 9, thrown) << start;
    }
}

// Whoever knows his enemy behind it shoots, at a locked door, too.
TEST(AI, AWallKeepsNobodyFromShooting) {
    for (const char* before : {"- Shutter  use SlidingDoor  at 0.4 0\n    Door  MyDoorData.ID = Shutter, MyDoorData.Locked = true\n",
                               "- Wall  at 0.4 0  layer 9\n    Collider  size = [0.1, 3]\n"}) {
        TestGame game("player; gana use Gana at 0.1 team 1; raider at 0.7");
        game.add(before);
        const Pair pair(game, {some("HuntingRifle"), some("RifleRounds", 200)});
        game.run(15);
        EXPECT_LT(pair.gana->Inventory.back()->Stack, 200) << before;
        EXPECT_FALSE(pair.raiderIsHurt());
    }
}

// In a fight a companion goes as far as this from the player, farther when she has a strong blow to deal.
TEST(AI, ACompanionKeepsToThePlayer) {
    const struct {
        float away;
        bool strikesHard, turnsBack;
    } cases[] = {{0.7f, false, false}, {0.8f, false, true}, {1.3f, true, false}, {1.4f, true, true}};
    for (const auto& one : cases) {
        TestGame game("player; gana use Gana at " + std::to_string(one.away) + " team 1; raider at " + std::to_string(one.away + 0.1f));
        const Pair pair(game, {some("Machete")});
        pair.gana->AI_MET_PLAYER_ = pair.gana->AI_StrongAttack_IsInCooldown = pair.gana->CanNotAttack = true;
        pair.gana->Reboot_AI();
        for (int frames = 0; frames < 90 && !pair.gana->AI_Loop_Running; ++frames) {
            pair.gana->AI_ChangedInGearOrInventory = false;   // new gear would look at the strong blow again
            pair.gana->Can_Strong = one.strikesHard;
            game.frame();
        }
        EXPECT_EQ(pair.gana->Current_AI_Order == AI_Order_State::GoToMaster, one.turnsBack) << one.away;
    }
}

// Who keeps his strong blow for somebody close has to get that close: a broad body stands farther off.
TEST(AI, BroadBeastsStrikeHard) {
    for (const std::string kind : {"Bear", "Scorpion"}) {
        TestGame game("player; beast use " + kind + " at 0.5");
        game.player()->MyUnitData->Origin_Max_HP = 10000;
        game.player()->UpdateStat();
        game.player()->RestoreFullHP();
        Unit& beast = *game.unit("beast");
        beast.isGhost = false;
        beast.AttackPlayer();
        for (int tenths = 0; tenths < 150 && beast.CurrentState != UnitState::Attacking_Strong; ++tenths) {
            beast.Generate_Rage(100);
            game.run(0.1);
        }
        EXPECT_EQ(beast.CurrentState, UnitState::Attacking_Strong) << kind;
    }
}

TEST(AI, StandsStillWhileThePlayerTalks) {
    TestGame game("player; rex use Wolf at 0.02; luna use Wolf at 0.02");
    GameManager::instance->PlayerIsTalking = true;
    for (const char* wolf : {"rex", "luna"}) {
        game.unit(wolf)->MyAI = AI::Zombie;
        game.unit(wolf)->Goto_Combat_State();
    }
    game.run(2);
    EXPECT_FLOAT_EQ(game.unit("rex")->position().x, 0.02f);
}

TEST(AI, ForgetsTheDeadAndComesToRest) {
    TestGame game("player; raider at 0.4; guard at 0.5 team 1");
    const Ref<Unit> raider = game.unit("raider");
    raider->MyAI = AI::Zombie;
    raider->CanNotAttack = true;
    raider->Reboot_AI();
    game.run(1.6);
    EXPECT_TRUE(raider->InCombat || raider->Current_AI_Order == AI_Order_State::Attack);
    game.player()->MyUnitData->Alive = game.unit("guard")->MyUnitData->Alive = false;
    game.run(6);
    EXPECT_EQ(raider->Current_AI_Order, AI_Order_State::Idle);
}

TEST(AI, WhoeverHoldsAChargeGunSavesUpForAStrongShotNowAndThen) {
    TestGame game("player; gana use Gana at 0.3 team 1; raider at 0.8");
    const Pair pair(game, {some("ChargeGun"), some("EnergyCells", 200)});
    double played = 0;
    for (; played < 60 && pair.gana->CurrentState != UnitState::Charging; played += 0.2) game.run(0.2);
    EXPECT_LT(played, 60);
}

// Her blows heal, also those with a gun, and she has nothing else on her mind.
TEST(AI, ANurseStaysWithWhomSheHealsAndThrowsNothing) {
    constexpr float her_help_reaches = 0.33f;
    for (const char* weapon : {"Machete", "HuntingRifle"}) {
        TestGame game("player; gana use NightingGale at -0.6 team 1; raider at 0.3");
        const Pair pair(game, {some(weapon), some("RifleRounds", 200), some("Molotov", 5)});
        for (int second = 0; second < 20; ++second) {
            game.run(1);
            if (second > 5) EXPECT_LT(std::abs(pair.gana->position().x - game.player()->position().x), her_help_reaches) << weapon;
        }
        EXPECT_EQ(pair.gana->Inventory.back()->Stack, 5);
    }
}

// He looks around for some seconds before he turns to somebody else.
TEST(AI, WhoeverHasFelledHisEnemyTurnsToTheNextAfterAWhile) {
    TestGame game("player; guard at 0.3 team 1; rex use Wolf at 0.9");
    const Ref<Unit> rex = game.unit("rex"), guard = game.unit("guard");
    rex->CanNotAttack = true;
    for (int frames = 0; frames < 300 && !rex->Current_Target; ++frames) game.frame();
    const Ref<Unit> felled = rex->Current_Target, next = felled == guard ? game.player() : guard;
    ASSERT_TRUE(felled);
    felled->MyUnitData->Alive = false;
    rex->MyRadar->RemoveThisUnit(felled);
    game.run(2.4);
    EXPECT_FALSE(rex->Current_Target);
    game.run(4);
    EXPECT_EQ(rex->Current_Target, next);
}

// Whoever wants to get farther from an enemy than she may go from the player runs to and fro between the two, and strikes nobody.
TEST(AI, ACompanionWhoHasSteppedBackShootsAgain) {
    for (const char* who : {"Gana", "Tanya", "Steve", "Isabella", "Jackson", "Mando"}) {
        TestGame game("player; gana use " + std::string(who) + " at -0.7 team 1; raider at -0.1");
        const Pair pair(game, {some("HuntingRifle"), some("RifleRounds", 200)});
        pair.raider->Can_Not_Move = pair.raider->CanNotAttack = true;
        pair.gana->Tactical_Retreat = true;
        pair.gana->RetreatTarget = pair.raider;
        game.run(15);
        EXPECT_TRUE(pair.raiderIsHurt()) << who;
    }
}

// Nor is she pushed out of him that far, when a roll has taken her past.
TEST(AI, ACompanionStrikesFromBehindHerEnemy) {
    TestGame game("player; gana use Gana at 0.82 team 1; raider at 0.7");
    const Pair pair(game, {some("Machete")});
    pair.raider->Can_Not_Move = pair.raider->CanNotAttack = true;
    pair.gana->Tumble_Chance = 0;
    game.run(10);
    EXPECT_TRUE(pair.raiderIsHurt());
}

TEST(AI, WhoLikesToRunAwayRunsFar) {
    TestGame game("player; archer at 0.15");
    game.add("- Gun\n    ItemData\n");
    const Ref<Unit> archer = game.unit("archer");
    archer->MyAI = AI::Zombie;
    archer->LikeToRunaway = true;
    archer->CurrentWeapon = makeShared<Item>();
    archer->CurrentWeapon->MyItemData = game.get<ItemData>("Gun");
    archer->CanNotAttack = true;
    archer->Reboot_AI();
    game.run(2.5);
    EXPECT_GT(archer->position().x, 0.6f);
}

TEST(AI, WhoStepsBackTurnsAwayAlsoInTheMiddleOfAShot) {
    for (const bool rolls : {false, true}) {
        TestGame game("player; raider at 0.2");
        const Ref<Unit> raider = game.unit("raider");
        raider->LookAtThisUnit(game.player());
        raider->RetreatTarget = game.player();
        raider->Tactical_Retreat = raider->LikeToRunaway = true;
        raider->CurrentState = UnitState::Attacking;
        raider->Can_Tumble = rolls;
        raider->AI_Order_Loop();
        EXPECT_TRUE(raider->LookingRight);
        EXPECT_EQ(raider->CurrentState, rolls ? UnitState::Tumbling : UnitState::Attacking);
    }
}

// Others who follow him have to walk.
TEST(AI, CompanionsAndWhomThePlayerControlsAreBroughtAlong) {
    const struct {
        bool Unit::* bond;
        bool isBrought;
    } cases[] = {{&Unit::isCompanion, true}, {&Unit::Controlled, true}, {&Unit::isSummonedUnit, false}};
    for (const auto& one : cases) {
        TestGame game("player; dog at 0.3 team 1; raider at 0.7");
        const Ref<Unit> dog = game.unit("dog");
        dog->MyAI = AI::Zombie;
        (*dog).*one.bond = dog->CompanionActivated_ = dog->AI_MET_PLAYER_ = true;
        dog->Master_To_Defend = game.player();
        dog->Reboot_AI();
        game.run(1.2);
        game.player()->object().setPosition(Vec2{-3, 0});
        game.run(0.6);
        const float apart = std::abs(dog->position().x - game.player()->position().x);
        EXPECT_EQ(apart < 0.3f, one.isBrought);
        EXPECT_GT(apart, 0.1f);   // one sees both
        EXPECT_EQ(dog->MyRadar->Enemy.empty(), one.isBrought);
    }
}

TEST(Followers, AreListedOnceAndMayLeaveTwice) {
    TestGame game("player; guard at 0.3");
    const Ref<Unit> guard = game.unit("guard"), player = game.player();
    guard->MakeThisUnitFollowPlayer(false);
    guard->MakeThisUnitFollowPlayer(false);
    EXPECT_EQ(player->Temporary_Followers.size(), 1u);
    EXPECT_EQ(guard->Master_To_Defend, player);
    guard->MakeThisUnitStopFollowPlayer();
    guard->MakeThisUnitStopFollowPlayer();
    EXPECT_TRUE(player->Temporary_Followers.empty());
}

// A thirsty player pushed his companion along before him, through the whole bunker, and a guard the patients.
TEST(Followers, LetPassWhoeverWalksBy) {
    for (const std::string name : {"player", "guard"}) {
        TestGame game(name == "player" ? "player; ann at 0.15 team 1" : "player; ann at 0.15 team 1; guard at 0.05 team 1");
        const Ref<Unit> ann = game.unit("ann"), walker = game.unit(name);
        ann->MyAI = AI::Zombie;
        ann->Master_To_Defend = game.player();
        ann->Reboot_AI();
        game.run(3);
        const float before = ann->position().x;
        walker->Current_MovementSpeed = 0.25f;
        walker->MoveRight();
        game.run(0.9);
        EXPECT_GT(walker->position().x, ann->position().x) << name;
        EXPECT_NEAR(ann->position().x, before, 0.01f) << name;
    }
}

// After a fight a companion stood a third of a body off, and whoever had helped without following him wholly in him.
TEST(Followers, StandBesideThePlayerOnceNobodyIsLeftToFight) {
    for (const bool follows : {true, false}) {
        TestGame game("player; ann at 0.02 team 1");
        const Ref<Unit> ann = game.unit("ann");
        ann->MyAI = AI::Zombie;
        if (follows) ann->Master_To_Defend = game.player();
        ann->Reboot_AI();
        ann->Goto_Combat_State();
        game.run(8);
        EXPECT_FALSE(ann->InCombat);
        EXPECT_GT(std::abs(ann->position().x), 0.15f) << follows;
    }
}

// Her blows are for him, and go on once the fight is over.
TEST(Followers, StandBesideThePlayerAlsoToHealHim) {
    TestGame game("player; nurse at 0.08 team 1");
    const Ref<Unit> nurse = game.unit("nurse");
    nurse->MyAI = AI::Zombie;
    nurse->AI_Attack_Is_Heal = true;
    nurse->Master_To_Defend = game.player();
    nurse->Reboot_AI();
    nurse->AI_Order_AttackTarget(game.player());
    game.run(3);
    EXPECT_TRUE(nurse->Current_Target);
    EXPECT_GT(std::abs(nurse->position().x), 0.15f);
}

// After a talk at a stall she stood wholly in the smuggler beside it, who takes no part in fights.
TEST(Followers, StandBesideThoseWhoNeverFightToo) {
    for (const bool isThere : {true, false}) {
        TestGame game("player; ann at 0.2 team 1; smuggler at 0.23 team 1");
        const Ref<Unit> ann = game.unit("ann"), smuggler = game.unit("smuggler");
        smuggler->isGhost = true;
        smuggler->object().setOn(isThere);
        ann->MyAI = AI::Zombie;
        ann->Master_To_Defend = game.player();
        ann->Reboot_AI();
        game.run(3);
        if (isThere) EXPECT_GT(smuggler->position().x - ann->position().x, 0.1f);
        else EXPECT_NEAR(ann->position().x, 0.2f, 0.01f) << "nobody is there yet";
    }
}

// The player steps back to a wall, where his companion stood.
TEST(Followers, StandInNobodyWhoHasHisBackToTheWall) {
    TestGame game("player at 0.02; ann at 0.01 team 1");
    game.add("- Wall  at -0.1 0  layer 9\n    Collider  size = [0.1, 3]\n");
    const Ref<Unit> ann = game.unit("ann"), player = game.player();
    ann->MyAI = AI::Zombie;
    ann->Master_To_Defend = player;
    ann->Reboot_AI();
    game.run(2);
    EXPECT_GT(std::abs(ann->position().x - player->position().x), 0.05f);
}

// Three who had come for his flares stood in one place, and looked like one. Five trembled, each between two others.
TEST(Followers, StandBesideOneAnotherAndStandStill) {
    const std::vector<std::string> names{"ann", "ben", "cem", "dua", "eli"};
    TestGame game("player; ann at 0.8 team 1; ben at 0.8 team 1; cem at 0.8 team 1; dua at -0.8 team 1; eli at -0.8 team 1");
    for (const std::string& name : names) {
        const Ref<Unit> one = game.unit(name);
        one->MyAI = AI::Zombie;
        one->Master_To_Defend = game.player();
        one->Reboot_AI();
    }
    const auto places = [&] {
        std::vector<float> all;
        for (const std::string& name : names) all.push_back(game.unit(name)->position().x);
        return all;
    };
    game.run(6);
    std::vector<float> before = places();
    for (int i = 0; i < 10; ++i) {
        game.run(0.02);
        EXPECT_EQ(places(), before);
    }
    for (float place : before) EXPECT_LT(std::abs(place), 0.3f) << "one stays behind";
    std::ranges::sort(before);
    for (std::size_t i = 1; i < before.size(); ++i) EXPECT_GT(before[i] - before[i - 1], 0.05f);
}
