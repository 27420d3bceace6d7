/*
 * Completes a quest on arrival, summons Zovade for his conversation, and runs the lids in the
 * floor. A lid's routine starts when the player enters its trigger and is kept in Giving, so that
 * stepping off can stop it at whichever wait it has reached.
 */
#include "story/scenes/no_crossing_post.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/physics/collider.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 0.25;                         // seconds
constexpr double until_it_gives_more = 1.4, until_it_opens = 1.4;   // enough for somebody who has never seen one open

bool isThePlayer(const Ref<Collider>& other) { return other && other->get<Unit>() == thePlayer(); }

}  // namespace

void NCPScript::Install() {
    if (isQuestUnderWay("ThirdPyramid3")) QuestManager::instance->CompleteThisQuest("ThirdPyramid3");
}

void NCPScript::StartRightHereConv() { GameManager::instance->SummonZovade(Here, Here_Pot->position(), false); }

// --- the lids

void PostLid::onTriggerEnter(Ref<Collider> other) {
    // While a routine is held in Giving, another touch starts no second one.
    if (isThePlayer(other) && !Giving) Giving = GiveWay();
}

void PostLid::onTriggerLeave(Ref<Collider> other) {
    if (isThePlayer(other)) Rest();
}

void PostLid::Rest() {
    // Stopped before the reset, or the routine could go on to set "AnimInt" to 1 again or open the
    // lid.
    Giving.stop();
    MyAnimator->setInteger("AnimInt", 0);
}

// In a fight it holds: nobody could look at his feet.
Routine PostLid::GiveWay() {
    co_await until([] { return !thePlayer()->InCombat; }, seconds(between_looks));
    MyAnimator->setInteger("AnimInt", 1);
    playAtCamera(Gives);
    CameraManager::instance->CamShake_Punch();
    co_await seconds(until_it_gives_more);
    playAtCamera(GivesMore);
    CameraManager::instance->CamShake_Punch_x2();
    co_await seconds(until_it_opens);
    // At least 2.8 seconds after the sinking began. Somebody still walking gets to the edge, where
    // Rest stops the routine; the lid opens once he stands still.
    co_await until([] { return thePlayer()->CurrentState != UnitState::Moving; });   // however much he carries
    Lids->Open();
    MyAnimator->setInteger("AnimInt", 0);
}
