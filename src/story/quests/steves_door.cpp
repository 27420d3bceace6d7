/*
 * Plays the siege behind Steve's door. LockedBehind locks it, shows the markers and ghosts the
 * occupiers, and the summoning routines bring infected through two holes into Zombies. Blocking a
 * hole leads to a check whether both are closed, which completes the mission. ALL_ATTACK_STEVE is
 * the other way out: it sends Zombies at Steve, fails the quest and raises Doomed, which both the
 * check and Summon2f read.
 */
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/helpers/common_steps.h"
#include "story/quests/steve.h"
#include "story/scenes/scrap_town.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

constexpr int all_holes = 2;
constexpr double between_looks = 2;                 // seconds
constexpr int at_once = 3;
constexpr double between_two = 0.85;                // seconds
constexpr float step_aside = 0.1f;
constexpr double seconds_until_they_smell_him = 5;
constexpr int alone = 1;                            // that few call for more

void sendAt(const std::vector<Ref<Unit>>& infected, Ref<Unit> steve) {
    for (const Ref<Unit>& one : infected)
        if (isInPlay(one)) one->AttackThisUnit(steve);
}

void forceOpen(Door& door) {
    // Cooldown and lock are cleared before the door is told to open, so that neither is still set
    // at that moment.
    door.Door_is_InCooldown = false;
    door.Unlock();
    door.Open();
}

}  // namespace

// Behind the locked door one knocks, and he asks.
void MercSteveScripter::StartDoorConv() {
    if (isQuestActive("Steve2")) TruthConv->StartThisConv();
    else if (isQuestActive("Steve1")) LieConv->StartThisConv();
}

// Saving is off until both holes are plugged. The town may have been freed since he asked, and that allows it again.
void MercSteveScripter::LockedBehind() {
    GameManager::instance->DisableSave();
    Steve->LookAt("RIGHT");
    DoorToUse->Door_is_InCooldown = false;
    DoorToUse->Close();
    DoorToUse->Lock();
    Marker1->setOn(true);
    Marker2->setOn(true);
    bringIn(Raider1);
    bringCompanionInside();
    // Lasts only until letOccupiersBack, which both endings call: ReallyCompleted and
    // ALL_ATTACK_STEVE.
    for (const Ref<Unit>& occupier : GSUScript->GSUUnits)
        if (occupier) occupier->isGhost = true;
}

void MercSteveScripter::letOccupiersBack() {
    for (const Ref<Unit>& occupier : GSUScript->GSUUnits)
        if (occupier) occupier->DE_Ghostfy();
}

void MercSteveScripter::HoleBlocked_1() { blockHole(Marker1, BlockedImage1); }
void MercSteveScripter::HoleBlocked_2() { blockHole(Marker2, BlockedImage2); }
void MercSteveScripter::blockHole(Ref<Object> marker, Ref<Object> blocked) {
    marker->setOn(false);
    blocked->setOn(true);
    // The image is on and the count raised before the check, so the second hole finds 2 == 2 and
    // completes the mission without waiting for the checker's next look.
    ++BlockedHoleCount;
    playOneAtCamera(HoleBlockedSounds);
    CompleteCheck();
}

void MercSteveScripter::CompleteCheck() {
    // Once Steve is sold his quest has failed, and blocked holes must not complete it after all.
    if (Doomed) return;
    // Either sign is enough. The images count even where BlockedHoleCount was never raised.
    if (BlockedHoleCount == all_holes || (BlockedImage1->isActive() && BlockedImage2->isActive())) SteveMissionComplete();
}

Routine MercSteveScripter::CompleteChecker() {
    while (!AlreadyCompleted) {
        CompleteCheck();
        co_await seconds(between_looks);
    }
}

// --- what comes through

Routine MercSteveScripter::comeThrough(Ref<Object> hole, Ref<Unit> usual, Ref<Unit> worse) {
    // A copy that wanders: each step shifts x from the last place, not from the hole, so the third
    // arrival may stand up to 0.3 away. y stays as it was.
    Vec2 place = hole->position().xy();
    for (int i = 0; i < at_once; ++i) {
        place.x += Random::real(-step_aside, step_aside);
        // Only what was really summoned goes on the list; a null is dropped.
        if (const Ref<Unit> one = GameManager::instance->SummonUnit(flipCoin() ? worse : usual, place, nullptr)) Zombies.push_back(one);
        // Waits after the third one too, so the three take about 2.55 seconds in all.
        co_await seconds(between_two);
    }
}

void MercSteveScripter::SummonWalker() { Summon1f(); }
Routine MercSteveScripter::Summon1f() { return comeThrough(SummonPoint1, Walker, Runner); }

void MercSteveScripter::SummonGhoul() { Summon2f(); }
Routine MercSteveScripter::Summon2f() {
    co_await finished(comeThrough(SummonPoint2, Runner, Ghoul));
    // Asked after the three have come through, because Steve may be sold during those waits. If he
    // was, the whole list is sent at him five seconds later, not just the newcomers.
    if (!Doomed) co_return;
    co_await seconds(seconds_until_they_smell_him);
    sendAt(Zombies, Steve);
}

void MercSteveScripter::ALL_MoveToPoint() {
    // With one or none left in play, three more are called through each hole. Those who come after
    // a wait aren't on the list yet and so miss the order below.
    if (std::ranges::count_if(Zombies, isInPlay) <= alone) {
        Summon1f();
        Summon2f();
    }
    for (const Ref<Unit>& one : Zombies)
        if (one) one->AI_Order_MoveToDestination(Steve->position().xy());
    SoundManager::instance->PlayZombieSound();
}

// --- Steve is sold

void MercSteveScripter::ALL_ATTACK_STEVE() {
    letOccupiersBack();
    sendAt(Zombies, Steve);
    // Raised before Summon2f is started, whose end reads it to send the new arrivals at Steve as
    // well.
    Doomed = true;
    QuestManager::instance->FailThisQuest("Steve1");
    offer(Raider1, nullptr);
    offer(Steve, SteveMAD);
    Steve->Goto_Combat_State();
    DoorToUse->Can_Not_Open_By_Ai = false;
    Summon2f();
    // Gives back the saving that LockedBehind took away; on the other road SteveMissionComplete
    // does it.
    GameManager::instance->EnableSave();
}

void MercSteveScripter::ForceOpen() { forceOpen(*DoorToUse); }
void MercSteveScripter::LieLie() { forceOpen(*DoorToUse); }
