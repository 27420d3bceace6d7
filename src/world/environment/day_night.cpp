#include "engine/core/not_built.h"
#include "world/environment/day_night.h"

void DayNightCycler::onActivate() { notBuilt("DayNightCycler::onActivate"); }
void DayNightCycler::StartDNC() { notBuilt("DayNightCycler::StartDNC"); }
void DayNightCycler::SetTime() { notBuilt("DayNightCycler::SetTime"); }
void DayNightCycler::SetLunarCycle() { notBuilt("DayNightCycler::SetLunarCycle"); }
void DayNightCycler::SetBG() { notBuilt("DayNightCycler::SetBG"); }
void DayNightCycler::SetAnimTime(float Time) { notBuilt("DayNightCycler::SetAnimTime"); }
void DayNightCycler::BoostSpeed() { notBuilt("DayNightCycler::BoostSpeed"); }
void DayNightCycler::DisableMOON() { notBuilt("DayNightCycler::DisableMOON"); }
void DayNightCycler::DisableMOON_And_Sun() { notBuilt("DayNightCycler::DisableMOON_And_Sun"); }
void TimeLightSyncer::onActivate() { notBuilt("TimeLightSyncer::onActivate"); }
