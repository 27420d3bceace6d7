/*
 * Checks buffs that change a unit's figures or its side: bonuses and the text that states them,
 * dishes, stolen armour, control, frenzy and the traits of bosses. Plain rows are written through
 * a small fixture helper, and the figures are read straight from the unit after AddBuff. The tests
 * of control follow a raider whose master is the shaman and ask whether team and master come back.
 * Those of boss traits replace the shared list of mutations with a single one, so that no chance
 * is left in what is drawn.
 */
#include "buffs/stat_buff.h"
#include "combat/shots/fx.h"
#include "core/scenes/scene_loader.h"
#include "items/item.h"
#include "tests/buffs/buff_game.h"

namespace {

struct StatBuffs : BuffGame {
    Ref<Buff> row(const std::string& fields) { return buff("Duration = 5, " + fields, "Stat_Buff"); }
};

}  // namespace

TEST_F(StatBuffs, CountOnceAndAgainForEachStackUnlessTheySayOtherwise) {
    // Two extra stacks make three. A plain record ignores them and adds 0.2; a counting one adds
    // 0.2 and then three times 0.2, which is 0.8; with only the stacks it is 0.6.
    struct Case { const char* fields; float adds; } cases[] = {
        {"", 0.2f},
        {"Can_Stack_Via_Num = true, ", 0.8f},
        {"Can_Stack_Via_Num = true, Via_Num_OnlyStackEffect = true, ", 0.6f},
    };
    for (const Case& one : cases) {
        const Ref<Buff> given = row(one.fields + std::string("Kind = Buff_RangedDMG, Value = 0.2, ExtraStack = 2, MaxStack = 3"));
        player->AddBuff(given, player);
        EXPECT_FLOAT_EQ(player->Bonus_Ranged_Damage_Multiplier, one.adds) << one.fields;
        player->RemoveBuff_Type(given);
        EXPECT_FLOAT_EQ(player->Bonus_Ranged_Damage_Multiplier, 0);
    }
}

TEST_F(StatBuffs, TellTheirFigures) {
    const std::string text = "Desc = \"[N] [N2] [D]\"";
    // Shares are shown as percent, so 0.15 reads 15 and 0.0075 reads 0.75. The kind decides this:
    // Buff_StunR shows its 0.25 as it stands.
    EXPECT_EQ(row("Kind = Buff_AddDMG, Value = 0.15, Value_2 = 0.0075, " + text)->Give_Me_Desc(), "15 0.75 5");
    EXPECT_EQ(row("Kind = Buff_StunR, Value = 0.25, " + text)->Give_Me_Desc(), "0.25 0 5");
    EXPECT_EQ(row("Kind = Buff_AddDMGTaken, Value = -0.12, " + text)->Give_Me_Desc(), "-12 0 5");
    EXPECT_EQ(row("Kind = Buff_Scrounging, Value = 1, " + text)->Give_Me_Desc(), "100 0 5");
    const Ref<Buff> venom = buff("ExtraStack = 2, Duration = 3, Value = 0.02");
    // Here figure and duration come from the venom: 0.02 reads 2, and the 3 seconds are its own.
    // The grinding kind shows its own 4 with the venom's 3 seconds, and the poisoning kind keeps
    // the row's 5 seconds.
    EXPECT_EQ(row("Kind = Buff_IncindiaryOnHit, DeBuff_To_Apply = " + venom->name() + ", " + text)->Give_Me_Desc(), "2 0 3");
    EXPECT_EQ(row("Kind = Buff_GrindOnHit, Value = 4, DeBuff_To_Apply = " + venom->name() + ", " + text)->Give_Me_Desc(), "4 0 3");
    EXPECT_EQ(row("Kind = Buff_PoisonOnHit, DeBuff_To_Apply = " + venom->name() + ", " + text)->Give_Me_Desc(), "3 0 5");
}

TEST_F(StatBuffs, OfSomeKindsBeginUnseen) {
    for (const char* kind : {"Buff_Heist", "Buff_Doppel", "Buff_AddDMG"}) player->AddBuff(row("On_Apply_FX = RewardBegins, Kind = " + std::string(kind)), player);
    // All three rows name the same effect, but only the last given, Buff_AddDMG, shows one.
    ASSERT_EQ(player->Attached_FXS.size(), 1u);
    EXPECT_EQ(player->Attached_FXS.front()->BindedBuff, player->Buffs.back());
}

// The cook's art shows in green, works while one is full, and some dishes leave something behind.
TEST_F(StatBuffs, OfDishesGrowWithTheCook) {
    const Ref<Buff> hamburger = row("Kind = Buff_Hamburger, Value = 0.002, Value_2 = 0.1, Desc = \"[N2]\"");
    const Shared<Item> dish = makeShared<Item>();
    dish->Food_Extra_Quality_ = 0.5f;
    // A quality of 0.5 adds half of each figure: 5 to 10, 2.5 to 5 and 4 to 8. The sign written
    // before the placeholder is carried into the brackets, hence -4 in the next text.
    EXPECT_EQ(hamburger->Give_Me_Desc_OfItem(dish), "10<color=lime>(+5)</color>");

    EXPECT_EQ(row("Kind = Buff_TunaSandwitch, Value = 0.05, Value_2 = 0.08, Desc = \"+[N]% -[N2]%\"")->Give_Me_Desc_OfItem(dish),
              "+5<color=lime>(+2.5)</color>% -8<color=lime>(-4)</color>%");

    const float before = player->MyUnitData->Origin_HP_Ratio;
    // The buff takes its quality from the dish that is being eaten, so this has to be set before
    // AddBuff. The penalty of 0.1 becomes 0.15, and the 0.002 that stays for good becomes 0.003.
    player->CurrentlyConsumedFoodItem = dish;
    player->AddBuff(hamburger, player);
    EXPECT_FLOAT_EQ(player->Bonus_MaxHP_ExtraDMGRatio, -0.15f);
    game.run(6);
    EXPECT_FLOAT_EQ(player->Bonus_MaxHP_ExtraDMGRatio, 0);
    EXPECT_NEAR(player->MyUnitData->Origin_HP_Ratio, before + 0.003f, 1e-6);
}

// What she scratches off one, she wears: a quarter of the armour that he has at that moment.
TEST_F(StatBuffs, OfAThiefTakeAQuarterOfTheArmour) {
    player->MyUnitData->Origin_PhysicalDefence = 0.4f;
    raider->MyUnitData->Origin_PhysicalDefence = 0;
    for (Ref<Unit> one : {player, raider}) one->UpdateStat();
    player->AddBuff(row("Kind = Buff_HK417, StealBuff = " + row("Kind = Buff_HK417StealBuff")->name()), raider);
    EXPECT_FLOAT_EQ(player->Bonus_PhysicalDefence, -0.1f);
    EXPECT_FLOAT_EQ(raider->Bonus_PhysicalDefence, 0.1f);
    // The first theft takes a quarter of 0.4, which is 0.1. On rebuilding, the quarter is taken
    // from the 0.3 that was left, so the loss is 0.075.
    player->UpdateStat();
    EXPECT_FLOAT_EQ(player->Bonus_PhysicalDefence, -0.075f);
}

// Only time ends it: whoever is cleansed stays with his new friends, until he rises again or is met another time.
TEST_F(StatBuffs, OfControlGiveSideAndMasterBackWhenTheirTimeIsOver) {
    const Ref<Buff> control = buff("Duration = 5, isControl = true", "Buff_Controlled");
    raider->Master_To_Defend = shaman;
    const struct { const char* how; void (*end)(BuffGame&, Ref<Buff>); bool isFree; } ends[] = {
        {"time", [](BuffGame& all, Ref<Buff>) { all.game.run(6); }, true},
        {"death", [](BuffGame& all, Ref<Buff>) { all.raider->RemoveAllBuffs(); }, true},
        {"cleansing", [](BuffGame& all, Ref<Buff> buff) { all.raider->RemoveBuff_Type(buff); }, false},
        {"another day", [](BuffGame& all, Ref<Buff>) { all.game.setUp(all.raider); }, true}};
    // The order of the rows matters. Cleansing leaves the raider on the player's side, so in the
    // last row he is turned while already turned. He must still go back to team 2 and the shaman,
    // not to what he was a moment before.
    for (const auto& one : ends) {
        raider->AddBuff(control, player);
        EXPECT_EQ(raider->MyUnitData->Team, 1) << one.how;
        EXPECT_EQ(raider->Master_To_Defend, player) << one.how;
        one.end(*this, control);
        EXPECT_EQ(raider->MyUnitData->Team, one.isFree ? 2 : 1) << one.how;
        EXPECT_EQ(raider->Master_To_Defend, one.isFree ? shaman : player) << one.how;
        EXPECT_EQ(player->ControlledUnitz.empty(), one.isFree) << one.how;
    }
}

// A double may turn somebody and be gone before he comes to himself; and another may turn him meanwhile.
TEST_F(StatBuffs, OfControlForgetNobodysMaster) {
    const Ref<Buff> control = buff("Duration = 5, isControl = true", "Buff_Controlled");
    raider->Master_To_Defend = shaman;
    game.enter("double at 0.9 team 1; puppeteer at 1.2 team 3");
    // The second to turn him takes him over from the first, whose list must be emptied. What is
    // remembered as his own side and master has to stay that from before the double.
    for (const char* one : {"double", "puppeteer"}) raider->AddBuff(control, game.unit(one));
    EXPECT_EQ(raider->MyUnitData->Team, 3);
    EXPECT_TRUE(game.unit("double")->ControlledUnitz.empty());
    // With the puppeteer gone, the end of the control can't rely on whoever gave it.
    game.unit("puppeteer")->object().destroy();
    game.run(6);
    EXPECT_EQ(raider->MyUnitData->Team, 2);
    EXPECT_EQ(raider->Master_To_Defend, shaman);
}

// A hired hand who went mad for a moment still knows whom he follows.
TEST_F(StatBuffs, OfFrenzyGiveTheSideBackAndLeaveTheMaster) {
    raider->Master_To_Defend = shaman;
    raider->AddBuff(buff("Duration = 1, isFrenzy = true", "Buff_Frenzy"), player);
    EXPECT_NE(raider->MyUnitData->Team, 2);
    game.run(2);
    EXPECT_EQ(raider->MyUnitData->Team, 2);
    EXPECT_EQ(raider->Master_To_Defend, shaman);
}

// "Goes for the soft spots, and has a few": his bar said 702 of 647.
TEST_F(StatBuffs, OfABossWithAWeakBodyCountFromTheFirstBlow) {
    BuffManager::instance->Hideous_Mutations = {Templates::find("BossKeenEye")->get<Buff>()};
    game.enter("commander at 3 use SupremeCommander");
    const Unit& commander = *game.unit("commander");
    EXPECT_EQ(commander.Current_MutationBuffs.size(), 1u);
    // The trait lowers the highest health, so current health has to be filled up after it is
    // applied; otherwise the boss starts with more than he can have.
    EXPECT_EQ(commander.MyUnitData->Current_HP, commander.Current_Max_HP);
}

// The copy's record names the same trait; it must not copy itself in turn.
TEST_F(StatBuffs, OfABossWhoIsTwoMakeOneCopy) {
    raider->MyUnitData->MyEnemyClass = EnemyClass::Boss;
    raider->MyUnitData->Inserted_Boss_Buff_ID = "BossTwofold";
    // Marks the raider as having his trait already, so that the one given by hand below is the
    // only one.
    raider->Already_Mutated = true;
    BuffManager::instance->Hideous_Mutations = {Templates::find("BossTwofold")->get<Buff>()};
    const std::size_t before = SceneLoader::instance->Active_Units.size();
    raider->AddBuff(BuffManager::instance->Hideous_Mutations.front(), raider);
    game.run(1);
    // Exactly one more unit: a copy that acted on the trait named in its record would make a
    // further one within this second.
    EXPECT_EQ(SceneLoader::instance->Active_Units.size(), before + 1);
    EXPECT_EQ(raider->MyUnitData->Inserted_Boss_Buff_ID, "BossTwofold") << "the boss himself stays what he is";
}

// Their second selves stood beside the fight, as a ghost and as a friend.
TEST_F(StatBuffs, MakeNobodyTwoWhoOnlyTalksAtFirst) {
    BuffManager::instance->Hideous_Mutations = {Templates::find("BossTwofold")->get<Buff>()};
    UnitData& chieftain = *raider->MyUnitData;
    chieftain.Level = 12;
    raider->isGhost = true;
    // The same unit is tried three times, first as a ghost, then on the player's team, then as an
    // enemy. A refusal must not count as a mutation, or the third call would find him already done
    // and give nothing.
    raider->Mutate();
    EXPECT_TRUE(raider->Current_MutationBuffs.empty());
    raider->isGhost = false;
    chieftain.Team = player_team;
    raider->Mutate();
    EXPECT_TRUE(raider->Current_MutationBuffs.empty());
    chieftain.Team = hostile_team;
    raider->Mutate();
    EXPECT_EQ(raider->Current_MutationBuffs.size(), 1u);
}
