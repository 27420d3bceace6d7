// Short lives, what comes out of a body when it dies, bodies that burst, and mutation.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "buffs/sides_and_marks.h"
#include "combat/death/bursting.h"
#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

enum { swelling = 1, swelling_greatly = 3 };             // "AnimInt" of the part that bursts
// A wait of 4 seconds becomes 3 for elites and bosses.
constexpr float great_bursts_sooner = 0.75f;
constexpr float living_heal = 0.25f, great_living_heal = 0.12f;   // of the missing health, for whoever survives his own blast
constexpr float blast_across = 60, blast_up = 160;
constexpr float martyr_heal = 0.24f, martyr_reach = 2;   // of the missing health; times the blast's radius

// A story turns him on the player later, and nobody would turn his second self: it stands by, or is shot by his own people.
bool onlyTalksAtFirst(const Unit& boss) { return boss.isGhost || (boss.MyUnitData->Team == player_team && !boss.Master_To_Defend); }

}  // namespace

// The time must be set before LifeTimer starts, because that loop ends at once on zero and goes
// straight to SelfDestruct.
void Unit::StartLifeTimer() {
    if (No_LifeTime_But_SummonOnDeath || !isWorking()) return;
    Current_Life_Time = Random::real(LifeTime_Min, LifeTime_Max);
    LifeTimer();
}

// Its master's death may shorten it, his kills lengthen it.
Routine Unit::LifeTimer() {
    // Counts in whole seconds: a life of 2.5 passes 1.5 and 0.5 and ends after the third second.
    // The figure is read anew each round, so changes from outside take effect.
    while (Current_Life_Time > 0) {
        co_await seconds(1);
        Current_Life_Time -= 1;
    }
    SelfDestruct();
}

void Unit::SelfDestruct() {
    // A unit killed before its time ran out stops here, and neither dies nor summons a second
    // time.
    if (!MyUnitData->Alive) return;
    if (!No_LifeTime_But_SummonOnDeath) Summon_OSD();   // the others do it whenever they die
    MyUnitData->Current_HP = 0;
    // The unit is passed as the cause of its own death, with its health already at zero.
    DeathCheck(this, middleOf(*this), DamageSort::DOT, Melee_Special_Type::None);
}

void Unit::Summon_OSD() {
    // The list has priority; the single unit counts only when the list is empty. What comes out
    // defends the same master.
    const Ref<Unit> inside = Unit_To_Summon_OSDs.empty() ? Unit_To_Summon_OSD : Random::pick(Unit_To_Summon_OSDs);
    if (inside) GameManager::instance->SummonUnit(inside, middleOf(*this), Master_To_Defend);
}

// The chance is rolled last, so units that can't burst or are already about to don't roll at all.
// For the rest the delay is doubled: 2 seconds become 4, or 3 for an elite.
void riskBursting(Unit& unit, float chance) {
    if (!unit.OnDeathExplode || unit.AlreadyExploded || !Orvik_ChanceMaker::GetThisChanceResult(chance)) return;
    unit.StartOnDeathExplode(unit.OnDeathExplode_Delay * 2);
    // Has to follow StartOnDeathExplode, which may set the speed to 1. Half speed goes with the
    // doubled wait.
    if (unit.OnDeathExplode_Part_Animator) unit.OnDeathExplode_Part_Animator->speed = 0.5f;
    unit.AddBuff(unit.RandomlyExplode_Buff, &unit);
    if (unit.Regen_Tumor) unit.WaitAndRGTumor();
}

void Unit::StartOnDeathExplode(float Wait) {
    if (AlreadyExploded) return;
    // Set when the countdown begins, not at the blast, so a death during the wait doesn't start a
    // second one.
    AlreadyExploded = true;
    if (OnDeathExplode_Part_Animator) {
        OnDeathExplode_Part_Animator->setInteger("AnimInt", isEliteOrBoss(*this) ? swelling_greatly : swelling);
        if (CurrentState == UnitState::Death) OnDeathExplode_Part_Animator->speed = 1;
    }
    WaitAndExplode(isEliteOrBoss(*this) ? Wait * great_bursts_sooner : Wait);
}

// Whether the unit lives is read after the wait, since it may have died meanwhile; effects,
// healing and the removal of the body depend on it.
Routine Unit::WaitAndExplode(float Wait) {
    co_await seconds(Wait);
    const Vec2 middle = middleOf(*this), centre = OriginPointEXP ? position().xy() : middle;
    showAt(centre, OnDeathExplodeFX);
    if (!MyUnitData->Alive) showAt(centre, OnDeathExplodeFX2_ReallyOnDeath);
    if (SoundManager::instance) SoundManager::instance->PlayThis_Random(OnDeathExlode_Sounds, middle);
    if (OnDeathExplode_PartToHide) OnDeathExplode_PartToHide->setOn(false);
    // The heal comes before the damage: with 100 health missing it asks for 25, or 12 for an elite
    // or boss.
    if (MyUnitData->Alive) TakeHeal(missingHealth(*this) * (isEliteOrBoss(*this) ? great_living_heal : living_heal), this);

    DealDamageAround({.Center = centre, .Radius = OnDeathExplode_Radius, .DMG = OnDeathExplode_DMG, .DT = OnDeathExplode_DT, .DS = DamageSort::Explosion,
                      .HitFX = PoolerManager::instance ? PoolerManager::instance->Just_Hit : nullptr, .TeamKill = OnDeathExplode_TeamKill && !isMartyr,
                      .TeamKillDMGReduction = OnDeathExplode_TeamKill_DamageReduction, .SelfDMGImmune = OnDeathExplode_TeamKill_SelfImmune,
                      .CanDodge = true, .LaunchedInToSky = true, .XForce = blast_across, .YForce = blast_up, .OnHitBuff = OnDeathExplode_OnHit_DeBuff});
    // A martyr's blast is dealt with TeamKill off and followed by healing over twice its radius: a
    // blast of 3 heals within 6.
    if (isMartyr) {
        const Ref<FX> sign = PoolerManager::instance ? PoolerManager::instance->HealFX : nullptr;
        AOE_Heal_LHP_Percentage(martyr_reach * OnDeathExplode_Radius, centre, sign, martyr_heal, false);
    }
    // A body that is still Lootable is only hidden; its object stays active.
    if (CurrentState == UnitState::Death) Disintergrate_Immediately();   // ends this routine with the body
}

void Unit::Mutate() {
    if (isCopy) return;
    const BuffManager& buffs = *BuffManager::instance;
    // A copy of the manager's list, so striking out entries leaves the choice for other units
    // whole.
    std::vector<Ref<Buff>> possible = buffs.Hideous_Mutations;
    std::erase_if(possible, [&](Ref<Buff> one) {
        // Struck out are mutations the unit already has and those whose Mutation_Level_Limit lies
        // above its level: a limit of 10 is open from level 10 on.
        return contains(Current_MutationBuffs, one) || contains(Perma_Buffz, one) || one->Mutation_Level_Limit > MyUnitData->Level ||
               (BossTraitSetting_DoNotAddTeleport && one == buffs.BossTeleport) ||
               (onlyTalksAtFirst(*this) && dynamic_cast<Buff_Copy*>(one.get()));
    });
    Ref<Buff> mutation = Random::pick(possible);
    if (buffs.Mutation_Test) {
        mutation = buffs.Mutation_Test;
        logInfo("<color=red>변이 실험 버프 적용됨. (제거할것 나중에)</color>");
    }
    // Nothing may be left after the filter; the unit then stays as it was.
    if (!mutation) return;
    AddBuff(mutation, this);
    // Remembered so that the next call leaves this mutation out.
    Current_MutationBuffs.push_back(mutation);
    MyUnitData->Inserted_Boss_Buff_ID = mutation->name();
    if (UIManager::instance) UIManager::instance->Update_Current_Display_TargetStat(this);
}

void Unit::TyranusRemoveDeadTentacle() {
    // The empty reference is tested first, because the other two checks reach through it.
    std::erase_if(MyTentacles, [](Ref<Unit> tentacle) { return !tentacle || !tentacle->object().isActive() || !tentacle->MyUnitData->Alive; });
}

void Unit::Remove_ALL_OnDeathEvents() { OnDeathEvent.clear(); }
// While this is set, giveExperience pays nothing for the unit's death.
void Unit::SetEssential(bool t) { isEseential = t; }
