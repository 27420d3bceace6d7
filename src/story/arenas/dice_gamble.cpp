/*
 * Plays dice for water between the player and Gambler. A money check comes first, then both rolls
 * put their numbers into GameManager, and Conclude compares them, so it must run after both. Final
 * selects the game for the high stake instead of an ordinary one; Gambler_Lose_Count keeps the
 * gambler's balance from game to game.
 */
#include "story/arenas/dice_gamble.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/arenas/contestants.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float stake = 1000, last_stake = 10000;       // water
constexpr int losses_until_broke = 5;
constexpr int ruined = 999, always_wins = 999;
constexpr float epic_chance = 25, unique_chance = 12.5f;   // percent, for each point of the player's luck with rarities
constexpr float anger_chance = 55;                        // percent

int roll() { return Random::whole(1, 6); }

// The unique roll comes last and overrides the epic one. With a luck of 2, unique has 25 percent,
// epic half of the remaining 75, that is 37.5, and rare the same.
PrefixClass howRare() {
    const float luck = thePlayer()->Current_Rarity;
    PrefixClass result = succeeds(luck * epic_chance) ? PrefixClass::Epic : PrefixClass::Rare;
    if (succeeds(luck * unique_chance)) result = PrefixClass::Unique;
    return result;
}

}  // namespace

void DiceGambleScript::MoneyCheck() { (GameManager::instance->MoneyCheck_HasMoney(stake) ? Conv_Result : Conv_NoMoney)->StartThisConv(); }

void DiceGambleScript::MoneyCheck2() {
    if (!GameManager::instance->MoneyCheck_HasMoney(last_stake)) return Conv_NoMoney->StartThisConv();
    Final = true;
    Conv_Result->StartThisConv();
    // The last stake is taken and saved before the result is settled, so the saved game already
    // lacks it.
    playersRecord().Current_Water -= last_stake;
    GameManager::instance->Save(true);
}

void DiceGambleScript::Roll_Dice_Player() {
    playAtCamera(On_Roll_Sound);
    // 999 against at most 6 leaves a lead of 993 or more, so a rigged game can't be tied or lost.
    GameManager::instance->CurrentDiceNumber1 = Rigged ? always_wins : roll();
}

void DiceGambleScript::Roll_Dice_Gambler() {
    playAtCamera(On_Roll_Sound);
    GameManager::instance->CurrentDiceNumber2 = roll();
}

void DiceGambleScript::Conclude() {
    const int lead = GameManager::instance->CurrentDiceNumber1 - GameManager::instance->CurrentDiceNumber2;
    if (lead == 0) {
        UIManager::instance->DebugDisplayThis(Tied);
        if (Final) Gambler->ChangeSomethingToSay(GamebleOptionConv);
    } else if (Final) {
        ConcludeTheLastGame(lead > 0);
    } else {
        ConcludeAGame(lead > 0);
    }
}

void DiceGambleScript::ConcludeAGame(bool won) {
    int& losses = Gambler->MyUnitData->Gambler_Lose_Count;
    SoundManager::instance->PlayWaterSound();
    if (!won) {
        thePlayer()->ReduceWater(stake, true);
        // The count is a balance, not a number of defeats: if the player loses twice from 0 it
        // stands at -2, and he needs seven wins to reach 5.
        --losses;
        return;
    }
    thePlayer()->GainWater(stake, true);
    // An ordinary win adds 1, a rigged one 1000, which takes a count near 0 past the limit of 5 at
    // once.
    losses += Rigged ? ruined + 1 : 1;
    if (losses < losses_until_broke) return;
    Gambler->ChangeSomethingToSay(Conv_NoMoney_Gamebler);
    Conv_NoMoney_Gamebler->StartThisConv();
}

void DiceGambleScript::ConcludeTheLastGame(bool won) {
    if (!won) {
        HAHAHA_I_WIN->StartThisConv();
        Gambler->ChangeSomethingToSay(LETS_END);
        return GameManager::instance->Save(true);
    }
    // Gives back the stake that MoneyCheck2 took; the item comes from Give_Final_Reward.
    playersRecord().Current_Water += last_stake;
    Gambler->MyUnitData->Gambler_Lose_Count = ruined;
    Gambler->ChangeSomethingToSay(nullptr);
    IMRUINED->StartThisConv();
}

void DiceGambleScript::Give_Final_Reward() {
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> prize = newItem(newGear()->MyItemData);
    items.EnchantThisItem(prize, thePlayer(), howRare(), 0);
    items.Gainitem_Player(prize, SoundManager::instance->RandomItemGain);
    GameManager::instance->Save(true);
}

void DiceGambleScript::YOU_PROVOKED_ME() {
    // A rigged game always leads on to FightConv; otherwise the chance is 55 percent.
    if (Rigged || succeeds(anger_chance)) WaitAndFightConv();
    else UIManager::instance->EndConversation();
}

Routine DiceGambleScript::WaitAndFightConv() { return talkWhenQuiet(*this, FightConv, 3); }

void DiceGambleScript::AttackPlayer() { setAfterPlayer(Gambler); }
