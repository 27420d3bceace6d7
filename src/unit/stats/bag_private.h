// What the files of a bag share with whoever thinks about it.
#pragma once
#include "engine/engine.h"

class ItemData;
class Unit;

bool hasRoundsFor(const Unit& unit, const ItemData& weapon);   // or needs none
