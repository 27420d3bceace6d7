// From a copy of a template to a working unit. The scene's start and every summon wait for the end of it, so an error costs one
// step and never the rest.
#include "unit/life/set_up_private.h"

#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "buffs/sides_and_marks.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "story/services/waiting.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/who.h"
#include "unit/life/removal_private.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

// Takes a unit through three stages: Begin decides whether it takes part, ComeAlive rebuilds it
// after a short wait, and Finish declares it ready even if it stayed dead. InitializeThisUnitf is
// the routine that runs them. InitializeThisUnit starts it for one unit, and InitializationMachine
// starts it for a list, going on when ThisUnit_Is_Fully_Operatable turns true. Each stage makes
// its own SetUp, so whatever one stage leaves for the next lies in the unit or its record.
constexpr int last_spawn_id = 9999;          // they go on from -9999
constexpr double settling_seconds = 0.01;    // of real time: scenes start while the game is paused
constexpr float big_backpack = 300;          // things
constexpr float companion_revival_share = 0.33f;
constexpr int player_order = 99;

}  // namespace

// The routine is started and not waited for, so the caller gets a living unit back before
// ComeAlive has run. SummonUnit relies on this: it sets the master's team right after the call,
// and ReturnToItsSide later stores that team as the unit's own.
Ref<Unit> GameManager::InitializeThisUnit(Ref<Unit> ThisUnit) {
    ThisUnit->ThisUnit_Is_Fully_Operatable = false;
    // ID_Assigned keeps the name of a unit that is set up a second time.
    if (!ThisUnit->isPlayer && !ThisUnit->isCompanion && !ThisUnit->ID_Assigned) {
        ThisUnit->object().setName(std::to_string(Spawn_ID));
        ThisUnit->ID_Assigned = true;
        // The unit named 9999 is followed by -9999, then -9998, so 19999 names are given before
        // one comes again.
        Spawn_ID = Spawn_ID == last_spawn_id ? -last_spawn_id : Spawn_ID + 1;
    }
    InitializeThisUnitf(ThisUnit);
    return ThisUnit;
}

// A unit that doesn't take part skips the wait, so it is finished before this call returns.
Routine GameManager::InitializeThisUnitf(Ref<Unit> ThisUnit) {
    // The SetUp is a temporary because it holds a plain reference to the unit, which must not be
    // kept over the wait: the unit may be destroyed in it.
    if (SetUp(*ThisUnit).Begin()) {
        co_await realSeconds(settling_seconds);
        if (!ThisUnit) co_return;
        // Begin lets a companion through only while it is switched on, so one that is off here was
        // switched off during the wait. ComeAlive would bring it back, since Restart switches it
        // on.
        const bool wasSentAway = ThisUnit->isCompanion && !ThisUnit->object().isOn();   // by whoever was called right after
        if (!wasSentAway) SetUp(*ThisUnit).ComeAlive();
    }
    SetUp(*ThisUnit).Finish();
}

// One after another, for lists too long for one frame.
Routine GameManager::InitializationMachine() {
    constexpr double busy_seconds = 0.5, scene_seconds = 0.1;
    // The list must hold somebody when this starts, for front() is taken without asking. The first
    // entry is the one being worked on and leaves only when it is finished or destroyed, so others
    // may be added behind it during a wait.
    InitializationMachineRunning = true;
    InitializeThisUnitf(Initialization_List.front());
    while (true) {
        // Whoever was destroyed on the way must not hold up the others.
        if (const Ref<Unit> first = Initialization_List.front(); !first || first->ThisUnit_Is_Fully_Operatable) {
            Initialization_List.erase(Initialization_List.begin());
            if (Initialization_List.empty()) break;
            // If the next one is already gone, nothing is started and the next round takes it out
            // without waiting.
            if (Initialization_List.front()) InitializeThisUnitf(Initialization_List.front());
        } else {
            const Ref<SceneLoader> scene = SceneLoader::instance;
            // Looks again every 0.1 seconds while the scene loads or there is no loader, and every
            // 0.5 seconds once loading is completed.
            co_await seconds(scene && scene->SceneLoadingCompleted ? busy_seconds : scene_seconds);
        }
    }
    InitializationMachineRunning = false;
}

// Makes sure there is a record, settles who is the player, and enters those who live into the
// scene's list.
bool SetUp::Begin() {
    unit.Initializing = true;
    if (!unit.MyUnitData) {
        logError(unit.object().path() + ": a unit needs MyUnitData, even an empty one");
        unit.MyUnitData = makeShared<UnitData>();
    }
    // Decided anew each time by comparing addresses, so a copy of the player doesn't pass for him.
    unit.isPlayer = &unit == game().PlayerUnit.get();
    if (unit.isPlayer) {
        record().isPlayer = true;
        if (game().MyPlayerProfile->DR_MegaBackPackEnabled) record().Current_CarryWeight = big_backpack;
    }
    if (!unit.New_NPC_Name.empty()) unit.DirectedDesignedUnit = true;

    // Stays false if the step breaks off, so a unit whose state could not be settled is not
    // brought to life.
    bool lives = false;
    step("whether it lives", [&] { lives = TakesPart(); });
    if (!lives) return false;

    if (const Ref<SceneLoader> scene = SceneLoader::instance) {
        // Only those who take part get here, and addOnce keeps a second set-up from listing a unit
        // twice.
        addOnce(scene->Active_Units, Ref(&unit));
        step("its foot steps", [&] { unit.SetFootSound(scene->Enviroment_Foot_Sounds); });
    }
    // Only the player can still be switched off here, as TakesPart turns away the others who are.
    if (unit.object().isOn()) step("standing still", [&] {
        unit.CurrentState = UnitState::Idle;
        unit.ChangeState(UnitState::Idle, true);
    });
    return true;
}

// The dead are put away here, companions brought back.
bool SetUp::TakesPart() {
    Object& body = unit.object();
    // POWER_ON goes before everything else: Necroed_Data and Alive are not even read, so a record
    // that says dead comes into play, and ComeAlive sets Alive.
    if (record().POWER_ON) {
        body.setOn(true);
        logInfo("<color=yellow>On Via New Sys...</color> : " + body.name());
        return true;
    }
    // Whoever is switched off stays out with his record untouched, whether alive or dead.
    if (!body.isOn() && !unit.isPlayer) return false;
    // Necroed_Data outweighs a record that still says alive.
    if (record().Necroed_Data) record().Alive = false;
    if (record().Alive) return true;

    if (unit.isCompanion) {
        unit.EquipGear();   // after a load nobody has reckoned yet how much health that is a share of
        unit.ReviveThisUnit(companion_revival_share);
        unit.StartItemTimer();   // her medkit would rest for good
        // She is revived already, so she skips ComeAlive and goes straight on to Finish.
        return false;
    }
    unit.isEseential = false;   // whoever only lay down is saved alive: he has died for good, and must stay so in the next save
    // A dead loot box stays in sight; other bodies are switched off.
    if (!unit.isRandomLootBox) body.setOn(false);
    if (!unit.isDummy && !unit.Inventory.empty() && !unit.OnEnable_Lootable) {
        unit.OnDeathItemRemoval();
        if (record().AlreadyRemovedByItemDropChance) {
            unit.LootableCheck();
            unit.TurnOffALLSR();
        }
    }
    // Comes last because it asks whether the unit is dead and emptied, and the removal of items
    // above may just have emptied it.
    forgetIfNothingIsLeft(unit);
    return false;
}

// The order counts. Restart ends running routines, so it stands before every loop that is started
// here, and the side is settled before anything asks whether the unit is on the player's side.
void SetUp::ComeAlive() {
    step("ghosts", [&] {
        if (unit.isPlayer) unit.isGhost = false;   // he may have left the last game while he watched a fight in the ring
        if (record().PermaGhost) unit.isGhost = true;
    });
    step("starting anew", [&] { Restart(); });
    step("its variant", [&] { ShowVariant(); });
    step("its body", [&] { TakeBody(); });
    step("forgetting the last life", [&] { ForgetTheLastLife(); });
    step("signs of conditions", [&] { HideSigns(); });
    step("its radar", [&] { if (!unit.isDummy) unit.MyRadar->ResetRadar(); });
    step("its side", [&] { ReturnToItsSide(); });
    step("the quick item", [&] { unit.FavButtonCheck(); });
    step("its visual variant", [&] { unit.SetRandomVisualVariant(); });
    step("its loops", [&] { StartLoops(); });
    step("its size", [&] { TakeSize(); });
    if (unit.isPlayer) step("the player's own", [&] { StartAsPlayer(); });
    else if (unit.PlayerUnit_Interaction_Radar) unit.PlayerUnit_Interaction_Radar->object().setOn(false);
    if (isOnPlayersSide(unit)) {
        unit.Buffs_By_Durability.clear();
        step("the wear of its gear", [&] { unit.StartLoop_CheckDurabilityBuff(); });
        step("looking for enemies", [&] { unit.Start_EnemySearchLoop(); });
        step("the bar over its head", [&] {
            unit.AllyHPBarCheck();
            unit.UpdateAllyHPBar();
        });
    }
    step("its looks", [&] { RollLooks(); });

    unit.PreventedByCooldownBuffs.clear();
    step("old buffs", [&] { unit.RemoveAllBuffs(); });
    step("its gear", [&] { unit.EquipGear(); });
    // Must follow RemoveAllBuffs, which would sweep the lasting buffs away too.
    for (Ref<Buff> buff : unit.Perma_Buffz) step("a lasting buff", [&] { unit.AddBuff(buff, &unit); });
    // His needs were felt before the old buffs were taken away.
    if (unit.isPlayer && UIManager::instance) step("hunger and thirst", [&] { UIManager::instance->UpdateHungerThristStatus(); });
    // Buffs of the last life may have changed how much he carries.
    if (unit.isPlayer) step("the weight of the bag", [&] { unit.Check_Inv_Over(); });

    if (unit.isEseential) record().Alive = true;
    // Full health is given once in the life of a record; later set-ups keep the health that was
    // saved. It comes after the gear, which has a say in how much health is full.
    if (!record().Already_Initial_FillHP) {
        record().Already_Initial_FillHP = true;
        step("its first health", [&] { unit.RestoreFullHP(); });
    }
    if (unit.Current_TumbleMaxStack > 0) step("its rolls", [&] { unit.RestoreFullTumbleStack(); });
    step("its abilities", [&] { unit.Start_Loop_AbilityCooldown(); });
    step("standing upright", [&] { unit.ResetRot(); });
    step("its aura", [&] { unit.SetAuraEffect(); });

    // firstTime was read when this SetUp was made, so the flag set further down only counts for
    // the next set-up, which then hands out nothing.
    if (firstTime) step("its first goods", [&] { HandOutGoods(); });
    step("its name", [&] { FindName(); });
    step("choosing a quick item", [&] { unit.Auto_Fav(); });
    // Two zeros mean no random turn. It has to come after ResetRot, which would undo it.
    if (unit.RandomRot_Min != 0 || unit.RandomRot_Max != 0)
        unit.object().setLocalRotation({0, 0, Random::real(unit.RandomRot_Min, unit.RandomRot_Max)});
    if (unit.LifeTime_Max > 0) step("its life time", [&] { unit.StartLifeTimer(); });
    step("its place in the drawing", [&] { TakePlaceInTheDrawing(); });
    step("its roaches", [&] { CarryRoaches(); });
    record().Already_Dispensed = true;

    // Stands before the AI starts: a unit that came in by POWER_ON may have been dead in its
    // record until here.
    record().Alive = true;
    if (unit.MyAI != AI::None) step("its AI", [&] { unit.Start_AI(); });
    step("its talk", [&] { unit.Conv_Available_Check(); });
    // Waits until now because Restart has switched the unit on.
    if (unit.Do_Not_TurnOn_OnInitialization) unit.object().setOn(false);
    if (unit.OnSummon_Reintergrate_) step("fading in", [&] {
        unit.Reintergrating = false;
        unit.Reintergrate_Gradually();
    });
    if (filmRuns()) step("standing still for the film", [&] { unit.AE_ForceIdle(); });
}

// Runs after ComeAlive for the living and right after Begin for the rest. The boss mutation
// belongs here, since ComeAlive takes all buffs away.
void SetUp::Finish() {
    if (unit.HasBirthAnimation) step("its birth", [&] { unit.ChangeState(UnitState::Birth, true); });
    if (!unit.isPlayer) step("its rage", [&] { unit.Generate_Rage(Random::real(0, unit.Current_Rage_Cost)); });
    step("its service", [&] { ServeThePlayer(); });
    step("its mutation", [&] { MutateAgain(); });
    // The two flags change last: InitializationMachine takes the second as the sign to start the
    // next unit.
    unit.Initializing = false;
    unit.ThisUnit_Is_Fully_Operatable = true;
}

// Switching it off ends every routine it was running.
void SetUp::Restart() {
    unit.object().setOn(false);
    unit.AI_Loop_Running = false;
    unit.object().setOn(true);
    unit.SetALL_SR();
}

// A unit that is both ends up with the infested eyes where the two lists share a part, because
// they are painted second.
void SetUp::ShowVariant() {
    const auto hide = [](const std::vector<Ref<SpriteRenderer>>& parts) { for (Ref<SpriteRenderer> part : parts) part->object().setOn(false); };
    if (unit.Oblivious) {
        for (Ref<SpriteRenderer> eye : unit.Oblivious_EyeBallz) eye->color = {0, 0, 0};
        hide(unit.Oblivious_TurnOffz);
    }
    if (unit.RoachInfested) {
        for (Ref<SpriteRenderer> eye : unit.Infested_EyeBallz) eye->color = ColorManager::instance->InfestedEyeball;
        for (Ref<Object> lash : {unit.ExtraEyelash1, unit.ExtraEyelash2}) if (lash) lash->setOn(false);
        hide(unit.Infested_TurnOffz);
    }
}

// A ghost gets its look at once, others only have their default noted. Dummies keep their physics
// as they were.
void SetUp::TakeBody() {
    unit.MyDefaultMat = unit.isSpookyGhost ? game().SpookyMat : game().DefaultMAT;
    if (unit.isSpookyGhost) unit.ChangeMAT(unit.MyDefaultMat);
    const bool isTravelling = unit.isPlayer && SceneManager::instance && SceneManager::instance->SceneMoving;   // the scene's start wakes him
    if (!unit.isDummy && !isTravelling) unit.MyRB->simulated = true;
    unit.Reintergrating = false;
}

// Whoever was hacked, controlled or driven mad fights for his own people again.
void SetUp::ReturnToItsSide() {
    // Must come before the next two lines: SwitchThisUnitTeam_Perma leaves the new side of a
    // hacked unit in Team_Stored, which is overwritten here.
    if (record().Just_Got_Hacked || fightsForOthers(unit)) returnToOwnSide(unit);
    record().Just_Got_Hacked = false;
    record().Team_Stored = record().Team;
}

void SetUp::StartAsPlayer() {
    step("the player's reach", [&] {
        if (unit.PlayerUnit_Interaction_Radar) unit.PlayerUnit_Interaction_Radar->object().setOn(true);
        unit.Interaction_Check();
    });
    step("hunger and thirst", [&] { unit.StartHTLoop(); });
    const Ref<UIManager> screen = UIManager::instance;
    // Without a screen only the signs are left out; reach and hunger are running by now.
    if (!screen) return;
    step("the signs of worn gear", [&] { screen->UpdateGearStatus(); });
    step("the signs of needs", [&] { screen->StatusIconParentGO->setOn(true); });
}

void SetUp::TakePlaceInTheDrawing() {
    // The player is always at 99 and uses up no number. Others follow the order of their set-up:
    // with the counter at 5, one gets 5 and the next 6.
    if (const Ref<SceneLoader> scene = SceneLoader::instance) unit.Set_SortOrder(unit.isPlayer ? player_order : scene->Current_Sort_Int++);
}

// Mercenaries and freed prisoners need a player to join. addOnce makes it harmless to come here
// again with the same unit.
void SetUp::ServeThePlayer() {
    const auto join = [this](std::vector<Ref<Unit>>& group) {
        addOnce(group, Ref(&unit));
    };
    const Ref<Unit> player = game().PlayerUnit;
    if (record().isMerc) {
        unit.isDecoUnit = unit.isDummy = false;
        unit.Master_To_Defend = player;
        unit.IdleChat.clear();
        unit.CombatChat.clear();
        join(player->Temporary_Followers);
    }
    if (record().isFreedPrisoner) join(player->PrisonersToRelease);
}

void SetUp::MutateAgain() {
    if (!record().Inserted_Boss_Buff_ID.empty()) {
        const Ref<Buff> mutation = BuffManager::instance->QueryThisMutationBuff(record().Inserted_Boss_Buff_ID);
        // Set even when the buff isn't found, so a boss with a stored mutation never rolls another
        // one below.
        unit.Already_Mutated = true;
        if (mutation) {
            unit.Current_MutationBuffs.push_back(mutation);
            unit.AddBuff(mutation, &unit);
        }
    }
    if (record().MyEnemyClass == EnemyClass::Boss && !unit.Already_Mutated) unit.Mutate();
    // A weak body is weak from the first blow. Nobody has reckoned yet how much health those have who are still switched off.
    if (unit.object().isOn()) record().Current_HP = std::min(record().Current_HP, unit.Current_Max_HP);
}
