/*
 * Runs the set-up of units through TestGame::setUp and checks what it leaves in the unit, in the
 * SceneLoader and in the saved data. Most cases spoil or prepare some fields first, set the unit
 * up, and then compare. Several do so twice or more, because set-up has to be repeatable: numbers,
 * sizes, loot and list entries must not pile up. The later cases deal with units that arrive dead,
 * where the outcome depends on whether they are companions, essential or ordinary fighters.
 */
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

TEST(SetUp, PutsEverybodyIntoThePicture) {
    TestGame game("player; raider at 1");
    const auto& active = SceneLoader::instance->Active_Units;
    EXPECT_EQ(active, (std::vector{game.player(), game.unit("raider")}));
    EXPECT_TRUE(game.player()->isPlayer);
    EXPECT_FALSE(game.unit("raider")->isPlayer);

    // The raider is in the list already, so setting him up again must not enter him a second time.
    game.setUp(game.unit("raider"));
    EXPECT_EQ(active.size(), 2u);
}

// Scenes start while the game is paused.
TEST(SetUp, GoesOnWhileTheGameIsPaused) {
    TestGame game;
    // At scale 0 no game time passes, so a set-up that waited for scaled time would never get to
    // its end.
    Time::setScale(0);
    game.enter("raider at 1");
}

// Otherwise one mistake in the data would hold up the whole scene.
TEST(SetUp, AMissingPartCostsOneStep) {
    TestGame game("player; raider at 1");
    Ref<Unit> raider = game.unit("raider");
    // Without a radar one step in the middle fails. Infected is emptied before that step and the
    // random size is chosen after it, so the two together show that the rest still ran.
    raider->MyRadar = nullptr;
    raider->Infected = {game.player()};
    raider->Max_RandomizedSize = 1.5f;
    game.setUp(raider);
    EXPECT_TRUE(raider->ThisUnit_Is_Fully_Operatable);
    EXPECT_TRUE(raider->Infected.empty());                        // steps before
    EXPECT_GT(raider->MyUnitData->CurrentRandomizedSize, 0);      // and after
    game.expectError("raider (Unit, its radar)");
}

// Numbers wrap from 9999 to -9999, and the object is named after its number. The first unit gets
// 9999 and the second -9999. If the repeated set-up took a number too, the first would move on to
// -9999 and nothing called 9999 would be left.
TEST(SetUp, NumbersNewUnits) {
    TestGame game("player; first; second");
    game.manager().Spawn_ID = 9999;
    for (const char* name : {"first", "second"}) {
        Ref<Unit> unit = game.unit(name);
        unit->ID_Assigned = false;
        game.setUp(unit);
        game.setUp(unit);   // keeps its number
    }
    EXPECT_TRUE(game.object("9999"));
    EXPECT_TRUE(game.object("-9999"));
}

// Each visit to a scene sets its units up again.
TEST(SetUp, ASizeCountsOnce) {
    TestGame game("player; brute");
    Ref<Unit> brute = game.unit("brute");
    brute->Max_RandomizedSize = 2;
    // Taken before the first visit, so that all three visits are measured against the same start
    // and a bonus added twice would show.
    const float health = brute->MyUnitData->Origin_HP_Ratio;
    for (int visit = 0; visit < 3; ++visit) {
        game.setUp(brute);
        const float growth = brute->object().localScale().y - 1;
        EXPECT_GT(growth, 0);
        // The bonuses follow from the present scale. At a height of 1.5 the growth is 0.5, which
        // adds 1 to the health ratio and leaves a speed ratio of 1 - 0.165 = 0.835.
        EXPECT_FLOAT_EQ(brute->MyUnitData->Origin_HP_Ratio, health + 2 * growth);
        EXPECT_FLOAT_EQ(brute->MyUnitData->Origin_MovmentSpeed_Ratio, 1 - 0.33f * growth);
    }
}

TEST(SetUp, ABossOfChanceSizeStaysAsLargeAsItWas) {
    TestGame game;
    game.add(R"(
        - Chief  use Human  at 1 0
            Unit  Max_RandomizedSize = 1.5, MyUnitData.MyEnemyClass = Boss, MyUnitData.Team = 2
    )");
    Ref<Unit> chief = game.get<Unit>("Chief");
    game.setUp(chief);
    const float size = chief->object().localScale().y;
    // A boss is larger than the random size alone would make him. The second set-up must neither
    // apply that extra again nor draw a new size.
    EXPECT_GT(size, chief->MyUnitData->CurrentRandomizedSize);
    game.setUp(chief);
    EXPECT_FLOAT_EQ(chief->object().localScale().y, size);
}

TEST(SetUp, LuckAndItsTableFillABagOnce) {
    TestGame game;
    game.add(R"(
        - Rich  use Human  at 1 0
            Unit  DropTable = [{MyItemData = MedKit, Stack = 7, DropTable_Chance_Override = 100}], MyUnitData.Team = 2
    )");
    Unit& rich = *game.get<Unit>("Rich");
    // Adds up the stacks instead of counting entries, since the kits may be spread over several of
    // them.
    const auto kits = [&] {
        int count = 0;
        for (const Shared<Item>& item : rich.Inventory) count += item->MyItemData->ID == "MedKit" ? item->Stack : 0;
        return count;
    };
    game.setUp(&rich);
    const int first = kits();
    // The table gives 7 for certain at a chance of 100. Luck may add more, hence at least 7 and
    // not exactly 7.
    EXPECT_GE(first, 7);
    game.setUp(&rich);
    EXPECT_EQ(kits(), first);
}

TEST(SetUp, LeavesNothingOfTheLastLife) {
    TestGame game;
    Ref<Unit> player = game.player();
    player->Start_Lord_Cooldown();
    player->AI_Throw_Is_In_Cooldown = player->Frenzy_Restricted = player->Stuned = player->InCombat =
        player->MafiaOutfitPassiveTriggered = player->DeathByHell = true;
    player->GB_Stack = 3;
    game.setUp(player);
    EXPECT_FALSE(player->Lord_IsInCooldown || player->AI_Throw_Is_In_Cooldown || player->Frenzy_Restricted || player->Stuned || player->InCombat);
    EXPECT_FALSE(player->DeathByHell) << "the next pit would let him fall for ever";
    EXPECT_EQ(player->GB_Stack, 0);
}

// A companion feels hers again when she gets or gives something.
TEST(SetUp, WeighsThePlayersBagAlone) {
    TestGame game("player; tanya at -0.3 team 1");
    game.unit("tanya")->isCompanion = true;
    for (const char* name : {"player", "tanya"}) {
        Unit& one = *game.unit(name);
        for (int i = 0; i < 20; ++i) one.AddItem(newItem(ItemDataManager::instance->QueryItem("Hatchet")));
        // Twenty hatchets are too much for either of them. This makes sure that the flag was on
        // beforehand, so that its absence on the companion afterwards is the work of the set-up.
        ASSERT_TRUE(one.OverCarrying);
        game.setUp(&one);
        EXPECT_EQ(one.OverCarrying, one.isPlayer);
    }
}

// Controlled for a while, he is nobody's man for good.
TEST(SetUp, SendsBorrowedFightersBackToTheirSide) {
    TestGame game("player; raider at 1");
    Ref<Unit> raider = game.unit("raider");
    raider->Controlled = true;
    // The switch puts him on team 1 while he is controlled. Set-up must restore both the team he
    // fights for and the stored one, or a later return to the stored team would go wrong.
    game.manager().SwitchThisUnitTeam(raider, 1);
    game.setUp(raider);
    EXPECT_EQ(raider->MyUnitData->Team, 2);
    EXPECT_EQ(raider->MyUnitData->Team_Stored, 2);
}

TEST(SetUp, PutsTheDeadAway) {
    TestGame game("player; raider at 1; grave at 2");
    Ref<Unit> raider = game.unit("raider"), raised = game.unit("grave");
    SceneLoader::instance->Unit_To_Save_Scene = {raider, raised};
    raider->MyUnitData->Alive = false;
    // This one is not marked as dead. The saved mark of having been raised is enough for set-up to
    // put him away as well.
    raised->MyUnitData->Necroed_Data = true;
    for (Ref<Unit> poor : {raider, raised}) poor->Inventory.clear();   // who left something is remembered
    // The raider comes up twice, yet the list of units that need no loading must name him once.
    for (Ref<Unit> dead : {raider, raised, raider}) game.setUp(dead);
    EXPECT_FALSE(raider->object().isOn() || raised->object().isOn());
    EXPECT_TRUE(raider->ThisUnit_Is_Fully_Operatable);
    EXPECT_EQ(game.manager().myData->NoNeedToLoadUnits, (std::vector<std::string>{"raider", "grave"}));
}

// The player may come back later for what the dead hold, also where nothing of it vanishes.
TEST(SetUp, LeavesTheirThingsWithTheDead) {
    for (const std::string kind : {"Raider", "Wolf"}) {
        TestGame game("player; body use " + kind + " at 1");
        Unit& body = *game.unit("body");
        const Shared<Item> rare = newItem(ItemDataManager::instance->QueryItem("Hatchet"));
        rare->MyPrefixClass = PrefixClass::Rare;
        body.Inventory = {rare};
        body.MyUnitData->Alive = false;
        game.setUp(&body);
        EXPECT_TRUE(body.Lootable) << kind;
    }
}

TEST(SetUp, BringsAFallenCompanionBackWithAPlaceOfHerOwn) {
    TestGame game("player; tanya at -0.3 team 1; guard at 1");
    const Ref<Unit> tanya = game.unit("tanya"), guard = game.unit("guard");
    // The first sprite renderer speaks for the whole unit when sorting orders are compared.
    const auto order = [](const Unit& unit) { return unit.ALL_SR.front()->order; };
    tanya->isCompanion = true;
    tanya->MyUnitData->Alive = false;
    guard->Set_SortOrder(order(*tanya));   // in the next scene somebody else has it
    const Shared<Item> medkit = newItem(ItemDataManager::instance->MedKit);
    // The cooldown of 1 has to run out within the 2 seconds below, although the loop for the wear
    // of her gear has not been started.
    medkit->CurrentCooldown = 1;
    tanya->Inventory = {medkit};
    game.setUp(tanya);
    EXPECT_TRUE(tanya->MyUnitData->Alive);
    EXPECT_NE(order(*tanya), order(*guard));
    EXPECT_FALSE(tanya->DurabilityBuffLoopRunning) << "she feels her gear's wear from the next place on";
    game.run(2);
    EXPECT_EQ(medkit->CurrentCooldown, 0) << "but she can heal again";
}

// Somebody essential who was only down is saved alive. One who comes back dead must not rise with the next save.
TEST(SetUp, ABossWhoDiedForGoodIsEssentialNoMore) {
    TestGame game("player; boss at 1");
    const Ref<Unit> boss = game.unit("boss");
    boss->isEseential = true;
    // Being essential does not revive him here: set-up takes the mark away and leaves him dead.
    boss->MyUnitData->Alive = false;
    game.setUp(boss);
    EXPECT_FALSE(boss->isEseential);
    EXPECT_FALSE(boss->MyUnitData->Alive);
}
