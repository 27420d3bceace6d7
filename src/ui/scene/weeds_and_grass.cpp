// Tumbleweeds that the wind drives, and grass that sways around whoever walks through it.
#include "combat/orvik_chance_maker.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "ui/audio/sound_manager.h"
#include "ui/scene/scene_behaviours.h"
#include "unit/life/units_in_play.h"
#include "world/environment/weather.h"

#include <cmath>

namespace {

constexpr float seconds_with_one_wind = 10;
constexpr float smallest_weed = 0.4f;
constexpr int still_grass = 3;                   // of the four ways in which grass stands
constexpr float rustling = 0.5f;

bool blowsRight() {
    switch (WeatherSystem::instance ? WeatherSystem::instance->MyCurrentWeather : Weather::None) {
        case Weather::Windy_Left:
        case Weather::Rain_Right: return true;
        case Weather::Rain_Left: return false;
        // Without a weather system, or in weather not listed above, a coin decides for each weed
        // by itself.
        default: return !flipCoin();
    }
}

Routine roll(Tumbleweed& weed) {
    while (true) {
        const float pause = Random::real(weed.Min_Time, weed.Max_Time);
        co_await seconds(pause);
        weed.TimeStack += pause;
        const float push = std::abs(Random::real(weed.Min_X, weed.Max_X)), lift = Random::real(weed.Min_Y, weed.Max_Y);
        if (weed.MyRB) weed.MyRB->addForce({weed.RIGHT ? push : -push, lift});
        // The check stands after the push, so a new wind is felt from the next push on. With
        // pauses of 4 seconds the sum goes 4, 8, 12: the third push still has the old direction,
        // then the wind is chosen again.
        if (weed.TimeStack <= seconds_with_one_wind) continue;
        weed.RIGHT = blowsRight();
        weed.TimeStack = 0;
    }
}

void stand(const Grass& grass) {
    if (grass.MyAnimator) grass.MyAnimator->setInteger("AnimInt", grass.NoIdle ? still_grass : Random::whole(0, still_grass));
}

}  // namespace

void Tumbleweed::onActivate() {
    // This may start before RIGHT is chosen, because roll waits out a pause before its first push.
    roll(*this);
    RIGHT = blowsRight();
    if (SR && !RandColors.empty()) SR->color = Random::pick(RandColors);
    // Anything new that doesn't depend on the size belongs above this line.
    if (MaxSize <= 0) return;
    const float size = Random::real(smallest_weed, MaxSize);
    object().setLocalScale({size, size, 0});
}

void Tumbleweed::RandomizeSprite() {
    if (SR && !RandImage.empty()) SR->sprite = Random::pick(RandImage);
}

void Grass::onActivate() { stand(*this); }

void Grass::onTriggerEnter(Ref<Collider> other) {
    // A collider that unitOf finds no unit for doesn't stir the grass.
    if (!unitOf(*other)) return;
    // Comes before the animator is looked at, so grass without one still rustles.
    SoundManager::instance->PlayThis_Random(GrassSounds, object().position().xy(), rustling);
    if (!MyAnimator) return;
    // AE_RandomizeIdle left the animator off after the last visit, so it has to be switched on
    // again for the swaying to play.
    MyAnimator->setOn(true);
    MyAnimator->setInteger("OnEnterInt", Random::whole(1, 2));
}

// Once it has swayed it rests until somebody comes again.
void Grass::AE_RandomizeIdle() {
    if (MyAnimator) MyAnimator->setOn(false);
    // Half the time the grass keeps the stance it had, otherwise stand sets AnimInt again.
    if (flipCoin()) stand(*this);
}

// 0 is neither of the two values that onTriggerEnter draws, so the next visitor's draw is a change
// again.
void Grass::AE_OnEnterAnimDone() {
    if (MyAnimator) MyAnimator->setInteger("OnEnterInt", 0);
}
