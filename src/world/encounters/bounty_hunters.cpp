/*
 * Puts the outcomes of a talk with bounty hunters into effect. OnFight, OnPay and OnPersuade only
 * pick the next conversation, and OnPay charges the player first. The other methods act on the
 * units in Hunters: they strengthen them, make peace, send them at the player, or start a
 * three-sided fight with the force of an ambush.
 */
#include "world/encounters/bounty_hunters.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/numbers/random.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "world/encounters/roadside.h"
#include "world/encounters/summoned.h"

namespace {

constexpr float half_as_strong = 0.5f, against_the_many = 0.25f;

// Each against each: whoever comes goes for the player or for the hunters, and they do the same.
void fightAmong(Component& owner, const std::vector<Ref<Unit>>& hunters, const std::vector<Ref<Unit>>& others) {
    const auto sendEach = [&owner](const std::vector<Ref<Unit>>& some, const std::vector<Ref<Unit>>& rivals) {
        // The rivals are captured by copy because the callback can run after fightAmong has
        // returned.
        whenReady(owner, some, [rivals](Ref<Unit> unit) {
            // Heads means no rival, so about half go for the player. So does a unit whose chosen
            // rival is no longer in play.
            const Ref<Unit> rival = flipCoin() ? nullptr : Random::pick(rivals);
            unit->DE_Ghostfy();
            if (isInPlay(rival)) unit->AttackThisUnit(rival);
            else unit->AttackPlayer();
        });
    };
    sendEach(others, hunters);
    sendEach(hunters, others);
}

}  // namespace

void EncounterScript_BountyHunter::OnFight() { answerWith(Convz1); }

void EncounterScript_BountyHunter::OnPay() {
    if (payInWater(GameManager::instance->giveBountyCost())) answerWith(Convz2);
    else NoMOney->StartThisConv();
}

void EncounterScript_BountyHunter::OnPersuade() { answerWith(Convz3); }

void EncounterScript_BountyHunter::EnhanceHunters() {
    for (const Ref<Unit>& hunter : Hunters)
        if (hunter) strengthen(*hunter, half_as_strong, against_the_many);
}

void EncounterScript_BountyHunter::Pass() {
    for (const Ref<Unit>& hunter : Hunters) makePeace(hunter);
}

void EncounterScript_BountyHunter::SimpeFight() {
    for (const Ref<Unit>& hunter : Hunters) attackPlayer(hunter);
}

// CreatedForce is read at this moment, so the ambush must have created its units before the fight
// is started.
void EncounterScript_BountyHunter::StartDogoFight() { fightAmong(*this, Hunters, Dogo_AS->CreatedForce); }
void EncounterScript_BountyHunter::StartRobotFight() { fightAmong(*this, Hunters, Robot_AS->CreatedForce); }
