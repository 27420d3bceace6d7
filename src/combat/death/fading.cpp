// Fading out of view and back into it: the dead, the summoned, and who leaves a scene for the story.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float fade_step = 0.33f, longest_fade = 2;   // of full strength; seconds
constexpr double step_seconds = 0.33;
constexpr double lies_seconds = 3;                     // before a body begins to fade
constexpr float seen_from = 1.25f;                     // farther from the camera nobody sees it appear
constexpr float seen_going = 2;                        // farther from the player nobody sees it vanish

bool isFarFromCamera(const Unit& unit) {
    const Ref<Camera> camera = Camera::main();
    return !camera || distance(*camera, unit) > seen_from;
}

bool isSeenGoing(const Unit& unit) {
    if (unit.NO_IMMD_DIS || !SceneLoader::instance || storyHasTheScreen()) return true;
    return distance(unit, *thePlayer()) <= seen_going;
}

float fullStrength(const Unit& unit) { return unit.Max_Trans == 0 ? 1 : unit.Max_Trans; }

// Units of the AI stand still while they appear, and go on even when the fade is cut off.
class Appearing {
public:
    explicit Appearing(Unit& unit) : unit_(unit) {
        unit.Reintergrating = true;
        if (thinks()) unit.Can_Control = false;
    }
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

void Unit::Disintegrate_Gradually(bool Delay_3sec) {
    if (AlreadyDisIntergrating || !object().isActive() || DO_Not_Disintergrate) return;
    Basic_Talk = nullptr;
    Conv_Available_Check();
    if (isSeenGoing(*this)) Fading = Disintegratef(Delay_3sec);
    else Disintergrate_Immediately();
}

// A body that still holds something stays in the scene, unseen, until it is emptied.
Routine Unit::Disintegratef(bool Delay_3sec) {
    FlagUp fading(AlreadyDisIntergrating);
    SetALL_SR();
    hide(EliteAura);
    hide(BossAura);
    if (Delay_3sec) co_await seconds(lies_seconds);
    hide(Ally_HPBar_GO);
    ClearALLProj();   // an arrow doesn't fade, and would hang in the air at the end
    for (float strength = 1; strength > 0; strength -= fade_step) {
        for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->color.a = std::max(0.f, renderer->color.a - fade_step);
        co_await seconds(step_seconds);
    }

    for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->setOn(false);
    for (Ref<Object> part : OnDeathLaunchGoreParts) hide(part);
    hide(Cryonator_Fire);
    hide(Flamethrower_Fire);
    Disintergrated = true;
    for (Ref<Object> thing : std::exchange(Attached_Stuffs, {}))
        if (thing) thing->setParent(nullptr);
    ClearALLFX();
    if (Lootable) co_return;
    MyUnitData->Alive = false;
    object().setOn(false);
}

void Unit::Disintergrate_Immediately() {
    if (ThisUnit_Is_Fully_Operatable && !MyUnitData->Alive && !Lootable) return object().setOn(false);
    SetALL_SR();
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->color.a = 0;
        renderer->setOn(false);
    }
    ClearALLProj();
}

void Unit::Reintergrate_Immediately() {
    if (Invisible) return;
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->setOn(true);
        renderer->color.a = fullStrength(*this);
    }
}

void Unit::Reintergrate_Gradually() {
    if (SceneLoader::instance && !filmRuns() && !isZovade && isFarFromCamera(*this)) Reintergrate_Immediately();
    else Reintergrate_Graduallyf();
}

Routine Unit::Reintergrate_Graduallyf() {
    SetALL_SR();
    Appearing appearing(*this);
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->setOn(!Invisible);
        renderer->color.a = 0;
    }
    const float goal = fullStrength(*this);
    float strength = 0;
    for (float passed = 0; strength < goal; passed += fade_step) {
        if (passed > longest_fade) {
            Reintergrate_Immediately();
            break;
        }
        strength = std::min(strength + fade_step, goal);
        for (Ref<SpriteRenderer> renderer : ALL_SR) {
            renderer->setOn(!Invisible);
            renderer->color.a = strength;
        }
        co_await seconds(step_seconds);
    }
}
