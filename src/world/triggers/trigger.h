// Triggers: places that do something to whoever enters them.
#pragma once
#include "combat/combat_enums.h"
#include "engine/engine.h"

class Buff;
class FX;
class Unit;

class Trigger : public Behaviour {
public:
    // trigger.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    Routine Triggerf(Ref<Collider> other);
    Routine WaitAndInvoke();
    Routine CombatCheck();

    // hazard_zone.cpp
    Routine HazardLoopy();

    // what it fires, and when
    bool IS_IMPORTATNT = false;                  // ends a time dilation
    EventList UE;
    float Delay = 0;                             // seconds
    std::string TriggerConditionQuestID;
    bool Trigger_Only_Once = false, Triggered = false;
    bool OnlyInPiece = false;                    // waits until the fight is over
    bool NoEnemyNear = false;                    // pushes enemies aside first
    bool NotWhileTutorial = false;
    bool PlayerIsIn = false;

    // a zone that hurts
    bool Hazard_Box = false, Hazard_Loopy_Started = false, isRadioactivity = false;
    DamageType DT = DamageType::Physical;
    float Damage = 0, DMG_Ratio = 1;
    float Range = 0, Tick = 0;                   // seconds between two hits
    Ref<Buff> Hazard_OnDMG_Debuff;
    Ref<FX> OnDMGFX;

    // a way to somewhere else
    bool MoveAnyUnitsOnEnter = false;
    Ref<Object> Destination;
    Ref<FX> OnMoveFX;

    // a spent one may come back after hours of real time
    bool No_Need_To_Save = false, TimeBaseSave = false;
    float NeededReEnableTime_Min = 0, NeededReEnableTime_Max = 0;

    // kept, and used by nothing
    EventList UE_OUT;
    bool isTentacleTrigger = false;

private:
    // trigger.cpp
    void Fire();
    void Invoke();
    bool Allows() const;
};
