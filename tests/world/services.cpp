// What stories use in every place: guests to guard, hunters, lessons, and hands that empty pockets.
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/services/waiting.h"
#include "tests/ui/screen_game.h"
#include "world/encounters/spawning.h"

// With a wall 2.5 to the right, the pack has to come from the left, at -2. Once a second wall
// closes the left as well, the call has no side to offer and gives back an empty reference instead
// of putting somebody behind a wall. The same pack is handed over both times, so sending it once
// must not use it up.
TEST(Stalkers, ComeFromASideWithoutWalls) {
    TestGame game("player");
    game.add(R"(
        - East  at 2.5 0.5  layer 9  tag Wall
            Collider  size = [0.2, 3]
        - Hunters
            RandomEncounterScript  OnEnableSpawn = false, Spawns = [{UnitTypes = [Human]}]
    )");
    game.frame();
    const Ref<RandomEncounterScript> pack = game.get<RandomEncounterScript>("Hunters");
    const Ref<RandomEncounterScript> sent = game.manager().StalkPlayer(pack);
    ASSERT_TRUE(sent);
    EXPECT_EQ(sent->position().x, -2);
    EXPECT_EQ(sent->CreatedUnits.size(), 1u);
    game.add(R"(
        - West  at -2.5 0.5  layer 9  tag Wall
            Collider  size = [0.2, 3]
    )");
    game.frame();
    EXPECT_FALSE(game.manager().StalkPlayer(pack));
}

TEST(Escort, NewRaidersComeWhenTheLastAreBeaten) {
    ScreenGame game("player; guest at 1 team 1");
    game.add("- Robber  use Human  off\n    Unit  MyUnitData.Team = 2\n");
    GameManager& manager = game.manager();
    manager.Raider = game.unit("Robber");
    manager.Raider->object().setOn(true);
    manager.CurrentVIP = game.unit("guest");
    manager.StartTimer(90);
    manager.AttackVIP();
    game.run(1);
    const std::size_t first = manager.VIP_Attackers.size();
    EXPECT_GE(first, 2u);
    // They die by their flag alone, without a blow. The loop touches the present wave, and the
    // next one must then come within four seconds.
    for (const Ref<Unit>& raider : manager.VIP_Attackers) raider->MyUnitData->Alive = false;
    game.run(4);
    // The list keeps growing from wave to wave, so the new raiders show as a larger size, not as
    // fresh entries in an emptied list.
    EXPECT_GT(manager.VIP_Attackers.size(), first);
    // Five seconds have run since the timer stood at 90, which alone would leave about 85. Less
    // than 80 means that the beaten wave took off more.
    EXPECT_LT(manager.CurrentTimer, 80) << "a beaten wave brings the end nearer";

    manager.VIP_Quest_Failed();
    const std::size_t all = manager.VIP_Attackers.size();
    // Five seconds are longer than the four in which a wave came before, so an attack that still
    // went on would show here.
    game.run(5);
    EXPECT_EQ(manager.VIP_Attackers.size(), all);
    manager.AttackVIP();
    // The list held at least three by now, two or more from the first wave and somebody after it.
    // Had it been carried over, one new raider would already push it past three.
    EXPECT_LE(manager.VIP_Attackers.size(), 3u) << "the raiders of the last escort don't count";
}

TEST(Escort, GoesOnWhereTheRaidersFindNoRoom) {
    ScreenGame game("player; guest at 1 team 1");
    GameManager& manager = game.manager();
    manager.Raider = manager.CurrentVIP = game.unit("guest");
    // The guest is listed a hundred times over, which fills the place without making a hundred
    // units. The attack then finds no room for a raider.
    SceneLoader::instance->Active_Units.assign(100, game.unit("guest"));
    manager.StartTimer(90);
    manager.AttackVIP();
    game.run(4);
    EXPECT_TRUE(manager.AttackVIP_Running);
    // Four seconds leave about 86 of the 90. An empty list of raiders must not pass for a beaten
    // wave, or the timer would drop below 80 as it does in the escort above.
    EXPECT_GT(manager.CurrentTimer, 80) << "nobody was beaten";
}

TEST(Lessons, EndWithTheGameThatTheyBelongTo) {
    ScreenGame game;
    GameManager& manager = game.manager();
    manager.AbilityPointTutorialCheck();
    EXPECT_TRUE(manager.DoingAbilityPointTutorial);
    manager.Emergency_MedDrop_Triggered = true;
    // This cuts the lesson off while it is still waiting. The three seconds afterwards give a wait
    // that survived the time to finish, and the lesson must not be noted as done because of it.
    endAllWaiting();
    game.run(3);
    EXPECT_FALSE(manager.Emergency_MedDrop_Triggered);
    EXPECT_FALSE(manager.myData->AbilityPointTutorial_Done);
}

TEST(AutoLoot, EmptiesTheDeadAround) {
    ScreenGame game("player; body at 1; friend at 1.2 team 1");
    for (const char* name : {"body", "friend"}) {
        const Ref<Unit> unit = game.unit(name);
        unit->RemoveALLItems();
        unit->AddItem(newItem(ItemDataManager::instance->Wood, 3));
        unit->MyUnitData->Alive = false;
        // Both are dead, lootable and known to the player, and both carry the same wood. What sets
        // the friend apart is his team, so that must be what spares him.
        unit->Lootable = unit->AI_MET_PLAYER_ = true;
    }
    game.player()->RemoveALLItems();
    game.manager().AutoLoot();
    ASSERT_EQ(game.player()->Inventory.size(), 1u);
    EXPECT_EQ(game.player()->Inventory.front()->Stack, 3);
    EXPECT_TRUE(game.unit("body")->Inventory.empty());
    EXPECT_FALSE(game.unit("friend")->Inventory.empty());
}

TEST(SlowedTime, EndsByItself) {
    ScreenGame game;
    game.manager().BeginTimeDilation();
    EXPECT_LT(Time::scale(), 0.1f);
    // The slowness has to last beyond 5.2 seconds of running and be over by 5.7. His body must be
    // simulated again by then too, or he would stay frozen in a world that moves.
    game.run(5.2);
    EXPECT_LT(Time::scale(), 0.1f);
    game.run(0.5);
    EXPECT_EQ(Time::scale(), 1);
    EXPECT_FALSE(game.manager().TimeDilationRunning);
    EXPECT_TRUE(game.player()->MyRB->simulated);
}

// His body sleeps meanwhile, and yet he can't slip past what the story has in store.
TEST(SlowedTime, EndsWhereTheStoryGoesOn) {
    ScreenGame game;
    SceneLoader::instance->SceneOnEnterSaveDone = true;
    game.add(R"(
        - Lamp  off
        - StoryStep  at 5 0.3  layer 19
            Collider  size = [1, 2], trigger = true
            Trigger  IS_IMPORTATNT = true, UE = Lamp.on
    )");
    game.run(0.1);
    game.player()->TimeDilation_Lv3_Enabled = true;
    game.manager().BeginTimeDilation();
    EXPECT_FALSE(game.player()->Buffs.empty());
    // The step is 1 wide around 5, so it reaches from 4.5 to 5.5 and he lands in its middle. Its
    // important trigger has to fire and end the slowness within 0.6 seconds, long before the five
    // it would take by itself.
    game.player()->object().setPosition(Vec2{5, 0});
    game.run(0.6);
    EXPECT_TRUE(game.shows("Lamp"));
    EXPECT_EQ(Time::scale(), 1);
    EXPECT_FALSE(game.player()->Buffs.empty()) << "his haste ends by itself";
    // The haste outlives the slowness that brought it: still there after 0.6 seconds, gone after
    // 4.1.
    game.run(3.5);
    EXPECT_TRUE(game.player()->Buffs.empty());
}
