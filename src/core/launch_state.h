// How far the game has come up, and what it needs for that.
#pragma once
#include "engine/engine.h"

class HeavyManager;
class Unit;

struct LaunchState {
    std::vector<Ref<Object>> Managers;                // switched on in this order
    std::vector<Ref<HeavyManager>> Heavy_Managers;    // after all of those exist
    Ref<Object> LoadingScreenOB;
    std::vector<Ref<Unit>> CarbonUnitDB;              // the unit templates ...
    std::map<std::string, Ref<Unit>> RealCarbonUnitDB;  // ... by the names of their objects

    bool Updating = false;              // asking for a newer version
    bool InitialData_Is_Set = false;
    bool Data_Loaded = false;
    bool GameIsREADY = false;           // the first scene has started
    bool Game_Started = false;          // the player has started or continued a game in this run
};
