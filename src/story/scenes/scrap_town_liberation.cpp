// From the overseer's first fall to the feast, and to what becomes of those who gave up.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "story/scenes/scrap_town.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double seconds_on_the_ground = 0.25;
constexpr float health_of_a_second_life = 0.25f;   // of the full one
constexpr double seconds_until_they_run = 2, between_looks = 0.5, seconds_until_maru_speaks = 2.5;
constexpr float feast_volume = 2.5f;
constexpr std::size_t first_with_a_weapon = 4, who_is_called_freed = 1;
constexpr float place_in_line = 0.1f;
constexpr float dancers = 30;   // percent
constexpr int signets = 2;

// What he does while nobody wants anything of him; "": nothing special.
void pose(Unit& person, const char* command) {
    person.MyUnitData->Special_IdleAnimCommand = command;
    person.AE_ForceIdle();
}

}  // namespace

// Asks for the reinforcement talk, then starts the revival as a routine of its own, so this
// returns while the overseer still lies on the ground.
void Scene05_Script::Overseer_Is_Dead() {
    talkWhenQuiet(*this, CallingReinforcement);
    WaitAndReviveNow();
}

// Leaves him down for a quarter of a second, then raises him with a quarter of his full health: of
// 400 he gets back 100. The two flags are cleared only once he is up.
Routine Scene05_Script::WaitAndReviveNow() {
    co_await seconds(seconds_on_the_ground);
    riseForTheLastTime(*Overseer, health_of_a_second_life);
    Overseer->AE_ForceIdle();
    Overseer->Can_Control = Overseer->NoDeathAnim = false;
}

void Scene05_Script::DisableRightWall() {
    Warmachine->DE_Ghostfy();
    RightWall->setOn(false);
}

// Closes what DisableRightWall opened. The wall goes up and the companion is fetched before the
// warmachine is moved to its new place, and it speaks last.
void Scene05_Script::EnableRightWall() {
    RightWall->setOn(true);
    bringCompanionInside();
    Warmachine->MyRadar->Detected(thePlayer());
    Warmachine->object().setPosition(WarmachineNewPot->position());
    WarmachineConv->StartThisConv();
}

void Scene05_Script::Warmachine_Defeated() { WDf(); }

// Nothing is awaited here: the co_return alone makes it a routine. The two seconds before the talk
// are handed to talkWhenQuiet, so the soldiers are brought in at once.
Routine Scene05_Script::WDf() {
    for (const Ref<Unit>& soldier : RetreatingForce) bringIn(soldier);
    talkWhenQuiet(*this, Runaway, seconds_until_they_run);
    co_return;
}

// Sends off those still in play. Whoever can't move would never reach the meeting point, so he
// dies on the spot instead.
void Scene05_Script::ALLGSU_Runaway() {
    for (const Ref<Unit>& occupier : GSUUnits) {
        if (!isInPlay(occupier)) continue;
        if (occupier->Can_Not_Move) occupier->MakeItDead();
        else occupier->AI_Order_MoveToDestination(RunawayPosition->position().xy());
    }
}

void Scene05_Script::PlayLiberateCinematic() {
    thePlayer()->LookAt("RIGHT");   // at Maru: his companion stands behind him, not between them
    Liberation->Activate();
    SoundManager::instance->PlayThisMusic_ViaChangingSceneMusic(AfterLiberationMusic, feast_volume);
}

// Sets the stage for the feast. The freed are put into Crowds before the last loop, because that
// loop wakes and poses whoever is in it.
void Scene05_Script::CreateCrowed() {
    // Only living occupiers are taken away here; the fallen are left as they are.
    for (const Ref<Unit>& occupier : GSUUnits)
        if (isAlive(occupier)) removeForGood(occupier);
    for (const Ref<Unit>& soldier : RetreatingForce) removeForGood(soldier);
    for (const Ref<Unit>& captive : CapturedForce) {
        bringIn(captive);
        pose(*captive, "Surrender");
    }
    for (std::size_t place = 0; place < FreedSlaves.size(); ++place) {
        const Ref<Unit> freed = FreedSlaves[place];
        // Places count from 0: the first four keep this flag as it was, and the fifth and later
        // ones get it.
        if (place >= first_with_a_weapon) freed->GRT_but_YesWeapon = true;
        if (place == who_is_called_freed) freed->NPC_Name = Translator::instance->FreedSlave;
        // With three or fewer freed, nobody is chosen here and Representative keeps its former
        // value.
        if (place == representative_place) {
            Representative = freed;
            freed->MyAI = AI::None;
        }
        if (!isInPlay(freed)) bringIn(freed);
        Crowds.push_back(freed);
    }
    // Only x is taken from the marker; each slave keeps his own y and z. With the marker at 5 they
    // stand at 5, 5.1, 5.2 and so on, and an empty entry leaves no gap.
    Vec3 line = CheeringCrowed_Survivors->position();
    for (const Ref<Unit>& slave : Slaves) {
        if (!slave) continue;
        if (!slave->MyUnitData->Alive) riseAgain(*slave, 1, slave->OnDeathEvent);   // he only lay there
        slave->object().setPosition({line.x, slave->position().y, slave->position().z});
        slave->LookAtThisUnit(thePlayer());
        line.x += place_in_line;
    }
    for (const Ref<Unit>& one : Crowds) {
        if (!one || !one->MyUnitData->Alive) continue;
        // Comes before the check for the representative, who has to be switched on like the rest
        // but neither turns to the player nor gets a pose.
        one->MyUnitData->POWER_ON = true;
        if (one == Representative) continue;
        one->LookAtThisUnit(thePlayer());
        // Rolled for each person anew, so about three in ten dance and the others cheer.
        pose(*one, succeeds(dancers) ? "Dance" : "Cheer");
    }
}

void Scene05_Script::AE_PlayCheerSound() { SoundManager::instance->PlayCheerSound(); }

// One of two answers to the captives' surrender, with Spared as the other; both lead on to the
// final conversation. The choice is recorded before that is started.
void Scene05_Script::KILL_THE_SLAVERS() {
    for (const Ref<Unit>& captive : CapturedForce) {
        captive->MyAI = AI::None;
        captive->MakeItDead();
    }
    soFar().PlayerChoice01_Exectued_GSU_Bois_InVavizIduz = true;
    WaitAndStartFinalConv();
}

// Takes back the surrender pose from CreateCrowed and switches the captives on. At least one
// captive is required, since front() on an empty vector is undefined.
void Scene05_Script::Spared() {
    for (const Ref<Unit>& captive : CapturedForce) {
        pose(*captive, "");
        captive->MyUnitData->POWER_ON = true;
    }
    offer(CapturedForce.front(), ThanksfromSlaver);
    WaitAndStartFinalConv();
}

void Scene05_Script::ThanksGift() {
    ItemDataManager& items = *ItemDataManager::instance;
    items.Gainitem_Player(newItem(items.SlaverSig, signets), SoundManager::instance->RandomItemGain);
    // Puts null in place of the conversation that Spared gave this same captive, once the signets
    // are handed over.
    offer(CapturedForce.front(), nullptr);
}

// Looks every half second until it is quiet, and only then asks for the conversation, with another
// two and a half seconds to pass before it.
Routine Scene05_Script::WaitAndStartFinalConv() {
    co_await until(isQuiet, seconds(between_looks));
    talkWhenQuiet(*this, FinalConv, seconds_until_maru_speaks);
}

void Scene05_Script::StartLetsGoConv() { LetsGoConv->StartThisConv(); }

void Scene05_Script::Liberate() {
    SceneLoader::instance->UnlockThisSceneAsSettlement();
    // NormalTownInvasionScript::Install reads this flag: from now on the town can be raided.
    soFar().VaviziduzLiberated = true;
    QuestManager::instance->CompleteThisQuest("Liberation");
}

void Scene05_Script::ChagneRepConv() {}
