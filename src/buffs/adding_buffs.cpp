// How a buff gets onto a unit: whether it lands at all, how long it lasts, how strong it is, and what follows from it.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "core/game_manager.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using B = Buff;
using U = Unit;

// how much longer or shorter
constexpr float gourmet_times = 10, control_master_times = 1.5f, pit_control_times = 0.25f, shield_master_times = 1.5f, plague_doctor_times = 2,
                enforcer_times = 2;
constexpr float boss_shortens = 0.3f, elite_shortens = 0.15f;
constexpr float boss_refresh_times = 0.55f, elite_refresh_times = 0.75f;
constexpr float resilience_step = 0.05f, late_resilience = 0.025f;   // of the time that is left, for each step of resilience
// Whole steps up to the eleventh, a resilience of 0.55, cut at the full rate; from the twelfth on
// late_resilience applies.
constexpr int full_resilience_steps = 11;

constexpr float enforcer_pierces_resistance = 0.67f;

// shields
constexpr float machine_gun_share = 0.8f, fast_weapon_cut = 0.1f, least_weapon_share = 0.25f, most_weapon_share = 2.5f;
constexpr float rampart_danger = 0.25f, rampart_danger_times = 1.5f;   // share of health; what the shield gains then

// Compares teams alone, so what a unit gives itself counts as friendly.
bool isHostile(const Unit& from, const Unit& to) { return from.MyUnitData->Team != to.MyUnitData->Team; }
// As new entries these three kinds must get past resists, and an Unstopable unit repels them
// outright.
bool stopsAllDeeds(const Buff& buff) { return buff.isStun || buff.isFreeze || buff.isFear; }

// What somebody is proof against, whoever it comes from.
struct Immunity {
    bool B::*kind;
    bool U::*to;
};
// One matching row is enough, so a kind may stand in several: poison is stopped by
// immune_Bleed_Poison or by Perk_Status_PlagueDoctor_Master, and chilling shares the flag of
// freeze.
constexpr Immunity immunities[] = {
    {&B::isFrenzy, &U::Frenzyed}, {&B::isFrenzy, &U::FrenzyedOnce}, {&B::isFear, &U::immune_Fear}, {&B::isFreeze, &U::immune_Freeze},
    {&B::isChilling, &U::immune_Freeze}, {&B::isBleeding, &U::immune_Bleed_Poison}, {&B::isPoison, &U::immune_Bleed_Poison},
    {&B::isPoison, &U::Perk_Status_PlagueDoctor_Master},
};

// repelsHostile counts against givers of another team alone; the checks after it hold for friends
// and for the unit itself, too.
bool isImmune(const Unit& unit, const Buff& buff, const Unit& from) {
    const bool repelsHostile = unit.ImmuneHostileEffect || unit.Immune_ALL_Debuff || (unit.Shielded && unit.Shield_Lv2_Enabled);
    if (repelsHostile && isHostile(from, unit)) return true;
    if (unit.Unstopable && stopsAllDeeds(buff)) return true;
    if (unit.Perk_Status_Rampart_Master && unit.Shielded && buff.isStun) return true;
    return std::ranges::any_of(immunities, [&](const Immunity& one) { return buff.*one.kind && unit.*one.to; });
}

// What nobody may cause all the time: while the flag is up on the giver, he causes no other.
struct Restriction {
    bool B::*kind;
    bool B::*onlyWith;   // none: always
    bool U::*flag;
    // Null where mayCause tests the flag but doesn't start the restriction itself, as for isVirus.
    void (U::*start)();
};
constexpr Restriction restrictions[] = {
    {&B::isElectricuted, &B::Binded_To_Electricute_Restriction_Timer, &U::Electricute_Restricted, &U::Start_Electricute_Restriction},
    {&B::isFrenzy, nullptr, &U::Frenzy_Restricted, &U::Start_Frenzy_Restriction},
    {&B::isControlMark, nullptr, &U::ControlMark_Restricted, &U::Start_ControlMark_Restriction},
    {&B::isBleeding, &B::Binded_To_Bleed_Restriction_Timer, &U::Bleed_Restricted, &U::Start_Bleed_Restriction},
    {&B::isVirus, &B::Binded_To_Virus_Restriction_Timer, &U::Virus_Restricted, nullptr},
    {&B::isPoison, &B::Binded_To_Poison_Restriction_Timer, &U::Poison_Restricted, &U::Start_Poison_Restriction},
    {&B::isFighterBuff, &B::Binded_To_Fighter_Restriction_Timer, &U::FighterBuffRestricted, &U::Start_Fighter_Restriction},
    {&B::isExhaust, nullptr, &U::Exhaust_Restricted, &U::Start_Exhaust_Restriction},
    {&B::isGrinding, nullptr, &U::Grind_Restricted, &U::Start_Grind_Restriction},
    {&B::isWound, nullptr, &U::Wound_Restricted, &U::Start_Wound_Restriction},
    {&B::isMark, nullptr, &U::Mark_Restricted, &U::Start_Mark_Restriction},
    {&B::isBerserkBuff, nullptr, &U::Berserker_Restricted, &U::Start_Berserk_Restriction},
};

// A buff can be of several kinds, so it has to get past each row that fits. Passing also starts
// the giver's restriction, which is why AddBuff asks isImmune first: an immune target doesn't use
// up the giver's turn.
bool mayCause(Unit& from, const Buff& buff, const Unit& target) {
    for (const Restriction& rule : restrictions) {
        if (!(buff.*rule.kind) || (rule.onlyWith && !(buff.*rule.onlyWith))) continue;
        if (rule.kind == &B::isElectricuted && target.Electricuted) return false;
        // Skips both the flag and the start: an exhausted target can be exhausted again while the
        // giver is restricted, and that begins no new restriction.
        if (rule.kind == &B::isExhaust && target.Exhausted) continue;
        if (from.*rule.flag) return false;
        if (rule.kind == &B::isMark) from.MRT_Overrided = false;
        if (rule.start && from.isWorking()) (from.*rule.start)();
    }
    return true;
}

// Each further step of resilience takes a little less than the one before, and late ones half of that.
float afterResilience(float time, float resilience) {
    if (resilience <= 0) return time;
    // With 10 s and a resilience of 0.12, two whole steps leave 9.5 and then 9.025 s; the
    // remaining 0.02 is taken off below as a plain share, which leaves about 8.84 s. The test is
    // strict, so a resilience of exactly one step goes straight to that last line.
    for (int step = 1; resilience > resilience_step; ++step) {
        time -= time * (step <= full_resilience_steps ? resilience_step : late_resilience);
        resilience -= resilience_step;
    }
    return time - time * resilience;
}

float fullTime(const Buff& buff, const Unit& from) {
    return buff.Duration * (buff.isFoodBuff && from.Perk_Status_Gourmet_Master ? gourmet_times : 1);
}

// The order decides what counts. The two perks at the top return before any resistance is looked
// at, so such a stun or poison lasts its doubled time even on a boss.
float timeOf(const Buff& buff, const Unit& unit, const Unit& from) {
    if (buff.isStun && from.Perk_Status_EnforcerMaster) return buff.Duration * enforcer_times;
    if (buff.isPoison && from.Perk_Status_PlagueDoctor_Master) return buff.Duration * plague_doctor_times;

    float time = fullTime(buff, from);
    if (buff.isControl && from.Control_Ultimate_Enabled) time *= control_master_times;
    // Starts again from Duration and so drops the gain above: a 4 s control buff lasts 1 s on a
    // pit unit, even from a giver with Control_Ultimate_Enabled.
    if (buff.isControl && unit.isPitUnit) time = buff.Duration * pit_control_times;
    if (buff.isShield && from.Shield_Lv4_Enabled) time = buff.Duration * shield_master_times;
    if (!isHostile(from, unit)) return time;

    // Each change works on what the last one left: 10 s with a lingering ratio of 0.2 grow to 12,
    // a resistance of 0.25 leaves 9, and a boss 6.3 before resilience. Negative ratios count as
    // zero.
    time += time * std::max(0.f, from.Current_LingeringRatio);
    time -= time * std::max(0.f, unit.Current_DebuffResistRatio);
    if (unit.MyUnitData->MyEnemyClass == EnemyClass::Boss) time -= time * boss_shortens;
    if (unit.MyUnitData->MyEnemyClass == EnemyClass::Elite) time -= time * elite_shortens;
    return std::max(0.f, afterResilience(time, unit.Current_Resileant));
}

// Lingering, resistance and resilience play no part here, so a refresh can set a different time
// than the first application did.
float refreshedTimeOf(const Buff& buff, const Unit& unit, const Unit& from) {
    if (isHostile(from, unit) && unit.MyUnitData->MyEnemyClass == EnemyClass::Boss) return buff.Duration * boss_refresh_times;
    if (isHostile(from, unit) && unit.MyUnitData->MyEnemyClass == EnemyClass::Elite) return buff.Duration * elite_refresh_times;
    return fullTime(buff, from);
}

// Slow and heavy weapons leave more room behind the shield.
float defenderShare(const Unit& unit) {
    const Ref<ItemData> weapon = weaponInHand(unit);
    if (!weapon) return 1;
    float share = weapon->MyAnimationType == WeaponAnimationType::MachineGun ? machine_gun_share : 1;
    const float speed = unit.Final_Attack_Speed;
    // A ranged weapon at speed 3 comes to 0.8, a machine gun to 0.6. Melee weapons lose nothing by
    // being fast, but the gain for slow ones below holds for both: speed 0.6 gives 1.4.
    if (!weapon->Melee && speed > 1) share = std::max(least_weapon_share, share - (speed - 1) * fast_weapon_cut);
    if (speed < 1) share = std::min(most_weapon_share, share + (1 - speed));
    // Added after the limits, so a weapon with a magazine of one at speed 0.6 ends at 2.4.
    return weapon->Max_Magazine_Capacity == 1 ? share + 1 : share;
}

// Amounts are summed first and multiplied afterwards: 50 points and 0.1 of 500 health make 100, a
// Current_ShieldR_Ratio of 1.2 makes that 120, and the Rampart perk at a quarter of health or less
// 180.
float shieldPoints(const Buff& buff, Unit& unit, const Unit& from) {
    float points = buff.Real_Shiled_Amount + buff.Real_Shiled_Amount_MaxHPRatio * unit.Current_Max_HP;
    if (buff.isAbilityShield) points += unit.GiveMeAbilityShieldAmount();
    if (buff.DefianceShield) points += unit.Current_Max_HP * unit.Current_Defiance;
    // From somebody else, the giver's health counts, but the ratio is read from the receiver.
    if (buff.RampartShield)
        points += &from == &unit ? unit.Current_Max_HP * unit.Current_RampartRatio : from.Current_Max_HP * unit.Rampart_Sub_Ratio;
    if (buff.isShield_Defender) points *= defenderShare(unit);
    points *= unit.Current_ShieldR_Ratio;
    return unit.Perk_Status_Rampart_Master && healthShare(unit) <= rampart_danger ? points * rampart_danger_times : points;
}

// The enforcer's stuns hurt as well, every twelve seconds.
void enforce(Unit& unit, Unit& from) {
    // Has to come first: the AddBuff calls below pass through setOffOthers again, which comes back
    // here for a stun as long as Enforcer_Cooldown is down.
    unit.StartEnforcer_CoolDown();
    unit.AddBuff(from.Current_EnforcerBuff, &from);
    hurt(&unit, strengthened(&from, unit.Current_Max_HP * from.Current_Enforcer, DamageType::Physical, DamageSort::None), &from,
         {.type = DamageType::Physical, .sort = DamageSort::None, .penetration = from.Current_Physical_Penetration});
    showAt(middleOf(unit), &NamedEffects::EnforcerFX);
    if (from.Perk_Status_EnforcerMaster) unit.AddBuff(BuffManager::instance->EnforcerDebuff, &from);
}

// The running buff that takes the new one's place, or leaves it: one of each kind from each giver.
Shared<Buff_Use> sameFrom(const Unit& unit, const Buff& buff, const Unit& from) {
    // Any bleeding matches any bleeding of the same giver, and poison likewise, so a second sort
    // takes over from the first. Everything else needs the very same template.
    const auto matches = [&](const Shared<Buff_Use>& running) {
        const Buff& other = *running->BuffData;
        return running->FromUnit == &from && (&other == &buff || (other.isBleeding && buff.isBleeding) || (other.isPoison && buff.isPoison));
    };
    const auto found = std::ranges::find_if(unit.Buffs, matches);
    return found == unit.Buffs.end() ? nullptr : *found;
}

bool resists(const Unit& unit, const Buff& buff, const Unit& from) {
    const bool pierced = buff.isStun && from.Perk_Status_EnforcerMaster;
    // Piercing weakens the resistance but doesn't lift it: 0.3 counts as about 0.2.
    const bool lucky = Orvik_ChanceMaker::GetThisChanceResult(unit.Current_Stun_Resistance * (pierced ? enforcer_pierces_resistance : 1));
    return lucky || (unit.CurrentState == UnitState::Tumbling && unit.Can_Not_Interupt_Tumble);
}

// Whoever was just stopped is harder to stop again, and some draw health from it.
void recoverFromShock(Unit& unit) {
    const Ref<Buff> resistance = BuffManager::instance->Stun_Resistance_15;
    // A resistance buff that is itself a stun would lead AddBuff back here without end, so it is
    // refused with a warning. An unset one is passed on, and AddBuff returns on null.
    if (resistance && resistance->isStun) logWarning("경고 루프백 디텍티드!");
    else unit.AddBuff(resistance, &unit);

    if (unit.OnStunedHeal_IsInCooldown || unit.Current_OnStunedLHPHeal <= 0) return;
    unit.Start_OnStunedHeal_IsInCooldown();
    unit.TakeHeal(unit.Current_OnStunedLHPHeal * missingHealth(unit), &unit);
    showAt(middleOf(unit), &NamedEffects::HealFX);
}

// Of many buffs with the same lasting look only one shows it. The buff that takes another's place takes over its look.
void showLasting(Unit& unit, const Shared<Buff_Use>& entry, const Shared<Buff_Use>& replaced) {
    const Ref<FX> look = entry->BuffData->Lingering_FX;
    if (!look) return;
    for (Ref<FX> shown : unit.Attached_FXS) {
        if (!shown || shown->ID != look->ID) continue;
        // Otherwise the look would stay bound to an entry that begin has just taken off the unit.
        if (replaced && shown->BindedBuff == replaced) shown->BindedBuff = entry;
        return;
    }
    showWhileRunning(&unit, look, middleOf(unit), entry);
}

// The unit becomes the giver of what goes back, so its perks and restrictions now count. It keeps
// its own entry all the same.
void reflect(Unit& unit, Ref<Buff> buff, Unit& from) {
    if (from.NoDebuffReflection || !unit.ReflectingDeBuff || !isHostile(from, unit)) return;
    from.Start_NoDebuffReflectionTimer();   // else two mirrors would throw it to and fro
    from.AddBuff(buff, &unit);
}

// What the giver, a companion or a perk makes of it before it is looked at. It may be the end of the unit.
void setOffOthers(Unit& unit, Ref<Buff> buff, Ref<Unit> from) {
    if (from->Perk_Status_Rylandry_Master && (buff->isPoison || buff->isIgnite || buff->isBleeding) && !unit.RylandryTriggered) {
        // Raised before the nested AddBuff, which comes through here again with the same giver.
        unit.RylandryTriggered = true;
        unit.AddBuff(BuffManager::instance->Rylandry_Debuff, from);
    }
    // AddBuff hands such a buff to the companion right after this; sharing it here as well would
    // give it twice.
    if (unit.Current_Companion && buff->TransferToCompanion) return;
    const bool isShared = unit.Perk_Status_EternalBondMaster && unit.Current_Companion && unit.Current_Companion->CompanionActivated_;
    if (isShared && !buff->Infinite_Duration && !buff->isGearStatBuff && !isHostile(*from, unit)) unit.Current_Companion->AddBuff(buff, &unit);
    if (buff->isStun && from->Current_EnforcerBuff && !unit.Enforcer_Cooldown) enforce(unit, *from);
}

void infect(Unit& unit, Ref<Unit>& from) {
    // from refers to AddBuff's own variable, so the entry, its time and its hooks now belong to
    // the master. mayCause has already run, and tested the creature's restriction.
    if (from->isVirusCreture && from->Master_To_Defend) from = from->Master_To_Defend;
    addOnce(from->Infected, Ref(&unit));
}

// It begins anew, and counts one more.
void refresh(Unit& unit, Buff_Use& running, const Buff& buff, Ref<Unit> from) {
    // Two stacks and an ExtraStack of 1 become four, or three if MaxStack is 3. The limit comes
    // from the running buff, the increase and the new time from the one just given; with bleeding
    // and poison these can differ.
    running.Current_Buff_Stack = std::min(running.Current_Buff_Stack + buff.ExtraStack + 1, running.BuffData->MaxStack);
    running.CurrentBuffTime = refreshedTimeOf(buff, unit, *from);
    unit.BuffEffectCheck(from);
}

Shared<Buff_Use> begin(Unit& unit, Ref<Buff> buff, Ref<Unit> from, const Shared<Buff_Use>& replaced) {
    // This AddBuff runs to its end, UpdateStat included, before shieldPoints reads the unit below.
    // Its buff must not be a shield, or it could come back to this line.
    if (buff->isShield && unit.Perk_Status_Shielder_Master) unit.AddBuff(BuffManager::instance->Shielder_OnShieldBuff, &unit);

    const Shared<Buff_Use> entry = makeShared<Buff_Use>();
    entry->BuffData = buff;
    entry->FromUnit = from;
    entry->FromItem = unit.CurrentlyConsumedFoodItem;
    entry->CurrentBuffTime = timeOf(*buff, unit, *from);
    // An ExtraStack of 2 starts at three stacks, if MaxStack allows; a negative one counts as
    // zero.
    entry->Current_Buff_Stack = std::min(std::max(0, buff->ExtraStack) + 1, buff->MaxStack);
    // Keeps the old rhythm: a poison given anew more often than its Tick_Time would otherwise
    // never reach a tick.
    if (replaced) entry->CurrentTickTime = replaced->CurrentTickTime;
    if (buff->isShield) entry->ShieldAmount = entry->ShieldAmount_Saved = shieldPoints(*buff, unit, *from);

    const bool newFrostFire = buff->isFrostFire && !unit.FrostFired;
    // replaced must not refer into unit.Buffs, because erasing moves the elements about; AddBuff
    // passes its own local.
    if (replaced) std::erase(unit.Buffs, replaced);
    (buff->isGearStatBuff ? unit.Buffs_By_Gears : unit.Buffs).push_back(entry);
    // Runs before dropLeftEffects, so that a look taken over is bound to the new entry by then.
    showLasting(unit, entry, replaced);
    if (replaced) dropLeftEffects(unit);
    if (newFrostFire && PoolerManager::instance) showWhileRunning(&unit, PoolerManager::instance->FrostFIre, middleOf(unit), entry);
    unit.BuffEffectCheck(from);
    renewOnHitDebuffs(unit);
    if (buff->isShield) refreshShieldBars(unit);
    if (!buff->isGearStatBuff) reflect(unit, buff, *from);
    return entry;
}

}  // namespace

// The order matters: what the buff sets off, immunity, the giver's restrictions, the search for a
// running entry and the resistance roll come before a new entry, and timers, hooks and stats
// follow it. On the way it can call itself for other buffs and units, so what was tested before
// such a call may no longer hold after it.
void Unit::AddBuff(Ref<Buff> ThisBuff, Ref<Unit> FromUnit) {
    if (ThisBuff && ThisBuff == PlayerDodgeBuff && Perk_Status_AG_Master) ThisBuff = BuffManager::instance->PlayerDodgeBuff_Enhacned;
    if (!ThisBuff || !object().isActive() || !MyUnitData->Alive) return;
    const Buff& buff = *ThisBuff;
    // Acts without immunity, restrictions or resistance, and whether or not there is a giver.
    if (buff.EMC_Override_JustEffect) return ThisBuff->OnAdd_WithItem(this, nullptr);
    // The steps below dereference the giver, so a buff from nobody takes its team, perks and
    // restrictions from Fake_Enemy.
    if (!FromUnit) FromUnit = GameManager::instance->Fake_Enemy;

    setOffOthers(*this, ThisBuff, FromUnit);
    if (Current_Companion && buff.TransferToCompanion) return Current_Companion->AddBuff(ThisBuff, this);
    // Asked again because the damage in enforce may have killed the unit.
    if (!MyUnitData->Alive) return;

    if (isImmune(*this, buff, *FromUnit)) return showWord(*this, &NamedTexts::Immune);
    // The same aura from the same giver is dropped while it runs, neither refreshed nor stacked;
    // another giver's is let through.
    const auto isSameAura = [&](const Shared<Buff_Use>& running) { return running->BuffData == ThisBuff && running->FromUnit == FromUnit; };
    if (buff.isAuraBuff && std::ranges::any_of(Buffs, isSameAura)) return;
    if (!mayCause(*FromUnit, buff, *this)) return;
    if (buff.isVirus) infect(*this, FromUnit);

    Shared<Buff_Use> entry = buff.Can_Not_Stack ? sameFrom(*this, buff, *FromUnit) : nullptr;
    // Counting up skips both the resistance roll and recoverFromShock, which belong to a new
    // entry.
    if (entry && entry->BuffData->Can_Stack_Via_Num) refresh(*this, *entry, buff, FromUnit);
    else {
        if (stopsAllDeeds(buff)) {
            if (resists(*this, buff, *FromUnit)) {
                if (entry) endBuffs(*this, {entry});   // the old one is over all the same
                return showWord(*this, &NamedTexts::Resisted);
            }
            // Comes after the roll, so the resistance it grants helps against the next stop and
            // not this one.
            recoverFromShock(*this);
        }
        entry = begin(*this, ThisBuff, FromUnit, entry);
    }

    // A timer that is already there is kept, so later buffs don't start a second one.
    if (!CR_BuffTimer) CR_BuffTimer = BuffTimer();
    if (buff.isAuraBuff && !CR_AuraTimer) CR_AuraTimer = BuffTimer_Approximity();
    if (!buff.OnApplySounds.empty()) PlayOneOf(buff.OnApplySounds);
    // After a refresh, entry may hold another bleeding or poison than ThisBuff; the hooks called
    // are those of the one just given.
    ThisBuff->OnAdd(this, FromUnit, entry);
    ThisBuff->OnAdd_WithItem(this, CurrentlyConsumedFoodItem);
    UpdateStat();
}
