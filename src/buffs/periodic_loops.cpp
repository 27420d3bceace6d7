// What goes on by itself while a unit lives: healing, auras for its friends, and what burns, freezes or haunts those around it.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/steps.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float companion_rest_healing = 0.05f, companion_weak = 0.5f;       // of the greatest health, each second, below this share of it
constexpr float rage_share = 0.5f;
constexpr float statik_per_second = 12;

// From zero, six passes of recover in danger fill it: 6 * 0.5 = 3.
constexpr float giant_step = 0.5f, giant_full = 3;
constexpr int giant_feat = 20;                                               // the blood of giants boils over
constexpr float giant_feat_healing = 0.5f;
constexpr float all_cooldowns = 100000;                                      // times what is left of each

// The long wait is cut into four steps, each of which looks again whether the unit lives.
constexpr double aura_seconds = 2, aura_step_seconds = 0.5;
constexpr float aura_radius = 0.5f;

constexpr double alchemy_seconds = 15;
constexpr int most_conversions = 10;                                         // in one fight
// From zero, 4000 water fill AlchDMGStack to its limit of 1.
constexpr float damage_per_water = 0.00025f;

constexpr double immolation_seconds = 1.5, boss_immolation_seconds = 0.75;
constexpr float immolation_radius = 0.15f, boss_immolation_radius = 0.2f;
constexpr float immolation_per_level = 0.05f;
constexpr float ignite_chance = 15;                                          // percent; a boss always does

constexpr double frost_seconds = 4;
constexpr float frost_radius = 0.25f, frozen_hurt_times = 2.5f;

constexpr double haunting_seconds = 3;
constexpr float haunting_radius = 0.66f, haunts_friends_chance = 20;

constexpr double combat_healing_seconds = 5;
constexpr float combat_healing_radius = 1.5f;

constexpr float player_defence_share = 0.75f, other_defence_share = 0.33f;   // how much a point of defence does

// The strong would burn everybody else down by standing there.
float auraShare(const Unit& unit) {
    return unit.MyUnitData->MyEnemyClass == EnemyClass::Boss ? 0.25f : unit.MyUnitData->MyEnemyClass == EnemyClass::Elite ? 0.5f : 1;
}

// Asked anew after each wait. While it says no, the loops for fire, frost and haunting skip their
// turn but keep running.
bool fightsFreely(const Unit& unit) { return unit.MyUnitData->Alive && unit.InCombat && unit.Can_Control; }

// Spends the whole stack at once: whatever is above giant_full is lost, not carried over.
void boilBlood(Unit& unit) {
    if (unit.GB_Stack < giant_full) return;
    unit.GB_Stack = 0;
    unit.AddBuff(unit.Current_GB_Buff, &unit);
    if (unit.GB_Applyed_Stack == giant_feat - 1) showOn(&unit, &NamedEffects::GBActivated);
    // The count rises only with the perk, since the test before it cuts the rest off. At 19 the
    // effect above is shown, this makes it 20 and heals half of the greatest health; at 21 and
    // beyond the equality fails, so it heals once per climb.
    if (unit.Perk_Status_GiantBlood_Master && ++unit.GB_Applyed_Stack == giant_feat) unit.TakeHeal(unit.Current_Max_HP * giant_feat_healing, &unit);
}

// Whoever stands his ground grows into it.
void takeRoot(Unit& unit) {
    // No buff, a running cooldown or a tumble ends the matter before anything is spent.
    const Ref<Buff> root = unit.CurrentRootedOneBuff;
    if (!root || unit.RootedOne_IsInCooldown || unit.CurrentState == UnitState::Tumbling) return;
    unit.Start_RootedOne_Cooldown();
    unit.AddBuff(root, &unit);
    // Compared after the buff was given, so a stack just gained counts in this same pass.
    // FullyRooted keeps the reward below from coming again while the stack stays full.
    if (unit.RootedOneStack != root->MaxStack || unit.FullyRooted) return;
    showOn(&unit, &NamedEffects::FullyRooted);
    unit.AddBuff(BuffManager::instance->FullyRooted, &unit);
    unit.ReduceCurrentAbilityCooldown(all_cooldowns);
    unit.FullyRooted = true;
}

// One pass of HPGen_Loop, about a second's worth. The healing is summed first and given in a
// single TakeHeal; only the giants' feat heals on its own, inside boilBlood.
void recover(Unit& unit) {
    const bool inDanger = unit.InCombat && unit.EnemyIsNear;
    // With 1000 greatest health, 400 of it missing, and ratios of 0.01 and 0.05, this starts at 10
    // + 20 = 30. The first ratio has no floor: below zero it eats into the sum, and the test
    // before TakeHeal keeps a negative sum from being passed on.
    float health = unit.Current_Max_HP * unit.Current_THPGen_Ratio + missingHealth(unit) * std::max(0.f, unit.Current_LHPGen_Ratio);
    if (unit.Current_GB_Buff) {
        if (inDanger) {
            unit.GB_Stack += giant_step;
            // Current_HPGen counts only here, for those with giant blood and in danger, and by
            // half.
            health += unit.Current_HPGen * giant_step;
        }
        // Also runs out of danger, so a stack filled by other means is still spent.
        boilBlood(unit);
    }
    if (!unit.InCombat) {
        health += unit.Current_Max_HP * std::max(0.f, unit.Current_NotCombat_HPGen);
        // Judged by the health before this pass's healing. At 1000 greatest health, a companion at
        // 500 or less gets 50 more each time.
        if (unit.isCompanion && healthShare(unit) <= companion_weak) health += unit.Current_Max_HP * companion_rest_healing;
        if (unit.isCompanion && unit.MyUnitData->Origin_Max_Shield > 0) unit.RestoreShield();
    }
    if (health > 0) unit.TakeHeal(health, &unit);
    if (unit.Current_Rage_Gen > 0) unit.Generate_Rage(unit.Current_Rage_Gen * rage_share);

    // Slowness costs nothing here: a speed ratio of 0.6 still gives 12, while 1.5 gives 18. Moving
    // comes first, so nobody takes root in a pass that finds him walking.
    if (unit.CurrentState == UnitState::Moving) unit.BuildUpStatik(statik_per_second * std::max(1.f, unit.Current_MovmentSpeed_Ratio));
    else if (inDanger) takeRoot(unit);
    if (unit.isTyranus) unit.SummonTyranusTentacle();
}

// Without a friend in reach nobody gets anything, not even the bearer of an aura that includes
// himself.
void spreadAuras(Unit& unit) {
    const std::vector<Ref<Buff>> auras = unit.AuraBuffz;   // each one that is given rebuilds the list
    if (auras.empty()) return;
    const std::vector<Ref<Unit>> friends = friendsAround(unit, aura_radius);
    if (friends.empty()) return;
    for (Ref<Buff> aura : auras) {
        for (Ref<Unit> one : friends) one->AddBuff(aura, &unit);
        if (aura->AuraBuffButIncludeSelf) unit.AddBuff(aura, &unit);
    }
}

// Damage dealt and damage taken count alike. When a condition fails, both sums stay as they are
// and wait for a later turn.
void turnDamageIntoWater(Unit& unit) {
    const float damage = unit.Alch_DMG_DoneStack + unit.Alch_DMG_TakenStack;
    if (unit.Current_AlchemyRatio <= 0 || unit.Alch_TriggeredNum >= most_conversions || damage <= 0) return;
    // Emptied only after the sum was read, so each point of damage is turned into water once.
    unit.Alch_DMG_DoneStack = unit.Alch_DMG_TakenStack = 0;
    ++unit.Alch_TriggeredNum;
    const float water = unit.Current_AlchemyRatio * damage;
    unit.GainWater(water, true);
    if (!unit.Perk_Status_Alch_Master) return;
    // With a ratio of 0.1, 5000 damage make 500 water, and that adds 0.125 here.
    unit.AlchDMGStack = std::min(1.f, unit.AlchDMGStack + water * damage_per_water);
    unit.UpdateDMGRatioOnly();
}

void burnOthers(Unit& unit) {
    const std::vector<Ref<Unit>> near = enemiesAround(unit, unit.isBossImmolation ? boss_immolation_radius : immolation_radius);
    showOn(&unit, unit.isBossImmolation ? &NamedEffects::ImmolationFX_Boss : &NamedEffects::ImmolationFX);
    // Comes after the effect, so a unit whose ratio has dropped to zero during the wait still
    // shows the flames but hurts nobody.
    if (unit.Current_ImmolationRatio <= 0) return;
    const float level = static_cast<float>(unit.MyUnitData->Level);
    // At level 20 with 1000 greatest health and a ratio of 0.02, the heat is 1 + 20 = 21.
    // Strengthening comes next and the cut for elites and bosses last.
    const float heat = level * immolation_per_level + unit.Current_Max_HP * unit.Current_ImmolationRatio;
    const float damage = strengthened(&unit, heat, DamageType::Elemental) * auraShare(unit);
    for (Ref<Unit> enemy : near) {
        // The list was made before the first blow, and an earlier one may have brought down
        // somebody further along.
        if (!enemy->MyUnitData->Alive) continue;
        hurt(enemy, damage, &unit, {.type = DamageType::Elemental, .penetration = unit.Give_Me_PEN(DamageType::Elemental)});
        showOn(enemy, &NamedEffects::FlameHit);
        // A boss never rolls; anybody else ignites each enemy by a roll of its own.
        if (unit.isBossImmolation || succeeds(ignite_chance)) enemy->AddBuff(BuffManager::instance->Ignite_Basic, &unit);
    }
}

void freezeOthers(Unit& unit) {
    showOn(&unit, &NamedEffects::FrostEffect);
    // Reckoned once for all; only the share and the frozen factor are applied per enemy.
    const float damage = strengthened(&unit, unit.Current_Max_HP * unit.Current_FrostFireRatio, DamageType::Elemental);
    logInfo("Current Max HP : " + Numbers::general(unit.Current_Max_HP));
    logInfo("Current Ratio : " + Numbers::general(unit.Current_FrostFireRatio));
    logInfo("DMG : " + Numbers::general(damage));
    for (Ref<Unit> enemy : enemiesAround(unit, frost_radius)) {
        if (!enemy->MyUnitData->Alive) continue;
        // A damage of 40 from an elite becomes 20, and 50 on a frozen enemy. Frozen is read before
        // this pass gives its debuff, so that can't raise the blow it comes with.
        const float felt = damage * auraShare(unit) * (enemy->Frozen ? frozen_hurt_times : 1);
        hurt(enemy, felt, &unit, {.type = DamageType::Elemental, .penetration = unit.Give_Me_PEN(DamageType::Elemental)});
        showAt(middleOf(*enemy), &NamedEffects::Just_Hit);
        enemy->AddBuff(unit.CurrentFrostFireASDeBuff, &unit);
    }
}

void hauntSomebody(Unit& unit) {
    std::vector<Ref<Unit>> near = enemiesAround(unit, haunting_radius);
    // On this roll friends and the haunter himself join the enemies in one list, so he may be his
    // own victim. It also means that somebody can be hurt with no enemy near.
    if (succeeds(haunts_friends_chance)) {
        for (Ref<Unit> one : friendsAround(unit, haunting_radius)) near.push_back(one);
        near.push_back(&unit);
    }
    if (near.empty() || unit.Current_HauntedRatio <= 0) return;
    const Ref<Unit> victim = Random::pick(near);
    if (!victim->MyUnitData->Alive) return;
    // Measured by the victim's health, not the haunter's: a ratio of 0.05 against 800 gives 40,
    // and the 1 keeps it from vanishing on the weakest. Unlike fire and frost it isn't lessened
    // for elites and bosses.
    const float damage = strengthened(&unit, unit.Current_HauntedRatio * victim->Current_Max_HP + 1, DamageType::Elemental);
    logInfo("헌티드 오리지널 데미지 : " + Numbers::general(damage));
    hurt(victim, damage, &unit, {.type = DamageType::Elemental});
    showOn(victim, &NamedEffects::HauntedFX);
    // The fear strikes a living victim once; the mark stays on him, so later hauntings by anybody
    // only hurt.
    if (!victim->MyUnitData->Alive || victim->AlreadyFeardByHaunted) return;
    victim->AlreadyFeardByHaunted = true;
    victim->AddBuff(BuffManager::instance->Haunted_Fear, &unit);
}

}  // namespace

// The old loop must go before the new one starts, or two would heal side by side.
void Unit::StartRegen() {
    CR_HPGen.stop();
    CR_HPGen = HPGen_Loop();
}

// Suspended regeneration holds back recover alone; the player goes on eating. Death ends the loop,
// so it has to be started again for whoever gets up.
Routine Unit::HPGen_Loop() {
    const Steps step(*this);
    while (MyUnitData->Alive) {
        if (isPlayer) step("eating by itself", [&] { AutoConsume(); });
        if (!Regen_Suspended) step("regeneration", [&] { recover(*this); });
        co_await seconds(1);
    }
}

void Unit::StartAuraBuffzLoop() { AuraBuffLoop(); }

// The first auras go out before any waiting. In the wait, death is noticed after half a second at
// most, not after the full two.
Routine Unit::AuraBuffLoop() {
    const Steps step(*this);
    while (MyUnitData->Alive) {
        step("auras", [&] { spreadAuras(*this); });
        // In short steps: whoever got up within a long one would have two of these loops from then on.
        for (double waited = 0; waited < aura_seconds && MyUnitData->Alive; waited += aura_step_seconds) co_await seconds(aura_step_seconds);
    }
}

void Unit::StartAlchLoop() {
    CR_Alch.stop();
    CR_Alch = AlchLoop();
}

// Turns damage at once when started, then every 15 seconds. CR_Alch is kept so that a restart can
// stop the former loop.
Routine Unit::AlchLoop() {
    while (MyUnitData->Alive) {
        turnDamageIntoWater(*this);
        co_await seconds(alchemy_seconds);
    }
}

// The flag belongs to the running loop; while it is up, further calls do nothing.
void Unit::Start_Immolation_Loop() {
    if (!Immolation_Loop_Enabled) Immolation_Loop();
}

Routine Unit::Immolation_Loop() {
    const Steps step(*this);
    FlagUp running(Immolation_Loop_Enabled);
    do {
        // A burning boss is left alone, so the fire is given again only once it has gone out. The
        // player counts as its giver.
        if (isBossImmolation && InCombat && !Ignited) AddBuff(BuffManager::instance->FunIgnite, thePlayer());
        // The rhythm is chosen anew each round, so a change of isBossImmolation takes hold at the
        // next wait.
        co_await seconds(isBossImmolation ? boss_immolation_seconds : immolation_seconds);
        if (fightsFreely(*this)) step("burning others", [&] { burnOthers(*this); });
    } while (MyUnitData->Alive && Current_ImmolationRatio > 0);
}

void Unit::Start_FrostFire_Loop() {
    if (!FrostFire_Loop_Enabled) FrostFire_Loop();
}

Routine Unit::FrostFire_Loop() {
    const Steps step(*this);
    FlagUp running(FrostFire_Loop_Enabled);
    // The wait stands first: a new frost strikes after four seconds at the earliest, and the ratio
    // is tested only after the first round.
    do {
        co_await seconds(frost_seconds);
        if (fightsFreely(*this)) step("freezing others", [&] { freezeOthers(*this); });
    } while (MyUnitData->Alive && Current_FrostFireRatio > 0);
}

void Unit::Start_Haunted_Loop() {
    logInfo("헌티드 루프 스타티드.");
    Haunted_Loop();
}

Routine Unit::Haunted_Loop() {
    const Steps step(*this);
    FlagUp running(Haunted_Loop_Enabled);
    do {
        co_await seconds(haunting_seconds);
        if (fightsFreely(*this)) step("haunting", [&] { hauntSomebody(*this); });
    } while (MyUnitData->Alive && Current_HauntedRatio > 0);
    logInfo("헌티드 루프 엔디드");
}

void Unit::Start_Combat_5Sec_Regen() { Combat_5Sec_Regen(); }

Routine Unit::Combat_5Sec_Regen() {
    FlagUp running(Loop_5sec_Rgen_Enabled);
    do {
        co_await seconds(combat_healing_seconds);
        // All of this is asked after the wait, as the fight, the wounds or the ratio may have gone
        // meanwhile. The search for enemies is made only for somebody fighting and hurt.
        if (InCombat && missingHealth(*this) > 0 && !enemiesAround(*this, combat_healing_radius).empty() && Current_5Sec_Regen > 0)
            TakeHeal(Current_Max_HP * Current_5Sec_Regen, this);
    } while (MyUnitData->Alive && Current_5Sec_Regen > 0);
}

// Gives the share of damage that is left: 1 at a Ratio of 0, and less and less gain with each
// further point. At 2, the player's team keeps 1 / 2.5 = 0.4 and others 1 / 1.66, about 0.6. Ratio
// must stay above -1.33 for the player's team, where the divisor reaches zero.
float Unit::GiveMeReductionRatio(float Ratio) {
    return 1 / ((MyUnitData->Team == player_team ? player_defence_share : other_defence_share) * Ratio + 1);
}
