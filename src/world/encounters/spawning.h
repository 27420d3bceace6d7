// Who waits along the road: spawners with their tables, and the pools that fill a scene when it starts.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class StringData;
class Unit;
class UnitSet;

// One row of a spawn table. Counts are drawn from the lower bound up to, but not including, the upper one.
struct SpawnGroup {
    int LevelCap = 0;                            // from this level of the player on
    std::vector<Ref<Unit>> UnitTypes, Sub_UnitTypes;
    int Min = 1, Max = 1;
    float SubUnit_Chance = 100;                  // percent
    int Sub_Min = 1, Sub_Max = 1;
};

class RandomEncounterScript : public Behaviour {
public:
    // random_encounter.cpp
    void onActivate() override;
    void onTriggerEnter(Ref<Collider> other) override;
    void Spawn();
    Routine Spawnf();
    Routine WaitAndReEnable();

    // whether and when
    std::string HomeInvasion_Required_QuestString;
    float SpawnChance = 100;                     // percent
    float No_Player_Range = 1.5f;                // the player must be at least this far away
    bool OnEnableSpawn = false;                  // when switched on, instead of when the player comes
    Ref<Collider> MyColl;

    // who
    std::vector<SpawnGroup> Spawns;
    int ExtraSpawnNum = 0;
    float HasElite_Chance_Percentage = 0;
    bool NoElite = false, Do_Not_Spawn_CanNotMoveUnit = false;
    float RandomPositionRange = 0;
    int Directed_Team_Flag = 0;                  // 0: their own
    bool OnSpawnDetectPlayer = false;
    std::vector<Ref<StringData>> IdleChat_To_Apply, CombatChat_To_Apply;
    std::vector<Ref<Unit>> CreatedUnits, CreatedUnits_Main;   // of all spawns; of the latest

    // once more
    bool Respawn = false;
    float Respawn_WaitSec = 60;
    bool TimeBaseSave = false;                   // a cleared one comes back after hours of real time
    float TBS_Min = 0.5f, TBS_Max = 1;           // hours

    // kept, and used by nothing
    int Season = 1;
    bool AlreadySpawned = false;

private:
    bool HasRoom();
    std::vector<Ref<Unit>> Summon(const SpawnGroup& row);
    void RaiseElite();
    void ChooseSides(const std::vector<Ref<Unit>>& group);

    Routine Run;                                 // the latest one
};

// A copy of the group comes from this place and knows where the player is. The original stays what it is.
Ref<RandomEncounterScript> sendGroup(Ref<RandomEncounterScript> kind, Vec2 place, float eliteChance, int more);

class SpawningPool : public Behaviour {
public:
    // spawning_pool.cpp
    void Spawn();

    std::vector<Ref<UnitSet>> MyUnitSets;
    float SpawnRandomXRange = 0.33f;
    float SpawnChance_Percentage = 100;
    int Min_Number = 1, Max_Number = 1;
    EnemyClass Directed_EC = EnemyClass::Normal;
    int ExtraLevelModifier = 0;
};

class RandArea : public Component {
public:
    // spawning_pool.cpp
    float GiveMeRandX();

    Ref<Collider> MyBox;
};

// Puts one of several spawners in its own place.
class RandomRESGen : public Behaviour {
public:
    // spawning_pool.cpp
    void Generate();

    std::vector<Ref<RandomEncounterScript>> RESES;   // templates
    float Spawn_Chance_Percentage = 100;             // 0: always
    float Bonus_Elite_Chance = 0;                    // percent
};

class SpawnPoint : public Behaviour {};
class RandomDungeon : public Behaviour {};
