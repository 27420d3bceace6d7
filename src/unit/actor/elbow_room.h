// Elbow room: nobody fights from inside somebody else.
#pragma once

class Unit;

void takeElbowRoom(Unit& unit);   // a little in each fixed step
