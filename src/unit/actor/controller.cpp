#include "unit/actor/controller.h"

#include "core/game_manager.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/input/input.h"
#include "engine/widgets/controls.h"
#include "unit/actor/unit.h"

void Controller::onStart() {
    instance = this;
    Player = GameManager::instance->PlayerUnit;
}

void Controller::onFrame() {
    if (!Activated) return;
    PC_Input_Check();
    Control_Loop();
}

void Controller::Reset_Bool() {
    for (bool* held : {&Right_Button_Clicked, &Left_Button_Clicked, &Up_Button_Clicked, &Throw_Button_Clicked, &MovePortal_Button_Clicked,
                       &Snipe_Button_Clicked, &Attack_Button_Clicked, &Tumble_Button_Clicked, &StrongAttack_Button_Clicked, &Fav_Button_Clicked,
                       &Swap_Button_Clicked, &Reload_Button_Clicked, &ESC_Button_Clicked, &Loot_Button_Clicked})
        *held = false;
}

void Controller::Reset_Joystick() {
    Right_Button_Clicked = Left_Button_Clicked = false;
    if (MyStick) MyStick->release();
}

void Controller::SetNewJoystickPosition(const PointerEvent& BED) {
    MyJoystick->setPosition(Vec3{BED.position});
    logInfo("SNJP Called");
}

Routine Controller::WaitAndReSnap() {
    co_await seconds(1);
    MyStick->snapX = MyStick->snapY = false;
}
