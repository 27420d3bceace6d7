// Others who fight for a unit: enemies whom it turns, its own doubles, the dead whom it raises, and tentacles.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "ui/color_manager.h"
#include "unit/abilities/using_abilities.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/stats/unit_data.h"

namespace {

// control
constexpr double control_lock_out = 1;
constexpr float control_reach = 0.5f;
constexpr float weakened = 0.25f;   // share of health at which the strong can be turned, too

// doubles
constexpr double double_lock_out = 2, set_up_check_seconds = 0.5;
constexpr float double_seconds = 10, others_double_seconds = 20;
// More than eleven days, so the life timer needs no case of its own for a double that stays.
constexpr float for_ever = 999999;
constexpr int random_ability_level = 2;

constexpr double colour_delay = 0.2;
constexpr Color magenta{1, 0, 1};

// the raised dead
constexpr double raising_pause = 12, raising_seconds = 1.5;
constexpr float servant_seconds = 12, master_servant_seconds = 36;

constexpr double tentacle_pause = 12;
constexpr std::size_t most_tentacles = 4;
constexpr double lord_companion_seconds = 12;

// Companions can be turned against their master, however dear they are to the story. A tinfoil hat helps everybody.
bool canBeTurned(const Unit& enemy, bool bySomebodyGreat) {
    if (wears(enemy.Helmat, &SpecialItems::isTinfoil) || enemy.isRobot || enemy.isPlayer || enemy.isDoppel || enemy.Immune_Control) return false;
    if (enemy.Controlled || enemy.ControledOnce) return false;
    // Someone with just one of these two marks is spared; with both he can be turned whatever his
    // rank or health.
    if (enemy.isEseential || enemy.isCompanion) return enemy.isEseential && enemy.isCompanion;
    const EnemyClass rank = enemy.MyUnitData->MyEnemyClass;
    if (rank == EnemyClass::Normal && !enemy.isBigBoy) return true;
    // Elites and big ones need the ultimate and little health: with 200 at most, 50 is low enough
    // and 51 is not. Other ranks that are not big stay out of reach.
    return bySomebodyGreat && (rank == EnemyClass::Elite || enemy.isBigBoy) && healthShare(enemy) <= weakened;
}

// The player's bars lie in the interface: his copy names the same ones.
void hideOwn(const Unit& copy, Ref<Object> thing) {
    if (thing && thing->isBelow(copy.object())) thing->setOn(false);
}

// It looks and strikes like its maker, but it is nobody: no companion of its own, no abilities, no second life.
void stripCopy(Unit& copy, Unit& maker) {
    // The copy starts with its maker's fields, pointers and lists included, so what the two must
    // not share is reset here one by one. A new field in Unit that ties it to others needs a line
    // here as well.
    copy.isCopy = copy.isDoppel = true;
    copy.isPlayer = copy.MyUnitData->isPlayer = copy.Can_Control = false;
    copy.Controlled = copy.Frenzyed = false;   // its maker may be out of his mind; it only serves him
    copy.MyControlMaster = nullptr;
    copy.MyDoppelMaster = &maker;
    copy.Current_Companion = nullptr;
    copy.MyDoppelz.clear();
    copy.ControlledUnitz.clear();
    copy.Temporary_Followers.clear();
    copy.RestoreFullHP();
    copy.RemoveAbilityPerks();
    for (Ref<Object> own : {copy.MyLight, copy.MyHPBar, copy.PickUpMachine, copy.MutationFX, copy.AbilityPointGainFX}) hideOwn(copy, own);

    copy.ControlLevel_ = copy.DoppelLevel_ = copy.KineLevel_ = copy.PhaseShiftLevel_ = copy.PrisonLevel_ = copy.ThunderLevel_ = copy.VirusLevel_ = 0;
    copy.Can_Control_Ability = copy.Can_Doppel = copy.Can_PhaseShfit = copy.Can_Kine = copy.Can_Revive = false;
    copy.No_Mutation = copy.immune_Fear = copy.immune_Bleed_Poison = true;
    copy.Unstopable = maker.DoppelUnstopableEnabled;
    // With an AI other than None the copy does not count as steered by the player: hurl cuts its
    // damage to a third, and liftSomething reaches farther.
    copy.MyAI = AI::Zombie;

    copy.object().setPosition(maker.position());
    copy.SetALL_SR();
    copy.ResetMaterial();
    copy.MyRadar->ResetRadar();
    copy.RemoveAllBuffs();
    copy.AE_ForceIdle();
    copy.CurrentState = UnitState::Idle;
    // Restarted only when its fields and its place are set, so that its set-up finds them;
    // Doppelgangerf waits until that set-up is through.
    restart(&copy.object());
    copy.Cleanse();
}

Routine dismissLordsCompanion(Unit& player) {
    co_await seconds(lord_companion_seconds);
    // The companion may have left before the time is up, so it is asked for only now, and its
    // number is read from whoever stands there at this moment.
    if (player.ExtraCompanionSummonFromLord) GameManager::instance->UnSummonCompanion_Lord(player.ExtraCompanionSummonFromLord->MyUnitData->Unique_ID);
}

}  // namespace

// --- control. What the buff does to sides and masters stands with it.

void Unit::Control_Ability(bool ApplyCooldown) {
    if (AbilityBlocked || !Can_Control_AV || Control_Internal_Cooldown) return;
    // Before the search, so a try that finds nobody costs the lock-out of one second, but neither
    // the long wait nor the effects in OnAbilityUse.
    ControlCooldownf();
    std::vector<Ref<Unit>> enemies = enemiesAround(*this, control_reach);
    std::erase_if(enemies, [this](Ref<Unit> enemy) { return !canBeTurned(*enemy, Control_Ultimate_Enabled); });
    const Ref<Unit> target = nearestTo(*this, enemies);
    if (!target) return findsNobody(*this);

    const BuffManager& buffs = *BuffManager::instance;
    target->AddBuff(buffs.Control_1, this);
    if (Control_Heal_Enabled) target->AddBuff(buffs.Invincible_5sec, this);
    Goto_Combat_State();
    // Without ApplyCooldown the use is free: the timer and so the flag stay as they were, yet
    // everything else follows as usual.
    if (ApplyCooldown) MyUnitData->CurrentControlCooldownTimer = Current_ControlCooldown;
    Control_AV_Check();
    if (Control_Heal_Enabled) target->HealMyMaster = true;
    if (Control_Ravenous_Enabled) target->AddBuff(buffs.ControlRavenousBuff, this);
    if (Control_Mark_Enabled) target->AddBuff(buffs.ControlMarkOnHit, this);
    openThirdEye(*this);
    OnAbilityUse(MyUnitData->Origin_ControlCooldown);
}

Routine Unit::ControlCooldownf() { return Hold(&Control_Internal_Cooldown, seconds(control_lock_out)); }

// --- doubles

void Unit::Doppelganger(bool ApplyCooldown) {
    if (AbilityBlocked || !Can_Doppel_AV || Doppel_Internal_Cooldown) return;
    DoppelInternalCooldownf();
    Doppelgangerf(ApplyCooldown);
}

Routine Unit::DoppelInternalCooldownf() { return Hold(&Doppel_Internal_Cooldown, seconds(double_lock_out)); }

Routine Unit::Doppelgangerf(bool ApplyCooldown) {
    // Before the copy is made, or it would take over the pointers to what its maker holds.
    if (ReadyToThrow) ReleaseKineObject();
    const Ref<Unit> copy = GameManager::instance->SummonUnit(this, position().xy(), this);
    if (!copy) co_return;   // too many are about
    stripCopy(*copy, *this);
    copy->LifeTime_Min = copy->LifeTime_Max = MyAI == AI::None ? double_seconds : others_double_seconds;   // its set-up starts the clock, whoever is still there
    MyDoppelz.push_back(copy);

    Cleanse();
    AddBuff(BuffManager::instance->Invincible_1sec, this);
    if (ApplyCooldown) MyUnitData->CurrentDoppelCooldownTimer = Current_DoppelCooldown;
    Doppel_AV_Check();
    Goto_Combat_State();
    openThirdEye(*this);
    if (isPlayer) WaitAndChangeColor(copy);
    showAt(middleOf(*copy), &NamedEffects::DoppelFX);

    while (copy && !copy->ThisUnit_Is_Fully_Operatable) co_await seconds(set_up_check_seconds);
    // The copy may have fallen during its set-up. OnAbilityUse stands outside this block, since
    // the use counts all the same.
    if (copy) {
        copy->EquipGear();
        copy->AE_ForceIdle();
        copy->AddBuff(BuffManager::instance->Invincible_1sec, this);   // its set-up would have washed them off
        if (DoppelCritEnabled) copy->AddBuff(BuffManager::instance->DoppelCritBuff, this);
        if (DoppelInfiniteEnabled) {
            // The list already holds this copy, so 1 means that it is alone. A further one keeps
            // its 10 or 20 s.
            if (MyDoppelz.size() == 1) {
                copy->Current_Life_Time = for_ever;
                copy->AddBuff(BuffManager::instance->DoppelDebuff, this);
            }
            copy->DoppelSetRandomAbility();
            copy->UpdateStat();
        }
        // After gear, buffs and UpdateStat, which can move the most health that it is filled up
        // to.
        copy->RestoreFullHP();
    }
    OnAbilityUse(MyUnitData->Origin_DoppelCooldown);
}

void Unit::DoppelSetRandomAbility() {
    const struct {
        bool Unit::* mayUse;
        int Unit::* level;
    } abilities[] = {
        {&Unit::AI_Can_Use_PhaseShift, &Unit::PhaseShiftLevel_}, {&Unit::AI_Can_Use_Kine, &Unit::KineLevel_},     {&Unit::AI_Can_Use_Control, &Unit::ControlLevel_},
        {&Unit::AI_Can_Use_Thunder, &Unit::ThunderLevel_},       {&Unit::AI_Can_Use_Prison, &Unit::PrisonLevel_}, {&Unit::AI_Can_Use_Shield, &Unit::ShieldLevel_},
        {&Unit::AI_Can_Use_Virus, &Unit::VirusLevel_},
    };
    // Draws a row from 0 to 6. The bound follows the size of the table, so a new row needs no
    // change here.
    const auto& drawn = abilities[Random::below(static_cast<int>(std::size(abilities)))];
    this->*drawn.mayUse = true;
    this->*drawn.level = random_ability_level;
    AI_Setup_AbilityPerk();
}

Routine Unit::WaitAndChangeColor(Ref<Unit> NewUnit) { return WaitAndChangeColor2(NewUnit, magenta); }

Routine Unit::WaitAndChangeColor2(Ref<Unit> NewUnit, Color ThisColor) {
    co_await seconds(colour_delay);
    if (!NewUnit) co_return;
    NewUnit->ChangeColor(ThisColor);
    // The rage is that of the unit on which this was called. For the raised dead both are the same
    // unit, and the line changes nothing.
    NewUnit->MyUnitData->Current_Rage = MyUnitData->Current_Rage;
}

// --- the raised dead

void Unit::Necro(Ref<Unit> Master) {
    // The pause is kept by the master, not by the dead. Necro only starts it and does not look at
    // the flag itself.
    Master->Start_Necro_Cooldown();
    Necrof(Master);
}

void Unit::Start_Necro_Cooldown() { NecroCooldownf(); }
Routine Unit::NecroCooldownf() { return Hold(&Necro_IsInCooldown, seconds(raising_pause)); }

Routine Unit::Necrof(Ref<Unit> Master) {
    // Marked before the wait, in the unit and in its data, so that it counts as raised during the
    // 1.5 s as well.
    Necroed = MyUnitData->Necroed_Data = true;
    co_await seconds(raising_seconds);
    // The master can be gone after the wait. The death is then finished instead of being left half
    // way.
    if (!Master) {
        ReallyReadyToDie = true;
        Necroing = false;
        AE_DeathDone();   // what its death still owes
        co_return;
    }
    // With a ratio of 0.5 the servant has half of its former damage, and the same number goes to
    // ReviveThisUnit.
    MyUnitData->Origin_DMG_Ratio *= Master->Current_NecroRatio;   // first: whoever gets up has his figures reckoned
    ReviveThisUnit(Master->Current_NecroRatio);
    Master_To_Defend = Master;
    GameManager::instance->SwitchThisUnitTeam(this, Master->MyUnitData->Team);
    // After the change of sides, because what the radar has gathered belongs to the old one.
    MyRadar->ResetRadar();
    AE_ForceIdle();
    immune_Fear = true;
    MyRB->simulated = true;
    showAt(Heist_FX ? Heist_FX->position().xy() : middleOf(*this), &NamedEffects::Necro);
    if (ColorManager::instance) WaitAndChangeColor2(this, ColorManager::instance->NecroColor);
    // Equal bounds leave nothing to chance, and both must stand before StartLifeTimer.
    LifeTime_Min = LifeTime_Max = Master->Perk_Status_Necro_Master ? master_servant_seconds : servant_seconds;
    StartLifeTimer();
    Necroing = false;
}

// --- others who come when called

void Unit::SummonTyranusTentacle() {
    if (TyranusTentacleIsInCooldown || !Current_Target || MyTentacles.size() >= most_tentacles) return;
    // The pause begins even when SummonUnit then gives nothing.
    TyranusTentacleCooldownf();
    // Across from the target, but at the height of the summoner: a target at (8, 3) and a summoner
    // at (2, 1) give (8, 1).
    const Ref<Unit> tentacle = GameManager::instance->SummonUnit(GameManager::instance->TyranusTentacle, {Current_Target->position().x, position().y}, this);
    if (tentacle) MyTentacles.push_back(tentacle);
}

Routine Unit::TyranusTentacleCooldownf() { return Hold(&TyranusTentacleIsInCooldown, seconds(tentacle_pause)); }

void Unit::Start_LordExtraSummonLifeTimer() { dismissLordsCompanion(*this); }
