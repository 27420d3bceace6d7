// What the files of a bag share with whoever thinks about it.
#pragma once
#include "engine/engine.h"

class Item;
class ItemData;
class Unit;

bool hasRoundsFor(const Unit& unit, const ItemData& weapon);      // or needs none
Shared<Item> matchingStack(const Unit& unit, const Item& item);   // the one in his bag that an item melts into
