// New games, saves and the ways back to them, in the real program.
#include "tests/support/launch_test.h"

#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "core/saves/data_pack_displayer.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_manager.h"
#include "core/showing.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/physics/collider.h"
#include "engine/input/input.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/inventory/reward_chests.h"
#include "items/item_database.h"
#include "story/scenes/prisoner_release.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/screens/leaving.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/on_screens.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

namespace {

namespace fs = std::filesystem;

struct GameFlow : LaunchTest {
    // Fills only the list in memory, with packs that know nothing but their slot. No file is
    // written, so this serves for questions about slots and not for loading.
    void pretendSaved(std::initializer_list<int> slots) {
        game().ALL_Datas.clear();
        for (int slot : slots) {
            game().ALL_Datas.push_back(makeShared<GameData_Pack>());
            game().ALL_Datas.back()->My_Data_Index = slot;
        }
    }
    // Two arrivals are needed, the first in the menu and the second in the game that was played
    // last. The scene is waited for first, because leaving may still be held up by a save.
    void comeBack() {   // from the main menu, for which he leaves
        wait([] { return Scenes::current() == main_menu_scene; });
        arrive();
        game().ContinueGame_Real();
        arrive();
    }
};

TEST_F(GameFlow, ANewGameTakesTheLowestFreeSlotAndASixthIsRefused) {
    // 0 and 1 are taken, so 2 is the lowest free one, although 3 is taken as well. With five games
    // nothing is chosen: the index keeps the 2 of the first round, and a message comes up in place
    // of the question.
    pretendSaved({0, 1, 3});
    game().NewGame();
    EXPECT_EQ(game().Current_Data_Index, 2);
    EXPECT_TRUE(UIManager::instance->MyYesNoPopUp->object().isOn());

    pretendSaved({0, 1, 2, 3, 4});
    game().NewGame();
    EXPECT_EQ(game().Current_Data_Index, 2);
    EXPECT_TRUE(UIManager::instance->Message_PopUp->isOn());
}

TEST_F(GameFlow, ANewCharacterIsMadeBesideNoSavedGame) {
    pretendSaved({0});
    UIManager& ui = *UIManager::instance;
    game().NewGame();
    // Opens the list of saved games while the question about the new one still stands. The answer
    // must then close both the menu and the list.
    game().ContinueGame();   // with the other thumb
    ui.PopUp_Yes();
    EXPECT_FALSE(ui.MainMenu->isOn());
    EXPECT_FALSE(ui.DPD_GO->isOn());
}

TEST_F(GameFlow, ANewGameInheritsNothingFromTheOneLeft) {
    startGame();
    // From here on the first game leaves behind what it can: flags, an open tutorial, a switched
    // toggle, an unread message and two banners. None of it may be there when the second game has
    // begun.
    game().CanSave = false;
    game().PlayerIsTalking = game().PlayerIsWatching = game().DoingHealTutorial = true;
    UIManager::instance->Tutorial_NewQuest1->setOn(true);
    UIManager::instance->SV_Toggle_Real->setValueSilently(true);
    UIManager::instance->Send_System_Message("PBR");
    for (Ref<Object> banner : {UIManager::instance->LevelUpMessage, UIManager::instance->BossKillScreen}) restart(banner);
    game().QuitGame_WithoutSaving();
    world.frame();
    arrive();
    startGame();
    EXPECT_TRUE(game().CanSave);
    EXPECT_FALSE(game().PlayerIsTalking || game().PlayerIsWatching || game().DoingHealTutorial);
    EXPECT_FALSE(UIManager::instance->Tutorial_NewQuest1->isOn());
    EXPECT_FALSE(UIManager::instance->SystemMessageButton->isOn()) << "a present for somebody else";
    // A banner that was cut off in the first game could come up again with the play screen, so
    // some time passes before they are looked at.
    world.run(5);
    EXPECT_FALSE(UIManager::instance->LevelUpMessage->isOn() || UIManager::instance->BossKillScreen->isOn());
    UIManager::instance->Prep_CC();
    EXPECT_FALSE(UIManager::instance->SV_Toggle_Real->value());   // death is final only for who wants it
}

// They go on counting behind a door, but another game has the same player.
TEST_F(GameFlow, WhatWeaponsHaveCountedEndsWithItsGame) {
    startGame();
    // The reference is kept through a journey and into another game, which works only because the
    // player's unit is the same object in all of them.
    int& felled = game().PlayerUnit->Lumberjack_Stack;
    felled = 9;
    game().GoTo_TestZone();
    arrive();
    EXPECT_EQ(felled, 9);
    game().QuitGame_WithoutSaving();
    world.frame();
    arrive();
    startGame();
    EXPECT_EQ(felled, 0);
}

TEST_F(GameFlow, WhoeverSavedInAPlaceThatIsGoneWakesAtHome) {
    startSavedGame();
    // A scene of this name can't be loaded. It is written into the save, so that Retry has to find
    // another place to wake in.
    game().myData->Player_Scene_Position = "Scene99_TornDown";
    game().Save(true);
    untilSaved();
    game().Retry();
    arrive();
    EXPECT_EQ(Scenes::current(), "HOME");
}

TEST_F(GameFlow, LeavingSavesTheVeryLastMomentEvenWhileAnEarlierSaveRuns) {
    startGame();
    game().Save(true);
    // Changed after the save has begun. Leaving must therefore save once more and not rely on the
    // one that is running, or 55 would be lost.
    game().PlayerUnit->MyUnitData->Current_Water = 55;
    game().QuitGame();
    game().QuitGame();   // pressed twice
    wait([] { return Scenes::current() == main_menu_scene; });
    arrive();
    ASSERT_EQ(game().ALL_Datas.size(), 1u);
    // Looked at twice: here in the list that the menu has read, and further down on the player
    // himself after the game goes on.
    EXPECT_EQ(game().ALL_Datas[0]->MyGameData->UnitData_DB.front()->Current_Water, 55);

    game().ContinueGame_Real();
    arrive();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 55);
}

// With a file in the last slot the list is not read anew, and a game just begun isn't in it.
TEST_F(GameFlow, RetryingFindsAGameSavedForTheFirstTimeWhateverIsInTheLastSlot) {
    startSavedGame();
    // The copy fills slot 9, and the list is read while only 0 and 9 exist. The game begun
    // afterwards gets a slot that this list doesn't know.
    fs::copy_file(game().SlotPath(0), game().SlotPath(9));
    game().InitialLoad_ALL_DataPacks();
    startGame();   // the next free slot
    game().PlayerUnit->MyUnitData->Current_Water = 33;
    game().Save(true);
    untilSaved();
    // Spoiled after the save, so that 33 can only come back from the file.
    game().PlayerUnit->MyUnitData->Current_Water = 0;
    game().Retry();
    arrive();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 33);
}

TEST_F(GameFlow, AJourneyRightAfterASaveTakesEverythingAlong) {
    startSavedGame();
    game().Save(true);
    game().PlayerUnit->MyUnitData->Current_Water = 42;   // earned while the save still waits
    game().GoTo_TestZone();
    arrive();
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 42);
}

TEST_F(GameFlow, WhoeverServedThePlayerOnAJourneyDoesntHuntHimThroughAllPlacesAfterwards) {
    startGame();
    // The references tell below whether the raider still exists: one turns false when its unit is
    // gone.
    const Ref<Unit> player = game().PlayerUnit, raider = game().SummonUnit(game().Raider, player->position().xy(), nullptr);
    // The buff is given only when the new unit is ready for it.
    wait([&] { return raider->ThisUnit_Is_Fully_Operatable; });
    raider->AddBuff(BuffManager::instance->Control_1, player);
    game().GoTo_TestZone();
    arrive();
    // Still under control, he has come along on the first journey. Once control has ended he is
    // left behind by the next, and his reference must be empty.
    ASSERT_TRUE(raider);
    wait([&] { return !raider->Controlled; });
    game().GoTo_Desert();
    arrive();
    EXPECT_FALSE(raider);
}

// Its guards are gone for good: nobody else would open it.
TEST_F(GameFlow, WhoeverLeavesWhileABarricadeFallsFindsTheWayOpen) {
    startGame();
    const auto visit = [&](const char* scene) {
        SceneManager::instance->GoToScene(scene, false, 0);
        arrive();
    };
    // Looked up afresh at each call, because the scene and its barricade are built anew with every
    // visit.
    const auto barricade = [&] { return place().object().findBelow("RoadBarricade1"); };
    visit("Scene16_KingsRoad");
    for (const char* guard : {"PostRaider1", "PostRaider2"}) place().GetActorViaID(guard)->MakeItDead();
    // Catches the moment in between: the block is already off, but the barricade itself is still
    // there. Saving and leaving now cuts the fall short, and only the next visit can finish it.
    wait([&] { return !barricade()->findBelow("Block")->isOn(); });
    ASSERT_TRUE(barricade()->isOn());
    game().Save(true);
    visit("TestZone");
    visit("Scene16_KingsRoad");
    wait([&] { return !barricade()->isOn(); });
}

TEST_F(GameFlow, ASaveThatStillWaitsReachesItsOwnGame) {
    startSavedGame();
    game().PlayerUnit->MyUnitData->Current_Water = 42;
    game().Save(true);
    // Leaves while the save is still waiting, and a second game begins right after. Were the save
    // to take its data or its slot only when it runs, the 42 would end up in slot 1 or be missing
    // from slot 0.
    game().QuitGame_WithoutSaving();
    world.frame();
    arrive();
    startSavedGame();
    game().InitialLoad_ALL_DataPacks();
    ASSERT_EQ(game().ALL_Datas.size(), 2u);
    for (const int slot : {0, 1}) EXPECT_EQ(game().ALL_Datas[slot]->MyGameData->UnitData_DB.front()->Current_Water, slot == 0 ? 42 : 0);
}

// Either would put the new game that lies ready in the menu into his slot.
TEST_F(GameFlow, NeitherAJourneyNorASaveGoesOnInTheMenu) {
    startSavedGame();
    game().PlayerUnit->MyUnitData->Current_Water = 42;
    // The place must be known before one can travel to it.
    NodeManager::instance->Reveal_This_Map("Desert");
    // Once a journey and once a leaving is begun while the save is under way, and then the game is
    // left at once without saving. Neither may carry on later.
    for (const bool travels : {true, false}) {
        game().Save(true);
        if (travels) {
            NodeManager::instance->CurrentNode = NodeManager::instance->PlaceOnThePage("Desert");
            NodeManager::instance->FastTravel();
        } else game().QuitGame();   // waits for the save
        game().QuitGame_WithoutSaving();
        // Time enough for a journey or a save that was not called off to show itself, by a changed
        // scene or by the game loaded below.
        world.run(6);
        EXPECT_EQ(Scenes::current(), main_menu_scene);
        game().ContinueGame_Real();
        arrive();
        EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 42);
        // The next round starts with a save of its own, so this one has to be finished.
        untilSaved();
    }
}

// A page opened together with the question covers the menu, and he presses once more.
TEST_F(GameFlow, WhoeverSavesAndLeavesTwiceLosesNothing) {
    startSavedGame();
    game().PlayerUnit->MyUnitData->Current_Water = 42;
    UIManager& ui = *UIManager::instance;
    world.run(1);
    // The question is opened on the menu page and the page is then hidden, so the question stands
    // there alone.
    ui.OpenMenu();
    ui.ShowExitGamePopUp();
    ui.HideMenu();
    // The second press falls into the main menu. It must not save the game that lies ready there
    // over the 42 in the slot.
    for (int press = 0; press < 2; ++press) {
        game().QuitGame();
        world.run(6);
        EXPECT_FALSE(ui.ExitGamePopUp_1->isActive());
    }
    game().ContinueGame_Real();
    arrive();
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 42);
}

TEST_F(GameFlow, ATalkThatBeginsAsHeLeavesIsNotHeardInTheMenu) {
    startSavedGame();
    world.add("- Call\n    Conversation  Conv = [{Context = \"...\"}]");
    UIManager& ui = *UIManager::instance;
    ui.OpenMenu();
    // The talk begins after leaving has been asked for and before the scene has changed. Six
    // seconds later the menu must be there and the talk gone.
    game().QuitGame();
    world.get<Conversation>("Call")->StartThisConv();
    world.run(6);
    EXPECT_TRUE(ui.MainMenu->isActive());
    EXPECT_FALSE(ui.MyConvDisplayer->object().isActive());
}

// He opens one below the question with another finger, or still looks around while his game is saved.
TEST_F(GameFlow, NoPageOfTheGameStandsOverTheMainMenu) {
    startGame();
    UIManager& ui = *UIManager::instance;
    for (const char* card : {"CharacterButton", "AbilityButton", "QuestButton", "CompanionButton", "MapButton", "BagButton", "Settings", "LoadGame"}) {
        // Names the page in whatever fails during this round.
        SCOPED_TRACE(card);
        untilSaved();
        world.run(1);
        ui.OpenMenu();
        // Some pages are still locked in a new game; they are opened by hand, so that each round
        // really has a page to put in the way.
        ui.object().findBelow(card)->get<Button>()->setInteractable(true);
        // The exit question is opened first and a page right after it, as a second finger would
        // do. The question must still be up, or leaving couldn't be confirmed.
        for (const char* button : {"ExitGame", card}) EXPECT_TRUE(Widgets::press(button));
        world.run(0.3);
        ASSERT_TRUE(ui.ExitGamePopUp_1->isActive());
        game().QuitGame();
        // While the game is being saved he takes the question away and opens the page again.
        // Whatever is open by then has to be closed on the way to the menu.
        for (const char* button : {"No", card}) {
            EXPECT_TRUE(Widgets::press(button));
            world.run(0.2);
        }
        world.run(6);
        // Pressed as a widget and not called, so the button has to be found and to answer on the
        // main menu.
        EXPECT_TRUE(Widgets::press("ContinueButton"));
        world.run(0.3);
        game().ContinueGame_Real();
        arrive();
        // A page that stayed open would have kept the time standing still.
        EXPECT_GT(Time::scale(), 0);
    }
}

TEST_F(GameFlow, ADeletedGameDoesNotComeBack) {
    startSavedGame();
    // One save is under way when the game is deleted and another is asked for afterwards. Neither
    // may write the file again, and the message about saving must not stay up.
    game().Save(true);
    game().DeleteData(game().SlotPath(0));
    world.run(1);
    game().Save(true);
    world.run(1);
    EXPECT_FALSE(fs::exists(game().SlotPath(0)));
    EXPECT_FALSE(UIManager::instance->SavingMessage->isOn());
}

// The second press would have answered the question that the first one opened.
TEST_F(GameFlow, WhoeverPressesDeleteTwiceInHasteIsAskedAllTheSame) {
    startSavedGame();
    game().QuitGame();
    world.run(6);
    const DataPackDisplayer& games = *UIManager::instance->DPD;
    game().ContinueGame();
    games.ALL_Data_Displayers.front()->OnClick();
    // Press and release each last a few frames, so that a tap is seen as a tap and two of them as
    // two.
    const auto tap = [&](Key key) {
        Input::press(key);
        world.run(0.06);
        Input::release(key);
        world.run(0.06);
    };
    // Moves the focus on until it reaches the button, at most twenty steps, so the test doesn't
    // depend on where the button comes in the order.
    for (int i = 0; i < 20 && !games.DeleteButton->isPointedAt(); ++i) tap(Key::Tab);
    for (int i = 0; i < 2; ++i) tap(Key::Enter);
    // The question is still open and the file still there: the second Enter has answered nothing.
    EXPECT_TRUE(games.DeletePopUp->isActive());
    EXPECT_TRUE(fs::exists(game().SlotPath(0)));
}

// The stash belongs to all games, the bag to one: they must reach the disk together.
TEST_F(GameFlow, WhatIsPutIntoTheStashIsNeitherDoubledNorLost) {
    startGame();
    const Ref<Unit> player = game().PlayerUnit, stash = game().Player_Safe;
    const Shared<Item> medkits = ItemDataManager::instance->Starter_Pack.back();
    // Adds up the stacks, as the same goods may lie in several places of one bag.
    const auto countIn = [&](Ref<Unit> unit) {
        int count = 0;
        for (const Shared<Item>& item : unit->Inventory) count += item->MyItemData == medkits->MyItemData ? item->Stack : 0;
        return count;
    };
    player->AddItem(medkits);
    const int all = countIn(player);
    untilSaved();
    game().Save(true);
    untilSaved();
    // The stash has to weigh more than the bag at the start, so a weight carried over from one
    // unit to the other would show.
    EXPECT_GT(stash->MyUnitData->Current_CarryWeight, player->MyUnitData->Current_CarryWeight);

    // First without saving, then with it. The order matters: the first round must bring the
    // medkits back into the bag, and the second takes them out of it again.
    for (const bool saves : {false, true}) {
        player->RemoveItem_Type(medkits->MyItemData);
        stash->AddItem(medkits);
        stash->Inventory.back()->Stack = all;
        // This one may not put the stash on the disk alone. In the first round the stash would
        // then hold the medkits while the bag in the older save still had them too.
        game().Save(false);   // as every journey does
        untilSaved();
        if (saves) game().QuitGame();
        else game().QuitGame_WithoutSaving();
        comeBack();
        EXPECT_EQ(countIn(player), saves ? 0 : all);
        EXPECT_EQ(countIn(stash), saves ? all : 0);
    }
}

// He has one body in all games: it was as whole as it could be in the last one.
TEST_F(GameFlow, HealthIsWhatItWasWhateverGameWasPlayedBefore) {
    startSavedGame();
    Unit& player = *game().PlayerUnit;
    game().myData->Inv_Tutorial_Done = true;
    // The new origin counts only after UpdateStat, and only then can health be filled up to it.
    player.MyUnitData->Origin_Max_HP = 1000;
    player.UpdateStat();
    player.RestoreFullHP();
    const float whole = player.MyUnitData->Current_HP;
    game().Save(true);
    untilSaved();
    // Two ways to lower what the body can hold before the saved game is loaded, a buff and poorer
    // origins.
    const std::function<void()> weakened[] = {
        [&] { player.AddBuff(Templates::find<Buff>("EmptyBowl"), &player); },
        [&] {
            // If the loaded health were cut to this older maximum before the saved stats are in,
            // 1000 would come back as 100.
            player.MyUnitData->Origin_Max_HP = 100;
            player.MyUnitData->Origin_THPGen_Ratio = 0.01f;
            player.UpdateStat();
        },
    };
    for (const auto& weaken : weakened) {
        weaken();
        game().QuitGame_WithoutSaving();
        comeBack();
        EXPECT_FLOAT_EQ(player.MyUnitData->Current_HP, whole);
    }
}

// Whoever is thrown back and walks on at once stands in the pit unharmed, and may save there.
TEST_F(GameFlow, APitTakesNobodyAgainWhoHasSavedInIt) {
    startSavedGame();
    SceneManager::instance->GoToScene("Scene22_PazuzuBunker", false, 0);
    arrive();
    Unit& player = *game().PlayerUnit;
    player.DeathByHell = true;   // he has just been thrown back
    // The flag above was set by hand, so he can be put into the pit and stand there without being
    // thrown back.
    player.object().setPosition(Scenes::find("Pit1")->position());
    world.run(0.5);
    // Less than full health, so that a further fall after loading would show as a loss. Healing in
    // the meantime is allowed, therefore at least this much is asked for.
    const float left = player.Current_Max_HP * 0.4f;
    player.MyUnitData->Current_HP = left;
    game().QuitGame();
    comeBack();
    world.run(3);
    EXPECT_NEAR(player.position().x, Scenes::find("Pit1")->position().x, 0.1f);
    EXPECT_GE(player.MyUnitData->Current_HP, left);
}

// Half a second of the hall, and a jump.
TEST_F(GameFlow, WhoeverGoesOnInARoomOfItsOwnSeesItAtOnce) {
    startSavedGame();
    SceneManager::instance->GoToScene("Scene22_PazuzuBunker", false, 0);
    arrive();
    game().PlayerUnit->object().setPosition(Scenes::find("TresureRoom")->findBelow("Arrival")->position());
    world.run(0.5);
    // The path is kept as text, since the object itself doesn't outlive the scene.
    const std::string room = CameraManager::instance->My_V_Cam->border->object().path();
    game().QuitGame();
    wait([] { return Scenes::current() == main_menu_scene; });
    arrive();
    game().ContinueGame_Real();
    // Looks at the camera as soon as the loader has finished, without arrive, because a border
    // that is put right only later is just what must not happen.
    wait([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; });
    EXPECT_EQ(CameraManager::instance->My_V_Cam->border->object().path(), room);
}

// Traders restock while the place is loaded; nobody has played before, or somebody with other luck.
TEST_F(GameFlow, GoodsThatArriveWithASavedGameKnowItsPlayersLuck) {
    startGame();
    game().GoTo_TestZone();
    arrive();
    // Finds the sniper of the present place at each call, as he is another object after loading.
    // He has to be there, since the result is used unchecked.
    const auto sniper = [&] {
        return *std::ranges::find(place().Unit_To_Save_Scene, "ProvingSniper", [](Ref<Unit> unit) { return unit->MyUnitData->Unique_ID; });
    };
    float& luck = game().PlayerUnit->MyUnitData->Origin_Rarity_;
    luck = 1000;   // everybody has something enchanted
    // He is kept out of the saves and his old record is struck from the data. After loading there
    // is nothing to restore him from, and he has to get his goods anew.
    sniper()->DoNotSave = true;
    untilSaved();
    std::erase_if(game().myData->UnitData_DB, [](const auto& record) { return record->Unique_ID == "ProvingSniper"; });
    game().Save(true);
    untilSaved();
    // Luck is 1000 in the save but 0 in memory when loading begins. Goods handed out before the
    // player's record is in would be rolled with the 0.
    luck = 0;
    game().PlayerUnit->UpdateStat();
    game().QuitGame_WithoutSaving();
    comeBack();
    EXPECT_TRUE(sniper()->MyUnitData->AlreadyEnchanted);
}

TEST_F(GameFlow, WhoCanNotBeSavedStaysInTheGame) {
    startSavedGame();
    fs::remove(game().SlotPath(0));
    // A folder with something in it takes the place of the file, so it can't be replaced by one
    // and the save has to fail.
    fs::create_directories(game().SlotPath(0) + "/in the way");
    game().QuitGame();
    world.run(2);
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    EXPECT_FALSE(UIManager::instance->SavingMessage->isOn());
    EXPECT_TRUE(UIManager::instance->ExitGamePopUp_2->isActive()) << "and can leave without saving";
    // Tells the test world that the failure about this slot belongs here.
    world.expectError("Save0");
}

TEST_F(GameFlow, ClosingTheWindowRightAfterSavingLosesNothing) {
    startSavedGame();
    game().PlayerUnit->MyUnitData->Current_Water = 99;
    game().Save(true);
    // Called without a single frame after Save, so whatever still waits must be written in here.
    // The file itself is then read, not the game in memory.
    game().onDestroy();
    EXPECT_EQ(game().Load_PC(game().SlotPath(0))->MyGameData->UnitData_DB.front()->Current_Water, 99);
}

TEST_F(GameFlow, RetryingGoesBackToTheSaveInEverything) {
    startSavedGame();
    // The save is made with no revival left, so the 2 that is found after Retry is given by Retry
    // and not by the file.
    game().myData->ReviveCount = 0;
    game().Save(true);
    untilSaved();
    game().PlayerUnit->MyUnitData->Current_Water = 99;
    game().Companions[1]->MyUnitData->Companion_Unlocked = true;   // met after the save
    game().Retry();
    // Checked before arriving, as these are set at once when Retry is called and not when the
    // scene is there.
    EXPECT_TRUE(game().Player_Pressed_Retry);
    EXPECT_EQ(game().myData->ReviveCount, 2) << "who falls gets up again, also when he had none left";
    arrive();
    EXPECT_EQ(game().PlayerUnit->MyUnitData->Current_Water, 0);
    EXPECT_FALSE(game().Companions[1]->MyUnitData->Companion_Unlocked);
}

TEST_F(GameFlow, WhatWasAboutToComeEndsWithItsGame) {
    startSavedGame();
    const std::size_t carried = game().PlayerUnit->Inventory.size();
    // From here to OnYesRelease, several things are set going that end only later: a bonus, a map,
    // a lesson, a reward and a release. Retry has to call them off.
    UIManager::instance->Display_BossKillBonusScreen();
    UIManager::instance->UnlockMap();
    UIManager::instance->LevelUpTutorialCheck();
    game().PBR_GiveReward();
    UIManager::instance->OnYesRelease();
    game().Retry();
    EXPECT_FALSE(UIManager::instance->ResqueLoopIsRunning) << "whoever follows him in that game isn't home yet";
    arrive();
    // Ten seconds in the loaded game give each of them the time to turn up after all.
    world.run(10);
    EXPECT_TRUE(game().PlayerUnit->Buffs.empty()) << "that boss still lives";
    EXPECT_FALSE(game().myData->InGameMenu_Map_Unlocked);
    EXPECT_FALSE(UIManager::instance->LevelUp_Tutorial->isOn()) << "he hasn't reached that level";
    EXPECT_EQ(game().PlayerUnit->Inventory.size(), carried);
}

TEST_F(GameFlow, NewsOfTheGameThatWasLeftIsNoNewsInAnEarlierSave) {
    startSavedGame();
    UIManager& ui = *UIManager::instance;
    // The first is shown at once and the second goes into the waiting list, which Retry has to
    // empty.
    for (const char* notice : {"Sold", "Bought"}) ui.DebugDisplayThis(notice);   // one waits
    restart(ui.LevelUpMessage);
    ui.QuestUpdated = true;
    MapManager& map = *game().MyMM;
    map.Activate();   // where he knows no region yet
    // The first place on the map is marked as new by hand and the map is closed, so the mark is
    // left over when the game is loaded.
    map.MyWorldMapNodes.front()->Newly_Revealed = true;   // but one, and has not looked at it
    map.object().setOn(false);
    world.run(0.5);
    ASSERT_TRUE(ui.LevelUpMessage->isOn());
    ui.OpenMenu();
    game().Retry();
    world.frame();
    arrive();
    EXPECT_FALSE(ui.LevelUpMessage->isOn()) << "it begins anew when the play screen comes back";
    EXPECT_TRUE(ui.WaitingList_DD2.empty());
    EXPECT_FALSE(ui.QuestUpdated) << "a light on the button of the log";
    // Now the loaded game knows a region, and opening the map must mark none of its places as new.
    game().myData->Revealed_Maps.push_back("Desert");
    map.Activate();
    EXPECT_TRUE(std::ranges::none_of(map.MyWorldMapNodes, &WorldMapNode::Newly_Revealed)) << "in this game he has known it for long";
}

TEST_F(GameFlow, RetryingWithoutASavedGameLeadsToTheMenu) {
    startSavedGame();
    fs::remove(game().SlotPath(0));
    game().Retry();
    world.frame();
    arrive();
    EXPECT_EQ(Scenes::current(), main_menu_scene);
}

TEST_F(GameFlow, WhoeverCopiesHisGamesFindsThemAll) {
    startSavedGame();
    // Nine copies make ten files, more than the five that NewGame allows. The list must show them
    // nevertheless.
    for (int slot = 1; slot < 10; ++slot) fs::copy_file(game().SlotPath(0), game().SlotPath(slot));
    game().GoTo_MainMenu();
    game().ContinueGame();
    EXPECT_EQ(UIManager::instance->DPD->Activated_Data_Displayers.size(), 10u);
}

TEST_F(GameFlow, ThePlayerHearsOfAGameThatCanNotBeRead) {
    // A file cut short in slot 3, the only one there is, so the list has to end up empty.
    replaceWhole(game().SlotPath(3), "half a ga");
    game().GoTo_MainMenu();
    EXPECT_TRUE(UIManager::instance->Message_PopUp->isOn());
    EXPECT_TRUE(game().ALL_Datas.empty()) << "it takes no place from a new one";
    world.expectError("Save3");
}

// It holds what all games share.
TEST_F(GameFlow, ThePlayerHearsOfAProfileThatCanNotBeRead) {
    replaceWhole(dataFolder() / "Profile", "half a profile");
    game().Load_Profile();
    game().GoTo_MainMenu();
    EXPECT_TRUE(UIManager::instance->Message_PopUp->isOn());
    world.expectError("Profile");
}

struct NowhereToSave : LaunchTest {
    // On Unix /dev/null is no folder, so nothing can be created below it and each attempt to save
    // fails.
    NowhereToSave() : LaunchTest("/dev/null/saves") {}
};

TEST_F(NowhereToSave, TheGameSaysSoAndIsPlayed) {
    EXPECT_TRUE(UIManager::instance->Message_PopUp->isOn());
    startGame();
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");

    // whoever saves and leaves hears once more that he loses it
    game().QuitGame();
    // The failure comes first and the question about leaving without saving after it; until that
    // is answered he stays where he is.
    wait([&] { return game().SaveFailed; });
    wait([] { return UIManager::instance->ExitGamePopUp_2->isOn(); });
    EXPECT_EQ(Scenes::current(), "Scene01_Lab");
    world.expectError("Save0");
}

struct Closing : GameFlow {
    using enum engine::WindowManners::Answer;
    ~Closing() { askBeforeLeaving(false); }   // the next one who leaves doesn't mean the window
};

// Follows the answers through one evening: close at once in the menu, not yet while loading, then
// a question that stops the time, and close after all when the window is closed again over the
// open question.
TEST_F(Closing, TheWindowAsksFirstWhileAGameRuns) {
    EXPECT_EQ(whenWindowCloses(), Close) << "in the main menu nothing is lost";
    startGame();
    game().GoHome();
    arrive();
    EXPECT_EQ(whenWindowCloses(), NotYet) << "behind the loading screen nobody sees a question";
    wait([] { return !LoadingScreen::Instance->object().isActive(); });
    ASSERT_EQ(whenWindowCloses(), Asks);
    EXPECT_TRUE(UIManager::instance->ExitGamePopUp_1->isActive());
    EXPECT_EQ(Time::scale(), 0);
    EXPECT_EQ(whenWindowCloses(), Close) << "who closes it twice means it";

    // Leaving was asked for by the window, so once the save is done the program itself ends
    // instead of going to the menu.
    game().QuitGame();
    wait([] { return World::current().quitRequested; });
    EXPECT_TRUE(fs::exists(game().SlotPath(0)));
}

TEST_F(Closing, TheDogIsNamedFirst) {
    startGame();
    game().GoHome();
    arrive();
    wait([] { return !LoadingScreen::Instance->object().isActive(); });
    // While the dog has no name the game can't be saved, so the window goes straight to the
    // question about leaving without saving.
    UIManager::instance->Open_Doggy_Name_Setter();
    ASSERT_EQ(whenWindowCloses(), Asks);
    EXPECT_TRUE(UIManager::instance->ExitGamePopUp_2->isActive()) << "he is asked only once";
}

TEST_F(Closing, NobodySavesAndLeavesBeforeHisChests) {
    startGame();
    game().GoHome();
    arrive();
    wait([] { return !LoadingScreen::Instance->object().isActive(); });
    // Completing this quest brings up the screen with the chests. Until it is dealt with, saving
    // is refused, and the window can only offer to leave without it.
    Ref<Quest> quest = QuestManager::instance->QueryThisQuest("Hunger3");
    quest->Add();
    quest->Complete();
    wait([] { return UIManager::instance->MyMSS->object().isActive() && !LoadingScreen::Instance->object().isActive(); });
    ASSERT_EQ(whenWindowCloses(), Asks);
    EXPECT_TRUE(UIManager::instance->ExitGamePopUp_2->isActive()) << "the next game would know neither them nor what follows";

    UIManager::instance->ExitGamePopUp_2->setOn(false);
    game().Continue_Main_Quest();
    // Once the story goes on, saving is allowed again.
    EXPECT_TRUE(game().CheckCanSave());
}

// He saves, looks into another window and turns the machine off.
TEST_F(Closing, WhatWasJustSavedIsOnTheDiskBeforeTheGameRests) {
    startSavedGame();
    // Removed first, so that a file found afterwards must be the new one.
    fs::remove(game().SlotPath(0));
    game().Save(true);
    // No frame runs between Save and this call, so the waiting save has to be carried out in here
    // to its end.
    finishSaving();
    EXPECT_TRUE(fs::exists(game().SlotPath(0)));
    EXPECT_FALSE(game().Saving);
}

// --- units that are saved with their scene and made again from their template

struct MadeAgain : GameFlow {
    Ref<Unit> warden() { return place().Unit_To_Save_Scene.front(); }
    // Counts by identity and not by object, so a second copy beside the restored one is found.
    // Entries whose unit is gone are skipped.
    std::vector<Ref<Unit>> wardensInPlay() {
        std::vector<Ref<Unit>> found;
        for (Ref<Unit> unit : place().Active_Units)
            if (unit && unit->object().isActive() && unit->MyUnitData->Unique_ID == "LabWarden") found.push_back(unit);
        return found;
    }
    void expectOneWarden(float water) {
        // Stops here if there isn't exactly one, as front would be taken from an empty list
        // otherwise.
        ASSERT_EQ(wardensInPlay().size(), 1u) << "in " << Scenes::current();
        EXPECT_EQ(wardensInPlay().front()->MyUnitData->Current_Water, water);
    }
};

TEST_F(MadeAgain, TheyStandWhereTheyWereLeftAndOnlyOnce) {
    startGame();
    warden()->MakeThisUnitHyperSave();
    warden()->MyUnitData->Current_Water = 33;
    warden()->object().setPosition({0.7f, 0, 0});
    // Three round trips, because a copy may be added only at a later visit, when the unit has
    // already been restored once.
    for (int visits = 0; visits < 3; ++visits) {
        game().GoTo_TestZone();
        arrive();
        game().GoTo_Scene01();
        arrive();
        expectOneWarden(33);
        EXPECT_NEAR(wardensInPlay().front()->position().x, 0.7f, 0.05f);
    }
}

// He may have gone across the place with the player before, or have waited while that one looked at a map.
TEST_F(MadeAgain, AFollowerWhoFallsStaysWhereHeFell) {
    startGame();
    const Ref<Unit> follower = warden(), player = game().PlayerUnit;
    // The follower needs both, the mark in his own data and a place in the player's list.
    follower->MyUnitData->Follow_Player_Beyond_Scene = true;
    player->Temporary_Followers = {follower};
    // A lift whose destination is the place itself, so that the two are moved by it without a
    // change of scene. Only when that is over does the follower fall.
    Interactable& lift = place().object().add<Interactable>();
    lift.isLiTE = true;
    lift.LiTE_Destination = &place().object();
    player->PortalTarget = &lift;
    UIManager::instance->Move_Move();
    wait([] { return !UIManager::instance->PortalMoving; });

    follower->MyUnitData->Alive = false;
    game().GoTo_TestZone();
    arrive();
    // A dead one leaves the list and his object goes with the scene; the reference turns false
    // because nothing has carried him along.
    EXPECT_TRUE(player->Temporary_Followers.empty());
    EXPECT_FALSE(follower);
}

// He was promised it, and the way home lies right beside the way out.
TEST_F(MadeAgain, WhoeverIsSetFreeGoesAlsoWhenThePlayerDoesntWaitForHisThanks) {
    startGame();
    warden()->MakeThisUnitHyperSave();
    game().PlayerUnit->PrisonersToRelease = {warden()};
    UIManager::instance->Current_RP = &place().object().add<MercReleasePoint>();
    const float before = game().PlayerUnit->MyUnitData->Current_EXP;
    UIManager::instance->OnYesRelease();
    // The release is under way, and a save and a journey are begun before its thanks are over. The
    // reward must still arrive in the other place, and the prisoner must not be found again in the
    // old one.
    untilSaved();
    game().Save(false);
    game().GoTo_TestZone();
    arrive();
    world.run(3);
    EXPECT_GT(game().PlayerUnit->MyUnitData->Current_EXP, before);
    game().GoTo_Scene01();
    arrive();
    EXPECT_TRUE(wardensInPlay().empty());
}

TEST_F(MadeAgain, WhoeverFollowsThePlayerIsNeverLeftBehindNorDoubled) {
    startGame();
    const Ref<Unit> follower = warden();
    follower->MakeThisUnitHyperSave();
    follower->MyUnitData->isMerc = follower->MyUnitData->Follow_Player_Beyond_Scene = true;
    follower->MyUnitData->Current_Water = 33;
    game().PlayerUnit->Temporary_Followers = {follower};
    // Far from the player, so he would be left behind if only those nearby were taken along.
    follower->object().setPosition({9, 0, 0});
    game().GoTo_TestZone();
    arrive();
    expectOneWarden(33);
    const float apart = distance(follower->position().xy(), game().PlayerUnit->position().xy());
    EXPECT_LT(apart, 1) << "nor does he stand where he stood in the last place";
    EXPECT_GT(apart, 0.2f) << "nor in the player, who has come in by a wall";

    game().QuitGame();
    // The same one must survive three ways of building the scene: a journey, a saved game and a
    // retry. Each time his data comes with him and he stands there once.
    comeBack();
    expectOneWarden(33);
    game().Retry();
    arrive();
    expectOneWarden(33);
    EXPECT_EQ(game().PlayerUnit->Temporary_Followers.size(), 1u);

    game().GoTo_Scene01();
    arrive();
    expectOneWarden(33);   // and not the one that the scene was built with
    // The one in the list must be the very object that stands in the place, not merely one with
    // the same data.
    EXPECT_EQ(game().PlayerUnit->Temporary_Followers, wardensInPlay());
}

}  // namespace
