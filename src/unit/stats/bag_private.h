// What a bag's own files share.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

bool canThrow(const Unit& unit, const Item& item);                // nobody comes to a companion's flare: she only carries it
Shared<Item> matchingStack(const Unit& unit, const Item& item);   // the one in his bag that an item melts into
