// A player, a raider and some things to wear, without a screen or a story.
#pragma once
#include "buffs/buff_manager.h"
#include "core/game_manager.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/support/test_world.h"
#include "tests/unit/stats/gear_classes.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

// Builds a small world from a text scene in which tests steer stats and blows directly. The
// constructor gives the player a perk that runs TestPerk and points three singletons at objects of
// this world. A test then sets the static functions of TestPerk and TestEffect to decide what a
// rebuild or a blow does. Things put into a bag with a slot count as worn once the test calls
// EquipGear.
struct GearWorld : testing::Test {
    TestWorld world{R"(
        - Game  off
            GameManager  PlayerUnit = Player
        - Items  off
            ItemDataManager  Poop = Fists
            BuffManager
        - Blow
            TestEffect  isBasicAttack = true, Damage = 2
        - Reach  off
            Projectile  Max_Distance_To_Travel_ = 0.2
        - FarReach  off
            Projectile  Max_Distance_To_Travel_ = 2
        - Fists
            ItemData  ID = Fists, MyType = Weapon, Melee = true, isFist = true, Effects = [Blow], Proj = Reach
        - Sword
            ItemData  ID = Sword, MyType = Weapon, MyAnimationType = MeleeWeapon, Melee = true, Effects = [Blow], Proj = Reach
        - Bow
            ItemData  ID = Bow, MyType = Weapon, MyAnimationType = Bow, Weapon_Ammo_Type = Arrow, Effects = [Blow], Proj = FarReach
        - Board
            ItemData  ID = Board, MyType = Shield
        - Coat
            ItemData  ID = Coat, MyType = Outfit
        - Cap
            ItemData  ID = Cap, MyType = Helmat
        - Arrows
            ItemData  ID = Arrows, MyType = Ammo, Ammo_Type = Arrow, Stackable = true
        - Bread
            ItemData  ID = Bread, MyType = Consumable, isFood = true, Stackable = true
        - Knife
            ItemData  ID = Knife, MyType = Weapon, isThrowingWeapon = true, Stackable = true
        - Luck
            Perk  ALL_Level_Effect = Luck
            TestPerk
        - Player
            Unit  isPlayer = true, Basic_Attack_Item = Fists, MyUnitData.Origin_Max_HP = 100, MyUnitData.MovementSpeed = 1
        - Raider
            Unit  Basic_Attack_Item = Fists, MyUnitData.Origin_Max_HP = 50, MyUnitData.MovementSpeed = 1, MyUnitData.Team = 2
    )"};
    Ref<Unit> player = world.get<Unit>("Player"), raider = world.get<Unit>("Raider");

    GearWorld() {
        // This perk carries the TestPerk, so a function in TestPerk::gives takes part in the
        // player's UpdateStat. The raider has no such perk.
        player->Perks_Use = {makeShared<Perk_Use>(Perk_Use{world.get<Perk>("Luck"), 1})};
        // EXPECT rather than ASSERT, because a constructor can't hold googletest's fatal
        // assertions.
        EXPECT_EQ(world.problems, "");
        // The holders are switched off in the scene, so their instances are set by hand, anew for
        // each test.
        GameManager::instance = world.get<GameManager>("Game");
        ItemDataManager::instance = world.get<ItemDataManager>("Items");
        BuffManager::instance = world.get<BuffManager>("Items");
    }
    ~GearWorld() override {
        // The functions are static and outlive the fixture, while tests store lambdas that refer
        // to their own locals. One left behind would be called by the next test after those locals
        // are gone.
        TestPerk::gives = nullptr;
        TestEffect::does = nullptr;
    }

    Shared<Item> some(const char* what, int stack = 1) {
        auto item = makeShared<Item>();
        item->MyItemData = world.get<ItemData>(what);
        item->Stack = stack;
        item->Initialized = true;
        return item;
    }
    // Puts it into the bag, worn.
    Shared<Item> wear(Ref<Unit> unit, const char* what, EquipedSlot slot) {
        const Shared<Item> item = some(what);
        // Sets nothing but the slot. CurrentWeapon and the like follow with EquipGear.
        item->Equiped_Slot = slot;
        unit->Inventory.push_back(item);
        return item;
    }
};
