// What happens to somebody who uses an item, whichever button he pressed.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

void feelEffects(Unit& user, const Shared<Item>& item);
void countDownWhatRests(Unit& user);   // whatever has to rest from now on, too
