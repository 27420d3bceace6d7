// Scenes where somebody keeps coming after the player, wave by wave.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "story/services/waiting.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "world/encounters/encounter.h"
#include "world/encounters/spawning.h"

namespace {

constexpr int enough_stalkers = 7;
constexpr float impatience = 3;   // after a wave that found no place the next one comes so much sooner

}  // namespace

void SceneLoader::CreateStalkingForce() { CSFF(); }

// Sends waves until CurrentWave reaches HowManyWaves. The check comes at the end, so one round
// runs in any case. Only SendStalkers raises the count, so rounds that bring nobody are repeated.
Routine SceneLoader::CSFF() {
    bool nobodyCame = false;
    do {
        const auto alive = std::ranges::count_if(CreatedStalkingForces, isAlive);
        // Exactly 7 alive still lets a wave come; with 8 the loop just looks again a second later.
        if (alive > enough_stalkers) {
            logInfo("너무 많은 추가 스폰 (7이상) 이므로 추가 스폰이 멈춤.");
        } else {
            // After a failed wave, a draw of 30 seconds becomes 10.
            const float wait = Random::real(Stalk_Min_Wait, Stalk_Max_Wait) / (nobodyCame ? impatience : 1);
            // The delay starts once the story has let go of the screen, so a long scene doesn't
            // use it up.
            co_await until([] { return !storyHasTheScreen(); }, seconds(2));
            co_await seconds(wait);
            nobodyCame = !SendStalkers();
        }
        co_await seconds(1);
    } while (CurrentWave < HowManyWaves);
}

bool SceneLoader::SendStalkers() {
    GameManager& game = *GameManager::instance;
    // A copy, since survival mode appends its groups and the scene's own list must not grow with
    // every wave.
    std::vector<Ref<RandomEncounterScript>> groups = Stalking_Force_RES;
    const auto& survival = game.ALL_Hostile_RES_Season1;
    if (game.myData->SurvivalModeEnabled) groups.insert(groups.end(), survival.begin(), survival.end());
    const Ref<RandomEncounterScript> group = game.StalkPlayer(Random::pick(groups));
    if (!group || StalkDisabled) return false;
    CreatedStalkingForces.insert(CreatedStalkingForces.end(), group->CreatedUnits.begin(), group->CreatedUnits.end());
    // A group without units doesn't count as a wave, yet the result is true, so the next wait
    // isn't shortened.
    if (!group->CreatedUnits.empty()) ++CurrentWave;
    return true;
}
