/*
 * Runs the encounter with Jerom: his trust or his attack, and the three ways to open his door. The
 * place is switched on only while one of two quests runs, and its people are then set up by hand.
 * The remaining methods are small steps, each changing the scene at once, and the three openings
 * share OpenTheDoor and differ only in the film.
 */
#include "story/quests/howling_man.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

// Whoever was set up while the package was off would never think.
void HowlingManStartScript::HM_Check() {
    if (!isQuestUnderWay("Rose1") && !isQuestUnderWay("Rose1_2")) return;
    // The package goes on before its people are looked through, since the loop leaves out whoever
    // is not on.
    HM_Package->setOn(true);
    for (Ref<Unit> person : HM_Package->allBelow<Unit>())
        if (person->object().isOn()) bringIn(person);
}

void HowlingManQuestScript::OnEnterCompleteQuest() { QuestManager::instance->CompleteThisQuest("Rose1"); }
void HowlingManQuestScript::PlayHowlingSound() { playAtCamera(Howling); }

// He is turned to the left first and then sent to his point.
void HowlingManQuestScript::MoveJerom() {
    Jerom->LookAt("LEFT");
    Jerom->MoveUnitToThisTransform(Point);
}

void HowlingManQuestScript::MovePlayer() { thePlayer()->MoveUnitToThisTransform(Point2); }

// --- what Jerom makes of the player

void HowlingManQuestScript::OnTrust() {
    Jerom_SmallGift();
    OpenDoorInteracter_Betray->setOn(true);
    WaitAndCompleteQuest();
}

void HowlingManQuestScript::Jerom_SmallGift() { giveOne(HolyMag); }

void HowlingManQuestScript::TurnFanaticsOnPlayer() {
    // Jerom himself is in this list, so he turns on the player along with his people.
    for (const Ref<Unit>& fanatic : Fnatics) setAfterPlayer(fanatic);
}

void HowlingManQuestScript::Attack() {
    TurnFanaticsOnPlayer();
    for (Ref<Object> thing : On_Attack_Disablez) thing->setOn(false);
    // Set as the fight begins, so Jerom's death from now on has other consequences than it had
    // before.
    Jerom->OnDeathEvent = UE_OnAttack_JeromOnDeath;
}

// Removes by kind of item, so it needs no reference to the very staff he carries.
void HowlingManQuestScript::RemoveStaffOfTruth() { Jerom->RemoveItem_Type(SOT); }

// --- the door

void HowlingManQuestScript::EnableDoorOpener() { OpenDoorInteracter->setOn(true); }
void HowlingManQuestScript::ReleaseTheDevil() { OpenTheDoor(*ReleaseCinematic); }
void HowlingManQuestScript::ReleaseTheDevil_Betray() { OpenTheDoor(*ReleaseCinematic_Betray); }
void HowlingManQuestScript::Lets_Fight_The_Devil() { OpenTheDoor(*FightDevilCine); }

// Door and staff are dealt with before the film starts, so that it finds the way already open. The
// film is taken by reference, so the field a caller passes must be filled.
void HowlingManQuestScript::OpenTheDoor(Cinematic& film) {
    TheDoor->Open();
    BlockingStaff->setOn(false);
    film.Activate();
}
