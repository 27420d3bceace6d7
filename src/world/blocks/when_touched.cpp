// What happens to whoever comes near.
#include "world/blocks/when_touched.h"

#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/triggers/trigger.h"

namespace {

constexpr double between_looks = 0.25;   // seconds of real time: while it is slowed, game time hardly moves
constexpr float reach = 0.1f;

// Who lies on the ground isn't inside yet.
bool isPlayerOnHisFeet(const Collider& part) {
    const Ref<Unit> unit = part.get<Unit>();
    return unit && unit->isPlayer && !unit->CR_Recovery;
}

}  // namespace

void Wall::onContactBegin(const Contact& contact) {
    if (const Ref<Unit> unit = contact.other->get<Unit>()) unit->Wall_Contacted = true;
}

void Wall::onContactEnd(const Contact& contact) {
    if (const Ref<Unit> unit = contact.other->get<Unit>()) unit->Wall_Contacted = false;
}

void UnControlableArea::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    if (!unit) return;
    // This holds for every unit that enters, not only for the player; only the return to normal
    // time below is his alone.
    unit->AE_ForceIdle();
    unit->Can_Control = false;
    if (unit->isPlayer && GameManager::instance->TimeDelayed) GameManager::instance->Test_Time_Normal();
}

void ForbiddenZone::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    // Ghosts may pass. Everybody else is moved at once, so TeleportPoint must be set.
    if (unit && !unit->isGhost) unit->object().setPosition(TeleportPoint->position());
}

void Hider::onTriggerEnter(Ref<Collider> other) {
    if (isPlayerOnHisFeet(*other)) Reveal();
}

void Hider::onTriggerLeave(Ref<Collider> other) {
    if (isPlayerOnHisFeet(*other)) Hide();
}

// Only the number is set here; what is seen follows from the animator's own transitions.
void Hider::Hide() { MyAnimator->setInteger("AnimInt", 1); }
void Hider::Reveal() { MyAnimator->setInteger("AnimInt", 2); }

// The name is requested twice: at once, and again from the routine when the scene has finished
// loading.
void OnEnterWelcomeArea::WelcomeCheck() {
    UIManager::instance->ActivateWelcome(RegionName);
    WelcomeCheckf();
}

Routine OnEnterWelcomeArea::WelcomeCheckf() {
    // The instance is tested first, because this may run before there is one. After that, only a
    // completed load lets it go on.
    co_await until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }, seconds(1));
    UIManager::instance->ActivateWelcome(RegionName);
}

void OnEnterCamBorderSetter::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    // The order matters: MyRB is read only once it is clear that there is a unit and that it is
    // the player. While his body isn't simulated, the border stays as it is.
    if (!unit || !unit->isPlayer || !unit->MyRB->simulated) return;
    GameManager::instance->Initial_Cam_Border_Is_Set = true;
    MyColl = get<Collider>();
    // Coming back into the shape that is already the border doesn't set it again.
    if (CameraManager::instance->My_V_Cam->border != MyColl) SceneLoader::instance->SetCamBorder(MyColl);
}

void TD_Trigger_System::onActivate() {
    // Running stays true while the loop lives, so being switched on again doesn't start a second
    // one beside it.
    if (Running) return;
    Running = true;
    Loop();
}

// Running is read before each look, so clearing it ends the loop after the current wait. A trigger
// within reach is told of an entry at every look, about four times per real second, and must bear
// being entered repeatedly.
Routine TD_Trigger_System::Loop() {
    while (Running) {
        for (const Ref<Trigger>& trigger : GameManager::instance->GetImportantTriggers(position().xy(), reach))
            if (trigger) trigger->onTriggerEnter(MyParentColl);
        co_await realSeconds(between_looks);
    }
}
