// What weapons and perks make of a hit that carries 10 damage to somebody with 1000 health.
#include "combat/hits/deal_damage.h"
#include "combat/hits/wrapped_effects.h"
#include "items/item_enums.h"
#include "tests/support/test_game.h"

namespace {

// The figures expected further down rest on these two: a share of 0.1 of the health is 100, ten
// times what the blow itself carries.
constexpr float carried = 10, health = 1000;

class Strikes : public TestGame {
public:
    // The target stands to the right, with its back to the player.
    Strikes() : TestGame("player; raider at 0.25; other at 0.5") {
        for (const char* name : {"player", "raider", "other"}) makePlain(*unit(name));
    }
    Unit& source() { return *player(); }
    Unit& target() { return *unit("raider"); }
    // Whatever could bend a measured blow is set to a neutral value, chances and defences to 0 and
    // ratios to 1, so that a test changes only the one thing it asks about.
    void makePlain(Unit& one) {
        one.Stop_AI();
        one.MyUnitData->Current_HP = one.Current_Max_HP = health;
        one.MyUnitData->Level = 20;
        one.MyUnitData->Current_Shield = 0;
        one.Shield = one.Outfit = one.Helmat = nullptr;
        one.Current_PhysicalDefence = one.Current_ElementalDefence = one.Current_Stagger_Chance = one.Current_Vamp = one.Current_DodgeChance = 0;
        one.Current_Healing_Ratio = one.Current_MovmentSpeed_Ratio = 1;
        one.immune_Drag = one.Immune_Airborn = one.Immune_ALL_Debuff = true;   // what a blow also leaves behind isn't asked here
        one.LookingRight = true;
    }
    // The counter gives each effect a name of its own, so that get can't find one made before. The
    // shelf above it is off, which keeps the effect out of the running scene until strike calls
    // it.
    Ref<Deal_Damage> effect(const std::string& fields) {
        const std::string name = "Effect" + std::to_string(made_++);
        add("- Shelf" + name + "  off\n    - " + name + "\n        Deal_Damage  " + fields + "\n");
        return get<Deal_Damage>(name);
    }
    // In units of a hit that nothing changes.
    float strike(Ref<Effect> effect) {
        // The loss is read right after Do, without a frame in between. Nothing is healed here:
        // whoever strikes more often has to refill the target himself.
        const float before = target().MyUnitData->Current_HP;
        effect->Do(&target(), &source(), target().MidPoint->position().xy(), source().position().xy(), false, carried, 0, 0, Melee_Special_Type::None);
        return before - target().MyUnitData->Current_HP;
    }
    // First comes a plain melee blow as a measure, then the one with the given fields, and their
    // ratio is scaled to 10. If the plain blow takes 8 and the other 10, the result is 12.5, so
    // factors common to both cancel out.
    float damageOf(const std::string& fields) {
        const float plain = strike(effect("DS = Melee"));
        target().MyUnitData->Current_HP = health;
        return strike(effect("DS = Melee, " + fields)) / plain * carried;
    }

private:
    int made_ = 0;
};

TEST(Strikes, EachWeaponHasItsOwnWay) {
    // The preparation gets the target first, then the source. 25 for the trap is 10 x 2 x 1.25, so
    // both gains multiply; 17.689 is 10 x 1.33 x 1.33, with two conditions set; a tripled blow
    // that is halved gives 15; a reduction of 1.5 ends at 0 and must not heal; 510 is 10 plus half
    // of 1000.
    const struct { const char* fields; float damage; void (*prepare)(Unit& target, Unit& source); } cases[] = {
        {"isSilencer = true", 12.5f, nullptr},
        {"isSilencer = true", 2.5f, [](Unit& t, Unit&) { t.LookingRight = false; }},
        {"isMP5 = true", 16.6f, nullptr},
        {"isMP5 = true", 10, [](Unit& t, Unit&) { t.LookingRight = false; }},
        {"isM16 = true", 20, nullptr},
        {"isXM8 = true", 18.3f, nullptr},
        {"isPPSH = true", 20, nullptr},
        {"isCombatCrossbow = true", 12.5f, nullptr},
        {"isRustyPipe = true", 17.5f, [](Unit& t, Unit&) { t.Stuned = true; }},
        {"PitchFork = true", 17.689f, [](Unit& t, Unit&) { t.isHuman = false; t.Ignited = true; }},
        {"isHook = true", 16.667f, nullptr},
        {"isTrap = true, isSilencer = true", 25, [](Unit&, Unit& s) { s.Current_TrapDMG_Ratio = 2; }},
        {"isM16 = true, Max_Hp_DMG_Ratio = 0.1", 110, nullptr},                  // the share of health comes first
        {"isWoodenStick = true, Max_Hp_DMG_Ratio = 0.1", 100, nullptr},          // and replaces what came before
        {"isMinigun = true", 15, [](Unit&, Unit& s) { s.MinigunDamageStack = 0.5f; }},
        {"DamageMultiplier = 3, NotPlayer_DamageTaken_ReductionRate = 0.5", 15, nullptr},
        {"NotPlayer_DamageTaken_ReductionRate = 1.5", 0, nullptr},
        {"isBasicAttack = true, isMelee = true", 510, [](Unit&, Unit& s) { s.Current_BruiserRatio = 0.5f; }},
        {"isBasicAttack = true", 210, [](Unit&, Unit& s) { s.Current_BruiserRatio = 0.5f; }},
    };
    for (const auto& one : cases) {
        // Each case gets a game of its own, so that no stack or altered unit reaches the next one.
        Strikes game;
        if (one.prepare) one.prepare(game.target(), game.source());
        const float damage = game.damageOf(one.fields);
        // The margin grows with the figure, and the last 0.001 leaves room where 0 is expected.
        EXPECT_NEAR(damage, one.damage, one.damage * 0.002f + 0.001f) << one.fields;
    }
}

TEST(Strikes, MissThePlayerWhileHeRolls) {
    Strikes game;
    const Ref<Deal_Damage> blast = game.effect("DS = Explosion");
    const auto suffered = [&](UnitState state) {
        Unit& player = game.source();
        player.CurrentState = state;
        player.MyUnitData->Current_HP = health;
        blast->Do(&player, &game.target(), player.MidPoint->position().xy(), game.target().position().xy(), false, carried, 0, 0, Melee_Special_Type::None);
        return health - player.MyUnitData->Current_HP;
    };
    // Without this the zero below would prove nothing: a blast that never hurts would pass as
    // well.
    EXPECT_GT(suffered(UnitState::Idle), 0);
    EXPECT_EQ(suffered(UnitState::Tumbling), 0);
}

TEST(Strikes, CountedHitsFireAtTheirNumber) {
    // The extra comes on top of the 10, and only on the hit with that number: with 5 and 30, four
    // blows do 10 and the fifth does 40.
    const struct { const char* flag; int hits; float extra; } cases[] = {
        {"isFNSCAR = true", 10, 50}, {"isMG42 = true", 10, 30}, {"isSig = true", 15, 80}, {"isDeamonHunterCrossbow = true", 3, 120}, {"HK417 = true", 5, 30}};
    for (const auto& one : cases) {
        Strikes game;
        const float plain = game.strike(game.effect("DS = Melee"));
        // One effect serves the whole series. The plain blow before it is only the measure and
        // must not be counted.
        const Ref<Deal_Damage> effect = game.effect(std::string("DS = Melee, ") + one.flag);
        for (int hit = 1; hit <= one.hits; ++hit) {
            game.target().MyUnitData->Current_HP = health;
            const float damage = game.strike(effect) / plain * carried;
            EXPECT_NEAR(damage, hit == one.hits ? carried + one.extra : carried, 0.5f) << one.flag << ", hit " << hit;
        }
    }
}

TEST(Strikes, TheShieldBreakerDentsOthersForGood) {
    Strikes game;
    game.source().Perk_Status_ShieldBreaker_Master = true;
    // Read, not taken to be 0: makePlain clears the current defence but leaves the origin alone.
    const float before = game.target().MyUnitData->Origin_PhysicalDefence;
    game.strike(game.effect("DS = Melee"));
    EXPECT_FLOAT_EQ(game.target().MyUnitData->Origin_PhysicalDefence, before - 0.01f);
    game.run(60);
    game.target().isCompanion = true;
    game.strike(game.effect("DS = Melee"));
    // The same figure as before answers two questions: the first dent hasn't healed in the
    // meantime, and a companion gets none.
    EXPECT_FLOAT_EQ(game.target().MyUnitData->Origin_PhysicalDefence, before - 0.01f);
}

TEST(Strikes, ShotgunsAreWorstFromClose) {
    Strikes game;
    game.add("- Rack  off\n    - Shotgun\n        Deal_Damage  DS = Range\n        Deal_Damage_Shotgun  BasicDealDamageScript = Shotgun, CloseRangeMultiplier = 3, isSPAS = true\n");
    const Ref<Deal_Damage_Shotgun> shotgun = game.get<Deal_Damage_Shotgun>("Shotgun");
    shotgun->BasicDealDamageScript = game.get<Deal_Damage>("Shotgun");
    const float far = game.strike(shotgun);
    // The raider stands at 0.25, so the gap shrinks to 0.15, which must be close enough for the
    // multiplier of 3.
    game.source().object().setPosition(Vec3{0.1f, 0, 0});
    EXPECT_NEAR(game.strike(shotgun), far * 3, far * 0.01f);
    game.target().MyUnitData->Current_HP = health;
    game.source().SPAS_Stack = 2;
    // Two stacks double the close shot, 3 x 2 = 6, and the shot uses them up.
    EXPECT_NEAR(game.strike(shotgun), far * 6, far * 0.01f);
    EXPECT_EQ(game.source().SPAS_Stack, 0);
}

}  // namespace
