// The guest who has to be kept alive until he is fetched, and those who want him.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/services/waiting.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

constexpr double between_looks = 0.25, between_counts = 3;   // seconds
constexpr int left_of_a_wave = 1;                            // then the next one comes,
constexpr double won_by_a_wave = 10;                         // and he is fetched so many seconds sooner
constexpr float nearest = 0.5f, farthest = 1, free_of_walls = 0.25f, in_a_corner = 0.33f;
constexpr float between_two = 0.1f;
constexpr float weaker_than_usual = 0.25f, third_one_chance = 50;
constexpr int waves_with_a_leader[] = {5, 10, 15};

// Tries one random spot on each side, half a unit to one unit away, and keeps those without walls
// close by. If neither is free, the raiders come a third of a unit from the guest, with no further
// look at walls.
Vec2 placeBeside(const Unit& guest) {
    const Vec2 middle = guest.position().xy();
    std::vector<Vec2> free;
    for (const float side : {1.f, -1.f}) {
        const Vec2 place = middle + Vec2{side * Random::real(nearest, farthest), 0};
        if (GameManager::instance->GetWalls(place, free_of_walls).empty()) free.push_back(place);
    }
    return free.empty() ? middle + Vec2{flipCoin() ? in_a_corner : -in_a_corner, 0} : Random::pick(free);
}

// False when the place is too full for anybody to come.
bool sendWave(const Unit& guest, int number) {
    GameManager& game = *GameManager::instance;
    const std::size_t before = game.VIP_Attackers.size();
    Vec2 place = placeBeside(guest);
    const int count = succeeds(third_one_chance) ? 3 : 2;
    for (int i = 0; i < count; ++i, place.x += between_two) {
        const Ref<Unit> raider = game.SummonUnit(game.Raider, place, nullptr);
        if (!raider) continue;
        // Taken off the ratio, not multiplied: 1 becomes 0.75.
        raider->MyUnitData->Origin_HP_Ratio -= weaker_than_usual;
        // Only the third raider can be the leader, so waves 5, 10 and 15 have one just when the
        // roll above gave three.
        if (i == 2 && std::ranges::count(waves_with_a_leader, number)) raider->MyUnitData->MyEnemyClass = EnemyClass::Elite;
        game.VIP_Attackers.push_back(raider);
    }
    // A summons may yield nobody, so the list is compared with its former size: one raider is
    // enough for a wave.
    return game.VIP_Attackers.size() > before;
}

// They are worth nothing: whoever fails on purpose shouldn't live on it.
void goForGuest(const Ref<Unit>& raider, const Ref<Unit>& guest) {
    raider->AI_MET_PLAYER_ = true;
    raider->MyRadar->Detected(guest);
    raider->MyRadar->Detected(thePlayer());
    raider->NO_LOOT = true;
    raider->EXP_OnDeath = 1;
}

}  // namespace

// Starts the siege afresh. The former loop is stopped before the list is emptied, and the running
// flag is set before the new loop starts, because the loop ends as soon as it finds the flag down.
void GameManager::AttackVIP() {
    if (!CurrentVIP) return;
    CR_VIP.stop();
    AttackVIP_Running = true;
    VIP_Attackers.clear();
    CurrentVIP->DE_Ghostfy();
    CurrentVIP->ChangeSomethingToSay(nullptr);
    CurrentVIP->Master_To_Defend = PlayerUnit;
    CR_VIP = ATTACK_VIP_LOOP();
    letWait(CR_VIP);
}

// Each turn sends a wave, waits until the raiders are ready, sets them on the guest, and waits
// until at most one is left. The guest can vanish during any wait, so he is checked again after
// each one.
Routine GameManager::ATTACK_VIP_LOOP() {
    const auto isWatched = [this] { return CurrentVIP && AttackVIP_Running; };
    for (int wave = 1; isWatched(); ++wave) {
        if (!sendWave(*CurrentVIP, wave)) {
            co_await seconds(between_counts);
            // The wave number still goes up: if wave 5 finds no room, the next try is wave 6 and
            // the leader of wave 5 is passed over.
            continue;
        }
        co_await until([this] { return !CurrentVIP || areReady(VIP_Attackers); }, seconds(between_looks));
        if (!isWatched()) break;
        // The list keeps the raiders of earlier waves too, so a survivor is sent after the guest
        // again.
        for (const Ref<Unit>& raider : VIP_Attackers)
            if (isInPlay(raider)) goForGuest(raider, CurrentVIP);

        // Raiders are counted every three seconds, but the guest is looked for every quarter of a
        // second in between, which makes twelve looks to a count.
        while (isWatched() && std::ranges::count_if(VIP_Attackers, isInPlay) > left_of_a_wave)
            for (double sinceCount = 0; isWatched() && sinceCount < between_counts; sinceCount += between_looks) co_await seconds(between_looks);
        // Never below zero: 25 seconds become 15, and 6 become 0.
        CurrentTimer = std::max(0.0, CurrentTimer - won_by_a_wave);
    }
    // Left behind in another place: nobody can bring him home any more.
    if (!CurrentVIP && AttackVIP_Running) QuestManager::instance->FailThisQuest(escort_errand);
}

void GameManager::VIPGone() {
    if (!CurrentVIP) return;
    CurrentVIP->AllyHPBarCheck();
    if (CurrentVIP->MyQuestMarker) CurrentVIP->MyQuestMarker->setOn(false);
    CurrentVIP->Disintegrate_Gradually(true);
}

// The flag goes down as well as the loop being stopped, since the loop takes a missing guest for a
// failure only while the flag is up.
void GameManager::VIP_Quest_Failed() {
    CanSave = true;
    AttackVIP_Running = false;
    StopTimer();
    CR_VIP.stop();
    myData->PlayerFailedVIPQuest = true;
}
