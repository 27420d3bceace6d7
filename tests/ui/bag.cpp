// The bag as a player uses it, in the whole interface.
#include "engine/core/time.h"
#include "engine/input/input.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "items/inventory/count_steps.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "items/prices.h"
#include "tests/ui/screen_game.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/portrait.h"
#include "unit/actor/controller.h"

#include <algorithm>
#include <cmath>
#include <regex>

namespace {

// The fixture offers the whole interface, the player and one more person, both with empty bags and
// at level 20. Flags and the mode in which the bag is opened make the other one a trader, a body,
// a companion or a safe.
struct BagScreen : testing::Test {
    // The references below are taken from the game, and members are initialised in the order of
    // their declaration, so it must stay first.
    ScreenGame game{"player; other at 0.5 team 1"};
    Inventory& bag = *game.ui().Inventory_Common;
    Unit& player = *game.player();
    Unit& other = *game.unit("other");

    BagScreen() {
        game.add("- Home\n    BuildingManager\n");
        game.frame();
        player.Inventory.clear();
        other.Inventory.clear();
        // EquipGear brings what is worn into line with the slots noted in the bag, so it has to
        // follow the clearing.
        player.EquipGear();
        player.MyUnitData->Level = other.MyUnitData->Level = 20;
        player.MyUnitData->Current_CarryWeight = 100;
        game.manager().myData->Inv_Tutorial_Done = true;
        game.ui().Current_ConvTarget_Unit = &other;
    }
    // The result is whatever lies at the back of the bag, which is where a new thing is expected
    // to go.
    Shared<Item> give(Unit& unit, const char* id, int stack = 1) {
        unit.AddItem(newItem(ItemDataManager::instance->QueryItem(id), stack));
        return unit.Inventory.back();
    }
    void open(Unit& unit = *GameManager::instance->PlayerUnit, InventoryMOD mode = InventoryMOD::Mine) { game.ui().Open_Inventory(&unit, mode); }
    // This chooses through a row, as a click does. What the open tab or mode does not list cannot
    // be chosen and fails the test.
    void select(const Shared<Item>& item) {
        for (Ref<ItemDisplayer> row : bag.Item_Displayers_To_Use)
            if (row->Displayed_Item == item) return bag.OnItemClick(row);
        ADD_FAILURE() << "not in the list";
    }
    // Each ID is followed by a space, the last one too, hence the space at the end of the expected
    // strings.
    std::string list() {
        std::string names;
        for (const Shared<Item>& item : bag.Item_List_To_Display) names += item->MyItemData->ID + " ";
        return names;
    }
    // Stacks are added up, so one entry of 12 cans counts as 12.
    int count(const Unit& unit, const char* id) {
        int found = 0;
        for (const Shared<Item>& item : unit.Inventory)
            if (item->MyItemData->ID == id) found += item->Stack;
        return found;
    }
};

}  // namespace

// --- the list

TEST_F(BagScreen, ShowsTheNewestFirstAndWornGearOnTopOfItsTab) {
    // The bag keeps the order of giving, so index 3 is the machete and the list shows the bag
    // backwards.
    for (const char* id : {"Revolver", "CannedBeans", "FireAxe", "Machete"}) give(player, id);
    player.Inventory[3]->Equiped_Slot = EquipedSlot::Weapon_0;
    open();
    EXPECT_EQ(list(), "Machete FireAxe CannedBeans Revolver ");
    bag.OnSortButtonClick_Weapon();
    // "Machete " has eight characters with its space. Three of the four things are weapons, and
    // the beans drop out.
    EXPECT_EQ(list().substr(0, 8), "Machete ");
    EXPECT_EQ(bag.Item_List_To_Display.size(), 3u);
}

TEST_F(BagScreen, FindsWhatIsTypedWhateverTabIsOpen) {
    const Shared<Item> beans = give(player, "CannedBeans");
    give(player, "Machete");
    open();
    bag.OnSortButtonClick_Weapon();
    // The search goes by the shown name and not by the ID. The beans are no weapon, so the open
    // tab alone would not list them.
    bag.SearchField->setText(beans->Give_Me_MyName().substr(0, 3));
    bag.OnSearchButtonClick();
    EXPECT_EQ(list(), "CannedBeans ");
    EXPECT_EQ(bag.SearchField->text(), "");
    bag.Renew();
    EXPECT_EQ(list(), "Machete CannedBeans ");
    // Equal colours mean that neither button is marked. After the bag is opened again the two
    // differ, as one tab is chosen then.
    EXPECT_EQ(bag.SortButtonImage_Newest->color, bag.SortButtonImage_Weapon->color) << "no tab was chosen since";
    game.ui().Close_Inventory();
    open();
    EXPECT_NE(bag.SortButtonImage_Newest->color, bag.SortButtonImage_Weapon->color);
}

TEST_F(BagScreen, ItsKeysMoveTheChoiceAndNotThePlayer) {
    for (int i = 0; i < 12; ++i) give(player, "Machete");
    game.ui().TogglePlayerControl(true);
    open();
    // Ten steps from the first row, index 0, lead to index 10 of the 12 rows, and one step up to
    // 9.
    for (int i = 0; i < 10; ++i) game.tap(Key::Down);
    EXPECT_EQ(bag.Current_Index, 10);
    EXPECT_TRUE(bag.Currently_Selected_ID->Name_Text->object().isActive()) << "the chosen row is in view";
    game.tap(Key::Up);
    EXPECT_EQ(bag.Current_Index, 9);
    // The same key would steer the player if it reached the Controller, and his control was
    // switched on above to make sure that it could.
    Input::press(Key::Right);
    game.frame();
    EXPECT_FALSE(Controller::instance->Right_Button_Clicked);
    Input::release(Key::Right);
    game.tap(Key::Escape);
    EXPECT_FALSE(game.shows("Inventory_GameObject"));
    EXPECT_TRUE(game.shows("Menu"));
}

TEST_F(BagScreen, NeedsNoMouse) {
    const Shared<Item> worn = give(player, "LeatherJacket");
    worn->Equiped_Slot = EquipedSlot::Outfit;
    player.EquipGear();
    const Shared<Item> coat = give(player, "TravellerClothes");
    give(player, "Machete");
    open();
    // Three steps lead from the first tab to the outfits. The worn jacket is on top there, so one
    // step down reaches the clothes.
    for (int i = 0; i < 3; ++i) game.tap(Key::Right);
    EXPECT_EQ(bag.Current_Inventory_SortType, InvSortType::Outfit);
    game.tap(Key::Down);
    game.tap(Key::Enter);
    ASSERT_TRUE(game.shows("CompareInterface"));
    game.tap(Key::Up);   // the list behind it stays as it is
    game.tap(Key::Enter);
    EXPECT_EQ(player.Outfit, coat);
}

TEST_F(BagScreen, WhoeverTypesAWordGivesNoOrders) {
    give(other, "Machete");
    open(other, InventoryMOD::Loot);
    // The field now has the keyboard, so Z is a letter. Without it the same key empties a body, as
    // another test below shows.
    game.press("SearchField");
    game.tap(Key::Z);
    EXPECT_EQ(count(other, "Machete"), 1);
    game.tap(Key::Escape);
    EXPECT_TRUE(game.shows("Inventory_GameObject")) << "only the field is left";
}

TEST_F(BagScreen, OpensAtTheNewestThing) {
    for (const char* id : {"Machete", "FireAxe", "Revolver"}) give(player, id);
    open();
    // Index 0 is the oldest thing. Choosing it shows that the choice does not survive closing: the
    // newest, index 2, has to be selected after that.
    select(player.Inventory[0]);
    game.ui().Close_Inventory();
    open();
    EXPECT_EQ(bag.Selected(), player.Inventory[2]);
}

TEST_F(BagScreen, LongNamesGetMoreRoom) {
    const Shared<Item> machete = give(player, "Machete");
    // The names have 14 and 15 characters with their spaces, and the second line begins between
    // the two. In UTF-8 they take 34 and 37 bytes, so the limit must not be counted in bytes.
    for (const auto& [name, height] : {std::pair("열네 글자면 한 줄에 든다", 40.f), {"열다섯 글자면 두 줄이 된다", 86.9f}}) {
        machete->Directed_Name = name;
        open();
        EXPECT_FLOAT_EQ(bag.DD_Item_Name_RT->size.y, height) << name;
    }
}

TEST_F(BagScreen, AnEmptyNameBringsTheOldOneBack) {
    const Shared<Item> machete = give(player, "Machete");
    machete->Directed_Name = "풀 깎는 것";
    open();
    bag.EditName();
    EXPECT_FALSE(bag.NameChangeButton->interactable);
    // Nothing has been typed, so the field ends empty. The button is locked while the name is
    // being edited and can be pressed only after this.
    bag.NameEditor_InputField->finish();
    game.press("NameChangeButton");
    EXPECT_EQ(machete->Directed_Name, "");
}

TEST_F(BagScreen, SaysEverythingInFull) {
    // The loop runs over the whole database, so a kind that is added to the data is checked
    // without a change here.
    for (Ref<ItemData> kind : ItemDataManager::instance->ALL_Items) {
        player.Inventory = {newItem(kind, 1)};   // nobody is given it: some things end an errand
        open();
        const std::string& words = bag.DD_Item_Detail->text;
        EXPECT_EQ(words.find("[N"), words.npos) << kind->ID << ": " << words;
        EXPECT_EQ(words.find("\n ("), words.npos) << kind->ID << " tells how long, but not what: " << words;
    }
}

TEST_F(BagScreen, ThingsSayHowLargeTheirPictureIs) {
    const Shared<Item> hat = newItem(ItemDataManager::instance->QueryItem("PoliceCap")), shield = newItem(ItemDataManager::instance->QueryItem("PotLid"));
    const auto sizeOf = [&](const Shared<Item>& item) {
        bag.MyIID->DisplayThisItem(item, Sex::Male);
        return bag.MyIID->ItemImageDisplayer_Real->object().localScale().x;
    };
    EXPECT_FLOAT_EQ(sizeOf(shield), 0.75f);
    float& own = hat->MyItemData->ItemImage_CustomScale;
    for (const float size : {0.f, 1.f}) {
        // An own size of 0 stands for none and gives the hat 1.3, while 1 is used as it is. The
        // value sits on the ItemData, which other items may share, so it is put back after each
        // round.
        const float before = std::exchange(own, size);
        EXPECT_FLOAT_EQ(sizeOf(hat), size == 0 ? 1.3f : size);
        own = before;
    }
}

// --- bodies

TEST_F(BagScreen, ABodyClosesWithTheLastThingOnItsTab) {
    give(other, "Machete");
    give(other, "CannedBeans", 3);
    open(other, InventoryMOD::Loot);
    EXPECT_FALSE(game.shows("ConviPanel")) << "nobody asks what a body carries";
    // The machete is alone on this tab. Once it is taken the tab is empty and the bag closes,
    // although the beans still lie on the body.
    bag.OnSortButtonClick_Weapon();
    bag.Loot();
    EXPECT_FALSE(game.shows("Inventory_GameObject"));
    open(other, InventoryMOD::Loot);
    game.tap(Key::Z);
    EXPECT_EQ(count(player, "CannedBeans"), 3);
    EXPECT_TRUE(other.Inventory.empty());
}

TEST_F(BagScreen, AGunTellsOfTheRoundsThatLieBesideIt) {
    const Shared<Item> gun = give(other, "Revolver");
    // The player's own 77 rounds must not count. The gun tells of those beside it in the opened
    // bag: first none, in red, and then 5.
    give(player, "PistolRounds", 77);
    open(other, InventoryMOD::Loot);
    select(gun);
    EXPECT_NE(bag.DD_Item_Detail->text.find("(<color=red>0</color>)"), std::string::npos) << bag.DD_Item_Detail->text;
    give(other, "PistolRounds", 5);
    // The gun is chosen again because the text is made when a row is chosen.
    select(gun);
    EXPECT_NE(bag.DD_Item_Detail->text.find("(5)"), std::string::npos) << bag.DD_Item_Detail->text;
}

TEST_F(BagScreen, WhoeverTakesEverythingFindsMoreOfTheChosenRoundsAlone) {
    player.isGunNut = true;
    player.Current_ExtraAmmoGainRatio = 0.5f;
    // The extra half goes to the selected stack alone: 10 rounds become 15 when they are selected,
    // and stay 10 when the machete is.
    for (const bool chosen : {true, false}) {
        player.Inventory.clear();
        give(other, "PistolRounds", 10);
        if (!chosen) give(other, "Machete");   // the newest: it is selected
        open(other, InventoryMOD::Loot);
        bag.LootALL();
        EXPECT_EQ(count(player, "PistolRounds"), chosen ? 15 : 10);
    }
}

TEST_F(BagScreen, NobodyLootsHimself) {
    give(player, "CannedBeans", 3);
    open();
    bag.Loot();
    bag.LootALL();
    EXPECT_EQ(count(player, "CannedBeans"), 3);
}

// --- trade

TEST_F(BagScreen, PartOfAStackIsSoldWithItsQuality) {
    const Shared<Item> beans = give(player, "CannedBeans", 12);
    beans->Food_Extra_Quality_ = 0.5f;
    open(player, InventoryMOD::Sell);
    // For a stack, Sell only asks how many. A number above the stack is cut down to it, here 99 to
    // 12.
    bag.Sell();
    bag.StackNum_Inputter_Sell->setText("99");
    EXPECT_EQ(bag.StackNum_Inputter_Sell->text(), "12");
    // The question is asked afresh. If the 5 were added behind the old 12, it would make 125,
    // which would be cut to 12 again and sell everything.
    bag.Sell();
    Widgets::type("5");   // takes the place of the whole stack
    game.frame();
    bag.ReallySell_Via_Num();
    EXPECT_EQ(count(player, "CannedBeans"), 7);
    ASSERT_EQ(count(other, "CannedBeans"), 5);
    EXPECT_EQ(other.Inventory[0]->Food_Extra_Quality_, 0.5f);
    EXPECT_TRUE(player.Just_Sell_Or_Buy);
}

TEST_F(BagScreen, HowManyIsSaidWithoutAKeyboard) {
    const Shared<Item> beans = give(player, "CannedBeans", 50);
    open(player, InventoryMOD::Sell);
    bag.Sell();
    const Ref<CountSteps> beside = bag.StackNum_Inputter_Sell->get<CountSteps>();
    beside->More();   // there are no more
    beside->LetGo();
    EXPECT_EQ(bag.Current_Sell_StackNum, 50);
    // A press takes one off at once, from 50 to 49, and LetGo keeps the following second from
    // taking more. The press after that is not let go, so it repeats until 1 is left, and not 0.
    beside->Fewer();
    beside->LetGo();
    game.run(1);
    EXPECT_EQ(bag.Current_Sell_StackNum, 49);
    beside->Fewer();
    game.run(4);      // a long press goes on, down to the last one
    EXPECT_EQ(bag.Current_Sell_StackNum, 1);
}

TEST_F(BagScreen, ADoubleTapOnSellLeavesTheStackWhole) {
    give(player, "CannedBeans", 50);
    open(player, InventoryMOD::Sell);
    game.run(0.3);
    // Fewer will appear here once the question opens. The first tap meets the way to the question,
    // the second falls on Fewer too soon and must not count, so the number stays 50.
    const Vec2 finger = bag.StackNum_Inputter_Sell->object().find("Fewer")->get<Widget>()->centre();
    for (int i = 0; i < 2; ++i) game.tap(finger);
    EXPECT_TRUE(bag.Num_Interface_Sell->isActive());
    EXPECT_EQ(bag.Current_Sell_StackNum, 50);
}

TEST_F(BagScreen, EnterOnMinusTakesOneOffEachTime) {
    give(player, "CannedBeans", 50);
    open(player, InventoryMOD::Sell);
    bag.Sell();
    game.run(0.3);
    const Ref<Button> fewer = bag.StackNum_Inputter_Sell->object().find("Fewer")->get<Button>();
    // The limit of 40 keeps the test from hanging if Tab does not lead to the button. Three
    // presses of Enter then make 47 of 50.
    for (int i = 0; i < 40 && !fewer->isPointedAt(); ++i) game.tap(Key::Tab);
    for (int i = 0; i < 3; ++i) game.tap(Key::Enter);
    EXPECT_TRUE(bag.Num_Interface_Sell->isActive()) << "the second one sold them all";
    EXPECT_EQ(bag.Current_Sell_StackNum, 47);
}

// What the King takes of it, or his crown adds, comes on top.
TEST_F(BagScreen, WhateverNamesAPriceNamesTheSame) {
    const auto told = [](std::string text) {   // the figure at the end of it
        // The tags go first, since they may hold digits of their own. Then the last run of digits
        // counts, so "2 for 30" gives 30, and a text without a figure gives -1.
        text = std::regex_replace(text, std::regex("<[^>]*>"), "");
        std::smatch figure;
        return std::regex_search(text, figure, std::regex("(\\d+)\\D*$")) ? std::stoi(figure[1]) : -1;
    };
    float& water = player.MyUnitData->Current_Water;
    for (const bool tax : {false, true}) {
        game.manager().myData->PlayerChoice04_ALLY_WITH_KING = tax;
        const float share = tax ? 0.4f : 1;
        player.Inventory.clear();
        const Shared<Item> axe = give(player, "FireAxe"), beans = give(player, "CannedBeans", 30);
        const int price = static_cast<int>(axe->Give_Me_MyPrice(InventoryMOD::Sell));
        // The figure must fill the space between two tags, so that a price of 12 is not found in
        // 112.
        const auto onItsPage = [&] { return bag.DD_Item_Detail->text.find(">" + std::to_string(price) + "<") != std::string::npos; };
        open();
        select(axe);
        EXPECT_TRUE(onItsPage()) << bag.DD_Item_Detail->text;

        open(player, InventoryMOD::Sell);
        select(beans);
        bag.Sell();
        const int beansTold = told(bag.Final_Price_Sell->text);
        // The water starts at 0, so all of it afterwards is what the sale brought. The exchange
        // below reads it and empties it again for the axe. With the tax, a price of 100 leaves 40.
        water = 0;
        bag.ReallySell_Via_Num();
        EXPECT_FLOAT_EQ(std::exchange(water, 0), static_cast<float>(beansTold) * share);

        select(axe);
        EXPECT_TRUE(onItsPage()) << bag.DD_Item_Detail->text;
        bag.Sell();
        EXPECT_EQ(told(bag.Sell_Text->text), price);
        bag.ReallySell();
        EXPECT_FLOAT_EQ(water, static_cast<float>(price) * share);
    }
}

TEST_F(BagScreen, NobodyEarnsByBuyingBackFromWhoeverOwesHimThanks) {
    // The ratios favour the player as a seller. Whatever they come to, the price for an axe of the
    // same kind may not fall below what his own brought; equal prices are allowed, since that
    // round trip earns nothing.
    other.MyUnitData->DiscountRatio = 0.1f;
    player.Current_SellRatio = 2;
    player.Current_BuyRatio = 1;
    const float sold = salePrice(*give(player, "FireAxe"));
    open(other, InventoryMOD::Buy);
    EXPECT_LE(sold, give(other, "FireAxe")->Give_Me_MyPrice(InventoryMOD::Buy));
}

TEST_F(BagScreen, NothingIsBoughtWithoutWater) {
    const float price = give(other, "Machete")->Give_Me_MyPrice(InventoryMOD::Buy);
    float& water = player.MyUnitData->Current_Water;
    water = 0;
    open(other, InventoryMOD::Buy);
    EXPECT_FALSE(bag.BuyButton->interactable);
    // The call goes past the locked button, so ReallyBuy has to refuse by itself.
    bag.ReallyBuy();
    EXPECT_TRUE(player.Inventory.empty());
    // With 100 more than the price, exactly 100 must be left, which also shows that the first
    // attempt cost nothing.
    water = price + 100;
    bag.ReallyBuy();
    EXPECT_EQ(count(player, "Machete"), 1);
    EXPECT_FLOAT_EQ(water, 100);
    EXPECT_TRUE(game.shows("DebugDisplay") && game.ui().DebugDisplay->text.ends_with(" -" + std::to_string(std::lround(price)))) << "what it cost is told";
}

TEST_F(BagScreen, ATradeLeadsBackIntoTheTalk) {
    game.add(R"(
        - ShopAgain
            Conversation  Conv = [{Speaker_ID = other, Context = "또 왔네."}]
    )");
    game.ui().ConvToGoBack = game.get<Conversation>("ShopAgain");
    game.ui().Bater_Buy();
    EXPECT_FALSE(game.shows("MyConvDisplayer"));
    game.ui().Close_Inventory();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("ShopAgain"));
    EXPECT_TRUE(game.shows("MyConvDisplayer"));

    // ConvToGoBack is not set again here. The way back must have been used up by the first trade,
    // or closing the bag would open the old talk once more.
    game.ui().Bater_Sell();
    game.ui().Close_Inventory();
    EXPECT_FALSE(game.manager().PlayerIsTalking) << "a trade from nowhere leads nowhere";
}

TEST_F(BagScreen, QuestItemsAreNeitherSoldNorScrapped) {
    const Shared<Item> machete = give(player, "Machete");
    // The mark sits on the ItemData and not on this machete alone, so it is taken back at the end
    // of the test.
    machete->MyItemData->isQuestItem = true;
    open(player, InventoryMOD::Sell);
    EXPECT_EQ(list(), "");
    open();
    // This call skips the question, so the scrapping itself has to spare the quest item.
    bag.Yes_Destroy_ALL();
    EXPECT_EQ(player.Inventory.size(), 1u);
    machete->MyItemData->isQuestItem = false;
}

TEST_F(BagScreen, OneSipAtATime) {
    give(player, "CleanWater", 6);
    open();
    game.press("Button_Use");
    // The result tells whether the press was taken. Right after the first sip it is refused, and 5
    // of the 6 are left.
    EXPECT_FALSE(Widgets::press("Button_Use"));
    EXPECT_EQ(count(player, "CleanWater"), 5) << "it rests after each";
}

TEST_F(BagScreen, NothingIsSpentOnAFallenCompanion) {
    other.isCompanion = true;
    give(other, "MedKit", 2);
    open(other);
    EXPECT_TRUE(bag.Button_Use->interactable);
    other.MyUnitData->Alive = false;
    open(other);
    // Use is called directly and not through its button, so the method itself must see that the
    // owner is dead.
    bag.Use();
    EXPECT_EQ(count(other, "MedKit"), 2);
}

// --- wearing

TEST_F(BagScreen, ANewCoatIsHeldAgainstTheWornOne) {
    const Shared<Item> worn = give(player, "LeatherJacket"), coat = give(player, "TravellerClothes");
    open();
    select(worn);
    // Nothing is worn yet, so the jacket goes on without a question. The next Equip finds the slot
    // taken and opens the comparison, and only Compare_Equip makes the change.
    bag.Equip();
    EXPECT_EQ(player.Outfit, worn);
    select(coat);
    bag.Equip();
    EXPECT_TRUE(game.shows("CompareInterface"));
    EXPECT_FALSE(game.shows("Panel"));
    bag.Compare_Equip();
    EXPECT_EQ(player.Outfit, coat);
    EXPECT_EQ(worn->Equiped_Slot, EquipedSlot::None);
    game.tap(Key::Escape);
    EXPECT_TRUE(game.shows("Panel"));
}

TEST_F(BagScreen, NobodyWearsTwoShields) {
    const Shared<Item> bow = give(player, "WoodenBow"), worn = give(player, "WoodenShield"), lid = give(player, "PotLid");
    bow->Equiped_Slot = EquipedSlot::Weapon_0;   // it takes the arm of the shield
    worn->Equiped_Slot = EquipedSlot::Shield;
    player.EquipGear();
    open();
    select(lid);
    // The old shield still has its slot, though the bow has the arm. The lid must be compared with
    // what the slot holds, or two things would be marked as the shield.
    bag.Equip();
    bag.Compare_Equip();
    EXPECT_EQ(lid->Equiped_Slot, EquipedSlot::Shield);
    EXPECT_EQ(worn->Equiped_Slot, EquipedSlot::None);
}

TEST_F(BagScreen, NobodyChangesHisClothesInAFight) {
    const Shared<Item> bow = give(player, "WoodenBow");
    struct Piece { Shared<Item> worn, fresh; EquipedSlot slot; };
    const Piece pieces[] = {{give(player, "LeatherJacket"), give(player, "TravellerClothes"), EquipedSlot::Outfit},
                            {give(player, "SteelHelmet"), give(player, "PoliceCap"), EquipedSlot::Helmat},
                            {give(player, "WoodenShield"), give(player, "PotLid"), EquipedSlot::Shield}};
    bow->Equiped_Slot = EquipedSlot::Weapon_0;
    for (const Piece& piece : pieces) piece.worn->Equiped_Slot = piece.slot;
    player.EquipGear();
    // The fight begins only after the old pieces are on. From then on a fresh piece is refused
    // without a comparison, for each of the three slots.
    player.InCombat = true;
    open();
    for (const Piece& piece : pieces) {
        select(piece.fresh);
        bag.Equip();
        EXPECT_FALSE(game.shows("CompareInterface"));
        EXPECT_EQ(piece.worn->Equiped_Slot, piece.slot);
        EXPECT_EQ(piece.fresh->Equiped_Slot, EquipedSlot::None);
        select(piece.worn);
        bag.Unequip();
        EXPECT_EQ(piece.worn->Equiped_Slot, EquipedSlot::None) << "taking off is another matter";
    }
}

TEST_F(BagScreen, AWeaponGoesIntoTheHandThatIsChosen) {
    const Shared<Item> machete = give(player, "Machete");
    // At level 20 the limit is 25, five levels above the wearer: 26 brings no choice of a hand,
    // and 25 does.
    machete->ItemLevel = 26;
    open();
    bag.Equip();
    EXPECT_FALSE(game.shows("WeaponSlot_Ask_Popup")) << "too high for level 20";
    machete->ItemLevel = 25;
    bag.Equip();
    game.press("Slot2");
    EXPECT_EQ(player.Weapon_1, machete);
    EXPECT_TRUE(game.shows("WeaponSlot_Ask_Popup"));
    EXPECT_EQ(bag.Weapon_Slot_1_Text->text, machete->CurrentName) << "it shows the new holder";
    // The popup stays open after the choice to show the result, so a second press must not move
    // the machete to the other hand.
    game.press("Slot1");
    EXPECT_EQ(player.Weapon_1, machete) << "one choice for each opening";
}

TEST_F(BagScreen, OneThingOfThoseThatAreListedIsKeptAtHand) {
    const Shared<Item> beans = give(player, "CannedBeans"), kit = give(player, "MedKit");
    // The marks are cleared, so that the result comes from the calls of MarkFav alone.
    for (const Shared<Item>& item : player.Inventory) item->Favorite = false;
    open();
    // Both things are listed, so marking the beans takes the mark from the kit. On the tab without
    // beans the kit gets its mark back and the beans keep theirs.
    for (const Shared<Item>& item : {kit, beans}) {
        select(item);
        bag.MarkFav();
    }
    EXPECT_TRUE(beans->Favorite && !kit->Favorite);
    bag.OnSortButtonClick_Consumable();   // no beans here
    select(kit);
    bag.MarkFav();
    EXPECT_TRUE(beans->Favorite && kit->Favorite);
    EXPECT_EQ(player.Current_Fav, beans) << "the first in the bag";
}

// --- handing over

TEST_F(BagScreen, ATinkerMendsWhatLiesInHisOwnBag) {
    other.isCompanion = player.isTinker = true;
    // The same worn-down blade is tried in both bags. The skill is the player's, so its durability
    // rises above 30 in his bag and stays at 30 in the companion's.
    for (Unit* owner : {&player, &other}) {
        const Shared<Item> blade = give(*owner, "Machete");
        blade->Current_Durability = 30;
        blade->Fixable_Count = 4;
        open(*owner);
        select(blade);
        bag.Repair();
        EXPECT_EQ(blade->Current_Durability > 30, owner == &player);
    }
}

TEST_F(BagScreen, ACompanionIsArmedFromThePlayersBag) {
    other.isCompanion = other.MyUnitData->Companion_Unlocked = true;
    player.Current_Companion = &other;
    game.manager().Companions = {&other};
    give(player, "Machete");
    open();
    // The machete is the only thing in the bag and therefore selected, so the button sends it on.
    game.press("TransferButton");
    ASSERT_EQ(count(other, "Machete"), 1);
    EXPECT_TRUE(player.Inventory.empty());
    game.ui().Close_Inventory();

    game.ui().Open_CompanionMenu();
    const auto& cards = game.ui().ALL_CD;
    EXPECT_EQ(cards[0]->Companion_Portrait->color, (Color{1, 1, 1})) << "she is along";
    EXPECT_EQ(cards[1]->Companion_Portrait->color, cards[1]->UnSelectedColor);
    game.press("Companion_Inv_Button");
    game.press("Button_Equip");
    game.press("Slot1");
    EXPECT_EQ(other.Weapon_0, other.Inventory[0]);
    for (int i = 0; i < 2; ++i) game.tap(Key::Escape);   // the choice of a hand, and the bag
    EXPECT_TRUE(game.shows("Companion_Panel"));
    // The companion menu is still open below the bag, so time has to stay stopped when the bag
    // closes.
    EXPECT_EQ(Time::scale(), 0);
}

TEST_F(BagScreen, WhoeverIsSentAwayWithADoubleTapIsGone) {
    other.isCompanion = other.MyUnitData->Companion_Unlocked = true;
    player.Current_Companion = &other;
    game.manager().Companions = {&other};
    game.ui().Open_CompanionMenu();
    game.run(0.3);
    // Both taps go to the same place. Whatever takes the place of the button after the first one,
    // the second must not bring the companion back.
    const Vec2 finger = game.ui().UnHire_Button->widget().centre();
    for (int i = 0; i < 2; ++i) game.tap(finger);
    EXPECT_FALSE(player.Current_Companion);
}

TEST_F(BagScreen, WhoeverIsTakenAlongStandsBesideThePlayer) {
    other.isCompanion = other.MyUnitData->Companion_Unlocked = true;
    game.manager().Companions = {&other};
    game.ui().Open_CompanionMenu();
    game.run(0.3);
    game.press("Hire_Button");
    ASSERT_EQ(player.Current_Companion, &other);
    EXPECT_GT(std::abs(other.position().x - player.position().x), 0.12f);
}

TEST_F(BagScreen, ASafeIsNeitherWellNorHungry) {
    // The safe is a Unit like any other and is told apart by Player_Safe alone, so the condition
    // display has to go for it and return for the player.
    game.manager().Player_Safe = &other;
    open(other);
    EXPECT_FALSE(game.shows("InvCharStatDisplayer"));
    game.ui().Close_Inventory();
    open(player);
    EXPECT_TRUE(game.shows("InvCharStatDisplayer"));
}

TEST_F(BagScreen, TellsHowMuchThirstierThanBearableOneIs) {
    // The display tells what is left of 100: 100 - 105 = -5. It is not held at 0.
    player.MyUnitData->Current_Thirst = 105;   // after salty food
    open(player);
    EXPECT_EQ(game.ui().Inventory_Common->Thirst_Detail->text, "-5/100");
}

TEST_F(BagScreen, TellsABuyerHisOwnLoad) {
    give(player, "Machete");
    open(other, InventoryMOD::Buy);
    // The opened bag is the trader's, but the load is the player's: 1 for his machete, of the 100
    // that the fixture gives him.
    EXPECT_EQ(bag.CarryWeightDisplay->text, "1/100");
}

// --- scrapping everything

TEST_F(BagScreen, HoldingTheScrapButtonOffersToScrapAll) {
    give(player, "Machete");
    const Shared<Item> worn = give(player, "LeatherJacket");
    worn->Equiped_Slot = EquipedSlot::Outfit;
    give(player, "CannedBeans");
    open();
    select(player.Inventory[0]);
    Widgets::hold("Scrap");
    // The hold has to last longer than 2.3 s and at most 2.9 s, which leaves some room around the
    // exact moment.
    game.run(2.3);
    EXPECT_FALSE(game.shows("ALL_Destroy_PopUp"));
    game.run(0.6);
    EXPECT_TRUE(game.shows("ALL_Destroy_PopUp"));
    Widgets::release("Scrap");
    // If the release counted as a click, the question for the single selected thing would open
    // after this.
    game.run(0.1);
    EXPECT_FALSE(game.shows("Destroy_PopUp")) << "letting go is no click";

    // Just the machete goes. The jacket is spared because it is worn, and the beans stay as well.
    bag.Yes_Destroy_ALL();
    EXPECT_EQ(count(player, "Machete"), 0);
    EXPECT_EQ(player.Outfit, worn);
    EXPECT_EQ(count(player, "CannedBeans"), 1);
}

// --- questions about what is gone for good

TEST_F(BagScreen, ASecondTapInHasteAnswersNoQuestionThatNobodyHasRead) {
    player.Current_Companion = &other;   // then "Yes" opens under the finger
    for (const auto& [deed, thing] : {std::pair{"ThrowAway", "CannedBeans"}, {"Scrap", "Machete"}}) {
        SCOPED_TRACE(deed);
        const Shared<Item> item = give(player, thing);
        open();
        select(item);
        game.run(0.1);
        // The place is read before the question opens, so that every tap of this round lands on
        // the same spot.
        const Vec2 finger = Widgets::find(deed)->centre();
        // The first tap opens the question and the second comes too early to answer it. After 0.2
        // s the same tap counts as "Yes", and the thing is gone.
        for (int i = 0; i < 2; ++i) game.tap(finger);
        EXPECT_EQ(count(player, thing), 1);
        game.run(0.2);
        game.tap(finger);
        EXPECT_EQ(count(player, thing), 0);
        game.ui().Close_Inventory();
    }
}

// --- what is gone

TEST_F(BagScreen, TheRowAtTheOldPlaceIsChosenNext) {
    for (const char* id : {"Machete", "FireAxe", "Revolver"}) give(player, id);
    open();
    Random::seed(1);   // nothing of use is found in the scrap
    select(player.Inventory[0]);   // the last row
    // The machete had the last row, so nothing moves up into its place. The choice falls on the
    // new last row, the FireAxe, which has moved to index 0 of the bag.
    bag.Yes_Destroy(false);
    EXPECT_EQ(bag.Selected(), player.Inventory[0]);
    EXPECT_EQ(bag.Selected()->MyItemData->ID, "FireAxe");
}

TEST_F(BagScreen, TheLastKitLeavesItsPlaceToTheRowsBelow) {
    const Shared<Item> beans = give(player, "CannedBeans"), blade = give(player, "Machete");
    give(player, "RepairKit");
    blade->Current_Durability = 10;
    blade->Fixable_Count = 2;
    open();
    // The rows are RepairKit, Machete, CannedBeans, with the blade in the middle. When the kit is
    // used up the blade moves up one row, and the beans come to the place that was chosen.
    select(blade);
    bag.Repair();
    EXPECT_GT(blade->Current_Durability, 10);
    EXPECT_EQ(bag.Selected(), beans);
}

TEST_F(BagScreen, AQuestionIsForgottenWithItsItem) {
    give(player, "Machete");
    give(player, "FireAxe");
    open();
    bag.Destroy();
    EXPECT_TRUE(game.shows("Destroy_PopUp"));
    // The FireAxe was the newest and selected. One step down chooses the machete, so a question
    // about the axe must not stay open and be answered for the machete.
    bag.On_Down();
    EXPECT_FALSE(game.shows("Destroy_PopUp"));
    bag.Open_EnhanceUI();
    // There is nothing for this tab in the bag, so no row is left to choose and the enhancing
    // closes too.
    bag.OnSortButtonClick_Others();
    EXPECT_FALSE(game.shows("EnhanceUI"));
    EXPECT_FALSE(bag.Selected());
}

TEST_F(BagScreen, ANoteTeachesOnceAndIsReadFromThenOn) {
    const Shared<Item> note = give(player, "LostDog");
    note->Document_StoredEXP = 5;
    open();
    select(note);
    bag.OpenDocumentUI();
    // The experience is read after the first opening, so the comparison below catches even a small
    // gain from the second.
    const float learned = player.MyUnitData->Current_EXP;
    EXPECT_GT(learned, 0);
    bag.OpenDocumentUI();
    EXPECT_EQ(player.MyUnitData->Current_EXP, learned);
    EXPECT_TRUE(note->AlreadyRead);
}

TEST_F(BagScreen, AFittedComponentComesBackOnce) {
    const Shared<Item> machete = give(player, "Machete");
    const Ref<ItemData> part = ItemDataManager::instance->ALL_REALLY_ITEMS_COMPONENTS.front()->MyItemData;
    // The two entries differ in their last field alone, and only one thing marked AlreadyUsed may
    // be in the bag after the machete is taken apart.
    machete->Components = {{part, 4, false}, {part, 4, true}};
    open();
    bag.DisassembleThisItme(machete, false);
    EXPECT_EQ(std::ranges::count_if(player.Inventory, [](const Shared<Item>& item) { return item->AlreadyUsed; }), 1);
}

// --- enhancing

TEST_F(BagScreen, AFailedAttemptCostsWaterAndNothingElse) {
    const Shared<Item> machete = give(player, "Machete");
    const float damage = machete->Actual_Damage;
    player.MyUnitData->Current_Water = 100'000;
    open();
    bag.Open_EnhanceUI();
    const float price = bag.Registered_Price;
    // The draw is fixed right before the attempt, so that nothing else can use it up first.
    Random::scriptNext({10'000'000});
    bag.Enhance();
    EXPECT_EQ(player.MyUnitData->Current_Water, 100'000 - price);
    EXPECT_EQ(machete->Actual_Damage, damage);
    EXPECT_TRUE(bag.WaitingForSaving);
    // WaitingForSaving still holds, so this call must neither take the price again nor try again.
    // Closing the bag ends the waiting.
    bag.Enhance();
    EXPECT_EQ(player.MyUnitData->Current_Water, 100'000 - price) << "one at a time";

    game.ui().Close_Inventory();
    EXPECT_FALSE(bag.WaitingForSaving);
    open();
    EXPECT_FALSE(game.shows("EnhanceUI"));
}

TEST_F(BagScreen, ChaosRollsForAnyLevelWithinTwentyOfThePlayers) {
    // The start values lie outside the range of the rolls, so the first roll replaces both.
    int lowest = 1000, highest = 0;
    for (int time = 0; time < 100; ++time) {
        // The bag is emptied in each round, so that Upgrade meets one worn weapon and one
        // ChaosWeapon. As the dice are seeded for each test, the hundred rolls are the same in
        // every run.
        player.Inventory.clear();
        const Shared<Item> machete = give(player, "Machete");
        machete->Equiped_Slot = EquipedSlot::Weapon_0;
        player.EquipGear();
        give(player, "ChaosWeapon");
        open();
        bag.Open_UpgradeUI();
        bag.Upgrade();
        lowest = std::min(lowest, machete->ItemLevel);
        highest = std::max(highest, machete->ItemLevel);
        game.ui().Close_Inventory();
    }
    EXPECT_LT(lowest, 10);
    // At level 20 a weapon above 25 can no longer be put on, but the one already in the hand may
    // be raised beyond that.
    EXPECT_GT(highest, 25) << "too high for him, once he lays it down";
}

TEST_F(BagScreen, ComponentsGoIntoWhatTheyFit) {
    const Shared<Item> machete = give(player, "Machete");
    machete->Equiped_Slot = EquipedSlot::Weapon_0;
    machete->ItemLevel = 5;
    player.EquipGear();
    Ref<ItemData> part;
    // The loop goes on after a find, so the last part that fits is taken. If there is none, the
    // ASSERT stops the test before the empty reference is used.
    for (const Shared<Item>& one : ItemDataManager::instance->ALL_REALLY_ITEMS_COMPONENTS)
        if (one->MyItemData->isMeleeComponent && !one->MyItemData->isChaosComponent) part = one->MyItemData;
    ASSERT_TRUE(part);
    const Shared<Item> component = give(player, part->ID.c_str());
    component->ItemLevel = 4;
    open();
    select(component);
    bag.Open_UpgradeUI();
    EXPECT_TRUE(game.shows("LevelMissMatch_Message"));
    // The part has level 4 and the machete 5. The message alone is not enough: Upgrade, called
    // directly, must refuse too. With equal levels it fits the part and uses it up.
    bag.Upgrade();
    EXPECT_TRUE(machete->Components.empty());

    component->ItemLevel = 5;
    bag.Open_UpgradeUI();
    bag.Upgrade();
    ASSERT_EQ(machete->Components.size(), 1u);
    EXPECT_EQ(count(player, part->ID.c_str()), 0);
    EXPECT_TRUE(game.shows("Completed_Message"));
}

// Eyes closed, one knows water from bread, and that the pill is down.
TEST_F(BagScreen, WhatOneSwallowsIsHeard) {
    game.add("- Ear\n    SoundSource\n- OtherEar\n    SoundSource\n");
    // The manager is given these two sources in place of its own, so that whatever it plays can be
    // read from them.
    const std::vector<Ref<SoundSource>> ears = SoundManager::instance->SoundUnits = {game.get<SoundSource>("Ear"), game.get<SoundSource>("OtherEar")};
    open();
    for (Ref<ItemData> kind : ItemDataManager::instance->ALL_Items) {
        if (kind->MyType != ItemType::Consumable || !(kind->isWater || kind->isMedicine)) continue;
        game.run(0.12);   // the same one may sound again
        // A long sound from the kind before would otherwise count for this one.
        for (Ref<SoundSource> ear : ears) ear->stop();
        give(player, kind->ID.c_str())->Use(&player);
        std::string heard;
        for (Ref<SoundSource> ear : ears)
            if (ear->isPlaying()) heard += std::string(ear->clip.name()) + " ";
        // Water needs one of the two named sounds. For medicine any clip will do, but silence
        // fails, since "." finds nothing in an empty string.
        EXPECT_TRUE(std::regex_search(heard, std::regex(kind->isWater ? "drinks|opens_can" : "."))) << kind->ID << ": " << heard;
    }
}
