/*
 * Takes the entrance fee at the club door and decides whether the dancer offers a battle.
 * EntranceMoneyCheck leads to EntranceFeePaid or to a refusal, and story flags switch the entrance
 * trigger off altogether.
 */
#include "story/arenas/airplane_club.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

namespace {
constexpr float entrance_fee = 250;   // water
}

void AirplaneClubScript::onActivate() {
    if (GameManager::instance && soFar().Hostile_With_GSU) EntranceTrigger->setOn(false);
}

void AirplaneClubScript::Install() {
    const GameData& story = soFar();
    if (story.Hostile_With_GSU || story.VaviziduzLiberated) EntranceTrigger->setOn(false);
}

void AirplaneClubScript::EntranceMoneyCheck() {
    if (GameManager::instance->MoneyCheck_HasMoney(entrance_fee)) EntranceFeePaid();
    else NoMoneyConv->StartThisConv();
}

void AirplaneClubScript::EntranceFeePaid() {
    PaidConv->StartThisConv();
    SoundManager::instance->PlayWaterSound();
    thePlayer()->ReduceWater(entrance_fee, true);
    // The trigger goes off once the fee is taken, so it can't ask for it a second time.
    EntranceTrigger->setOn(false);
}

void AirplaneClubScript::DanceBattlerInstall() {
    // A professional gets nullptr here instead of the battle conversation.
    Dancer->ChangeSomethingToSay(soFar().PlayerIsProfessionalDancer ? nullptr : DanceBattleConv);
}
