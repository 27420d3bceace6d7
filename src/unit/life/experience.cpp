// What the player learns, and the levels that come of it.
#include "unit/life/experience.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Turns a raw amount of experience into progress, points and levels. Gain_EXP shrinks the amount
// with learntFrom, shows it, adds it to the player's record and lets LevelUp_Check decide. That
// raises the level at once or, in a pause, leaves one routine waiting that checks again
// afterwards. CurrentEXPTimer and EXP_Display_Timer_Started are shared between the gains: they
// settle whether the bar starts afresh or adds to what it shows.
constexpr float survival_share = 0.6f;                  // one learns less there
struct Experienced {
    int fromLevel;
    float share;
};
// The shares multiply, since learntFrom applies each row whose level has been reached. At level
// 30, 100 points become 100 * 0.95 * 0.9 * 0.85, about 72.7; from level 50 on about 52.5, and in
// survival mode 0.6 of that, about 31.5.
constexpr Experienced learns_less[] = {{10, 0.95f}, {20, 0.9f}, {30, 0.85f}, {40, 0.85f}, {50, 0.85f}};   // one on top of the other

constexpr float shown_in_thousands = 10'000;
constexpr float shown_seconds = 3, shown_step = 0.5f;   // the line goes on counting when more comes meanwhile
constexpr double pause_check = 0.5;

constexpr float health_a_level = 1.5f, needed_step = 150;
constexpr int attribute_points = 3, ability_point_every = 5, genius_every = 3;
constexpr float fixed_need = 100;                       // a level

std::string shortly(float amount) {
    // The limit itself is still written out: 10000 stays "10000", while 12000 becomes "12K".
    return amount > shown_in_thousands ? std::to_string(Numbers::cut(amount / 1000)) + "K" : std::to_string(Numbers::cut(amount));
}

void tell(const Unit& player, float gain) {
    // The text floats over the balloon's position, or over the middle of the body if there is
    // none. The sound plays even when no text can be shown.
    const Ref<Object> head = player.SpeakBalloonPosition ? player.SpeakBalloonPosition : player.MidPoint;
    if (FloatingTextManager::instance && Translator::instance && head) FloatingTextManager::instance->DisplayThisText(inExperience(gain), head->position());
    if (SoundManager::instance) SoundManager::instance->PlayEXPGain();
}

void showBar(GameManager& game, float gain) {
    const Ref<EXPBar> bar = UIManager::instance ? UIManager::instance->MyEXPBar : nullptr;
    if (!bar) return;
    // A bar whose AnimInt is 1 is switched off first, so that switching it on really is a change.
    if (bar->MyAnimator && bar->MyAnimator->integer("AnimInt") == 1) bar->object().setOn(false);
    bar->object().setOn(true);
    // Gain_EXP calls this before it starts the timer: the first gain finds the flag down and
    // activates the bar, and later ones add up while the timer runs.
    game.EXP_Display_Timer_Started ? bar->AddUp(gain) : bar->Activate(gain);
}

// Expects the level to be raised already. A genius who reaches 15 gets 2 perk points (15 divides
// by 3), 3 attribute points, or 4 in survival mode, and 1 ability point (15 divides by 5).
int givePoints(const GameData& game, const Unit& player) {
    UnitData& record = *player.MyUnitData;
    const int perks = player.isGenius && record.Level % genius_every == 0 ? 2 : 1;
    record.Current_Perk_Points += perks;
    record.Current_Attribute_Points += attribute_points + (game.SurvivalModeEnabled ? 1 : 0);
    if (record.Level % ability_point_every == 0) ++record.Current_Ability_Points;
    return perks;
}

// Takes the new level, so the first text shows the one before. Behind a victory screen the texts
// are set, but the message and its music are left out.
void announce(UIManager& screen, int level, int perks) {
    screen.LV_TextA->setText(std::to_string(level - 1));
    screen.LV_TextB->setText(std::to_string(level));
    screen.PerkPointGainText->setText(Translator::instance->PerkPointGain->Give_Me_Translation() + " +" + std::to_string(perks));
    if (screen.VictoryScreenDisplayed) return;
    restart(screen.LevelUpMessage);
    SoundManager::instance->PlayLevelUpBGM();
}

}  // namespace

std::string inExperience(float gain) { return Translator::instance->EXP->Give_Me_Translation() + " +" + shortly(gain); }

float learntFrom(float amount) {
    const GameManager& game = *GameManager::instance;
    if (game.myData->SurvivalModeEnabled) amount *= survival_share;
    for (const Experienced& one : learns_less)
        if (game.PlayerUnit->MyUnitData->Level >= one.fromLevel) amount *= one.share;
    return amount;
}

void GameManager::Gain_EXP(float Amount) {
    UnitData& record = *PlayerUnit->MyUnitData;
    if ((SceneLoader::instance && !SceneLoader::instance->Can_Be_Played) || !record.Alive) return;
    const Ref<Picture> thinBar = UIManager::instance ? UIManager::instance->MyEXPBar2 : nullptr;
    // Done before the gain is added, so that an empty bar starts from the old progress: 75 of 300
    // fills a quarter.
    if (thinBar && thinBar->fill() == 0) thinBar->setFill(record.Current_EXP / record.Needed_EXP);

    const float gain = learntFrom(Amount);
    tell(*PlayerUnit, gain);
    // A negative amount can take progress away, but not below zero.
    record.Current_EXP = std::max(0.f, record.Current_EXP + gain);
    LevelUp_Check();
    showBar(*this, gain);
    // Filled up before the routine may start, since its loop ends at once on zero. While it runs,
    // a new gain gives it the full three seconds again.
    CurrentEXPTimer = shown_seconds;
    if (!EXP_Display_Timer_Started) StartEXPTimer();
}

Routine GameManager::StartEXPTimer() {
    FlagUp running(EXP_Display_Timer_Started);
    while (CurrentEXPTimer > 0) {
        co_await seconds(shown_step);
        CurrentEXPTimer -= shown_step;
    }
}

// Raises one level at most for each call. What is left over stays in Current_EXP and counts at the
// next check.
void GameManager::LevelUp_Check() {
    const UnitData& record = *PlayerUnit->MyUnitData;
    if (record.Current_EXP < record.Needed_EXP) return;
    if (Paused) {
        // However many gains come during the pause, one routine waits for them; a second would
        // check the same record again.
        if (!LevelWaits) LevelWaits = WaitForLevelUp();
        return;
    }
    LevelUp();
    if (UIManager::instance) UIManager::instance->MyEXPBar2->setFill(0);
}

// One waits for all that is gained in a pause, and looks again when it is over: another game may have been loaded.
Routine GameManager::WaitForLevelUp() {
    co_await until([this] { return !Paused; }, seconds(pause_check));
    // Emptied so that a later pause can start a new wait; LevelUp_Check starts none while this is
    // set.
    LevelWaits = {};
    LevelUp_Check();
}

void GameManager::LevelUp() {
    UnitData& record = *PlayerUnit->MyUnitData;
    myData->InGameMenu_CharStat_Unlocked = true;
    record.Origin_Max_HP += health_a_level;
    // The old need is paid before it grows: with 130 of 100, 30 are left and the next level needs
    // 250.
    record.Current_EXP = std::max(0.f, record.Current_EXP - record.Needed_EXP);
    ++record.Level;
    record.Needed_EXP += needed_step;
    const int perks = givePoints(*myData, *PlayerUnit);
    const Ref<UIManager> screen = UIManager::instance;
    if (screen) {
        announce(*screen, record.Level, perks);
        screen->LevelUpTutorialCheck();
    }
    if (const Ref<PoolerManager> pool = PoolerManager::instance; pool && PlayerUnit->MidPoint)
        pool->Summon_FX(pool->LevelUp, PlayerUnit->MidPoint->position().xy());
    PlayerUnit->UpdateStat();   // the health that comes with the level is there at once
    // Follows UpdateStat, so that he is healed up to the new maximum and not the old one.
    PlayerUnit->RestoreFullHP();
    if (PlayerUnit->Current_Companion) PlayerUnit->Current_Companion->RestoreFullHP();
    ALL_Companion_Scale();
    if (screen) screen->Alarm_Player_NotificationCheck();
}

void GameManager::Add_Player_AbilityPoint() {
    myData->InGameMenu_SpeicalAbility_Unlocked = true;
    PlayerUnit->AddAbilityPoint();
    // The condition tests the camera manager too, so without one the loop does not run.
    for (int i = 0; i < 3 && CameraManager::instance; ++i) CameraManager::instance->CamShake_Punch();
    if (!myData->AbilityPointTutorial_Done) AbilityPointTutorialCheck();
}

// Sets the need by the level alone, 700 at level 7, and drops the progress made. Later levels add
// needed_step to this figure again.
void GameManager::Fix_EXP_Problem() {
    UnitData& record = *PlayerUnit->MyUnitData;
    record.Needed_EXP = static_cast<float>(record.Level) * fixed_need;
    record.Current_EXP = 0;
}
