// The active abilities: what is left of them, when they come back, and what every use sets off.
// Some keep charges, which a wait refills one by one; the others are ready again after their wait.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "ui/ui_manager.h"
#include "unit/abilities/using_abilities.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// One turn of Loop_AbilityCooldown, and what letTimePass takes off a timer at the plain rate.
// Waits end on a step, so this is also how finely they are measured.
constexpr float step_seconds = 0.16f;
constexpr float haste_in_slowed_time = 2;
constexpr float peace = 0.4f;   // of the speed in a fight

constexpr double point_shown_seconds = 6;

// the blast of the photon core: every fifth use, and stronger each time
constexpr int uses_for_blast = 5;
constexpr float blast_radius = 0.33f, blast_per_level = 0.2f, blast_growth = 0.01f, blast_push = 70, blast_lift = 170;

// --- what is left

struct Charged {
    // A function and not a pointer to a member, because the kine charges lie in Unit and the other
    // two kinds in UnitData; one table can then hold them all.
    float& (*charges)(Unit&);
    float Unit::* most;
    float UnitData::* timer;
    float Unit::* wait;
    void (Unit::*restore)(int);
};
const Charged charged[] = {
    {[](Unit& unit) -> float& { return unit.Current_KineStack; }, &Unit::Current_KineMaxStack, &UnitData::CurrentKineCooldownTimer,
     &Unit::Current_KineCooldown, &Unit::RestoreKineStack},
    {[](Unit& unit) -> float& { return unit.MyUnitData->Current_ThunderStruckStack; }, &Unit::Current_ThunderStruckMaxStack,
     &UnitData::CurrentThunderStruckCooldownTimer, &Unit::Current_ThunderStruckCooldown, &Unit::RestoreThunderStruckStack},
    {[](Unit& unit) -> float& { return unit.MyUnitData->Current_ShieldStack; }, &Unit::Current_ShieldMaxStack, &UnitData::CurrentShieldCooldownTimer,
     &Unit::Current_ShieldCooldown, &Unit::RestoreShieldStack},
};

// One wait and no charges: the timer is set when the ability is used, falls to zero, and `look`
// then opens the ability's flag. With restsInSlowedTime the timer stands still while time is
// slowed, so slowed time cannot use up the wait for the next one.
struct Timed {
    float UnitData::* timer;
    void (Unit::*look)();
    bool restsInSlowedTime = false;
};
const Timed timed[] = {
    {&UnitData::CurrentControlCooldownTimer, &Unit::Control_AV_Check},
    {&UnitData::CurrentDoppelCooldownTimer, &Unit::Doppel_AV_Check},
    {&UnitData::CurrentPrisonCooldownTimer, &Unit::Prison_AV_Check},
    {&UnitData::CurrentTimeDilationCooldownTimer, &Unit::TimeDilation_AV_Check, true},
    {&UnitData::CurrentVirusCooldownTimer, &Unit::Virus_AV_Check},
};

bool isSlowed() { return GameManager::instance->TimeDelayed; }

// How much of a step counts.
float passingTime(const Unit& unit) {
    // Asked before AbilityBlocked, so the order matters. A step counts 0.16 * 0.4 = 0.064 s here:
    // a wait of 10 s needs 157 steps, about 25 s.
    if (!unit.InCombat && unit.MyUnitData->Alive && !isSlowed() && !unit.EnemyIsNear) return step_seconds * peace;   // even while it is blocked
    if (unit.AbilityBlocked) return 0;
    // The loop waits in real seconds in the first case, so 0.32 s come off for 0.16 s of real
    // time, and the waits run at double speed.
    return unit.TimeDilation_Lv2_Enabled && isSlowed() ? step_seconds * haste_in_slowed_time : step_seconds;
}

void letTimePass(Unit& unit) {
    const float time = passingTime(unit);
    for (const Charged& one : charged) {
        if (one.charges(unit) >= unit.*one.most) continue;
        float& timer = (*unit.MyUnitData).*one.timer;
        // A charge is missing and no wait runs yet: begin a full one. It already loses this step's
        // time below.
        if (timer <= 0) timer = unit.*one.wait;
        timer -= time;
        if (timer > 0) continue;
        // What the last step took too much is dropped, and the next step starts a full wait if
        // charges are still missing. A wait of 1 s at 0.16 a step ends after 7 steps, with 0.12
        // lost, and gives one charge.
        timer = 0;
        (unit.*one.restore)(1);
    }
    for (const Timed& one : timed) {
        float& timer = (*unit.MyUnitData).*one.timer;
        // A timer at rest is passed over, so `look` runs once, on the step that brings the timer
        // to zero.
        if (timer <= 0 || (one.restsInSlowedTime && isSlowed())) continue;
        // Cut off at exactly 0, which is what the comparison on the next line relies on.
        timer = std::max(timer - time, 0.f);
        if (timer == 0) (unit.*one.look)();
    }
    if (unit.isPlayer && UIManager::instance) UIManager::instance->UpdateAbilityCooldownDisplay();
}

void restore(float& charges, float most, int added) { charges = std::min(charges + static_cast<float>(added), most); }

// Empty for everybody but the player, and for him too as long as there is no interface, so one
// test at the caller covers both.
Ref<UIManager> screenOf(const Unit& unit) { return unit.isPlayer ? UIManager::instance : nullptr; }

// --- what every use sets off

void blast(Unit& unit) {
    const float level = static_cast<float>(unit.MyUnitData->Level);
    logInfo("AMP : " + Numbers::general(unit.DPC_Cooldown_Stack * 100) + "%");
    // At level 10 with DPC_Cooldown_Stack at 0.5 this is 1.5 * 0.2 * 10 = 3 damage.
    AreaDamage light{.Center = middleOf(unit), .Radius = blast_radius, .DMG = (1 + unit.DPC_Cooldown_Stack) * blast_per_level * level, .DT = DamageType::True,
                     .DS = DamageSort::Explosion, .CanDodge = true, .LaunchedInToSky = true, .XForce = blast_push, .YForce = blast_lift};
    if (PoolerManager::instance) {
        light.ExtraFX = PoolerManager::instance->DPC;
        light.HitFX = PoolerManager::instance->Just_Hit;
    }
    unit.DealDamageAround(light);
    // Only the count of uses starts again. DPC_Cooldown_Stack stays, and OnAbilityUse goes on
    // adding to it.
    unit.DPCStack = 0;
}

// --- of others

struct AbilityOfOthers {
    bool Unit::* mayUse;
    Ref<Perk> PerkManager::* perk;
    int Unit::* level;
};
const AbilityOfOthers ofOthers[] = {
    {&Unit::AI_Can_Use_PhaseShift, &PerkManager::PhaseShift, &Unit::PhaseShiftLevel_},
    {&Unit::AI_Can_Use_Kine, &PerkManager::Kine, &Unit::KineLevel_},
    {&Unit::AI_Can_Use_Doppel, &PerkManager::Doppel, &Unit::DoppelLevel_},
    {&Unit::AI_Can_Use_Control, &PerkManager::Control, &Unit::ControlLevel_},
    {&Unit::AI_Can_Use_Prison, &PerkManager::Prison, &Unit::PrisonLevel_},
    {&Unit::AI_Can_Use_Thunder, &PerkManager::Lightening, &Unit::ThunderLevel_},
    {&Unit::AI_Can_Use_Shield, &PerkManager::Shield, &Unit::ShieldLevel_},
    {&Unit::AI_Can_Use_Virus, &PerkManager::Virus, &Unit::VirusLevel_},
};

// A perk that the unit has is overwritten in its own Perk_Use, so there is no second entry, and
// whoever shares the entry sees the new level. An unset perk is left out.
void learn(Unit& unit, Ref<Perk> perk, int level) {
    if (!perk) return;
    const auto known = std::ranges::find_if(unit.Perks_Use, [&](const Shared<Perk_Use>& one) { return one->Perk_Data == perk; });
    if (known == unit.Perks_Use.end()) unit.Perks_Use.push_back(makeShared<Perk_Use>(Perk_Use{perk, level, true}));
    else **known = {perk, level, true};
}

void takeCommonShift(Unit& unit) {
    const Ref<PoolerManager> pool = PoolerManager::instance;
    if (!pool) return;
    if (!unit.PS_Proj) unit.PS_Proj = pool->PS_Proj_Common;
    // `own` is a reference into the unit, so filling it below changes the unit; an effect that is
    // already set is kept.
    const struct { Ref<Effect>&own; Ref<Effect> common; } effects[] = {{unit.PS_Effect_Lv1, pool->PS_Effect1}, {unit.PS_Effect_Lv2, pool->PS_Effect2},
        {unit.PS_Effect_Lv3, pool->PS_Effect3}, {unit.PS_Effect_Lv4, pool->PS_Effect4}, {unit.PS_Effect_Lv5, pool->PS_Effect5}};
    for (const auto& effect : effects)
        if (!effect.own) effect.own = effect.common;
}

}  // namespace

// --- shared by all

Ref<Unit> nearestTo(const Unit& unit, const std::vector<Ref<Unit>>& others) {
    // min_element would return the end of an empty list, which must not be dereferenced. Null
    // tells Control_Ability that there is nobody.
    if (others.empty()) return nullptr;
    return *std::ranges::min_element(others, {}, [&](Ref<Unit> one) { return distance(*one, unit); });
}

void findsNobody(const Unit& unit) {
    if (unit.isPlayer && Translator::instance) say(Translator::instance->NO_SnipeTarget, unit);
}

void openThirdEye(Unit& unit) {
    if (unit.Perk_Status_ThirdEye_Master) unit.AddBuff(BuffManager::instance->ThirdEyeMaster_Inc_SpeicalAttack, &unit);
}

// The heal and the growth of the blast both rise with the wait of the ability just used, so slow
// abilities give more for each use. The abilities here pass the Origin_ value and not the current
// one, so a shortened wait does not shrink the gain.
void Unit::OnAbilityUse(float Origin_Cooldown_For_AbilityPotion) {
    const float wait = Origin_Cooldown_For_AbilityPotion;
    if (!MyDarkMastters.empty()) Detonate_DM();
    if (Current_ZetaPotionRatio > 0) {
        // A ratio of 0.01 with 200 health at most and a wait of 10 s heals 20.
        TakeHeal(Current_ZetaPotionRatio * Current_Max_HP * wait, this);
        showOn(this, &NamedEffects::HealFX_Zeta);
    }
    if (CurrentDPCBuff) {
        AddBuff(CurrentDPCBuff, this);
        ++DPCStack;
        // With a ratio of 1 and a wait of 10 s a use adds 0.1. After five such uses from zero the
        // blast is 1.5 times as strong.
        DPC_Cooldown_Stack += Current_AbilityCooldown_Ratio * wait * blast_growth;
    }
    // Asked after the count has gone up, so the fifth use itself sets off the blast, which puts
    // the count back to zero.
    if (DPCStack >= uses_for_blast) blast(*this);
    if (Current_AbilitySwordRatio > 0 && !AbilitySwordCooldown) {
        AbilitySwordActivated = true;
        AbilitySwordFXCheck();
    }
    Cloak_Disenaged();
}

void Unit::AbilitySwordFXCheck() {
    if (AbilitySwordFX) AbilitySwordFX->setOn(AbilitySwordActivated);
}

// --- coming back

void Unit::Start_Loop_AbilityCooldown() {
    if (!Can_Kine && !Can_Control_Ability && !Can_Doppel && !Can_ThunderStruck && !Can_Prison && !Can_Shield && !Can_TimeDilation && !Can_Virus) return;
    // The loop calls `look` only when a timer runs out. One that is already at zero would leave
    // its flag unset without this first round.
    for (const Timed& one : timed) (this->*one.look)();
    KineAvailableCheck();
    ThunderStruckAVCheck();
    Shield_AV_Check();
    // A second loop would take time off the same timers, and the waits would end too early.
    if (!AbilityCooldwonLoop_Running && isWorking()) Loop_AbilityCooldown();
}

Routine Unit::Loop_AbilityCooldown() {
    FlagUp up(AbilityCooldwonLoop_Running);
    // Death ends the loop; a unit that lives again needs Start_Loop_AbilityCooldown once more.
    while (MyUnitData->Alive) {
        // The clock is chosen anew at each step, so a change of slowed time takes hold with the
        // next one.
        co_await (TimeDilation_Lv2_Enabled && isSlowed() ? realSeconds(step_seconds) : seconds(step_seconds));
        if (!GameManager::instance->Paused) letTimePass(*this);
    }
}

// These flags mirror the timers and go stale when a timer is set; Control_Ability and the others
// therefore call the check straight after.
void Unit::Control_AV_Check() { Can_Control_AV = MyUnitData->CurrentControlCooldownTimer <= 0; }
void Unit::Doppel_AV_Check() { Can_Doppel_AV = MyUnitData->CurrentDoppelCooldownTimer <= 0; }
void Unit::Prison_AV_Check() { Can_Prison_AV = MyUnitData->CurrentPrisonCooldownTimer <= 0; }
void Unit::TimeDilation_AV_Check() { Can_TimeDilation_AV = MyUnitData->CurrentTimeDilationCooldownTimer <= 0; }
void Unit::Virus_AV_Check() { Can_Virus_AV = MyUnitData->CurrentVirusCooldownTimer <= 0; }
void Unit::Shield_AV_Check() { Can_Shield_AV = MyUnitData->Current_ShieldStack > 0; }
void Unit::Charge_AV_Check() { Charge_AV = !AbilityBlocked; }

void Unit::KineAvailableCheck() {
    Can_Kine_AV = Current_KineStack > 0;
    Current_KineStack = std::min(Current_KineStack, Current_KineMaxStack);
    if (const Ref<UIManager> screen = screenOf(*this)) screen->UpdatePlayerKineStack();
}

void Unit::ThunderStruckAVCheck() {
    float& charges = MyUnitData->Current_ThunderStruckStack;
    Can_ThunderStruck_AV = charges > 0;
    charges = std::min(charges, Current_ThunderStruckMaxStack);
    if (const Ref<UIManager> screen = screenOf(*this)) screen->UpdatePlayerThunderStruckStack();
}

void Unit::RestoreKineStack(int N) {
    if (Current_KineStack == Current_KineMaxStack) return;
    restore(Current_KineStack, Current_KineMaxStack, N);
    KineAvailableCheck();
}

void Unit::RestoreThunderStruckStack(int N) {
    if (MyUnitData->Current_ThunderStruckStack == Current_ThunderStruckMaxStack) return;
    restore(MyUnitData->Current_ThunderStruckStack, Current_ThunderStruckMaxStack, N);
    ThunderStruckAVCheck();
}

void Unit::RestoreShieldStack(int N) {
    if (MyUnitData->Current_ShieldStack == Current_ShieldMaxStack) return;
    restore(MyUnitData->Current_ShieldStack, Current_ShieldMaxStack, N);
    Shield_AV_Check();
    // Shield_AV_Check leaves the display alone, unlike the checks for kine and thunder, so it is
    // told here.
    if (const Ref<UIManager> screen = screenOf(*this)) screen->UpdatePlayerShieldStack();
}

void Unit::RestoreTumbleStack(int N) {
    float& charges = MyUnitData->Current_TumbleStack;
    if (charges == Current_TumbleMaxStack) return;
    // Bounded at both ends: 1 charge with N at -2 gives 0, not -1.
    charges = std::max(0.f, std::min(charges + static_cast<float>(N), Current_TumbleMaxStack));
    TumbleAvailableCheck();
    if (const Ref<UIManager> screen = screenOf(*this)) screen->UpdatePlayerTumbleStack();
}

void Unit::RestoreFullTumbleStack() {
    if (Do_Not_Fill_Tumble) return TumbleAvailableCheck();
    MyUnitData->Current_TumbleStack = Current_TumbleMaxStack;
    TumbleAvailableCheck();
    if (const Ref<UIManager> screen = screenOf(*this)) screen->UpdatePlayerTumbleStack();
}

// What has no wait left is ready, but a charge that was on its way begins its wait anew. A roll comes back at the next step of its loop.
void Unit::ReduceCurrentAbilityCooldown(float Ratio) {
    // Ratio is the share taken away: 0.3 turns 10 s into 7, 1 turns them into 0, and anything
    // above 1 also stops at 0.
    const auto cut = [Ratio](float& timer) { timer = std::max(timer - timer * Ratio, 0.f); };
    // letTimePass passes over timers at zero, so a wait that ends here has to open its flag here.
    for (const Timed& one : timed) {
        cut((*MyUnitData).*one.timer);
        (this->*one.look)();
    }
    for (const Charged& one : charged) cut((*MyUnitData).*one.timer);
    if (Can_PhaseShfit) CurrentTumbleCooldownTimer -= CurrentTumbleCooldownTimer * Ratio;
}

void Unit::ResetCurrentAbilityCooldown() { ReduceCurrentAbilityCooldown(1); }

// --- learning

void Unit::AddAbilityPoint() {
    MyUnitData->Current_Ability_Points += 1;
    const Ref<UIManager> screen = UIManager::instance;
    if (screen && soFar().AbilityPointTutorial_Started && screen->AbilityPointGivenDisplay)
        restart(screen->AbilityPointGivenDisplay);
    if (!AbilityPointGainFX) return;
    restart(AbilityPointGainFX);
    WaitAndDisableAPGainFX();
}

Routine Unit::WaitAndDisableAPGainFX() {
    co_await seconds(point_shown_seconds);
    if (UIManager::instance && UIManager::instance->AbilityPointGivenDisplay) UIManager::instance->AbilityPointGivenDisplay->setOn(false);
    if (AbilityPointGainFX) AbilityPointGainFX->setOn(false);
}

// Calling it again adds nothing twice, since learn overwrites what is known.
// DoppelSetRandomAbility does so after it has raised one more flag.
void Unit::AI_Setup_AbilityPerk() {
    if (!isHuman) return;
    if (AI_Can_Use_PhaseShift) takeCommonShift(*this);
    for (const AbilityOfOthers& one : ofOthers)
        if (this->*one.mayUse) learn(*this, (*PerkManager::instance).*one.perk, this->*one.level);
}

void Unit::RemoveAbilityPerks() {
    // Entries without a perk are kept. ResetPerkStatus comes after, so that it meets the shortened
    // list.
    std::erase_if(Perks_Use, [](const Shared<Perk_Use>& one) { return one->Perk_Data && one->Perk_Data->isAbilityPerk; });
    ResetPerkStatus();
}

// --- what they are worth, by the level of the unit

float Unit::GiveMeBasicPSDMG() { return 0.5f + 0.2f * static_cast<float>(MyUnitData->Level); }
float Unit::GiveMeBasicKINEDMG() { return 5 + 0.5f * static_cast<float>(MyUnitData->Level); }
float Unit::GiveMeBasicThunderstruckDMG() { return 2 + 0.33f * static_cast<float>(MyUnitData->Level); }
float Unit::GiveMeAbilityShieldAmount() { return 3 + 0.25f * static_cast<float>(MyUnitData->Level); }
