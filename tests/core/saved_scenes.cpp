// What a save keeps of a scene, and what the next visit makes of it.
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/numbers/dates.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"
#include "world/encounters/dig_spot.h"
#include "world/encounters/roadside.h"
#include "world/encounters/spawning.h"
#include "world/environment/door.h"

namespace {

using std::chrono::minutes, std::chrono::seconds;

// A test names what is to be kept in the lists of the scene, saves, puts the live things back as a
// fresh scene would have them, and loads. Both references are taken once, so they hold only while
// the manager keeps the same myData.
struct SavedScene : testing::Test {
    TestGame game{"player"};
    SceneLoader& scene = *SceneLoader::instance;
    GameData& saved = *GameManager::instance->myData;
    const LocalTime start = *dateFromText("2031-04-09 17:05:00");

    SavedScene() { after(seconds(0)); }
    // The clock is shared by the whole program, so the tests that follow need the real one back.
    ~SavedScene() override { WallClock::useSystem(); }

    // Counts from the start, not from the last call: after(minutes(50)) and then
    // after(minutes(60)) lie ten minutes apart.
    void after(seconds time) { WallClock::set(start + time); }
    void save() { game.manager().Save_Unit_Data(); }

    // The scene is built anew, with everything switched on, before the save has its say.
    void visitAgain() {
        // With everything on beforehand, a thing that is off afterwards was switched off by the
        // load.
        for (Ref<Object> thing : scene.Objects_To_OnOff_Sync) thing->setOn(true);
        scene.Load_GameObject_OnOff();
        scene.Load_Animators();
        scene.Load_Doors();
    }
};

TEST_F(SavedScene, UsedUpThingsComeBackAfterTheirHours) {
    // Equal bounds take chance out of the waiting time: the berries need exactly one hour. The
    // lamp has no Interactable and so no time at which it returns.
    game.add(R"(
        - Lamp
        - Berries
            Interactable  Time_Based_Save = true, NeededReEnableTime_Min = 1, NeededReEnableTime_Max = 1
    )");
    const Ref<Object> lamp = game.object("Lamp"), berries = game.object("Berries");
    scene.Objects_To_OnOff_Sync = {lamp, berries};
    lamp->setOn(false);
    berries->setOn(false);
    save();
    after(minutes(50));
    // If this save started the hour anew, the berries would be due at minute 110 and the check at
    // minute 60 would fail.
    save();   // the hour goes on

    after(minutes(59));
    visitAgain();
    EXPECT_FALSE(lamp->isOn() || berries->isOn());
    after(minutes(60));
    // The second round loads the same record again after its time has run out. The berries must
    // not vanish because the first visit has already dealt with it.
    for (const char* visit : {"first", "without a save in between"}) {
        visitAgain();
        EXPECT_TRUE(berries->isOn()) << visit;
        EXPECT_FALSE(lamp->isOn()) << visit;
    }
}

// Otherwise one digs once, goes through a door and back, and digs again.
TEST_F(SavedScene, AHoleThatWasBegunHoldsNothingUntilTheNextDay) {
    game.add(R"(
        - Hole  use DigSpot
            Event_Unearth  Untouched = Earth
            - Filling
                - Earth  use Untouched
    )");
    // Only the earth is in the list. That the filling goes too has to come from the hole itself.
    scene.Objects_To_OnOff_Sync = {game.object("Earth")};
    save();
    const auto isFull = [this] {
        // Puts the filling back as a newly built scene has it, so that the answer depends on the
        // load alone.
        game.object("Filling")->setOn(true);
        visitAgain();
        return game.object("Filling")->isOn();
    };
    EXPECT_TRUE(isFull());
    game.get<Event_Unearth>("Hole")->Unearthf();
    save();
    after(minutes(60));
    EXPECT_FALSE(isFull());
    // From 17:05, one hour later is still the same evening, while 31 hours later it is 00:05 two
    // dates on.
    after(minutes(31 * 60));
    EXPECT_TRUE(isFull());
}

TEST_F(SavedScene, ACampStaysEmptyOnlyWhenAllOfItsPeopleAreDead) {
    game.enter("raider at 1; cook at 2");
    game.add(R"(
        - Camp  off
            RandomEncounterScript  TimeBaseSave = true, TBS_Min = 1, TBS_Max = 1
    )");
    const Ref<Object> camp = game.object("Camp");
    // The camp has not run, so its people are handed to it here. It is off from the beginning,
    // which for a plain object would be enough to be saved as off; here the state of these two
    // decides.
    camp->get<RandomEncounterScript>()->CreatedUnits = {game.unit("raider"), game.unit("cook")};
    scene.Objects_To_OnOff_Sync = {camp};
    game.unit("raider")->MyUnitData->Alive = false;
    save();
    EXPECT_TRUE(saved.GO_DB.empty()) << "the cook lives";

    // A living cook in the player's team no longer holds the camp, but he isn't dead either. No
    // record may be made, and the camp stays on at the next visit.
    game.unit("cook")->Controlled = true;
    game.unit("cook")->MyUnitData->Team = player_team;
    save();
    visitAgain();
    EXPECT_TRUE(camp->isOn()) << "he only serves the player";
    // The visit has switched it on, and the next save must find it off again.
    camp->setOn(false);

    // Now both are dead and the hour starts with this save, still at minute 0. Hence the camp is
    // empty at 59 and back at 60.
    game.unit("cook")->MyUnitData->Alive = false;
    save();
    after(minutes(59));
    visitAgain();
    EXPECT_FALSE(camp->isOn());
    after(minutes(60));
    visitAgain();
    EXPECT_TRUE(camp->isOn());
}

TEST_F(SavedScene, DoorsAndAnimatorsKeepTheLastSaveWhateverHappensAfterIt) {
    game.add(R"(
        - Shutter  use SlidingDoor
            Door  MyDoorData.ID = Shutter
        - Fan  use SlidingDoor
    )");
    const Ref<Door> door = game.get<Door>("Shutter");
    const Ref<Animator> fan = game.get<Door>("Fan")->MyAnimator;
    // The lists may hold empty references, and both saving and loading have to pass over them.
    scene.DoorsToSave = {door, nullptr};
    scene.Animators_To_Sync = {fan, nullptr};
    // Three rounds go both ways, so each later save has to overwrite a record that says the
    // opposite.
    for (const bool open : {true, false, true}) {
        door->MyDoorData->Opend = open;
        fan->setInteger("AnimInt", open ? 3 : 0);
        save();
        // Changing the live door and animator after the save shows that the record holds values of
        // its own. The 1 is neither of the two saved numbers, so a load that does nothing is
        // noticed.
        door->MyDoorData->Opend = !open;
        fan->setInteger("AnimInt", 1);
        visitAgain();
        EXPECT_EQ(door->MyDoorData->Opend, open);
        // The test never sets this animator: the load has to derive its number from the door, 3
        // for open and 0 for shut.
        EXPECT_EQ(door->MyAnimator->integer("AnimInt"), open ? 3 : 0);
        EXPECT_EQ(fan->integer("AnimInt"), open ? 3 : 0);
    }
    // Three saves leave one record each, and the empty references leave none.
    EXPECT_EQ(saved.DD_DB.size(), 1u);
    EXPECT_EQ(saved.AN_DB.size(), 1u);
}

// --- units

TEST_F(SavedScene, EveryKindOfUnitIsRememberedInItsOwnWay) {
    game.enter("guard; fallen; gone; captain; chest; passerby; friend team 5; stranger");
    const auto unit = [&](const char* name) -> Unit& { return *game.unit(name); };
    // Three dead units, three outcomes: a body that still lies there keeps its full record, one
    // that is switched off leaves only its id, and one that can die only once goes to the
    // Kill_List.
    for (const char* name : {"fallen", "gone", "captain"}) unit(name).MyUnitData->Alive = false;
    unit("gone").object().setOn(false);
    unit("captain").Can_Only_Die_Once = true;
    unit("chest").OnEnable_Lootable = true;
    unit("passerby").DoNotSave = true;
    unit("friend").isCompanion = unit("stranger").isCompanion = true;
    unit("friend").MyUnitData->Companion_Unlocked = true;
    game.manager().InitialData_Is_Set = true;
    game.manager().UnitsToSave = {game.player(), game.unit("friend"), game.unit("stranger")};
    for (const char* name : {"guard", "fallen", "gone", "captain", "chest", "passerby"}) scene.Unit_To_Save_Scene.push_back(game.unit(name));

    // The second round must renew the records in place. Appending would double the names, and
    // skipping known ones would leave the water at 5.
    for (const int water : {5, 7}) {
        unit("guard").MyUnitData->Current_Water = static_cast<float>(water);
        save();
        std::string records;
        for (const Shared<UnitData>& record : saved.UnitData_DB) records += record->Unique_ID + ' ';
        // Those in UnitsToSave come first and those of the scene after them, which puts the guard
        // at index 2. The stranger is a companion who isn't unlocked, so he is missing.
        EXPECT_EQ(records, "player friend guard fallen ");
        EXPECT_EQ(saved.NoNeedToLoadUnits, std::vector<std::string>{"gone"});
        EXPECT_EQ(saved.Kill_List, std::vector<std::string>{"captain"});
        ASSERT_EQ(saved.Inv_DB.size(), 1u);
        EXPECT_EQ(saved.Inv_DB.front()->ID, "chest");
        EXPECT_EQ(saved.UnitData_DB[2]->Current_Water, water);
    }
    EXPECT_EQ(saved.UnitData_DB[1]->Team, 1) << "a friend stays one";

    unit("friend").MyUnitData->Companion_Unlocked = false;
    // This record is put in by hand, as if an earlier game had known him. He is as locked as the
    // friend is now, yet the save drops the friend's record and keeps his, so the guard moves up
    // from index 2 to 1.
    saved.UnitData_DB.push_back(unit("stranger").MyUnitData->ShallowCopy());
    save();
    EXPECT_EQ(saved.UnitData_DB[1]->Unique_ID, "guard") << "his record would bring back a friend who has left for good";
    EXPECT_EQ(saved.UnitData_DB.back()->Unique_ID, "stranger") << "what is known of whom he hasn't met stays";
}

// Whoever leaves one thing in a box finds that one, and the lid open.
TEST_F(SavedScene, ABoxStaysAsThePlayerLeftIt) {
    game.enter("chest");
    Unit& chest = *game.unit("chest");
    chest.OnEnable_Lootable = true;
    scene.Unit_To_Save_Scene = {&chest};
    const auto beans = [] { return newItem(ItemDataManager::instance->QueryItem("CannedBeans")); };
    chest.Inventory = {beans(), beans(), beans()};
    save();
    // One thing is taken after the first save, so the second must replace the record of three with
    // one of two.
    chest.Inventory.pop_back();
    chest.MyUnitData->AlreadyUnlocked = true;
    save();
    ASSERT_EQ(saved.Inv_DB.size(), 1u);

    // The box is full and locked again, as the scene builds it. The load has to replace these
    // three: keeping them would give three, and adding to them five.
    chest.Inventory = {beans(), beans(), beans()};
    chest.MyUnitData->AlreadyUnlocked = false;
    game.manager().Load_Inv_Data(&chest);
    EXPECT_EQ(chest.Inventory.size(), 2u);
    EXPECT_TRUE(chest.MyUnitData->AlreadyUnlocked);
}

TEST_F(SavedScene, NothingGrowsInABoxThatTheSaveKnows) {
    const Shared<Inv_Save> empty = makeShared<Inv_Save>();
    game.manager().InvDic["box"] = empty;
    // One empty box might be mere luck, so it is tried ten times.
    for (int visit = 0; visit < 10; ++visit) {
        // Each box gets a new name so that the lookup finds the newest, while all share the id and
        // thus the same empty record.
        const std::string name = "Box" + std::to_string(visit);
        game.add("- " + name + "  use LuckyBox\n    Unit  MyUnitData.Unique_ID = box\n");
        const Ref<Unit> box = game.unit(name);
        // The record is loaded before the box is set up, and the set-up must respect it and not
        // fill the box.
        game.manager().Load_Inv_Data(box);
        game.setUp(box);
        EXPECT_TRUE(box->Inventory.empty()) << "at visit " << visit;
    }
}

// A new player who loads before the first chest opens: he found a club that does no damage.
TEST_F(SavedScene, WhatLiesInABoxThatAppearsLaterHasItsFigures) {
    // The box is inside something that is off, so it is saved and loaded before it has ever been
    // shown. The text gives its club only a kind and a number, not its damage.
    game.add("- Hoard  off\n    - box  use PackedBox\n        Unit  MyUnitData.Unique_ID = box, Inventory = [{MyItemData = BaseballBat, Stack = 1}]");
    Unit& box = *game.unit("box");
    scene.Unit_To_Save_Scene = {&box};
    save();
    game.manager().InvDic["box"] = saved.Inv_DB.at(0);
    game.manager().Load_Inv_Data(&box);
    // Only now does the box appear. The club must get its damage at this point, although a record
    // has been loaded, and must not be there twice.
    game.object("Hoard")->setOn(true);
    ASSERT_EQ(box.Inventory.size(), 1u);
    EXPECT_GT(box.Inventory.front()->Actual_Damage, 0);
}

// What a beaten boss guards isn't there before. No save takes it for emptied.
TEST_F(SavedScene, ABoxThatAppearsLaterIsFilledThen) {
    game.add("- Hoard  off\n    - box  use LuckyBox\n        Unit  MyUnitData.Unique_ID = box");
    Unit& box = *game.unit("box");
    scene.Unit_To_Save_Scene = {&box};
    save();
    // Unlike the packed box, this one holds nothing while it is off. An inventory record now would
    // say that it had been emptied, and it would stay empty at later visits.
    EXPECT_TRUE(saved.Inv_DB.empty());
    game.object("Hoard")->setOn(true);
    // The filling needs the box to be on and the game to run for a while.
    game.run(1);
    EXPECT_TRUE(box.Lootable);
    EXPECT_TRUE(saved.NoNeedToLoadUnits.empty());
    save();
    EXPECT_EQ(saved.Inv_DB.size(), 1u);
}

// At the second return his body is switched off until somebody looks for it.
TEST_F(SavedScene, WhatWasLeftOnABodyIsKeptUntilItIsTaken) {
    game.enter("raider");
    Unit& raider = *game.unit("raider");
    scene.Unit_To_Save_Scene = {&raider};
    raider.MyUnitData->Alive = false;
    raider.Inventory = {newItem(ItemDataManager::instance->QueryItem("CannedBeans"))};
    // Dead and switched off would count as gone, if it weren't for the beans in his bag.
    raider.object().setOn(false);
    save();
    EXPECT_TRUE(saved.NoNeedToLoadUnits.empty());
    // With the bag empty nothing is left to come back for, so the id alone is enough.
    raider.Inventory.clear();
    save();
    EXPECT_EQ(saved.NoNeedToLoadUnits, std::vector<std::string>{"raider"});
}

// The game saves itself as soon as the contract is signed, and she takes two seconds to go.
TEST_F(SavedScene, WhoeverFadesAwayIsGoneInTheNextGame) {
    game.enter("clerk at 1; cook at 1.5");
    scene.Unit_To_Save_Scene = {game.unit("clerk"), game.unit("cook")};
    // No time passes between this and the save, so both are still fading. The save must not wait
    // for the end of it to count the clerk as gone.
    for (const char* name : {"clerk", "cook"}) game.unit(name)->Disintegrate_Gradually(false);
    game.unit("cook")->AddItem(newItem(ItemDataManager::instance->QueryItem("CannedBeans")));
    save();
    EXPECT_EQ(saved.NoNeedToLoadUnits, std::vector<std::string>{"clerk"});
    ASSERT_EQ(saved.UnitData_DB.size(), 1u) << "his bag is kept";
    EXPECT_FALSE(saved.UnitData_DB.back()->Alive);
}

TEST_F(SavedScene, WhoIsOnlyKnockedDownStandsAtTheNextVisit) {
    game.enter("elder");
    const Ref<Unit> elder = game.unit("elder");
    // Both marks are set at once, and the first one wins: he can't be killed, so he must not be
    // listed as killed.
    elder->isEseential = elder->Can_Only_Die_Once = true;
    elder->MyUnitData->Alive = false;
    elder->MyUnitData->Current_HP = 0;
    scene.Unit_To_Save_Scene = {elder};
    save();
    EXPECT_TRUE(saved.Kill_List.empty());
    elder->Can_Only_Die_Once = false;
    save();
    ASSERT_EQ(saved.UnitData_DB.size(), 1u);
    // The record is put right on its way into the save, alive and with some health, while the live
    // unit stays as it is.
    EXPECT_TRUE(saved.UnitData_DB.front()->Alive);
    EXPECT_GT(saved.UnitData_DB.front()->Current_HP, 0);
    EXPECT_FALSE(elder->MyUnitData->Alive) << "here he still lies";

    elder->isEseential = false;   // his story has let him go
    elder->Can_Only_Die_Once = true;
    save();
    EXPECT_EQ(saved.Kill_List, std::vector<std::string>{"elder"});
}

TEST_F(SavedScene, WhoeverWasCalledIntoAFightAndFellStaysDown) {
    game.enter("attacker");
    const Ref<Unit> attacker = game.unit("attacker");
    attacker->MyUnitData->POWER_ON = true;
    attacker->MyUnitData->Current_HP = 0;
    // With no health left, this check is what fells him. Switching him off and initializing him
    // afterwards is the order that could bring him back to his feet.
    attacker->DeathCheck(game.player(), {}, {}, {});
    attacker->object().setOn(false);
    game.manager().InitializeThisUnit(attacker);
    // Gives anything that the initializing has put off the time to happen before the check.
    game.run(1);
    EXPECT_FALSE(attacker->object().isOn());
}

// Merchants of a freed town aren't there until its story shows them. They had no health left then, and fell at a touch.
TEST_F(SavedScene, WhoeverAppearsLaterHasTheHealthThatTheSaveKnows) {
    game.enter("seller at 1 team 1");
    scene.Unit_To_Save_Scene = {game.unit("seller")};
    const float health = game.unit("seller")->MyUnitData->Current_HP;
    // Without this, the comparison at the end could hold with zero on both sides.
    ASSERT_GT(health, 0);
    save();
    // The object has another name but the same id, so it takes over the seller's record. It starts
    // switched off, like somebody whose story hasn't shown him yet.
    game.add(R"(
        - NextVisit  use Human  at 2 0  off
            Unit  MyAI = None, MyUnitData.Unique_ID = seller
    )");
    const Ref<Unit> seller = game.unit("NextVisit");
    // He is loaded and set up while off, then switched on and set up once more. None of these
    // steps may put his health back to what the scene gives him.
    game.manager().Load_Unit_Data(seller);
    game.setUp(seller);
    seller->object().setOn(true);
    game.setUp(seller);
    EXPECT_EQ(seller->MyUnitData->Current_HP, health);
}

// A fight had taken them away. From then on one sat in the air, and another hammered at nothing.
TEST_F(SavedScene, WhoeverWorksThereIsBackAtItAtTheNextVisit) {
    // Each of the others lacks one thing: the idler has no work to return to, and the robber has
    // work but belongs to another team. Only the smith has both.
    game.enter("smith at 3 team 1; idler at 3.5 team 1; robber at 4 team 2");
    for (const char* name : {"smith", "robber"}) game.unit(name)->MyUnitData->Special_IdleAnimCommand = "Hammer";
    for (const char* name : {"smith", "idler", "robber"}) {
        const Ref<Unit> unit = game.unit(name);
        const Vec3 place = unit->position(), away = place + Vec3{2, 0, 0};
        // Taken before the save, so that it can stand in below for the data of a newly built
        // scene.
        const Shared<UnitData> asBuilt = unit->MyUnitData->ShallowCopy();
        scene.Unit_To_Save_Scene = {unit};
        unit->object().setPosition(away);
        save();
        unit->object().setPosition(place);
        // Place and data are as the scene builds them. The load then moves the idler and the
        // robber two further on, where they were saved, and leaves the smith at his work.
        unit->MyUnitData = asBuilt;
        game.manager().Load_Unit_Data(unit);
        EXPECT_FLOAT_EQ(unit->position().x, unit == game.unit("smith") ? place.x : away.x) << name;
    }
}

// The place shows him at work, out of everybody's reach, as on the first visit.
TEST_F(SavedScene, WhoeverHasTurnedOnThePlayerCanStillBeFoughtAtTheNextVisit) {
    game.enter("oiler at 3 team 1; officer at 3.5 team 1; neighbour at 4 team 1");
    scene.Unit_To_Save_Scene = {game.unit("oiler"), game.unit("officer"), game.unit("neighbour")};
    attackPlayer(game.unit("oiler"));
    game.manager().SwitchThisUnitTeam_Perma(game.unit("officer"), everybodys_enemy);   // as some talks end
    game.manager().SwitchThisUnitTeam(game.unit("neighbour"), everybodys_enemy);       // out of his mind, for a while
    save();
    for (const Ref<Unit>& unit : scene.Unit_To_Save_Scene) {
        // The scene builds all three as friendly and out of reach. The load may lift that only
        // where the quarrel was meant to last; the neighbour's change of team was for a while, so
        // he stays a ghost.
        unit->MyUnitData->Team = 1;
        unit->isGhost = true;
        game.manager().Load_Unit_Data(unit);
    }
    EXPECT_FALSE(game.unit("oiler")->isGhost);
    EXPECT_FALSE(game.unit("officer")->isGhost);
    EXPECT_TRUE(game.unit("neighbour")->isGhost);
}

// It bears the same ids.
TEST_F(SavedScene, ACopyOfAUnitLeavesTheOriginalAlone) {
    game.enter("king; double");
    for (const char* name : {"king", "double"}) {
        Unit& unit = *game.unit(name);
        // From here on the two differ only in isCopy, which is set for the double alone.
        unit.MyUnitData->Unique_ID = "King";
        unit.MyUnitData->isHyperSave = true;
        unit.MyUnitData->MyHyperSave_ID = 7;
        unit.Can_Only_Die_Once = true;
        unit.isCopy = name != std::string("king");
    }
    saved.HyperUnitDatabase = {makeShared<HyperUnitData>()};
    // The filed unit belongs to the king and is alive. If the double were taken for him, his death
    // would alter or remove it.
    saved.HyperUnitDatabase.front()->HyperSaveID = 7;
    game.unit("double")->MyUnitData->Alive = false;
    save();
    // A death is noted in two ways, by the next save and by this call, and neither may count the
    // copy.
    game.manager().This_Unit_Is_Dead(game.unit("double"));
    EXPECT_TRUE(saved.Kill_List.empty());
    ASSERT_EQ(saved.HyperUnitDatabase.size(), 1u);
    EXPECT_TRUE(saved.HyperUnitDatabase.front()->MyUnitdata->Alive);
}

TEST_F(SavedScene, OnlyALivingEnemyForbidsSaving) {
    // The other three have each one reason not to count: the guest is of another team, the late
    // one is dead, the hidden one is switched off.
    game.enter("boss at 3; guest at 4 team 1; late at 5; hidden at 6");
    for (const char* name : {"boss", "guest", "late", "hidden"}) {
        game.unit(name)->MyUnitData->MyEnemyClass = EnemyClass::Boss;
        game.unit(name)->AI_MET_PLAYER_ = true;
    }
    game.unit("late")->MyUnitData->Alive = false;
    game.unit("hidden")->object().setOn(false);
    // Being in combat could forbid saving by itself; without it the refusal has to come from the
    // boss.
    game.player()->InCombat = false;
    EXPECT_FALSE(game.manager().CheckCanSave());
    game.unit("boss")->MyUnitData->Alive = false;
    EXPECT_TRUE(game.manager().CheckCanSave());
}

TEST_F(SavedScene, AnErrorInOneUnitCostsOnlyItsOwnRecord) {
    game.enter("broken; guard");
    scene.Unit_To_Save_Scene = {game.unit("broken"), game.unit("guard")};
    // An empty item makes the saving of this unit fail. He comes first in the list, so the guard's
    // record shows that the loop goes on after an error.
    game.unit("broken")->Inventory.push_back(nullptr);
    save();
    game.expectError("saving a unit");
    // One record also means that nothing half done is left of the broken one.
    ASSERT_EQ(saved.UnitData_DB.size(), 1u);
    EXPECT_EQ(saved.UnitData_DB.front()->Unique_ID, "guard");
}

TEST_F(SavedScene, SomeUnitsStartOverAfterTheirHours) {
    game.enter("trader; box");
    struct Case { const char* unit; float x; seconds passed; bool asSaved; };
    // The trader is tried one second before his hour and exactly on it. The box is tried twice on
    // the hour: at 1.5 from the player it stays as it was, at 2 it starts over.
    for (const Case& one : {Case{"trader", 1, minutes(60) - seconds(1), true}, Case{"trader", 1, minutes(60), false},
                            Case{"box", 1.5f, minutes(60), true}, Case{"box", 2, minutes(60), false}}) {
        const Ref<Unit> unit = game.unit(one.unit);
        unit->isRandomLootBox = unit == game.unit("box");   // doesn't change under the player's hands
        unit->TimeBaseSaving = true;
        unit->TimeBaseSaving_WaitTime_Min = unit->TimeBaseSaving_WaitTime_Max = 1;
        // Each unit goes through two cases, and the time from the first must not reach into the
        // second.
        unit->MyUnitData->DataResetTime = 0;
        unit->MyUnitData->Current_Water = 5;
        scene.Unit_To_Save_Scene = {unit};
        after(seconds(0));
        save();
        EXPECT_EQ(game.manager().U_Dic[one.unit]->DataResetTime, 0) << "the first save holds for good";
        // This second save gives the record its time to start over, which the first left at 0.
        save();

        // No water is what a fresh unit has here, so 5 afterwards means that the record was used
        // and 0 that it was passed over.
        unit->MyUnitData->Current_Water = 0;
        unit->object().setPosition(game.player()->position() + Vec3{one.x, 0, 0});
        after(one.passed);
        game.manager().Load_Unit_Data(unit);
        EXPECT_EQ(unit->MyUnitData->Current_Water, one.asSaved ? 5 : 0) << one.unit << " after " << one.passed.count() << " s";
    }
}

// A merchant with new goods was a woman today and a man tomorrow.
TEST_F(SavedScene, WhoeverStartsOverIsTheSamePersonUnlessHeHasDied) {
    game.enter("trader; fallen");
    for (const char* name : {"trader", "fallen"}) {
        const Ref<Unit> unit = game.unit(name);
        const bool lives = unit == game.unit("trader");
        unit->Rand_Skin = unit->TimeBaseSaving = true;
        unit->TimeBaseSaving_WaitTime_Min = unit->TimeBaseSaving_WaitTime_Max = 1;
        // A copy with other looks plays the newly built unit: male, skin tone 0, not yet drawn by
        // lot. The saved one is female with skin tone 5.
        const Shared<UnitData> asBuilt = unit->MyUnitData->ShallowCopy();
        asBuilt->Already_Radomized = false;
        asBuilt->MySex = Sex::Male;
        asBuilt->MySkinToneID = 0;
        UnitData& record = *unit->MyUnitData;
        record.Already_Radomized = true;
        record.MySex = Sex::Female;
        record.MySkinToneID = 5;
        record.Alive = lives;
        scene.Unit_To_Save_Scene = {unit};
        after(seconds(0));
        save();
        save();   // only now it knows when he starts over

        unit->MyUnitData = asBuilt;
        after(minutes(60));
        // The hour is over, so the unit starts afresh. From the trader's record only the person is
        // carried over; the fallen one is dead, and somebody new takes the place.
        game.manager().Load_Unit_Data(unit);
        EXPECT_EQ(unit->MyUnitData->MySex, lives ? Sex::Female : Sex::Male) << name;
        EXPECT_EQ(unit->MyUnitData->MySkinToneID, lives ? 5 : 0) << name;
        EXPECT_EQ(unit->MyUnitData->Already_Radomized, lives) << name << ": or his looks are drawn by lot once more";
    }
}

TEST_F(SavedScene, AUnitThatIsSavedWithItsSceneIsFiledOnceUntilItDies) {
    game.enter("drone; copy; wreck");
    for (const char* name : {"drone", "copy", "wreck"}) game.unit(name)->MyUnitData->isHyperSave = true;
    game.unit("copy")->object().setOn(false);   // the scene's own, which made room for the saved one
    game.unit("wreck")->MyUnitData->Alive = false;
    // The other two are marked for filing as well, but one is switched off and one is dead, so
    // neither may show up in the database.
    scene.Unit_To_Save_Scene = {game.unit("drone")};
    // The second save must find the drone by its number and renew that entry. Otherwise there
    // would be two, and the next visit would build two drones.
    for (int saves = 0; saves < 2; ++saves) {
        save();
        ASSERT_EQ(saved.HyperUnitDatabase.size(), 1u);
        EXPECT_EQ(saved.HyperUnitDatabase.front()->MyUnitdata->Unique_ID, "drone");
        EXPECT_EQ(saved.HyperUnitDatabase.front()->HyperSaveID, 1);
        EXPECT_EQ(game.manager().U_Dic["drone"]->MyHyperSave_ID, 1) << "its plain record carries the number from the first save on";
    }
    // Death takes the entry out again, where merely marking it dead would leave the database with
    // one.
    game.unit("drone")->MyUnitData->Alive = false;
    save();
    EXPECT_TRUE(saved.HyperUnitDatabase.empty());
}

}  // namespace
