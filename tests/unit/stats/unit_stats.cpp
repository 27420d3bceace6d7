/*
 * Checks how UpdateStat turns base values and bonuses into the stats of a unit. Reflection walks
 * the fields by their prefixes, so new Origin_ and Bonus_ fields are tested without a line of
 * their own. Base values are written straight into the player's record, while bonuses come through
 * TestPerk::gives, which runs inside the rebuild. The later tests look at single rules: limits,
 * late cooldowns, health, speed, attributes and the growth of bosses.
 */
#include "engine/reflection/class_info.h"
#include "tests/unit/stats/gear_world.h"

#include <map>

// A bonus declared anywhere else would outlive the rebuild, and grow with every buff.
TEST(Stats, EveryBonusIsAmongThoseThatARebuildClears) {
    int bonuses = 0;
    for (const FieldInfo& field : findClass("Unit")->fields) {
        if (!field.name.starts_with("Bonus_")) continue;
        EXPECT_TRUE(findClass("UnitBonuses")->field(field.name)) << field.name;
        ++bonuses;
    }
    // Keeps the loop from passing when it finds nothing. Whoever adds or removes a bonus has to
    // change the number too.
    EXPECT_EQ(bonuses, 189);
}

namespace {

struct StatRebuild : GearWorld {
    // Base values from which every stat can rise without meeting a limit.
    void levelTheBase() {
        for (const FieldInfo& field : findClass("UnitData")->fields)
            if (field.name.starts_with("Origin_")) base(field) = 0.6f;
        // The multiplier has a lower limit of 1.1, as FollowTheirLimits shows. From 0.6 a small
        // rise would stay hidden beneath it.
        player->MyUnitData->Origin_CritMultiplier = 1.2f;
    }
    // Reads the bytes at the field's offset as a float without asking for its type, so it may be
    // used for float members alone. The same goes for the function below.
    float& base(const FieldInfo& field) { return *reinterpret_cast<float*>(reinterpret_cast<char*>(player->MyUnitData.get()) + field.offset); }
    static float& of(Unit& unit, std::string_view name) {
        const FieldInfo* field = findClass("Unit")->field(name);
        if (!field) throw std::runtime_error("units have no field " + std::string(name));
        return *reinterpret_cast<float*>(reinterpret_cast<char*>(&unit) + field->offset);
    }
    // Some cooldowns follow a change one rebuild late.
    float rebuilt(const std::string& stat) {
        player->UpdateStat();
        player->UpdateStat();
        return of(*player, stat);
    }

    // Which stat a base value or a bonus belongs to; the spelling of saved games never changes.
    static std::string statOf(std::string_view field) {
        static const std::map<std::string, std::string, std::less<>> odd = {
            {"MindHunterRa1tio", "MindHunterRatio"}, {"BackstapDMGReduction", "BackstabDMGReduction"},
            {"PoisonDMGRTakenatio", "PoisonDMGTakenRatio"}, {"CompanionDMG_Ratio", "CompanionBonusDMG_Ratio"}};
        // Cuts up to the first underscore: Origin_DodgeChance becomes Current_DodgeChance, and
        // Bonus_Bonus_AttackSpeed becomes Current_Bonus_AttackSpeed. The table of odd names is
        // asked after the cuts, so its keys have neither prefix nor outer underscores.
        std::string_view name = field.substr(field.find('_') + 1);
        if (name.starts_with('_')) name.remove_prefix(1);
        if (name.ends_with('_')) name.remove_suffix(1);
        const auto found = odd.find(name);
        return "Current_" + (found == odd.end() ? std::string(name) : found->second);
    }
};

}  // namespace

TEST_F(StatRebuild, EveryBaseValueRaisesItsStat) {
    levelTheBase();
    for (const FieldInfo& field : findClass("UnitData")->fields) {
        if (!field.name.starts_with("Origin_") || field.name == "Origin_RadioActivity") continue;
        const float before = rebuilt(statOf(field.name));
        base(field) += 0.125f;
        // Asks for much less than the full 0.125, since a value may reach its stat weakened.
        EXPECT_GT(rebuilt(statOf(field.name)), before + 0.02f) << field.name;
        // 0.125 is a power of two and comes off again without a rounding error, so the next field
        // starts from the same base.
        base(field) -= 0.125f;
    }
}

TEST_F(StatRebuild, EveryBonusRaisesItsStat) {
    levelTheBase();
    for (const FieldInfo& field : findClass("UnitBonuses")->fields) {
        if (field.name == "Bonus_RadioActivity") continue;
        const float before = rebuilt(statOf(field.name));
        // Runs in both rebuilds of rebuilt, yet doesn't add up to 0.25, because each rebuild
        // clears the bonuses first.
        TestPerk::gives = [&](Unit& unit) { of(unit, field.name) += 0.125f; };
        EXPECT_GT(rebuilt(statOf(field.name)), before + 0.02f) << field.name;
        TestPerk::gives = nullptr;
    }
}

TEST_F(StatRebuild, FollowTheirLimits) {
    struct Case {
        const char *bonus, *stat;
        float amount, expected;
    };
    // Some amounts arrive in full, such as 1 - 0.05 = 0.95 for tumbling. Others are softened or
    // stopped: -0.12 gives 0.88445 instead of 0.88, and -0.7 on abilities gives 0.55 instead of
    // 0.3.
    const Case cases[] = {
        {"Bonus_TumbleCooldown_Ratio", "Current_TumbleCooldown_Ratio", -0.12f, 0.88445f},
        {"Bonus_TumbleCooldown_Ratio", "Current_TumbleCooldown_Ratio", -0.05f, 0.95f},
        {"Bonus_AbilityCooldown_Ratio", "Current_AbilityCooldown_Ratio", -0.7f, 0.55f},
        {"Bonus_CritMultiplier", "Current_CritMultiplier", -0.7f, 1.1f},
        {"Bonus_SnipeCooldownRatio", "Current_SnipeCooldownRatio", -0.8f, 0.45f},
        {"Bonus_ItemDropChance", "Current_ItemDropChance", 0.4f, 0.1f},
        {"Bonus_MedkitCDR", "Current_MedkitCDR", -0.2f, -0.2f},
        {"Bonus_PhysicalDefence", "Current_PhysicalDefence", -0.3f, -0.3f},
        {"Bonus_DMG_Ratio", "Current_DMG_Ratio", -0.9f, 0.3f},
        {"Bonus_Bonus_AttackSpeed", "Final_Attack_Speed", -0.8f, 0.33f},
        {"Bonus_MovmentSpeed_Ratio", "Current_MovementSpeed", 2, 1.45f},
    };
    player->EquipGear();
    for (const Case& one : cases) {
        TestPerk::gives = [&](Unit& unit) { of(unit, one.bonus) += one.amount; };
        EXPECT_NEAR(rebuilt(one.stat), one.expected, 1e-5f) << one.bonus << " " << one.amount;
    }
}

TEST_F(StatRebuild, ThreeAbilitiesFollowAChangeOfTheCooldownsOneRebuildLate) {
    constexpr float Unit::* late[] = {&Unit::Current_ShieldCooldown, &Unit::Current_TimeDilationCooldown, &Unit::Current_VirusCooldown};
    for (const float Unit::* cooldown : late) {
        TestPerk::gives = nullptr;
        // Two rebuilds without the bonus let the late cooldowns settle, or the one before would
        // still show the change of the last round.
        for (int rebuild = 0; rebuild < 2; ++rebuild) player->UpdateStat();
        const float before = (*player).*cooldown, prison = player->Current_PrisonCooldown;
        TestPerk::gives = [](Unit& unit) { unit.Bonus_AbilityCooldown_Ratio -= 0.4f; };
        player->UpdateStat();
        EXPECT_FLOAT_EQ((*player).*cooldown, before);
        // The prison follows in the same rebuild, 1 - 0.4 = 0.6, which proves that the bonus has
        // arrived while the other cooldown still lags.
        EXPECT_FLOAT_EQ(player->Current_PrisonCooldown, prison * 0.6f);
        player->UpdateStat();
        EXPECT_FLOAT_EQ((*player).*cooldown, before * 0.6f);
    }
}

TEST_F(StatRebuild, ARebuildAskedForInTheMiddleChangesNothing) {
    player->MyUnitData->Strength = 10;
    int asked = 0;
    TestPerk::gives = [&](Unit& unit) {
        // Asks just once, or the rebuilds would call each other without end.
        if (asked++ == 0) unit.UpdateStat();
    };
    player->UpdateStat();
    EXPECT_EQ(asked, 2);
    // Ten points of strength are worth 0.03. If the inner rebuild's bonuses stayed, the outer one
    // would end at 0.06.
    EXPECT_FLOAT_EQ(player->Bonus_Melee_Damage_Multiplier, 0.03f);
}

TEST_F(StatRebuild, OnlyAWeakenedBodyLosesHealthAboveTheMaximum) {
    player->MyUnitData->Current_HP = 120;
    player->UpdateStat();
    EXPECT_EQ(player->MyUnitData->Current_HP, 120);
    TestPerk::gives = [](Unit& unit) { unit.Bonus_HP_Ratio -= 0.5f; };
    // The maximum falls from 100 to 50 and takes the health down with it. The rebuild before left
    // 120 alone, although it was above 100 too.
    player->UpdateStat();
    EXPECT_EQ(player->MyUnitData->Current_HP, 50);
}

TEST_F(StatRebuild, StrangersDodgeLessThanCompanions) {
    raider->MyUnitData->Origin_DodgeChance = 0.4f;
    raider->UpdateStat();
    // The same base of 0.4 is held at 0.1 for a stranger and counts in full for a companion.
    EXPECT_FLOAT_EQ(raider->Current_DodgeChance, 0.1f);
    raider->isCompanion = true;
    raider->UpdateStat();
    EXPECT_FLOAT_EQ(raider->Current_DodgeChance, 0.4f);
}

TEST_F(StatRebuild, WeaponsWeighAndFearGivesWings) {
    wear(player, "Bow", EquipedSlot::Weapon_0);
    ItemData& weapon = *world.get<ItemData>("Bow");
    // Recomputes the speed alone, so changes to the weapon's data and the player's flags show
    // without equipping again.
    const auto speed = [&] {
        player->UpdateMovementSpeedOnly();
        return player->Current_MovementSpeed;
    };
    player->EquipGear();
    EXPECT_FLOAT_EQ(speed(), 1);
    weapon.MyWeaponType = WeaponType::Rifle;
    EXPECT_FLOAT_EQ(speed(), 0.9f);
    weapon.isHeavy = true;
    // The weights multiply: 0.9 for the rifle times 0.6 for a heavy weapon is 0.54. The mastery
    // below lifts both.
    EXPECT_FLOAT_EQ(speed(), 0.54f);
    player->Perk_Status_Heavy_Master = true;
    EXPECT_FLOAT_EQ(speed(), 1);
    player->MyUnitData->MovementSpeed = 3;
    player->Feared = true;
    // Even fear has a limit, since the base is 3. It lies above the 1.45 that a bonus of 2 reached
    // in FollowTheirLimits.
    EXPECT_FLOAT_EQ(speed(), 1.9285f);   // faster than anybody runs by himself
}

TEST_F(StatRebuild, AttributesAreWorthLessAndLess) {
    player->MyUnitData->Dexterity = 45;
    EXPECT_NEAR(player->GiveMe_AttributeValue_Dexterity_AllSpeed(), 0.1075f, 1e-6f);
    raider->MyUnitData->Strength = 60;
    EXPECT_NEAR(raider->GiveMe_AttributeValue_Strength_PhysicalDMG(), 0.17f, 1e-6f);
    raider->MyUnitData->Dexterity = 45;
    // Dexterity that is worth 0.1075 to the player gives a raider no speed at all.
    EXPECT_EQ(raider->GiveMe_AttributeValue_Dexterity_AllSpeed(), 0);
}

// A boss that the player flees from and meets again is the same boss.
TEST_F(StatRebuild, ABossGrowsOnceAndKeepsItsSizeInANewBody) {
    player->MyUnitData->Level = 20;
    UnitData& record = *raider->MyUnitData;
    record.MyEnemyClass = EnemyClass::Boss;
    raider->Do_ScaleWithPlayer = raider->ClassUnitSize = true;
    raider->Tumble_Chance = 1;
    // Copied before the first EquipGear, so this body still has its plain size and a tumble chance
    // of 1.
    const Ref<Unit> newBody = copy(raider);

    raider->EquipGear();
    EXPECT_GE(record.Level, 20);
    EXPECT_GT(raider->Current_Max_HP, 100);
    EXPECT_FLOAT_EQ(record.Current_HP, raider->Current_Max_HP);   // healed by what it has grown to
    const float healthRatio = record.Origin_HP_Ratio;
    // Another rebuild must not multiply the health again.
    raider->UpdateStat();
    EXPECT_EQ(record.Origin_HP_Ratio, healthRatio);

    // The record brings the growth of the first fight along, and equipping must not add it a
    // second time.
    newBody->MyUnitData = record.ShallowCopy();
    newBody->EquipGear();
    EXPECT_EQ(newBody->MyUnitData->Origin_HP_Ratio, healthRatio);
    // Size and tumble chance belong to the body and not to the record, so the new one has to get
    // them although its record has already grown.
    EXPECT_FLOAT_EQ(newBody->object().localScale().x, 1.3f);
    EXPECT_FLOAT_EQ(newBody->Tumble_Chance, 7.5f);
}
