// What food, medicine and tools do to whoever uses them.
#include "buffs/buff.h"
#include "items/effects/food_effect.h"
#include "items/effects/gear_components.h"
#include "items/effects/small_meals.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/support/test_game.h"

namespace {

// Each test starts with an empty bag, hunger and thirst at 80 and a healing ratio of 1, so
// expected values can be worked out by hand. The members must keep their order: player is taken
// from game, and record from player.
struct Eating : testing::Test {
    TestGame game{"player"};
    Ref<Unit> player = game.player();
    UnitData& record = *player->MyUnitData;

    Eating() {
        player->Inventory.clear();
        record.Current_Hunger = record.Current_Thirst = 80;
        player->Current_Healing_Ratio = 1;
    }
    Shared<Item> some(const std::string& id) {
        const Shared<Item> item = newItem(ItemDataManager::instance->QueryItem(id), 2);
        item->Initialized = true;
        player->Inventory.push_back(item);
        return item;
    }
    // Builds a new kind of item around one line of effect data, with Effects = [self] tying the
    // item to the effect in its own entry. The counter gives each kind its own name, Meal1, Meal2
    // and so on, so one test can make many.
    Shared<Item> meal(const std::string& effect) {
        const std::string name = "Meal" + std::to_string(++count);
        game.add("- " + name + "\n    ItemData  ID = " + name + ", MyType = Consumable, isFood = true, Effects = [self]\n    " + effect + "\n");
        const Shared<Item> item = newItem(game.get<ItemData>(name), 2);
        item->Initialized = true;
        player->Inventory.push_back(item);
        return item;
    }
    int count = 0;
};

}  // namespace

TEST_F(Eating, BadFoodHurtsEvenInAPauseButNeverKills) {
    game.manager().Paused = true;
    const Shared<Item> bad = meal("Effect_FoodCommon  OnConsume_HPDMG_Ratio = 0.5");
    record.Current_HP = player->Current_Max_HP;
    bad->Use(player);
    EXPECT_FLOAT_EQ(record.Current_HP, player->Current_Max_HP / 2);
    // The food takes half of the maximum, more than the tenth that is left. The loss stops at 0.01
    // instead of going below zero, and the unit stays alive.
    record.Current_HP = player->Current_Max_HP / 10;
    bad->Use(player);
    EXPECT_FLOAT_EQ(record.Current_HP, 0.01f);
    EXPECT_TRUE(record.Alive);
}

TEST_F(Eating, ADishHelpsByTheCookWhicheverButtonIsPressed) {
    const Shared<Item> dish = meal("Effect_FoodCommon  Hunger_Reduction = 30, Hunger_Increase = 5");
    dish->Food_Extra_Quality_ = 0.2f;
    // Enough for the four uses that follow, two straight from the bag and two by the favourite
    // button.
    dish->Stack = 4;
    dish->Use(player);
    // The cook's 0.2 raises the reduction from 30 to 36 but leaves the increase of 5 alone, so
    // hunger ends at 49.
    EXPECT_FLOAT_EQ(record.Current_Hunger, 80 + 5 - 36);

    record.Current_Hunger = 80;
    dish->Favorite = true;
    player->FavButtonCheck();
    player->Use_Fav();
    EXPECT_FLOAT_EQ(record.Current_Hunger, 80 + 5 - 36);

    player->Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("GourmetPerk"), 3})};
    player->UpdateStat();
    // Compares with the buff the player holds at the time of the call, so it can be asked again
    // after each meal.
    const auto savours = [&] { return std::ranges::any_of(player->Buffs, [&](const Shared<Buff_Use>& buff) { return buff->BuffData == player->Current_GourmetBuff; }); };
    // Cleared so that a wait left over from the last meal can't be the reason why no buff appears.
    dish->CurrentCooldown = 0;
    player->Use_Fav();
    EXPECT_FALSE(savours()) << "only a meal out of the bag is savoured";
    dish->Use(player);
    EXPECT_TRUE(savours());

    const std::string told = dish->MyItemData->Effects.front()->Give_Me_Desc_OfItem(dish);
    // The text keeps the plain 30 and shows the cook's share beside it: 30 * 0.2 = 6.
    EXPECT_NE(told.find("-30<color=lime>(-6)</color>\n"), told.npos) << told;
}

TEST_F(Eating, EveryMealDoesWhatItsKindDoes) {
    // Some kinds read their amounts from the data, others bring their own. Beer is given 0.1, 5
    // and 60, so health goes from 0.5 to 0.6, hunger from 80 to 75 and thirst to 140, which shows
    // that thirst may pass 100 here. Dirty water is given no amounts, yet costs 0.08 of health and
    // takes 20 off thirst.
    const struct { const char* effect; float health, hunger, thirst; } meals[] = {   // health as a share, from half of it
        {"Small_Meal  Kind = Effect_Beer, HPHeal_Ratio = 0.1, Hunger_Reduction = 5, Thirst_Inc = 60", 0.6f, 75, 140},
        {"Small_Meal  Kind = Effect_ClearWater, Thirst_Reduction = 30", 0.5f, 80, 50},
        {"Small_Meal  Kind = Effect_DirtyWater", 0.42f, 80, 60},
        {"Small_Meal  Kind = Effect_DogFood, HPHeal_Ratio = 0.1, Hunger_Reduction = 45, Thirst = 8", 0.6f, 35, 88},
        {"Small_Meal  Kind = Effect_MutatedFruit", 0.4f, 70, 70},
        {"Small_Meal  Kind = Effect_MutatedMeat", 0.38f, 50, 85},
        {"Small_Meal  Kind = Effect_PollutedRation", 0.3f, 0, 90},
        {"Small_Meal  Kind = Effect_PotatoChip", 0.45f, 65, 90},
        {"Small_Meal  Kind = Effect_MutateRatHealSelf", 0.6f, 80, 80},
    };
    for (const auto& one : meals) {
        // One player eats all the meals in turn, so health, hunger and thirst are put back before
        // each.
        record.Current_HP = player->Current_Max_HP / 2;
        record.Current_Hunger = record.Current_Thirst = 80;
        meal(one.effect)->Use(player);
        EXPECT_NEAR(record.Current_HP / player->Current_Max_HP, one.health, 0.001f) << one.effect;
        EXPECT_FLOAT_EQ(record.Current_Hunger, one.hunger) << one.effect;
        EXPECT_FLOAT_EQ(record.Current_Thirst, one.thirst) << one.effect;
    }
}

TEST_F(Eating, AMedkitReachesFriendsButNoMachines) {
    // Each of those left out has its own reason: far is on the team but too distant, machine is
    // near but a robot, and raider is as near as friend but not put on team 1.
    game.enter("friend at 0.2 team 1; far at 3 team 1; machine at 0.3 team 1; raider at 0.2");
    game.unit("machine")->isRobot = true;
    for (const char* name : {"player", "friend", "far", "machine", "raider"}) game.unit(name)->MyUnitData->Current_HP = 1;
    some("MedKit")->Use(player);
    // Everybody starts at 1, so more than 2 is real healing, while the others must keep exactly 1.
    for (const char* name : {"player", "friend"}) EXPECT_GT(game.unit(name)->MyUnitData->Current_HP, 2) << name;
    for (const char* name : {"far", "machine", "raider"}) EXPECT_EQ(game.unit(name)->MyUnitData->Current_HP, 1) << name;
}

TEST_F(Eating, HelpComesToWhoeverFiresTheFlare) {
    // Away from the origin, so a helper that arrived at x = 0 would fail the position check below.
    player->object().setPosition(Vec2{4, 0});
    const Shared<Item> flare = some("FlareMilitia");
    // The slot is set before EquipGear and the state before AE_Launch, so the launch finds a flare
    // in hand and a unit that is throwing.
    flare->Equiped_Slot = EquipedSlot::ThrowingWeapon;
    player->EquipGear();
    player->CurrentState = UnitState::Throw;
    player->AE_Launch();
    // Help takes time to arrive, so the followers are counted after three seconds.
    game.run(3);
    ASSERT_EQ(player->Temporary_Followers.size(), 1u);
    const Ref<Unit> helper = player->Temporary_Followers.front();
    EXPECT_NEAR(helper->position().x, 4, 0.5f);
    EXPECT_EQ(helper->MyUnitData->Team, record.Team);
    EXPECT_LT(helper->MyUnitData->Origin_DMG_Ratio, 0.5f);
    EXPECT_EQ(flare->Stack, 1);
}

TEST_F(Eating, ComponentsCountForEachPiece) {
    game.add("- LeadInside\n    Gear_Component  Kind = Effect_Component_DMG, Value = 0.05\n- PlateInside\n    Gear_Component  Kind = Effect_Component_AD, Value = 0.1\n");
    const float damage = player->Bonus_WeaponDMG_Ratio, taken = player->Bonus_DMGTaken_Ratio;
    for (int i = 0; i < 2; ++i) game.get<Effect>("LeadInside")->Apply_Component_Effect(player);
    game.get<Effect>("PlateInside")->Apply_Component_Effect(player);
    // Two pieces of 0.05 add up to 0.1. A positive value raises weapon damage but lowers damage
    // taken, hence the minus below.
    EXPECT_FLOAT_EQ(player->Bonus_WeaponDMG_Ratio, damage + 0.1f);
    EXPECT_FLOAT_EQ(player->Bonus_DMGTaken_Ratio, taken - 0.1f);
}
