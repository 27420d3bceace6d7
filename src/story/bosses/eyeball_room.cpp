/*
 * Opens random eyes while the player is in the room, and throws him from the eye he stands in to
 * another one. The manager's loop starts when he enters and stops when he leaves; it restarts eyes
 * but moves nobody. The throw is decided in the eye, by the player's place and state at that
 * moment, and picks its goal from the manager's list.
 */
#include "story/bosses/eyeball_room.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr float in_the_eye = 0.025f;                          // units
constexpr float forward_chance = 10;                          // percent
constexpr int open_at_once = 4;
constexpr float shortest_pause = 0.1f, longest_pause = 0.75f;   // seconds
// With pauses of 0.1 to 0.75 seconds this comes to between 12 and 90 seconds.
constexpr int patience = 120;                                 // rounds, until somebody comes to look
constexpr float company = 5;                                  // units

}  // namespace

// Whoever rolls is through before it has seen him.
void EyeBallTeleporter::TeleportPlayer() {
    Unit& player = *thePlayer();
    const float here = player.position().x;
    if (std::abs(here - position().x) >= in_the_eye || player.CurrentState == UnitState::Tumbling) return;
    UIManager::instance->ActiveBlink();
    // A copy, because the eyes ahead are struck from it and the manager needs its list whole.
    std::vector<Ref<Object>> eyes = ETM->ALL_TELEPORTERS;
    // Nine times in ten the eyes with a greater x than his are left out. The one he stands in may
    // remain, so he can land where he was; if none remains, he stays.
    if (!succeeds(forward_chance))
        std::erase_if(eyes, [here](const Ref<Object>& eye) { return eye->position().x > here; });
    if (const Ref<Object> other = Random::pick(eyes)) player.object().setPosition(other->position());
}

void EyeBallTeleporter::Done() { object().setOn(false); }

void EyeballTeleporterManager::OnPlayerEnter() {
    PlayerIsIn = true;
    // Entering twice must not leave two loops running. The count of rounds starts anew as well.
    CR.stop();
    CR = TeleporterActivationLoop();
}

void EyeballTeleporterManager::OnPlayerExit() {
    PlayerIsIn = false;
    CR.stop();
}

Routine EyeballTeleporterManager::TeleporterActivationLoop() {
    for (int rounds = 1;; ++rounds) {
        if (rounds > patience) {
            rounds = 0;
            lookForHim();
        }
        co_await seconds(Random::real(shortest_pause, longest_pause));
        // Each eye picked is struck from this copy, so the four are different ones. With fewer
        // than four in the room the loop ends early.
        std::vector<Ref<Object>> shut = ALL_TELEPORTERS;
        for (int i = 0; i < open_at_once && !shut.empty(); ++i) {
            const Ref<Object> eye = Random::pick(shut);
            std::erase(shut, eye);
            restart(eye);
        }
    }
}

// Nobody is sent while an enemy is within five units of the player, or when there are no spawners
// to pick from.
void EyeballTeleporterManager::lookForHim() {
    if (!GameManager::instance->GetEnemyUnitsInThisArea(thePlayer()->position().xy(), company, player_team).empty()) return;
    logInfo("RP");
    if (const Ref<Object> den = Random::pick(TrogloditeSFZ)) restart(den);
}
