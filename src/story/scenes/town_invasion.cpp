/*
 * Sends raiders into the town once it has been liberated. Install rolls for a raid, Invasion_Loop
 * waits for a fitting moment, and Spawn picks a place out of the player's sight and a group whose
 * quest condition is met. One pass of the loop ends in one Spawn, which may add a second group
 * from another place.
 */
#include "story/scenes/town_invasion.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float raid_chance = 50, second_group_chance = 25, elite_chance = 35;   // percent; the last grows with the player's level
constexpr double between_looks = 12;                                             // seconds of real time
constexpr float out_of_sight = 2;                                                // units
constexpr int levels_per_raider = 5;

// A group without a required quest can come at any time.
bool comesNow(const Ref<RandomEncounterScript>& group) {
    const std::string& quest = group->HomeInvasion_Required_QuestString;
    return quest.empty() || isQuestCompleted(quest.c_str());
}

// At one of these places that the player doesn't see. None when he sees them all, or nobody would come yet.
Ref<Object> sendRaiders(const std::vector<Ref<Object>>& places, const std::vector<Ref<RandomEncounterScript>>& groups) {
    const float player = thePlayer()->position().x;
    std::vector<Ref<Object>> free;
    // Only the horizontal distance counts, and it has to be more than two units: at exactly two
    // the place is still taken as seen.
    std::ranges::copy_if(places, std::back_inserter(free), [&](const Ref<Object>& place) { return std::abs(place->position().x - player) > out_of_sight; });
    if (free.empty()) return logInfo("No Pots. No Invasion"), nullptr;
    std::vector<Ref<RandomEncounterScript>> ready;
    std::ranges::copy_if(groups, std::back_inserter(ready), comesNow);
    if (ready.empty()) return logInfo("No Res. No Invasion"), nullptr;

    const Ref<Object> place = Random::pick(free);
    const Ref<RandomEncounterScript> group = Random::pick(ready);
    const int level = thePlayer()->MyUnitData->Level;
    // At level 10 this is a 45 percent chance, and from level 65 on it is certain. If it fails,
    // the group's own elite chance still applies.
    const bool isLed = succeeds(static_cast<float>(level) + elite_chance);
    // Whole division: level 4 gives 0 here, level 12 gives 2.
    sendGroup(group, place->position().xy(), isLed ? 100 : group->HasElite_Chance_Percentage, level / levels_per_raider);
    return place;
}

}  // namespace

void NormalTownInvasionScript::Install() {
    if (soFar().VaviziduzLiberated && succeeds(raid_chance)) Invasion_Loop();
}

Routine NormalTownInvasionScript::Invasion_Loop() {
    co_await realSeconds(Random::real(Min_Wait, Max_Wait));
    // Looks only after the first twelve seconds, then again every twelve while something is in the
    // way.
    do co_await realSeconds(between_looks);
    while (storyHasTheScreen() || !SceneLoader::instance || SceneLoader::instance->Invasion_On_Going);
    Spawn();
}

void NormalTownInvasionScript::Spawn() {
    const Ref<Object> place = sendRaiders(Pots, PossibleRESes);
    if (!place || DoubleSpawned || !succeeds(second_group_chance)) return;
    // Set before the second group is sent, so the one chance is spent even if no place or group is
    // found for it.
    DoubleSpawned = true;
    std::vector<Ref<Object>> others = Pots;
    std::erase(others, place);
    sendRaiders(others, PossibleRESes);
}
