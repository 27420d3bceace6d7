// How notices name an item.
#pragma once
#include <string>

class Item;

std::string gainLine(Item& item);         // in the colour of its rarity, with its count
std::string foundLine(const Item& item);  // "Found wood x3."
