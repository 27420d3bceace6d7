// Bobby B: a friend who carries six cups of ten, or an enemy who falls three times while bombs rain on his own court.
#include "story/bosses/king.h"

#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr float rises_with = 0.75f;                              // of his health
constexpr int ability_level = 3, howl = 6;
constexpr double between_looks = 0.5;                            // seconds
constexpr double between_bombs = 0.1, between_volleys = 8;       // seconds
constexpr float bombs_near_player = 2, bomb_chance = 65, gas_chance = 50;   // units; percent

}  // namespace

// Whoever fell beside the player in the war for the town isn't at home any more.
void KingScript::Install() {
    if (soFar().BobbyBIsDeadDuringDefense) removeForGood(THE_KING);
    if (isAlive(THE_KING) || !isPlayersEnemy(Executioner)) return;
    Executioner->Can_Not_Move = false;   // the player has run from him, and they meet again
    Executioner->DE_Ghostfy();
}

// --- the offer

void KingScript::ALLY_WITH_KING() {
    GameManager& game = *GameManager::instance;
    game.myData->PlayerChoice04_ALLY_WITH_KING = true;
    for (const Ref<Unit> unit : std::vector(SceneLoader::instance->Active_Units))
        if (unit) game.SwitchThisUnitTeam_Perma(unit, player_team);
    offer(THE_KING, BobbyConv);
    ALLY_CONV->StartThisConv();
}

void KingScript::FUCK_YOU_KING() {
    soFar().PlayerChoice04_ALLY_WITH_KING = false;
    ENEMY_CONV->StartThisConv();
}

void KingScript::ITS_A_FIGHT_THEN() {
    IsAFight = true;
    if (Executioner) {   // on the scaffold he only did his work
        Executioner->Can_Not_Move = false;
        Executioner->Reboot_AI();
    }
    attackPlayer(THE_KING);
    attackPlayer(Executioner);
    GameManager::instance->DisableSave();
}

// --- his first fall

void KingScript::King_Phase1_SummmonWolf() {
    riseAgain(*THE_KING, rises_with, Event_Give_King_Ability);
    talkWhenQuiet(*this, SummonWolf);
}

void KingScript::Summon_WolfBois() {
    GameManager& game = *GameManager::instance;
    NewUnit = game.SummonUnit(Wolf_Nero, SummonPosition1->position().xy(), THE_KING);
    NewUnit2 = game.SummonUnit(Wolf_Caligula, SummonPosition2->position().xy(), THE_KING);
    WaitAndHowl();
}

Routine KingScript::WaitAndHowl() {
    const std::vector<Ref<Unit>> wolves{NewUnit, NewUnit2};
    co_await until([&wolves] { return areReady(wolves); }, seconds(between_looks));
    for (const Ref<Unit>& wolf : wolves)
        if (isInPlay(wolf)) wolf->MyAnimator->setInteger("AnimInt", howl);
}

// --- his second fall

void KingScript::King_Phase2() {
    riseForTheLastTime(*THE_KING, rises_with, Event_King_Really_Dead);
    talkWhenQuiet(*this, KingHasAbility);
}

void KingScript::SummonAbilityGainFX() {
    Unit& king = *THE_KING;
    king.AI_Can_Use_Thunder = king.AI_Can_Use_Shield = true;
    king.ThunderLevel_ = king.ShieldLevel_ = ability_level;
    king.AI_Setup_AbilityPerk();
    PoolerManager::instance->Summon_FX(AbilityGainFX, king.MidPoint->position().xy());
}

// --- bombs

void KingScript::Bomb() { Bombf(); }

Routine KingScript::Bombf() {
    GameManager& game = *GameManager::instance;
    while (isAlive(THE_KING)) {
        for (const Ref<Object>& pot : BombPot) {
            co_await seconds(between_bombs);
            const Vec2 place = pot->position().xy();
            if (std::abs(place.x - thePlayer()->position().x) > bombs_near_player || !succeeds(bomb_chance)) continue;
            if (succeeds(gas_chance)) game.SummonPoisonGas(place);
            else game.SummonDynamite(place);
        }
        co_await seconds(between_volleys);
    }
}
