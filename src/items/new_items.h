// A fresh piece of a kind. Its figures are rolled when it gets into a bag.
#pragma once
#include "engine/engine.h"

class Item;
class ItemData;

Shared<Item> newItem(Ref<ItemData> kind, int stack = 1);
Shared<Item> newStack(Ref<ItemData> kind);   // as many as are found at once
Shared<Item> newGear();                      // of some kind that the player may have by now; none when there is none
