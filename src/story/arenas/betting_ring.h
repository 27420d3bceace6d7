// Bets on others: two teams in the ring, one of them perhaps led by the player's companion.
#pragma once
#include "engine/engine.h"

#include <array>

class ChoiceEventManager;
class Conversation;
class Unit;

class PitScript2 : public Behaviour {
public:
    // betting_ring.cpp: the stake, the fight, the purse
    void MoneyCheck1();
    void MoneyCheck2();
    void Betting1();
    Routine Betting1f();
    void OnLeftTeam();
    void OnRightTeam();
    void Fight();
    Routine Fightf();
    Routine BattleCheck();
    void Team1_Victory();
    void Team2_Victory();
    Routine Victof();
    Routine Losef();

    // ring_fighters.cpp: who fights, and who watches
    void Spawn1();
    void Spawn1_();
    void Spawn2();
    void Spawn2_();
    void ALL_Ally();
    void RemoveALL();
    void CrowdGoCrazy();
    void CrowdSettleDown();

    Ref<Conversation> NoMoneyConv, NoCompanionConv, GoodLuckConv1, Betting_LR;
    Ref<ChoiceEventManager> CEM;
    bool PlayerBetOnLeft = false, GameStarted = false;
    std::string NewScenario;                         // "TeamMatch": two on each side
    bool CompanionWoot = false;                      // the companion fights on the left
    float InitialRatio = 0;                          // his health when the bet was made

    std::vector<Ref<Unit>> Team1, Team2;             // left, right
    Ref<Unit> SpawnType1;                            // templates
    std::vector<Ref<Unit>> SpawnType2_Rand;
    Ref<Object> SpawnPoint1, SpawnPoint1_, SpawnPoint2, SpawnPoint2_;

    std::vector<Ref<Unit>> Crowds;
    Ref<Object> BettingPot, NewCamPoint, WatchingPoint, OutPoint, Block;
    Sound ToTheBettingRoom;
    std::vector<Sound> NEWBGMS;

private:
    // betting_ring.cpp
    void BetOn(bool left);
    float Prize() const;
    void GoBack(float winnings);

    // ring_fighters.cpp
    void Enter(std::vector<Ref<Unit>>& team, Ref<Unit> fighter, const char* direction);
    void TakeCompanionHome(Unit& fighter);
    std::array<float, 3> CompanionsOwn{};            // toughness, strength and damage that he brought
    bool CompanionsOwnLoot = false;
    Ref<Unit> CompanionsMaster;
};
