// Everything that a unit's last life may have left on it. Most flags come down with their routines; this makes sure of all.
#include "unit/life/set_up_private.h"

#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/physics/body.h"
#include "world/triggers/interactable.h"

namespace {

// Brings a unit that has been in play before back to a state from which it can live again.
// ForgetTheLastLife empties what the Unit remembers, HideSigns does the same for what can be seen
// and for the animator, and StartLoops sets the routines going. The running flags have to be down
// before their loops start again. clear gives each field the default value of its own type: false,
// zero, an empty list or no reference. Fields that must start as true are therefore set by hand.
template <class... Fields> void clear(Fields&... fields) { ((fields = Fields{}), ...); }

}  // namespace

// A new field of Unit that must not outlast a life has to be added to one of these lists, unless
// it belongs to UnitCooldowns. Nothing warns of one left out: a passive's flag, for instance,
// would still count as fired in the next life.
void SetUp::ForgetTheLastLife() {
    Unit& u = unit;
    // Assigns through the base type, so that this part of the unit is reset as a whole and the
    // rest stays untouched. A field added to UnitCooldowns needs no mention here.
    static_cast<UnitCooldowns&>(u) = {};

    // what it is doing
    clear(u.Shifting, u.Just_Tumbled, u.Dropin, u.KeepGoingFlag_Right, u.KeepGoingFlag_Left, u.InCombat, u.Attack_Is_In_Cooldown, u.Reloading,
          u.LaserWeaponCharged, u.flashing, u.EyeBlink_IsInCooldown, u.OnRunNoise_IsInCooldown, u.IdleChatStackBlocked, u.OnDeathChatBlocked,
          u.DeathByHell, u.NoRecovry);

    // loops that are about to start again
    clear(u.GroundedCheckLoop_Running, u.TumbleCooldownLoop_Running, u.AbilityCooldwonLoop_Running, u.RecoveryLoopIsRunning, u.LaserLoopIsRunning,
          u.EnemySearchLoop_IsRunning, u.AI_Auto_LoopRunning, u.Loop_5sec_Rgen_Enabled, u.Haunted_Loop_Enabled, u.Immolation_Loop_Enabled,
          u.FrostFire_Loop_Enabled);

    // what its AI had in mind
    clear(u.EnemyIsNear, u.AI_Getting_Close, u.Tactical_Retreat, u.TWF_Is_In_Cooldown, u.AI_Door_Detected_Far, u.DetectedDoor, u.Just_Staggered_AI);

    // abilities
    clear(u.PhaseShift_Explosion_Cooldown, u.Kine_Cooldown, u.Control_Internal_Cooldown, u.Doppel_Internal_Cooldown, u.Necro_IsInCooldown,
          u.ThunderStruckInternalCooldown, u.ThunderOnHitCooldown, u.ThunderLordKillConfirmed, u.Prison_Internal_Cooldown,
          u.Shield_Internal_Cooldown, u.Shield_Lv3_BonusTriggered, u.Shield_Lv4_BonusTriggered, u.TimeDilation_Internal_Cooldown,
          u.TimeDialationUsedByChaos, u.Virus_Internal_Cooldown);

    // conditions, and those it may not cause again yet
    if (u.Cloaked) u.ResetColor();
    // Cloaked goes down here, after the line above has read it; cleared any sooner, the colour
    // would not be reset.
    clear(u.Stuned, u.Im_Hooked, u.Cloaked, u.Just_Hacked, u.This_Unit_Is_Hacked, u.Frenzy_Restricted, u.FighterBuffRestricted,
          u.Supporting_Restricted, u.Bleed_Restricted, u.ControlMark_Restricted, u.EXPWeaponAirborn_Restricted, u.GiantWeaponStun_Restricted,
          u.GiantWeaponOnHit_Restricted, u.Freeze_Restriced_Target, u.Electricute_Restricted, u.Poison_Restricted, u.Grind_Restricted,
          u.Exhaust_Restricted, u.Wound_Restricted, u.Mark_Restricted, u.Berserker_Restricted);

    // attacks that wait for their moment
    clear(u.Crit_Cooldown, u.Crit_Message_Cooldown, u.SilencerCrit, u.WinchestBonusActivated, u.WinchestBonusTrulyActivated,
          u.WinchestBonusActivated_SawedOff, u.CurrentCookingOffScore, u.Execution_In_Cooldown, u.Execution_Cooldown, u.OnSwapBuffToApply);
    // This flag permits something instead of blocking it, so the false that clear would give is
    // the wrong start. Can_Hack below is the same.
    u.CanSilencerCrit = true;

    // passives that have fired
    clear(u.KukriKillBonusEnabled, u.Already_Swarm_Feared, u.NinjaBuff_Blocked, u.Already_Ignite_Feared, u.DefianceTriggered,
          u.DeadPool_Mask_Passive_Triggered, u.Triggered_33Exp, u.ControledOnce, u.FrenzyedOnce, u.CommanderRageTriggered, u.HW_Triggered,
          u.Guerilla_Triggered, u.MFTPassive_Triggered, u.LastStanding, u.LastStand_Triggered, u.VeryLastStand_Triggered,
          u.MindHunterReset_Triggered, u.GolfClubBonus_Triggered, u.COLZealotPassive_Triggered, u.COLZealotPassive_Already_Triggered,
          u.AlreadyFeardByHaunted, u.NoDebuffReflection, u.PipeWeaponCookingOffTriggered, u.RylandryTriggered,
          u.HealerStrongEnemySearchTriggered, u.HarvestTriggered, u.MIRVTriggered, u.HKTriggered, u.MarshalHatPassiveTriggered,
          u.DGHeavyTriggered, u.BigWoodenShieldPassiveTriggered, u.InfestedCleaverTriggered, u.LifeCycleTriggered, u.ShieldBashTriggered,
          u.GuardianAngelReviveTriggered, u.EngraverTriggered, u.OnDodgeHealTriggered, u.AbilitySwordActivated, u.Already_Revived);

    // what they have counted
    clear(u.Alch_TriggeredNum, u.BattleRoarStack, u.GrindStack, u.BerserkerStack, u.GB_Stack, u.GB_Applyed_Stack, u.CombatMaceStack,
          u.Ignite_Armor_Reduction, u.MinigunDamageStack, u.MarkedDamageStack, u.AlchDMGStack, u.PhaseShift_DMG_Stack, u.ReactiveArmorStack,
          u.CurrentRootedOneBuff, u.CurrentDPCBuff);

    // whom it had around it
    clear(u.Infected, u.MyMinions, u.MyDoppelz, u.MyDarkMastters);

    u.Can_Hack = true;
    // Rage is kept in the record and not in the Unit, so the lists above do not reach it.
    record().Current_Rage = 0;
    u.ResetCoroutine();
}

void SetUp::HideSigns() {
    for (Ref<Object> sign : {unit.AbilitySwordFX, unit.Stun_FX, unit.Feared_FX, unit.Lootable_FX, unit.Enchanted_Item_Contaied_FX, unit.AbilityPointGainFX})
        hide(sign);
    // What the radar gathered in the last life may be far away or gone by now.
    if (unit.PlayerUnit_Interaction_Radar) unit.PlayerUnit_Interaction_Radar->MyInteracts.clear();
    if (unit.MyRB) unit.MyRB->drag = 0;

    unit.MyAnimator->speed = 1;
    // The animator holds flags of its own: clearing InCombat in the Unit does not change this one,
    // so both have to be reset.
    unit.MyAnimator->setFlag("InCombat", false);
    if (unit.iM_Not_Nemesis) {
        unit.Tentacle_Activated = true;
        unit.MyAnimator->setFlag("Tentacle_Activated", true);
    }
    // Comes after the block above and so has the last word on Tentacle_Activated if a unit carries
    // both marks.
    if (unit.isNemesis) {
        hide(unit.TentacleHead);
        // ALL_Dead_Check takes a nemesis without Tentacle_Activated as not beaten yet. Left up
        // from the last life, the flag would let a group count as beaten before the second life
        // has begun.
        unit.Tentacle_Activated = unit.Tentacle_ReallyDied = false;
        unit.MyAnimator->setFlag("Tentacle_Activated", false);
        unit.MyAnimator->setFlag("ReallyDied", false);
    }
    if (unit.isHydra) unit.SetHydraRandomColor();
}

// The player's three routines are started even if his object is not active. The ones below the
// test are for any unit, the player too, but need an active object.
void SetUp::StartLoops() {
    if (unit.isPlayer) {
        unit.StartGroundedCheckLoop();
        unit.StartAlchLoop();
        unit.StartRRT();
    }
    if (!unit.object().isActive()) return;
    unit.StartItemTimer();   // whoever was healing when the last place was left has to be able to do it again
    unit.StartRegen();
    unit.StartAuraBuffzLoop();
}
