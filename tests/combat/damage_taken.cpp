// What becomes of a blow: who stops it, soaks it up, gives it back, passes it on or survives it.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/shots/pooler_manager.h"
#include "items/item.h"
#include "items/item_data.h"
#include "core/scenes/scene_loader.h"
#include "tests/ui/screen_game.h"

namespace {

constexpr float health = 1000;

// A game with three kinds of item to dress people in, and helpers that bring somebody into a known
// condition. The items exist as data only; piece() makes the things that are worn.
class Ring : public TestGame {
public:
    explicit Ring(std::string_view people) : TestGame(people) {
        add("- Things  off\n    - Vest\n        ItemData  MyType = Outfit\n    - Hat\n        ItemData  MyType = Helmat\n    - Blade\n        ItemData  MyType = Weapon, Melee = true\n");
    }
    // Somebody with plenty of health and nothing that changes a blow.
    Unit& plain(std::string_view name) {
        // Also serves to reset somebody between two blows of one test. It takes off shield, outfit
        // and helmet and sets the ratios back, so whatever a test wants to be special must be set
        // after this call. Buffs, CurrentWeapon and CurrentState are left as they are, and some
        // tests count on that.
        Unit& one = *unit(name);
        one.Stop_AI();
        one.MyUnitData->Current_HP = one.Current_Max_HP = health;
        one.MyUnitData->Level = 20;
        one.MyUnitData->Current_Shield = 0;
        one.Shield = one.Outfit = one.Helmat = nullptr;
        one.Current_PhysicalDefence = one.Current_ElementalDefence = one.Current_Stagger_Chance = one.Current_Vamp = 0;
        one.Current_DMGTaken_Ratio = one.Current_Ele_DMGTaken_Ratio = one.Current_DOTDMGTakenRatio = one.Current_Healing_Ratio = 1;
        one.Current_ArmorDamageRatio = one.Current_DMGAgainst_ShieldnArmor = one.Current_Retaliation_Ratio = 1;
        return one;
    }
    // Armour is exactly what the caller asks for, as the item doesn't go through the item
    // database. The caller puts it straight into Outfit, Helmat, Shield or CurrentWeapon, without
    // the inventory.
    Shared<Item> piece(std::string_view name, float armour) {
        auto item = makeShared<Item>();
        item->MyItemData = get<ItemData>(name);
        item->Current_Armor = armour;
        return item;
    }
};

// Calls TakeDamage() directly, so no swing or shot has to land first. Without a weapon given,
// rules that ask for one stay out of play, such as the blow from behind further down.
void strike(Unit& target, Unit& from, float damage, DamageSort sort = DamageSort::Melee, DamageType type = DamageType::Physical, Ref<ItemData> weapon = nullptr) {
    target.TakeDamage(damage, type, sort, &from, target.MidPoint->position().xy(), from.position().xy(), false, 0, 0, Melee_Special_Type::None, weapon);
}
float lost(const Unit& unit) { return unit.Current_Max_HP - unit.MyUnitData->Current_HP; }

TEST(DamageTaken, WearsArmourAndGoesOnThroughWhatBreaks) {
    // A physical blow of 100 costs 75 points of whatever stops it: a vest of 80 keeps 5. A vest of
    // 70 can't pay that, so it breaks, takes 70 off the blow and lets 30 through. With a hat of 50
    // those 30 cost 22.5 and leave 27.5. An elemental blow has no such discount: 80 points stop
    // 80, and 20 get through. Shield points follow the physical rule: 60 let 40 through, 100 keep
    // 25.
    const struct { float vest, hat, points, damage; DamageType type; float lost, vestLeft, hatLeft, pointsLeft; } cases[] = {
        {80, 0, 0, 100, DamageType::Physical, 0, 5, 0, 0},
        {70, 0, 0, 100, DamageType::Physical, 30, 0, 0, 0},
        {70, 50, 0, 100, DamageType::Physical, 0, 0, 27.5f, 0},
        {80, 0, 0, 100, DamageType::Elemental, 20, 0, 0, 0},
        {0, 0, 60, 100, DamageType::Physical, 40, 0, 0, 0},
        {0, 0, 100, 100, DamageType::Physical, 0, 0, 0, 25},
    };
    Ring ring("player; raider at 0.3");
    for (const auto& one : cases) {
        Unit &raider = ring.plain("raider"), &from = ring.plain("player");
        from.MyUnitData->Team = 3;
        raider.Outfit = ring.piece("Vest", one.vest);
        raider.Helmat = ring.piece("Hat", one.hat);
        raider.MyUnitData->Current_Shield = one.points;
        // The table holds for a blow from somebody who doesn't count as the player and belongs to
        // team 3, dealt as an ability.
        from.isPlayer = false;
        strike(raider, from, one.damage, DamageSort::Ability, one.type);
        EXPECT_NEAR(lost(raider), one.lost, 0.01f) << one.damage << " on " << one.vest;
        EXPECT_NEAR(raider.Outfit->Current_Armor, one.vestLeft, 0.01f);
        EXPECT_NEAR(raider.Helmat->Current_Armor, one.hatLeft, 0.01f);
        EXPECT_NEAR(raider.MyUnitData->Current_Shield, one.pointsLeft, 0.01f);
    }
}

TEST(DamageTaken, WeaknessCountsForItsKindOfBlowOnly) {
    // Each row names a ratio of the victim together with the blow it belongs to. The first two
    // rows share one kind of blow, so both ratios must raise it.
    const struct { float Unit::* weakness; DamageType type; DamageSort sort; } cases[] = {
        {&Unit::Current_Ele_DMGTaken_Ratio, DamageType::Elemental, DamageSort::None},
        {&Unit::Current_DMGTaken_Elemental_Ratio, DamageType::Elemental, DamageSort::None},
        {&Unit::Current_DMGTaken_Melee_Ratio, DamageType::Physical, DamageSort::Melee},
        {&Unit::Current_DMGTaken_Range_Ratio, DamageType::Physical, DamageSort::Range},
        {&Unit::Current_DMGTaken_EXP_Ratio, DamageType::Physical, DamageSort::Explosion},
        {&Unit::Current_AbilityDMG_TakenRatio, DamageType::Physical, DamageSort::Ability},
    };
    Ring ring("player; raider at 0.3");
    for (const auto& weak : cases)
        for (const auto& blow : cases) {
            // Strikes once with the given ratio and once, through the second call, with 1 as the
            // measure. All 36 pairs of weakness and blow go through here.
            const auto suffered = [&](float ratio) {
                Unit &raider = ring.plain("raider"), &from = ring.plain("player");
                // The pair before has left its ratio behind, and plain() sets back just one of
                // these six, so they are all cleared by hand.
                for (const auto& one : cases) raider.*one.weakness = 1;
                raider.*weak.weakness = ratio;
                strike(raider, from, 100, blow.sort, blow.type);
                return lost(raider);
            };
            // Compares type and sort rather than the row numbers, because of the two elemental
            // rows: row 0 also counts against the blow of row 1.
            const bool isOfItsKind = weak.type == blow.type && weak.sort == blow.sort;
            // The pointer differences print the row numbers of the pair that fails.
            EXPECT_NEAR(suffered(2), suffered(1) * (isOfItsKind ? 2 : 1), 0.1f) << &weak - cases << " against " << &blow - cases;
        }
}

TEST(DamageTaken, MakesAngryTheMoreTheWorseOneIsOff) {
    Ring ring("player; raider at 0.3");
    Unit &player = ring.plain("player"), &raider = ring.plain("raider");
    // Health and rage are both set before the blow, so each result is the gain from one blow
    // alone.
    const auto angerAt = [&](float share, DamageSort sort = DamageSort::Melee) {
        player.MyUnitData->Current_HP = share * health;
        player.MyUnitData->Current_Rage = 0;
        strike(player, raider, 100, sort);
        return player.MyUnitData->Current_Rage;
    };
    const float fresh = angerAt(1);
    EXPECT_GT(fresh, 0);
    // The gain doesn't grow in a straight line: half health gives 1.25 times as much and a quarter
    // 1.5 times, where a line through the first two values would give 1.375. Damage over time
    // gives none.
    EXPECT_NEAR(angerAt(0.5f), 1.25f * fresh, 0.01f);
    EXPECT_NEAR(angerAt(0.25f), 1.5f * fresh, 0.01f);
    EXPECT_EQ(angerAt(1, DamageSort::DOT), 0);
}

TEST(DamageTaken, ArmourIsNeverLessThanUsedUp) {
    Ring ring("player; raider at 0.3");
    Unit &raider = ring.plain("raider"), &from = ring.plain("player");
    // The vest of 80 is enough for a blow of 100, as in the first test. Fifty times the wear would
    // push it far below zero, but it stops at 0, and the wearer still loses nothing since the blow
    // was covered.
    from.Current_ArmorDamageRatio = 50;
    raider.Outfit = ring.piece("Vest", 80);
    strike(raider, from, 100);
    EXPECT_EQ(raider.Outfit->Current_Armor, 0);
    EXPECT_EQ(lost(raider), 0);
}

TEST(DamageTaken, ShieldsBreakOneAfterTheOther) {
    Ring ring("player; raider at 0.3");
    ring.add("- Buffs  off\n    - Ward\n        Buff  isShield = true, Duration = 60\n");
    Unit &raider = ring.plain("raider"), &from = ring.plain("player");
    // The Ward data names no amount, so the two buffs get theirs by hand, 30 first and then 50.
    for (const float points : {30.f, 50.f}) {
        raider.AddBuff(ring.get<Buff>("Ward"), &raider);
        raider.Buffs.back()->ShieldAmount = points;
    }
    // Sets health and ratios back after the buffs were added. The wards themselves stay, because
    // plain() doesn't touch Buffs.
    ring.plain("raider");
    ASSERT_TRUE(raider.Shielded);
    // 60 against 30 and 50: the first ward breaks and takes 30, the other 30 go on to the second,
    // which should keep about 20. The bounds of 10 and 50 leave room for other factors of the
    // blow, but prove that the second was hit and held.
    strike(raider, from, 60, DamageSort::Ability);
    ASSERT_EQ(raider.Buffs.size(), 1u);
    EXPECT_GT(raider.Buffs[0]->ShieldAmount, 10);
    EXPECT_LT(raider.Buffs[0]->ShieldAmount, 50);
    EXPECT_EQ(raider.MyUnitData->Current_HP, health);
}

TEST(DamageTaken, ThornsAnswerOnceASecondAndNeverEachOther) {
    Ring ring("player; raider at 0.3");
    Unit &raider = ring.plain("raider"), &player = ring.plain("player");
    // Both wear thorns, so an answer to an answer would go back and forth between them.
    raider.Current_PhysicalThornDMG = player.Current_PhysicalThornDMG = 100;
    strike(raider, player, 10, DamageSort::Melee);
    const float once = lost(player);
    EXPECT_GT(once, 5);
    // No time has passed since the first answer, so this blow gets none.
    strike(raider, player, 10, DamageSort::Melee);
    EXPECT_EQ(lost(player), once);
    strike(raider, player, 10, DamageSort::DOT);
    EXPECT_EQ(lost(player), once);
    // Just over the second of rest, after which the thorns answer again. A shot gets half the
    // answer of a melee blow, give or take five percent.
    ring.run(1.1);
    strike(raider, player, 10, DamageSort::Range);
    EXPECT_NEAR(lost(player) - once, once / 2, once * 0.05f);
    // The raider was hit by four blows of 10. Had the player's thorns answered his, he would have
    // lost far more.
    EXPECT_LT(lost(raider), 100);
}

TEST(DamageTaken, TheBondPassesItToWhoeverIsBetterOff) {
    Ring ring("player; friend at 0.1 team 1; raider at 0.3");
    Unit &player = ring.plain("player"), &companion = ring.plain("friend"), &raider = ring.plain("raider");
    // The bond is tied from both sides: the player knows his companion, and the companion his
    // master.
    player.Current_Companion = &companion;
    player.Perk_Status_EternalBondMaster = true;
    companion.isCompanion = true;
    companion.Master_To_Defend = &player;
    // The player has 500 and the companion 1000, so the companion is better off and takes the
    // whole blow; the player loses nothing.
    player.MyUnitData->Current_HP = 500;
    strike(player, raider, 100);
    EXPECT_EQ(player.MyUnitData->Current_HP, 500);
    const float whole = lost(companion);
    EXPECT_GT(whole, 10);

    // Now the companion has 100 against the player's 500, and the same rule works the other way
    // round.
    companion.MyUnitData->Current_HP = 100;
    strike(companion, raider, 100);
    EXPECT_EQ(companion.MyUnitData->Current_HP, 100);
    EXPECT_LT(player.MyUnitData->Current_HP, 500);
    const float left = player.MyUnitData->Current_HP;
    // The player still has more than the companion's 100, so this one stays with him.
    strike(player, raider, 100, DamageSort::DOT);
    EXPECT_LT(player.MyUnitData->Current_HP, left);
}

TEST(DamageTaken, HealsBothAMasterOfControlAndWhoeverServesHim) {
    TestGame game("player; servant at 0.2 team 1; raider at 0.4");
    const Ref<Unit> master = game.player(), servant = game.unit("servant"), raider = game.unit("raider");
    master->Control_Heal_Enabled = servant->Controlled = true;
    servant->MyControlMaster = master;
    master->ControlledUnitz = {servant};
    // Lets one of the two strike the raider and returns what the other one gained. It is called
    // both ways round, because master and servant heal each other.
    const auto gains = [&](const Ref<Unit>& striker, const Ref<Unit>& other) {
        // Half health leaves room for healing, which would not show at the maximum.
        const float hurt = other->MyUnitData->Current_HP = other->Current_Max_HP / 2;
        raider->TakeDamage(5, DamageType::True, DamageSort::Melee, striker, {}, {}, false, 0, 0, Melee_Special_Type::None, nullptr);
        return other->MyUnitData->Current_HP - hurt;
    };
    EXPECT_GT(gains(servant, master), 0);
    EXPECT_GT(gains(master, servant), 0);
}

TEST(DamageTaken, ALastStandEndsAfterItsTime) {
    Ring ring("player; raider at 0.3");
    Unit &raider = ring.plain("raider"), &player = ring.plain("player");
    raider.Current_LastStand = 1;
    // All three blows fall at the same moment, within the one second that Current_LastStand
    // grants. Each would kill many times over, yet health stops at exactly 1.
    for (int blows = 0; blows < 3; ++blows) strike(raider, player, 1e6f);
    EXPECT_EQ(raider.MyUnitData->Current_HP, 1);
    EXPECT_TRUE(raider.MyUnitData->Alive);
    // 1.2 seconds are more than the one second granted, so the next blow kills.
    ring.run(1.2);
    strike(raider, player, 1e6f);
    EXPECT_FALSE(raider.MyUnitData->Alive);
}

TEST(DamageTaken, ALastStandComesBackWhenTheFightIsOver) {
    TestGame game("player; raider at 0.3");
    const Ref<Unit> player = game.player();
    player->Current_LastStand = 2;
    hurt(player, 1e6f, game.unit("raider"));
    EXPECT_TRUE(player->MyUnitData->Alive && player->LastStand_Triggered);
    // He must outlive the rest of the fight for the check at the end to mean anything. The last
    // stand stays used up while he is in combat, so the enemy has to go too, and 16 seconds are
    // enough for the fight to count as over.
    player->RestoreFullHP();
    game.unit("raider")->object().destroy();
    game.run(16);
    EXPECT_FALSE(player->InCombat || player->LastStand_Triggered);
}

TEST(DamageTaken, NobodyIsHealedByABlowOrHurtWhereHeCantBe) {
    // Each case prepares one reason why the blow must do nothing; the name is printed if it fails.
    const struct { const char* what; void (*prepare)(Unit& target, Unit& from); } cases[] = {
        {"invincible", [](Unit& t, Unit&) { t.Invincible = true; }},
        {"in a strong attack that nothing stops", [](Unit& t, Unit&) { t.CurrentState = UnitState::Attacking_Strong; t.Can_Not_Be_Staggered_While_Strong = true; }},
        {"a ghost", [](Unit& t, Unit&) { t.isGhost = true; }},
        {"somebody talks", [](Unit&, Unit&) { GameManager::instance->PlayerIsTalking = true; }},
        {"blocked", [](Unit& t, Unit&) { t.Current_DamageBlock_Chance = 1; }},
        {"deflected", [](Unit& t, Unit&) { t.Current_DeflectChance = 1; }},
        {"far below the level of the place", [](Unit& t, Unit&) { t.MyUnitData->Level = -200; }},
    };
    for (const auto& one : cases) {
        // A new game for each case, since one of them sets a flag on the GameManager and not on
        // the unit.
        Ring ring("player; raider at 0.3");
        Unit &raider = ring.plain("raider"), &player = ring.plain("player");
        // Levels of attacker and place are fixed at 0 and 10, so the victim at -200 lies far below
        // both.
        player.MyUnitData->Level = 0;
        SceneLoader::instance->CurrentSceneLevel = 10;
        one.prepare(raider, player);
        // 900 of 1000 leaves room on both sides, so a blow that turns into healing would show as
        // well as one that hurts.
        raider.MyUnitData->Current_HP = 900;
        strike(raider, player, 50);
        EXPECT_EQ(raider.MyUnitData->Current_HP, 900) << one.what;
    }
}

TEST(DamageTaken, SparesThePlayerInTalksUnlessTheFilmWantsItAndAlwaysOnHisWayToAnotherPlace) {
    ScreenGame game("player; raider at 0.3");
    Unit& player = *game.player();
    player.Current_DodgeChance = 0;
    // Talking protects the player unless filmWantsIt is set, and travelling protects him whatever
    // that flag says, as the last row shows.
    const struct { bool talks, filmWantsIt, travels, isHurt; } cases[] = {
        {false, false, false, true}, {true, false, false, false}, {true, true, false, true}, {false, false, true, false}, {false, true, true, false},
    };
    for (const auto& one : cases) {
        game.manager().PlayerIsTalking = one.talks;
        game.manager().Cinematic_Override_Player_CanTakeDamage = one.filmWantsIt;
        game.ui().PortalMoving = one.travels;
        // Filled up again before each blow, so one case can't weaken the next or kill him before
        // the table is done.
        const float before = player.MyUnitData->Current_HP = player.Current_Max_HP;
        strike(player, *game.unit("raider"), 50, DamageSort::Melee, DamageType::True);
        EXPECT_EQ(player.MyUnitData->Current_HP < before, one.isHurt) << one.talks << one.filmWantsIt << one.travels;
    }
}

// A riot baton covers whoever swings it, and leaves him open on the move.
TEST(DamageTaken, SomeWeaponsAreADangerToWhoeverRunsWithThem) {
    Ring ring("player; raider at 0.3");
    ring.add("- Rack  off\n    - Baton\n        ItemData  MyType = Weapon, Melee = true, Trenchclub = true\n");
    Unit &raider = ring.plain("raider"), &from = ring.plain("player");
    raider.CurrentWeapon = ring.piece("Baton", 0);
    strike(raider, from, 10, DamageSort::Ability);
    const float standing = lost(raider);
    // plain() heals him but leaves the baton in his hand, so only the state differs between the
    // two blows. Since the result is a ratio, 2.33 times the standing loss, it doesn't depend on
    // the size of the blow.
    ring.plain("raider").CurrentState = UnitState::Moving;
    strike(raider, from, 10, DamageSort::Ability);
    EXPECT_NEAR(lost(raider), standing * 2.33f, standing * 0.01f);
}

TEST(DamageTaken, FromBehindCountsOnlyWithAWeapon) {
    Ring ring("player; raider at 0.3");
    Unit &raider = ring.plain("raider"), &player = ring.plain("player");
    const auto stab = [&](bool looksAway, Ref<ItemData> weapon) {
        // The player stands to the left of the raider at 0.3, so a raider who looks right has his
        // back to him.
        raider.LookingRight = looksAway;
        raider.MyUnitData->Current_HP = health;
        // Written out because strike() passes 0 where this call passes 1.
        raider.TakeDamage(10, DamageType::Physical, DamageSort::Melee, &player, {}, {}, false, 0, 1, Melee_Special_Type::None, weapon);
        return lost(raider);
    };
    const float front = stab(false, ring.get<ItemData>("Blade"));
    // From behind but with no weapon, the blow counts no more than from the front with one. With
    // the blade it counts double.
    EXPECT_FLOAT_EQ(stab(true, nullptr), front);
    EXPECT_NEAR(stab(true, ring.get<ItemData>("Blade")), front * 2, 0.01f);
}

TEST(DamageTaken, AShieldCoversOneSide) {
    Ring ring("player; raider at 0.3");
    ring.add("- Boards  off\n    - Lid\n        ItemData  MyType = Shield\n    - Gate\n        ItemData  MyType = Shield, My_Armor_Typle = Heavy_Armor\n");
    const auto suffered = [&](const char* shield, bool looksAway) {
        Unit &raider = ring.plain("raider"), &player = ring.plain("player");
        // The piece has no armour points, so whatever it saves comes from holding a shield at all.
        // A null name leaves the hands empty, as plain() has set them.
        if (shield) raider.Shield = ring.piece(shield, 0);
        raider.LookingRight = looksAway;
        strike(raider, player, 10, DamageSort::Melee, DamageType::Physical, ring.get<ItemData>("Blade"));
        return lost(raider);
    };
    // The light lid helps from the front and the heavy gate helps more. From behind, the gate is
    // worth nothing: the loss equals that without a shield.
    EXPECT_LT(suffered("Lid", false), suffered(nullptr, false));
    EXPECT_LT(suffered("Gate", false), suffered("Lid", false));
    EXPECT_FLOAT_EQ(suffered("Gate", true), suffered(nullptr, true));
}

// So many blows that luck decides nothing.
TEST(DamageTaken, SometimesSpillsWhatHealsThePlayer) {
    Ring ring("player; raider at 0.3");
    Unit &raider = ring.plain("raider"), &player = ring.plain("player");
    const std::vector<Ref<TheScrap>>& idle = PoolerManager::instance->Scrapz_LifeOrb;
    const std::size_t before = idle.size();
    for (int blow = 0; blow < 1000; ++blow) {
        // The orb has a rest time, and no time runs in this loop, so it is lifted before each
        // blow.
        player.LifeOrb_IsInCooldown = false;
        // Healed each time, so that a thousand blows don't kill the raider.
        raider.MyUnitData->Current_HP = health;
        strike(raider, player, 1, DamageSort::Melee, DamageType::Physical, ring.get<ItemData>("Blade"));
    }
    // An orb that drops leaves the idle list, so a shorter list means that at least one was
    // spilled.
    EXPECT_LT(idle.size(), before);
}

// Nobody is dead before the whole blow is over.
TEST(DamageTaken, ADropOfBloodInTimeKeepsWhoeverDrinksIt) {
    for (const float thirst : {0.f, 1.f}) {
        Ring ring("player; raider at 0.2");
        ring.run(0.1);
        Unit &raider = ring.plain("raider"), &player = ring.plain("player");
        player.Current_33ExplodeRatio = 1;   // his coat goes off as he falls, and he drinks what it spills
        player.Current_Vamp = thirst;
        // Ten times his health, so the blow itself leaves him no chance. Both rounds set off the
        // coat and hurt the raider; only in the second does the player heal from that, and he
        // lives because death is judged after the healing.
        strike(player, raider, 10 * health);
        EXPECT_LT(raider.MyUnitData->Current_HP, health);
        EXPECT_EQ(player.MyUnitData->Alive, thirst > 0);
    }
}

}  // namespace
