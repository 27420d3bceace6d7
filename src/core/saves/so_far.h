// What has happened in the game that is played, as it will be saved: soFar().Killed_Lamb.
#pragma once
#include "core/saves/game_data.h"

#include <string>

GameData& soFar();
bool hasDone(const std::string& deed);   // as data names it: "PlayerKilledTanya"
