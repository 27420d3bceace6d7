/*
 * Runs a bet on a ring fight from stake to payout. A money check fixes the kind of bet, Betting1f
 * takes the stake and brings in the fighters, and OnLeftTeam or OnRightTeam starts Fightf.
 * BattleCheck then polls the teams until one is dead, and Victof or Losef ends in GoBack, which
 * brings the player back out. CompanionWoot, InitialRatio and PlayerBetOnLeft carry the terms of
 * the bet through to Prize.
 */
#include "story/arenas/betting_ring.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "engine/core/object.h"
#include "story/arenas/contestants.h"
#include "story/arenas/crowd.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/choices.h"

#include <algorithm>

namespace {

constexpr float stake = 500, stake_with_companion = 250;   // water
constexpr float prize = 750;
constexpr float prize_with_companion = 500, prize_for_a_wounded_one = 500, prize_against_companion = 500;
constexpr float still_fresh = 0.75f;                        // of his health: he earns nothing more

constexpr int left_side = 2, right_side = 3;
constexpr float ring_zoom = 0.5f;
constexpr double between_looks = 2;

bool canPay(float water) { return thePlayer()->MyUnitData->Current_Water >= water; }

void showTheRing(Ref<Object> point) {
    CameraManager::instance->FocusThisTransform(point);
    UIManager::instance->HideAllUI();
    CameraManager::instance->Cam_Zoom(ring_zoom);
}

// Both sides pass through here once the bet is placed. Betting1f makes the companion a ghost, so
// isGhost is cleared for whoever fights. The radar is reset before the opponents are entered in
// it, and Reboot_AI comes last, when side, ammo and targets are set.
void sendIntoTheFight(Unit& fighter, int side, const std::vector<Ref<Unit>>& others) {
    GameManager::instance->SwitchThisUnitTeam_Perma(&fighter, side);
    fighter.Gladiating = fighter.AI_MET_PLAYER_ = true;
    fighter.isGhost = false;
    fighter.MyRadar->ResetRadar();
    fighter.StartWithFullAmmoInserted = fighter.Can_Not_Use_ThrowingWeapon = true;
    fighter.Fill_Current_WeaponAmmo();
    for (Ref<Unit> other : others) fighter.MyRadar->Detected(other);
    fighter.Reboot_AI();
}

}  // namespace

// --- the stake

void PitScript2::MoneyCheck1() {
    // Only checks the stake; Betting1f takes it later, and CompanionWoot tells it which of the two
    // amounts.
    if (!canPay(stake)) return NoMoneyConv->StartThisConv();
    CompanionWoot = false;
    CrowdGoCrazy();
    GoodLuckConv1->StartThisConv();
}

void PitScript2::MoneyCheck2() {
    if (!canPay(stake_with_companion)) return NoMoneyConv->StartThisConv();
    if (!companion()) return NoCompanionConv->StartThisConv();
    CompanionWoot = true;
    // Prize needs the health from before the fight, so it is kept here. Without the floor, a share
    // of -0.2 would raise the prize for the left side to 500 + 1.2 * 500 = 1100; with it the most
    // is 1000.
    InitialRatio = std::max(healthShare(*companion()), 0.f);   // a hard blow leaves whoever lies there with less than nothing
    CrowdGoCrazy();
    GoodLuckConv1->StartThisConv();
}

void PitScript2::Betting1() { Betting1f(); }

Routine PitScript2::Betting1f() {
    Unit& player = *thePlayer();
    GameManager::instance->PlayerIsWatching = true;
    // A coin decides between one and two spawns a side; Spawn1_ and Spawn2_ run only for a team
    // match.
    NewScenario = flipCoin() ? "TeamMatch" : "";
    const bool inTeams = !NewScenario.empty();
    player.ReduceWater(CompanionWoot ? stake_with_companion : stake, true);
    SoundManager::instance->PlayWaterSound();
    playAtCamera(ToTheBettingRoom);
    holdPlayer();
    co_await seconds(1);
    LoadingScreen::Instance->FadeOut();
    co_await seconds(1.5);
    player.isGhost = true;
    player.MoveUnitToThisTransform(BettingPot);
    showTheRing(NewCamPoint);
    if (companion()) companion()->isGhost = true;
    player.LookAt("RIGHT");
    LoadingScreen::Instance->FadeIn();
    co_await seconds(2.5);

    Spawn1();
    if (inTeams) {
        co_await seconds(1);
        Spawn1_();
    }
    co_await seconds(4);
    Spawn2();
    if (inTeams) {
        co_await seconds(1);
        Spawn2_();
    }
    co_await seconds(2.5);
    Betting_LR->StartThisConv();
    // holdPlayer took away control and touch; only touch returns here, for the choice of a side.
    // Control stays off until GoBack calls letPlayerGo.
    Controller::instance->EnableTouch();
}

// --- the fight

void PitScript2::OnLeftTeam() { BetOn(true); }
void PitScript2::OnRightTeam() { BetOn(false); }

void PitScript2::BetOn(bool left) {
    PlayerBetOnLeft = left;
    for (Ref<Unit> fighter : left ? Team1 : Team2)
        if (fighter) fighter->isGladiator = true;   // the crowd is with him
    Fightf();
}

void PitScript2::Fight() { Fightf(); }

Routine PitScript2::Fightf() {
    CEM->EndOption();
    showTheRing(WatchingPoint);
    CrowdGoCrazy();
    co_await seconds(2);
    playAtCamera(SoundManager::instance->Bell);
    Block->setOn(true);
    // Iterating over a copy keeps the loop valid if Team1 changes during these calls.
    for (Ref<Unit> fighter : std::vector(Team1))
        if (fighter) sendIntoTheFight(*fighter, left_side, Team2);
    for (Ref<Unit> fighter : std::vector(Team2))
        if (fighter) sendIntoTheFight(*fighter, right_side, Team1);
    SoundManager::instance->PlayCheerSound();
    SoundManager::instance->ChangeCombatBGM(NEWBGMS);
    SoundManager::instance->PlayCombatBGM();
    GameStarted = true;
    BattleCheck();
}

// Whoever falls first has lost; when both lie there, the right one has won.
Routine PitScript2::BattleCheck() {
    // Either victory method clears GameStarted, which ends the loop at once instead of after
    // another two seconds.
    while (GameStarted) {
        SoundManager::instance->PlayCombatBGM();
        if (GameManager::instance->ALL_Dead_Check(Team1)) Team2_Victory();
        else if (GameManager::instance->ALL_Dead_Check(Team2)) Team1_Victory();
        else co_await seconds(between_looks);
    }
    SoundManager::instance->RevertCombatBGM();
    SoundManager::instance->StopCombatBGM();
    Block->setOn(false);
}

void PitScript2::Team1_Victory() {
    GameStarted = false;
    if (!PlayerBetOnLeft) {
        Losef();
        return;
    }
    if (CompanionWoot && companion()) ++companion()->MyUnitData->CurrentPitLevel;
    Victof();
}

void PitScript2::Team2_Victory() {
    GameStarted = false;
    if (PlayerBetOnLeft) Losef();
    else Victof();
}

// --- the purse

float PitScript2::Prize() const {
    // The stake was already taken, so a prize of 750 for 500 is a gain of 250.
    if (!CompanionWoot) return prize;
    // A companion who came at half health is worth 0.5 * 500 = 250 when bet against, and 500 + 0.5
    // * 500 = 750 when backed. Above 0.75 the bonus for the backed one drops out; at exactly 0.75
    // it is still 125.
    if (!PlayerBetOnLeft) return InitialRatio * prize_against_companion;
    return InitialRatio > still_fresh ? prize_with_companion : prize_with_companion + (1 - InitialRatio) * prize_for_a_wounded_one;
}

Routine PitScript2::Victof() {
    co_await seconds(1);
    UIManager::instance->DisplayVicto();
    co_await seconds(2);
    LoadingScreen::Instance->FadeOut();
    co_await seconds(2);
    GoBack(Prize());
}

Routine PitScript2::Losef() {
    co_await seconds(1);
    UIManager::instance->DisplayLose();
    co_await seconds(2);
    GoBack(0);
}

// Shared end of winning and losing: winnings of 0 skip the water and its sound, the rest happens
// either way.
void PitScript2::GoBack(float winnings) {
    SoundManager& sounds = *SoundManager::instance;
    thePlayer()->MoveUnitToThisTransform(OutPoint);
    CameraManager::instance->Cam_Set_To_Normal();
    LoadingScreen::Instance->FadeIn();
    if (winnings > 0) {
        thePlayer()->GainWater(winnings, true);
        sounds.PlayWaterSound();
    }
    UIManager::instance->UnHideUI();
    letPlayerGo();
    RemoveALL();
    CrowdSettleDown();
    GameManager::instance->PlayerIsWatching = false;
    sounds.StopCombatBGM();
    sounds.UnpauseSceneBGM();
}
