// What the player can answer in a conversation, and what an answer can do.
#pragma once
#include "engine/engine.h"

class Conversation;
class FX;
class ItemData;
class OptionDisplayer;
class PitScript;
class StringData;
class Unit;

struct Choice {
    Ref<StringData> ChoiceSD;
    EventList Event;
    bool Has_Special = false;            // its text ends with a figure worked out on the spot
    std::string SpecialOrder;            // "PS": what the pit fight would pay now
    Ref<PitScript> PS;
    std::string CurrentSpecial;

    // kept, and used by nothing
    std::string ChoiceString;
};

class ChoiceButton : public Component {
public:
    // ui/dialogue/option_displayer.cpp
    void OnButtonClick();

    Ref<Label> MyText;
    Ref<OptionDisplayer> MyOD;
    int MyIndex = 0;
    EventList MyEvent;
    Ref<Button> MyButton;
    Ref<Object> Plate;                 // behind the words of the chosen one
};

// The actions that scenes bind to choices. All of them act on the player.
class ChoiceEventManager : public Behaviour {
public:
    // choice_trade.cpp: water, trade, items, points
    void ADD_MOENY(int Money);
    void ADD_MOENY_RADIANT();
    void Gain_Scrap(float Amount);
    void REDUCE_MOENY(int Money);
    void Bater();
    void Bater_Buy(Ref<Conversation> GoBackConv);
    void Bater_Sell(Ref<Conversation> GoBackConv);
    void Goodbye();
    void Gain_Reputation(float Amount);
    void Lose_Reputation(float Amount);
    void WHAT_THE_FUCK();
    void ADD_ITEM(Ref<ItemData> Data);
    void RemoveThisItemFromPlayer(Ref<ItemData> Data);
    void Give_AssasinTool();
    void Give_GranmaShotgun();
    void Add_AttributePoints(int A);
    void ADD_ABILITYPOINT();
    void Gain_Console_Read_EXP(std::string ID);
    void TriggerAutoLoot();

    // choice_progress.cpp: quests, map, companions, the dog, saving
    void StartThisQuest(std::string ID);
    void CompleteThisQuest(std::string ID);
    void OnFoodAccquired();
    void Reveal_Map(std::string ID);
    void UNLOCK_MAP(std::string ID);
    void Unlock_Map_System();
    void SetProgression(int A);
    void StartTimer(float f);
    void SetTimerCommand(std::string c);
    void DefendTheGuest(Ref<Conversation> NotNow);   // said while another countdown runs
    void StartTutorial();
    void UnlockCompanion(std::string ID);
    void UnSummonCompanion();
    void SummonZovadeOnPlayerPot(Ref<Conversation> Conv);
    void UnSummonZovade();
    void ZovadeChangeSomethingToSay(Ref<Conversation> Conv);
    void RegisterThisConv_To_Zovade2();
    void Set_DoggyName();
    void Doggy_GiveRandomItemToPlayer();
    void BuffDoggy();
    void TrainDoggy();
    void PlayWithDoggy();
    void Save(int Heavy);
    void SaveGame();
    void EnableSave(int ON);

    // choice_events.cpp: the talk itself, and what is seen and heard
    void StartThisConv(Ref<Conversation> Conv);
    void More_Talk();
    void StartThisOption(Ref<StringData> Option);
    void EndOption();
    void PartnerAttacks();             // whom the player talked with
    void EndConversation();
    void I_M_Ready();
    void PlayThisSound(Sound Clip);
    void Play_Console_Off_Sound();
    void SummonThisFXOnPlayerMidPoint(Ref<FX> ThisFX);
    void CamShake(int Level);
    void blink();
    void BlackOut();
    void WhiteOut();
    void MovePlayer(Ref<Object> Target);
    void PlayerLookAt(std::string D);
    void PlayerTakeDamage(int dmg);
    void STOP_TD();
    void Waka();

    Ref<Conversation> TradeBasicConv, EndTalk_Common, EndTalk_BaterDone, EndTalk_NothingToTalk, WTF_Attacked;
    Ref<Unit> Test;
};
