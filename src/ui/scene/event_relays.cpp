// What clips and buttons call to reach other objects.
#include "engine/core/object.h"
#include "ui/scene/scene_behaviours.h"

void AnimationEventHandler::AE_DoThis() { ThisEvent.invoke(); }
void AnimationEventHandler::AE_DoThis2() { ThisEvent2.invoke(); }

void DisableThis::AE_Disable() {
    object().setOn(false);
    if (OnDisableEnableThis) OnDisableEnableThis->setOn(true);
}

void DisableThis::AE_Disable_Targeted() {
    if (Targeted) Targeted->setOn(false);
}

void CloseSelf::TURN_ME_OFF() {
    if (Target) Target->setOn(false);
}

void CloseSelf::AE_Disable() { TURN_ME_OFF(); }
