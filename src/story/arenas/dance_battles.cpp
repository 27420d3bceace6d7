/*
 * Lets the player dance against Dancer for water and experience. Challenge_1 and Challenge_2 set
 * him dancing and hand the ring game the events for victory and defeat; the reward and failure
 * methods end the dance with stopDancing before they pay or change the dancer's conversation.
 * Dancer_Won1 remembers the first victory for AfterFail.
 */
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "story/arenas/airplane_club.h"
#include "story/arenas/mini_games.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

struct Reward {
    float water, experience;
};
constexpr int first_hits = 3, second_hits = 5;
constexpr Reward first_reward{10, 1}, second_reward{500, 150};
constexpr float dance_zoom = 0.25f;
constexpr float professional_share = 0.01f;   // of four figures, for good

// The hits become the game's NeededScore: 3 for the first challenge, 5 for the second.
void dance(int hits, const EventList& won, const EventList& lost) {
    thePlayer()->MyUnitData->Special_IdleAnimCommand = "Dance";
    UIManager::instance->EndConversation();
    lowerWeapons(true);
    GameManager::instance->MyBGM->StartGame(hits, won, lost, dance_zoom);
    thePlayer()->Can_Control = false;
}

// Undoes what dance set up: pastime, weapons and control. The pastime is cleared before
// AE_ForceIdle, so he doesn't go idle with "Dance" still in his record.
void stopDancing() {
    Unit& player = *thePlayer();
    player.MyUnitData->Special_IdleAnimCommand.clear();
    player.Can_Control = true;
    lowerWeapons(false);
    player.AE_ForceIdle();
}

void pay(Reward reward) {
    SoundManager::instance->PlayWaterSound();
    thePlayer()->GainWater(reward.water, true);
    GameManager::instance->Gain_EXP(reward.experience);
}

}  // namespace

void DanceBattle::Challenge_1() { dance(first_hits, OnSuccess_1, OnFail_1); }
void DanceBattle::Challenge_2() { dance(second_hits, OnSuccess_2, OnFail_1); }

void DanceBattle::Challenge1_Reward() {
    stopDancing();
    Dancer->MyUnitData->Dancer_Won1 = true;
    pay(first_reward);
}

void DanceBattle::Challenge2_Reward() {
    stopDancing();
    pay(second_reward);
}

void DanceBattle::BattleIsFinished() {
    stopDancing();
    Dancer->ChangeSomethingToSay(nullptr);
}

void DanceBattle::AfterFail() {
    stopDancing();
    Dancer->ChangeSomethingToSay(Dancer->MyUnitData->Dancer_Won1 ? ChallengeOnly2_Conv : ChallengeNormal_Conv);
}

void DanceBattle::You_Are_ProfessionalDancer() {
    // exchange sets the flag and returns its old value, so a second call leaves here and the bonus
    // is added only once.
    if (std::exchange(soFar().PlayerIsProfessionalDancer, true)) return;
    UIManager::instance->Display_PopUp_Message(You_Are_Pro->Give_Me_Translation());
    UnitData& record = *thePlayer()->MyUnitData;
    // The list holds pointers to members, so one loop serves all four figures; 1.00 becomes 1.01.
    for (float UnitData::*figure : {&UnitData::Origin_MovmentSpeed_Ratio, &UnitData::Origin_ReloadRatio, &UnitData::Origin_Bonus_AttackSpeed, &UnitData::Origin_DodgeChance})
        record.*figure += professional_share;
}
