#include "combat/unit_timers.h"

namespace {
constexpr float rambo_seconds = 20, rambo_check_seconds = 1;
constexpr float silenced_shot_seconds = 1.5f;
constexpr float cooking_off_seconds = 4;
constexpr double soon = 0.1;   // seconds
}

Routine UnitTimers::Hold(bool* flag, Wait time) {
    return isWorking() ? Holdf(flag, time, false) : Routine{};
}

Routine UnitTimers::HoldSoon(bool* flag, Wait time) {
    return isWorking() ? Holdf(flag, time, true) : Routine{};
}

Routine UnitTimers::Holdf(bool* flag, Wait time, bool later) {
    if (later) co_await Wait{time.clock, soon};
    FlagUp up(*flag);
    co_await time;
}

// The pause begins when the rage that it follows is over.
Routine UnitTimers::RamboCooldownf() {
    FlagUp up(Rambo_IsInCooldown);
    while (Ramboing) co_await seconds(rambo_check_seconds);
    co_await seconds(rambo_seconds);
}

// Throwing or swapping the weapon gives the silenced hit away early.
Routine UnitTimers::SilencerCritCooldownf() {
    CanSilencerCrit = false;
    FlagUp up(SilencerCrit);
    co_await seconds(silenced_shot_seconds);
}

Routine UnitTimers::PipeWeaponCookingOffTriggered_Timer() {
    FlagUp up(PipeWeaponCookingOffTriggered);
    co_await seconds(cooking_off_seconds);
    CurrentCookingOffScore = 0;
}
