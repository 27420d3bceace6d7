// Three on the scaffold: one may be taken away for nothing, all three for a knee, and whoever comes late finds nobody.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "story/bosses/king.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <utility>

namespace {

constexpr float experience_for_all = 1500;
constexpr float nearly_dead = 0.1f, cannot_dodge = -999;
constexpr int rounds = 50, most_shots = 30;
constexpr double between_shots = 0.5, run_seconds = 7, fading_seconds = 2;
constexpr double before_the_offer = 3;   // he watches them run, or fall

// Gathers the prisoners whose fields still hold somebody, in the order one to three. Callers get a
// list of their own, so the fields may change while they go through it.
std::vector<Ref<Unit>> stillThere(const KingScript& court) {
    std::vector<Ref<Unit>> prisoners;
    for (const Ref<Unit>& prisoner : {court.Prisoner1, court.Prisoner2, court.Prisoner3})
        if (prisoner) prisoners.push_back(prisoner);
    return prisoners;
}

// The field comes by reference and is emptied before the release. So a second call for the same
// prisoner does nothing, and stillThere leaves him out when the others are shot, freed or removed.
void saveOne(KingScript& court, Ref<Unit>& prisoner) {
    if (!prisoner) return;
    court.ReleasePrisoner(std::exchange(prisoner, nullptr));
    court.ExecutionCinematic->Activate();
}

}  // namespace

// Only who comes in time has the timer stopped here; for the late one just the other conversation
// starts.
void KingScript::King_TimeCheck() {
    GameManager& game = *GameManager::instance;
    if (game.myData->VOK_Player_Did_Not_Make_It_InTime) return Arrived_Late->StartThisConv();
    game.StopTimer();
    Arrived_InTime->StartThisConv();
}

void KingScript::Out_Of_Prision(Ref<Unit> Target) {
    Target->isDecoUnit = Target->isDummy = false;
    // The counter goes up with each prisoner, so no two of them get the same place in the drawing
    // order from here.
    Target->Set_SortOrder(SceneLoader::instance->Current_Sort_Int++);
    Target->Reintergrate_Gradually();
}

// --- mercy

void KingScript::Save_1() { saveOne(*this, Prisoner1); }
void KingScript::Save_2() { saveOne(*this, Prisoner2); }
void KingScript::Save_3() { saveOne(*this, Prisoner3); }

// The experience is paid once, 1500 in all, however many are still there. GoOn waits on its own,
// so this returns before the offer is made.
void KingScript::ALL_Runaway() {
    soFar().PlayerChoice05_Saved_TownFolks = true;
    for (const Ref<Unit>& prisoner : stillThere(*this)) ReleasePrisoner(prisoner);
    GameManager::instance->Gain_EXP(experience_for_all);
    GoOn();
}

// For all three he wants the knee first.
void KingScript::KneelForAll() {
    HasKnelt = true;
    ALL_Runaway();
}

// It is settled who lives. Whoever has knelt already isn't asked again.
Routine KingScript::GoOn() {
    // Three seconds pass first, then a look each half second until it is quiet, so neither
    // conversation cuts into another.
    co_await seconds(before_the_offer);
    co_await until(isQuiet, seconds(between_shots));
    if (HasKnelt) ALLY_WITH_KING();
    else TheOffer->StartThisConv();
}

// SparedOne holds one prisoner at a time. Runaway reads it at once, so when several are freed in a
// row each still gets his own order; WaitAndDis is handed its man directly, because the field has
// moved on by then.
void KingScript::ReleasePrisoner(Ref<Unit> Target) {
    Out_Of_Prision(Target);
    SparedOne = Target;
    Target->isGhost = true;
    Runaway();
    WaitAndDis(Target);
}

void KingScript::Runaway() {
    if (!SparedOne) return;
    SparedOne->Can_Control = SparedOne->AI_MET_PLAYER_ = true;
    SparedOne->AI_Order_MoveToDestination(Run_Point->position().xy());
    SparedOne->AI_Order_Loop();
}

// Seven seconds of running and two of fading, so he is removed nine seconds after his release. He
// may be gone before the fading starts, hence the test.
Routine KingScript::WaitAndDis(Ref<Unit> Target) {
    co_await seconds(run_seconds);
    if (Target) Target->Disintegrate_Gradually(false);
    co_await seconds(fading_seconds);
    removeForGood(Target);
}

void KingScript::ALL_GONE() {
    for (const Ref<Unit>& prisoner : stillThere(*this)) removeForGood(prisoner);
}

// --- the execution. Nobody on the scaffold has ideas of his own: they would brawl, and he would shoot at the player.

void KingScript::ReadyThePrisoners() {
    // StartShooting and Attackf work on this list and not on the fields, so it has to be filled
    // before the shooting begins.
    PrisonersToExecute = stillThere(*this);
    for (const Ref<Unit>& prisoner : PrisonersToExecute) Out_Of_Prision(prisoner);
}

void KingScript::StartShooting() {
    soFar().PlayerChoice05_Saved_TownFolks = false;
    Executioner->DE_Ghostfy();
    for (const Ref<Unit>& prisoner : PrisonersToExecute) {
        prisoner->DE_Ghostfy();
        // With a tenth of a point of health and a dodge chance far below zero, a shot that reaches
        // him should be enough.
        prisoner->MyUnitData->Current_HP = nearly_dead;
        prisoner->MyUnitData->Origin_DodgeChance = cannot_dodge;
        prisoner->RemoveAllBuffs();
        Executioner->MyRadar->Detected(prisoner);
        prisoner->Stop_AI();
        prisoner->AE_ForceIdle();
    }
    Executioner->Stop_AI();
    Executioner->CombatChat.clear();
    Executioner->AI_MET_PLAYER_ = Executioner->Can_Control = true;
    // Fifty rounds for thirty attacks at most, so that he need not stop to reload.
    if (Executioner->CurrentWeapon) Executioner->CurrentWeapon->Inserted_Ammo = rounds;
    Executioner->AmmoCheck();
    Attackf();
}

// Whether he hits them all, or somebody fells him meanwhile: the King goes on. Whoever still stands may run.
Routine KingScript::Attackf() {
    // Thirty attacks half a second apart make fifteen seconds at most; the count ends the loop
    // even if somebody is never hit. He aims at the first on the list who is still in play, so
    // they fall one after another.
    for (int shots = 0; shots < most_shots && !GameManager::instance->ALL_Dead_Check(PrisonersToExecute); ++shots) {
        const auto next = std::ranges::find_if(PrisonersToExecute, isInPlay);
        if (next != PrisonersToExecute.end()) Executioner->LookAtThisUnit(*next);
        Executioner->Attack();
        co_await seconds(between_shots);
    }
    // The fight can break out while he shoots. Then he gets back the AI that StartShooting stopped
    // and turns on the player; otherwise he becomes a ghost again.
    if (!IsAFight) {
        Executioner->MakeThisUnit_isGhost_True();
    } else if (isInPlay(Executioner)) {
        Executioner->Reboot_AI();
        attackPlayer(Executioner);
    }
    for (const Ref<Unit>& prisoner : PrisonersToExecute) {
        if (!isInPlay(prisoner)) continue;
        // StartShooting stopped their AI, and without it the order to run could come to nothing.
        prisoner->Start_AI();
        ReleasePrisoner(prisoner);
    }
    // In a fight there is no offer left to make.
    if (!IsAFight) GoOn();
}
