// What the running buffs make of a unit: its condition flags, and the signs by which one sees them.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using B = Buff;
using U = Unit;

constexpr int fires_at_once = 2;
constexpr int full_fighter_stack = 25;
constexpr float full_fighter_healing = 0.3f;   // of the greatest health
constexpr float swarm_pace = 2;                // how lively the swarm around some bodies is

// Ties a kind of buff to the flag it raises on the unit. One running buff of the kind is enough,
// and the pointers to members let a single loop serve all pairs.
struct Condition {
    bool B::*kind;
    bool U::*flag;
};
// The flags named here are cleared and built anew at each check, so a value written to one from
// elsewhere lasts only until the next check.
constexpr Condition conditions[] = {
    {&B::isStun, &U::Stuned}, {&B::isPrison, &U::Prisoned}, {&B::isFreeze, &U::Frozen}, {&B::isChilling, &U::Chilled},
    {&B::isIgnite, &U::Ignited}, {&B::isPoison, &U::Poisoned}, {&B::isBleeding, &U::Bleeding}, {&B::isElectricuted, &U::Electricuted},
    {&B::isFear, &U::Feared}, {&B::isHeist, &U::Heisted}, {&B::Supporting, &U::Supporting}, {&B::isWound, &U::Wounded},
    {&B::isBerserkBuff, &U::Berserkered}, {&B::isFighterBuff, &U::FighterBuffed}, {&B::isCommandingAura, &U::Commanded},
    {&B::isLordBuff, &U::Lorded}, {&B::isAbilityBlock, &U::AbilityBlocked}, {&B::isVirus, &U::VirusInfected}, {&B::isShield, &U::Shielded},
    {&B::isControlMark, &U::ControlMarked}, {&B::isExhaust, &U::Exhausted}, {&B::isMark, &U::Marked}, {&B::isControl, &U::Controlled},
    {&B::isGrinding, &U::Grinded}, {&B::isFrenzy, &U::Frenzyed}, {&B::isRambo, &U::Ramboing}, {&B::isBloodLust, &U::BloodLusting},
    {&B::isTrueDMGEmune, &U::TrueDMGEmmune}, {&B::isReflectDeBuff, &U::ReflectingDeBuff}, {&B::isThirstEmmune, &U::ThirstEmmune},
    {&B::isImmuneHostileEffect, &U::ImmuneHostileEffect}, {&B::isFrostFire, &U::FrostFired}, {&B::isBlind, &U::Blineded},
    {&B::isDodge, &U::Dodging}, {&B::isInvincible, &U::Invincible}, {&B::isPassiveDodgeBlock, &U::Passive_Dodge_Blocked},
    {&B::isRegen_Suspension, &U::Regen_Suspended}, {&B::isOverCarrying, &U::OverCarrying}, {&B::isHungry, &U::Hungry},
    {&B::isThirsty, &U::Thirsty}, {&B::isExplosiveWeapon, &U::HasExplosiveWeapon}, {&B::isKamiBuff, &U::KamiBuffed},
    {&B::isDeflecting, &U::Deflecting}, {&B::isPerfectionist_Buff, &U::PerfectionistBuffed},
    {&B::isPerfectionist_DeBuff, &U::PerfectionistDeBuffed},
};

// How often the last buff of a kind has been given.
struct Count {
    // The count is not a sum: the buff read last overwrites the others. Buffs from gear are read
    // after the rest, so a wound of 3 stacks followed by one of 1 from gear counts as 1.
    bool B::*kind;
    int U::*stack;
};
constexpr Count counts[] = {
    {&B::isWound, &U::WoundStack}, {&B::isBerserkBuff, &U::BerserkerStack},
    {&B::isFighterBuff, &U::FighterStack}, {&B::isRootedOneBuff, &U::RootedOneStack},
};

struct Sign {
    bool U::*flag;
    Ref<Object> U::*shown;
};
// One flag may drive several objects, as Heisted does. The stun sign is set before prison is added
// to Stuned, so a prisoner who is not stunned does not show it.
constexpr Sign signs[] = {
    {&U::Stuned, &U::Stun_FX}, {&U::Feared, &U::Feared_FX}, {&U::Electricuted, &U::Electricuted_FX}, {&U::Poisoned, &U::Poisoned_FX},
    {&U::Bleeding, &U::Bleed_FX}, {&U::Heisted, &U::Heist_FX}, {&U::Heisted, &U::Heist_FX2}, {&U::Frozen, &U::Freeze_FX}, {&U::Chilled, &U::Chilling_FX},
};

constexpr bool U::*virus_progress[] = {
    &U::Virus10, &U::Virus20, &U::Virus30, &U::Virus40, &U::Virus50, &U::Virus60, &U::Virus70, &U::Virus80, &U::Virus90, &U::Virus100,
};

// What the check compares with.
struct Before {
    // Has to be made before readBuffs, which wipes these very values. Comparing with them lets the
    // check act on changes instead of repeating sounds, fires and stat updates.
    explicit Before(const Unit& u)
        : frozen(u.Frozen), ignited(u.Ignited), feared(u.Feared), wounds(u.WoundStack), rage(u.BerserkerStack), fights(u.FighterStack) {}
    bool frozen, ignited, feared;
    int wounds, rage, fights;
};

void readBuffs(Unit& unit) {
    // Everything is cleared first because the loop below only raises flags. A condition whose last
    // buff is gone thus falls by itself.
    for (const Condition& condition : conditions) unit.*condition.flag = false;
    for (const Count& count : counts) unit.*count.stack = 0;
    unit.CurrentlyAppliedPoison = nullptr;

    // Buffs from durability are not among these lists, so they change stats but raise no
    // condition.
    for (const auto* list : {&unit.Buffs, &unit.Buffs_By_Gears})
        for (const Shared<Buff_Use>& entry : *list) {
            const Buff& buff = *entry->BuffData;
            for (const Condition& condition : conditions) unit.*condition.flag |= buff.*condition.kind;
            for (const Count& count : counts)
                if (buff.*count.kind) unit.*count.stack = entry->Current_Buff_Stack;
            if (buff.isPoison) unit.CurrentlyAppliedPoison = entry;
            // The jailer is written but not cleared when the prison ends, so read him only
            // together with Prisoned, as the buff timer does. The same goes for
            // Current_Supporting_Buff and Supporting.
            if (buff.isPrison) unit.PrisonFromUnit = entry->FromUnit;
            if (buff.Supporting) unit.Current_Supporting_Buff = buff.DeBuff_To_Apply;
        }
}

// The first one whose aura the unit stands in and who has mastered it; he stays until no aura is left.
void chooseLeader(Unit& unit, bool led, Ref<Unit> U::*leader, bool B::*aura, bool U::*mastery) {
    // A leader already chosen stays, even when his own aura has ended, as long as some aura of the
    // kind still runs. If nobody fitting is found the place stays empty, and the next check
    // searches again.
    if (!led) unit.*leader = nullptr;
    if (!led || unit.*leader) return;
    const auto fits = [&](const Shared<Buff_Use>& buff) { return (*buff->BuffData).*aura && buff->FromUnit && (*buff->FromUnit).*mastery; };
    // Only Buffs is searched, while the led flag may also come from gear; in that case the unit is
    // led but has no leader.
    const auto found = std::ranges::find_if(unit.Buffs, fits);
    if (found != unit.Buffs.end()) unit.*leader = (*found)->FromUnit;
}

void burn(Unit& unit, bool burntBefore) {
    if (!unit.Ignited)
        for (Ref<Object> fire : unit.Fires) fire->setOn(false);
    // Fires are lit only when burning begins, so a renewed burn adds none. The two picks may hit
    // the same fire, so one or two are lit.
    if (!unit.Ignited || burntBefore || unit.Fires.empty()) return;
    for (int i = 0; i < fires_at_once; ++i) Random::pick(unit.Fires)->setOn(true);
}

void freeze(Unit& unit, bool frozenBefore) {
    const Look cold = GameManager::instance->ColdMat;
    if (unit.PS_Entity) unit.PS_Entity->pace = unit.Frozen ? 0 : swarm_pace;
    if (!unit.Frozen) {
        // The usual look is put back only at the moment of thawing; doing so at each check would
        // wipe out looks given for other reasons.
        if (frozenBefore) unit.ChangeMAT(unit.MyDefaultMat);
        return;
    }
    if (!frozenBefore && SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->FreezeSound, unit.position().xy());
    // The first sprite stands for all of them. This is asked at each check while frozen, so a look
    // changed in the meantime turns cold again, whereas the sound belongs to the start alone.
    if (!unit.ALL_SR.empty() && unit.ALL_SR.front()->look != cold) unit.ChangeMAT(cold);
}

// The one who has won so many blows in a row draws new strength from it.
void rejoice(Unit& unit) {
    const auto fighting = [](const Shared<Buff_Use>& buff) { return buff->BuffData->isFighterBuff; };
    const auto buff = std::ranges::find_if(unit.Buffs, fighting);
    unit.FighterFullStack = true;
    // Only the effect needs the pool and the running entry. Without them the flag and the healing
    // still come, such as 300 for a greatest health of 1000.
    if (const Ref<PoolerManager> pool = PoolerManager::instance; pool && buff != unit.Buffs.end())
        showWhileRunning(&unit, pool->FighterFullStackFX, middleOf(unit), *buff);
    unit.TakeHeal(unit.Current_Max_HP * full_fighter_healing, &unit);
}

}  // namespace

// All flags are written before anything is done about them: what is done may ask for another check.
void Unit::BuffEffectCheck(Ref<Unit> FromUnit) {
    const Before before(*this);
    readBuffs(*this);
    for (const Sign& sign : signs)
        if (const Ref<Object> shown = this->*sign.shown) shown->setOn(this->*sign.flag);
    // Keeps the plain stun apart before prison is counted as one. A prisoner reads as Stuned from
    // here on, but only the real stun resets the combo and forces the unit into Idle below.
    const bool stunned = Stuned;
    Stuned |= Prisoned;

    if (!Feared) Fear_FromUnit = nullptr;
    else if (!before.feared && FromUnit) Fear_FromUnit = FromUnit;
    if (!VirusInfected)
        for (auto progress : virus_progress) this->*progress = false;
    if (RootedOneStack == 0) FullyRooted = false;
    if (!FighterBuffed) FighterFullStack = false;
    chooseLeader(*this, Commanded, &U::MyBestBattleCommander, &B::isCommandingAura, &U::Perk_Status_BattleCommander_Master);
    chooseLeader(*this, Lorded, &U::MyLord, &B::isLordBuff, &U::Perk_Status_Lord_Master);

    // This is written at each check, so a speed set elsewhere does not survive one. A stun without
    // prison or frost leaves the animation running.
    if (MyAnimator) MyAnimator->speed = Prisoned || Frozen ? 0 : 1;
    if (stunned || Frozen) ComboStage = 0;
    if (Stuned || Frozen) ShutDownMiniGunSound();
    burn(*this, before.ignited);
    freeze(*this, before.frozen);
    if (stunned) ChangeState(UnitState::Idle, false);

    // The narrow updates run only when a count has changed, which spares the full gathering of
    // stats and keeps checks that follow from them from going round without end.
    if (WoundStack != before.wounds) UpdateHealingRatioOnly();
    if (BerserkerStack != before.rage) {
        UpdateAttackSpeedOnly();
        UpdateMovementSpeedOnly();
    }
    if (FighterStack != before.fights) UpdateDMGRatioOnly();
    if (isPlayer && UIManager::instance) UIManager::instance->Player_Ability_Blocked(AbilityBlocked);
    AllyHPBarCheck();
    // Only the step from 24 to 25 brings the reward. A repeated check at 25 or a leap from 20 to
    // 25 does not, so holding the full stack cannot heal again and again.
    if (before.fights == full_fighter_stack - 1 && FighterStack == full_fighter_stack && Perk_Status_Fighter_Master) rejoice(*this);
}
