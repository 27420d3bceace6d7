// Play time, the time of day and the moon, the mission timer, and cooldowns that all units share.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "core/steps.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "engine/widgets/label.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/day_night.h"

namespace {

constexpr float day_length = 1600;      // units of the day's clock, one a second
constexpr int moon_phases = 16;
constexpr int dog_patience = 600;       // points, up to two a second, until the dog wants something
constexpr double clean_up_seconds = 300, explosion_seconds = 2, flash_seconds = 0.33;
constexpr float debug_day_step = 250;

}  // namespace

// The clock of the whole game: nothing that hangs on it may stop it.
Routine GameManager::TimeRecorder() {
    const Steps step(*this);
    while (true) {
        co_await seconds(1);
        myData->Game_Played_Time_Sec += 1;
        IncreaseInGameTime(1);
        if (Doggy && PlayerUnit && PlayerUnit->Current_Companion == Doggy) step("the dog's wishes", [this] { LetTheDogTalk(); });
    }
}

void GameManager::LetTheDogTalk() {
    int& boredom = Doggy->DoggyRandomTalkStack;
    if (boredom < dog_patience) boredom += Random::whole(0, 2);
    if (boredom < dog_patience || Doggy->Basic_Talk) return;
    Doggy->ChangeSomethingToSay(Random::pick(std::vector{DoggyRandomItem, DoggyHungry, DoggyBoring}));
    boredom = 0;
}

void GameManager::IncreaseInGameTime(float Amount) {
    myData->InGameTime += Amount;
    if (myData->InGameTime <= day_length) return;
    myData->Current_Lunar_Cycle = (myData->Current_Lunar_Cycle + 1) % moon_phases;
    myData->InGameTime = std::fmod(myData->InGameTime, day_length);
}

void GameManager::SetInGameTime(float Goal) { myData->InGameTime = Goal > day_length ? 0 : Goal; }

void GameManager::ResetInGameTime() { myData->InGameTime = 0; }

void GameManager::StartTimer(float Time) {
    CR_Timer.stop();
    CurrentTimer = Time;
    UIManager::instance->TimerDisplayer->object().setOn(true);
    CR_Timer = Timerf();
}

void GameManager::StopTimer() {
    TimerRunning = false;
    Current_TimerCommand.clear();
    CurrentTimer = 0;
    myData->TimerSavedSec = 0;
    myData->Timer_Command.clear();
    UIManager::instance->TimerDisplayer->object().setOn(false);
}

Routine GameManager::KeepUp(bool GameManager::*flag, Wait wait) {
    this->*flag = true;
    co_await wait;
    this->*flag = false;
}

void GameManager::StartCleanerTimer() {
    CR_CleanerTimer.stop();
    CR_CleanerTimer = KeepUp(&GameManager::CleanerIsInCooldown, realSeconds(clean_up_seconds));
}

void GameManager::StartGlobalExp33Timer() { KeepUp(&GameManager::GlobalExp33IsInCooldown, realSeconds(explosion_seconds)); }

void GameManager::StartFlashTimer() { KeepUp(&GameManager::flashing_Cooldown, seconds(flash_seconds)); }

// The look-ups keep the old records: the scene that is being entered still finds its own, all others are forgotten.
// Who has left his scene to be made again elsewhere must not stand there anew.
void GameManager::CleanUpData() {
    myData->GO_DB.clear();
    myData->AN_DB.clear();
    myData->DD_DB.clear();
    if (!UnitsToSave.empty()) std::erase_if(myData->UnitData_DB, [](const Shared<UnitData>& unit) { return !unit->isPlayer && !unit->isHyperSave; });
}

std::string GameManager::RecordCurrentTime() { return dateText(WallClock::now()); }

bool GameManager::CheckTimePass(const std::string& TimeString, int TotalSecs) {
    return TimeString.empty() || secondsFrom(TimeString) >= TotalSecs;
}

void GameManager::ChangeDNCTime() {
    SceneLoader::instance->DNC->SetAnimTime(DNC_Stage);
    DNC_Stage += debug_day_step;
    if (DNC_Stage >= day_length) DNC_Stage = 0;
}
