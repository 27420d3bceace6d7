/*
 * Small steps for the landlord's scene, each acting on ThisMC or Target, which must be set.
 * TakeRent asks for the water inside its condition, so the outcome of the payment picks the
 * conversation.
 */
#include "story/scenes/hive_landlord.h"
#include "core/game_manager.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"

namespace {
constexpr int hand_held_out = 222;   // "AnimInt"
constexpr int ability_level = 3;
constexpr float rent = 200;          // water
}

void Mencoroach_Scripty::InitializeUnit() { GameManager::instance->InitializeThisUnit(ThisMC); }
void Mencoroach_Scripty::DoClaimAnimation() { ThisMC->DoCustomAnimation(hand_held_out); }
void Mencoroach_Scripty::StopClaimAnimation() { ThisMC->StopCustomAnimation(); }
void Mencoroach_Scripty::AttackPlayer() { ThisMC->AI_Order_AttackTarget(thePlayer()); }
void Mencoroach_Scripty::TakeRent() { (payInWater(rent) ? Receipt : ClauseFour)->StartThisConv(); }

void GiveThisRoachManPower::GivePower() {
    Target->AI_Can_Use_Kine = Target->AI_Can_Use_PhaseShift = true;
    Target->KineLevel_ = Target->PhaseShiftLevel_ = ability_level;
    // Comes last, when both permissions and both levels already stand.
    Target->AI_Setup_AbilityPerk();
}
