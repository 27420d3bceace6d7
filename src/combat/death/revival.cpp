// Back to life: by a guardian angel, because the story needs somebody, or by the player's second chance.
#include "buffs/buff_manager.h"
#include "combat/death/remains_private.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/saves/data_pack_displayer.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double guardian_seconds = 2.5;
constexpr double down_seconds = 5, great_down_seconds = 25;    // before somebody essential tries to get up
// The first is the distance within which an enemy delays the revival, the second the share of full
// health: 40 of 400.
constexpr float enemies_keep_down = 0.5f, gets_up_with = 0.1f;
constexpr double refill_seconds = 60;
constexpr int last_to_refill = 1;                              // revivals left
constexpr double fallen_seconds = 2;

constexpr float starving = 90, eaten = 20, drunk = 35;         // nobody gets up only to die of that

// A body may have begun to fade, or have been searched.
void becomeWhole(Unit& unit) {
    // Noted before the flags are cleared, or nobody would know any more that the body has to be
    // made visible again. The fading is stopped first, so that it can't go on with a body that is
    // whole.
    const bool faded = unit.AlreadyDisIntergrating || unit.Disintergrated;
    unit.Fading.stop();
    unit.AlreadyDisIntergrating = unit.Disintergrated = false;
    if (faded) unit.Reintergrate_Immediately();
    if (unit.Lootable) closeLoot(unit);
}

// Nothing is started on a body that is switched off. Only the player's side searches for enemies
// from here; whoever has an AI gets it rebooted later in ReviveThisUnit.
void startLoops(Unit& unit) {
    if (!unit.object().isActive()) return;
    unit.StartRegen();
    unit.StartAuraBuffzLoop();
    unit.SetAuraEffect();
    unit.StartAlchLoop();
    if (unit.isPlayer) unit.StartHTLoop();
    unit.StartGroundedCheckLoop();
    if (isOnPlayersSide(unit)) unit.Start_EnemySearchLoop();
    unit.Start_Loop_AbilityCooldown();
}

void rejoin(Unit& unit) {
    if (const Ref<SceneLoader> scene = SceneLoader::instance) {
        addOnce(scene->Active_Units, Ref(&unit));
        // Takes the current number and moves the counter on, so two units revived in a row don't
        // share a place.
        if (!unit.isPlayer) unit.Set_SortOrder(scene->Current_Sort_Int++);   // a talk laid him behind the living, or his was in the last place
    }
    if (unit.MyUnitData->Team == player_team) unit.UpdateAllyHPBar();
    if (!unit.isPlayer || !UIManager::instance) return;
    UIManager::instance->Update_Players_HP();
    UIManager::instance->SnipeButtonCheck();
}

// Only for a nemesis whose head is already active. Clearing AlreadyEXPGiven lets the second death
// be rewarded as well.
void beginSecondLife(Unit& nemesis) {
    if (!nemesis.isNemesis || !nemesis.TentacleHead || !nemesis.TentacleHead->isActive()) return;
    nemesis.Tentacle_Activated = true;
    nemesis.MyUnitData->AlreadyEXPGiven = false;
    nemesis.MyAnimator->setFlag("Tentacle_Activated", true);
    nemesis.AllyHPBarCheck();
}

// Gives the buffs that belong to the unit itself once more. An empty mutation ID means that it has
// none.
void takeItsOwn(Unit& unit) {
    const BuffManager& buffs = *BuffManager::instance;
    if (unit.isNemesis) unit.AddBuff(buffs.Nemesis_Buff, &unit);
    const std::string& mutation = unit.MyUnitData->Inserted_Boss_Buff_ID;
    if (!mutation.empty()) unit.AddBuff(BuffManager::instance->QueryThisMutationBuff(mutation), &unit);
}

// Moves the unit only while DeathByHell is up. The fall speed is cleared and the physics come back
// after the move, so it doesn't go on falling from the return point; a companion is brought along.
void climbOutOfThePit(Unit& unit) {
    if (!unit.DeathByHell) return;
    unit.DeathByHell = false;
    if (unit.CurrentHell_ReturnPoint) unit.object().setPosition(unit.CurrentHell_ReturnPoint->position());
    if (unit.Current_Companion) unit.Current_Companion->object().setPosition(unit.position());
    unit.MyRB->setVelocity({});
    unit.MyRB->simulated = true;
}

// Whoever can't be turned in the air skips the recovery and stays in the idle state forced on him
// before.
void standUp(Unit& unit) {
    if (unit.Can_Be_Rot_OnAirborn) unit.ChangeState(UnitState::Recovering, true);
}

void silence(Unit& unit) {
    if (unit.Loop_AttackSound_Player) unit.Loop_AttackSound_Player->setOn(false);
    if (unit.Laser) unit.Laser->setOn(false);
}

// The pause has to come last: sounds, beams, screen and camera are all settled while the game
// still runs. Only the SoundManager may be missing; the other managers are used unchecked.
void offerSecondChance() {
    GameManager& game = *GameManager::instance;
    if (const Ref<SoundManager> sounds = SoundManager::instance) {
        sounds->StopCombatBGM();
        sounds->StopLevelUpBGM();
    }
    for (Ref<Unit> unit : SceneLoader::instance->Active_Units)
        if (unit) silence(*unit);
    UIManager::instance->HideAllUI();
    game.StartMiniGame(false);
    CameraManager::instance->Cam_Set_To_Revive();
    CameraManager::instance->FocusThisTransform(&thePlayer()->object());   // at once: soon nothing moves any more
    game.PauseGame();
}

}  // namespace

// A living unit is refused, so a revival that comes late doesn't reset anybody's health. HPRatio
// is a share of the full health as it stood before the gear and figures are renewed below.
void Unit::ReviveThisUnit(float HPRatio) {
    if (MyUnitData->Alive) return logInfo("Still Alive Yet wanna revive..?");
    const Steps step(*this);
    // Set by every kind of revival. As long as it stays up, AE_PlayerDeathCheck offers no second
    // chance.
    Already_Revived = true;
    MyUnitData->Current_HP = Current_Max_HP * HPRatio;
    MyUnitData->Alive = true;
    if (Eye1SR) AE_EyeBlinkDone();
    step("its body", [&] { becomeWhole(*this); });
    step("its loops", [&] { startLoops(*this); });
    step("its place among the living", [&] { rejoin(*this); });

    AE_ForceIdle();
    if (MyColl) {
        MyColl->setOn(false);   // touches anew whatever it lies on
        MyColl->setOn(true);
    }
    // Cleared before standUp asks for the recovery, so a flag left from the earlier life doesn't
    // stand in its way.
    RecoveryLoopIsRunning = false;
    step("its gear", [&] { EquipGear(); });
    step("its second life", [&] { beginSecondLife(*this); });
    if (MyAI != AI::None) step("its AI", [&] { Reboot_AI(); });
    KamiCheck();
    PerfectionistCheck();
    // Comes after gear, second life and AI, so that the figures are worked out for the unit as it
    // is now.
    step("its figures", [&] { UpdateStat(); });
    ResetRot();
    standUp(*this);
    step("what is its own", [&] { takeItsOwn(*this); });
    climbOutOfThePit(*this);
    if (!isPlayer) return;
    if (const Ref<SceneLoader> scene = SceneLoader::instance; scene && !scene->isDarkEnv) GameManager::instance->Disable_PlayerLight();
    // Only above 90: a hunger of 95 has 20 taken off and a thirst of 95 has 35, while exactly 90
    // is left alone.
    if (MyUnitData->Current_Hunger > starving) ReduceHunger(eaten);
    if (MyUnitData->Current_Thirst > starving) ReduceThirst(drunk);
}

Routine Unit::WaitAndGuardianRevive() {
    // Stays up during the wait. AE_DeathDone and AE_PlayerDeathCheck both return while they see
    // it, so neither the loot nor the death screen comes in between.
    FlagUp reviving(GuardianAngelReviving);
    co_await seconds(guardian_seconds);
    ReviveThisUnit(Current_GNRatio);
    showAt(position().xy(), &NamedEffects::Revive);
    showAt(position().xy(), &NamedEffects::GN_Effect);
    if (!Perk_Status_GuardianAngel_Master) co_return;
    AddBuff(BuffManager::instance->GNBuff, this);
    AddBuff(BuffManager::instance->GNBuff2, this);
}

// Whoever the story needs gets up once it is quiet around him.
Routine Unit::Essential_ReviveCheck() {
    // Decided once, at the start: 25 seconds between tries for elites, bosses and isBulgogiBurger,
    // 5 for the others.
    const bool isSlow = isBulgogiBurger || isEliteOrBoss(*this);
    while (true) {
        co_await seconds(isSlow ? great_down_seconds : down_seconds);
        if (MyUnitData->Alive) co_return;
        // If an enemy is near, a whole new wait begins, so he may get up some time after the place
        // has become quiet. Being essential is asked anew each time, as it may change meanwhile.
        if (isEseential && !Gladiating && enemiesAround(*this, enemies_keep_down).empty()) break;
    }
    ReviveThisUnit(gets_up_with);
    if (isCompanion && MyUnitData->Team != player_team) SwitchTeam(player_team);
}

void Unit::AE_PlayerDeathCheck() {
    const Ref<UIManager> screen = UIManager::instance;
    // The screen must exist and must not be showing a fake death already.
    if (!isPlayer || MyUnitData->Alive || GuardianAngelReviving || !screen || screen->FakeDeathScreen->isOn()) return;
    GameManager& game = *GameManager::instance;
    CurrentKillCount = 0;
    screen->DisableKillCount();
    if (screen->SnipeMOD_ON) screen->Disable_Sniper_MOD();
    if (game.PlayerIsTalking) screen->EndConversation();

    // In survival mode there is no second chance: the death scene is told so, and the selected
    // save is deleted after it has been started.
    const bool isLastLife = game.myData->SurvivalModeEnabled;
    if (!isLastLife && Can_Revive && !Already_Revived && game.MG) return offerSecondChance();
    screen->Start_Player_DeathScene(isLastLife);
    if (!isLastLife) return;
    game.Player_Is_Dead_In_SurvivalMod = true;
    game.MyDPD->DeleteSelectedData();
}

// --- how often the death screen lets him get up

void Unit::StartRRT() {
    // The old loop is stopped first; two at once would refill twice as fast.
    RRT.stop();
    RRT = WaitAndReplenishReviveCount();
}

Routine Unit::WaitAndReplenishReviveCount() {
    while (true) {
        co_await seconds(refill_seconds);
        // Fetched after each wait, so no reference is kept across it. The count grows from 0 to 1
        // and from 1 to 2 and then stays. A minute that ends in a fight, near an enemy or in death
        // gives nothing, and the next try is a full minute later.
        int& left = soFar().ReviveCount;
        if (left <= last_to_refill && MyUnitData->Alive && !EnemyIsNear && !InCombat) ++left;
    }
}

// Lets the flag run out by itself for whoever isn't revived before; climbOutOfThePit clears it
// earlier.
Routine Unit::WaitAndRemove_DeathByHell() {
    co_await seconds(fallen_seconds);
    DeathByHell = false;
}
