// The pit: round after round against stronger enemies, with a purse that grows until the player leaves.
#pragma once
#include "engine/engine.h"

class Conversation;
class Scene05_Script;
class StringData;
class Unit;

class PitScript : public Behaviour {
public:
    // pit_fight.cpp
    void MoneyCheck();
    void MoneyCheckV2();
    void LetTheGameBegin();
    Routine GameBegins();
    void CreatePitEnemy();
    void Fight();
    Routine EndGameCheck();
    void EndGame();
    void ContinueFight();
    void ReallyContinue();
    void Out();
    void ReallyOut();
    Routine Outf();
    void ChampionCheck();
    Routine WaitAndReward50();
    void PlayCheerSound();
    int GiveMeCurrentReward();                       // what leaving now would pay

    Ref<Unit> PitMaster, PitEnemy_Type1;
    std::vector<Ref<Unit>> PitEnemy_Type2, Crowds, CurrentPitEnemies;
    bool Fighting = false, WithCompanion = false, Player_Is_Champion = false;
    int WinCount = 0;

    Ref<Object> PitPosition1, PitPosition1a, PitPosition2, PitMasterPosition, PitMasterPosition_Origin, OutPosition;
    Ref<Conversation> NoCompConv, NoMoneyConv, GameStartConv, LetsGetStartConv, COWARD, GLORY, VictorConv, VictorConv_50, ChampionTalk;
    std::vector<Sound> PitFightSongs;
    Sound Holy;
    Ref<StringData> SD_50_Bonus;
    Ref<Scene05_Script> GSU;

private:
    std::vector<Ref<Unit>> Everybody() const;        // untouchable for as long as the player is in the pit
    void KeepMasterBusy(bool busy);
    Ref<Conversation> MastersTalk;
};
