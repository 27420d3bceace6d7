// What a merchant hands over for one of them, before the seller's own luck and taxes. What it is worth, Item::Give_Me_MyPrice tells.
#pragma once

class Item;

float salePrice(Item& item);
