// The sky goes with the game's clock: one clip moves sun, moon, stars and light through a whole day.
#include "world/environment/day_night.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "world/blocks/moving.h"

namespace {

constexpr float day_length = 1600;                             // units of the clock
constexpr float night_begins = 515, night_ends = 1330;         // for lamps, both included
constexpr std::string_view day_clip = "Woot";

// The entry for None is only a filler, since SetTime doesn't ask for it. Random lies beyond the
// end and is handled before the lookup.
constexpr std::array<float, 8> clock_at{0, 1320, 1415, 0, 470, 540, 780, 990};   // by TimeSet

// Named hours have a fixed place, so Evening_Early is 470. Random gives a whole number from 0 to
// 1599.
float clockOf(TimeSet hour) {
    return hour == TimeSet::Random ? static_cast<float>(Random::below(static_cast<int>(day_length))) : clock_at.at(static_cast<std::size_t>(hour));
}

TimeSet hourOnTheWall() {
    const LocalTime now = WallClock::now();
    // Time since midnight, cut to full hours: 18:59 is still 18 and therefore early evening.
    const auto hour = std::chrono::floor<std::chrono::hours>(now - std::chrono::floor<std::chrono::days>(now)).count();
    // Darkness runs over midnight, hence the "or". After it the tests go upward, and each relies
    // on the earlier ones having failed: Morning is 6 to 9, Afternoon 10 to 16.
    if (hour <= 4 || hour >= 22) return TimeSet::DarkNight;
    if (hour == 5) return TimeSet::Dawn;
    if (hour <= 9) return TimeSet::Morning;
    if (hour <= 16) return TimeSet::Afternoon;
    return hour <= 18 ? TimeSet::Evening_Early : TimeSet::Evening_Late;
}

bool isNight() {
    const float clock = soFar().InGameTime;
    // Late evening at 540 and dawn at 1320 are night for the lamps; early evening at 470 and
    // morning at 1415 are not.
    return clock >= night_begins && clock <= night_ends;
}

// The last day of the month on which the moon shows each phase; from then on there is none.
constexpr std::array<int, 6> last_day_of_phase{3, 8, 13, 20, 24, 28};

void show(std::initializer_list<Ref<SpriteRenderer>> pictures, bool on) {
    for (Ref<SpriteRenderer> picture : pictures)
        if (picture) picture->setOn(on);
}

}  // namespace

// Only the hills are arranged here. The clock and the clip's position wait for StartDNC.
void DayNightCycler::onActivate() { SetBG(); }

void DayNightCycler::StartDNC() {
    GameData& data = soFar();
    // The flag is kept in the game's data, so coming back to the first scene doesn't reset the
    // clock. The reset has to precede SetTime, which reads it.
    if (isFirstCycle && !data.FirstCycleActivated) {
        GameManager::instance->ResetInGameTime();
        data.FirstCycleActivated = true;
    }
    SetTime();
    SetLunarCycle();
}

void DayNightCycler::SetTime() {
    GameManager& game = *GameManager::instance;
    if (MyStars && flipCoin()) {
        const Vec3 scale = MyStars->localScale();
        MyStars->setLocalScale({-scale.x, scale.y, scale.z});
    }
    // The wall clock overrides whatever hour the scene asked for.
    if (RealTimeShit) DirectedTimeSet = hourOnTheWall();
    if (DirectedTimeSet != TimeSet::None) game.SetInGameTime(clockOf(DirectedTimeSet));
    // Read back from the game after a directed hour was written, so the sky and the clock agree in
    // both cases.
    SetAnimTime(game.myData->InGameTime);
    MyAnimator->speed = CycleSpeed;
}

void DayNightCycler::SetLunarCycle() {
    const int today = dayOfMonth(WallClock::now());
    // Finds the first phase that hasn't ended: on the 10th that is the one lasting to the 13th,
    // index 2, so Lunarz[2] is shown. Lunarz needs six pictures, since at() throws beyond its end.
    const auto phase = std::ranges::find_if(last_day_of_phase, [today](int last) { return today <= last; });
    // No moon on days 1 to 3 and from the 29th on. This method only hides the moon; showing it
    // again is up to EnableMOON_And_Sun.
    const bool moonless = phase == last_day_of_phase.begin() || phase == last_day_of_phase.end();
    if (moonless) DisableMOON();
    if (phase != last_day_of_phase.end() && Lunar) Lunar->sprite = Lunarz.at(static_cast<std::size_t>(phase - last_day_of_phase.begin()));
}

// No two visits see quite the same hills.
void DayNightCycler::SetBG() {
    if (!Background_SR) return;
    if (flipCoin()) {
        Background_SR->flipX = true;
        for (Ref<SpriteRenderer> picture : SubBGs) picture->flipX = true;
    }
    for (Ref<SpriteRenderer> picture : SubBGs) {
        Ref<BG_Color_Follower> follower = picture->get<BG_Color_Follower>();
        // Added once and found again at later activations. The colour is copied below from the
        // follower's own target, which may be other than Background_SR if the follower was there
        // before.
        if (!follower) {
            follower = &picture->object().add<BG_Color_Follower>();
            follower->Mine = picture;
            follower->Target = Background_SR;
        }
        picture->color = follower->Target->color;
    }
    const float x = Random::real(BG_X_Min, BG_X_Max), y = Random::real(BG_Y_Min, BG_Y_Max);
    Background_SR->object().setLocalPosition({x, y, 0});
}

// The clip is entered at a fraction of the day: 400 units of 1600 give 0.25.
void DayNightCycler::SetAnimTime(float Time) { MyAnimator->play(day_clip, 0, Time / day_length); }
void DayNightCycler::BoostSpeed() { MyAnimator->speed = BS; }
void DayNightCycler::DisableMOON() { show({MOON_SR1, MOON_SR2}, false); }
void DayNightCycler::DisableMOON_And_Sun() { show({MOON_SR1, MOON_SR2, SUN_SR1, SUN_SR2, SUN_SR3}, false); }

void DayNightCycler::EnableMOON_And_Sun() {
    show({MOON_SR1, MOON_SR2, SUN_SR1, SUN_SR2, SUN_SR3}, true);
    SetLunarCycle();   // some nights have no moon
}

void TimeLightSyncer::onActivate() {
    // With TurnOffAtNight it goes out at night, without it by day. The hour is looked at on
    // activation only, and nothing here switches the light on again.
    if (isNight() == TurnOffAtNight) object().setOn(false);
}
