#include "engine/core/not_built.h"
#include "items/crafting/building_kinds.h"

void Building_Barrack::Use() { notBuilt("Building_Barrack::Use"); }
std::string Building_Barrack::Give_Me_Desc(int Level) { return notBuilt("Building_Barrack::Give_Me_Desc"); }
void Building_CookingStation::Use() { notBuilt("Building_CookingStation::Use"); }
std::string Building_CookingStation::Give_Me_Desc(int Level) { return notBuilt("Building_CookingStation::Give_Me_Desc"); }
void Building_ExpeditionBase::Use() { notBuilt("Building_ExpeditionBase::Use"); }
std::string Building_ExpeditionBase::Give_Me_Desc(int Level) { return notBuilt("Building_ExpeditionBase::Give_Me_Desc"); }
void Building_CornFarm::Use() { notBuilt("Building_CornFarm::Use"); }
std::string Building_CornFarm::Give_Me_Desc(int Level) { return notBuilt("Building_CornFarm::Give_Me_Desc"); }
void Building_Dump::Use() { notBuilt("Building_Dump::Use"); }
std::string Building_Dump::Give_Me_Desc(int Level) { return notBuilt("Building_Dump::Give_Me_Desc"); }
void Building_LumberMil::Use() { notBuilt("Building_LumberMil::Use"); }
std::string Building_LumberMil::Give_Me_Desc(int Level) { return notBuilt("Building_LumberMil::Give_Me_Desc"); }
void Building_MushroomFarm::Use() { notBuilt("Building_MushroomFarm::Use"); }
std::string Building_MushroomFarm::Give_Me_Desc(int Level) { return notBuilt("Building_MushroomFarm::Give_Me_Desc"); }
void Building_Safe::Use() { notBuilt("Building_Safe::Use"); }
std::string Building_Safe::Give_Me_Desc(int Level) { return notBuilt("Building_Safe::Give_Me_Desc"); }
void Building_WaterPump::Use() { notBuilt("Building_WaterPump::Use"); }
std::string Building_WaterPump::Give_Me_Desc(int Level) { return notBuilt("Building_WaterPump::Give_Me_Desc"); }
void Building_Workbench::Use() { notBuilt("Building_Workbench::Use"); }
std::string Building_Workbench::Give_Me_Desc(int Level) { return notBuilt("Building_Workbench::Give_Me_Desc"); }
