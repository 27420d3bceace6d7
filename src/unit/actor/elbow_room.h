// Elbow room: nobody fights from inside somebody else.
#pragma once

class Unit;

void takeElbowRoom(Unit& unit);   // a little in each fixed step
void stepOutOfTheCrowd(Unit& unit);   // before a talk or a film looks at him
