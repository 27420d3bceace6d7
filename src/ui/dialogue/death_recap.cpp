#include "engine/core/not_built.h"
#include "ui/dialogue/death_recap.h"

void WHYDEAD::ReportDMGTaken(DamageType DT, float Amount, Ref<Unit> FromUnit) { notBuilt("WHYDEAD::ReportDMGTaken"); }
void WHYDEAD::ReportDMGDealt(float Amount) { notBuilt("WHYDEAD::ReportDMGDealt"); }
void WHYDEAD::ReportKill(Ref<Unit> ThisUnit) { notBuilt("WHYDEAD::ReportKill"); }
void WHYDEAD::ResetRecord() { notBuilt("WHYDEAD::ResetRecord"); }
void WHYDEAD::DisplayRecord() { notBuilt("WHYDEAD::DisplayRecord"); }
