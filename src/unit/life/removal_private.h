// Shared by whoever finds a unit dead.
#pragma once

class Unit;

// Once an ordinary scene unit is dead and emptied, nothing of it needs to be loaded again. True when that is new.
bool forgetIfNothingIsLeft(const Unit& unit);
