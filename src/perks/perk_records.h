// A perk as a unit has learned it, and the same as it is saved.
#pragma once
#include "engine/engine.h"

class Perk;
struct Perk_Save;

struct Perk_Use {
    Ref<Perk> Perk_Data;
    int Perk_Level = 0;
    bool Ability_Activated = false;   // of an ability: among those the unit uses

    Shared<Perk_Save> ToSave() const;
};

struct Perk_Save {
    std::string Perk_Data_id;
    int Perk_Level = 0;
    bool Ability_Activated = false;

    Shared<Perk_Use> ToUse() const;   // without a perk when none has this id any more
};

std::string nameOf(const Shared<Perk_Use>& perk);   // "" for none
