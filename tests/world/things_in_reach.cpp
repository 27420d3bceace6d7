/*
 * Tries out what the player can use nearby: a lever held down, a plant, a burning fuse, a portal
 * and a hackable port. GameWithReach gives the player a radar, and the tests add their things to
 * the stage as text. Several tests then fill the radar's MyInteracts by hand, call
 * Interaction_Check so that the screen offers what is there, and press through ui(). Results are
 * read from the lamp, the bag, the buttons and the robot's data.
 */
#include "items/item.h"
#include "items/item_database.h"
#include "tests/ui/screen_game.h"
#include "world/triggers/interactable.h"

namespace {

struct GameWithReach : ScreenGame {
    GameWithReach() {
        add(R"(
            - Reach
                Interaction_Radar  Owner = player
        )");
        // The radar exists only once the text above has been added, so the player gets it last.
        // Tests that write to MyInteracts go through this field.
        player()->PlayerUnit_Interaction_Radar = get<Interaction_Radar>("Reach");
    }
};

}  // namespace

TEST(ThingsInReach, GiveInAfterTheSameTimeOnEveryMachine) {
    for (const double frame : {0.02, 0.1}) {
        GameWithReach game;
        game.add(R"(
            - Lamp  off
            - Lever
                Interactable  MyType = Trigger_Hold, Needed_Trigger_Stack = 1, UE = Lamp.on
        )");
        game.ui().Interactable_ON();
        game.get<Interactable>("Lever")->Invokamus();
        // After 1 s the lamp must still be off and after 1.4 s on, at both frame lengths, so the
        // lever has to give way in between whether the time is cut finely or coarsely.
        game.run(1, frame);
        EXPECT_FALSE(game.shows("Lamp")) << "its last part is stiff";
        game.run(0.4, frame);
        EXPECT_TRUE(game.shows("Lamp")) << "at frames of " << frame << " s";
    }
}

// In slowed time the contact with a plant that is gone ends much later than the next press comes.
TEST(ThingsInReach, APlantIsPickedOnce) {
    GameWithReach game;
    game.add(R"(
        - Bush
            Interactable  MyType = Harvest
    )");
    const Ref<Interactable> bush = game.get<Interactable>("Bush");
    bush->Harvest_ItemToGain = ItemDataManager::instance->QueryItem("CannedBeans");
    const Ref<Unit> player = game.player();
    player->PlayerUnit_Interaction_Radar->MyInteracts = {bush};
    player->Interaction_Check();
    player->Inventory.clear();
    // No time passes between the two presses, so nothing that waits for a later frame can hold
    // back the second one. The bag was emptied before, hence one entry with a stack of 1 means
    // exactly one harvest.
    for (int press = 0; press < 2; ++press) game.ui().Interact_Harvest();
    ASSERT_EQ(player->Inventory.size(), 1u);
    EXPECT_EQ(player->Inventory.front()->Stack, 1);
}

// What a machine or the King throws was never in a bag.
TEST(ThingsInReach, ABurningFuseIsPutOutAndGivesNothing) {
    GameWithReach game;
    game.add(R"(
        - Stick  use Dynamite
            Projectile_Auto_Launcher  Directed_Owner = player
    )");
    const Ref<Interactable> fuse = game.object("Stick")->allBelow<Interactable>().front();
    const Ref<Unit> player = game.player();
    player->Inventory.clear();
    player->PlayerUnit_Interaction_Radar->MyInteracts = {fuse};
    game.run(0.5);
    player->Interaction_Check();
    ASSERT_TRUE(game.ui().Button_RemoveMine->isOn());
    game.ui().Interaction_RemoveMine();
    EXPECT_TRUE(player->Inventory.empty());
    EXPECT_FALSE(game.ui().Button_RemoveMine->isOn());
}

TEST(ThingsInReach, StayThePlayersWhateverHisDoubleReachesFor) {
    GameWithReach game;
    game.add(R"(
        - Gate
            Interactable  MyType = Portal
        - OtherReach
            Interaction_Radar
    )");
    const Ref<Unit> player = game.player();
    player->PlayerUnit_Interaction_Radar->MyInteracts = {game.get<Interactable>("Gate")};
    player->Interaction_Check();
    game.enter("double at 0.1 team 1");
    // The double gets a radar of his own with nothing in it. His check finds nothing to offer, and
    // must not switch off the button that the player's check switched on.
    game.unit("double")->PlayerUnit_Interaction_Radar = game.get<Interaction_Radar>("OtherReach");
    game.unit("double")->Interaction_Check();
    EXPECT_TRUE(game.ui().Button_Portal->isOn());
}

// It is an enemy like all others then, and as easily hurt.
TEST(ThingsInReach, ARobotIsItselfAgainWhenItsHackIsOver) {
    GameWithReach game;
    game.enter("robot at 0.2");
    game.add("- Port\n    Interactable  MyType = Hackable");
    Unit& robot = *game.unit("robot");
    const Ref<Interactable> port = game.get<Interactable>("Port");
    port->Owner = &robot;
    game.player()->HackTarget = port;
    const float before = robot.Current_DMGTaken_Ratio;
    game.ui().Interaction_Hack();
    EXPECT_EQ(robot.MyUnitData->Team, 1);
    EXPECT_LT(robot.Current_DMGTaken_Ratio, before);
    // 21 s is past the end of the hack. The ratio is compared exactly, so even a small rounding
    // error left from undoing the change would fail.
    game.run(21);
    EXPECT_EQ(robot.MyUnitData->Team, 2);
    EXPECT_EQ(robot.Current_DMGTaken_Ratio, before);
}
