/*
 * Drops the crane's anchor in two steps: DropIt ends the talk, starts the cinematic and switches
 * off the console's trigger box, and DROP_THE_ANCOR sounds, animates and switches on the launcher.
 */
#include "story/scenes/battle_zone.h"

#include "combat/shots/scene_traps.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"

namespace {
constexpr int lets_go = 1;   // its hook
}

void Crain::DropIt() {
    UIManager::instance->EndConversation();
    Drop_Cinematic->Activate();
    Dropper_Console_TriggerBox->setOn(false);
}

void Crain::DROP_THE_ANCOR() {
    SoundManager::instance->PlayAutoDoorSound();
    MyAnimator->setInteger("AnimInt", lets_go);
    PAL->setOn(true);
}
