#include "unit/actor/radar.h"

#include "combat/deeds.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/physics/collider.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/units_in_play.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float far_distance = 1;
constexpr double sort_pause_seconds = 5, far_check_seconds = 5, dead_check_seconds = 10;

using Units = std::vector<Ref<Unit>>;

int teamOf(Ref<Unit> unit) { return unit->MyUnitData->Team; }

void putFirst(Units& list, Units::iterator chosen) { std::rotate(list.begin(), chosen, chosen + 1); }

// Units that have changed sides go from one list to the other.
void moveAcross(Units& from, Units& to, auto&& belongsThere) {
    for (Ref<Unit> unit : from)
        if (belongsThere(unit)) to.push_back(unit);
    std::erase_if(from, belongsThere);
}

// The end of a fight ends its music. Where nobody has struck, it ends when nobody is left to strike.
Routine endMusicOfNoFight(Unit& player) {
    co_await until([&player] { return player.InCombat || player.MyRadar->Enemy.empty(); }, seconds(1));
    if (player.InCombat || player.MyUnitData->PitFighting) co_return;
    SoundManager::instance->StopCombatBGM();
    SoundManager::instance->UnpauseSceneBGM();
}

}  // namespace

void Radar::onTriggerEnter(Ref<Collider> other) {
    if (const Ref<Unit> unit = other->get<Unit>()) Detected(unit);
}

// In a fight nobody is forgotten for running away.
void Radar::onTriggerLeave(Ref<Collider> other) {
    if (!Forget_On_Exit || (Owner && Owner->InCombat)) return;
    const Ref<Unit> unit = other->get<Unit>();
    if (!unit) return;
    for (Units* list : {&Ally, &Enemy})
        if (std::erase(*list, unit) && Do_Interaction) Owner->Interaction_Check();
}

void Radar::Detected(Ref<Unit> ThisOne) {
    if (!Owner || !ThisOne || Owner->isGhost || ThisOne->isGhost) return;
    if (Owner->IgnorePlayer && teamOf(ThisOne) == player_team) return;
    if (ThisOne->IgnorePlayer && teamOf(Owner) == player_team) return;
    if (ThisOne->CanNotBeDetected || ThisOne->isDummy || ThisOne->Cloaked) return;
    if (!ThisOne->MyUnitData->Alive && !DetectDead) return;
    if (Detect_Only_Lootable && !ThisOne->Lootable) return;

    const bool friendly = teamOf(ThisOne) == teamOf(Owner);
    Units& list = friendly ? Ally : Enemy;
    if (contains(list, ThisOne)) return;
    list.push_back(ThisOne);
    if (Do_Interaction) Owner->Interaction_Check();
    if (friendly) return;

    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (Owner->isPlayer && scene && scene->Can_Be_Played && scene->SceneLoadingCompleted_After) {
        SoundManager::instance->PlayCombatBGM();
        if (Enemy.size() == 1) endMusicOfNoFight(*Owner);
    }
    if (isOnPlayersSide(*ThisOne)) Owner->AI_MET_PLAYER_ = true;
}

bool Radar::KnowsEnemy(Ref<Unit> one) const { return std::ranges::count(Enemy, one) > 0; }

void Radar::RemoveThisUnit(Ref<Unit> ThisUnit) {
    std::erase(Enemy, ThisUnit);
    std::erase(Ally, ThisUnit);
    if (Owner && Owner->Current_Target == ThisUnit) Owner->Current_Target = nullptr;
}

void Radar::RemoveDead() {
    const auto gone = [](Ref<Unit> unit) { return !unit || !unit->MyUnitData->Alive; };
    std::erase_if(Enemy, gone);
    std::erase_if(Ally, gone);
}

void Radar::RemoveFAR() {
    std::erase_if(Enemy, [this](Ref<Unit> unit) { return !unit || distance(*unit, *Owner) > far_distance; });
}

void Radar::StartDistanceRemoval() { CR_Dist = RemoveFarLoop(); }

Routine Radar::RemoveFarLoop() {
    while (true) {
        RemoveFAR();
        co_await seconds(far_check_seconds);
    }
}

Routine Radar::RemoveDeadLoop() {
    while (true) {
        co_await seconds(dead_check_seconds);
        RemoveDead();
    }
}

Routine Radar::SortPause() {
    FlagUp up(Sort_IsInCooldown);
    co_await seconds(sort_pause_seconds);
}

// Switching body and area off and on reports everybody who is inside anew, and ends the loops of the last life.
void Radar::ResetRadar() {
    Enemy.clear();
    Ally.clear();
    if (Owner && Owner->MyColl) {
        Owner->MyColl->setOn(false);
        Owner->MyColl->setOn(true);
    }
    object().setOn(false);
    object().setOn(true);
    if (!isWorking()) return;
    CR_RemoveDead = RemoveDeadLoop();
    if (DistanceRemoval) StartDistanceRemoval();
}

void Radar::ReconfigureTeam() {
    Owner->Recently_Attacked_Unit = nullptr;
    std::erase(Ally, nullptr);
    std::erase(Enemy, nullptr);
    const int team = teamOf(Owner);
    moveAcross(Ally, Enemy, [team](Ref<Unit> unit) { return teamOf(unit) != team; });
    moveAcross(Enemy, Ally, [team](Ref<Unit> unit) { return teamOf(unit) == team; });
    const auto ghostly = [](Ref<Unit> unit) { return unit->isGhost; };
    std::erase_if(Ally, ghostly);
    std::erase_if(Enemy, ghostly);
}

void Radar::Sort(SortType ST) {
    if (Sort_IsInCooldown) return;
    SortPause();
    RemoveDead();

    if (ST == SortType::LowestHP_Ally && !Ally.empty()) {
        auto weakest = Ally.begin();
        float lowest = 1;
        for (auto ally = Ally.begin(); ally != Ally.end(); ++ally) {
            const float health = (*ally)->MyUnitData->Current_HP / (*ally)->Current_Max_HP;
            if (health >= lowest) continue;
            weakest = ally;
            lowest = health;
            logInfo("New Record : " + Numbers::general(health));
        }
        putFirst(Ally, weakest);
    }
    if (ST == SortType::Closest && !Enemy.empty()) {
        const float here = Owner->position().x;
        putFirst(Enemy, std::ranges::min_element(Enemy, {}, [here](Ref<Unit> enemy) { return std::abs(enemy->position().x - here); }));
    }
}
