// Fading out and in.
#include "core/scenes/scene_loader.h"
#include "engine/core/not_built.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

// Both steps are 0.33, so the loop below can use one counter for strength and for seconds. A goal
// of 1 is reached in four steps: 0.33, 0.66, 0.99, 1.
constexpr float fade_step = 0.33f, longest_fade = 2;   // of full strength; seconds
constexpr double step_seconds = 0.33;
constexpr float seen_from = 1.25f;                     // farther from the camera nobody sees it fade

bool filmRuns() { return SceneLoader::instance && SceneLoader::instance->Cinematic_Is_Playing; }

// Only the sideways distance counts. Without a camera a unit counts as far away, since nobody
// could watch it fade.
bool isFarFromCamera(const Unit& unit) {
    const Ref<Camera> camera = Camera::main();
    return !camera || std::abs(camera->position().x - unit.position().x) > seen_from;
}

// A Max_Trans of 0 means it was not set and stands for full opacity; otherwise a unit meant to be
// half transparent returns to just that.
float fullStrength(const Unit& unit) { return unit.Max_Trans == 0 ? 1 : unit.Max_Trans; }

// Units of the AI stand still while they appear, and go on even when the fade is cut off.
class Appearing {
public:
    explicit Appearing(Unit& unit) : unit_(unit) {
        unit.Reintergrating = true;
        if (thinks()) unit.Can_Control = false;
    }
    // Runs however the routine ends, so Reintergrating cannot stay set. During a film control is
    // not handed back here, and a unit without AI never had it taken away.
    ~Appearing() {
        unit_.Reintergrating = false;
        if (thinks() && !filmRuns()) unit_.Can_Control = true;
    }
    Appearing(const Appearing&) = delete;

private:
    bool thinks() const { return unit_.MyAI != AI::None; }
    Unit& unit_;
};

}  // namespace

void Unit::Disintergrate_Immediately() {
    // A dead unit with nothing to loot is switched off as a whole. All others stay active and only
    // their renderers vanish, so Reintergrate_Immediately or the gradual way can bring them back.
    if (ThisUnit_Is_Fully_Operatable && !MyUnitData->Alive && !Lootable) return object().setOn(false);
    SetALL_SR();
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->color.a = 0;
        renderer->setOn(false);
    }
}

// Works on ALL_SR as it stands, without gathering the renderers again. An invisible unit is left
// untouched.
void Unit::Reintergrate_Immediately() {
    if (Invisible) return;
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->setOn(true);
        renderer->color.a = fullStrength(*this);
    }
}

void Unit::Reintergrate_Gradually() {
    // The fade is skipped only for units out of view. A running film, a missing SceneLoader or
    // isZovade each lead to the gradual way, wherever the camera is.
    if (SceneLoader::instance && !filmRuns() && !isZovade && isFarFromCamera(*this)) Reintergrate_Immediately();
    else Reintergrate_Graduallyf();
}

Routine Unit::Reintergrate_Graduallyf() {
    SetALL_SR();
    Appearing appearing(*this);
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        // An invisible unit goes through the same steps with its renderers off, so its flags and
        // control change as for any other. Invisible is read again at each step, so a change takes
        // effect midway.
        renderer->setOn(!Invisible);
        renderer->color.a = 0;
    }
    const float goal = fullStrength(*this);
    float strength = 0;
    for (float passed = 0; strength < goal; passed += fade_step) {
        // Guards against a Max_Trans too high to reach in time: after seven steps the counter
        // stands at 2.31, and the unit is shown at full strength at once.
        if (passed > longest_fade) {
            Reintergrate_Immediately();
            break;
        }
        // The cap keeps the last step from overshooting: 0.99 goes to 1, not to 1.32.
        strength = std::min(strength + fade_step, goal);
        for (Ref<SpriteRenderer> renderer : ALL_SR) {
            renderer->setOn(!Invisible);
            renderer->color.a = strength;
        }
        co_await seconds(step_seconds);
    }
}

void Unit::DropScrapz(int Amount, bool ForceDrop) { notBuilt("Unit::DropScrapz"); }
void Unit::DropLifeOrb(float Chance, float HealingRatio, int Amount) { notBuilt("Unit::DropLifeOrb"); }
void Unit::OnDeathItemRemoval() { notBuilt("Unit::OnDeathItemRemoval"); }
void Unit::LootableCheck() { notBuilt("Unit::LootableCheck"); }
Routine Unit::WaitAndCheckLootable() { notBuilt("Unit::WaitAndCheckLootable"); co_return; }
void Unit::AE_DeathDone() { notBuilt("Unit::AE_DeathDone"); }
void Unit::Disintegrate_Gradually(bool Delay_3sec) { notBuilt("Unit::Disintegrate_Gradually"); }
Routine Unit::Disintegratef(bool Delay_3sec) { notBuilt("Unit::Disintegratef"); co_return; }
