// Cyrus of Tarsus and his club: join them, or let the gas into the vents and fight him.
#pragma once
#include "engine/engine.h"

class Cinematic;
class Conversation;
class FX;
class ItemData;
class StringData;
class Unit;

class TarsusScript : public Behaviour {
public:
    // tarsus.cpp: the town, its club, and Jackson
    void Install();
    void SetUpConv();
    void UnlockJackson();
    void Modify_OnEndEvent();
    void Start_RewardChat();
    void PutOn(Ref<ItemData> Hat);                   // the player's, out of his bag

    // cyrus.cpp: the revolution and its end
    void RevolutionBegin();
    void SummonAntiDotGas1();
    void SummonAntiDotGas2();
    void SummonAntiDotGas3();
    void StartRevolutionFight();
    void StartCyrusBossFight();
    void SummonReinforcement_1();
    void SummonReinforcement_2();
    void SummonReinforcement_3();
    void Call_Reinforcement();
    void CyrusIsDead();

    // the club
    Ref<Unit> Cyrus, JackSon, FatOne, Tarsus_Member1;
    std::vector<Ref<Unit>> TarsusClubMembers;
    Ref<Conversation> FirstMetCyrus, FlowerGiven, JoiningTarsus, JacksonUnlockConv, Conv1, RewardChat;
    std::vector<Ref<StringData>> To_A_Citizen;       // what they say to one of their own
    EventList OnEndEvent_Edit;
    Ref<Object> ElevPortal;

    // the revolution
    Ref<Object> AirbentInstallTrigger, BetrayalConvTrigger;
    Ref<Cinematic> AntiDotCine;
    Ref<FX> AntiDotFX;
    Ref<Object> Pot1, Pot2, Pot3;                    // where the gas comes out
    Ref<Unit> Walker;                                // template
    std::vector<Ref<Unit>> Zombies;
    std::vector<Ref<StringData>> After_Lib_Convz;    // what they say afterwards

    // Cyrus
    EventList UE_Ondeath;                            // his second death
    Ref<Conversation> ReinforcementConv;
    Ref<Unit> SpecialForce;                          // template
    Ref<Object> Re_Pot1, Re_Pot2, Re_Pot3;
    Ref<FX> TeleFX;
};
