// The first steps: the game hides its controls and brings them back one by one.
#pragma once
#include "engine/engine.h"

class Cinematic1;

class TutorialMachine : public Behaviour {
public:
    Ref<Cinematic1> SummonLittleRoachCinematic, SummonZombieCinematic;

    // tutorial.cpp
    void TutorialCheck();
    Routine Tutorialf();

private:
    Routine Course;                                  // while it goes on
};

// What the interface manager holds for it: parts of the control pad, and arrows.
struct TutorialWidgets {
    Ref<Object> Controller_Joy, Controller_BasicControl, Controller_ButtonA, Controller_ButtonB, Controller_SwapButton, FlexArea;
    Ref<Object> Tutorial1_Arrow, Tutorial2_Arrow, Tutorial3_Arrow, Tutorial4_Arrow;
    Ref<Object> Tutorial5_Arrow, Tutorial5_1_Arrow, Tutorial5_1_1_Arrow, Tutorial5_2_Arrow, Tutorial6_Arrow, Tutorial7_Arrow;
    Ref<Object> RowArrow;                            // at the item in the bag that a lesson is about, until it is chosen
    Ref<Object> ChestHint;                           // how to look into the first chest
    Ref<Object> BasicTutorialDoneMessage;

    Ref<Object> TutorialArrow_MapArrow, ReturnTutorial;
    Ref<Object> LevelUp_Tutorial, LevelUpArrow2;     // the first hint, and the arrow to the character button
    bool Doing_Lv_Tutorial = false;
};
