// What the advance was worth, and to whom the other three were owed.
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/particles.h"
#include "story/bosses/hive_queen.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double before_she_comes = 2.5;   // seconds
constexpr int eyes_dead = 3;               // "EyeAnimInt"

// Those of the player, and she herself.
bool stays(const Unit& unit) {
    // A unit whose stored team is the player's counts too, even if its present side is another.
    // She is known by identity, not by team.
    return isOnPlayersSide(unit) || unit.MyUnitData->Team_Stored == player_team || &unit == GameManager::instance->Universal_Zovade.get();
}

// A lord's own follower stays when there is nobody else to dismiss.
void dismissCompanions() {
    GameManager& game = *GameManager::instance;
    const Unit& player = *thePlayer();
    if (!player.Current_Companion) return;
    game.UnSummonCurrentCompanion();
    if (const Ref<Unit> called = player.ExtraCompanionSummonFromLord) game.UnSummonCompanion_Lord(called->MyUnitData->Unique_ID);
}

}  // namespace

// She is summoned before the others are cleared away, and stays() spares her. It also spares
// companions on the player's side, so these are dismissed separately at the end.
Routine HiveScript::WaitAndStartBetrayConv() {
    co_await seconds(before_she_comes);
    GameManager::instance->SummonZovade(BetrayalConv, BetrayalConvPot->position(), false);
    // Walks a copy, as a removal may change the list itself.
    for (const Ref<Unit>& unit : std::vector(SceneLoader::instance->Active_Units))
        if (unit && !stays(*unit)) removeForGood(unit);
    dismissCompanions();
}

// Feigns the player's death: he falls and is left with 1 health, not 0, and NoRecovry is set
// before the fall. It stays set through ResurrectPlayer, which refills his health, until
// ResurrectPlayer2 clears it and puts him into the recovering state.
void HiveScript::TerminateContract() {
    Unit& player = *thePlayer();
    PlayerDeathEffectFX->setPosition(player.MidPoint->position());
    PlayerDeathEffectFX->setOn(true);
    player.MyAnimator->setInteger("EyeAnimInt", eyes_dead);
    player.NoRecovry = true;
    player.ChangeState(UnitState::Fall, true);
    player.MyUnitData->Current_HP = 1;
    // Current_HP was written directly, so the display has to be told.
    UIManager::instance->Update_Players_HP();
}

void HiveScript::SimulateFakeDeath() { UIManager::instance->Activate_Fake_DeathScreen(); }
void HiveScript::DisableFakeDeathScreen() { UIManager::instance->FakeDeathScreen->setOn(false); }

void HiveScript::ResurrectPlayer() {
    Ressurect_FX->setOn(true);
    thePlayer()->RestoreFullHP();
}

void HiveScript::ResurrectPlayer2() {
    thePlayer()->NoRecovry = false;
    thePlayer()->ChangeState(UnitState::Recovering, true);
}

void HiveScript::OpenTheEye() {
    TheEye->setOn(true);
    for (const Ref<Object>& light : PyramidLight) light->setOn(true);
}

// Each call grants another ability point, and nothing here remembers an earlier call, so it is to
// be called once.
void HiveScript::Season1_Is_Done() {
    for (const Ref<Particles>& effect : FXs_To_TurnOff) effect->emitting = false;
    for (const Ref<Object>& thing : GO_To_TurnOff) thing->setOn(false);
    LoadingScreen::Instance->FadeOut();
    SoundManager::instance->PlayThisMusic_ViaChangingSceneMusic(VictoryMusic, 1);
    GameManager::instance->Add_Player_AbilityPoint();
    GameManager::instance->AddSeason1Reward();
    UIManager::instance->EnableSeason1CompleteMessage();
}
