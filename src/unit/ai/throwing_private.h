// What deciding and doing share.
#pragma once

class Unit;

bool wouldFlyOver(const Unit& unit);   // the grenade in his hand, over whom he fights: it lands farther off
