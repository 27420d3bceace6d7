/*
 * Measures what poison, bleeding and a virus do to a raider in short stretches of game time.
 * Damage is read as health lost from full, through one helper that clears up after itself, so that
 * a test can measure twice and compare. The virus tests first put their own record into the shared
 * BuffManager, then stand two units on one spot and look for buffs on the second.
 */
#include "items/item_enums.h"
#include "tests/buffs/buff_game.h"

namespace {

struct HurtingBuffs : BuffGame {
    float lostAfter(float seconds, Ref<Buff> given) {
        raider->MyUnitData->Current_HP = raider->Current_Max_HP;
        raider->AddBuff(given, player);
        game.run(seconds);
        const float lost = raider->Current_Max_HP - raider->MyUnitData->Current_HP;
        raider->RemoveAllBuffs();
        return lost;
    }
};

}  // namespace

TEST_F(HurtingBuffs, OfPoisonGrowWithTheirStack) {
    const char* poison = "Duration = 3, Tick_Time = 0.6, isPoison = true, Value = 0.01, MaxStack = 3, ExtraStack = ";
    // In 0.8 seconds there is one tick. Two extra stacks make three with the first, hence three
    // times the loss.
    const float once = lostAfter(0.8f, buff(poison + std::string("0"), "Buff_Poisoned"));
    EXPECT_GT(once, 0);
    EXPECT_NEAR(lostAfter(0.8f, buff(poison + std::string("2"), "Buff_Poisoned")), 3 * once, 0.01);
}

// Standing still stops the blood.
TEST_F(HurtingBuffs, OfBleedingHurtWhoMoves) {
    const Ref<Buff> wound = buff("Duration = 3, Tick_Time = 0.6, isBleeding = true, Value = 0.01", "Buff_Bleeding_Basic");
    raider->MyAI = AI::None;
    // The AI is stopped so that it can't replace the state which is set by hand while the time
    // runs.
    raider->Stop_AI();
    raider->CurrentState = UnitState::Idle;
    EXPECT_EQ(lostAfter(0.8f, wound), 0);
    raider->CurrentState = UnitState::Moving;
    EXPECT_GT(lostAfter(0.8f, wound), 0);
}

// "One time in four it spreads", from the second level on.
TEST_F(HurtingBuffs, OfAVirusSpreadToWhoeverStandsClose) {
    BuffManager::instance->Virus = buff("isVirus = true, Duration = 60, Tick_Time = 1", "Buff_Virus");
    shaman->object().setPosition(raider->position());
    for (const Ref<Unit> one : {raider, shaman}) one->Stop_AI();
    for (const bool spreads : {false, true}) {
        raider->AddBuff(BuffManager::instance->Virus, player);
        bool spread = false;
        // Fifty rounds of half a second are about 25 ticks; if each has one chance in four, the
        // virus stays where it is in fewer than one run in a thousand.
        for (int i = 0; i < 50; ++i) {
            player->Virus_Lv2_Enabled = spreads;
            game.run(0.5);
            spread |= !shaman->Buffs.empty();
        }
        EXPECT_EQ(spread, spreads);
        for (const Ref<Unit> one : {raider, shaman}) one->RemoveAllBuffs();
    }
}

// What spreads from the dead belongs to whoever struck the last blow.
TEST_F(HurtingBuffs, OfAVirusGoOnAsTheKillers) {
    BuffManager::instance->Virus = BuffManager::instance->Virus5x = buff("isVirus = true, Duration = 8, Tick_Time = 1", "Buff_Virus");
    shaman->object().setPosition(raider->position());
    game.enter("friend at 2 team 1");
    raider->AddBuff(BuffManager::instance->Virus, player);
    player->Virus_Lv3_Enabled = true;
    raider->MyUnitData->Current_HP = 0;
    // The player gave the virus but the friend is named as the killer, so FromUnit tells which of
    // the two the spread buff goes by.
    raider->DeathCheck(game.unit("friend"), {}, DamageSort::Melee, Melee_Special_Type::None);
    ASSERT_FALSE(shaman->Buffs.empty());
    EXPECT_EQ(shaman->Buffs.front()->FromUnit, game.unit("friend"));
}
