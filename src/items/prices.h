// What a thing brings, before its owner's own luck and taxes. What it is worth, Item::Give_Me_MyPrice tells.
#pragma once

class Item;

float salePrice(Item& item);    // one of them, from a merchant
float scrapPrice(Item& item);   // and taken apart
