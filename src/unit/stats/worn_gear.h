// How gear shows before anybody is set up in it.
#pragma once

class Unit;

void showWornGear(Unit& unit);   // what his bag says that he wears; it does nothing for him yet
