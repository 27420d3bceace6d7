// WHYDEAD: who killed the player, and what both sides dealt out in the fight.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;
enum class DamageType;

class WHYDEAD : public Behaviour {
public:
    // the record of the fight
    Ref<Unit> Killer;
    float PhysicalDMGTaken = 0, ElementalDMGTaken = 0, TrueDMGTaken = 0, ALL_DMG_TAKEN = 0;
    float DMGDealt = 0;
    float Current_Most_DMG_Ratio = 0;

    // how it is told
    Ref<StringData> WhoKilledFormat, DMGTakenFormat, DMGDealtFormat;
    Ref<StringData> Elite, Boss, Physical, Elemental, True;
    Ref<Label> WHO_KILLED_ME, DMG_TAKEN, DMG_DEALT;
    Ref<Object> SkullButton;

    // death_recap.cpp
    void ReportDMGTaken(DamageType DT, float Amount, Ref<Unit> FromUnit);
    void ReportDMGDealt(float Amount);
    void ReportKill(Ref<Unit> ThisUnit);
    void ResetRecord();
    void DisplayRecord();

    // kept, and used by nothing
    DamageType Current_Most_DMG_Type{};
};
