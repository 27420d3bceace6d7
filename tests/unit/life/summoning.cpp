/*
 * Covers how units enter and leave play: helpers copied from a template, companions called by the
 * player or by a lord, and the dead who are struck off. The calls go through the GameManager,
 * which relies on SceneLoader::instance for the list of active units and for whether there is a
 * scene at all. Companions are not copied but looked up by name in manager.Companions, so that
 * list has to be filled before one is called. Many checks let a frame or some time pass first,
 * because part of the work is done after the call returns.
 */
#include "buffs/buff.h"
#include "combat/hits/effect.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/item_enums.h"
#include "items/new_items.h"
#include "tests/support/test_game.h"

#include <algorithm>

TEST(Summoning, ServesItsMaster) {
    TestGame game("player; raider at 5");
    // The raider serves as the template and the player as the master. The new unit takes its team
    // from the master, 1 instead of the raider's 2.
    Ref<Unit> helper = game.manager().SummonUnit(game.unit("raider"), {1, 0}, game.player());
    game.frame();
    EXPECT_TRUE(helper->ThisUnit_Is_Fully_Operatable && helper->isSummonedUnit);
    EXPECT_EQ(helper->MyUnitData->Team, 1);
    EXPECT_EQ(game.unit("raider")->MyUnitData->Team, 2);   // the template keeps its own record
    EXPECT_EQ(helper->Master_To_Defend, game.player());
}

// Where his flare came down; an item in the bag has no place of its own.
TEST(Summoning, BringsHelpToWhereItWasCalled) {
    TestGame game("player at 2; raider at 5");
    game.add("- Call\n    Effect_SummonUnit  UnitToSummon = Human\n");
    // Sets off the effect from the given place and returns the x of the newest follower, who is at
    // the back of the list.
    const auto comesTo = [&](Vec2 from) {
        game.get<Effect>("Call")->Do(game.player(), game.player(), from, from, false, 0, 0, 0, Melee_Special_Type::None);
        return game.player()->Temporary_Followers.back()->position().x;
    };
    EXPECT_EQ(comesTo({1, 0}), 1);
    // A place of zero counts as none given, so help comes to the player, who stands at 2.
    EXPECT_EQ(comesTo({}), 2);
}

TEST(Summoning, StopsWhenTheSceneIsFull) {
    TestGame game("player; raider at 5");
    auto& active = SceneLoader::instance->Active_Units;
    // The player fills up the list, as its length is what matters. With 80 entries one more unit
    // may come, with 81 none. The second resize sets the length exactly, whether or not the unit
    // summoned in between has joined.
    active.resize(80, game.player());
    EXPECT_TRUE(game.manager().SummonUnit(game.unit("raider"), {}, nullptr));
    active.resize(81, game.player());
    EXPECT_FALSE(game.manager().SummonUnit(game.unit("raider"), {}, nullptr));
}

TEST(Summoning, StopsOnTheWayToTheNextPlace) {
    TestGame game("player; queen at 1");
    const Ref<Unit> queen = game.unit("queen");   // she follows him, and has begun to lay
    // Without an instance there is no scene to put a unit into, and the call has to return
    // nothing. The loader is put back afterwards, since the game is still to be taken down with
    // it.
    const Ref<SceneLoader> place = std::exchange(SceneLoader::instance, nullptr);
    EXPECT_FALSE(game.manager().SummonUnit(queen, {}, queen));
    SceneLoader::instance = place;
}

TEST(Companions, TakeTurns) {
    TestGame game("player; tanya use Tanya at 9 team 2; mando use Mando at 9");
    GameManager& manager = game.manager();
    Ref<Unit> tanya = game.unit("tanya"), mando = game.unit("mando"), player = game.player();
    manager.Companions = {tanya, mando};
    // A level from before the first call is dropped, and he begins at 1. The 3 he is given further
    // down survives being sent away and called again.
    tanya->MyUnitData->Level = 7;
    // A companion is felt when one of the player's running buffs is that companion's own. Calling
    // another one must therefore exchange the buffs as well as the units.
    const auto isFelt = [&](Ref<Unit> companion) {
        return std::ranges::any_of(player->Buffs, [&](const Shared<Buff_Use>& running) { return running->BuffData == companion->Companion_Unique_Buff; });
    };

    manager.SummonCompanion({1, 0}, "tanya");
    game.frame();
    EXPECT_EQ(player->Current_Companion, tanya);
    EXPECT_EQ(player->MyUnitData->Current_Companion_ID, "tanya");
    EXPECT_EQ(tanya->MyUnitData->Team, 1);
    EXPECT_EQ(tanya->MyUnitData->Level, 1);   // the first time, he starts anew
    EXPECT_EQ(tanya->position().x, 1);
    EXPECT_TRUE(isFelt(tanya));

    tanya->MyUnitData->Level = 3;
    manager.SummonCompanion({0.5f, 0}, "mando");
    EXPECT_EQ(player->Current_Companion, mando);
    EXPECT_FALSE(tanya->object().isOn());
    EXPECT_FALSE(tanya->Master_To_Defend);
    EXPECT_TRUE(isFelt(mando) && !isFelt(tanya));

    manager.SummonCompanion({0.5f, 0}, "tanya");
    EXPECT_EQ(tanya->MyUnitData->Level, 3);
    // No frame passes between the call and the dismissal. The short run afterwards shows that
    // nothing left over from the call switches her on again.
    manager.UnSummonCurrentCompanion();
    EXPECT_EQ(player->MyUnitData->Current_Companion_ID, "");
    EXPECT_FALSE(isFelt(tanya));
    game.run(0.1);
    EXPECT_FALSE(tanya->object().isOn() || mando->object().isOn()) << "called and sent away at once";
}

TEST(Companions, PutAsideTheirOwnCapAndLanternForWhatTheyAreGiven) {
    TestGame game("player; medic use NightingGale at 0.3 team 1");
    Unit& medic = *game.unit("medic");
    const Ref<Object> cap = medic.object().findBelow("Headgear"), lantern = medic.object().findBelow("Held");
    // Empties the bag first, so that each piece is judged alone. The slot is set on the item in
    // the bag, at the back, and EquipGear then puts on what has a slot.
    const auto wear = [&](const char* id, EquipedSlot slot) {
        medic.RemoveALLItems();
        medic.AddItem(newItem(ItemDataManager::instance->QueryItem(id)));
        medic.Inventory.back()->Equiped_Slot = slot;
        medic.EquipGear();
    };
    wear("SteelHelmet", EquipedSlot::Helmat);
    EXPECT_TRUE(!cap->isOn() && lantern->isOn());
    // A weapon takes the place of the lantern, and the cap returns because the helmet is gone. The
    // headband afterwards turns both round again.
    wear("Katana", EquipedSlot::Weapon_0);
    EXPECT_TRUE(cap->isOn() && !lantern->isOn());
    wear("FeatherBand", EquipedSlot::Helmat);
    EXPECT_TRUE(!cap->isOn() && lantern->isOn());
}

TEST(Companions, AreSeenInTheCoatTheyAreGivenUntilItIsTakenBack) {
    for (const char* who : {"Gana", "Tanya", "Steve", "Isabella", "NightingGale", "Jackson", "Mando", "BulgogiBurger2"}) {
        TestGame game("player; companion use " + std::string(who) + " at 0.3 team 1");
        Unit& companion = *game.unit("companion");
        // These are references, so later reads see the sprites as they are then. The two copies
        // below keep what was worn at the start.
        const SpriteRenderer &coat = *companion.Outfit_BodySR, &sleeve = *companion.Outfit_Arm1_Sprite;
        const Sprite own = coat.sprite, ownSleeve = sleeve.sprite;
        companion.RemoveALLItems();
        companion.AddItem(newItem(ItemDataManager::instance->QueryItem("Raincoat")));
        companion.Inventory.back()->Equiped_Slot = EquipedSlot::Outfit;
        companion.EquipGear();
        EXPECT_TRUE(coat.object().isActive() && coat.sprite != own && sleeve.sprite != ownSleeve) << who;
        companion.RemoveALLItems();
        companion.EquipGear();
        EXPECT_TRUE(coat.sprite == own && sleeve.sprite == ownSleeve) << who;
    }
}

TEST(Companions, WhomALordCallsServeForAWhile) {
    TestGame game("player; tanya use Tanya at 9; raider at 0.5");
    const Ref<Unit> tanya = game.unit("tanya");
    game.manager().Companions = {tanya};
    game.manager().SummonCompanion_Lord({0.2f, 0}, "tanya");
    game.run(11);
    // Still in service after 11 seconds, released by 13. She stays where she is, but without
    // master, target or control.
    EXPECT_TRUE(tanya->CompanionActivated_);
    game.run(2);
    EXPECT_TRUE(tanya->object().isOn());
    EXPECT_FALSE(tanya->CompanionActivated_ || tanya->Can_Control || tanya->Master_To_Defend || tanya->Current_Target);
}

// After a load nobody has reckoned yet how much health she can have.
TEST(Companions, ComeInGoodHealthAlsoRightAfterALoad) {
    for (const bool hasFallen : {false, true}) {
        TestGame game("player; tanya use Tanya at 9");
        Unit& tanya = *game.unit("tanya");
        game.manager().Companions = {&tanya};
        // Has to be read before afterALoad sets the maximum to 0.
        const float whole = tanya.Current_Max_HP;
        const auto afterALoad = [&] {
            tanya.object().setOn(false);
            // A maximum of 0 is what a unit has before its stats are reckoned. Health filled up
            // from it, or a share taken of it, would be 0 as well, so the maximum must be worked
            // out first.
            tanya.Current_Max_HP = 0;
            tanya.MyUnitData->Alive = !hasFallen;
        };
        afterALoad();
        game.manager().SummonCompanion_Lord({0.2f, 0}, "tanya");
        game.run(0.1);
        EXPECT_FLOAT_EQ(tanya.MyUnitData->Current_HP, whole) << "a lord's guest";
        if (!hasFallen) continue;
        game.run(12);
        afterALoad();
        game.manager().SummonCompanion({0.2f, 0}, "tanya");
        game.run(0.1);
        // Getting up for the player need not give full health, so more than a quarter of the true
        // maximum is enough.
        EXPECT_GT(tanya.MyUnitData->Current_HP, whole / 4) << "getting up";
    }
}

TEST(Removal, TheDeadAreForgotten) {
    TestGame game("player; raider at 0.5");
    Ref<Unit> raider = game.unit("raider");
    raider->Can_Only_Die_Once = true;
    // The same death is reported twice, but the kill list must hold one entry.
    for (int booked = 0; booked < 2; ++booked) game.manager().This_Unit_Is_Dead(raider);
    EXPECT_EQ(SceneLoader::instance->Active_Units, std::vector{game.player()});
    EXPECT_EQ(game.manager().myData->Kill_List, std::vector<std::string>{"raider"});
}

TEST(Removal, KnowsWhenAGroupIsBeaten) {
    TestGame game("player; enemy at 2; dead at 3; turned at 4 team 1; raised at 4.5 team 1; nemesis at 5");
    game.unit("dead")->MyUnitData->Alive = false;
    // Both now stand on team 1. The controlled one counts as beaten, while the raised one does
    // not.
    game.unit("turned")->Controlled = game.unit("raised")->Necroed = true;
    game.unit("nemesis")->isNemesis = true;
    game.unit("nemesis")->MyUnitData->Alive = false;
    // Each group begins with a null entry, which must be passed over. With no names given the
    // group has nobody in it, and that counts as beaten.
    const auto beaten = [&](auto... names) { return game.manager().ALL_Dead_Check({nullptr, game.unit(names)...}); };
    EXPECT_TRUE(beaten());
    EXPECT_TRUE(beaten("dead", "turned"));
    EXPECT_FALSE(beaten("dead", "raised"));      // until it falls again
    EXPECT_FALSE(beaten("dead", "enemy"));
    EXPECT_FALSE(beaten("nemesis"));             // it comes back as something worse
    // A dead nemesis on his own holds up the group's defeat, but not beside the turned one.
    EXPECT_TRUE(beaten("nemesis", "turned"));
}
