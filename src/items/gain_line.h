// How notices name an item: in the colour of its rarity, with its count.
#pragma once
#include <string>

class Item;

std::string gainLine(Item& item);
