// Elbow room: nobody fights from inside somebody else.
#pragma once

class Unit;

constexpr float half_a_person = 0.055f, same_floor = 0.3f;   // units

void takeElbowRoom(Unit& unit);                // a little in each fixed step

float girth(const Unit& unit);                 // to each side, beyond a man's
bool isWayFree(const Unit& unit, float way);   // of walls
