#include "core/translator.h"
#include "engine/data/record_json.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_save.h"
#include "items/new_items.h"
#include "perks/perk_records.h"
#include "tests/support/test_game.h"
#include "unit/stats/hair_style_manager.h"

namespace {

// What a player sees of somebody: every part with its picture and colour.
std::string looksOf(Ref<Unit> unit) {
    std::string text;
    for (Ref<SpriteRenderer> part : unit->object().allBelow<SpriteRenderer>()) {
        if (!part->sprite || !part->object().isActive()) continue;
        text += part->name() + " " + std::string(part->sprite.name());
        const Color c = part->color;
        for (float share : {c.r, c.g, c.b, c.a}) text += " " + std::to_string(std::lround(share * 100));
        text += "\n";
    }
    return text;
}

std::string bagOf(Ref<Unit> unit) {
    std::string text;
    for (const Shared<Item>& item : unit->Inventory) text += toJson(*item->To_ItemSave()) + "\n";
    return text;
}

// Its record as the save file holds it, a line for each member, so that a failure shows which one differs.
std::string numbersOf(Ref<Unit> unit) {
    unit->SaveData();
    const Shared<UnitData> record = unit->MyUnitData->ShallowCopy();
    if (unit->CurrentWeapon->MyItemData->isFist) record->Current_DMG = 0;   // no save keeps a punch
    record->Saved_Pos = {};                                                 // feet settle on the ground
    record->Current_Rage = 0;                                               // everybody wakes up in another mood
    std::string text = toJson(*record);
    std::ranges::replace(text, ',', '\n');
    return text;
}

}  // namespace

TEST(SavedUnits, KeepTheirHeapsApartAndAtHandWhatTheyHadThere) {
    TestGame game;
    Unit& player = *game.player();
    player.Inventory.clear();
    for (const float quality : {0.f, 0.3f}) {
        const Shared<Item> beans = newItem(ItemDataManager::instance->QueryItem("CannedBeans"), 2);
        beans->Food_Extra_Quality_ = quality;
        beans->Favorite = quality > 0;
        player.Inventory.push_back(beans);
    }
    player.SaveData();
    player.Load_Inventory();
    ASSERT_EQ(player.Inventory.size(), 2u);
    EXPECT_FALSE(player.Inventory[0]->Favorite);
    EXPECT_TRUE(player.Inventory[1]->Favorite);
}

TEST(SavedUnits, ComeBackAsTheyWere) {
    const std::vector<std::pair<std::string, std::string>> people{
        {"a", "Settler"}, {"b", "Beggar"}, {"c", "Mechanic"}, {"d", "Merchant"}, {"e", "Medic"}, {"f", "MilitiaRifleman"},
        {"g", "Gunslinger"}, {"h", "Raider"}, {"i", "RaiderBrute"}, {"j", "SandArcher"}, {"k", "Wolf"}, {"l", "Robot"}, {"m", "Steve"},
        {"n", "Oiler"}, {"o", "Abad"}};
    TestGame game;
    for (std::size_t i = 0; i < people.size(); ++i) {
        const auto& [name, model] = people[i];
        const std::string place = std::to_string(3 + i);   // where the player wakes nobody
        game.enter(name + " use " + model + " at " + place);
        game.enter(name + "2 use " + model + " at " + place);   // the same figure in the next session
        Ref<Unit> before = game.unit(name), after = game.unit(name + "2");
        before->EquipGear();   // a thing enchanted when it was handed out counts from the next equip on
        before->MyUnitData->Current_HP *= 0.9f;   // companions who are worse off recover at once
        before->LookAt(i % 2 ? "LEFT" : "RIGHT");

        before->SaveData();
        const std::string saved = toJson(*before->MyUnitData);
        after->MyUnitData = makeShared<UnitData>();
        fromJson(saved, *after->MyUnitData);
        after->LoadData();
        game.setUp(after);
        EXPECT_EQ(looksOf(after), looksOf(before)) << model;
        EXPECT_EQ(bagOf(after), bagOf(before)) << model;
        EXPECT_EQ(numbersOf(after), numbersOf(before)) << model;
        EXPECT_NEAR(after->position().x, before->position().x, 0.001);
        EXPECT_EQ(after->Current_Max_HP, before->Current_Max_HP) << model;
    }
}

TEST(SavedUnits, StandWhereTheyWereLeft) {
    TestGame game("player; seller use Merchant at 3; tanya at 4 team 1");
    game.unit("tanya")->isCompanion = true;
    for (const char* who : {"seller", "tanya"}) {
        Unit& unit = *game.unit(who);
        unit.object().setPosition({2.4f, 0, 0});   // a fight has pushed them there
        unit.SaveData();
        unit.object().setPosition({3, 0, 0});
        unit.LoadData();
        EXPECT_FLOAT_EQ(unit.position().x, unit.isCompanion ? 3 : 2.4f) << who;
    }
}

// What a hat leaves of the hair is not the hair.
TEST(SavedUnits, KeepTheirHairUnderAHat) {
    TestGame game("player; ann at 5");
    Ref<Unit> ann = game.unit("ann");
    ann->MyUnitData->Current_Hair_ID = "hair_long";
    ann->Hair->sprite = HairStyleManager::instance->FindStyle("hair_long")->MySprite_Alt_OnUpper;
    ann->SaveData();
    EXPECT_EQ(ann->MyUnitData->Current_Hair_ID, "hair_long");
    ann->LoadData();
    EXPECT_EQ(ann->Hair->sprite.name(), "hair_long");
}

// A damaged file may hold any number, and an update may shorten a palette. The game goes on, and loads at once.
TEST(SavedUnits, LoadWithImpossibleNumbers) {
    TestGame game;
    UnitData& record = *game.player()->MyUnitData;
    record.MySkinToneID = record.MyHairColorID = 1'000'000;
    record.Strength = record.Constitution = record.Dexterity = 2'000'000'000;
    game.player()->LoadData();
    game.player()->Load_HairColor();
    game.player()->Outfit = makeShared<Item>();
    game.player()->Outfit->TumbleCDR_Ratio = -1e30f;
    game.player()->UpdateStat();
    EXPECT_NEAR(game.player()->Current_TumbleCooldown_Ratio, 0, 0.001);
}

TEST(SavedUnits, WhoHaveNotBeenMetYetKeepTheirHairColour) {
    TestGame game("player; steve at 5 use Steve");
    const Ref<Unit> steve = game.unit("steve");
    const Color blond = steve->Hair->color;
    game.add("- Waiting  use Steve  off\n");
    const Ref<Unit> waiting = game.unit("Waiting");
    waiting->SaveData();
    waiting->object().setOn(true);
    game.setUp(waiting);
    EXPECT_EQ(waiting->Hair->color, blond);
}

// She waits switched off through several saves and loads until her time comes.
TEST(SavedUnits, WhoComeLaterHaveTheirHair) {
    TestGame game("player; mina at 5 use Mina");
    const Color dark = game.unit("mina")->Hair->color;
    game.add("- Waiting  use Mina  off\n");
    const Ref<Unit> waiting = game.unit("Waiting");
    for (int visits = 0; visits < 2; ++visits) {
        waiting->SaveData();
        waiting->LoadData();
        game.setUp(waiting);
    }
    waiting->object().setOn(true);
    game.setUp(waiting);
    EXPECT_EQ(waiting->Hair->color, dark);
}

TEST(SavedUnits, AreNotSavedTransparent) {
    TestGame game("player; ann at 5");
    const Ref<Unit> ann = game.unit("ann");
    ann->Hair->color.a = 0.1f;
    ann->SaveData();
    EXPECT_EQ(ann->MyUnitData->HairColor.a, 1);
}

// An update may take a perk out of the game.
TEST(SavedUnits, ForgetPerksThatNoLongerExist) {
    TestGame game;
    Ref<Unit> player = game.player();
    player->MyUnitData->Perks_Save = {makeShared<Perk_Save>(Perk_Save{"Flying", 3, false})};
    player->Load_Perks();
    EXPECT_TRUE(player->Perks_Use.empty());
    player->UpdateStat();
}

// The language of the device may be another one on the next day.
TEST(SavedUnits, KeepTheNameByWhichTheyWereMet) {
    TestGame game("player; ann use Medic at 5");
    const Ref<Unit> ann = game.unit("ann");
    const std::string korean = ann->MyUnitData->UnitName;
    ann->SaveData();
    Translator::instance->Current_Language = LanguageOptions::English;
    ann->LoadData();
    game.setUp(ann);
    EXPECT_EQ(ann->MyUnitData->UnitName, korean);
}

TEST(SavedUnits, ReturnToTheirOwnSide) {
    for (auto serves : std::initializer_list<bool Unit::*>{&Unit::Controlled, &Unit::Frenzyed, &Unit::This_Unit_Is_Hacked}) {
        TestGame game("player; raider at 5");
        Ref<Unit> raider = game.unit("raider");
        game.manager().SwitchThisUnitTeam(raider, 1);
        (*raider).*serves = true;
        raider->SaveData();
        const Shared<UnitData> saved = raider->MyUnitData->ShallowCopy();

        game.enter("again at 5");
        Ref<Unit> again = game.unit("again");
        again->MyUnitData = saved;
        again->LoadData();
        game.setUp(again);
        EXPECT_EQ(again->MyUnitData->Team, 2);
    }
}
