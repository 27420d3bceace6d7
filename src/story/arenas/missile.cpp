/*
 * Lets the player tamper with a missile for loot at the risk of an explosion, or rig it to go off
 * near others. Cutting and kicking share tamper, which either calls explode or counts a success
 * and leaves the gift to reward. Interaction is off while a gift is pending, and WarningEffect
 * marks a rigged missile.
 */
#include "story/arenas/missile.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float red_explodes = 50, blue_explodes = 35, blue_leaks = 55, kick_explodes = 75;   // percent
constexpr float damage_per_level = 1.5f, blast_radius = 0.5f, wakes_it = 0.15f;
constexpr double before_the_reward = 1.5, between_looks = 1.5;                                // seconds
constexpr int most_wires = 2, most_kicks = 3;                                                 // successes after which it goes on offering
constexpr float even = 50, nothing_good = 33;                                                 // percent

void give(Ref<ItemData> kind, int stack) {
    ItemDataManager::instance->Gainitem_Player(newItem(kind, stack), SoundManager::instance->RandomItemGain);
}

void explode(MissileInteractionScript& missile) {
    GameManager& game = *GameManager::instance;
    // The damage grows with the player's level: at level 10 it is 10 * 1.5 = 15.
    game.ExplosionDAMAGE(static_cast<float>(thePlayer()->MyUnitData->Level) * damage_per_level, missile.position().xy(), thePlayer(), blast_radius, true);
    for (const Ref<Object>& gone : {missile.MissileImageToLaunch, missile.Interaction, missile.WarningEffect}) gone->setOn(false);
    missile.EXP_Object->setOn(true);
}

// Two pairs of wires, and whatever was behind the third.
void giveFromBehindTheRedWire() { give(ItemDataManager::instance->MechanicalComponent, Random::whole(5, 29)); }

void giveFromBehindTheBlueWire() {
    const ItemDataManager& items = *ItemDataManager::instance;
    Ref<ItemData> kind = items.MechanicalComponent;
    int stack = 2 * Random::whole(2, 4);
    // Later rolls override earlier ones: steel replaces chemical, and the last roll of 33 percent
    // replaces either. That leaves 33.5 percent for steel and 16.75 each for chemical and
    // mechanical components.
    for (const Ref<ItemData>& better : {items.Chemical, items.Steel})
        if (succeeds(even)) kind = better, stack = 2 * Random::whole(7, 11);
    if (succeeds(nothing_good)) kind = items.Poop, stack = 1;
    give(kind, stack);
}

void giveWhatFellOut() { ItemDataManager::instance->DoggyGiveRandomItemToPlayer(); }

Routine reward(MissileInteractionScript& missile, void (*gift)(), int mostSuccesses) {
    const FlagUp due(GameManager::instance->EffectIsDue);   // what is cut is cut: whoever left now would never see what was behind it
    co_await seconds(before_the_reward);
    gift();
    // tamper has already counted this success, so with a limit of 2 the missile offers itself
    // again after the first and second, and no more after the third. Wires and kicks share the
    // count.
    if (missile.RewardedCount <= mostSuccesses) missile.Interaction->setOn(true);
}

void tamper(MissileInteractionScript& missile, float explodes, void (*gift)(), int mostSuccesses) {
    // Turned off before the roll, so the missile isn't on offer during the wait for the reward.
    missile.Interaction->setOn(false);
    if (succeeds(explodes)) return explode(missile);
    ++missile.RewardedCount;
    reward(missile, gift, mostSuccesses);
}

// It waits for somebody who isn't the player's.
Routine watch(MissileInteractionScript& missile) {
    co_await until([&missile] { return !GameManager::instance->GetEnemyUnitsInThisArea(missile.position().xy(), wakes_it, player_team).empty(); },
                   seconds(between_looks));
    explode(missile);
}

}  // namespace

void MissileInteractionScript::Cut_Red() { tamper(*this, red_explodes, giveFromBehindTheRedWire, most_wires); }

void MissileInteractionScript::Cut_Blue() {
    // The leak has a roll of its own, so gas can come with an explosion as well as with a gift.
    if (succeeds(blue_leaks)) GameManager::instance->SummonPoisonGas(position().xy());
    tamper(*this, blue_explodes, giveFromBehindTheBlueWire, most_wires);
}

void MissileInteractionScript::Kick() { tamper(*this, kick_explodes, giveWhatFellOut, most_kicks); }

void MissileInteractionScript::Rig_To_GoBoom() {
    Interaction->setOn(false);
    WarningEffect->setOn(true);
    watch(*this);
}

void MissileInteractionScript::KeepTicking() {
    // explode turns WarningEffect off, so a missile that has gone off isn't watched again.
    if (WarningEffect->isOn()) watch(*this);
}
