// How worn gear shows on the body. Part of putting it on.
#pragma once

class Unit;

void showWeapon(Unit& unit);        // in the hands or on the back, with what moves, burns or roars on it
void showHelmet(Unit& unit);
void showClothes(Unit& unit);       // and the shield
