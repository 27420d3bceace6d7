// Building, making things and sending people off, in the whole interface.
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "items/crafting/building_kinds.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/craft_panel.h"
#include "items/crafting/materials.h"
#include "items/inventory/item_rows.h"
#include "items/inventory/reward_chests.h"
#include "items/item.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/expedition_panel.h"

namespace {

// Members are initialised in the order they are declared, so `game` has to stay first: the
// references below point into what it creates.
struct Home : testing::Test {
    ScreenGame game;
    Unit& player = *game.player();
    ItemDataManager& items = *ItemDataManager::instance;
    SceneLoader& scene = *SceneLoader::instance;
    UIManager& ui = game.ui();
    ::ConstructionPanel& panel = *ui.ConstructionPanel;
    CraftPanel& crafting = *ui.CraftPanel_Common;

    Home() {
        game.add(R"(
            - Quests
                QuestManager
            - Buildings  use HomeBuildings
                BuildingManager  MyCP = ConstructionPanel, MyEP = Expeditions
                - CookingPot
                    Building_CookingStation  MyCraftPanel = CraftPanel_Common, WorkbenchCraftMain = CraftPanel_Common, ConsturctionPanel = ConstructionPanel
                - ReconBase
                    Building_ExpeditionBase  MyEP = Expeditions
        )");
        // The managers and stations added above get a frame to start before the tests touch them.
        game.frame();
        player.Inventory.clear();
        player.EquipGear();
        // Level 0 is the starting point; tests about dearer recipes raise it themselves.
        player.MyUnitData->Level = 0;
        game.manager().GameIsGone = true;   // nothing is written to the disk
        // The order counts for the keyboard: from nothing chosen, two steps to the right lead to
        // the second entry.
        scene.Buildings = {"Workbench", "WaterPump", "CookingPot", "Safe", "Farm", "ReconBase"};
    }
    Building& building(const char* ID) { return *BuildingManager::instance->QueryBuilding(ID); }
    // Sets the level directly: nothing is paid and no button is pressed.
    Building& at(const char* ID, int level) {
        building(ID).MyBuildingData->Level = level;
        return building(ID);
    }
    void give(Ref<ItemData> kind, int count) {
        player.Inventory.push_back(newItem(kind, count));   // a stack of its own, as old games have them
    }
    // A Material holds pointers to members: one.kind picks the item out of the item manager, and
    // one.firstLevel, used further down, picks the matching cost out of a building.
    void giveMaterials(int count) {
        for (const Material& one : allMaterials()) give(items.*one.kind, count);
    }
    int has(Ref<ItemData> kind) { return carriedBy(player, kind); }
    Ref<ItemData> kind(const char* ID) { return items.QueryItem(ID); }
    // Opens the panel directly with recipes made from the IDs, without a building in between. The
    // frame lets it settle before a test reads rows or presses buttons.
    void open(WorkbenchType type, std::initializer_list<const char*> IDs) {
        std::vector<Shared<Item>> recipes;
        for (const char* ID : IDs) recipes.push_back(newItem(kind(ID)));
        crafting.Open(type, recipes);
        game.frame();
    }
    // Joins the IDs in the order of the rows, each followed by a space. An empty list gives "",
    // and an expected text ends with a space too.
    std::string recipes() {
        std::string names;
        for (Ref<ItemDisplayer> row : crafting.IDs_To_Use) names += row->Displayed_Item->MyItemData->ID + " ";
        return names;
    }
};

// --- building

TEST_F(Home, ALevelCostsWhatThePanelSaysOnce) {
    // Reaching level n adds n times the growth to the price before, from the second level on. With
    // a first price of 10 and a growth of 4, the levels cost 10, 18 and 30.
    const int first = building("Workbench").Initiail_BuildCost_Wood, growth = building("Workbench").Upgrade_BuildCost_Wood;
    giveMaterials(500);
    // A second stack, so that the count before and after goes over more than one.
    give(items.Wood, 3);
    const int before = has(items.Wood);
    ui.OpenBuildingPanel();
    game.press("Workbench");
    game.press("ConstructButton");
    EXPECT_EQ(before - has(items.Wood), first);
    game.press("ConstructButton");
    // The sum of two levels: first, then first + 2 * growth. With 10 and 4 that is 10 + 18 = 28.
    EXPECT_EQ(before - has(items.Wood), 2 * first + 2 * growth);
    // By now the building holds the price of the third level, 10 + 5 * 4 = 30 in the same example.
    EXPECT_EQ(building("Workbench").MyBuildingData->Current_BuildCost_Wood, first + 5 * growth);
    EXPECT_EQ(building("Workbench").MyBuildingData->Level, 2);
}

TEST_F(Home, ADoubleTapBuildsOneLevel) {
    giveMaterials(500);
    ui.OpenBuildingPanel();
    game.press("Workbench");
    // The place is worked out once, so both taps land on the same spot whatever the first one
    // changes. The presses by name in the test above do build two levels.
    const Vec2 finger = panel.ConstructButton->widget().centre();
    for (int i = 0; i < 2; ++i) game.tap(finger);
    EXPECT_EQ(building("Workbench").MyBuildingData->Level, 1);
}

TEST_F(Home, TheTownComesTogetherWhenHeHasHadALook) {
    ui.OpenBuildingPanel();
    // Opening the panel isn't enough; the flag is set when he closes it.
    EXPECT_FALSE(game.manager().myData->Construction_Tutorial_Done);
    ui.CloseBuildingPanel();
    EXPECT_TRUE(game.manager().myData->Construction_Tutorial_Done);
}

TEST_F(Home, OpensWithNothingChosen) {
    ui.OpenBuildingPanel();
    // Something has to be chosen the first time, or there would be nothing to forget on the second
    // opening.
    game.press("Safe");
    ui.CloseBuildingPanel();
    ui.OpenBuildingPanel();
    EXPECT_FALSE(panel.CurrentlySelectedBuilding);
    EXPECT_EQ(panel.BuildingInfoDisplayer->text, "");
    for (Ref<Button> button : {panel.UseButton, panel.ConstructButton, panel.InfoButton}) EXPECT_FALSE(button->interactable);
}

TEST_F(Home, HasNoSafeInSurvivalMode) {
    game.manager().myData->SurvivalModeEnabled = true;
    ui.OpenBuildingPanel();
    EXPECT_FALSE(game.shows("Safe"));
}

TEST_F(Home, SmallStacksPayTogether) {
    // Splits each cost over two stacks: 20 becomes 19 and 1, so neither can pay alone. A cost of
    // exactly 1 would be given nothing, so this relies on the safe having none.
    for (const Material& one : allMaterials())
        if (const int cost = building("Safe").*one.firstLevel; cost > 1) give(items.*one.kind, cost - 1), give(items.*one.kind, 1);
    ui.OpenBuildingPanel();
    game.press("Safe");
    game.press("ConstructButton");
    EXPECT_EQ(building("Safe").MyBuildingData->Level, 1);
    // The bag held the exact price, so an empty one shows that nothing was left over and that
    // used-up stacks are removed.
    EXPECT_TRUE(player.Inventory.empty());
    EXPECT_FALSE(panel.ConstructButton->interactable) << "a safe has one level";
}

TEST_F(Home, AUsedBuildingRestsTheLessTheBetterItIs) {
    Building& pump = at("WaterPump", 5);
    ui.OpenBuildingPanel();
    game.press("WaterPump");
    game.press("UseButton");
    // Effects counts from 0, so [4] belongs to level 5, and Value4 is the share taken off the
    // rest. That share is cut to whole seconds before it is subtracted: with 55 seconds and 0.3,
    // 16.5 becomes 16 and 39 are left, where cutting the result would give 38.
    EXPECT_EQ(pump.MyBuildingData->CurrentCooldown, pump.BaseCooldown - static_cast<int>(pump.BaseCooldown * pump.Effects[4].Value4));
    EXPECT_FALSE(panel.UseButton->interactable);
    // At this level one use brings dirty and clean water, but no cool water yet.
    EXPECT_GE(has(items.DirtyWater->MyItemData), 1);
    EXPECT_GE(has(items.CleanWater->MyItemData), 1);
    EXPECT_EQ(has(items.CoolWater->MyItemData), 0);
}

TEST_F(Home, WhatStandsThereStrengthensThePlayerForGood) {
    // Read before the farm stands, since its first level adds 0.01 at once.
    const float strength = player.Current_DMG_Ratio;
    giveMaterials(5000);
    ui.OpenBuildingPanel();
    game.press("Farm");
    game.press("ConstructButton");
    EXPECT_FLOAT_EQ(player.Current_DMG_Ratio, strength + 0.01f);
}

TEST_F(Home, GoesOnWorkingWhileNobodyPlays) {
    using namespace std::chrono_literals;
    building("WaterPump").MyBuildingData->CurrentCooldown = 3600;
    // Each round goes on from the last. Of 3600 seconds, 20 minutes take 1200 and leave 2400; two
    // hours are more than that and leave 0, not less. When the clock goes back a day, the rest
    // rises to 3600 and not by the whole 86400.
    for (const auto& [away, left] : {std::pair(20min, 2400), {2h, 0}, {-24h, 3600}}) {
        // Saving has to come before the clock is moved and loading after it, so that the time away
        // lies between the two.
        BuildingManager::instance->Save_Buildings();
        WallClock::set(WallClock::now() + away);
        BuildingManager::instance->Load_Buildings();
        game.manager().CompensateTimePassed();
        EXPECT_EQ(building("WaterPump").MyBuildingData->CurrentCooldown, left);
    }
    // The clock is shared by the whole process; left as it is, later tests would run on the moved
    // time.
    WallClock::useSystem();
}

TEST_F(Home, OnlyTheLevelsThatMatterAreListed) {
    at("WaterPump", 3);
    ui.OpenBuildingPanel();
    game.press("WaterPump");
    game.press("InfoButton");
    const std::string& text = panel.InfoText->text;
    // The space after the number belongs to the search: without it "Lv.1" would also be found in
    // "Lv.10".
    EXPECT_EQ(text.find("Lv.2 "), std::string::npos);
    EXPECT_EQ(text.find("ㆍLv.3 : 목마름 -70%"), 0u) << text;
    EXPECT_NE(text.find("Lv.10 "), std::string::npos);
    // A placeholder such as "[N]" has no space after its bracket, so the two searches would end at
    // different places. Without any bracket both give npos and agree.
    EXPECT_EQ(text.find('['), text.find("[ ")) << "every figure is filled in";
}

TEST_F(Home, LevelsAreReadFromTheFirstOneOnWhateverWasReadBefore) {
    for (const char* ID : {"WaterPump", "Farm"}) at(ID, 1);
    ui.OpenBuildingPanel();
    game.run(0.2);
    for (const char* ID : {"WaterPump", "Farm"}) {
        game.press(ID);
        game.press("InfoButton");
        const Ref<ScrollView> levels = panel.InfoText->object().getUpward<ScrollView>();
        // 1 is the top of the list and 0 its end.
        EXPECT_EQ(levels->scroll().y, 1) << ID;
        // Leaves the list at its end, so that the next building's page has something to undo.
        levels->setVertical(0);
        game.press("Back");
    }
}

// --- making things

TEST_F(Home, ListsWhatCanBeMadeFromZToA) {
    // No setting has been touched yet, so this is the order the panel starts with: backwards
    // through the Korean names.
    open(WorkbenchType::MeleeWeapon, {"RebarSpear", "Machete", "CogHammer"});
    EXPECT_EQ(recipes(), "CogHammer RebarSpear ") << "톱니 before 철근; a machete wants its plan";
    player.Unlocked_BluePrints = {kind("Machete")};
    crafting.MyDropdown->setValue(4);
    EXPECT_EQ(recipes(), "CogHammer Machete RebarSpear ") << "the dearest first";
    // Setting 1 keeps what he can make. He carries nothing, so the list is empty and the notice
    // stands in its place.
    crafting.MyDropdown->setValue(1);
    EXPECT_EQ(recipes(), "");
    EXPECT_TRUE(game.shows("NoItemToCraft"));
    giveMaterials(50);
    // Setting 2 keeps the favourites. He has materials by now, so the list is empty just because
    // nothing is marked.
    crafting.MyDropdown->setValue(2);
    EXPECT_EQ(recipes(), "");
    // Back to the full list, since a recipe has to be shown before it can be chosen and marked.
    crafting.MyDropdown->setValue(0);
    game.press("CogHammer");
    game.press("FavoriteButton");
    crafting.MyDropdown->setValue(2);
    EXPECT_EQ(recipes(), "CogHammer ");
}

TEST_F(Home, NeedsNoMouse) {
    // The workbench already stands, so Enter on it leads on to the kinds of things to make. On the
    // pump, still at level 0, Enter builds.
    at("Workbench", 1);
    giveMaterials(100);
    ui.OpenBuildingPanel();
    // The first step chooses the workbench and the second the pump.
    for (int i = 0; i < 2; ++i) game.tap(Key::Right);
    EXPECT_EQ(panel.CurrentlySelectedBuilding->MyBuildingData->ID, "WaterPump");
    game.tap(Key::Enter);
    EXPECT_EQ(building("WaterPump").MyBuildingData->Level, 1);
    game.tap(Key::Left);
    game.tap(Key::Enter);
    game.tap(Key::Right);   // the first of those that are possible
    game.tap(Key::Right);
    game.tap(Key::Down);    // nothing else can be made yet
    game.tap(Key::Enter);
    EXPECT_EQ(crafting.Current_WorkbenchType, WorkbenchType::Throwable);
}

TEST_F(Home, TakesExactlyWhatTheRecipeSays) {
    giveMaterials(100);
    // Makes 107 steel in two stacks, 100 and 7; the panel has to show the sum.
    give(items.Steel, 7);
    player.MyUnitData->Level = 10;
    scene.Craft_Extra_ResourceRatio = -0.2f;
    open(WorkbenchType::MeleeWeapon, {"CogHammer"});
    // The figures below hold for a recipe of 7: at level 10 and with a fifth saved it takes 9,
    // which leaves 107 - 9 = 98. Should the item's data change, the test stops here and not at a
    // puzzling sum.
    ASSERT_EQ(kind("CogHammer")->Steel_Requirement, 7);
    EXPECT_NE(crafting.DetailDisplayer->text.find("강철 9 (107)"), std::string::npos) << crafting.DetailDisplayer->text;
    game.press("CraftButton");
    EXPECT_EQ(has(items.Steel), 98);
    EXPECT_EQ(has(kind("CogHammer")), 1);
    EXPECT_EQ(recipes(), "CogHammer ");
}

// The character's page tells the seconds, a recipe the share that a heavy shield adds to them.
TEST_F(Home, ARecipeTellsWhatAHeavyShieldCosts) {
    player.Unlocked_BluePrints = {kind("RiotShield")};
    open(WorkbenchType::Armor, {"RiotShield"});
    EXPECT_NE(crafting.DetailDisplayer->text.find("구르기 대기 시간 +30%"), std::string::npos) << crafting.DetailDisplayer->text;
    ui.Open_Perk();
    EXPECT_TRUE(game.get<Label>("Tumble_Text")->text.ends_with("초"));
}

TEST_F(Home, ARecipeTellsWhatAThingDoesThatHurtsNobody) {
    // The plan comes before the panel is opened, as some recipes are listed just for those who
    // know it.
    player.Unlocked_BluePrints = {kind("FlashGrenade")};
    open(WorkbenchType::Throwable, {"FlashGrenade"});
    // Compared with the item's own text, so its wording can change without touching the test.
    EXPECT_NE(crafting.DetailDisplayer->text.find(kind("FlashGrenade")->Item_SpecialDetail->text), std::string::npos) << crafting.DetailDisplayer->text;
}

TEST_F(Home, NothingTakesLessThanItMayYieldWhenItIsScrapped) {
    ASSERT_EQ(kind("Bandana")->Fabric_Requirement, 2);
    give(items.Fabric, 10);
    // Half off would bring the 2 pieces of fabric down to 1. The recipe's own amount is the floor,
    // so 2 are taken and 8 of 10 are left.
    scene.Craft_Extra_ResourceRatio = -0.5f;   // the best bench, and a beginner
    open(WorkbenchType::Armor, {"Bandana"});
    game.press("CraftButton");
    EXPECT_EQ(has(items.Fabric), 8);
}

TEST_F(Home, WhatABeginnerCouldMakeIsListedAsPossible) {
    ASSERT_EQ(kind("CogHammer")->Steel_Requirement, 7);
    player.MyUnitData->Level = 20;
    // Plenty of everything but steel, which is one short of the recipe's 7, so steel alone decides
    // whether it is listed.
    for (const Material& one : allMaterials()) give(items.*one.kind, one.kind == &StandardItems::Steel ? 6 : 100);
    open(WorkbenchType::MeleeWeapon, {"CogHammer"});
    crafting.MyDropdown->setValue(1);
    EXPECT_EQ(recipes(), "");
    give(items.Steel, 1);
    // give() just fills the bag, so the panel has to be told to build its list anew.
    crafting.Activate();
    // The list goes by the recipe's own 7 and the button by what he has to pay. With 7 in the bag
    // the recipe is therefore shown, but can't be made.
    EXPECT_EQ(recipes(), "CogHammer ");
    EXPECT_FALSE(crafting.CraftButton->interactable) << "at his level it takes 14";
}

TEST_F(Home, WhateverIsMadeIsAsGoodAsTheKitchen) {
    giveMaterials(100);
    scene.Craft_Extra_Food_QualityRatio = 0.3f;
    open(WorkbenchType::Medicine, {"MedKit"});
    game.press("CraftButton");
    // What was just made lies at the end of the bag. The kitchen's bonus is passed on unchanged,
    // so it can be compared exactly, and a medkit gets it as well as a dish.
    EXPECT_EQ(player.Inventory.back()->Food_Extra_Quality_, 0.3f);
}

TEST_F(Home, DishesNeedTheirIngredientsToo) {
    give(items.Wood, 5);
    open(WorkbenchType::Food, {"BoiledWater"});
    EXPECT_FALSE(crafting.CraftButton->interactable);
    // Called past the disabled button: Craft() has to refuse by itself as well.
    crafting.Craft();
    EXPECT_EQ(has(kind("BoiledWater")), 0);
    give(kind("DirtyWater"), 1);
    // Set before the panel is opened again. With a station of level 5, one dirty water makes two
    // boiled ones.
    scene.Current_CookingStation_Level = 5;
    open(WorkbenchType::Food, {"BoiledWater"});
    game.press("CraftButton");
    EXPECT_EQ(has(kind("BoiledWater")), 2);
    EXPECT_EQ(has(kind("DirtyWater")), 0);
}

TEST_F(Home, TheKitchenLeadsBackToTheBaseOrIntoTheGame) {
    at("CookingPot", 1);
    for (const bool disturbed : {false, true}) {
        ui.OpenBuildingPanel();
        game.press("CookingPot");
        game.press("UseButton");
        EXPECT_TRUE(game.shows("CraftPanel_Common"));
        // The fight begins while the kitchen is open, so it is on closing that the way back is
        // chosen: to the paused base in peace, or straight into the running game.
        player.InCombat = disturbed;
        game.tap(Key::Escape);
        EXPECT_EQ(game.shows("ConstructionPanel"), !disturbed);
        EXPECT_EQ(game.manager().Paused, !disturbed);
        EXPECT_EQ(game.shows("MobileController"), disturbed);
    }
}

// --- expeditions

TEST_F(Home, WhoeverWasSentBringsThingsFromWhereHeWas) {
    at("ReconBase", 10);
    game.run(2.1);   // buildings rest from then on
    ExpeditionPanel& page = *game.get<ExpeditionPanel>("Expeditions");
    // Enough for the trip, so that water is no reason to refuse it.
    player.MyUnitData->Current_Water = 150;
    ui.OpenBuildingPanel();
    game.press("ReconBase");
    game.press("UseButton");
    // Kept for later, to compare the goods with this place after the page has moved on.
    const Shared<Place> near = page.CurrentPlace;
    game.press("SendButton");
    EXPECT_FALSE(page.NextButton->interactable);
    // Called past the disabled button: while somebody is away the page must stay at his place.
    page.Next();
    EXPECT_EQ(page.CurrentPlace, near);
    // Too early: he is still on his way, so nothing may reach the bag.
    page.ReceiveReward();
    EXPECT_TRUE(player.Inventory.empty());

    player.MyUnitData->Current_Water = 150;
    // Shortens the trip to one second, so that it ends within the next run.
    building("ReconBase").MyBuildingData->CurrentCooldown = 1;
    game.run(1.5);
    // The first press takes what was brought. Sending costs water, so the full 150 afterwards show
    // that the second press sent nobody.
    for (int press = 0; press < 2; ++press) game.tap(Key::Enter);
    EXPECT_EQ(player.MyUnitData->Current_Water, 150) << "a second press in haste sends nobody off again";
    player.MyUnitData->Current_Water = 50;
    EXPECT_TRUE(game.shows("BelowThePage")) << "he sees at once what they brought";
    EXPECT_LT(Widget::of(*game.object("BelowThePage")).offset.x, -300) << "beside the page, not across its edge";
    // What came fits the place he was sent to: wood and steel, at least as many as its drop count,
    // and no fabric.
    EXPECT_GE(has(items.Wood) + has(items.Steel), near->ResourceDropCount);
    EXPECT_EQ(has(items.Fabric), 0);
    game.press("NextButton");
    EXPECT_NE(page.CurrentPlace, near);
    EXPECT_FALSE(page.SendButton->interactable) << "too little water";
}

// A long trip brings more than there is room for beside the page.
TEST_F(Home, WhatTheyBroughtIsReadFromItsFirstWordOn) {
    at("ReconBase", 10);
    ui.OpenBuildingPanel();
    // Two rounds of every material make the list long enough to run out of room.
    for (int trip = 0; trip < 2; ++trip)
        for (const Material& one : allMaterials()) items.InformItemGain(newItem(items.*one.kind, 100), {});
    game.run(0.1);
    const Widget &line = Widget::of(*game.object("BelowThePage")), &screen = Widget::of(*game.object("ItemGainPopUp"));
    // A widget's centre less half its width is its left edge; it must not lie left of the
    // screen's.
    EXPECT_GE(line.centre().x - line.width() / 2, screen.centre().x - screen.width() / 2);
    // A reference and not a copy, so the check at the end reads what the label says by then.
    const std::string& told = game.get<Label>("Line")->text;
    EXPECT_EQ(std::ranges::count(told, 'x'), 10) << told;

    ui.CloseBuildingPanel();   // below the bag there is room for one row
    ui.Open_Player_Inventory();
    game.run(0.1);
    EXPECT_EQ(told.find('\n'), told.npos) << told;
}

// --- chests

TEST_F(Home, LuckOpensAnotherChest) {
    ui.Open_Victory_Screen();
    // There is no main quest in this scene, and the screen reports that when it opens. The error
    // is expected here and must not fail the test.
    game.expectError("메인 퀘스트가 널임");
    game.frame();
    MissionSuccessScreen& screen = *ui.MyMSS;
    const Ref<Chest> left = screen.MyChests[0], right = screen.MyChests[2];
    left->Loot();
    EXPECT_FALSE(right->LootButton->interactable) << "one is all he may take";
    // Fixes the next draw at 1, the lucky one. It is set after the first chest was opened, so that
    // no earlier draw can use it up.
    Random::scriptNext({1});
    game.run(2.1);
    // Nothing left means that the draw really took place within those seconds.
    EXPECT_EQ(Random::scriptedLeft(), 0u);
    EXPECT_TRUE(screen.YouAreLuckyMessage->isActive());
    EXPECT_TRUE(game.shows("AskForMore")) << "luck costs him nothing";
    EXPECT_EQ(screen.Current_MSS_Bonus_Rarity, 0.5f);
    EXPECT_TRUE(left->LootButton->interactable) << "all of them are open again";
    // Its button works again, but he has already emptied it, so no looting may begin.
    left->Loot();
    EXPECT_EQ(screen.Looting_In_Progress, false) << "it is empty";
    // Read before looting, to know which item to count in the bag.
    const Ref<ItemData> found = right->Contained_Item->MyItemData;
    const int before = has(found);
    right->Loot();
    EXPECT_TRUE(right->Looted);
    EXPECT_GT(has(found), before);
    // The middle chest is the last one, and with it the offer to refill them goes.
    screen.MyChests[1]->Loot();
    EXPECT_FALSE(game.shows("AskForMore")) << "nothing is left to refill";
}

}  // namespace
