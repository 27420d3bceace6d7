/*
 * Plays out a hold-up in which the robber may be fought, hired or talked round, and hunters or
 * zombies may join in. OnAttack, OnHire and OnPursuade start a random conversation, and the other
 * methods carry out what can follow. Robber_Is_Hired carries over from Hired to
 * HunterFightToRobber, which then releases him from the player's service. The fights read
 * CreatedForce from Hunter_AS and Zombie_AS at the moment they are called, so those groups should
 * have been called up before.
 */
#include "world/encounters/stick_up.h"

#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/item_database.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/roadside.h"
#include "world/encounters/summoned.h"

namespace {

constexpr float fully = 1, against_the_many = 0.5f;
constexpr double between_looks = 2.5;   // seconds

constexpr auto attack = [](Ref<Unit> target) {
    // The target is held by value, so the order still works after the method that gave it has
    // returned.
    return [target](Ref<Unit> unit) { if (target) unit->AttackThisUnit(target); };
};

// He doesn't practise "Hands up" any more.
void giveUpRobbing(Unit& robber) { robber.IdleChat.clear(); }

}  // namespace

void StickUpScript::OnAttack() { answerWith(Rnds1); }

void StickUpScript::OnHire() {
    // Hired ignores whether the payment went through, so the price has to be checked before it is
    // called.
    if (!GameManager::instance->MoneyCheck_HasMoney(GameManager::instance->giveStickUpHireCost())) return NoMoneyConv->StartThisConv();
    Hired();
    answerWith(Rnds2);
}

void StickUpScript::Hired() {
    Robber_Is_Hired = true;
    makePeace(Robber);
    giveUpRobbing(*Robber);
    Robber->Master_To_Defend = thePlayer();
    payInWater(GameManager::instance->giveStickUpHireCost());
}

void StickUpScript::OnPursuade() { answerWith(Rnds3); }

void StickUpScript::SimplyAttack() {
    strengthen(*Robber, fully, against_the_many);
    if (flipCoin()) Robber->NO_ONDEATH_ITEM_REMOVAL = true;
    attackPlayer(Robber);
}

// Unlike SimplyAttack, this leaves his strength as it is.
void StickUpScript::AmbushAttack() { attackPlayer(Robber); }
void StickUpScript::Surrendered() {
    makePeace(Robber);
    giveUpRobbing(*Robber);
}

// The hunters want him, not the player.
void StickUpScript::HunterFightToRobber() {
    GameManager& game = *GameManager::instance;
    Robber->DE_Ghostfy();
    Robber->Coward = true;
    if (Robber_Is_Hired) Robber->Master_To_Defend = nullptr;
    game.SwitchThisUnitTeam_Perma(Robber, hostile_team);   // nobody attacks his own side
    for (const Ref<Unit>& hunter : Hunter_AS->CreatedForce)
        if (hunter) game.SwitchThisUnitTeam_Perma(hunter, player_team);
    whenReady(*this, Hunter_AS->CreatedForce, attack(Robber));
}

void StickUpScript::HunterVSPlayer() {
    makePeace(Robber);
    whenReady(*this, Hunter_AS->CreatedForce, [](Ref<Unit> hunter) { hunter->AttackPlayer(); });
    // He goes for the first hunter only. front() needs an element, hence the check for an empty
    // force.
    if (!Hunter_AS->CreatedForce.empty()) whenReady(*this, {Robber}, attack(Hunter_AS->CreatedForce.front()));
    HunterFightCheck();
}

Routine StickUpScript::HunterFightCheck() {
    co_await until([this] { return GameManager::instance->ALL_Dead_Check(Hunter_AS->CreatedForce); }, seconds(between_looks));
    // He may have fallen in the fight; then nobody is left to say thanks.
    if (isInPlay(Robber)) Robber->ChangeSomethingToSay(Robber_Thanks);
}

void StickUpScript::StartZombieFightCheck() { ZombieFightCheck(); }

Routine StickUpScript::ZombieFightCheck() {
    co_await until([this] { return GameManager::instance->ALL_Dead_Check(Zombie_AS->CreatedForce); }, seconds(between_looks));
    // Surviving isn't enough: on a lost toss he stays the robber he was, and neither surrenders
    // nor gives thanks.
    if (!isInPlay(Robber) || !flipCoin()) co_return;
    Surrendered();
    Robber->ChangeSomethingToSay(Robber_Thanks);
}

void StickUpScript::SummonSmoke() {
    PoolerManager::instance->Summon_FX(Smoke, Robber->position().xy());
    giveUpRobbing(*Robber);
    Robber->isGhost = true;
    Robber->Disintegrate_Gradually(false);
}

void StickUpScript::DeleteRobber() { Robber->MakeItDead(); }

void StickUpScript::RobberGivePresent() {
    Surrendered();
    ItemDataManager::instance->DoggyGiveRandomItemToPlayer();
    // Surrendered has already cleared his idle lines; this takes the fighting ones as well.
    Robber->CombatChat.clear();
}
