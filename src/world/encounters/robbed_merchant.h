/*
 * Holds the cast, conversations and ambushes of one robbery. Merchant and every entry in Bandits
 * must be set before onActivate, which uses them unchecked. Each choice draws from its own list of
 * results.
 */
#pragma once
#include "world/encounters/encounter.h"

class Cinematic;
class Conversation;

// A merchant is being robbed: help him, help them, or walk on.
class EncounterScript_MerchantAndBandit : public Encounter {
public:
    // robbed_merchant.cpp
    void onActivate() override;
    Routine AlreadyTriggeredCheck();
    void Choice1_Help();
    void Choice2_Ignore();
    void Choice3_Join();
    void BanditDead();
    void MerchantThank();
    void TurnBanditEnemy();
    void TurnMerchantEnemy();
    void TurnMerchantEnemy_BanditSide();
    void LowerMerchantHP();
    void BanditDisappear();
    void Bandit_Ghost();
    void Bandit_IgnorePlayerTeam();
    void Merchant_IgnorePlayerTeam();
    void Ambush();
    void Ambush_Zombie();
    void Ambush_Mercenary();

    Ref<Unit> Merchant;
    // Thank is for a merchant who was rescued; MerchantGenericTalk is what he says when the place
    // comes back already played out.
    Ref<Conversation> Thank, MerchantGenericTalk;
    std::vector<Ref<Unit>> Bandits;
    // Goes up by one with each call of BanditDead and is never set back here.
    int CurrentBanditKillCount = 0;
    Ref<Object> BanditRunPoint;
    Ref<Object> TriggerBox;                          // off once all this has happened
    Ref<Cinematic> AmbushCinematic, AmbushCinematic_Zombie, AmbushCinematic_Mercenary;
    std::vector<Ref<Conversation>> Choice1_PossibleResults, Choice2_PossibleResults, Choice3_PossibleResults;
};
