// One unit's way into play. The order of its steps stands in set_up.cpp.
#pragma once
#include "core/game_manager.h"
#include "core/steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

class SetUp {
public:
    explicit SetUp(Unit& unit) : unit(unit), step(unit), firstTime(unit.MyUnitData && !unit.MyUnitData->Already_Dispensed) {}

    // set_up.cpp
    bool Begin();       // true when it lives and goes on with ComeAlive a moment later
    void ComeAlive();
    void Finish();

private:
    // set_up.cpp
    bool TakesPart();
    void Restart();
    void ShowVariant();
    void TakeBody();
    void ReturnToItsSide();
    void StartAsPlayer();
    void TakePlaceInTheDrawing();
    void ServeThePlayer();
    void MutateAgain();

    // fresh_start.cpp: nothing of its last life may be left
    void ForgetTheLastLife();
    void HideSigns();
    void StartLoops();

    // first_time.cpp: what happens once in the life of its record
    void TakeSize();
    void RollLooks();
    void ShowDesignedLooks();
    void HandOutGoods();
    void FindName();
    void CarryRoaches();

    UnitData& record() const { return *unit.MyUnitData; }
    GameManager& game() const { return *GameManager::instance; }

    Unit& unit;
    const Steps step;
    const bool firstTime;   // its record has never been in play
};
