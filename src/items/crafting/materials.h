// What things and buildings are made of, and how much of it somebody carries.
#pragma once
#include "engine/engine.h"
#include "items/crafting/buildings.h"
#include "items/item_data.h"
#include "items/item_database.h"

#include <span>

struct NamedTexts;
class Unit;

// One of the five resources, and where its amount stands wherever something has a price in them.
struct Material {
    Ref<ItemData> StandardItems::* kind;
    Ref<StringData> NamedTexts::* name;
    int CraftingNeeds::* recipe;
    int BuildingData::* nextLevel;
    int Building::* firstLevel;
    int Building::* growth;
};
std::span<const Material> allMaterials();   // in the order in which they are listed

// What somebody of the player's level puts into it, before a good workbench saves some of that.
int neededNow(const ItemData& kind, const Material& material);

int carriedBy(const Unit& unit, Ref<ItemData> kind);            // in all stacks together
void takeFrom(Unit& unit, Ref<ItemData> kind, int count);       // from one stack after the other

// "ㆍWood 12 (30)": what is needed and what is there, grey when it isn't enough.
std::string needLine(const std::string& name, int needed, int carried);
