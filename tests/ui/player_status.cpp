/*
 * These tests set fields on the player's unit, call the interface method that redraws them and
 * then read back what the widgets show. Nothing between the two steps is faked, so a wrong colour,
 * text or visibility points at the redraw. The last four tests let game time pass or hide the
 * interface in between, because the streak counter and the heart displays must also hold up there.
 * Every test builds its own ScreenGame.
 */
#include "buffs/buff.h"
#include "combat/hits/effect.h"
#include "core/scenes/scene_loader.h"
#include "items/item.h"
#include "items/item_data.h"
#include "tests/ui/screen_game.h"
#include "ui/color_manager.h"

namespace {

// Wraps the ItemData found under kind in a fresh item, so a test can set stack, loaded rounds or
// durability by hand. The data must have been added to the game first.
Shared<Item> itemOf(ScreenGame& game, std::string_view kind) {
    Shared<Item> item = makeShared<Item>();
    item->MyItemData = game.get<ItemData>(kind);
    return item;
}

TEST(PlayerStatus, HealthWarnsAndArmourCounts) {
    ScreenGame game;
    Unit& player = *game.player();
    player.Current_Max_HP = 100;
    // Of 100 health, 25 must warn, while exactly 30 still has the normal colour: the limit itself
    // doesn't count as low.
    for (float health : {25.f, 30.f}) {
        player.MyUnitData->Current_HP = health;
        game.ui().Update_Players_HP();
        const ColorManager& colors = *ColorManager::instance;
        EXPECT_EQ(game.ui().HPBar_Players->color, health < 30 ? colors.Unstable_Color_V2 : colors.HPBar_Normal);
    }

    // With the other sources emptied, only the outfit's 10 and the buff's 40 are left. Together
    // that is 50 against a maximum of 100, hence the fill of 0.5 below.
    player.Shield = player.Helmat = nullptr;
    player.MyUnitData->Current_Shield = 0;
    player.Outfit = makeShared<Item>();
    player.Outfit->Current_Armor = 10;
    player.Buffs = {makeShared<Buff_Use>()};
    player.Buffs[0]->ShieldAmount = 40;
    player.Shielded = true;
    game.ui().Update_Players_HP();
    EXPECT_FLOAT_EQ(game.ui().ShieldBar->fill(), 0.5f);
    // The buff stays in the list with its 40 points, so the bar can vanish only if those points
    // stop counting once Shielded is off.
    player.Shielded = false;
    player.Outfit->Current_Armor = 0;
    game.ui().Update_Players_HP();
    EXPECT_FALSE(game.shows("ShieldBar"));

    // Health was last set to 30, and dividing that by a maximum of zero would give infinity. The
    // bar has to read as empty instead.
    player.Current_Max_HP = 0;
    game.ui().Update_Players_HP();
    EXPECT_EQ(game.ui().HPBar_Players->fill(), 0);
}

TEST(PlayerStatus, AmmunitionReadsByTheKindOfWeapon) {
    ScreenGame game;
    game.add("- Gun\n    ItemData  Weapon_Ammo_Type = Pistol\n- Bow\n    ItemData  Weapon_Ammo_Type = Arrow\n- Knives\n    ItemData  Weapon_Ammo_Type = Self\n");
    constexpr const char* red = "<color=red>0</color>";
    // A gun shows loaded and spare rounds, with the spare capped: 1500 reads as 999. A bow shows
    // only its spare arrows, uncapped at 1200, and knives show their own stack.
    const struct { const char* weapon; int loaded, spare; std::string text; bool mustReload; } cases[] = {
        {"Gun", 6, 1500, "6/999", false},
        {"Gun", 0, 30, "", true},
        {"Gun", 0, 0, "<color=#FF0000FF>0</color>/" + std::string(red), false},
        {"Bow", 0, 1200, "1200", false},
        {"Bow", 0, 0, red, false},
        {"Knives", 0, 0, "14", false},
    };
    for (const auto& one : cases) {
        Shared<Item> weapon = itemOf(game, one.weapon);
        weapon->Inserted_Ammo = one.loaded;
        // Each weapon gets this stack, but only the knives may show it; a 14 in the text of a gun
        // or bow fails the comparison.
        weapon->Stack = 14;
        game.player()->CurrentWeapon = weapon;
        game.player()->CurrentAmmo = makeShared<Item>();
        game.player()->CurrentAmmo->Stack = one.spare;
        game.ui().UpdateAmmoStatus();
        EXPECT_EQ(game.ui().Reload_Text->isOn(), one.mustReload) << one.weapon << one.spare;
        if (!one.mustReload) EXPECT_EQ(game.ui().AmmoDisplay->text, one.text);
    }
}

TEST(PlayerStatus, WornGearIsShownButFistsDoNotWear) {
    ScreenGame game;
    game.add("- Club\n    ItemData  Melee = true\n");
    Unit& player = *game.player();
    player.Helmat = player.Outfit = nullptr;
    player.CurrentWeapon = itemOf(game, "Club");
    // The limit is inclusive here: 21 keeps the icon off, 20 turns it on.
    for (float durability : {21.f, 20.f}) {
        player.CurrentWeapon->Current_Durability = durability;
        game.ui().UpdateGearStatus();
        EXPECT_EQ(game.ui().WeaponStatus->isOn(), durability <= 20);
    }
    // Durability is still 20, which has just lit the icon. Only the match with the basic attack
    // item can turn it off.
    player.Basic_Attack_Item = player.CurrentWeapon->MyItemData;
    game.ui().UpdateGearStatus();
    EXPECT_FALSE(game.ui().WeaponStatus->isOn());
}

TEST(PlayerStatus, AStreakRunsOutTwelveSecondsAfterTheLastKill) {
    ScreenGame game;
    game.player()->CurrentKillCount = 1;
    game.ui().DisplayKillCount();
    game.run(8);
    game.player()->CurrentKillCount = 2;
    game.ui().DisplayKillCount();
    // This is 19 seconds after the first kill but 11 after the second, so the counter is still
    // there only if the second kill restarted the clock.
    game.run(11);
    EXPECT_TRUE(game.shows("KillCounter"));
    game.run(2);
    EXPECT_FALSE(game.shows("KillCounter"));
    EXPECT_EQ(game.player()->CurrentKillCount, 0);
}

// He would keep what the streak gives him for ever.
TEST(PlayerStatus, AStreakGoesOnAfterATalkAndRunsOut) {
    ScreenGame game;
    game.player()->CurrentKillCount = 3;
    game.ui().DisplayKillCount();
    game.run(4);
    game.ui().HideAllUI();
    game.run(20);
    game.ui().UnHideUI();
    EXPECT_TRUE(game.shows("KillCounter"));
    // Longer than a whole streak, so the check holds whether the countdown resumes or starts
    // afresh.
    game.run(13);
    EXPECT_FALSE(game.shows("KillCounter"));
    EXPECT_EQ(game.player()->CurrentKillCount, 0);
}

TEST(PlayerStatus, AStreakThatIsHiddenInItsLastSecondRunsOut) {
    ScreenGame game;
    game.player()->CurrentKillCount = 3;
    game.ui().DisplayKillCount();
    game.run(12.1);
    // The rest means nothing unless the counter is still up when the interface is hidden, so the
    // test stops here if it isn't.
    ASSERT_TRUE(game.shows("KillCounter"));
    game.ui().HideAllUI();
    game.run(1);
    game.ui().UnHideUI();
    game.run(1);
    EXPECT_FALSE(game.shows("KillCounter"));
    EXPECT_EQ(game.player()->CurrentKillCount, 0);
}

TEST(PlayerStatus, HisHeartIsHeardNearDeath) {
    ScreenGame game;
    game.player()->Current_Max_HP = 100;
    // Both limits are exclusive: 30 is still calm and 15 is still danger. At 14 the emergency
    // display replaces the danger display instead of joining it.
    const struct { float health; bool danger, emergency; } cases[] = {{30, false, false}, {29, true, false}, {15, true, false}, {14, false, true}};
    for (const auto& one : cases) {
        game.player()->MyUnitData->Current_HP = one.health;
        game.ui().Update_Players_HP();
        EXPECT_EQ(game.shows("Danger_Display"), one.danger) << one.health;
        EXPECT_EQ(game.shows("Emergency_Display"), one.emergency) << one.health;
    }
    game.ui().HideAllUI();
    EXPECT_FALSE(game.shows("Emergency_Display"));
}

}  // namespace
