// What a bag's own files share.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

Shared<Item> matchingStack(const Unit& unit, const Item& item);   // the one in his bag that an item melts into
