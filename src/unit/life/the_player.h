// The player, and the sides that people take: units of different sides are enemies.
#pragma once
#include "engine/core/ref.h"

class Unit;

engine::Ref<Unit> thePlayer();   // the one whom the buttons move; nobody before a game is loaded

// MyUnitData.Team, here and in the data.
constexpr int player_team = 1;
constexpr int hostile_team = 2;        // against whoever owns something
constexpr int beasts_team = 3;
constexpr int infected_team = 4;
constexpr int machines_team = 5;
constexpr int renegade_team = 10;      // machines that obey nobody any more
constexpr int army_team = 12;
constexpr int mountain_team = 17;      // what lives in the mountain
constexpr int outlaw_team = 66;        // the player himself, once everybody hunts him
constexpr int everybodys_enemy = 666;  // the frenzied, and who turns on the player for good
