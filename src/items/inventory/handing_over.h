// Part of a stack, or all of it, goes from one bag into another.
#pragma once
#include "engine/engine.h"

class Item;
class Unit;

// A copy with all its figures: the receiver's bag decides what it melts into.
void handOver(Unit& from, Unit& to, const Shared<Item>& item, int count);

// What the player typed, held between 1 and the stack; a field that says something else is corrected.
int countIn(Ref<InputField> field, int most);
void correctCount(Ref<InputField> field, int count);
