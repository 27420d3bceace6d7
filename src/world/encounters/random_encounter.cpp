// A spawner's run: whether anybody comes, who, how many, and what they know of the player.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "items/item_enums.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"
#include "world/encounters/summoned.h"

namespace {

constexpr float least_gap = 0.05f, greatest_gap = 0.15f;    // between two who stand side by side
constexpr float closest_to_player = 0.5f;
constexpr float elite_chance_per_level = 0.5f;              // percent
constexpr int giants_count_for = 4;

constexpr int raiders_lose_ground_from = 10;                // the stage of the story
constexpr float replaced_chance = 70, replaced_chance_with_ally = 40;   // percent

bool isLoaded() { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }

bool isRaider(const Ref<Unit>& unit) { return unit && unit->MyGRT == GearRequestType::Raider; }

// Later in the story others hold what was raider country.
void replaceRaiders(std::vector<SpawnGroup>& rows) {
    const GameManager& game = *GameManager::instance;
    // The first kind in the first row speaks for the whole table: a raider further down changes
    // nothing. The empty checks come first because front() needs an element.
    if (!SceneLoader::instance->isVOK_Area || rows.empty() || rows.front().UnitTypes.empty() || !isRaider(rows.front().UnitTypes.front())) return;
    if (game.myData->Player_Progression_Stage < raiders_lose_ground_from) return;
    if (!succeeds(game.myData->PlayerChoice04_ALLY_WITH_KING ? replaced_chance_with_ally : replaced_chance)) return;
    // The rows are copied over this spawner's own and stay for its later runs; the spawner they
    // came from keeps its table.
    if (const Ref<RandomEncounterScript> others = Random::pick(game.VOK_Alt_List)) rows = others->Spawns;
}

// Strikes them from the spawner's own table for good, not just for this run. A row left without
// main kinds can still be chosen; Summon then writes a warning and brings none of them.
void leaveOutWhoCannotMove(std::vector<SpawnGroup>& rows) {
    const auto cannotMove = [](const Ref<Unit>& unit) { return unit && unit->Can_Not_Move; };
    for (SpawnGroup& row : rows) {
        std::erase_if(row.UnitTypes, cannotMove);
        std::erase_if(row.Sub_UnitTypes, cannotMove);
    }
}

// The result points into `rows`, so it holds only until that list changes. A row with LevelCap 5
// is open from level 5 on.
const SpawnGroup* chooseRow(const std::vector<SpawnGroup>& rows) {
    std::vector<const SpawnGroup*> fitting;
    for (const SpawnGroup& row : rows)
        if (row.LevelCap <= thePlayer()->MyUnitData->Level) fitting.push_back(&row);
    return Random::pick(fitting);
}

// `extra` is what the caller of the spawner asked for; of giants a quarter comes.
int howMany(const SpawnGroup& row, int& extra) {
    if (extra <= 0) return Random::below(row.Min, row.Max);
    const Ref<Unit> first = row.UnitTypes.empty() ? nullptr : row.UnitTypes.front();
    // The first kind decides for the whole row. The division drops the remainder, so three extra
    // giants become none.
    if (first && first->isBigBoy) extra /= giants_count_for;
    logInfo("추가 스폰 : " + std::to_string(extra));
    // With Min 2, Max 4 and 8 extra, the draw runs from 6 up to but not including 12. For giants
    // the 8 is already 2 here, so it runs from 3 up to 6.
    const int count = Random::below(row.Min + extra / 2, row.Max + extra);
    return first && first->isServant ? 1 : count;
}

// People come side by side, each a little to the right of the last.
class Arrival {
public:
    explicit Arrival(Vec2 place) : place_(place) {}

    Ref<Unit> next(const std::vector<Ref<Unit>>& kinds) {
        // The place moves on before each summons, even one that brings nobody. Summon uses one
        // Arrival for main people and companions, so the row simply continues: the third place
        // lies 0.15 to 0.45 from the start.
        place_.x += Random::real(least_gap, greatest_gap);
        const Ref<Unit> kind = Random::pick(kinds);
        const Ref<Unit> unit = kind ? GameManager::instance->SummonUnit(kind, place_, nullptr) : nullptr;
        if (unit) unit->Destroy_OnDeath = true;
        return unit;
    }

private:
    Vec2 place_;
};

// `chat` says which list is filled, IdleChat or CombatChat. The new lines replace the old; when
// none are given, everybody keeps his own.
void teach(std::vector<Ref<StringData>> Unit::*chat, const std::vector<Ref<Unit>>& units, const std::vector<Ref<StringData>>& lines) {
    if (lines.empty()) return;
    for (const Ref<Unit>& unit : units)
        if (unit && !unit->isBeast) (*unit).*chat = lines;
}

}  // namespace

void RandomEncounterScript::onActivate() {
    if (OnEnableSpawn) Spawn();
}

// Whoever steps out and in again while a group is awaited doesn't call a second one.
void RandomEncounterScript::onTriggerEnter(Ref<Collider> other) {
    const Ref<Unit> unit = other->get<Unit>();
    if (!OnEnableSpawn && unit && unit->isPlayer && !Run) Spawn();
}

void RandomEncounterScript::Spawn() { Run = Spawnf(); }

Routine RandomEncounterScript::Spawnf() {
    co_await until([] { return isLoaded(); }, seconds(1));
    replaceRaiders(Spawns);
    if (Do_Not_Spawn_CanNotMoveUnit) leaveOutWhoCannotMove(Spawns);

    // If the roll, the distance or the choice of a row fails, nobody comes, but the steps after
    // this block still run.
    const SpawnGroup* row = succeeds(SpawnChance) && HasRoom() ? chooseRow(Spawns) : nullptr;
    if (row) {
        const std::vector<Ref<Unit>> group = Summon(*row);
        if (OnSpawnDetectPlayer) {
            co_await seconds(1);
            co_await until([&group] { return areReady(group); }, seconds(1));
            for (const Ref<Unit>& unit : group)
                if (isInPlay(unit)) sendAgainst(unit, thePlayer());
        }
        ChooseSides(group);
        teach(&Unit::IdleChat, group, IdleChat_To_Apply);
        teach(&Unit::CombatChat, group, CombatChat_To_Apply);
    }

    // Without Respawn there is one try: the spawner switches itself off even when the roll failed
    // and nobody came.
    if (!Respawn) {
        object().setOn(false);
        co_return;
    }
    // Off during the wait, so that walking through can't call the next group early.
    if (MyColl) MyColl->setOn(false);
    WaitAndReEnable();
}

Routine RandomEncounterScript::WaitAndReEnable() {
    co_await seconds(Respawn_WaitSec);
    if (MyColl) MyColl->setOn(true);
}

// Nobody appears out of nothing right before the player.
bool RandomEncounterScript::HasRoom() {
    const bool areFriends = Directed_Team_Flag == player_team;
    // For all but friends the set range is overwritten with 0.5. Friends keep theirs, and zero or
    // less means no limit. With the player 1.0 away strangers come, while friends with a range of
    // 1.5 don't.
    if (!areFriends) No_Player_Range = closest_to_player;
    if ((areFriends && No_Player_Range <= 0) || OnEnableSpawn) return true;
    return distance(*thePlayer(), *this) >= No_Player_Range;
}

std::vector<Ref<Unit>> RandomEncounterScript::Summon(const SpawnGroup& row) {
    Vec2 place = position().xy();
    if (RandomPositionRange > 0) place.x += Random::real(-RandomPositionRange, RandomPositionRange);
    Arrival arrival(place);
    std::vector<Ref<Unit>> group;

    const int count = howMany(row, ExtraSpawnNum);
    if (row.UnitTypes.empty()) logWarning("경고, 선택된 유닛 그룹에 유닛 타입이 존재하지 않음 : " + object().path());
    else for (int i = 0; i < count; ++i)
        if (const Ref<Unit> unit = arrival.next(row.UnitTypes)) group.push_back(unit);
    // Taken before the companions join, so RaiseElite finds its leader among the main people only.
    CreatedUnits_Main = group;

    if (!row.Sub_UnitTypes.empty() && succeeds(row.SubUnit_Chance)) {
        const int companions = Random::below(row.Sub_Min, row.Sub_Max);
        for (int i = 0; i < companions; ++i) {
            const Ref<Unit> unit = arrival.next(row.Sub_UnitTypes);
            if (!unit) continue;
            // Companions take the side of whoever arrived first. If none of the main people came,
            // the first companion keeps his own side and the rest follow him.
            if (!group.empty()) GameManager::instance->SwitchThisUnitTeam_Perma(unit, group.front()->MyUnitData->Team);
            group.push_back(unit);
        }
    }
    for (const Ref<Unit>& unit : group) {
        faceAnywhere(unit);
        unit->isSummonedUnit = false;
    }
    RaiseElite();
    // At once: whoever called them counts them.
    CreatedUnits.insert(CreatedUnits.end(), group.begin(), group.end());
    return group;
}

// The longer a spawner is at work, the sooner its people have a leader.
void RandomEncounterScript::RaiseElite() {
    // The sum is kept between groups, and a success doesn't reset it: at level 20, starting from
    // 0, the first group has 10 percent and the second 20. NoElite wipes it each time.
    HasElite_Chance_Percentage += elite_chance_per_level * static_cast<float>(thePlayer()->MyUnitData->Level);
    if (NoElite) HasElite_Chance_Percentage = 0;
    if (HasElite_Chance_Percentage <= 0 || !succeeds(HasElite_Chance_Percentage)) return;
    if (const Ref<Unit> leader = Random::pick(CreatedUnits_Main)) leader->MyUnitData->MyEnemyClass = EnemyClass::Elite;
}

void RandomEncounterScript::ChooseSides(const std::vector<Ref<Unit>>& group) {
    GameManager& game = *GameManager::instance;
    const auto moveTo = [&](int team) {
        // Everybody this spawner has brought so far is moved, not only the latest group. The loop
        // walks a copy, so a change to CreatedUnits on the way can't upset it.
        for (const Ref<Unit>& unit : std::vector(CreatedUnits))
            if (unit) game.SwitchThisUnitTeam_Perma(unit, team);
    };
    const bool kingsPeace = SceneLoader::instance->isVOK_Area && game.myData->PlayerChoice04_ALLY_WITH_KING && !game.myData->BobbyBIsDeadDuringDefense;
    if (kingsPeace && !group.empty() && isRaider(group.front())) moveTo(thePlayer()->MyUnitData->Team);
    // Comes last, so a directed side overrides the king's peace.
    if (Directed_Team_Flag != 0) moveTo(Directed_Team_Flag);
}

Ref<RandomEncounterScript> sendGroup(Ref<RandomEncounterScript> kind, Vec2 place, float eliteChance, int more) {
    // Copied while off, so the settings are in place before it is switched on. The spawn roll and
    // the distance rule still apply, so the returned spawner may bring nobody.
    const Ref<RandomEncounterScript> group = copy(kind, Vec3{place}, {.on = false});
    if (group->MyColl) group->MyColl->setOn(false);
    group->HasElite_Chance_Percentage = eliteChance;
    group->OnSpawnDetectPlayer = group->Do_Not_Spawn_CanNotMoveUnit = true;
    group->OnEnableSpawn = false;   // or it would come twice
    group->ExtraSpawnNum = more;
    group->object().setOn(true);
    group->Spawn();
    return group;
}
