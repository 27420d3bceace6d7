// What has happened in the game that is played, as it will be saved: soFar().Killed_Lamb.
#pragma once
#include "core/game_manager.h"
#include "core/saves/game_data.h"

inline GameData& soFar() { return *GameManager::instance->myData; }
