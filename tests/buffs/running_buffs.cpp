/*
 * Follows buffs from the moment they are given until they are gone: how long they last, whether a
 * second dose refreshes, stacks or is refused, what they leave on the unit, and what happens when
 * giver or holder dies. Most tests write a buff record as text, give it with AddBuff, let the game
 * run and then look at the unit's list of buffs or its flags. The order of ticks, warnings, ends
 * and removals is read from the letters that TestBuff gathers in a static string, which the
 * fixture clears before each test.
 */
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "items/item_data.h"
#include "items/new_items.h"
#include "tests/buffs/buff_game.h"
#include "ui/dialogue/conversation.h"

namespace {

struct RunningBuffs : BuffGame {
    // Gives the buff and reads the time left before a frame has passed. It looks at the last buff
    // in the list, so it fits records that are added anew, not those that refresh an earlier one.
    float secondsOf(Ref<Buff> given, Ref<Unit> to, Ref<Unit> from) {
        to->AddBuff(given, from);
        return to->Buffs.back()->CurrentBuffTime;
    }
    // DeathCheck is called by hand, so health has to be at zero before it.
    static void kill(Unit& victim, Ref<Unit> killer) {
        victim.MyUnitData->Current_HP = 0;
        victim.DeathCheck(killer, {}, DamageSort::Melee, {});
    }
};

}  // namespace

TEST_F(RunningBuffs, TickWarnAndEndInPassesOfAThirdOfASecond) {
    // Passes come at about 0.33, 0.67, 1, 1.33 seconds and so on. The first tick falls into the
    // pass at 1.33, after the look at 1.2 and before the one at 1.4. The second falls into that at
    // 2.67, where the 2.5 seconds are over too, so t, e and r come together.
    player->AddBuff(buff("Duration = 2.5, Tick_Time = 1", "TestBuff"), raider);
    game.run(1.2);
    EXPECT_EQ(TestBuff::happened, "w");
    game.run(0.2);
    EXPECT_EQ(TestBuff::happened, "wt");
    game.run(1.4);
    EXPECT_EQ(TestBuff::happened, "wtwter") << "the last tick shares its pass with the end";
    EXPECT_TRUE(player->Buffs.empty());
}

// A summoned thing is gone long before its poison is.
TEST_F(RunningBuffs, OutliveTheirGiver) {
    player->AddBuff(buff("Duration = 3, Tick_Time = 0.3, isPoison = true", "TestBuff"), raider);
    player->AddBuff(buff("Duration = 3, isSlow = true"), raider);
    // TestBuff calls a method on its giver at each tick, so the six ticks also show that a
    // destroyed giver can still be handed over. A tick time of 0.3 is shorter than a pass, and six
    // passes fit into 2.1 seconds.
    raider->object().destroy();
    game.run(2.1);
    EXPECT_EQ(TestBuff::happened, "tttttt");
    EXPECT_TRUE(player->Poisoned);
    game.run(2);
    EXPECT_TRUE(player->Buffs.empty());
    EXPECT_FALSE(player->Poisoned);
}

// A broken tick must neither end the others nor make its buff last for ever.
TEST_F(RunningBuffs, GoOnWhenATickFails) {
    // The failing buff is given first, so the stun after it in the list ends in time only if the
    // pass goes on behind the error.
    TestBuff::onTick = [](Unit&) { throw std::runtime_error("out of order"); };
    player->AddBuff(buff("Duration = 1, Tick_Time = 0.3", "TestBuff"), raider);
    player->AddBuff(buff("Duration = 1, isStun = true"), raider);
    game.run(1.5);
    game.expectError("out of order");
    EXPECT_TRUE(player->Buffs.empty());
    EXPECT_FALSE(player->Stuned);
}

TEST_F(RunningBuffs, ThatATickRemovesFinishTheirPass) {
    const Ref<Buff> second = buff("Duration = 0.3, Tick_Time = 0.3", "TestBuff"), killer = buff("Duration = 9, Tick_Time = 0.3", "TestBuff");
    // Takes the second buff off while the pass that is to tick it is already under way. The
    // letters are: t from the first buff, r as it removes the second, then t and e from the
    // second. Its end brings no further r, and the next pass holds the first buff's t alone.
    TestBuff::onTick = [&](Unit& unit) { unit.RemoveBuff_Type(second); };
    player->AddBuff(killer, raider);
    player->AddBuff(second, raider);
    game.run(0.4);
    EXPECT_EQ(TestBuff::happened, "trte") << "the second one is removed once, and ticks and ends all the same";
    game.run(0.3);
    EXPECT_EQ(TestBuff::happened, "trtet");
}

TEST_F(RunningBuffs, StartTheirTimerAgainAfterTheUnitWasAway) {
    player->AddBuff(buff("Duration = 1"), player);
    // Switching the object off and on breaks off the timer that the first buff started. The next
    // AddBuff has to start it again, and by 1.4 seconds both buffs must be gone, the one from
    // before the break included.
    player->object().setOn(false);
    player->object().setOn(true);
    player->AddBuff(buff("Duration = 1"), player);
    game.run(1.4);
    EXPECT_TRUE(player->Buffs.empty());
}

TEST_F(RunningBuffs, LastLongerOrShorterForSome) {
    const Ref<Buff> plain = buff("Duration = 10"), poison = buff("Duration = 10, isPoison = true"), control = buff("Duration = 10, isControl = true"),
                    meal = buff("Duration = 10, isFoodBuff = true"), shield = buff("Duration = 10, isShield = true");
    EXPECT_FLOAT_EQ(secondsOf(plain, player, raider), 10);

    // Resilience gives less and less: 0.12 takes 1.156 seconds off the ten, while 1 takes 5.587
    // and not the 9.6 or so that a straight line would give.
    player->Current_Resileant = 0.12f;
    EXPECT_NEAR(secondsOf(plain, player, raider), 8.844, 0.001);
    player->Current_Resileant = 1;
    EXPECT_NEAR(secondsOf(plain, player, raider), 4.413, 0.001);
    player->Current_Resileant = 0;

    raider->MyUnitData->MyEnemyClass = EnemyClass::Boss;
    EXPECT_FLOAT_EQ(secondsOf(plain, raider, player), 7);
    EXPECT_FLOAT_EQ(secondsOf(plain, raider, raider), 10) << "only what enemies do wears off sooner";
    // The doctor doubles the ten seconds, and the boss's share of 0.7 is left out; with it, 14
    // would remain.
    player->Perk_Status_PlagueDoctor_Master = true;
    EXPECT_FLOAT_EQ(secondsOf(poison, raider, player), 20) << "no boss shakes off the poison of a plague doctor";
    player->Perk_Status_Gourmet_Master = true;
    EXPECT_FLOAT_EQ(secondsOf(meal, player, player), 100);
    player->Shield_Lv4_Enabled = true;
    EXPECT_FLOAT_EQ(secondsOf(shield, player, player), 15);
    raider->isPitUnit = true;
    // The raider is still a boss here, but gives the buff to himself, so the 0.7 doesn't come in
    // and the quarter is the pit unit's alone.
    EXPECT_FLOAT_EQ(secondsOf(control, raider, raider), 2.5);
}

TEST_F(RunningBuffs, ShieldThoseWithSlowWeaponsBest) {
    // Speed and weapon both count. The revolver gives 9.5 points at speed 1.5 and 14 at 0.6, but
    // at the same 1.5 the machete keeps the full 10.
    struct Case { const char* weapon; float speed, points; } cases[] = {
        {"Machete", 1.5f, 10}, {"Sledgehammer", 0.6f, 14}, {"Revolver", 1.5f, 9.5f}, {"Revolver", 0.6f, 14},
    };
    for (const Case& one : cases) {
        player->CurrentWeapon = newItem(Templates::find(one.weapon)->get<ItemData>());
        player->Final_Attack_Speed = one.speed;
        player->AddBuff(buff("Duration = 5, isShield = true, isShield_Defender = true, Real_Shiled_Amount = 10"), raider);
        EXPECT_FLOAT_EQ(player->Buffs.back()->ShieldAmount, one.points) << one.weapon << " at " << one.speed;
    }
}

TEST_F(RunningBuffs, OfOneGiverAreRefreshedReplacedOrStacked) {
    const Ref<Buff> once = buff("Duration = 5, Can_Not_Stack = true"), many = buff("Duration = 5"),
                    rage = buff("Duration = 5, isBerserkBuff = true, Can_Not_Stack = true, Can_Stack_Via_Num = true, MaxStack = 2");
    // The raider's second dose refreshes his first, while the shaman's stands beside it: three
    // doses, two buffs. The record without Can_Not_Stack adds one each time, even from the same
    // giver, which makes four.
    for (Ref<Unit> from : {raider, raider, shaman}) player->AddBuff(once, from);
    EXPECT_EQ(player->Buffs.size(), 2u);
    for (int i = 0; i < 2; ++i) player->AddBuff(many, raider);
    EXPECT_EQ(player->Buffs.size(), 4u);

    player->AddBuff(rage, player);
    const float speed = player->Final_Attack_Speed;
    // Without this wait a refreshed buff couldn't be told from an untouched one, as both would
    // show five seconds. The other buffs last long enough to be still there, and the rage stays
    // the last in the list.
    game.run(2.2);
    player->AddBuff(rage, player);
    EXPECT_EQ(player->BerserkerStack, 2) << "a refreshed buff counts on the unit at once";
    EXPECT_GT(player->Final_Attack_Speed, speed);
    EXPECT_FLOAT_EQ(player->Buffs.back()->CurrentBuffTime, 5);
}

// What lengthens or shortens the first dose doesn't ask about the second.
TEST_F(RunningBuffs, ThatCountTakeTheirPlainTimeWhenTheyAreGivenAgain) {
    const std::string counting = "Duration = 10, Can_Not_Stack = true, Can_Stack_Via_Num = true, MaxStack = 9";
    const Ref<Buff> harm = buff(counting), poison = buff(counting + ", isPoison = true"), meal = buff(counting + ", isFoodBuff = true");
    const auto dose = [&](Ref<Buff> given, Ref<Unit> to) {   // each one rebuilds the stats
        // Set before each dose, since the rebuilding that follows the one before would otherwise
        // leave the second dose without them, and the test would prove nothing.
        player->Perk_Status_PlagueDoctor_Master = player->Perk_Status_Gourmet_Master = true;
        player->Current_LingeringRatio = 0.5f;
        raider->Current_DebuffResistRatio = 0.3f;
        to->AddBuff(given, player);
    };
    // The seconds are those after the second dose. The doctor's doubling and the ratios of 0.5 and
    // 0.3 don't show in them, so plain harm and poison come back to 10. Rank still counts, with
    // 7.5 for an elite and 5.5 for a boss, and so does the gourmet's tenfold time for a meal.
    const struct { Ref<Buff> given; Ref<Unit> to; EnemyClass rank; float seconds; } cases[] = {
        {harm, raider, EnemyClass::Normal, 10}, {harm, raider, EnemyClass::Elite, 7.5f}, {harm, raider, EnemyClass::Boss, 5.5f},
        {poison, raider, EnemyClass::Normal, 10}, {meal, player, EnemyClass::Normal, 100},
    };
    for (const auto& one : cases) {
        one.to->MyUnitData->MyEnemyClass = one.rank;
        one.to->Buffs.clear();
        dose(one.given, one.to);
        dose(one.given, one.to);
        ASSERT_EQ(one.to->Buffs.size(), 1u);
        EXPECT_FLOAT_EQ(one.to->Buffs.front()->CurrentBuffTime, one.seconds);
    }
}

// Whoever withstands the second stun is free of the first one too.
TEST_F(RunningBuffs, ResistedStunsDontStay) {
    const Ref<Buff> stun = buff("Duration = 9, isStun = true, Can_Not_Stack = true");
    player->AddBuff(stun, raider);
    EXPECT_TRUE(player->Stuned);
    // Raised only now, so that the first stun takes hold. The second is then refused, and has to
    // take the first with it instead of refreshing it or leaving it to run for nine seconds.
    player->Current_Stun_Resistance = 1;
    player->AddBuff(stun, raider);
    EXPECT_TRUE(player->Buffs.empty());
    EXPECT_FALSE(player->Stuned);
}

TEST_F(RunningBuffs, AreRefusedByTheImmune) {
    struct Case { const char* kind; bool Unit::*immunity; } cases[] = {
        {"isStun = true", &Unit::Unstopable}, {"isFear = true", &Unit::immune_Fear}, {"isPoison = true", &Unit::immune_Bleed_Poison},
        {"isChilling = true", &Unit::immune_Freeze}, {"isSlow = true", &Unit::Immune_ALL_Debuff}, {"isBlind = true", &Unit::ImmuneHostileEffect},
    };
    // Each buff is tried twice, with the immunity and without it. The second try shows that the
    // refusal came from that one flag and not from a record that could not be given at all.
    for (const Case& one : cases) {
        const Ref<Buff> given = buff("Duration = 9, " + std::string(one.kind));
        (*player).*one.immunity = true;
        player->AddBuff(given, raider);
        EXPECT_TRUE(player->Buffs.empty()) << one.kind;
        (*player).*one.immunity = false;
        player->AddBuff(given, raider);
        EXPECT_EQ(player->Buffs.size(), 1u) << one.kind;
        player->RemoveAllBuffs();
    }
}

TEST_F(RunningBuffs, OfAMasterOfLastingHarmWeakenWhoeverGetsThem) {
    const Ref<Buff> bleeding = buff("isBleeding = true, Duration = 9"), weakness = buff("Duration = 9");
    BuffManager::instance->Rylandry_Debuff = weakness;
    for (Ref<Unit> victim : {raider, player}) {   // himself, too, when he bleeds by his own hand
        player->Perk_Status_Rylandry_Master = true;
        // Two wounds, one weakness. Its record doesn't forbid a second, and such records pile up
        // when they are given twice, so whatever hands it out has to see to it that there is one.
        for (int wound = 0; wound < 2; ++wound) victim->AddBuff(bleeding, player);
        EXPECT_EQ(std::ranges::count(victim->Buffs, weakness, &Buff_Use::BuffData), 1) << victim->name();
    }
}

TEST_F(RunningBuffs, LeaveNothingOnTheHitsOfTheirHolder) {
    // Both buffs put the same venom on the holder's hits. Taking one off must remove one entry; a
    // removal of all that match the venom would strip the gear's as well.
    const Ref<Buff> venom = buff("isPoison = true"), first = buff("Duration = 9, isOnHitBuff = true, DeBuff_To_Apply = " + venom->name()),
                    worn = buff("isGearStatBuff = true, isOnHitBuff = true, DeBuff_To_Apply = " + venom->name());
    for (Ref<Buff> given : {first, worn}) player->AddBuff(given, player);
    EXPECT_EQ(player->OnHitDeBuffs.size(), 2u);
    player->RemoveBuff_Type(first);
    EXPECT_EQ(player->OnHitDeBuffs.size(), 1u) << "the gear's stays";
}

TEST_F(RunningBuffs, ComeToRestBetweenTwoMirrors) {
    for (Ref<Unit> mirror : {player, raider}) mirror->AddBuff(buff("Duration = 9, isReflectDeBuff = true"), mirror);
    const Ref<Buff> curse = buff("Duration = 9");
    // The curse lands three times: on the raider, back on the player, and once more on the raider,
    // where it stops. With his mirror that makes three buffs for the raider and two for the
    // player.
    raider->AddBuff(curse, player);
    EXPECT_EQ(player->Buffs.size(), 2u);
    EXPECT_EQ(raider->Buffs.size(), 3u) << "his own curse, and the one that came back";
}

TEST_F(RunningBuffs, HoldTheBodyStillWhileOneOfThemDoes) {
    const Ref<Buff> ice = buff("Duration = 9, isFreeze = true"), prison = buff("Duration = 9, isPrison = true");
    for (Ref<Buff> given : {ice, prison}) player->AddBuff(given, raider);
    // Both buffs hold the animator at speed 0. The end of the ice must look for others that do so
    // before it sets the speed back to 1.
    player->RemoveBuff_Type(ice);
    EXPECT_EQ(player->MyAnimator->speed, 0);
    EXPECT_TRUE(player->Stuned) << "a prisoner can't act either";
    player->RemoveBuff_Type(prison);
    EXPECT_EQ(player->MyAnimator->speed, 1);
    EXPECT_FALSE(player->Stuned);
}

TEST_F(RunningBuffs, InTheStrongestPrisonNothingHostileWearsOff) {
    raider->Ultimate_Prison_Enabled = true;
    player->AddBuff(buff("Duration = 2, isPrison = true"), raider);
    player->AddBuff(buff("Duration = 1"), raider);
    player->AddBuff(buff("Duration = 1"), player);
    // At 1.9 seconds the player's own buff of one second is over, while the raider's of the same
    // length has not run down beside the prison. The prison itself still ends after its two
    // seconds, and what was held up then runs out, well before 4.1.
    game.run(1.9);
    EXPECT_EQ(player->Buffs.size(), 2u) << "his own is over";
    game.run(2.2);
    EXPECT_TRUE(player->Buffs.empty());
}

TEST_F(RunningBuffs, OfAnAuraEndWithItsOwner) {
    const Ref<Buff> aura = buff("isAuraBuff = true");
    game.enter("drummer at 0.4");
    // Three gifts from two givers make two buffs, as the drummer's second doesn't add another.
    // Neither has a duration, so after the shaman is destroyed his goes by a check on the owner,
    // which must have come round within 5.1 seconds.
    for (Ref<Unit> from : {shaman, game.unit("drummer"), game.unit("drummer")}) raider->AddBuff(aura, from);
    EXPECT_EQ(raider->Buffs.size(), 2u);
    shaman->object().destroy();
    game.run(5.1);
    EXPECT_EQ(raider->Buffs.size(), 1u);
}

TEST_F(RunningBuffs, OfAnAuraReachShieldGeneratorsAtItsTicksOnly) {
    const Ref<Buff> gift = buff("isAuraBuff = true");
    shaman->isShieldGenerator = true;
    for (Ref<Unit> one : {raider, shaman}) one->Stop_AI();
    // The exclusion covers the gift that is handed out when the aura is added. The tick, due at
    // one second and reached in the pass at about 1.33, gives it to the generator all the same.
    const std::string aura = "OnAddBuffEffect = true, ExcludeShieldGenerator = true, Tick_Time = 1, Duration = 9, Lord_BuffToAdd = " + gift->name();
    raider->AddBuff(buff(aura, "Buff_Aura"), raider);
    EXPECT_TRUE(shaman->Buffs.empty());
    game.run(1.4);
    EXPECT_EQ(shaman->Buffs.size(), 1u);
}

// Else the Queen's other self would get up when everything is over, and Zod's would give away one gun after the other.
TEST_F(RunningBuffs, ACopyOfSomebodyWhomTheStoryNeedsStaysDownAndHasNothingToSay) {
    game.add("- Errand\n    Conversation  Conv = [{Context = \"...\"}]");
    raider->isEseential = true;
    raider->ChangeSomethingToSay(game.get<Conversation>("Errand"));
    raider->AddBuff(buff("Infinite_Duration = true", "Buff_Copy"), raider);
    game.run(0.5);
    const std::vector<Ref<Unit>>& all = SceneLoader::instance->Active_Units;
    // Entries in the list may be empty, so each is tested before its flag is read.
    const auto copy = std::ranges::find_if(all, [](const Ref<Unit>& one) { return one && one->isCopy; });
    ASSERT_NE(copy, all.end());
    EXPECT_FALSE((*copy)->isEseential || (*copy)->Basic_Talk);
    EXPECT_TRUE(raider->isEseential && raider->Basic_Talk);
}

// A mark's pause is its own: that of the mark before doesn't end it, and dying marked doesn't make it last for ever.
TEST_F(RunningBuffs, AMarkMayBeFollowedByTheNextAfterItsPause) {
    const Ref<Buff> mark = buff("isMark = true, Duration = 4");
    raider->AddBuff(mark, player);
    game.run(3);
    kill(*raider, player);
    shaman->AddBuff(mark, player);
    // Nine seconds after the first mark and six after the second, the player must still be barred
    // from marking: the pause of the first may not lift that of the second.
    game.run(6);
    EXPECT_TRUE(player->Mark_Restricted);
    // Now he is himself marked when he dies, with his own pause still running. Nine seconds after
    // his last mark it must have ended, in spite of death and revival.
    player->AddBuff(mark, shaman);
    kill(*player, shaman);
    player->ReviveThisUnit(1);
    game.run(3);
    EXPECT_FALSE(player->Mark_Restricted);
}

// Pazuzu's is called an old debt. Washing the mark off doesn't settle it: the next one presents it.
TEST_F(RunningBuffs, AMarkPresentsTheBillForWhatHasGathered) {
    player->MyUnitData->Origin_Max_HP = 1000;
    player->UpdateStat();
    player->RestoreFullHP();
    const float& health = player->MyUnitData->Current_HP;
    const auto mark = [&] {
        // Lifts the raider's pause by hand, so that he can mark again at once.
        raider->Mark_Restricted = false;
        player->AddBuff(Templates::find<Buff>("OldDebt"), raider);
    };
    const auto strike = [&] { player->TakeDamage(100, DamageType::True, DamageSort::Melee, raider, {}, {}, false, 0, 0, Melee_Special_Type::None, nullptr); };
    mark();
    strike();
    // Read after the blow, so that only what the mark takes later is measured: 15 of the 100 that
    // were struck.
    const float struck = health;
    game.run(5);
    EXPECT_NEAR(struck - health, 15, 2);
    EXPECT_EQ(player->MarkedDamageStack, 0);
    mark();
    strike();
    // Takes the mark off before it has paid out. The new mark sees no blow of its own, so the 15
    // it takes can only come from the 100 struck under the one before. They would be more if the
    // first round had left anything in the stack.
    player->Cleanse();
    mark();
    const float cleansed = health;
    game.run(5);
    EXPECT_NEAR(cleansed - health, 15, 2);
}
