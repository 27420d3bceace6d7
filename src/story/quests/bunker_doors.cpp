// The way into the bunker, and what shuts behind whoever comes.
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/quests/pazuzu_bunker.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr float slamming_speed = 3;
}

void PazuzuStartScript::HM_Check() {
    // Either of the two quests is enough. Nothing is switched off here when neither runs.
    if (isQuestUnderWay("Rose2") || isQuestUnderWay("Rose2_2")) PZZ_Package->setOn(true);
}

void PZZBunkerScript::OnEnterComplete() {
    SoundManager::instance->CombatBGMs = Horror;
    // Completes Rose2 only while it runs. Whoever comes with Rose2_2 gets the music and the path
    // check alone.
    if (isQuestUnderWay("Rose2")) QuestManager::instance->CompleteThisQuest_Wait("Rose2");
    UgandaStoneCheck();
}

// Copies the state of the activated stone, so it can be called at any time and as often as needed:
// on entering, and after the stone has changed.
void PZZBunkerScript::UgandaStoneCheck() { Path_Pack->setOn(UgandaStone_Activated->isActive()); }

void PZZBunkerScript::ActivateUgandaStone() {
    UgandaStone_Idle->setOn(false);
    UgandaStone_Activated->setOn(true);
    CameraManager::instance->CamShake_Punch_x4();
    // Has to follow the switch above, since it reads whether the activated stone is on.
    UgandaStoneCheck();
}

void PZZBunkerScript::OnBunkerEnter_OpenDoor() {
    TheDoor->Unlock();
    TheDoor->Open();
}

void PZZBunkerScript::LockThisDoor(Ref<Door> TargetDoor) {
    TargetDoor->Door_is_InCooldown = false;
    TargetDoor->OnClosingSound = DoorSlamSound;
    // Sound and speed are set before Close() so that they hold for this very closing. Nothing here
    // sets them back, so the door keeps them.
    TargetDoor->CustomSpeed = slamming_speed;
    TargetDoor->Close();
    TargetDoor->Lock();
    // Comes after the door is shut and locked, when a companion left outside could no longer
    // follow by himself.
    bringCompanionInside();
}
