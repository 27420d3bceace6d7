// What happens to somebody who uses an item, whichever button he pressed.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

void feelEffects(Unit& user, const Shared<Item>& item);

// One medkit in three isn't used up by whoever has learned that.
bool isSpared(const Unit& user, const Item& item);

// From now on it is counted down with the others that rest, unless a perk makes it ready at once.
void restItem(Unit& user, Item& item);
void countDownWhatRests(Unit& user);
