#pragma once
#include "engine/engine.h"

class Conversation;
class StringData;
class Unit;

// One die each, a thousand waters a game, until one of the two has had enough.
class DiceGambleScript : public Behaviour {
public:
    // dice_gamble.cpp
    void MoneyCheck();
    void MoneyCheck2();                              // the last game, for everything
    void Roll_Dice_Player();
    void Roll_Dice_Gambler();
    void Conclude();
    void Give_Final_Reward();
    void YOU_PROVOKED_ME();
    Routine WaitAndFightConv();
    void AttackPlayer();

    Ref<Unit> Gambler;
    bool Final = false, Rigged = false;
    Sound On_Roll_Sound;
    Ref<StringData> Tied;
    Ref<Conversation> Conv_NoMoney, Conv_NoMoney_Gamebler, Conv_Result, GamebleOptionConv, IMRUINED, HAHAHA_I_WIN, LETS_END, FightConv;

private:
    void ConcludeAGame(bool won);
    void ConcludeTheLastGame(bool won);
};
