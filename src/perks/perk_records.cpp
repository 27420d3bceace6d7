/*
 * Turns a learned perk into its saved form and back; only the id is stored, so loading needs
 * PerkManager::instance with its dictionary already built.
 */
#include "perks/perk_records.h"

#include "core/string_data.h"
#include "perks/perk.h"

Shared<Perk_Save> Perk_Use::ToSave() const {
    return makeShared<Perk_Save>(Perk_Save{Perk_Data->id, Perk_Level, Ability_Activated});
}

Shared<Perk_Use> Perk_Save::ToUse() const {
    return makeShared<Perk_Use>(Perk_Use{PerkManager::instance->QueryPerk(Perk_Data_id), Perk_Level, Ability_Activated});
}

std::string nameOf(const Shared<Perk_Use>& perk) { return perk && perk->Perk_Data ? perk->Perk_Data->Perk_Name->Give_Me_Translation() : ""; }
