#include "unit/actor/unit.h"

namespace {
constexpr float mark_seconds = 8, mark_step_seconds = 0.16f;
constexpr float guardian_angel_seconds = 120;
}

void Unit::Start_Mark_Restriction() {
    CR_MRT.stop();   // the last mark's, when its bearer has just died
    CR_MRT = Mark_Restriction_Timer();
}

// When the marked one dies, his marker may mark again at once; MRT_Overrided tells the old timer to leave the flag alone.
Routine Unit::Mark_Restriction_Timer() {
    Mark_Restricted = true;
    for (float passed = 0; passed <= mark_seconds; passed += mark_step_seconds) {
        co_await seconds(mark_step_seconds);
        if (MRT_Overrided) co_return;
    }
    Mark_Restricted = false;
}

void Unit::StopMRT() {
    CR_MRT.stop();
}

void Unit::Start_GN_CooldownTimer() {
    GN_CooldownTimer();
}

Routine Unit::GN_CooldownTimer() {
    co_await seconds(guardian_angel_seconds);
    GuardianAngelReviveTriggered = false;
    GN_Check();
}

void Unit::Start_OnHitCooldownStuff(float Wait, const std::string& ThisBuffID) {
    OnHitCooldownStuff(Wait, ThisBuffID);
}

Routine Unit::OnHitCooldownStuff(float Wait, std::string ThisBuffID) {
    co_await seconds(Wait);
    PreventedByCooldownBuffs.erase(ThisBuffID);
}
