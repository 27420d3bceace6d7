/*
 * Gives one raider a row of weapons and reads from the animator's AnimInt which clip his plain and
 * his strong attack choose.
 */
#include "engine/animation/animator.h"
#include "items/item.h"
#include "items/item_data.h"
#include "tests/support/test_game.h"

// The clip of an attack follows from the weapon; later rules replace earlier ones.
TEST(AttackPoses, GoWithTheWeapon) {
    TestGame game("player; raider at 1");
    // The numbers are the AnimInt expected for each attack. A simple pistol gives 2 and 6;
    // GunButCanStrong changes just the strong one, to 6668, and Dual_Pistol just the plain one, to
    // 3941.
    const struct { const char* weapon; int attack, strong; } cases[] = {
        {"MyAnimationType = Pistol", 2, 6},
        {"MyAnimationType = Pistol, GunButCanStrong = true", 2, 6668},
        {"MyAnimationType = Pistol, Dual_Pistol = true", 3941, 6},
        {"MyAnimationType = MeleeWeapon, Melee = true, My_Melee_Special_Type = Spear", 102, 101},
        {"MyAnimationType = MeleeWeapon, Melee = true, My_Melee_Special_Type = Spear, SpearButSlash = true", 2, 6},
        {"MyAnimationType = MeleeWeapon, Melee = true, isKatana = true", 2, 101},
        {"MyAnimationType = MeleeWeapon, Melee = true, isSledgeHammer = true", 2, 103},
        {"MyAnimationType = Bow, isCrossBow = true", 2, 6668},
        {"MyAnimationType = Bow, CanUseRainArrow = true", 2, 6666},
        {"MyAnimationType = Shotgun, CanUseRainArrow = true", 2, 6667},
        {"MyAnimationType = Bow, Weapon_Ammo_Type = Arrow", 2, 2},   // without an arrow
    };
    const Ref<Unit> raider = game.unit("raider");
    int number = 0;
    for (const auto& [weapon, attack, strong] : cases) {
        // Each weapon gets a name of its own, Weapon1, Weapon2 and so on, to be told from those
        // added before.
        const std::string name = "Weapon" + std::to_string(++number);
        game.add("- " + name + "\n    ItemData  " + weapon + "\n");
        raider->CurrentWeapon = makeShared<Item>();
        raider->CurrentWeapon->MyItemData = game.get<ItemData>(name);
        // Set for each weapon, because the raider is the same from case to case.
        raider->CurrentAmmo_Is_Empty = false;
        raider->ChangeState(UnitState::Attacking, true);
        EXPECT_EQ(raider->MyAnimator->integer("AnimInt"), attack) << weapon;
        raider->ChangeState(UnitState::Attacking_Strong, true);
        EXPECT_EQ(raider->MyAnimator->integer("AnimInt"), strong) << weapon;
    }
}
