// What happens as soon as an object shows.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "ui/scene/scene_behaviours.h"

#include <algorithm>

namespace {

// Ten steps of a tenth of a second, so a full fade takes about one second.
constexpr float seconds_per_fading_step = 0.1f, alpha_per_step = 0.1f;
constexpr float seen = 0.999f;   // ten steps of 0.1 don't quite add up

Routine fadeIn(OnEnableReIntergrate& thing) {
    // A copy, because SRZ may change during the waits. Empty places are taken out once, which lets
    // the next loop use each part unchecked.
    std::vector<Ref<SpriteRenderer>> parts = thing.SRZ;
    std::erase(parts, nullptr);
    for (Ref<SpriteRenderer> part : parts) part->color.a = 0;
    // After a wait a renderer may be gone, so it is tested again here and in the loop below. One
    // that is gone counts as finished, or it would keep the fade running. With no parts at all the
    // loop ends at once.
    while (std::ranges::any_of(parts, [](Ref<SpriteRenderer> part) { return part && part->color.a < seen; })) {
        co_await seconds(seconds_per_fading_step);
        for (Ref<SpriteRenderer> part : parts)
            if (part) part->color.a = std::min(part->color.a + alpha_per_step, 1.f);
    }
}

}  // namespace

void OnEnableDisableThis::onActivate() {
    if (Target) Target->setOn(false);
}

void OnEnableSynker::onActivate() {
    for (Ref<Object> one : ObjectsToSync)
        if (one) one->setOn(true);
}

// Mirrors onActivate: the listed objects go off even if something else had switched them on.
void OnEnableSynker::onDeactivate() {
    for (Ref<Object> one : ObjectsToSync)
        if (one) one->setOn(false);
}

void OnEnableObjectLauncher::onActivate() {
    for (Ref<Object> one : Obz)
        if (one) GameManager::instance->LaunchThisObject(one, false);
}

void OnEnableReIntergrate::onActivate() { fadeIn(*this); }
void OnEnableSetRandomRot::onActivate() { object().setLocalRotation({0, 0, Random::real(Min, Max)}); }

void OnEnableSummonFX::onActivate() {
    if (FX_To_Summon) PoolerManager::instance->Summon_FX(FX_To_Summon, object().position().xy());
}
