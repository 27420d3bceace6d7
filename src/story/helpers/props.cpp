// Small things that react to whoever comes.
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/physics/collider.h"
#include "engine/widgets/label.h"
#include "story/helpers/props.h"
#include "unit/actor/unit.h"

#include <cmath>
#include <numbers>

namespace {

constexpr double seconds_per_letter = 0.05, seconds_per_report = 2;

// Who lies on the ground isn't inside yet.
bool isPlayerOnHisFeet(const Collider& part) {
    // A collider that belongs to no unit gives an empty reference and counts as not the player.
    const Ref<Unit> unit = part.get<Unit>();
    return unit && unit->isPlayer && !unit->RecoveryLoopIsRunning;
}

}  // namespace

void UnControlableArea::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    if (!unit) return;
    unit->AE_ForceIdle();
    unit->Can_Control = false;
    // Other units lose control here as well, but only the player's entry ends the slowed time.
    if (unit->isPlayer && GameManager::instance->TimeDelayed) GameManager::instance->Test_Time_Normal();
}

void ForbiddenZone::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    // Moves the whole unit, not just the collider that touched the zone. Ghosts may pass.
    if (unit && !unit->isGhost) unit->object().setPosition(TeleportPoint->position());
}

void TextReadThis::onActivate() { ReadLoop(); }

Routine TextReadThis::ReadLoop() {
    const std::string text = ReadText->Give_Me_Translation();
    // An empty text never enters the loop, so the label keeps what it showed before.
    for (std::size_t end = 0; end < text.size();) {
        // In UTF-8 the further bytes of a character look like 10xxxxxx, which the mask detects.
        // For the two bytes C3 A9 end goes from 0 to 2 in one go, so the label never gets half a
        // character. The do runs at least once, so the outer loop always advances.
        do ++end; while (end < text.size() && (text[end] & 0xC0) == 0x80);   // the rest of the same letter
        MyText->setText(text.substr(0, end));
        co_await seconds(seconds_per_letter);
    }
}

void OnDisable_EnableThis::onActivate() { Target->setOn(false); }
void OnDisable_EnableThis::onDeactivate() {
    if (Target) Target->setOn(true);
}

void Hider::onTriggerEnter(Ref<Collider> other) {
    if (isPlayerOnHisFeet(*other)) Reveal();
}

void Hider::onTriggerLeave(Ref<Collider> other) {
    if (isPlayerOnHisFeet(*other)) Hide();
}

void Hider::Hide() { MyAnimator->setInteger("AnimInt", 1); }
void Hider::Reveal() { MyAnimator->setInteger("AnimInt", 2); }

// Its upper side points at the target.
void LookAtTestScript::onFrame() {
    const Vec2 way = (Target->position() - position()).xy();
    // atan2 measures from the right-hand axis, while an unrotated object points up, hence the 90
    // degrees. A target straight above gives 90 - 90 = 0, one to the right gives 0 - 90 = -90.
    object().setRotation(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float> - 90);
}

// The handle has to be kept, because the loop has no end of its own and Stop_coro needs it.
void corotester::Start_coro() { CR = TheRoutine(); }

Routine corotester::TheRoutine() {
    while (true) {
        co_await seconds(seconds_per_report);
        logInfo("Running");
    }
}

void corotester::Stop_coro() { CR.stop(); }
