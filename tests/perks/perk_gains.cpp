// What perks give: through the whole rebuild of the stats, as a player would notice it.
#include "perks/perk_gains.h"

#include "buffs/buff.h"
#include "core/translator.h"
#include "tests/support/test_game.h"
#include "tests/unit/stats/gear_world.h"

#include <cstring>

namespace {

// Each test compares the player's stats without a perk to those with one. Perks_Use is only the
// input: nothing reaches the stats before UpdateStat, so both helpers end with it.
struct Perks : GearWorld {
    // Replaces whatever was learned before, so calls in a row never add up. The flag active
    // matters for ability perks, which give nothing while it is false.
    void learn(const char* perk, int level = 1, bool active = false) {
        player->Perks_Use = {makeShared<Perk_Use>(Perk_Use{world.get<Perk>(perk), level, active})};
        player->UpdateStat();
    }
    void forget() {
        player->Perks_Use.clear();
        player->UpdateStat();
    }
};

TEST_F(Perks, StartingPerksKeepTheirPromiseUntilTheyAreTakenBack) {
    forget();
    // Copies just the UnitStats part of the player, so later rebuilds leave this snapshot alone.
    const UnitStats before = *player;
    const struct {
        const char* perk;
        // A pointer to member lets one loop read a different stat for each row, from the player
        // and from the snapshot alike.
        float UnitStats::*stat;
        float change;
    } promises[] = {
        {"WarriorPerk", &UnitStats::Current_Melee_Damage_Multiplier, 0.2f},
        {"RangerPerk", &UnitStats::Current_Ranged_Damage_Multiplier, 0.1f},
        {"VanguardPerk", &UnitStats::Current_DMGTaken_Ratio, -0.1f},
        {"ComebackPerk", &UnitStats::Current_33DMGReduction_Ratio, 0.33f},
        {"GamblerPerk", &UnitStats::Current_CritMultiplier, 0.5f},
        {"GamblerPerk", &UnitStats::Current_DMGTaken_Ratio, 0.15f},
        {"MarauderPerk", &UnitStats::Current_OnKill_LHP_Restore, 0.05f},
        {"CollectorPerk", &UnitStats::Current_Rarity, 0.5f},
    };
    for (const auto& promise : promises) {
        SCOPED_TRACE(promise.perk);
        // Taken from the game's own templates, unlike the perks that other tests write into the
        // world themselves.
        player->Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>(promise.perk), 1})};
        player->UpdateStat();
        // The second rebuild is the point: a gain added to the last result instead of a fresh
        // start would make the warrior's 0.2 into 0.4.
        player->UpdateStat();
        EXPECT_NEAR((*player).*promise.stat - before.*promise.stat, promise.change, 1e-5);
        forget();
        EXPECT_FLOAT_EQ((*player).*promise.stat, before.*promise.stat);
    }
}

TEST(SavedPerks, AreThereAgainAfterLoading) {
    TestGame game;
    Unit& player = *game.player();
    player.Perks_Use.clear();   // he starts with abilities
    player.Randomize_Initial_Perk();
    const Ref<Perk> first = player.Initial_Perk1->Perk_Data, second = player.Initial_Perk2->Perk_Data;
    // The two are drawn at random but must not be the same perk.
    EXPECT_NE(first, second);
    player.SaveData();
    // Everything is wiped first, so what is found after LoadData can come from the save alone.
    player.Perks_Use.clear();
    player.Initial_Perk1 = player.Initial_Perk2 = nullptr;
    player.LoadData();
    ASSERT_EQ(player.Perks_Use.size(), 2);
    // Compares the perks behind the entries, since loading may well make new entries.
    EXPECT_EQ(player.Initial_Perk1->Perk_Data, first);
    EXPECT_EQ(player.Initial_Perk2->Perk_Data, second);
}

TEST_F(Perks, MasteryComesWithTheLastLevelOnly) {
    // Each child listed is one level. The second holds the full figure for level 2, not an
    // addition to the first, and its Final marks the mastery.
    world.add(R"(
        - Armour
            Perk  Perk_Effects_PerLevel = [First, Second]
            - First
                Perk_Gain  Gain = PE_HeavyArmorMaster, Value = 0.05
            - Second
                Perk_Gain  Gain = PE_HeavyArmorMaster, Value = 0.1, Final = true
    )");
    forget();
    const float defence = player->Current_Def_Ratio, block = player->Current_DamageBlock_Chance;
    learn("Armour", 1);
    EXPECT_NEAR(player->Current_Def_Ratio, defence + 0.05f, 1e-5);
    EXPECT_FALSE(player->Perk_Status_HeavyArmorMaster_Master);
    learn("Armour", 2);
    // The levels replace each other: 0.1 and not 0.05 + 0.1 = 0.15.
    EXPECT_NEAR(player->Current_Def_Ratio, defence + 0.1f, 1e-5);
    EXPECT_NEAR(player->Current_DamageBlock_Chance, block + 0.1f, 1e-5);
    EXPECT_TRUE(player->Perk_Status_HeavyArmorMaster_Master);
}

TEST_F(Perks, AurasAreHandedOnOnceHoweverOftenStatsAreRebuilt) {
    // Here self puts the gain on the same object as the perk, which is enough for a perk of one
    // level.
    world.add(R"(
        - Courage
            Buff
        - Calm
            Buff
        - Leader
            Perk  Perk_Effects_PerLevel = [self]
            Perk_Gain  Gain = PE_Leader, BuffToApply = Courage, Buff2 = Calm
    )");
    learn("Leader");
    // learn() has rebuilt the stats once already. After this second time there must still be two
    // auras, with BuffToApply ahead of Buff2.
    player->UpdateStat();
    EXPECT_EQ(player->AuraBuffz, (std::vector{world.get<Buff>("Courage"), world.get<Buff>("Calm")}));
}

TEST_F(Perks, AnAbilityOpensItsStepsUpToItsLevelWhileItIsActive) {
    world.add(R"(
        - Shielding
            Perk  isAbilityPerk = true, Perk_Effects_PerLevel = [self]
            Ability_Level  Ability = PE_Shield, LevelModifier = 3
    )");
    learn("Shielding");
    EXPECT_FALSE(player->Can_Shield);
    // Read while the ability is learned but not active, so the one charge more below comes from
    // activating it.
    const float charges = player->Current_ShieldMaxStack;
    learn("Shielding", 1, true);
    // A modifier of 3 opens the steps up to the third and leaves the fourth and fifth shut.
    EXPECT_TRUE(player->Can_Shield && player->Shield_Lv2_Enabled && player->Shield_Lv3_Enabled);
    EXPECT_FALSE(player->Shield_Lv4_Enabled || player->Shield_Lv5_Enabled);
    EXPECT_EQ(player->Current_ShieldMaxStack, charges + 1);
}

// Its figure is taken off. The perk that players know has negative ones.
TEST_F(Perks, ShotgunsHitHarderForWhoeverHasLearnedThem) {
    world.add(R"(
        - Jammed
            Perk  Perk_Effects_PerLevel = [self]
            Perk_Gain  Gain = PE_ShotgunShogun, Value = 0.1
    )");
    player->UpdateStat();
    const float before = player->Current_ShotgunDMG;
    learn("Jammed");
    player->UpdateStat();
    // The value 0.1 lowers the stat by as much, but not below zero: from 0.05 it would end at 0
    // and not at -0.05.
    EXPECT_FLOAT_EQ(player->Current_ShotgunDMG, std::max(0.f, before - 0.1f));
    forget();
    player->Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("ShotgunsPerk"), 5})};
    player->UpdateStat();
    // At level 5 the game's own perk raises the stat by 0.2, so the figure behind it is -0.2.
    EXPECT_FLOAT_EQ(player->Current_ShotgunDMG, before + 0.2f);
}

TEST_F(Perks, DescriptionsTellTheirFigures) {
    world.add(R"(
        - Words
            Translator
        - Plating
            Buff  Duration = 2.5
        - Cleave
            Perk_Gain  Gain = PE_Cleave, Value = 0.13, Value2 = 0.2, DMGColor = #ff0000, Effect_Desc = "[X] ([N]), [N2]%"
        - Reactive
            Perk_Gain  Gain = PE_ReactiveArmor, Value = 0.2, BuffToApply = Plating, Effect_Desc = "[N1] [N2] [N3]"
        - Strength
            Perk_Gain  Gain = PE_Attack, Value = 0.01, Effect_Desc = "+[N]%"
        - Shelter
            Ability_Level  Ability = PE_Shield, Time_ForDisplay = 8, Effect_Desc = "[SH] [N1]"
    )");
    // Set before the first description is asked for, and taken from this world instead of a full
    // game.
    Translator::instance = world.get<Translator>("Words");
    player->MyUnitData->Level = 7;
    // At level 7 [X] is 0.13 * 7 = 0.91, in the colour of DMGColor with full opacity added. [N]
    // stays the bare 0.13, and [N2] turns 0.2 into 20.
    EXPECT_EQ(world.get<Perk_Gain>("Cleave")->Give_Me_Desc(), "<color=#FF0000FF>0.91</color> (0.13), 20%");
    // 0.2 is told as 20, and the last figure is the Duration of the buff Plating.
    EXPECT_EQ(world.get<Perk_Gain>("Reactive")->Give_Me_Desc(), "20 10 2.5");
    // Told for thirty points at once: 0.01 * 30 is 30 percent.
    EXPECT_EQ(world.get<Perk_Gain>("Strength")->Give_Me_Desc2(30), "+30%");
    player->MyUnitData->Level = 10;
    EXPECT_EQ(world.get<Ability_Level>("Shelter")->Give_Me_Desc(), "<color=cyan>5.5</color> 8");
}

// Mastered and with a buff, so that it gives all it can.
TEST_F(Perks, NothingOfAForgottenPerkStays) {
    world.add(R"(
        - Trick
            Buff
        - Any
            Perk  Perk_Effects_PerLevel = [self]
            Perk_Gain  Final = true, Value = 0.1, BuffToApply = Trick, Buff2 = Trick
    )");
    forget();
    // Taken after forget(), so it holds the state without perks that each round has to return to.
    const UnitIdentity identity = *player;
    // Runs through the enum by number, so PE_Support has to remain its last value; a gain placed
    // behind it would not be tried.
    for (int gain = 0; gain <= static_cast<int>(PerkGain::PE_Support); ++gain) {
        SCOPED_TRACE(gain);
        // Changes the one gain in place. That works because learn() rebuilds the stats from it
        // afterwards.
        world.get<Perk_Gain>("Any")->Gain = static_cast<PerkGain>(gain);
        learn("Any");
        forget();
        EXPECT_FALSE(player->On_Tumble_Buff || player->CurrentZPBuff || player->CurrentReaperBuff || player->CurrentReactiveArmorBuff);
        // Compares the bytes of the whole base part, so a field added to UnitIdentity is covered
        // without a new line here.
        EXPECT_EQ(std::memcmp(&identity, static_cast<UnitIdentity*>(player.get()), sizeof identity), 0);
        EXPECT_TRUE(player->AuraBuffz.empty());
    }
}

}  // namespace
