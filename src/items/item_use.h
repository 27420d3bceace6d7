// What happens to somebody who uses an item, whichever button he pressed.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

void feelEffects(Unit& user, const Shared<Item>& item);

// From now on it is counted down with the others that rest.
void restItem(Unit& user, Item& item);
void countDownWhatRests(Unit& user);
